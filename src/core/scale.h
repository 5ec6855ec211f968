#pragma once

#include <algorithm>
#include <limits>

#include "core/vec.h"

namespace own {

/// The nearest value that T has.
template <class T>
constexpr T saturated(s64 value)
{
    return T(std::clamp<s64>(value, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

/// value / 2^scaleFactor, half to even, saturated: what every integer result with a scale factor is. |value| is below
/// 2^62.
template <class T>
constexpr T scaled(s64 value, s32 scaleFactor)
{
    if (scaleFactor <= 0) {
        const int k = int(std::min<s64>(-s64{scaleFactor}, 32));
        constexpr s64 least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        return value < (least >> k) ? T(least) : value > (most >> k) ? T(most) : saturated<T>(value * (s64{1} << k));
    }
    const int k = std::min(scaleFactor, 63);
    return saturated<T>((value + ((s64{1} << (k - 1)) - 1) + (value >> k & 1)) >> k);
}

/// The same on vectors of W, which is wider than T, for every value but W's largest. Calls run with the function, so
/// that the choice of its form stays out of the loop. Its results are still to be narrowed to T, which saturates them.
template <class T, class W, class Run>
auto withScale(s32 scaleFactor, Run run)
{
    using Result = Vec<std::make_signed_t<W>>;
    constexpr bool isSigned = std::is_signed_v<W>;
    constexpr int bits = 8 * sizeof(W), range = 8 * sizeof(T);
    if (scaleFactor <= 0) {
        const int k = int(std::min<s64>(-s64{scaleFactor}, range));
        const W least = W((std::numeric_limits<T>::min() >> k) - 1), most = W((std::numeric_limits<T>::max() >> k) + 1);
        return run([least = all(least), most = all(most), shift = Count(k)](Vec<W> a) {
            return (Result)(min(isSigned ? max(a, least) : a, most) << shift);
        });
    }
    const int k = std::min(scaleFactor, isSigned ? bits : bits + 1);
    if constexpr (std::is_same_v<W, u16>) {
        // Once those halfway above an even quotient are lowered by one, all may be rounded half upwards.
        const W half = W(1 << (k - 1));
        return run([half = all(half), before = all(W(half - 1)), mask = all(W((2 << k) - 1)), shift = Count(k - 1)](
                       Vec<W> a) { return (Result)(mean(a + (Vec<W>)((a & mask) == half), before) >> shift); });
    } else {
        // A divisor above 2 in two steps, so that rounding can't overflow.
        const int first = k > 1, second = k - first;
        const W odd = W(u64{1} << (isSigned ? std::min(k, bits - 1) : k) | u64(first)),
                half = W(u64{1} << (second - 1));
        return run([odd = all(odd), half = all(half), first = Count(first), second = Count(second)](Vec<W> a) {
            return (Result)(((a >> first) + (Vec<W>)((a & odd) == 0) + half) >> second);
        });
    }
}

} // namespace own
