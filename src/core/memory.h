#pragma once

#include "core/types.h"

namespace own {

/// Whether work that reads and writes so many bytes should go past the caches: it is larger than they are, and would
/// only empty them. Stores that do so are followed by ownStoreFence.
bool streams(s64 bytes);

/// Copies to memory past the caches.
void streamCopy(const void *from, void *to, ptrdiff_t bytes);

/// Runs of memory of any length, 0 included. A copy's source comes first, and does not overlap the destination unless
/// it is the destination. Each returns `to`.
void *ownCopyVec_8u(const void *from, void *to, ptrdiff_t bytes);
void *ownCopyLarge_8u(const void *from, void *to, ptrdiff_t bytes); // the same, past the caches where it is long enough
void *ownZeroLarge_8u(void *to, ptrdiff_t bytes);

/// Asks for memory that will be read soon. Processors see by themselves what follows in the same page, but not the next
/// row of a strip.
inline void fetchSoon(const void *from, ptrdiff_t bytes)
{
    for (ptrdiff_t i = 0; i < bytes; i += 64) __builtin_prefetch((const char *)from + i);
}

/// Fills `length` elements of 1, 2, 4 or 8 bytes with one bit pattern, past the caches where the run is long enough.
template <class T>
void fill(T value, void *to, ptrdiff_t length);

/// A pixel that fills runs of memory. Its size in bytes divides 96.
class Pattern {
public:
    Pattern(const void *pixel, int size);

    /// `bytes` is a whole number of pixels, 0 included. Stores past the caches are not fenced.
    void fill(void *to, ptrdiff_t bytes, bool stream = false) const;

private:
    alignas(32) char repeated[128];
};

/// Orders all stores past the caches before whatever the thread stores next.
void ownStoreFence();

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
