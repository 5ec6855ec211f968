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
constexpr s32 wholeStep(s32 step)
{
    return step & -s32{sizeof(T)};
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
