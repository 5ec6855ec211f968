/*
 * Runs single row and column passes of a separable resize on one pixel each and compares them with
 * values worked out by hand. A row pass blends neighbours along a line into an intermediate, which
 * a column pass blends into a pixel. Some column checks take what the row pass before them left in
 * row or sum, so the order of the calls matters.
 */
#include "geometry/SeparablePasses.h"

#include <gtest/gtest.h>

using namespace own;

// Each pass on a pixel halfway between others, with alpha beside it, which stays.
TEST(SeparablePasses, makePixelsOfRows)
{
    const u8 bytes[] = {0, 0, 0, 9, 10, 20, 30, 9, 11, 40, 31, 9, 21, 60, 61, 9};
    const s32 index[] = {4};
    const s16 halves[] = {8192, 8192};
    s16 row[3];
    // Two weights of 8192 make 16384, which is 1 in Q14. The row keeps six bits of fraction, so
    // 10.5 becomes 672, and the column pass takes them off again.
    ownResizeRow2TapQ14<AC4>(bytes, 1, index, halves, row);
    EXPECT_TRUE(row[0] == 672 && row[1] == 1920 && row[2] == 1952);
    u8 pixel[] = {1, 2, 3, 4};
    ownResizeCol2TapQ14<AC4>(pixel, 1, 16384, row, row);
    EXPECT_TRUE(pixel[0] == 11 && pixel[1] == 30 && pixel[2] == 31 && pixel[3] == 4); // halves go up

    const s16 words[] = {-3, -2};
    const s32 first[] = {0};
    s16 between;
    ownResizeRow2TapQ14<C1>(words, 1, first, halves, &between);
    EXPECT_EQ(between, -2);
    const u16 white[] = {65535, 65535}, weights[] = {8192, 8192};
    u16 stays;
    ownResizeRow2TapQ14<C1>(white, 1, first, weights, &stays);
    EXPECT_EQ(stays, 65535);

    // x^3 + 1 at 0, 1, 2 and 3: a cubic goes through all of it.
    const u16 cubic[] = {1, 2, 9, 28};
    const s32 second[] = {1};
    const float fraction[] = {0.5f};
    float sum[3];
    ownResizeRowLagrange<C1>(cubic, 1, second, fraction, sum);
    EXPECT_NEAR(sum[0], 4.375f, 1e-5f);
    const float rows[] = {1, 2, 9, 28};
    u16 whole;
    ownResizeColLagrange<C1>(&whole, 1, 0.5f, rows, rows + 1, rows + 2, rows + 3);
    EXPECT_EQ(whole, 4);

    s32 sums[] = {0, 0, 0, 7};
    // Four rows of one pixel, 4 bytes apart: 0 + 10 + 11 + 21 = 42.
    ownResizeSumRows<AC4>(bytes, 4, 1, 4, sums);
    EXPECT_TRUE(sums[0] == 42 && sums[1] == 120 && sums[2] == 122 && sums[3] == 7);

    const float six[] = {0, 0.5f, 0, 0.5f, 0, 1};
    const s16 line[] = {100, 1, 100, 2, 100, -4};
    const s32 third[] = {2};
    // Index 2 is the third of six taps: 0.5 * 1 + 0.5 * 2 - 4 = -2.5. The weights add up to 2, so
    // the column below gets -5.
    ownResizeRowLanczos3<C1>(line, third, six, sum, 1);
    EXPECT_EQ(sum[0], -2.5f);
    s16 result;
    ownResizeColLanczos3<C1>(&result, 1, six, {sum, sum, sum, sum, sum, sum});
    EXPECT_EQ(result, -4);       // -5 and a half, cut off
    const float large = 0.75e9f; // twice that still fits 32 bits
    u8 white8;
    ownResizeColLanczos3<C1>(&white8, 1, six, {&large, &large, &large, &large, &large, &large});
    EXPECT_EQ(white8, 255);
}
