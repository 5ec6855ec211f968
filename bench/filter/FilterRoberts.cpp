/*
 * Benchmarks the Roberts down filter with a 3x3 mask for three pixel types.
 */
#include "masks.h"

static const bench::Bench benches[] = {
    MASK_FILTER(axoiFilterRobertsDownBorder_8u16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterRobertsDownBorder_16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterRobertsDownBorder_32f_C1R, MaskShape3x3),
};
