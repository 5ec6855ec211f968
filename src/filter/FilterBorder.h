#pragma once

#include "core/types.h"

namespace own {

/// The sizes of the general filter's specification and buffer.
Status filterBorderGetSize(ImageSize kernel, ImageSize size, ElementType type, ElementType kernelType, s32 channels,
                           s32 *specBytes, s32 *bufferBytes);

} // namespace own
