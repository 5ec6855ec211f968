/*
 * Pins the array functions for exp, ln, sine, cosine and atan2 to exact result bits as well as to
 * error limits. A table of functions drives two of the tests: one over a million inputs, one over
 * short arrays under foreign floating-point settings. The others fix special values, returned
 * codes and argument checks. Results are compared as bits where the sign of a zero or the payload
 * of a NaN counts, because == can't tell those apart.
 */
#include "core/arraymath.h"

#include <bit>
#include <cmath>
#include <vector>

#include "core/control.h"
#include "core/sines.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
using BitsOf = std::conditional_t<sizeof(T) == 4, u32, u64>;

// quietNaN is signallingNaN with its quiet bit set and the payload 5 kept, which is how a NaN
// argument has to come out. noNumber, negative and without payload, is the result expected for
// arguments outside a function's domain.
constexpr float inf = std::numeric_limits<float>::infinity(), quietNaN = std::bit_cast<float>(0x7FC00005);
constexpr float signallingNaN = std::bit_cast<float>(0x7F800005), noNumber = std::bit_cast<float>(0xFFC00000);

template <class T>
BitsOf<T> bitsOf(T x)
{
    return std::bit_cast<BitsOf<T>>(x);
}

s32 sineOfBoth(const float *src, float *dst, ptrdiff_t length)
{
    // The vector for the unwanted half is a temporary, which lives until the call has returned.
    return mathSinCos_32f(src, dst, std::vector<float>(length).data(), length);
}
s32 cosineOfBoth(const float *src, float *dst, ptrdiff_t length)
{
    return mathSinCos_32f(src, std::vector<float>(length).data(), dst, length);
}

// mostUnits is the largest error allowed against exact, in units of the last place; bits is the
// sum that check folds from all results.
const struct {
    const char *name;
    s32 (*run)(const float *, float *, ptrdiff_t);
    double (*exact)(double);
    double mostUnits;
    u64 bits;
} functions[] = {
    {"exp", mathExp_32f, std::exp, 2.5, 0x0A83F57C20BA499F},
    {"ln", mathLn_32f, std::log, 3.8, 0x9D6EEB39E7769388},
    {"sin", mathSin_32f, std::sin, 2.1, 0xC9FFAF9D6B6CE1D6},
    {"accurate sin", mathSinAccurate_32f, std::sin, 0.61, 0xD7E41916C9A9C077},
    {"accurate cos", mathCosAccurate_32f, std::cos, 0.61, 0x69CAE5FA4530DF75},
    {"sin of both", sineOfBoth, std::sin, 2.1, 0xBDBB7970D5BA2D3A},
    {"cos of both", cosineOfBoth, std::cos, 2.1, 0x1878A429D610B643},
};

/// Checks the results against exact(i), in units of the last place, and their bits: what is computed from them must be
/// the same everywhere, so no change may move a bit.
template <class T, class F>
void check(const char *name, const std::vector<T> &results, double mostUnits, u64 bits, F exact)
{
    constexpr int digits = std::numeric_limits<T>::digits, least = std::numeric_limits<T>::min_exponent;
    u64 sum = 0;
    double worst = 0;
    for (std::size_t i = 0; i < results.size(); ++i) {
        // The multiplication wraps modulo 2^64 and makes the sum depend on the order of the
        // results, not just on their values.
        sum = sum * 0x9E3779B97F4A7C15 + bitsOf(results[i]);
        const auto e = exact(i);
        // Zeros, infinities and NaNs have no useful relative error. Their bits have already
        // entered the sum, so they are still held fixed.
        if (e == 0 || !std::isfinite(T(e))) continue;
        // For a float near 1 this is 2^(1 - 24) = 2^-23. The lower limit on the exponent keeps the
        // unit at 2^-149 for subnormal numbers, whose spacing no longer shrinks.
        const double unit = std::ldexp(1., std::max(std::ilogb(e) + 1, least) - digits);
        worst = std::max(worst, std::fabs(double(results[i] - e)) / unit);
    }
    EXPECT_LE(worst, mostUnits) << name;
    EXPECT_EQ(sum, bits) << name << std::hex << ": " << sum;
}

} // namespace

