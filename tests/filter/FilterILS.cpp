/*
 * Tests an iterative edge-preserving smoothing of 8-bit images against a slow reference in double
 * precision. The function smoothed repeats the defined step with a plain Fourier transform, while
 * run takes the library's path: query three sizes, initialise the specification, then filter with
 * it. That order is required, as the filter works from the initialised specification. The tests
 * compare both paths, check that brightness is kept and fix the order in which arguments are
 * refused.
 */
#include <axoi/filter.h>

#include <cmath>
#include <complex>

#include "support/image.h"

using namespace test;

namespace {

// In smoothed the power kind uses epsilon and power, the exponential kind only sigma; lambda
// serves both.
struct Parameters {
    IlsKind kind;
    double lambda, epsilon, power, sigma;
};

/// One step after another as it is defined: each minimises the squared distance to the image before, plus the penalty's
/// bound around its differences.
std::vector<double> smoothed(std::vector<double> u, ImageSize size, const Parameters &p, int iterations)
{
    const int w = size.width, h = size.height;
    // This is the ratio of slope to difference at a difference of 0, where it is largest for the
    // powers used here. Power 0.8 and epsilon 0.0001 give 0.8 * 0.0001^-0.6, about 201.
    const double curvature = p.kind == IlsKindPower ? p.power * std::pow(p.epsilon, p.power / 2 - 1) : 2;
    const auto slope = [&](double d) {
        return p.kind == IlsKindPower ? p.power * d * std::pow(d * d + p.epsilon, p.power / 2 - 1)
                                      : 2 * d * std::exp(-d * d / (2 * p.sigma * p.sigma));
    };
    // The image wraps around: column -1 is the last and column w the first. In an image one pixel
    // wide a pixel is its own neighbour and the difference is 0.
    const auto at = [&](const std::vector<double> &image, int x, int y) {
        return image[std::size_t((y + h) % h * w + (x + w) % w)];
    };
    // The sum is written out directly, so its cost grows with the square of the pixel count and
    // only tiny images are practical. It does not scale; the division by w * h follows below.
    const auto transform = [&](const std::vector<std::complex<double>> &in, double sign) {
        std::vector<std::complex<double>> out(in.size());
        for (int v = 0; v < h; ++v)
            for (int k = 0; k < w; ++k)
                for (int y = 0; y < h; ++y)
                    for (int x = 0; x < w; ++x)
                        out[std::size_t(v * w + k)] +=
                            in[std::size_t(y * w + x)] *
                            std::polar(1., sign * 2 * M_PI * (double(k * x) / w + double(v * y) / h));
        return out;
    };
    while (iterations--) {
        std::vector<std::complex<double>> g(u.size());
        // Each pixel gathers the slopes towards its left and upper neighbours minus those towards
        // its right and lower ones. Around the wrapped image these cancel out, so g sums to 0.
        for (int y = 0; y < h; ++y)
            for (int x = 0; x < w; ++x)
                g[std::size_t(y * w + x)] = slope(at(u, x, y) - at(u, x - 1, y)) -
                                            slope(at(u, x + 1, y) - at(u, x, y)) +
                                            slope(at(u, x, y) - at(u, x, y - 1)) - slope(at(u, x, y + 1) - at(u, x, y));
        auto spectrum = transform(g, -1);
        for (int v = 0; v < h; ++v)
            for (int k = 0; k < w; ++k) {
                // In the spectrum, taking differences twice is a multiplication by s: 0 for the
                // constant part, 4 for the fastest change along one axis. That turns the
                // minimisation into one division per frequency.
                const double s = std::pow(2 * std::sin(M_PI * k / w), 2) + std::pow(2 * std::sin(M_PI * v / h), 2);
                spectrum[std::size_t(v * w + k)] *= 1 / (2 / p.lambda + curvature * s) / (w * h);
            }
        const auto change = transform(spectrum, 1);
        for (std::size_t i = 0; i < u.size(); ++i) u[i] -= change[i].real();
    }
    return u;
}

template <int C>
Status run(const Image<u8> &src, Image<u8> &dst, const Parameters &p, int iterations)
{
    const ImageSize size = src.shape.size;
    s32 specBytes, initBytes, bytes;
    // A status other than zero ends the run, so callers see the first refusal from the query, the
    // initialisation or the filter.
    if (Status bad = axoiFilterILSGetBufferSize(p.kind, size, ElementType8u, C, &specBytes, &initBytes, &bytes))
        return bad;
    const Image<u8> block(Shape{{specBytes, 1}, 0, true}), init(Shape{{initBytes, 1}, 0, true}),
        buffer(Shape{{bytes, 1}, 0, true});
    const auto spec = (IlsSpec *)block.first;
    if (Status bad = call(axoiFilterILSInit, p.kind, size, ElementType8u, C, p.lambda, p.epsilon, p.power, p.sigma,
                          spec, init.first))
        return bad;
    return call(C == 1 ? axoiFilterILS_8u_C1R : axoiFilterILS_8u_C3R, src.first, src.step, dst.first, dst.step, size,
                iterations, spec, buffer.first);
}

// Values are scaled to 0 to 1, so a sigma of 0.05 is 12.75 grey levels.
constexpr Parameters power{IlsKindPower, 1, 0.0001, 0.8, 0}, exponential{IlsKindExponential, 20, 0, 0, 0.05};

TEST(FilterILS, minimisesThePenaltyInSteps)
{
    for (const Parameters &p : {power, exponential})
        for (const ImageSize size : {ImageSize{12, 9}, {17, 8}, {7, 1}, {1, 10}, {1, 1}, {2, 2}, {33, 5}}) {
            Image<u8> src(Shape{size, 3, true}, 3), dst(Shape{size, 2, true}, 3);
            // An edge of 120 levels with noise, a slope in y and an offset per channel; the
            // largest value stays below 255, so nothing wraps in a byte.
            src.fill([](int x, int y, int c) { return (x > 5 ? 180 : 60) + c * 10 + int(randomBits() % 20) + y; });
            ASSERT_EQ(run<3>(src, dst, p, 3), StatusOk);
            for (int c = 0; c < 3; ++c) {
                std::vector<double> u;
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x) u.push_back(src(x, y, c) / 255.);
                u = smoothed(u, size, p, 3);
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x)
                        ASSERT_NEAR(dst(x, y, c), u[std::size_t(y * size.width + x)] * 255, 0.52)
                            << x << ", " << y << " of " << size.width << "x" << size.height << ", kind " << p.kind;
            }
        }
}

