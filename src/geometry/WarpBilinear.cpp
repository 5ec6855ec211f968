#include "geometry/WarpBilinear.h"

using namespace own;

void BilinearMap::operator()(s32 x, s32 y, int count, Places &places) const
{
    const double *const c = coeffs.data();
    auto column = Vec<double>{0, 1, 2, 3} + double(x);
    if (!inQuad) {
        // Along a row, positions lie on a line.
        const auto slope = [=](int i) { return all(std::fma(c[i], y, c[i + 1])); };
        const auto start = [=](int i) { return all(std::fma(c[i + 2], y, c[i + 3])); };
        const auto a = slope(0), b = start(0), d = slope(4), e = start(4);
        for (int k = 0; k < (count + 7) / 8 * 8; k += 4, column += 4.0)
            store(places.x + k, fma(column, a, b)), store(places.y + k, fma(column, d, e));
        return;
    }
    // A position p has the place (u, v) where p - P0 = u e + v f + u v g. Crossing that with e + v g leaves a quadratic
    // equation for v; one division serves u, too.
    const Point &p = quad[0];
    const double ex = quad[1][0] - p[0], ey = quad[1][1] - p[1], fx = quad[3][0] - p[0], fy = quad[3][1] - p[1],
                 gx = (p[0] - quad[1][0]) + (quad[2][0] - quad[3][0]),
                 gy = (p[1] - quad[1][1]) + (quad[2][1] - quad[3][1]), hy = y - p[1];
    const double ef = ex * fy - ey * fx, gf = gx * fy - gy * fx, sign = runsClockwise(quad) ? 1 : -1;
    const auto cross = [=](Vec<double> hx, double ax, double ay) { return fma(hx, all(ay), all(-hy * ax)); };
    for (int k = 0; k < (count + 7) / 8 * 8; k += 4, column += 4.0) {
        const auto hx = column - p[0], g = cross(hx, gx, gy), e = cross(hx, ex, ey), f = cross(hx, fx, fy),
                   sum = g + ef, root = sqrt(max(fma(sum, sum, e * (-4 * gf)), all(0.0))) * sign;
        const auto a = sum + root, b = g - ef - root, scale = -2.0 / (a * b), u = f * a * scale, v = e * b * scale;
        const auto map = [=](const double *c) {
            return fma(fma(all(c[0]), v, all(c[1])), u, fma(all(c[2]), v, all(c[3])));
        };
        store(places.x + k, map(c)), store(places.y + k, map(c + 4));
    }
}

namespace {

using Coeffs = std::array<double, 8>;

bool isStraight(const Coeffs &c) { return c[0] == 0 && c[4] == 0; }
Status checkLinearPart(const Coeffs &c)
{
    return failIf(cancelOut(c[1] * c[6], c[2] * c[5]), StatusDegenerateTransform);
}

/// Where a straight map takes a box.
Quad straightQuad(const Coeffs &c, Box box)
{
    const double affine[] = {c[1], c[2], c[3], c[5], c[6], c[7]};
    return mapCorners(affine, box, mapAffine);
}
Coeffs inverseOfStraight(const Coeffs &c)
{
    const double scale = 1 / (c[1] * c[6] - c[2] * c[5]);
    return {0, c[6] * scale,  -c[2] * scale, std::fma(c[7], c[2], -(c[6] * c[3])) * scale,
            0, -c[5] * scale, c[1] * scale,  std::fma(c[3], c[5], -(c[1] * c[7])) * scale};
}

/// A quadrangle of the destination, and its part there.
struct Landing {
    Quad quad;
    Coverage covered;

