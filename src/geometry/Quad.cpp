#include "geometry/Quad.h"

#include <algorithm>
#include <cfloat>
#include <cmath>

using namespace own;

Point own::mapAffine(const double *c, Point p)
{
    const auto map = [&](const double *row) { return std::fma(row[0], p[0], row[1] * p[1]) + row[2]; };
    return {map(c), map(c + 3)};
}

Point own::mapBilinear(const double *c, Point p)
{
    const auto map = [&](const double *row) {
        return std::fma(row[2], p[1], std::fma(p[0] * row[0], p[1], p[0] * row[1])) + row[3];
    };
    return {map(c), map(c + 4)};
}

namespace {

/// The map with its terms in the order of `first`, the other axis, and the constant.
Point project(const double *c, Point p, int first)
{
    const int second = 1 - first;
    const auto map = [&](const double *row) {
        return std::fma(row[second], p[second], std::fma(row[first], p[first], row[2]));
    };
    const double divisor = map(c + 6);
    return {map(c) / divisor, map(c + 3) / divisor};
}

} // namespace

Point own::mapPerspective(const double *coeffs, Point p) { return project(coeffs, p, 0); }

Quad own::projectBox(const double *coeffs, Box box)
{
    Quad quad = corners(box);
    for (int i = 0; i < 4; ++i) quad[i] = project(coeffs, quad[i], i / 2);
    return quad;
}

bool own::invertAffine(const double *m, double *inverse)
{
    const double a = m[0], b = m[1], x = m[2], c = m[3], d = m[4], y = m[5], determinant = a * d - b * c;
    if (!(std::abs(determinant) >= DBL_EPSILON)) return false;
    const double result[] = {d / determinant,  -b / determinant, std::fma(b, y, -(d * x)) / determinant,
                             -c / determinant, a / determinant,  std::fma(c, x, -(a * y)) / determinant};
    std::copy_n(result, 6, inverse);
    return true;
}

std::array<double, 8> own::boxToQuad(Box box, const Quad &q)
{
    const double scale = 1 / ((box.right - box.left) * (box.bottom - box.top));
    std::array<double, 8> result;
    for (int i = 0; i < 2; ++i) {
        const double a = q[0][i], b = q[1][i], c = q[2][i], d = q[3][i];
        double *const r = &result[4 * i];
        r[0] = -((d - c) + (b - a)) * scale;
        r[1] = std::fma(b - a, box.bottom, (d - c) * box.top) * scale;
        // A minus sign before fma would let compilers choose which side it rounds to.
        r[2] = std::fma(-(a - d), box.right, -((c - b) * box.left)) * scale;
        r[3] = a - r[1] * box.left - (r[2] + r[0] * box.left) * box.top;
    }
    return result;
}

Matrix own::squareTo(const Quad &q)
{
    const double x = q[0][0], y = q[0][1], sumX = (x - q[3][0]) + (q[2][0] - q[1][0]),
                 sumY = (y - q[3][1]) + (q[2][1] - q[1][1]);
    const double ax = q[2][0] - q[1][0], ay = q[2][1] - q[1][1], bx = q[3][0] - q[2][0], by = q[3][1] - q[2][1];
    const double scale = 1 / (bx * ay - ax * by);
    const double g = (sumX * by - sumY * bx) * scale, h = (sumX * ay - sumY * ax) * scale;
    return {(q[1][0] - x) + g * q[1][0],
            (q[3][0] - x) + h * q[3][0],
            x,
            (q[1][1] - y) + g * q[1][1],
            (q[3][1] - y) + h * q[3][1],
            y,
            g,
            h,
            1};
}

Matrix own::adjugate(const double *m)
{
    const auto minor = [=](int a, int b, int c, int d) { return std::fma(m[a], m[b], -(m[c] * m[d])); };
    return {minor(4, 8, 5, 7), minor(2, 7, 1, 8), minor(1, 5, 2, 4), minor(5, 6, 3, 8), minor(0, 8, 2, 6),
            minor(2, 3, 0, 5), minor(3, 7, 4, 6), minor(1, 6, 0, 7), minor(0, 4, 1, 3)};
}

