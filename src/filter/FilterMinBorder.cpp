#include "axoi/filter.h"
#include "core/export.h"
#include "filter/WindowExtremes.h"

using namespace own;

AXOI_EXPORT(axoiFilterMinBorderGetBufferSize, extremesGetBufferSize)
AXOI_EXPORT(axoiFilterMinBorder_16s_AC4R, filterExtremes<Minimum, AC4>)
AXOI_EXPORT(axoiFilterMinBorder_16s_C1R, filterExtremes<Minimum, C1>)
AXOI_EXPORT(axoiFilterMinBorder_16s_C3R, filterExtremes<Minimum, C3>)
AXOI_EXPORT(axoiFilterMinBorder_16s_C4R, filterExtremes<Minimum, C4>)
AXOI_EXPORT(axoiFilterMinBorder_16u_AC4R, filterExtremes<Minimum, AC4>)
AXOI_EXPORT(axoiFilterMinBorder_16u_C1R, filterExtremes<Minimum, C1>)
AXOI_EXPORT(axoiFilterMinBorder_16u_C3R, filterExtremes<Minimum, C3>)
AXOI_EXPORT(axoiFilterMinBorder_16u_C4R, filterExtremes<Minimum, C4>)
AXOI_EXPORT(axoiFilterMinBorder_32f_AC4R, filterExtremes<Minimum, AC4>)
AXOI_EXPORT(axoiFilterMinBorder_32f_C1R, filterExtremes<Minimum, C1>)
AXOI_EXPORT(axoiFilterMinBorder_32f_C3R, filterExtremes<Minimum, C3>)
AXOI_EXPORT(axoiFilterMinBorder_32f_C4R, filterExtremes<Minimum, C4>)
AXOI_EXPORT(axoiFilterMinBorder_8u_AC4R, filterExtremes<Minimum, AC4>)
AXOI_EXPORT(axoiFilterMinBorder_8u_C1R, filterExtremes<Minimum, C1>)
AXOI_EXPORT(axoiFilterMinBorder_8u_C3R, filterExtremes<Minimum, C3>)
AXOI_EXPORT(axoiFilterMinBorder_8u_C4R, filterExtremes<Minimum, C4>)
