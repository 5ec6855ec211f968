#pragma once

#include "arith/Operation.h"
#include "core/checkedmemory.h"

/// Arithmetic on arrays, for other families. The destination may be a source. Where a Status is returned, the checks
/// are StatusNullPointer, then StatusBadSize for a length below 1.
namespace own {

/// dst = f(i, src...) on vectors.
template <class F, class T, class... S>
Status mapArrays(s32 length, const F &f, T *dst, const S *...src)
{
    if (Status bad = checkArrays(length, dst, src...)) return bad;
    map<C1>({length, 1}, f, Rows<T>{dst, 0}, Rows<const S>{src, 0}...);
    return StatusOk;
}

/// dst = src * value, where 1 copies and 0 gives zeros of whatever src holds.
template <class T>
Status multiplyArray(const T *src, T value, T *dst, s32 length)
{
    if (value == 1) return copyArray<sizeof(T)>(src, dst, length);
    if (value == 0 && src) return zeroArray<sizeof(T)>(dst, length);
    const auto multiplied = [factor = all(value)](int, auto a) { return a * factor; };
    return mapArrays(length, multiplied, dst, src);
}

/// srcDst += src * value, in one rounding.
template <class T>
Status addProductArray(const T *src, T value, T *srcDst, s32 length)
{
    const auto added = [factor = all(value)](int, auto a, auto b) { return fma(a, factor, b); };
    return mapArrays(length, added, srcDst, src, (const T *)srcDst);
}

/// dst = b - a.
inline Status ownSub_32f(const float *a, const float *b, float *dst, s32 length)
{
    return betweenImages<Difference, C1>(a, 0, b, 0, dst, 0, {length, 1});
}

/// dst = a b, real and imaginary part with two roundings each.
inline Status ownMul_32fc(const Complex32f *a, const Complex32f *b, Complex32f *dst, s32 length)
{
    const auto product = [](int, auto x, auto y) {
        const auto a = (__m256)x, b = (__m256)y;
        const __m256 swapped = _mm256_permute_ps(a, 0xB1);
        return (decltype(x))_mm256_fmaddsub_ps(a, _mm256_moveldup_ps(b), swapped * _mm256_movehdup_ps(b));
    };
    return mapArrays(length, product, (double *)dst, (const double *)a, (const double *)b); // a double holds one value
}
inline Status ownMulInPlace_32fc(const Complex32f *src, Complex32f *srcDst, s32 length)
{
    return ownMul_32fc(srcDst, src, srcDst, length);
}

} // namespace own
