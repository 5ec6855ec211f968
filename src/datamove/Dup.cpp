/*
 * Repeats each byte of a one-channel image in all 3 or 4 channels of the destination.
 */
#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"
#include "datamove/Rearrange.h"

using namespace own;

template <int Channels>
static Status duplicate(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    // An empty list leaves every index 0, the source's only channel.
    Rearrange<1, Images<Channels>, Images<1>>({}).run(size, {(char *)dst, dstStep}, Rows{(const char *)src, srcStep});
    return StatusOk;
}

AXOI_EXPORT(axoiDup_8u_C1C3R, duplicate<3>)
AXOI_EXPORT(axoiDup_8u_C1C4R, duplicate<4>)
