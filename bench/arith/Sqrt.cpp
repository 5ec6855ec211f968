/*
 * Registers timings of axoiSqrt, with scale factor 0 for the integer forms and none for 32f.
 */
#include "arith/OneValue.h"

static const bench::Bench forms[] = {
    bench::oneValue("axoiSqrt_8u_C1RSfs", axoiSqrt_8u_C1RSfs, 0),
    bench::oneValue("axoiSqrt_16u_C1RSfs", axoiSqrt_16u_C1RSfs, 0),
    bench::oneValue("axoiSqrt_16s_C1RSfs", axoiSqrt_16s_C1RSfs, 0),
    bench::oneValue("axoiSqrt_32f_C1R", axoiSqrt_32f_C1R),
};
