#include "geometry/WarpAffine.h"

using namespace own;

namespace {

bool isInfinite(ImageRect r)
{
    return r.x == infiniteRect.x && r.y == infiniteRect.y && r.width == infiniteRect.width &&
           r.height == infiniteRect.height;
}

/// Whether a map folds a box, or takes a part of it to infinity.
bool folds(const Matrix &m, Box b)
{
    b = {b.left - 1e-10, b.top - 1e-10, b.right - 1 + 1e-10, b.bottom - 1 + 1e-10};
    int above = 0;
    for (const Point &p : corners(b)) {
        const double divisor = std::fma(m[7], p[1], std::fma(m[6], p[0], m[8]));
        if (divisor == 0) return true;
        above += divisor > 0;
    }
    return (above && above < 4) || !isConvex(projectBox(m.data(), b));
}

/// What a perspective warp writes.
struct PerspectiveCover : WarpCover {
    PerspectiveCover(InterpolationKind interpolation, ImageSize src, ImageRect region, ImageSize dst,
                     const double *coeffs, CoeffDirection direction, BorderMode border, bool query);

    Status specStatus = StatusOk;
    ImageRect region;
    bool finite;
    BorderMode border;

private:
    Status cover(InterpolationKind interpolation, ImageSize src, ImageSize dst, bool query);
    void makeBoxes(InterpolationKind interpolation, ImageSize src, Box &inner, Box &outer);
    /// Finds the pixels that a box covers. The result is Mixed where the box crosses the horizon, and no part of it is
    /// visible; one that has a corner right on the horizon may be out of sight.
    Turns find(Box box, ImageSize dst, Coverage &covered) const;
};

void PerspectiveCover::makeBoxes(InterpolationKind interpolation, ImageSize src, Box &inner, Box &outer)
{
    const bool cubic = interpolation == InterpolationCubic;
    const BorderMode kind = warpBorderKind(border);
    inner = outer = boxOf(region);
    if (!finite && kind == BorderConstant) {
        outer = grown(outer, cubic ? 2 : interpolation == InterpolationLinear ? 1 : 0.5);
        hasOuter = true;
    } else {
        hasOuter = cubic && (kind == BorderConstant || kind == BorderTransparent);
    }
    if (!cubic) return;
    const double right = src.width - 1, bottom = src.height - 1;
    if (outer.left >= 1 && outer.right < right && outer.top >= 1 && outer.bottom < bottom) {
        inner = outer;
    } else if ((border & BorderAllInMemory) != BorderAllInMemory) {
        inner.left += inner.left <= 1 && !(border & BorderLeftInMemory);
        inner.top += inner.top <= 1 && !(border & BorderTopInMemory);
        inner.right -= inner.right >= right && !(border & BorderRightInMemory);
        inner.bottom -= inner.bottom >= bottom && !(border & BorderBottomInMemory);
    }
}

Turns PerspectiveCover::find(Box box, ImageSize dst, Coverage &covered) const
{
    const double *const m = forward.data();
    const Quad from = corners(box);
    Quad quad = projectBox(m, box);
    const auto isFar = [](const Point &p) { return !(std::max(std::abs(p[0]), std::abs(p[1])) < 1e14); };
    const auto line = [&](int row, int i) {
        return m[3 * row] * from[i][0] + m[3 * row + 1] * from[i][1] + m[3 * row + 2];
    };
    int above = 0, below = 0; // the horizon, of the corners that aren't on it
    for (int i = 0; i < 4; ++i)
        if (!isFar(quad[i])) ++(line(2, i) > 0 ? above : below);
    const bool touches = (above + below) % 4; // the horizon, with one to three corners
    if (touches && !(above && below)) {
        // Rounding puts a corner on the horizon far away on any side. It belongs to that of the others.
        const double side = above ? 1 : -1;
        for (int i = 0; i < 4; ++i)
            if (isFar(quad[i])) {
                const double x = line(0, i), y = line(1, i), least = 1e-17 * std::max(std::abs(x), std::abs(y)),
                             divisor = side * std::max(std::abs(line(2, i)), least);
                quad[i] = {x / divisor, y / divisor};
            }
        const Matrix back = adjugate(m);
        covered = {quad, dst, side * (m[0] * back[0] + m[1] * back[3] + m[2] * back[6]) > 0};
        return Turns::OneWay;
    }
    if (const Turns image = touches ? Turns::Mixed : turns(quad); image != Turns::Mixed) {
        covered = {quad, dst};
        return image;
    }

    const Box all = boxOf(dst);
    // Widened by more than rounding takes away where the source is enlarged, but not beyond the horizon.
    double more = 1e-3;
    Quad seen = projectBox(backward.data(), grown(all, more));
    while (!isConvex(seen) && more > 2e-10) seen = projectBox(backward.data(), grown(all, more /= 10));
    if (folds(backward, all) || !isConvex(seen)) {
        const bool writesAll = warpBorderKind(border) == BorderReplicate;
        return touches && writesAll ? Turns::OneWay : Turns::Mixed;
    }
    Polygon part = Polygon(seen).clipped(box);
    for (int i = 0; i < part.count; ++i) part.corner[i] = mapPerspective(forward.data(), part.corner[i]);
    covered = {part, all, true};
    return covered.any() || touches ? Turns::OneWay : Turns::Mixed;
}

PerspectiveCover::PerspectiveCover(InterpolationKind interpolation, ImageSize src, ImageRect roi, ImageSize dst,
                                   const double *coeffs, CoeffDirection direction, BorderMode given, bool query) :
    region{0, 0, src.width, src.height},
    finite(!isInfinite(roi)), border(given)
{
    if (finite) {
        if (interpolation != InterpolationCubic || warpBorderKind(border) == BorderReplicate)
            border = (border & BorderAllInMemory) | BorderTransparent;
        region = {roi.x, roi.y, std::min(src.width - roi.x, roi.width), std::min(src.height - roi.y, roi.height)};
        if (!query && (region.width < roi.width || region.height < roi.height)) status = WarningTileClipped;
    }
    (direction == CoeffsSrcToDst ? forward : backward) = get((const Matrix *)coeffs);
    (direction == CoeffsSrcToDst ? backward : forward) = adjugate(coeffs);
    if (Status found = cover(interpolation, src, dst, query)) status = found;
    else if (hasOuter) status = StatusOk;
    if (status >= 0 && warpRecord + rowsSize() >= 0x7FFFFFFF) status = StatusBadSize;
    specStatus = failIf(status == WarningNoOverlap, WarningNoOverlap);
}

Status PerspectiveCover::cover(InterpolationKind interpolation, ImageSize src, ImageSize dst, bool query)
{
    const bool cubic = interpolation == InterpolationCubic, fills = warpBorderKind(border) == BorderConstant,
               allInMemory = (border & BorderAllInMemory) == BorderAllInMemory;
    if (warpBorderKind(border) == BorderReplicate && folds(backward, boxOf(dst))) return StatusDegenerateTransform;

    Box innerBox, outerBox;
    makeBoxes(interpolation, src, innerBox, outerBox);
    const bool empty = (cubic || query) && (innerBox.left >= innerBox.right || innerBox.top >= innerBox.bottom);
    const Turns innerTurns = empty ? Turns::Straight : find(innerBox, dst, inner);
    if (innerTurns == Turns::Mixed) return StatusDegenerateTransform;
    if (innerTurns == Turns::Straight) {
        inner = {};
        if (keepsBeyond(border) && finite && !(cubic && !(query && allInMemory))) return StatusDegenerateTransform;
    }
    if (!hasOuter) {
        const bool tells = keepsBeyond(border) && (query || finite || interpolation != InterpolationNearest);
        return failIf(!inner.any() && tells, WarningNoOverlap);
    }

    const Turns outerTurns = find(outerBox, dst, outer);
    if (outerTurns == Turns::Mixed || (outerTurns == Turns::Straight && !(fills && !finite)))
        return StatusDegenerateTransform;
    return failIf(!outer.any() && !fills, WarningNoOverlap);
}

Status checkRegion(ImageSize src, ImageRect r)
{
    return failIf(!isInfinite(r) &&
                      (r.x < 0 || r.y < 0 || r.x >= src.width || r.y >= src.height || r.width < 1 || r.height < 1),
                  StatusThinRect);
}

Status checkCoeffs(const double *c)
{
    const bool finite = std::all_of(c, c + 9, [](double v) { return std::isfinite(v); });
    const auto cross = [=](int a, int b, int d, int e) { return std::fma(c[a], c[b], -(c[d] * c[e])); };
    const bool flat = cancelOut(c[0] * c[4], c[1] * c[3]) &&
                      std::abs(std::fma(cross(1, 5, 4, 2), c[6], -(cross(0, 5, 3, 2) * c[7]))) < 1e-10;
    return failIf(!finite || flat || std::abs(c[8]) <= 1e-200, StatusDegenerateTransform);
}

Status getSize(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const void *coeffs,
               InterpolationKind interpolation, CoeffDirection direction, BorderMode border, s32 *specSize,
               s32 *initSize)
{
    if (Status bad =
            firstOf(failIf(!isWarpBorder(border), StatusBadBorder), notNull(specSize, initSize, coeffs), notEmpty(src),
                    notEmpty(dst), checkRegion(src, region), usualType(type), checkWarpInterpolation(interpolation),
                    failIf(u32(direction) > 1, StatusBadWarpDirection), notThin(src)))
        return bad;
    const auto c = (const double *)coeffs;
    if (Status bad = checkCoeffs(c)) return bad;
    const PerspectiveCover cover(interpolation, src, region, dst, c, direction, border, true);
    if (cover.status < 0) return cover.status;
    *specSize = s32(warpRecord + cover.rowsSize());
    *initSize = 64;
    return cover.status;
}

/// Only cubics have a buffer.
template <InterpolationKind interpolation>
Status initWith(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const void *coeffs,
                CoeffDirection direction, s32 channels, double valueB, double valueC, BorderMode border,
                const double *constant, s32 smoothEdge, WarpSpec *block, u8 *buffer)
{
    const bool fills = warpBorderKind(border) == BorderConstant;
    if (Status bad = firstOf(failIf(!isWarpBorder(border), StatusBadBorder), notNull(block, coeffs), notEmpty(src),
                             notEmpty(dst), checkRegion(src, region), usualType(type),
                             failIf(u32(direction) > 1, StatusBadWarpDirection),
                             failIf(fills && !constant, StatusNullPointer), knownChannels<1, 3, 4>(channels),
                             failIf(smoothEdge && !keepsBeyond(border), StatusUnsupportedCombination),
                             failIf(interpolation == InterpolationCubic && !buffer, StatusNullPointer), notThin(src)))
        return bad;
    const auto c = (const double *)coeffs;
    if (Status bad = checkCoeffs(c)) return bad;

    WarpSpec &spec = beginSpec(block);
    const PerspectiveCover cover(interpolation, src, region, dst, c, direction, border, false);
    if (cover.status < 0) return cover.status;
    spec.src = src, spec.srcRoi = cover.region, spec.finite = cover.finite, spec.dst = dst;
    spec.transform = QuadTransformPerspective;
    spec.type = type, spec.interpolation = interpolation, spec.channels = channels, spec.border = cover.border;
    spec.valueB = valueB, spec.valueC = valueC;
    if (fills) std::copy_n(constant, channels, spec.constant);
    spec.add(cover);
    spec.status = cover.specStatus;
    spec.smoothEdge = smoothEdge;
    return cover.status;
}

template <InterpolationKind interpolation>
Status init(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const void *coeffs,
            CoeffDirection direction, s32 channels, BorderMode border, const double *constant, s32 smoothEdge,
            WarpSpec *spec)
{
    return initWith<interpolation>(src, region, dst, type, coeffs, direction, channels, 0, 0, border, constant,
                                   smoothEdge, spec, nullptr);
}

} // namespace

AXOI_EXPORT(axoiWarpPerspectiveGetSize, getSize)
AXOI_EXPORT(axoiWarpPerspectiveCubicInit, initWith<InterpolationCubic>)
AXOI_EXPORT(axoiWarpPerspectiveLinearInit, init<InterpolationLinear>)
AXOI_EXPORT(axoiWarpPerspectiveNearestInit, init<InterpolationNearest>)
