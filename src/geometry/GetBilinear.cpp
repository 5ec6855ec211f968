#include <cmath>

#include "geometry/MapRegion.h"

using namespace own;

namespace {

Status getTransform(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = firstOf(checkQuad(region, quad, coeffs), notThin(region))) return bad;
    const Box box = boxOf(region);
    const Quad q = get((const Quad *)quad);
    const double scale = 1 / ((box.right - box.left) * (box.bottom - box.top));
    double result[2][4];
    for (int i = 0; i < 2; ++i) {
        const double a = q[0][i], b = q[1][i], c = q[2][i], d = q[3][i];
        double *const r = result[i];
        r[0] = -((d - c) + (b - a)) * scale;
        r[1] = std::fma(b - a, box.bottom, (d - c) * box.top) * scale;
        r[2] = -std::fma(a - d, box.right, (c - b) * box.left) * scale;
        r[3] = a - r[1] * box.left - (r[2] + r[0] * box.left) * box.top;
    }
    std::memcpy(coeffs, result, sizeof result);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiGetBilinearBound, getBound<mapBilinear>)
AXOI_EXPORT(axoiGetBilinearQuad, getQuad<mapBilinear>)
AXOI_EXPORT(axoiGetBilinearTransform, getTransform)
