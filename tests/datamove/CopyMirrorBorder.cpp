/*
 * Checks borders that continue an image by reflection about its outermost pixels, without
 * repeating those.
 */
#include "datamove/borders.h"

using namespace test;

// For n = 3, t = 5 gives -1 and then 1, which is why this loops. With n = 1 it would swing between
// 1 and -1 forever, so that case gives 0.
static int mirrored(int t, int n)
{
    while (n > 1 && (t < 0 || t >= n)) t = t < 0 ? -t : 2 * (n - 1) - t;
    return n > 1 ? t : 0;
}

#define CHECK(type, layout, ...) \
    CHECK_BORDER(checkExtension, axoiCopyMirrorBorder_##type##_##layout, __VA_ARGS__, mirrored)

TEST(CopyMirrorBorder, reflectsTheRegionWithoutItsEdge)
{
    EACH_TYPE(CHECK, C1, 1, 1);
    EACH_TYPE(CHECK, C3, 3, 3);
    EACH_TYPE(CHECK, C4, 4, 4);
}
