/*
 * Benchmarks dot products of two images through the two-source overload of `numbers`, which reads
 * the channel count from the digit before the final R, so AC4R counts as four. Float functions
 * also take an accuracy hint, which `NUMBERS` both passes on and adds to the label after a space.
 */
#include "numbers.h"

using namespace bench;

static const Bench all[] = {
    NUMBERS(axoiDotProd_8u64f_C1R),
    NUMBERS(axoiDotProd_8u64f_C3R),
    NUMBERS(axoiDotProd_8u64f_C4R),
    NUMBERS(axoiDotProd_8u64f_AC4R),
    NUMBERS(axoiDotProd_16u64f_C1R),
    NUMBERS(axoiDotProd_16u64f_C3R),
    NUMBERS(axoiDotProd_16u64f_C4R),
    NUMBERS(axoiDotProd_16u64f_AC4R),
    NUMBERS(axoiDotProd_16s64f_C1R),
    NUMBERS(axoiDotProd_16s64f_C3R),
    NUMBERS(axoiDotProd_16s64f_C4R),
    NUMBERS(axoiDotProd_16s64f_AC4R),
    NUMBERS(axoiDotProd_32u64f_C1R),
    NUMBERS(axoiDotProd_32u64f_C3R),
    NUMBERS(axoiDotProd_32u64f_C4R),
    NUMBERS(axoiDotProd_32u64f_AC4R),
    NUMBERS(axoiDotProd_32s64f_C1R),
    NUMBERS(axoiDotProd_32s64f_C3R),
    NUMBERS(axoiDotProd_32s64f_C4R),
    NUMBERS(axoiDotProd_32s64f_AC4R),
    NUMBERS(axoiDotProd_32f64f_C1R, AccuracyHintNone),
    NUMBERS(axoiDotProd_32f64f_C3R, AccuracyHintNone),
    NUMBERS(axoiDotProd_32f64f_C4R, AccuracyHintNone),
    NUMBERS(axoiDotProd_32f64f_AC4R, AccuracyHintNone),
};
