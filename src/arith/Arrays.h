#pragma once

#include "arith/Operation.h"

/// Arithmetic on arrays, for other families. The destination may be a source. Where a Status is returned, the checks
/// are StatusNullPointer, then StatusBadSize for a length below 1.
namespace own {

/// dst = src * value, where 1 copies and 0 gives zeros of whatever src holds.
template <class T>
Status multiplyArray(const T *src, T value, T *dst, s32 length);

/// srcDst += src * value, in one rounding.
template <class T>
Status addProductArray(const T *src, T value, T *srcDst, s32 length);

/// dst = b - a.
inline Status ownSub_32f(const float *a, const float *b, float *dst, s32 length)
{
    return betweenImages<Difference, C1>(a, 0, b, 0, dst, 0, {length, 1});
}

/// dst = a b, real and imaginary part with two roundings each.
Status ownMul_32fc(const Complex32f *a, const Complex32f *b, Complex32f *dst, s32 length);
inline Status ownMulInPlace_32fc(const Complex32f *src, Complex32f *srcDst, s32 length)
{
    return ownMul_32fc(srcDst, src, srcDst, length);
}

} // namespace own
