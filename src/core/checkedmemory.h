#pragma once

#include "core/types.h"

/// More functions for runs of memory. Products with 0 and 1 copy and zero by them; no exported function has the others.
namespace own {

/// As ownCopyVec_8u, but past the caches where the run is long enough.
void *ownCopyLarge_8u(const void *from, void *to, ptrdiff_t bytes);
void *ownZeroLarge_8u(void *to, ptrdiff_t bytes);

/// Fills `length` elements of 1, 2, 4 or 8 bytes with one bit pattern, past the caches where the run is long enough.
template <class T>
void fill(T value, void *to, ptrdiff_t length);

/// The same with checked arguments: StatusNullPointer, then StatusBadSize for a length below 1. Lengths count elements.
template <int ElementSize>
Status copyArray(const void *from, void *to, s32 length);
template <int ElementSize>
Status zeroArray(void *to, s32 length);
template <class T, class Value>
Status fillArray(Value value, void *to, s32 length);

inline constexpr auto ownCopy_8u = copyArray<1>, ownCopy_16s = copyArray<2>, ownCopy_32s = copyArray<4>,
                      ownCopy_64s = copyArray<8>;
inline constexpr auto ownZero_8u = zeroArray<1>, ownZero_16s = zeroArray<2>, ownZero_32s = zeroArray<4>,
                      ownZero_64s = zeroArray<8>;
inline constexpr auto ownSet_8u = fillArray<u8, s32>, ownSet_16s = fillArray<u16, s32>,
                      ownSet_32s = fillArray<u32, s32>;
inline constexpr auto ownSet_64s = fillArray<u64, s64>;

} // namespace own
