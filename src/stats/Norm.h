#pragma once

#include "core/types.h"

namespace own {

/// The largest magnitude, the sum of the magnitudes, and the root of the sum of the squares.
enum class Norm { Inf, L1, L2 };

/// A norm of each channel, as the exported functions compute it. L1 and L2 of float take an AccuracyHint at the end.
template <Norm N, Layout L, class T, class... Hint>
Status channelNorms(const T *src, s32 srcStep, ImageSize size, double *norms, Hint... hint);

/// The L2 norm of a wider image of bytes is that of the norms of its strips, whose last bits may differ.
inline constexpr s32 stripWidth = 32768;

} // namespace own
