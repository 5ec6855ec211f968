/*
 * Checks that one channel is spread over three or four, leaving the comparison to the shared
 * checker, and that bad arguments are refused.
 */
#include "datamove/moves.h"

using namespace test;

TEST(Dup, givesEveryChannelTheSameValue)
{
    const auto check = [](auto duplicate, int channels) {
        checkMove<u8>({1, channels, {0, 0, 0, 0}},
                      [=](auto src, s32 srcStep, auto dst, s32 dstStep, ImageSize size, auto...) {
                          return call(duplicate, src, srcStep, dst, dstStep, size);
                      });
    };
    check(axoiDup_8u_C1C3R, 3);
    check(axoiDup_8u_C1C4R, 4);

    u8 x[4];
    // The width is 0 too, so the null pointer is answered first.
    EXPECT_EQ(axoiDup_8u_C1C3R(nullptr, 1, x, 3, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiDup_8u_C1C4R(x, 1, x, 4, {1, 0}), StatusBadSize);
}
