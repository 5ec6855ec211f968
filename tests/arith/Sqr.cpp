/*
 * Compares squares with a definition in double, first over images at one scale factor, then value
 * by value across scale factors.
 */
#include <axoi/arith.h>

#include <cmath>

#include "arith/OneValue.h"
#include "support/forms.h"

using namespace test;

namespace {

double scaledSquare(double x, s32 scaleFactor)
{
    // The clamp lets the smallest s32 be negated. Past 100 either way, results of these types no
    // longer change.
    return std::nearbyint(std::ldexp(x * x, -std::clamp(scaleFactor, -100, 100)));
}

/// x * x / 2^8.
template <class T>
T square(T x)
{
    // A square needs no lower bound. For s16, -32768 gives 2^30 / 2^8 = 4194304, cut to 32767.
    return T(std::min<double>(scaledSquare(x, 8), std::numeric_limits<T>::max()));
}
template <>
float square(float x)
{
    return x * x;
}

const auto fine = [](const auto &) { return StatusOk; };

} // namespace

TEST(Sqr, squaresEveryColour)
{
#define CHECK(type, layout, suffix, result, ...)                                                       \
    check(layout, axoiSqr_##type##_##layout##R##suffix, axoiSqr_##type##_##layout##IR##suffix, result, \
          fine __VA_OPT__(, ) __VA_ARGS__);
    EACH_LAYOUT(CHECK, 8u, Sfs, square<u8>, 8);
    EACH_LAYOUT(CHECK, 16u, Sfs, square<u16>, 8);
    EACH_LAYOUT(CHECK, 16s, Sfs, square<s16>, 8);
    EACH_LAYOUT(CHECK, 32f, , square<float>);
#undef CHECK
    checkFaults(axoiSqr_16u_C3RSfs, 0);
}

TEST(Sqr, isExactAtEveryScaleFactor)
{
    checkValues(axoiSqr_8u_C1RSfs, scaledSquare);
    checkValues(axoiSqr_16u_C1RSfs, scaledSquare);
    checkValues(axoiSqr_16s_C1RSfs, scaledSquare);
}

TEST(Sqr, ignoresHalfAnElementInAStepOf16Bits)
{
    // A step of 5 bytes counts as 4, so the second row starts at x[2] and x[1] stays 3.
    s16 x[] = {2, 3, 4};
    EXPECT_EQ(axoiSqr_16s_C1IRSfs(x, 5, {1, 2}, 0), StatusOk);
    EXPECT_TRUE(x[0] == 4 && x[1] == 3 && x[2] == 16);
}
