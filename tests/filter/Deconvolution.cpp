/*
 * Checks the margins that makeFrame puts around an image. A white image makes each frame value
 * show directly how the kernel weighs that place. One test uses an even kernel of side 5, the
 * other a kernel of side 2 with unequal taps.
 */
#include "filter/Deconvolution.h"

#include <vector>

#include "support/image.h"

using namespace test;

/// The frame of a white image of 4 x 3 pixels.
static Image<float> frameOf(const std::vector<float> &taps, s32 side)
{
    Image<float> white(ImageSize{4, 3});
    white.fill([](int, int, int) { return 1; });
    const BlurKernel kernel{taps.data(), side, 1e-6f};
    Image<float> frame(kernel.frameOf({4, 3}));
    makeFrame({{white.first, white.step}, 1}, {4, 3}, kernel, {{frame.first, frame.step}, 1});
    return frame;
}

TEST(Deconvolution, makesFramesThatFadeOut)
{
    const Image<float> frame = frameOf(std::vector<float>(25, 1 / 25.f), 5);
    const float ninths[7][8] = {{1, 2, 3, 3, 3, 3, 2, 1}, {2, 4, 6, 6, 6, 6, 4, 2}, {3, 6, 9, 9, 9, 9, 6, 3},
                                {3, 6, 9, 9, 9, 9, 6, 3}, {3, 6, 9, 9, 9, 9, 6, 3}, {2, 4, 6, 6, 6, 6, 4, 2},
                                {1, 2, 3, 3, 3, 3, 2, 1}};
    for (int y = 0; y < 7; ++y)
        for (int x = 0; x < 8; ++x) {
            // 13 - x swaps the last two columns, so row 0 has 1/9 at x = 6 and 2/9 at x = 7.
            const bool corner = y < 2 && x > 5; // grows brighter further out
            EXPECT_NEAR(frame(x, y), (corner ? ninths[y][13 - x] : ninths[y][x]) / 9, 1e-6) << x << ", " << y;
        }
}

TEST(Deconvolution, weighsMarginsWithTheirPartOfTheKernel)
{
    const Image<float> frame = frameOf({1, 2, 4, 8}, 2); // reaches a row up and a column left
    // The divisors are sums of taps: 15 for all, 10 = 2 + 8 for the right column and 5 = 1 + 4 for
    // the left. The last value, 1.6, is brighter than the white image.
    const float top[] = {8 / 15.f, 4 / 10.f, 12 / 15.f, 12 / 15.f, 8 / 5.f};
    for (int x = 0; x < 5; ++x) EXPECT_FLOAT_EQ(frame(x, 0), top[x]);
    for (int y = 1; y < 4; ++y) EXPECT_FLOAT_EQ(frame(0, y), 2 / 3.f);
}
