/*
 * Benchmarks deconvolution by Fourier transform and by ten rounds of iteration. Both set-ups ask
 * for the size of a state block, initialise it with a flat kernel and hand it to the closure,
 * which passes it to each call.
 */
#include <axoi/filter.h>

#include <vector>

#include "bench.h"

using namespace bench;

/// A kernel of 5 x 5 taps, on the power of two that the image fits in with it.
static const Bench byFourier("axoiDeconvFFT_32f_C1R", {4, 4}, [](ImageSize size) {
    // Finds the smallest power of two that holds the width plus 4: 640 gives 644, so 1024 and
    // order 10.
    int order = 0;
    while (1 << order < size.width + 4) ++order;
    int32_t bytes;
    axoiDeconvFFTGetSize_32f(1, 5, order, &bytes);
    const auto state = randomBytes(std::size_t(bytes));
    // 25 equal taps that add up to 1.
    const std::vector<float> kernel(25, 1 / 25.f);
    axoiDeconvFFTInit_32f_C1R(static_cast<uint8_t *>(state.get()), kernel.data(), 5, order, 1e-6f);
    return [=, src = Picture<float>(size), dst = Picture<float>(size)] {
        axoiDeconvFFT_32f_C1R(src.first, src.step, dst.first, dst.step, size, static_cast<uint8_t *>(state.get()));
    };
});

static const Bench byRounds("axoiDeconvLR_32f_C1R, 10 rounds", {4, 4}, [](ImageSize size) {
    // A kernel of 5 adds 4 pixels each way, so 640 x 480 needs a frame of 644 x 484.
    const ImageSize frame = {size.width + 4, size.height + 4};
    int32_t bytes;
    axoiDeconvLRGetSize_32f(1, 5, frame, &bytes);
    const auto state = randomBytes(std::size_t(bytes));
    const std::vector<float> kernel(25, 1 / 25.f);
    axoiDeconvLRInit_32f_C1R(static_cast<uint8_t *>(state.get()), kernel.data(), 5, frame, 1e-6f);
    return [=, src = Picture<float>(size), dst = Picture<float>(size)] {
        axoiDeconvLR_32f_C1R(src.first, src.step, dst.first, dst.step, size, 10, static_cast<uint8_t *>(state.get()));
    };
});
