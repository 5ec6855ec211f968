#pragma once

#include "filter/Bordered.h"
#include "filter/FixedMask.h"
#include "filter/LineWeights.h"

/// What the filters of Prewitt, Scharr, Sobel and Roberts share: differences of neighbours in one channel.
namespace own {

/// A mask that is the product of weights down its columns and weights along its rows.
template <int Radius, auto Down, auto Along>
struct SeparableMask {
    static constexpr Reach reach{Radius, Radius, Radius, Radius};
    static constexpr int terms = 1;
    static void column(auto s, auto t) { t(0, Down(s)); }
    static constexpr auto row(auto t, auto)
    {
        return Along([&](int x) { return t(0, x); });
    }
};

constexpr Status derivativeTypes(ElementType src, ElementType dst, s32 channels)
{
    const bool known = dst == ElementType16s ? src == ElementType8u || src == ElementType16s
                                             : dst == ElementType32f && src == ElementType32f;
    return firstOf(failIf(!known, StatusBadElementType), failIf(channels != 1, StatusBadChannelCount));
}

/// The bytes of the work buffer, or why there are none.
inline Status derivativeBufferSize(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels,
                                   s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), knownMask(mask), derivativeTypes(src, dst, channels)))
        return bad;
    const int rows = mask == MaskShape3x3 ? 3 : 5;
    return giveSize(src == ElementType8u ? 32 : 4 * roundedUp(size.width, 16) * rows + 32, bytes);
}

/// For the filters that have no 5x5 mask: this is seen first.
inline Status derivativeBufferSize3(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels,
                                    s32 *bytes)
{
    if (mask != MaskShape3x3) return StatusBadMask;
    return derivativeBufferSize(size, mask, src, dst, channels, bytes);
}

/// Whether equal pixels of another row than the mask's middle one cancel.
template <class Mask>
inline constexpr bool cancels = Mask::row([](int, int) { return 1; }, [] { return 0; }) == 0;

/// Filters one channel. In place it needs the buffer, so it refuses what Query does.
template <class Mask3, class Mask5 = NoMask, auto Query = derivativeBufferSize, class T, class R>
Status derivative(const T *src, s32 srcStep, R *dst, s32 dstStep, ImageSize size, MaskShape mask, BorderMode border,
                  T borderValue, u8 *buffer)
{
    const bool aligned = srcStep % s32{sizeof(T)} == 0 && dstStep % s32{sizeof(R)} == 0;
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), failIf(!aligned, StatusStepAlignment),
                             knownMask(mask, !std::is_same_v<Mask5, NoMask>), knownBorder(border)))
        return bad;
    const bool inPlace = std::is_same_v<T, R> && (const void *)src == dst;
    if (inPlace) {
        constexpr ElementType type = elementType<T>;
        s32 bytes;
        if (Status bad = Query(size, mask, type, type, 1, &bytes)) return bad;
    }
    static constexpr T nothing{};
    const T *const rowValue = cancels<Mask3> ? &nothing : &borderValue;
    filterFixed<C1, Mask3, Mask5, T>(
        mask, {src, srcStep, size, border, &borderValue, rowValue, inPlace ? buffer : nullptr}, Rows{dst, dstStep});
    return StatusOk;
}

} // namespace own
