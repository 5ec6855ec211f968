#include <algorithm>
#include <cmath>

#include "geometry/MapRegion.h"

using namespace own;

namespace {

/// Whether two products differ by more than their rounding.
bool differ(double a, double b, double difference)
{
    return std::abs(a) > 1e-200 ? std::abs(difference / a) > 1e-10 : std::abs(b) > 1e-10;
}

Status getTransform(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = checkQuad(region, quad, coeffs)) return bad;
    const Quad q = get((const Quad *)quad);
    const double top[] = {q[1][0] - q[0][0], q[1][1] - q[0][1]}, right[] = {q[2][0] - q[1][0], q[2][1] - q[1][1]},
                 bottom[] = {q[3][0] - q[2][0], q[3][1] - q[2][1]}, left[] = {q[0][0] - q[3][0], q[0][1] - q[3][1]};
    const double a = bottom[0] * top[1], b = top[0] * bottom[1], c = left[1] * right[0], d = left[0] * right[1];
    const bool parallel = !differ(a, b, a - b) && !differ(c, d, std::fma(left[1], right[0], -d));
    if (Status bad = notThin(region)) return bad;
    const double perColumn = 1.0 / (region.width - 1), perRow = 1.0 / (region.height - 1);
    double result[2][3];
    for (int i = 0; i < 2; ++i) {
        const double x = top[i] * perColumn, y = right[i] * perRow;
        result[i][0] = x, result[i][1] = y;
        result[i][2] = std::fma(-y, region.y, std::fma(-x, region.x, q[0][i]));
    }
    std::memcpy(coeffs, result, sizeof result);
    return failIf(!parallel, WarningNotParallelogram);
}

/// One axis of the source region for a tile that lies between `low` and `high` in the source. It has at least as many
/// pixels as a single one of the destination needs.
struct Extent {
    Extent(double low, double high, double unitLow, double unitHigh, s64 length)
    {
        const auto bounded = [](double v) { return s64(std::clamp(v, -0x1p40, 0x1p40)); };
        const s64 before = bounded(std::floor(low - 1e-7)), after = bounded(std::ceil(high + 1e-7)),
                  least = bounded(std::ceil(unitHigh + 1e-7)) - bounded(std::floor(unitLow - 1e-7)) + 1;
        first = std::max<s64>(0, before);
        count = std::min(after - first + 1, length - first);
        if (count <= 0) count = least;
        if (first + count > length) first = std::max<s64>(length - count, 0);
        if (count <= least) {
            if (first > 0 && least <= length && first >= length - least) first = length - least;
            else if (first > 0) first = std::max<s64>(first - (least - count), 0);
            count = std::min(least, length);
        }
        count = std::min(count, length - first);
    }
    s64 first, count;
};

Status getSrcRoi(ImageSize src, const double *coeffs, CoeffDirection direction, ImagePoint offset, ImageSize size,
                 ImageRect *region)
{
    if (Status bad = firstOf(notNull(coeffs), failIf(offset.x < 0 || offset.y < 0, StatusOffsetOutOfRange),
                             notEmpty(size), failIf(u32(direction) > 1, StatusBadWarpDirection)))
        return bad;
    double m[6];
    if (!invertAffine(coeffs, m)) return StatusDegenerateTransform;
    if (direction == CoeffsDstToSrc) std::copy_n(coeffs, 6, m);
    const auto reach = [&](Box box) { return Polygon(mapCorners(m, box, mapAffine)).bounds(); };
    const Box tile = reach(boxOf({offset.x, offset.y, size.width, size.height})), unit = reach({0, 0, 1, 1});
    const Extent x(tile.left, tile.right, unit.left, unit.right, src.width),
        y(tile.top, tile.bottom, unit.top, unit.bottom, src.height);
    if (x.count < 1 || y.count < 1) return StatusDegenerateTransform;
    *region = {s32(x.first), s32(y.first), s32(x.count), s32(y.count)};
    return StatusOk;
}

template <bool sizeFirst>
Status getSrcRoi(ImageSize src, const void *coeffs, CoeffDirection direction, ImagePoint offset, ImageSize size,
                 ImageRect *region)
{
    const Status tooLarge = failIf(std::max(size.width, size.height) > 0x1FFFFFF, StatusSizeOverflow);
    if (Status bad = sizeFirst ? firstOf(tooLarge, notNull(region)) : firstOf(notNull(region), tooLarge)) return bad;
    return getSrcRoi(src, (const double *)coeffs, direction, offset, size, region);
}

} // namespace

AXOI_EXPORT_L(axoiGetAffineBound, getBound<mapAffine>)
AXOI_EXPORT_L(axoiGetAffineQuad, getQuad<mapAffine>)
AXOI_EXPORT_L(axoiGetAffineSrcRoi, getSrcRoi<isLong>)
AXOI_EXPORT_L(axoiGetAffineTransform, getTransform)
