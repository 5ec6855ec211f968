#include "geometry/WarpAffine.h"

using namespace own;

template <class T, int Channels, WarpTag tag = WarpTagPlain>
constexpr auto linear = warpAffine<Linear<T, Channels>, T, Channels, InterpolationLinear, tag>;

AXOI_EXPORT(axoiWarpAffineLinearInit, initAffine<InterpolationLinear>)
AXOI_EXPORT(axoiWarpAffineLinearInit_L, initAffine<InterpolationLinear, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_8u_C1R, linear<u8, 1>)
AXOI_EXPORT(axoiWarpAffineLinear_8u_C1R_L, linear<u8, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_8u_C3R, linear<u8, 3>)
AXOI_EXPORT(axoiWarpAffineLinear_8u_C3R_L, linear<u8, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_8u_C4R, linear<u8, 4>)
AXOI_EXPORT(axoiWarpAffineLinear_8u_C4R_L, linear<u8, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_16u_C1R, linear<u16, 1>)
AXOI_EXPORT(axoiWarpAffineLinear_16u_C1R_L, linear<u16, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_16u_C3R, linear<u16, 3>)
AXOI_EXPORT(axoiWarpAffineLinear_16u_C3R_L, linear<u16, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_16u_C4R, linear<u16, 4>)
AXOI_EXPORT(axoiWarpAffineLinear_16u_C4R_L, linear<u16, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_16s_C1R, linear<s16, 1>)
AXOI_EXPORT(axoiWarpAffineLinear_16s_C1R_L, linear<s16, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_16s_C3R, linear<s16, 3>)
AXOI_EXPORT(axoiWarpAffineLinear_16s_C3R_L, linear<s16, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_16s_C4R, linear<s16, 4>)
AXOI_EXPORT(axoiWarpAffineLinear_16s_C4R_L, linear<s16, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_32f_C1R, linear<float, 1>)
AXOI_EXPORT(axoiWarpAffineLinear_32f_C1R_L, linear<float, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_32f_C3R, linear<float, 3>)
AXOI_EXPORT(axoiWarpAffineLinear_32f_C3R_L, linear<float, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_32f_C4R, linear<float, 4>)
AXOI_EXPORT(axoiWarpAffineLinear_32f_C4R_L, linear<float, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_64f_C1R, linear<double, 1>)
AXOI_EXPORT(axoiWarpAffineLinear_64f_C1R_L, linear<double, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_64f_C3R, linear<double, 3>)
AXOI_EXPORT(axoiWarpAffineLinear_64f_C3R_L, linear<double, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineLinear_64f_C4R, linear<double, 4>)
AXOI_EXPORT(axoiWarpAffineLinear_64f_C4R_L, linear<double, 4, WarpTagLong>)
