#pragma once

#include "core/walk.h"

/// Medians by networks of minima and maxima. Where a float is not a number, the order of the operands decides what
/// comes out: it is the same wherever a pixel lies.
namespace own {

template <class V>
[[gnu::always_inline]] inline V median(V a, V b, V c)
{
    return min(max(min(a, b), c), max(a, b));
}

/// Of a window of five rows, or columns.
template <class V>
[[gnu::always_inline]] inline V median(V a, V b, V c, V d, V e)
{
    const V p = max(min(b, c), min(d, e)), q = min(max(b, c), max(d, e)); // the second and third of them, in any order
    return min(max(a, min(q, p)), max(q, p));
}
template <class V>
[[gnu::always_inline]] inline V medianAlong(V a, V b, V c, V d, V e)
{
    const V p = max(min(a, b), min(c, d)), q = min(max(a, b), max(c, d));
    return min(max(p, e), max(min(p, e), q));
}

template <class V>
[[gnu::always_inline]] inline void order(V &a, V &b)
{
    const V least = min(a, b);
    b = max(a, b), a = least;
}

// ---- Sorted runs ----

/// Merges A sorted vectors and the B sorted ones behind them, `step` places apart.
template <int step, int A, int B, class V>
[[gnu::always_inline]] inline void merge(V *v)
{
    if constexpr (A == 1 && B == 1) {
        order(v[0], v[step]);
    } else if constexpr (A > 0 && B > 0) { // even places and odd ones apart, then neighbours
        constexpr int evenOfB = A % 2 ? B / 2 : (B + 1) / 2, first = A % 2 ? 0 : 1;
        merge<2 * step, (A + 1) / 2, evenOfB>(v);
        merge<2 * step, A / 2, B - evenOfB>(v + step);
#pragma GCC unroll 128
        for (int i = first; i + 1 < A + B; i += 2) order(v[i * step], v[(i + 1) * step]);
    }
}
template <int N, class V>
[[gnu::always_inline]] inline void sort(V *v)
{
    if constexpr (N > 1) {
        sort<N / 2>(v), sort<N - N / 2>(v + N / 2);
        merge<1, N / 2, N - N / 2>(v);
    }
}

/// Number K, from 0 on, of A and B sorted vectors together: the least of max(a[i - 1], b[K - i]).
template <int K, int A, int B, class V>
[[gnu::always_inline]] inline V selected(const V *a, const V *b)
{
    constexpr int from = K + 1 > B ? K + 1 - B : 0, to = K + 1 < A ? K + 1 : A; // that many are a's
    const auto last = [=](int i) { return i == 0 ? b[K] : i == K + 1 ? a[K] : max(a[i - 1], b[K - i]); };
    V result = last(from);
#pragma GCC unroll 128
    for (int i = from + 1; i <= to; ++i) result = min(result, last(i));
    return result;
}

// ---- Squares ----

/// From the sorted columns of a square window: column(i, rank) is value `rank` of column i.
template <class Column>
[[gnu::always_inline]] inline auto medianOf9(Column column)
{
    const auto at = [&](int i, int rank) __attribute__((always_inline)) { return column(i, rank); };
    const auto least = max(at(1, 0), max(at(2, 0), at(0, 0))), most = min(at(1, 2), min(at(2, 2), at(0, 2)));
    const auto p = min(at(1, 1), at(0, 1)), q = max(at(1, 1), at(0, 1)), middle = min(max(p, at(2, 1)), q);
    return min(max(least, most), max(middle, min(least, most)));
}

/// Two rows of 3x3 windows share two of their rows, which are ordered once for both.
template <int C, class T>
struct TwoMediansOf9 {
    Vec<T> upper, lower;

