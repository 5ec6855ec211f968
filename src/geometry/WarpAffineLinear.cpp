#include "geometry/WarpAffine.h"

using namespace own;

template <class T, int Channels, bool isLong>
constexpr auto linear = warpAffine<Linear<T, Channels>, T, Channels, InterpolationLinear, isLong>;

AXOI_EXPORT_L(axoiWarpAffineLinearInit, initAffine<InterpolationLinear, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_8u_C1R, linear<u8, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_8u_C3R, linear<u8, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_8u_C4R, linear<u8, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_16u_C1R, linear<u16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_16u_C3R, linear<u16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_16u_C4R, linear<u16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_16s_C1R, linear<s16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_16s_C3R, linear<s16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_16s_C4R, linear<s16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_32f_C1R, linear<float, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_32f_C3R, linear<float, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_32f_C4R, linear<float, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_64f_C1R, linear<double, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_64f_C3R, linear<double, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineLinear_64f_C4R, linear<double, 4, isLong>)
