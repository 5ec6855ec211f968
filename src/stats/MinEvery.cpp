#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Every.h"

using namespace own;

AXOI_EXPORT(axoiMinEvery_16s_AC4IR, everyInPlace<End::Least, AC4>)
AXOI_EXPORT(axoiMinEvery_16s_C1IR, everyInPlace<End::Least, C1>)
AXOI_EXPORT(axoiMinEvery_16s_C3IR, everyInPlace<End::Least, C3>)
AXOI_EXPORT(axoiMinEvery_16s_C4IR, everyInPlace<End::Least, C4>)
AXOI_EXPORT(axoiMinEvery_16u_AC4IR, everyInPlace<End::Least, AC4>)
AXOI_EXPORT(axoiMinEvery_16u_C1IR, everyInPlace<End::Least, C1>)
AXOI_EXPORT(axoiMinEvery_16u_C1R, everyOfTwo<End::Least>)
AXOI_EXPORT(axoiMinEvery_16u_C3IR, everyInPlace<End::Least, C3>)
AXOI_EXPORT(axoiMinEvery_16u_C4IR, everyInPlace<End::Least, C4>)
AXOI_EXPORT(axoiMinEvery_32f_AC4IR, everyInPlace<End::Least, AC4>)
AXOI_EXPORT(axoiMinEvery_32f_C1IR, everyInPlace<End::Least, C1>)
AXOI_EXPORT(axoiMinEvery_32f_C1R, everyOfTwo<End::Least>)
AXOI_EXPORT(axoiMinEvery_32f_C3IR, everyInPlace<End::Least, C3>)
AXOI_EXPORT(axoiMinEvery_32f_C4IR, everyInPlace<End::Least, C4>)
AXOI_EXPORT(axoiMinEvery_8u_AC4IR, everyInPlace<End::Least, AC4>)
AXOI_EXPORT(axoiMinEvery_8u_C1IR, everyInPlace<End::Least, C1>)
AXOI_EXPORT(axoiMinEvery_8u_C1R, everyOfTwo<End::Least>)
AXOI_EXPORT(axoiMinEvery_8u_C3IR, everyInPlace<End::Least, C3>)
AXOI_EXPORT(axoiMinEvery_8u_C4IR, everyInPlace<End::Least, C4>)
