/*
 * Checks that deconvolution by Fourier transform takes back a known blur. The size query gives the
 * bytes of a state, init fills it from the kernel, and deconvolve then reads it; init may run
 * again over the same memory to change the threshold. The last test walks through the refusals of
 * all three steps.
 */
#include "filter/deconvolution.h"

using namespace test;

namespace {

template <int C>
void check(Status (*init)(u8 *, const float *, s32, s32, float),
           Status (*deconvolve)(const float *, s32, float *, s32, ImageSize, u8 *), s32 side)
{
    // Order 6 means a transform of 64 pixels, and the blur adds side - 1 to the width, so the
    // image fills it exactly: 59 + 5 = 64 for side 6.
    Blurred<C> image({64 - side + 1, 50}, side, anyKernel(side, C));
    s32 bytes = 0;
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(C, side, 6, &bytes), StatusOk);
    const Pages memory(std::size_t(bytes) + 4);
    // The state ends where the memory ends, so its start has whatever alignment the byte count
    // leaves.
    u8 *const state = (u8 *)memory.end - bytes;
    EXPECT_EQ(call(init, state, image.kernel.data(), side, 6, 1e-6f), StatusOk);
    EXPECT_EQ(call(deconvolve, image.blurred.first, image.blurred.step, image.dst.first, image.dst.step,
                   image.dst.shape.size, state),
              StatusOk);
    EXPECT_LT(image.error(image.dst), 1e-3) << C << " channels, side " << side;

    // A kernel below the threshold changes nothing.
    EXPECT_EQ(init(state, image.kernel.data(), side, 6, 0.9f), StatusOk);
    // The sharp image goes in here, and the same pixels must come out, not merely near ones.
    EXPECT_EQ(
        deconvolve(image.sharp.first, image.sharp.step, image.dst.first, image.dst.step, image.dst.shape.size, state),
        StatusOk);
    EXPECT_TRUE(same(image.dst, image.dst.with([&](int x, int y, int c) { return image.sharp(x, y, c); })));
}

} // namespace

TEST(DeconvFFT, takesABlurBack)
{
    for (s32 side : {1, 2, 3, 6}) {
        check<1>(axoiDeconvFFTInit_32f_C1R, axoiDeconvFFT_32f_C1R, side);
        check<3>(axoiDeconvFFTInit_32f_C3R, axoiDeconvFFT_32f_C3R, side);
    }
}

TEST(DeconvFFT, refusesBadArguments)
{
    s32 bytes = 7;
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(2, 0, 3, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(2, 0, 3, &bytes), StatusBadSize);
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(2, 9, 3, &bytes), StatusBadChannelCount);
    // A kernel of side 9 does not fit a transform of 2^3 = 8.
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(1, 9, 3, &bytes), StatusBadSize);
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(1, 1, -1, &bytes), StatusBadSize);
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(1, 3, 29, &bytes), StatusBadTransformOrder);
    // Order 14 is not refused as an order, but 2^14 squared is 2^28 samples, and the byte count no
    // longer fits an s32.
    EXPECT_EQ(axoiDeconvFFTGetSize_32f(1, 3, 14, &bytes), StatusSizeOverflow);
    EXPECT_EQ(bytes, 7);

    EXPECT_EQ(axoiDeconvFFTGetSize_32f(1, 3, 3, &bytes), StatusOk);
    std::vector<u8> state(static_cast<std::size_t>(bytes));
    const float kernel[9] = {0, 0, 0, 0, 1};
    EXPECT_EQ(axoiDeconvFFTInit_32f_C1R(state.data(), nullptr, 0, 3, 0), StatusNullPointer);
    EXPECT_EQ(axoiDeconvFFTInit_32f_C1R(state.data(), kernel, 0, 3, 0), StatusBadSize);
    // The threshold of 0 is told before the order; once it is positive, order 1 fails because 2 is
    // less than the side 3.
    EXPECT_EQ(axoiDeconvFFTInit_32f_C1R(state.data(), kernel, 3, 1, 0), StatusInvalidArgument);
    EXPECT_EQ(axoiDeconvFFTInit_32f_C1R(state.data(), kernel, 3, 1, 0x1p-23f), StatusBadSize);
    EXPECT_EQ(axoiDeconvFFTInit_32f_C1R(state.data(), kernel, 3, 3, 0x1p-23f), StatusOk);

    float image[64]{}, dst[64];
    const auto run = [&](float *to, ImageSize size, s32 srcStep, s32 dstStep) {
        return axoiDeconvFFT_32f_C1R(image, srcStep, to, dstStep, size, state.data());
    };
    EXPECT_EQ(run(nullptr, {0, 1}, 0, 0), StatusNullPointer);
    EXPECT_EQ(run(dst, {0, 1}, 0, 0), StatusBadSize);
    // 7 + 3 - 1 = 9 exceeds the transform of 8, while a width of 6 just fits.
    EXPECT_EQ(run(dst, {7, 1}, 0, 0), StatusBadSize);
    // A row of 6 floats takes 24 bytes: 23 is too short, and 25 is no multiple of a float.
    EXPECT_EQ(run(dst, {6, 6}, 24, 23), StatusBadStep);
    EXPECT_EQ(run(dst, {6, 6}, 24, 25), StatusStepAlignment);
    EXPECT_EQ(run(dst, {6, 6}, 24, 24), StatusOk);
}
