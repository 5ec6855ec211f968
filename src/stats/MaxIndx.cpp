#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Extremes.h"

using namespace own;

AXOI_EXPORT(axoiMaxIndx_16s_AC4R, placedExtreme<End::Most, AC4>)
AXOI_EXPORT(axoiMaxIndx_16s_C1R, placedExtreme<End::Most, C1>)
AXOI_EXPORT(axoiMaxIndx_16s_C3R, placedExtreme<End::Most, C3>)
AXOI_EXPORT(axoiMaxIndx_16s_C4R, placedExtreme<End::Most, C4>)
AXOI_EXPORT(axoiMaxIndx_16u_AC4R, placedExtreme<End::Most, AC4>)
AXOI_EXPORT(axoiMaxIndx_16u_C1R, placedExtreme<End::Most, C1>)
AXOI_EXPORT(axoiMaxIndx_16u_C3R, placedExtreme<End::Most, C3>)
AXOI_EXPORT(axoiMaxIndx_16u_C4R, placedExtreme<End::Most, C4>)
AXOI_EXPORT(axoiMaxIndx_32f_AC4R, placedExtreme<End::Most, AC4>)
AXOI_EXPORT(axoiMaxIndx_32f_C1R, placedExtreme<End::Most, C1>)
AXOI_EXPORT(axoiMaxIndx_32f_C3R, placedExtreme<End::Most, C3>)
AXOI_EXPORT(axoiMaxIndx_32f_C4R, placedExtreme<End::Most, C4>)
AXOI_EXPORT(axoiMaxIndx_8u_AC4R, placedExtreme<End::Most, AC4>)
AXOI_EXPORT(axoiMaxIndx_8u_C1R, placedExtreme<End::Most, C1>)
AXOI_EXPORT(axoiMaxIndx_8u_C3R, placedExtreme<End::Most, C3>)
AXOI_EXPORT(axoiMaxIndx_8u_C4R, placedExtreme<End::Most, C4>)
