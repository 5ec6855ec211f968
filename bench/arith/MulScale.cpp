/*
 * Registers timings of axoiMulScale on two images, without a scale factor.
 */
#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(images, axoiMulScale_8u_C1R),
    AXOI_BENCH(images, axoiMulScale_8u_AC4R),
    AXOI_BENCH(images, axoiMulScale_16u_C1R),
};
