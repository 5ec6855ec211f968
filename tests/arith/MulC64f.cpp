/*
 * Checks multiplication by double constants under each accuracy hint and rounding mode. product
 * computes one element by the definition, with the processor's rounding mode set to match; check
 * compares it with both forms of a function on random images. The caller's own rounding mode is
 * random as well, because some results depend on it.
 */
#include <cmath>

#include "axoi/arith.h"
#include "core/control.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
T saturate(double x)
{
    // clamp would pass NaN on, and converting that to an integer is undefined, so NaN becomes the
    // least value first.
    constexpr double least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
    return std::isnan(x) ? T(least) : T(std::clamp(x, least, most));
}

/// The definition, computed in the rounding mode that it asks for.
template <class T>
T product(T a, double factor, AccuracyHint hint, RoundingMode mode)
{
    volatile double exact = factor, x = a; // or the compiler would compute before the mode is set
    if (mode == RoundHalfAway) {
        // The product becomes a float before it is rounded, in the caller's mode: to nearest,
        // 2.49999999999 turns into 2.5 and then 3. NaN gives 0 here, not the least value.
        volatile float nearest = float(x * exact);
        if constexpr (std::is_floating_point_v<T>) return nearest;
        else return std::isnan(nearest) ? T(0) : saturate<T>(std::round(double(nearest)));
    }
    // RoundTowardZero sets rounding down, and a mode not named here keeps the caller's rounding.
    const FloatControl control(RoundingBits, mode == RoundTowardZero    ? RoundDown
                                             : mode == RoundNearestEven ? RoundNearest
                                                                        : _mm_getcsr() & RoundingBits);
    volatile double result;
    if (hint == AccuracyHintHigh) {
        result = x * exact;
    } else {
        // Both factors become floats first. Rounding down, 0.1 falls just below a tenth, so 10 *
        // 0.1 ends as 0; in double it is 1.
        volatile float single = float(exact), y = float(a);
        volatile float p = single * y;
        result = p;
    }
    volatile float narrowed = float(result);
    // floor takes -1.5 to -2, also under RoundTowardZero. Integers are rounded from result, not
    // from narrowed.
    if constexpr (std::is_floating_point_v<T>) return narrowed;
    else return saturate<T>(mode == RoundTowardZero ? std::floor(result) : std::nearbyint(result));
}

template <int channels, class T>
void check(Status (*function)(const T *, s32, const double *, T *, s32, ImageSize, AccuracyHint, RoundingMode),
           Status (*inPlace)(T *, s32, const double *, ImageSize, AccuracyHint, RoundingMode))
{
    const double all[] = {0.5, -0.5, 0.1, 2.4999999999, 1e10, 1.5, -300, 1 / 3., 0.49999997, 0, 1, NAN};
    sweep([&](Shape shape) {
        const bool isFloat = std::is_floating_point_v<T>;
        double factors[4];
        // Floats draw from the first 11 factors only, so NAN has to stay last in the list.
        for (double &factor : factors) factor = all[randomBits() % (isFloat ? 11 : 12)];
        const AccuracyHint hint = s32(randomBits() % 3);
        const RoundingMode mode = s32(randomBits() % 4);
        // Set before at runs, so that the definition and the function meet the same caller's mode.
        const FloatControl callers(RoundingBits, u32(randomBits()) & RoundingBits);
        const Image<T> src(shape, channels);
        Image<T> dst(shape, channels), changed = src;
        const auto at = [&](int x, int y, int c) { return product(src(x, y, c), factors[c], hint, mode); };
        const auto expected = dst.with(at), expectedInPlace = src.with(at);
        EXPECT_EQ(call(function, src.first, src.step, factors, dst.first, dst.step, shape.size, hint, mode), StatusOk);
        EXPECT_EQ(call(inPlace, changed.first, src.step, factors, shape.size, hint, mode), StatusOk);
        EXPECT_TRUE(same(dst, expected)) << "hint " << hint << ", mode " << mode;
        EXPECT_TRUE(same(changed, expectedInPlace)) << "in place, hint " << hint << ", mode " << mode;
    });
}

} // namespace

TEST(MulC64f, multipliesInEachPrecisionAndMode)
{
#define CHECK(type)                                                \
    check<1>(axoiMulC64f_##type##_C1R, axoiMulC64f_##type##_C1IR); \
    check<3>(axoiMulC64f_##type##_C3R, axoiMulC64f_##type##_C3IR); \
    check<4>(axoiMulC64f_##type##_C4R, axoiMulC64f_##type##_C4IR)
    CHECK(8u);
    CHECK(16u);
    CHECK(16s);
    CHECK(32f);
#undef CHECK
}

TEST(MulC64f, roundsAsSpecified)
{
    const struct {
        s16 value;
        double factor;
        AccuracyHint hint;
        RoundingMode mode;
        s16 result;
    } cases[] = {
        {-3, 0.5, 0, RoundTowardZero, -2},
        {10, 0.1, 1, RoundTowardZero, 0},
        {10, 0.1, 2, RoundTowardZero, 1},
        {5, 0.5, 0, RoundNearestEven, 2},
        {-5, 0.5, 0, RoundHalfAway, -3},
        {1, 2.49999999999, 0, RoundHalfAway, 3},
        {1, 2.49999999999, 2, RoundNearestEven, 2},
        {-30000, 1e5, 0, RoundHalfAway, -32768},
        {7, NAN, 0, RoundNearestEven, -32768},
        {7, NAN, 0, RoundHalfAway, 0},
    };
    for (const auto &c : cases) {
        s16 x = c.value;
        EXPECT_EQ(call(axoiMulC64f_16s_C1IR, &x, 2, &c.factor, {1, 1}, c.hint, c.mode), StatusOk);
        EXPECT_EQ(x, c.result) << c.value << " * " << c.factor << ", hint " << c.hint << ", mode " << c.mode;
    }
    EXPECT_EQ(axoiMulC64f_16s_C1IR(nullptr, 2, nullptr, {0, 1}, 0, 0), StatusNullPointer);
}
