#pragma once

#include <immintrin.h>

#include "core/known.h"
#include "core/types.h"

/// Vectors of 32 bytes. They have the compiler's own operators (+ - * & | ^ ~ << >> == < ?:), also against single
/// values; here stand the operations that these lack. A comparison gives all ones or zeros. `a < b ? a : b` is three
/// instructions, min is one.
namespace own {

template <class T>
struct VecOf {
    typedef T type __attribute__((vector_size(32)));
};
template <class T>
using Vec = typename VecOf<T>::type;

template <class V>
using Lane = std::remove_cvref_t<decltype(std::declval<V>()[0])>;
template <class T>
inline constexpr int lanes = 32 / sizeof(T);

template <class T>
Vec<T> load(const T *p)
{
    Vec<T> v;
    std::memcpy(&v, (const char *)p, sizeof v);
    return v;
}
template <class V>
void store(Lane<V> *p, V v)
{
    std::memcpy((char *)p, &v, sizeof v);
}
/// What was loaded, in a register: g++ would read it again for each use.
template <class V>
V held(V v)
{
    asm("" : "+x"(v));
    return v;
}
/// The vector's first and last 16 bytes, from and to places of their own.
template <class T>
Vec<T> halves(const T *low, const T *high)
{
    const auto at = [](const T *p) { return _mm_loadu_si128((const __m128i *)p); };
    return (Vec<T>)_mm256_inserti128_si256(_mm256_castsi128_si256(at(low)), at(high), 1);
}
/// The same 16 bytes in both halves.
template <class T>
Vec<T> twice(const T *p)
{
    return (Vec<T>)_mm256_broadcastsi128_si256(_mm_loadu_si128((const __m128i *)p));
}
template <class V>
void storeHalves(Lane<V> *low, Lane<V> *high, V v)
{
    _mm_storeu_si128((__m128i *)low, _mm256_castsi256_si128((__m256i)v));
    _mm_storeu_si128((__m128i *)high, _mm256_extracti128_si256((__m256i)v, 1));
}
template <class T>
Vec<T> all(T value)
{
    // Subtracting from zeros, as integers do, would be arithmetic that rounds.
    if constexpr (std::is_same_v<T, float>) return (Vec<T>)_mm256_set1_ps(value);
    else if constexpr (std::is_same_v<T, double>) return (Vec<T>)_mm256_set1_pd(value);
    else return value - Vec<T>{};
}

// One name for an operation, one instruction for each element type that has it.
#define AXOI_CASE(T, instruction) \
    if constexpr (std::is_same_v<Lane<V>, T>) return (V)_mm256_##instruction(x, y);
#define AXOI_OPERATION(name, ...)                                   \
    template <class V>                                              \
    V name(V a, V b)                                                \
    {                                                               \
        [[maybe_unused]] const auto x = (__m256i)a, y = (__m256i)b; \
        __VA_ARGS__                                                 \
    }
#define AXOI_FLOAT_CASES(instruction)                                                                        \
    if constexpr (std::is_same_v<Lane<V>, float>) return (V)_mm256_##instruction##_ps((__m256)a, (__m256)b); \
    if constexpr (std::is_same_v<Lane<V>, double>) return (V)_mm256_##instruction##_pd((__m256d)a, (__m256d)b);

/// Where one of two floats is a NaN, or both are zeros, min and max return b.
AXOI_OPERATION(min, AXOI_CASE(u8, min_epu8) AXOI_CASE(s8, min_epi8) AXOI_CASE(u16, min_epu16) AXOI_CASE(s16, min_epi16)
                        AXOI_CASE(u32, min_epu32) AXOI_CASE(s32, min_epi32) AXOI_FLOAT_CASES(min))
AXOI_OPERATION(max, AXOI_CASE(u8, max_epu8) AXOI_CASE(s8, max_epi8) AXOI_CASE(u16, max_epu16) AXOI_CASE(s16, max_epi16)
                        AXOI_CASE(u32, max_epu32) AXOI_CASE(s32, max_epi32) AXOI_FLOAT_CASES(max))
/// Sums and differences that stop at the ends of the type's range.
AXOI_OPERATION(addSat,
               AXOI_CASE(u8, adds_epu8) AXOI_CASE(s8, adds_epi8) AXOI_CASE(u16, adds_epu16) AXOI_CASE(s16, adds_epi16))
AXOI_OPERATION(subSat,
               AXOI_CASE(u8, subs_epu8) AXOI_CASE(s8, subs_epi8) AXOI_CASE(u16, subs_epu16) AXOI_CASE(s16, subs_epi16))
/// The upper half of each product.
AXOI_OPERATION(mulHigh, AXOI_CASE(u16, mulhi_epu16) AXOI_CASE(s16, mulhi_epi16))
/// Each product / 2^15, to the nearest integer, half upwards.
AXOI_OPERATION(mulRound, AXOI_CASE(s16, mulhrs_epi16))
/// (a + b + 1) / 2, downwards.
AXOI_OPERATION(mean, AXOI_CASE(u8, avg_epu8) AXOI_CASE(u16, avg_epu16))

#undef AXOI_OPERATION
#undef AXOI_CASE
#undef AXOI_FLOAT_CASES

/// The sum of the products of each two neighbours, in a lane twice as wide.
inline Vec<s16> dotPairs(Vec<u8> a, Vec<s8> b) { return (Vec<s16>)_mm256_maddubs_epi16((__m256i)a, (__m256i)b); }
inline Vec<s32> dotPairs(Vec<s16> a, Vec<s16> b) { return (Vec<s32>)_mm256_madd_epi16((__m256i)a, (__m256i)b); }

inline Vec<float> fma(Vec<float> a, Vec<float> b, Vec<float> c)
{
    return (Vec<float>)_mm256_fmadd_ps((__m256)a, (__m256)b, (__m256)c);
}
inline Vec<double> fma(Vec<double> a, Vec<double> b, Vec<double> c)
{
    return (Vec<double>)_mm256_fmadd_pd((__m256d)a, (__m256d)b, (__m256d)c);
}

inline Vec<float> sqrt(Vec<float> a) { return (Vec<float>)_mm256_sqrt_ps((__m256)a); }
inline Vec<double> sqrt(Vec<double> a) { return (Vec<double>)_mm256_sqrt_pd((__m256d)a); }

/// A shift count known only at run time: as an int it would cost g++ a stalled load at every shift in a 32-bit build.
struct Count {
    __m128i n;
    explicit Count(int k) : n(_mm_cvtsi32_si128(k)) {}
};
inline Vec<s16> operator>>(Vec<s16> a, Count k) { return (Vec<s16>)_mm256_sra_epi16((__m256i)a, k.n); }
inline Vec<u16> operator>>(Vec<u16> a, Count k) { return (Vec<u16>)_mm256_srl_epi16((__m256i)a, k.n); }
inline Vec<s32> operator>>(Vec<s32> a, Count k) { return (Vec<s32>)_mm256_sra_epi32((__m256i)a, k.n); }
inline Vec<u32> operator>>(Vec<u32> a, Count k) { return (Vec<u32>)_mm256_srl_epi32((__m256i)a, k.n); }
inline Vec<s16> operator<<(Vec<s16> a, Count k) { return (Vec<s16>)_mm256_sll_epi16((__m256i)a, k.n); }
inline Vec<u16> operator<<(Vec<u16> a, Count k) { return (Vec<u16>)_mm256_sll_epi16((__m256i)a, k.n); }
inline Vec<s32> operator<<(Vec<s32> a, Count k) { return (Vec<s32>)_mm256_sll_epi32((__m256i)a, k.n); }
inline Vec<u32> operator<<(Vec<u32> a, Count k) { return (Vec<u32>)_mm256_sll_epi32((__m256i)a, k.n); }
inline Vec<u8> operator>>(Vec<u8> a, Count k)
{
    const Vec<u16> kept = all(u16{0xFF}) >> k;
    return (Vec<u8>)((Vec<u16>)a >> k) & (Vec<u8>)(kept | kept << 8);
}
inline Vec<u8> operator<<(Vec<u8> a, Count k) { return (Vec<u8>)((Vec<u16>)(a & all(u8{0xFF}) >> k) << k); }

// Twice the width and back, in the cheap order: low and high take half of each 16 bytes, narrow puts the halves
// together again and stops at the ends of the narrower type's range.
inline Vec<s16> low(Vec<u8> a) { return (Vec<s16>)_mm256_unpacklo_epi8((__m256i)a, __m256i{}); }
inline Vec<s16> high(Vec<u8> a) { return (Vec<s16>)_mm256_unpackhi_epi8((__m256i)a, __m256i{}); }
inline Vec<s32> low(Vec<s16> a) { return (Vec<s32>)_mm256_unpacklo_epi16(__m256i{}, (__m256i)a) >> 16; }
inline Vec<s32> high(Vec<s16> a) { return (Vec<s32>)_mm256_unpackhi_epi16(__m256i{}, (__m256i)a) >> 16; }
inline Vec<s32> low(Vec<u16> a) { return (Vec<s32>)_mm256_unpacklo_epi16((__m256i)a, __m256i{}); }
inline Vec<s32> high(Vec<u16> a) { return (Vec<s32>)_mm256_unpackhi_epi16((__m256i)a, __m256i{}); }

/// Values of twice the width, half of them in each vector, in the same order.
template <class W>
struct Wide {
    Vec<W> low, high;
};
template <class W, class V>
Wide<W> interleaved(V lowWords, V highWords)
{
    const auto l = (__m256i)lowWords, h = (__m256i)highWords;
    return {(Vec<W>)_mm256_unpacklo_epi16(l, h), (Vec<W>)_mm256_unpackhi_epi16(l, h)};
}

/// Exact products.
inline Wide<u16> product(Vec<u8> a, Vec<u8> b) { return {(Vec<u16>)(low(a) * low(b)), (Vec<u16>)(high(a) * high(b))}; }
inline Wide<s32> product(Vec<s16> a, Vec<s16> b) { return interleaved<s32>(a * b, mulHigh(a, b)); }
inline Wide<u32> product(Vec<u16> a, Vec<u16> b) { return interleaved<u32>(a * b, mulHigh(a, b)); }

template <class T>
Vec<T> narrow(Vec<s16> a, Vec<s16> b)
{
    if constexpr (std::is_signed_v<T>) return (Vec<T>)_mm256_packs_epi16((__m256i)a, (__m256i)b);
    else return (Vec<T>)_mm256_packus_epi16((__m256i)a, (__m256i)b);
}
template <class T>
Vec<T> narrow(Vec<s32> a, Vec<s32> b)
{
    if constexpr (std::is_signed_v<T>) return (Vec<T>)_mm256_packs_epi32((__m256i)a, (__m256i)b);
    else return (Vec<T>)_mm256_packus_epi32((__m256i)a, (__m256i)b);
}

template <class T>
Vec<T> narrow(Vec<u16> a, Vec<u16> b)
{
    const auto most = all(u16{0x7FFF});
    return narrow<T>((Vec<s16>)min(a, most), (Vec<s16>)min(b, most));
}
template <class T>
Vec<T> narrow(Vec<u32> a, Vec<u32> b)
{
    const auto most = all(0x7FFFFFFFu);
    return narrow<T>((Vec<s32>)min(a, most), (Vec<s32>)min(b, most));
}

/// f for vectors of T, made from an f for lanes of twice the width.
template <class T, class F>
auto widened(F f)
{
    return [f](auto... a) { return narrow<T>(f(low(a)...), f(high(a)...)); };
}

/// The vectors of a wider type, one after another in memory order, as one vector of T that stops at the ends of T's
/// range.
template <class T>
Vec<T> join(Vec<s16> a, Vec<s16> b)
{
    return (Vec<T>)_mm256_permute4x64_epi64((__m256i)narrow<T>(a, b), 0xD8);
}
template <class T>
Vec<T> join(Vec<s32> a, Vec<s32> b)
{
    return (Vec<T>)_mm256_permute4x64_epi64((__m256i)narrow<T>(a, b), 0xD8);
}
template <class T>
Vec<T> join(Vec<s32> a, Vec<s32> b, Vec<s32> c, Vec<s32> d)
{
    const auto order = _mm256_setr_epi32(0, 4, 1, 5, 2, 6, 3, 7);
    return (Vec<T>)_mm256_permutevar8x32_epi32((__m256i)narrow<T>(narrow<s16>(a, b), narrow<s16>(c, d)), order);
}

/// The vector of T from element i on of a row that part(i) gives in vectors of the same or a wider type.
template <class T, class F>
[[gnu::always_inline]] inline Vec<T> joined(F part, ptrdiff_t i)
{
    using W = Lane<decltype(part(i))>;
    constexpr int n = lanes<W>;
    if constexpr (sizeof(W) == sizeof(T)) return (Vec<T>)part(i);
    else if constexpr (sizeof(W) == 2 * sizeof(T)) return join<T>(part(i), part(i + n));
    else return join<T>(part(i), part(i + n), part(i + 2 * n), part(i + 3 * n));
}

/// As many elements as W has lanes for, from memory, in type W.
template <class W, class T>
Vec<W> loadAs(const T *p)
{
    typedef T Part __attribute__((vector_size(sizeof(T) * lanes<W>)));
    // g++ 12 would convert all but the last in smaller pieces.
    if constexpr (std::is_same_v<T, float> && std::is_same_v<W, double>) {
        return (Vec<W>)_mm256_cvtps_pd(_mm_loadu_ps(p));
    } else if constexpr (std::is_same_v<T, s32> && std::is_same_v<W, double>) {
        return (Vec<W>)_mm256_cvtepi32_pd(_mm_loadu_si128((const __m128i *)p));
    } else if constexpr (std::is_integral_v<T> && sizeof(T) < 4 && sizeof(T) < sizeof(W)) {
        const __m128i x = sizeof(Part) == 16  ? _mm_loadu_si128((const __m128i *)p)
                          : sizeof(Part) == 8 ? _mm_loadl_epi64((const __m128i *)p)
                                              : _mm_cvtsi32_si128(get((const int *)p));
        constexpr bool isSigned = std::is_signed_v<T>;
        if constexpr (sizeof(W) == 2) {
            return (Vec<W>)(isSigned ? _mm256_cvtepi8_epi16(x) : _mm256_cvtepu8_epi16(x));
        } else if constexpr (sizeof(W) == 4) {
            __m256i words;
            if constexpr (sizeof(T) == 1) words = isSigned ? _mm256_cvtepi8_epi32(x) : _mm256_cvtepu8_epi32(x);
            else words = isSigned ? _mm256_cvtepi16_epi32(x) : _mm256_cvtepu16_epi32(x);
            return __builtin_convertvector((Vec<s32>)words, Vec<W>);
        } else {
            __m128i words;
            if constexpr (sizeof(T) == 1) words = isSigned ? _mm_cvtepi8_epi32(x) : _mm_cvtepu8_epi32(x);
            else words = isSigned ? _mm_cvtepi16_epi32(x) : _mm_cvtepu16_epi32(x);
            if constexpr (std::is_same_v<W, double>) return (Vec<W>)_mm256_cvtepi32_pd(words);
            else return (Vec<W>)_mm256_cvtepi32_epi64(words);
        }
    } else {
        Part part;
        std::memcpy(&part, p, sizeof part);
        return __builtin_convertvector(part, Vec<W>);
    }
}

/// To the nearest integer in the caller's rounding mode, or towards zero; what does not fit, and a NaN, becomes the
/// smallest integer.
inline Vec<s32> rounded(Vec<float> a) { return (Vec<s32>)_mm256_cvtps_epi32((__m256)a); }
inline Vec<s32> truncated(Vec<float> a) { return (Vec<s32>)_mm256_cvttps_epi32((__m256)a); }
inline Vec<s32> rounded(Vec<double> a, Vec<double> b)
{
    return (Vec<s32>)_mm256_set_m128i(_mm256_cvtpd_epi32((__m256d)b), _mm256_cvtpd_epi32((__m256d)a));
}
inline Vec<s32> truncated(Vec<double> a, Vec<double> b)
{
    return (Vec<s32>)_mm256_set_m128i(_mm256_cvttpd_epi32((__m256d)b), _mm256_cvttpd_epi32((__m256d)a));
}
inline Vec<float> toFloat(Vec<float> a) { return a; }
inline Vec<float> toFloat(Vec<s32> a) { return __builtin_convertvector(a, Vec<float>); }
inline Vec<float> toFloat(Vec<double> a, Vec<double> b)
{
    return (Vec<float>)_mm256_set_m128(_mm256_cvtpd_ps((__m256d)b), _mm256_cvtpd_ps((__m256d)a));
}

/// Within each 16 bytes, byte k of the result is byte order[k] of a, or 0 where order[k] is negative.
inline Vec<u8> shuffle(Vec<u8> a, Vec<u8> order) { return (Vec<u8>)_mm256_shuffle_epi8((__m256i)a, (__m256i)order); }
/// Pixels of three channels from those of four. Writes four more bytes.
template <class T>
void storeThrees(T *out, Vec<T> v)
{
    const auto order = sizeof(T) == 1 ? _mm_setr_epi8(0, 1, 2, 4, 5, 6, 8, 9, 10, 12, 13, 14, -1, -1, -1, -1)
                                      : _mm_setr_epi8(0, 1, 2, 3, 4, 5, 8, 9, 10, 11, 12, 13, -1, -1, -1, -1);
    storeHalves(out, out + 12 / sizeof(T), (Vec<T>)shuffle((Vec<u8>)v, (Vec<u8>)_mm256_broadcastsi128_si256(order)));
}

} // namespace own
