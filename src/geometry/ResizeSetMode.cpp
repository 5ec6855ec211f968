#include "core/export.h"
#include "geometry/ResizeSpec.h"

namespace own {

/// Builds the specification again with weights of the other kind.
static Status setMode(AccuracyHint hint, ResizeSpec *block)
{
    const bool known = hint == AccuracyHintFast || hint == AccuracyHintHigh;
    if (Status bad = firstOf(notNull(block), failIf(!known, StatusUnsupportedCombination))) return bad;
    const ResizeSpec spec = *specIn(block);
    if (spec.tag != ResizeTagPlain && spec.tag != ResizeTagLong) return StatusSpecMismatch;
    const bool fast = hint == AccuracyHintFast;
    if (fast == (spec.weightType == ElementType16s)) return StatusOk;
    if (spec.elementType != ElementType8u || spec.antialiasing || spec.interpolation != InterpolationLinear)
        return StatusUnsupportedCombination;
    return buildLinearSpec(spec.tag, ElementType8u, fast ? ElementType16s : ElementType32f,
                           {spec.x.srcLength, spec.y.srcLength}, {spec.x.dstLength, spec.y.dstLength}, block);
}

} // namespace own

AXOI_EXPORT(axoiResizeSetMode, own::setMode)
