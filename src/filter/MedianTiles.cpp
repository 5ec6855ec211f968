#include "filter/MedianTiles.h"

#include "filter/Medians.h"

using namespace own;

namespace {

/// A tile is eight windows: they begin at columns 0 to 3, and in two rows. What all of them hold is sorted once, and
/// only the values that may still be a median are kept. Then the windows at columns 0 and 1 part from those at 2 and 3,
/// either half takes in the columns that its own windows have in common, and so on. Vectors hold one tile per lane.
template <class K, int side, int depth>
class Tiles {
    using V = Vec<K>;
    using Line = K[std::extent_v<decltype(DealtRow<K>::lines), 1>];
    static constexpr int v = lanes<K>, all = side * side * depth, middle = all / 2,
                         high = (side - 1) * depth; // the values of a column that the windows of both rows hold

public:
    explicit Tiles(const DealtRow<K> *const *rows, DealtRow<K> (&medians)[2]) : rows(rows), medians(medians) {}

    void run(ptrdiff_t n)
    {
        sortColumns(n + (side + 2) / 4);
        for (ptrdiff_t x = 0; x < n; x += v) {
            constexpr int count = side - 3;
            V core[count * high], above[count * depth], below[count * depth];
            gather<0>(core, x);
            getRow<count>(above, 0, 3, x), getRow<count>(below, side, 3, x);
            divide<count, 0>(core, above, below, 3, x);
        }
    }

private:
    /// Of n sorted values that all windows of a part hold, how many are too small to be a median, and how many may be.
    static constexpr int tooSmall(int n) { return std::max(middle - (all - n), 0); }
    static constexpr int possible(int n) { return std::min(middle + 1, n) - tooSmall(n); }

    // ---- Sorted columns, one value to a line; column x is at x / 4 ----

    void sortColumns(ptrdiff_t n)
    {
        for (int k = 0; k < 4; ++k)
            for (ptrdiff_t x = 0; x < n; x += v) {
                V column[high];
#pragma GCC unroll 128
                for (int i = 0; i < high; ++i) column[i] = load(rows[depth + i]->lines[k] + x);
                sort<high>(column);
#pragma GCC unroll 128
                for (int i = 0; i < high; ++i) store(columns[k][i] + x, column[i]);
            }
        join<high>(pairs[0], columns[1], columns[2], 0, n);
        join<high>(pairs[1], columns[3], columns[0], 1, n);
        if constexpr (side > 5) join<2 * high>(quads, pairs[1], pairs[0], 1, n);
    }
    /// b's values are `shift` further on.
    template <int size>
    [[gnu::noinline]] static void join(Line *to, const Line *a, const Line *b, ptrdiff_t shift, ptrdiff_t n)
    {
        for (ptrdiff_t x = 0; x < n; x += v) {
            V both[2 * size];
            get<size>(both, a, x), get<size>(both + size, b, x + shift);
            merge<1, size, size>(both);
#pragma GCC unroll 128
            for (int i = 0; i < 2 * size; ++i) store(to[i] + x, both[i]);
        }
    }
    template <int size>
    [[gnu::always_inline]] static void get(V *to, const Line *lines, ptrdiff_t x)
    {
#pragma GCC unroll 128
        for (int i = 0; i < size; ++i) to[i] = load(lines[i] + x);
    }

    // ---- Tiles ----

    /// Merges the columns from 3 on that all windows hold; `count` of them are there.
    template <int count>
    [[gnu::always_inline]] void gather(V *core, ptrdiff_t x) const
    {
        if constexpr (constexpr int missing = side - 3 - count; missing > 0) {
            constexpr int more = missing >= 4 ? 4 : 2, column = 3 + count;
            get<more * high>(core + count * high, more == 4 ? quads : pairs[column / 2 % 2], x + column / 4);
            merge<1, count * high, more * high>(core);
            gather<count + more>(core, x);
        }
    }
    /// Sorts so many columns of a row.
    template <int count>
    [[gnu::always_inline]] void getRow(V *to, int row, int column, ptrdiff_t x) const
    {
#pragma GCC unroll 16
        for (int i = 0; i < count; ++i)
#pragma GCC unroll 8
            for (int d = 0; d < depth; ++d)
                to[i * depth + d] = load(rows[row * depth + d]->lines[(column + i) % 4] + (column + i) / 4 + x);
        sort<count * depth>(to);
    }

