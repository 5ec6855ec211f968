#include "datamove/borders.h"

using namespace test;

static int mirrored(int t, int n)
{
    while (n > 1 && (t < 0 || t >= n)) t = t < 0 ? -t : 2 * (n - 1) - t;
    return n > 1 ? t : 0;
}

TEST(CopyMirrorBorder, reflectsTheRegionWithoutItsEdge)
{
    FOR_EACH_BORDER(axoiCopyMirrorBorder_, _C1, checkExtension(1, 1, mirrored, copy, extend))
    FOR_EACH_BORDER(axoiCopyMirrorBorder_, _C3, checkExtension(3, 3, mirrored, copy, extend))
    FOR_EACH_BORDER(axoiCopyMirrorBorder_, _C4, checkExtension(4, 4, mirrored, copy, extend))
}