TEST(ArrayMath, givesTheSameAccurateBitsEverywhere)
{
    const int n = 1 << 20;
    std::vector<float> x(n), y(n), dst(n);
    // 2^20 steps of 4099 just pass 2^32, so the bit patterns run once through both signs,
    // subnormal numbers and NaNs.
    for (int i = 0; i < n; ++i) x[i] = std::bit_cast<float>(u32(i) * 4099); // of all sizes
    for (const auto &f : functions) {
        f.run(x.data(), dst.data(), n);
        check(f.name, dst, f.mostUnits, f.bits, [&](std::size_t i) { return f.exact(x[i]); });
    }

    // The products wrap and scatter over the s32 range, which brings points from all four
    // quadrants.
    for (int i = 0; i < n; ++i) x[i] = float(s32(u32(i) * 2654435761u)), y[i] = float(s32(u32(i) * 40503));
    mathAtan2_32f(y.data(), x.data(), dst.data(), n);
    check("atan2", dst, 3.5, 0x0D33B78F62B41B12, [&](std::size_t i) { return std::atan2(double(y[i]), double(x[i])); });

    std::vector<double> angles(n), cosines(n);
    for (int i = 0; i < n; ++i) angles[i] = i * 1e-5;
    mathCos_64f(angles.data(), cosines.data(), n);
    check("cos", cosines, 3.3, 0x8D3ED0D1F4EFDE82, [&](std::size_t i) { return std::cos((long double)angles[i]); });
    mathCosLow_64f(angles.data(), cosines.data(), n);
    // The wide limit, about 1e-4 relative to a result near 1, asks for a rough cosine only, but
    // the bits are held as strictly as elsewhere.
    check("cos low", cosines, 1e12, 0xD8D5081901189754,
          [&](std::size_t i) { return std::cos((long double)angles[i]); });
}

TEST(ArrayMath, settlesSpecialValues)
{
    // Neighbouring arguments sit on either side of a limit: 88.722832 still has a finite
    // exponential, 88.72284 overflows. At -87.34 the result is already subnormal and reports
    // underflow although it isn't zero. Infinite arguments of exp are exact and report nothing,
    // and a NaN comes back quieted with code 0.
    const struct {
        s32 (*run)(const float *, float *, ptrdiff_t);
        float x, result;
        s32 code;
    } cases[] = {
        {mathExp_32f, -0.f, 1, 0},
        {mathExp_32f, 88.722832f, 3.4027989e38f, 0},
        {mathExp_32f, 88.72284f, inf, MathCodeOverflow},
        {mathExp_32f, -87.34f, 1.1714442e-38f, MathCodeUnderflow},
        {mathExp_32f, -104, 0, MathCodeUnderflow},
        {mathExp_32f, inf, inf, 0},
        {mathExp_32f, -inf, 0, 0},
        {mathExp_32f, signallingNaN, quietNaN, 0},
        {mathLn_32f, 1, 0, 0},
        {mathLn_32f, 0x1.fffffcp-127f, -87.33655f, 0},
        {mathLn_32f, inf, inf, 0},
        {mathLn_32f, -0.f, -inf, MathCodeSingularity},
        {mathLn_32f, -1e-40f, noNumber, MathCodeDomain},
        {mathLn_32f, -signallingNaN, -quietNaN, 0},
        {mathSin_32f, -1e-45f, -1e-45f, 0},
        {mathSin_32f, 10000.001f, -0.3065441f, 0},
        {mathSin_32f, -inf, noNumber, MathCodeDomain},
        {mathSinAccurate_32f, -0.f, -0.f, 0},
        {mathSinAccurate_32f, -signallingNaN, -quietNaN, 0},
        {mathCosAccurate_32f, -3.4028235e38f, 0.853021f, 0},
        {mathCosAccurate_32f, inf, noNumber, MathCodeDomain},
        {sineOfBoth, 524288, 0.16761802f, 0},
        {sineOfBoth, -signallingNaN, -quietNaN, 0},
        {sineOfBoth, -inf, noNumber, MathCodeDomain},
        {cosineOfBoth, 524288, 0.98585206f, 0},
        {cosineOfBoth, -signallingNaN, -quietNaN, 0},
        {cosineOfBoth, -inf, noNumber, MathCodeDomain},
    };
    for (auto [run, x, result, code] : cases) {
        float y;
        EXPECT_EQ(run(&x, &y, 1), code) << x;
        EXPECT_EQ(bitsOf(y), bitsOf(result)) << x << ": " << y;
    }

    const float pi = 3.1415927f, tiny = 1e-40f;
    // The sign of a zero picks the side: y = 0 gives pi for x = -0, and y = -0 gives -0 for x = 0.
    // Of two NaNs the one in y is returned. The point (1, 1) comes out one unit lower than (1e38,
    // 1e38), and both bits are fixed.
    const struct {
        float y, x, result;
    } points[] = {
        {0, -0.f, pi},       {-0.f, 0, -0.f},         {-0.f, -5, -pi},
        {-7, -0.f, -pi / 2}, {inf, 0, pi / 2},        {0, inf, 0},
        {-3, -inf, -pi},     {inf, inf, 0.7853982f},  {-inf, 3, -pi / 2},
        {tiny, 1, tiny},     {1, tiny, pi / 2},       {1e38f, 1e38f, 0.7853982f},
        {1, 1, 0.78539813f}, {1, quietNaN, quietNaN}, {-signallingNaN, quietNaN, -quietNaN},
    };
    for (auto [y, x, result] : points) {
        float angle;
        EXPECT_EQ(mathAtan2_32f(&y, &x, &angle, 1), 0);
        EXPECT_EQ(bitsOf(angle), bitsOf(result)) << y << ", " << x << ": " << angle;
    }

    const double angles[] = {0, -1e22, inf, 8388609};
    double cosines[4];
    // The infinity sets the code for the whole call, yet the other three cosines must still be
    // computed.
    EXPECT_EQ(mathCos_64f(angles, cosines, 4), MathCodeDomain);
    EXPECT_EQ(cosines[0], 1);
    EXPECT_DOUBLE_EQ(cosines[1], 0.523214785395139);
    EXPECT_EQ(bitsOf(cosines[2]), 0xFFF8000000000000);
    EXPECT_DOUBLE_EQ(cosines[3], std::cos(8388609.));
}

