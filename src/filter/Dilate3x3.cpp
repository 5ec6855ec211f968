/*
 * Exports the shared search over nine values, set to take the maximum.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/WindowExtremes.h"

AXOI_EXPORT(axoiDilate3x3_64f_C1R, own::extremesOfNine<own::Maximum>)
