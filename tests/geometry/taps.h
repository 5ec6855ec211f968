#pragma once

#include <cmath>
#include <numbers>
#include <vector>

#include "resize.h"

namespace test {

/// What a position takes of an axis: source pixels and their weights.
struct Taps {
    /// The kernel reaches `radius` pixels to either side, or further where `grows` and the axis shrinks.
    Taps(int position, int srcLength, int dstLength, int radius, bool grows,
         const std::function<double(double)> &kernel, BorderMode border, bool lowInMemory, bool highInMemory)
    {
        const double ratio = double(srcLength) / dstLength, scale = grows ? std::max(1.0, ratio) : 1;
        const double at = std::fma(position + 0.5, ratio, -0.5);
        radius = int(std::ceil(radius * scale));
        fraction = grows ? at - std::floor(at) : float(at - std::floor(at));
        double sum = 0;
        for (int k = 1 - radius; k <= radius; ++k) {
            int pixel = int(std::floor(at)) + k;
            weights.push_back(kernel(std::fabs(k - fraction) / scale));
            sum += weights.back();
            // A reflection may pass the other side, which reflects again or lies in memory.
            const BorderMode rule = border & 15;
            while ((pixel < 0 && !lowInMemory) || (pixel >= srcLength && !highInMemory)) {
                beyond = true;
                const int mirror = pixel < 0 ? 0 : 2 * srcLength - 2; // reflects at a pixel
                if (rule == BorderReplicate || (srcLength == 1 && !lowInMemory && !highInMemory))
                    pixel = pixel < 0 ? 0 : srcLength - 1;
                else pixel = mirror - pixel + (rule == BorderMirror ? 0 : pixel < 0 ? -1 : 1);
            }
            pixels.push_back(pixel);
        }
        for (double &weight : weights) weight /= sum;
    }

