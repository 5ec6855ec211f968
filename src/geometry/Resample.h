#pragma once

#include <array>
#include <climits>
#include <span>
#include <utility>

#include "core/border.h"
#include "core/memory.h"
#include "core/scratch.h"
#include "core/vec.h"
#include "geometry/ResizeSpec.h"

/// Resizing in two passes. Each source row that a tile needs is filtered once along itself (Gather), and each
/// destination row is joined from the filtered rows of its taps (eachRow, writeRow); `resample` does both, for any
/// number of taps. An interpolation brings the arithmetic: its `blend` makes pixels of their taps in a row, its `join`
/// makes them of rows.
namespace own {

constexpr s64 nearCache = 2 << 20, farCache = 16 << 20; // bytes

/// One axis of a destination tile. Source positions count from the tile's source offset.
class TileAxis {
public:
    /// `index` has the axis's source positions; `low` and `high` are the flags by which a border word has the sides of
    /// the axis in memory.
    TileAxis(const ResizeAxis &axis, const s32 *index, s32 offset, s32 size, BorderMode border, int low, int high) :
        offset(offset), count(std::min(size, axis.dstLength - offset)),
        before(border & low ? 0 : std::clamp(axis.countBefore - offset, 0, count)),
        after(border & high ? 0 : std::clamp(axis.countAfter - (axis.dstLength - offset - count), 0, count - before)),
        origin(axis.srcOffset(offset)), border(border), index(index), length(axis.srcLength), lowInMemory(border & low),
        highInMemory(border & high)
    {
    }

    /// The source position of tap k of a position that has `taps`, from the tile's source offset.
    s32 tap(s32 position, int k, int taps) const
    {
        const s32 at = this->at(position) - (taps - 1) / 2 + k;
        const bool inside = position >= before && position < count - after;
        return (inside ? at : within(at)) - origin;
    }

    /// The source pixel at or before a position. These two count from the source's first pixel.
    s32 at(s32 position) const { return index[offset + position]; }

    /// The pixel that stands in for one beyond a side which isn't in memory. Where the other side is, pixels reflected
    /// that far are read there.
    s32 within(s32 at) const
    {
        constexpr s32 endless = 1 << 29;
        if (at < 0 && !lowInMemory) at = s32(borderIndex(border, at, highInMemory ? endless : length));
        if (at >= length && !highInMemory)
            at = length - 1 - s32(borderIndex(border, length - 1 - at, lowInMemory ? endless : length));
        return at;
    }

    /// The source positions from the first to the last one's.
    s32 reach() const { return std::abs(at(count - 1) - at(0)) + 1; }

    /// For how many positions ahead rows are fetched that lie `step` bytes apart: for none if a near cache holds them.
    s32 ahead(ptrdiff_t step) const
    {
        return std::abs(step) * s64{reach()} > nearCache ? 2 * std::max(1, count / reach()) : 0;
    }

    TileAxis part(s32 first, s32 size) const
    {
        TileAxis part = *this;
        part.offset += first, part.count = size;
        part.before = std::clamp(before - first, 0, size);
        part.after = std::clamp(after - (count - first - size), 0, size);
        return part;
    }

    s32 offset, count; // destination positions
    s32 before, after; // those at either end that have taps beyond the source; no position is among both
    s32 origin;        // the tile's source offset
    BorderMode border;

private:
    const s32 *index;
    s32 length;
    bool lowInMemory, highInMemory;
};

struct Tile {
    Tile(const ResizeSpec &spec, ImagePoint offset, ImageSize size, BorderMode border) :
        Tile(spec, spec.x, spec.y, offset, size, border)
    {
    }
    /// By axes of other lengths, whose positions are the specification's.
    Tile(const ResizeSpec &spec, const ResizeAxis &x, const ResizeAxis &y, ImagePoint offset, ImageSize size,
         BorderMode border) :
        y(y, spec.table<s32>(spec.y.index), offset.y, size.height, border, BorderTopInMemory, BorderBottomInMemory),
        x(x, spec.table<s32>(spec.x.index), offset.x, size.width, border, BorderLeftInMemory, BorderRightInMemory)
    {
    }

    /// Whether it should be written past the caches: with the source rows that it needs it would fill more than half of
    /// the largest one.
    bool streams(int pixelSize) const
    {
        const s64 rows = std::min(s64{y.reach()}, 2 * s64{y.count});
        return own::streams(2 * pixelSize * (s64{x.count} * y.count + x.reach() * rows));
    }

