#include <algorithm>

#include "core/memory.h"
#include "core/walk.h"
#include "datamove/Copy.h"
#include "transform/FourierImage.h"
#include "transform/FourierPasses.h"

// Columns come first, two real ones as one complex, so that all vectors are whole and aligned. Of a column's spectrum f
// row v then holds the real part of f(v), and row H - v the imaginary part: that is all, since f(H - v) is the
// conjugate of f(v). So these two rows are one row of complex values. Its transform is row v of the image's spectrum,
// and backwards and conjugated row H - v. Rows 0 and H / 2 are real, and alone.
//
// In a packed spectrum columns 0 and W - 1 are packed downwards. Between the two steps they lie like the others.

using namespace own;

namespace {

/// Sixteen columns, or the last few: eight of real parts, and eight of imaginary ones. Alphas count as 0 and are never
/// written.
template <bool Whole, bool Alpha>
class Strip {
public:
    explicit Strip(ptrdiff_t columns)
    {
        for (int i = 0; i < 16; ++i) mask[i / 8][i % 8] = i < columns && !(Alpha && i % 4 == 3) ? -1 : 0;
    }
    Complex8 get(const float *row) const
    {
        if constexpr (Whole && !Alpha) return loadBlock(row);
        if constexpr (Whole) { // beyond the caches masked loads take several times as long
            const Complex8 z = loadBlock(row);
            return {withAlpha<AC4>(z.re, Vec<float>{}), withAlpha<AC4>(z.im, Vec<float>{})};
        }
        return {_mm256_maskload_ps(row, (__m256i)mask[0]), _mm256_maskload_ps(row + 8, (__m256i)mask[1])};
    }
    void put(float *row, Complex8 z) const
    {
        if constexpr (Whole && !Alpha) return storeBlock(row, z);
        _mm256_maskstore_ps(row, (__m256i)mask[0], (__m256)z.re);
        _mm256_maskstore_ps(row + 8, (__m256i)mask[1], (__m256)z.im);
    }

private:
    Vec<s32> mask[2];
};

template <class S>
void forwardStrips(const FourierPlan &p, S strip, const Strips &strips, int count, Rows<const float> src,
                   Rows<float> dst)
{
    const ptrdiff_t h = p.n;
    struct {
        const char *first;
        ptrdiff_t step;
        S strip;
        Complex8 at(const char *row) const { return strip.get((const float *)row); }
    } const in{(const char *)src.first, src.step, strip};
    strips.transform(count, in);

    // The real columns' part of the sum is symmetric, and that of the imaginary ones antisymmetric.
    const Vec<float> half = all(p.forwardScale / 2);
    for (ptrdiff_t v = 0; 2 * v <= h; ++v)
        for (int s = 0; s < count; ++s) {
            const Complex8 a = loadBlock(strips.at(v, s)), b = loadBlock(strips.at(v ? h - v : 0, s));
            strip.put(dst(v) + 16 * s, {(a.re + b.re) * half, (a.im + b.im) * half});
            if (v && 2 * v < h) strip.put(dst(h - v) + 16 * s, {(a.im - b.im) * half, (b.re - a.re) * half});
        }
}

template <class S>
void inverseStrips(const FourierPlan &p, S strip, const Strips &strips, int count, Rows<float> dst)
{
    const ptrdiff_t h = p.n;
    for (ptrdiff_t v = 0; 2 * v <= h; ++v) {
        const bool alone = v == 0 || 2 * v == h;
        const ptrdiff_t block = p.blockOf(v), mirrored = alone ? 0 : p.blockOf(h - v);
        for (int s = 0; s < count; ++s) {
            const Complex8 a = strip.get(dst(v) + 16 * s), b = alone ? Complex8{} : strip.get(dst(h - v) + 16 * s);
            storeBlock(strips.at(block, s), {a.re - b.im, -(a.im + b.re)}); // conjugated
            if (!alone) storeBlock(strips.at(mirrored, s), {a.re + b.im, b.re - a.im});
        }
    }
    const Scale finish(p.inverseScale, Direction::Inverse);
    strips.transform(count, BlocksInPlace{},
                     [=](ptrdiff_t y, int s, Complex8 z) { strip.put(dst(y) + 16 * s, finish(z)); });
}

/// Transforms w columns of an image of so many pixels in a row.
template <bool Alpha>
void allColumns(const FourierPlan &p, ptrdiff_t w, ptrdiff_t width, Direction direction, Rows<const float> src,
                Rows<float> dst, float *x)
{
    const Strips strips(p, (width + 15) / 16, x);
    const auto run = [&](auto strip, int count) {
        if (direction == Direction::Forward) forwardStrips(p, strip, strips, count, src, dst);
        else inverseStrips(p, strip, strips, count, dst);
        src.first += 16 * count, dst.first += 16 * count;
    };
    for (int count; w >= 16; w -= 16 * count) {
        count = int(std::min<ptrdiff_t>(w / 16, strips.most));
        run(Strip<true, Alpha>(16), count);
    }
    if (w > 0) run(Strip<false, Alpha>(w), 1);
}

/// Writes the conjugates of complex values, the last first.
void mirror(const float *from, float *to, ptrdiff_t count)
{
    const Vec<u64> imaginary = all(u64{1} << 63);
    ptrdiff_t i = 0;
    for (; i + 4 <= count; i += 4) {
        const auto z = (__m256d)load(from + 2 * (count - i - 4));
        store((u64 *)(to + 2 * i), (Vec<u64>)_mm256_permute4x64_pd(z, 0x1B) ^ imaginary);
    }
    for (; i < count; ++i) {
        const float *z = from + 2 * (count - i - 1);
        put(to + 2 * i, get(z)), put(to + 2 * i + 1, -get(z + 1));
    }
}

/// Rows v and H - v of the first step forward, a and b, to the same rows of the spectrum.
void forwardRows(const FourierPlan &p, const float *a, const float *b, float *toA, float *toB, float *z, float *work,
                 Next next)
{
    const ptrdiff_t w = p.n, pairs = (w - 1) / 2; // frequencies that aren't real
    transformFromPlanes(p, a, b, z, work, next);
    std::memcpy(toA + 1, z + 2, std::size_t(8 * pairs));
    mirror(z + 2 * (w - pairs), toB + 1, pairs);
    put(toA, z[0]), put(toB, z[1]);
    if (w % 2 == 0) put(toA + w - 1, z[w]), put(toB + w - 1, z[w + 1]);
}

/// And back. The values of columns 0 and W - 1 already stand in toA and toB.
void inverseRows(const FourierPlan &p, const float *a, const float *b, float *toA, float *toB, float *z, float *work,
                 Next next)
{
    const ptrdiff_t w = p.n, pairs = (w - 1) / 2;
    std::memcpy(z + 2, a + 1, std::size_t(8 * pairs));
    mirror(b + 1, z + 2 * (w - pairs), pairs);
    z[0] = get(toA), z[1] = get(toB);
    if (w % 2 == 0) z[w] = get(toA + w - 1), z[w + 1] = get(toB + w - 1);
    transformToPlanes(p, z, toA, toB, work, next);
}

/// The same of a channel in pixels with alpha. A row that is alone has no b.
void colourRows(const FourierPlan &p, Direction direction, const float *a, const float *b, float *toA, float *toB,
                float *z, Next next)
{
    const ptrdiff_t w = p.n;
    float *const work = aligned(z + 2 * w);
    ptrdiff_t x = 0;
    if (direction == Direction::Forward) {
        for (; b && x + 4 < w; x += 4) {
            const auto two = [=](ptrdiff_t x) {
                return (__m256d)_mm256_unpacklo_ps((__m256)load(a + 4 * x), (__m256)load(b + 4 * x));
            };
            const __m256d four = _mm256_unpacklo_pd(two(x), two(x + 2));
            store(z + 2 * x, (Vec<float>)_mm256_permute4x64_pd(four, 0xD8));
        }
        for (; x < w; ++x) z[2 * x] = get(a + 4 * x), z[2 * x + 1] = b ? get(b + 4 * x) : 0;
        transform(p, z, z, work, direction, next);
        put(toA, z[0]);
        for (x = 1; x < w; ++x) put(toA + 4 * x, z[x + 1]);
        if (!b) return;
        put(toB, z[1]);
        for (x = 1; x + 1 < w; x += 2) put(toB + 4 * x, z[2 * w - x - 1]), put(toB + 4 * x + 4, -z[2 * w - x]);
        if (x < w) put(toB + 4 * x, z[w + 1]);
        return;
    }
    const float *const mirrored = b ? b : a;
    for (x = 1; x + 1 < w; x += 2) {
        z[x + 1] = get(a + 4 * x), z[x + 2] = get(a + 4 * x + 4);
        z[2 * w - x - 1] = get(mirrored + 4 * x), z[2 * w - x] = -get(mirrored + 4 * x + 4);
    }
    z[0] = get(toA), z[1] = b ? get(toB) : 0;
    if (x < w) z[w] = get(toA + 4 * x), z[w + 1] = b ? get(toB + 4 * x) : 0;
    transform(p, z, z, work, direction, next);
    for (x = 0; x < w; ++x) put(toA + 4 * x, z[2 * x]);
    for (x = 0; b && x < w; ++x) put(toB + 4 * x, z[2 * x + 1]);
}

/// Packs a column downwards, or back.
void packColumn(ptrdiff_t h, Direction direction, Rows<const float> src, Rows<float> dst, float *x)
{
    const auto unpacked = [h](ptrdiff_t y) { return y % 2 ? (y + 1) / 2 : y ? h - y / 2 : 0; };
    const bool forward = direction == Direction::Forward;
    for (ptrdiff_t y = 0; y < h; ++y) x[y] = get(src(forward ? unpacked(y) : y));
    for (ptrdiff_t y = 0; y < h; ++y) put(dst(forward ? y : unpacked(y)), x[y]);
}

// Several channels are transformed one by one. Meanwhile a row holds them one after another, but for pixels with alpha.

template <int C>
void splitRow(const float *src, float *dst, ptrdiff_t w, float *copy)
{
    if (src == dst) ownCopyVec_8u(dst, copy, 4 * C * w), src = copy;
    toPlanes<C>(src, dst, w);
}
template <int C>
void mergeRow(float *row, ptrdiff_t w, float *copy)
{
    ownCopyVec_8u(row, copy, 4 * C * w);
    fromPlanes<C>(copy, row, w, w);
}

/// Transforms the rows, each with its mirror image. Forward it joins the channels again.
template <Layout L>
void allRows(const FourierPlan &p, ptrdiff_t h, Direction direction, Rows<const float> src, Rows<float> dst, float *x)
{
    const ptrdiff_t w = p.n;
    const bool forward = direction == Direction::Forward;
    float *z = x, *spare = x + 2 * w, *work = aligned(x + 3 * w);
    for (ptrdiff_t v = 0; 2 * v <= h; ++v) {
        const bool alone = v == 0 || 2 * v == h; // the other row is zeros
        const ptrdiff_t u = h - v, next = std::min(v + 1, h / 2);
        for (int c = 0; c < L.used; ++c) {
            const ptrdiff_t plane = c * w;
            const Next soon{src(next) + plane, src(h - next) + plane};
            if constexpr (L.hasAlpha()) {
                colourRows(p, direction, src(v) + c, alone ? nullptr : src(u) + c, dst(v) + c, dst(u) + c, x, soon);
                continue;
            }
            if (alone) std::fill_n(spare, w, 0.f);
            const float *a = src(v) + plane, *b = !alone ? src(u) + plane : forward ? spare : a;
            (forward ? forwardRows : inverseRows)(p, a, b, dst(v) + plane, alone ? spare : dst(u) + plane, z, work,
                                                  soon);
        }
        if (L.stored == 1 || L.hasAlpha() || !forward) continue;
        mergeRow<L.stored>(dst(v), w, x);
        if (!alone) mergeRow<L.stored>(dst(u), w, x);
    }
}

template <Layout L>
void realImage(Direction direction, ImageSize size, const FourierPlan &rows, const FourierPlan &columns,
               Rows<const float> src, Rows<float> dst, float *x)
{
    const ptrdiff_t w = size.width, h = size.height;
    const bool forward = direction == Direction::Forward, split = L.stored > 1 && !L.hasAlpha();
    const auto at = [](auto rows, ptrdiff_t floats) { return Rows{rows.first + floats, rows.step}; };

    if (split) {
        for (ptrdiff_t y = 0; y < h; ++y) splitRow<L.stored>(src(y), dst(y), w, x);
        src = dst;
    }

    // Where rows lie whole pages apart, those of two images would push each other out of the caches.
    if (L.hasAlpha() && forward && src.first != dst.first && h > 512 && dst.step % 4096 == 0)
        copyPixels<AC4>(size, dst, src), src = dst;

    const auto transformColumns = [&] {
        if (L.hasAlpha()) return allColumns<true>(columns, 4 * w - 1, w, direction, src, dst, x);
        for (int c = 0; c < L.used; ++c) allColumns<false>(columns, w, w, direction, at(src, c * w), at(dst, c * w), x);
    };
    // Columns 0 and W - 1 of a channel that begins `first` floats into the row and has a value every `distance` floats.
    const auto packEnds = [&](ptrdiff_t first, ptrdiff_t distance) {
        const ptrdiff_t last = first + (w - 1) * distance;
        packColumn(h, direction, at(src, first), at(dst, first), x);
        if (w % 2 == 0) packColumn(h, direction, at(src, last), at(dst, last), x);
    };

    if (h == 1) {
        const auto transformRow = forward ? realForward : realInverse;
        for (int c = 0; c < L.used; ++c)
            if (L.hasAlpha()) { // some buffers for short rows have no room beside the transform
                float few[128], *const row = w <= 128 ? few : x;
                toPlanes<4, 1>(src(0) + c, row, w);
                transformRow(rows, row, row, row == x ? aligned(x + w) : x, SpectrumOrder::Pack);
                fromPlanes<4, 1>(row, dst(0) + c, w, w);
            } else {
                transformRow(rows, src(0) + c * w, dst(0) + c * w, x, SpectrumOrder::Pack);
            }
    } else if (forward) {
        transformColumns(), src = dst;
        allRows<L>(rows, h, direction, src, dst, x);
        for (int c = 0; c < L.used; ++c) packEnds(c, L.stored);
        return;
    } else {
        for (int c = 0; c < L.used; ++c) packEnds(split ? c * w : c, split ? 1 : L.stored);
        allRows<L>(rows, h, direction, src, dst, x);
        src = dst, transformColumns();
    }
    for (ptrdiff_t y = 0; split && y < h; ++y) mergeRow<L.stored>(dst(y), w, x);
}

} // namespace

void own::transformReal(Layout layout, Direction direction, ImageSize size, const FourierPlan &rows,
                        const FourierPlan &columns, Rows<const float> src, Rows<float> dst, float *work)
{
    const auto run = layout.stored == 1   ? realImage<C1>
                     : layout.stored == 3 ? realImage<C3>
                     : layout.hasAlpha()  ? realImage<AC4>
                                          : realImage<C4>;
    run(direction, size, rows, columns, src, dst, work);
}