    /// `core` holds the sorted values of `count` columns from `column` on, but for the first `gone`; `above` and
    /// `below` those of the rows that only the upper and only the lower windows hold.
    template <int count, int gone>
    [[gnu::always_inline]] void divide(const V *core, const V *above, const V *below, int column, ptrdiff_t x)
    {
        constexpr int skip = tooSmall(count * high) - gone, n = possible(count * high);
        V values[n];
#pragma GCC unroll 128
        for (int i = 0; i < n; ++i) values[i] = core[skip + i];
        if constexpr (count == side) {
            constexpr int row = side * depth; // as many values are missing, so that the median is number `row`
            store(medians[0].lines[column] + x, selected<row, row + 1, row>(values, above));
            store(medians[1].lines[column] + x, selected<row, row + 1, row>(values, below));
        } else {
            constexpr int more = (side + 1 - count) / 2;
            for (int added : {column - more, column + count})
                if constexpr (side > 7) widenApart<count>(values, above, below, column, added, x);
                else widen<count>(values, above, below, column, added, x);
        }
    }
    /// Takes in half of the columns that are missing, from `added` on.
    template <int count>
    [[gnu::always_inline]] void widen(const V *core, const V *above, const V *below, int column, int added, ptrdiff_t x)
    {
        constexpr int more = (side + 1 - count) / 2, next = count + more, n = possible(count * high);
        V values[n + more * high], rowAbove[next * depth], rowBelow[next * depth];
#pragma GCC unroll 128
        for (int i = 0; i < n; ++i) values[i] = core[i];
#pragma GCC unroll 128
        for (int i = 0; i < count * depth; ++i) rowAbove[i] = above[i], rowBelow[i] = below[i];
        get<more * high>(values + n, more == 2 ? pairs[added / 2 % 2] : columns[added % 4], x + added / 4);
        getRow<more>(rowAbove + count * depth, 0, added, x), getRow<more>(rowBelow + count * depth, side, added, x);
        merge<1, n, more * high>(values);
        merge<1, count * depth, more * depth>(rowAbove), merge<1, count * depth, more * depth>(rowBelow);
        divide<next, tooSmall(count * high)>(values, rowAbove, rowBelow, std::min(column, added), x);
    }
    /// The same code for all parts keeps large tiles within the caches.
    template <int count>
    [[gnu::noinline]] void widenApart(const V *core, const V *above, const V *below, int column, int added, ptrdiff_t x)
    {
        widen<count>(core, above, below, column, added, x);
    }

    const DealtRow<K> *const *rows;
    DealtRow<K> (&medians)[2];
    alignas(32) Line columns[4][high], pairs[2][2 * high], quads[side > 5 ? 4 * high : 1];
};

template <class K, int side, int depth>
void run(const DealtRow<K> *const *rows, ptrdiff_t n, DealtRow<K> (&medians)[2])
{
    Tiles<K, side, depth>(rows, medians).run(n);
}

} // namespace

template <class K>
MedianTiles<K> own::medianTiles(int side, int depth)
{
    if (depth == 5 && side == 5) return run<K, 5, 5>;
    MedianTiles<K> tiles = nullptr;
    if (depth == 1) withOneOf<7, 9, 11, 13, 15>(side, [&](auto known) { tiles = run<K, known, 1>; });
    return tiles;
}
template MedianTiles<u8> own::medianTiles(int, int);
template MedianTiles<u16> own::medianTiles(int, int);
template MedianTiles<u32> own::medianTiles(int, int);
