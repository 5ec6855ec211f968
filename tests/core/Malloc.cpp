/*
 * Checks the image allocators of each listed type and layout, with both plain and _L forms.
 * Successful calls must give 64-byte aligned rows of whole 64-byte lines; refused ones must return
 * null and still report a step.
 */
#include <axoi/core.h>

#include "support/image.h"

using namespace test;

#define FORM(type, layout, bytes) \
    {axoiMalloc_##type##_##layout, bytes}, { axoiMalloc_##type##_##layout##_L, bytes }
// AC4 takes the room of four channels, alpha included.
#define FORMS(type, size)                                                                               \
    FORM(type, C1, size), FORM(type, C2, 2 * size), FORM(type, C3, 3 * size), FORM(type, C4, 4 * size), \
        FORM(type, AC4, 4 * size)

TEST(Malloc, givesRowsOfWholeLines)
{
    const struct {
        void *(*allocate)(s32, s32, s32 *);
        int bytesPerPixel;
    } cases[] = {
        FORMS(8u, 1), FORMS(16u, 2), FORMS(16s, 2), FORMS(32s, 4), FORMS(32f, 4), FORMS(32sc, 8), FORMS(32fc, 8),
    };
    for (auto [allocate, bytesPerPixel] : cases)
        for (ImageSize size : {ImageSize{1, 1}, {3, 7}, {64, 2}, {1001, 5}}) {
            s32 step = -1;
            const auto image = (u8 *)allocate(size.width, size.height, &step);
            ASSERT_TRUE(image);
            // Rounds up to 64: a 3 pixel row of 3 bytes each needs 9 and gets 64.
            EXPECT_EQ(step, (size.width * bytesPerPixel + 63) / 64 * 64);
            EXPECT_EQ(std::uintptr_t(image) % 64, 0u);
            // Writes the padding as well, since the whole step belongs to the caller.
            std::memset(image, 1, std::size_t(step) * size.height);
            axoiFree(image);
        }
    axoiFree(nullptr);
}

TEST(Malloc, saysWhatARowWouldHaveBeen)
{
    const s32 unchanged = 77;
    // Empty sizes report 0. A row of 2147483647 bytes rounds up to 2^31, which wraps to the lowest
    // s32. For 536870976 pixels of 8 bytes the row is 2^32 + 512, so the _L form reports 512 and
    // the plain form 0.
    const struct {
        void *(*allocate)(s32, s32, s32 *);
        s32 width, height, step;
    } cases[] = {
        {axoiMalloc_8u_C1, 0, 5, 0},
        {axoiMalloc_8u_C1_L, 5, -1, 0},
        {axoiMalloc_8u_C1, 0x7FFFFFFF, 1, -0x7FFFFFFF - 1},
        {axoiMalloc_8u_C1, 64, 33554432, 64},
        {axoiMalloc_16s_C4, 536870976, 1, 0},
        {axoiMalloc_16s_C4_L, 536870976, 1, 512},
        {axoiMalloc_32fc_C4_L, 0x7FFFFFFE, 0x7FFFFFFF, -64},
    };
    for (auto [allocate, width, height, expected] : cases) {
        s32 step = unchanged;
        EXPECT_FALSE(allocate(width, height, &step));
        EXPECT_EQ(step, expected) << width << "x" << height;
    }
    EXPECT_FALSE(axoiMalloc_8u_C1(5, 5, nullptr));
}
