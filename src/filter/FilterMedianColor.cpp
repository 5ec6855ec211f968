#include <algorithm>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/vec.h"

namespace own {

namespace {

/// The pixel of each window that differs least from all others: the sum of its distances is the smallest, where a
/// distance is the sum of the channels' differences. Sums are exact for integers.
///
/// Each distance serves all windows that hold both pixels. A row that enters the windows of a strip is compared with
/// itself and with those above it that it shares a window with.
template <int N, class T>
class VectorMedian {
    using S = std::conditional_t<sizeof(T) == 1, s16, float>;
    static constexpr int v = lanes<S>, cells = N * N, vectors = 4, reach = N - 1;

public:
    static constexpr ptrdiff_t width = vectors * v; // of a strip

    /// For n columns; the first window begins at windows(0).
    void run(Rows<const T> windows, ptrdiff_t n, ptrdiff_t height, Rows<T> dst, int pixel)
    {
        for (ptrdiff_t y = 0; y < height + reach; ++y) {
            enter(windows(y), n + reach, pixel, y);
            if (y < reach) continue;
            choose(y);
            T *const to = dst(y - reach);
            for (ptrdiff_t x = 0; x < n; ++x) {
                const int cell = int(chosen[x]);
                std::memcpy(to + x * pixel, windows(y - reach + cell / N) + (x + cell % N) * pixel, 3 * sizeof(T));
            }
        }
    }

private:
    static constexpr int line = int(width) + 2 * reach + v;

    void enter(const T *row, ptrdiff_t n, int pixel, ptrdiff_t y)
    {
        auto &now = planes[y % N];
        for (int c = 0; c < 3; ++c)
            for (ptrdiff_t x = 0; x < n; ++x) now[c][reach + x] = S(get(row + x * pixel + c));
        for (int up = 0; up <= std::min<ptrdiff_t>(reach, y); ++up)
            for (int along = up ? -reach : 1; along <= reach; ++along) {
                const auto &other = planes[(y - up) % N];
                S *const to = distances[y % N][up][reach + along];
                for (ptrdiff_t x = 0; x < width + reach; x += v) {
                    Vec<S> sum{};
#pragma GCC unroll 3
                    for (int c = 0; c < 3; ++c) {
                        const Vec<S> p = load(now[c] + reach + x), q = load(other[c] + reach + x + along);
                        sum += max(p - q, q - p);
                    }
                    store(to + x, sum);
                }
            }
    }

    /// In the windows that end with row y.
    void choose(ptrdiff_t y)
    {
        Vec<S> least[vectors], cell[vectors]{}; // the first one, unless another is less
        for (int a = 0; a < cells; ++a) {
            Vec<S> sums[vectors]{};
            for (int b = 0; b < cells; ++b) {
                if (a == b) continue;
                // From the lower one of the two, or the left one.
                const int first = std::max(a, b), second = std::min(a, b), down = first / N, up = down - second / N;
                const bool sameRow = up == 0;
                const int from = (sameRow ? second : first) % N, to = (sameRow ? first : second) % N;
                const S *const d = distances[(y - reach + down) % N][up][reach + to - from] + from;
#pragma GCC unroll 4
                for (int i = 0; i < vectors; ++i) sums[i] += load(d + i * v);
            }
#pragma GCC unroll 4
            for (int i = 0; i < vectors; ++i) {
                if (a == 0) least[i] = sums[i];
                const auto isLess = sums[i] < least[i];
                cell[i] = isLess ? all(S(a)) : cell[i];
                least[i] = isLess ? sums[i] : least[i];
            }
        }
        for (int i = 0; i < vectors; ++i) store(chosen + i * v, cell[i]);
    }

    S planes[N][3][line]{}, chosen[width];
    S distances[N][N][2 * N - 1][line]; // of each row: from those above, and from that far along
};

template <Layout L, class T>
Status filterColour(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, MaskShape mask)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             failIf(mask != MaskShape3x3 && mask != MaskShape5x5, StatusBadMask)))
        return bad;
    const auto run = [&]<int N>(std::integral_constant<int, N>) {
        const Rows from{src, srcStep};
        VectorMedian<N, T> medians;
        for (ptrdiff_t x = 0; x < size.width; x += medians.width)
            medians.run({from(-(N / 2)) + (x - N / 2) * L.stored, srcStep}, std::min(medians.width, size.width - x),
                        size.height, {dst + x * L.stored, dstStep}, L.stored);
    };
    if (mask == MaskShape3x3) run(std::integral_constant<int, 3>{});
    else run(std::integral_constant<int, 5>{});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterMedianColor_16s_AC4R, filterColour<AC4>)
AXOI_EXPORT(axoiFilterMedianColor_16s_C3R, filterColour<C3>)
AXOI_EXPORT(axoiFilterMedianColor_32f_AC4R, filterColour<AC4>)
AXOI_EXPORT(axoiFilterMedianColor_32f_C3R, filterColour<C3>)
AXOI_EXPORT(axoiFilterMedianColor_8u_AC4R, filterColour<AC4>)
AXOI_EXPORT(axoiFilterMedianColor_8u_C3R, filterColour<C3>)

} // namespace own
