#include "core/arraymath.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/elementary.h"

using namespace own;
using namespace elementary;

// The order of the operations, where they are fused and where they round, and the last bit of each constant decide the
// results.

namespace {

// ---- Exponential ----------------------------------------------------------------------------------------------------

/// From 87.3 to 88.7, and into the denormals.
F expNear(F x)
{
    const F t = x * 1.4426950216293335f + shifter, n = t - shifter;
    const F r = (x - n * 0.693145751953125f) - n * 1.428606765330187e-06f;
    const F p = polynomial(r, 0.008381112478673458f, 0.041917525231838226f, 0.166663259267807f, 0.49998870491981506f,
                           1.0000001192092896f, 1.0000001192092896f);
    const I up = x < 0 ? all(60) : all(-1); // 2^n in two steps, of which the last one rounds into the denormals
    return p * (F)((((I)t << 16 >> 16) + up + 127) << 23) * (F)((127 - up) << 23);
}

/// Of magnitudes above 87.3; the others are y.
[[gnu::noinline]] F expBeyond(F x, F y, I beyond, s32 &code)
{
    const I over = x > 88.72283172607422f, under = x < -103.97207641601562f;
    const I near = beyond & ~(over | under | isNan(x));
    if (which(near)) y = pick(near, expNear(pick(near, x, all(-88.f))), y);
    const I finite = magnitude(x) < 0x7F800000;
    report(code, finite & ((over & MathCodeOverflow) | ((x < -87.33654022216797f) & MathCodeUnderflow)));
    return pick(over, all(infinity), pick(under, F{}, pick(isNan(x), x + x, y)));
}

// ---- Logarithm ------------------------------------------------------------------------------------------------------

/// Of what is not a positive normal number; the others are y.
[[gnu::noinline]] F lnBeyond(F x, F y, s32 &code)
{
    for (int i = 0; i < 8; ++i)
        if (x[i] > 0 && x[i] < std::numeric_limits<float>::min()) y[i] = float(std::log(double(x[i])));
    const I zero = x == 0, negative = x < 0;
    report(code, (zero & MathCodeSingularity) | (negative & MathCodeDomain));
    y = pick(isNan(x) | (x == infinity), x + x, y);
    return pick(zero, all(-infinity), pick(negative, (F)all(s32(0xFFC00000)), y));
}

// ---- Sine and cosine ------------------------------------------------------------------------------------------------

/// 2 / pi without its digits before the 8 j-th, as the sum of two numbers. Those digits make whole turns of an angle of
/// 2^(23 + 8 j) or more.
constexpr auto quartersPerRadian = [] {
    std::array<std::array<double, 2>, 14> slices{};
    long double scale = 4 * 0x1p-64L;
    for (u32 j = 0; j < 14; ++j, scale /= 256) {
        const long double first = digitsOfTurn(64 + 8 * j) * scale,
                          second = digitsOfTurn(128 + 8 * j) * scale * 0x1p-64L;
        slices[j][0] = double(first + second);
        slices[j][1] = double(first - slices[j][0] + second);
    }
    return slices;
}();

/// The quarters of a turn, and the rest, of angles from 2^19 on.
[[gnu::noinline]] void reduceBeyond(F x, I beyond, I &quarters, F &r, s32 &code)
{
    for (int i = 0; i < 8; ++i) {
        if (!beyond[i]) continue;
        const double a = std::fabs(x[i]), integer = 0x1.8p52; // rounds as the shifter does
        const auto [most, rest] = quartersPerRadian[std::clamp((((I)x)[i] >> 23 & 255) - 150, 0, 8 * 13) / 8];
        const double p = a * most, n = p + integer;
        quarters[i] = s32(std::bit_cast<u64>(n));
        r[i] = float((p - (n - integer) + std::fma(a, rest, std::fma(a, most, -p))) * 1.5707963267948966);
    }
    const I none = noAngle(x, code);
    r = pick(none, x * 0.f, r);
    quarters = (quarters & ~none) | ((I)x >> 31 & none); // so that both results have the sign of r
}

// ---- Arctangent -----------------------------------------------------------------------------------------------------

/// Where a magnitude is below 2^-125, but no 0, or from 2^123 on.
I isExtreme(I a, I b)
{
    const I least = min(a, b);
    return (((least - 0x1000000) & ~(least - 1)) | (0x7CFFFFFF - max(a, b))) >> 31;
}

/// Replaces the angles of extreme points.
[[gnu::noinline]] F atan2Beyond(F y, F x, F angles)
{
    const I extreme = isExtreme(magnitude(y), magnitude(x));
    for (int i = 0; i < 8; ++i)
        if (extreme[i]) angles[i] = float(std::atan2(double(y[i]), double(x[i])));
    return pick(isNan(x) | isNan(y), pick(isNan(y), y + y, x + x), angles);
}

/// In two steps, since a processor can't look ahead over enough vectors if each is one long chain of operations.
[[gnu::noinline]] void atan2Block(const float *ordinates, const float *abscissae, float *dst, ptrdiff_t length,
                                  float *quotients)
{
    // The smaller magnitude by the larger one, below 0 unless the point lies nearer to the abscissa.
    const s32 extremes = eachVector<float>(length, [=](auto at, s32 &extremes) {
        const I a = magnitude(at.load(ordinates)), b = magnitude(at.load(abscissae));
        const auto flat = (__m256)(I)(a < max(b, all(1))); // 0, too
        const auto sign = (I)_mm256_andnot_ps(flat, _mm256_set1_ps(-0.f));
        store(quotients + at.at, (F)(min(a, b) | sign) / (F)max(max(a, b), all(0x1000000)));
        extremes |= s32(which(isExtreme(a, b)));
    });
    eachVector<float>(length, [=](auto at, s32 &) {
        const F y = at.load(ordinates), x = at.load(abscissae), t = load(quotients + at.at), u = t * t, v = u * u;
        const F even = polynomial(v, 0.0027187318f, 0.041934505f, 0.10614863f, 0.19991921f, 1.f);
        const F odd = polynomial(v, -0.01557307f, -0.07444412f, -0.14197528f, -0.33333042f);
        const F angle = fma(fma(odd, u, even), t, (F)((I)t >> 31 & (I)all(1.5707964f)));
        const F turned = negatedWhere((I)y, negatedWhere((I)x, angle) + (F)((I)x >> 31 & (I)all(3.1415927f)));
        at.store(dst, extremes ? atan2Beyond(y, x, turned) : turned);
    });
}

} // namespace

