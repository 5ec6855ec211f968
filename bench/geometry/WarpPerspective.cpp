/*
 * Benchmarks affine and perspective warps over several pixel types, channel counts, interpolations
 * and border modes. One `warp` template serves both families, and a `bend` of zero selects the
 * affine one. Setup runs in a fixed order: query the spec's size, initialise the spec, ask it for
 * the buffer size, then return a closure that only warps.
 */
#include <cmath>

#include "axoi/geometry.h"
#include "bench.h"

using namespace bench;

namespace {

template <class T>
using Call = Status (*)(const T *, int32_t, T *, int32_t, ImagePoint, ImageSize, const WarpSpec *, uint8_t *);

/// A picture turned by 17 degrees about its middle, and with a bend seen at a slant.
template <class T>
Bench warp(const std::string &name, ElementType type, int channels, InterpolationKind interpolation, double bend,
           BorderMode border, Call<T> run)
{
    const double bytes = double(sizeof(T)) * channels;
    // The suffix tells apart rows that call the same function with different borders.
    return Bench(name + (border == BorderReplicate ? ", replicated" : ""), {bytes, bytes}, [=](ImageSize size) {
        const double x = size.width / 2.0, y = size.height / 2.0, c = std::cos(0.3), s = std::sin(0.3);
        const double k = bend / size.width;
        // The last column keeps the middle fixed: the first row gives c * x - s * y + x - c * x +
        // s * y = x there. The third row is the divisor. With a bend of 0.1 and a square picture
        // it grows from 0.95 at the origin to 1.15 at the far corner; with a bend of 0 it is 0, 0,
        // 1, which makes the matrix affine.
        const double coeffs[3][3] = {{c, -s, x - c * x + s * y}, {s, c, y - s * x - c * y}, {k, k, 1 - bend / 2}};
        int32_t specSize = 1000, initSize, bufferSize;
        if (bend != 0)
            axoiWarpPerspectiveGetSize(size, axoiWarpGetRectInfinite(), size, type, coeffs, interpolation,
                                       CoeffsDstToSrc, border, &specSize, &initSize);
        else
            axoiWarpAffineGetSize(size, size, type, coeffs, interpolation, CoeffsDstToSrc, border, &specSize,
                                  &initSize);
        const auto block = randomBytes(std::size_t(specSize));
        const auto spec = static_cast<WarpSpec *>(block.get());
        uint8_t init[64];
        const ImageRect all = axoiWarpGetRectInfinite();
        // This branch calls the cubic init whatever `interpolation` says, so affine rows in the
        // table have to be cubic.
        if (bend == 0)
            axoiWarpAffineCubicInit(size, size, type, coeffs, CoeffsDstToSrc, channels, 0, 0.5, border, nullptr, 0,
                                    spec, init);
        else if (interpolation == InterpolationCubic)
            axoiWarpPerspectiveCubicInit(size, all, size, type, coeffs, CoeffsDstToSrc, channels, 0, 0.5, border,
                                         nullptr, 0, spec, init);
        else
            (interpolation == InterpolationLinear ? axoiWarpPerspectiveLinearInit : axoiWarpPerspectiveNearestInit)(
                size, all, size, type, coeffs, CoeffsDstToSrc, channels, border, nullptr, 0, spec);
        // Reads the spec, so it must follow the init.
        axoiWarpGetBufferSize(spec, size, &bufferSize);
        // `spec` is a bare pointer into `block`; `keep` holds the memory for as long as the
        // closure lives.
        return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels),
                buffer = randomBytes(std::size_t(bufferSize)), keep = block] {
            run(src.first, src.step, dst.first, dst.step, {0, 0}, size, spec, static_cast<uint8_t *>(buffer.get()));
        };
    });
}

// Pastes label, enumerators and function from the same tokens so that they can't disagree: Affine,
// Cubic, 8u and 3 give axoiWarpAffineCubic_8u_C3R with ElementType8u and InterpolationCubic.
#define WARP(family, bend, border, interpolation, type, channels)                                     \
    warp("axoiWarp" #family #interpolation "_" #type "_C" #channels "R", ElementType##type, channels, \
         Interpolation##interpolation, bend, border, axoiWarp##family##interpolation##_##type##_C##channels##R)
#define CHANNELS(family, bend, border, interpolation, type)                                                 \
    WARP(family, bend, border, interpolation, type, 1), WARP(family, bend, border, interpolation, type, 3), \
        WARP(family, bend, border, interpolation, type, 4)

const Bench benches[] = {
    CHANNELS(Affine, 0, BorderTransparent, Cubic, 8u),
    CHANNELS(Affine, 0, BorderTransparent, Cubic, 16u),
    CHANNELS(Affine, 0, BorderTransparent, Cubic, 32f),
    CHANNELS(Affine, 0, BorderReplicate, Cubic, 8u),
    CHANNELS(Perspective, 0.1, BorderTransparent, Cubic, 8u),
    CHANNELS(Perspective, 0.1, BorderTransparent, Linear, 8u),
    CHANNELS(Perspective, 0.1, BorderTransparent, Linear, 32f),
    CHANNELS(Perspective, 0.1, BorderTransparent, Nearest, 8u),
    CHANNELS(Perspective, 0.1, BorderTransparent, Nearest, 32f),
};

} // namespace
