/*
 * Sharpens an image in a fixed number of rounds, one channel at a time. Each round filters the
 * estimate with the turned kernel, divides the observed image by the result, filters these
 * quotients with the kernel as given and multiplies the estimate by what comes out. getSize tells
 * the bytes, init stores the limits and both kernels in them, and deconvolve reads these back. Its
 * frames lie in the same block, so a block can serve only one call at a time.
 */
#include <cmath>

#include "axoi/filter.h"
#include "core/control.h"
#include "core/export.h"
#include "core/scratch.h"
#include "core/walk.h"
#include "filter/Deconvolution.h"
#include "filter/FilterBorder.h"
#include "filter/WindowSums.h"

using namespace own;

namespace {

/// Begins the caller's memory.
struct State {
    s32 side;
    ImageSize most; // the largest frame
    float threshold;
};

/// The state, behind it the kernel of each channel, as it is and turned, and frames with room for a margin of zeros.
struct Memory {
    Memory(u8 *block, s32 side, ImageSize most, int channels) :
        state((State *)block), taps(ptrdiff_t{side} * side), kernels((float *)(block + 64)),
        turned(kernels + channels * taps), row(ptrdiff_t{most.width} + side),
        area(row * (ptrdiff_t{most.height} + side)), frames(turned + channels * taps)
    {
    }
    // The margin skips as many rows as columns: with rows of 13 floats, frame(1, 1) begins 14
    // floats into the second frame. The step is in bytes.
    Rows<float> frame(int i, s32 margin = 0) const { return {frames + i * area + margin * row + margin, row * 4}; }

    State *state;
    ptrdiff_t taps;
    float *kernels, *turned;
    ptrdiff_t row, area;
    float *frames;
};

Status checkSizes(s32 side, ImageSize most)
{
    return firstOf(failIf(side < 1, StatusBadSize), notEmpty(most),
                   failIf(side > most.width || side > most.height, StatusBadSize));
}

Status getBytes(s64 channels, s32 side, ImageSize most, s32 &bytes)
{
    s32 spec, buffer;
    if (Status bad = filterBorderGetSize({side, side}, most, ElementType32f, ElementType32f, 1, &spec, &buffer))
        return bad;
    const s64 taps = s64{side} * side;
    // Both sums can come near 2 to the 32nd, so an integer product could leave even 64 bits. The
    // comparison has to precede the cast to s64 below.
    const double frame = 4. * (double(most.width) + side) * (double(most.height) + side);
    if (frame > 0x7FFFFFFF) return StatusSizeOverflow;
    return giveSize(buffer + 2 * channels * (spec + 4 * taps) + 2 * roundedUp(4 * channels * taps, 16) +
                        (channels + 3) * roundedUp(s64(frame), 16) + (channels == 1 ? 144 : 176),
                    &bytes);
}

Status getSize(s32 channels, s32 side, ImageSize most, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), checkSizes(side, most), knownChannels<1, 3>(channels))) return bad;
    return getBytes(channels, side, most, *bytes);
}

template <int C>
Status init(u8 *block, const float *kernel, s32 side, ImageSize most, float threshold)
{
    s32 bytes;
    if (Status bad = firstOf(notNull(kernel, block), checkSizes(side, most), checkThreshold(threshold))) return bad;
    if (Status bad = getBytes(C, side, most, bytes)) return bad;
    const Memory m(aligned(block), side, most, C);
    *m.state = {side, most, threshold};
    // Filling `turned` from its end turns the kernel by 180 degrees. With a side of 3, tap 0 of
    // channel 1 lands in kernels[9] and turned[17].
    for (int c = 0; c < C; ++c)
        for (ptrdiff_t i = 0; i < m.taps; ++i)
            m.kernels[c * m.taps + i] = m.turned[(c + 1) * m.taps - 1 - i] = get(kernel + i * C + c);
    return StatusOk;
}

