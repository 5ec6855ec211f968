/*
 * Holds the Hamming windows against the cosine they are made of, against three exact weights and
 * against the buffer sizes of the Bartlett windows. The helpers run a window over an image of
 * ones, so that what comes back is the weights themselves. The other pixel types are then compared
 * with the float weights, so the last test rests on the first.
 */
#include "filter/windows.h"

#include "core/control.h"

using namespace test;

constexpr double pi = 3.14159265358979323846;

TEST(WinHamming, isACosine)
{
    for (ImageSize size : {ImageSize{3, 3}, {4, 5}, {17, 40}, {100, 9}, {3000, 3}}) {
        const auto line = [](int i, int n) { return 0.54 - 0.46 * std::cos(2 * pi * i / (n - 1)); };
        checkWeights(axoiWinHammingSep_32f_C1IR, size,
                     [&](int x, int y) { return line(x, size.width) * line(y, size.height); });
        checkWeights(axoiWinHamming_32f_C1IR, size, [&](int x, int y) {
            // With an odd size the middle row or column follows the one-dimensional cosine instead
            // of the radius.
            if (size.height % 2 && y == size.height / 2) return line(x, size.width);
            if (size.width % 2 && x == size.width / 2) return line(y, size.height);
            return 0.54 + 0.46 * std::cos(pi * radius(size, x, y));
        });
    }
}

TEST(WinHamming, isKnownToTheBitInEveryRoundingMode)
{
    for (u32 mode : {RoundNearest, RoundDown, RoundUp, RoundTruncate}) {
        const FloatControl control(RoundingBits, mode);
        const Image<float> weights = weightsOf(axoiWinHamming_32f_C1IR, {8, 8});
        // Pixel (1, 1) of 8x8 lies (4 - 1) / 4 = 0.75 from the middle both ways. That is beyond
        // the ellipse, so its radius is cut to 1 and its weight is 0.54 - 0.46 = 0.08.
        EXPECT_EQ(weights(1, 1), 0.08000004f);
        EXPECT_EQ(weights(3, 4), 0.74424726f);
        EXPECT_EQ(weightsOf(axoiWinHamming_32f_C1IR, {5, 5})(1, 3), 0.13110706f);
    }
}

TEST(WinHamming, needsTheBuffersOfBartlett)
{
    for (ImageSize size : {ImageSize{3, 5}, {40, 17}}) {
        s32 bytes[4];
        EXPECT_EQ(axoiWinHammingGetBufferSize(ElementType16u, size, bytes), StatusOk);
        EXPECT_EQ(axoiWinBartlettGetBufferSize(ElementType16u, size, bytes + 1), StatusOk);
        EXPECT_EQ(axoiWinHammingSepGetBufferSize(ElementType8u, size, bytes + 2), StatusOk);
        EXPECT_EQ(axoiWinBartlettSepGetBufferSize(ElementType8u, size, bytes + 3), StatusOk);
        // WindowBuffer asks the Bartlett query whichever window it serves, which works only while
        // these sizes agree.
        EXPECT_TRUE(bytes[0] == bytes[1] && bytes[2] == bytes[3]);
    }
}

TEST(WinHamming, weighsPixels)
{
#define CHECK(T, type)                                                                                                 \
    checkPixels<T>(axoiWinHammingSep_##type##_C1R, axoiWinHammingSep_##type##_C1IR, axoiWinHammingSep_32f_C1IR, true); \
    checkPixels<T>(axoiWinHamming_##type##_C1R, axoiWinHamming_##type##_C1IR, axoiWinHamming_32f_C1IR, false);
    CHECK(u8, 8u)
    CHECK(u16, 16u)
    CHECK(float, 32f)
#undef CHECK
}
