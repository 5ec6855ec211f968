#include "geometry/WarpBilinear.h"

using namespace own;

namespace {

/// Whether a quadrangle's sides run along rows and columns, but for rounding.
bool isUpright(const Quad &q)
{
    const auto sides = [&](int axis, int other) {
        return cancelOut(q[0][axis], q[3][axis]) && cancelOut(q[1][axis], q[2][axis]) &&
               cancelOut(q[0][other], q[1][other]) && cancelOut(q[2][other], q[3][other]);
    };
    return sides(0, 1) || sides(1, 0);
}
/// The same, with the corners in the order of a region's.
bool isBox(const Quad &q) { return isUpright(q) && runsClockwise(q) && q[1][0] > q[0][0] && q[3][1] > q[0][1]; }

/// The destination's pixels: a span for all rows, or one for each.
struct Target {
    bool isBox = false;
    Span columns{0, -1}, rows{0, -1};
    Coverage covered;
};

/// From the check of the interpolation on.
Status findTarget(ImageSize src, ImageRect srcRoi, const Quad &from, ImageRect dstRoi, const Quad &to,
                  SampleInterpolation kind, Target &target)
{
    if (Status bad = firstOf(checkWarpKind(kind), failIf(!isConvex(from) || !isConvex(to), StatusDegenerateQuad),
                             checkInside(src, srcRoi)))
        return bad;
    const Box region = boxOf(dstRoi);
    if (!touches(Polygon(from).bounds(), boxOf(cutTo(src, srcRoi))) || !touches(Polygon(to).bounds(), region))
        return WarningNoOverlap;
    target.isBox = isBox(to);
    if (!target.isBox) {
        target.covered = coverage(to, dstRoi);
        return failIf(!target.covered.any(), WarningNoOverlap);
    }
    const auto part = [](double first, double last, double low, double high) {
        return Span{s32(std::ceil(std::max(first, low))), s32(std::floor(std::min(last, high)))};
    };
    target.columns = part(to[0][0], to[2][0], region.left, region.right);
    target.rows = part(to[0][1], to[2][1], region.top, region.bottom);
    return failIf(target.columns.empty() || target.rows.empty(), WarningNoOverlap);
}

Status plan(BilinearWarp &w, const Quad &from, const Quad &to)
{
    if (Status bad = firstOf(w.checkPointers(), w.checkSizes(), w.checkSteps())) return bad;
    w.kind = kindOf(w.interpolation);
    Target target;
    if (Status bad = findTarget(w.srcSize, w.srcRoi, from, w.dstRoi, to, w.kind, target)) return bad;
    w.kind = possibleKind(w.kind, w.srcSize);
    w.inside = contains(boxOf(cutTo(w.srcSize, w.srcRoi)), Polygon(from).bounds());
    if (target.isBox) {
        w.map = BilinearMap(boxToQuad({to[0][0], to[0][1], to[2][0], to[2][1]}, from));
        w.dstRoi.x = target.columns.first, w.dstRoi.width = target.columns.last - target.columns.first + 1;
        w.first = target.rows.first, w.last = target.rows.last;
    } else {
        w.map = BilinearMap(to, boxToQuad({0, 0, 1, 1}, from));
        w.cover(target.covered);
    }
    w.edges = to, w.smooth = w.interpolation & SampleSmoothEdge && w.inside && !isUpright(to);
    return StatusOk;
}

template <class T, int Channels>
Status warp(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, const double (*srcQuad)[2], T *dst,
            s32 dstStep, ImageRect dstRoi, const double (*dstQuad)[2], SampleInterpolation interpolation, u8 *buffer)
{
    if (Status bad = notNull(srcQuad, dstQuad)) return bad;
    BilinearWarp w{src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation, buffer};
    if (Status bad = plan(w, get((const Quad *)srcQuad), get((const Quad *)dstQuad))) return bad;
    return runWarp<T, Channels>(w);
}

Status getBufferSize(ImageSize src, ImageRect srcRoi, const double (*srcQuad)[2], ImageRect dstRoi,
                     const double (*dstQuad)[2], SampleInterpolation interpolation, s32 *size)
{
    if (Status bad = firstOf(notNull(size, srcQuad, dstQuad), checkRegions(src, srcRoi, dstRoi))) return bad;
    Target target;
    if (Status bad = findTarget(src, srcRoi, get((const Quad *)srcQuad), dstRoi, get((const Quad *)dstQuad),
                                kindOf(interpolation), target))
        return bad;
    const s64 columns = target.isBox ? s64{target.columns.last} - target.columns.first + 1 : dstRoi.width,
              rows = target.isBox ? 0 : target.covered.rows();
    return giveSize(8 * (roundedUp(columns, 32) + rows) + 64, size);
}

} // namespace

AXOI_EXPORT(axoiWarpBilinearQuad_16u_C1R, warp<u16, 1>)
AXOI_EXPORT(axoiWarpBilinearQuad_16u_C3R, warp<u16, 3>)
AXOI_EXPORT(axoiWarpBilinearQuad_16u_C4R, warp<u16, 4>)
AXOI_EXPORT(axoiWarpBilinearQuad_32f_C1R, warp<float, 1>)
AXOI_EXPORT(axoiWarpBilinearQuad_32f_C3R, warp<float, 3>)
AXOI_EXPORT(axoiWarpBilinearQuad_32f_C4R, warp<float, 4>)
AXOI_EXPORT(axoiWarpBilinearQuad_8u_C1R, warp<u8, 1>)
AXOI_EXPORT(axoiWarpBilinearQuad_8u_C3R, warp<u8, 3>)
AXOI_EXPORT(axoiWarpBilinearQuad_8u_C4R, warp<u8, 4>)
AXOI_EXPORT(axoiWarpBilinearQuadGetBufferSize, getBufferSize)
