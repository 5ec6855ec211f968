/*
 * Checks borders that repeat the nearest pixel or voxel of the region. The coordinate rule is a
 * plain clamp, handed to the shared checkers for images and volumes. Separate tests cover the case
 * where source and destination are the same pointer, and the order in which faults are answered.
 */
#include "datamove/borders.h"

using namespace test;

// For n = 3, -2 gives 0 and 5 gives 2. n must be at least 1, as std::clamp needs a lower bound
// that isn't above the upper one.
static int nearest(int t, int n) { return std::clamp(t, 0, n - 1); }

#define CHECK(type, layout, ...) \
    CHECK_BORDER(checkExtension, axoiCopyReplicateBorder_##type##_##layout, __VA_ARGS__, nearest)

TEST(CopyReplicateBorder, repeatsTheNearestPixel)
{
    EACH_TYPE(CHECK, C1, 1, 1);
    EACH_TYPE(CHECK, C3, 3, 3);
    EACH_TYPE(CHECK, C4, 4, 4);
    EACH_TYPE(CHECK, AC4, 4, 3);
}

// Where the two images are one, the region lies in its place, and its own step doesn't count.
TEST(CopyReplicateBorder, worksInPlaceOnOneImage)
{
    u8 x[9] = {0, 0, 0, 0, 7, 0, 0, 0, 0};
    // x + 4 is the centre of the 3 by 3 image. The destination pointer thus marks the region, one
    // row down and one column in, and not the corner of the image.
    EXPECT_EQ(axoiCopyReplicateBorder_8u_C1R(x + 4, 0, {1, 1}, x + 4, 3, {3, 3}, 1, 1), StatusOk);
    for (u8 value : x) EXPECT_EQ(value, 7);
    // Two null pointers are equal as well, yet they are refused and not taken for one image.
    EXPECT_EQ(axoiCopyReplicateBorder_8u_C1R(nullptr, 0, {1, 1}, nullptr, 3, {3, 3}, 1, 1), StatusNullPointer);
}

TEST(CopyReplicateBorder, reportsTheFirstFault)
{
    u8 x[9] = {}, y[9] = {};
    // Pointers are checked before steps, and steps before sizes. The region must fit behind its
    // offset: 2 + 1 = 3 is accepted, 3 + 1 is not. In the row with 2147483647 twice, a 32-bit sum
    // would wrap to -2 and seem to fit, so the check must not rely on such a sum.
    const struct {
        const u8 *src;
        s32 srcStep, dstStep;
        ImageSize srcSize, dstSize;
        s32 top, left;
        Status expected;
    } cases[] = {
        {nullptr, 0, 0, {0, 1}, {3, 3}, 1, 1, StatusNullPointer},
        {x, 0, 3, {0, 1}, {3, 3}, 1, 1, StatusBadStep},
        {x, 1, -3, {1, 1}, {3, 3}, 1, 1, StatusBadStep},
        {x, 1, 3, {0, 1}, {3, 3}, 1, 1, StatusBadSize},
        {x, 1, 3, {1, 1}, {3, 3}, -1, 1, StatusBadSize},
        {x, 1, 3, {1, 1}, {3, 3}, 1, 3, StatusBadSize},
        {x, 1, 3, {1, 1}, {3, 3}, 3, 1, StatusBadSize},
        {x, 1, 3, {2147483647, 1}, {3, 3}, 1, 2147483647, StatusBadSize},
        {x, 1, 3, {1, 1}, {3, 3}, 2, 2, StatusOk},
    };
    for (const auto &c : cases)
        EXPECT_EQ(axoiCopyReplicateBorder_8u_C1R(c.src, c.srcStep, c.srcSize, y, c.dstStep, c.dstSize, c.top, c.left),
                  c.expected);
    // The order is the same in place: the null pointer is answered before the step of 0, and that
    // before the width of 0.
    EXPECT_EQ(axoiCopyReplicateBorder_8u_C1IR(nullptr, 0, {1, 1}, {3, 3}, 1, 1), StatusNullPointer);
    EXPECT_EQ(axoiCopyReplicateBorder_8u_C1IR(x, 0, {0, 1}, {3, 3}, 1, 1), StatusBadStep);
    EXPECT_EQ(axoiCopyReplicateBorder_8u_C1IR(x, 3, {1, 1}, {3, 3}, 1, 3), StatusBadSize);
}

TEST(CopyReplicateBorder, repeatsTheNearestVoxel)
{
    const auto check = []<class T>(
                           Status (*copy)(const T *, s32, s32, VolumeSize, T *, s32, s32, VolumeSize, s32, s32, s32)) {
        // The unnamed last parameter takes the border value that the checker passes along; these
        // functions have no use for it.
        checkVolume<T>(nearest, [=](auto src, auto srcPlaneStep, auto srcStep, auto srcSize, auto dst,
                                    auto dstPlaneStep, auto dstStep, auto dstSize, int top, int left, int front, auto) {
            return call(copy, src, srcPlaneStep, srcStep, srcSize, dst, dstPlaneStep, dstStep, dstSize, top, left,
                        front);
        });
    };
    check(axorCopyReplicateBorder_8u_C1V);
    check(axorCopyReplicateBorder_16s_C1V);
    check(axorCopyReplicateBorder_16s_C1V_L);
    check(axorCopyReplicateBorder_16u_C1V);
    check(axorCopyReplicateBorder_32f_C1V);
    check(axorCopyReplicateBorder_32f_C1V_L);
    check(axorCopyReplicateBorder_64f_C1V);
}
