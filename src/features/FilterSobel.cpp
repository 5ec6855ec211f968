/*
 * Filters one channel with a Sobel mask through gradientVector, and tells how large a buffer that
 * takes. Both entry points check their arguments and leave the work to the shared gradient code.
 */
#include "core/export.h"
#include "features/GradientVector.h"

using namespace own;

namespace {

template <class T, class R>
Status filterSobel(const T *src, s32 srcStep, R *dst, s32 dstStep, ImageSize size, MaskShape mask, NormKind norm,
                   BorderMode border, T value, u8 *buffer)
{
    // The element size is made signed so that negative steps keep their sign in the remainder.
    const bool aligned = srcStep % s32{sizeof(T)} == 0 && dstStep % s32{sizeof(R)} == 0;
    // Mirrored borders are refused even when flags above the low four bits are set.
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), failIf(!aligned, StatusStepAlignment),
                             knownMask(mask), knownNorm(norm), knownBorder(border),
                             failIf(border != BorderAllInMemory && (border & 15) == BorderMirror, StatusBadBorder)))
        return bad;
    // The null pairs are results that are not asked for.
    return gradientVector<1, Sobel3, Sobel5, T, R>(src, srcStep, nullptr, 0, nullptr, 0, dst, dstStep, nullptr, 0, size,
                                                   mask, norm, border, value, buffer);
}

Status getBufferSize(ImageSize size, MaskShape mask, NormKind norm, ElementType src, ElementType dst, s32 channels,
                     s32 *bytes)
{
    // Accepts the pairs that the exports below offer: 8u gives 16s, and other sources give 32f.
    const bool known = dst == (src == ElementType8u ? ElementType16s : ElementType32f);
    if (Status bad = firstOf(knownMask(mask), knownNorm(norm), usualType(src), failIf(!known, StatusBadElementType),
                             failIf(channels != 1, StatusBadChannelCount)))
        return bad;
    return gradientBufferSize(size, mask, src, 1, bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterSobelGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterSobel_16s32f_C1R, filterSobel)
AXOI_EXPORT(axoiFilterSobel_16u32f_C1R, filterSobel)
AXOI_EXPORT(axoiFilterSobel_32f_C1R, filterSobel)
AXOI_EXPORT(axoiFilterSobel_8u16s_C1R, filterSobel)
