#pragma once

#include "core/types.h"

namespace own {

/// dst[i] = src[length - 1 - i] for elements of 1, 2, 4, 8 or 12 bytes; dst may be src. StatusNullPointer, then
/// StatusBadSize for a length below 1.
template <int ElementSize>
Status flipArray(const void *src, void *dst, s32 length);
inline constexpr auto ownFlip_8u = flipArray<1>, ownFlip_16u = flipArray<2>, ownFlip_32s = flipArray<4>;
template <int ElementSize>
Status flipArrayInPlace(void *srcDst, s32 length)
{
    return flipArray<ElementSize>(srcDst, srcDst, length);
}
inline constexpr auto ownFlipInPlace_8u = flipArrayInPlace<1>, ownFlipInPlace_16u = flipArrayInPlace<2>,
                      ownFlipInPlace_32s = flipArrayInPlace<4>;

} // namespace own
