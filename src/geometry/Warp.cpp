#include "geometry/Warp.h"
#include "core/export.h"
#include "core/scratch.h"

using namespace own;

void WarpSpec::add(const WarpCover &cover)
{
    const auto addRows = [&](WarpRows &rows, const Coverage &covered) {
        rows = {covered.first, covered.last, end};
        if (!covered.any()) return;
        covered.write((Span *)((char *)this + end));
        end += u32(covered.rows() * sizeof(Span));
    };
    addRows(inner, cover.inner);
    if (cover.hasOuter) addRows(outer, cover.outer);
    std::copy_n(cover.backward.data(), 9, coeffs);
    quad = mapCorners(cover.forward.data(), boxOf(srcRoi), transform ? mapPerspective : mapAffine);
    clockwise = runsClockwise(quad);
}

WarpRule::WarpRule(const WarpSpec &spec) : reach(Inner), fills(warpBorderKind(spec.border) == BorderConstant)
{
    const BorderMode kind = warpBorderKind(spec.border);
    const bool inMemory = (spec.border & BorderAllInMemory) == BorderAllInMemory,
               cubic = spec.interpolation == InterpolationCubic, scales = spec.scales && !cubic;
    if (fills ? scales || !inMemory : cubic && !inMemory && kind == BorderTransparent) reach = Outer;
    else if (scales ? spec.border == BorderReplicate : !inMemory && kind == BorderReplicate) reach = All;
    warns = reach == Inner || (reach == Outer && !fills);
    fills &= !spec.finite;
}

bool own::copyShifted(const WarpTile &tile, int pixel)
{
    const WarpSpec &spec = tile.spec;
    const s32 right = spec.shift[0], down = spec.shift[1], end = tile.x.last + 1;
    const bool repeats = spec.border == BorderReplicate, fills = spec.border == BorderConstant;
    const auto fill = [&](s32 x, s32 end, s32 y, const void *value) {
        for (; (repeats || fills) && x < end; ++x) std::memcpy(tile.at(x, y, pixel), value, std::size_t(pixel));
    };
    bool any = repeats || fills;
    for (s32 y = tile.y.first; y <= tile.y.last; ++y) {
        const s32 above = std::clamp(y - down, 0, spec.src.height - 1);
        const char *const row = tile.source.rows(above), *const last = row + ptrdiff_t{spec.src.width - 1} * pixel;
        const bool inside = repeats || above == y - down;
        const s32 begin = inside ? std::clamp(right, tile.x.first, end) : end,
                  behind = std::clamp(right + spec.src.width, begin, end);
        fill(tile.x.first, begin, y, repeats ? row : tile.source.constant);
        if (begin < behind)
            std::memcpy(tile.at(begin, y, pixel), row + (ptrdiff_t{begin} - right) * pixel,
                        std::size_t(behind - begin) * std::size_t(pixel));
        fill(behind, end, y, repeats ? last : tile.source.constant);
        any |= begin < behind;
    }
    return any;
}

void own::smoothEdges(const WarpTile &tile, int pixel, BlendPixel blend)
{
    const WarpSpec &spec = tile.spec;
    const auto covered = [&](const Point &p) {
        const Span span = spec.span(spec.outer.spans ? spec.outer : spec.inner, s32(p[1]));
        return p[0] >= span.first && p[0] <= span.last;
    };
    // Where two sides meet, a pixel that the one before has blended at an end is left alone.
    Point first{-1000, -1000}, last = first, firstBefore = first, lastBefore = first;
    int side = -1;
    visitCrossings(spec.quad, spec.clockwise, tile.x, tile.y, 1e-10, [&](const Crossing &c) {
        if (c.side != side) side = c.side, firstBefore = first, lastBefore = last;
        if (!covered(c.inside) || covered(c.target)) return;
        if (c.begins) first = c.target;
        if (c.ends) last = c.target;
        if ((c.begins || c.ends) && (c.target == firstBefore || c.target == lastBefore)) return;
        blend(tile.at(s32(c.target[0]), s32(c.target[1]), pixel), tile.at(s32(c.inside[0]), s32(c.inside[1]), pixel),
              c.weight, c.insideWeight);
    });
}

namespace {

s64 bufferSize(const WarpSpec &spec, ImageSize tile)
{
    const auto up = [](s64 n) { return roundedUp(n, 32); };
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
    if (Status bad = giveSize(bufferSize(spec, tile), size)) return bad;
    return failIf(tile.width > spec.dst.width || tile.height > spec.dst.height, WarningTileClipped);
}

ImageRect infinite() { return infiniteRect; }

} // namespace

AXOI_EXPORT_L(axoiWarpGetBufferSize, getBufferSize<isLong>)
AXOI_EXPORT(axoiWarpGetRectInfinite, infinite)
