#include <cmath>
#include <numbers>
#include <numeric>

#include "axoi/geometry.h"
#include "core/border.h"
#include "core/checks.h"
#include "core/control.h"
#include "core/export.h"
#include "core/scratch.h"
#include "core/vec.h"
#include "datamove/Copy.h"
#include "datamove/Transpose.h"

namespace own {

namespace {

/// One axis. After P positions, which take S source pixels, the positions and their weights come again.
struct FilterAxis {
    FilterAxis() = default;
    FilterAxis(s32 src, s32 dst) :
        src(src), dst(dst), S(src / std::gcd(src, dst)), P(dst / std::gcd(src, dst)),
        radius(src <= dst ? 3 : s32(float(S) * 3 / float(P))), row(s32(roundedUp(2 * radius + 1, 8)))
    {
    }
    bool isIdentity() const { return S == 1 && P == 1; }
    s32 taps() const { return 2 * radius + 1; }

    s32 src = 0, dst = 0, S = 0, P = 0, radius = 0;
    s32 row = 0; // the weights of a position, with zeros up to whole vectors
    s64 firsts = 0, weights = 0,
        coarse = 0; // places of tables behind the specification; 0: there are no coarse weights
};

} // namespace

} // namespace own

/// Lies at any address, with its tables behind it.
struct ResizeFilterSpec {
    own::u32 tag;
    own::FilterAxis y, x;
};

