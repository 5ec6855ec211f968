#pragma once

#include "core/types.h"

namespace own {

/// Replaces the elements that are less than the threshold. What is not a number stays.
void replaceLess(ImageSize size, Rows<float> image, float threshold, float value);

} // namespace own
