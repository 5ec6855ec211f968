/*
 * Benchmarks copying one channel into three; both pictures are made before the timed call.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

static const Bench duplicate("axoiDup_8u_C1C3R", {1, 3}, [](ImageSize size) {
    return [size, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size, 3)] {
        axoiDup_8u_C1C3R(src.first, src.step, dst.first, dst.step, size);
    };
});
