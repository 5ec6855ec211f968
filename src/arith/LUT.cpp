/*
 * Maps images through curves given by levels and values for each channel, and leaves numbers
 * outside the levels as they are. The caller learns the size of a block from getSize, lets init or
 * initFloats fill it, and hands it to throughTables or throughCurves. For integers the curves are
 * worked out beforehand, so that an image only indexes tables of 256 or 65536 results; for 32f the
 * levels stay in the block, and each element must still find its piece. The tag ties a block to
 * its element type and layout, and images are refused if it differs.
 */
#include <algorithm>
#include <cmath>
#include <limits>

#include "arith/AsFloats.h"
#include "arith/Tables.h"
#include "axoi/arith.h"
#include "core/checks.h"
#include "core/control.h"
#include "core/export.h"
#include "core/scratch.h"

using namespace own;

/// It begins the caller's block, at whatever address. Behind it lies a table of all results for each channel of
/// integers, or the arrays of each channel of 32f, given by their distance from the start of the block.
struct LutSpec {
    u32 tag; // stays first
    InterpolationKind interpolation;
    // From here on only initFloats sets anything; integer tables have fixed lengths and need none
    // of it. Distances, unlike pointers, stay right when the caller copies the block elsewhere.
    s32 counts[4];
    u32 levels[4], values[4], pieces[4];
};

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

/// A cubic needs four levels; where a channel has fewer, all are linear.
InterpolationKind possible(InterpolationKind kind, const s32 *counts, int channels)
{
    // Both getSize and the init functions ask this, so that the size given and the pieces written
    // belong to the same kind. CubicPiece::middleOf relies on it too, for with n < 4 its bounds
    // would cross.
    const bool tooFew = std::any_of(counts, counts + channels, [](s32 n) { return n < 4; });
    return kind == InterpolationCubic && tooFew ? InterpolationLinear : kind;
}

/// Not always what the tables need.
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
    // The 184 bytes are the 72 of LutSpec and 28 for each of up to four channels, the seven
    // infinities that initFloats puts behind the levels. Three channels of 8u thus need 3 * 256 +
    // 184 = 952 bytes.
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
    // This decides which status wins when several arguments are bad. With one level in channel 0
    // and a null pointer in channel 1, the forms that go by channel report the missing levels; the
    // others report the null pointer, and would find the short channel only later, in getSize.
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
struct CubicPiece {
    double a, b, c;

    /// For the piece that begins at level k. The differences are formed by `minus`.
    template <class V, class Minus>
    static CubicPiece through(const V *values, const V *levels, s32 k, s32 n, Minus minus)
    {
        const s32 second = middleOf(k, n), first = second - 1;
        const auto level = [&](s32 i) { return minus(levels[first + i], levels[second]); };
        const auto value = [&](s32 i) { return minus(values[first + i], values[second]); };
        // p, q and r are the distances of the first, third and fourth point from the second. As
        // the values too are relative to the second point, its own term vanishes, and u, v and w
        // are the weights of the other three in Lagrange's formula. u goes with t (t - q) (t - r),
        // which adds u to a, -u (q + r) to b and u q r to c. Two equal levels among the four mean
        // a division by zero.
        const double p = level(0), q = level(2), r = level(3), u = value(0) / (p * (p - q) * (p - r)),
                     v = value(2) / (q * (q - p) * (q - r)), w = value(3) / (r * (r - p) * (r - q));
        return {u + v + w, -(u * (q + r) + v * (p + r) + w * (p + q)), u * q * r + v * p * r + w * p * q};
    }
    // The second of the four points is level k itself, except in the first and last piece, where
    // the window is held inside the curve. With n = 6, pieces 0 to 4 get 1, 1, 2, 3, 3, so piece 0
    // is drawn through points 0 to 3 and piece 4 through points 2 to 5.
    static s32 middleOf(s32 k, s32 n) { return std::clamp(k - 1, 0, n - 4) + 1; }
    // The value comes from outside, so that integers can pass it with the half for rounding
    // already added.
    double operator()(double t, double value) const { return std::fma(std::fma(std::fma(a, t, b), t, c), t, value); }
};

// ---- Integers ----

