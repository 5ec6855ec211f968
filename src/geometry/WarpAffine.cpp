#include "geometry/WarpAffine.h"

#include <new>

namespace own {

Status checkAffineTile(const WarpSpec *block, WarpTag tag, InterpolationKind interpolation, ElementType type,
                       int channels, int elementSize, const void *src, s32 srcStep, const void *dst, s32 dstStep,
                       ImagePoint offset, ImageSize size, const u8 *buffer)
{
    if (block && warpSpecIn(block)->tag != tag) return StatusSpecMismatch;
    if (Status bad = notNull(src, dst, block, buffer)) return bad;
    const WarpSpec &spec = *warpSpecIn(block);
    const bool empty = size.width >= 0 && size.height >= 0 && (!size.width || !size.height);
    return firstOf(failIf(empty, WarningNothingToDo),
                   failIf(spec.interpolation != interpolation || spec.transform != QuadTransformAffine ||
                              spec.type != type || spec.channels != channels,
                          StatusSpecMismatch),
                   notEmpty(size), failIf(srcStep % elementSize || dstStep % elementSize, StatusBadStep),
                   failIf(offset.x < 0 || offset.y < 0 || offset.x >= spec.dst.width || offset.y >= spec.dst.height,
                          StatusOffsetOutOfRange));
}

bool scalesAxes(ImageSize src, ImageSize dst, ElementType type, const double *forward, InterpolationKind interpolation,
                BorderMode border, s64 *specSize, s64 *initSize)
{
    const bool cubic = interpolation == InterpolationCubic;
    if (forward[1] != 0 || forward[3] != 0 || interpolation == InterpolationNearest || type == ElementType64f ||
        (!cubic && type == ElementType8u) ||
        (cubic && !(std::min(std::abs(forward[0]), std::abs(forward[4])) >= 2.0 / 3)))
        return false;

    struct Ends {
        double low, high;
    };
    s64 count[2]; // of the positions on each axis
    for (int axis = 0; axis < 2; ++axis) {
        const double scale = forward[axis ? 4 : 0], shift = forward[axis ? 5 : 2];
        const s32 length = axis ? src.height : src.width, dstLength = axis ? dst.height : dst.width;
        const auto image = [&](double before, double after) { // of the source, made shorter at its ends
            const double a = std::fma(scale, before, shift), b = std::fma(scale, length - 1 - after, shift);
            return scale > 0 ? Ends{a, b} : Ends{b, a};
        };
        const auto positions = [&](Ends e) { return std::min(dstLength - 1.0, e.high) - std::max(0.0, e.low) + 1; };
        const auto within = [](Ends e) { return Ends{std::ceil(e.low - 1e-10), std::floor(e.high + 1e-10)}; };

        const bool low = border & (axis ? BorderTopInMemory : BorderLeftInMemory),
                   high = border & (axis ? BorderBottomInMemory : BorderRightInMemory);
        if (!(positions(within(image(cubic && !low, cubic ? 2 * !high : 1))) >= 1)) return false;
        double n = dstLength;
        if (border == BorderConstant) {
            const double beyond = cubic ? 2 : 1;
            const Ends e = image(-beyond, -beyond);
            n = positions({std::floor(e.low + 1e-10), std::ceil(e.high - 1e-10)});
        } else if (border != BorderReplicate) {
            n = positions(within(image(0, 0)));
        }
        if (!(n >= 1)) return false;
        count[axis] = s64(n);
    }
    const auto up = [](s64 n) { return (n + 31) / 32 * 32; };
    const s64 entries = up(count[0]) + up(count[1]);
    if (cubic) *specSize += 4 * entries + 256 + 4 * (up(4 * count[0] + 96) + up(4 * count[1] + 96));
    else *specSize += 8 * entries + 256;
    *initSize = cubic ? 4 * entries + 64 : 64;
    return true;
}

namespace {

constexpr bool isInMemory(BorderMode border) { return border & BorderAllInMemory; }

/// The source pixels that have all taps of a cubic in the source or in readable memory.
Box withCubicTaps(ImageSize src, BorderMode border)
{
    const Box all = boxOf(src);
    const BorderMode kind = warpBorderKind(border);
    if ((kind == BorderReplicate || kind == BorderConstant) && !isInMemory(border)) return grown(all, -1);
    if (kind != BorderTransparent) return all;
    return {all.left + !(border & BorderLeftInMemory), all.top + !(border & BorderTopInMemory),
            all.right - !(border & BorderRightInMemory), all.bottom - !(border & BorderBottomInMemory)};
}

/// What an affine warp writes.
struct AffineCover {
    AffineCover(InterpolationKind interpolation, ImageSize src, ImageSize dst, const double *coeffs,
                CoeffDirection direction, BorderMode border, bool query);

