#include "core/export.h"
#include "geometry/WarpSpec.h"

using namespace own;

namespace {

/// What a warp between quadrangles writes.
struct QuadCover : WarpCover {
    QuadCover(InterpolationKind interpolation, ImageSize src, Quad from, ImageSize dst, Quad to, bool perspective,
              BorderMode border, bool query);

    bool whole; // whether all of the first quadrangle lies in the source
};

/// Rounded as an affine map is.
Point mapPoint(const Matrix &m, Point p, bool perspective)
{
    const Point q = mapAffine(m.data(), p);
    if (!perspective) return q;
    const double divisor = std::fma(m[6], p[0], m[7] * p[1]) + m[8];
    return {q[0] / divisor, q[1] / divisor};
}

/// Equal but for rounding.
bool agree(double a, double b)
{
    const double less = std::min(std::abs(a), std::abs(b)), more = std::max(std::abs(a), std::abs(b));
    return less <= 1e-200 ? more <= 1e-10 : std::abs((a - b) / a) <= 1e-10;
}

QuadCover::QuadCover(InterpolationKind interpolation, ImageSize src, Quad from, ImageSize dst, Quad to,
                     bool perspective, BorderMode border, bool query)
{
    forward = quadToQuad(from, to, perspective);
    hasOuter = interpolation == InterpolationCubic && border == BorderTransparent;
    if (!perspective) {
        const Point last = mapAffine(forward.data(), from[3]);
        if (!agree(last[0], to[3][0]) || !agree(last[1], to[3][1])) {
            status = WarningNotParallelogram;
            to[3] = last;
        }
    }
    backward = quadToQuad(to, from, perspective);
    const bool clockwise = runsClockwise(to);
    const Box all = boxOf(src), box = hasOuter ? grown(all, -1) : all;
    whole = contains(box, Polygon(from).bounds());
    const auto within = [&](Box box) {
        if (contains(box, Polygon(from).bounds())) return Coverage(to, dst, clockwise);
        Polygon polygon = Polygon(from).clipped(box);
        for (int i = 0; i < polygon.count; ++i) polygon.corner[i] = mapPoint(forward, polygon.corner[i], perspective);
        return Coverage(polygon, boxOf(dst), clockwise);
    };
    inner = within(box);
    if (!inner.any()) status = WarningNoOverlap;
    if (!hasOuter) return;
    outer = within(all);
    if (!outer.any()) status = WarningNoOverlap;
    else if (!inner.any() && !query) status = StatusOk;
}

constexpr Status checkFlags(BorderMode border)
{
    const BorderMode flags = border & BorderAllInMemory;
    return failIf(flags != BorderAllInMemory && !(border == BorderTransparent), StatusBadBorder);
}
Status checkQuads(const void *from, const void *to)
{
    return failIf(!isConvex(get((const Quad *)from)) || !isConvex(get((const Quad *)to)), StatusDegenerateQuad);
}

Status getSize(ImageSize src, const void *from, ImageSize dst, const void *to, QuadTransformKind transform,
               ElementType type, InterpolationKind interpolation, BorderMode border, s32 *specSize, s32 *initSize)
{
    const bool wide = type == ElementType64f, unknown = u32(transform) > 1,
               repeats = warpBorderKind(border) == BorderReplicate;
    if (Status bad = firstOf(notNull(specSize, initSize), failIf(!isWarpBorder(border) || repeats, StatusBadBorder),
                             notNull(from, to), notEmpty(src), notEmpty(dst), checkWarpLengths(src, dst),
                             usualType(type, true), failIf(unknown, StatusBadWarpTransform),
                             failIf(wide && transform == QuadTransformPerspective, StatusBadElementType),
                             checkWarpInterpolation(interpolation), checkFlags(border), notThin(src)))
        return bad;
    if (Status bad = checkQuads(from, to)) return bad;
    const QuadCover cover(interpolation, src, get((const Quad *)from), dst, get((const Quad *)to), transform, border,
                          true);
    *specSize = s32(warpRecord + cover.rowsSize());
    *initSize = 64;
    return cover.status;
}

/// Only cubics have a buffer.
template <InterpolationKind interpolation>
Status initWith(ImageSize src, const void *from, ImageSize dst, const void *to, QuadTransformKind transform,
                ElementType type, s32 channels, double valueB, double valueC, BorderMode border, const double *constant,
                s32 smoothEdge, WarpSpec *block, u8 *buffer)
{
    const bool cubic = interpolation == InterpolationCubic, perspective = transform == QuadTransformPerspective;
    const BorderMode kind = warpBorderKind(border);
    const bool fills = kind == BorderConstant,
               known = isWarpBorder(border) && !(kind == BorderReplicate && interpolation == InterpolationNearest);
    if (Status bad = firstOf(failIf(!known, StatusBadBorder), notNull(from, to, block), notEmpty(src), notEmpty(dst),
                             checkWarpLengths(src, dst), usualType(type, !perspective), checkFlags(border),
                             failIf(!cubic && fills && !constant, StatusNullPointer), knownChannels<1, 3, 4>(channels),
                             failIf(smoothEdge && !keepsBeyond(border), StatusUnsupportedCombination),
                             failIf(u32(transform) > 1, StatusBadWarpTransform),
                             failIf(cubic && !buffer, StatusNullPointer), notThin(src)))
        return bad;

    WarpSpec &spec = beginSpec(block);
    if (Status bad = checkQuads(from, to)) return bad;
    const QuadCover cover(interpolation, src, get((const Quad *)from), dst, get((const Quad *)to), perspective, border,
                          false);
    spec.src = src, spec.srcRoi = {0, 0, src.width, src.height}, spec.dst = dst;
    spec.transform = transform;
    spec.type = type, spec.interpolation = interpolation, spec.channels = channels, spec.border = border;
    spec.valueB = valueB, spec.valueC = valueC;
    if (fills && constant) std::copy_n(constant, channels, spec.constant);
    spec.add(cover);
    spec.status = failIf(cover.status == WarningNoOverlap, WarningNoOverlap);
    spec.smoothEdge = smoothEdge && cover.whole;
    spec.tag = perspective ? WarpTagPerspective : WarpTagPlain;
    return cover.status;
}

template <InterpolationKind interpolation>
Status init(ImageSize src, const void *from, ImageSize dst, const void *to, QuadTransformKind transform,
            ElementType type, s32 channels, BorderMode border, const double *constant, s32 smoothEdge, WarpSpec *spec)
{
    return initWith<interpolation>(src, from, dst, to, transform, type, channels, 0, 0, border, constant, smoothEdge,
                                   spec, nullptr);
}

} // namespace

AXOI_EXPORT(axoiWarpQuadGetSize, getSize)
AXOI_EXPORT(axoiWarpQuadCubicInit, initWith<InterpolationCubic>)
AXOI_EXPORT(axoiWarpQuadLinearInit, init<InterpolationLinear>)
AXOI_EXPORT(axoiWarpQuadNearestInit, init<InterpolationNearest>)
