/*
 * Benchmarks remapping through two maps of floats, which hold for each destination pixel the
 * source position to sample. The set-up computes the maps once, as a slight turn combined with a
 * lens-like bend, so the reads run across source rows instead of along them. The timed closure
 * keeps copies of the map pictures and passes them to the library with the source and destination.
 */
#include <cmath>

#include "axoi/geometry.h"
#include "bench.h"

using namespace bench;

namespace {

template <class T>
using Call = Status (*)(const T *, ImageSize, int32_t, ImageRect, const float *, int32_t, const float *, int32_t, T *,
                        int32_t, ImageSize, SampleInterpolation);

/// Through a lens, turned by 3 degrees.
template <class T>
Bench remap(const std::string &name, int channels, SampleInterpolation kind, Call<T> run)
{
    const char *const kinds[] = {"nearest", "linear", "cubic", "Catmull-Rom"};
    const double bytes = double(sizeof(T)) * channels;
    // The lookup relies on the other four kinds halving to 0, 1, 2 and 3, so Lanczos is tested
    // first and never indexes the array. The 8 extra source bytes are the two floats read from the
    // maps: three 8-bit channels count as 3 + 8 = 11 bytes read and 3 written.
    return Bench(name + ", " + (kind == SampleLanczos ? "Lanczos" : kinds[kind / 2]), {bytes + 8, bytes},
                 [=](ImageSize size) {
                     const Picture<float> x(size), y(size);
                     // The angle is in radians: 0.0524 is about 3 degrees.
                     const double middle = size.width / 2.0, center = size.height / 2.0, c = std::cos(0.0524),
                                  s = std::sin(0.0524);
                     for (int v = 0; v < size.height; ++v)
                         for (int u = 0; u < size.width; ++u) {
                             // Both offsets are divided by half the width, so the turn does not
                             // skew pictures that are not square. The scale grows with the
                             // distance from the middle: 0.9 at the middle, 0.95 where a = 1 and b
                             // = 0.
                             const double a = (u - middle) / middle, b = (v - center) / middle,
                                          bend = middle * (0.9 + 0.05 * (a * a + b * b));
                             // The step counts bytes, so it is divided by 4 to index floats; the
                             // 64-bit product keeps large pictures from overflowing.
                             const auto at = int64_t{v} * x.step / 4 + u;
                             x.first[at] = float(middle + (a * c - b * s) * bend),
                             y.first[at] = float(center + (a * s + b * c) * bend);
                         }
                     return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels)] {
                         run(src.first, size, src.step, {0, 0, size.width, size.height}, x.first, x.step, y.first,
                             y.step, dst.first, dst.step, size, kind);
                     };
                 });
}

#define REMAP(type, layout, channels, kind) \
    remap("axoiRemap_" #type "_" #layout "R", channels, Sample##kind, axoiRemap_##type##_##layout##R)
#define KINDS(type, layout, channels)                                                    \
    REMAP(type, layout, channels, Nearest), REMAP(type, layout, channels, Linear),       \
        REMAP(type, layout, channels, Cubic), REMAP(type, layout, channels, CatmullRom), \
        REMAP(type, layout, channels, Lanczos)

// Four layouts with five interpolations each, 20 benchmarks in all.
const Bench benches[] = {KINDS(8u, C1, 1), KINDS(8u, C3, 3), KINDS(32f, C1, 1), KINDS(32f, C3, 3)};

} // namespace
