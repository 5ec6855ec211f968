#pragma once

#include <cmath>
#include <complex>
#include <vector>

#include "support/image.h"

/// Fourier transforms by their definition, in double precision.
namespace test {

using Complex = std::complex<double>;
using Spectrum = std::vector<Complex>;

/// The sums over j of x[j] exp(-2 pi i j k / n), or with + where inverse.
inline Spectrum defined(const Spectrum &x, bool inverse = false)
{
    const std::size_t n = x.size();
    Spectrum roots(n), sums(n);
    for (std::size_t k = 0; k < n; ++k) roots[k] = std::polar(1.0, (inverse ? 2 : -2) * M_PI * double(k) / double(n));
    for (std::size_t k = 0; k < n; ++k)
        for (std::size_t j = 0, turn = 0; j < n; ++j, turn = (turn + k) % n) sums[k] += x[j] * roots[turn];
    return sums;
}

/// The same over the rows and the columns of an image.
inline Spectrum defined(Spectrum image, ImageSize size, bool inverse = false)
{
    const auto lines = [&](int count, int length, int next, int step) {
        for (int i = 0; i < count; ++i) {
            Spectrum line(length);
            for (int j = 0; j < length; ++j) line[j] = image[i * next + j * step];
            line = defined(line, inverse);
            for (int j = 0; j < length; ++j) image[i * next + j * step] = line[j];
        }
    };
    lines(size.height, size.width, size.width, 1);
    lines(size.width, size.height, 1, size.width);
    return image;
}

/// An image of values between -1 and 1: the rounding errors of larger ones would cover the others.
inline Image<float> evenImage(Shape shape, int channels = 1)
{
    return Image<float>(shape, channels).with([](int, int, int) { return s32(randomBits()) * 0x1p-31; });
}

/// Whether results are as near as single precision allows: their errors on the whole, and the largest.
class Accuracy {
public:
    void add(Complex result, Complex expected)
    {
        const double error = std::norm(result - expected);
        errors += error, squares += std::norm(expected), largest = std::max(largest, error), ++count;
    }
    testing::AssertionResult within(double bound) const
    {
        if (errors <= bound * bound * squares && largest * count <= 9e-12 * squares) return testing::AssertionSuccess();
        return testing::AssertionFailure()
               << "error " << std::sqrt(errors / squares) << ", largest " << std::sqrt(largest * count / squares);
    }

private:
    double errors = 0, squares = 0, largest = 0;
    int count = 0;
};

/// What is allowed for a length: large factors cost accuracy.
inline double bound(int length)
{
    for (int factor = 2; factor <= 13; ++factor)
        while (length % factor == 0) length /= factor;
    return length == 1 ? 2.5e-7 : 4e-7;
}

/// Memory of exactly so many bytes before a page that can't be read.
struct Block : Pages {
    explicit Block(s64 bytes) : Pages(std::size_t(std::max<s64>(bytes, 1))), first(end - bytes) {}

    template <class T>
    operator T *() const
    {
        return (T *)first;
    }
    char *first;
};

/// A specification and a buffer, made by the three functions of its kind, in as little memory as they ask for.
template <class Spec>
struct Prepared {
    template <class GetSize, class Init>
    Prepared(GetSize getSize, Init init, auto... size)
    {
        s32 specSize = -1, initSize = -1, workSize = -1;
        EXPECT_EQ(getSize(size..., AccuracyHintNone, &specSize, &initSize, &workSize), StatusOk);
        spec = std::make_unique<Block>(specSize), work = std::make_unique<Block>(workSize);
        const Block scratch(initSize);
        EXPECT_EQ(init(size..., AccuracyHintNone, *spec, initSize ? (u8 *)scratch : nullptr), StatusOk);
    }

    std::unique_ptr<Block> spec, work;
};

/// The functions that transform one kind of image, and its channels.
template <class T, class Spec>
struct Transforms {
    using Function = Status (*)(const T *, s32, T *, s32, const Spec *, u8 *);
    using InPlace = Status (*)(T *, s32, const Spec *, u8 *);

    Function forward, inverse;
    InPlace forwardInPlace, inverseInPlace;
    int channels, used;
};

/// Element (x, y) of a packed spectrum.
inline double packed(const Spectrum &spectrum, ImageSize size, int x, int y)
{
    const auto at = [&](int u, int v) { return spectrum[v * size.width + u]; };
    const auto part = [](Complex z, bool imaginary) { return imaginary ? z.imag() : z.real(); };
    const bool real = x == 0 || (size.width % 2 == 0 && x == size.width - 1); // packed downwards
    return real ? part(at((x + 1) / 2, (y + 1) / 2), y > 0 && y % 2 == 0) : part(at((x + 1) / 2, y), x % 2 == 0);
}

/// Compares the forward transform with its definition, divided by `forwardDivisor`, and the inverse transform of that
/// with the image times `product`. Checks that nothing but the used channels changes, and that it works in place.
template <class T, class Spec>
void checkTransforms(const Transforms<T, Spec> &t, const Prepared<Spec> &p, ImageSize size, double forwardDivisor,
                     double product)
{
    constexpr bool complex = std::is_same_v<T, Complex32f>;
    const int floats = complex ? 2 : t.channels;
    const Image<float> src = evenImage({size, 5, true}, floats);
    Image<float> dst(src.shape, floats), back(src.shape, floats), inPlace = src;
    const auto checked = [&](auto function, const Image<float> &from, Image<float> &to) {
        const Image<float> before = to;
        EXPECT_EQ(call(function, (const T *)from.first, from.step, (T *)to.first, to.step, *p.spec, *p.work), StatusOk);
        EXPECT_TRUE(same(to, before.with([&](int x, int y, int c) { return to(x, y, c); }, complex ? 2 : t.used)));
    };
    checked(t.forward, src, dst);
    checked(t.inverse, dst, back);

    const double allowed = 2 * std::max(bound(size.width), bound(size.height));
    for (int c = 0; c < (complex ? 1 : t.used); ++c) {
        Spectrum image;
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) image.emplace_back(src(x, y, c), complex ? src(x, y, 1) : 0);
        const Spectrum spectrum = defined(image, size);
        Accuracy there, andBack;
        for (int y = 0, i = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x, ++i) {
                const Complex expected = complex ? spectrum[i] : packed(spectrum, size, x, y);
                there.add({dst(x, y, c), complex ? dst(x, y, 1) : 0}, expected / forwardDivisor);
                andBack.add({back(x, y, c), complex ? back(x, y, 1) : 0}, image[i] * product);
            }
        EXPECT_TRUE(there.within(allowed)) << size.width << "x" << size.height << ", channel " << c;
        EXPECT_TRUE(andBack.within(2 * allowed)) << size.width << "x" << size.height << ", channel " << c << ", back";
    }

    const auto result = [&](const Image<float> &image) {
        return src.with([&](int x, int y, int c) { return image(x, y, c); }, complex ? 2 : t.used);
    };
    EXPECT_EQ(call(t.forwardInPlace, (T *)inPlace.first, inPlace.step, *p.spec, *p.work), StatusOk);
    EXPECT_TRUE(same(inPlace, result(dst)));
    EXPECT_EQ(call(t.inverseInPlace, (T *)inPlace.first, inPlace.step, *p.spec, *p.work), StatusOk);
    EXPECT_TRUE(same(inPlace, result(back)));
}

} // namespace test
