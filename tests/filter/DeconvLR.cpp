/*
 * Checks iterative deconvolution by multiplicative corrections, the Richardson-Lucy scheme.
 * Restoration runs the library through its size query, init and deconvolve, and can also work out
 * one round by plain sums. Two library rounds are compared with two such reference rounds, and a
 * longer run has to bring a motion blur closer to the sharp image. The last test covers refusals.
 */
#include "filter/deconvolution.h"

using namespace test;

namespace {

// A blurred image that can be restored by the library or, round by round, by the definition. The
// base depends on C, so its members need `this->`.
template <int C>
struct Restoration : Blurred<C> {
    using Blurred<C>::Blurred;

    void run(Status (*init)(u8 *, const float *, s32, ImageSize, float),
             Status (*deconvolve)(const float *, s32, float *, s32, ImageSize, s32, u8 *), s32 rounds)
    {
        // The state has to hold the image with a margin of side - 1 in each direction, so 43 x 40
        // pixels and side 5 ask for 47 x 44.
        const ImageSize size = this->dst.shape.size, most = {size.width + this->side - 1, size.height + this->side - 1};
        s32 bytes = 0;
        EXPECT_EQ(axoiDeconvLRGetSize_32f(C, this->side, most, &bytes), StatusOk);
        const Pages memory(std::size_t(bytes) + 4);
        u8 *const state = (u8 *)memory.end - bytes;
        EXPECT_EQ(call(init, state, this->kernel.data(), this->side, most, 1e-6f), StatusOk);
        EXPECT_EQ(call(deconvolve, this->blurred.first, this->blurred.step, this->dst.first, this->dst.step, size,
                       rounds, state),
                  StatusOk);
    }

    /// One round: the estimate times the correlation of the kernel with what was seen, divided by the estimate's blur.
    /// The middle of a kernel of even size is the pixel before that of the blur.
    Image<float> improved(const Image<float> &estimate) const
    {
        // An odd side reaches equally far both ways, side 5 from 2 to -2. Side 2 gives 0, so its
        // taps lie at offsets 0 and -1.
        const int after = (this->side - 1) / 2;
        // Sign 1 turns the kernel and so blurs the image; sign -1 mirrors the offsets, which makes
        // the sum a correlation.
        const auto sum = [&](const Image<float> &image, int x, int y, int c, int sign) {
            double total = 0;
            for (int i = 0; i < this->side; ++i)
                for (int j = 0; j < this->side; ++j)
                    total += this->tap(i, j, c) * this->at(image, x + sign * (after - j), y + sign * (after - i), c);
            return total;
        };
        const Image<float> ratios = estimate.with([&](int x, int y, int c) {
            const double blur = sum(estimate, x, y, c, 1);
            // A blur of at most 1e-6, the threshold given to init, yields the ratio 0, so there is
            // no division by zero and the pixel adds nothing to the correction.
            return blur > 1e-6 ? this->blurred(x, y, c) / blur : 0;
        });
        return estimate.with([&](int x, int y, int c) { return estimate(x, y, c) * sum(ratios, x, y, c, -1); });
    }
};

template <int C>
void check(auto init, auto deconvolve, s32 side)
{
    Restoration<C> image({43, 40}, side, anyKernel(side, C));
    image.run(init, deconvolve, 2);
    // The blurred image itself is the first estimate, and the second round starts from the result
    // of the first.
    const Image<float> expected = image.improved(image.improved(image.blurred));
    for (int y = 0; y < 40; ++y)
        for (int x = 0; x < 43; ++x)
            for (int c = 0; c < C; ++c) ASSERT_NEAR(image.dst(x, y, c), expected(x, y, c), 1e-3) << x << ", " << y;
}

} // namespace

TEST(DeconvLR, multipliesByCorrections)
{
    for (s32 side : {1, 2, 3, 5}) {
        check<1>(axoiDeconvLRInit_32f_C1R, axoiDeconvLR_32f_C1R, side);
        check<3>(axoiDeconvLRInit_32f_C3R, axoiDeconvLR_32f_C3R, side);
    }
}

TEST(DeconvLR, sharpensAMovedImage)
{
    std::vector<float> moved(25);
    // Fills the middle row of the 5 x 5 kernel with 0.2 each, which adds up to 1: a movement along
    // the row over five pixels.
    for (std::size_t i = 10; i < 15; ++i) moved[i] = 0.2f;
    Restoration<1> image({60, 50}, 5, moved);
    image.run(axoiDeconvLRInit_32f_C1R, axoiDeconvLR_32f_C1R, 30);
    // Thirty rounds must remove more than 30 percent of the error that the blur left.
    EXPECT_LT(image.error(image.dst), 0.7 * image.error(image.blurred));
}

TEST(DeconvLR, refusesBadArguments)
{
    s32 bytes = 7;
    EXPECT_EQ(axoiDeconvLRGetSize_32f(2, 0, {9, 9}, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiDeconvLRGetSize_32f(2, 10, {9, 10}, &bytes), StatusBadSize);
    EXPECT_EQ(axoiDeconvLRGetSize_32f(2, 9, {9, 9}, &bytes), StatusBadChannelCount);
    // 900 million pixels exceed the range of an s32 even at one float each.
    EXPECT_EQ(axoiDeconvLRGetSize_32f(1, 9, {30000, 30000}, &bytes), StatusSizeOverflow);
    EXPECT_EQ(bytes, 7);

    EXPECT_EQ(axoiDeconvLRGetSize_32f(1, 3, {9, 9}, &bytes), StatusOk);
    std::vector<u8> state(static_cast<std::size_t>(bytes));
    const float kernel[9] = {0, 0, 0, 0, 1};
    // The width of 2 is smaller than the kernel and is told before the threshold of 0.
    EXPECT_EQ(axoiDeconvLRInit_32f_C1R(state.data(), kernel, 3, {2, 9}, 0), StatusBadSize);
    EXPECT_EQ(axoiDeconvLRInit_32f_C1R(state.data(), kernel, 3, {9, 9}, 0), StatusInvalidArgument);
    EXPECT_EQ(axoiDeconvLRInit_32f_C1R(state.data(), kernel, 3, {9, 9}, 1), StatusOk);
    float image[64]{}, dst[64];
    const auto run = [&](ImageSize size, s32 step, s32 rounds) {
        return axoiDeconvLR_32f_C1R(image, step, dst, 32, size, rounds, state.data());
    };
    // 8 + 3 - 1 = 10 exceeds the 9 given to init; 7 fits. A row of 7 floats takes 28 bytes, so 27
    // is too short and 29 misaligned, and only 28 lets the 0 rounds be refused.
    EXPECT_EQ(run({8, 1}, 0, 0), StatusBadSize);
    EXPECT_EQ(run({7, 7}, 27, 0), StatusBadStep);
    EXPECT_EQ(run({7, 7}, 29, 0), StatusStepAlignment);
    EXPECT_EQ(run({7, 7}, 28, 0), StatusInvalidArgument);
}
