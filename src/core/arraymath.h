#pragma once

#include "core/vec.h"

namespace own {

/// What befell an element of an array function. The last element that has a code decides what the function returns.
using MathCode = s32;
inline constexpr MathCode MathCodeNone = 0;
inline constexpr MathCode MathCodeOverflow = 12;    // an exponential beyond the largest number
inline constexpr MathCode MathCodeUnderflow = 17;   // a denormal exponential, or 0
inline constexpr MathCode MathCodeSingularity = 18; // the logarithm of 0
inline constexpr MathCode MathCodeDomain = 19;      // of a negative number; the sine or cosine of an infinity

/// Elementary functions of arrays. Every build gives the same bits, whatever the caller's rounding mode; a source may
/// be the destination. A length below 1 is StatusBadSize, a null pointer StatusNullPointer.
s32 mathExp_32f(const float *src, float *dst, ptrdiff_t length);
s32 mathLn_32f(const float *src, float *dst, ptrdiff_t length);
s32 mathSinCos_32f(const float *src, float *sine, float *cosine, ptrdiff_t length);
s32 mathAtan2_32f(const float *y, const float *x, float *dst, ptrdiff_t length);

/// The logarithm of positive normal numbers, to about 4 units of the last place: what mathLn_32f gives them.
inline Vec<float> logarithm(Vec<float> x)
{
    // x is 2^(m / 2^23) times a number from 2/3 to 4/3.
    const Vec<s32> bits = (Vec<s32>)x, m = (bits - 0x3F2AAAAB) & ~0x7FFFFF;
    const Vec<float> r = (Vec<float>)(bits - m) - 1.f;
    Vec<float> q = all(-0.15177205204963684f);
    for (float c : {0.16964881122112274f, -0.16462457180023193f, 0.19822503626346588f, -0.25004664063453674f,
                    0.33336564898490906f, -0.5f})
        q = fma(q, r, all(c));
    return fma(all(0.6931471824645996f * 0x1p-23f), toFloat(m), fma(r, r * q, r));
}

} // namespace own
