/*
 * Checks the Roberts filters as 3x3 masks with two weights, and that a refused buffer request
 * leaves its output alone.
 */
#include <axoi/filter.h>

#include "support/masks.h"

using namespace test;

TEST(FilterRoberts, takesDiagonalDifferences)
{
    // Down takes the centre minus its upper left neighbour, up the centre minus its upper right
    // one. Neither has a weight below the centre, nor on the right for down or on the left for up,
    // and the flags name just those sides.
    const Mask down{{-1, 0, 0, 0, 1, 0, 0, 0, 0}, 1, BorderBottomInMemory | BorderRightInMemory},
        up{{0, 0, -1, 0, 1, 0, 0, 0, 0}, 1, BorderBottomInMemory | BorderLeftInMemory};
    testDerivative(axoiFilterRobertsDownBorder_8u16s_C1R, axoiFilterRobertsDownBorderGetBufferSize, down);
    testDerivative(axoiFilterRobertsDownBorder_16s_C1R, axoiFilterRobertsDownBorderGetBufferSize, down);
    testDerivative(axoiFilterRobertsDownBorder_32f_C1R, axoiFilterRobertsDownBorderGetBufferSize, down);
    testDerivative(axoiFilterRobertsUpBorder_8u16s_C1R, axoiFilterRobertsUpBorderGetBufferSize, up);
    testDerivative(axoiFilterRobertsUpBorder_16s_C1R, axoiFilterRobertsUpBorderGetBufferSize, up);
    testDerivative(axoiFilterRobertsUpBorder_32f_C1R, axoiFilterRobertsUpBorderGetBufferSize, up);
}

TEST(FilterRoberts, refusesBadArgumentsInOrder) { refusesBadArguments(axoiFilterRobertsUpBorder_16s_C1R, false); }

TEST(FilterRoberts, sizesTheBufferOrSaysWhyNot)
{
    const auto bufferSize = axoiFilterRobertsUpBorderGetBufferSize;
    s32 bytes = -1;
    EXPECT_EQ(bufferSize({1, 1}, MaskShape5x5, 0, 0, 0, &bytes), StatusBadMask);
    // A row of 0x10000000 floats takes 2^30 bytes, so two rows already need 2^31, one more than
    // s32 holds. The -1 checked next has to survive both this refusal and the one before.
    EXPECT_EQ(bufferSize({0x10000000, 1}, MaskShape3x3, ElementType32f, ElementType32f, 1, &bytes), StatusSizeOverflow);
    EXPECT_EQ(bytes, -1);
    EXPECT_EQ(bufferSize({100, 1}, MaskShape3x3, ElementType8u, ElementType16s, 1, &bytes), StatusOk);
    EXPECT_EQ(bytes, 64);
    EXPECT_EQ(bufferSize({100, 1}, MaskShape3x3, ElementType16s, ElementType16s, 1, &bytes), StatusOk);
    EXPECT_EQ(bytes, 512);
    EXPECT_EQ(bufferSize({17, 1}, MaskShape3x3, ElementType32f, ElementType32f, 1, &bytes), StatusOk);
    EXPECT_EQ(bytes, 320);
}