    [[gnu::always_inline]] TwoMediansOf9(const T *const (&rows)[4], ptrdiff_t x)
    {
        Vec<T> columns[2][3][3];
#pragma GCC unroll 3
        for (int i = 0; i < 3; ++i) {
            const auto at = [&](int row) __attribute__((always_inline)) { return load(rows[row] + x + i * C); };
            const Vec<T> p = at(1), q = at(2), least = min(p, q), most = max(p, q), others[] = {at(0), at(3)};
#pragma GCC unroll 2
            for (int k = 0; k < 2; ++k) {
                const Vec<T> r = max(others[k], least);
                columns[k][i][0] = min(least, others[k]), columns[k][i][1] = min(r, most),
                columns[k][i][2] = max(r, most);
            }
        }
        const auto result = [&](int k) __attribute__((always_inline))
        {
            return medianOf9([&](int i, int rank) __attribute__((always_inline)) { return columns[k][i][rank]; });
        };
        upper = result(0), lower = result(1);
    }
};

template <class Column>
[[gnu::always_inline]] inline auto medianOf25(Column column)
{
    using V = decltype(column(0, 0));
    // Of each rank's five values those that may still be the median: on three diagonals.
    struct Row {
        V a4, lowLeast, lowMost, highLeast, highMost; // of the first four values
    };
    const auto row = [&](int rank) __attribute__((always_inline))
    {
        const V a = column(0, rank), b = column(1, rank), c = column(2, rank), d = column(3, rank), low = min(a, b),
                high = max(a, b), low2 = min(c, d), high2 = max(c, d);
        return Row{column(4, rank), min(low, low2), max(low, low2), min(high, high2), max(high, high2)};
    };
    const Row r0 = row(0);
    const V r04 = max(r0.highMost, r0.a4), r03 = max(r0.lowMost, max(r0.highLeast, min(r0.highMost, r0.a4)));
    const Row r1 = row(1);
    const V w1 = min(r1.highMost, r1.a4), h1 = max(r1.highLeast, w1),
            r12 = max(max(r1.lowLeast, min(r1.highLeast, w1)), min(r1.lowMost, h1)), r13 = max(r1.lowMost, h1),
            r14 = max(r1.highMost, r1.a4);
    const Row r2 = row(2);
    const V w2 = min(r2.highMost, r2.a4), z = min(r2.highLeast, w2), f = max(r2.lowLeast, z),
            h2 = max(r2.highLeast, w2), g = min(r2.lowMost, h2), r21 = max(min(r2.lowLeast, z), min(f, g)),
            r22 = max(f, g), r23 = max(r2.lowMost, h2);
    const Row r3 = row(3);
    const V u = max(r3.lowLeast, r3.a4), r30 = min(r3.lowLeast, r3.a4), r31 = min(r3.highLeast, min(r3.lowMost, u)),
            r32 = min(min(r3.highMost, max(r3.lowMost, u)), max(r3.highLeast, min(r3.lowMost, u)));
    const Row r4 = row(4);
    const V r40 = min(r4.lowLeast, r4.a4), r41 = min(r4.highLeast, min(r4.lowMost, max(r4.lowLeast, r4.a4)));

    const V d3 = max(max(max(r03, r12), r21), r30), d5 = min(min(min(r14, r23), r32), r41);
    const V k1 = max(min(r04, r13), min(r22, r31)), k2 = min(max(r04, r13), max(r22, r31)),
            d4 = min(max(k1, k2), max(min(k1, k2), r40));
    return min(max(d3, d5), max(d4, min(d3, d5)));
}

/// The columns of five, in an order of its own.
template <class V>
[[gnu::always_inline]] inline void sortFive(V *v)
{
    const auto step = [v](int p, int q) __attribute__((always_inline))
    { // the lesser value goes to the lower place
        const V least = min(v[p], v[q]), most = max(v[p], v[q]);
        v[p < q ? p : q] = least, v[p < q ? q : p] = most;
    };
    step(0, 1), step(2, 3), step(0, 2), step(1, 3), step(0, 4), step(2, 4), step(1, 2), step(3, 4), step(3, 2),
        step(4, 3);
}

/// Medians of windows of N x N elements, 3 or 5 a side and `pixel` apart along a row. Each column is sorted once, into
/// lines in memory.
template <int N, class T>
class SquareMedians {
    static constexpr int v = lanes<T>;

public:
    static constexpr ptrdiff_t block = 512 / sizeof(T); // elements of a row at a time

    explicit SquareMedians(int pixel) : pixel(pixel) {}

