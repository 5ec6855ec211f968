/*
 * Registers timings of axoiMulCScale with a constant and no scale factor.
 */
#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(constant, axoiMulCScale_8u_C1R),
    AXOI_BENCH(constant, axoiMulCScale_16u_C3R),
};
