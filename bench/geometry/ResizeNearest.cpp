/*
 * Benchmarks nearest-neighbour resizing, at ratio 1.5 for all layouts and at 0.3 for two of the
 * 8-bit ones.
 */
#include "resize.h"

using namespace bench;

template <class T>
static Bench nearest(const char *name, double ratio, int channels,
                     Status (*run)(const T *, int32_t, T *, int32_t, ImagePoint, ImageSize, const ResizeSpec *,
                                   uint8_t *))
{
    // The resize functions take no border arguments, hence withoutBorder. The 8u init serves the
    // 16-bit and float pixels as well.
    return resizing<T>(name, ratio, channels, InterpolationNearest, axoiResizeNearestInit_8u, withoutBorder(run));
}

static const Bench benches[] = {
    nearest("axoiResizeNearest_8u_C1R", 1.5, 1, axoiResizeNearest_8u_C1R),
    nearest("axoiResizeNearest_8u_C1R", 0.3, 1, axoiResizeNearest_8u_C1R),
    nearest("axoiResizeNearest_8u_C3R", 1.5, 3, axoiResizeNearest_8u_C3R),
    nearest("axoiResizeNearest_8u_C3R", 0.3, 3, axoiResizeNearest_8u_C3R),
    nearest("axoiResizeNearest_8u_C4R", 1.5, 4, axoiResizeNearest_8u_C4R),
    nearest("axoiResizeNearest_16u_C1R", 1.5, 1, axoiResizeNearest_16u_C1R),
    nearest("axoiResizeNearest_32f_C3R", 1.5, 3, axoiResizeNearest_32f_C3R),
};
