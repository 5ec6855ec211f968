/*
 * Registers timings of axoiAddC, which takes one image and a constant, through the form constant.
 */
#include "arith/TwoValues.h"

using namespace bench;

// A scale factor becomes part of the printed name, so the four 8u_C1RSfs entries stay apart: the
// last one ends in " / 2^-1".
static const Bench all[] = {
    AXOI_BENCH(constant, axoiAddC_8u_C1RSfs, 0),   AXOI_BENCH(constant, axoiAddC_8u_C1RSfs, 1),
    AXOI_BENCH(constant, axoiAddC_8u_C1RSfs, 2),   AXOI_BENCH(constant, axoiAddC_8u_C1RSfs, -1),
    AXOI_BENCH(constant, axoiAddC_8u_C3RSfs, 0),   AXOI_BENCH(constant, axoiAddC_8u_C3RSfs, 2),
    AXOI_BENCH(constant, axoiAddC_8u_AC4RSfs, 0),  AXOI_BENCH(constant, axoiAddC_8u_AC4RSfs, 2),
    AXOI_BENCH(constant, axoiAddC_16u_C1RSfs, 2),  AXOI_BENCH(constant, axoiAddC_16s_C1RSfs, 0),
    AXOI_BENCH(constant, axoiAddC_16s_C1RSfs, 2),  AXOI_BENCH(constant, axoiAddC_16s_C3RSfs, 0),
    AXOI_BENCH(constant, axoiAddC_16s_AC4RSfs, 0), AXOI_BENCH(constant, axoiAddC_32f_C1R),
    AXOI_BENCH(constant, axoiAddC_32f_C3R),        AXOI_BENCH(constant, axoiAddC_32f_AC4R),
};
