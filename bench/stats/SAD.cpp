/*
 * Benchmarks the sum of absolute differences between an image and a small template.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

/// A template of 16 x 16 pixels. `last` are the arguments behind the algorithm.
template <class T, class D, class F, class... Last>
static Bench differences(const char *name, F function, Last... last)
{
    return Bench(name, {sizeof(T), sizeof(D)}, [=](ImageSize size) {
        // `ShapeValid` yields results only where the template fits entirely, 1905 x 1065 for a
        // 1920 x 1080 source, so a destination of the source's size has room to spare.
        return [=, src = Picture<T>(size), tpl = Picture<T>({16, 16}), dst = Picture<D>(size)] {
            function(src.first, src.step, size, tpl.first, tpl.step, {16, 16}, dst.first, dst.step, ShapeValid,
                     last...);
        };
    });
}

// T and D can't be deduced from F, so each row names them.
static const Bench all[] = {
    differences<uint8_t, int32_t>("axoiSAD_8u32s_C1RSfs", axoiSAD_8u32s_C1RSfs, 0, nullptr),
    differences<uint16_t, int32_t>("axoiSAD_16u32s_C1RSfs", axoiSAD_16u32s_C1RSfs, 0, nullptr),
    differences<float, float>("axoiSAD_32f_C1R", axoiSAD_32f_C1R, nullptr),
};
