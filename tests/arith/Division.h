#pragma once

#include <bit>

#include "arith/TwoValues.h"

namespace test {

/// x as a T, or the nearest that T has.
template <class T>
T clamped(long double x)
{
    return T(std::clamp<long double>(x, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

/// a / b / 2^scaleFactor, rounded once. Over zero, it is as large as T allows, or 0.
template <class T>
T quotient(T a, T b, s32 scaleFactor, RoundingMode mode)
{
    if (b == 0) return a > 0 ? std::numeric_limits<T>::max() : a < 0 ? std::numeric_limits<T>::min() : T(0);
    const int k = std::clamp(scaleFactor, -40, 40);
    const s64 n = std::abs(s64{a}) << std::max(-k, 0), d = std::abs(s64{b}) << std::max(k, 0);
    const s64 whole = n / d, rest = 2 * (n % d);
    const bool up = mode == RoundTowardZero ? false : rest > d || (rest == d && (mode == RoundHalfAway || whole & 1));
    return clamped<T>((a < 0) != (b < 0) ? -(whole + up) : whole + up);
}

/// The same with a limit that is 1/65536 above a half for even integers, and below it for odd ones; above a scale
/// factor of 16 it is 0.
inline u16 fractionQuotient(u16 a, u16 b, s32 scaleFactor)
{
    if (scaleFactor > 16) return 0;
    if (b == 0) return a ? 65535 : 0;
    const int k = std::max(scaleFactor, -32);
    const s64 n = s64{a} << std::max(-k, 0), d = s64{b} << std::max(k, 0), whole = n / d;
    return clamped<u16>(whole + ((n % d) * 65536 >= d * (whole & 1 ? 32767 : 32769)));
}

} // namespace test
