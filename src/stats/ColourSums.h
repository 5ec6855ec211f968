#pragma once

#include "core/types.h"

namespace own {

/// Sums and means of the three colours of float images with alpha. No exported function has them.
Status colourSums(const float *src, s32 srcStep, ImageSize size, double *sums, AccuracyHint hint);
Status colourMeans(const float *src, s32 srcStep, ImageSize size, double *means, AccuracyHint hint);
inline constexpr auto ownMean_32f_AC4 = colourMeans;

} // namespace own
