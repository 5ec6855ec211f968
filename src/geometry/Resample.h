#pragma once

#include <array>
#include <climits>
#include <utility>

#include "core/border.h"
#include "core/memory.h"
#include "core/vec.h"
#include "geometry/ResizeSpec.h"

/// Resizing in two passes. Each source row that a tile needs is filtered once along itself (Gather), and each
/// destination row is joined from the filtered rows of its taps (eachRow, writeRow). An interpolation brings the
/// arithmetic: its `blend` makes pixels of their taps in a row, its `join` makes them of rows.
namespace own {

/// One axis of a destination tile. Source positions count from the tile's source offset.
class TileAxis {
public:
    /// `low` and `high` are the flags by which a border word has the axis's sides in memory.
    TileAxis(const ResizeSpec &spec, const ResizeAxis &axis, s32 offset, s32 size, BorderMode border, int low,
             int high) :
        offset(offset),
        count(std::min(size, axis.dstLength - offset)),
        before(border & low ? 0 : std::clamp(axis.countBefore - offset, 0, count)),
        after(border & high ? 0 : std::clamp(axis.countAfter - (axis.dstLength - offset - count), 0, count)),
        index(spec.table<s32>(axis.index)), origin(axis.srcOffset(offset)), length(axis.srcLength), border(border)
    {
    }

    /// The source position of tap k of a position that has `taps`.
    s32 tap(s32 position, int k, int taps) const
    {
        const s32 at = index[offset + position] - (taps - 1) / 2 + k;
        const bool inside = position >= before && position < count - after;
        return s32(inside ? at : borderIndex(border, at, length)) - origin;
    }

    /// The source positions from the first to the last one's.
    s32 reach() const { return index[offset + count - 1] - index[offset] + 1; }

    TileAxis part(s32 first, s32 size) const
    {
        TileAxis part = *this;
        part.offset += first, part.count = size;
        part.before = std::clamp(before - first, 0, size);
        part.after = std::clamp(after - (count - first - size), 0, size);
        return part;
    }

    s32 offset, count; // destination positions
    s32 before, after; // those at either end that have taps beyond the source

private:
    const s32 *index;
    s32 origin, length;
    BorderMode border;
};

struct Tile {
    Tile(const ResizeSpec &spec, ImagePoint offset, ImageSize size, BorderMode border) :
        y(spec, spec.y, offset.y, size.height, border, BorderTopInMemory, BorderBottomInMemory),
        x(spec, spec.x, offset.x, size.width, border, BorderLeftInMemory, BorderRightInMemory)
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

/// How the taps of a destination row's positions come out of a source row, many at a time: a load has those of all
/// positions that lie near enough to each other, and a shuffle puts them into the lanes of a vector.
class GatherPlan {
public:
    s32 count = 0;                        // positions
    int loads = 0, before = 0, inner = 0; // those of positions with taps before the source, and of all with none beyond

protected:
    static constexpr int mostTaps = 6;

    struct Form {
        int elementSize, laneSize, channels, taps;
        bool together; // a position's taps come by one load, side by side in a lane; else each by a load of its own
        u8 order[32];  // the shuffle for a pixel at the beginning of a load
        u32 step[mostTaps]; // what an element further adds to every four bytes of it, for each tap

        constexpr Form(int elementSize, int laneSize, int channels, int taps, bool together, bool isSigned) :
            elementSize(elementSize), laneSize(laneSize), channels(channels), taps(taps), together(together), order(),
            step()
        {
            const int used = together ? taps * elementSize : elementSize, skipped = isSigned ? laneSize - used : 0;
            for (int b = 0; b < 32; ++b) {
                const int channel = b / laneSize, byte = b % laneSize - skipped;
                const bool taken = channel < channels && byte >= 0 && byte < used;
                if (elementSize < 4) order[b] = taken ? u8(channel * elementSize + byte % elementSize) : 0x80;
                else order[b] = taken && b % 4 == 0 ? u8((channel * elementSize + byte) / 4) : 0;
            }
            if (elementSize >= 4) step[0] = u32(elementSize / 4);
            else
                for (int b = 0; b < 4; ++b)
                    step[together ? b % laneSize / elementSize : 0] += u32(elementSize) << 8 * b;
        }
        constexpr int loads() const { return together ? 1 : taps; }
        constexpr ptrdiff_t window() const { return (elementSize < 4 ? 16 : 32) / elementSize; }
        constexpr ptrdiff_t least() const { return window() + (taps - 1) * channels; }
    };
    struct Lists {
        u8 (*order)[32];
        s32 *position, *from;
        int most;
    };

    /// Takes positions from the first on, as many as there is room for.
    template <int taps>
    void make(const TileAxis &x, const Form &form, const Lists &lists);

    ptrdiff_t begin, length; // the elements of a row that are read
    int mostLanes = 0;       // those that a load fills
    int loadsInLine;         // loads that a cache line serves
};

/// A source row to filter, and one to fetch meanwhile, unless it is the same.
template <class T, class V>
struct RowPass {
    const T *row, *later;
    V *filtered;
};

template <class T, class V, int Channels, int Taps, int Most, bool Together = false>
class Gather : public GatherPlan {
    static constexpr Form form{sizeof(T), sizeof(V), Channels,
                               Taps,      Together,  std::is_signed_v<T> && sizeof(V) > sizeof(T)};

public:
    explicit Gather(const TileAxis &x) { make<Taps>(x, form, {order, position, &from[0][0], Most}); }

    /// Whether two rows can share a vector.
    bool fillsHalves() const { return sizeof(T) < 4 && mostLanes <= lanes<V> / 2; }

