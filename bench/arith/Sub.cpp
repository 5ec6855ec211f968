/*
 * Registers timings of axoiSub on two images, with scale factor 0 or 2 for the integer forms and
 * none for 32f.
 */
#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(images, axoiSub_8u_C1RSfs, 0),  AXOI_BENCH(images, axoiSub_8u_C1RSfs, 2),
    AXOI_BENCH(images, axoiSub_8u_AC4RSfs, 0), AXOI_BENCH(images, axoiSub_16u_C1RSfs, 0),
    AXOI_BENCH(images, axoiSub_16u_C1RSfs, 2), AXOI_BENCH(images, axoiSub_16s_C1RSfs, 0),
    AXOI_BENCH(images, axoiSub_16s_C1RSfs, 2), AXOI_BENCH(images, axoiSub_32f_C1R),
    AXOI_BENCH(images, axoiSub_32f_AC4R),
};
