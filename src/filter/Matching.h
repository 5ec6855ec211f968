#pragma once

#include "core/checks.h"
#include "core/convert.h"
#include "filter/ZeroPadded.h"

/// How well a template matches an image at each place.
namespace own {

enum class Likeness {
    Correlation, // the sum of the products
    Distance     // the sum of the squared differences
};

/// Both images as bytes, and how to read and to write them.
struct MatchedImages {
    Rows<const char> image, pattern;
    ImageSize imageSize, patternSize;
    Rows<char> dst;
    s32 scaleFactor; // of results in bytes

    /// The rectangle from (x, y) on, with zeros around the image.
    void (*read)(Rows<const char> image, ImageSize size, ptrdiff_t x, ptrdiff_t y, Area area, float *to);
    void (*write)(const float *results, ptrdiff_t n, char *row, ptrdiff_t x, s32 scaleFactor);
};

/// The template lies within the image.
constexpr Status checkSizes(ImageSize image, ImageSize pattern)
{
    return firstOf(notEmpty(image), notEmpty(pattern),
                   failIf(pattern.width > image.width || pattern.height > image.height, StatusBadSize));
}
Status matchBufferSize(Likeness, ImageSize image, ImageSize pattern, ConvAlgorithm, s32 *bytes);
/// Checks the algorithm. The rest has been checked.
Status matchImages(Likeness, const MatchedImages &, ConvAlgorithm, u8 *buffer);

template <Likeness L>
Status matchGetBufferSize(ImageSize image, ImageSize pattern, ConvAlgorithm word, s32 *bytes)
{
    return matchBufferSize(L, image, pattern, word, bytes);
}

template <Likeness L, class T, class D>
Status matchScaled(const T *src, s32 srcStep, ImageSize size, const T *pattern, s32 patternStep, ImageSize patternSize,
                   D *dst, s32 dstStep, s32 scaleFactor, ConvAlgorithm word, u8 *buffer)
{
    if (Status bad = firstOf(notNull(src, pattern, dst), checkSizes(size, patternSize),
                             positive(srcStep, patternStep, dstStep), notNull(buffer)))
        return bad;
    const auto read = [](Rows<const char> image, ImageSize size, ptrdiff_t x, ptrdiff_t y, Area area, float *to) {
        ZeroPadded<T>{{(const T *)image.first, image.step}, size}.read(x, y, area, to);
    };
    const auto write = [](const float *results, ptrdiff_t n, char *row, ptrdiff_t x, [[maybe_unused]] s32 scaleFactor) {
        D *const to = (D *)row + x;
        if constexpr (std::is_same_v<D, float>) std::memcpy(to, results, std::size_t(n) * 4);
        else ownConvert_32f8u(results, to, s32(n), RoundNearestEven, scaleFactor);
    };
    return matchImages(L,
                       {{(const char *)src, srcStep},
                        {(const char *)pattern, patternStep},
                        size,
                        patternSize,
                        {(char *)dst, dstStep},
                        scaleFactor,
                        read,
                        write},
                       word, buffer);
}

template <Likeness L, class T>
Status match(const T *src, s32 srcStep, ImageSize size, const T *pattern, s32 patternStep, ImageSize patternSize,
             float *dst, s32 dstStep, ConvAlgorithm word, u8 *buffer)
{
    return matchScaled<L>(src, srcStep, size, pattern, patternStep, patternSize, dst, dstStep, 0, word, buffer);
}

} // namespace own