Matrix own::quadToQuad(const Quad &from, const Quad &to, bool perspective)
{
    Matrix m{};
    if (!perspective) {
        const double ax = from[1][0] - from[0][0], ay = from[1][1] - from[0][1], bx = from[2][0] - from[1][0],
                     by = from[2][1] - from[1][1], scale = 1 / std::fma(ax, by, -(bx * ay));
        for (int i = 0; i < 2; ++i) {
            const double a = to[1][i] - to[0][i], b = to[2][i] - to[1][i];
            const double x = std::fma(a, by, -(ay * b)) * scale, y = std::fma(b, ax, -(bx * a)) * scale;
            m[3 * i] = x, m[3 * i + 1] = y;
            m[3 * i + 2] = std::fma(-from[2][1], y, std::fma(-from[2][0], x, to[2][i]));
        }
        return m;
    }
    const Matrix p = squareTo(to), q = squareTo(from);
    const double a = q[0], b = q[1], c = q[2], d = q[3], e = q[4], f = q[5], g = q[6], h = q[7];
    const Matrix back{e - h * f,     h * c - b,     b * f - e * c, g * f - d,    a - g * c,
                      d * c - a * f, d * h - g * e, g * b - a * h, a * e - d * b};
    for (int i = 0; i < 9; ++i) {
        const double *const row = &p[i / 3 * 3], *const column = &back[i % 3];
        m[i] = row[0] * column[0] + row[1] * column[3] + row[2] * column[6];
    }
    return m;
}

Turns own::turns(const Quad &quad)
{
    int left = 0;
    bool straight = false;
    for (int i = 0; i < 4; ++i) {
        const Point &before = quad[(i + 3) % 4], &at = quad[i], &after = quad[(i + 1) % 4];
        const double turn = std::fma(at[0] - before[0], after[1] - at[1], -((at[1] - before[1]) * (after[0] - at[0])));
        if (!std::isfinite(at[0]) || !std::isfinite(at[1]) || !std::isfinite(turn)) return Turns::Mixed;
        left += turn > 0;
        straight |= turn == 0;
    }
    return straight ? Turns::Straight : left % 4 == 0 ? Turns::OneWay : Turns::Mixed;
}

bool own::runsClockwise(const Quad &q)
{
    return (q[3][0] - q[2][0]) * (q[0][1] - q[3][1]) - (q[3][1] - q[2][1]) * (q[0][0] - q[3][0]) > 0;
}

Box Polygon::bounds() const
{
    Box b{corner[0][0], corner[0][1], corner[0][0], corner[0][1]};
    for (int i = 1; i < count; ++i)
        b = {std::min(b.left, corner[i][0]), std::min(b.top, corner[i][1]), std::max(b.right, corner[i][0]),
             std::max(b.bottom, corner[i][1])};
    return b;
}

constexpr double beyondImages = 0x7FFFFFFF; // a coordinate that no image reaches

/// A coordinate that rounding took off a whole one, in a map or a cut, goes back to it: else its row or column is lost.
/// Maps that reach the horizon are widened by 1e-10 or more on purpose, which has to stay.
static double snapped(double at)
{
    const double nearest = std::round(at);
    return std::abs(at - nearest) < 1e-11 ? nearest : at;
}

/// Takes away what lies beyond an edge; sign is -1 where the greater coordinates do. `extreme` is the farthest corner.
void Polygon::cut(int axis, double sign, double extreme, double edge)
{
    if (sign * extreme >= sign * edge) return;
    Polygon rest;
    for (int i = 0; i < count; ++i) {
        const Point from = corner[i], to = next(i);
        const double a = sign * from[axis], b = sign * to[axis], limit = sign * edge;
        if (a <= limit && b < limit) continue;
        if (b != limit && (a < limit || b < limit)) {
            const int other = 1 - axis;
            Point crossing;
            crossing[axis] = edge;
            // Of corners near the horizon, which lie far away, few digits are right.
            const double before = std::abs(from[axis] - edge), after = std::abs(to[axis] - edge);
            const Point &exact = before > std::max(1e5, after) ? to : from;
            crossing[other] =
                snapped(((edge - exact[axis]) * (to[other] - from[other])) / (to[axis] - from[axis]) + exact[other]);
            rest.add(crossing);
            if (b < limit) continue;
        }
        rest.add(to);
    }
    *this = rest;
}

