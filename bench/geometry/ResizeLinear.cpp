/*
 * Benchmarks linear resizing from 8-bit to double pixels. The caller passes the init function
 * along with the resize function, since the way a spec is initialised need not follow the pixel
 * type. The entry marked as floating shows this: it runs the 8-bit function on a spec from the
 * 16-bit init, to be compared with the plain entry of the same ratio.
 */
#include "resize.h"

using namespace bench;

template <class T>
static Bench linear(const char *name, double ratio, int channels, Status (*init)(ImageSize, ImageSize, ResizeSpec *),
                    ResizeRun<T> run)
{
    // The init functions already have the signature that resizing calls, so no wrapping lambda is
    // needed.
    return resizing<T>(name, ratio, channels, InterpolationLinear, init, withBorder(run));
}

static const Bench benches[] = {
    linear("axoiResizeLinear_8u_C1R", 1.5, 1, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C1R),
    linear("axoiResizeLinear_8u_C3R", 1.5, 3, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C3R),
    linear("axoiResizeLinear_8u_C3R", 0.75, 3, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C3R),
    linear("axoiResizeLinear_8u_C3R", 0.5, 3, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C3R),
    linear("axoiResizeLinear_8u_C3R", 0.3, 3, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C3R),
    linear("axoiResizeLinear_8u_C4R", 1.5, 4, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C4R),
    linear("axoiResizeLinear_8u_C3R, floating", 1.5, 3, axoiResizeLinearInit_16u, axoiResizeLinear_8u_C3R),
    linear("axoiResizeLinear_16u_C1R", 1.5, 1, axoiResizeLinearInit_16u, axoiResizeLinear_16u_C1R),
    linear("axoiResizeLinear_16u_C3R", 0.5, 3, axoiResizeLinearInit_16u, axoiResizeLinear_16u_C3R),
    linear("axoiResizeLinear_32f_C1R", 1.5, 1, axoiResizeLinearInit_32f, axoiResizeLinear_32f_C1R),
    linear("axoiResizeLinear_32f_C3R", 1.5, 3, axoiResizeLinearInit_32f, axoiResizeLinear_32f_C3R),
    linear("axoiResizeLinear_64f_C1R", 1.5, 1, axoiResizeLinearInit_64f, axoiResizeLinear_64f_C1R),
};