namespace own {

namespace {

constexpr u32 tagOf(ResizeFilterKind kind) { return 0x4B617378 + u32(kind); }
constexpr int fineBits = 9, coarseBits = 8;

/// Along rows these ratios, S to P, have coarser weights in whole blocks of positions.
constexpr struct {
    s32 S, P, block;
} coarseRatios[] = {{1, 2, 16},  {1, 3, 12},  {1, 4, 16},   {1, 5, 10}, {2, 3, 12}, {2, 5, 10},  {3, 4, 16},
                    {3, 5, 10},  {3, 8, 16},  {4, 5, 10},   {4, 9, 9},  {5, 6, 12}, {7, 10, 10}, {8, 9, 9},
                    {8, 15, 15}, {9, 16, 16}, {10, 11, 11}, {2, 1, 8},  {3, 1, 4},  {4, 1, 4},   {5, 1, 4},
                    {3, 2, 8},   {5, 2, 8},   {4, 3, 12},   {5, 3, 12}, {8, 3, 6},  {5, 4, 16},  {9, 4, 8},
                    {6, 5, 10},  {10, 7, 7},  {9, 8, 16},   {15, 8, 8}, {16, 9, 9}, {11, 10, 10}};
s32 blockOf(const FilterAxis &axis)
{
    for (const auto &ratio : coarseRatios)
        if (ratio.S == axis.S && ratio.P == axis.P) return ratio.block;
    return 0;
}

constexpr Status checkSizes(ImageSize src, ImageSize dst) { return firstOf(notEmpty(src), notEmpty(dst)); }
constexpr Status knownKind(ResizeFilterKind kind)
{
    return failIf(kind != ResizeFilterHann && kind != ResizeFilterLanczos, StatusUnsupportedCombination);
}

Status sizeOf(ImageSize src, ImageSize dst, s32 *size)
{
    if (std::max(src.width, src.height) >= 1 << 27) return StatusSizeOverflow; // their radii may not fit, either
    const FilterAxis y(src.height, dst.height), x(src.width, dst.width);
    const auto tables = [](const FilterAxis &axis) {
        return 2 * (axis.P * (s64{8} * axis.radius + 19) / 16 * 16) + s64{448} * axis.P;
    };
    const s64 width = roundedUp(src.width, 16), wide = roundedUp(s64{src.width} + 2 * s64{x.radius} + 2, 16),
              high = roundedUp(s64{src.height} + 2 * s64{y.radius} + 2, 16);
    const double all = double(dst.height) * double(wide + width) + double(high) * double(width);
    if (all > 0x7FFFFFFF) return StatusSizeOverflow;
    return giveSize(dst.height * (wide + width) + high * width + tables(x) + tables(y) + 312, size);
}

/// What the kernel weights the pixels around a position with: a sine that fades out over three of its lobes.
float weight(ResizeFilterKind kind, float x)
{
    if (std::abs(x) < 1e-7) return 1;
    const float third = x / 3;
    if (kind == ResizeFilterHann) {
        const double half = 0.5 * std::sin(double(x));
        return float(std::fma(half, std::cos(double(third)), half) / double(x));
    }
    return float(std::sin(double(x)) / double(x) * (std::sin(double(third)) / double(third)));
}

/// Makes whole weights whose sum is `unit`. What rounding took is given back where a weight is nearest to it, in pairs
/// where the weights are symmetric.
void quantise(const float *exact, float sum, bool onPixel, s32 radius, int unit, s16 *result)
{
    const s32 taps = 2 * radius + 1;
    s64 missing = unit;
    for (s32 m = 0; m < taps; ++m) {
        const float scaled = float(unit) * exact[m] / sum;
        const double whole = std::floor(double(std::abs(scaled)) + 0.5);
        result[m] = s16(scaled < 0 ? -whole : whole);
        missing -= result[m];
    }
    const auto add = [&](s32 m, int step) { result[m] = s16(result[m] + step), missing -= step; };
    const auto nearest = [&](s32 first, s32 last, int step) {
        s32 best = -1;
        float least = 100;
        for (s32 m = first; m <= last; ++m) {
            const float value = float(result[m] + step),
                        distance = exact[m] >= value ? exact[m] - value : -(exact[m] + value);
            if (distance < least) least = distance, best = m;
        }
        return best;
    };
    // Position m's twin, on the other side of the position.
    const s32 mirror = onPixel ? taps - 1 : taps, begin = onPixel ? 0 : 1, end = onPixel ? radius - 1 : radius;
    bool symmetric = true;
    for (s32 m = begin; m <= end; ++m) symmetric &= result[m] == result[mirror - m];
    if (!missing || (onPixel && !symmetric)) return;
    if (onPixel && missing % 2) add(radius, missing < 0 ? -1 : 1);
    while (missing) {
        const int step = missing < 0 ? -1 : 1;
        if (symmetric) {
            const s32 best = std::max(nearest(begin, end, step), begin);
            add(best, step), add(mirror - best, step);
        } else {
            add(std::max(nearest(1, taps - 1, step), 0), step);
        }
    }
}

void fillAxis(ResizeFilterKind kind, const FilterAxis &axis, char *block, float *exact)
{
    const float S = float(axis.S), P = float(axis.P), start = S / (2 * P) - 0.5f, ratio = S / P;
    // A running sum has always placed them, but it drifts.
    const bool sums = kind == ResizeFilterHann && axis.P <= 4096;
    float position = start;
    for (s32 j = 0; j < axis.P; ++j) {
        if (!sums) position = std::fma(float(j), ratio, start);
        const s32 whole = s32(std::floor(float((s64{2} * j + 1) * axis.S - axis.P) / (P * 2)));
        float sum = 0;
        const float fraction = position - float(whole);
        const bool onPixel = std::abs(fraction) <= 1e-7;
        for (s32 m = 0; m < axis.taps(); ++m) {
            const float distance = float(m - axis.radius) - position + float(whole);
            float x = float(double(distance) * std::numbers::pi);
            if (axis.src > axis.dst) x *= P / S;
            exact[m] = m == 0 && !onPixel ? 0 : weight(kind, x);
            sum += exact[m];
        }
        put((s32 *)(block + axis.firsts) + j, whole - axis.radius);
        const auto fill = [&](s64 table, int bits) {
            s16 *const row = (s16 *)exact + 2 * axis.taps(); // behind the others
            std::fill_n(row, axis.row, s16{});
            quantise(exact, sum, onPixel, axis.radius, 1 << bits, row);
            std::memcpy(block + table + s64{j} * axis.row * 2, row, std::size_t(axis.row) * 2);
        };
        fill(axis.weights, fineBits);
        if (axis.coarse) fill(axis.coarse, coarseBits);
        position += ratio;
    }
}

Status getSize(ImageSize src, ImageSize dst, ResizeFilterKind kind, s32 *size)
{
    if (Status bad = firstOf(checkSizes(src, dst), knownKind(kind), notNull(size))) return bad;
    return sizeOf(src, dst, size);
}

Status init(ResizeFilterSpec *block, ImageSize src, ImageSize dst, ResizeFilterKind kind)
{
    if (Status bad = firstOf(notNull(block), checkSizes(src, dst), knownKind(kind))) return bad;
    s32 size;
    if (Status bad = sizeOf(src, dst, &size)) return bad;
    const FloatControl control(RoundingBits, RoundNearest);
    ResizeFilterSpec spec{tagOf(kind), {src.height, dst.height}, {src.width, dst.width}};
    s64 end = sizeof spec;
    for (FilterAxis *axis : {&spec.y, &spec.x}) {
        axis->firsts = end, axis->weights = end + s64{4} * axis->P, end = axis->weights + s64{2} * axis->P * axis->row;
        if (axis == &spec.x && blockOf(*axis)) axis->coarse = end, end += s64{2} * axis->P * axis->row;
    }
    put(block, spec);
    // What lies behind the tables serves for exact weights meanwhile.
    float *const exact = (float *)((std::uintptr_t(block) + std::uintptr_t(end) + 3) / 4 * 4);
    for (const FilterAxis *axis : {&spec.y, &spec.x}) fillAxis(kind, *axis, (char *)block, exact);
    return StatusOk;
}

/// The weighted sums of 16 elements of some rows; row(k) is where the k-th begins. Halves go up.
template <class Row>
__m128i weighted(Row row, const s16 *weights, s32 taps, int bits)
{
    Vec<s32> low = all(1 << (bits - 1)), high = low;
    for (s32 k = 0; k < taps; k += 2) { // the last one has a weight of 0 beside it
        const __m128i a = _mm_loadu_si128((const __m128i *)row(k)),
                      b = _mm_loadu_si128((const __m128i *)row(std::min(k + 1, taps - 1)));
        const auto pair = (Vec<s16>)all(get((const s32 *)(weights + k)));
        low += dotPairs((Vec<s16>)_mm256_cvtepu8_epi16(_mm_unpacklo_epi8(a, b)), pair);
        high += dotPairs((Vec<s16>)_mm256_cvtepu8_epi16(_mm_unpackhi_epi8(a, b)), pair);
    }
    const auto words = join<s16>(low >> bits, high >> bits);
    return _mm_packus_epi16(_mm256_castsi256_si128((__m256i)words), _mm256_extracti128_si256((__m256i)words, 1));
}

/// Columns from x on of the source's rows, filtered down the columns for one destination row.
class Columns {
public:
    Columns(const char *block, const FilterAxis &axis, Rows<const u8> src, s32 width) :
        block(block), axis(axis), src(src), width(width)
    {
    }
    void start(s32 row)
    {
        const s32 j = row % axis.P;
        first = row / axis.P * axis.S + get((const s32 *)(block + axis.firsts) + j);
        weights = (const s16 *)(block + axis.weights) + s64{j} * axis.row;
    }

