/*
 * Lists the Laplace border filters, each function once with the 3 x 3 mask and once with the 5 x 5
 * one, so that the cost of the larger mask shows side by side.
 */
#include "masks.h"

static const bench::Bench benches[] = {
    MASK_FILTER(axoiFilterLaplaceBorder_8u_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterLaplaceBorder_8u_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterLaplaceBorder_8u_C3R, MaskShape3x3),
    MASK_FILTER(axoiFilterLaplaceBorder_8u_C3R, MaskShape5x5),
    MASK_FILTER(axoiFilterLaplaceBorder_8u_AC4R, MaskShape3x3),
    MASK_FILTER(axoiFilterLaplaceBorder_8u_AC4R, MaskShape5x5),
    MASK_FILTER(axoiFilterLaplaceBorder_16s_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterLaplaceBorder_16s_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterLaplaceBorder_32f_C1R, MaskShape3x3),
    MASK_FILTER(axoiFilterLaplaceBorder_32f_C1R, MaskShape5x5),
};
