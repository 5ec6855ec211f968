#include "geometry/WarpAffine.h"

using namespace own;

template <class T, int Channels, bool isLong>
constexpr auto cubic = warpAffine<Cubic<T, Channels>, T, Channels, InterpolationCubic, isLong>;

template <bool isLong>
static Status init(ImageSize src, ImageSize dst, ElementType type, const void *coeffs, CoeffDirection direction,
                   s32 channels, double valueB, double valueC, BorderMode border, const double *constant,
                   s32 smoothEdge, WarpSpec *spec, u8 *buffer)
{
    return buildAffine(isLong, InterpolationCubic, src, dst, type, coeffs, direction, channels, valueB, valueC, border,
                       constant, smoothEdge, spec, buffer);
}

AXOI_EXPORT_L(axoiWarpAffineCubicInit, init<isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_8u_C1R, cubic<u8, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_8u_C3R, cubic<u8, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_8u_C4R, cubic<u8, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16u_C1R, cubic<u16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16u_C3R, cubic<u16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16u_C4R, cubic<u16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16s_C1R, cubic<s16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16s_C3R, cubic<s16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16s_C4R, cubic<s16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_32f_C1R, cubic<float, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_32f_C3R, cubic<float, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_32f_C4R, cubic<float, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_64f_C1R, cubic<double, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_64f_C3R, cubic<double, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_64f_C4R, cubic<double, 4, isLong>)