TEST(FilterILS, keepsTheImageWhateverEpsilon)
{
    const ImageSize size{40, 30};
    const Image<u8> src(size);
    Image<u8> dst(size);
    double sum = 0;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) sum += src(x, y);
    for (double epsilon : {0., 1e-30, 1e-12, 1e-6}) {
        ASSERT_EQ(run<1>(src, dst, {IlsKindPower, 1, epsilon, 0.8, 0}, 4), StatusOk);
        double now = 0;
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) now += dst(x, y);
        // The constant part of the change is 0, so the sum of the pixels may move only through
        // rounding.
        EXPECT_NEAR(now / sum, 1, 1e-3) << epsilon;
        // With epsilon 0 the curvature is infinite and the steps shrink to nothing, so the source
        // must come back exactly.
        if (epsilon == 0) {
            EXPECT_TRUE(same(dst, dst.with([&](int x, int y, int) { return src(x, y); })));
        }
    }
    // No iterations means a plain copy.
    ASSERT_EQ(run<1>(src, dst, power, 0), StatusOk);
    EXPECT_TRUE(same(dst, dst.with([&](int x, int y, int) { return src(x, y); })));
}

TEST(FilterILS, refusesInItsOrder)
{
    s32 a, b, c;
    const auto query = axoiFilterILSGetBufferSize;
    // Each call repairs the fault reported before it: kind, size, type, channels, pointers, and
    // last the overflow.
    EXPECT_EQ(query(99, {0, 1}, 5, 2, nullptr, &b, &c), StatusInvalidArgument);
    EXPECT_EQ(query(100, {0, 1}, 5, 2, nullptr, &b, &c), StatusBadSize);
    EXPECT_EQ(query(100, {1, 1}, 5, 2, nullptr, &b, &c), StatusBadElementType);
    EXPECT_EQ(query(100, {1, 1}, 1, 2, nullptr, &b, &c), StatusBadChannelCount);
    EXPECT_EQ(query(100, {1, 1}, 1, 3, nullptr, &b, &c), StatusNullPointer);
    EXPECT_EQ(query(100, {30000, 30000}, 1, 3, &a, &b, &c), StatusSizeOverflow);

    const Image<u8> image(ImageSize{8, 8});
    Image<u8> dst(ImageSize{8, 8});
    // Negative zero equals zero and is refused, while NaN compares unequal to it and passes.
    EXPECT_EQ(run<1>(image, dst, {IlsKindExponential, 1, 0, 0, -0.}, 1), StatusZeroParameter);
    EXPECT_EQ(run<1>(image, dst, {IlsKindExponential, 1, 0, 0, NAN}, 1), StatusOk);
    // Zeroed memory stands in for a specification that was never initialised; this is noticed only
    // after step, size and iterations.
    const Image<u8> zeros = Image<u8>(ImageSize{4000, 1}).with([](int, int, int) { return 0; });
    const auto filter = [&](s32 step, ImageSize size, s32 iterations) {
        return axoiFilterILS_8u_C1R(image.first, step, dst.first, 8, size, iterations, (const IlsSpec *)zeros.first,
                                    zeros.first);
    };
    EXPECT_EQ(filter(-1, {0, 1}, -1), StatusBadStep);
    EXPECT_EQ(filter(8, {0, 1}, -1), StatusBadSize);
    EXPECT_EQ(filter(8, {8, 8}, -1), StatusInvalidArgument);
    EXPECT_EQ(filter(8, {8, 8}, 1), StatusSpecMismatch);
}

} // namespace
