/*
 * Shared scaffolding for resize benchmarks. `resizing` builds the spec, buffer and pictures for
 * each size and returns a closure that calls `run` with seven arguments. `withBorder` and
 * `withoutBorder` wrap the two shapes of library function so that both accept that one argument
 * list.
 */
#pragma once

#include "axoi/geometry.h"
#include "bench.h"

namespace bench {

/// Times resizing a picture to `ratio` times its size against copying the result, or, for reductions, reading the
/// source; run(src, srcStep, dst, dstStep, dstSize, spec, buffer) is the call.
template <class T, class Run>
Bench resizing(const std::string &name, double ratio, int channels, InterpolationKind interpolation,
               std::function<Status(ImageSize, ImageSize, ResizeSpec *)> init, Run run, uint32_t antialiasing = 0)
{
    // Traffic is counted per source pixel. Three 8-bit channels at a ratio of 2 make 2 * 2 * 3 =
    // 12 bytes written; at 0.5 the 3 source bytes count instead.
    const double bytes = double(sizeof(T)) * channels, written = ratio * ratio * bytes;
    // Four characters of the ratio are kept, so 0.5 shows as 0.50, and ratios that differ only
    // later share a name.
    return Bench(name + " x" + std::to_string(ratio).substr(0, 4),
                 ratio < 1 ? Traffic{bytes, 0} : Traffic{written, written}, [=](ImageSize size) {
                     // The cast drops fractions: a width of 1921 at 0.5 becomes 960.
                     const ImageSize dstSize = {int32_t(size.width * ratio), int32_t(size.height * ratio)};
                     int32_t specSize, bufferSize;
                     const bool wide = sizeof(T) == 8;
                     (wide ? axoiResizeGetSize_64f : axoiResizeGetSize_8u)(size, dstSize, interpolation, antialiasing,
                                                                           &specSize, &bufferSize);
                     const auto block = randomBytes(std::size_t(specSize));
                     const auto spec = static_cast<ResizeSpec *>(block.get());
                     // The buffer size is asked of the spec, so `init` has to come first. That
                     // query also replaces the `bufferSize` which the first one stored.
                     init(size, dstSize, spec);
                     (wide ? axoiResizeGetBufferSize_64f : axoiResizeGetBufferSize_8u)(spec, dstSize,
                                                                                       uint32_t(channels), &bufferSize);
                     // `keep` owns the memory behind the raw `spec` pointer.
                     return [=, src = Picture<T>(size, channels), dst = Picture<T>(dstSize, channels),
                             buffer = randomBytes(std::size_t(bufferSize)), keep = block] {
                         run(src.first, src.step, dst.first, dst.step, dstSize, spec,
                             static_cast<uint8_t *>(buffer.get()));
                     };
                 });
}

/// The kinds of resizing that need pixels beyond the source's edges.
template <class T>
using ResizeRun = Status (*)(const T *, int32_t, T *, int32_t, ImagePoint, ImageSize, BorderMode, const T *,
                             const ResizeSpec *, uint8_t *);
template <class T>
auto withBorder(ResizeRun<T> run)
{
    // `rest` is the spec and the buffer, passed on in that order behind the border arguments.
    return [run](const T *src, int32_t srcStep, T *dst, int32_t dstStep, ImageSize size, auto... rest) {
        run(src, srcStep, dst, dstStep, {0, 0}, size, BorderReplicate, nullptr, rest...);
    };
}

/// Those that don't.
template <class T>
auto withoutBorder(Status (*run)(const T *, int32_t, T *, int32_t, ImagePoint, ImageSize, const ResizeSpec *,
                                 uint8_t *))
{
    return [run](const T *src, int32_t srcStep, T *dst, int32_t dstStep, ImageSize size, auto... rest) {
        run(src, srcStep, dst, dstStep, {0, 0}, size, rest...);
    };
}

} // namespace bench
