/*
 * Registers timings of axoiAnd on two images and axoiAndC with a constant.
 */
#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

static const Bench all[] = {
    AXOI_BENCH(images, axoiAnd_8u_C1R),
    AXOI_BENCH(images, axoiAnd_32s_AC4R),
    AXOI_BENCH(constant, axoiAndC_8u_C3R),
};
