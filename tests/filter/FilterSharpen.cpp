/*
 * Checks the sharpening filters in several types and layouts against one 3x3 mask, and that 5x5
 * masks are refused.
 */
#include <axoi/filter.h>

#include "support/forms.h"
#include "support/masks.h"

using namespace test;

TEST(FilterSharpen, addsTheDifferenceToTheNeighbours)
{
    // The weights add up to 16 - 8 = 8, the same as the value after them: a flat area of 10 sums
    // to 80, and 80 / 8 is 10 again.
    const Mask mask{{-1, -1, -1, -1, 16, -1, -1, -1, -1}, 8};
#define CHECK(type, layout, ...)                                                                              \
    testSharpness<layout>(axoiFilterSharpenBorder_##type##_##layout##R, axoiFilterSharpenBorderGetBufferSize, \
                          {__VA_ARGS__});
    EACH_LAYOUT(CHECK, 8u, mask);
    EACH_LAYOUT(CHECK, 16s, mask);
    EACH_LAYOUT(CHECK, 32f, mask);
#undef CHECK
}

TEST(FilterSharpen, has3x3MasksOnly)
{
    u8 pixel = 0, buffer;
    EXPECT_EQ(axoiFilterSharpenBorder_8u_C1R(&pixel, 1, &pixel, 1, {1, 1}, MaskShape5x5, 0, 0, &buffer), StatusBadMask);
    // The mask is judged first, then the pointer, and only then the empty size.
    EXPECT_EQ(axoiFilterSharpenBorderGetBufferSize({0, 0}, MaskShape5x5, 0, 0, 0, nullptr), StatusBadMask);
    EXPECT_EQ(axoiFilterSharpenBorderGetBufferSize({0, 0}, MaskShape3x3, 0, 0, 0, nullptr), StatusNullPointer);
}