/// The result for every value of T, from the smallest on. Later pieces write over earlier ones where levels go down.
template <class T>
[[gnu::noinline]] void fillTable(T *table, InterpolationKind kind, const s32 *values, const s32 *levels, s32 n)
{
    constexpr s64 least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
    // The bounds are cut to the range of T first, so levels far outside it cost no time and no
    // index leaves the table. A piece whose levels are equal or go down is empty.
    const auto fill = [&](s64 from, s64 to, auto f) {
        for (s64 x = std::max(from, least); x < std::min(to, most + 1); ++x) put(table + (x - least), T(f(x)));
    };
    // Clamped before the cast, as a double outside the range of T has no defined conversion. The
    // order of arguments matters: std::max returns its first one when v is NaN, so NaN becomes the
    // least value.
    const auto down = [](double v) { return std::floor(std::min(std::max(double(least), v), double(most))); };
    const auto same = [](s64 x) { return x; };
    const auto minus = [](s32 a, s32 b) { return double(a) - b; };
    fill(least, levels[0], same);
    for (s32 k = 0; k + 1 < n; ++k) {
        const auto piece = [&](auto f) { fill(levels[k], levels[k + 1], f); };
        // Such a piece has one number of T in it, and at its own level the value is the answer.
        // For u8 this holds for levels 7 and 8, and also for 255 and 1000, as the upper one is cut
        // to 256.
        const bool single =
            std::min<s64>(levels[k + 1], most + 1) - levels[k] == 1; // and no curve, which may be infinite
        if (kind == InterpolationNearest || single) {
            piece([&](s64) { return std::clamp<s64>(values[k], least, most); });
        } else if (kind == InterpolationLinear) {
            // The half in start turns the floor in `down` into rounding, with halves going up.
            // From level 0 with value 0 to level 4 with value 10 the slope is 2.5 and start is
            // 0.5, so x = 1 gives floor(3.0) = 3 and x = 2 gives floor(5.5) = 5.
            const double slope = minus(values[k + 1], values[k]) / minus(levels[k + 1], levels[k]),
                         start = std::fma(-slope, levels[k], values[k] + 0.5);
            piece([&](s64 x) { return down(std::fma(slope, double(x), start)); });
        } else {
            const CubicPiece cubic = CubicPiece::through(values, levels, k, n, minus);
            const s32 middle = CubicPiece::middleOf(k, n);
            piece([&](s64 x) { return down(cubic(double(x) - levels[middle], values[middle] + 0.5)); });
        }
    }
    // The last level belongs to no piece: its value only shapes the curve before it, and with
    // InterpolationNearest it is not used at all.
    fill(levels[n - 1], most + 1, same);
}

