#pragma once

#include <cstddef>
#include <cstdint>
#include <cstring>
#include <type_traits>

#include "axoi/types.h"

namespace own {

using u8 = std::uint8_t;
using s8 = std::int8_t;
using u16 = std::uint16_t;
using s16 = std::int16_t;
using u32 = std::uint32_t;
using s32 = std::int32_t;
using u64 = std::uint64_t;
using s64 = std::int64_t;
using std::ptrdiff_t;

/// A channel layout: the elements that a pixel has in memory, and how many of them, from the first, an operation works
/// on.
struct Layout {
    int stored, used;
    bool shared = false; // the others may be written by another thread meanwhile
    constexpr bool hasAlpha() const { return used < stored; }
};
inline constexpr Layout C1{1, 1}, C2{2, 2}, C3{3, 3}, C4{4, 4}, AC4{4, 3}, SharedAC4{4, 3, true};

/// An image: its first element and its row step in bytes. A step may be odd, so elements may lie anywhere: read and
/// write them with vectors, or one at a time with get and put.
template <class T>
struct Rows {
    using Byte = std::conditional_t<std::is_const_v<T>, const char, char>;

    T *first;
    ptrdiff_t step;

    T *operator()(ptrdiff_t y) const { return (T *)((Byte *)first + y * step); }
    operator Rows<const T>() const { return {first, step}; }
};
template <class T, class Step>
Rows(T *, Step) -> Rows<T>;

/// The same rows, with the step rounded towards zero to whole elements.
template <class T>
Rows<T> wholeElements(Rows<T> rows)
{
    constexpr ptrdiff_t size = sizeof(T);
    return {rows.first, rows.step / size * size};
}

// As pointers to bytes, since the compiler may expect a type's own alignment where one points to it.
template <class T>
T get(const T *p)
{
    T value;
    std::memcpy(&value, (const char *)p, sizeof value);
    return value;
}
template <class T>
void put(T *p, std::type_identity_t<T> value)
{
    std::memcpy((char *)p, &value, sizeof value);
}

} // namespace own
