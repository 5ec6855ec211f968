#include <axoi/arith.h>

#include <cmath>

#include "arith/OneValue.h"
#include "core/arraymath.h"

using namespace test;

namespace {

/// Where it is neither 0 nor beyond all integer types, e^x has a long double.
double scaledExponential(long double x, s32 scaleFactor)
{
    const long double power = x - scaleFactor * 0.6931471805599453L;
    return power < -1 ? 0 : power > 20 ? 1e9 : double(std::floor(std::ldexp(std::exp(x), -scaleFactor) + 0.5L));
}

/// By a scale factor of 3.
template <class T>
T result(T x)
{
    return T(std::min<double>(scaledExponential(x, 3), std::numeric_limits<T>::max()));
}
template <>
float result(float x)
{
    mathExp_32f(&x, &x, 1);
    return x;
}

template <class T>
Status fine(const Image<T> &)
{
    return StatusOk;
}
template <>
Status fine(const Image<float> &image)
{
    Status last = StatusOk;
    image.with([&](int x, int y, int c) {
        if (const float a = image(x, y, c); y == image.shape.size.height - 1)
            last = a > 88.722832f ? WarningOverflow : a < -87.33654f ? WarningUnderflow : last;
        return 0;
    });
    return last;
}

} // namespace

TEST(Exp, givesEveryColourItsPower)
{
    check(C1, axoiExp_8u_C1RSfs, axoiExp_8u_C1IRSfs, result<u8>, fine<u8>, 3);
    check(C3, axoiExp_8u_C3RSfs, axoiExp_8u_C3IRSfs, result<u8>, fine<u8>, 3);
    check(C1, axoiExp_16u_C1RSfs, axoiExp_16u_C1IRSfs, result<u16>, fine<u16>, 3);
    check(C3, axoiExp_16u_C3RSfs, axoiExp_16u_C3IRSfs, result<u16>, fine<u16>, 3);
    check(C1, axoiExp_16s_C1RSfs, axoiExp_16s_C1IRSfs, result<s16>, fine<s16>, 3);
    check(C3, axoiExp_16s_C3RSfs, axoiExp_16s_C3IRSfs, result<s16>, fine<s16>, 3);
    check(C1, axoiExp_32f_C1R, axoiExp_32f_C1IR, result<float>, fine<float>);
    check(C3, axoiExp_32f_C3R, axoiExp_32f_C3IR, result<float>, fine<float>);
    checkFaults(axoiExp_16s_C3RSfs, 0);
    checkFaults(axoiExp_32f_C1R);
}

TEST(Exp, isExactAtEveryScaleFactor)
{
    checkValues(axoiExp_8u_C1RSfs, scaledExponential);
    checkValues(axoiExp_16u_C1RSfs, scaledExponential);
    checkValues(axoiExp_16s_C1RSfs, scaledExponential);

    const u16 x[] = {1385, 1386, 1397, 65535}; // whose powers no double has
    u16 y[4];
    axoiExp_16u_C1RSfs(x, 8, y, 8, {4, 1}, 2000);
    for (int i = 0; i < 4; ++i) EXPECT_EQ(y[i], std::min(scaledExponential(x[i], 2000), 65535.)) << x[i];
}
