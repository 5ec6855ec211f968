#pragma once

#include <array>

#include "core/types.h"

/// Quadrangles, the maps between them, and the pixels that polygons cover. Which pixels a warp writes depends on every
/// rounding here: what is fused and in which order is part of the result.
namespace own {

using Point = std::array<double, 2>;
using Quad = std::array<Point, 4>;

struct Box {
    double left, top, right, bottom;
};

/// Whether two boxes have a point in common.
constexpr bool touches(Box a, Box b)
{
    return a.left <= b.right && b.left <= a.right && a.top <= b.bottom && b.top <= a.bottom;
}
constexpr bool contains(Box a, Box b)
{
    return b.left >= a.left && b.right <= a.right && b.top >= a.top && b.bottom <= a.bottom;
}

/// The middles of a region's outermost pixels.
constexpr Box boxOf(ImageRect r)
{
    return {double(r.x), double(r.y), r.x + double(r.width) - 1, r.y + double(r.height) - 1};
}
constexpr Box boxOf(ImageSize size) { return boxOf({0, 0, size.width, size.height}); }
constexpr Box grown(Box b, double by) { return {b.left - by, b.top - by, b.right + by, b.bottom + by}; }
constexpr Quad corners(Box b) { return {{{b.left, b.top}, {b.right, b.top}, {b.right, b.bottom}, {b.left, b.bottom}}}; }

// Maps by coefficients, which lie in rows of 3, or of 4 for the bilinear one.
Point mapAffine(const double *coeffs, Point p);
Point mapBilinear(const double *coeffs, Point p);
Point mapPerspective(const double *coeffs, Point p);
/// A box's corners; the lower two are computed in another order.
Quad projectBox(const double *coeffs, Box box);
template <class Map>
Quad mapCorners(const double *coeffs, Box box, Map map)
{
    Quad quad = corners(box);
    for (Point &p : quad) p = map(coeffs, p);
    return quad;
}

/// False where the determinant is too small, or no number.
bool invertAffine(const double *coeffs, double *inverse);

/// The bilinear map that takes a box to a quadrangle.
std::array<double, 8> boxToQuad(Box box, const Quad &quad);

using Matrix = std::array<double, 9>;
/// The perspective map of the square between (0, 0) and (1, 1) to a quadrangle.
Matrix squareTo(const Quad &quad);
/// A perspective map's way back.
Matrix adjugate(const double *coeffs);
/// The map that takes one quadrangle to another: the affine one of their first three corners, or the perspective one.
Matrix quadToQuad(const Quad &from, const Quad &to, bool perspective);

enum class Turns { OneWay, Mixed, Straight };

/// How a quadrangle turns at its corners: Mixed if it isn't convex or not all of it is finite, Straight if two of its
/// sides lie in a line.
Turns turns(const Quad &quad);
inline bool isConvex(const Quad &quad) { return turns(quad) == Turns::OneWay; }
/// Whether the side that goes up is the left one.
bool runsClockwise(const Quad &quad);

/// A convex polygon.
class Polygon {
public:
    Polygon() = default;
    explicit Polygon(const Quad &quad)
    {
        for (const Point &p : quad) add(p);
    }

    void add(Point p)
    {
        if (count < most) corner[count++] = p;
    }
    Point next(int i) const { return corner[i + 1 == count ? 0 : i + 1]; }
    Box bounds() const;
    /// What lies within the box; no corners if nothing does.
    Polygon clipped(Box box) const;

    static constexpr int most = 16;
    Point corner[most];
    int count = 0;

private:
    void cut(int axis, double sign, double extreme, double edge);
};

/// The first and the last column of a row.
struct Span {
    s32 first, last;
    bool empty() const { return last < first; }
};
inline Span common(Span a, Span b)
{
    return {a.first > b.first ? a.first : b.first, a.last < b.last ? a.last : b.last};
}

/// The pixels of an image whose middles a polygon covers.
class Coverage {
public:
    Coverage() = default;
    Coverage(const Polygon &whole, Box image, bool clockwise);
    Coverage(const Quad &quad, ImageSize image, bool clockwise) : Coverage(Polygon(quad), boxOf(image), clockwise) {}
    Coverage(const Quad &quad, ImageSize image) : Coverage(quad, image, runsClockwise(quad)) {}

    constexpr bool any() const { return last >= first; }
    constexpr s32 rows() const { return last - first + 1; }
    /// Writes a span for each row from the first to the last.
    void write(Span *spans) const;

    s32 first = 0, last = -1;

private:
    Polygon polygon;
    bool clockwise = false;
};

} // namespace own
