/*
 * Registers timings of axoiComplement and axoiNot, which take one image and no further arguments.
 */
#include <axoi/arith.h>

#include "arith/OneValue.h"

static const bench::Bench forms[] = {
    bench::oneValue("axoiComplement_8s_C1R", axoiComplement_8s_C1R),
    bench::oneValue("axoiComplement_32s_C1R", axoiComplement_32s_C1R),
    bench::oneValue("axoiNot_8u_C1R", axoiNot_8u_C1R),
};
