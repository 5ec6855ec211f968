#include <array>

#include "core/export.h"
#include "core/memory.h"
#include "core/scratch.h"
#include "geometry/Resample.h"

namespace own {

namespace {

/// The weight of a position's second tap. In fixed point 1 is -2^15, which is the largest that 16 bits have.
template <class W>
W weight(double fraction)
{
    if constexpr (std::is_integral_v<W>) return W(-2 * int(std::fma(fraction, 1 << 14, 1e-7)));
    else return W(fraction);
}

template <class W>
void buildAxis(ResizeSpec &spec, ResizeAxis &axis)
{
    constexpr int spare = lanes<W>; // weights are read by vectors
    s32 *index = spec.addTable<s32>(axis.index, axis.dstLength);
    W *weights = spec.addTable<W>(axis.weights, ptrdiff_t{axis.dstLength} + spare);
    mapAxis(axis, index, [&](s32 i, double fraction) { weights[i] = weight<W>(fraction); });
    std::fill_n(weights + axis.dstLength, spare, W{});
}

/// The weights of whole pixels for each of their channels, in all of a vector or in both its halves.
template <int Channels, int Parts, class W>
Vec<W> spread(const W *weights)
{
    if constexpr (Channels == 1) return Parts == 1 ? load(weights) : twice(weights);
    static constexpr auto order = [] {
        std::array<u8, 32> order{};
        for (int b = 0; b < 32; ++b) {
            const int size = sizeof(W), pixel = b % (32 / Parts) / size / Channels;
            order[b] = u8((pixel * size + b % size) % 16);
        }
        return order;
    }();
    return (Vec<W>)shuffle((Vec<u8>)twice(weights), load(order.data()));
}

/// Pixels of 8 bits with weights in fixed point. Filtered rows have 6 bits of fraction, and each pass rounds halves up.
struct Fixed {
    using V = s16;
    template <int Channels>
    using Taps = Gather<u8, s16, Channels, 2, 1024, true>;

    template <int Channels, int Rows>
    static Vec<s16> blend(const s16 *weights, s32 position, Vec<s16> taps)
    {
        const auto v = (Vec<u8>)taps; // in pairs, which have these factors
        const auto first = (Vec<s8>)all(s16{64}), difference = (Vec<s8>)all(s16{64 - 64 * 256});
        return dotPairs(v, first) + mulRound(dotPairs(v, difference), spread<Channels, Rows>(weights + position));
    }
    static auto join(const s16 *a, const s16 *b, s32 weight)
    {
        if (weight < -(1 << 14)) std::swap(a, b), weight = -(1 << 15) - weight; // so that it can be doubled
        return [a, b, w = s16(2 * weight)](ptrdiff_t i) {
            const auto v = load(a + i);
            return mulRound(v + mulHigh(v - load(b + i), all(w)), all(s16{1 << 9}));
        };
    }
};

/// The same where taps lie beyond the source: each pass rounds to a whole number, halves up, and after an odd one also
/// what is 2^-14 below a half.
struct FixedEdge {
    static Vec<s16> between(Vec<s16> a, Vec<s16> b, Vec<s16> weight)
    {
        const auto difference = (a - b) << 1, whole = a + mulHigh(difference, weight);
        const auto rest = addSat((Vec<u16>)(difference * weight), (Vec<u16>)((whole & s16{1}) << 2));
        return whole + (Vec<s16>)(rest >> 15);
    }
    template <int Channels, int Rows>
    static Vec<s16> blend(const s16 *weights, s32 position, Vec<s16> taps)
    {
        return between(taps & s16{255}, (Vec<s16>)((Vec<u16>)taps >> 8), spread<Channels, Rows>(weights + position));
    }
    static auto join(const s16 *a, const s16 *b, s16 weight)
    {
        return [=](ptrdiff_t i) { return between(load(a + i), load(b + i), all(weight)); };
    }
};

template <class T>
struct Floating {
    using V = std::conditional_t<std::is_same_v<T, double>, double, float>;
    template <int Channels>
    using Taps = Gather<T, V, Channels, 2, 1024>;

