#pragma once

#include "core/checks.h"

namespace own {

/// A function of one value. Function::run<L>(size, dst, src, scaleFactor...) does the work.
template <class Function, Layout L, class T, class... S>
Status ofOneValue(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    return Function::template run<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, scaleFactor...);
}

/// The same rows, whose step counts whole elements in images of one or three channels: what is left over is ignored.
template <Layout L, class T>
Rows<T> wholeRows(Rows<T> rows)
{
    return L.stored == 4 ? rows : wholeElements(rows);
}

} // namespace own