template <int C>
Status deconvolve(const float *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, s32 rounds, u8 *block)
{
    if (Status bad = firstOf(notNull(src, dst, block), notEmpty(size))) return bad;
    const State state = *(const State *)aligned(block);
    if (Status bad = firstOf(checkDeconvolution(size, state.side, state.most, srcStep, dstStep, C),
                             failIf(rounds < 1, StatusInvalidArgument)))
        return bad;
    const FloatControl control = quietControl();
    const Memory m(aligned(block), state.side, state.most, C);
    for (int c = 0; c < C; ++c) {
        const BlurKernel kernel{m.kernels + c * m.taps, state.side, state.threshold};
        const Taps<float> taps{kernel.taps, state.side, state.side},
            turned{m.turned + c * m.taps, state.side, state.side};
        const ImageSize all = kernel.frameOf(size);
        // Clears frames 0 and 1 at once, 4 bytes a pixel in each. Windows reach into their
        // margins, which the rounds do not write, so the zeros set here last through all of them.
        std::memset(m.frames, 0, std::size_t(m.area) * 8);

        // Windows begin at the first pixel of these frames, so their images lie further in.
        const Rows<const float> estimates = m.frame(0), ratios = m.frame(1);
        // A window at x in frame 0 covers the estimate from x - before() on, one in frame 1 the
        // ratios from x - after() on. Other margins would shift the image in every round.
        const Rows<float> estimate = m.frame(0, kernel.before()), ratio = m.frame(1, kernel.after()),
                          observed = m.frame(2), correction = m.frame(3);
        makeFrame({{src + c, srcStep}, C}, size, kernel, {observed, 1});
        for (ptrdiff_t y = 0; y < all.height; ++y) std::memcpy(estimate(y), observed(y), std::size_t(all.width) * 4);

        const auto exceeds = [](Vec<float> a, float limit) { return (a > limit) | (a < -limit); };
        // Where the blurred value is within the limit, the mask clears the quotient, infinities
        // and NaNs included. With a limit of 0.01, 3 / 0.005 becomes 0, not 600.
        const auto quotient = [=, limit = state.threshold](int, Vec<float> blurred, Vec<float> seen) {
            return (Vec<float>)((Vec<s32>)(seen / blurred) & exceeds(blurred, limit));
        };
        // A pixel that has become 0 fails the test on `old` in each later round, so it stays 0.
        const auto product = [=](int, Vec<float> old, Vec<float> factor) {
            constexpr float least = 1.1754943e-15f;
            return (Vec<float>)((Vec<s32>)(old * factor) & exceeds(old, least) & exceeds(factor, least));
        };
        for (s32 i = 0; i < rounds; ++i) {
            windowSums(Windows<float>{&estimates, 1, 1}, turned, ratio, all.width, all.height, StoreSums{});
            // Works in place: `ratio` holds the blurred estimate before and the quotients after,
            // and `ratios` views the same memory for the next pass.
            map<C1>(all, quotient, ratio, Rows<const float>(ratio), Rows<const float>(observed));
            windowSums(Windows<float>{&ratios, 1, 1}, taps, correction, all.width, all.height, StoreSums{});
            map<C1>(all, product, estimate, Rows<const float>(estimate), Rows<const float>(correction));
        }
        // The image starts before() rows and columns into the framed estimate, so the border at
        // the top and left is skipped.
        const Rows<const float> result{estimate(kernel.before()) + kernel.before(), estimate.step};
        copyAbove(state.threshold, {result, 1}, {{dst + c, dstStep}, C}, size);
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiDeconvLRGetSize_32f, getSize)
AXOI_EXPORT(axoiDeconvLRInit_32f_C1R, init<1>)
AXOI_EXPORT(axoiDeconvLRInit_32f_C3R, init<3>)
AXOI_EXPORT(axoiDeconvLR_32f_C1R, deconvolve<1>)
AXOI_EXPORT(axoiDeconvLR_32f_C3R, deconvolve<3>)
