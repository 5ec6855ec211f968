/*
 * Benchmarks counting the pixels whose values lie between two bounds. The two `count` overloads
 * differ in how the bounds are passed: by value for one channel, or as arrays with one entry per
 * channel. The function's signature and the extra channel argument pick the overload.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

template <class T>
static Bench count(const char *name, Status (*function)(const T *, int32_t, ImageSize, int32_t *, T, T))
{
    return Bench(name, {sizeof(T), 0}, [=](ImageSize size) {
        return [=, src = Picture<T>(size)] {
            int32_t found;
            function(src.first, src.step, size, &found, 40, 90);
        };
    });
}
template <class T>
static Bench count(const char *name, Status (*function)(const T *, int32_t, ImageSize, int32_t *, const T *, const T *),
                   int channels)
{
    return Bench(name, {double(sizeof(T)) * channels, 0}, [=](ImageSize size) {
        return [=, src = Picture<T>(size, channels)] {
            // The arrays hold three entries, which limits this overload to three channels.
            const T low[] = {40, 50, 0}, high[] = {90, 90, 90};
            int32_t found[3];
            function(src.first, src.step, size, found, low, high);
        };
    });
}

static const Bench all[] = {
    count("axoiCountInRange_8u_C1R", axoiCountInRange_8u_C1R),
    count("axoiCountInRange_8u_C3R", axoiCountInRange_8u_C3R, 3),
    count("axoiCountInRange_32f_C1R", axoiCountInRange_32f_C1R),
    count("axoiCountInRange_32f_C3R", axoiCountInRange_32f_C3R, 3),
};
