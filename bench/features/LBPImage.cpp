/*
 * Benchmarks local binary patterns: codes from 3 x 3 and 5 x 5 neighbourhoods, and the horizontal
 * correlation of two pictures. Both templates deduce their element types from the function passed
 * in, so a table entry needs only a name and a function.
 */
#include "axoi/features.h"
#include "bench.h"

using namespace bench;

template <class T, class Code>
static Bench patterns(const char *name,
                      Status (*run)(const T *, int32_t, Code *, int32_t, ImageSize, LbpMode, BorderMode, const void *))
{
    // The code can be wider or narrower than the pixel: 8u16u reads 1 byte and writes 2, 32f8u
    // reads 4 and writes 1.
    return Bench(name, {sizeof(T), sizeof(Code)}, [=](ImageSize size) {
        return [=, src = Picture<T>(size), dst = Picture<Code>(size)] {
            run(src.first, src.step, dst.first, dst.step, size, LbpModeClockwise, BorderReplicate, nullptr);
        };
    });
}

template <class T>
static Bench correlation(const char *name, Status (*run)(const T *, int32_t, const T *, int32_t, T *, int32_t,
                                                         ImageSize, int32_t, BorderMode, const void *))
{
    // Two pictures are read for each one written, so 16u reads 4 bytes per pixel and writes 2.
    return Bench(name, {2 * sizeof(T), sizeof(T)}, [=](ImageSize size) {
        return [=, a = Picture<T>(size), b = Picture<T>(size), dst = Picture<T>(size)] {
            run(a.first, a.step, b.first, b.step, dst.first, dst.step, size, 5, BorderReplicate, nullptr);
        };
    });
}

static const Bench benches[] = {
    patterns("axoiLBPImageMode3x3_8u_C1R", axoiLBPImageMode3x3_8u_C1R),
    patterns("axoiLBPImageMode3x3_32f8u_C1R", axoiLBPImageMode3x3_32f8u_C1R),
    patterns("axoiLBPImageMode5x5_8u16u_C1R", axoiLBPImageMode5x5_8u16u_C1R),
    patterns("axoiLBPImageMode5x5_32f16u_C1R", axoiLBPImageMode5x5_32f16u_C1R),
    correlation("axoiLBPImageHorizCorr_8u_C1R", axoiLBPImageHorizCorr_8u_C1R),
    correlation("axoiLBPImageHorizCorr_16u_C1R", axoiLBPImageHorizCorr_16u_C1R),
};
