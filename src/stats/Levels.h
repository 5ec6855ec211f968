#pragma once

#include "core/types.h"

namespace own {

/// How many pixels have each level.
struct Levels {
    u64 count[256];
};
Levels countLevels(ImageSize size, Rows<const u8> image);

} // namespace own