    /// Beyond the image lie its edges.
    void write(s64 x, ptrdiff_t n, u8 *to) const
    {
        const ptrdiff_t before = ptrdiff_t(std::clamp<s64>(-x, 0, n)),
                        inside = ptrdiff_t(std::clamp<s64>(width - x, before, n));
        const ptrdiff_t from = ptrdiff_t(std::clamp<s64>(x, 0, width - 1));
        if (before == inside) { // all beyond a side
            u8 edge;
            filter(from, 1, &edge);
            std::fill_n(to, n, edge);
            return;
        }
        filter(from, inside - before, to + before);
        std::fill_n(to, before, to[before]);
        std::fill_n(to + inside, n - inside, to[inside - 1]);
    }

private:
    const u8 *row(s32 k) const { return src(std::clamp(first + k, 0, axis.src - 1)); }

    void filter(ptrdiff_t x, ptrdiff_t n, u8 *to) const
    {
        if (axis.isIdentity()) return (void)std::memcpy(to, row(axis.radius) + x, std::size_t(n));
        for (ptrdiff_t i = 0; i < n; i += 16) {
            const auto count = std::size_t(std::min<ptrdiff_t>(16, n - i));
            u8 few[16]{};
            const auto sum = count == 16
                                 ? weighted([&](s32 k) { return row(k) + x + i; }, weights, axis.taps(), fineBits)
                                 : weighted([&](s32 k) { return (u8 *)std::memcpy(few, row(k) + x + i, count); },
                                            weights, axis.taps(), fineBits);
            std::memcpy(to + i, &sum, count);
        }
    }

    const char *block;
    const FilterAxis &axis;
    Rows<const u8> src;
    s32 width, first = 0;
    const s16 *weights = nullptr;
};

/// Filters along rows, 32 of them at a time: strips that have been filtered down their columns are transposed, so that
/// this pass goes down columns, too.
class Along {
    static constexpr s32 group = 32, strip = 512;

public:
    Along(const char *block, const FilterAxis &axis) :
        block(block), axis(axis), coarseEnd(axis.coarse ? axis.dst / blockOf(axis) * blockOf(axis) : 0)
    {
    }

