#pragma once

#include <numbers>

#include "geometry/Resample.h"

/// Kernels for resizing and warps. A position between two pixels has a fraction, its distance from the first of them,
/// and weights for the pixels around it.
namespace own {

/// The cubics that B and C choose between: (1, 0) is the B-spline, (0, 1/2) goes through the pixels. Three of them have
/// decimal constants of their own, unless `plain`, as fixed point wants it.
class CubicKernel {
public:
    CubicKernel(double B, double C, bool plain = false) :
        near{std::fma(B, -1.5, 2.0) - C, std::fma(B, 2.0, -3.0) + C, std::fma(B, -1.0 / 3, 1.0)},
        far{std::fma(B, -1.0 / 6, -C), std::fma(C, 5.0, B), -std::fma(C, 8.0, B) - B, std::fma(B, 4.0 / 3, 4 * C)},
        known(plain                   ? Other
              : B == 0 && C == 0.5    ? CatmullRom
              : B == 1 && C == 0      ? Spline
              : B == 0.5 && C == 0.3f ? Sharp
                                      : Other)
    {
    }

    /// The kernel at a distance of 0 or more.
    double operator()(double d) const
    {
        if (d >= 2) return 0;
        if (d < 1) return std::fma(d, std::fma(near[0], d, near[1]) * d, near[2]);
        return std::fma(std::fma(std::fma(far[0], d, far[1]), d, far[2]), d, far[3]);
    }

    /// The weights of the four pixels around a position.
    std::array<float, 4> weights(float fraction) const
    {
        const float first = -1 - fraction;
        std::array<float, 4> w;
        for (int k = 0; k < 4; ++k) w[k] = float(at(std::fabs(first + float(k))));
        return w;
    }

private:
    double at(double d) const
    {
        const double square = d * d;
        if (known == Other || d >= 2) return (*this)(d);
        if (known == CatmullRom)
            return d < 1 ? std::fma(std::fma(1.5, d, -2.5), square, 1.0)
                         : std::fma(std::fma(std::fma(-0.5, d, 2.5), d, -4.0), d, 2.0);
        if (known == Spline)
            return d < 1 ? std::fma(std::fma(0.5, d, -1.0), square, 2.0 / 3)
                         : std::fma(std::fma(std::fma(-1.0 / 6, d, 1.0), d, -1.0), d, -(d - 4.0 / 3));
        return d < 1 ? std::fma(std::fma(0.95, d, -1.7), square, 5.0 / 6)
                     : std::fma(std::fma(std::fma(-0.38333333333333336, d, 2.0), d, -3.4), d, 1.8666666666666667);
    }

    double near[3], far[4]; // the polynomials' coefficients below a distance of 1, and below 2
    enum { CatmullRom, Spline, Sharp, Other } known;
};

/// The cubic through the four points around a position.
struct PointsKernel {
    static std::array<float, 4> weights(float fraction)
    {
        const double f = fraction;
        return {float(-f * (f - 1) * (f - 2) / 6), float((f + 1) * (f - 1) * (f - 2) / 2),
                float(-(f + 1) * f * (f - 2) / 2), float((f + 1) * f * (f - 1) / 6)};
    }
};

/// Calls f with the kernel of a cubic kind.
auto withCubic(SampleInterpolation kind, auto f)
{
    if (kind == SampleCubic) return f(PointsKernel());
    if (kind == SampleBSpline) return f(CubicKernel(1, 0));
    if (kind == SampleCatmullRom) return f(CubicKernel(0, 0.5));
    return f(CubicKernel(0.5, 0.3f));
}

/// A sine of falling height, sinc(d) * sinc(d / lobes), at a distance of 0 or more.
inline double lanczos(double d, int lobes)
{
    const auto sinc = [](double x) { return x == 0 ? 1 : std::sin(std::numbers::pi * x) / (std::numbers::pi * x); };
    return d < lobes ? sinc(d) * sinc(d / lobes) : 0;
}

/// The same from a table, with lines between its entries.
template <int lobes>
class LanczosKernel {
public:
    LanczosKernel()
    {
        for (int i = 0; i <= lobes * steps; ++i) table[i] = float(lanczos(double(i) / steps, lobes));
    }

    /// The weights of the pixels around a position. Their sum is 1.
    std::array<float, 2 * lobes> weights(float fraction) const
    {
        const float first = float(1 - lobes) - fraction;
        std::array<float, 2 * lobes> w;
        float sum = 0;
        for (int k = 0; k < 2 * lobes; ++k) sum += w[k] = at(std::fabs(first + float(k)));
        for (float &weight : w) weight /= sum;
        return w;
    }

private:
    float at(float d) const
    {
        if (d >= lobes) return 0;
        const int i = int(d * steps);
        return std::fma(table[i + 1] - table[i], std::fma(d, float(steps), -float(i)), table[i]);
    }

    static constexpr int steps = lobes == 2 ? 200 : 100; // between two pixels
    float table[lobes * steps + 1];
};

/// The one weight of a line between two pixels, the second one's.
struct LineKernel {
    static std::array<float, 1> weights(float fraction) { return {fraction}; }
};

/// An axis whose positions and weights lie in the caller's buffer. place(i) gives the source position before position
/// i, and how far this lies behind that.
template <class Arithmetic>
struct BufferedAxis {
    using W = typename Arithmetic::W;
    static constexpr int taps = Arithmetic::taps, planes = Arithmetic::planes;

    template <class Kernel, class Place>
    BufferedAxis(Scratch &memory, s32 srcLength, s32 dstLength, const Kernel &kernel, Place place) :
        axis(srcLength, dstLength, taps / 2), index(memory.take<s32>(dstLength, 4)),
        weights(planes ? memory.take<W>(ptrdiff_t{dstLength} * planes + lanes<W>, 4) : nullptr, dstLength)
    {
        for (s32 i = 0; i < dstLength; ++i) {
            const auto [before, fraction] = place(i);
            index[i] = before;
            if constexpr (planes > 0) {
                const auto w = kernel.weights(fraction);
                for (int k = 0; k < planes; ++k) ((W *)weights.plane(k))[i] = w[std::size_t(k)];
            }
        }
        countBeyond(axis, index);
    }
    TileAxis tile() const { return {axis, index, 0, axis.dstLength, BorderReplicate, 0, 0}; }

    ResizeAxis axis;
    s32 *index;
    Weights<W> weights;
};

/// For what computes weights: tiny ones become 0.
inline FloatControl flushingControl()
{
    constexpr u32 bits = FlushToZero | UnderflowMask;
    return {bits, bits, bits | UnderflowFlag};
}

} // namespace own
