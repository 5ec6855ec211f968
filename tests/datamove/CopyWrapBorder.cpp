#include "datamove/borders.h"

using namespace test;

static int wrapped(int t, int n)
{
    while (t < 0) t += n;
    return t % n;
}

TEST(CopyWrapBorder, repeatsTheRegion)
{
    checkExtension(1, 1, wrapped, axoiCopyWrapBorder_32s_C1R, axoiCopyWrapBorder_32s_C1IR);
    checkExtension(1, 1, wrapped, axoiCopyWrapBorder_32f_C1R, axoiCopyWrapBorder_32f_C1IR);
    checkExtension(1, 1, wrapped, axoiCopyWrapBorder_32f_C1R_L, axoiCopyWrapBorder_32f_C1IR_L);
}

// Unlike the other borders, it looks at its arguments before it sees that the two images are one.
TEST(CopyWrapBorder, checksBeforeItWorksInPlace)
{
    s32 x[9] = {0, 0, 0, 0, 7, 0, 0, 0, 0};
    EXPECT_EQ(axoiCopyWrapBorder_32s_C1R(x + 4, 0, {1, 1}, x + 4, 12, {3, 3}, 1, 1), StatusBadStep);
    EXPECT_EQ(x[0], 0);
    EXPECT_EQ(axoiCopyWrapBorder_32s_C1R(x + 4, 1, {1, 1}, x + 4, 12, {3, 3}, 1, 1), StatusOk);
    for (s32 value : x) EXPECT_EQ(value, 7);
}
