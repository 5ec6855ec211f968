#include <axoi/arith.h>

#include <cmath>

#include "arith/OneValue.h"

using namespace test;

namespace {

const auto fine = [](const auto &) { return StatusOk; };

s16 ofInteger(s16 a) { return s16(std::min(std::abs(a), 32767)); }
float ofFloat(float a) { return std::fabs(a); }

} // namespace

TEST(Abs, dropsTheSignOfEveryColour)
{
    check(C1, axoiAbs_16s_C1R, axoiAbs_16s_C1IR, ofInteger, fine);
    check(C3, axoiAbs_16s_C3R, axoiAbs_16s_C3IR, ofInteger, fine);
    check(C4, axoiAbs_16s_C4R, axoiAbs_16s_C4IR, ofInteger, fine);
    check(AC4, axoiAbs_16s_AC4R, axoiAbs_16s_AC4IR, ofInteger, fine);
    check(C1, axoiAbs_32f_C1R, axoiAbs_32f_C1IR, ofFloat, fine);
    check(C3, axoiAbs_32f_C3R, axoiAbs_32f_C3IR, ofFloat, fine);
    check(C4, axoiAbs_32f_C4R, axoiAbs_32f_C4IR, ofFloat, fine);
    check(AC4, axoiAbs_32f_AC4R, axoiAbs_32f_AC4IR, ofFloat, fine);
    checkFaults(axoiAbs_16s_C1R);
    checkFaults(axoiAbs_32f_AC4R);
}

// Only the sign bit, so that a signalling NaN stays one.
TEST(Abs, keepsTheBitsOfANaN)
{
    const u32 x[] = {0xFF800001, 0x80000000, 0xFF800000};
    u32 y[3];
    axoiAbs_32f_C1R((const float *)x, 12, (float *)y, 12, {3, 1});
    for (int i = 0; i < 3; ++i) EXPECT_EQ(y[i], x[i] & 0x7FFFFFFF);
}

TEST(Abs, ignoresHalfAnElementInAStep)
{
    s16 x[] = {-1, -2, -3, -4};
    EXPECT_EQ(axoiAbs_16s_C1IR(x, 5, {1, 2}), StatusOk);
    EXPECT_EQ(x[0], 1);
    EXPECT_EQ(x[1], -2);
    EXPECT_EQ(x[2], 3);
}
