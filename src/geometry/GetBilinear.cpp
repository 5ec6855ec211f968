#include "geometry/MapRegion.h"

using namespace own;

static Status getTransform(ImageRect region, const void *quad, void *coeffs)
{
    if (Status bad = firstOf(checkQuad(region, quad, coeffs), notThin(region))) return bad;
    const auto result = boxToQuad(boxOf(region), get((const Quad *)quad));
    std::memcpy(coeffs, result.data(), sizeof result);
    return StatusOk;
}

AXOI_EXPORT(axoiGetBilinearBound, getBound<mapBilinear>)
AXOI_EXPORT(axoiGetBilinearQuad, getQuad<mapBilinear>)
AXOI_EXPORT(axoiGetBilinearTransform, getTransform)
