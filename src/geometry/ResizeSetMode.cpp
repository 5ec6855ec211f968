#include "core/export.h"
#include "geometry/ResizeSpec.h"

using namespace own;

/// Builds the specification again with weights of the other kind.
static Status setMode(AccuracyHint hint, ResizeSpec *block)
{
    const bool known = hint == AccuracyHintFast || hint == AccuracyHintHigh;
    if (Status bad = firstOf(notNull(block), failIf(!known, StatusUnsupportedCombination))) return bad;
    const ResizeSpec spec = *aligned(block);
    if (spec.tag != ResizeTagPlain && spec.tag != ResizeTagLong) return StatusSpecMismatch;
    const bool fast = hint == AccuracyHintFast;
    if (fast == (spec.weightType == ElementType16s)) return StatusOk;
    if (spec.elementType != ElementType8u || spec.antialiasing) return StatusUnsupportedCombination;

    const ElementType weightType = fast ? ElementType16s : ElementType32f;
    const ImageSize src = {spec.x.srcLength, spec.y.srcLength}, dst = {spec.x.dstLength, spec.y.dstLength};
    switch (spec.interpolation) {
    case InterpolationLinear:
        return buildLinearSpec(spec.tag, ElementType8u, weightType, src, dst, block);
    case InterpolationCubic:
        return buildCubicSpec(spec.tag, ElementType8u, weightType, src, dst, spec.B, spec.C, block);
    case InterpolationLanczos:
        return buildLanczosSpec(spec.tag, ElementType8u, weightType, src, dst, spec.x.radius, block);
    default:
        return StatusUnsupportedCombination;
    }
}

AXOI_EXPORT(axoiResizeSetMode, setMode)
