#include <algorithm>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/memory.h"
#include "core/walk.h"

using namespace own;

namespace {

/// The pixel of each window that differs least from all others: the sum of its distances is the smallest, where a
/// distance is the sum of the channels' differences. Sums are exact for integers.
///
/// A pixel has a sum for each of the N x N places that it takes in the windows that hold it. When a row enters, its
/// distances from itself and the rows above are added up along the windows' rows, for both rows of each pair. That
/// completes the sums in all windows that end with the new row.
template <int N, class T>
class VectorMedian {
    using S = std::conditional_t<sizeof(T) == 1, s16, float>;
    using V = Vec<S>;
    static constexpr int v = lanes<S>, reach = N - 1, vectors = N == 3 ? 16 : 4;
    static constexpr int planes = sizeof(T) == 1 ? 2 : 3; // of bytes, the first holds two channels
    using Line = S[(vectors + 2) * v];                    // column x is at v + x

public:
    static constexpr ptrdiff_t width = vectors * v - reach; // of a strip

    /// For n columns; the first window begins at windows(0).
    void run(Rows<const T> windows, ptrdiff_t n, ptrdiff_t height, Rows<T> dst, int pixel)
    {
        for (ptrdiff_t y = 0; y < height + reach; ++y) {
            fetchSoon(windows(y + 4), (n + reach) * pixel * ptrdiff_t{sizeof(T)});
            split(windows(y), n + reach, pixel, colours[y % N]);
            const int above = int(std::min<ptrdiff_t>(reach, y));
            addAbove(y, above, n + reach);
            for (int up = 1; up <= above; ++up) addBelow((y - up) % N, up, n + reach);
            if (y >= reach) choose(y - reach, n, dst(y - reach), pixel);
        }
    }

private:
    /// n pixels into planes.
    static void split(const T *row, ptrdiff_t n, int pixel, Line *to)
    {
        if constexpr (planes == 2) {
            u8 order[32], rest[4 * v + 8];
            for (int i = 0; i < 32; ++i)
                order[i] = u8(i % 8 / 2 * pixel + (i % 16 < 8 ? i % 2 : i % 2 ? 128 : 2)); // 128 gives 0
            for (ptrdiff_t x = 0; x < n; x += v, row += v * pixel) {
                const u8 *s = row;
                if (n - x < v + 2) s = rest, std::memcpy(rest, row, std::size_t((n - x) * pixel + 3 - pixel));
                const auto four = [&](int i) { // in each half
                    return (__m256i)shuffle(halves(s + i * pixel, s + (i + 8) * pixel), load(order));
                };
                const __m256i a = four(0), b = four(4);
                store(to[0] + v + x, (V)_mm256_unpacklo_epi64(a, b));
                store(to[1] + v + x, (V)_mm256_unpackhi_epi64(a, b));
            }
        } else {
            for (ptrdiff_t x = 0; x < n; ++x)
                for (int c = 0; c < 3; ++c) to[c][v + x] = S(get(row + x * pixel + c));
        }
    }

    [[gnu::always_inline]] static V distance(const V *p, const V *q)
    {
        if constexpr (planes == 2) {
            const auto a = (Vec<u8>)p[0], b = (Vec<u8>)q[0];
            return dotPairs(max(a, b) - min(a, b), all(s8{1})) + (V)_mm256_abs_epi16((__m256i)(p[1] - q[1]));
        } else {
            const auto magnitude = [](V a) { return (V)((Vec<s32>)a & 0x7FFFFFFF); };
            return magnitude(p[0] - q[0]) + magnitude(p[1] - q[1]) + magnitude(p[2] - q[2]);
        }
    }

    /// Adds a pixel's distances from those of one row, for each column that it may have in a window.
    template <class F>
    [[gnu::always_inline]] static void addRow(V *sums, F distance)
    {
        V left = distance(0), right = distance(1);
        sums[0] += left;
#pragma GCC unroll 8
        for (int i = 1; i < N; ++i) {
            left += distance(-i), sums[i] += left;
            if (i > 1) right += distance(i);
            sums[reach - i] += right;
        }
    }
    /// For row y, with its own pixels and those of so many rows above it.
    void addAbove(ptrdiff_t y, int above, ptrdiff_t n)
    {
        const Line *others[N];
        for (int up = 0; up <= above; ++up) others[up] = colours[(y - up) % N];
        for (ptrdiff_t x = v; x < v + n; x += v) {
            V own[planes], sum[N]{};
#pragma GCC unroll 8
            for (int c = 0; c < planes; ++c) own[c] = load(others[0][c] + x);
            for (int up = 0; up <= above; ++up) {
                const Line *const other = others[up];
                addRow(sum, [&](int along) {
                    V p[planes];
#pragma GCC unroll 8
                    for (int c = 0; c < planes; ++c) p[c] = load(other[c] + x + along);
                    const V d = distance(own, p);
                    store(distances[up][reach + along] + x, d);
                    return d;
                });
#pragma GCC unroll 8
                for (int i = 0; i < N; ++i) store(sums[y % N][up][i] + x, sum[i]);
            }
        }
    }
    /// For a row that is so far above the new one, with that one's pixels.
    void addBelow(ptrdiff_t row, int up, ptrdiff_t n)
    {
        for (ptrdiff_t x = v; x < v + n; x += v) {
            V sum[N]{};
#pragma GCC unroll 8
            for (int i = 0; i < N; ++i) sum[i] = up > 1 ? load(below[row][i] + x) : V{};
            addRow(sum, [&](int along) { return load(distances[up][reach - along] + x + along); });
#pragma GCC unroll 8
            for (int i = 0; i < N; ++i) {
                S *const complete = sums[row][reach - up][i] + x;
                store(below[row][i] + x, sum[i]), store(complete, load(complete) + sum[i]);
            }
        }
    }

