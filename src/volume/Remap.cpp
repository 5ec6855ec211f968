/*
 * Fills destination voxels from the source positions that three maps hold for them, one map for
 * each axis. Both entry forms, blocks with a plane step and lists of plane pointers, only wrap
 * their arguments as volumes; remapVolume then checks them, and a VoxelSampler makes each row in
 * pieces. A source of a single plane goes to the planar remap instead, which gets no z map.
 */
#include "geometry/Remap.h"

#include "core/control.h"
#include "core/export.h"
#include "volume/Sample.h"

using namespace own;

namespace {

template <class T>
Status remapVolume(Volume<const T> src, VolumeSize size, const VolumeCuboid &from, const Volume<const float> (&maps)[3],
                   Volume<T> dst, VolumeSize dstSize, SampleInterpolation kind)
{
    const bool missing = src.isNull() || dst.isNull() || maps[0].isNull() || maps[1].isNull() || maps[2].isNull();
    if (Status bad = firstOf(failIf(missing, StatusNullPointer), notEmpty(size), notEmpty(from), notEmpty(dstSize),
                             knownSampling(kind)))
        return bad;
    const FloatControl control = quietControl();
    if (size.depth == 1)
        return remap<C1, T>(src(0).first, {size.width, size.height}, s32(src.step),
                            {from.x, from.y, from.width, from.height}, maps[0](0).first, s32(maps[0].step),
                            maps[1](0).first, s32(maps[1].step), dst(0).first, s32(dst.step),
                            {dstSize.width, dstSize.height}, kind);
    // The cuboid may reach beyond the volume's end, as the sampler cuts it off there, but it must
    // begin inside: in a volume 100 wide, x = 90 with a width of 20 ends at voxel 99.
    if (Status bad = beginsInside(size, from)) return bad;
    src.step = wholeStep<T>(src.step);
    const VoxelSampler<T> sample(src, size, from, kind);
    for (s32 z = 0; z < dstSize.depth; ++z)
        for (s32 y = 0; y < dstSize.height; ++y)
            for (ptrdiff_t x = 0; x < dstSize.width; x += mostVoxels) {
                const int n = int(std::min<ptrdiff_t>(mostVoxels, dstSize.width - x));
                // The sampler loads whole vectors and so reads beyond n; in the map itself that
                // could pass the end of a row. What lies behind the n copied positions stays
                // unset, and fromAnywhere masks it out.
                Positions<float> positions;
                for (int a = 0; a < 3; ++a)
                    std::memcpy(positions.axis[a], maps[a](z)(y) + x, std::size_t(n) * sizeof(float));
                sample.fromAnywhere(positions, n, dst(z)(y) + x);
            }
    return StatusOk;
}

template <class T>
Status remapBlock(const T *src, VolumeSize size, s32 srcStep, s32 srcPlaneStep, VolumeCuboid from, const float *xMap,
                  const float *yMap, const float *zMap, s32 mapStep, s32 mapPlaneStep, T *dst, s32 dstStep,
                  s32 dstPlaneStep, VolumeSize dstSize, SampleInterpolation kind)
{
    // Volume takes the plane step before the row step, the reverse of the parameters here. Both
    // are s32, so a swap would compile unnoticed.
    const auto map = [=](const float *p) { return Volume<const float>(p, mapPlaneStep, mapStep); };
    return remapVolume<T>({src, srcPlaneStep, srcStep}, size, from, {map(xMap), map(yMap), map(zMap)},
                          {dst, dstPlaneStep, dstStep}, dstSize, kind);
}
template <class T>
Status remapPlanes(const T *const *src, VolumeSize size, s32 srcStep, VolumeCuboid from, const float *const *xMap,
                   const float *const *yMap, const float *const *zMap, s32 mapStep, T *const *dst, s32 dstStep,
                   VolumeSize dstSize, SampleInterpolation kind)
{
    const auto map = [=](const float *const *p) { return Volume<const float>(p, mapStep); };
    return remapVolume<T>({src, srcStep}, size, from, {map(xMap), map(yMap), map(zMap)}, {dst, dstStep}, dstSize, kind);
}

} // namespace

AXOI_EXPORT(axorRemap_16u_C1PV, remapPlanes)
AXOI_EXPORT(axorRemap_16u_C1V, remapBlock)
AXOI_EXPORT(axorRemap_32f_C1PV, remapPlanes)
AXOI_EXPORT(axorRemap_32f_C1V, remapBlock)
AXOI_EXPORT(axorRemap_8u_C1PV, remapPlanes)
AXOI_EXPORT(axorRemap_8u_C1V, remapBlock)
