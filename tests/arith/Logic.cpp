/*
 * Checks which fault the bitwise functions report first, and that source and destination keep
 * separate steps.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(Logic, refusesStepsBeforeSizes)
{
    u8 x[4] = {};
    EXPECT_EQ(axoiAnd_8u_C1R(x, 4, nullptr, 4, x, 0, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiAnd_8u_C3R(x, 4, x, 0, x, 4, {0, 1}), StatusBadStep);
    EXPECT_EQ(axoiOrC_8u_C4R(x, 4, x, x, 0, {0, 1}), StatusBadStep);
    EXPECT_EQ(axoiNot_8u_C1IR(x, 4, {0, 1}), StatusBadSize);
    const u32 counts[3] = {};
    EXPECT_EQ(axoiRShiftC_8u_C3IR(counts, x, 0, {0, 1}), StatusBadStep);
    EXPECT_EQ(axoiRShiftC_8u_C3IR(nullptr, x, 0, {0, 1}), StatusNullPointer);
}

TEST(Logic, hasAStepForEachImageEvenIfBothBeginAlike)
{
    u8 x[] = {1, 2, 3, 4, 5, 6};
    // Rows are read 4 bytes apart and written 2 apart, so 5 and 6 land in the third and fourth
    // byte.
    EXPECT_EQ(axoiXorC_8u_C1R(x, 4, 0xF0, x, 2, {2, 2}), StatusOk);
    const u8 expected[] = {0xF1, 0xF2, 0xF5, 0xF6, 5, 6};
    EXPECT_FALSE(std::memcmp(x, expected, sizeof x));
}
