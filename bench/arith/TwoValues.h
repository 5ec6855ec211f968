/*
 * Turns functions of two operands into Bench objects. The macro passes a function along with its
 * name as text; constant and images wrap the call in a lambda of one shape, and arithmetic derives
 * channels, traffic and label from the name and allocates the pictures. Scale factors travel as a
 * pack, which is empty for functions without one.
 */
#pragma once

#include "axoi/arith.h"
#include "bench.h"

namespace bench {

/// Benchmarks of functions of an image and a constant, and of two images.
///
///     static const Bench all[] = {AXOI_BENCH(constant, axoiAddC_8u_C1RSfs, 3)}; // with scale factor 3
#define AXOI_BENCH(form, name, ...) form(#name, name __VA_OPT__(, ) __VA_ARGS__)

// Calls run with two sources, the destination, the size and the scale factors. The second source
// is made even when images is 1, and run then ignores it.
template <class T, class... ScaleFactor>
Bench arithmetic(const std::string &name, int images, auto run, ScaleFactor... scaleFactor)
{
    // The digit after the last capital C is the channel count: axoiAddC_8u_AC4RSfs gives 4. The
    // name must therefore contain a layout such as C1 or AC4 with no capital C after it.
    const int channels = name[name.rfind('C') + 1] - '0';
    const double bytes = channels * sizeof(T);
    // Two 8u_C1 images with factor 2 give 2 bytes read, 1 written and a name ending in " / 2^2".
    // Without a factor the fold leaves the name as it is.
    return {(name + ... + (" / 2^" + std::to_string(scaleFactor))), {images * bytes, bytes}, [=](ImageSize size) {
                return [=, a = Picture<T>(size, channels), b = Picture<T>(size, channels),
                        dst = Picture<T>(size, channels)] { run(a, b, dst, size, scaleFactor...); };
            }};
}

template <class T, class Value, class... S>
Bench constant(const char *name, Status (*f)(const T *, int32_t, Value, T *, int32_t, ImageSize, S...),
               std::type_identity_t<S>... scaleFactor)
{
    const auto run = [f](auto &a, auto &, auto &dst, auto... rest) {
        static const T values[] = {3, 5, 7, 9};
        // A pointer type means one constant for each channel, so the array is passed; otherwise
        // its first value, 3, is.
        if constexpr (std::is_pointer_v<Value>) f(a.first, a.step, values, dst.first, dst.step, rest...);
        else f(a.first, a.step, values[0], dst.first, dst.step, rest...);
    };
    return arithmetic<T>(name, 1, run, scaleFactor...);
}

template <class T, class... S>
Bench images(const char *name, Status (*f)(const T *, int32_t, const T *, int32_t, T *, int32_t, ImageSize, S...),
             std::type_identity_t<S>... scaleFactor)
{
    const auto run = [f](auto &a, auto &b, auto &dst, auto... rest) {
        f(a.first, a.step, b.first, b.step, dst.first, dst.step, rest...);
    };
    return arithmetic<T>(name, 2, run, scaleFactor...);
}

} // namespace bench
