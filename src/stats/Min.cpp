#include "axoi/stats.h"
#include "core/export.h"
#include "stats/Extremes.h"

using namespace own;

AXOI_EXPORT(axoiMin_16s_AC4R, extreme<End::Least, AC4>)
AXOI_EXPORT(axoiMin_16s_C1R, extreme<End::Least, C1>)
AXOI_EXPORT(axoiMin_16s_C3R, extreme<End::Least, C3>)
AXOI_EXPORT(axoiMin_16s_C4R, extreme<End::Least, C4>)
AXOI_EXPORT(axoiMin_16u_AC4R, extreme<End::Least, AC4>)
AXOI_EXPORT(axoiMin_16u_C1R, extreme<End::Least, C1>)
AXOI_EXPORT(axoiMin_16u_C3R, extreme<End::Least, C3>)
AXOI_EXPORT(axoiMin_16u_C4R, extreme<End::Least, C4>)
AXOI_EXPORT(axoiMin_32f_AC4R, extreme<End::Least, AC4>)
AXOI_EXPORT(axoiMin_32f_C1R, extreme<End::Least, C1>)
AXOI_EXPORT(axoiMin_32f_C3R, extreme<End::Least, C3>)
AXOI_EXPORT(axoiMin_32f_C4R, extreme<End::Least, C4>)
AXOI_EXPORT(axoiMin_8u_AC4R, extreme<End::Least, AC4>)
AXOI_EXPORT(axoiMin_8u_C1R, extreme<End::Least, C1>)
AXOI_EXPORT(axoiMin_8u_C3R, extreme<End::Least, C3>)
AXOI_EXPORT(axoiMin_8u_C4R, extreme<End::Least, C4>)
