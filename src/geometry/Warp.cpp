#include "geometry/Warp.h"

namespace own {

WarpRule::WarpRule(const WarpSpec &spec) : reach(Inner), fills(warpBorderKind(spec.border) == BorderConstant)
{
    const BorderMode kind = warpBorderKind(spec.border);
    const bool inMemory = (spec.border & BorderAllInMemory) == BorderAllInMemory,
               cubic = spec.interpolation == InterpolationCubic, scales = spec.scales && !cubic;
    if (fills ? scales || !inMemory : cubic && kind == BorderTransparent) reach = Outer;
    else if (scales ? spec.border == BorderReplicate : !inMemory && kind == BorderReplicate) reach = All;
    fills &= !spec.finite;
}

bool copyShifted(const WarpTile &tile, int pixel)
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

void smoothEdges(const WarpTile &tile, int pixel, BlendPixel blend)
{
    const WarpSpec &spec = tile.spec;
    const auto covered = [&](const Point &p) {
        const Span span = spec.span(spec.outer.spans ? spec.outer : spec.inner, s32(p[1]));
        return p[0] >= span.first && p[0] <= span.last;
    };
    const Polygon sides = Polygon(spec.quad).clipped(
        {double(tile.x.first), double(tile.y.first), double(tile.x.last), double(tile.y.last)});
    if (sides.count < 3) return;
    // Where two sides meet, a pixel that the one before has blended at an end is left alone.
    Point first{-1000, -1000}, last = first;
    for (int k = 0; k < sides.count; ++k) {
        const Point from = sides.corner[k], to = sides.next(k);
        const double dx = to[0] - from[0], dy = to[1] - from[1];
        if (std::abs(dx) <= 1e-10 || std::abs(dy) <= 1e-10) continue;
        const Point firstBefore = first, lastBefore = last;
        const bool steep = std::abs(dy) > std::abs(dx);
        const int along = steep, across = !steep;
        const double length = steep ? dy : dx, slope = (steep ? dx : dy) / length;
        const bool insideBelow = (spec.clockwise == (length > 0)) == steep;
        const Span limits = steep ? tile.x : tile.y;
        const s32 begin = s32(std::ceil(std::min(from[along], to[along]))),
                  end = s32(std::floor(std::max(from[along], to[along])));
        for (s32 i = begin; i <= end; ++i) {
            const double crossing = std::fma(i - from[along], slope, from[across]), below = std::floor(crossing),
                         above = std::ceil(crossing);
            if (below == above || below < limits.first || above > limits.last) continue;
            Point inside, target;
            inside[along] = target[along] = i;
            inside[across] = insideBelow ? below : above, target[across] = insideBelow ? above : below;
            if (!covered(inside) || covered(target)) continue;
            if (i == begin) first = target;
            if (i == end) last = target;
            if ((i == begin || i == end) && (target == firstBefore || target == lastBefore)) continue;
            blend(tile.at(s32(target[0]), s32(target[1]), pixel), tile.at(s32(inside[0]), s32(inside[1]), pixel),
                  std::abs(crossing - target[across]), std::abs(crossing - inside[across]));
        }
    }
}

} // namespace own