template <class T>
Status init(InterpolationKind kind, ChannelLayout layout, ImageSize size, const s32 *const *values,
            const s32 *const *levels, const s32 *counts, LutSpec *block)
{
    if (Status bad = check(kind, elementType<T>, layout, size, values, levels, counts, block)) return bad;
    const int channels = channelsOf(layout);
    LutSpec spec{};
    spec.tag = tagOf(elementType<T>, layout), spec.interpolation = possible(kind, counts, channels);
    const FloatControl control = quietControl(); // curves through equal levels are infinite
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
    if (Status bad = checkImages(src, srcStep, dst, dstStep, size, block, tagOf(elementType<T>, codeOf(L)))) return bad;
    const T *const tables = (const T *)(block + 1);
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if constexpr (sizeof(T) == 1) {
        lookUpBytes<L>(size, to, from, tables);
    } else { // numbers below 0 come first
        const T *channels[L.used];
        // Moved so that the element itself is the index. For s16 the pointer goes 32768 further,
        // so that -32768 finds entry 0 and 0 finds entry 32768; for u16 nothing moves.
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
    // A load of eight that begins at the last level ends at the seventh of these. No finite number
    // reaches them, so they add nothing when levels are counted.
    constexpr float inf = INFINITY, behind[]{inf, inf, inf, inf, inf, inf, inf}; // levels are read eight at a time
    static_assert(sizeof spec + 4 * sizeof behind <= 184);
    u32 at = sizeof spec;
    // Hands out the block part by part and returns where each begins. With one channel of 5 levels
    // the values lie at 72, the levels at 92, the infinities at 112 and the pieces at 140.
    const auto take = [&](u32 bytes) {
        at += bytes;
        return at - bytes;
    };
    const auto memory = [&](u32 distance) { return (char *)block + distance; };
    for (int c = 0; c < channels; ++c) {
        const u32 n = u32(counts[c]);
        spec.counts[c] = counts[c], spec.values[c] = take(4 * n), spec.levels[c] = take(4 * n + sizeof behind);
        std::memcpy(memory(spec.values[c]), values[c], 4 * std::size_t{n});
        std::memcpy(memory(spec.levels[c]), levels[c], 4 * std::size_t{n});
        std::memcpy(memory(spec.levels[c] + 4 * n), behind, sizeof behind);
    }
    for (int c = 0; c < channels && spec.interpolation != InterpolationNearest; ++c) {
        const s32 pieces = counts[c] - 1;
        const float *const v = values[c], *const l = levels[c];
        const bool isCubic = spec.interpolation == InterpolationCubic;
        spec.pieces[c] = take((isCubic ? sizeof(CubicPiece) : sizeof(double)) * u32(pieces));
        const auto minus = [](float a, float b) { return double(a - b); };
        for (s32 k = 0; k < pieces; ++k)
            if (isCubic) put((CubicPiece *)memory(spec.pieces[c]) + k, CubicPiece::through(v, l, k, counts[c], minus));
            else put((double *)memory(spec.pieces[c]) + k, double((v[k + 1] - v[k]) / (l[k + 1] - l[k])));
    }
    put(block, spec);
    return StatusOk;
}

/// One channel: in piece k lie the numbers from level k on that are below level k + 1.
struct Curve {
    const float *levels, *values;
    const void *pieces;
    ptrdiff_t count; // of pieces

    Curve(const LutSpec *block, int c)
    {
        const LutSpec spec = get(block);
        const auto at = [&](u32 distance) { return (const char *)block + distance; };
        levels = (const float *)at(spec.levels[c]), values = (const float *)at(spec.values[c]),
        pieces = at(spec.pieces[c]), count = spec.counts[c] - 1;
    }
    double slope(ptrdiff_t k) const { return get((const double *)pieces + k); }

    /// *to = the value of *from, which lies in piece k.
    template <InterpolationKind kind>
    void place(float *to, const float *from, ptrdiff_t k) const
    {
        if (kind == InterpolationNearest) {
            std::memcpy(to, values + k, 4);
        } else if (kind == InterpolationLinear) {
            // The distance from the level is formed in float, product and sum in double.
            // FewPieces::at takes the same steps, so a change here must be made there too, or
            // results would depend on the number of pieces.
            put(to, float(std::fma(double(get(from) - get(levels + k)), slope(k), double(get(values + k)))));
        } else {
            const s32 middle = CubicPiece::middleOf(s32(k), s32(count) + 1);
            const double t = get(from) - get(levels + middle);
            put(to, float(get((const CubicPiece *)pieces + k)(t, get(values + middle))));
        }
    }
};

/// Few pieces, which are compared with whole vectors one after another.
template <Layout L>
class FewPieces {
public:
    static constexpr int most = 16;

    FewPieces(const Curve *curves, bool isLinear)
    {
        for (int c = 0; c < L.used; ++c) count = std::max(count, curves[c].count);
        const auto fill = [&](float *lanes, auto of) {
            float channel[L.stored];
            for (int c = 0; c < L.stored; ++c) channel[c] = of(curves[c < L.used ? c : 0]);
            for (int i = 0; i < tile; ++i) lanes[i] = channel[i % L.stored];
        };
        for (ptrdiff_t k = 0; k <= count; ++k) { // a curve with fewer pieces gets empty ones
            // Past its end a curve repeats its last level, and no number is both at or above a
            // level and below the same one.
            fill(levels[k], [&](const Curve &curve) { return get(curve.levels + std::min(k, curve.count)); });
            if (k == count) break;
            fill(values[k], [&](const Curve &curve) { return get(curve.values + std::min(k, curve.count)); });
            if (isLinear)
                fill(slopes[k], [&](const Curve &curve) { return float(curve.slope(std::min(k, curve.count - 1))); });
        }
    }

    /// The values of the elements from i on of a tile. The first piece that holds one counts.
    template <InterpolationKind kind>
    Vec<float> at(int i, Vec<float> x) const
    {
        // NaN marks the lanes that no piece holds. They keep x, also where x itself is NaN.
        Vec<float> level = all(NAN), value = x, slope{};
        // Backwards, so that the first of several pieces that hold x writes last and wins, as in
        // Search.
        for (ptrdiff_t k = count - 1; k >= 0; --k) {
            const Vec<float> from = load(levels[k] + i);
            const Vec<s32> holds = (x >= from) & (x < load(levels[k + 1] + i));
            value = holds ? load(values[k] + i) : value;
            if (kind == InterpolationLinear) level = holds ? from : level, slope = holds ? load(slopes[k] + i) : slope;
        }
        if (kind == InterpolationNearest) return value;
        const Doubles t(x - level), rise(slope), start(value);
        const Vec<float> line(Doubles(fma(t.low, rise.low, start.low), fma(t.high, rise.high, start.high)));
        return isNumber(level) ? line : x;
    }

private:
    static constexpr int tile = tileOf<L, float>;
    ptrdiff_t count = 0;
    float levels[most + 1][tile], values[most][tile], slopes[most][tile];
};

/// Finds a piece among any number of them, eight at a time. Where levels rise, groups of pieces are found first.
class Search {
public:
    explicit Search(const Curve &curve) : levels(curve.levels), pieces(curve.count)
    {
        std::fill_n(ends, 72, NAN);
        for (ptrdiff_t k = 0; k < pieces; ++k)
            if (!(get(levels + k) <= get(levels + k + 1))) return;
        while (pieces >> shift > 64) ++shift;
        // Groups are doubled until at most 64 remain: 1000 pieces give shift 4 and 62 groups of
        // 16. Only full groups have an end here; the loop in operator() walks through what is
        // left.
        for (ptrdiff_t i = 0; i < pieces >> shift; ++i) ends[i] = get(levels + ((i + 1) << shift) - 1);
        for (int i = 0; i < 8; ++i) endsOfEight[i] = ends[8 * i + 7];
        rise = true;
    }

    /// The first piece that holds x, or a number that is no piece's.
    ptrdiff_t operator()(float x) const
    {
        ptrdiff_t k = 0;
        if (rise) {
            // For 1000 pieces and x in piece 500, three of endsOfEight are not above x, so k = 24;
            // seven of the ends from there follow, and 31 groups of 16 lead to level 496. Five of
            // the eight levels from there are not above x, which gives 496 + 5 - 1 = 500.
            if (pieces >> shift > 8) k = 8 * notAbove(x, endsOfEight);
            if (pieces >= 8) k = (k + notAbove(x, ends + k)) << shift;
            for (;; k += 8) {
                const int some = notAbove(x, levels + k);
                // Below the first level, and for NaN, this is -1; from the last level on it is at
                // least `pieces`. throughCurve turns both away.
                if (some < 8 || k + 8 > pieces) return k + some - 1;
            }
        }
        // The second load reaches level pieces + 7 at most, the last of the infinities. A finite
        // number above the last level can be found at `pieces`, which is no piece and is treated
        // as such.
        for (; k < pieces; k += 8)
            if (const u32 holds = bits((x >= load(levels + k)) & (x < load(levels + k + 1))))
                return k + __builtin_ctz(holds);
        return k;
    }

private:
    static u32 bits(Vec<s32> mask) { return u32(_mm256_movemask_ps((__m256)mask)); }
    /// How many of eight levels are no higher than x. Raises no exception where there are fewer.
    static int notAbove(float x, const float *eight)
    {
        return __builtin_popcount(bits((Vec<s32>)_mm256_cmp_ps((__m256)load(eight), _mm256_set1_ps(x), _CMP_LE_OQ)));
    }

    const float *levels;
    ptrdiff_t pieces;
    bool rise = false;
    int shift = 3;
    alignas(32) float ends[72], endsOfEight[8]; // the last levels of groups of 2^shift, and of eight such groups
};

template <InterpolationKind kind>
void throughCurve(Curve curve, Area size, int apart, Rows<float> dst, Rows<const float> src)
{
    const Search search(curve);
    const ptrdiff_t n = size.width * apart;
    for (ptrdiff_t y = 0; y < size.height; ++y) {
        const float *const from = src(y);
        float *const to = dst(y);
        for (ptrdiff_t x = 0; x < n; x += apart) {
            const ptrdiff_t k = search(get(from + x));
            // As std::size_t, -1 becomes the greatest number, so one comparison covers both sides
            // of the curve.
            if (std::size_t(k) < std::size_t(curve.count)) curve.place<kind>(to + x, from + x, k);
            else std::memcpy(to + x, from + x, 4);
        }
    }
}

template <Layout L, InterpolationKind kind>
void throughCurves(ImageSize size, Rows<float> dst, Rows<const float> src, const LutSpec *block)
{
    const auto curves = withFirst<L.used>([&](auto... i) { return std::array{Curve(block, i)...}; });
    const auto isShort = [](const Curve &curve) { return curve.count <= FewPieces<L>::most; };
    if (kind != InterpolationCubic && std::all_of(curves.begin(), curves.end(), isShort)) {
        const FewPieces<L> pieces(curves.data(), kind == InterpolationLinear);
        const auto value = [&](int i, Vec<float> x) { return pieces.template at<kind>(i, x); };
        map<L.hasAlpha() ? SharedAC4 : L>(size, value, dst, src);
    } else {
        for (int c = 0; c < L.used; ++c)
            throughCurve<kind>(curves[c], size, L.stored, Rows{dst.first + c, dst.step}, Rows{src.first + c, src.step});
    }
}

template <Layout L>
Status throughCurves(const float *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, const LutSpec *block)
{
    if (Status bad = checkImages(src, srcStep, dst, dstStep, size, block, tagOf(ElementType32f, codeOf(L)))) return bad;
    // The kind comes from the block and not from the caller's first request, as a cubic with too
    // few levels has become linear.
    const InterpolationKind kind = get(block).interpolation;
    const auto run = kind == InterpolationNearest  ? throughCurves<L, InterpolationNearest>
                     : kind == InterpolationLinear ? throughCurves<L, InterpolationLinear>
                                                   : throughCurves<L, InterpolationCubic>;
    run(size, Rows{dst, dstStep}, Rows{src, srcStep}, block);
    return StatusOk;
}

} // namespace