    TileAxis y, x;
};

/// Where the channels of a row's pixels lie.
struct PixelPlace {
    int pitch, first, apart; // elements from a pixel to the next, before its first channel, and between channels
};

/// How the taps of a destination row's positions come out of a source row, many positions at a time: one load for each
/// tap, or for each `group` of neighbouring taps, which share a lane. Each load has the taps of all positions that lie
/// near enough to each other, and a shuffle puts them into the lanes of a vector.
///
/// Ten pixels of 16 bits become fifteen, with two taps, in lanes of 32 bits:
///
///     position     0   1  2  3  4  5  6  7  8   9 10 11 12 13  14
///     first tap   -1   0  1  1  2  3  3  4  5   5  6  7  7  8   9
///     second tap   0   1  2  2  3  4  4  5  6   6  7  8  8  9  10
///
/// Position 0 has a tap before the source, which the border rule turns into 0: it doesn't lie one before the second, so
/// that position has a step of its own. The next step fills its eight lanes: its first load begins at pixel 0, its
/// second at pixel 1, and the same shuffle picks the elements 0 1 1 2 3 3 4 5 of both. The last inner one has positions
/// 9 to 13. Its second load would begin at pixel 6 and take 8 pixels, but the row ends with pixel 9: both loads begin 4
/// elements earlier, and the shuffle picks 4 5 6 6 7. Position 14 comes last, with taps 9 and 9.
class GatherPlan {
public:
    s32 count = 0;                        // positions
    int steps = 0, before = 0, inner = 0; // those of positions with taps before the source, and of all with none beyond

protected:
    struct Form {
        int elementSize, laneSize, channels, taps, group, pitch;
        u8 order[32]; // the shuffle for a pixel at the beginning of a load
        u32 next[4];  // what an element further adds to every four bytes of it, for each tap of a group

        constexpr Form(int elementSize, int laneSize, int channels, int taps, int group, bool isSigned,
                       PixelPlace place) :
            elementSize(elementSize),
            laneSize(laneSize), channels(channels), taps(taps), group(group), pitch(place.pitch), order(), next()
        {
            const int part = laneSize / group, skipped = isSigned ? part - elementSize : 0;
            for (int b = 0; b < 32; ++b) {
                const int channel = b / laneSize, byte = b % part - skipped;
                const bool taken = channel < channels && byte >= 0 && byte < elementSize;
                const int at = (place.first + channel * place.apart) * elementSize + byte;
                if (elementSize < 4) order[b] = taken ? u8(at) : 0x80;
                else order[b] = b % 4 ? 0 : u8((taken ? at : byte) / 4); // unused lanes have some element, too
            }
            if (elementSize >= 4) next[0] = u32(elementSize / 4);
            else
                for (int b = 0; b < 4; ++b) next[b % laneSize / part] += u32(elementSize) << 8 * b;
        }
        constexpr int loads() const { return taps / group; }
        /// The shuffles of a step. Single taps share one.
        constexpr int orders() const { return group > 1 ? loads() : 1; }
        /// The elements of a load, and the fewest in a row that loads for all taps can be taken from.
        constexpr ptrdiff_t window() const { return (elementSize < 4 ? 16 : 32) / elementSize; }
        constexpr ptrdiff_t least() const { return window() + (taps - 1) * pitch; }
    };
    struct Lists {
        u8 (*order)[32]; // `most` + 1 for each of a step's shuffles
        s32 *position, *from;
        int most; // steps
    };

    /// Takes positions from the first on, as many as there is room for.
    template <int taps, int group>
    void make(const TileAxis &x, const Form &form, const Lists &lists);

    ptrdiff_t begin, length; // the elements of a row that are read
    int mostLanes = 0;       // those that a step fills
};

/// A source row to filter, and one to fetch meanwhile, unless it is the same.
template <class T, class V>
struct RowPass {
    const T *row, *later;
    V *filtered;
};

/// Pixels of T, whose taps are put into lanes of the type Lane and become filtered ones of V. Up to `Most` steps.
template <class T, class Lane, int Channels, int Taps, int Most, int Group = 1, class V = Lane,
          PixelPlace Place = PixelPlace{Channels, 0, 1}>
class Gather : public GatherPlan {
public:
    explicit Gather(const TileAxis &x) { make<Taps, Group>(x, form, {order[0], position, &from[0][0], Most}); }

