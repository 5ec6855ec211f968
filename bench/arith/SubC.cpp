/*
 * Registers timings of axoiSubC with a constant, with scale factor 0 or 2 for the integer forms.
 */
#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(constant, axoiSubC_8u_C1RSfs, 0),  AXOI_BENCH(constant, axoiSubC_8u_C1RSfs, 2),
    AXOI_BENCH(constant, axoiSubC_16u_C1RSfs, 2), AXOI_BENCH(constant, axoiSubC_16s_C1RSfs, 0),
    AXOI_BENCH(constant, axoiSubC_16s_C1RSfs, 2), AXOI_BENCH(constant, axoiSubC_32f_C1R),
};
