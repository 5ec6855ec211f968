/*
 * Binds the public normalised cross-correlation entry points to the shared matching templates,
 * with Likeness::Correlation fixed at compile time; one `match` serves three source formats.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Matching.h"

using namespace own;

AXOI_EXPORT(axoiCrossCorrNormGetBufferSize, matchGetBufferSize<Likeness::Correlation>)
AXOI_EXPORT(axoiCrossCorrNorm_16u32f_C1R, match<Likeness::Correlation>)
AXOI_EXPORT(axoiCrossCorrNorm_32f_C1R, match<Likeness::Correlation>)
AXOI_EXPORT(axoiCrossCorrNorm_8u32f_C1R, match<Likeness::Correlation>)
AXOI_EXPORT(axoiCrossCorrNorm_8u_C1RSfs, matchScaled<Likeness::Correlation>)