    void write(Columns &columns, s32 top, s32 rows, Rows<u8> dst)
    {
        for (s32 x = 0; x < axis.dst;) {
            if (axis.row > strip) {
                for (s32 r = 0; r < rows; ++r) columns.start(top + r), dst(r)[x] = wide(columns, x);
                ++x;
                continue;
            }
            const s64 first = firstOf(x);
            const auto end = [&](s32 x) { return firstOf(x) + axis.taps(); }; // of a position's pixels
            s32 n = 1;
            while (n < strip && x + n < axis.dst && end(x + n) - first <= strip) ++n;
            const auto width = ptrdiff_t(end(x + n - 1) - first);
            for (s32 r = 0; r < rows; ++r) columns.start(top + r), columns.write(first, width, lines[r]);
            transpose<1>({width, group}, {(char *)turned, group}, {(const char *)lines, sizeof lines[0]});
            for (s32 i = 0; i < n; ++i) {
                const bool coarse = x + i < coarseEnd;
                const u8(*const taps)[group] = turned + (firstOf(x + i) - first);
                for (int half = 0; half < group; half += 16) {
                    const auto sum = weighted([&](s32 k) { return taps[k] + half; },
                                              weightsOf(x + i, coarse ? axis.coarse : axis.weights), axis.taps(),
                                              coarse ? coarseBits : fineBits);
                    _mm_storeu_si128((__m128i *)(results[i] + half), sum);
                }
            }
            transpose<1>({group, n}, {(char *)lines, sizeof lines[0]}, {(const char *)results, group});
            for (s32 r = 0; r < rows; ++r) std::memcpy(dst(r) + x, lines[r], std::size_t(n));
            x += n;
        }
    }
    static constexpr s32 rowsAtOnce = group;

private:
    s64 firstOf(s32 x) const { return s64{x / axis.P} * axis.S + get((const s32 *)(block + axis.firsts) + x % axis.P); }
    const s16 *weightsOf(s32 x, s64 table) const { return (const s16 *)(block + table) + s64{x % axis.P} * axis.row; }

    /// A position whose taps are more than a strip has.
    u8 wide(const Columns &columns, s32 x)
    {
        const s16 *const weights = weightsOf(x, axis.weights);
        s64 sum = 1 << (fineBits - 1);
        for (s32 k = 0; k < axis.taps(); k += strip) {
            const s32 n = std::min(strip, axis.taps() - k);
            columns.write(firstOf(x) + k, n, lines[0]);
            for (s32 i = 0; i < n; ++i) sum += get(weights + k + i) * lines[0][i];
        }
        return u8(std::clamp<s64>(sum >> fineBits, 0, 255));
    }

    const char *block;
    const FilterAxis &axis;
    s32 coarseEnd;
    alignas(32) u8 lines[group][strip + 32]{}, turned[strip][group], results[strip][group];
};

Status resize(const u8 *src, s32 srcStep, ImageSize srcSize, u8 *dst, s32 dstStep, ImageSize dstSize,
              const ResizeFilterSpec *block)
{
    if (Status bad = firstOf(notNull(src, dst, block), positive(srcStep), notEmpty(srcSize), positive(dstStep),
                             notEmpty(dstSize)))
        return bad;
    const ResizeFilterSpec spec = get(block);
    const bool known = spec.tag == tagOf(ResizeFilterHann) || spec.tag == tagOf(ResizeFilterLanczos),
               fits = spec.x.src == srcSize.width && spec.y.src == srcSize.height && spec.x.dst == dstSize.width &&
                      spec.y.dst == dstSize.height;
    if (!known || !fits) return StatusSpecMismatch;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if (spec.x.isIdentity() && spec.y.isIdentity()) {
        copyPixels<C1>(srcSize, to, from);
        return StatusOk;
    }
    Columns columns((const char *)block, spec.y, from, srcSize.width);
    if (spec.x.isIdentity()) {
        for (s32 y = 0; y < dstSize.height; ++y) columns.start(y), columns.write(0, dstSize.width, to(y));
        return StatusOk;
    }
    Along along((const char *)block, spec.x);
    for (s32 y = 0; y < dstSize.height; y += Along::rowsAtOnce)
        along.write(columns, y, std::min(Along::rowsAtOnce, dstSize.height - y), {to(y), to.step});
    return StatusOk;
}

} // namespace

} // namespace own

using namespace own;

AXOI_EXPORT(axoiResizeFilterGetSize_8u_C1R, getSize)
AXOI_EXPORT(axoiResizeFilterInit_8u_C1R, init)
AXOI_EXPORT(axoiResizeFilter_8u_C1R, resize)
