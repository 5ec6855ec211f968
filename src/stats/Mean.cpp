#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Sum.h"

using namespace own;

/// For functions of float, with an AccuracyHint at the end.
template <Layout L, class T, class... Hint>
static Status channelMeans(const T *src, s32 srcStep, ImageSize size, double *means, Hint... hint)
{
    if (Status bad = channelSums<L>(src, srcStep, size, means, hint...)) return bad;
    const double pixels = double(size.width) * size.height, share = 1 / pixels;
    for (int c = 0; c < L.stored; ++c) means[c] = L.stored == 1 ? means[c] / pixels : share * means[c];
    return StatusOk;
}

AXOI_EXPORT(axoiMean_8u_C1R, channelMeans<C1>)
AXOI_EXPORT(axoiMean_8u_C3R, channelMeans<C3>)
AXOI_EXPORT(axoiMean_8u_C4R, channelMeans<C4>)
AXOI_EXPORT(axoiMean_16u_C1R, channelMeans<C1>)
AXOI_EXPORT(axoiMean_16u_C3R, channelMeans<C3>)
AXOI_EXPORT(axoiMean_16u_C4R, channelMeans<C4>)
AXOI_EXPORT(axoiMean_16s_C1R, channelMeans<C1>)
AXOI_EXPORT(axoiMean_16s_C3R, channelMeans<C3>)
AXOI_EXPORT(axoiMean_16s_C4R, channelMeans<C4>)
AXOI_EXPORT(axoiMean_32f_C1R, channelMeans<C1>)
AXOI_EXPORT(axoiMean_32f_C3R, channelMeans<C3>)
AXOI_EXPORT(axoiMean_32f_C4R, channelMeans<C4>)
