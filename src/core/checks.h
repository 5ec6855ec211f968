#pragma once

#include <concepts>

#include "core/types.h"

namespace own {

/// The checks of a function's arguments, in the order in which their failures count:
///
///     if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
///
/// All of them are evaluated, so a check that reads through a pointer comes after the return.
constexpr Status firstOf(std::same_as<Status> auto... checks)
{
    Status first = StatusOk;
    (void)((first = checks) || ...);
    return first;
}

constexpr Status failIf(bool failed, Status status) { return failed ? status : StatusOk; }

template <class... T>
constexpr Status notNull(const T *...pointers)
{
    return failIf((!pointers || ...), StatusNullPointer);
}
/// The bytes of an element of a known type with one part.
constexpr int elementBytes(ElementType type)
{
    switch (type) {
    case ElementType8u:
        return 1;
    case ElementType16u:
    case ElementType16s:
        return 2;
    case ElementType64f:
        return 8;
    default:
        return 4;
    }
}
/// The type of T's elements.
template <class T>
inline constexpr ElementType elementType = std::is_same_v<T, u8>      ? ElementType8u
                                           : std::is_same_v<T, u16>   ? ElementType16u
                                           : std::is_same_v<T, s16>   ? ElementType16s
                                           : std::is_same_v<T, float> ? ElementType32f
                                                                      : ElementType64f;
template <ElementType... Known>
constexpr Status knownTypes(ElementType type)
{
    return failIf(((type != Known) && ...), StatusBadElementType);
}
/// The types that most functions have, and doubles, where one has them, too.
constexpr Status usualType(ElementType type, bool doubles = false)
{
    if (doubles && type == ElementType64f) return StatusOk;
    return knownTypes<ElementType8u, ElementType16u, ElementType16s, ElementType32f>(type);
}
template <s32... Known>
constexpr Status knownChannels(s32 channels)
{
    return failIf(((channels != Known) && ...), StatusBadChannelCount);
}
constexpr bool isEmpty(ImageSize size) { return size.width < 1 || size.height < 1; }
constexpr Status notEmpty(ImageSize size) { return failIf(isEmpty(size), StatusBadSize); }
/// Arrays have at least one element.
constexpr Status checkArrays(std::integral auto length, const auto *...arrays)
{
    return firstOf(notNull(arrays...), failIf(length < 1, StatusBadSize));
}
constexpr Status positive(std::same_as<s32> auto... steps) { return failIf(((steps < 1) || ...), StatusBadStep); }

} // namespace own
