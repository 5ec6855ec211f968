/*
 * Benchmarks the quality index of two images of the same size and type. Both sources count as
 * traffic, so three 8-bit channels make 6 bytes per pixel.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

template <class T>
static Bench quality(const char *name,
                     Status (*function)(const T *, int32_t, const T *, int32_t, ImageSize, float *, uint8_t *),
                     int channels)
{
    return Bench(name, {2.0 * sizeof(T) * channels, 0}, [=](ImageSize size) {
        return [=, a = Picture<T>(size, channels), b = Picture<T>(size, channels)] {
            // One result per channel, so at most three channels fit.
            float results[3];
            uint8_t buffer[1];
            function(a.first, a.step, b.first, b.step, size, results, buffer);
        };
    });
}

static const Bench all[] = {
    quality("axoiQualityIndex_8u32f_C1R", axoiQualityIndex_8u32f_C1R, 1),
    quality("axoiQualityIndex_8u32f_C3R", axoiQualityIndex_8u32f_C3R, 3),
    quality("axoiQualityIndex_16u32f_C1R", axoiQualityIndex_16u32f_C1R, 1),
    quality("axoiQualityIndex_32f_C1R", axoiQualityIndex_32f_C1R, 1),
};