TEST(ArrayMath, reportsTheLastOfTheCodes)
{
    const float x[] = {200, -200, 1, 0, -1, 0};
    float y[6];
    // 200 overflows, -200 underflows and 1 is fine: the last code other than 0 wins, so the good
    // value at the end doesn't clear it.
    EXPECT_EQ(mathExp_32f(x, y, 3), MathCodeUnderflow);
    EXPECT_EQ(mathExp_32f(x, y, 1), MathCodeOverflow);
    // Five values end in 0, -1 and leave the domain code; the sixth, another 0, turns it into the
    // singularity.
    EXPECT_EQ(mathLn_32f(x, y, 5), MathCodeDomain);
    EXPECT_EQ(mathLn_32f(x, y, 6), MathCodeSingularity);
    // The bad length is reported although the source is null too.
    EXPECT_EQ(mathLn_32f(nullptr, y, 0), StatusBadSize);
    EXPECT_EQ(mathAtan2_32f(x, x, nullptr, 1), StatusNullPointer);
}

// Every length, in place and not, for a caller whose settings would change the results or raise exceptions.
TEST(ArrayMath, keepsToItsArraysAndItsOwnRounding)
{
    for (const auto &f : functions)
        for (int length = 1; length < 20; ++length)
            for (bool atEnd : {false, true}) {
                Image<float> src(Shape{{length, 1}, 0, atEnd}), dst(src.shape);
                // A subnormal argument in the middle, which flushing to zero could change.
                src.set(length / 2, 0, 0, -1e-39f);
                // Computed one value at a time and before the settings change, so a result may
                // depend neither on its place in the array nor on the caller's mode.
                const auto expected = dst.with([&](int x, int, int) {
                    const float value = src(x, 0);
                    float result;
                    f.run(&value, &result, 1);
                    return result;
                });
                {
                    const FloatControl control(ControlBits | FlagBits, FlushToZero | RoundUp | InvalidFlag);
                    // The functions must restore this state exactly, including the invalid flag
                    // set above.
                    const u32 before = _mm_getcsr();
                    f.run(src.first, dst.first, length);
                    // Has to come second, since it overwrites the arguments.
                    f.run(src.first, src.first, length);
                    EXPECT_EQ(_mm_getcsr(), before);
                }
                EXPECT_TRUE(same(dst, expected)) << f.name;
                EXPECT_FALSE(std::memcmp(src.first, dst.first, length * sizeof(float))) << f.name;
            }
}
