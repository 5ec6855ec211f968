#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Extremes.h"

using namespace own;

AXOI_EXPORT(axoiMinMax_16s_AC4R, bothExtremes<AC4>)
AXOI_EXPORT(axoiMinMax_16s_C1R, bothExtremes<C1>)
AXOI_EXPORT(axoiMinMax_16s_C3R, bothExtremes<C3>)
AXOI_EXPORT(axoiMinMax_16s_C4R, bothExtremes<C4>)
AXOI_EXPORT(axoiMinMax_16u_AC4R, bothExtremes<AC4>)
AXOI_EXPORT(axoiMinMax_16u_C1R, bothExtremes<C1>)
AXOI_EXPORT(axoiMinMax_16u_C3R, bothExtremes<C3>)
AXOI_EXPORT(axoiMinMax_16u_C4R, bothExtremes<C4>)
AXOI_EXPORT(axoiMinMax_32f_AC4R, bothExtremes<AC4>)
AXOI_EXPORT(axoiMinMax_32f_C1R, bothExtremes<C1>)
AXOI_EXPORT(axoiMinMax_32f_C3R, bothExtremes<C3>)
AXOI_EXPORT(axoiMinMax_32f_C4R, bothExtremes<C4>)
AXOI_EXPORT(axoiMinMax_8u_AC4R, bothExtremes<AC4>)
AXOI_EXPORT(axoiMinMax_8u_C1R, bothExtremes<C1>)
AXOI_EXPORT(axoiMinMax_8u_C3R, bothExtremes<C3>)
AXOI_EXPORT(axoiMinMax_8u_C4R, bothExtremes<C4>)
