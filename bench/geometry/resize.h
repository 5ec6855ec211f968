#pragma once

#include "axoi/geometry.h"
#include "bench.h"

namespace bench {

/// Times resizing a picture to `ratio` times its size against copying the result, or, for reductions, reading the
/// source; run(src, srcStep, dst, dstStep, dstSize, spec, buffer) is the call.
template <class T, class Run>
Bench resizing(const std::string &name, double ratio, int channels, InterpolationKind interpolation,
               Status (*init)(ImageSize, ImageSize, ResizeSpec *), Run run)
{
    const double bytes = double(sizeof(T)) * channels, written = ratio * ratio * bytes;
    return Bench(name + " x" + std::to_string(ratio).substr(0, 4),
                 ratio < 1 ? Traffic{bytes, 0} : Traffic{written, written}, [=](ImageSize size) {
                     const ImageSize dstSize = {int32_t(size.width * ratio), int32_t(size.height * ratio)};
                     int32_t specSize, bufferSize;
                     const bool wide = sizeof(T) == 8;
                     (wide ? axoiResizeGetSize_64f : axoiResizeGetSize_8u)(size, dstSize, interpolation, 0, &specSize,
                                                                           &bufferSize);
                     const auto block = randomBytes(std::size_t(specSize));
                     const auto spec = static_cast<ResizeSpec *>(block.get());
                     init(size, dstSize, spec);
                     (wide ? axoiResizeGetBufferSize_64f : axoiResizeGetBufferSize_8u)(spec, dstSize,
                                                                                       uint32_t(channels), &bufferSize);
                     return [=, src = Picture<T>(size, channels), dst = Picture<T>(dstSize, channels),
                             buffer = randomBytes(std::size_t(bufferSize)), keep = block] {
                         run(src.first, src.step, dst.first, dst.step, dstSize, spec,
                             static_cast<uint8_t *>(buffer.get()));
                     };
                 });
}

} // namespace bench
