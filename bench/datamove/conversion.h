/*
 * Builds a benchmark whose set-up allocates both pictures and whose returned closure only calls
 * the function with them.
 */
#pragma once

#include "axoi/datamove.h"
#include "bench.h"

/// Times a function from one image to another.
template <class S, class D, class... Extra>
bench::Bench conversion(const char *name, Status (*function)(const S *, int32_t, D *, int32_t, ImageSize, Extra...),
                        int channels, std::type_identity_t<Extra>... extra)
{
    // std::type_identity_t leaves Extra to be deduced from the function pointer alone, so a
    // literal 0 in a table converts to the type that the function takes.
    return {name, {double(channels * sizeof(S)), double(channels * sizeof(D))}, [=](ImageSize size) {
                return [=, src = bench::Picture<S>(size, channels), dst = bench::Picture<D>(size, channels)] {
                    function(src.first, src.step, dst.first, dst.step, size, extra...);
                };
            }};
}
