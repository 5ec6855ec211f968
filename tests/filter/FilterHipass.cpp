/*
 * Tests the high-pass filters and the query for their buffer. The first test builds the two masks
 * and leaves the comparison to testSharpness, which gets the filter, its query and the masks for
 * each layout and type; the second checks sizes and the order of refusals.
 */
#include <axoi/filter.h>

#include "support/forms.h"
#include "support/masks.h"

using namespace test;

TEST(FilterHipass, subtractsAllNeighbours)
{
    // Parentheses matter: braces would make a vector of the two numbers 9 and -1.
    Mask mask3{std::vector<int>(9, -1)}, mask5{std::vector<int>(25, -1)};
    // The centre outweighs the rest exactly, 8 against eight times -1 and 24 against twenty-four,
    // so a flat area gives 0.
    mask3.weights[4] = 8, mask5.weights[12] = 24;
#define CHECK(type, layout, ...)                                                                            \
    testSharpness<layout>(axoiFilterHipassBorder_##type##_##layout##R, axoiFilterHipassBorderGetBufferSize, \
                          {__VA_ARGS__});
    EACH_LAYOUT(CHECK, 8u, mask3, mask5);
    EACH_LAYOUT(CHECK, 16s, mask3, mask5);
    EACH_LAYOUT(CHECK, 32f, mask3, mask5);
#undef CHECK
}

TEST(FilterHipass, sizesTheBufferOrSaysWhyNot)
{
    const s32 unchanged = -1;
    const struct {
        ImageSize size;
        MaskShape mask;
        ElementType src, dst;
        int channels;
        Status status;
        s32 bytes;
    } cases[] = {
        {{100, 100}, 33, ElementType8u, ElementType8u, 1, StatusOk, 576},
        {{100, 100}, 55, ElementType8u, ElementType8u, 1, StatusOk, 896},
        {{640, 480}, 55, 0, ElementType32f, 1, StatusOk, 18080}, // only the destination's type counts
        {{100, 100}, 33, 0, ElementType8u, 1, StatusBadElementType, unchanged},
        {{0x7FFFFFFF, 100}, 55, 0, ElementType32f, 4, StatusSizeOverflow, unchanged},
        {{0, 100}, 55, 0, ElementType32f, 0, StatusBadSize, unchanged},
        {{100, 100}, 55, 0, ElementType32f, 0, StatusBadChannelCount, unchanged},
    };
    // A source type of 0 passes with a 32f destination but not with an 8u one.
    for (const auto &c : cases) {
        s32 bytes = unchanged;
        EXPECT_EQ(axoiFilterHipassBorderGetBufferSize(c.size, c.mask, c.src, c.dst, c.channels, &bytes), c.status);
        EXPECT_EQ(bytes, c.bytes);
    }
    // The mask is looked at before the pointer, and the pointer before the size.
    EXPECT_EQ(axoiFilterHipassBorderGetBufferSize({0, 0}, 35, 0, 0, 0, nullptr), StatusBadMask);
    EXPECT_EQ(axoiFilterHipassBorderGetBufferSize({0, 0}, 55, 0, 0, 0, nullptr), StatusNullPointer);
}
