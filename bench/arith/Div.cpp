/*
 * Registers timings of axoiDiv on two images; one 16s entry has the negative scale factor -6.
 */
#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(images, axoiDiv_8u_C1RSfs, 0),   AXOI_BENCH(images, axoiDiv_16s_C1RSfs, 0),
    AXOI_BENCH(images, axoiDiv_16s_C1RSfs, -6), AXOI_BENCH(images, axoiDiv_16u_AC4RSfs, 0),
    AXOI_BENCH(images, axoiDiv_32f_C1R),
};
