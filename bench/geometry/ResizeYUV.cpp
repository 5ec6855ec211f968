/*
 * Benchmarks resizing of 4:2:0 planes, of packed 4:2:2 pictures, and of single-channel pictures
 * with the filter-based Lanczos resizer. The first and last build a spec during set-up and keep
 * its memory in the timed closure, while the 4:2:2 resizer needs only a work buffer. Destination
 * sizes come from the ratio and are rounded down, to even numbers where chrominance is shared
 * between pixels.
 */
#include "resize.h"

using namespace bench;

/// Planes of luminance and of pairs of chrominance.
static Bench planes(const char *name, double ratio, bool super)
{
    // Each 2x2 block has four luminance bytes and one pair of chrominance bytes, so 6 / 4 = 1.5
    // bytes per pixel. At ratio 0.5 the destination counts 1.5 * 0.25 = 0.375 per source pixel.
    return Bench(name, {1.5, 1.5 * ratio * ratio}, [=](ImageSize size) {
        // Clearing the lowest bit makes both sides even, so the chrominance plane is exactly half
        // as large: a width of 300 at 0.75 gives 225, then 224, and 112 pairs.
        const ImageSize dst = {int32_t(size.width * ratio) & ~1, int32_t(size.height * ratio) & ~1};
        const ImageSize half = {size.width / 2, size.height / 2}, dstHalf = {dst.width / 2, dst.height / 2};
        int32_t specSize, initSize, bufferSize;
        axoiResizeYUV420GetSize(size, dst, super ? InterpolationSuper : InterpolationLanczos, 0, &specSize, &initSize);
        const auto block = randomBytes(std::size_t(specSize)), init = randomBytes(std::size_t(initSize));
        const auto spec = static_cast<ResizeSpec *>(block.get());
        // Only the Lanczos init takes the init memory, which is released when the set-up returns.
        if (super) axoiResizeYUV420SuperInit(size, dst, spec);
        else axoiResizeYUV420LanczosInit(size, dst, 3, spec, static_cast<uint8_t *>(init.get()));
        // The buffer size is read from the spec, so this must follow the init.
        axoiResizeYUV420GetBufferSize(spec, dst, &bufferSize);
        // The copy named keep owns the memory that spec points into.
        return
            [=, keep = block, y = Picture<uint8_t>(size), c = Picture<uint8_t>(half, 2), dstY = Picture<uint8_t>(dst),
             dstC = Picture<uint8_t>(dstHalf, 2), buffer = randomBytes(std::size_t(bufferSize))] {
                const auto memory = static_cast<uint8_t *>(buffer.get());
                if (super)
                    axoiResizeYUV420Super_8u_P2R(y.first, y.step, c.first, c.step, dstY.first, dstY.step, dstC.first,
                                                 dstC.step, {0, 0}, dst, spec, memory);
                else
                    axoiResizeYUV420Lanczos_8u_P2R(y.first, y.step, c.first, c.step, dstY.first, dstY.step, dstC.first,
                                                   dstC.step, {0, 0}, dst, BorderReplicate, nullptr, spec, memory);
            };
    });
}

static Bench pairs(const char *name, double ratio, SampleInterpolation kind)
{
    // Two bytes per pixel: one of luminance and, on average, one of the chrominance that two
    // neighbours share.
    return Bench(name, {2, 2 * ratio * ratio}, [=](ImageSize size) {
        // Chrominance is shared only along the row, so just the width is made even; the height may
        // be odd.
        const ImageSize dst = {int32_t(size.width * ratio) & ~1, int32_t(size.height * ratio)};
        const ImageRect all = {0, 0, size.width, size.height};
        int32_t bytes;
        axoiResizeYCbCr422GetBufSize(all, dst, kind, &bytes);
        return [=, src = Picture<uint8_t>(size, 2), to = Picture<uint8_t>(dst, 2),
                buffer = randomBytes(std::size_t(bytes))] {
            axoiResizeYCbCr422_8u_C2R(src.first, size, src.step, all, to.first, to.step, dst, kind,
                                      static_cast<uint8_t *>(buffer.get()));
        };
    });
}

static Bench filter(const char *name, double ratio)
{
    return Bench(name, {1, ratio * ratio}, [=](ImageSize size) {
        const ImageSize dst = {int32_t(size.width * ratio), int32_t(size.height * ratio)};
        int32_t bytes;
        // This resizer works from its spec alone, so the size asked for here is the only extra
        // memory.
        axoiResizeFilterGetSize_8u_C1R(size, dst, ResizeFilterLanczos, &bytes);
        const auto block = randomBytes(std::size_t(bytes));
        const auto spec = static_cast<ResizeFilterSpec *>(block.get());
        axoiResizeFilterInit_8u_C1R(spec, size, dst, ResizeFilterLanczos);
        return [=, keep = block, src = Picture<uint8_t>(size), to = Picture<uint8_t>(dst)] {
            axoiResizeFilter_8u_C1R(src.first, src.step, size, to.first, to.step, dst, spec);
        };
    });
}

static const Bench benches[] = {
    planes("axoiResizeYUV420Super_8u_P2R x0.5", 0.5, true),
    planes("axoiResizeYUV420Super_8u_P2R x0.75", 0.75, true),
    planes("axoiResizeYUV420Lanczos_8u_P2R x1.5", 1.5, false),
    pairs("axoiResizeYCbCr422_8u_C2R, nearest x1.5", 1.5, SampleNearest),
    pairs("axoiResizeYCbCr422_8u_C2R, linear x1.5", 1.5, SampleLinear),
    pairs("axoiResizeYCbCr422_8u_C2R, linear x0.5", 0.5, SampleLinear),
    pairs("axoiResizeYCbCr422_8u_C2R, cubic x1.5", 1.5, SampleCubic),
    pairs("axoiResizeYCbCr422_8u_C2R, Lanczos x1.5", 1.5, SampleLanczos),
    filter("axoiResizeFilter_8u_C1R x2", 2),
    filter("axoiResizeFilter_8u_C1R x0.5", 0.5),
};
