/*
 * Registers timings of axoiRShiftC, signed and unsigned, through the form shift.
 */
#include "arith/Shift.h"

static const Bench all[] = {
    AXOI_BENCH(shift, axoiRShiftC_8u_C1R),  AXOI_BENCH(shift, axoiRShiftC_8u_C3R),
    AXOI_BENCH(shift, axoiRShiftC_16u_C1R), AXOI_BENCH(shift, axoiRShiftC_16s_C1R),
    AXOI_BENCH(shift, axoiRShiftC_32s_C1R),
};