    /// In the windows that begin with row y.
    void choose(ptrdiff_t y, ptrdiff_t n, T *to, int pixel) const
    {
        for (ptrdiff_t x = 0; x < n; x += v) {
            V least = load(sums[y % N][0][0] + v + x), best[planes]; // the first one, unless another is less
#pragma GCC unroll 8
            for (int c = 0; c < planes; ++c) best[c] = load(colours[y % N][c] + v + x);
            for (int row = 0; row < N; ++row)
#pragma GCC unroll 8
                for (int i = 0; i < N; ++i) {
                    const ptrdiff_t ring = (y + row) % N, at = v + x + i;
                    const V sum = load(sums[ring][row][i] + at);
                    const auto isLess = sum < least;
                    least = min(sum, least);
#pragma GCC unroll 8
                    for (int c = 0; c < planes; ++c) best[c] = isLess ? load(colours[ring][c] + at) : best[c];
                }
            if constexpr (planes == 2)
                if (n - x >= v + 2) { // as far as stores reach
                    storeBytes(best[0], best[1], to, pixel), to += v * pixel;
                    continue;
                }
            S results[planes][v];
            for (int c = 0; c < planes; ++c) store(results[c], best[c]);
            for (ptrdiff_t i = 0; i < std::min<ptrdiff_t>(v, n - x); ++i, to += pixel)
                if constexpr (planes == 2) put((s16 *)to, results[0][i]), to[2] = u8(results[1][i]);
                else
                    for (int c = 0; c < 3; ++c) put(to + c, T(results[c][i]));
        }
    }

    /// 16 pixels; those of three channels write 4 bytes more.
    static void storeBytes(V twoChannels, V third, u8 *to, int pixel)
    {
        const auto [low, high] = interleaved<s32>(twoChannels, third);
        const auto a = (__m256i)low, b = (__m256i)high;
        const Vec<u8> parts[] = {(Vec<u8>)_mm256_permute2x128_si256(a, b, 0x20),
                                 (Vec<u8>)_mm256_permute2x128_si256(a, b, 0x31)};
        for (const Vec<u8> part : parts) {
            if (pixel == 4) store(to, withAlpha<AC4>(part, load(to)));
            else storeThrees(to, part);
            to += 8 * pixel;
        }
    }

    alignas(32) Line colours[N][planes]{};
    Line distances[N][2 * N - 1]{}; // of the new row, from those so far above and pixels so far along
    Line sums[N][N][N]{};           // for each row of pixels, by their row and column in the window
    Line below[N][N]{};             // what the rows below have added to these
};

template <Layout L, class T>
Status filterColour(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, MaskShape mask)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             failIf(mask != MaskShape3x3 && mask != MaskShape5x5, StatusBadMask)))
        return bad;
    withOneOf<3, 5>(mask == MaskShape3x3 ? 3 : 5, [&]<int N>(std::integral_constant<int, N>) {
        const Rows from{src, srcStep};
        VectorMedian<N, T> medians;
        for (ptrdiff_t x = 0; x < size.width; x += medians.width)
            medians.run({from(-(N / 2)) + (x - N / 2) * L.stored, srcStep}, std::min(medians.width, size.width - x),
                        size.height, {dst + x * L.stored, dstStep}, L.stored);
    });
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterMedianColor_16s_AC4R, filterColour<AC4>)
AXOI_EXPORT(axoiFilterMedianColor_16s_C3R, filterColour<C3>)
AXOI_EXPORT(axoiFilterMedianColor_32f_AC4R, filterColour<AC4>)
AXOI_EXPORT(axoiFilterMedianColor_32f_C3R, filterColour<C3>)
AXOI_EXPORT(axoiFilterMedianColor_8u_AC4R, filterColour<AC4>)
AXOI_EXPORT(axoiFilterMedianColor_8u_C3R, filterColour<C3>)