    Status find(const Quad &where, ImageRect dstRoi)
    {
        if (!isConvex(where)) return StatusDegenerateTransform;
        quad = where, covered = coverage(where, dstRoi);
        return failIf(!covered.any(), WarningNoOverlap);
    }
    /// Of a source region, from the check of the interpolation on.
    Status findForwards(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, const Coeffs &c, SampleInterpolation kind)
    {
        const bool straight = isStraight(c);
        if (Status bad = firstOf(checkWarpKind(kind, straight), straight ? checkLinearPart(c) : StatusOk,
                                 checkInside(src, srcRoi)))
            return bad;
        const ImageRect region = cutTo(src, srcRoi);
        if (region.width < 2 || region.height < 2) return StatusThinRect;
        const Box box = boxOf(region);
        return find(straight ? straightQuad(c, box) : mapCorners(c.data(), box, mapBilinear), dstRoi);
    }
    Status findStraightBack(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, const Coeffs &c)
    {
        return find(straightQuad(inverseOfStraight(c), boxOf(cutTo(src, srcRoi))), dstRoi);
    }
};

Status planForwards(BilinearWarp &w, const Coeffs &c)
{
    w.straight = isStraight(c), w.kind = kindOf(w.interpolation);
    if (Status bad = firstOf(w.straight ? w.checkSteps() : StatusOk, w.checkPointers(), w.checkSizes(), w.checkSteps()))
        return bad;
    Landing landing;
    if (Status bad = landing.findForwards(w.srcSize, w.srcRoi, w.dstRoi, c, w.kind)) return bad;
    const Box region = boxOf(cutTo(w.srcSize, w.srcRoi));
    if (w.straight) {
        const Matrix m = quadToQuad(landing.quad, corners(region), false);
        w.map = BilinearMap({0, m[0], m[1], m[2], 0, m[3], m[4], m[5]});
    } else {
        w.map = BilinearMap(landing.quad, boxToQuad({0, 0, 1, 1}, corners(region)));
    }
    if (w.kind != SampleCatmullRom) w.kind = possibleKind(w.kind, w.srcSize);
    w.cover(landing.covered);
    w.edges = landing.quad, w.smooth = w.interpolation & SampleSmoothEdge;
    return StatusOk;
}

Status planBack(BilinearWarp &w, const Coeffs &c)
{
    w.straight = isStraight(c), w.kind = kindOf(w.interpolation), w.map = BilinearMap(c);
    if (Status bad = firstOf(w.straight ? w.checkSteps() : StatusOk, w.checkPointers(), w.checkSizes(), w.checkSteps(),
                             checkWarpKind(w.kind), checkLinearPart(c), checkInside(w.srcSize, w.srcRoi)))
        return bad;
    w.kind = possibleKind(w.kind, w.srcSize);
    if (w.straight) {
        Landing landing;
        if (Status bad = landing.findStraightBack(w.srcSize, w.srcRoi, w.dstRoi, c)) return bad;
        w.cover(landing.covered);
        return StatusOk;
    }
    const Quad quad = mapCorners(c.data(), boxOf(w.dstRoi), mapBilinear);
    if (!isConvex(quad)) return StatusDegenerateTransform;
    const Box region = boxOf(cutTo(w.srcSize, w.srcRoi)), bounds = Polygon(quad).bounds();
    if (!touches(bounds, region)) return WarningNoOverlap;
    w.inside = contains(region, bounds);
    w.first = w.dstRoi.y, w.last = w.dstRoi.y + w.dstRoi.height - 1;
    return StatusOk;
}

template <class T, int Channels, auto plan>
Status warp(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, T *dst, s32 dstStep, ImageRect dstRoi,
            const double (*coeffs)[4], SampleInterpolation interpolation, u8 *buffer)
{
    if (!coeffs) return StatusNullPointer;
    BilinearWarp w{src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation, buffer};
    if (Status bad = plan(w, get((const Coeffs *)coeffs))) return bad;
    if (plan != planForwards || !w.straight) return runWarp<T, Channels>(w);
    const FloatControl control(UnderflowMask, UnderflowMask, UnderflowMask | UnderflowFlag);
    return runWarp<T, Channels>(w);
}

} // namespace

template <class T>
Status own::warpBilinear(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, T *dst, s32 dstStep,
                         ImageRect dstRoi, const double (*coeffs)[4], SampleInterpolation interpolation, u8 *buffer)
{
    return warp<T, 1, planForwards>(src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, coeffs, interpolation, buffer);
}

Status own::warpBilinearBufferSize(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, WarpDirection direction,
                                   const double (*coeffs)[4], SampleInterpolation interpolation, s32 *size)
{
    if (Status bad = firstOf(notNull(size, coeffs), checkRegions(src, srcRoi, dstRoi),
                             failIf(direction != WarpForward && direction != WarpBackward, StatusBadWarpDirection)))
        return bad;
    const Coeffs c = get((const Coeffs *)coeffs);
    const SampleInterpolation kind = kindOf(interpolation);
    const s64 row = 8 * s64{dstRoi.width};
    Landing landing;
    if (direction == WarpForward) {
        if (Status bad = landing.findForwards(src, srcRoi, dstRoi, c, kind)) return bad;
        return giveSize(roundedUp(8 * s64{landing.covered.rows()} + 16, 32) + row + 128, size);
    }
    if (Status bad = firstOf(checkWarpKind(kind), checkInside(src, srcRoi))) return bad;
    if (!isStraight(c)) return giveSize(row + 128, size);
    if (Status bad = checkLinearPart(c)) return bad;
    if (Status bad = landing.findStraightBack(src, srcRoi, dstRoi, c)) return bad;
    return giveSize(8 * s64{landing.covered.rows()} + 80 + (kind == SampleCubic ? row + 64 : 0), size);
}

AXOI_EXPORT(axoiWarpBilinear_16u_C1R, warpBilinear)
AXOI_EXPORT(axoiWarpBilinear_16u_C3R, warp<u16, 3, planForwards>)
AXOI_EXPORT(axoiWarpBilinear_16u_C4R, warp<u16, 4, planForwards>)
AXOI_EXPORT(axoiWarpBilinear_32f_C1R, warpBilinear)
AXOI_EXPORT(axoiWarpBilinear_32f_C3R, warp<float, 3, planForwards>)
AXOI_EXPORT(axoiWarpBilinear_32f_C4R, warp<float, 4, planForwards>)
AXOI_EXPORT(axoiWarpBilinear_8u_C1R, warpBilinear)
AXOI_EXPORT(axoiWarpBilinear_8u_C3R, warp<u8, 3, planForwards>)
AXOI_EXPORT(axoiWarpBilinear_8u_C4R, warp<u8, 4, planForwards>)
AXOI_EXPORT(axoiWarpBilinearBack_16u_C1R, warp<u16, 1, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_16u_C3R, warp<u16, 3, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_16u_C4R, warp<u16, 4, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_32f_C1R, warp<float, 1, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_32f_C3R, warp<float, 3, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_32f_C4R, warp<float, 4, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_8u_C1R, warp<u8, 1, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_8u_C3R, warp<u8, 3, planBack>)
AXOI_EXPORT(axoiWarpBilinearBack_8u_C4R, warp<u8, 4, planBack>)
AXOI_EXPORT(axoiWarpBilinearGetBufferSize, warpBilinearBufferSize)
