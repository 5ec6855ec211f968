/*
 * Benchmarks affine warps with nearest, linear and cubic interpolation and two border modes. The
 * set-up builds the coefficients for the chosen motion, asks for the sizes, fills the spec with
 * the matching init function, and only then asks for the work buffer. The timed closure warps the
 * whole picture from its origin and keeps the spec's memory alive.
 */
#include <cmath>

#include "axoi/geometry.h"
#include "bench.h"

using namespace bench;

namespace {

// The values index the name suffixes in warp, so both must keep the same order.
enum Kind { Turned, Scaled, Shifted };

template <class T>
using Call = Status (*)(const T *, int32_t, T *, int32_t, ImagePoint, ImageSize, const WarpSpec *, uint8_t *);

/// A picture turned by 17 degrees about its middle, made 1.2 times as large, or shifted by whole pixels.
template <class T>
Bench warp(const std::string &name, ElementType type, int channels, InterpolationKind interpolation, Kind kind,
           BorderMode border, Call<T> run)
{
    static const char *const kinds[] = {" turned", " scaled", " shifted"};
    const double bytes = double(sizeof(T)) * channels;
    return Bench(
        name + kinds[kind] + (border == BorderConstant ? ", constant" : ""), {bytes, bytes}, [=](ImageSize size) {
            const double x = size.width / 2.0, y = size.height / 2.0;
            // Shifted uses these coefficients as they are: 3 pixels right and 2 down.
            double coeffs[2][3] = {{1, 0, 3}, {0, 1, 2}};
            // Changes only the diagonal and keeps the shift, so the source point (100, 50) goes to
            // (123, 62).
            if (kind == Scaled) coeffs[0][0] = coeffs[1][1] = 1.2;
            if (kind == Turned) {
                double right, down;
                // Finds the shift that keeps the middle in place under the turn;
                // axoiGetRotateTransform then overwrites all six coefficients.
                axoiGetRotateShift(x, y, 17, &right, &down);
                axoiGetRotateTransform(17, right, down, coeffs);
            }
            int32_t specSize, initSize, bufferSize;
            axoiWarpAffineGetSize(size, size, type, coeffs, interpolation, CoeffsSrcToDst, border, &specSize,
                                  &initSize);
            const auto block = randomBytes(std::size_t(specSize));
            const auto spec = static_cast<WarpSpec *>(block.get());
            // Four values, one for each channel of the widest layout, passed whichever border mode
            // is chosen.
            const double constant[4] = {1, 2, 3, 4};
            const auto initBuffer = randomBytes(std::size_t(initSize));
            // The cubic init takes extra arguments and the init memory. The linear and nearest
            // ones share a signature, so one call picks between them; any kind other than cubic
            // and linear is treated as nearest.
            if (interpolation == InterpolationCubic)
                axoiWarpAffineCubicInit(size, size, type, coeffs, CoeffsSrcToDst, channels, 0, 0.5, border, constant, 0,
                                        spec, static_cast<uint8_t *>(initBuffer.get()));
            else
                (interpolation == InterpolationLinear ? axoiWarpAffineLinearInit : axoiWarpAffineNearestInit)(
                    size, size, type, coeffs, CoeffsSrcToDst, channels, border, constant, 0, spec);
            // Reads the filled spec, so it has to come after the init.
            axoiWarpGetBufferSize(spec, size, &bufferSize);
            // The pointer spec owns nothing; keep holds the block it points into for as long as
            // the closure lives.
            return [=, src = Picture<T>(size, channels), dst = Picture<T>(size, channels),
                    buffer = randomBytes(std::size_t(bufferSize)), keep = block] {
                run(src.first, src.step, dst.first, dst.step, {0, 0}, size, spec, static_cast<uint8_t *>(buffer.get()));
            };
        });
}

// Builds the function, its text and the enumerators from the same parts, so they cannot disagree:
// Linear, 8u and 3 give axoiWarpAffineLinear_8u_C3R with ElementType8u and InterpolationLinear.
#define WARP(kind, border, interpolation, type, channels)                                           \
    warp("axoiWarpAffine" #interpolation "_" #type "_C" #channels "R", ElementType##type, channels, \
         Interpolation##interpolation, kind, border, axoiWarpAffine##interpolation##_##type##_C##channels##R)
// Four entries, one and three channels with both borders. The six uses below give 24 benchmarks,
// and the single WARP lines add 8.
#define TURNED(interpolation, type)                                                                                \
    WARP(Turned, BorderTransparent, interpolation, type, 1), WARP(Turned, BorderConstant, interpolation, type, 1), \
        WARP(Turned, BorderTransparent, interpolation, type, 3), WARP(Turned, BorderConstant, interpolation, type, 3)

const Bench benches[] = {
    TURNED(Nearest, 8u),
    TURNED(Nearest, 16u),
    TURNED(Nearest, 32f),
    TURNED(Linear, 8u),
    TURNED(Linear, 16u),
    TURNED(Linear, 32f),
    WARP(Turned, BorderTransparent, Linear, 8u, 4),
    WARP(Turned, BorderTransparent, Linear, 64f, 1),
    WARP(Scaled, BorderTransparent, Linear, 16u, 1),
    WARP(Scaled, BorderTransparent, Linear, 16u, 3),
    WARP(Scaled, BorderTransparent, Cubic, 8u, 1),
    WARP(Scaled, BorderTransparent, Cubic, 8u, 3),
    WARP(Scaled, BorderTransparent, Cubic, 32f, 1),
    WARP(Shifted, BorderTransparent, Linear, 8u, 1),
};

} // namespace
