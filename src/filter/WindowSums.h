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

/// The same with taps of their own for each of C channels: each tap is `period` vectors, whose lanes hold the taps of
/// the channels in turn.
template <class Tap, int C>
struct ChannelTaps {
    using Sum = Tap;
    static constexpr int period = C == 3 ? 3 : 1;
    Vec<Sum> operator()(ptrdiff_t tap, int vector) const
    {
        return load(first + (tap * period + vector % period) * lanes<Sum>);
    }

    const Sum *first;
    int width, height;
};

/// Windows that lie in several planes at once. The window of the element x of row y begins at element x of row y of
/// each plane, and its columns are `pixel` elements apart: fewer than 0 turn the kernel, together with negative steps.
template <class T>
struct Windows {
    Rows<const T> plane(int z) const
    {
        const auto at = (const char *)first->first;
        return {(const T *)(origins ? at + ((const char *)origins[z] - (const char *)origins[0]) : at + z * planeStep),
                first->step};
    }

    const Rows<const T> *first; // plane
    int depth;
    ptrdiff_t pixel;
    ptrdiff_t planeStep = 0;           // bytes
    const T *const *origins = nullptr; // of planes that lie anywhere
};

/// R rows of V vectors of sums. Each vector of pixels that is loaded serves all rows whose windows hold it.
template <int R, int V, class Taps, class T>
[[gnu::always_inline]] inline void addTile(Vec<typename Taps::Sum> (&sums)[R][V], const Windows<T> &windows,
                                           ptrdiff_t x, ptrdiff_t y, const Taps &taps)
{
    using Sum = typename Taps::Sum;
    constexpr int period = Taps::period;
    const ptrdiff_t width = taps.width, height = taps.height, pixel = windows.pixel;
    for (int z = 0; z < windows.depth; ++z) {
        const Rows<const T> plane = windows.plane(z);
        const ptrdiff_t first = z * width * height;
        const auto addRow = [&]<int Begin, int End>(std::integer_sequence<int, Begin, End>, ptrdiff_t row)
            __attribute__((always_inline))
        {
            const T *p = plane(y + row) + x;
            for (ptrdiff_t column = 0; column < width; ++column)
                for (int k = 0; k < period; ++k) { // vectors that are `period` apart share their taps
                    Vec<Sum> pixels[V];
                    for (int i = k; i < V; i += period)
                        pixels[i] = held(loadAs<Sum>(p + column * pixel + i * lanes<Sum>));
                    for (int r = Begin; r < End; ++r) {
                        const Vec<Sum> tap = held(taps(first + (row - r) * width + column, k));
                        for (int i = k; i < V; i += period) sums[r][i] = fma(pixels[i], tap, sums[r][i]);
                    }
                }
        };
        [&]<int... I>(std::integer_sequence<int, I...>) __attribute__((always_inline))
        {
            (addRow(std::integer_sequence<int, 0, I + 1>{}, I), ...);
            for (ptrdiff_t row = R - 1; row < height; ++row) addRow(std::integer_sequence<int, 0, R>{}, row);
            (addRow(std::integer_sequence<int, I + 1, R>{}, height + I), ...);
        }
        (std::make_integer_sequence<int, R - 1>{});
    }
}

