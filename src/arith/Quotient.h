#pragma once

#include <cmath>

#include "arith/AsFloats.h"

namespace own {

// Eight exact quotients of 8- or 16-bit integers at a time. Over 0 they are infinite, which saturates, or not a number,
// which becomes 0.

/// a / b, of which the reciprocal may be known: then a product is corrected by what it lacks, which is as exact.
template <class V>
V divided(V a, V b)
{
    return a / b;
}
template <class V>
V divided(V a, V b, V reciprocal)
{
    const V q = a * reciprocal;
    return fma(fma(-q, b, a), reciprocal, q);
}

/// Rounds as the control register says, or halves away from 0 where that says to truncate.
template <class T, class Real, bool halfAway>
struct RoundedQuotient {
    /// From here on, a float tells a quotient from its neighbouring halves.
    static constexpr s32 leastScaleFactor = sizeof(T) == 1 ? -16 : -5;

    template <class... V>
    Vec<s32> operator()(Vec<float> a, Vec<float> b, V... reciprocal) const
    {
        if constexpr (sizeof(Real) == 8) {
            const Doubles x(a), y(b);
            return rounded(finished(x.low / y.low), finished(x.high / y.high));
        } else {
            const Vec<float> q = divided(a, b, reciprocal...);
            return rounded(sizeof...(V) ? q : finished(q)); // a known divisor isn't 0, and q an integer's size
        }
    }

private:
    template <class V>
    static V finished(V a)
    {
        V b = capped<T>(a);
        if (std::is_signed_v<T> && sizeof(Real) == 8) b = max(all(Lane<V>(std::numeric_limits<T>::min())), b);
        if (halfAway) b = plusHalf<T>(b);
        return std::is_unsigned_v<T> ? b : (V)((Vec<s64>)b & (Vec<s64>)isNumber(a));
    }
};

template <class T, class Real>
using Quotient = RoundedQuotient<T, Real, false>;
template <class T, class Real>
using HalfAwayQuotient = RoundedQuotient<T, Real, true>;

/// Rounds up from a fraction of 1/2 + 2^-16 on, after an odd integer from 1/2 - 2^-16 on: the nearest integer, as
/// fractions of 16 bits see it.
template <class T, class Real>
struct FractionQuotient {
    static constexpr s32 leastScaleFactor = 0;

    template <class... V>
    Vec<s32> operator()(Vec<float> a, Vec<float> b, V... reciprocal) const
    {
        if constexpr (sizeof(Real) == 8) {
            const Doubles x(a), y(b);
            const Vec<double> low = capped<T>(x.low / y.low), high = capped<T>(x.high / y.high);
            const Doubles odd(toFloat(truncated(low, high) & 1));
            const auto added = [](Vec<double> odd) { return odd * 0x1p-15 + (0.5 - 0x1p-16); };
            return truncated(low + added(odd.low), high + added(odd.high));
        } else {
            const Vec<s32> whole = truncated(capped<T>(divided(a, b, reciprocal...)));
            // How far 2a is beyond (2 * whole + 1) * b, exactly.
            const Vec<float> beyond = fma(-toFloat(whole + whole + 1), b, a + a);
            return whole - (beyond * 0x1p15f >= (Vec<float>)((Vec<s32>)b ^ whole << 31));
        }
    }
};

/// Calls run(quotient, 2^-scaleFactor) with a precision that is enough for the scale factor. Beyond the limits here,
/// all results are 0 or saturated as well.
template <template <class, class> class Kind, class T, class Run>
void withQuotient(s32 scaleFactor, Run run)
{
    constexpr s32 least = Kind<T, float>::leastScaleFactor;
    const float scale = std::ldexp(1.f, -std::clamp(scaleFactor, sizeof(T) == 1 ? least : -32, 17));
    if constexpr (sizeof(T) > 1)
        if (scaleFactor < least) return run(Kind<T, double>(), scale);
    run(Kind<T, float>(), scale);
}

/// Rounds as told until the end of the block, raises nothing, and then puts the caller's whole register back.
inline FloatControl divisionControl(u32 rounding)
{
    return {ControlBits | FlagBits, ExceptionMasks | rounding, ControlBits | FlagBits};
}

/// Whether any divisor has been 0 since then. The processor takes note of it, and nothing else here is invalid.
inline bool dividedByZero() { return _mm_getcsr() & (InvalidFlag | ZeroDivisorFlag); }

} // namespace own
