/*
 * Registers timings of axoiAbs for 16s and 32f pixels.
 */
#include "arith/OneValue.h"

static const bench::Bench forms[] = {
    bench::oneValue("axoiAbs_16s_C1R", axoiAbs_16s_C1R),
    bench::oneValue("axoiAbs_32f_C1R", axoiAbs_32f_C1R),
};