/// Calls add(sums, x, y) for tiles of n elements in each of `height` rows. The last ones overlap those before them.
template <int R, int V, class Sum, class D, class Add, class F>
[[gnu::always_inline]] inline void inSums(Rows<D> to, ptrdiff_t n, ptrdiff_t height, const Add &add, const F &write)
{
    constexpr ptrdiff_t across = V * lanes<Sum>;
    for (ptrdiff_t top = 0; top < height; top += R) {
        const ptrdiff_t y = std::min(top, height - R);
        for (ptrdiff_t left = 0; left < n; left += across) {
            const ptrdiff_t x = std::max<ptrdiff_t>(std::min(left, n - across), 0);
            Vec<Sum> sums[R][V]{};
            add(sums, x, y);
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

template <int R, int V, class Taps, class T, class D, class F>
[[gnu::noinline]] void sumTiles(Windows<T> windows, Taps taps, Rows<D> to, ptrdiff_t n, ptrdiff_t height, F write)
{
    using Sum = typename Taps::Sum;
    inSums<R, V, Sum>(
        to, n, height,
        [&](Vec<Sum>(&sums)[R][V], ptrdiff_t x, ptrdiff_t y) { addTile<R, V>(sums, windows, x, y, taps); }, write);
}
/// The same for a plain kernel of 3 x 3, whose taps stay in registers.
template <int V, class Taps, class T, class D, class F>
[[gnu::noinline]] void sumNine(Windows<T> windows, Taps taps, Rows<D> to, ptrdiff_t n, ptrdiff_t height, F write)
{
    using Sum = typename Taps::Sum;
    Vec<Sum> nine[9];
    for (int i = 0; i < 9; ++i) nine[i] = taps(i, 0);
    const Rows<const T> rows = windows.plane(0);
    const ptrdiff_t pixel = windows.pixel;
    const auto add = [&](Vec<Sum>(&sums)[2][V], ptrdiff_t x, ptrdiff_t y) {
        const T *const p[] = {rows(y) + x, rows(y + 1) + x, rows(y + 2) + x, rows(y + 3) + x};
        for (int i = 0; i < V; ++i)
            for (int column = 0; column < 3; ++column)
                for (int row = 0; row < 4; ++row) {
                    const Vec<Sum> pixels = held(loadAs<Sum>(p[row] + column * pixel + i * lanes<Sum>));
                    if (row < 3) sums[0][i] = fma(pixels, nine[row * 3 + column], sums[0][i]);
                    if (row > 0) sums[1][i] = fma(pixels, nine[row * 3 - 3 + column], sums[1][i]);
                }
    };
    inSums<2, V, Sum>(to, n, height, add, write);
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
    constexpr int least = leastTile<Taps, D> / lanes<Sum>;
    if constexpr (Taps::period == 1 && least <= 4) {
        const auto wide = [=](int V) { return n >= V * lanes<Sum> || V == least; }; // else only the least tile serves
        if constexpr (std::is_same_v<Sum, float>)
            if (height >= 2 && taps.width == 3 && taps.height == 3 && windows.depth == 1)
                return sumNine<least>(windows, taps, to, n, height, write);
        constexpr int R = least == 1 ? 4 : 2, V = least == 1 ? 3 : 4; // as many as there are registers for
        if (wide(V) && height >= R && taps.height >= R - 1) return sumTiles<R, V>(windows, taps, to, n, height, write);
        if (wide(4)) return sumTiles<1, 4>(windows, taps, to, n, height, write);
    } else if constexpr (least == 3) {
        if (n >= 6 * lanes<Sum> && height >= 2) return sumTiles<2, 6>(windows, taps, to, n, height, write);
    }
    sumTiles<1, least>(windows, taps, to, n, height, write);
}

// ---- Kernels whose sums take less work ----

/// A kernel that is a column times a row: the windows' rows are added up first, then what that gives along the row.
struct FactoredTaps {
    /// Whether they serve such a part of an image.
    bool serve(ptrdiff_t n, ptrdiff_t pixel) const { return n >= 32 && (width - 1) * pixel <= 512; }

    const float *column, *row;
    int width, height;
};
/// Finds the column and the row, which lies behind it, or returns false. With `whole`, their sums have to be exact.
bool factor(const Taps<float> &, float *factors, bool whole);

template <class T, class D, class F>
[[gnu::noinline]] void windowSums(const Windows<T> &windows, const FactoredTaps &taps, Rows<D> to, ptrdiff_t n,
                                  ptrdiff_t height, const F &write)
{
    constexpr ptrdiff_t piece = 1024, tile = 32;
    alignas(32) float columns[piece + 512];
    const auto each = [](ptrdiff_t length, auto f) { // the last tile overlaps the one before it
        for (ptrdiff_t x = 0; x < length; x += tile) f(std::min(x, length - tile));
    };
    const auto add = [](Vec<float>(&sums)[4], auto *p, float tap) {
        const Vec<float> t = all(tap);
        for (int i = 0; i < 4; ++i) sums[i] = fma(loadAs<float>(p + 8 * i), t, sums[i]);
    };
    for (ptrdiff_t y = 0; y < height; ++y)
        for (ptrdiff_t left = 0; left < n; left += piece) {
            const ptrdiff_t length = std::clamp(n - left, tile, piece), begin = std::min(left, n - length);
            each(length + (taps.width - 1) * windows.pixel, [&](ptrdiff_t x) {
                Vec<float> sums[4]{};
                for (int i = 0; i < taps.height; ++i) add(sums, windows.plane(0)(y + i) + begin + x, taps.column[i]);
                for (int i = 0; i < 4; ++i) store(columns + x + 8 * i, sums[i]);
            });
            each(length, [&](ptrdiff_t x) {
                Vec<float> sums[4]{};
                for (int j = 0; j < taps.width; ++j) add(sums, columns + x + j * windows.pixel, taps.row[j]);
                write(to(y) + begin + x, sums);
            });
        }
}

/// A kernel for bytes whose taps are small multiples of one unit. Two rows of results share the bytes of each two rows
/// of pixels; `pairs` has the taps of both rows for the first result, then for the second, column after column.
struct FewBitTaps {
    static bool serve(ptrdiff_t n, ptrdiff_t height) { return n >= 32 && height >= 2; }

    const s16 *pairs;
    float unit;
    int width, height;
};
/// Fills `pairs`, 2 * width * (height / 2 + 1) of them, and returns the unit, or 0 where there is none.
float findUnit(const Taps<float> &, s16 *pairs);

template <class D, class F>
[[gnu::noinline]] void windowSums(const Windows<u8> &windows, const FewBitTaps &taps, Rows<D> to, ptrdiff_t n,
                                  ptrdiff_t height, const F &write)
{
    const Rows<const u8> plane = windows.plane(0);
    for (ptrdiff_t top = 0; top < height; top += 2) {
        const ptrdiff_t y = std::min(top, height - 2);
        for (ptrdiff_t left = 0; left < n; left += 32) {
            const ptrdiff_t x = std::min(left, n - 32);
            Vec<s16> first[2]{}, second[2]{};
            const s16 *pair = taps.pairs;
            for (ptrdiff_t row = 0; row <= taps.height; row += 2) {
                const u8 *p = plane(y + row) + x, *q = plane(y + std::min<ptrdiff_t>(row + 1, taps.height)) + x;
                for (int j = 0; j < taps.width; ++j, p += windows.pixel, q += windows.pixel, pair += 2) {
                    const auto a = (__m256i)load(p), b = (__m256i)load(q);
                    const auto low = (Vec<u8>)_mm256_unpacklo_epi8(a, b), high = (Vec<u8>)_mm256_unpackhi_epi8(a, b);
                    const auto one = (Vec<s8>)all(pair[0]), two = (Vec<s8>)all(pair[1]);
                    first[0] += dotPairs(low, one), first[1] += dotPairs(high, one);
                    second[0] += dotPairs(low, two), second[1] += dotPairs(high, two);
                }
            }
            const auto finish = [&](ptrdiff_t row, const Vec<s16>(&sums)[2]) {
                const auto part = [&](__m128i words) {
                    return toFloat((Vec<s32>)_mm256_cvtepi16_epi32(words)) * taps.unit;
                };
                const auto a = (__m256i)sums[0], b = (__m256i)sums[1];
                const Vec<float> parts[4] = {part(_mm256_castsi256_si128(a)), part(_mm256_castsi256_si128(b)),
                                             part(_mm256_extracti128_si256(a, 1)),
                                             part(_mm256_extracti128_si256(b, 1))};
                write(to(row) + x, parts);
            };
            finish(y, first);
            finish(y + 1, second);
        }
    }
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
