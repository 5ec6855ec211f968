#include <algorithm>
#include <cmath>
#include <limits>

#include "arith/Tables.h"
#include "axoi/arith.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/scratch.h"

/// It begins the caller's block, at whatever address. Behind it lies a table of all results for each channel of
/// integers, or the arrays of each channel of 32f, given by their distance from the start of the block.
struct LutSpec {
    own::u32 tag; // stays first
    InterpolationKind interpolation;
    own::s32 counts[4];
    own::u32 levels[4], values[4], pieces[4];
};

namespace own {

namespace {

bool isKnown(InterpolationKind kind)
{
    return kind == InterpolationNearest || kind == InterpolationLinear || kind == InterpolationCubic;
}
bool isLayout(ChannelLayout layout)
{
    return layout == LayoutC1 || layout == LayoutC3 || layout == LayoutC4 || layout == LayoutAC4;
}
int channelsOf(ChannelLayout layout) { return layout == LayoutAC4 ? 3 : layout; }
constexpr u32 tagOf(ElementType type, ChannelLayout layout) { return 0x1234567 + 16 * u32(type) + u32(layout); }
template <class T>
constexpr ElementType typeOf = sizeof(T) == 1          ? ElementType8u
                               : sizeof(T) == 4        ? ElementType32f
                               : std::is_unsigned_v<T> ? ElementType16u
                                                       : ElementType16s;

/// A cubic needs four levels; where a channel has fewer, all are linear.
InterpolationKind possible(InterpolationKind kind, const s32 *counts, int channels)
{
    const bool tooFew = std::any_of(counts, counts + channels, [](s32 n) { return n < 4; });
    return kind == InterpolationCubic && tooFew ? InterpolationLinear : kind;
}

/// Callers rely on these sizes, whatever the tables need.
Status getSize(InterpolationKind kind, ElementType type, ChannelLayout layout, ImageSize size, const s32 *counts,
               s32 *bytes)
{
    if (Status bad = firstOf(failIf(!isKnown(kind), StatusBadInterpolation), notNull(counts, bytes), notEmpty(size),
                             failIf(!isLayout(layout), StatusBadChannel)))
        return bad;
    const int channels = channelsOf(layout);
    s64 levels = 0;
    for (int c = 0; c < channels; ++c) {
        if (counts[c] < 2) return StatusTooFewLutLevels;
        levels += counts[c];
    }
    const s64 copies = layout == LayoutC1 ? 8 * levels : roundedUp(8 * levels);
    s64 data;
    if (type == ElementType8u) data = 256 * channels;
    else if (type == ElementType16u || type == ElementType16s)
        data = 131072 * channels + (kind == InterpolationNearest && layout <= LayoutC3 ? copies : 0);
    else if (type != ElementType32f) return StatusBadElementType;
    else if (kind == InterpolationNearest) data = copies;
    else
        data = roundedUp(8 * levels) +
               (possible(kind, counts, channels) == InterpolationCubic ? 24 : 8) * (levels - channels);
    return giveSize(data + 184, bytes);
}

/// Some forms look at one channel after another, others at all arrays first.
template <class V>
Status check(InterpolationKind kind, ElementType type, ChannelLayout layout, ImageSize size, const V *const *values,
             const V *const *levels, const s32 *counts, const LutSpec *spec)
{
    if (Status bad = firstOf(failIf(!isKnown(kind), StatusBadInterpolation), notEmpty(size),
                             notNull(values, levels, counts, spec), failIf(!isLayout(layout), StatusBadChannel)))
        return bad;
    const bool byChannel =
        type == ElementType32f ? kind != InterpolationCubic : type != ElementType8u && kind == InterpolationNearest;
    for (int c = 0; c < channelsOf(layout); ++c)
        if (Status bad =
                firstOf(notNull(values[c], levels[c]), failIf(byChannel && counts[c] < 2, StatusTooFewLutLevels)))
            return bad;
    s32 bytes;
    return getSize(kind, type, layout, size, counts, &bytes);
}

// ---- Pieces of curves ----

/// The cubic through four neighbouring points, as a polynomial a t^3 + b t^2 + c t + value around the second of them.
struct Cubic {
    double a, b, c;

