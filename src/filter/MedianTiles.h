#pragma once

#include <algorithm>

#include "core/memory.h"
#include "filter/LargeMedian.h"
#include "filter/RowResults.h"

/// Medians under square windows by networks that serve eight windows at once.
namespace own {

/// The keys of a row, dealt out in turn: column x is value x / 4 of line x % 4, so that a vector holds every fourth.
template <class K>
struct DealtRow {
    static constexpr ptrdiff_t length = 256 / sizeof(K);
    K lines[4][length + 2 * lanes<K>];
};

/// Two rows of medians, in `n` values of each line. Windows are `side` columns wide and `side` * `depth` rows high;
/// those of the second row begin `depth` rows further down.
template <class K>
using MedianTiles = void (*)(const DealtRow<K> *const *rows, ptrdiff_t n, DealtRow<K> (&medians)[2]);
/// Null where there are none for such windows.
template <class K>
MedianTiles<K> medianTiles(int side, int depth);

/// The n pixels of a row, from line position `at` on; each channel is `part` further on.
template <Layout L, class T>
[[gnu::noinline]] void deal(const T *row, ptrdiff_t n, DealtRow<KeyOf<T>> &to, ptrdiff_t at, ptrdiff_t part)
{
    KeyOf<T> planes[L.used][4 * DealtRow<KeyOf<T>>::length + 32];
    for (ptrdiff_t x = 0; x < n; ++x)
#pragma GCC unroll 4
        for (int c = 0; c < L.used; ++c) planes[c][x] = keyOf(row + x * L.stored + c);
    for (int c = 0; c < L.used; ++c)
        for (ptrdiff_t i = 0; i < part; ++i)
#pragma GCC unroll 4
            for (int k = 0; k < 4; ++k) to.lines[k][at + c * part + i] = planes[c][4 * i + k];
}
template <Layout L, class T>
[[gnu::noinline]] void collect(const DealtRow<KeyOf<T>> &from, ptrdiff_t at, ptrdiff_t part, T *row, ptrdiff_t n)
{
    constexpr int C = L.stored, v = lanes<T>;
    constexpr ptrdiff_t most = 4 * DealtRow<KeyOf<T>>::length + 32;
    KeyOf<T> planes[C][most];
    T results[most * C];
    for (int c = 0; c < L.used; ++c)
        for (ptrdiff_t i = 0; i < (n + 3) / 4; ++i)
#pragma GCC unroll 4
            for (int k = 0; k < 4; ++k) planes[c][4 * i + k] = from.lines[k][at + c * part + i];
    for (ptrdiff_t x = 0; x < n; ++x)
#pragma GCC unroll 4
        for (int c = 0; c < C; ++c) putKey(results + x * C + c, planes[c][x]);
    const ptrdiff_t all = n * C - (C - L.used);
    for (ptrdiff_t x = 0; x < all; x += v) storeSome<L>(row + x, all - x, load(results + x));
}

/// Covers a region, in strips as wide as the lines. Their channels lie side by side in these, and so do bands of rows:
/// as many as keep vectors full.
template <Layout L, class T>
void medianByTiles(MedianTiles<KeyOf<T>> tiles, int side, int depth, Rows<const T> windows, ImageSize size, Rows<T> dst)
{
    using Row = DealtRow<KeyOf<T>>;
    constexpr int C = L.stored;
    const ptrdiff_t reach = (side + 2) / 4, groups = (ptrdiff_t{size.width} + 3) / 4,
                    most = (Row::length + reach) / L.used - reach, strips = (groups + most - 1) / most,
                    across = (groups + strips - 1) / strips, part = across + reach, all = part * L.used,
                    last = ptrdiff_t{size.height + side - 1} * depth - 1;
    const auto rowsOf = [=](ptrdiff_t bands) { return (size.height + bands - 1) / bands; };
    const auto workOf = [=](ptrdiff_t bands) { // rows before a band's first one take time, too
        return (bands * all - reach + lanes<T> - 1) / lanes<T> * ((rowsOf(bands) + 1) / 2 * 2 + side / 4);
    };
    ptrdiff_t bands = 1;
    for (ptrdiff_t k = 2; k <= size.height / 4 && k * all <= Row::length; ++k)
        if (workOf(k) < workOf(bands)) bands = k;
    const ptrdiff_t down = rowsOf(bands);
    const int covered = (side + 1) * depth;
    Row ring[30], medians[2];
    const Row *rows[30];
    for (ptrdiff_t left = 0; left < size.width; left += 4 * across) {
        const ptrdiff_t n = std::min(4 * across, size.width - left);
        ptrdiff_t dealt = 0;
        for (ptrdiff_t y = 0; y < down; y += 2) {
            for (; dealt < (y + side + 1) * depth; ++dealt)
                for (ptrdiff_t b = 0; b < bands; ++b) {
                    const T *const row = windows(std::min(b * down * depth + dealt, last)) + left * C;
                    fetchSoon(Rows{row, windows.step}(4), (n + side - 1) * C * ptrdiff_t{sizeof(T)});
                    deal<L>(row, n + side - 1, ring[dealt % covered], b * all, part);
                }
            for (int i = 0; i < covered; ++i) rows[i] = &ring[(y * depth + i) % covered];
            tiles(rows, bands * all - reach, medians);
            for (ptrdiff_t b = 0; b < bands; ++b)
                for (ptrdiff_t i = y; i < std::min({y + 2, down, size.height - b * down}); ++i)
                    collect<L>(medians[i - y], b * all, part, dst(b * down + i) + left * C, n);
        }
    }
}

} // namespace own
