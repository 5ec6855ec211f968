/*
 * Compares the filter on doubles with a direct sum of products in which the kernel is turned by
 * half a circle. Random sizes, anchors and steps are tried, with the source pointer moved so that
 * the windows stay inside the image. Two tables then fix the order of refusals and the buffer
 * sizes.
 */
#include <axoi/filter.h>

#include <cmath>

#include "support/bordered.h"

using namespace test;

TEST(Filter, laysTheTurnedKernelOnTheImage)
{
    for (int i = 0; i < 300 && !HasFailure(); ++i) {
        const ImageSize size = {randomUpTo(i % 2 ? 5 : 40), randomUpTo(9)}, kernel = {randomUpTo(6), randomUpTo(6)};
        // The anchor may be negative or lie beyond the kernel; it only shifts the place the source
        // pointer must name.
        const ImagePoint anchor = {randomUpTo(9) - 3, randomUpTo(9) - 3};
        // Just large enough for all windows: a result of n pixels under a kernel of k needs n + k
        // - 1.
        const Image<double> src(Shape{{size.width + kernel.width - 1, size.height + kernel.height - 1}, 0, i % 3 == 0}),
            taps(kernel);
        Image<double> dst(Shape{size, i % 3, i % 5 == 0});
        // The last column and row of the first window lie `anchor` after the source's pixel.
        const double *first = src.first + (kernel.height - 1 - anchor.y) * (src.step / 8) + kernel.width - 1 - anchor.x;
        // Up to 7 surplus bytes vanish when the step is divided by 8. The next call writes this
        // row again, so only the status and the memory touched matter here.
        ASSERT_EQ(call(axoiFilter_64f_C1R, first, src.step + i % 8, dst.first, dst.step, {size.width, 1}, taps.first,
                       kernel, anchor, nullptr),
                  StatusOk); // steps count whole doubles
        ASSERT_EQ(
            call(axoiFilter_64f_C1R, first, src.step, dst.first, dst.step, size, taps.first, kernel, anchor, nullptr),
            StatusOk);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) {
                double sum = 0, magnitude = 0;
                for (int v = 0; v < kernel.height; ++v)
                    for (int u = 0; u < kernel.width; ++u) {
                        // Tap (0, 0) meets the last pixel of the window: under a kernel 3 wide, u
                        // = 0 takes x + 2 and u = 2 takes x.
                        const double product = taps(u, v) * src(x + kernel.width - 1 - u, y + kernel.height - 1 - v);
                        sum += product, magnitude += std::abs(product);
                    }
                // The bound grows with the sum of magnitudes, since products that cancel leave a
                // small sum with the rounding error of the large terms.
                EXPECT_NEAR(dst(x, y), sum, magnitude * 0x1p-47);
            }
    }
}

TEST(Filter, refusesBadArgumentsInOrder)
{
    double src[25] = {}, dst[9], tap = 1;
    // Where a case has several faults, the first one checked is expected. Three doubles take 24
    // bytes, so 23 is too short in either step.
    const struct {
        double *src;
        s32 srcStep, dstStep;
        ImageSize size, kernel;
        Status status;
    } cases[] = {
        {nullptr, 0, 0, {0, 1}, {1, 1}, StatusNullPointer}, {src, 0, 0, {3, 0}, {1, 1}, StatusBadSize},
        {src, 0, 0, {3, 3}, {0, 1}, StatusBadSize},         {src, 23, 24, {3, 3}, {1, 1}, StatusBadStep},
        {src, 24, 23, {3, 3}, {1, 1}, StatusBadStep},       {src, 24, 24, {3, 3}, {1, 1}, StatusOk},
    };
    for (const auto &c : cases)
        EXPECT_EQ(axoiFilter_64f_C1R(c.src, c.srcStep, dst, c.dstStep, c.size, &tap, c.kernel, {0, 0}, nullptr),
                  c.status);
}

TEST(FilterGetBufSize, givesTheSizeOrSaysWhyNot)
{
    // Only the kernel one column wide asks for a buffer, and at width 16 but not at 15. The -1
    // stands for an output left untouched by a refusal.
    const struct {
        ImageSize kernel;
        s32 width;
        Status status;
        s32 bytes;
    } cases[] = {
        {{1, 5}, 16, StatusOk, 160},     {{1, 5}, 15, StatusOk, 0},      {{3, 5}, 16, StatusOk, 0},
        {{0, 5}, 16, StatusBadSize, -1}, {{1, 5}, 0, StatusBadSize, -1}, {{1, 1 << 30}, 16, StatusSizeOverflow, -1},
    };
    for (const auto &c : cases) {
        s32 bytes = -1;
        EXPECT_EQ(axoiFilterGetBufSize_64f_C1R(c.kernel, c.width, &bytes), c.status);
        EXPECT_EQ(bytes, c.bytes);
    }
    EXPECT_EQ(axoiFilterGetBufSize_64f_C1R({0, 0}, 0, nullptr), StatusNullPointer);
}
