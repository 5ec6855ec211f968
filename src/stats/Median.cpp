#include "axoi/stats.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/walk.h"

using namespace own;

static Status medianOfPlanes(const u8 *const *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    if (Status bad = notNull(src[0], src[1], src[2])) return bad;
    const auto plane = [&](int i) { return Rows{src[i], srcStep}; };
    const auto middle = [](int, auto a, auto b, auto c) { return max(min(a, b), min(max(a, b), c)); };
    map<C1>(size, middle, Rows{dst, dstStep}, plane(0), plane(1), plane(2));
    return StatusOk;
}

AXOI_EXPORT(axoiMedian_8u_P3C1R, medianOfPlanes)
