/*
 * Benchmarks Lanczos resizing at a fixed ratio of 1.5, with a spec set to the high-accuracy or the
 * fast mode.
 */
#include "resize.h"

using namespace bench;

template <class T>
static Bench lanczos(const char *name, int channels, AccuracyHint hint, ResizeRun<T> run)
{
    return resizing<T>(
        name, 1.5, channels, InterpolationLanczos,
        [hint](ImageSize src, ImageSize dst, ResizeSpec *spec) {
            uint8_t unused;
            // Fills the spec first, for float pixels as well, because the mode is then set on the
            // finished spec.
            axoiResizeLanczosInit_8u(src, dst, 3, spec, &unused);
            return axoiResizeSetMode(hint, spec);
        },
        withBorder(run));
}

static const Bench benches[] = {
    lanczos("axoiResizeLanczos_8u_C1R", 1, AccuracyHintHigh, axoiResizeLanczos_8u_C1R),
    lanczos("axoiResizeLanczos_8u_C3R", 3, AccuracyHintHigh, axoiResizeLanczos_8u_C3R),
    lanczos("axoiResizeLanczos_8u_C3R, fixed point", 3, AccuracyHintFast, axoiResizeLanczos_8u_C3R),
    lanczos("axoiResizeLanczos_32f_C1R", 1, AccuracyHintHigh, axoiResizeLanczos_32f_C1R),
};
