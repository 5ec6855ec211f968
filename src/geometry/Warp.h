#pragma once

#include <limits>

#include "core/memory.h"
#include "geometry/Sample.h"
#include "geometry/WarpSpec.h"

/// One walk over a destination tile for all warps. A warp brings a map, which gives source positions, and a sampler,
/// which makes pixels of them.
namespace own {

/// A destination tile, and the source of its pixels.
struct WarpTile {
    WarpTile(const WarpSource &source, Rows<char> dst, ImagePoint offset, ImageSize size) :
        spec(source.spec), source(source), dst(dst), x(part(offset.x, size.width, spec.dst.width)),
        y(part(offset.y, size.height, spec.dst.height))
    {
    }
    static constexpr Span part(s32 offset, s32 size, s32 length)
    {
        return {offset, offset + std::min(size, length - offset) - 1};
    }

    /// The part within some columns and rows.
    WarpTile part(Span columns, Span rows, int pixel) const
    {
        WarpTile part = *this;
        part.dst.first = at(columns.first, rows.first, pixel);
        part.x = columns, part.y = rows;
        return part;
    }

    const WarpSpec &spec;
    WarpSource source;
    Rows<char> dst; // the tile's first pixel
    Span x, y;      // its columns and rows in the destination image

    char *at(s32 column, s32 row, int pixel) const
    {
        return dst(ptrdiff_t{row} - y.first) + (ptrdiff_t{column} - x.first) * pixel;
    }
};

/// Which pixels get a value from the source, and which ones the constant.
struct WarpRule {
    explicit WarpRule(const WarpSpec &spec);

    enum { Inner, Outer, All } reach;
    bool fills;
    bool warns; // about a tile that no source pixel reaches
};

/// For a row, maps give a function that finds the positions of pixels x to x + last, and tells whether all others lie
/// between the first and the last of them. They depend on nothing but column and row, so that tiles equal the whole.
template <bool perspective>
struct WarpMap {
    const double *coeffs;

