/*
 * Checks the Otsu threshold against a direct search over all 256 levels, then the order in which
 * bad arguments are reported. The search works on a histogram of the same pixels that the function
 * gets, so the two levels must agree exactly, ties included.
 */
#include "axoi/compare.h"
#include "support/image.h"

using namespace test;

TEST(ComputeThreshold, partsTwoClasses)
{
    sweep([](Shape shape) {
        Image<u8> image(shape);
        // Odd x + y gives 200 to 202 and even gives 40 to 44, so the pixels form two clusters with
        // a wide empty gap.
        image.fill([&](int x, int y, int) { return (x + y) % 2 ? 200 + x % 3 : 40 + x % 5; });
        // The level with the greatest variance between what is at most that and what is above.
        const double n = double(shape.size.width) * shape.size.height;
        double count[256] = {}, greatest = 0;
        for (int y = 0; y < shape.size.height; ++y)
            for (int x = 0; x < shape.size.width; ++x) ++count[image(x, y)];
        int expected = 0;
        for (int t = 0; t < 256; ++t) {
            double below = 0, sumBelow = 0, sum = 0;
            for (int k = 0; k < 256; ++k) {
                sum += k * count[k];
                if (k <= t) below += count[k], sumBelow += k * count[k];
            }
            // A side without pixels has no mean, and the next line would divide by zero.
            if (below == 0 || below == n) continue;
            const double apart = sumBelow / below - (sum - sumBelow) / (n - below);
            const double variance = below * (n - below) * apart * apart;
            // Levels in the gap split the pixels alike and tie; the margin keeps rounding noise
            // from replacing the lowest of them.
            if (variance > greatest * (1 + 1e-9)) greatest = variance, expected = t;
        }
        u8 threshold = 77;
        EXPECT_EQ(call(axoiComputeThreshold_Otsu_8u_C1R, image.first, image.step, shape.size, &threshold), 0);
        EXPECT_EQ(threshold, expected);
    });
}

TEST(ComputeThreshold, checksArgumentsInOrder)
{
    u8 image[4] = {5, 5, 5, 5}, threshold = 7;
    EXPECT_EQ(axoiComputeThreshold_Otsu_8u_C1R(image, 0, {0, 1}, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiComputeThreshold_Otsu_8u_C1R(image, 0, {0, 1}, &threshold), StatusBadSize);
    EXPECT_EQ(axoiComputeThreshold_Otsu_8u_C1R(image, 3, {4, 1}, &threshold), StatusBadStep);
    EXPECT_EQ(axoiComputeThreshold_Otsu_8u_C1R(image, 4, {4, 1}, &threshold), StatusOk);
    // One single level can't be split, so the result is 0 and the 7 is overwritten.
    EXPECT_EQ(threshold, 0);
}
