/*
 * Copies three rows between various offsets and widths and expects the same pixels whatever flags
 * are passed.
 */
#include "datamove/moves.h"

using namespace test;

TEST(CopyManaged, copiesTheSameWithAllFlags)
{
    const Image<u8> src(ImageSize{500, 3});
    for (s32 flags : {0, 1, 2, 3, 4, -1})
        for (int from : {0, 1, 16})
            for (int to : {0, 7, 32})
                for (int width : {1, 63, 64, 65, 130, 400}) {
                    Image<u8> dst(ImageSize{500, 3});
                    // Taken before the call, so pixels beside the target span must keep what dst
                    // held. With from = 1 and to = 7, x = 7 expects src(1, y).
                    const auto expected = dst.with([&](int x, int y, int) {
                        return x >= to && x < to + width ? src(x - to + from, y) : dst(x, y);
                    });
                    ASSERT_EQ(call(axoiCopyManaged_8u_C1R, src.first + from, src.step, dst.first + to, dst.step,
                                   {width, 3}, flags),
                              StatusOk);
                    ASSERT_TRUE(same(dst, expected)) << width << " bytes from " << from << " to " << to;
                }

    u8 x[4];
    // The width is 0 too, so the null pointer is answered first.
    EXPECT_EQ(axoiCopyManaged_8u_C1R(x, 1, nullptr, 1, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiCopyManaged_8u_C1R(x, 1, x, 1, {1, 0}, 0), StatusBadSize);
}
