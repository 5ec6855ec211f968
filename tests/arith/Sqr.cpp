#include <axoi/arith.h>

#include <cmath>

#include "arith/OneValue.h"

using namespace test;

namespace {

double scaledSquare(double x, s32 scaleFactor)
{
    return std::nearbyint(std::ldexp(x * x, -std::clamp(scaleFactor, -100, 100)));
}

/// x * x / 2^8.
template <class T>
T square(T x)
{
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
#define CHECK(layout)                                                                                                 \
    check(layout.stored, layout.used, axoiSqr_8u_##layout##RSfs, axoiSqr_8u_##layout##IRSfs, square<u8>, fine, 8);    \
    check(layout.stored, layout.used, axoiSqr_16u_##layout##RSfs, axoiSqr_16u_##layout##IRSfs, square<u16>, fine, 8); \
    check(layout.stored, layout.used, axoiSqr_16s_##layout##RSfs, axoiSqr_16s_##layout##IRSfs, square<s16>, fine, 8); \
    check(layout.stored, layout.used, axoiSqr_32f_##layout##R, axoiSqr_32f_##layout##IR, square<float>, fine)
    CHECK(C1);
    CHECK(C3);
    CHECK(C4);
    CHECK(AC4);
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
    s16 x[] = {2, 3, 4};
    EXPECT_EQ(axoiSqr_16s_C1IRSfs(x, 5, {1, 2}, 0), StatusOk);
    EXPECT_TRUE(x[0] == 4 && x[1] == 3 && x[2] == 16);
}
