#include "core/sines.h"

#include <array>
#include <cmath>

#include "core/elementary.h"

using namespace own;
using namespace elementary;

// The order of the operations, where they are fused and where they round, and the last bit of each constant decide the
// results.

namespace {

/// What the angle |x| has beyond whole turns, as 2^64 parts of one. |x| is at least 2^13.
u64 partOfTurn(float x)
{
    const u32 bits = std::bit_cast<u32>(x), exponent = bits >> 23 & 255;
    const u64 significand = (bits & 0x7FFFFF) | 0x800000;
    const u32 from = std::max(exponent, 86u) - 86; // digits before these make whole turns
    return significand * digitsOfTurn(from) + (significand * (digitsOfTurn(from + 64) >> 32) >> 32);
}

/// The sines of the 256 angles that divide a turn, and their slopes, which are the cosines. Each is the sum of two
/// numbers; a slope's first is a power of two, which keeps products exact.
struct Angle {
    float slopeRest, sine, sineRest, slopePower;
};
constexpr auto angles = [] {
    std::array<long double, 256 + 64> sines{};
    for (int k = 0; k <= 64; ++k) {
        const long double x = k * 0.024543692606170259675489401431871116L;
        long double term = x;
        for (int i = 2; i < 30; i += 2) sines[k] += term, term *= -x * x / (i * (i + 1));
        sines[128 - k] = sines[k];
    }
    sines[64] = 1;
    for (int k = 128; k < 256 + 64; ++k) sines[k] = -sines[k - 128];
    std::array<Angle, 256> angles{};
    for (int k = 0; k < 256; ++k) {
        const long double slope = sines[k + 64], size = slope < 0 ? -slope : slope;
        float power = size > 0;
        while (size < 0.707L * power) power /= 2;
        if (slope < 0) power = -power;
        const float sine = float(sines[k]);
        angles[k] = {float(slope - power), sine, float(sines[k] - sine), power};
    }
    return angles;
}();

/// The sine of x plus so many quarters of a turn where |x| is above 10000; the others are y.
[[gnu::noinline]] F sineBeyond(F x, int quarters, F y, I beyond, s32 &code)
{
    I digits[3];
    for (int i = 0; i < 8; ++i) {
        const u64 part = partOfTurn(x[i]);
        digits[0][i] = s32(part >> 41), digits[1][i] = part >> 18 & 0x7FFFFF, digits[2][i] = s32(part & 0x3FFFF) << 5;
    }
    const auto number = [&](I bits) { return (F)(bits | ((I)x & signBit)); };
    const F first = number(digits[0] | 0x3F800000); // and a whole turn
    const F second = number(digits[1] | 0x34000000) - number(all(0x34000000));
    const F third = number(digits[2] | 0x28800000) - number(all(0x28800000));

    const F nearest = first + 49152.f, rest = first - (nearest - 49152.f); // a multiple of 1/256 turn
    const F sum = rest + second, sumRest = third + (second + (rest - sum));
    constexpr float turn = 6.2831855f, turnRest = -1.7484555e-07f;
    const F r = sum * turn;
    const F rRest = fma(sumRest, all(turn), fma(sum, all(turnRest), fma(sum, all(turn), -r)));

    F slopeRest, sine, sineRest, power;
    for (int i = 0; i < 8; ++i) {
        const Angle angle = angles[(((I)nearest)[i] + 64 * quarters) & 255];
        slopeRest[i] = angle.slopeRest, sine[i] = angle.sine, sineRest[i] = angle.sineRest, power[i] = angle.slopePower;
    }
    const F begun = fma(r, power, sine), main = fma(slopeRest, r, begun);
    const F lost = fma(r, power, sine - begun) + fma(r, slopeRest, begun - main);
    const F q = r * r, slope = fma(-sine, r, slopeRest + power);
    const F sineLess = r * (q * fma(all(0.008333292f), q, all(-0.16666667f))); // sin r - r
    const F cosineLess = q * fma(all(0.041666493f), q, all(-0.5f));            // cos r - 1
    const F result = (fma(cosineLess, sine, fma(rRest, slope, sineRest)) + fma(sineLess, slope, lost)) + main;

    return pick(beyond, pick(noAngle(x, code), x * 0.f, result), y);
}

/// Of angles up to 10000, by the nearest multiple of pi.
F sineNear(F x, F a)
{
    const F t = fma(a, all(0.31830987f), all(shifter)), n = t - shifter;
    const F r = fma(-n, all(-3.430249e-15f), fma(-n, all(-8.742278e-08f), fma(-n, all(3.1415927f), a)));
    const F q = r * r, s = negatedWhere((I)t << 31, r);
    const F p = q * polynomial(q, 2.6057805e-06f, -0.00019809602f, 0.0083330628f, -0.1666666f);
    return negatedWhere((I)x, fma(p, s, s));
}

template <int Quarters>
F accurateNear(F x, F a)
{
    const F t = fma(Quarters ? a + 1.5707964f : a, all(0.31830987f), all(shifter)), n = t - shifter;
    const auto sine = [](D a, D n) {
        const D r = fma(-n, all(5.126688303189038e-12), fma(-n, all(3.1415926535846666), a)), q = r * r;
        const D p =
            q * polynomial(q, 2.605780638722852e-06, -0.00019809602902257352, 0.00833306624608569, -0.1666665955042783);
        return fma(p, r, r);
    };
    const F y = negatedWhere((I)t << 31, inDouble(sine, a, Quarters ? n - 0.5f : n));
    return Quarters ? y : negatedWhere((I)x, y);
}

template <int Quarters, F near(F, F)>
s32 sineOf(const float *src, float *dst, ptrdiff_t length)
{
    return forVectors<float>(length, notNull(src, dst), [=](auto at, s32 &code) {
        const F x = at.load(src), a = (F)magnitude(x), y = near(x, a);
        const I beyond = ~(a <= 10000.f);
        at.store(dst, which(beyond) ? sineBeyond(x, Quarters, y, beyond, code) : y);
    });
}

/// Replaces the cosines in y whose angles have lost their last bits to a multiple of pi.
[[gnu::noinline]] D cosineBeyond(D x, D y, Vec<s64> beyond, s32 &code)
{
    for (int i = 0; i < 4; ++i) {
        if (beyond[i]) y[i] = std::isfinite(x[i]) ? std::cos(x[i]) : x[i] * 0;
        if (std::isinf(x[i])) code = MathCodeDomain;
    }
    return y;
}

/// Of doubles, as the sine of pi / 2 - |x|, which a multiple of pi brings near 0.
template <class... C>
s32 cosineOf(const double *src, double *dst, ptrdiff_t length, double piRest, C... coefficients)
{
    return forVectors<double>(length, notNull(src, dst), [=](auto at, s32 &code) {
        constexpr double integer = 0x1.8p52;
        const D x = at.load(src), a = (D)((Vec<s64>)x & ~(s64{1} << 63)), t = 1.5707963267948966 - a;
        const D n = fma(t, all(0.3183098861837907), all(integer)), h = 0.5 - (n - integer);
        const D r = fma(h, all(piRest), fma(all(1.224646799147353e-16), h, fma(all(3.141592653589793), h, -a)));
        const D q = r * r, o = (D)((Vec<s64>)r ^ (Vec<s64>)n << 63);
        const D near = fma(polynomial(q, coefficients...), o * q, o), y = t == 1.5707963267948966 ? all(1.) : near;
        const auto beyond = (Vec<s64>)~(t >= -0x1p23);
        at.store(dst, which((I)beyond) ? cosineBeyond(x, y, beyond, code) : y);
    });
}

} // namespace

s32 own::mathSin_32f(const float *src, float *dst, ptrdiff_t length) { return sineOf<0, sineNear>(src, dst, length); }
s32 own::mathSinAccurate_32f(const float *src, float *dst, ptrdiff_t length)
{
    return sineOf<0, accurateNear<0>>(src, dst, length);
}
s32 own::mathCosAccurate_32f(const float *src, float *dst, ptrdiff_t length)
{
    return sineOf<1, accurateNear<1>>(src, dst, length);
}

s32 own::mathCos_64f(const double *src, double *dst, ptrdiff_t length)
{
    return cosineOf(src, dst, length, 2.165713347843828e-32, -7.37280909726507e-13, 1.6048055576979365e-10,
                    -2.505187912674299e-08, 2.755731658449074e-06, -0.00019841269824944275, 0.00833333333328519,
                    -0.16666666666666183);
}
s32 own::mathCosLow_64f(const double *src, double *dst, ptrdiff_t length)
{
    return cosineOf(src, dst, length, 0, 2.602272538419318e-06, -0.0001980808536178708, 0.008333046645248707,
                    -0.16666658839437162);
}
