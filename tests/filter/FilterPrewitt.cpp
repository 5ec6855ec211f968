/*
 * Checks the Prewitt derivative filters against explicit 3x3 weights, and which status wins when
 * several arguments are wrong.
 */
#include <axoi/filter.h>

#include "support/masks.h"

using namespace test;

TEST(FilterPrewitt, weightsNeighboursByItsMasks)
{
    // The weights run row by row. Vert is the transpose of horiz with its signs turned, so its
    // left column is the positive one.
    const Mask horiz{{-1, -1, -1, 0, 0, 0, 1, 1, 1}}, vert{{1, 0, -1, 1, 0, -1, 1, 0, -1}};
    testDerivative(axoiFilterPrewittHorizBorder_8u16s_C1R, axoiFilterPrewittHorizBorderGetBufferSize, horiz);
    testDerivative(axoiFilterPrewittHorizBorder_16s_C1R, axoiFilterPrewittHorizBorderGetBufferSize, horiz);
    testDerivative(axoiFilterPrewittHorizBorder_32f_C1R, axoiFilterPrewittHorizBorderGetBufferSize, horiz);
    testDerivative(axoiFilterPrewittVertBorder_8u16s_C1R, axoiFilterPrewittVertBorderGetBufferSize, vert);
    testDerivative(axoiFilterPrewittVertBorder_16s_C1R, axoiFilterPrewittVertBorderGetBufferSize, vert);
    testDerivative(axoiFilterPrewittVertBorder_32f_C1R, axoiFilterPrewittVertBorderGetBufferSize, vert);
}

TEST(FilterPrewitt, refusesBadArgumentsInOrder)
{
    refusesBadArguments(axoiFilterPrewittHorizBorder_8u16s_C1R, false);
    refusesBadArguments(axoiFilterPrewittHorizBorder_16s_C1R, false);
    refusesBadArguments(axoiFilterPrewittHorizBorder_32f_C1R, false);
}

TEST(FilterPrewitt, looksAtTheMaskBeforeItSizesTheBuffer)
{
    const auto bufferSize = axoiFilterPrewittVertBorderGetBufferSize;
    s32 bytes = -1;
    // Size, channel count and pointer are bad here too, yet the mask decides. With a 3x3 mask the
    // null pointer comes before the empty size. The 416 bytes equal three rows of 17 floats, each
    // rounded up from 68 to 128, plus 32.
    EXPECT_EQ(bufferSize({0, 0}, MaskShape5x5, 0, 0, 0, nullptr), StatusBadMask);
    EXPECT_EQ(bufferSize({0, 0}, MaskShape3x3, 0, 0, 0, nullptr), StatusNullPointer);
    EXPECT_EQ(bufferSize({17, 1}, MaskShape3x3, ElementType32f, ElementType32f, 1, &bytes), StatusOk);
    EXPECT_EQ(bytes, 416);
}
