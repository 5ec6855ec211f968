#pragma once

#include "core/convert.h"

namespace own {

/// dst = f(i, src...) on eight elements at a time, which f takes as floats. It gives floats for floats, and integers
/// that are still to be saturated for integers; i is the place within a tile, for PerChannel.
template <Layout L, class F, class T, class... S>
void mapAsFloats(Area size, const F &f, Rows<T> dst, Rows<const S>... src)
{
    constexpr int tile = tileOf<L, T>;
    const auto kernel = [f](T *d, const S *...s) {
        const auto part = [&](ptrdiff_t i) { return f(int(i), loadAs<float>(s + i)...); };
        for (int i = 0; i < tile; i += lanes<T>) store(d + i, joined<T>(part, i));
    };
    walk<L, tile>(size, kernel, dst, src...);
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

} // namespace own
