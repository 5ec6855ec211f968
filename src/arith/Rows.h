#pragma once

#include "arith/Constant.h"
#include "arith/TwoImages.h"

namespace own {

// Arithmetic on single rows, for other families. The destination may be a source.

/// dst = src * value, where 1 copies and 0 gives zeros of whatever src holds. StatusNullPointer, then StatusBadSize for
/// a length below 1.
template <class T>
Status multiplyRow(const T *src, T value, T *dst, s32 length);
inline constexpr auto ownMulC_32f = multiplyRow<float>;
inline constexpr auto ownMulC_64f = multiplyRow<double>;

/// srcDst += src * value, in one rounding, with the same checks.
template <class T>
Status addProductRow(const T *src, T value, T *srcDst, s32 length);
inline constexpr auto ownAddProductC_32f = addProductRow<float>;

/// dst = a + b, at most T's largest value. `length` counts all elements, alpha too, and may be 0.
template <class T, Layout L = C1>
void addRows(const T *a, const T *b, T *dst, ptrdiff_t length)
{
    combine<Sum, L>(Area(length / L.stored, 1), Rows{dst, 0}, Rows{a, 0}, Rows{b, 0}, 0);
}
inline constexpr auto ownAddSat_8u = addRows<u8>, ownAddSat_8u_AC4 = addRows<u8, AC4>;
inline constexpr auto ownAddSat_16u = addRows<u16>;

/// dst = (b - a) / 2^scaleFactor, and dst = (src - value) / 2^scaleFactor, with the same checks.
inline Status ownSubSfs_16s(const s16 *a, const s16 *b, s16 *dst, s32 length, s32 scaleFactor)
{
    return betweenImages<Difference, C1>(a, 0, b, 0, dst, 0, {length, 1}, scaleFactor);
}
inline Status ownSubCSfs_16s(const s16 *src, s16 value, s16 *dst, s32 length, s32 scaleFactor)
{
    return withConstant<Difference, C1>(src, 0, value, dst, 0, {length, 1}, scaleFactor);
}

} // namespace own
