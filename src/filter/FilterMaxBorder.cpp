/*
 * Binds the exported maximum filters, for four element types with four channel layouts each, to
 * the shared window code by naming Maximum as the operation. The caller asks for the buffer size
 * first and then filters.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/WindowExtremes.h"

using namespace own;

// Takes no operation as a parameter, so the size doesn't depend on the maximum being sought. The
// element type isn't named below either; only the layout differs between the entries of a type.
AXOI_EXPORT(axoiFilterMaxBorderGetBufferSize, extremesGetBufferSize)
AXOI_EXPORT(axoiFilterMaxBorder_16s_AC4R, filterExtremes<Maximum, AC4>)
AXOI_EXPORT(axoiFilterMaxBorder_16s_C1R, filterExtremes<Maximum, C1>)
AXOI_EXPORT(axoiFilterMaxBorder_16s_C3R, filterExtremes<Maximum, C3>)
AXOI_EXPORT(axoiFilterMaxBorder_16s_C4R, filterExtremes<Maximum, C4>)
AXOI_EXPORT(axoiFilterMaxBorder_16u_AC4R, filterExtremes<Maximum, AC4>)
AXOI_EXPORT(axoiFilterMaxBorder_16u_C1R, filterExtremes<Maximum, C1>)
AXOI_EXPORT(axoiFilterMaxBorder_16u_C3R, filterExtremes<Maximum, C3>)
AXOI_EXPORT(axoiFilterMaxBorder_16u_C4R, filterExtremes<Maximum, C4>)
AXOI_EXPORT(axoiFilterMaxBorder_32f_AC4R, filterExtremes<Maximum, AC4>)
AXOI_EXPORT(axoiFilterMaxBorder_32f_C1R, filterExtremes<Maximum, C1>)
AXOI_EXPORT(axoiFilterMaxBorder_32f_C3R, filterExtremes<Maximum, C3>)
AXOI_EXPORT(axoiFilterMaxBorder_32f_C4R, filterExtremes<Maximum, C4>)
AXOI_EXPORT(axoiFilterMaxBorder_8u_AC4R, filterExtremes<Maximum, AC4>)
AXOI_EXPORT(axoiFilterMaxBorder_8u_C1R, filterExtremes<Maximum, C1>)
AXOI_EXPORT(axoiFilterMaxBorder_8u_C3R, filterExtremes<Maximum, C3>)
AXOI_EXPORT(axoiFilterMaxBorder_8u_C4R, filterExtremes<Maximum, C4>)
