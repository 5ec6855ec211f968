#pragma once

#include "core/walk.h"

namespace own {

/// Makes rows of columns. Pixels have P bytes; the size is the source's, and steps may be negative.
template <int P>
void transpose(Area size, Rows<char> dst, Rows<const char> src);

} // namespace own