s32 own::mathExp_32f(const float *src, float *dst, ptrdiff_t length)
{
    return forVectors<float>(length, notNull(src, dst), [=](auto at, s32 &code) {
        const F x = at.load(src), t = fma(x, all(1.4426950216293335f), all(shifter)), n = t - shifter;
        const F r = fma(-n, all(1.428606765330187e-06f), fma(-n, all(0.693145751953125f), x));
        const F p = polynomial(r, 0.008291719481348991f, 0.041873522102832794f, 0.16667431592941284f,
                               0.4999939203262329f, 0.9999998807907104f, 1.f);
        const F y = (F)((I)p + ((I)t << 23));
        const I beyond = magnitude(x) > 0x42AEAC4F;
        at.store(dst, which(beyond) ? expBeyond(x, y, beyond, code) : y);
    });
}

s32 own::mathLn_32f(const float *src, float *dst, ptrdiff_t length)
{
    return forVectors<float>(length, notNull(src, dst), [=](auto at, s32 &code) {
        const F x = at.load(src), y = logarithm(x);
        at.store(dst, every((I)x + 0x800000 > 0xFFFFFF) ? y : lnBeyond(x, y, code));
    });
}

s32 own::mathSinCos_32f(const float *src, float *sine, float *cosine, ptrdiff_t length)
{
    return forVectors<float>(length, notNull(src, sine, cosine), [=](auto at, s32 &code) {
        const F x = at.load(src), a = (F)magnitude(x), t = fma(a, all(0.63661975f), all(shifter)), n = t - shifter;
        F r = fma(n, all(1.7151245e-15f), fma(n, all(4.371139e-08f), fma(n, all(-1.5707964f), a)));
        I quarters = (I)t;
        const I beyond = ~(a < 524288.f);
        if (which(beyond)) reduceBeyond(x, beyond, quarters, r, code);
        const F q = r * r;
        const F p = polynomial(q, -0.00019501822f, 0.008332017f, -0.16666651f, -3.238202e-09f);
        const F u = fma(p, r, r), v = polynomial(q, -0.0013579404f, 0.04165442f, -0.49999842f, 1.f);
        const I odd = quarters << 31, half = quarters << 30;
        at.store(sine, negatedWhere(half ^ (I)x, pick(odd, v, u)));
        at.store(cosine, negatedWhere(half ^ odd, pick(odd, u, v)));
    });
}

s32 own::mathAtan2_32f(const float *ordinates, const float *abscissae, float *dst, ptrdiff_t length)
{
    if (Status bad = firstOf(failIf(length < 1, StatusBadSize), notNull(ordinates, abscissae, dst))) return bad;
    const FloatControl control = plainControl();
    constexpr ptrdiff_t block = 1024;
    alignas(32) float quotients[block];
    for (ptrdiff_t i = 0; i < length; i += block)
        atan2Block(ordinates + i, abscissae + i, dst + i, std::min(block, length - i), quotients);
    return MathCodeNone;
}
