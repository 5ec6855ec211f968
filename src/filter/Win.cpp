#include <cmath>
#include <numbers>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/convert.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/RowResults.h"

using namespace own;

/// Images times a window that falls off towards the edges. A kind of window has a function `line`, which fills the
/// first half of a row of weights, and the other half mirrors it. Elsewhere, `weight` gives the weight of what `radial`
/// makes of a pixel's distance from the middle, as it lies on the ellipse within the image.
namespace {

Status windowSize(ElementType type, ImageSize size, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), failIf(size.width < 3 || size.height < 3, StatusBadSize),
                             knownTypes<ElementType8u, ElementType16u, ElementType32f>(type)))
        return bad;
    return giveSize(roundedUp(4 * s64{size.width}, 16) + roundedUp(4 * s64{size.height}, 16) + 64, bytes);
}

/// The weights of n pixels.
template <class Kind>
[[gnu::noinline]] void makeWeights(float *weights, s32 n)
{
    weights[n / 2] = 1; // an odd number's middle
    Kind::line(weights, n);
    for (s32 i = 0; i < n / 2; ++i) weights[n - 1 - i] = weights[i];
}

/// What the radial weights of an image have in common.
struct Ellipse {
    explicit Ellipse(ImageSize size) :
        a(float(size.width) / 2), b(float(size.height) / 2), ratio(a / b * (a / b)), perA(1 / (a * a)),
        perB(1 / (b * b))
    {
    }
    float a, b, ratio, perA, perB;
};

/// Those of one row, but for an odd width's middle.
template <class Kind>
[[gnu::noinline]] void makeRadialWeights(float *weights, s32 width, s32 y, const Ellipse &e)
{
    const float dy = e.b - float(y);
    const Vec<float> fromRow = all(dy * dy * e.perB), upwards = all(dy * dy * e.ratio), perA = all(e.perA),
                     one = all(1.f), scale = all(Kind::scale(width)), a = all(e.a);
    const s32 half = width / 2;
    // Two short loops, since a processor can't look ahead over many vectors with a long chain of operations each.
    constexpr s32 most = 512;
    alignas(32) float radial[most];
    for (s32 first = 0; first < half; first += most) {
        const s32 n = std::min(most, half - first);
        for (s32 x = 0; x < n; x += 8) {
            const Vec<float> dx = a - (all(float(first + x)) + Vec<float>{0, 1, 2, 3, 4, 5, 6, 7}), square = dx * dx;
            const auto inside = square * perA + fromRow < one;
            const auto distances = (Vec<s32>)Kind::radial(sqrt(square + upwards), a, scale);
            store(radial + x, (Vec<float>)(distances & (Vec<s32>)inside));
        }
        for (s32 x = 0; x < n; x += 8) storeSome<C1>(weights + first + x, n - x, Kind::weight(load(radial + x)));
    }
    for (s32 x = 0; x < half; ++x) weights[width - 1 - x] = weights[x];
}

/// scaled(a row) times its weights.
template <class T, class F>
void weigh(T *dst, const T *src, const float *weights, s32 width, F scaled)
{
    const auto product = [=](const T *p, const float *w) {
        const Vec<float> weighed = scaled(loadAs<float>(p)) * load(w);
        if constexpr (std::is_same_v<T, float>) return weighed;
        else return rounded(weighed);
    };
    const Mixed<T, decltype(product)> kernel{product};
    s32 x = 0;
    for (; x <= width - kernel.tile; x += kernel.tile) kernel(dst + x, src + x, weights + x);
    if (const auto rest = std::size_t(width - x)) {
        T few[kernel.tile]{};
        float theirs[kernel.tile]{};
        std::memcpy(few, src + x, rest * sizeof(T)), std::memcpy(theirs, weights + x, rest * sizeof(float));
        kernel(few, few, theirs);
        std::memcpy(dst + x, few, rest * sizeof(T));
    }
}

