/*
 * Turns a function of one source and one destination image into a Bench with one-channel pictures.
 * Further arguments, such as a scale factor, are not deduced from the call, so a literal 0
 * converts to the type the function declares.
 */
#pragma once

#include "axoi/arith.h"
#include "bench.h"

namespace bench {

/// A function of one value.
template <class T, class... Rest>
Bench oneValue(const char *name, Status (*function)(const T *, int32_t, T *, int32_t, ImageSize, Rest...),
               std::type_identity_t<Rest>... rest)
{
    // The name is used as given; a caller that wants the scale factor shown writes it into the
    // name.
    return {name, {sizeof(T), sizeof(T)}, [=](ImageSize size) {
                return [=, src = Picture<T>(size), dst = Picture<T>(size)] {
                    function(src.first, src.step, dst.first, dst.step, size, rest...);
                };
            }};
}

} // namespace bench
