/*
 * Benchmarks image means through `numbers`; only the float version takes a hint.
 */
#include "numbers.h"

using namespace bench;

static const Bench all[] = {
    NUMBERS(axoiMean_8u_C1R),
    NUMBERS(axoiMean_8u_C3R),
    NUMBERS(axoiMean_32f_C1R, AccuracyHintFast),
};
