#include "core/export.h"
#include "geometry/Resample.h"

using namespace own;

namespace {

template <ElementType type, ElementType weightType>
Status init(ImageSize src, ImageSize dst, ResizeSpec *block)
{
    if (Status bad = checkSizes(src, dst, 2, block)) return bad;
    return buildSpec({ResizeTagPlain, InterpolationLinear, type, weightType, 1, src, dst}, block);
}

Status initHinted(ImageSize src, ImageSize dst, AccuracyHint hint, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 2, block), checkLongSizes(src, dst))) return bad;
    const ElementType weightType = hint == AccuracyHintHigh ? ElementType32f : ElementType16s;
    return buildSpec({ResizeTagLong, InterpolationLinear, ElementType8u, weightType, 1, src, dst}, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block)
{
    if (Status bad = firstOf(checkSizes(src, dst, 2, block), usualType(type, true), checkLongSizes(src, dst)))
        return bad;
    const ElementType weightType = type == ElementType8u    ? ElementType16s
                                   : type == ElementType64f ? ElementType64f
                                                            : ElementType32f;
    return buildSpec({ResizeTagLong, InterpolationLinear, type, weightType, 1, src, dst}, block);
}

} // namespace

AXOI_EXPORT(axoiResizeLinearInit_8u, init<ElementType8u, ElementType16s>)
AXOI_EXPORT(axoiResizeLinearInit_16u, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_16s, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_32f, init<ElementType16u, ElementType32f>)
AXOI_EXPORT(axoiResizeLinearInit_64f, init<ElementType64f, ElementType64f>)
AXOI_EXPORT(axoiResizeLinearInit_8u_L, initHinted)
AXOI_EXPORT(axoiResizeLinearInit_L, initLong)
AXOI_EXPORT_L(axoiResizeLinear_8u_C1R, resize<InterpolationLinear, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_8u_C3R, resize<InterpolationLinear, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_8u_C4R, resize<InterpolationLinear, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16u_C1R, resize<InterpolationLinear, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16u_C3R, resize<InterpolationLinear, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16u_C4R, resize<InterpolationLinear, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16s_C1R, resize<InterpolationLinear, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16s_C3R, resize<InterpolationLinear, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_16s_C4R, resize<InterpolationLinear, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_32f_C1R, resize<InterpolationLinear, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_32f_C3R, resize<InterpolationLinear, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_32f_C4R, resize<InterpolationLinear, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_64f_C1R, resize<InterpolationLinear, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_64f_C3R, resize<InterpolationLinear, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLinear_64f_C4R, resize<InterpolationLinear, C4, isLong>)
