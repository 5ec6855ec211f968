#include "geometry/WarpAffine.h"

using namespace own;

template <class T, int Channels, WarpTag tag = WarpTagPlain>
constexpr auto cubic = warpAffine<Cubic<T, Channels>, T, Channels, InterpolationCubic, tag>;

AXOI_EXPORT(axoiWarpAffineCubicInit, initAffineCubic<>)
AXOI_EXPORT(axoiWarpAffineCubicInit_L, initAffineCubic<WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_8u_C1R, cubic<u8, 1>)
AXOI_EXPORT(axoiWarpAffineCubic_8u_C1R_L, cubic<u8, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_8u_C3R, cubic<u8, 3>)
AXOI_EXPORT(axoiWarpAffineCubic_8u_C3R_L, cubic<u8, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_8u_C4R, cubic<u8, 4>)
AXOI_EXPORT(axoiWarpAffineCubic_8u_C4R_L, cubic<u8, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_16u_C1R, cubic<u16, 1>)
AXOI_EXPORT(axoiWarpAffineCubic_16u_C1R_L, cubic<u16, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_16u_C3R, cubic<u16, 3>)
AXOI_EXPORT(axoiWarpAffineCubic_16u_C3R_L, cubic<u16, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_16u_C4R, cubic<u16, 4>)
AXOI_EXPORT(axoiWarpAffineCubic_16u_C4R_L, cubic<u16, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_16s_C1R, cubic<s16, 1>)
AXOI_EXPORT(axoiWarpAffineCubic_16s_C1R_L, cubic<s16, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_16s_C3R, cubic<s16, 3>)
AXOI_EXPORT(axoiWarpAffineCubic_16s_C3R_L, cubic<s16, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_16s_C4R, cubic<s16, 4>)
AXOI_EXPORT(axoiWarpAffineCubic_16s_C4R_L, cubic<s16, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_32f_C1R, cubic<float, 1>)
AXOI_EXPORT(axoiWarpAffineCubic_32f_C1R_L, cubic<float, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_32f_C3R, cubic<float, 3>)
AXOI_EXPORT(axoiWarpAffineCubic_32f_C3R_L, cubic<float, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_32f_C4R, cubic<float, 4>)
AXOI_EXPORT(axoiWarpAffineCubic_32f_C4R_L, cubic<float, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_64f_C1R, cubic<double, 1>)
AXOI_EXPORT(axoiWarpAffineCubic_64f_C1R_L, cubic<double, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_64f_C3R, cubic<double, 3>)
AXOI_EXPORT(axoiWarpAffineCubic_64f_C3R_L, cubic<double, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineCubic_64f_C4R, cubic<double, 4>)
AXOI_EXPORT(axoiWarpAffineCubic_64f_C4R_L, cubic<double, 4, WarpTagLong>)
