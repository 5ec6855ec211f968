/*
 * Registers timings of axoiMulC, which multiplies one image by a constant, with scale factor 0 or
 * 2 for the integer forms.
 */
#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(constant, axoiMulC_8u_C1RSfs, 0),  AXOI_BENCH(constant, axoiMulC_8u_C3RSfs, 2),
    AXOI_BENCH(constant, axoiMulC_8u_AC4RSfs, 2), AXOI_BENCH(constant, axoiMulC_16u_C1RSfs, 0),
    AXOI_BENCH(constant, axoiMulC_16s_C1RSfs, 2), AXOI_BENCH(constant, axoiMulC_32f_C1R),
    AXOI_BENCH(constant, axoiMulC_32f_C3R),
};
