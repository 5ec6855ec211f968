/*
 * Benchmarks channel sums through the one-image overload of `numbers`. Float sums appear once per
 * accuracy hint, and the hint in the label tells those rows apart.
 */
#include "numbers.h"

using namespace bench;

static const Bench all[] = {
    NUMBERS(axoiSum_8u_C1R),
    NUMBERS(axoiSum_8u_C3R),
    NUMBERS(axoiSum_8u_C4R),
    NUMBERS(axoiSum_16u_C1R),
    NUMBERS(axoiSum_16u_C3R),
    NUMBERS(axoiSum_16u_C4R),
    NUMBERS(axoiSum_16s_C1R),
    NUMBERS(axoiSum_16s_C3R),
    NUMBERS(axoiSum_16s_C4R),
    NUMBERS(axoiSum_32f_C1R, AccuracyHintFast),
    NUMBERS(axoiSum_32f_C1R, AccuracyHintHigh),
    NUMBERS(axoiSum_32f_C3R, AccuracyHintFast),
    NUMBERS(axoiSum_32f_C3R, AccuracyHintHigh),
    NUMBERS(axoiSum_32f_C4R, AccuracyHintFast),
    NUMBERS(axoiSum_32f_C4R, AccuracyHintHigh),
};
