/*
 * Benchmarks antialiased resizing with linear, cubic and Lanczos kernels. The helper picks the
 * matching init function and hands it, with the resize function wrapped by withBorder, to the
 * shared resizing template. The same cubic function is timed at ratios 0.5, 0.2 and 1.5, so the
 * list covers both shrinking and enlarging.
 */
#include "resize.h"

using namespace bench;

template <class T>
static Bench antialiasing(const char *name, double ratio, int channels, InterpolationKind interpolation,
                          ResizeRun<T> run)
{
    // The last argument, true, is passed by the antialiasing benchmarks only; the other resize
    // benchmarks leave it at its default.
    return resizing<T>(
        name, ratio, channels, interpolation,
        [interpolation](ImageSize src, ImageSize dst, ResizeSpec *spec) {
            // Fills the work memory argument of the init functions. It is a single byte, so this
            // relies on them needing no more.
            uint8_t unused;
            // Any kind other than linear and cubic ends up at Lanczos, so a new kind needs a
            // branch of its own here.
            return interpolation == InterpolationLinear ? axoiResizeAntialiasingLinearInit(src, dst, spec, &unused)
                   : interpolation == InterpolationCubic
                       ? axoiResizeAntialiasingCubicInit(src, dst, 0, 0.5, spec, &unused)
                       : axoiResizeAntialiasingLanczosInit(src, dst, 3, spec, &unused);
        },
        withBorder(run), true);
}

static const Bench benches[] = {
    antialiasing("axoiResizeAntialiasing_8u_C1R, cubic", 0.5, 1, InterpolationCubic, axoiResizeAntialiasing_8u_C1R),
    antialiasing("axoiResizeAntialiasing_8u_C3R, linear", 0.5, 3, InterpolationLinear, axoiResizeAntialiasing_8u_C3R),
    antialiasing("axoiResizeAntialiasing_8u_C3R, cubic", 0.5, 3, InterpolationCubic, axoiResizeAntialiasing_8u_C3R),
    antialiasing("axoiResizeAntialiasing_8u_C3R, cubic", 0.2, 3, InterpolationCubic, axoiResizeAntialiasing_8u_C3R),
    antialiasing("axoiResizeAntialiasing_8u_C3R, cubic", 1.5, 3, InterpolationCubic, axoiResizeAntialiasing_8u_C3R),
    antialiasing("axoiResizeAntialiasing_8u_C3R, Lanczos", 0.5, 3, InterpolationLanczos, axoiResizeAntialiasing_8u_C3R),
    antialiasing("axoiResizeAntialiasing_8u_C4R, cubic", 0.5, 4, InterpolationCubic, axoiResizeAntialiasing_8u_C4R),
    antialiasing("axoiResizeAntialiasing_16u_C1R, cubic", 0.5, 1, InterpolationCubic, axoiResizeAntialiasing_16u_C1R),
    antialiasing("axoiResizeAntialiasing_32f_C1R, cubic", 0.5, 1, InterpolationCubic, axoiResizeAntialiasing_32f_C1R),
    antialiasing("axoiResizeAntialiasing_32f_C3R, cubic", 0.5, 3, InterpolationCubic, axoiResizeAntialiasing_32f_C3R),
};
