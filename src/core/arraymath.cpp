#include "core/arraymath.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <limits>

#include "core/checks.h"
#include "core/control.h"
#include "core/vec.h"

// The order of the operations, where they are fused and where they round, and the last bit of each constant decide the
// results.
namespace own {

namespace {

using F = Vec<float>;
using I = Vec<s32>;
using D = Vec<double>;

constexpr s32 signBit = s32(0x80000000);
constexpr float infinity = std::numeric_limits<float>::infinity();
constexpr float shifter = 1.5f * (1 << 23); // rounds what it is added to, and leaves the integer in the lowest bits

I magnitude(F a) { return (I)a & ~signBit; }
I isNan(F a) { return magnitude(a) > 0x7F800000; }
F negatedWhere(I signs, F a) { return (F)((I)a ^ (signs & signBit)); }
F pick(I lanes, F a, F b) { return (F)_mm256_blendv_ps((__m256)b, (__m256)a, (__m256)lanes); }
u32 which(I lanes) { return u32(_mm256_movemask_ps((__m256)lanes)); }
bool every(I lanes) { return which(lanes) == 255; }

/// The value of a polynomial whose highest coefficient comes first.
template <class V, class... C>
V polynomial(V x, Lane<V> highest, C... others)
{
    V sum = all(highest);
    ((sum = fma(sum, x, all(Lane<V>(others)))), ...);
    return sum;
}

/// f, which works on vectors of double, on each half of a vector of float. The results are rounded once.
template <class G, class... V>
F inDouble(G f, V... a)
{
    const __m128 low = _mm256_cvtpd_ps((__m256d)f((D)_mm256_cvtps_pd(_mm256_castps256_ps128((__m256)a))...));
    const __m128 high = _mm256_cvtpd_ps((__m256d)f((D)_mm256_cvtps_pd(_mm256_extractf128_ps((__m256)a, 1))...));
    return (F)_mm256_set_m128(high, low);
}

/// Where in the arrays a kernel is: on a whole vector, or on their last elements. Then it also computes lanes of a
/// value that is never special.
struct Whole {
    ptrdiff_t at;

    template <class T>
    Vec<T> load(const T *array) const
    {
        return own::load(array + at);
    }
    template <class V>
    void store(Lane<V> *array, V v) const
    {
        own::store(array + at, v);
    }
};
struct Rest {
    ptrdiff_t at;
    __m256i words; // the lanes of 32 bits that are elements'

    template <class T>
    Vec<T> load(const T *array) const
    {
        const __m256i elements = _mm256_maskload_epi32((const int *)(array + at), words);
        return (Vec<T>)_mm256_blendv_epi8((__m256i)all(T(0.75)), elements, words);
    }
    template <class V>
    void store(Lane<V> *array, V v) const
    {
        _mm256_maskstore_epi32((int *)(array + at), words, (__m256i)v);
    }
};

template <class T, class K>
[[gnu::always_inline]] inline s32 eachVector(ptrdiff_t length, const K &kernel)
{
    s32 code = MathCodeNone;
    ptrdiff_t i = 0;
    for (; i + lanes<T> <= length; i += lanes<T>) kernel(Whole{i}, code);
    if (i < length) kernel(Rest{i, (__m256i)(I{0, 1, 2, 3, 4, 5, 6, 7} < s32((length - i) * sizeof(T) / 4))}, code);
    return code;
}

/// Not inlined, so that all arithmetic happens under the control that the caller has set.
template <class T, class K>
[[gnu::noinline]] s32 runVectors(ptrdiff_t length, const K kernel)
{
    return eachVector<T>(length, kernel);
}

/// Runs kernel(place, code) on every vector of arrays of T.
template <class T, class K>
s32 forVectors(ptrdiff_t length, Status pointers, const K &kernel)
{
    if (Status bad = firstOf(failIf(length < 1, StatusBadSize), pointers)) return bad;
    const FloatControl control = plainControl();
    return runVectors<T>(length, kernel);
}

/// Keeps the code of the last lane that has one.
void report(s32 &code, I codes)
{
    if (const u32 lanes = which(codes != 0)) code = codes[31 - std::countl_zero(lanes)];
}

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

/// 64 binary digits of 1 / (2 pi), which has 64 zeros before its point here.
constexpr u64 digitsOfTurn(u32 from)
{
    constexpr u64 words[] = {
        0, 0x28BE60DB9391054A, 0x7F09D5F47D4D3770, 0x36D8A5664F10E410, 0x7F9458EAF7AEF158, 0x6DC91B8E909374B8};
    const u64 *word = words + from / 64;
    return word[0] << from % 64 | word[1] >> 1 >> (63 - from % 64);
}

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

/// Where x is infinite, which is reported, or a NaN.
I noAngle(F x, s32 &code)
{
    const I infinite = magnitude(x) == 0x7F800000;
    report(code, infinite & MathCodeDomain);
    return infinite | isNan(x);
}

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

s32 mathExp_32f(const float *src, float *dst, ptrdiff_t length)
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

s32 mathLn_32f(const float *src, float *dst, ptrdiff_t length)
{
    return forVectors<float>(length, notNull(src, dst), [=](auto at, s32 &code) {
        const F x = at.load(src), y = logarithm(x);
        at.store(dst, every((I)x + 0x800000 > 0xFFFFFF) ? y : lnBeyond(x, y, code));
    });
}

s32 mathSin_32f(const float *src, float *dst, ptrdiff_t length) { return sineOf<0, sineNear>(src, dst, length); }
s32 mathSinAccurate_32f(const float *src, float *dst, ptrdiff_t length)
{
    return sineOf<0, accurateNear<0>>(src, dst, length);
}
s32 mathCosAccurate_32f(const float *src, float *dst, ptrdiff_t length)
{
    return sineOf<1, accurateNear<1>>(src, dst, length);
}

s32 mathSinCos_32f(const float *src, float *sine, float *cosine, ptrdiff_t length)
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

s32 mathCos_64f(const double *src, double *dst, ptrdiff_t length)
{
    return cosineOf(src, dst, length, 2.165713347843828e-32, -7.37280909726507e-13, 1.6048055576979365e-10,
                    -2.505187912674299e-08, 2.755731658449074e-06, -0.00019841269824944275, 0.00833333333328519,
                    -0.16666666666666183);
}
s32 mathCosLow_64f(const double *src, double *dst, ptrdiff_t length)
{
    return cosineOf(src, dst, length, 0, 2.602272538419318e-06, -0.0001980808536178708, 0.008333046645248707,
                    -0.16666658839437162);
}

s32 mathAtan2_32f(const float *ordinates, const float *abscissae, float *dst, ptrdiff_t length)
{
    if (Status bad = firstOf(failIf(length < 1, StatusBadSize), notNull(ordinates, abscissae, dst))) return bad;
    const FloatControl control = plainControl();
    constexpr ptrdiff_t block = 1024;
    alignas(32) float quotients[block];
    for (ptrdiff_t i = 0; i < length; i += block)
        atan2Block(ordinates + i, abscissae + i, dst + i, std::min(block, length - i), quotients);
    return MathCodeNone;
}

} // namespace own
