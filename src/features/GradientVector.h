#pragma once

#include "axoi/features.h"
#include "features/Gradient.h"

namespace own {

constexpr Status knownNorm(NormKind norm)
{
    return failIf(norm != NormKindL1 && norm != NormKindL2, StatusInvalidArgument);
}

Status gradientBufferSize(ImageSize size, MaskShape mask, ElementType type, s32 channels, s32 *bytes);

/// The magnitude alone of Sobel's gradients.
template <class T, class R>
Status sobelMagnitude(const T *src, s32 srcStep, R *dst, s32 dstStep, ImageSize size, MaskShape mask, NormKind norm,
                      BorderMode border, T value, u8 *buffer);

} // namespace own
