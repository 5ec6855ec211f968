#include "geometry/WarpPerspective.h"

using namespace own;

template <class T, int Channels>
constexpr auto cubic = warpPerspective<Cubic<T, Channels>, T, Channels, InterpolationCubic>;

AXOI_EXPORT(axoiWarpPerspectiveCubicInit, initPerspectiveCubic)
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
