/*
 * Times resizing, affine warps and filters of volumes. A volume is kept in a picture that holds
 * its planes one below the other, so the step between planes is the row step times the height.
 * Each template turns a library function into a bench: volumes and, where needed, specification
 * and buffer are made once for a size, and the function returned makes the call alone.
 */
#include "axoi/volume.h"
#include "bench.h"

using namespace bench;

namespace {

/// Volumes of as many voxels as an image of that size has pixels.
VolumeSize volumeOf(ImageSize size) { return size.width < 1000 ? VolumeSize{80, 64, 60} : VolumeSize{240, 216, 160}; }
VolumeCuboid allOf(VolumeSize s) { return {0, 0, 0, s.width, s.height, s.depth}; }
template <class T>
Picture<T> voxels(VolumeSize s)
{
    // 80 x 64 x 60 voxels become a picture of 80 x 3840.
    return Picture<T>(ImageSize{s.width, s.height * s.depth});
}

template <class T>
Bench resize(const char *name, double factor, SampleInterpolation kind,
             Status (*run)(const T *, VolumeSize, int32_t, int32_t, VolumeCuboid, T *, int32_t, int32_t, VolumeCuboid,
                           double, double, double, double, double, double, SampleInterpolation, uint8_t *))
{
    return Bench(name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
        // The destination stays the same whatever the factor, and the source follows from it: 80 x
        // 64 x 60 comes from 40 x 32 x 30 at factor 2 and from 160 x 128 x 120 at 0.5.
        const VolumeSize dst = volumeOf(size),
                         src = {int32_t(dst.width / factor), int32_t(dst.height / factor), int32_t(dst.depth / factor)};
        int32_t bytes;
        axorResizeGetBufSize(allOf(src), allOf(dst), 1, kind, &bytes);
        return [=, from = voxels<T>(src), to = voxels<T>(dst), buffer = randomBytes(std::size_t(bytes))] {
            run(from.first, src, from.step, from.step * src.height, allOf(src), to.first, to.step, to.step * dst.height,
                allOf(dst), factor, factor, factor, 0, 0, 0, kind, static_cast<uint8_t *>(buffer.get()));
        };
    });
}

template <class T>
Bench warp(const char *name, SampleInterpolation kind,
           Status (*run)(const T *, VolumeSize, int32_t, int32_t, VolumeCuboid, T *, int32_t, int32_t, VolumeCuboid,
                         const double (*)[4], SampleInterpolation, uint8_t *))
{
    return Bench(name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
        const VolumeSize s = volumeOf(size);
        return [=, from = voxels<T>(s), to = voxels<T>(s)] {
            // Three rows of a linear part, each with its shift last. The linear part is close to a
            // rotation, so the volume about keeps its size.
            const double turn[3][4] = {{0.956, -0.292, 0, 8}, {0.287, 0.939, -0.191, -2}, {0.056, 0.183, 0.982, -4}};
            run(from.first, s, from.step, from.step * s.height, allOf(s), to.first, to.step, to.step * s.height,
                allOf(s), turn, kind, nullptr);
        };
    });
}

// These functions take the step between planes before the one between rows, the other way round
// from those in resize and warp.
template <class T>
using Filter = Status (*)(const T *, int32_t, int32_t, T *, int32_t, int32_t, VolumeSize, BorderMode, const T *,
                          const VolumeFilterSpec *, uint8_t *);
template <class T>
Bench filter(const char *name, int side, ElementType type, bool median, Filter<T> run)
{
    return Bench(name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
        const VolumeSize s = volumeOf(size), mask = {side, side, side};
        int32_t specBytes, bytes;
        // 125 is room for the largest mask here, 5 x 5 x 5; the taps after the first three are 0.
        // The median takes none.
        const float taps[125] = {0.1f, 0.2f, 0.3f};
        // Sizes come first, then memory, then Init, which fills the specification that run gets.
        // Both kinds share the type VolumeFilterSpec, so the compiler can't tell if median doesn't
        // match the function passed as run.
        if (median) axorFilterMedianGetSize(mask, s, type, 1, &specBytes, &bytes);
        else axorFilterBorderGetSize(mask, s, type, ElementType32f, 1, &specBytes, &bytes);
        const auto block = randomBytes(std::size_t(specBytes));
        const auto spec = static_cast<VolumeFilterSpec *>(block.get());
        if (median) axorFilterMedianInit(mask, type, 1, spec);
        else axorFilterBorderInit_32f(taps, mask, type, 1, spec);
        // spec points into block, so the function returned holds block under the name keep; a copy
        // of the bare pointer would not keep the memory.
        return [=, keep = block, from = voxels<T>(s), to = voxels<T>(s), buffer = randomBytes(std::size_t(bytes))] {
            run(from.first, from.step * s.height, from.step, to.first, to.step * s.height, to.step, s, BorderReplicate,
                nullptr, spec, static_cast<uint8_t *>(buffer.get()));
        };
    });
}

const Bench benches[] = {
    resize("axorResize_8u_C1V, linear x2", 2, SampleLinear, axorResize_8u_C1V),
    resize("axorResize_8u_C1V, linear x0.5", 0.5, SampleLinear, axorResize_8u_C1V),
    resize("axorResize_16u_C1V, linear x2", 2, SampleLinear, axorResize_16u_C1V),
    resize("axorResize_32f_C1V, linear x2", 2, SampleLinear, axorResize_32f_C1V),
    resize("axorResize_8u_C1V, cubic x2", 2, SampleCatmullRom, axorResize_8u_C1V),
    resize("axorResize_32f_C1V, cubic x2", 2, SampleCatmullRom, axorResize_32f_C1V),
    warp("axorWarpAffine_8u_C1V, nearest", SampleNearest, axorWarpAffine_8u_C1V),
    warp("axorWarpAffine_8u_C1V, linear", SampleLinear, axorWarpAffine_8u_C1V),
    warp("axorWarpAffine_8u_C1V, cubic", SampleCatmullRom, axorWarpAffine_8u_C1V),
    warp("axorWarpAffine_32f_C1V, linear", SampleLinear, axorWarpAffine_32f_C1V),
    filter("axorFilterMedian_8u_C1V, 3x3x3", 3, ElementType8u, true, axorFilterMedian_8u_C1V),
    filter("axorFilterMedian_32f_C1V, 3x3x3", 3, ElementType32f, true, axorFilterMedian_32f_C1V),
    filter("axorFilterMedian_8u_C1V, 5x5x5", 5, ElementType8u, true, axorFilterMedian_8u_C1V),
    filter("axorFilterBorder_8u_C1V, 3x3x3", 3, ElementType8u, false, axorFilterBorder_8u_C1V),
    filter("axorFilterBorder_32f_C1V, 3x3x3", 3, ElementType32f, false, axorFilterBorder_32f_C1V),
};

} // namespace
