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

/// The same on vectors of W, twice as wide as T or wider. The result is still to be narrowed to T, which saturates it.
/// A value is a sum or difference of two T, or, in 32 bits, any product of two s16 or smaller ones.
template <class T, class W>
class Scale {
    static constexpr int bits = 8 * sizeof(W), range = 8 * sizeof(T);

public:
    explicit Scale(s32 scaleFactor) :
        down(scaleFactor > 0),
        count(down ? std::min(scaleFactor, bits - 1) : int(std::min<s64>(-s64{scaleFactor}, range))),
        half(down ? W((W{1} << (count - 1)) - 1) : W{}), least(W((std::numeric_limits<T>::min() >> count) - 1)),
        most(W((std::numeric_limits<T>::max() >> count) + 1)), shift(count)
    {
    }

    /// Calls run with the function that scales a vector, so that the choice of its form stays out of the loop.
    template <class F>
    auto with(F run) const
    {
        if (down) return run([h = half, k = shift](Vec<W> a) { return (a + h + ((a >> k) & W{1})) >> k; });
        return run([l = all(least), m = all(most), k = shift](Vec<W> a) { return min(max(a, l), m) << k; });
    }

private:
    bool down;
    int count;
    W half, least, most;
    Count shift;
};

} // namespace own
