#pragma once

#include "core/types.h"

namespace own {

/// Where a row of n pixels that goes on beyond its ends takes its pixel i from.
constexpr ptrdiff_t replicateIndex(ptrdiff_t i, ptrdiff_t n) { return i < 0 ? 0 : i < n ? i : n - 1; }
constexpr ptrdiff_t wrapIndex(ptrdiff_t i, ptrdiff_t n)
{
    const ptrdiff_t near = i < 0 ? i + n : i < n ? i : i - n; // without a division
    return near >= 0 && near < n ? near : (i % n + n) % n;
}
constexpr ptrdiff_t mirrorIndex(ptrdiff_t i, ptrdiff_t n)
{
    const ptrdiff_t near = i < 0 ? -i : i < n ? i : 2 * n - 2 - i;
    if (near >= 0 && near < n) return near;
    if (n == 1) return 0;
    if (i <= -n || i >= 2 * n - 1) i = wrapIndex(i, 2 * n - 2); // a division, which one reflection does without
    return i < 0 ? -i : i < n ? i : 2 * n - 2 - i;
}
constexpr ptrdiff_t mirrorRepeatIndex(ptrdiff_t i, ptrdiff_t n)
{
    i = wrapIndex(i, 2 * n);
    return i < n ? i : 2 * n - 1 - i;
}

/// The same for a border word; -1 where the pixel is none of the row's.
constexpr ptrdiff_t borderIndex(BorderMode border, ptrdiff_t i, ptrdiff_t n)
{
    if (i >= 0 && i < n) return i;
    switch (border & 15) {
    case BorderReplicate:
        return replicateIndex(i, n);
    case BorderMirror:
        return mirrorIndex(i, n);
    case BorderMirrorRepeat:
        return mirrorRepeatIndex(i, n);
    default:
        return -1;
    }
}

/// The pixels of a row or a column that are in memory, counted from the region's first one.
struct InMemory {
    /// The one that stands for pixel i, or one before `begin` where it is none of them.
    constexpr ptrdiff_t operator()(BorderMode border, ptrdiff_t i) const
    {
        return begin + borderIndex(border, i - begin, end - begin);
    }

    ptrdiff_t begin, end;
};
/// As far as windows reach: `reach` has its pixels on each side.
constexpr InMemory columnsInMemory(ImageSize size, BorderMode border, const auto &reach)
{
    return {border & BorderLeftInMemory ? -reach.left : 0,
            size.width + (border & BorderRightInMemory ? reach.right : 0)};
}
constexpr InMemory rowsInMemory(ImageSize size, BorderMode border, const auto &reach)
{
    return {border & BorderTopInMemory ? -reach.top : 0,
            size.height + (border & BorderBottomInMemory ? reach.bottom : 0)};
}

} // namespace own
