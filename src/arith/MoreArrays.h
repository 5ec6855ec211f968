#pragma once

#include "arith/Arrays.h"

/// More arithmetic on arrays. No exported function has these: they complete what families may build on, and tests call
/// them.
namespace own {

inline constexpr auto ownMulC_32f = multiplyArray<float>;
inline constexpr auto ownMulC_64f = multiplyArray<double>;
inline Status ownMulCInPlace_32f(float value, float *srcDst, s32 length)
{
    return ownMulC_32f(srcDst, value, srcDst, length);
}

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

/// dst = src - value, where 0 copies.
inline Status ownSubC_32f(const float *src, float value, float *dst, s32 length)
{
    if (value == 0) return ownCopy_32s(src, dst, length);
    return withConstant<Difference, C1>(src, 0, value, dst, 0, {length, 1});
}

/// The conjugates: imaginary parts change their sign, and every other bit stays.
inline Status ownConj_32fc(const Complex32f *src, Complex32f *dst, s32 length)
{
    const auto conjugate = [](int, auto z) { return z ^ (u64{1} << 63); };
    return mapArrays(length, conjugate, (u64 *)dst, (const u64 *)src);
}

} // namespace own
