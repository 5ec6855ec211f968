/*
 * Benchmarks the search for the least and greatest value in each square block of a single-channel
 * image. Only the source counts as traffic, since the results are small beside it.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

namespace {

template <class T>
Bench blocks(const char *name,
             Status (*function)(const T *, int32_t, ImageSize, T *, int32_t, T *, int32_t, ImageSize, T *, T *),
             int32_t length)
{
    return Bench(name, {sizeof(T), 0}, [=](ImageSize size) {
        // Rounds up so that a partial block at the edge has its place: 1921 pixels in blocks of 8
        // give 1920 / 8 + 1 = 241.
        const ImageSize across{(size.width - 1) / length + 1, (size.height - 1) / length + 1};
        return [=, src = Picture<T>(size), least = Picture<T>(across), most = Picture<T>(across)] {
            T ofAll[2];
            function(src.first, src.step, size, least.first, least.step, most.first, most.step, {length, length}, ofAll,
                     ofAll + 1);
        };
    });
}
#define BLOCKS(name, length) blocks(#name " by " #length, name, length)

const Bench all[] = {
    BLOCKS(axoiBlockMinMax_8u_C1R, 8),   BLOCKS(axoiBlockMinMax_32f_C1R, 8),  BLOCKS(axoiBlockMinMax_8u_C1R, 16),
    BLOCKS(axoiBlockMinMax_16u_C1R, 16), BLOCKS(axoiBlockMinMax_32f_C1R, 16),
};

} // namespace
