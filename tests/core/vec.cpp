#include "core/vec.h"

#include <cfenv>
#include <cmath>

#include <gtest/gtest.h>

using namespace own;

TEST(Vec, repeatsZerosInEveryRoundingMode)
{
    volatile float zero = 0;
    volatile double wideZero = 0;
    std::fesetround(FE_DOWNWARD);
    const Vec<float> v = all<float>(zero);
    const Vec<double> wide = all<double>(wideZero);
    std::fesetround(FE_TONEAREST);
    EXPECT_FALSE(std::signbit(v[0]));
    EXPECT_FALSE(std::signbit(wide[0]));
}
