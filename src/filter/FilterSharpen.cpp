#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Sharpness.h"

using namespace own;

namespace {

/// An eighth of 17 times the pixel minus the square around it, halves to even.
struct Sharpen3 : Centred<1, 17> {
    static auto row(auto t, auto s)
    {
        const auto a = Centred::row(t, s);
        if constexpr (std::is_same_v<Lane<decltype(a)>, float>) return a * 0.125f;
        else return (a + 3 + (a >> 3 & 1)) >> 3;
    }
};

Status getBufferSize(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels, s32 *bytes)
{
    if (mask != MaskShape3x3) return StatusBadMask;
    return laplaceBufferSize(size, mask, src, dst, channels, bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterSharpenBorderGetBufferSize, getBufferSize)

AXOI_EXPORT(axoiFilterSharpenBorder_8u_C1R, sharpness<C1, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_8u_C3R, sharpness<C3, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_8u_C4R, sharpness<C4, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_8u_AC4R, sharpness<AC4, Sharpen3>)

AXOI_EXPORT(axoiFilterSharpenBorder_16s_C1R, sharpness<C1, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_16s_C3R, sharpness<C3, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_16s_C4R, sharpness<C4, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_16s_AC4R, sharpness<AC4, Sharpen3>)

AXOI_EXPORT(axoiFilterSharpenBorder_32f_C1R, sharpness<C1, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_32f_C3R, sharpness<C3, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_32f_C4R, sharpness<C4, Sharpen3>)
AXOI_EXPORT(axoiFilterSharpenBorder_32f_AC4R, sharpness<AC4, Sharpen3>)
