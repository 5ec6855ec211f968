/*
 * Binds the exported high-pass functions to the shared sharpness template, with Laplace3 and
 * Hipass5 as the two kernels. The size query follows the same split: a 3x3 mask is answered by the
 * Laplace filter's query, a 5x5 mask here.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Sharpness.h"

using namespace own;

namespace {

using Hipass5 = Centred<2, 25>;

/// With a 5x5 mask, only the destination's type counts.
Status getBufferSize(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels, s32 *bytes)
{
    // Tested first, so that an unknown mask is reported before any other error and only the 5x5
    // mask is left after the next line.
    if (Status bad = knownMask(mask)) return bad;
    // The other arguments go on unchecked here; the checks below are for 5x5 alone.
    if (mask == MaskShape3x3) return laplaceBufferSize(size, mask, src, dst, channels, bytes);
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), knownChannels<1, 3, 4>(channels))) return bad;
    return sharpnessBufferSize(size, mask, dst, channels, 1, 4, bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterHipassBorderGetBufferSize, getBufferSize)

AXOI_EXPORT(axoiFilterHipassBorder_8u_C1R, sharpness<C1, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_8u_C3R, sharpness<C3, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_8u_C4R, sharpness<C4, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_8u_AC4R, sharpness<AC4, Laplace3, Hipass5>)

AXOI_EXPORT(axoiFilterHipassBorder_16s_C1R, sharpness<C1, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_16s_C3R, sharpness<C3, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_16s_C4R, sharpness<C4, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_16s_AC4R, sharpness<AC4, Laplace3, Hipass5>)

AXOI_EXPORT(axoiFilterHipassBorder_32f_C1R, sharpness<C1, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_32f_C3R, sharpness<C3, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_32f_C4R, sharpness<C4, Laplace3, Hipass5>)
AXOI_EXPORT(axoiFilterHipassBorder_32f_AC4R, sharpness<AC4, Laplace3, Hipass5>)
