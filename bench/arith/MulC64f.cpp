/*
 * Registers timings of axoiMulC64f, whose constants are doubles whatever the pixel type. The form
 * constant passes values of the pixel type, so this file has its own form, product, built on
 * arithmetic.
 */
#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

/// With a hint and a rounding mode.
template <class T>
static Bench product(const char *name,
                     Status (*f)(const T *, int32_t, const double *, T *, int32_t, ImageSize, int32_t, int32_t),
                     AccuracyHint hint, RoundingMode mode)
{
    // The second picture is ignored, and arithmetic is told below that one image is read.
    const auto run = [=](auto &a, auto &, auto &dst, ImageSize size) {
        static const double values[] = {0.3, 0.5, 0.7, 0.9};
        f(a.first, a.step, values, dst.first, dst.step, size, hint, mode);
    };
    // The rounding mode is tested first, so a pair with both RoundHalfAway and a high hint would
    // show only " away". The suffix must not contain a capital C, because arithmetic reads the
    // channel count after the last one in the name.
    return arithmetic<T>(name + std::string(mode == RoundHalfAway      ? " away"
                                            : hint == AccuracyHintHigh ? " high"
                                                                       : ""),
                         1, run);
}

static const Bench all[] = {
    AXOI_BENCH(product, axoiMulC64f_8u_C1R, 0, 1),  AXOI_BENCH(product, axoiMulC64f_8u_C1R, 2, 1),
    AXOI_BENCH(product, axoiMulC64f_8u_C3R, 2, 1),  AXOI_BENCH(product, axoiMulC64f_16u_C1R, 0, 1),
    AXOI_BENCH(product, axoiMulC64f_16s_C1R, 2, 1), AXOI_BENCH(product, axoiMulC64f_16s_C1R, 0, 2),
    AXOI_BENCH(product, axoiMulC64f_32f_C1R, 0, 1), AXOI_BENCH(product, axoiMulC64f_32f_C1R, 2, 1),
};
