/*
 * Checks products with a constant as fractions of 255 or 65535, and that pointers are checked
 * before steps and steps before sizes.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(MulCScale, roundsTheProductOfFractionsDown)
{
    // 128 * 128 / 255 is 64.25 and gives 64.
    const auto bytes = [](s64 a, s64 b) { return a * b / 255; };
    const auto words = [](s64 a, s64 b) { return a * b / 65535; };
#define CHECK(type, layout, definition) checkConstant<layout>(definition, AXOI_PAIR(MulCScale, type, layout, ));
    EACH_LAYOUT(CHECK, 8u, bytes);
    EACH_LAYOUT(CHECK, 16u, words);
#undef CHECK
}

TEST(MulCScale, refusesStepsBeforeSizes)
{
    u8 x[4] = {};
    EXPECT_EQ(axoiMulCScale_8u_C4R(x, 4, nullptr, x, 0, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiMulCScale_8u_C1R(x, 4, 1, x, 0, {0, 1}), StatusBadStep);
    EXPECT_EQ(axoiMulCScale_8u_C1IR(1, x, 4, {0, 1}), StatusBadSize);
}