    static Vec<V> between(Vec<V> a, Vec<V> b, Vec<V> weight) { return fma(b - a, weight, a); }
    template <int Channels, int Rows>
    static Vec<V> blend(const V *weights, s32 position, Vec<V> a, Vec<V> b)
    {
        return between(a, b, spread<Channels, Rows>(weights + position));
    }
    static auto join(const V *a, const V *b, V weight)
    {
        return [=](ptrdiff_t i) {
            const auto v = between(load(a + i), load(b + i), all(weight));
            if constexpr (std::is_integral_v<T>) return rounded(v);
            else return v;
        };
    }
};

/// Resizes a tile, some columns at a time. Inner is the arithmetic where all taps lie in the source, Edge the others'.
template <class Inner, class Edge, int Channels, class T>
void resizeTile(const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst, u8 *buffer)
{
    using V = typename Inner::V;
    constexpr bool alike = std::is_same_v<Inner, Edge>;
    const s32 above = alike ? 0 : tile.y.before, below = alike ? 0 : tile.y.after;
    const bool stream = tile.streams(Channels * sizeof(T));
    for (ptrdiff_t done = 0; done < tile.x.count;) {
        const typename Inner::template Taps<Channels> gather(tile.x.part(s32(done), tile.x.count - s32(done)));
        const TileAxis x = tile.x.part(s32(done), gather.count);
        const ptrdiff_t n = ptrdiff_t{x.count} * Channels;
        const V *const weightsX = spec.table<V>(spec.x.weights) + x.offset;
        const V *const weightsY = spec.table<V>(spec.y.weights);

        V narrow[2][64]{}; // rows that are shorter than a vector are read as if they were not
        Scratch scratch(buffer);
        V *ring[2] = {narrow[0], narrow[1]};
        if (n >= 32)
            for (V *&row : ring) row = scratch.take<V>(n + lanes<V>, 32);

        const auto strip = [&](s32 top, s32 height, bool inner) {
            const TileAxis y = tile.y.part(top, height);
            // Calls part(from, to, arithmetic) for the beginning of a row, its middle and its end.
            const auto inParts = [inner](auto left, auto right, auto end, auto part) {
                if constexpr (alike) return part(0, end, Inner());
                if (!inner) return part(0, end, Edge());
                part(0, left, Edge());
                part(left, right, Inner());
                part(right, end, Edge());
            };
            eachRow(
                y, src, ring, gather.fillsHalves(),
                [&]<std::size_t Rows>(const std::array<RowPass<T, V>, Rows> &passes) {
                    inParts(gather.before, gather.before + gather.inner, gather.loads,
                            [&](int from, int to, auto arithmetic) {
                                gather.template run<decltype(arithmetic)>(passes, from, to, weightsX);
                            });
                },
                [&](s32 i, const V *const *rows) {
                    T *const row = dst(top + i) + done * Channels;
                    const V *const a = rows[0], *const b = rows[1];
                    const V weight = weightsY[y.offset + i];
                    inParts(x.before * Channels, n - x.after * Channels, n,
                            [=](ptrdiff_t from, ptrdiff_t to, auto arithmetic) {
                                writeRow<decltype(arithmetic)>(row, from, to, n, stream, a, b, weight);
                            });
                });
        };
        strip(0, above, false);
        strip(above, tile.y.count - above - below, true);
        strip(tile.y.count - below, below, false);
        done += gather.count;
    }
    if (stream) ownStoreFence();
}

/// The means of four pixels from their sums.
template <class T, class Sum>
struct Quarter {
    static auto join(const Sum *sums)
    {
        return [sums](ptrdiff_t i) {
            const auto v = load(sums + i);
            if constexpr (sizeof(T) == 1) return mulRound(v, all(s16{1 << 13}));
            else return (v + ((v >> 2) & 1) + 1) >> 2;
        };
    }
};

/// Halves both sides of an image: a pixel is the mean of four, which is what interpolation gives. Halves of 8 bits go
/// up, those of 16 bits to the even neighbour.
template <int Channels, class T>
void halveTile(const Tile &tile, Rows<const T> src, Rows<T> dst, u8 *buffer)
{
    using Sum = std::conditional_t<sizeof(T) == 1, s16, s32>;
    constexpr int window = 16 / sizeof(T), half = window / 2 / Channels * Channels, step = 2 * half; // values
    static constexpr auto order = [] { // puts the pixels of a pair side by side
        std::array<u8, 32> order{};
        for (int b = 0; b < 32; ++b) {
            const int value = b % 16 / int(2 * sizeof(T)), second = b / int(sizeof(T)) % 2;
            const int element = (value / Channels * 2 + second) * Channels + value % Channels;
            order[b] = u8(element * sizeof(T) + b % sizeof(T));
        }
        return order;
    }();
    const auto pairSums = [](const T *p) {
        const auto pairs = shuffle((Vec<u8>)halves(p, p + 2 * half), load(order.data()));
        if constexpr (sizeof(T) == 1) return dotPairs(pairs, all(s8{1}));
        else if constexpr (std::is_signed_v<T>) return dotPairs((Vec<s16>)pairs, all(s16{1}));
        else return (Vec<s32>)(((Vec<u32>)pairs & 0xFFFFu) + ((Vec<u32>)pairs >> 16));
    };

    const ptrdiff_t n = ptrdiff_t{tile.x.count} * Channels;
    const bool stream = tile.streams(Channels * sizeof(T));
    const ptrdiff_t ahead = std::abs(src.step) * s64{tile.y.reach()} > nearCache ? 2 * src.step : 0;
    const auto sums = (Sum *)buffer;
    for (s32 y = 0; y < tile.y.count; ++y) {
        const T *upper = src(2 * ptrdiff_t{y}), *lower = src(2 * ptrdiff_t{y} + 1);
        const auto sum = [&](ptrdiff_t i, const T *upper, const T *lower) {
            if (ahead)
                for (const T *row : {upper, lower}) _mm_prefetch((const char *)row + ahead, _MM_HINT_T1);
            storeHalves(sums + i, sums + i + half, pairSums(upper) + pairSums(lower));
        };
        ptrdiff_t i = 0;
        for (; 2 * (i + half) + window <= 2 * n; i += step) sum(i, upper + 2 * i, lower + 2 * i);
        T rest[2][4 * window]{};
        std::memcpy(rest[0], upper + 2 * i, std::size_t(n - i) * 2 * sizeof(T));
        std::memcpy(rest[1], lower + 2 * i, std::size_t(n - i) * 2 * sizeof(T));
        for (ptrdiff_t k = 0; i < n; i += step, k += 2 * step) sum(i, rest[0] + k, rest[1] + k);

        writeRow<Quarter<T, Sum>>(dst(y), 0, n, n, stream, (const Sum *)sums);
    }
    if (stream) ownStoreFence();
}

template <int Channels, class T>
void resizeTile(const ResizeSpec &spec, const Tile &tile, BorderMode border, Rows<const T> src, Rows<T> dst, u8 *buffer)
{
    const bool fixed = spec.weightType == ElementType16s;
    if constexpr (std::is_integral_v<T>)
        if (spec.x.ratio() == 2 && spec.y.ratio() == 2 && (sizeof(T) == 1 ? fixed : (border & 15) != BorderMirror))
            return halveTile<Channels>(tile, src, dst, buffer);
    if constexpr (sizeof(T) == 1)
        if (fixed) return resizeTile<Fixed, FixedEdge, Channels>(spec, tile, src, dst, buffer);
    resizeTile<Floating<T>, Floating<T>, Channels>(spec, tile, src, dst, buffer);
}

template <Layout L, ResizeTag tag = ResizeTagPlain, class T>
Status resizeLinear(const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                    BorderMode border, const T *, const ResizeSpec *block, u8 *buffer)
{
    const BorderMode kind = border & 15;
    const bool mirrors = tag == ResizeTagPlain && (kind == BorderMirror || kind == BorderMirrorRepeat),
               known = border == BorderAllInMemory || kind == BorderReplicate || mirrors;
    if (Status bad = firstOf(failIf(u32(border) > 255 || !known, StatusBadBorder), notNull(src, dst, block, buffer),
                             failIf(!size.width || !size.height, WarningNothingToDo)))
        return bad;
    const ResizeSpec &spec = *specIn(block);
    if (Status bad = checkTile(spec, tag, InterpolationLinear, sizeof(T), srcStep, dstStep, offset, size)) return bad;
    resizeTile<L.stored>(spec, Tile(spec, offset, size, border), border, Rows{src, srcStep}, Rows{dst, dstStep},
                         buffer);
    return notLarger(spec, size);
}

template <ElementType type, ElementType weightType>
Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = checkSizes(src, dst, 2, block)) return bad;
    return buildLinearSpec(ResizeTagPlain, type, weightType, src, dst, block);
}

