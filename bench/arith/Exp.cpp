/*
 * Registers timings of axoiExp; the 32f form prepares its own source instead of using oneValue.
 */
#include "arith/OneValue.h"

static const bench::Bench forms[] = {
    bench::oneValue("axoiExp_8u_C1RSfs", axoiExp_8u_C1RSfs, 0),
    bench::oneValue("axoiExp_16u_C1RSfs", axoiExp_16u_C1RSfs, 0),
};

static const bench::Bench ofFloats("axoiExp_32f_C1R", {4, 4}, [](ImageSize size) {
    const bench::Picture<float> src(size), dst(size);
    // Picture fills floats with values up to 10006 / 64, about 156, and e^156 overflows a float.
    // Their logarithms stay near 5 at most.
    axoiLn_32f_C1R(src.first, src.step, src.first, src.step, size); // powers that are ordinary numbers
    return [=] { axoiExp_32f_C1R(src.first, src.step, dst.first, dst.step, size); };
});
