#include "core/export.h"
#include "geometry/Resample.h"

using namespace own;

namespace {

constexpr Status holdsLobes(ImageSize src, u32 lobes)
{
    return failIf(std::min(src.width, src.height) < s32(2 * lobes), StatusBadSize);
}

Status init(ImageSize src, ImageSize dst, u32 lobes, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = firstOf(checkSizes(src, dst, 1, block, initBuffer), checkLobes(lobes), holdsLobes(src, lobes)))
        return bad;
    return buildSpec({ResizeTagPlain, InterpolationLanczos, ElementType8u, ElementType32f, s32(lobes), src, dst},
                     block);
}

Status initHinted(ImageSize src, ImageSize dst, u32 lobes, AccuracyHint hint, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = firstOf(checkSizes(src, dst, 1, block, initBuffer), checkLobes(lobes), holdsLobes(src, lobes),
                             checkLongSizes(src, dst)))
        return bad;
    const ElementType weightType = hint == AccuracyHintFast ? ElementType16s : ElementType32f;
    return buildSpec({ResizeTagLong, InterpolationLanczos, ElementType8u, weightType, s32(lobes), src, dst}, block);
}

Status initLong(ImageSize src, ImageSize dst, ElementType type, u32 lobes, ResizeSpec *block, u8 *initBuffer)
{
    if (Status bad = firstOf(checkSizes(src, dst, 1, block, initBuffer), checkLobes(lobes), usualType(type),
                             holdsLobes(src, lobes), checkLongSizes(src, dst)))
        return bad;
    return buildSpec({ResizeTagLong, InterpolationLanczos, type, ElementType32f, s32(lobes), src, dst}, block);
}

} // namespace

AXOI_EXPORT(axoiResizeLanczosInit_8u, init)
AXOI_EXPORT(axoiResizeLanczosInit_16u, init)
AXOI_EXPORT(axoiResizeLanczosInit_16s, init)
AXOI_EXPORT(axoiResizeLanczosInit_32f, init)
AXOI_EXPORT(axoiResizeLanczosInit_8u_L, initHinted)
AXOI_EXPORT(axoiResizeLanczosInit_L, initLong)
AXOI_EXPORT_L(axoiResizeLanczos_8u_C1R, resize<InterpolationLanczos, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_8u_C3R, resize<InterpolationLanczos, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_8u_C4R, resize<InterpolationLanczos, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_16u_C1R, resize<InterpolationLanczos, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_16u_C3R, resize<InterpolationLanczos, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_16u_C4R, resize<InterpolationLanczos, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_16s_C1R, resize<InterpolationLanczos, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_16s_C3R, resize<InterpolationLanczos, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_16s_C4R, resize<InterpolationLanczos, C4, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_32f_C1R, resize<InterpolationLanczos, C1, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_32f_C3R, resize<InterpolationLanczos, C3, isLong>)
AXOI_EXPORT_L(axoiResizeLanczos_32f_C4R, resize<InterpolationLanczos, C4, isLong>)