Status initHinted(ImageSize src, ImageSize dst, AccuracyHint hint, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 2, block), checkLongSizes(src, dst))) return bad;
    return buildLinearSpec(ResizeTagLong, ElementType8u, hint == AccuracyHintHigh ? ElementType32f : ElementType16s,
                           src, dst, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 2, block),
                             failIf(!isResizable(type) && type != ElementType64f, StatusBadElementType),
                             checkLongSizes(src, dst)))
        return bad;
    const ElementType weightType = type == ElementType8u    ? ElementType16s
                                   : type == ElementType64f ? ElementType64f
                                                            : ElementType32f;
    return buildLinearSpec(ResizeTagLong, type, weightType, src, dst, block);
}

} // namespace

Status buildLinearSpec(ResizeTag tag, ElementType type, ElementType weightType, ImageSize src, ImageSize dst,
                       ResizeSpec *block)
{
    s32 specSize, initBufSize;
    if (Status bad = resizeSpecSize(src, dst, type, InterpolationLinear, false, &specSize, &initBufSize)) return bad;
    ResizeSpec &spec = *new (specIn(block)) ResizeSpec(tag, InterpolationLinear, type, weightType, 1, src, dst);
    for (ResizeAxis *axis : {&spec.y, &spec.x})
        if (weightType == ElementType16s) buildAxis<s16>(spec, *axis);
        else if (weightType == ElementType32f) buildAxis<float>(spec, *axis);
        else buildAxis<double>(spec, *axis);
    return StatusOk;
}

} // namespace own

