#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Extremes.h"

using namespace own;

AXOI_EXPORT(axoiMinIndx_16s_AC4R, placedExtreme<End::Least, AC4>)
AXOI_EXPORT(axoiMinIndx_16s_C1R, placedExtreme<End::Least, C1>)
AXOI_EXPORT(axoiMinIndx_16s_C3R, placedExtreme<End::Least, C3>)
AXOI_EXPORT(axoiMinIndx_16s_C4R, placedExtreme<End::Least, C4>)
AXOI_EXPORT(axoiMinIndx_16u_AC4R, placedExtreme<End::Least, AC4>)
AXOI_EXPORT(axoiMinIndx_16u_C1R, placedExtreme<End::Least, C1>)
AXOI_EXPORT(axoiMinIndx_16u_C3R, placedExtreme<End::Least, C3>)
AXOI_EXPORT(axoiMinIndx_16u_C4R, placedExtreme<End::Least, C4>)
AXOI_EXPORT(axoiMinIndx_32f_AC4R, placedExtreme<End::Least, AC4>)
AXOI_EXPORT(axoiMinIndx_32f_C1R, placedExtreme<End::Least, C1>)
AXOI_EXPORT(axoiMinIndx_32f_C3R, placedExtreme<End::Least, C3>)
AXOI_EXPORT(axoiMinIndx_32f_C4R, placedExtreme<End::Least, C4>)
AXOI_EXPORT(axoiMinIndx_8u_AC4R, placedExtreme<End::Least, AC4>)
AXOI_EXPORT(axoiMinIndx_8u_C1R, placedExtreme<End::Least, C1>)
AXOI_EXPORT(axoiMinIndx_8u_C3R, placedExtreme<End::Least, C3>)
AXOI_EXPORT(axoiMinIndx_8u_C4R, placedExtreme<End::Least, C4>)
