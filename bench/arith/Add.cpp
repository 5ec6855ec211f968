/*
 * Registers timings of axoiAdd on two images. The integer forms take a scale factor, 0 or 2 here,
 * and the 32f forms take none.
 */
#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(images, axoiAdd_8u_C1RSfs, 0),  AXOI_BENCH(images, axoiAdd_8u_C1RSfs, 2),
    AXOI_BENCH(images, axoiAdd_8u_AC4RSfs, 0), AXOI_BENCH(images, axoiAdd_16u_C1RSfs, 0),
    AXOI_BENCH(images, axoiAdd_16u_C1RSfs, 2), AXOI_BENCH(images, axoiAdd_16s_C1RSfs, 0),
    AXOI_BENCH(images, axoiAdd_16s_C1RSfs, 2), AXOI_BENCH(images, axoiAdd_32f_C1R),
    AXOI_BENCH(images, axoiAdd_32f_AC4R),
};
