#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Matching.h"

using namespace own;

AXOI_EXPORT(axoiSqrDistanceNormGetBufferSize, matchGetBufferSize<Likeness::Distance>)
AXOI_EXPORT(axoiSqrDistanceNorm_16u32f_C1R, match<Likeness::Distance>)
AXOI_EXPORT(axoiSqrDistanceNorm_32f_C1R, match<Likeness::Distance>)
AXOI_EXPORT(axoiSqrDistanceNorm_8u32f_C1R, match<Likeness::Distance>)
AXOI_EXPORT(axoiSqrDistanceNorm_8u_C1RSfs, matchScaled<Likeness::Distance>)
