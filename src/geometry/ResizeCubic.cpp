#include "core/export.h"
#include "geometry/Resample.h"

using namespace own;

namespace {

Status init(ImageSize src, ImageSize dst, float B, float C, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = checkSizes(src, dst, 4, block, initBuffer)) return bad;
    return buildSpec({ResizeTagPlain, InterpolationCubic, ElementType8u, ElementType32f, 2, src, dst, B, C}, block);
}

Status initHinted(ImageSize src, ImageSize dst, float B, float C, AccuracyHint hint, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = firstOf(checkSizes(src, dst, 4, block, initBuffer), checkLongSizes(src, dst))) return bad;
    const ElementType weightType = hint == AccuracyHintFast ? ElementType16s : ElementType32f;
    return buildSpec({ResizeTagLong, InterpolationCubic, ElementType8u, weightType, 2, src, dst, B, C}, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, float B, float C, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = firstOf(checkSizes(src, dst, 4, block, initBuffer), usualType(type), checkLongSizes(src, dst)))
        return bad;
    return buildSpec({ResizeTagLong, InterpolationCubic, type, ElementType32f, 2, src, dst, B, C}, block);
}

} // namespace

AXOI_EXPORT(axoiResizeCubicInit_8u, init)
AXOI_EXPORT(axoiResizeCubicInit_16u, init)
AXOI_EXPORT(axoiResizeCubicInit_16s, init)
AXOI_EXPORT(axoiResizeCubicInit_32f, init)
AXOI_EXPORT(axoiResizeCubicInit_8u_L, initHinted)
AXOI_EXPORT(axoiResizeCubicInit_L, initLong)
AXOI_EXPORT_L(axoiResizeCubic_8u_C1R, resize<InterpolationCubic, C1, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_8u_C3R, resize<InterpolationCubic, C3, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_8u_C4R, resize<InterpolationCubic, C4, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_16u_C1R, resize<InterpolationCubic, C1, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_16u_C3R, resize<InterpolationCubic, C3, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_16u_C4R, resize<InterpolationCubic, C4, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_16s_C1R, resize<InterpolationCubic, C1, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_16s_C3R, resize<InterpolationCubic, C3, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_16s_C4R, resize<InterpolationCubic, C4, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_32f_C1R, resize<InterpolationCubic, C1, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_32f_C3R, resize<InterpolationCubic, C3, isLong>)
AXOI_EXPORT_L(axoiResizeCubic_32f_C4R, resize<InterpolationCubic, C4, isLong>)
