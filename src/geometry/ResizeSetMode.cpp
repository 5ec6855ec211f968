#include "core/export.h"
#include "geometry/ResizeSpec.h"

using namespace own;

/// Builds the specification again with weights of the other kind.
static Status setMode(AccuracyHint hint, ResizeSpec *block)
{
    const bool known = hint == AccuracyHintFast || hint == AccuracyHintHigh;
    if (Status bad = firstOf(notNull(block), failIf(!known, StatusUnsupportedCombination))) return bad;
    ResizeSpec spec = *aligned(block);
    if (spec.tag != ResizeTagPlain && spec.tag != ResizeTagLong) return StatusSpecMismatch;
    const bool fast = hint == AccuracyHintFast;
    if (fast == (spec.weightType == ElementType16s)) return StatusOk;
    const bool hasWeights = spec.x.radius;
    if (spec.elementType != ElementType8u || spec.antialiasing || !hasWeights) return StatusUnsupportedCombination;
    spec.weightType = fast ? ElementType16s : ElementType32f, spec.end = sizeof spec;
    return buildSpec(spec, block);
}

AXOI_EXPORT(axoiResizeSetMode, setMode)
