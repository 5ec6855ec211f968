/*
 * Lists the high-pass border filters, all with the 5 x 5 mask, for several element types and
 * channel counts.
 */
#include "masks.h"

static const bench::Bench benches[] = {
    MASK_FILTER(axoiFilterHipassBorder_8u_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterHipassBorder_8u_C3R, MaskShape5x5),
    MASK_FILTER(axoiFilterHipassBorder_8u_AC4R, MaskShape5x5),
    MASK_FILTER(axoiFilterHipassBorder_16s_C1R, MaskShape5x5),
    MASK_FILTER(axoiFilterHipassBorder_32f_C1R, MaskShape5x5),
};
