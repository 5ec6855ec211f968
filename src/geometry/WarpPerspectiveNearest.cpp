#include "geometry/WarpPerspective.h"

using namespace own;

template <class T, int Channels>
constexpr auto nearest = warpPerspective<Nearest<Channels *int(sizeof(T))>, T, Channels, InterpolationNearest>;

AXOI_EXPORT(axoiWarpPerspectiveNearestInit, initPerspective<InterpolationNearest>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_8u_C1R, nearest<u8, 1>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_8u_C3R, nearest<u8, 3>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_8u_C4R, nearest<u8, 4>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_16u_C1R, nearest<u16, 1>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_16u_C3R, nearest<u16, 3>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_16u_C4R, nearest<u16, 4>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_16s_C1R, nearest<s16, 1>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_16s_C3R, nearest<s16, 3>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_16s_C4R, nearest<s16, 4>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_32f_C1R, nearest<float, 1>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_32f_C3R, nearest<float, 3>)
AXOI_EXPORT(axoiWarpPerspectiveNearest_32f_C4R, nearest<float, 4>)
