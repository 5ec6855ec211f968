#pragma once

#include "core/export.h"
#include "geometry/Cubic.h"
#include "geometry/Kernels.h"
#include "geometry/Linear.h"
#include "geometry/Resample.h"
#include "geometry/Warp.h"

/// What the calls for affine warps of all interpolations share.
namespace own {

/// A border's value in the type of the pixels: the nearest one, for a NaN the least.
template <class T>
T constantAs(double value)
{
    if constexpr (std::is_floating_point_v<T>) {
        return T(value);
    } else {
        constexpr double least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        return T(value > least ? std::nearbyint(std::min(value, most)) : least);
    }
}

/// Whether a map takes whole pixels to whole pixels, turned by right angles or mirrored. Cubics with a `valueB` smooth
/// even these.
inline bool turnsWhole(const WarpSpec &spec)
{
    const double *const c = spec.coeffs;
    const double across = std::abs(c[1]), along = std::abs(c[0]);
    return spec.valueB == 0 && (along == 1 ? across == 0 : along == 0 && across == 1) && std::abs(c[3]) == across &&
           std::abs(c[4]) == along && c[2] == std::floor(c[2]) && c[5] == std::floor(c[5]);
}

/// What an interpolation makes of a source.
template <class Sample>
Sample sampler(const WarpSource &source, const WarpSpec &spec)
{
    if constexpr (std::is_constructible_v<Sample, WarpSource, WarpSpec>) return {source, spec};
    else return {source};
}

/// For a call: cubics take tiny numbers for 0.
inline FloatControl warpControl(InterpolationKind interpolation)
{
    return interpolation == InterpolationCubic ? flushingControl() : FloatControl(0, 0);
}

/// What the Inits do. `ready` tells whether an Init's buffer is there, if it needs one.
Status buildAffine(bool isLong, InterpolationKind interpolation, ImageSize src, ImageSize dst, ElementType type,
                   const void *coeffs, CoeffDirection direction, s32 channels, double valueB, double valueC,
                   BorderMode border, const double *constant, s32 smoothEdge, WarpSpec *block, bool ready);

template <InterpolationKind interpolation, bool isLong>
Status initAffine(ImageSize src, ImageSize dst, ElementType type, const void *coeffs, CoeffDirection direction,
                  s32 channels, BorderMode border, const double *constant, s32 smoothEdge, WarpSpec *spec)
{
    return buildAffine(isLong, interpolation, src, dst, type, coeffs, direction, channels, 0, 0, border, constant,
                       smoothEdge, spec, true);
}

/// The checks of a call, up to the destination's size.
Status checkAffineTile(const WarpSpec *block, bool isLong, InterpolationKind interpolation, ElementType type,
                       int channels, int elementSize, const void *src, s32 srcStep, const void *dst, s32 dstStep,
                       ImagePoint offset, ImageSize size, const u8 *buffer);

template <class Sample, class T, int Channels, InterpolationKind interpolation, bool isLong>
Status warpAffine(const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size,
                  const WarpSpec *block, u8 *buffer)
{
    if (Status bad = checkAffineTile(block, isLong, interpolation, elementType<T>, Channels, sizeof(T), src, srcStep,
                                     dst, dstStep, offset, size, buffer))
        return bad;
    const WarpSpec &spec = *warpSpecIn(block);
    if (spec.status) return spec.status;
    const FloatControl quiet = quietControl<T>();
    constexpr int pixel = Channels * sizeof(T);
    T constant[Channels];
    for (int c = 0; c < Channels; ++c) constant[c] = constantAs<T>(spec.constant[c]);
    const WarpRule rule(spec);
    const WarpSource source{{(const char *)src, srcStep}, spec.src, rule.fills ? constant : nullptr};
    const WarpTile tile(spec, source, {(char *)dst, dstStep}, offset, size);

    bool any;
    if (spec.shifts) {
        any = copyShifted(tile, pixel);
    } else {
        const Sample sample = sampler<Sample>(source, spec);
        const auto warp = [&](const WarpTile &part) {
            const FloatControl control = warpControl(interpolation);
            return warpRows<pixel>(part, rule, AffineMap{spec.coeffs}, sample);
        };
        const double *const c = spec.coeffs;
        const auto turn = [&](const WarpTile &part) {
            const s32 x = s32(c[0] * part.x.first + c[1] * part.y.first + c[2]),
                      y = s32(c[3] * part.x.first + c[4] * part.y.first + c[5]);
            const ptrdiff_t step = source.rows.step;
            copyTurned<pixel>(source.rows(y) + ptrdiff_t{x} * pixel, ptrdiff_t(c[0]) * pixel + ptrdiff_t(c[3]) * step,
                              ptrdiff_t(c[1]) * pixel + ptrdiff_t(c[4]) * step, part.dst,
                              {part.x.last - part.x.first + 1, part.y.last - part.y.first + 1});
        };
        constexpr bool cubic = interpolation == InterpolationCubic;
        const auto &resizing = *(const ResizeSpec *)((const char *)&spec + spec.resizing);
        const auto resize = [&](const WarpTile &part) {
            const ImagePoint first = {part.x.first - spec.resized.x, part.y.first - spec.resized.y};
            const ImageSize size = {part.x.last - part.x.first + 1, part.y.last - part.y.first + 1};
            constexpr auto run = cubic ? resizeByTaps<T> : resizeLinearly<T>;
            const FloatControl control = warpControl(interpolation);
            run(Channels, resizing, Tile(resizing, first, size, BorderReplicate), Rows{src, srcStep},
                Rows{(T *)part.dst.first, dstStep}, buffer);
        };
        if (spec.resizing)
            any = warpAround<pixel>(tile, {spec.resized.x, spec.resized.x + resizing.x.dstLength - 1},
                                    {spec.resized.y, spec.resized.y + resizing.y.dstLength - 1}, resize, warp);
        else if (turnsWhole(spec))
            any = warpAround<pixel>(tile, spec.span(spec.inner, spec.inner.first), {spec.inner.first, spec.inner.last},
                                    turn, warp);
        else any = warp(tile);
        any = any || (cubic ? !rule.warns : spec.scales || rule.reach != WarpRule::Inner);
        if (spec.smoothEdge) smoothEdges(tile, pixel, blendPixel<T, Channels>);
    }
    const bool tells = interpolation == InterpolationCubic ||
                       (interpolation == InterpolationLinear && sizeof(T) != 1 && sizeof(T) != 8);
    if (!any && tells) return WarningNoOverlap;
    return failIf(size.width > spec.dst.width - offset.x || size.height > spec.dst.height - offset.y,
                  WarningTileClipped);
}

} // namespace own
