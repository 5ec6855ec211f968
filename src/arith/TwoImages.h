#pragma once

#include "arith/Operation.h"

namespace own {

// Two images, with or without a scale factor. The operation's first value is the second image's.

/// Channels that are all alike count as elements.
template <class Operation, Layout L, class T, class... S>
void combineImages(ImageSize size, Rows<T> dst, Rows<const T> src1, Rows<const T> src2, S... scaleFactor)
{
    if constexpr (L.hasAlpha()) combine<Operation, L>(size, dst, src2, src1, scaleFactor...);
    else combine<Operation, C1>(elements(size, L), dst, src2, src1, scaleFactor...);
}

template <class Operation, Layout L, class T, class... S>
Status betweenImages(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size,
                     S... scaleFactor)
{
    // Of three and four channels the width counts before the pointers, among 16u sums the height too.
    constexpr bool alike = L.stored > 1 && !L.hasAlpha(),
                   sumOf16u = std::is_same_v<T, u16> && !std::is_same_v<Operation, Product>;
    const bool empty = size.width < 1 || (sumOf16u && size.height < 1);
    if (Status bad = firstOf(failIf(alike && empty, StatusBadSize), notNull(src1, src2, dst), notEmpty(size)))
        return bad;
    combineImages<Operation, sharingAlpha<L, T>>(size, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step},
                                                 scaleFactor...);
    return StatusOk;
}

/// Of floats in place, where alpha takes part, which quiets a NaN.
template <class Operation>
Status withAlphaInPlace(const float *src, s32 srcStep, float *srcDst, s32 srcDstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, srcDst), notEmpty(size))) return bad;
    const Rows image{srcDst, srcDstStep};
    Operation::template with<float>([&](auto f) {
        const auto g = [f, neutral = all(float(Operation::neutral))](int, auto a, auto b) {
            a = withAlpha<AC4>(a, neutral);
            return std::is_same_v<Operation, Difference> ? f(b, a) : f(a, b);
        };
        map<C4>(size, g, image, Rows{src, srcStep}, Rows<const float>(image));
    });
    return StatusOk;
}

} // namespace own
