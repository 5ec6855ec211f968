#include "geometry/WarpAffine.h"

using namespace own;

template <class T, int Channels, bool isLong>
constexpr auto nearest = warpAffine<Nearest<Channels *int(sizeof(T))>, T, Channels, InterpolationNearest, isLong>;

AXOI_EXPORT_L(axoiWarpAffineNearestInit, initAffine<InterpolationNearest, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_8u_C1R, nearest<u8, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_8u_C3R, nearest<u8, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_8u_C4R, nearest<u8, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_16u_C1R, nearest<u16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_16u_C3R, nearest<u16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_16u_C4R, nearest<u16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_16s_C1R, nearest<s16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_16s_C3R, nearest<s16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_16s_C4R, nearest<s16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_32f_C1R, nearest<float, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_32f_C3R, nearest<float, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_32f_C4R, nearest<float, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_64f_C1R, nearest<double, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_64f_C3R, nearest<double, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineNearest_64f_C4R, nearest<double, 4, isLong>)
