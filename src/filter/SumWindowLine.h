#pragma once

#include "core/checks.h"

namespace own {

/// The checks of sums along a row or a column.
constexpr Status checkLine(const void *src, const void *dst, s32 length, s32 anchor)
{
    return firstOf(notNull(src, dst), failIf(length < 1, StatusBadMask),
                   failIf(anchor < 0 || anchor >= length, StatusBadAnchor));
}

/// Whether 32 bits hold the sum of so many integers of type T.
template <class T>
constexpr bool fitsWord(s32 length)
{
    return length <= 1 << (31 - 8 * sizeof(T));
}

} // namespace own
