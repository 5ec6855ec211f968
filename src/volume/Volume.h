#pragma once

#include <cmath>

#include "axoi/volume.h"
#include "core/checks.h"

namespace own {

/// The planes of a volume: one after another in a block, or anywhere, as an array of pointers tells. Rows lie `step`
/// bytes apart.
template <class T>
class Volume {
public:
    Volume(T *first, ptrdiff_t planeStep, ptrdiff_t step) : block(first), planeStep(planeStep), step(step) {}
    Volume(T *const *planes, ptrdiff_t step) : planes(planes), step(step) {}

    Rows<T> operator()(ptrdiff_t z) const { return {planes ? planes[z] : Rows<T>{block, planeStep}(z), step}; }
    bool isNull() const { return !block && !planes; }

    T *block = nullptr;
    ptrdiff_t planeStep = 0;
    T *const *planes = nullptr;
    ptrdiff_t step;
};

/// Steps are rounded down to whole elements, also negative ones.
template <class T>
constexpr ptrdiff_t wholeStep(ptrdiff_t step)
{
    return step & -ptrdiff_t{sizeof(T)};
}

/// An exported function that makes the cuboid `to` of one volume from the cuboid `from` of another, both blocks or both
/// arrays of planes.
template <auto transform, class T, class... Rest>
Status betweenBlocks(const T *src, VolumeSize size, s32 srcStep, s32 srcPlaneStep, VolumeCuboid from, T *dst,
                     s32 dstStep, s32 dstPlaneStep, VolumeCuboid to, Rest... rest)
{
    return transform({src, srcPlaneStep, srcStep}, size, from, {dst, dstPlaneStep, dstStep}, to, rest...);
}
template <auto transform, class T, class... Rest>
Status betweenPlanes(const T *const *src, VolumeSize size, s32 srcStep, VolumeCuboid from, T *const *dst, s32 dstStep,
                     VolumeCuboid to, Rest... rest)
{
    return transform({src, srcStep}, size, from, {dst, dstStep}, to, rest...);
}

constexpr Status notEmpty(VolumeSize size)
{
    return failIf(size.width < 1 || size.height < 1 || size.depth < 1, StatusBadSize);
}
constexpr Status notEmpty(const VolumeCuboid &c)
{
    const bool begins = c.x >= 0 && c.y >= 0 && c.z >= 0;
    return begins ? notEmpty(VolumeSize{c.width, c.height, c.depth}) : Status{StatusBadSize};
}
constexpr Status beginsInside(VolumeSize size, const VolumeCuboid &c)
{
    return failIf(c.x >= size.width || c.y >= size.height || c.z >= size.depth, WarningSourceVolumeOutside);
}
constexpr Status knownSampling(SampleInterpolation kind)
{
    const bool cubic =
        kind == SampleCubic || kind == SampleBSpline || kind == SampleCatmullRom || kind == SampleCubicB05C03;
    return failIf(!cubic && kind != SampleNearest && kind != SampleLinear, StatusBadInterpolation);
}

} // namespace own
