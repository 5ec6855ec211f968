#include <cmath>

#include "axoi/geometry.h"
#include "core/checks.h"
#include "core/export.h"

using namespace own;

namespace {

/// Exact for quarter turns.
struct Turn {
    explicit Turn(double angle)
    {
        angle = std::fmod(angle, 360);
        if (angle < 0) angle += 360;
        const double radians = angle / 180 * 3.141592653589793;
        cosine = angle == 90 || angle == 270 ? 0 : angle == 180 ? -1 : std::cos(radians);
        sine = angle == 180 ? 0 : angle == 270 ? -1 : std::sin(radians);
    }
    double cosine, sine;
};

Status getTransform(double angle, double xShift, double yShift, void *coeffs)
{
    if (!std::isfinite(angle)) return StatusOffsetOutOfRange;
    if (Status bad = notNull(coeffs)) return bad;
    const Turn turn(angle);
    const double result[] = {turn.cosine, turn.sine, xShift, -turn.sine, turn.cosine, yShift};
    std::memcpy(coeffs, result, sizeof result);
    return StatusOk;
}

Status getShift(double x, double y, double angle, double *xShift, double *yShift)
{
    if (Status bad = notNull(xShift, yShift)) return bad;
    const Turn turn(angle);
    *xShift = std::fma(-y, turn.sine, std::fma(-x, turn.cosine, x));
    *yShift = std::fma(x, turn.sine, std::fma(-y, turn.cosine, y));
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiGetRotateShift, getShift)
AXOI_EXPORT_L(axoiGetRotateTransform, getTransform)
