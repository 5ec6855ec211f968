/*
 * Registers timings of axoiLn, with scale factor 0 for the integer forms and none for 32f.
 */
#include "arith/OneValue.h"

static const bench::Bench forms[] = {
    bench::oneValue("axoiLn_8u_C1RSfs", axoiLn_8u_C1RSfs, 0),
    bench::oneValue("axoiLn_16u_C1RSfs", axoiLn_16u_C1RSfs, 0),
    bench::oneValue("axoiLn_16s_C1RSfs", axoiLn_16s_C1RSfs, 0),
    bench::oneValue("axoiLn_32f_C1R", axoiLn_32f_C1R),
};
