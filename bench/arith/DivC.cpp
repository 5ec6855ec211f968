/*
 * Registers timings of axoiDivC by a constant, with scale factor 0 for the integer forms and none
 * for 32f.
 */
#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(constant, axoiDivC_8u_C1RSfs, 0),  AXOI_BENCH(constant, axoiDivC_8u_C3RSfs, 0),
    AXOI_BENCH(constant, axoiDivC_16s_C1RSfs, 0), AXOI_BENCH(constant, axoiDivC_16s_C3RSfs, 0),
    AXOI_BENCH(constant, axoiDivC_16u_C1RSfs, 0), AXOI_BENCH(constant, axoiDivC_16u_C3RSfs, 0),
    AXOI_BENCH(constant, axoiDivC_32f_C1R),
};
