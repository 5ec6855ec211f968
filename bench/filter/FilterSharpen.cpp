/*
 * Benchmarks the sharpening filter with a 3x3 mask: 8-bit pixels in three channel layouts, 16-bit
 * and float pixels in one channel.
 */
#include "masks.h"

static const bench::Bench benches[] = {
    MASK_FILTER(axoiFilterSharpenBorder_8u_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSharpenBorder_8u_C3R, MaskShape3x3),
    MASK_FILTER(axoiFilterSharpenBorder_8u_AC4R, MaskShape3x3),
    MASK_FILTER(axoiFilterSharpenBorder_16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterSharpenBorder_32f_C1R, MaskShape3x3),
};
