/*
 * Provides the form shift for functions that take one image and a shift count, building on
 * arithmetic.
 */
#pragma once

#include <axoi/arith.h>

#include "arith/TwoValues.h"

using namespace bench;

template <class T, class Value>
Bench shift(const char *name, Status (*f)(const T *, int32_t, Value, T *, int32_t, ImageSize))
{
    const auto run = [f](auto &a, auto &, auto &dst, ImageSize size) {
        static const uint32_t counts[] = {3, 1, 2, 0};
        /* Value is a pointer for functions that take a count for each channel, and these get the
           whole array. The others get the first count, 3. */
        if constexpr (std::is_pointer_v<Value>) f(a.first, a.step, counts, dst.first, dst.step, size);
        else f(a.first, a.step, counts[0], dst.first, dst.step, size);
    };
    return arithmetic<T>(name, 1, run);
}
