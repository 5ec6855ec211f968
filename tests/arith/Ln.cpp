#include <axoi/arith.h>

#include <cmath>

#include "arith/OneValue.h"
#include "core/arraymath.h"

using namespace test;

namespace {

/// Of what has no logarithm it is the smallest value.
double scaledLogarithm(double x, s32 scaleFactor)
{
    return x > 0 ? std::ldexp(std::log(x), -std::clamp(scaleFactor, -100, 100)) : -1e9;
}

template <class T>
T result(T x)
{
    return T(std::max<double>(std::nearbyint(scaledLogarithm(x, 0)), std::numeric_limits<T>::min()));
}
template <>
float result(float x)
{
    mathLn_32f(&x, &x, 1);
    return x;
}

/// The first element without a logarithm decides; in an image of floats, the last one of the first row that has one.
template <class T>
Status warning(const Image<T> &image)
{
    Status found = StatusOk;
    int row = -1;
    image.with([&](int x, int y, int c) {
        if (const T a = image(x, y, c); a <= 0 && (!found || (std::is_same_v<T, float> && y == row)))
            found = a == 0 ? WarningLogOfZero : WarningLogOfNegative, row = y;
        return T();
    });
    return found;
}

} // namespace

TEST(Ln, givesEveryColourItsLogarithm)
{
    check(C1, axoiLn_8u_C1RSfs, axoiLn_8u_C1IRSfs, result<u8>, warning<u8>, 0);
    check(C3, axoiLn_8u_C3RSfs, axoiLn_8u_C3IRSfs, result<u8>, warning<u8>, 0);
    check(C1, axoiLn_16u_C1RSfs, axoiLn_16u_C1IRSfs, result<u16>, warning<u16>, 0);
    check(C3, axoiLn_16u_C3RSfs, axoiLn_16u_C3IRSfs, result<u16>, warning<u16>, 0);
    check(C1, axoiLn_16s_C1RSfs, axoiLn_16s_C1IRSfs, result<s16>, warning<s16>, 0);
    check(C3, axoiLn_16s_C3RSfs, axoiLn_16s_C3IRSfs, result<s16>, warning<s16>, 0);
    check(C1, axoiLn_32f_C1R, axoiLn_32f_C1IR, result<float>, warning<float>);
    check(C3, axoiLn_32f_C3R, axoiLn_32f_C3IR, result<float>, warning<float>);
    checkFaults(axoiLn_16u_C1RSfs, 0);
    checkFaults(axoiLn_32f_C3R);
}

TEST(Ln, isTheNearestAtEveryScaleFactor)
{
    const auto error = [](double exact) { return 0.5 + exact * 3e-7; }; // of a logarithm in single precision
    checkValues(axoiLn_8u_C1RSfs, scaledLogarithm, error);
    checkValues(axoiLn_16u_C1RSfs, scaledLogarithm, error);
    checkValues(axoiLn_16s_C1RSfs, scaledLogarithm, error);
}
