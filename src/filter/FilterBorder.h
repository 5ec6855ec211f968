#pragma once

#include "axoi/filter.h"
#include "core/types.h"

/// The general filter, for functions that filter on their way: with the arguments of the exported names.
namespace own {

Status filterBorderGetSize(ImageSize kernel, ImageSize size, ElementType type, ElementType kernelType, s32 channels,
                           s32 *specBytes, s32 *bufferBytes);
/// For a kernel of floats, or of doubles.
template <class Tap>
Status filterBorderInit(const Tap *kernel, ImageSize size, ElementType type, s32 channels, u32 mode,
                        FilterBorderSpec *block);
template <Layout L, class T>
Status filterBorder(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, BorderMode border,
                    const T *borderValue, const FilterBorderSpec *block, u8 *buffer);

} // namespace own
