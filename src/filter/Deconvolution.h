#pragma once

#include "core/checks.h"

/// What deconvolutions share: frames of one channel, in which an image has a margin as if it went on.
namespace own {

/// The blur to take back: side x side taps. Its frame reaches `before` pixels beyond the image's top and left, and
/// `after` pixels beyond its other sides.
struct BlurKernel {
    const float *taps;
    s32 side;
    float threshold; // no value up to this one counts

    s32 before() const { return side / 2; }
    s32 after() const { return side - 1 - before(); }
    ImageSize frameOf(ImageSize image) const { return {image.width + (side - 1), image.height + (side - 1)}; }
};

/// One of some channels, or a frame whose values lie apart.
template <class T>
struct Channel {
    Rows<T> rows;
    ptrdiff_t pixel;

    float operator()(ptrdiff_t x, ptrdiff_t y) const { return get(rows(y) + x * pixel); }
    void set(ptrdiff_t x, ptrdiff_t y, float value) const { put(rows(y) + x * pixel, value); }
};

/// Fills a frame from an image. What lies beyond its edge is the nearest pixel, less bright further out.
void makeFrame(const Channel<const float> &image, ImageSize size, const BlurKernel &, const Channel<float> &frame);

/// Copies what exceeds the threshold, and zeros for the rest.
inline void copyAbove(float threshold, const Channel<const float> &from, const Channel<float> &to, ImageSize size)
{
    for (ptrdiff_t y = 0; y < size.height; ++y)
        for (ptrdiff_t x = 0; x < size.width; ++x) {
            const float value = from(x, y);
            to.set(x, y, value > threshold || value < -threshold ? value : 0);
        }
}

/// Checks a call. `most` is the largest frame.
inline Status checkDeconvolution(ImageSize size, s32 side, ImageSize most, s32 srcStep, s32 dstStep, s32 channels)
{
    const s64 row = 4 * s64{channels} * size.width;
    return firstOf(
        notEmpty(size),
        failIf(s64{size.width} + side - 1 > most.width || s64{size.height} + side - 1 > most.height, StatusBadSize),
        failIf(row > srcStep || row > dstStep, StatusBadStep), failIf(srcStep % 4 || dstStep % 4, StatusStepAlignment));
}
constexpr Status checkThreshold(float threshold) { return failIf(threshold < 0x1p-23f, StatusInvalidArgument); }

} // namespace own
