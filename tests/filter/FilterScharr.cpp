/*
 * Checks the Scharr filters for three pixel types against explicit 3x3 weights.
 */
#include <axoi/filter.h>

#include "support/masks.h"

using namespace test;

TEST(FilterScharr, weightsNeighboursByItsMasks)
{
    // Vert is the transpose of horiz, with no change of sign. Each side weighs 3 + 10 + 3 = 16 and
    // the two cancel, so a flat area gives 0.
    const Mask horiz{{-3, -10, -3, 0, 0, 0, 3, 10, 3}}, vert{{-3, 0, 3, -10, 0, 10, -3, 0, 3}};
    testDerivative(axoiFilterScharrHorizMaskBorder_8u16s_C1R, axoiFilterScharrHorizMaskBorderGetBufferSize, horiz);
    testDerivative(axoiFilterScharrHorizMaskBorder_16s_C1R, axoiFilterScharrHorizMaskBorderGetBufferSize, horiz);
    testDerivative(axoiFilterScharrHorizMaskBorder_32f_C1R, axoiFilterScharrHorizMaskBorderGetBufferSize, horiz);
    testDerivative(axoiFilterScharrVertMaskBorder_8u16s_C1R, axoiFilterScharrVertMaskBorderGetBufferSize, vert);
    testDerivative(axoiFilterScharrVertMaskBorder_16s_C1R, axoiFilterScharrVertMaskBorderGetBufferSize, vert);
    testDerivative(axoiFilterScharrVertMaskBorder_32f_C1R, axoiFilterScharrVertMaskBorderGetBufferSize, vert);
}
