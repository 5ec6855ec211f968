/*
 * Benchmarks the forward and backward bilinear warps on 8-bit pictures of one and three channels.
 * For a given size, `warp` prepares the coefficients, pictures and work buffer, then returns a
 * closure that makes just the warp call. That closure captures copies of everything it uses, the
 * coefficient array included, so it outlives the setup.
 */
#include "axoi/geometry.h"
#include "bench.h"

using namespace bench;

namespace {

using Call = Status (*)(const uint8_t *, ImageSize, int32_t, ImageRect, uint8_t *, int32_t, ImageRect,
                        const double (*)[4], SampleInterpolation, uint8_t *);

/// Turned a little, and bent.
Bench warp(const std::string &name, int channels, WarpDirection direction, Call run)
{
    return Bench(name, {double(channels), double(channels)}, [=](ImageSize size) {
        // Dividing by the width keeps the bend alike at any size: `bend` times the width is 0.05.
        const double bend = 0.05 / size.width, coeffs[2][4] = {{bend, 0.98, -0.1, 9}, {-bend, 0.1, 0.98, 9}};
        const ImageRect all = {0, 0, size.width, size.height};
        int32_t bytes = 0;
        axoiWarpBilinearGetBufferSize(size, all, all, direction, coeffs, SampleLinear, &bytes);
        return [=, src = Picture<uint8_t>(size, channels), dst = Picture<uint8_t>(size, channels),
                buffer = randomBytes(std::size_t(bytes))] {
            run(src.first, size, src.step, all, dst.first, dst.step, all, coeffs, SampleLinear,
                static_cast<uint8_t *>(buffer.get()));
        };
    });
}

// The direction only sizes the buffer, so it must agree with the function beside it.
const Bench benches[] = {
    warp("axoiWarpBilinear_8u_C1R", 1, WarpForward, axoiWarpBilinear_8u_C1R),
    warp("axoiWarpBilinear_8u_C3R", 3, WarpForward, axoiWarpBilinear_8u_C3R),
    warp("axoiWarpBilinearBack_8u_C1R", 1, WarpBackward, axoiWarpBilinearBack_8u_C1R),
    warp("axoiWarpBilinearBack_8u_C3R", 3, WarpBackward, axoiWarpBilinearBack_8u_C3R),
};

} // namespace
