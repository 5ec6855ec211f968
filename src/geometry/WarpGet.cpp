#include "core/export.h"
#include "geometry/WarpSpec.h"

using namespace own;

namespace {

s64 bufferSize(const WarpSpec &spec, ImageSize tile)
{
    const auto up = [](s64 n) { return (n + 31) / 32 * 32; };
    if (spec.transform == QuadTransformPerspective) return 16 * up(s64{8} * std::min(spec.dst.width, tile.width)) + 256;
    if (!spec.scales) return 128;
    const s64 rows = spec.interpolation == InterpolationCubic ? 4 : 2, element = spec.type == ElementType64f ? 8 : 4;
    return up(s64{4} * tile.width) + up(s64{4} * tile.height) + rows * up(element * spec.channels * tile.width) + 128;
}

/// Refuses the specifications of the other names.
template <bool isLong>
Status getBufferSize(const WarpSpec *block, ImageSize tile, s32 *size)
{
    if (Status bad = notNull(size, block)) return bad;
    const WarpSpec &spec = *warpSpecIn(block);
    if (spec.tag == warpTag(!isLong) || spec.tag == (isLong ? WarpTagPerspective : WarpTagPerspectiveLong))
        return StatusSpecMismatch;
    if (tile.width < 0 || tile.height < 0) return StatusBadSize;
    if (!tile.width || !tile.height) {
        *size = 0;
        return WarningNothingToDo;
    }
    if (!spec.type) return StatusSpecMismatch; // of an Init that failed
    const s64 bytes = bufferSize(spec, tile);
    if (bytes >= 0x7FFFFFFF) return StatusSizeOverflow;
    *size = s32(bytes);
    return failIf(tile.width > spec.dst.width || tile.height > spec.dst.height, WarningTileClipped);
}

ImageRect infinite() { return infiniteRect; }

} // namespace

AXOI_EXPORT_L(axoiWarpGetBufferSize, getBufferSize<isLong>)
AXOI_EXPORT(axoiWarpGetRectInfinite, infinite)
