#include "geometry/MapRegion.h"

using namespace own;

static Status getTransform(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = firstOf(checkQuad(region, quad, coeffs), notThin(region))) return bad;
    const Matrix m = squareTo(get((const Quad *)quad));
    const double perColumn = 1.0 / (region.width - 1), perRow = 1.0 / (region.height - 1);
    Matrix result;
    for (int i = 0; i < 9; i += 3) {
        result[i] = m[i] * perColumn, result[i + 1] = m[i + 1] * perRow;
        result[i + 2] = m[i + 2] - region.x * result[i] - region.y * result[i + 1];
    }
    put((Matrix *)coeffs, result);
    return StatusOk;
}

AXOI_EXPORT(axoiGetPerspectiveBound, getBound<mapPerspective>)
AXOI_EXPORT(axoiGetPerspectiveQuad, getQuad<mapPerspective>)
AXOI_EXPORT(axoiGetPerspectiveTransform, getTransform)