using namespace own;

AXOI_EXPORT(axoiResizeLinearInit_8u, init<ElementType8u, ElementType16s>)
AXOI_EXPORT(axoiResizeLinearInit_16u, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_16s, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_32f, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_64f, init<ElementType64f, ElementType64f>)
AXOI_EXPORT(axoiResizeLinearInit_8u_L, initHinted)
AXOI_EXPORT(axoiResizeLinearInit_L, initLong)
AXOI_EXPORT(axoiResizeLinear_8u_C1R, resizeLinear<C1>)
AXOI_EXPORT(axoiResizeLinear_8u_C1R_L, resizeLinear<C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_8u_C3R, resizeLinear<C3>)
AXOI_EXPORT(axoiResizeLinear_8u_C3R_L, resizeLinear<C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_8u_C4R, resizeLinear<C4>)
AXOI_EXPORT(axoiResizeLinear_8u_C4R_L, resizeLinear<C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_16u_C1R, resizeLinear<C1>)
AXOI_EXPORT(axoiResizeLinear_16u_C1R_L, resizeLinear<C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_16u_C3R, resizeLinear<C3>)
AXOI_EXPORT(axoiResizeLinear_16u_C3R_L, resizeLinear<C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_16u_C4R, resizeLinear<C4>)
AXOI_EXPORT(axoiResizeLinear_16u_C4R_L, resizeLinear<C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_16s_C1R, resizeLinear<C1>)
AXOI_EXPORT(axoiResizeLinear_16s_C1R_L, resizeLinear<C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_16s_C3R, resizeLinear<C3>)
AXOI_EXPORT(axoiResizeLinear_16s_C3R_L, resizeLinear<C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_16s_C4R, resizeLinear<C4>)
AXOI_EXPORT(axoiResizeLinear_16s_C4R_L, resizeLinear<C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_32f_C1R, resizeLinear<C1>)
AXOI_EXPORT(axoiResizeLinear_32f_C1R_L, resizeLinear<C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_32f_C3R, resizeLinear<C3>)
AXOI_EXPORT(axoiResizeLinear_32f_C3R_L, resizeLinear<C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_32f_C4R, resizeLinear<C4>)
AXOI_EXPORT(axoiResizeLinear_32f_C4R_L, resizeLinear<C4, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_64f_C1R, resizeLinear<C1>)
AXOI_EXPORT(axoiResizeLinear_64f_C1R_L, resizeLinear<C1, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_64f_C3R, resizeLinear<C3>)
AXOI_EXPORT(axoiResizeLinear_64f_C3R_L, resizeLinear<C3, ResizeTagLong>)
AXOI_EXPORT(axoiResizeLinear_64f_C4R, resizeLinear<C4>)
AXOI_EXPORT(axoiResizeLinear_64f_C4R_L, resizeLinear<C4, ResizeTagLong>)
