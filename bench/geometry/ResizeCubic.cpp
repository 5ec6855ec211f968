/*
 * Benchmarks cubic resizing, mostly at ratio 1.5. The accuracy hint is stored in the spec, so the
 * entries marked as fixed point call the same functions as their high-accuracy counterparts and
 * differ only in the set-up.
 */
#include "resize.h"

using namespace bench;

template <class T>
static Bench cubic(const char *name, double ratio, int channels, AccuracyHint hint, ResizeRun<T> run)
{
    return resizing<T>(
        name, ratio, channels, InterpolationCubic,
        [hint](ImageSize src, ImageSize dst, ResizeSpec *spec) {
            uint8_t unused;
            // The 8u init prepares the spec for the 16-bit and float functions too. It has to come
            // before axoiResizeSetMode, which changes a spec that is already filled, and the
            // status returned is that of the second call.
            axoiResizeCubicInit_8u(src, dst, 0, 0.5, spec, &unused);
            return axoiResizeSetMode(hint, spec);
        },
        withBorder(run));
}

static const Bench benches[] = {
    cubic("axoiResizeCubic_8u_C1R", 1.5, 1, AccuracyHintHigh, axoiResizeCubic_8u_C1R),
    cubic("axoiResizeCubic_8u_C3R", 1.5, 3, AccuracyHintHigh, axoiResizeCubic_8u_C3R),
    cubic("axoiResizeCubic_8u_C3R", 0.5, 3, AccuracyHintHigh, axoiResizeCubic_8u_C3R),
    cubic("axoiResizeCubic_8u_C4R", 1.5, 4, AccuracyHintHigh, axoiResizeCubic_8u_C4R),
    cubic("axoiResizeCubic_8u_C1R, fixed point", 1.5, 1, AccuracyHintFast, axoiResizeCubic_8u_C1R),
    cubic("axoiResizeCubic_8u_C3R, fixed point", 1.5, 3, AccuracyHintFast, axoiResizeCubic_8u_C3R),
    cubic("axoiResizeCubic_16u_C1R", 1.5, 1, AccuracyHintHigh, axoiResizeCubic_16u_C1R),
    cubic("axoiResizeCubic_16u_C3R", 1.5, 3, AccuracyHintHigh, axoiResizeCubic_16u_C3R),
    cubic("axoiResizeCubic_32f_C1R", 1.5, 1, AccuracyHintHigh, axoiResizeCubic_32f_C1R),
    cubic("axoiResizeCubic_32f_C3R", 1.5, 3, AccuracyHintHigh, axoiResizeCubic_32f_C3R),
};
