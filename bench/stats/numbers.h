#pragma once

#include <cstring>

#include "axoi/stats.h"
#include "bench.h"

namespace bench {

/// The layout ends the function's name, which a hint may follow.
inline int channelsOf(const char *name) { return name[std::strcspn(name, " ") - 2] - '0'; }

/// A function that makes numbers of an image or two, for the table of its family.
template <class T, class... Hint>
Bench numbers(const char *name, Status (*function)(const T *, int32_t, ImageSize, double *, Hint...),
              std::type_identity_t<Hint>... hint)
{
    const int channels = channelsOf(name);
    return Bench(name, {double(sizeof(T)) * channels, 0}, [=](ImageSize size) {
        return [=, src = Picture<T>(size, channels)] {
            double results[4];
            function(src.first, src.step, size, results, hint...);
        };
    });
}
template <class T, class... Hint>
Bench numbers(const char *name,
              Status (*function)(const T *, int32_t, const T *, int32_t, ImageSize, double *, Hint...),
              std::type_identity_t<Hint>... hint)
{
    const int channels = channelsOf(name);
    return Bench(name, {2.0 * sizeof(T) * channels, 0}, [=](ImageSize size) {
        return [=, src1 = Picture<T>(size, channels), src2 = Picture<T>(size, channels)] {
            double results[4];
            function(src1.first, src1.step, src2.first, src2.step, size, results, hint...);
        };
    });
}
#define NUMBERS(name, ...) numbers(#name " " #__VA_ARGS__, name, ##__VA_ARGS__)

} // namespace bench