    std::vector<int> pixels;
    std::vector<double> weights;
    double fraction;
    bool beyond = false; // any of them, on a side that isn't in memory
};

/// A border word, and the pixels that it has in memory around the source of a kernel that reaches so far.
struct Surroundings {
    Surroundings(BorderMode border, int radiusX, int radiusY) :
        border(border), left(border & BorderLeftInMemory ? radiusX : 0), top(border & BorderTopInMemory ? radiusY : 0),
        right(border & BorderRightInMemory ? radiusX : 0), bottom(border & BorderBottomInMemory ? radiusY : 0)
    {
    }
    BorderMode border;
    int left, top, right, bottom;
};

/// Whether a value is what the sum of these taps becomes: whole numbers are rounded, or cut off. Sums may have the
/// errors of single precision.
template <class T, class Pixel>
bool isSum(T value, const Taps &x, const Taps &y, bool cutOff, Pixel pixel)
{
    double sum = 0, largest = 0;
    for (std::size_t j = 0; j < y.pixels.size(); ++j)
        for (std::size_t i = 0; i < x.pixels.size(); ++i) {
            const double value = pixel(x.pixels[i], y.pixels[j]);
            sum += x.weights[i] * y.weights[j] * value, largest = std::max(largest, std::fabs(value));
        }
    const double error = largest * (sizeof(T) == 8 ? 1e-14 : 1e-6);
    if constexpr (std::is_floating_point_v<T>) return std::fabs(double(value) - sum) <= error;
    const auto whole = [=](double v) {
        v = cutOff ? std::trunc(v) : std::nearbyint(v);
        return T(std::clamp<double>(v, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    };
    // What lies a hair below a whole number isn't cut off.
    const double lift = cutOff ? double(std::min<std::size_t>(x.pixels.size() + y.pixels.size(), 128)) * 0x1p-24 : 0;
    return value >= whole(sum - error) && value <= whole(sum * (1 + lift) + error);
}

template <class T>
using Resize = Status (*)(const T *, s32, T *, s32, ImagePoint, ImageSize, BorderMode, const T *, const ResizeSpec *,
                          u8 *);

/// A kind of resizing to check.
struct Kind {
    InterpolationKind interpolation;
    int radius;
    std::function<double(double)> kernel;
    Resizing::Init init;
    bool mirrors = true, antialiasing = false;
};

/// Resizes tiles of many images, with every kind of border.
/// accepts(value, x, y, cutOff, pixel) tells whether a value is right.
template <class T, class Accepts>
void checkTaps(int channels, const Kind &kind, Resize<T> resize, Accepts accepts)
{
    for (int i = 0; i < 200; ++i) {
        const Trial t(std::max(4, 2 * kind.radius), {i % 8 ? 40 : 700, i % 8 ? 25 : 7});
        const BorderMode rules[] = {BorderReplicate, BorderMirror, BorderMirrorRepeat};
        const BorderMode border =
            i % 7 ? rules[kind.mirrors ? i % 3 : 0] | (i % 2 ? Trial::between(0, 15) << 4 : 0) : BorderAllInMemory;
        const Resizing resizing(t.src, t.dst, t.tile, channels, kind.interpolation, kind.init,
                                std::is_same_v<T, double>, kind.antialiasing);
        BorderSize reach;
        ASSERT_EQ(axoiResizeGetBorderSize_8u(resizing.spec, &reach), StatusOk);

        // Readable are the source and, on the sides that are in memory, as many pixels more as the library says.
        const Surroundings around(border, reach.left, reach.top);
        const Image<T> image(
            Shape{{t.src.width + around.left + around.right, t.src.height + around.top + around.bottom}, 0, i % 2 == 0},
            channels);
        Image<T> out(Shape{t.tile, i % 4, i % 3 == 0}, channels);
        Image<T> untouched = out;
        ASSERT_EQ(resizeQuietly(resize, resizing.source(image, t.offset, around.left, around.top), image.step,
                                out.first, out.step, t.offset, t.tile, border, nullptr, resizing.spec, resizing.buffer),
                  StatusOk);
        const auto tapsOf = [&](int at, int src, int dst, int low, int high) {
            return Taps(at, src, dst, kind.radius, kind.antialiasing, kind.kernel, border, low, high);
        };
        std::vector<Taps> columns;
        for (int x = 0; x < t.tile.width; ++x)
            columns.push_back(tapsOf(t.offset.x + x, t.src.width, t.dst.width, around.left, around.right));
        for (int y = 0; y < t.tile.height; ++y) {
            const Taps row = tapsOf(t.offset.y + y, t.src.height, t.dst.height, around.top, around.bottom);
            for (int x = 0; x < t.tile.width; ++x)
                for (int c = 0; c < channels; ++c) {
                    const auto pixel = [&](int x, int y) { return image(x + around.left, y + around.top, c); };
                    const bool cutOff = kind.antialiasing && (columns[x].beyond || row.beyond);
                    ASSERT_TRUE(accepts(out(x, y, c), columns[x], row, cutOff, pixel))
                        << t << ", border " << border << ": pixel " << x << ", " << y << ", channel " << c << " is "
                        << +out(x, y, c);
                    untouched.set(x, y, c, out(x, y, c));
                }
        }
        ASSERT_TRUE(same(out, untouched)) << t;
    }
}
template <class T>
void checkTaps(int channels, const Kind &kind, Resize<T> resize)
{
    checkTaps(channels, kind, resize, [](T value, const Taps &x, const Taps &y, bool cutOff, auto pixel) {
        return isSum(value, x, y, cutOff, pixel);
    });
}

/// Whether tiles of any size, put together, are the whole image.
template <class T>
void checkTiles(int channels, const Kind &kind, ImageSize src, ImageSize dst, Resize<T> resize)
{
    const Resizing resizing(src, dst, dst, channels, kind.interpolation, kind.init, false, kind.antialiasing);
    const Image<T> image(Shape{src}, channels);
    Image<T> whole(Shape{dst, 1}, channels), tiled = whole;
    const auto make = [&](Image<T> &out, ImagePoint at, ImageSize size) {
        EXPECT_EQ(resize(resizing.source(image, at), image.step, Rows{out.first, out.step}(at.y) + channels * at.x,
                         out.step, at, size, BorderReplicate, nullptr, resizing.spec, resizing.buffer),
                  StatusOk);
    };
    make(whole, {0, 0}, dst);
    const ImageSize tile = {dst.width * 3 / 7, dst.height * 2 / 5 + 1};
    for (ImagePoint at = {0, 0}; at.y < dst.height; at.y += tile.height)
        for (at.x = 0; at.x < dst.width; at.x += tile.width) make(tiled, at, tile);
    EXPECT_TRUE(same(whole, tiled));
}

/// Whether a function whose name ends in L, with a specification of its own kind, does what its twin does.
template <class T>
void checkLong(int channels, const Kind &kind, const Resizing::Init &initLong, Resize<T> resize, Resize<T> resizeLong)
{
    const ImageSize src = {13, 9}, dst = {17, 6};
    const Resizing plain(src, dst, dst, channels, kind.interpolation, kind.init, false, kind.antialiasing);
    const Block block(8000);
    ASSERT_EQ(initLong(src, dst, block), StatusOk);
    const Image<T> image(src, channels);
    Image<T> out(dst, channels), expected = out;
    const auto run = [&](Resize<T> resize, Image<T> &out, const ResizeSpec *spec) {
        return call(resize, image.first, image.step, out.first, out.step, {0, 0}, dst, BorderReplicate, nullptr, spec,
                    plain.buffer);
    };
    EXPECT_EQ(run(resize, expected, plain.spec), StatusOk);
    EXPECT_EQ(run(resizeLong, out, block), StatusOk);
    EXPECT_TRUE(same(out, expected));
    EXPECT_EQ(run(resizeLong, out, plain.spec), StatusSpecMismatch);
}

} // namespace test