    Status status = StatusOk;
    double forward[6], backward[6];
    Coverage inner, outer;
    bool hasOuter = false;
};

AffineCover::AffineCover(InterpolationKind interpolation, ImageSize src, ImageSize dst, const double *coeffs,
                         CoeffDirection direction, BorderMode border, bool query)
{
    const bool cubic = interpolation == InterpolationCubic;
    const BorderMode kind = warpBorderKind(border);
    std::copy_n(coeffs, 6, direction == CoeffsSrcToDst ? forward : backward);
    if (!invertAffine(coeffs, direction == CoeffsSrcToDst ? backward : forward)) {
        status = StatusDegenerateTransform;
        return;
    }
    const Box all = boxOf(src), box = cubic ? withCubicTaps(src, border) : all;
    if (box.left < box.right && box.top < box.bottom) {
        const Quad quad = mapCorners(forward, box, mapAffine);
        if (!isConvex(quad) && (!cubic || (border & BorderAllInMemory) == BorderAllInMemory)) {
            status = StatusDegenerateTransform;
            return;
        }
        inner = Coverage(quad, dst);
    }
    if (!inner.any() && (keepsBeyond(border) || (query && isInMemory(border)))) status = WarningNoOverlap;
    hasOuter = kind == BorderConstant || (cubic && kind == BorderTransparent);
    if (!hasOuter) return;
    const double taps = interpolation == InterpolationNearest ? 0.5 : cubic ? 2 : 1;
    const bool grows = kind == BorderConstant || (query && isInMemory(border));
    const Quad quad = mapCorners(forward, grows ? grown(all, taps) : all, mapAffine);
    if (!isConvex(quad)) {
        status = StatusDegenerateTransform;
        return;
    }
    outer = Coverage(quad, dst);
    if (outer.any()) status = StatusOk;
    else if (!query && cubic) status = failIf(kind == BorderTransparent, WarningNoOverlap);
}

Status checkCoeffs(const double *c)
{
    const bool finite = std::all_of(c, c + 6, [](double v) { return std::isfinite(v); });
    return failIf(!finite || cancelOut(c[0] * c[4], c[1] * c[3]), StatusDegenerateTransform);
}

/// Adds the positions and weights by which a warp that scales axes resizes the source: those of the pixels whose taps
/// can all be read, or, between two taps, of all if the source's edge repeats.
void addResizing(WarpSpec &spec)
{
    const double *const c = spec.coeffs;
    const bool cubic = spec.interpolation == InterpolationCubic, all = !cubic && spec.border == BorderReplicate;
    Span x = all ? Span{0, spec.dst.width - 1} : spec.span(spec.inner, spec.inner.first),
         y = all ? Span{0, spec.dst.height - 1} : Span{spec.inner.first, spec.inner.last};
    if (cubic) {
        const auto narrow = [](Span &span, double scale, double shift, s32 first, s32 last) {
            const auto isInside = [=](s32 i) {
                const double before = std::floor(std::fma(scale, i, shift));
                return before > first && before < last - 1;
            };
            while (!span.empty() && !isInside(span.first)) ++span.first;
            while (!span.empty() && !isInside(span.last)) --span.last;
        };
        const CubicReach reach(spec);
        narrow(x, c[0], c[2], reach.left, reach.right);
        narrow(y, c[4], c[5], reach.top, reach.bottom);
    }
    if (x.empty() || y.empty()) return;

    spec.resizing = (spec.end + 7) / 8 * 8;
    spec.resized = {x.first, y.first};
    ResizeSpec &resize = *new ((char *)&spec + spec.resizing)
                             ResizeSpec(ResizeTagPlain, spec.interpolation, spec.type, ElementType32f, cubic ? 2 : 0,
                                        spec.src, {x.last - x.first + 1, y.last - y.first + 1});
    const CubicKernel kernel{float(spec.valueB), float(spec.valueC)};
    const auto add = [&](ResizeAxis &axis, s32 first, double scale, double shift) {
        axis.srcPeriod = 0;                 // all tiles begin with the source's first pixel
        constexpr int spare = lanes<float>; // weights are read by vectors
        const ptrdiff_t n = axis.dstLength, planes = cubic ? 4 : 1;
        s32 *const index = resize.addTable<s32>(axis.index, n);
        float *const weights = resize.addTable<float>(axis.weights, planes * n + spare);
        for (s32 i = 0; i < axis.dstLength; ++i) {
            const double at = std::clamp(std::fma(scale, first + i, shift), 0.0, axis.srcLength - 1.0);
            index[i] = std::min(s32(at), axis.srcLength - 2);
            const float fraction = float(at - index[i]);
            if (cubic) {
                const auto four = kernel.weights(fraction);
                for (int k = 0; k < 4; ++k) weights[k * n + i] = four[k];
            } else {
                weights[i] = fraction;
            }
        }
        std::fill_n(weights + planes * n, spare, 0.0f);
    };
    add(resize.y, y.first, c[4], c[5]);
    add(resize.x, x.first, c[0], c[2]);
}

/// A shift by whole pixels, held to what no image is as long as.
struct Shift {
    Shift(const double *c, CoeffDirection direction)
    {
        exact =
            c[0] == 1 && c[1] == 0 && c[3] == 0 && c[4] == 1 && c[2] == std::floor(c[2]) && c[5] == std::floor(c[5]);
        for (int axis = 0; axis < 2; ++axis) {
            const double shift = std::clamp(c[axis ? 5 : 2], -0x1p27, 0x1p27);
            by[axis] = s32(direction == CoeffsSrcToDst ? shift : -shift);
        }
    }
    Status check(ImageSize src, ImageSize dst, BorderMode border) const
    {
        const bool overlaps = by[0] < dst.width && by[1] < dst.height && by[0] > -src.width && by[1] > -src.height;
        return failIf(!overlaps && keepsBeyond(border) && !isInMemory(border), WarningNoOverlap);
    }

