#include <axoi/core.h>

#include "support/image.h"

using namespace test;

TEST(Malloc, givesRowsOfWholeLines)
{
    const struct {
        void *(*allocate)(s32, s32, s32 *);
        int bytesPerPixel;
    } cases[] = {
        {axoiMalloc_8u_C1, 1},     {axoiMalloc_8u_C3_L, 3}, {axoiMalloc_16u_C3, 6},     {axoiMalloc_32f_C1_L, 4},
        {axoiMalloc_32fc_C1, 8},   {axoiMalloc_32s_C3, 12}, {axoiMalloc_32sc_C2_L, 16}, {axoiMalloc_32fc_C3, 24},
        {axoiMalloc_32sc_AC4, 32}, {axoiMalloc_16s_AC4, 8}, {axoiMalloc_8u_AC4, 4},     {axoiMalloc_16s_C1, 2},
    };
    for (auto [allocate, bytesPerPixel] : cases)
        for (ImageSize size : {ImageSize{1, 1}, {3, 7}, {64, 2}, {1001, 5}}) {
            s32 step = -1;
            const auto image = (u8 *)allocate(size.width, size.height, &step);
            ASSERT_TRUE(image);
            EXPECT_EQ(step, (size.width * bytesPerPixel + 63) / 64 * 64);
            EXPECT_EQ(std::uintptr_t(image) % 64, 0u);
            std::memset(image, 1, std::size_t(step) * size.height);
            axoiFree(image);
        }
    axoiFree(nullptr);
}

TEST(Malloc, saysWhatARowWouldHaveBeen)
{
    const s32 unchanged = 77;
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
