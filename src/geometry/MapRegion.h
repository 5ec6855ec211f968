#pragma once

#include "axoi/geometry.h"
#include "core/checks.h"
#include "core/export.h"
#include "geometry/Quad.h"

/// Where maps take the corners of a region.
namespace own {

constexpr Status checkRegion(ImageRect r)
{
    return failIf(r.x < 0 || r.y < 0 || r.width < 1 || r.height < 1, StatusBadSize);
}

/// Checks that there is a map of a region to a quadrangle.
inline Status checkQuad(ImageRect region, const void *quad, const void *coeffs)
{
    if (Status bad = firstOf(notNull(quad, coeffs), checkRegion(region))) return bad;
    return failIf(!isConvex(get((const Quad *)quad)), StatusDegenerateQuad);
}
constexpr Status notThin(ImageRect r) { return failIf(r.width < 2 || r.height < 2, StatusThinRect); }

/// What is no convex quadrangle is written all the same.
template <Point map(const double *, Point)>
Status getQuad(ImageRect region, void *quad, const void *coeffs)
{
    if (Status bad = firstOf(notNull(quad, coeffs), checkRegion(region))) return bad;
    const Quad result = mapCorners((const double *)coeffs, boxOf(region), map);
    put((Quad *)quad, result);
    return failIf(!isConvex(result), StatusDegenerateTransform);
}

template <Point map(const double *, Point)>
Status getBound(ImageRect region, void *bound, const void *coeffs)
{
    if (Status bad = notNull(bound, coeffs)) return bad;
    Quad quad;
    const Status status = getQuad<map>(region, &quad, coeffs);
    if (status && status != StatusDegenerateTransform) return status;
    put((Box *)bound, Polygon(quad).bounds());
    return status;
}

} // namespace own
