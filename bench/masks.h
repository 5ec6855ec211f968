/*
 * Builds benchmarks for filters that take a `MaskShape`, deducing pixel types from the function's
 * signature and the channel count from its name.
 */
#pragma once

#include <axoi/filter.h>

#include "bench.h"

namespace bench {

/// A filter with a fixed mask. Its name says how many channels it has.
template <class T, class R, class Value>
Bench maskFilter(const std::string &name,
                 Status (*filter)(const T *, int32_t, R *, int32_t, ImageSize, MaskShape, BorderMode, Value, uint8_t *),
                 MaskShape mask)
{
    // A failed find returns npos, which is beyond any size. Names with neither C1 nor C3, such as
    // C4 and AC4, count as four channels.
    const int channels = name.find("C1") < name.size() ? 1 : name.find("C3") < name.size() ? 3 : 4;
    // Only the last digit is shown: a mask valued 55 reads as 5.
    return {name + ", " + std::to_string(mask % 10),
            {double(channels * sizeof(T)), double(channels * sizeof(R))},
            [=](ImageSize size) {
                return [=, src = Picture<T>(size, channels), dst = Picture<R>(size, channels)] {
                    uint8_t unused;
                    filter(src.first, src.step, dst.first, dst.step, size, mask, BorderReplicate, Value{}, &unused);
                };
            }};
}
#define MASK_FILTER(name, mask) bench::maskFilter(#name, name, mask)

} // namespace bench
