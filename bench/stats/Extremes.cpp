/*
 * Benchmarks searches for the least and greatest values, some with their positions. `pictureFor`
 * prepares a source that forces a full scan, and `extremes` adapts to however many result pointers
 * a function takes.
 */
#include <axoi/stats.h>

#include "bench.h"

using namespace bench;

namespace {

/// A search ends where it finds both ends of the type, which these images don't hold.
template <class T>
Picture<T> pictureFor(ImageSize size, int channels)
{
    Picture<T> picture(size, channels);
    // Halving and adding one maps 8-bit values to 1 to 128 and signed 16-bit ones to -16383 to
    // 16384. The loop covers whole steps, padding included.
    if constexpr (std::is_integral_v<T>)
        for (int64_t i = 0; i < int64_t{picture.step} / int64_t{sizeof(T)} * size.height; ++i)
            picture.first[i] = T(picture.first[i] / 2 + 1);
    return picture;
}

// `Places` is deduced from the pointers behind the first result and may be empty.
template <class T, class... Places>
Bench extremes(const char *name, Status (*function)(const T *, int32_t, ImageSize, T *, Places *...), int channels)
{
    return Bench(name, {double(sizeof(T)) * channels, 0}, [=](ImageSize size) {
        return [=, src = pictureFor<T>(size, channels)] {
            T values[4];
            // One array of four per extra pointer, enough for four channels; `apply` spreads them
            // into the call as arguments.
            std::tuple<Places[4]...> places;
            std::apply([&](auto &...p) { function(src.first, src.step, size, values, p...); }, places);
        };
    });
}
#define EXTREMES(name, channels) extremes(#name, name, channels)

const Bench all[] = {
    EXTREMES(axoiMin_8u_C1R, 1),      EXTREMES(axoiMinMax_8u_C1R, 1),   EXTREMES(axoiMinMax_8u_C3R, 3),
    EXTREMES(axoiMinMax_8u_C4R, 4),   EXTREMES(axoiMaxIndx_8u_C1R, 1),  EXTREMES(axoiMaxIndx_8u_C3R, 3),
    EXTREMES(axoiMax_16u_C1R, 1),     EXTREMES(axoiMinIndx_16u_C1R, 1), EXTREMES(axoiMinMax_16s_C3R, 3),
    EXTREMES(axoiMinMax_32f_C1R, 1),  EXTREMES(axoiMinMax_32f_C3R, 3),  EXTREMES(axoiMinMax_32f_AC4R, 4),
    EXTREMES(axoiMinIndx_32f_C1R, 1),
};

} // namespace
