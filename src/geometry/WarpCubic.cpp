#include "geometry/WarpAffine.h"

using namespace own;

namespace {

template <class T, int Channels, bool isLong>
constexpr auto affine = warp<Cubic, T, Channels, isLong ? WarpName::AffineLong : WarpName::Affine>;

} // namespace

AXOI_EXPORT_L(axoiWarpAffineCubic_8u_C1R, affine<u8, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_8u_C3R, affine<u8, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_8u_C4R, affine<u8, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16u_C1R, affine<u16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16u_C3R, affine<u16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16u_C4R, affine<u16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16s_C1R, affine<s16, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16s_C3R, affine<s16, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_16s_C4R, affine<s16, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_32f_C1R, affine<float, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_32f_C3R, affine<float, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_32f_C4R, affine<float, 4, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_64f_C1R, affine<double, 1, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_64f_C3R, affine<double, 3, isLong>)
AXOI_EXPORT_L(axoiWarpAffineCubic_64f_C4R, affine<double, 4, isLong>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_8u_C1R, warp<Cubic, u8, 1, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_8u_C3R, warp<Cubic, u8, 3, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_8u_C4R, warp<Cubic, u8, 4, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16u_C1R, warp<Cubic, u16, 1, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16u_C3R, warp<Cubic, u16, 3, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16u_C4R, warp<Cubic, u16, 4, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16s_C1R, warp<Cubic, s16, 1, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16s_C3R, warp<Cubic, s16, 3, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_16s_C4R, warp<Cubic, s16, 4, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_32f_C1R, warp<Cubic, float, 1, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_32f_C3R, warp<Cubic, float, 3, WarpName::Perspective>)
AXOI_EXPORT(axoiWarpPerspectiveCubic_32f_C4R, warp<Cubic, float, 4, WarpName::Perspective>)
