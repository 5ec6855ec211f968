#include "geometry/WarpAffine.h"

using namespace own;

template <class T, int Channels, WarpTag tag = WarpTagPlain>
constexpr auto nearest = warpAffine<Nearest<Channels *int(sizeof(T))>, T, Channels, InterpolationNearest, tag>;

AXOI_EXPORT(axoiWarpAffineNearestInit, initAffine<InterpolationNearest>)
AXOI_EXPORT(axoiWarpAffineNearestInit_L, initAffine<InterpolationNearest, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_8u_C1R, nearest<u8, 1>)
AXOI_EXPORT(axoiWarpAffineNearest_8u_C1R_L, nearest<u8, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_8u_C3R, nearest<u8, 3>)
AXOI_EXPORT(axoiWarpAffineNearest_8u_C3R_L, nearest<u8, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_8u_C4R, nearest<u8, 4>)
AXOI_EXPORT(axoiWarpAffineNearest_8u_C4R_L, nearest<u8, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_16u_C1R, nearest<u16, 1>)
AXOI_EXPORT(axoiWarpAffineNearest_16u_C1R_L, nearest<u16, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_16u_C3R, nearest<u16, 3>)
AXOI_EXPORT(axoiWarpAffineNearest_16u_C3R_L, nearest<u16, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_16u_C4R, nearest<u16, 4>)
AXOI_EXPORT(axoiWarpAffineNearest_16u_C4R_L, nearest<u16, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_16s_C1R, nearest<s16, 1>)
AXOI_EXPORT(axoiWarpAffineNearest_16s_C1R_L, nearest<s16, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_16s_C3R, nearest<s16, 3>)
AXOI_EXPORT(axoiWarpAffineNearest_16s_C3R_L, nearest<s16, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_16s_C4R, nearest<s16, 4>)
AXOI_EXPORT(axoiWarpAffineNearest_16s_C4R_L, nearest<s16, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_32f_C1R, nearest<float, 1>)
AXOI_EXPORT(axoiWarpAffineNearest_32f_C1R_L, nearest<float, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_32f_C3R, nearest<float, 3>)
AXOI_EXPORT(axoiWarpAffineNearest_32f_C3R_L, nearest<float, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_32f_C4R, nearest<float, 4>)
AXOI_EXPORT(axoiWarpAffineNearest_32f_C4R_L, nearest<float, 4, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_64f_C1R, nearest<double, 1>)
AXOI_EXPORT(axoiWarpAffineNearest_64f_C1R_L, nearest<double, 1, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_64f_C3R, nearest<double, 3>)
AXOI_EXPORT(axoiWarpAffineNearest_64f_C3R_L, nearest<double, 3, WarpTagLong>)
AXOI_EXPORT(axoiWarpAffineNearest_64f_C4R, nearest<double, 4>)
AXOI_EXPORT(axoiWarpAffineNearest_64f_C4R_L, nearest<double, 4, WarpTagLong>)
