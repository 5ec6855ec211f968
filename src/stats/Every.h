#pragma once

#include "core/walk.h"
#include "stats/Extremes.h"

namespace own {

/// The lesser or the larger one of each two elements. Where one is a NaN or both are zeros, b's stays.
template <End end, Layout L, class T>
void every(ImageSize size, Rows<T> dst, Rows<const T> a, Rows<const T> b)
{
    const auto f = [](int, auto x, auto y) { return end == End::Least ? min(x, y) : max(x, y); };
    if constexpr (L.hasAlpha()) map<L>(size, f, dst, a, b);
    else map<C1>(elements(size, L), f, dst, a, b);
}

template <End end, Layout L, class T>
Status everyInPlace(const T *src, s32 srcStep, T *srcDst, s32 srcDstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, srcDst), notEmpty(size), positive(srcStep, srcDstStep))) return bad;
    const Rows dst{srcDst, srcDstStep};
    every<end, L>(size, dst, Rows{src, srcStep}, Rows<const T>(dst));
    return StatusOk;
}

template <End end, class T>
Status everyOfTwo(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src1, src2, dst), notEmpty(size), positive(src1Step, src2Step, dstStep)))
        return bad;
    every<end, C1>(size, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step});
    return StatusOk;
}

} // namespace own
