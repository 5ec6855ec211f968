/*
 * Makes data for tests of deblurring: a random sharp image, its blur by a kernel for each channel,
 * and an image for the result. The blur is a direct convolution in doubles, and the mean absolute
 * difference from the sharp image tells how well a result restores it.
 */
#pragma once

#include <cmath>
#include <vector>

#include "axoi/filter.h"
#include "support/bordered.h"

namespace test {

/// An image that is black at its edges, and its blur by a kernel of each channel, whose middle lies on the pixel.
template <int C>
struct Blurred {
    Blurred(ImageSize size, s32 side, std::vector<float> kernel) :
        side(side), kernel(std::move(kernel)), sharp(size, C), blurred(Shape{size, 3, true}, C),
        dst(Shape{size, 1, true}, C)
    {
        sharp.fill([=](int x, int y, int) {
            const bool edge = std::min({x, y, size.width - 1 - x, size.height - 1 - y}) < 2 * side;
            // The black frame is two kernels wide, so the blur of the inner pixels stays within
            // the image. An image less than 4 * side wide or high is black throughout.
            return edge ? 0 : randomUpTo(100);
        });
        const int before = side / 2;
        blurred.fill([&](int x, int y, int c) {
            double sum = 0;
            // A convolution runs against the kernel: for a side of 3, tap 0 takes pixel x + 1 and
            // tap 2 takes x - 1.
            for (int i = 0; i < side; ++i)
                for (int j = 0; j < side; ++j) sum += tap(i, j, c) * at(sharp, x + before - j, y + before - i, c);
            return sum;
        });
    }
    double tap(int i, int j, int c) const { return kernel[std::size_t((i * side + j) * C + c)]; }
    static double at(const Image<float> &image, int x, int y, int c)
    {
        const ImageSize size = image.shape.size;
        return x < 0 || y < 0 || x >= size.width || y >= size.height ? 0 : image(x, y, c);
    }
    double error(const Image<float> &image) const
    {
        double sum = 0;
        // Here with() serves as a loop over pixels and channels, and the image it makes is
        // dropped.
        image.with([&](int x, int y, int c) { return sum += std::abs(image(x, y, c) - sharp(x, y, c)), 0; });
        return sum / (sharp.shape.size.width * sharp.shape.size.height * C);
    }

    s32 side;
    std::vector<float> kernel;
    Image<float> sharp, blurred, dst;
};

/// Taps around a large one.
inline std::vector<float> anyKernel(s32 side, int channels)
{
    std::vector<float> taps;
    for (int i = 0; i < side * side * channels; ++i) taps.push_back(float(randomUpTo(100)) / float(400 * side * side));
    // The other taps add up to at most 0.25 whatever the side, so this one outweighs them
    // together. It is the middle for odd sides: index 12 of 25.
    for (int c = 0; c < channels; ++c) taps[std::size_t(side * side / 2 * channels + c)] = 0.8f;
    return taps;
}

} // namespace test
