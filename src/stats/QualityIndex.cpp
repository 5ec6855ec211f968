/*
 * Rates how alike two images are, channel by channel, from their means, their spread and how they
 * vary together. comparisons goes through both images once and gives a Comparison per used
 * channel, from which qualityIndex forms the quotient. Integers are summed exactly and corrected
 * at the end; floats are summed as differences from the first pixel.
 */
#include <limits>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/scratch.h"
#include "stats/Lanes.h"
#include "stats/Totals.h"

using namespace own;

namespace {

/// No buffer is used, but callers bring one of this size.
Status qualityIndexGetBufferSize(ElementType type, ChannelLayout layout, ImageSize size, s32 *bytes)
{
    // Bytes per column for the layouts with colours. 0 marks an unsupported type, which fails in
    // one channel too.
    const int ofColours = type == ElementType8u ? 27 : type == ElementType16u ? 30 : type == ElementType32f ? 24 : 0;
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), failIf(!ofColours, StatusBadElementType),
                             failIf(layout != LayoutC1 && layout != LayoutC3 && layout != LayoutAC4, StatusBadChannel)))
        return bad;
    // The height plays no part. For bytes, a width of 32 gives 32 * 27 + 64 = 928 in three
    // channels and 32 * 8 + 64 = 320 in one.
    return giveSize(roundedUp(size.width, 16) * (layout == LayoutC1 ? 8 : ofColours) + 64, bytes);
}

/// The means of a channel in two images, and the sums of the squares and products of what the values differ from them.
struct Comparison {
    double x, y, xx, yy, xy;
};

/// Keeps every bit where the values hardly differ: the sums are taken about whole numbers near the means, exactly, and
/// then moved by what these lack. Integers that wrap come back in the end.
Comparison comparison(s64 n, s64 x, s64 y, s64 xx, s64 yy, s64 xy)
{
    // For the values 1, 2 and 4, n = 3, the sum is 7 and the squares add up to 21. About the whole
    // mean 2 that is 21 - 14 - 14 + 12 = 5, and less 1 * 1 / 3 it is 4.67, the sum about the true
    // mean 7 / 3.
    const auto deviation = [n](s64 products, s64 a, s64 b) {
        const u64 meanA = u64(a / n), meanB = u64(b / n);
        const u64 about = u64(products) - meanA * u64(b) - meanB * u64(a) + u64(n) * meanA * meanB;
        return double(s64(about)) - double(a % n) * (double(b % n) / double(n));
    };
    return {double(x) / double(n), double(y) / double(n), deviation(xx, x, x), deviation(yy, y, y),
            deviation(xy, x, y)};
}

template <Layout L, class T>
std::array<Comparison, L.used> comparisons(ImageSize size, Rows<const T> first, Rows<const T> second)
{
    using Sum = SumTally<T, L>;
    using Product = ProductTally<T, L>;
    // The order must be that of the tallies and of the names bound below.
    const auto terms = [](auto x, auto y) { return std::tuple(x, y, Factors{x, x}, Factors{y, y}, Factors{x, y}); };
    const auto [x, y, xx, yy, xy] = totals<L, Sum, Sum, Product, Product, Product>(size, terms, first, second);
    std::array<Comparison, L.used> all;
    for (int c = 0; c < L.used; ++c)
        all[c] = comparison(s64{size.width} * size.height, s64(x[c]), s64(y[c]), s64(xx[c]), s64(yy[c]), s64(xy[c]));
    return all;
}

