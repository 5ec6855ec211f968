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
    const int w = mask.width, h = mask.height;
    return (w == h && w <= 15) || (std::min(w, h) == 1 && std::max(w, h) <= 5);
}

/// Covers a part with medians that come in blocks of one row or two.
template <Layout L, class Medians, class T>
void medianBlocks(Rows<const T> windows, ImageRect part, Rows<T> dst)
{
    constexpr int C = L.stored, side = Medians::side, together = Medians::together;
    const ptrdiff_t n = ptrdiff_t{part.width} * C - (C - L.used), all = (ptrdiff_t{part.width} + side - 1) * C;
    const Rows<T> to{dst(part.y) + part.x * C, dst.step};
    Medians medians;
    for (ptrdiff_t y = 0; y < part.height; y += together) {
        const T *rows[side + together - 1]; // the last one again, where a row of results is missing
        for (int i = 0; i < side + together - 1; ++i)
            rows[i] = windows(std::min<ptrdiff_t>(y + i, part.height + side - 2));
        for (ptrdiff_t x = 0; x < n; x += medians.block) {
            const ptrdiff_t some = std::min(n - x, medians.block);
            medians.prepare(rows, x, some, all);
            for (ptrdiff_t i = 0; i < some; i += lanes<T>) {
                const auto results = medians.next(i);
                __builtin_prefetch(windows(y + side - 1 + together) + x + i);
                each<together>([&](int row) {
                    if (y + row < part.height) storeSome<L>(to(y + row) + x + i, some - i, results[row]);
                });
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
    if (w == 3 && h == 3) return medianBlocks<L, SquareMedians<3, C, T>>(windows, part, dst);
    using MediansOf25 = std::conditional_t<std::is_integral_v<T>, PairsOf25<C, T>, SquareMedians<5, C, T>>;
    if (w == 5 && h == 5) return medianBlocks<L, MediansOf25>(windows, part, dst);
    if constexpr (sizeof(T) < 8)
        if (const auto tiles = w == h ? medianTiles<KeyOf<T>>(w, 1) : nullptr)
            return medianByTiles<L, T>(tiles, w, 1, windows, size, to);
    for (int c = 0; c < L.used; ++c)
        largeMedian<T>({{windows(0) + c, windows.step}, {to(0) + c, to.step}, part.width, part.height, C, mask},
                       counts);
}

} // namespace own