    /// Filters one row, or two with a half of each vector, by the loads from `first` to `last`, up to a vector beyond
    /// the last pixel: Arithmetic::blend gets the weights, a load's first position, and a vector for each tap.
    template <class Arithmetic, std::size_t Rows, class W>
    void run(const std::array<RowPass<T, V>, Rows> &rows, int first, int last, const W *weights) const
    {
        if (first == last) return;
        T copies[Rows][form.least()];
        std::array<const T *, Rows> p;
        for (std::size_t r = 0; r < Rows; ++r) {
            p[r] = rows[r].row + begin;
            if (length < form.least()) p[r] = (const T *)std::memcpy(copies[r], p[r], std::size_t(length) * sizeof(T));
        }
        const RowPass<T, V> &a = rows[0], &b = rows[Rows - 1];
        const auto pass = [&](int first, int last) {
            filter<Arithmetic, Rows>(first, last, p[0], p[Rows - 1], a.filtered, b.filtered, weights);
        };
        if (a.later == a.row) return pass(first, last);
        for (int i = first; i < last; i += loadsInLine) {
            for (const auto &r : rows) _mm_prefetch((const char *)(r.later + begin + from[i][0]), _MM_HINT_T1);
            pass(i, std::min(i + loadsInLine, last));
        }
    }

private:
    template <class Arithmetic, int Rows, class W>
    [[gnu::noinline]] void filter(int begin, int end, const T *a, const T *b, V *outA, V *outB, const W *weights) const
    {
        [&]<std::size_t... K>(std::index_sequence<K...>)
        {
            for (int i = begin; i < end; ++i) {
                const auto v = Arithmetic::template blend<Channels, Rows>(
                    weights, position[i], pick<Rows>(a + from[i][K], b + from[i][K], order[i])...);
                const ptrdiff_t at = position[i] * Channels;
                if constexpr (Rows == 1) store(outA + at, v);
                else storeHalves(outA + at, outB + at, v);
            }
        }
        (std::make_index_sequence<std::size_t(form.loads())>());
    }
    template <int Rows>
    static Vec<V> pick(const T *a, const T *b, const u8 *order)
    {
        if constexpr (sizeof(T) >= 4) {
            return (Vec<V>)_mm256_permutevar8x32_epi32((__m256i)load(a), (__m256i)load(order));
        } else {
            const auto taken =
                Rows == 1 ? shuffle((Vec<u8>)twice(a), load(order)) : shuffle((Vec<u8>)halves(a, b), twice(order));
            if constexpr (std::is_same_v<V, float>) return toFloat((Vec<s32>)taken >> (std::is_signed_v<T> ? 16 : 0));
            else return (Vec<V>)taken;
        }
    }

    alignas(32) u8 order[Most + 1][32];
    s32 position[Most], from[Most][form.loads()];
};

constexpr s64 nearCache = 2 << 20; // bytes

/// Makes the rows of a tile one by one: write(i, rows) gets the filtered rows of a row's taps, after filter has made
/// those that no row before had. It gets an array of one RowPass, or, if it takes pairs, of two.
template <int Taps, class T, class V, class Filter, class Write>
void eachRow(const TileAxis &y, Rows<const T> src, V *const (&ring)[Taps], bool inPairs, Filter filter, Write write)
{
    if (!y.count) return;
    // A source that no near cache holds is fetched some rows ahead.
    const s32 last = y.count - 1;
    const s32 ahead = std::abs(src.step) * s64{y.reach()} > nearCache ? 2 * std::max(1, y.count / y.reach()) : 0;
    s32 held[Taps];
    std::fill_n(held, Taps, INT_MIN);
    for (s32 i = 0; i < y.count; ++i) {
        const V *rows[Taps];
        RowPass<T, V> passes[Taps];
        int n = 0;
        for (int k = 0; k < Taps; ++k) {
            const s32 row = y.tap(i, k, Taps);
            const int slot = (row % Taps + Taps) % Taps;
            rows[k] = ring[slot];
            if (held[slot] == row) continue;
            held[slot] = row;
            passes[n++] = {src(row), src(ahead ? y.tap(std::min(i + ahead, last), k, Taps) : row), ring[slot]};
        }
        int k = 0;
        if constexpr (Taps > 1)
            for (; inPairs && k + 1 < n; k += 2) filter(std::array{passes[k], passes[k + 1]});
        for (; k < n; ++k) filter(std::array{passes[k]});
        write(i, rows);
    }
}

/// Writes the elements from `from` to `to` of a row of n. Arithmetic::join(source...) gives them as joined wants them.
/// Where the row is no shorter than a vector, nothing beyond it is read.
template <class Arithmetic, class T, class... Source>
void writeRow(T *row, ptrdiff_t from, ptrdiff_t to, ptrdiff_t n, bool stream, Source... source)
{
    const auto f = [part = Arithmetic::join(source...)](ptrdiff_t i) { return joined<T>(part, i); };
    constexpr ptrdiff_t lanes = own::lanes<T>;
    if (from == to) return;
    ptrdiff_t i = from;
    if (to - from < lanes) {
        i = std::clamp<ptrdiff_t>(n - lanes, 0, from);
        const auto v = f(i);
        std::memcpy(row + from, (const T *)&v + (from - i), std::size_t(to - from) * sizeof(T));
        return;
    }
    store(row + i, f(i)); // the others are aligned, if the elements are
    i += ptrdiff_t((32 - std::uintptr_t(row + i) % 32) / sizeof(T));
    if (stream && std::uintptr_t(row + i) % 32 == 0) {
        for (; i <= to - lanes; i += lanes) _mm256_stream_si256((__m256i *)(row + i), (__m256i)f(i));
    } else {
        for (; i <= to - lanes; i += lanes) store(row + i, f(i));
    }
    if (i < to) store(row + to - lanes, f(to - lanes));
}

} // namespace own
