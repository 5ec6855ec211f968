/*
 * Benchmarks the horizontal and vertical Sobel filters for three pixel types. The mask is an
 * argument of the filter and not part of its name, so each function is listed twice, once with a
 * 3x3 and once with a 5x5 mask.
 */
#include "masks.h"

static const bench::Bench benches[] = {
    MASK_FILTER(axoiFilterSobelHorizBorder_8u16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSobelHorizBorder_8u16s_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterSobelHorizBorder_16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSobelHorizBorder_16s_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterSobelHorizBorder_32f_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSobelHorizBorder_32f_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterSobelVertBorder_8u16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSobelVertBorder_8u16s_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterSobelVertBorder_16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSobelVertBorder_16s_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterSobelVertBorder_32f_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSobelVertBorder_32f_C1R, MaskShape5x5),
};
