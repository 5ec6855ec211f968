#include "geometry/WarpPerspective.h"

using namespace own;

template <class T, int Channels>
constexpr auto cubic = warpPerspective<Cubic<T, Channels>, T, Channels, InterpolationCubic>;

static Status init(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const void *coeffs,
                   CoeffDirection direction, s32 channels, double valueB, double valueC, BorderMode border,
                   const double *constant, s32 smoothEdge, WarpSpec *spec, u8 *buffer)
{
    return buildPerspective(InterpolationCubic, src, region, dst, type, coeffs, direction, channels, valueB, valueC,
                            border, constant, smoothEdge, spec, buffer);
}

AXOI_EXPORT(axoiWarpPerspectiveCubicInit, init)
AXOI_EXPORT(axoiWarpPerspectiveCubic_8u_C1R, cubic<u8, 1>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_8u_C3R, cubic<u8, 3>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_8u_C4R, cubic<u8, 4>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16u_C1R, cubic<u16, 1>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16u_C3R, cubic<u16, 3>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16u_C4R, cubic<u16, 4>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16s_C1R, cubic<s16, 1>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16s_C3R, cubic<s16, 3>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16s_C4R, cubic<s16, 4>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_32f_C1R, cubic<float, 1>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_32f_C3R, cubic<float, 3>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_32f_C4R, cubic<float, 4>)
