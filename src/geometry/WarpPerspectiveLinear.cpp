#include "geometry/WarpPerspective.h"

using namespace own;

template <class T, int Channels>
constexpr auto linear = warpPerspective<Linear<T, Channels>, T, Channels, InterpolationLinear>;

AXOI_EXPORT(axoiWarpPerspectiveLinearInit, initPerspective<InterpolationLinear>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_8u_C1R, linear<u8, 1>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_8u_C3R, linear<u8, 3>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_8u_C4R, linear<u8, 4>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_16u_C1R, linear<u16, 1>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_16u_C3R, linear<u16, 3>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_16u_C4R, linear<u16, 4>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_16s_C1R, linear<s16, 1>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_16s_C3R, linear<s16, 3>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_16s_C4R, linear<s16, 4>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_32f_C1R, linear<float, 1>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_32f_C3R, linear<float, 3>)
AXOI_EXPORT(axoiWarpPerspectiveLinear_32f_C4R, linear<float, 4>)
