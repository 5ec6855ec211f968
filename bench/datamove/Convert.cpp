/*
 * Registers timings of conversions between pixel types, passing each function with its name as
 * text to conversion.
 */
#include "conversion.h"

// The first of the further arguments is the channel count; a rounding mode and a scale factor
// follow where the function takes them.
#define BENCH(name, ...) conversion(#name, name, __VA_ARGS__)

// The count repeats the digit of the layout in the name: 3 for C3R, 4 for AC4R. Conversions from
// 32f to integers name a rounding mode, some of them both modes in turn, and the RSfs forms add a
// scale factor, which is negative in the last entry.
static const bench::Bench benches[] = {
    BENCH(axoiConvert_8u32f_C1R, 1),
    BENCH(axoiConvert_8u32f_AC4R, 4),
    BENCH(axoiConvert_8u16s_C1R, 1),
    BENCH(axoiConvert_16u32f_C1R, 1),
    BENCH(axoiConvert_32u32f_C1R, 1),
    BENCH(axoiConvert_8s64f_C1R, 1),
    BENCH(axoiConvert_16s8u_C1R, 1),
    BENCH(axoiConvert_32s8u_C1R, 1),
    BENCH(axoiConvert_8s8u_C1Rs, 1),
    BENCH(axoiConvert_32f8u_C1R, 1, RoundNearestEven),
    BENCH(axoiConvert_32f8u_C1R, 1, RoundHalfAway),
    BENCH(axoiConvert_32f8u_AC4R, 4, RoundNearestEven),
    BENCH(axoiConvert_32f16s_C3R, 3, RoundNearestEven),
    BENCH(axoiConvert_32f16s_C3R, 3, RoundHalfAway),
    BENCH(axoiConvert_32f8u_C1RSfs, 1, RoundNearestEven, 2),
    BENCH(axoiConvert_32f32s_C1RSfs, 1, RoundNearestEven, 2),
    BENCH(axoiConvert_32f32u_C1RSfs, 1, RoundNearestEven, 2),
    BENCH(axoiConvert_64f8u_C1RSfs, 1, RoundHalfAway, 2),
    BENCH(axoiConvert_8u8s_C1RSfs, 1, RoundNearestEven, 2),
    BENCH(axoiConvert_16u16s_C1RSfs, 1, RoundNearestEven, 2),
    BENCH(axoiConvert_32s16s_C1RSfs, 1, RoundNearestEven, 2),
    BENCH(axoiConvert_32s16s_C1RSfs, 1, RoundHalfAway, 2),
    BENCH(axoiConvert_32u16u_C1RSfs, 1, RoundNearestEven, -2),
};
