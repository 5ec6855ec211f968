/*
 * Checks the Bartlett window in two forms, a product of two triangles and a cone that falls with
 * the distance from the centre. The weights are compared with formulas and with a few exact
 * values, then the pixel versions are compared with the float weights. The last test fixes the
 * order of refusals.
 */
#include "filter/windows.h"

using namespace test;

TEST(WinBartlett, isATriangle)
{
    for (ImageSize size : {ImageSize{3, 3}, {4, 5}, {17, 40}, {100, 9}}) {
        // Rises from 0 at either end to the middle: five points give 0, 0.5, 1, 0.5, 0, and four
        // give 0, 2/3, 2/3, 0.
        const auto line = [](int i, int n) { return 2. * std::min(i, n - 1 - i) / (n - 1); };
        checkWeights(axoiWinBartlettSep_32f_C1IR, size,
                     [&](int x, int y) { return line(x, size.width) * line(y, size.height); });
        checkWeights(axoiWinBartlett_32f_C1IR, size, [&](int x, int y) {
            // On the middle row or column of an odd size, the cone must follow the plain triangle.
            if (size.height % 2 && y == size.height / 2) return line(x, size.width);
            if (size.width % 2 && x == size.width / 2) return line(y, size.height);
            return 1 - radius(size, x, y);
        });
    }
}

TEST(WinBartlett, isKnownToTheBit)
{
    const Image<float> weights = weightsOf(axoiWinBartlett_32f_C1IR, {6, 4});
    // These fit a centre at half the size: at (1, 1) the distance is sqrt((2/3)² + (1/2)²) = 5/6,
    // which leaves 1/6. The right half mirrors the left, and a distance over 1 gives 0.
    const float row[] = {0, 0.16666663f, 0.3990748f, 0.3990748f, 0.16666663f, 0};
    for (int x = 0; x < 6; ++x) EXPECT_EQ(weights(x, 1), row[x]);
    // Here the distance is sqrt(0.6² + 0.8²) = 1, so the weight must be exactly 0.
    EXPECT_EQ(weightsOf(axoiWinBartlett_32f_C1IR, {10, 10})(2, 1), 0); // on the ellipse
}

TEST(WinBartlett, weighsPixels)
{
#define CHECK(T, type)                                                                                             \
    checkPixels<T>(axoiWinBartlettSep_##type##_C1R, axoiWinBartlettSep_##type##_C1IR, axoiWinBartlettSep_32f_C1IR, \
                   true);                                                                                          \
    checkPixels<T>(axoiWinBartlett_##type##_C1R, axoiWinBartlett_##type##_C1IR, axoiWinBartlett_32f_C1IR, false);
    CHECK(u8, 8u)
    CHECK(u16, 16u)
    CHECK(float, 32f)
#undef CHECK
}

TEST(WinBartlett, refusesBadArguments)
{
    s32 bytes = 7;
    EXPECT_EQ(axoiWinBartlettGetBufferSize(ElementType8u, {3, 3}, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiWinBartlettGetBufferSize(ElementType16s, {3, 2}, &bytes), StatusBadSize);
    EXPECT_EQ(axoiWinBartlettSepGetBufferSize(ElementType16s, {3, 3}, &bytes), StatusBadElementType);
    EXPECT_EQ(axoiWinBartlettSepGetBufferSize(ElementType8u, {0x7FFFFFFF, 3}, &bytes), StatusSizeOverflow);
    // None of the four refused queries may have touched the output.
    EXPECT_EQ(bytes, 7);
    EXPECT_EQ(axoiWinBartlettSepGetBufferSize(ElementType8u, {3, 5}, &bytes), StatusOk);
    EXPECT_EQ(bytes, 16 + 32 + 64);

    u8 image[9]{}, buffer[96];
    // The null buffer is reported before the size, and the size before the step of 0.
    EXPECT_EQ(axoiWinBartlett_8u_C1R(image, 0, image, 3, {2, 3}, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiWinBartlett_8u_C1R(image, 0, image, 3, {2, 3}, buffer), StatusBadSize);
    EXPECT_EQ(axoiWinBartlett_8u_C1R(image, 3, image, 0, {3, 3}, buffer), StatusBadStep);
    EXPECT_EQ(axoiWinBartlett_8u_C1IR(image, 0, {3, 3}, buffer), StatusBadStep);
}
