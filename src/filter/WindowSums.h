#pragma once

#include <algorithm>

#include "core/vec.h"

/// Sums of pixels times taps, for every window of an image or a volume.
namespace own {

/// A kernel of whole windows: rows of taps, in one plane after another, as they lie on the image.
template <class Tap>
struct Taps {
    using Sum = Tap;
    static constexpr int period = 1;
    Vec<Sum> operator()(ptrdiff_t tap, int) const { return all(first[tap]); }

    const Sum *first;
    int width, height;
};

/// The same with taps of their own for each of C channels: each tap is C vectors, whose lanes hold the taps of the
/// channels in turn.
template <class Tap, int C>
struct ChannelTaps {
    using Sum = Tap;
    static constexpr int period = C;
    Vec<Sum> operator()(ptrdiff_t tap, int vector) const { return load(first + (tap * C + vector % C) * lanes<Sum>); }

    const Sum *first;
    int width, height;
};

/// Windows that lie in several planes at once. The window of the element x of row y begins at element x of row y of
/// each plane, and its columns are `pixel` elements apart: fewer than 0 turn the kernel, together with negative steps.
template <class T>
struct Windows {
    const Rows<const T> *planes;
    int depth;
    ptrdiff_t pixel;
};

/// R rows of V vectors of sums. A `Side` stands for square kernels of that size. Each vector of pixels that is loaded
/// serves all rows whose windows hold it.
template <int R, int V, int Side, class Taps, class T>
[[gnu::always_inline]] inline void addTile(Vec<typename Taps::Sum> (&sums)[R][V], const Windows<T> &windows,
                                           ptrdiff_t x, ptrdiff_t y, const Taps &taps)
{
    using Sum = typename Taps::Sum;
    const ptrdiff_t width = Side ? Side : taps.width, height = Side ? Side : taps.height, pixel = windows.pixel;
    for (int z = 0; z < windows.depth; ++z) {
        const Rows<const T> plane = windows.planes[z];
        const ptrdiff_t first = z * width * height;
        const auto addRow = [&]<int Begin, int End>(std::integer_sequence<int, Begin, End>, ptrdiff_t row) {
            const T *p = plane(y + row) + x;
            const auto addColumn = [&](ptrdiff_t column) {
                Vec<Sum> pixels[V];
                for (int i = 0; i < V; ++i) pixels[i] = loadAs<Sum>(p + column * pixel + i * lanes<Sum>);
                for (int r = Begin; r < End; ++r)
                    for (int i = 0; i < V; ++i)
                        sums[r][i] = fma(pixels[i], taps(first + (row - r) * width + column, i), sums[r][i]);
            };
            if constexpr (Side) {
#pragma GCC unroll 8
                for (int column = 0; column < Side; ++column) addColumn(column);
            } else {
                for (ptrdiff_t column = 0; column < width; ++column) addColumn(column);
            }
        };
        [&]<int... I>(std::integer_sequence<int, I...>)
        {
            (addRow(std::integer_sequence<int, 0, I + 1>{}, I), ...);
#pragma GCC unroll 8
            for (ptrdiff_t row = R - 1; row < height; ++row) addRow(std::integer_sequence<int, 0, R>{}, row);
            (addRow(std::integer_sequence<int, I + 1, R>{}, height + I), ...);
        }
        (std::make_integer_sequence<int, R - 1>{});
    }
}

/// Sums of n elements in each of `height` rows, by tiles. The last ones overlap those before them.
template <int R, int V, int Side, class Taps, class T, class D, class F>
[[gnu::noinline]] void sumTiles(const Windows<T> &windows, const Taps &taps, Rows<D> to, ptrdiff_t n, ptrdiff_t height,
                                const F &write)
{
    constexpr ptrdiff_t across = V * lanes<typename Taps::Sum>;
    for (ptrdiff_t top = 0; top < height; top += R) {
        const ptrdiff_t y = std::min(top, height - R);
        for (ptrdiff_t left = 0; left < n; left += across) {
            const ptrdiff_t x = std::max<ptrdiff_t>(std::min(left, n - across), 0);
            Vec<typename Taps::Sum> sums[R][V]{};
            addTile<R, V, Side>(sums, windows, x, y, taps);
            for (int r = 0; r < R; ++r) {
                D *const d = to(y + r) + x;
                if (n >= across) {
                    write(d, sums[r]);
                } else {
                    D few[across];
                    write(few, sums[r]);
                    std::memcpy(d, few, std::size_t(n) * sizeof(D));
                }
            }
        }
    }
}

/// The elements that the sums of a row take at least: so many may be read from the beginning of any window's row on.
template <class Taps, class D>
inline constexpr int leastTile = std::max(lanes<D>, lanes<typename Taps::Sum>) * Taps::period;

/// Calls write(D *to, const Vec<Sum> (&sums)[V]) for the sums of n elements in each of `height` rows. `to` may lie
/// beside the destination, where a row ends; the sums are whole vectors of D.
template <class Taps, class T, class D, class F>
void windowSums(const Windows<T> &windows, const Taps &taps, Rows<D> to, ptrdiff_t n, ptrdiff_t height, const F &write)
{
    using Sum = typename Taps::Sum;
    constexpr int least = leastTile<Taps, D> / lanes<Sum>, wide = std::max(least, 4);
    if constexpr (Taps::period == 1 && least <= 4) {
        constexpr int R = least == 1 ? 4 : 2, V = least == 1 ? 2 : 4;
        if (n >= V * lanes<Sum> && height >= R && taps.width == taps.height && std::is_same_v<Sum, float>) {
            if (taps.width == 3) return sumTiles<R, V, 3>(windows, taps, to, n, height, write);
            if (taps.width == 5) return sumTiles<R, V, 5>(windows, taps, to, n, height, write);
        }
        if (n >= wide * lanes<Sum> && height >= 2 && taps.height >= 2)
            return sumTiles<2, wide, 0>(windows, taps, to, n, height, write);
    }
    sumTiles<1, least, 0>(windows, taps, to, n, height, write);
}

/// Keeps sums as they are.
struct StoreSums {
    template <class T, class Sums, int V>
    void operator()(T *to, const Sums (&sums)[V]) const
    {
        for (int i = 0; i < V; ++i) store(to + i * lanes<T>, sums[i]);
    }
};

} // namespace own
