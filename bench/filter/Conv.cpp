/*
 * Benchmarks convolution with square kernels from 3 to 63 pixels a side. The set-up enlarges the
 * source so that the result has exactly the requested size, and prepares the kernel and work
 * buffer that the closure then reuses.
 */
#include <axoi/filter.h>

#include <string>

#include "bench.h"

using namespace bench;

/// A kernel of this many pixels in each direction, on the places where it lies within the image.
template <class T, class F>
static Bench convolution(const char *name, F function, int channels, int side)
{
    // Chosen by size alone, so T must be uint8_t, int16_t or float; another two-byte type would be
    // taken for 16s.
    constexpr ElementType type = sizeof(T) == 1 ? ElementType8u : sizeof(T) == 2 ? ElementType16s : ElementType32f;
    const double bytes = channels * sizeof(T);
    return {name + (", " + std::to_string(side)), {bytes, bytes}, [=](ImageSize size) {
                int32_t bufferBytes;
                // Only full overlaps count, which costs side - 1 pixels each way: with side 5, a
                // source 644 wide gives 644 - 5 + 1 = 640.
                const ImageSize all = {size.width + side - 1, size.height + side - 1}, few = {side, side};
                axoiConvGetBufferSize(all, few, type, channels, ShapeValid, &bufferBytes);
                const Picture<T> kernel(few, channels);
                // Brings 16-bit weights into -128 to 127. The step is in bytes, so half of it is
                // the elements in a row, padding included. For other types the loop ends at its
                // first test.
                for (int64_t i = 0; sizeof(T) == 2 && i < kernel.step / 2 * side; ++i) kernel.first[i] /= 256;
                return [=, src = Picture<T>(all, channels), dst = Picture<T>(size, channels),
                        buffer = randomBytes(std::size_t(bufferBytes))] {
                    const auto work = static_cast<uint8_t *>(buffer.get());
                    // The integer versions take one more argument, so the two calls cannot share a
                    // branch that compiles for both. For side 5 it is 3200, the sum of 25 weights
                    // of 128.
                    if constexpr (sizeof(T) == 4)
                        function(src.first, src.step, all, kernel.first, kernel.step, few, dst.first, dst.step,
                                 ShapeValid, work);
                    else
                        function(src.first, src.step, all, kernel.first, kernel.step, few, dst.first, dst.step,
                                 side * side * 128, ShapeValid, work);
                };
            }};
}

#define CONV(T, name, channels, side) convolution<T>(#name, name, channels, side)
static const Bench benches[] = {
    CONV(uint8_t, axoiConv_8u_C1R, 1, 3),  CONV(uint8_t, axoiConv_8u_C1R, 1, 5),  CONV(uint8_t, axoiConv_8u_C1R, 1, 7),
    CONV(uint8_t, axoiConv_8u_C1R, 1, 11), CONV(uint8_t, axoiConv_8u_C1R, 1, 31), CONV(uint8_t, axoiConv_8u_C1R, 1, 63),
    CONV(float, axoiConv_32f_C1R, 1, 63),  CONV(uint8_t, axoiConv_8u_C3R, 3, 5),  CONV(int16_t, axoiConv_16s_C1R, 1, 5),
    CONV(float, axoiConv_32f_C1R, 1, 3),   CONV(float, axoiConv_32f_C1R, 1, 5),   CONV(float, axoiConv_32f_C1R, 1, 7),
    CONV(float, axoiConv_32f_C1R, 1, 11),  CONV(float, axoiConv_32f_C1R, 1, 31),  CONV(float, axoiConv_32f_C3R, 3, 5),
};
#undef CONV
