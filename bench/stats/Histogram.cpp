/*
 * Benchmarks 256-bin histograms over different contents and pixel types, with evenly spaced or
 * freely given levels. Setup fills the picture, builds the levels and initialises the spec; the
 * returned closure only counts.
 */
#include <axoi/stats.h>

#include <vector>

#include "bench.h"

using namespace bench;

namespace {

// `Random` leaves the picture as it was created; the other two overwrite it.
enum Kind { Random, Smooth, Flat };

template <class T>
Bench histogram(const char *name,
                Status (*function)(const T *, int32_t, ImageSize, int32_t *, const HistogramSpec *, uint8_t *),
                Kind kind, bool isUniform = true)
{
    return Bench(name, {sizeof(T), 0}, [=](ImageSize size) {
        // Any integer wider than a byte is taken for 16u, so T should be uint8_t, uint16_t or
        // float.
        constexpr ElementType type = std::is_floating_point_v<T> ? ElementType32f
                                     : sizeof(T) == 1            ? ElementType8u
                                                                 : ElementType16u;
        const Picture<T> src(size);
        // Smooth content holds each value for 37 elements and starts again after 200 values:
        // elements 0 to 36 are 0, 37 to 73 are 1, and element 7400 is 0 again.
        if (kind != Random)
            for (int64_t i = 0; i < int64_t{src.step} / int64_t{sizeof(T)} * size.height; ++i)
                src.first[i] = T(kind == Flat ? 100 : i / 37 % 200);
        // 257 levels bound 256 bins, the length of `counts` below.
        const int32_t count = 257;
        std::vector<float> levels(count);
        // The last level is 256 * 0.625 = 160, equal to `highest` for floats, so uniform and free
        // levels span the same range.
        for (int i = 0; i < count; ++i) levels[std::size_t(i)] = float(i) * 0.625F;
        const float lowest = 0,
                    highest = type == ElementType32f  ? 160
                              : type == ElementType8u ? 256
                                                      : 65536,
                    *const all = levels.data();
        int32_t specSize, bufferSize;
        axoiHistogramGetBufferSize(type, size, &count, 1, 0, &specSize, &bufferSize);
        const auto spec = randomBytes(std::size_t(specSize)), buffer = randomBytes(std::size_t(bufferSize) + 64);
        const auto to = static_cast<HistogramSpec *>(spec.get());
        if (isUniform) axoiHistogramUniformInit(type, &lowest, &highest, &count, 1, to);
        else axoiHistogramInit(type, &all, &count, 1, to);
        // `to` points into `spec`. Naming `spec` in the body makes the closure capture it and so
        // keep that memory alive.
        return [=] {
            int32_t counts[256];
            function(src.first, src.step, size, counts, to, static_cast<uint8_t *>(buffer.get()));
            (void)spec;
        };
    });
}

const Bench all[] = {
    histogram("axoiHistogram_8u_C1R random", axoiHistogram_8u_C1R, Random),
    histogram("axoiHistogram_8u_C1R smooth", axoiHistogram_8u_C1R, Smooth),
    histogram("axoiHistogram_8u_C1R flat", axoiHistogram_8u_C1R, Flat),
    histogram("axoiHistogram_16u_C1R random", axoiHistogram_16u_C1R, Random),
    histogram("axoiHistogram_32f_C1R uniform", axoiHistogram_32f_C1R, Random),
    histogram("axoiHistogram_32f_C1R 256 free levels", axoiHistogram_32f_C1R, Random, false),
};

} // namespace
