#pragma once

#include "core/types.h"

namespace own {

/// The mean of each channel, as the exported functions compute it. The functions of float take an AccuracyHint at the
/// end. For AC4, which only float has, there are three means.
template <Layout L, class T, class... Hint>
Status channelMeans(const T *src, s32 srcStep, ImageSize size, double *means, Hint... hint);

inline constexpr auto ownMean_32f_AC4 = channelMeans<AC4, float, AccuracyHint>;

} // namespace own