Polygon Polygon::clipped(Box box) const
{
    if (!count) return {};
    const Box b = bounds();
    if (box.top > b.bottom || b.top > box.bottom || box.left > b.right || b.left > box.right) return {};
    Polygon p = *this;
    if (b.top >= box.top && b.bottom <= box.bottom && b.left >= box.left && b.right <= box.right) return p;
    p.cut(1, 1, b.top, box.top);
    p.cut(1, -1, b.bottom, box.bottom);
    p.cut(0, 1, b.left, box.left);
    p.cut(0, -1, b.right, box.right);

    // A corner that rounding took off an edge of the box, by up to two last places, goes back to it.
    const auto near = [](double a, double b) { return get((const u64 *)&a) - get((const u64 *)&b) + 2 <= 4; };
    const double edges[2][2] = {{box.left, box.right}, {box.top, box.bottom}};
    for (int i = 1; i < p.count; ++i) {
        const Point before = p.corner[i - 1], after = p.next(i);
        Point &at = p.corner[i];
        for (int axis = 0; axis < 2; ++axis) {
            const int other = 1 - axis;
            const double edge = before[axis];
            if (edge == after[axis] && (edge == edges[axis][0] || edge == edges[axis][1]) &&
                (at[other] == before[other] || at[other] == after[other]) && near(edge, at[axis]))
                at[axis] = edge;
        }
    }
    p.count = int(std::unique(p.corner, p.corner + p.count) - p.corner);
    return p;
}

Coverage::Coverage(const Polygon &whole, Box image, bool clockwise) : clockwise(clockwise)
{
    Polygon corners = whole;
    for (int i = 0; i < corners.count; ++i)
        for (double &at : corners.corner[i]) at = snapped(at);
    polygon = corners.clipped(image);
    if (!polygon.count) return;
    const Box b = polygon.bounds();
    // Clipping may leave a corner a hair before the first row or column.
    const bool usable = b.top > -1 && b.bottom < beyondImages && b.left > -1 && b.right < beyondImages &&
                        std::all_of(polygon.corner, polygon.corner + polygon.count, [](const Point &p) {
                            return std::isfinite(p[0]) && std::isfinite(p[1]); // bounds pass over NaNs
                        });
    if (!usable || std::floor(b.bottom) < std::ceil(b.top) || std::floor(b.right) < std::ceil(b.left)) return;
    first = s32(std::ceil(b.top)), last = s32(std::floor(b.bottom));
}

void Coverage::write(Span *spans) const
{
    const Box b = polygon.bounds();
    std::fill_n(spans, rows(), Span{0, -1});
    if (b.top == b.bottom) { // a line, or a point
        spans[0] = {s32(polygon.count > 1 ? std::ceil(b.left) : std::floor(b.left)), s32(std::floor(b.right))};
        return;
    }
    for (int i = 0; i < polygon.count; ++i) {
        const Point from = polygon.corner[i], to = polygon.next(i);
        if (from[1] == to[1]) continue;
        const bool down = from[1] < to[1];
        const Point upper = down ? from : to, lower = down ? to : from;
        const double slope = (lower[0] - upper[0]) / (lower[1] - upper[1]);
        // A row on a corner belongs to the side above it.
        const s32 begin = upper[1] == b.top ? first : s32(std::floor(upper[1])) + 1, end = s32(std::floor(lower[1]));
        for (s32 y = begin; y <= end; ++y) {
            const double x = std::fma(y - upper[1], slope, upper[0]);
            Span &span = spans[y - first];
            if (down != clockwise) {
                const double column = std::ceil(x), nearest = column - (x + 1 - column < 1e-13);
                span.first = nearest >= b.left - 1 && nearest <= b.right + 1 ? s32(nearest)
                                                                             : s32(std::min(b.right + 2, beyondImages));
            } else {
                const double column = std::floor(x), nearest = column + (1 - x + column < 1e-13);
                span.last = nearest >= b.left - 1 && nearest <= b.right + 1 ? s32(nearest) : -1;
            }
        }
    }
}
