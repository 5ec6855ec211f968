#include "geometry/Warp.h"

using namespace own;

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
    const s32 right = spec.shift[0], down = spec.shift[1];
    const Span columns = common({right, right + spec.src.width - 1}, tile.x),
               rows = common({down, down + spec.src.height - 1}, tile.y);
    const bool repeats = spec.border == BorderReplicate, fills = spec.border == BorderConstant;
    const auto fill = [&](s32 x, s32 end, s32 y, const char *value) {
        for (; x < end; ++x) std::memcpy(tile.at(x, y, pixel), value, std::size_t(pixel));
    };
    for (s32 y = tile.y.first; y <= tile.y.last; ++y) {
        const bool inside = y >= rows.first && y <= rows.last;
        if (!repeats && (!inside || columns.empty())) {
            if (fills) fill(tile.x.first, tile.x.last + 1, y, (const char *)tile.source.constant);
            continue;
        }
        const char *const row = tile.source.rows(std::clamp(y - down, 0, spec.src.height - 1));
        const char *const end = row + ptrdiff_t{spec.src.width - 1} * pixel;
        const s32 first = std::clamp(right, tile.x.first, tile.x.last + 1),
                  last = std::clamp(right + spec.src.width, first, tile.x.last + 1);
        if (repeats || fills) {
            fill(tile.x.first, first, y, repeats ? row : (const char *)tile.source.constant);
            fill(last, tile.x.last + 1, y, repeats ? end : (const char *)tile.source.constant);
        }
        if (first < last)
            std::memcpy(tile.at(first, y, pixel), row + (ptrdiff_t{first} - right) * pixel,
                        std::size_t(last - first) * std::size_t(pixel));
    }
    return repeats || fills || (!columns.empty() && !rows.empty());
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
