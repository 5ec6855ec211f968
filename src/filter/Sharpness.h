#pragma once

#include "core/constant.h"
#include "filter/Bordered.h"
#include "filter/FixedMask.h"
#include "filter/LineWeights.h"
#include "filter/SmallWindows.h"

/// What the filters that bring out details share: Laplace, Sharpen and Hipass.
namespace own {

/// `Centre` times the pixel, minus the sum of the whole square around it.
template <int Radius, int Centre>
struct Centred {
    static constexpr Reach reach{Radius, Radius, Radius, Radius};
    static constexpr int terms = 1;
    static constexpr bool isCentred = true;
    static void column(auto s, auto t)
    {
        auto sum = s(-Radius);
        for (int j = 1 - Radius; j <= Radius; ++j) sum += s(j);
        t(0, sum);
    }
    static auto row(auto t, auto s)
    {
        auto rest = s() * Centre;
        for (int x = -Radius; x <= Radius; ++x) rest -= t(0, x);
        return rest;
    }
};
using Laplace3 = Centred<1, 9>;

/// The same for bytes, from the sums of the squares. Returns false where that doesn't serve.
template <Layout L, class Mask>
bool sharpenBytes(const MaskSource &source, Rows<u8> dst)
{
    if constexpr (requires { Mask::isCentred; })
        return sumSmallWindows<L>(source, SymmetricTaps<2 * Mask::reach.left + 1>(ones), dst,
                                  [](Vec<u16> sums, Vec<u16> pixels) {
                                      return Mask::row([=](int, int x) { return x ? Vec<s16>{} : (Vec<s16>)sums; },
                                                       [=] { return (Vec<s16>)pixels; });
                                  });
    else return false;
}

template <Layout L, class Mask3, class Mask5 = NoMask, class T, class Value>
Status sharpness(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, MaskShape mask, BorderMode border,
                 Value borderValue, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), knownMask(mask, !std::is_same_v<Mask5, NoMask>),
                             knownBorder(border), failIf((border & 15) == BorderMirror, StatusBadBorder)))
        return bad;
    if ((border & BorderAllInMemory) == BorderAllInMemory) border = BorderAllInMemory; // without a kind
    const T *const value = addressOf(borderValue);
    if (Status bad = constantGiven(border, value)) return bad;
    const Constant<L, T> constant(border, value);
    const MaskSource source{src, srcStep, size, border, constant.values};
    const Rows to{dst, dstStep};
    if constexpr (sizeof(T) == 1)
        if (mask == MaskShape3x3 ? sharpenBytes<L, Mask3>(source, to) : sharpenBytes<L, Mask5>(source, to))
            return StatusOk;
    filterFixed<L, Mask3, Mask5, T>(mask, source, to);
    return StatusOk;
}

/// The bytes of the work buffer, which has `rows` rows of sums that are `wider` than the region.
inline Status sharpnessBufferSize(ImageSize size, MaskShape mask, ElementType type, s32 channels, int rows, int wider,
                                  s32 *bytes)
{
    const s64 m = mask / 11, width = size.width, height = size.height;
    const int element = type == ElementType32f ? 4 : type == ElementType16s ? 2 : 1, sum = element == 1 ? 2 : 4;
    const s64 pixels = width <= m || height <= m ? (width + m - 1) * (height + m - 1)
                                                 : (std::max(width, height) + m - 1) * (m == 3 ? 3 : 6);
    return giveSize(roundedUp(pixels * element * channels, 32) +
                        rows * roundedUp((width + wider) * channels * sum, 32) + 32,
                    bytes);
}
inline Status laplaceBufferSize(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels,
                                s32 *bytes)
{
    const bool known = src == dst && (src == ElementType8u || src == ElementType16s || src == ElementType32f);
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), knownMask(mask), failIf(!known, StatusBadElementType),
                             knownChannels<1, 3, 4>(channels)))
        return bad;
    if (mask == MaskShape3x3) return sharpnessBufferSize(size, mask, dst, channels, 1, 2, bytes);
    return sharpnessBufferSize(size, mask, dst, channels, 12, 0, bytes);
}

} // namespace own
