#pragma once

#include <cmath>
#include <limits>

#include "core/types.h"

namespace own {

/// The first values of a row: offset + i * slope, added up in an order that callers' stored images hold. Integers are
/// rounded in the caller's mode and saturated; those of 32 bits and doubles are computed in double precision.
template <class T>
void rampRow(T *row, ptrdiff_t n, std::conditional_t<sizeof(T) < 4 || std::is_same_v<T, float>, float, double> offset,
             decltype(offset) slope)
{
    using F = decltype(offset);
    using Limits = std::numeric_limits<T>;
    constexpr bool whole = std::is_integral_v<T>, isUnsigned = whole && std::is_unsigned_v<T> && sizeof(T) > 1;
    constexpr int lanes = 16 / sizeof(F), block = 4 * lanes;
    // Unsigned numbers of 16 and 32 bits are signed ones, shifted.
    constexpr F shift = isUnsigned ? F(s64{1} << (8 * sizeof(T) - 1)) : F(0);
    const auto stored = [=](F v) {
        if constexpr (!whole) return v;
        const F least = F(Limits::min()) - shift, most = F(Limits::max()) - shift;
        if (!(v > least)) return Limits::min(); // a NaN, too
        return v >= most ? Limits::max() : T(s64(std::nearbyint(v)) + s64(shift));
    };
    ptrdiff_t i = 0;
    if constexpr (whole) {                  // what lies beyond the type's range isn't added up
        const auto reached = [=](T bound) { // how many values there are before the bound and at it
            const F count = std::fma(1 / slope, F(bound) - offset, F(1));
            return count >= 0x1p31f ? ptrdiff_t{0x7FFFFFFF} : count > 0 ? ptrdiff_t(count) : 0;
        };
        const T first = slope > 0 ? Limits::min() : Limits::max(), last = slope > 0 ? Limits::max() : Limits::min();
        const ptrdiff_t before = std::min(reached(first), n), end = reached(last);
        if (end > 0 && end < n) {
            for (ptrdiff_t x = end; x < n; ++x) put(row + x, last);
            n = end;
        }
        for (; i < std::min(before, n); ++i) put(row + i, first);
        if (i) offset = std::fma(slope, F(i), offset);
    }
    if (isUnsigned) offset -= shift; // 0 - 0 is -0 for a caller who rounds downwards

    F v[block];
    for (int j = 0; j < lanes; ++j) v[j] = F(j) * slope;
    for (; i < n && i % ptrdiff_t(16 / sizeof(T)); ++i) {
        put(row + i, stored(v[0] + offset));
        for (int j = 0; j < lanes; ++j) v[j] += slope;
    }
    for (int j = lanes; j < block; ++j) v[j] = v[j - lanes] + lanes * slope;
    for (F &value : v) value += offset;
    for (; i + block <= n; i += block)
        for (int j = 0; j < block; ++j) put(row + i + j, stored(v[j])), v[j] += block * slope;
    for (; i < n; ++i, v[0] += slope) put(row + i, stored(v[0]));
}

} // namespace own
