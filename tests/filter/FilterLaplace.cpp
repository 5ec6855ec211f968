/*
 * Tests the Laplace filters with a border and the query for their buffer. Values are compared
 * through testSharpness with the masks written out here. Two further tests need no reference of
 * their own: they run the same filter a second way, in strips or on a flipped copy, and demand
 * equal results. The last two fix buffer sizes and the order in which faults are reported.
 */
#include <axoi/filter.h>

#include "axocore.h"
#include "support/forms.h"
#include "support/masks.h"

using namespace test;

TEST(FilterLaplace, weightsNeighboursByItsMasks)
{
    // Both masks sum to 0, so flat areas vanish: 8 against eight times -1, and in the larger one
    // rows of -12, 0, 24, 0 and -12. Both are the same when mirrored or transposed, so these
    // weights cannot reveal a swap of rows and columns.
    const Mask mask3{{-1, -1, -1, -1, 8, -1, -1, -1, -1}},
        mask5{{-1, -3, -4, -3, -1, -3, 0, 6, 0, -3, -4, 6, 20, 6, -4, -3, 0, 6, 0, -3, -1, -3, -4, -3, -1}};
#define CHECK(type, layout, ...)                                                                              \
    testSharpness<layout>(axoiFilterLaplaceBorder_##type##_##layout##R, axoiFilterLaplaceBorderGetBufferSize, \
                          {__VA_ARGS__});
    EACH_LAYOUT(CHECK, 8u, mask3, mask5);
    EACH_LAYOUT(CHECK, 16s, mask3, mask5);
    EACH_LAYOUT(CHECK, 32f, mask3, mask5);
#undef CHECK
}

// An image beyond the caches is written past them.
TEST(FilterLaplace, filtersLargeImagesAsItDoesTheirParts)
{
    s32 cache;
    ASSERT_EQ(axoGetMaxCacheSizeB(&cache), 0);
    const ImageSize part{2501, 300};
    // A part takes 3 bytes per pixel in the source and 3 in the destination. The division drops
    // less than one part and 2 are added, so the images together always exceed the cache. With 32
    // MiB, 33554432 / 4501800 is 7, which makes 9 parts of about 40.5 million bytes.
    const int parts = cache / (part.width * part.height * 6) + 2;
    const Image<u8> src(ImageSize{part.width, part.height * parts}, 3);
    Image<u8> whole = src, expected = src;
    u8 buffer;
    for (int i = 0; i < parts; ++i) {
        // The product is formed in ptrdiff_t, as an offset into a very large image may not fit in
        // an int.
        const auto at = [&](const Image<u8> &image) { return image.first + ptrdiff_t{image.step} * part.height * i; };
        // Only the outer edges of the whole image are replicated. Where two parts meet, the 5x5
        // mask has to read the neighbour's real rows, or the seams would differ from the filter's
        // single run.
        const BorderMode border =
            BorderReplicate | (i ? BorderTopInMemory : 0) | (i + 1 < parts ? BorderBottomInMemory : 0);
        ASSERT_EQ(axoiFilterLaplaceBorder_8u_C3R(at(src), src.step, at(expected), src.step, part, MaskShape5x5, border,
                                                 nullptr, &buffer),
                  StatusOk);
    }
    ASSERT_EQ(axoiFilterLaplaceBorder_8u_C3R(src.first, src.step, whole.first, src.step, src.shape.size, MaskShape5x5,
                                             BorderReplicate, nullptr, &buffer),
              StatusOk);
    EXPECT_TRUE(same(whole, expected));
}

// Steps may be odd, and negative.
TEST(FilterLaplace, takesRowsOfAnyStep)
{
    // A row is 84 bytes, or 42 samples of 16 bits, and the odd-sized images carry 3 bytes more.
    const int width = 21, height = 9, row = width * 4;
    const Image<u8> src(ImageSize{row + 3, height});
    Image<u8> plain(ImageSize{row, height}), dst = src;
    // The rows are turned upside down here, so an ordinary run gives what the negative step must
    // give later.
    plain.fill([&](int x, int y, int) { return src(x, height - 1 - y); });
    Image<u8> expected = plain;
    u8 buffer;
    ASSERT_EQ(axoiFilterLaplaceBorder_16s_C1R((const s16 *)plain.first, row, (s16 *)expected.first, row,
                                              {width * 2, height}, MaskShape5x5, BorderReplicate, 0, &buffer),
              StatusOk);
    // Starting at the last row and stepping backwards reads the source from bottom to top, while
    // the destination is written downwards.
    ASSERT_EQ(axoiFilterLaplaceBorder_16s_C1R((const s16 *)(src.first + ptrdiff_t{src.step} * (height - 1)), -src.step,
                                              (s16 *)dst.first, dst.step, {width * 2, height}, MaskShape5x5,
                                              BorderReplicate, 0, &buffer),
              StatusOk);
    // The 3 bytes behind the samples must be left as they were.
    EXPECT_TRUE(same(dst, src.with([&](int x, int y, int) { return x < row ? expected(x, y) : src(x, y); })));
}