    /// For the piece that begins at level k. The differences are formed by `minus`.
    template <class V, class Minus>
    static Cubic through(const V *values, const V *levels, s32 k, s32 n, Minus minus)
    {
        const s32 second = middleOf(k, n), first = second - 1;
        const auto level = [&](s32 i) { return minus(levels[first + i], levels[second]); };
        const auto value = [&](s32 i) { return minus(values[first + i], values[second]); };
        const double p = level(0), q = level(2), r = level(3), u = value(0) / (p * (p - q) * (p - r)),
                     v = value(2) / (q * (q - p) * (q - r)), w = value(3) / (r * (r - p) * (r - q));
        return {u + v + w, -(u * (q + r) + v * (p + r) + w * (p + q)), u * q * r + v * p * r + w * p * q};
    }
    static s32 middleOf(s32 k, s32 n) { return std::clamp(k - 1, 0, n - 4) + 1; }
    double operator()(double t, double value) const { return std::fma(std::fma(std::fma(a, t, b), t, c), t, value); }
};

// ---- Integers ----

/// The result for every value of T, from the smallest on. Later pieces write over earlier ones where levels go down.
template <class T>
void fillTable(T *table, InterpolationKind kind, const s32 *values, const s32 *levels, s32 n)
{
    constexpr s64 least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
    const auto fill = [&](s64 from, s64 to, auto f) {
        for (s64 x = std::max(from, least); x < std::min(to, most + 1); ++x) put(table + (x - least), T(f(x)));
    };
    const auto down = [](double v) { return std::floor(std::min(std::max(double(least), v), double(most))); };
    const auto same = [](s64 x) { return x; };
    const auto minus = [](s32 a, s32 b) { return double(a) - b; };
    fill(least, levels[0], same);
    for (s32 k = 0; k + 1 < n; ++k) {
        const auto piece = [&](auto f) { fill(levels[k], levels[k + 1], f); };
        const bool single =
            std::min<s64>(levels[k + 1], most + 1) - levels[k] == 1; // and no curve, which may be infinite
        if (kind == InterpolationNearest || single) {
            piece([&](s64) { return std::clamp<s64>(values[k], least, most); });
        } else if (kind == InterpolationLinear) {
            const double slope = minus(values[k + 1], values[k]) / minus(levels[k + 1], levels[k]),
                         start = std::fma(-slope, levels[k], values[k] + 0.5);
            piece([&](s64 x) { return down(std::fma(slope, double(x), start)); });
        } else {
            const Cubic cubic = Cubic::through(values, levels, k, n, minus);
            const s32 middle = Cubic::middleOf(k, n);
            piece([&](s64 x) { return down(cubic(double(x) - levels[middle], values[middle] + 0.5)); });
        }
    }
    fill(levels[n - 1], most + 1, same);
}

template <class T>
Status init(InterpolationKind kind, ChannelLayout layout, ImageSize size, const s32 *const *values,
            const s32 *const *levels, const s32 *counts, LutSpec *block)
{
    if (Status bad = check(kind, typeOf<T>, layout, size, values, levels, counts, block)) return bad;
    const int channels = channelsOf(layout);
    LutSpec spec{};
    spec.tag = tagOf(typeOf<T>, layout), spec.interpolation = possible(kind, counts, channels);
    for (int c = 0; c < channels; ++c)
        fillTable((T *)(block + 1) + (ptrdiff_t{c} << 8 * sizeof(T)), spec.interpolation, values[c], levels[c],
                  counts[c]);
    put(block, spec);
    return StatusOk;
}

Status checkImages(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size, const LutSpec *block,
                   u32 tag)
{
    if (Status bad = firstOf(notNull(src, dst, block), positive(srcStep, dstStep), notEmpty(size))) return bad;
    return failIf(get((const u32 *)block) != tag, StatusInvalidArgument);
}

constexpr ChannelLayout codeOf(Layout l) { return l.hasAlpha() ? ChannelLayout{LayoutAC4} : l.stored; }

template <Layout L, class T>
Status throughTables(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, const LutSpec *block)
{
    if (Status bad = checkImages(src, srcStep, dst, dstStep, size, block, tagOf(typeOf<T>, codeOf(L)))) return bad;
    const T *const tables = (const T *)(block + 1);
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if constexpr (sizeof(T) == 1) {
        lookUpBytes<L>(size, to, from, tables);
    } else { // numbers below 0 come first
        const T *channels[L.used];
        for (int c = 0; c < L.used; ++c) channels[c] = tables + (c << 16) - std::numeric_limits<T>::min();
        lookUp<L>(size, to, from, channels);
    }
    return StatusOk;
}

// ---- 32f ----

Status initFloats(InterpolationKind kind, ChannelLayout layout, ImageSize size, const float *const *values,
                  const float *const *levels, const s32 *counts, LutSpec *block)
{
    if (Status bad = check(kind, ElementType32f, layout, size, values, levels, counts, block)) return bad;
    const int channels = channelsOf(layout);
    LutSpec spec{};
    spec.tag = tagOf(ElementType32f, layout), spec.interpolation = possible(kind, counts, channels);
    u32 at = sizeof spec;
    const auto take = [&](u32 bytes) {
        at += bytes;
        return at - bytes;
    };
    const auto memory = [&](u32 distance) { return (char *)block + distance; };
    for (int c = 0; c < channels; ++c) {
        const u32 n = u32(counts[c]);
        spec.counts[c] = counts[c], spec.values[c] = take(4 * n), spec.levels[c] = take(4 * n);
        std::memcpy(memory(spec.values[c]), values[c], 4 * std::size_t{n});
        std::memcpy(memory(spec.levels[c]), levels[c], 4 * std::size_t{n});
    }
    for (int c = 0; c < channels && spec.interpolation != InterpolationNearest; ++c) {
        const s32 pieces = counts[c] - 1;
        const float *const v = values[c], *const l = levels[c];
        const bool isCubic = spec.interpolation == InterpolationCubic;
        spec.pieces[c] = take((isCubic ? sizeof(Cubic) : sizeof(double)) * u32(pieces));
        const auto minus = [](float a, float b) { return double(a - b); };
        for (s32 k = 0; k < pieces; ++k)
            if (isCubic) put((Cubic *)memory(spec.pieces[c]) + k, Cubic::through(v, l, k, counts[c], minus));
            else put((double *)memory(spec.pieces[c]) + k, double((v[k + 1] - v[k]) / (l[k + 1] - l[k])));
    }
    put(block, spec);
    return StatusOk;
}

/// The first piece that holds each of eight numbers, or -1.
Vec<s32> piecesOf(Vec<float> x, const float *levels, s32 n)
{
    Vec<s32> found = all(-1);
    for (s32 k = n - 2; k >= 0; --k) {
        const Vec<s32> holds = (x >= get(levels + k)) & (x < get(levels + k + 1));
        found = holds ? all(k) : found;
    }
    return found;
}

/// One channel, elements `apart` floats apart.
struct Curve {
    const float *levels, *values;
    const void *pieces;
    s32 n;
    InterpolationKind kind;

