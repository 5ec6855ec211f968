#include <algorithm>
#include <cmath>

#include "axoi/geometry.h"
#include "core/checks.h"
#include "core/export.h"
#include "geometry/Quad.h"

using namespace own;

namespace {

// ---- Where maps take the corners of a region ----

Status checkRegion(ImageRect r) { return failIf(r.x < 0 || r.y < 0 || r.width < 1 || r.height < 1, StatusBadSize); }

/// What is no convex quadrangle is written all the same.
template <Point map(const double *, Point)>
Status getQuad(ImageRect region, void *quad, const void *coeffs)
{
    if (Status bad = firstOf(notNull(quad, coeffs), checkRegion(region))) return bad;
    const Quad result = mapCorners((const double *)coeffs, boxOf(region), map);
    put((Quad *)quad, result);
    return failIf(!isConvex(result), StatusDegenerateTransform);
}

template <Point map(const double *, Point)>
Status getBound(ImageRect region, void *bound, const void *coeffs)
{
    Quad quad;
    const Status status = bound ? getQuad<map>(region, &quad, coeffs) : StatusNullPointer;
    if (!status || status == StatusDegenerateTransform) put((Box *)bound, Polygon(quad).bounds());
    return status;
}

// ---- The map of a region to a quadrangle ----

Status checkQuad(ImageRect region, const void *quad, const void *coeffs)
{
    if (Status bad = firstOf(notNull(quad, coeffs), checkRegion(region))) return bad;
    return firstOf(failIf(!isConvex(get((const Quad *)quad)), StatusDegenerateQuad),
                   failIf(region.width < 2 || region.height < 2, StatusThinRect));
}

/// Whether two products differ by more than their rounding.
bool differ(double a, double b, double difference)
{
    return std::abs(a) > 1e-200 ? std::abs(difference / a) > 1e-10 : std::abs(b) > 1e-10;
}

Status getAffine(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = checkQuad(region, quad, coeffs)) return bad;
    const Quad q = get((const Quad *)quad);
    const double top[] = {q[1][0] - q[0][0], q[1][1] - q[0][1]}, right[] = {q[2][0] - q[1][0], q[2][1] - q[1][1]},
                 bottom[] = {q[3][0] - q[2][0], q[3][1] - q[2][1]}, left[] = {q[0][0] - q[3][0], q[0][1] - q[3][1]};
    const double a = bottom[0] * top[1], b = top[0] * bottom[1], c = left[1] * right[0], d = left[0] * right[1];
    const bool parallel = !differ(a, b, a - b) && !differ(c, d, std::fma(left[1], right[0], -d));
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

Status getBilinear(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = checkQuad(region, quad, coeffs)) return bad;
    put((std::array<double, 8> *)coeffs, boxToQuad(boxOf(region), get((const Quad *)quad)));
    return StatusOk;
}

Status getPerspective(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = checkQuad(region, quad, coeffs)) return bad;
    const Matrix m = squareTo(get((const Quad *)quad));
    const double perColumn = 1.0 / (region.width - 1), perRow = 1.0 / (region.height - 1);
    Matrix result;
    for (int i = 0; i < 9; i += 3) {
        result[i] = m[i] * perColumn, result[i + 1] = m[i + 1] * perRow;
        result[i + 2] = m[i + 2] - region.x * result[i] - region.y * result[i + 1];
    }
    put((Matrix *)coeffs, result);
    return StatusOk;
}

// ---- The source of a tile ----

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

template <bool isLong>
Status getSrcRoi(ImageSize src, const void *coeffs, CoeffDirection direction, ImagePoint offset, ImageSize size,
                 ImageRect *region)
{
    const Status tooLarge = failIf(std::max(size.width, size.height) > 0x1FFFFFF, StatusSizeOverflow);
    if (Status bad = firstOf(isLong ? tooLarge : StatusOk, notNull(region), tooLarge, notNull(coeffs),
                             failIf(offset.x < 0 || offset.y < 0, StatusOffsetOutOfRange), notEmpty(size),
                             failIf(u32(direction) > 1, StatusBadWarpDirection)))
        return bad;
    double m[6];
    if (!invertAffine((const double *)coeffs, m)) return StatusDegenerateTransform;
    if (direction == CoeffsDstToSrc) std::copy_n((const double *)coeffs, 6, m);
    const auto reach = [&](Box box) { return Polygon(mapCorners(m, box, mapAffine)).bounds(); };
    const Box tile = reach(boxOf({offset.x, offset.y, size.width, size.height})), unit = reach({0, 0, 1, 1});
    const Extent x(tile.left, tile.right, unit.left, unit.right, src.width),
        y(tile.top, tile.bottom, unit.top, unit.bottom, src.height);
    if (x.count < 1 || y.count < 1) return StatusDegenerateTransform;
    *region = {s32(x.first), s32(y.first), s32(x.count), s32(y.count)};
    return StatusOk;
}

// ---- Turns ----

/// Exact for quarter turns.
struct Turn {
    explicit Turn(double angle)
    {
        angle = std::fmod(angle, 360);
        if (angle < 0) angle += 360;
        const double radians = angle / 180 * 3.141592653589793;
        cosine = angle == 90 || angle == 270 ? 0 : angle == 180 ? -1 : std::cos(radians);
        sine = angle == 180 ? 0 : angle == 270 ? -1 : std::sin(radians);
    }
    double cosine, sine;
};

Status getRotation(double angle, double xShift, double yShift, void *coeffs)
{
    if (!std::isfinite(angle)) return StatusOffsetOutOfRange;
    if (Status bad = notNull(coeffs)) return bad;
    const Turn turn(angle);
    const double result[] = {turn.cosine, turn.sine, xShift, -turn.sine, turn.cosine, yShift};
    std::memcpy(coeffs, result, sizeof result);
    return StatusOk;
}

Status getShift(double x, double y, double angle, double *xShift, double *yShift)
{
    if (Status bad = notNull(xShift, yShift)) return bad;
    const Turn turn(angle);
    *xShift = std::fma(-y, turn.sine, std::fma(-x, turn.cosine, x));
    *yShift = std::fma(x, turn.sine, std::fma(-y, turn.cosine, y));
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiGetAffineBound, getBound<mapAffine>)
AXOI_EXPORT_L(axoiGetAffineQuad, getQuad<mapAffine>)
AXOI_EXPORT_L(axoiGetAffineSrcRoi, getSrcRoi<isLong>)
AXOI_EXPORT_L(axoiGetAffineTransform, getAffine)
AXOI_EXPORT(axoiGetBilinearBound, getBound<mapBilinear>)
AXOI_EXPORT(axoiGetBilinearQuad, getQuad<mapBilinear>)
AXOI_EXPORT(axoiGetBilinearTransform, getBilinear)
AXOI_EXPORT(axoiGetPerspectiveBound, getBound<mapPerspective>)
AXOI_EXPORT(axoiGetPerspectiveQuad, getQuad<mapPerspective>)
AXOI_EXPORT(axoiGetPerspectiveTransform, getPerspective)
AXOI_EXPORT_L(axoiGetRotateShift, getShift)
AXOI_EXPORT_L(axoiGetRotateTransform, getRotation)
