/*
 * Registers timings of axoiMul on two images, with and without scaling. Factor 8 brings an 8u
 * product back into range: 255 * 255 / 2^8 is 254.
 */
#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(images, axoiMul_8u_C1RSfs, 0),   AXOI_BENCH(images, axoiMul_8u_C1RSfs, 8),
    AXOI_BENCH(images, axoiMul_8u_AC4RSfs, 8),  AXOI_BENCH(images, axoiMul_16u_C1RSfs, 0),
    AXOI_BENCH(images, axoiMul_16u_C1RSfs, 16), AXOI_BENCH(images, axoiMul_16s_C1RSfs, 0),
    AXOI_BENCH(images, axoiMul_16s_C1RSfs, 15), AXOI_BENCH(images, axoiMul_32f_C1R),
};
