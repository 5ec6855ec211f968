/*
 * Benchmarks filling a picture with a constant, given by value, through a pointer or under a mask.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

template <class T>
static Bench sets(const char *name, int channels, Status (*function)(const T *, T *, int32_t, ImageSize))
{
    // No picture is read, so the first figure is 0; a 32f_C4R pixel takes 4 x 4 = 16 bytes.
    return Bench(name, {0, double(sizeof(T)) * channels}, [=](ImageSize size) {
        return [=, dst = Picture<T>(size, channels)] {
            // Four values are enough for both channel counts listed, 3 and 4.
            const T value[] = {1, 2, 3, 4};
            function(value, dst.first, dst.step, size);
        };
    });
}
#define SETS(name, channels) sets(#name, channels, name)

static const Bench whole[] = {
    SETS(axoiSet_8u_C3R, 3),
    SETS(axoiSet_32f_C4R, 4),
    SETS(axoiSet_8u_AC4R, 4),
    SETS(axoiSet_32f_AC4R, 4),
};
static const Bench one("axoiSet_8u_C1R", {0, 1}, [](ImageSize size) {
    return [size, dst = Picture<uint8_t>(size)] { axoiSet_8u_C1R(7, dst.first, dst.step, size); };
});
// The byte read per pixel is that of the mask.
static const Bench masked("axoiSet_8u_C3MR", {1, 3}, [](ImageSize size) {
    return [size, dst = Picture<uint8_t>(size, 3), mask = Picture<uint8_t>(size)] {
        const uint8_t value[] = {1, 2, 3};
        axoiSet_8u_C3MR(value, dst.first, dst.step, size, mask.first, mask.step);
    };
});
