/*
 * Benchmarks conversions between element types.
 */
#include "conversion.h"

// The first variadic argument is the channel count; those after it are passed on to the function.
#define BENCH(name, ...) conversion(#name, name, __VA_ARGS__)

static const bench::Bench benches[] = {
    BENCH(axoiScale_8u16s_C1R, 1),
    BENCH(axoiScale_8u32s_C1R, 1),
    BENCH(axoiScale_16u8u_C1R, 1, AccuracyHintHigh),
    BENCH(axoiScale_32s8u_C3R, 3, AccuracyHintFast),
    BENCH(axoiScale_8u32f_C1R, 1, 0, 1),
    BENCH(axoiScale_32f8u_C1R, 1, 0, 1),
    BENCH(axoiScale_32f8u_AC4R, 4, 0, 1),
};
