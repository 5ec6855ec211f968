/*
 * Benchmarks reordering channels between pictures of equal or different channel counts, and in
 * place. The counts from and to set both the pictures and the bytes per pixel: 32f_C4C3R reads 16
 * and writes 12.
 */
#include "axoi/datamove.h"
#include "bench.h"

using namespace bench;

template <class T>
static Bench swaps(const char *name, int from, int to,
                   Status (*function)(const T *, int32_t, T *, int32_t, ImageSize, const int32_t *))
{
    return Bench(name, {double(sizeof(T)) * from, double(sizeof(T)) * to}, [=](ImageSize size) {
        return [=, src = Picture<T>(size, from), dst = Picture<T>(size, to)] {
            // Exchanges the first and third channels and keeps the others: 10, 20, 30, 40 become
            // 30, 20, 10, 40.
            const int32_t order[] = {2, 1, 0, 3};
            function(src.first, src.step, dst.first, dst.step, size, order);
        };
    });
}
#define SWAPS(name, from, to) swaps(#name, from, to, name)

static const Bench all[] = {
    SWAPS(axoiSwapChannels_8u_C3R, 3, 3),    SWAPS(axoiSwapChannels_16s_C3R, 3, 3),
    SWAPS(axoiSwapChannels_32f_C3R, 3, 3),   SWAPS(axoiSwapChannels_8u_C4R, 4, 4),
    SWAPS(axoiSwapChannels_8u_AC4R, 4, 4),   SWAPS(axoiSwapChannels_8u_C4C3R, 4, 3),
    SWAPS(axoiSwapChannels_32f_C4C3R, 4, 3),
};
static const Bench fill("axoiSwapChannels_8u_C3C4R", {3, 4}, [](ImageSize size) {
    return [size, src = Picture<uint8_t>(size, 3), dst = Picture<uint8_t>(size, 4)] {
        // Index 3 lies past the source channels 0 to 2; only this call also passes a 255.
        const int32_t order[] = {2, 1, 0, 3};
        axoiSwapChannels_8u_C3C4R(src.first, src.step, dst.first, dst.step, size, order, 255);
    };
});
static const Bench inPlace("axoiSwapChannels_8u_C3IR", {3, 3}, [](ImageSize size) {
    return [size, image = Picture<uint8_t>(size, 3)] {
        // Applying this order twice restores the picture, so repeated runs alternate between two
        // states.
        const int32_t order[] = {2, 1, 0};
        axoiSwapChannels_8u_C3IR(image.first, image.step, size, order);
    };
});
