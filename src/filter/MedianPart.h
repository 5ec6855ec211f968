/*
 * Computes the medians for a rectangle of an image, with medianPart choosing the method by mask
 * and element type. Short lines go through networks, 3x3 and 5x5 through blocks or pairs of rows,
 * larger squares through tiles, and what remains through largeMedian. `windows` begins at the
 * first window of the part, while `dst` is the whole image's and is moved to the part here.
 */
#pragma once

#include "datamove/Copy.h"
#include "filter/Bordered.h"
#include "filter/MedianTiles.h"
#include "filter/Medians.h"
#include "filter/RowResults.h"

namespace own {

/// Masks whose medians come from networks. The others read element by element.
constexpr bool hasNetwork(ImageSize mask)
{
    // 7x7 and 1x5 pass; 3x5 and 1x7 do not.
    const int w = mask.width, h = mask.height;
    return (w == h && w <= 15) || (std::min(w, h) == 1 && std::max(w, h) <= 5);
}

/// A row's results in blocks, as writeResults takes them.
template <int N, Layout L, class T>
void medianSquares(Rows<const T> windows, ImageRect part, Rows<T> dst)
{
    SquareMedians<N, T> medians(L.stored);
    struct Results {
        const SquareMedians<N, T> &medians;
        Vec<T> next(ptrdiff_t x) const { return medians.next(x); }
    };
    // Counted in elements: 10 pixels of 3 channels under 3x3 windows give n = 30 results from rows
    // of 36.
    const ptrdiff_t n = ptrdiff_t{part.width} * L.stored, all = n + (N - 1) * L.stored;
    for (ptrdiff_t y = 0; y < part.height; ++y)
        for (ptrdiff_t x = 0; x < n; x += medians.block) {
            const ptrdiff_t some = std::min(n - x, medians.block);
            const bool last = x + some == n;
            medians.prepare({windows(y), windows.step}, x, some, all);
            writeResults<L>(dst(part.y + y) + part.x * L.stored + x, some - (last ? L.stored - L.used : 0),
                            Results{medians}, (const char *)(windows(y + N) + x));
        }
}

/// 3x3 windows of integers, two rows at a time.
template <Layout L, class T>
void medianNines(Rows<const T> windows, ImageRect part, Rows<T> dst)
{
    constexpr int C = L.stored, v = lanes<T>;
    const ptrdiff_t n = ptrdiff_t{part.width} * C - (C - L.used), all = (ptrdiff_t{part.width} + 2) * C;
    for (ptrdiff_t y = 0; y < part.height; y += 2) {
        const bool both = y + 1 < part.height;
        const T *rows[4];
        // Two windows one below the other share two of four rows. If a single row is left at the
        // end, i = 3 repeats the third row instead of reading beyond the windows, and the lower
        // result is not stored.
        for (int i = 0; i < 4; ++i) rows[i] = windows(y + std::min(i, 2 + both));
        const Rows<T> to{dst(part.y + y) + part.x * C, dst.step};
        const auto step = [&](ptrdiff_t x) __attribute__((always_inline))
        {
            const TwoMediansOf9<C, T> medians(rows, x);
            storeSome<L>(to(0) + x, n - x, medians.upper);
            if (both) storeSome<L>(to(1) + x, n - x, medians.lower);
        };
        ptrdiff_t x = 0;
        // A step may read up to x + v + 2 * C, which must not pass the row's end.
        for (; x + v + 2 * C <= all; x += v) step(x);
        // Runs at most once, as fewer than v results are left. With 32 lanes, one channel and 40
        // pixels it starts at x = 32, copies 42 - 32 = 10 elements a row and stores 8.
        for (; x < n; x += v) { // from copies, since vectors reach beyond the windows
            T copies[4][2 * v + 2 * C]{};
            for (int i = 0; i < 4; ++i) {
                std::memcpy(copies[i], windows(y + std::min(i, 2 + both)) + x, std::size_t(all - x) * sizeof(T));
                // Moved back by x, so that step finds the copies under the same index.
                rows[i] = copies[i] - x;
            }
            step(x);
        }
    }
}

/// The same for 5x5 windows.
template <Layout L, class T>
void medianPairs(Rows<const T> windows, ImageRect part, Rows<T> dst)
{
    constexpr int C = L.stored;
    const ptrdiff_t n = ptrdiff_t{part.width} * C - (C - L.used), all = (ptrdiff_t{part.width} + 4) * C;
    PairsOf25<T> medians(C);
    for (ptrdiff_t y = 0; y < part.height; y += 2) {
        const bool both = y + 1 < part.height;
        const T *rows[6];
        for (int i = 0; i < 6; ++i) rows[i] = windows(y + std::min(i, 4 + both));
        const Rows<T> to{dst(part.y + y) + part.x * C, dst.step};
        for (ptrdiff_t x = 0; x < n; x += medians.block) {
            const ptrdiff_t some = std::min(n - x, medians.block);
            // Each block must be prepared before next is asked for its results, which count from
            // the block's start.
            medians.prepare(rows, x, some, all);
            for (ptrdiff_t i = 0; i < some; i += lanes<T>) {
                const auto [upper, lower] = medians.next(i);
                storeSome<L>(to(0) + x + i, some - i, upper);
                if (both) storeSome<L>(to(1) + x + i, some - i, lower);
            }
        }
    }
}

/// The medians of a part whose windows lie in memory. `counts` is largeMedian's.
template <Layout L, class T>
void medianPart(Rows<const T> windows, ImageRect part, ImageSize mask, Rows<T> dst, void *counts = nullptr)
{
    constexpr int C = L.stored;
    const int w = mask.width, h = mask.height;
    const ImageSize size{part.width, part.height};
    const Rows<T> to{dst(part.y) + part.x * C, dst.step};
    // The source moved by x pixels and y rows, so that each source gives map one element of the
    // window at the same index.
    const auto at = [=](int x, int y) { return Rows<const T>{windows(y) + x * C, windows.step}; };
    const auto with = [=](auto f, auto... sources) { map<L>(size, f, to, sources...); };
    const auto network = [](int, auto... values) __attribute__((always_inline)) { return median(values...); };
    if (w == 1 && h == 1) return copyPixels<L>(size, to, at(0, 0));
    if (w == 1 && h == 3) return with(network, at(0, 0), at(0, 1), at(0, 2));
    if (w == 3 && h == 1) return with(network, at(2, 0), at(0, 0), at(1, 0));
    if (w == 1 && h == 5) return with(network, at(0, 0), at(0, 1), at(0, 2), at(0, 3), at(0, 4));
    if (w == 5 && h == 1) {
        const auto along = [](int, auto... values) __attribute__((always_inline)) { return medianAlong(values...); };
        return with(along, at(0, 0), at(1, 0), at(2, 0), at(3, 0), at(4, 0));
    }
    if constexpr (std::is_integral_v<T>) {
        if (w == 3 && h == 3) return medianNines<L>(windows, part, dst);
        // A single row has no partner and goes on to medianSquares.
        if (w == 5 && h == 5 && part.height > 1) return medianPairs<L>(windows, part, dst);
    }
    if (w == 3 && h == 3) return medianSquares<3, L>(windows, part, dst);
    if (w == 5 && h == 5) return medianSquares<5, L>(windows, part, dst);
    // Elements of 8 bytes have no tiles, and the pointer is null for unequal sides or those that
    // medianTiles does not know. So 7x9 and 17x17 go on to largeMedian.
    if constexpr (sizeof(T) < 8)
        if (const auto tiles = w == h ? medianTiles<KeyOf<T>>(w, 1) : nullptr)
            return medianByTiles<L, T>(tiles, w, 1, windows, size, to);
    // Each used channel is a task of its own, with C elements from one result to the next; unused
    // channels get no results.
    for (int c = 0; c < L.used; ++c)
        largeMedian<T>({{windows(0) + c, windows.step}, {to(0) + c, to.step}, part.width, part.height, C, mask},
                       counts);
}

} // namespace own
