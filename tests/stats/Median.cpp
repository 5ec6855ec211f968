/*
 * Checks a per-pixel median of three separate planes against the middle of three sorted values,
 * then the order in which faults are reported.
 */
#include <axoi/stats.h>

#include "support/image.h"

using namespace test;

TEST(Median, isTheMiddleOfThreePlanes)
{
    sweep([](Shape shape) {
        const Image<u8> a(shape), b(shape), c(shape);
        Image<u8> dst(shape);
        const auto expected = dst.with([&](int x, int y, int) {
            u8 all[] = {a(x, y), b(x, y), c(x, y)};
            std::sort(all, all + 3);
            return all[1];
        });
        const u8 *const planes[] = {a.first, b.first, c.first};
        EXPECT_EQ(call(axoiMedian_8u_P3C1R, planes, a.step, dst.first, dst.step, shape.size), StatusOk);
        EXPECT_TRUE(same(dst, expected));
    });
}

TEST(Median, checksThePlanesLast)
{
    u8 pixel = 1;
    const u8 *const planes[] = {&pixel, &pixel, nullptr};
    // The empty size is reported only once the array of planes is there, and the null third plane
    // only once the size is valid.
    EXPECT_EQ(axoiMedian_8u_P3C1R(nullptr, 1, &pixel, 1, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiMedian_8u_P3C1R(planes, 1, &pixel, 1, {0, 1}), StatusBadSize);
    EXPECT_EQ(axoiMedian_8u_P3C1R(planes, 1, &pixel, 1, {1, 1}), StatusNullPointer);
}
