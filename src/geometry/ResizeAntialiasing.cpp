#include "core/export.h"
#include "geometry/Resample.h"

using namespace own;

namespace {

/// Builds a specification, unless what an Init checks behind the sizes is bad.
template <class W>
Status build(Status bad, bool isLong, InterpolationKind interpolation, s32 radius, ImageSize src, ImageSize dst,
             ResizeSpec *block, u8 *initBuffer, W B = 0, W C = 0)
{
    if (Status first = firstOf(checkSizes(src, dst, 1, block, initBuffer), bad)) return first;
    ResizeSpec spec(resizeTag(isLong), interpolation, elementType<W>, elementType<W>, radius, src, dst, B, C);
    spec.antialiasing = 1;
    return buildSpec(spec, block);
}
constexpr Status checkLong(ImageSize src, ImageSize dst, ElementType type)
{
    return firstOf(usualType(type), checkLongSizes(src, dst));
}

template <class W>
Status initLinear(ImageSize src, ImageSize dst, ResizeSpec *block, u8 *initBuffer)
{
    return build<W>(StatusOk, false, InterpolationLinear, 1, src, dst, block, initBuffer);
}
Status initLinearLong(ImageSize src, ImageSize dst, ElementType type, ResizeSpec *block, u8 *initBuffer)
{
    return build<float>(checkLong(src, dst, type), true, InterpolationLinear, 1, src, dst, block, initBuffer);
}

template <class W>
Status initCubic(ImageSize src, ImageSize dst, W B, W C, ResizeSpec *block, u8 *initBuffer)
{
    return build<W>(StatusOk, false, InterpolationCubic, 2, src, dst, block, initBuffer, B, C);
}
Status initCubicLong(ImageSize src, ImageSize dst, ElementType type, float B, float C, ResizeSpec *block,
                     u8 *initBuffer)
{
    return build<float>(checkLong(src, dst, type), true, InterpolationCubic, 2, src, dst, block, initBuffer, B, C);
}

template <class W>
Status initLanczos(ImageSize src, ImageSize dst, s32 lobes, ResizeSpec *block, u8 *initBuffer)
{
    return build<W>(checkLobes(u32(lobes)), false, InterpolationLanczos, lobes, src, dst, block, initBuffer);
}
Status initLanczosLong(ImageSize src, ImageSize dst, ElementType type, s32 lobes, ResizeSpec *block, u8 *initBuffer)
{
    return build<float>(firstOf(checkLobes(u32(lobes)), checkLong(src, dst, type)), true, InterpolationLanczos, lobes,
                        src, dst, block, initBuffer);
}

} // namespace

AXOI_EXPORT(axoiResizeAntialiasingLinearInit, initLinear<float>)
AXOI_EXPORT(axoiResizeAntialiasingLinearInit_64f, initLinear<double>)
AXOI_EXPORT(axoiResizeAntialiasingLinearInit_L, initLinearLong)
AXOI_EXPORT(axoiResizeAntialiasingCubicInit, initCubic<float>)
AXOI_EXPORT(axoiResizeAntialiasingCubicInit_64f, initCubic<double>)
AXOI_EXPORT(axoiResizeAntialiasingCubicInit_L, initCubicLong)
AXOI_EXPORT(axoiResizeAntialiasingLanczosInit, initLanczos<float>)
AXOI_EXPORT(axoiResizeAntialiasingLanczosInit_64f, initLanczos<double>)
AXOI_EXPORT(axoiResizeAntialiasingLanczosInit_L, initLanczosLong)
AXOI_EXPORT_L(axoiResizeAntialiasing_8u_C1R, resize<0, C1, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_8u_C3R, resize<0, C3, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_8u_C4R, resize<0, C4, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_16u_C1R, resize<0, C1, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_16u_C3R, resize<0, C3, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_16u_C4R, resize<0, C4, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_16s_C1R, resize<0, C1, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_16s_C3R, resize<0, C3, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_16s_C4R, resize<0, C4, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_32f_C1R, resize<0, C1, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_32f_C3R, resize<0, C3, isLong>)
AXOI_EXPORT_L(axoiResizeAntialiasing_32f_C4R, resize<0, C4, isLong>)
AXOI_EXPORT(axoiResizeAntialiasing_64f_C1R, resize<0, C1, isLong>)
