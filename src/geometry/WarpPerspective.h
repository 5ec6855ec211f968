#pragma once

#include "geometry/WarpAffine.h"

/// What the calls for perspective warps of all interpolations share.
namespace own {

/// What the Inits do. `ready` tells whether an Init's buffer is there, if it needs one.
Status buildPerspective(InterpolationKind interpolation, ImageSize src, ImageRect region, ImageSize dst,
                        ElementType type, const void *coeffs, CoeffDirection direction, s32 channels, double valueB,
                        double valueC, BorderMode border, const double *constant, s32 smoothEdge, WarpSpec *block,
                        bool ready);

template <InterpolationKind interpolation>
Status initPerspective(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const void *coeffs,
                       CoeffDirection direction, s32 channels, BorderMode border, const double *constant,
                       s32 smoothEdge, WarpSpec *spec)
{
    return buildPerspective(interpolation, src, region, dst, type, coeffs, direction, channels, 0, 0, border, constant,
                            smoothEdge, spec, true);
}

/// The checks of a call, in their order.
Status checkPerspectiveTile(const WarpSpec *block, InterpolationKind interpolation, ElementType type, int channels,
                            int elementSize, const void *src, s32 srcStep, const void *dst, s32 dstStep,
                            ImagePoint offset, ImageSize size, const u8 *buffer);

/// Specifications of affine maps serve as well.
template <class Sample, class T, int Channels, InterpolationKind interpolation>
Status warpPerspective(const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                       const WarpSpec *block, u8 *buffer)
{
    if (Status bad = checkPerspectiveTile(block, interpolation, elementType<T>, Channels, sizeof(T), src, srcStep, dst,
                                          dstStep, offset, size, buffer))
        return bad;
    const WarpSpec &spec = *warpSpecIn(block);
    const ImageSize part = {std::min(size.width, spec.dst.width - offset.x),
                            std::min(size.height, spec.dst.height - offset.y)};
    const Status clipped = failIf(part.width < size.width || part.height < size.height, WarningTileClipped);
    if (spec.transform == QuadTransformAffine) {
        const Status status = warpAffine<Sample, T, Channels, interpolation, false>(src, srcStep, dst, dstStep, offset,
                                                                                    part, block, buffer);
        return status || interpolation == InterpolationCubic ? status : clipped;
    }

    const FloatControl quiet = quietControl<T>();
    constexpr int pixel = Channels * sizeof(T);
    T constant[Channels];
    for (int c = 0; c < Channels; ++c) constant[c] = constantAs<T>(spec.constant[c]);
    const WarpRule rule(spec);
    const bool hasConstant = warpBorderKind(spec.border) == BorderConstant;
    // Calls begin with the region's first pixel.
    const Rows<const char> region{(const char *)src, srcStep};
    const Rows<const char> image{region(-ptrdiff_t{spec.srcRoi.y}) - ptrdiff_t{spec.srcRoi.x} * pixel, srcStep};
    const WarpSource source{image, spec.src, hasConstant ? constant : nullptr};
    const WarpTile tile(spec, source, {(char *)dst, dstStep}, offset, part);
    const FloatControl control = warpControl(interpolation);
    const bool any = warpRows<pixel>(tile, rule, PerspectiveMap{spec.coeffs}, sampler<Sample>(source, spec));
    if (spec.smoothEdge) smoothEdges(tile, pixel, blendPixel<T, Channels>);
    return any || !rule.warns ? clipped : WarningNoOverlap;
}

} // namespace own
