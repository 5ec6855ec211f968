/*
 * Compares square roots with a definition in double or float, along with the status that tells of
 * negative pixels. The root and the warning are separate functions passed to the shared checks, so
 * a pixel's value and the image's status are judged independently.
 */
#include <axoi/arith.h>

#include <cmath>

#include "arith/OneValue.h"
#include "core/control.h"

using namespace test;

namespace {

double scaledRoot(double x, s32 scaleFactor)
{
    // Negative integers count as 0 here, so their root is 0 and the warning alone tells of them.
    return std::nearbyint(std::ldexp(std::sqrt(std::max(x, 0.)), -std::clamp(scaleFactor, -100, 100)));
}

template <class T>
T root(T x)
{
    return T(scaledRoot(x, 0));
}
template <>
float root(float x)
{
    // A negative float gives NaN, unlike the integers.
    return std::sqrt(x);
}

// Looks at the first Colours channels, which is 3 for AC4, so a negative alpha gives no warning.
// The walk through image.with is for its side effect; the image it returns is dropped.
template <int Colours, class T>
Status warning(const Image<T> &image)
{
    bool negative = false;
    image.with([&](int x, int y, int c) { return negative |= image(x, y, c) < 0, T(); }, Colours);
    return negative ? WarningNegativeRoot : StatusOk;
}

} // namespace

TEST(Sqrt, givesEveryColourItsRoot)
{
    check(C1, axoiSqrt_8u_C1RSfs, axoiSqrt_8u_C1IRSfs, root<u8>, warning<1, u8>, 0);
    check(C3, axoiSqrt_8u_C3RSfs, axoiSqrt_8u_C3IRSfs, root<u8>, warning<3, u8>, 0);
    check(AC4, axoiSqrt_8u_AC4RSfs, axoiSqrt_8u_AC4IRSfs, root<u8>, warning<3, u8>, 0);
    check(C1, axoiSqrt_16u_C1RSfs, axoiSqrt_16u_C1IRSfs, root<u16>, warning<1, u16>, 0);
    check(C3, axoiSqrt_16u_C3RSfs, axoiSqrt_16u_C3IRSfs, root<u16>, warning<3, u16>, 0);
    check(AC4, axoiSqrt_16u_AC4RSfs, axoiSqrt_16u_AC4IRSfs, root<u16>, warning<3, u16>, 0);
    check(C1, axoiSqrt_16s_C1RSfs, axoiSqrt_16s_C1IRSfs, root<s16>, warning<1, s16>, 0);
    check(C3, axoiSqrt_16s_C3RSfs, axoiSqrt_16s_C3IRSfs, root<s16>, warning<3, s16>, 0);
    check(AC4, axoiSqrt_16s_AC4RSfs, axoiSqrt_16s_AC4IRSfs, root<s16>, warning<3, s16>, 0);
    check(C1, axoiSqrt_32f_C1R, axoiSqrt_32f_C1IR, root<float>, warning<1, float>);
    check(C3, axoiSqrt_32f_C3R, axoiSqrt_32f_C3IR, root<float>, warning<3, float>);
    check(AC4, axoiSqrt_32f_AC4R, axoiSqrt_32f_AC4IR, root<float>, warning<3, float>);
    // Here the fourth channel is a colour like the others and can cause the warning.
    checkInPlace(C4, axoiSqrt_32f_C4IR, root<float>, warning<4, float>);
    checkFaults(axoiSqrt_8u_AC4RSfs, 0);
    checkFaults(axoiSqrt_32f_C3R);
}

TEST(Sqrt, isExactAtEveryScaleFactor)
{
    checkValues(axoiSqrt_8u_C1RSfs, scaledRoot);
    checkValues(axoiSqrt_16u_C1RSfs, scaledRoot);
    checkValues(axoiSqrt_16s_C1RSfs, scaledRoot);
}

// For a caller whom an invalid operation would stop.
TEST(Sqrt, reportsNoNegativeZeroAndNoNaN)
{
    const float nan = std::numeric_limits<float>::quiet_NaN();
    float x[] = {-0.f, nan, 4, -4};
    const FloatControl control(InvalidMask, 0);
    // The width of 3 leaves out the -4, which the next call takes in.
    EXPECT_EQ(call(axoiSqrt_32f_C1IR, x, 16, {3, 1}), StatusOk);
    // signbit is needed because -0 == 0, and x[1] differs from itself only if it is still NaN.
    EXPECT_TRUE(x[0] == 0 && std::signbit(x[0]) && x[1] != x[1] && x[2] == 2);
    EXPECT_EQ(call(axoiSqrt_32f_C1IR, x, 16, {4, 1}), WarningNegativeRoot);
    EXPECT_TRUE(x[3] != x[3]);
}
