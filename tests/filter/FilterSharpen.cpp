#include <axoi/filter.h>

#include "support/masks.h"

using namespace test;

TEST(FilterSharpen, addsTheDifferenceToTheNeighbours)
{
    const Mask mask{{-1, -1, -1, -1, 16, -1, -1, -1, -1}, 8};
    AXOI_SHARPNESS(testSharpness, axoiFilterSharpenBorder, axoiFilterSharpenBorderGetBufferSize, mask);
}

TEST(FilterSharpen, has3x3MasksOnly)
{
    u8 pixel = 0, buffer;
    EXPECT_EQ(axoiFilterSharpenBorder_8u_C1R(&pixel, 1, &pixel, 1, {1, 1}, MaskShape5x5, 0, 0, &buffer), StatusBadMask);
    EXPECT_EQ(axoiFilterSharpenBorderGetBufferSize({0, 0}, MaskShape5x5, 0, 0, 0, nullptr), StatusBadMask);
    EXPECT_EQ(axoiFilterSharpenBorderGetBufferSize({0, 0}, MaskShape3x3, 0, 0, 0, nullptr), StatusNullPointer);
}
