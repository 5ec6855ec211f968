/*
 * Compares Sobel filters of first and second order with 3x3 and 5x5 masks, each built as the
 * product of two short vectors. Every pair of masks goes through testBoth to testDerivative,
 * together with the filter and the function that sizes its buffer. The other tests pin down the
 * buffer sizes and which fault is reported when there are several.
 */
#include <axoi/filter.h>

#include "support/masks.h"

using namespace test;

namespace {

/// The mask whose weights are products of one for each row and one for each column.
Mask product(std::vector<int> down, std::vector<int> along)
{
    Mask mask;
    // Rows form the outer loop because weights are stored row by row: product(rise3, smooth3)
    // gives -1 -2 -1, 0 0 0, 1 2 1. Swapping the arguments transposes the mask.
    for (int row : down)
        for (int column : along) mask.weights.push_back(row * column);
    return mask;
}

// The longer vectors are convolutions of the short ones: smooth5 is smooth3 with itself, rise5 is
// smooth3 with rise3, and bend5 is rise3 with itself. Rise, fall and bend each sum to 0, so any
// product with one of them gives 0 on a flat image.
const std::vector<int> smooth3{1, 2, 1}, smooth5{1, 4, 6, 4, 1}, rise3{-1, 0, 1}, rise5{-1, -2, 0, 2, 1},
    fall3{1, 0, -1}, fall5{1, 2, 0, -2, -1}, bend3{1, -2, 1}, bend5{1, 0, -2, 0, 1};

template <class T, class R>
void testBoth(Derivative<T, R> function, BufferSize bufferSize, const Mask &mask3, const Mask &mask5)
{
    testDerivative(function, bufferSize, mask3);
    testDerivative(function, bufferSize, mask5);
}

} // namespace

TEST(FilterSobel, weightsNeighboursByItsMasks)
{
    // The positive weights of horiz5 sum to 3 * 16 = 48, so 8-bit pixels reach at most 48 * 255 =
    // 12240, which fits the 16-bit result.
    const Mask horiz3 = product(rise3, smooth3), horiz5 = product(rise5, smooth5);
    testBoth(axoiFilterSobelHorizBorder_8u16s_C1R, axoiFilterSobelHorizBorderGetBufferSize, horiz3, horiz5);
    testBoth(axoiFilterSobelHorizBorder_16s_C1R, axoiFilterSobelHorizBorderGetBufferSize, horiz3, horiz5);
    testBoth(axoiFilterSobelHorizBorder_32f_C1R, axoiFilterSobelHorizBorderGetBufferSize, horiz3, horiz5);
    // Fall makes the left side positive; the NegVert masks below use rise and are the exact
    // negatives of these.
    const Mask vert3 = product(smooth3, fall3), vert5 = product(smooth5, fall5);
    testBoth(axoiFilterSobelVertBorder_8u16s_C1R, axoiFilterSobelVertBorderGetBufferSize, vert3, vert5);
    testBoth(axoiFilterSobelVertBorder_16s_C1R, axoiFilterSobelVertBorderGetBufferSize, vert3, vert5);
    testBoth(axoiFilterSobelVertBorder_32f_C1R, axoiFilterSobelVertBorderGetBufferSize, vert3, vert5);
    const Mask neg3 = product(smooth3, rise3), neg5 = product(smooth5, rise5);
    testBoth(axoiFilterSobelNegVertBorder_8u16s_C1R, axoiFilterSobelNegVertBorderGetBufferSize, neg3, neg5);
    testBoth(axoiFilterSobelNegVertBorder_32f_C1R, axoiFilterSobelNegVertBorderGetBufferSize, neg3, neg5);
    const Mask second3 = product(bend3, smooth3), second5 = product(bend5, smooth5);
    testBoth(axoiFilterSobelHorizSecondBorder_8u16s_C1R, axoiFilterSobelHorizSecondBorderGetBufferSize, second3,
             second5);
    testBoth(axoiFilterSobelHorizSecondBorder_32f_C1R, axoiFilterSobelHorizSecondBorderGetBufferSize, second3, second5);
    const Mask across3 = product(smooth3, bend3), across5 = product(smooth5, bend5);
    testBoth(axoiFilterSobelVertSecondBorder_8u16s_C1R, axoiFilterSobelVertSecondBorderGetBufferSize, across3, across5);
    testBoth(axoiFilterSobelVertSecondBorder_32f_C1R, axoiFilterSobelVertSecondBorderGetBufferSize, across3, across5);
}

TEST(FilterSobel, refusesBadArgumentsInOrder)
{
    refusesBadArguments(axoiFilterSobelVertBorder_8u16s_C1R, true);
    refusesBadArguments(axoiFilterSobelVertBorder_16s_C1R, true);
    refusesBadArguments(axoiFilterSobelVertBorder_32f_C1R, true);
}

TEST(FilterSobel, sizesTheBufferOrSaysWhyNot)
{
    const s32 unchanged = -1, most = 0x7FFFFFFF;
    // The failing rows each mend the fault that decided the one before, so they fix the order:
    // size, mask, element types, channels. The two widest float rows straddle the limit: 178956960
    // floats take 715827840 bytes, three such rows plus 32 make 2147483552, and one more pixel
    // passes 2147483647.
    const struct {
        ImageSize size;
        MaskShape mask;
        ElementType src, dst;
        int channels;
        Status status;
        s32 bytes;
    } cases[] = {
        {{1, 1}, 33, ElementType32f, ElementType32f, 1, StatusOk, 224},
        {{100, 9}, 55, ElementType16s, ElementType16s, 1, StatusOk, 2272},
        {{most, most}, 55, ElementType8u, ElementType16s, 1, StatusOk, 32},
        {{178956960, 1}, 33, ElementType32f, ElementType32f, 1, StatusOk, 2147483552},
        {{178956961, 1}, 33, ElementType32f, ElementType32f, 1, StatusSizeOverflow, unchanged},
        {{0, 1}, 35, 0, 0, 3, StatusBadSize, unchanged},
        {{1, 1}, 35, 0, 0, 3, StatusBadMask, unchanged},
        {{1, 1}, 33, ElementType8u, ElementType32f, 3, StatusBadElementType, unchanged},
        {{1, 1}, 33, ElementType32f, ElementType16s, 3, StatusBadElementType, unchanged},
        {{1, 1}, 33, ElementType32f, ElementType32f, 3, StatusBadChannelCount, unchanged},
    };
    for (const auto &c : cases) {
        // Reset for each case, so that a refusal which still writes a size shows up.
        s32 bytes = unchanged;
        EXPECT_EQ(axoiFilterSobelHorizBorderGetBufferSize(c.size, c.mask, c.src, c.dst, c.channels, &bytes), c.status);
        EXPECT_EQ(bytes, c.bytes);
    }
    // Vert accepts a 16s source and so gets as far as the null pointer, while NegVert refuses that
    // type before it looks at the pointer.
    EXPECT_EQ(axoiFilterSobelVertBorderGetBufferSize({0, 0}, 0, ElementType16s, 0, 0, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiFilterSobelNegVertBorderGetBufferSize({0, 0}, 0, ElementType16s, 0, 0, nullptr),
              StatusBadElementType);
}