    bool exact;
    s32 by[2];
};

Status getSize(ImageSize src, ImageSize dst, ElementType type, const void *coeffs, InterpolationKind interpolation,
               CoeffDirection direction, BorderMode border, s32 *specSize, s32 *initSize)
{
    if (Status bad =
            firstOf(notNull(specSize, initSize), failIf(!isWarpBorder(border), StatusBadBorder), notNull(coeffs),
                    notEmpty(src), notEmpty(dst), checkWarpLengths(src, dst), checkWarpType(type),
                    checkWarpInterpolation(interpolation), failIf(u32(direction) > 1, StatusBadWarpDirection)))
        return bad;
    const auto c = (const double *)coeffs;
    if (Status bad = firstOf(checkCoeffs(c), notThin(src))) return bad;
    s64 spec = warpRecord, init = 64;
    const Shift shift(c, direction);
    if (shift.exact) spec += 64;
    if (shift.exact && interpolation != InterpolationCubic) {
        *specSize = s32(spec), *initSize = s32(init);
        return shift.check(src, dst, border);
    }
    const AffineCover cover(interpolation, src, dst, c, direction, border, true);
    if (cover.status < 0) return cover.status;
    spec += spansSize(cover.inner) + (cover.hasOuter ? spansSize(cover.outer) : 0);
    scalesAxes(src, dst, type, cover.forward, interpolation, border, &spec, &init);
    *specSize = s32(spec), *initSize = s32(init);
    return cover.status;
}
Status getSizeLong(ImageSize src, ImageSize dst, ElementType type, const void *coeffs, InterpolationKind interpolation,
                   CoeffDirection direction, BorderMode border, s32, s32 *specSize, s32 *initSize)
{
    return getSize(src, dst, type, coeffs, interpolation, direction, border, specSize, initSize);
}

/// `ready` tells whether an Init's buffer is there, if it needs one.
Status build(WarpTag tag, InterpolationKind interpolation, ImageSize src, ImageSize dst, ElementType type,
             const void *coeffs, CoeffDirection direction, s32 channels, double valueB, double valueC,
             BorderMode border, const double *constant, s32 smoothEdge, WarpSpec *block, bool ready)
{
    if (Status bad = firstOf(failIf(!isWarpBorder(border), StatusBadBorder), notNull(block, coeffs), notEmpty(src),
                             notEmpty(dst), checkWarpType(type), failIf(u32(direction) > 1, StatusBadWarpDirection)))
        return bad;
    const auto c = (const double *)coeffs;
    const bool fills = warpBorderKind(border) == BorderConstant;
    if (Status bad = firstOf(checkCoeffs(c), failIf(fills && !constant, StatusNullPointer), checkWarpChannels(channels),
                             failIf(smoothEdge && !keepsBeyond(border), StatusUnsupportedCombination),
                             failIf(!ready, StatusNullPointer), notThin(src), checkWarpLengths(src, dst)))
        return bad;

    WarpSpec &spec = *new (warpSpecIn(block)) WarpSpec;
    spec.src = src, spec.dst = dst;
    spec.type = type, spec.interpolation = interpolation, spec.channels = channels, spec.border = border;
    spec.valueB = valueB, spec.valueC = valueC;
    if (fills) std::copy_n(constant, channels, spec.constant);
    const Shift shift(c, direction);
    if (shift.exact && (interpolation != InterpolationCubic || valueB == 0)) {
        spec.shifts = true;
        std::copy_n(shift.by, 2, spec.shift);
        spec.status = shift.check(src, dst, border);
    } else {
        const AffineCover cover(interpolation, src, dst, c, direction, border, false);
        if (cover.status < 0) return cover.status;
        spec.status = cover.status;
        std::copy_n(cover.backward, 6, spec.coeffs);
        spec.addRows(spec.inner, cover.inner);
        if (cover.hasOuter) spec.addRows(spec.outer, cover.outer);
        s64 bytes = 0, init;
        spec.scales = scalesAxes(src, dst, type, cover.forward, interpolation, border, &bytes, &init);
        if (spec.scales && !turnsWhole(spec)) addResizing(spec);
        spec.smoothEdge = smoothEdge;
        spec.quad = mapCorners(cover.forward, boxOf(src), mapAffine);
        spec.clockwise = runsClockwise(spec.quad);
    }
    spec.tag = tag;
    return spec.status;
}

} // namespace

template <InterpolationKind interpolation, WarpTag tag>
Status initAffine(ImageSize src, ImageSize dst, ElementType type, const void *coeffs, CoeffDirection direction,
                  s32 channels, BorderMode border, const double *constant, s32 smoothEdge, WarpSpec *spec)
{
    return build(tag, interpolation, src, dst, type, coeffs, direction, channels, 0, 0, border, constant, smoothEdge,
                 spec, true);
}
template <WarpTag tag>
Status initAffineCubic(ImageSize src, ImageSize dst, ElementType type, const void *coeffs, CoeffDirection direction,
                       s32 channels, double valueB, double valueC, BorderMode border, const double *constant,
                       s32 smoothEdge, WarpSpec *spec, u8 *buffer)
{
    return build(tag, InterpolationCubic, src, dst, type, coeffs, direction, channels, valueB, valueC, border, constant,
                 smoothEdge, spec, buffer);
}

#define AXOI_INIT(tag)                                                                                                 \
    template Status initAffine<InterpolationNearest, tag>(ImageSize, ImageSize, ElementType, const void *,             \
                                                          CoeffDirection, s32, BorderMode, const double *, s32,        \
                                                          WarpSpec *);                                                 \
    template Status initAffine<InterpolationLinear, tag>(ImageSize, ImageSize, ElementType, const void *,              \
                                                         CoeffDirection, s32, BorderMode, const double *, s32,         \
                                                         WarpSpec *);                                                  \
    template Status initAffineCubic<tag>(ImageSize, ImageSize, ElementType, const void *, CoeffDirection, s32, double, \
                                         double, BorderMode, const double *, s32, WarpSpec *, u8 *);
AXOI_INIT(WarpTagPlain)
AXOI_INIT(WarpTagLong)

} // namespace own

using namespace own;

AXOI_EXPORT(axoiWarpAffineGetSize, getSize)
AXOI_EXPORT(axoiWarpAffineGetSize_L, getSizeLong)