/// In double precision, less the first pixel.
template <Layout L>
std::array<Comparison, L.used> comparisons(ImageSize size, Rows<const float> first, Rows<const float> second)
{
    // A tile holds whole pixels, so lane i of it belongs to channel i % L.stored in each row.
    constexpr int vectors = L.stored == 3 ? 3 : 1, tile = 4 * vectors;
    struct Sums {
        Vec<double> x{}, y{}, xx{}, yy{}, xy{};
    } sums[vectors];
    // The first pixel of each image, repeated over a tile. Shifting all values by it leaves their
    // deviations as they are but keeps the sums small where values are close.
    float firstX[tile], firstY[tile];
    for (int i = 0; i < tile; ++i)
        firstX[i] = get(first.first + i % L.stored), firstY[i] = get(second.first + i % L.stored);

    const auto add = [&](int k, Vec4<float> a, Vec4<float> b) {
        const auto x = toDouble(a) - toDouble(loadLanes<4>(firstX + 4 * k)),
                   y = toDouble(b) - toDouble(loadLanes<4>(firstY + 4 * k));
        auto &s = sums[k];
        s.x += x, s.y += y, s.xx = fma(x, x, s.xx), s.yy = fma(y, y, s.yy), s.xy = fma(x, y, s.xy);
    };
    const ptrdiff_t n = ptrdiff_t{size.width} * L.stored, whole = n / tile * tile;
    for (s32 y = 0; y < size.height; ++y) {
        const float *p = first(y), *q = second(y);
        for (ptrdiff_t i = 0; i < whole; i += tile)
            for (int k = 0; k < vectors; ++k) add(k, loadLanes<4>(p + i + 4 * k), loadLanes<4>(q + i + 4 * k));
        if (whole == n) continue;
        float restX[tile], restY[tile]; // then the first pixel, which adds nothing
        // The first pixels must go in before the rest of the row covers the front. With three
        // channels and a width of 5, n - whole = 3 elements are real and 9 are filling.
        std::memcpy(restX, firstX, sizeof restX), std::memcpy(restY, firstY, sizeof restY);
        std::memcpy(restX, p + whole, std::size_t(n - whole) * sizeof(float));
        std::memcpy(restY, q + whole, std::size_t(n - whole) * sizeof(float));
        for (int k = 0; k < vectors; ++k) add(k, loadLanes<4>(restX + 4 * k), loadLanes<4>(restY + 4 * k));
    }

    std::array<Comparison, L.used> all;
    const double share = 1 / (double(size.width) * size.height);
    for (int c = 0; c < L.used; ++c) {
        Comparison s{};
        // Channel 1 of three is in elements 1, 4, 7 and 10, that is lane 1 of sums[0], lanes 0 and
        // 3 of sums[1] and lane 2 of sums[2].
        for (int i = c; i < tile; i += L.stored) {
            const auto &from = sums[i / 4];
            const int j = i % 4;
            s.x += from.x[j], s.y += from.y[j], s.xx += from.xx[j], s.yy += from.yy[j], s.xy += from.xy[j];
        }
        // The values 10, 12 and 14 leave 0, 2 and 4: the mean is 10 + 6 / 3 = 12, and the squares
        // come to 20 - 36 / 3 = 8.
        all[c] = {firstX[c] + s.x * share, firstY[c] + s.y * share, s.xx - s.x * s.x * share, s.yy - s.y * s.y * share,
                  s.xy - s.x * s.y * share};
    }
    return all;
}

template <Layout L, class T>
Status qualityIndex(const T *src1, s32 src1Step, const T *src2, s32 src2Step, ImageSize size, float *quality,
                    u8 *buffer)
{
    if (Status bad = firstOf(notNull(src1, src2, quality, buffer), notEmpty(size), positive(src1Step, src2Step)))
        return bad;
    Status status = StatusOk;
    // Floats take the overload for Rows<const float>, the more specialized one.
    const auto all = comparisons<L>(size, Rows{src1, src1Step}, Rows{src2, src2Step});
    for (int c = 0; c < L.used; ++c) {
        const auto [x, y, xx, yy, xy] = all[c];
        // The sums aren't divided by the number of pixels, which would cancel in the quotient but
        // not in the limit below. Equal images give 4 / (2 * 2) = 1.
        const double divisor = (xx + yy) * (x * x + y * y);
        // Two flat images have a divisor of 0. A NaN fails the comparison too and ends in the same
        // branch, while the other channels keep their values.
        if (divisor >= 0x1p-23) put(quality + c, float(4 * xy * x * y / divisor));
        else put(quality + c, -std::numeric_limits<float>::quiet_NaN()), status = StatusQualityUndefined;
    }
    return status;
}

} // namespace

// AC4 reads pixels of four channels but writes L.used results.
AXOI_EXPORT(axoiQualityIndexGetBufferSize, qualityIndexGetBufferSize)
AXOI_EXPORT(axoiQualityIndex_16u32f_AC4R, qualityIndex<AC4>)
AXOI_EXPORT(axoiQualityIndex_16u32f_C1R, qualityIndex<C1>)
AXOI_EXPORT(axoiQualityIndex_16u32f_C3R, qualityIndex<C3>)
AXOI_EXPORT(axoiQualityIndex_32f_AC4R, qualityIndex<AC4>)
AXOI_EXPORT(axoiQualityIndex_32f_C1R, qualityIndex<C1>)
AXOI_EXPORT(axoiQualityIndex_32f_C3R, qualityIndex<C3>)
AXOI_EXPORT(axoiQualityIndex_8u32f_AC4R, qualityIndex<AC4>)
AXOI_EXPORT(axoiQualityIndex_8u32f_C1R, qualityIndex<C1>)
AXOI_EXPORT(axoiQualityIndex_8u32f_C3R, qualityIndex<C3>)
