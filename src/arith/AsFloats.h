#pragma once

#include "core/convert.h"
#include "core/lookup.h"

namespace own {

/// dst = f(i, src...) on eight elements at a time, which f takes as floats or s32. It gives floats for floats, and
/// integers that are still to be saturated for integers; i is the place within a tile, for PerChannel.
template <class W, Layout L, class F, class T, class... S>
void mapAs(Area size, const F &f, Rows<T> dst, Rows<const S>... src)
{
    constexpr int tile = tileOf<L, T>;
    const auto vector = [f](int i, const S *...s) {
        return joined<T>([&](ptrdiff_t at) { return f(int(at), loadAs<W>(s + at)...); }, i);
    };
    walk<L, tile>(size, ByVectors<tile, decltype(vector)>{vector}, dst, src...);
}

/// All ones where a is a number.
inline Vec<s32> isNumber(Vec<float> a) { return (Vec<s32>)_mm256_cmp_ps((__m256)a, (__m256)a, _CMP_ORD_Q); }
inline Vec<s64> isNumber(Vec<double> a) { return (Vec<s64>)_mm256_cmp_pd((__m256d)a, (__m256d)a, _CMP_ORD_Q); }

/// Eight numbers in double precision.
struct Doubles {
    Vec<double> low, high;

    explicit Doubles(Vec<float> a) :
        low((Vec<double>)_mm256_cvtps_pd(_mm256_castps256_ps128((__m256)a))),
        high((Vec<double>)_mm256_cvtps_pd(_mm256_extractf128_ps((__m256)a, 1)))
    {
    }
    Doubles(Vec<double> low, Vec<double> high) : low(low), high(high) {}

    explicit operator Vec<float>() const { return toFloat(low, high); }
};

/// Products of eight numbers of type T and doubles, rounded and still to be saturated. The factors come in the order 0,
/// 1, 4, 5 and 2, 3, 6, 7. Conversions take longer than sums with numbers so large that integers are their lowest bits.
template <class T>
Vec<s32> productInDouble(Vec<s32> a, Vec<double> first, Vec<double> second, bool convert)
{
    constexpr double least = std::numeric_limits<T>::min(), large = 0x1.8p52;
    const auto number = (__m256i)(a - s32(least)), exponent = (__m256i)all(0x43380000);
    const Vec<double> x = ((Vec<double>)_mm256_unpacklo_epi32(number, exponent) - (large - least)) * first,
                      y = ((Vec<double>)_mm256_unpackhi_epi32(number, exponent) - (large - least)) * second;
    if (convert) return (Vec<s32>)_mm256_permute4x64_epi64((__m256i)rounded(capped<T>(x), capped<T>(y)), 0xD8);
    return (Vec<s32>)_mm256_shuffle_ps((__m256)(x + large), (__m256)(y + large), 0x88);
}
/// Whether they must be converted after all: they may be beyond 32 bits, or are rounded towards zero.
inline bool needsConversion(double factor) { return !(std::abs(factor) < 32768) || currentRounding() == RoundTruncate; }

/// The nearest integers within T, halves away from 0; a NaN gives 0.
template <class T>
Vec<s32> halvesAway(Vec<float> a)
{
    a = capped<T>(max(all(float(std::numeric_limits<T>::min())), a));
    const Vec<s32> sign = (Vec<s32>)a >> 31, twice = truncated((Vec<float>)((Vec<s32>)(a + a) & 0x7FFFFFFF));
    return (((twice + 1) >> 1 ^ sign) - sign) & isNumber(a);
}

/// dst = src * values in the precision of Real. Not inlined: the constants are converted in the rounding mode in force.
template <Layout L, class Real, bool HalfAway, class T>
[[gnu::noinline]] void multiply(Area size, Rows<T> dst, Rows<const T> src, const double *values)
{
    Real factors[L.used];
    bool convert = false;
    for (int i = 0; i < L.used; ++i) factors[i] = Real(get(values + i)), convert |= needsConversion(factors[i]);
    constexpr bool isFloat = std::is_floating_point_v<T>, inDouble = sizeof(Real) == 8;
    using W = std::conditional_t<inDouble && !isFloat && !HalfAway, s32, float>;
    const auto multiplied = [=, constants = PerChannel<L, T, Real>(factors)](int i, Vec<W> a) {
        if constexpr (std::is_same_v<W, s32>) {
            return productInDouble<T>(a, constants.pairs(i), constants.pairs(i + 2), convert);
        } else if constexpr (inDouble) {
            const Doubles x(a);
            const Vec<float> y(Doubles(x.low * constants[i], x.high * constants[i + 4]));
            if constexpr (isFloat) return y;
            else return halvesAway<T>(y);
        } else {
            const Vec<float> x = a * constants[i];
            if constexpr (isFloat) return x;
            else return rounded(capped<T>(x));
        }
    };
    if constexpr (std::is_same_v<T, u8> && L.stored == 1 && inDouble)
        mapBytes<L>(size, byteTable([&](Vec<s32> a) { return multiplied(0, __builtin_convertvector(a, Vec<W>)); }), dst,
                    src);
    else mapAs<W, L>(size, multiplied, dst, src);
}

} // namespace own
