/*
 * Runs filters whose destination overlaps their source, and compares the result with a run into a
 * separate copy. A filter that overwrote a pixel before its last read would make the two differ.
 * The margins are compared too, so a stray write shows as well.
 */
#include "filter/SmallWindows.h"

#include <axoi/filter.h>

#include "support/image.h"

using namespace test;

// An image that scrolls is the same as one whose destination lies elsewhere.
TEST(SmallWindows, spoilNoPixelsOfAnImageThatScrolls)
{
    const auto sharpen = [](const u8 *src, u8 *dst, s32 step, ImageSize size, BorderMode border) {
        u8 buffer;
        return axoiFilterSharpenBorder_8u_C1R(src, step, dst, step, size, MaskShape3x3, border, 0, &buffer);
    };
    const auto blur = [](const u8 *src, u8 *dst, s32 step, ImageSize size, BorderMode border) {
        s32 bytes;
        EXPECT_EQ(axoiFilterBoxBorderGetBufferSize(size, {3, 3}, ElementType8u, 1, &bytes), StatusOk);
        std::vector<u8> buffer((std::size_t(bytes)));
        return axoiFilterBoxBorder_8u_C1R(src, step, dst, step, size, {3, 3}, border, nullptr, buffer.data());
    };
    const struct {
        Status (*filter)(const u8 *, u8 *, s32, ImageSize, BorderMode);
        ImageSize size;
        BorderMode border;
        // Where the destination starts relative to the source, in pixels; negative is left or up.
        int right, down;
    } cases[] = {
        {sharpen, {65, 9}, BorderAllInMemory, -1, -1},
        {sharpen, {5000, 9}, BorderReplicate, 0, -2}, // in strips, which share columns
        {blur, {5000, 9}, BorderReplicate, -1, -1},
        {blur, {5000, 9}, BorderReplicate, -4, -1}, // up to the next row
        {blur, {640, 90}, BorderReplicate, 1, 0},
        {blur, {640, 90}, BorderReplicate, 0, 1},
    };
    for (const auto &c : cases) {
        // The four extra columns and rows leave a margin of two on each side, which at() skips. A
        // shift of -4 therefore starts two bytes before its row, in the memory of the row above.
        const Image<u8> image(ImageSize{c.size.width + 4, c.size.height + 4});
        Image<u8> apart = image, scrolled = image;
        const auto at = [&](const Image<u8> &i, int x, int y) { return Rows{i.first, i.step}(2 + y) + 2 + x; };
        // The separate run reads the untouched image, the scrolled one reads the very pixels that
        // it is overwriting.
        for (Image<u8> *dst : {&apart, &scrolled})
            ASSERT_EQ(c.filter(at(dst == &apart ? image : scrolled, 0, 0), at(*dst, c.right, c.down), image.step,
                               c.size, c.border),
                      StatusOk);
        EXPECT_TRUE(same(scrolled, apart)) << "by " << c.right << ", " << c.down;
    }
}
