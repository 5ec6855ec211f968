#pragma once

#include <bit>
#include <limits>

#include "core/arraymath.h"
#include "core/checks.h"
#include "core/control.h"

/// What elementary functions of arrays are made of.
namespace own::elementary {

using F = Vec<float>;
using I = Vec<s32>;
using D = Vec<double>;

inline constexpr s32 signBit = s32(0x80000000);
inline constexpr float infinity = std::numeric_limits<float>::infinity();
/// Rounds what it is added to, and leaves the integer in the lowest bits.
inline constexpr float shifter = 1.5f * (1 << 23);

inline I magnitude(F a) { return (I)a & ~signBit; }
inline I isNan(F a) { return magnitude(a) > 0x7F800000; }
inline F negatedWhere(I signs, F a) { return (F)((I)a ^ (signs & signBit)); }
inline F pick(I lanes, F a, F b) { return (F)_mm256_blendv_ps((__m256)b, (__m256)a, (__m256)lanes); }
inline u32 which(I lanes) { return u32(_mm256_movemask_ps((__m256)lanes)); }
inline bool every(I lanes) { return which(lanes) == 255; }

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
inline F inDouble(G f, V... a)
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
inline void report(s32 &code, I codes)
{
    if (const u32 lanes = which(codes != 0)) code = codes[31 - std::countl_zero(lanes)];
}

/// 64 binary digits of 1 / (2 pi), which has 64 zeros before its point here.
constexpr u64 digitsOfTurn(u32 from)
{
    constexpr u64 words[] = {
        0, 0x28BE60DB9391054A, 0x7F09D5F47D4D3770, 0x36D8A5664F10E410, 0x7F9458EAF7AEF158, 0x6DC91B8E909374B8};
    const u64 *word = words + from / 64;
    return word[0] << from % 64 | word[1] >> 1 >> (63 - from % 64);
}

/// Where x is infinite, which is reported, or a NaN.
inline I noAngle(F x, s32 &code)
{
    const I infinite = magnitude(x) == 0x7F800000;
    report(code, infinite & MathCodeDomain);
    return infinite | isNan(x);
}

} // namespace own::elementary
