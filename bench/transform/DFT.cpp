/*
 * Benchmarks forward and inverse Fourier transforms of real and complex float images. Setup
 * queries the sizes, initialises a spec and allocates pictures; the closure then only transforms.
 * The spec depends on the image size but not on the channel count, so one pair of setup functions
 * serves the one-, three- and four-channel real transforms.
 */
#include <vector>

#include "axoi/transform.h"
#include "bench.h"

using namespace bench;

namespace {

template <class T>
using Function = Status (*)(const T *, int32_t, T *, int32_t, const Dft2DSpec *, uint8_t *);

template <class T>
Bench transform(std::string name, decltype(&axoiDFTGetSize_R_32f) getSize, decltype(&axoiDFTInit_R_32f) init,
                Function<T> function, int channels)
{
    const double bytes = double(channels * sizeof(T));
    return Bench(std::move(name), {bytes, bytes}, [=](ImageSize size) {
        int32_t specSize, initSize, workSize;
        // The flag and hint must match those given to `init` below, as they decide the sizes.
        getSize(size, NormNoDiv, AccuracyHintNone, &specSize, &initSize, &workSize);
        const auto memory = randomBytes(std::size_t(specSize)), work = randomBytes(std::size_t(workSize)),
                   scratch = randomBytes(std::size_t(initSize));
        const auto spec = static_cast<Dft2DSpec *>(memory.get());
        init(size, NormNoDiv, AccuracyHintNone, spec, static_cast<uint8_t *>(scratch.get()));
        // Pictures are made of floats even for complex pixels: one 32fc channel becomes two float
        // channels.
        const int floats = channels * int(sizeof(T) / sizeof(float));
        return [=, src = Picture<float>(size, floats), dst = Picture<float>(size, floats)] {
            function(reinterpret_cast<const T *>(src.first), src.step, reinterpret_cast<T *>(dst.first), dst.step, spec,
                     static_cast<uint8_t *>(work.get()));
            (void)memory;
        };
    });
}

// `kind` names the matching GetSize and Init pair, so R_32f gives axoiDFTGetSize_R_32f and
// axoiDFTInit_R_32f.
#define AXOI_BENCH(kind, name, channels) transform(#name, axoiDFTGetSize_##kind, axoiDFTInit_##kind, name, channels)

const Bench benches[] = {
    AXOI_BENCH(C_32fc, axoiDFTFwd_CToC_32fc_C1R, 1),   AXOI_BENCH(C_32fc, axoiDFTInv_CToC_32fc_C1R, 1),
    AXOI_BENCH(R_32f, axoiDFTFwd_RToPack_32f_C1R, 1),  AXOI_BENCH(R_32f, axoiDFTInv_PackToR_32f_C1R, 1),
    AXOI_BENCH(R_32f, axoiDFTFwd_RToPack_32f_C3R, 3),  AXOI_BENCH(R_32f, axoiDFTFwd_RToPack_32f_C4R, 4),
    AXOI_BENCH(R_32f, axoiDFTFwd_RToPack_32f_AC4R, 4),
};

} // namespace
