/*
 * Registers timings of axoiLShiftC through the form shift.
 */
#include "arith/Shift.h"

static const Bench all[] = {
    AXOI_BENCH(shift, axoiLShiftC_8u_C1R),
    AXOI_BENCH(shift, axoiLShiftC_16u_C3R),
    AXOI_BENCH(shift, axoiLShiftC_32s_C1R),
};