// GetSize, Init and the image function must be called in this order, with the same type and
// layout. The names with IR get the same functions as those with R, so these must work when dst is
// src.
AXOI_EXPORT(axoiLUT_GetSize, getSize)
AXOI_EXPORT(axoiLUT_Init_16s, init<s16>)
AXOI_EXPORT(axoiLUT_Init_16u, init<u16>)
AXOI_EXPORT(axoiLUT_Init_32f, initFloats)
AXOI_EXPORT(axoiLUT_Init_8u, init<u8>)
AXOI_EXPORT(axoiLUT_16s_AC4IR, throughTables<AC4, s16>)
AXOI_EXPORT(axoiLUT_16s_AC4R, throughTables<AC4, s16>)
AXOI_EXPORT(axoiLUT_16s_C1IR, throughTables<C1, s16>)
AXOI_EXPORT(axoiLUT_16s_C1R, throughTables<C1, s16>)
AXOI_EXPORT(axoiLUT_16s_C3IR, throughTables<C3, s16>)
AXOI_EXPORT(axoiLUT_16s_C3R, throughTables<C3, s16>)
AXOI_EXPORT(axoiLUT_16s_C4IR, throughTables<C4, s16>)
AXOI_EXPORT(axoiLUT_16s_C4R, throughTables<C4, s16>)
AXOI_EXPORT(axoiLUT_16u_AC4IR, throughTables<AC4, u16>)
AXOI_EXPORT(axoiLUT_16u_AC4R, throughTables<AC4, u16>)
AXOI_EXPORT(axoiLUT_16u_C1IR, throughTables<C1, u16>)
AXOI_EXPORT(axoiLUT_16u_C1R, throughTables<C1, u16>)
AXOI_EXPORT(axoiLUT_16u_C3IR, throughTables<C3, u16>)
AXOI_EXPORT(axoiLUT_16u_C3R, throughTables<C3, u16>)
AXOI_EXPORT(axoiLUT_16u_C4IR, throughTables<C4, u16>)
AXOI_EXPORT(axoiLUT_16u_C4R, throughTables<C4, u16>)
AXOI_EXPORT(axoiLUT_32f_AC4IR, throughCurves<AC4>)
AXOI_EXPORT(axoiLUT_32f_AC4R, throughCurves<AC4>)
AXOI_EXPORT(axoiLUT_32f_C1IR, throughCurves<C1>)
AXOI_EXPORT(axoiLUT_32f_C1R, throughCurves<C1>)
AXOI_EXPORT(axoiLUT_32f_C3IR, throughCurves<C3>)
AXOI_EXPORT(axoiLUT_32f_C3R, throughCurves<C3>)
AXOI_EXPORT(axoiLUT_32f_C4IR, throughCurves<C4>)
AXOI_EXPORT(axoiLUT_32f_C4R, throughCurves<C4>)
AXOI_EXPORT(axoiLUT_8u_AC4IR, throughTables<AC4, u8>)
AXOI_EXPORT(axoiLUT_8u_AC4R, throughTables<AC4, u8>)
AXOI_EXPORT(axoiLUT_8u_C1IR, throughTables<C1, u8>)
AXOI_EXPORT(axoiLUT_8u_C1R, throughTables<C1, u8>)
AXOI_EXPORT(axoiLUT_8u_C3IR, throughTables<C3, u8>)
AXOI_EXPORT(axoiLUT_8u_C3R, throughTables<C3, u8>)
AXOI_EXPORT(axoiLUT_8u_C4IR, throughTables<C4, u8>)
AXOI_EXPORT(axoiLUT_8u_C4R, throughTables<C4, u8>)
