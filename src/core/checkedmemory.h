#pragma once

#include "core/checks.h"
#include "core/memory.h"

/// More functions for runs of memory. Products with 0 and 1 copy and zero by them; no exported function has the others.
namespace own {

/// As ownCopyVec_8u, but past the caches where the run is long enough.
inline void *ownCopyLarge_8u(const void *from, void *to, ptrdiff_t bytes)
{
    if (from == to || !streams(2 * s64{bytes})) return ownCopyVec_8u(from, to, bytes);
    streamCopy(from, to, bytes);
    ownStoreFence();
    return to;
}
inline void *ownZeroLarge_8u(void *to, ptrdiff_t bytes)
{
    return bytes > 0 ? std::memset(to, 0, std::size_t(bytes)) : to;
}

/// Fills `length` elements of 1, 2, 4 or 8 bytes with one bit pattern, past the caches where the run is long enough.
template <class T>
void fill(T value, void *to, ptrdiff_t length)
{
    const ptrdiff_t bytes = length * ptrdiff_t{sizeof(T)};
    const bool stream = streams(bytes);
    if (sizeof(T) == 1 && !stream) return (void)std::memset(to, int(value), std::size_t(bytes));
    Pattern(&value, sizeof value).fill(to, bytes, stream);
    if (stream) ownStoreFence();
}

/// The same with checked arguments: StatusNullPointer, then StatusBadSize for a length below 1. Lengths count elements.
template <int ElementSize>
Status copyArray(const void *from, void *to, s32 length)
{
    if (Status bad = checkArrays(length, from, to)) return bad;
    ownCopyLarge_8u(from, to, ptrdiff_t{length} * ElementSize);
    return StatusOk;
}
template <int ElementSize>
Status zeroArray(void *to, s32 length)
{
    if (Status bad = checkArrays(length, to)) return bad;
    ownZeroLarge_8u(to, ptrdiff_t{length} * ElementSize);
    return StatusOk;
}
template <class T, class Value>
Status fillArray(Value value, void *to, s32 length)
{
    if (Status bad = checkArrays(length, to)) return bad;
    fill(T(value), to, length);
    return StatusOk;
}

inline const auto ownCopy_8u = copyArray<1>, ownCopy_16s = copyArray<2>, ownCopy_32s = copyArray<4>,
                  ownCopy_64s = copyArray<8>;
inline const auto ownZero_8u = zeroArray<1>, ownZero_16s = zeroArray<2>, ownZero_32s = zeroArray<4>,
                  ownZero_64s = zeroArray<8>;
inline const auto ownSet_8u = fillArray<u8, s32>, ownSet_16s = fillArray<u16, s32>, ownSet_32s = fillArray<u32, s32>;
inline const auto ownSet_64s = fillArray<u64, s64>;

} // namespace own