TEST(FilterLaplace, sizesTheBufferOrSaysWhyNot)
{
    // A failing query must not overwrite the -1.
    const s32 unchanged = -1, most = 0x7FFFFFFF;
    const struct {
        ImageSize size;
        MaskShape mask;
        ElementType src, dst;
        int channels;
        Status status;
        s32 bytes;
    } cases[] = {
        {{100, 100}, 33, ElementType8u, ElementType8u, 1, StatusOk, 576},
        {{100, 100}, 55, ElementType8u, ElementType8u, 1, StatusOk, 3360},
        {{3, 10}, 33, ElementType8u, ElementType8u, 1, StatusOk, 128},
        {{640, 480}, 33, ElementType32f, ElementType32f, 3, StatusOk, 30880},
        {{640, 480}, 55, ElementType16s, ElementType16s, 4, StatusOk, 153824},
        {{most, most}, 55, ElementType32f, ElementType32f, 4, StatusSizeOverflow, unchanged},
        {{0, 1}, 0, 0, 0, 2, StatusBadSize, unchanged},
        {{1, 1}, 35, 0, 0, 2, StatusBadMask, unchanged},
        {{1, 1}, 33, ElementType8u, ElementType16s, 2, StatusBadElementType, unchanged},
        {{1, 1}, 33, ElementType16u, ElementType16u, 2, StatusBadElementType, unchanged},
        {{1, 1}, 33, ElementType8u, ElementType8u, 2, StatusBadChannelCount, unchanged},
    };
    // The refusals follow the order size, mask, type, channels; a pair of different types is
    // turned down just like an unsupported one.
    for (const auto &c : cases) {
        s32 bytes = unchanged;
        EXPECT_EQ(axoiFilterLaplaceBorderGetBufferSize(c.size, c.mask, c.src, c.dst, c.channels, &bytes), c.status);
        EXPECT_EQ(bytes, c.bytes);
    }
    // Unlike in the high-pass query, the null pointer comes before the mask.
    EXPECT_EQ(axoiFilterLaplaceBorderGetBufferSize({0, 0}, 0, 0, 0, 0, nullptr), StatusNullPointer);
}

TEST(FilterLaplace, refusesBadArgumentsInOrder)
{
    const s16 src[12]{};
    s16 dst[12]{};
    u8 buffer;
    // A step of 8 bytes is one pixel of four 16-bit samples, enough for the 1x1 images used.
    const auto filter = [&](const s16 *from, ImageSize size, MaskShape mask, BorderMode border) {
        return axoiFilterLaplaceBorder_16s_AC4R(from, 8, dst, 8, size, mask, border, nullptr, &buffer);
    };
    EXPECT_EQ(filter(nullptr, {0, 0}, 0, 0), StatusNullPointer);
    EXPECT_EQ(filter(src, {1, 0}, 0, 0), StatusBadSize);
    EXPECT_EQ(filter(src, {1, 1}, 13, 0), StatusBadMask);
    for (BorderMode border : {3, 0xF3, 0x101, 0}) EXPECT_EQ(filter(src, {1, 1}, MaskShape3x3, border), StatusBadBorder);
    // The border mode itself is accepted, but it needs a constant and none is given.
    EXPECT_EQ(filter(src, {1, 1}, MaskShape3x3, BorderConstant | BorderTopInMemory), StatusNullPointer);
    EXPECT_EQ(filter(src, {1, 1}, MaskShape3x3, BorderReplicate), StatusOk);
    // The buffer may not be null even for a single pixel.
    EXPECT_EQ(axoiFilterLaplaceBorder_16s_C3R(src, 6, dst, 6, {1, 1}, MaskShape3x3, BorderReplicate, nullptr, nullptr),
              StatusNullPointer);
}