template <class Kind, bool Separable, class T>
Status applyWindow(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, u8 *buffer)
{
    const s32 w = size.width, h = size.height;
    if (Status bad =
            firstOf(notNull(src, dst, buffer), failIf(w < 3 || h < 3, StatusBadSize), positive(srcStep, dstStep)))
        return bad;
    Scratch scratch(buffer);
    float *const columns = scratch.take<float>(w), *const rows = scratch.take<float>(h, 16);
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    const auto exactly = [](auto make) { // weights don't follow the caller's rounding
        const FloatControl control(RoundingBits, RoundNearest);
        make();
    };
    exactly([&] { makeWeights<Kind>(columns, w), makeWeights<Kind>(rows, h); });

    if constexpr (Separable) {
        for (s32 y = 0; y < h; ++y) {
            // A row's last floats beyond a multiple of four are rounded once.
            const s32 rest = std::is_same_v<T, float> ? w % 4 : 0;
            T last[3];
            for (s32 i = 0; i < rest; ++i)
                last[i] = T(double(get(from(y) + w - rest + i)) * rows[y] * columns[w - rest + i]);
            weigh(to(y), from(y), columns, w, [ofRow = all(rows[y])](Vec<float> p) { return p * ofRow; });
            std::memcpy(to(y) + w - rest, last, std::size_t(rest) * sizeof(T));
        }
    } else {
        const auto itself = [](Vec<float> p) { return p; };
        if (h % 2) weigh(to(h / 2), from(h / 2), columns, w, itself);
        const Ellipse ellipse(size);
        for (s32 y = 0; y < h / 2; ++y) {
            exactly([&] { makeRadialWeights<Kind>(columns, w, y, ellipse); });
            if (w % 2) columns[w / 2] = rows[y];
            for (s32 row : {y, h - 1 - y}) weigh(to(row), from(row), columns, w, itself);
        }
    }
    return StatusOk;
}

// ---- Kinds of windows ----

/// A triangle, from 1 to 0.
struct Bartlett {
    static void line(float *weights, s32 n)
    {
        const float slope = 2 / float(n - 1);
        for (s32 i = 0; i < n / 2; ++i) weights[i] = float(i) * slope;
    }
    static float scale(s32 width) { return 2 / float(width); }
    static Vec<float> radial(Vec<float> distance, Vec<float>, Vec<float> scale) { return all(1.f) - distance * scale; }
    static Vec<float> weight(Vec<float> radial) { return radial; }
};

/// The sine of a - pi / 2, which has three parts here, for a from 0 to pi. Callers know these weights to the bit.
Vec<float> sineFromMiddle(Vec<float> a)
{
    const Vec<float> x = a - 1.5703125f - 0.0004837513f - 7.5495336e-8f, square = x * x;
    Vec<float> sine = 2.6300338e-6f * square;
    sine = (sine + -0.00019820665f) * square;
    sine = (sine + 0.0083332155f) * square;
    return (sine + -0.16666666f) * (square * x) + x;
}

/// A cosine, from 1 to 0.08.
struct Hamming {
    /// Each cosine follows from the ones before it.
    static void line(float *weights, s32 n)
    {
        const double step = 2 * std::numbers::pi / (n - 1), c = std::cos(step), twice = 2 * std::cos(2 * step);
        double a[4] = {0.46, 0.46 * c};
        a[2] = 2 * c * a[1] - a[0], a[3] = 2 * c * a[2] - a[1];
        for (s32 i = 0; i < n / 2; ++i) {
            weights[i] = float(0.54 - a[i % 4]);
            a[i % 4] = twice * a[(i + 2) % 4] - a[i % 4];
        }
    }
    static float scale(s32 width) { return float(2 * std::numbers::pi / width); }
    static Vec<float> radial(Vec<float> distance, Vec<float> a, Vec<float> scale) { return (a - distance) * scale; }
    static Vec<float> weight(Vec<float> a) { return 0.54f + 0.46f * sineFromMiddle(a); }
};

} // namespace

AXOI_EXPORT(axoiWinBartlettGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinBartlettSepGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinBartlettSep_16u_C1IR, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_16u_C1R, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_32f_C1IR, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_32f_C1R, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_8u_C1IR, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_8u_C1R, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlett_16u_C1IR, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_16u_C1R, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_32f_C1IR, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_32f_C1R, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_8u_C1IR, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_8u_C1R, applyWindow<Bartlett, false>)

AXOI_EXPORT(axoiWinHammingGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinHammingSepGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinHammingSep_16u_C1IR, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_16u_C1R, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_32f_C1IR, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_32f_C1R, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_8u_C1IR, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_8u_C1R, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHamming_16u_C1IR, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_16u_C1R, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_32f_C1IR, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_32f_C1R, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_8u_C1IR, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_8u_C1R, applyWindow<Hamming, false>)