    auto operator()(s32 y) const
    {
        const auto row = [=, c = coeffs](int i) { return all(std::fma(c[i + 1], y, c[i + 2])); };
        return [u = row(0), v = row(3), w = row(6), a = all(coeffs[0]), b = all(coeffs[3]),
                d = all(coeffs[6])](s32 x, int last, Places &places) {
            auto column = Vec<double>{0, 1, 2, 3} + double(x);
            int k = 0;
            do {
                const auto scale = perspective ? 1.0 / fma(column, d, w) : all(1.0);
                store(places.x + k, fma(column, a, u) * scale), store(places.y + k, fma(column, b, v) * scale);
                k += 4, column += 4.0;
            } while (k <= last);
            const auto isBehind = [=](s32 x) { return std::fma(x, d[0], w[0]) < 0; };
            return !perspective || isBehind(x) == isBehind(x + last);
        };
    }
};

/// For warps by whole pixels. False if the source has a part in none of the tile.
bool copyShifted(const WarpTile &tile, int pixel);

/// Copies an image whose neighbours in a row and in a column lie `right` and `down` bytes from each other in the
/// source: turned, mirrored or both.
template <int pixel>
void copyTurned(const char *src, ptrdiff_t right, ptrdiff_t down, Rows<char> dst, ImageSize size)
{
    constexpr ptrdiff_t strip = 32; // columns whose source rows stay in the nearest cache
    for (ptrdiff_t x = 0; x < size.width; x += strip)
        for (ptrdiff_t y = 0, end = std::min<ptrdiff_t>(x + strip, size.width); y < size.height; ++y) {
            const char *from = src + x * right + y * down;
            char *const row = dst(y);
            for (ptrdiff_t i = x; i < end; ++i, from += right) std::memcpy(row + i * pixel, from, pixel);
        }
}

/// Makes a pixel a mean of itself and its neighbour inside the source's image.
using BlendPixel = void (*)(void *pixel, const void *inside, double weight, double insideWeight);
template <class T, int Channels>
void blendPixel(void *pixel, const void *inside, double weight, double insideWeight)
{
    for (int c = 0; c < Channels; ++c) {
        const double a = get((T *)pixel + c), b = get((const T *)inside + c);
        double mean = std::fma(a, weight, insideWeight * b);
        if constexpr (std::is_unsigned_v<T>) mean = std::fma(b, insideWeight, std::fma(a, weight, 0.5));
        else if constexpr (std::is_integral_v<T>) mean += mean > 0 ? 0.5 : -0.5;
        put((T *)pixel + c, T(mean));
    }
}

/// Where a slanted side of a polygon goes between two pixels of a row or column: the one outside, and the one inside.
struct Crossing {
    Point target, inside;
    double weight, insideWeight; // the distances from them
    int side;
    bool begins, ends; // whether it is the side's first or last
};
/// Sides that deviate from a row or column by no more than `straight` have none.
template <class Visit>
void visitCrossings(const Quad &quad, bool clockwise, Span x, Span y, double straight, const Visit &visit)
{
    const Polygon sides = Polygon(quad).clipped({double(x.first), double(y.first), double(x.last), double(y.last)});
    if (sides.count < 3) return;
    for (int k = 0; k < sides.count; ++k) {
        const Point from = sides.corner[k], to = sides.next(k);
        const double dx = to[0] - from[0], dy = to[1] - from[1];
        if (std::abs(dx) <= straight || std::abs(dy) <= straight) continue;
        const bool steep = std::abs(dy) > std::abs(dx);
        const int along = steep, across = !steep;
        const double length = steep ? dy : dx, slope = (steep ? dx : dy) / length;
        const bool insideBelow = (clockwise == (length > 0)) == steep;
        const Span limits = steep ? x : y;
        const s32 begin = s32(std::ceil(std::min(from[along], to[along]))),
                  end = s32(std::floor(std::max(from[along], to[along])));
        for (s32 i = begin; i <= end; ++i) {
            const double crossing = std::fma(i - from[along], slope, from[across]), below = std::floor(crossing),
                         above = std::ceil(crossing);
            if (below == above || below < limits.first || above > limits.last) continue;
            Crossing c;
            c.inside[along] = c.target[along] = i;
            c.inside[across] = insideBelow ? below : above, c.target[across] = insideBelow ? above : below;
            c.weight = std::abs(crossing - c.target[across]), c.insideWeight = std::abs(crossing - c.inside[across]);
            c.side = k, c.begins = i == begin, c.ends = i == end;
            visit(c);
        }
    }
}
/// Blends the slanted sides of the source's image with what lies beyond them.
void smoothEdges(const WarpTile &tile, int pixel, BlendPixel blend);

/// Warps a tile: sample(places, taps, count, out) makes pixels. False if the source has a part in none of them.
template <int pixel, class Map, class Sample>
bool warpRows(const WarpTile &tile, WarpRule rule, const Map &map, const Sample &sample)
{
    const WarpSpec &spec = tile.spec;
    const Pattern constant(rule.fills ? tile.source.constant : spec.constant, pixel);
    // A little farther from the edge, for all that rounding does between two positions; and as singles, these lie up to
    // 2^-23 of themselves farther on, in any rounding mode.
    const auto end = [](s32 length) { return (length - 2.1) * (1 - 0x1p-23); };
    const auto isInMiddle = [right = end(spec.src.width), bottom = end(spec.src.height)](double x, double y) {
        return x > 0.1 && y > 0.1 && x < right && y < bottom;
    };
    bool any = false;
    for (s32 y = tile.y.first; y <= tile.y.last; ++y) {
        Span inner = common(spec.span(spec.inner, y), tile.x), written = inner;
        if (rule.reach == WarpRule::All) written = tile.x;
        else if (rule.reach == WarpRule::Outer) written = common(spec.span(spec.outer, y), tile.x);
        if (written.empty()) written = {tile.x.last + 1, tile.x.last};
        else any = true;
        inner = Sample::blendsBorder ? common(inner, written) : written;
        if (inner.empty()) inner = {written.last + 1, written.last};

        const auto at = [&](s32 x) { return tile.at(x, y, pixel); };
        const auto places = map(y);
        if (rule.fills) constant.fill(at(tile.x.first), (ptrdiff_t{written.first} - tile.x.first) * pixel);
        const s32 ends[] = {written.first, inner.first, inner.last + 1, written.last + 1};
        for (int part = 0; part < 3; ++part)
            for (s32 x = ends[part], end = ends[part + 1], count; x < end; x += count) {
                Places p;
                count = std::min(mostPlaces, end - x);
                const int last = wholeVectors(count) - 1;
                const bool inMiddle =
                    places(x, last, p) && isInMiddle(p.x[0], p.y[0]) && isInMiddle(p.x[last], p.y[last]);
                const TapsIn taps = part != 1 ? TapsIn::Border : inMiddle ? TapsIn::Middle : TapsIn::Source;
                char pixels[mostPlaces * pixel + spareBytes];
                const bool fits = end - x > mostPlaces + spareBytes / pixel;
                sample(p, taps, count, fits ? at(x) : pixels);
                if (!fits) std::memcpy(at(x), pixels, std::size_t(count) * pixel);
            }
        if (rule.fills) constant.fill(at(written.last + 1), (ptrdiff_t{tile.x.last} - written.last) * pixel);
    }
    return any;
}

/// Fills a rectangle whose taps all lie in the source by `fill`, and what is around it by `warp`. True if the source
/// has a part in any pixel.
template <int pixel, class Fill, class Warp>
bool warpAround(const WarpTile &tile, Span columns, Span rows, const Fill &fill, const Warp &warp)
{
    const Span x = common(columns, tile.x), y = common(rows, tile.y);
    if (x.empty() || y.empty()) return warp(tile);
    const auto part = [&](Span columns, Span rows) {
        if (!columns.empty() && !rows.empty()) warp(tile.part(columns, rows, pixel));
    };
    part(tile.x, {tile.y.first, y.first - 1});
    part({tile.x.first, x.first - 1}, y);
    fill(tile.part(x, y, pixel));
    part({x.last + 1, tile.x.last}, y);
    part(tile.x, {y.last + 1, tile.y.last});
    return true;
}

} // namespace own
