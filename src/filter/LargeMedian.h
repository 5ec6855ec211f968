#pragma once

#include "core/types.h"

namespace own {

/// The bits of an element as an unsigned number that orders all of them: -0 before +0, and what is no number beyond the
/// infinity of its sign.
template <class T>
using KeyOf = std::conditional_t<sizeof(T) == 1, u8,
                                 std::conditional_t<sizeof(T) == 2, u16, std::conditional_t<sizeof(T) == 4, u32, u64>>>;
template <class K>
inline constexpr K signOf = K(K(1) << (8 * sizeof(K) - 1));
template <class T>
KeyOf<T> keyOf(const T *p)
{
    using K = KeyOf<T>;
    const K bits = get((const K *)p);
    if constexpr (std::is_floating_point_v<T>) return bits & signOf<K> ? K(~bits) : K(bits ^ signOf<K>);
    else return std::is_signed_v<T> ? K(bits ^ signOf<K>) : bits;
}
template <class T>
void putKey(T *p, KeyOf<T> key)
{
    using K = KeyOf<T>;
    if constexpr (std::is_floating_point_v<T>) key = key & signOf<K> ? K(key ^ signOf<K>) : K(~key);
    else if (std::is_signed_v<T>) key = K(key ^ signOf<K>);
    put((K *)p, key);
}

/// The digit of element number `rank` in order, from the numbers of elements with each; `rank` then counts among these.
inline int chooseDigit(const s64 *counts, s64 &rank)
{
    int digit = 0;
    while (rank >= counts[digit]) rank -= counts[digit++];
    return digit;
}
/// Key number `rank` in order, of those that each(f) gives to f one by one and that begin like `found`. Its digits from
/// `shift` on are still to be found.
template <class K, class Each>
K selectKey(Each each, s64 rank, int shift, K found)
{
    for (; shift >= 0; shift -= 8) {
        s64 counts[256]{};
        const K known = K(~K{} << shift << 8); // the digits found so far
        each([&](K key) { counts[u8(key >> shift)] += (key & known) == found; });
        found = K(found | K(chooseDigit(counts, rank)) << shift);
    }
    return found;
}

/// One channel of an image. The window of each result begins at its place in `windows`.
template <class T>
struct MedianTask {
    Rows<const T> windows;
    Rows<T> dst;
    ptrdiff_t width, height;
    int pixel; // elements from one result to the next
    ImageSize mask;
    int apart = 1; // rows from one window to the next below
};

/// The memory for bytes under wide windows, and of whole rows.
constexpr s64 countsBytes(s64 width, s64 maskWidth) { return (width + maskWidth) * 272 + 64; }

/// Medians under windows of any size, with an odd number of elements, in the order of their keys. `counts` has room for
/// countsBytes, or is null.
template <class T>
void largeMedian(const MedianTask<T> &, void *counts);

} // namespace own