    Curve(const LutSpec *block, int c)
    {
        const LutSpec spec = get(block);
        const auto at = [&](u32 distance) { return (const char *)block + distance; };
        n = spec.counts[c], kind = spec.interpolation;
        levels = (const float *)at(spec.levels[c]), values = (const float *)at(spec.values[c]),
        pieces = at(spec.pieces[c]);
    }

    void run(const float *src, float *dst, ptrdiff_t count, ptrdiff_t apart) const
    {
        for (ptrdiff_t i = 0; i < count; i += 8) {
            const ptrdiff_t some = std::min<ptrdiff_t>(8, count - i);
            float x[8]{};
            for (ptrdiff_t j = 0; j < some; ++j) std::memcpy(x + j, src + (i + j) * apart, 4);
            s32 found[8];
            store(found, piecesOf(load(x), levels, n));
            for (ptrdiff_t j = 0; j < some; ++j) {
                if (found[j] >= 0) place(x[j], found[j]);
                std::memcpy(dst + (i + j) * apart, x + j, 4);
            }
        }
    }

private:
    void place(float &x, s32 k) const
    {
        if (kind == InterpolationNearest) {
            std::memcpy(&x, values + k, 4);
        } else if (kind == InterpolationLinear) {
            x = float(std::fma(double(x - get(levels + k)), get((const double *)pieces + k), double(get(values + k))));
        } else {
            const s32 middle = Cubic::middleOf(k, n);
            x = float(get((const Cubic *)pieces + k)(double(x - get(levels + middle)), get(values + middle)));
        }
    }
};

template <Layout L>
Status throughCurves(const float *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, const LutSpec *block)
{
    if (Status bad = checkImages(src, srcStep, dst, dstStep, size, block, tagOf(ElementType32f, codeOf(L)))) return bad;
    for (int c = 0; c < L.used; ++c) {
        const Curve curve(block, c);
        for (ptrdiff_t y = 0; y < size.height; ++y)
            curve.run(Rows{src, srcStep}(y) + c, Rows{dst, dstStep}(y) + c, size.width, L.stored);
    }
    return StatusOk;
}

// ---- As functions for names ----

template <auto f, class T>
Status inPlace(T *srcDst, s32 step, ImageSize size, const LutSpec *block)
{
    return f(srcDst, step, srcDst, step, size, block);
}

} // namespace

AXOI_EXPORT(axoiLUT_GetSize, getSize)
AXOI_EXPORT(axoiLUT_Init_16s, init<s16>)
AXOI_EXPORT(axoiLUT_Init_16u, init<u16>)
AXOI_EXPORT(axoiLUT_Init_32f, initFloats)
AXOI_EXPORT(axoiLUT_Init_8u, init<u8>)
AXOI_EXPORT(axoiLUT_16s_AC4IR, inPlace<throughTables<AC4, s16>>)
AXOI_EXPORT(axoiLUT_16s_AC4R, throughTables<AC4, s16>)
AXOI_EXPORT(axoiLUT_16s_C1IR, inPlace<throughTables<C1, s16>>)
AXOI_EXPORT(axoiLUT_16s_C1R, throughTables<C1, s16>)
AXOI_EXPORT(axoiLUT_16s_C3IR, inPlace<throughTables<C3, s16>>)
AXOI_EXPORT(axoiLUT_16s_C3R, throughTables<C3, s16>)
AXOI_EXPORT(axoiLUT_16s_C4IR, inPlace<throughTables<C4, s16>>)
AXOI_EXPORT(axoiLUT_16s_C4R, throughTables<C4, s16>)
AXOI_EXPORT(axoiLUT_16u_AC4IR, inPlace<throughTables<AC4, u16>>)
AXOI_EXPORT(axoiLUT_16u_AC4R, throughTables<AC4, u16>)
AXOI_EXPORT(axoiLUT_16u_C1IR, inPlace<throughTables<C1, u16>>)
AXOI_EXPORT(axoiLUT_16u_C1R, throughTables<C1, u16>)
AXOI_EXPORT(axoiLUT_16u_C3IR, inPlace<throughTables<C3, u16>>)
AXOI_EXPORT(axoiLUT_16u_C3R, throughTables<C3, u16>)
AXOI_EXPORT(axoiLUT_16u_C4IR, inPlace<throughTables<C4, u16>>)
AXOI_EXPORT(axoiLUT_16u_C4R, throughTables<C4, u16>)
AXOI_EXPORT(axoiLUT_32f_AC4IR, inPlace<throughCurves<AC4>>)
AXOI_EXPORT(axoiLUT_32f_AC4R, throughCurves<AC4>)
AXOI_EXPORT(axoiLUT_32f_C1IR, inPlace<throughCurves<C1>>)
AXOI_EXPORT(axoiLUT_32f_C1R, throughCurves<C1>)
AXOI_EXPORT(axoiLUT_32f_C3IR, inPlace<throughCurves<C3>>)
AXOI_EXPORT(axoiLUT_32f_C3R, throughCurves<C3>)
AXOI_EXPORT(axoiLUT_32f_C4IR, inPlace<throughCurves<C4>>)
AXOI_EXPORT(axoiLUT_32f_C4R, throughCurves<C4>)
AXOI_EXPORT(axoiLUT_8u_AC4IR, inPlace<throughTables<AC4, u8>>)
AXOI_EXPORT(axoiLUT_8u_AC4R, throughTables<AC4, u8>)
AXOI_EXPORT(axoiLUT_8u_C1IR, inPlace<throughTables<C1, u8>>)
AXOI_EXPORT(axoiLUT_8u_C1R, throughTables<C1, u8>)
AXOI_EXPORT(axoiLUT_8u_C3IR, inPlace<throughTables<C3, u8>>)
AXOI_EXPORT(axoiLUT_8u_C3R, throughTables<C3, u8>)
AXOI_EXPORT(axoiLUT_8u_C4IR, inPlace<throughTables<C4, u8>>)
AXOI_EXPORT(axoiLUT_8u_C4R, throughTables<C4, u8>)

} // namespace own
