/*
 * Benchmarks super-sampling, which only shrinks here: all ratios are below 1. The simple ratios, a
 * half, a third, an eighth and 4:3, stand beside 0.4837, where source and destination pixels do
 * not line up in a short pattern. One 8u init makes the spec for all pixel types.
 */
#include "resize.h"

using namespace bench;

template <class T>
static Bench super(const char *name, double ratio, int channels,
                   Status (*run)(const T *, int32_t, T *, int32_t, ImagePoint, ImageSize, const ResizeSpec *,
                                 uint8_t *))
{
    return resizing<T>(name, ratio, channels, InterpolationSuper, axoiResizeSuperInit_8u, withoutBorder(run));
}

// The thirds are written 1 / 3. because an integer 1 / 3 would give a ratio of 0. At 0.75, four
// source pixels become three, which is the 4:3 in the names.
static const Bench benches[] = {
    super("axoiResizeSuper_8u_C1R", 0.5, 1, axoiResizeSuper_8u_C1R),
    super("axoiResizeSuper_8u_C3R", 0.5, 3, axoiResizeSuper_8u_C3R),
    super("axoiResizeSuper_8u_C4R", 0.5, 4, axoiResizeSuper_8u_C4R),
    super("axoiResizeSuper_16u_C1R", 0.5, 1, axoiResizeSuper_16u_C1R),
    super("axoiResizeSuper_32f_C1R", 0.5, 1, axoiResizeSuper_32f_C1R),
    super("axoiResizeSuper_8u_C1R, a third", 1 / 3., 1, axoiResizeSuper_8u_C1R),
    super("axoiResizeSuper_8u_C3R, a third", 1 / 3., 3, axoiResizeSuper_8u_C3R),
    super("axoiResizeSuper_8u_C3R, an eighth", 0.125, 3, axoiResizeSuper_8u_C3R),
    super("axoiResizeSuper_8u_C1R, 4:3", 0.75, 1, axoiResizeSuper_8u_C1R),
    super("axoiResizeSuper_8u_C3R, 4:3", 0.75, 3, axoiResizeSuper_8u_C3R),
    super("axoiResizeSuper_8u_C1R, any ratio", 0.4837, 1, axoiResizeSuper_8u_C1R),
    super("axoiResizeSuper_8u_C3R, any ratio", 0.4837, 3, axoiResizeSuper_8u_C3R),
    super("axoiResizeSuper_16u_C1R, any ratio", 0.4837, 1, axoiResizeSuper_16u_C1R),
    super("axoiResizeSuper_32f_C1R, any ratio", 0.4837, 1, axoiResizeSuper_32f_C1R),
    super("axoiResizeSuper_32f_C3R, any ratio", 0.4837, 3, axoiResizeSuper_32f_C3R),
};
