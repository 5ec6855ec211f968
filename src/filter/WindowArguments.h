#pragma once

#include "filter/Bordered.h"

/// The arguments of means and sums under a window.
namespace own {

/// The bytes of their work buffer.
Status windowBufferSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes);

/// The arguments of such a filter, tested in one of two orders.
enum FirstCheck { BorderFirst, PointersFirst };
template <FirstCheck first>
Status checkWindow(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size, ImageSize mask,
                   BorderMode border, const void *borderValue, const u8 *buffer)
{
    const Status badBorder = knownBorder(border),
                 badImage =
                     firstOf(notNull(src, dst, buffer), positive(srcStep, dstStep), notEmpty(size), notEmptyMask(mask));
    return firstOf(first == BorderFirst ? badBorder : badImage, first == BorderFirst ? badImage : badBorder,
                   constantGiven(border, borderValue));
}

/// A border value for every stored channel.
template <Layout L, class T>
struct Constant {
    Constant(BorderMode border, const T *value)
    {
        if ((border & 15) == BorderConstant) std::memcpy(values, value, L.used * sizeof(T));
    }
    T values[4]{};
};

} // namespace own
