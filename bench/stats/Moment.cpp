/*
 * Benchmarks gathering image moments into a `MomentState`. The state is allocated and initialised
 * once in setup, and each call of the closure works on that same state.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

template <class T>
static Bench moments(const char *name, Status (*function)(const T *, int32_t, ImageSize, MomentState *), int channels)
{
    return Bench(name, {double(sizeof(T)) * channels, 0}, [=](ImageSize size) {
        // A fixed size, not a queried one: the state has to fit in it.
        const auto state = randomBytes(400);
        axoiMomentInit_64f(static_cast<MomentState *>(state.get()), 0);
        return [=, src = Picture<T>(size, channels)] {
            function(src.first, src.step, size, static_cast<MomentState *>(state.get()));
        };
    });
}

static const Bench all[] = {
    moments("axoiMoments64f_8u_C1R", axoiMoments64f_8u_C1R, 1),
    moments("axoiMoments64f_8u_C3R", axoiMoments64f_8u_C3R, 3),
    moments("axoiMoments64f_16u_C1R", axoiMoments64f_16u_C1R, 1),
    moments("axoiMoments64f_32f_C1R", axoiMoments64f_32f_C1R, 1),
};
