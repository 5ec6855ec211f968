/*
 * Exports channelSums for one, three and four channels of bytes, of unsigned and signed 16-bit
 * elements and of floats; the layout is named here, and all computing is done in the header.
 */
#include "stats/Sum.h"

#include "axoi/stats.h"
#include "core/export.h"

using namespace own;

AXOI_EXPORT(axoiSum_8u_C1R, channelSums<C1>)
AXOI_EXPORT(axoiSum_8u_C3R, channelSums<C3>)
AXOI_EXPORT(axoiSum_8u_C4R, channelSums<C4>)
AXOI_EXPORT(axoiSum_16u_C1R, channelSums<C1>)
AXOI_EXPORT(axoiSum_16u_C3R, channelSums<C3>)
AXOI_EXPORT(axoiSum_16u_C4R, channelSums<C4>)
AXOI_EXPORT(axoiSum_16s_C1R, channelSums<C1>)
AXOI_EXPORT(axoiSum_16s_C3R, channelSums<C3>)
AXOI_EXPORT(axoiSum_16s_C4R, channelSums<C4>)
AXOI_EXPORT(axoiSum_32f_C1R, channelSums<C1>)
AXOI_EXPORT(axoiSum_32f_C3R, channelSums<C3>)
AXOI_EXPORT(axoiSum_32f_C4R, channelSums<C4>)
