#pragma once

#include "core/export.h"
#include "geometry/Cubic.h"
#include "geometry/Kernels.h"
#include "geometry/Linear.h"
#include "geometry/Resample.h"
#include "geometry/Warp.h"

/// What affine and perspective warps of all interpolations share.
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
    return spec.transform == QuadTransformAffine && spec.valueB == 0 &&
           (along == 1 ? across == 0 : along == 0 && across == 1) && std::abs(c[3]) == across &&
           std::abs(c[4]) == along && c[2] == std::floor(c[2]) && c[5] == std::floor(c[5]);
}

/// For a call: cubics take tiny numbers for 0.
inline FloatControl warpControl(InterpolationKind interpolation)
{
    return interpolation == InterpolationCubic ? flushingControl() : FloatControl(0, 0);
}

/// Names of perspective warps take specifications of affine maps, too.
enum class WarpName { Affine, AffineLong, Perspective };

/// The checks of a call, in the order that its name has.
Status checkWarpTile(const WarpSpec *block, WarpName name, InterpolationKind interpolation, ElementType type,
                     int channels, const void *src, s32 srcStep, const void *dst, s32 dstStep, ImagePoint offset,
                     ImageSize size, const u8 *buffer);

/// True if the source has a part in any pixel, or if that makes no difference.
template <template <class, int> class Sampler, class T, int Channels>
bool warpTile(const WarpSpec &spec, const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size,
              u8 *buffer)
{
    constexpr InterpolationKind interpolation = Sampler<T, Channels>::interpolation;
    constexpr bool cubic = interpolation == InterpolationCubic;
    constexpr int pixel = Channels * sizeof(T);
    const bool perspective = spec.transform == QuadTransformPerspective;
    const FloatControl quiet = quietControl<T>();
    T constant[Channels];
    for (int c = 0; c < Channels; ++c) constant[c] = constantAs<T>(spec.constant[c]);
    // Calls begin with the region's first pixel.
    const Rows<const char> region{(const char *)src, srcStep};
    const Rows<const char> image{region(-ptrdiff_t{spec.srcRoi.y}) - ptrdiff_t{spec.srcRoi.x} * pixel, srcStep};
    const WarpSource source{image, spec.src, warpBorderKind(spec.border) == BorderConstant ? constant : nullptr, spec};
    const WarpTile tile(source, {(char *)dst, dstStep}, offset, size);
    if (spec.shifts) return copyShifted(tile, pixel);

    const WarpRule rule(spec);
    const Sampler<T, Channels> sample = [&] {
        const FloatControl control = warpControl(perspective ? interpolation : InterpolationNearest);
        return Sampler<T, Channels>{source};
    }();
    const auto warp = [&](const WarpTile &part) {
        const FloatControl control = warpControl(interpolation);
        return perspective ? warpRows<pixel>(part, rule, WarpMap<true>{spec.coeffs}, sample)
                           : warpRows<pixel>(part, rule, WarpMap<false>{spec.coeffs}, sample);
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
    const auto &resizing = *(const ResizeSpec *)((const char *)&spec + spec.resizing);
    const auto resize = [&](const WarpTile &part) {
        const ImagePoint first = {part.x.first - spec.resized.x, part.y.first - spec.resized.y};
        const ImageSize size = {part.x.last - part.x.first + 1, part.y.last - part.y.first + 1};
        const FloatControl control = warpControl(interpolation);
        resizeTile(Channels, resizing, Tile(resizing, first, size, BorderReplicate), Rows{src, srcStep},
                   Rows{(T *)part.dst.first, dstStep}, buffer);
    };
    bool any;
    if (spec.resizing)
        any = warpAround<pixel>(tile, {spec.resized.x, spec.resized.x + resizing.x.dstLength - 1},
                                {spec.resized.y, spec.resized.y + resizing.y.dstLength - 1}, resize, warp);
    else if (turnsWhole(spec))
        any = warpAround<pixel>(tile, spec.span(spec.inner, spec.inner.first), {spec.inner.first, spec.inner.last},
                                turn, warp);
    else any = warp(tile);
    if (spec.smoothEdge) { // of affine warps with the caller's tiny numbers
        const FloatControl control = warpControl(perspective ? interpolation : InterpolationNearest);
        smoothEdges(tile, pixel, blendPixel<T, Channels>);
    }
    return any || (cubic || perspective ? !rule.warns : spec.scales || rule.reach != WarpRule::Inner);
}

template <template <class, int> class Sampler, class T, int Channels, WarpName name>
Status warp(const T *src, s32 srcStep, T *dst, s32 dstStep, ImagePoint offset, ImageSize size, const WarpSpec *block,
            u8 *buffer)
{
    constexpr InterpolationKind interpolation = Sampler<T, Channels>::interpolation;
    if (Status bad = checkWarpTile(block, name, interpolation, elementType<T>, Channels, src, srcStep, dst, dstStep,
                                   offset, size, buffer))
        return bad;
    const WarpSpec &spec = *warpSpecIn(block);
    const bool affine = spec.transform == QuadTransformAffine, cubic = interpolation == InterpolationCubic,
               tells = !affine || cubic || (interpolation == InterpolationLinear && sizeof(T) != 1 && sizeof(T) != 8);
    if (!warpTile<Sampler, T, Channels>(spec, src, srcStep, dst, dstStep, offset, size, buffer) && tells)
        return WarningNoOverlap;
    const bool clipped = size.width > spec.dst.width - offset.x || size.height > spec.dst.height - offset.y;
    return failIf(clipped && !(name == WarpName::Perspective && affine && cubic), WarningTileClipped);
}

} // namespace own