    /// Filters one row, or two that share their weights, by the steps from `first` to `last`, up to a vector beyond the
    /// last pixel: Arithmetic::blend gets the weights, a step's first position, and a vector for each load, in whose
    /// halves two rows lie if they fit.
    template <class Arithmetic, class W>
    void run(std::span<const RowPass<T, V>> rows, int first, int last, W weights) const
    {
        if (first == last) return;
        T copies[2][form.least()];
        RowPass<T, V> lines[2];
        for (std::size_t r = 0; r < rows.size(); ++r) {
            const T *row = rows[r].row + begin;
            if (length < form.least()) row = (const T *)std::memcpy(copies[r], row, std::size_t(length) * sizeof(T));
            lines[r] = {row, rows[r].later + begin, rows[r].filtered};
        }
        const auto filter = [&](auto count, auto inHalves) {
            if (rows[0].later == rows[0].row)
                this->filter<Arithmetic, count(), inHalves(), false>(first, last, lines, weights);
            else this->filter<Arithmetic, count(), inHalves(), true>(first, last, lines, weights);
        };
        constexpr std::integral_constant<int, 1> one;
        constexpr std::integral_constant<int, 2> two;
        if (rows.size() == 1) return filter(one, std::false_type());
        if constexpr (sizeof(T) < 4)
            if (mostLanes <= lanes<Lane> / 2) return filter(two, std::true_type());
        filter(two, std::false_type());
    }

private:
    template <class Arithmetic, int Rows, bool inHalves, bool fetches, class W>
    [[gnu::noinline]] void filter(int first, int last, const RowPass<T, V> (&lines)[2], W weights) const
    {
        const T *const a = lines[0].row, *const b = lines[Rows - 1].row;
        const T *const laterA = lines[0].later, *const laterB = lines[Rows - 1].later;
        V *const outA = lines[0].filtered, *const outB = lines[Rows - 1].filtered;
        const auto keep = [](V *to, auto v) {
            if constexpr (sizeof(V) == sizeof(Lane)) store(to, v);
            else _mm_storeu_si128((__m128i *)to, _mm256_castsi256_si128((__m256i)v));
        };
        [&]<std::size_t... K>(std::index_sequence<K...>)
        {
            for (int i = first; i < last; ++i) {
                if (fetches) _mm_prefetch((const char *)(laterA + from[i][0]), _MM_HINT_T1);
                if (fetches && Rows == 2) _mm_prefetch((const char *)(laterB + from[i][0]), _MM_HINT_T1);
                const auto blend = [&](const T *low, const T *high) {
                    constexpr int parts = inHalves ? 2 : 1;
                    return Arithmetic::template blend<Channels, parts>(
                        weights, position[i],
                        pick<parts>(low + from[i][K], high + from[i][K], order[form.orders() > 1 ? K : 0][i])...);
                };
                const ptrdiff_t at = ptrdiff_t{position[i]} * Channels;
                const auto v = blend(a, b);
                if constexpr (inHalves) {
                    storeHalves(outA + at, outB + at, v);
                } else if constexpr (Rows == 2) {
                    const auto w = blend(b, b); // before a store, so that weights are read once
                    keep(outA + at, v), keep(outB + at, w);
                } else {
                    keep(outA + at, v);
                }
            }
        }
        (std::make_index_sequence<std::size_t(form.loads())>());
    }
    template <int Rows>
    static Vec<Lane> pick(const T *a, const T *b, const u8 *order)
    {
        if constexpr (sizeof(T) >= 4) {
            return (Vec<Lane>)_mm256_permutevar8x32_epi32((__m256i)load(a), (__m256i)load(order));
        } else {
            const auto taken =
                Rows == 1 ? shuffle((Vec<u8>)twice(a), load(order)) : shuffle((Vec<u8>)halves(a, b), twice(order));
            if constexpr (std::is_same_v<Lane, float>)
                return toFloat((Vec<s32>)taken >> (std::is_signed_v<T> ? 16 : 0));
            else return (Vec<Lane>)taken;
        }
    }

protected:
    static constexpr Form form{
        sizeof(T), sizeof(Lane), Channels, Taps, Group, std::is_signed_v<T> && sizeof(Lane) > sizeof(T), Place};
    alignas(32) u8 order[form.orders()][Most + 1][32];
    s32 position[Most], from[Most][form.loads()];
};

/// Makes the rows of a tile one by one: write(i, rows) gets the filtered rows of a row's taps, after filter has made
/// those that no row before had, one or two at a time.
template <int Taps, class T, class V, class Filter, class Write>
void eachRow(const TileAxis &y, Rows<const T> src, V *const (&ring)[Taps], Filter filter, Write write)
{
    if (!y.count) return;
    const s32 last = y.count - 1, ahead = y.ahead(src.step);
    s32 held[Taps];
    std::fill_n(held, Taps, INT_MIN);
    for (s32 i = 0; i < y.count; ++i) {
        std::array<const V *, Taps> rows;
        RowPass<T, V> passes[2];
        std::size_t n = 0;
        for (int k = 0; k < Taps; ++k) {
            const s32 row = y.tap(i, k, Taps);
            const int slot = (row % Taps + Taps) % Taps;
            rows[k] = ring[slot];
            if (held[slot] != row) {
                held[slot] = row;
                passes[n++] = {src(row), src(ahead ? y.tap(std::min(i + ahead, last), k, Taps) : row), ring[slot]};
            }
            if (n == 2 || (n == 1 && k == Taps - 1)) filter(std::span<const RowPass<T, V>>(passes, n)), n = 0;
        }
        write(i, rows);
    }
}

/// Writes the elements from `from` to `to` of a row of n. Arithmetic::join(source...) gives them as joined wants them.
/// Where the row is no shorter than a vector, nothing beyond it is read.
template <class Arithmetic, class T, class... Source>
void writeRow(T *row, ptrdiff_t from, ptrdiff_t to, ptrdiff_t n, bool stream, Source... source)
{
    // g++ 12 wouldn't inline it where it is made of four parts.
    const auto f = [part = Arithmetic::join(source...)](ptrdiff_t i) __attribute__((always_inline))
    {
        return joined<T>(part, i);
    };
    constexpr ptrdiff_t lanes = own::lanes<T>;
    if (from == to) return;
    if (to - from < lanes) {
        const ptrdiff_t i = std::clamp<ptrdiff_t>(n - lanes, 0, from);
        const auto v = f(i);
        std::memcpy(row + from, (const T *)&v + (from - i), std::size_t(to - from) * sizeof(T));
        return;
    }
    const ptrdiff_t end = to - lanes;
    store(row + from, f(from));
    if (from == end) return;
    ptrdiff_t i = from + ptrdiff_t((32 - std::uintptr_t(row + from) % 32) / sizeof(T)); // aligned, if the elements are
    if (stream && std::uintptr_t(row + i) % 32 == 0) {
        store(row + end, f(end)); // first: a line written past the caches and then through them costs as much as fifty
        for (; i < end; i += lanes) _mm256_stream_si256((__m256i *)(row + i), (__m256i)f(i));
    } else {
        for (; i < end; i += lanes) store(row + i, f(i));
        store(row + end, f(end));
    }
}

/// The weights of an axis's positions in planes, each with one weight of every position, so that a vector serves
/// neighbours.
template <class W>
struct Weights {
    Weights(const ResizeSpec &spec, const ResizeAxis &axis) : first(spec.table<W>(axis.weights)), stride(axis.dstLength)
    {
    }
    Weights(const W *first, ptrdiff_t stride) : first(first), stride(stride) {}
    const W *plane(int k) const { return first + k * stride; }
    template <std::size_t planes>
    std::array<W, planes> at(ptrdiff_t position) const
    {
        std::array<W, planes> weights;
        for (std::size_t k = 0; k < planes; ++k) weights[k] = plane(int(k))[position];
        return weights;
    }
    Weights from(ptrdiff_t position) const { return {first + position, stride}; }

