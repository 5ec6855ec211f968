#pragma once

#include "arith/Constant.h"
#include "arith/TwoImages.h"
#include "core/memory.h"

/// Arithmetic on arrays, for other families. The destination may be a source. Where a Status is returned, the checks
/// are StatusNullPointer, then StatusBadSize for a length below 1.
namespace own {

/// dst = src * value, where 1 copies and 0 gives zeros of whatever src holds.
template <class T>
Status multiplyArray(const T *src, T value, T *dst, s32 length);
inline constexpr auto ownMulC_32f = multiplyArray<float>;
inline constexpr auto ownMulC_64f = multiplyArray<double>;
inline Status ownMulCInPlace_32f(float value, float *srcDst, s32 length)
{
    return ownMulC_32f(srcDst, value, srcDst, length);
}

/// srcDst += src * value, in one rounding.
template <class T>
Status addProductArray(const T *src, T value, T *srcDst, s32 length);
inline constexpr auto ownAddProductC_32f = addProductArray<float>;

/// dst = a + b, at most T's largest value. `length` counts all elements, alpha too, and may be 0.
template <class T, Layout L = C1>
void addArrays(const T *a, const T *b, T *dst, ptrdiff_t length)
{
    combine<Sum, L>(Area(length / L.stored, 1), Rows{dst, 0}, Rows{a, 0}, Rows{b, 0}, 0);
}
inline constexpr auto ownAddSat_8u = addArrays<u8>, ownAddSat_8u_AC4 = addArrays<u8, AC4>;
inline constexpr auto ownAddSat_16u = addArrays<u16>;

/// dst = (b - a) / 2^scaleFactor, and dst = (src - value) / 2^scaleFactor.
inline Status ownSubSfs_16s(const s16 *a, const s16 *b, s16 *dst, s32 length, s32 scaleFactor)
{
    return betweenImages<Difference, C1>(a, 0, b, 0, dst, 0, {length, 1}, scaleFactor);
}
inline Status ownSubCSfs_16s(const s16 *src, s16 value, s16 *dst, s32 length, s32 scaleFactor)
{
    return withConstant<Difference, C1>(src, 0, value, dst, 0, {length, 1}, scaleFactor);
}

/// dst = b - a, and dst = src - value, where 0 copies.
inline Status ownSub_32f(const float *a, const float *b, float *dst, s32 length)
{
    return betweenImages<Difference, C1>(a, 0, b, 0, dst, 0, {length, 1});
}
inline Status ownSubC_32f(const float *src, float value, float *dst, s32 length)
{
    if (value == 0) return ownCopy_32s(src, dst, length);
    return withConstant<Difference, C1>(src, 0, value, dst, 0, {length, 1});
}

/// dst = a b, real and imaginary part with two roundings each.
Status ownMul_32fc(const Complex32f *a, const Complex32f *b, Complex32f *dst, s32 length);
inline Status ownMulInPlace_32fc(const Complex32f *src, Complex32f *srcDst, s32 length)
{
    return ownMul_32fc(srcDst, src, srcDst, length);
}

/// The conjugates: imaginary parts change their sign, and every other bit stays.
Status ownConj_32fc(const Complex32f *src, Complex32f *dst, s32 length);

} // namespace own