    /// For up to `block` elements from x on. Rows have `all` elements, or at least a vector that can be read.
    void prepare(Rows<const T> rows, ptrdiff_t x, ptrdiff_t n, ptrdiff_t all)
    {
        const T *row[N];
        for (int i = 0; i < N; ++i) row[i] = rows(i);
        const ptrdiff_t needed = n + (N - 1) * pixel, last = std::max<ptrdiff_t>(std::min(x + needed, all) - v, 0);
        for (T *const to : columns) store(to + v + needed, Vec<T>{}); // no floats that raise exceptions
        for (ptrdiff_t i = x; i < x + needed; i += v) {
            const ptrdiff_t at = std::min(i, last);
            Vec<T> column[N];
#pragma GCC unroll 5
            for (int r = 0; r < N; ++r) column[r] = load(row[r] + at);
            if constexpr (N == 3) {
                const auto p = min(column[0], column[1]), q = max(column[0], column[1]), r = max(column[2], p);
                column[0] = min(p, column[2]), column[1] = min(r, q), column[2] = max(r, q);
            } else {
                sortFive(column);
            }
#pragma GCC unroll 5
            for (int r = 0; r < N; ++r) store(columns[r] + v + (at - x), column[r]);
        }
    }

    /// From element x of the block on.
    [[gnu::always_inline]] Vec<T> next(ptrdiff_t x) const
    {
        const auto column = [ =, this ](int i, int rank) __attribute__((always_inline))
        {
            return load(columns[rank] + v + x + i * pixel);
        };
        if constexpr (N == 3) return medianOf9(column);
        else return medianOf25(column);
    }

private:
    static constexpr ptrdiff_t line = block + 4 * 4 + 3 * v; // with a vector before it and one behind
    alignas(32) T columns[N][(line + v - 1) / v * v];
    const int pixel;
};

/// Two rows of windows of 5 x 5 integers, `pixel` elements apart along a row. What both share, four elements of each
/// column, is sorted once, and so are neighbouring columns together: all in lines in memory.
template <class T>
class PairsOf25 {
    using V = Vec<T>;
    static constexpr int v = lanes<T>;

public:
    static constexpr ptrdiff_t block = 512 / sizeof(T); // elements of a row at a time

    explicit PairsOf25(int pixel) : pixel(pixel) {}

    /// For up to `block` elements from x on. Rows have `all` elements, or at least a vector that can be read.
    void prepare(const T *const (&rows)[6], ptrdiff_t x, ptrdiff_t n, ptrdiff_t all)
    {
        const ptrdiff_t needed = n + 4 * pixel, last = std::max<ptrdiff_t>(std::min(x + needed, all) - v, 0);
        for (ptrdiff_t i = x; i < x + needed; i += v) {
            const ptrdiff_t at = std::min(i, last), to = v + at - x;
            V column[4];
#pragma GCC unroll 4
            for (int r = 0; r < 4; ++r) column[r] = load(rows[r + 1] + at);
            sort<4>(column);
#pragma GCC unroll 4
            for (int r = 0; r < 4; ++r) store(columns[r] + to, column[r]);
            store(outer[0] + to, load(rows[0] + at)), store(outer[1] + to, load(rows[5] + at));
        }
        for (ptrdiff_t i = v; i < v + n + 2 * pixel; i += v) {
            V both[8];
            get(both, columns, i), get(both + 4, columns, i + pixel);
            merge<1, 4, 4>(both);
#pragma GCC unroll 8
            for (int r = 0; r < 8; ++r) store(pairs[r] + i, both[r]);
        }
    }

    struct Medians {
        V upper, lower;
    };
    /// From element x of the block on.
    [[gnu::always_inline]] Medians next(ptrdiff_t x) const
    {
        // Of 16 common elements the middle 10 may be a median, of all 20 the middle 6.
        V common[17];
        x += v;
        get(common, pairs, x), get(common + 8, pairs, x + 2 * pixel);
        merge<1, 8, 8>(common);
        get(common + 13, columns, x + 4 * pixel);
        merge<1, 10, 4>(common + 3);
        const auto with = [&](const T *row) __attribute__((always_inline))
        {
            V five[5];
#pragma GCC unroll 5
            for (int i = 0; i < 5; ++i) five[i] = load(row + x + i * pixel);
            sort<5>(five);
            return selected<5, 6, 5>(common + 7, five);
        };
        return {with(outer[0]), with(outer[1])};
    }

private:
    static constexpr ptrdiff_t line = (block + 4 * 4 + 3 * v + v - 1) / v * v; // with a vector before it and one behind
    template <int N>
    [[gnu::always_inline]] static void get(V *to, const T (&lines)[N][line], ptrdiff_t x)
    {
#pragma GCC unroll 8
        for (int i = 0; i < N; ++i) to[i] = load(lines[i] + x);
    }

    alignas(32) T outer[2][line], columns[4][line], pairs[8][line];
    const int pixel;
};

} // namespace own
