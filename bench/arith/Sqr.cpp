/*
 * Registers timings of axoiSqr. oneValue leaves names alone, so the scale factor is written out in
 * the text and has to agree with the argument.
 */
#include "arith/OneValue.h"

static const bench::Bench forms[] = {
    bench::oneValue("axoiSqr_8u_C1RSfs", axoiSqr_8u_C1RSfs, 0),
    bench::oneValue("axoiSqr_8u_C1RSfs / 2^8", axoiSqr_8u_C1RSfs, 8),
    bench::oneValue("axoiSqr_16u_C1RSfs / 2^16", axoiSqr_16u_C1RSfs, 16),
    bench::oneValue("axoiSqr_16s_C1RSfs / 2^15", axoiSqr_16s_C1RSfs, 15),
    bench::oneValue("axoiSqr_32f_C1R", axoiSqr_32f_C1R),
};
