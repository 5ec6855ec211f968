#pragma once

#include "core/types.h"

/// Arithmetic on arrays that stand beside Fourier transforms. Each returns StatusNullPointer, then StatusBadSize for a
/// length below 1. An array may be the destination, but must not overlap it otherwise.
namespace own {

/// dst = a b, real and imaginary part with two roundings each.
Status ownMul_32fc(const Complex32f *a, const Complex32f *b, Complex32f *dst, s32 length);
inline Status ownMulInPlace_32fc(const Complex32f *src, Complex32f *srcDst, s32 length)
{
    return ownMul_32fc(srcDst, src, srcDst, length);
}

/// The conjugates: imaginary parts change their sign, and every other bit stays.
Status ownConj_32fc(const Complex32f *src, Complex32f *dst, s32 length);

/// A factor of 1 changes nothing, and one of 0 makes zeros of infinities and NaNs too.
Status ownMulCInPlace_32f(float factor, float *srcDst, s32 length);

} // namespace own
