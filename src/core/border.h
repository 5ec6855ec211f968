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

} // namespace own