    const W *first;
    ptrdiff_t stride;
};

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

/// Resizes a tile, some columns at a time. Inner is the arithmetic where all taps lie in the source, Edge the others'
/// if they are `framed`. An arithmetic has
///
///     V, W                            elements of filtered rows, and weights
///     taps, planes                    of a position, and of its weights
///     Taps<Channels>                  its Gather
///     blend<Channels, Rows>(...)      see Gather::run
///     join(rows, weights)             a function of i that gives a vector of the result, as joined wants it, from an
///                                     array of rows and one of weights
///
/// An Edge that is derived from Inner only joins in its own way.
template <class Inner, class Edge, int Channels, class T>
void resample(const Tile &tile, Weights<typename Inner::W> weightsY, Weights<typename Inner::W> weightsX,
              Rows<const T> src, Rows<T> dst, u8 *buffer, bool framed = true)
{
    using V = typename Inner::V;
    constexpr int taps = Inner::taps;
    framed &= !std::is_same_v<Inner, Edge>;
    const s32 above = framed ? tile.y.before : 0, below = framed ? tile.y.after : 0;
    const bool stream = tile.streams(Channels * sizeof(T));
    for (ptrdiff_t done = 0; done < tile.x.count;) {
        const typename Inner::template Taps<Channels> gather(tile.x.part(s32(done), tile.x.count - s32(done)));
        const TileAxis x = tile.x.part(s32(done), gather.count);
        const ptrdiff_t n = ptrdiff_t{x.count} * Channels, left = framed ? x.before * Channels : 0,
                        right = framed ? n - x.after * Channels : n;

        // Rows in the buffer have a vector to spare, for which narrow tiles have no room there.
        constexpr int narrow = 256;
        alignas(32) V own[taps][narrow + lanes<V>]{};
        Scratch scratch(buffer);
        V *ring[taps];
        for (int k = 0; k < taps; ++k) ring[k] = n < narrow ? own[k] : scratch.take<V>(n + lanes<V>, 32);

        const auto strip = [&](s32 top, s32 height, bool inner) {
            const TileAxis y = tile.y.part(top, height);
            eachRow(
                y, src, ring,
                [&](std::span<const RowPass<T, V>> passes) {
                    const auto filter = [&](int from, int to, auto arithmetic) {
                        gather.template run<decltype(arithmetic)>(passes, from, to, weightsX.from(x.offset));
                    };
                    const int begin = gather.before, end = begin + gather.inner, steps = gather.steps;
                    if constexpr (std::is_base_of_v<Inner, Edge>) return filter(0, steps, Inner());
                    else if (!inner) return filter(0, steps, Edge());
                    else filter(0, begin, Edge()), filter(begin, end, Inner()), filter(end, steps, Edge());
                },
                [&](s32 i, const std::array<const V *, taps> &rows) {
                    const auto weights = weightsY.template at<Inner::planes>(y.offset + i);
                    const auto write = [&](ptrdiff_t from, ptrdiff_t to, auto arithmetic) {
                        writeRow<decltype(arithmetic)>(dst(top + i) + done * Channels, from, to, n, stream, rows,
                                                       weights);
                    };
                    if (!inner) return write(0, n, Edge());
                    // Whole vectors for the ends, if there is room; the middle overwrites what is too much.
                    const auto whole = [n](ptrdiff_t end) {
                        return n < 2 * lanes<T> ? end : std::max<ptrdiff_t>(end, lanes<T>);
                    };
                    if (left) write(0, whole(left), Edge());
                    if (right < n) write(n - whole(n - right), n, Edge());
                    write(left, right, Inner());
                });
        };
        strip(0, above, false);
        strip(above, tile.y.count - above - below, true);
        strip(tile.y.count - below, below, false);
        done += gather.count;
    }
    if (stream) ownStoreFence();
}

/// Resizes a tile where something shrinks with antialiasing, and positions have any number of taps.
template <class T>
void reduceTile(int channels, const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst);

/// Resizes a tile as its specification says.
template <class T>
void resizeTile(int channels, const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst, u8 *buffer);

/// A call for a tile; `interpolation` is 0 with antialiasing.
template <InterpolationKind interpolation, Layout L, bool isLong, class T>
Status resize(const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size, BorderMode border,
              const T *, const ResizeSpec *block, u8 *buffer)
{
    constexpr bool mayMirror = !interpolation || (interpolation != InterpolationLanczos && !isLong);
    const BorderMode rule = border & 15;
    const bool mirrors = mayMirror && (rule == BorderMirror || rule == BorderMirrorRepeat),
               known = border == BorderAllInMemory || rule == BorderReplicate || mirrors;
    if (u32(border) > 255 || !known) return StatusBadBorder;
    if (Status bad =
            checkTile(block, isLong, interpolation, sizeof(T), src, srcStep, dst, dstStep, offset, size, buffer))
        return bad;
    const ResizeSpec &spec = *aligned(block);
    const FloatControl control = quietControl<T>();
    resizeTile(L.stored, spec, Tile(spec, offset, size, border), Rows{src, srcStep}, Rows{dst, dstStep}, buffer);
    return notLarger(spec, size);
}

} // namespace own
