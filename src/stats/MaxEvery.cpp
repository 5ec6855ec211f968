#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Every.h"

using namespace own;

AXOI_EXPORT(axoiMaxEvery_16s_AC4IR, everyInPlace<End::Most, AC4>)
AXOI_EXPORT(axoiMaxEvery_16s_C1IR, everyInPlace<End::Most, C1>)
AXOI_EXPORT(axoiMaxEvery_16s_C3IR, everyInPlace<End::Most, C3>)
AXOI_EXPORT(axoiMaxEvery_16s_C4IR, everyInPlace<End::Most, C4>)
AXOI_EXPORT(axoiMaxEvery_16u_AC4IR, everyInPlace<End::Most, AC4>)
AXOI_EXPORT(axoiMaxEvery_16u_C1IR, everyInPlace<End::Most, C1>)
AXOI_EXPORT(axoiMaxEvery_16u_C1R, everyOfTwo<End::Most>)
AXOI_EXPORT(axoiMaxEvery_16u_C3IR, everyInPlace<End::Most, C3>)
AXOI_EXPORT(axoiMaxEvery_16u_C4IR, everyInPlace<End::Most, C4>)
AXOI_EXPORT(axoiMaxEvery_32f_AC4IR, everyInPlace<End::Most, AC4>)
AXOI_EXPORT(axoiMaxEvery_32f_C1IR, everyInPlace<End::Most, C1>)
AXOI_EXPORT(axoiMaxEvery_32f_C1R, everyOfTwo<End::Most>)
AXOI_EXPORT(axoiMaxEvery_32f_C3IR, everyInPlace<End::Most, C3>)
AXOI_EXPORT(axoiMaxEvery_32f_C4IR, everyInPlace<End::Most, C4>)
AXOI_EXPORT(axoiMaxEvery_8u_AC4IR, everyInPlace<End::Most, AC4>)
AXOI_EXPORT(axoiMaxEvery_8u_C1IR, everyInPlace<End::Most, C1>)
AXOI_EXPORT(axoiMaxEvery_8u_C1R, everyOfTwo<End::Most>)
AXOI_EXPORT(axoiMaxEvery_8u_C3IR, everyInPlace<End::Most, C3>)
AXOI_EXPORT(axoiMaxEvery_8u_C4IR, everyInPlace<End::Most, C4>)
