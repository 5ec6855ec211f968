#pragma once

#include <cmath>
#include <functional>
#include <vector>

#include "axoi/filter.h"
#include "core/convert.h"
#include "support/image.h"

namespace test {

template <class T>
using WindowTo = Status (*)(const T *, s32, T *, s32, ImageSize, u8 *);
template <class T>
using WindowInPlace = Status (*)(T *, s32, ImageSize, u8 *);

/// A buffer of exactly the size that the query gives.
struct WindowBuffer {
    explicit WindowBuffer(ImageSize size) : pages(1 << 16)
    {
        s32 bytes = 0;
        EXPECT_EQ(axoiWinBartlettGetBufferSize(ElementType8u, size, &bytes), StatusOk);
        first = (u8 *)pages.end - bytes;
    }
    Pages pages;
    u8 *first;
};

/// What a window makes of an image of ones.
inline Image<float> weightsOf(WindowInPlace<float> window, ImageSize size)
{
    Image<float> image(size);
    image.fill([](int, int, int) { return 1; });
    EXPECT_EQ(call(window, image.first, image.step, size, WindowBuffer(size).first), StatusOk);
    return image;
}

/// Whether the weights are a function of the place to within a few units in the last place.
inline void checkWeights(WindowInPlace<float> window, ImageSize size, const std::function<double(int, int)> &weight)
{
    const Image<float> weights = weightsOf(window, size);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            ASSERT_NEAR(weights(x, y), weight(x, y), 5e-7)
                << size.width << "x" << size.height << ": " << x << ", " << y;
}

/// The distance of a pixel from the middle, 1 on the ellipse, as the windows measure it: from one edge or the other.
inline double radius(ImageSize size, int x, int y)
{
    const double a = size.width / 2., b = size.height / 2.;
    return std::min(1.,
                    std::hypot((a - std::min(x, size.width - 1 - x)) / a, (b - std::min(y, size.height - 1 - y)) / b));
}

/// Both functions of a type, which are the same window as `weights` is for floats.
template <class T>
void checkPixels(WindowTo<T> apart, WindowInPlace<T> inPlace, WindowInPlace<float> weights, bool separable)
{
    for (int width : {3, 4, 7, 8, 16, 18, 31, 33, 65, 130})
        for (int height : {3, 4, 7})
            for (bool atEnd : {false, true}) {
                const ImageSize size = {width, height};
                const Image<T> src(Shape{size, 3, atEnd});
                const Image<float> all = weightsOf(weights, size), columns = weightsOf(weights, {width, 3}),
                                   rows = weightsOf(weights, {3, height});
                const auto product = [&](int x, int y, int) {
                    const auto p = float(src(x, y));
                    float weighed = separable ? p * rows(1, y) * columns(x, 1) : p * all(x, y);
                    if (std::is_same_v<T, float> && separable && x >= width / 4 * 4)
                        weighed = float(double(p) * rows(1, y) * columns(x, 1));
                    return std::is_same_v<T, float> ? weighed : std::nearbyint(weighed);
                };
                Image<T> dst(Shape{size, 1, atEnd}), image = src;
                const Image<T> expected = dst.with(product), after = image.with(product);
                const WindowBuffer buffer(size);
                EXPECT_EQ(call(apart, src.first, src.step, dst.first, dst.step, size, buffer.first), StatusOk);
                EXPECT_EQ(call(inPlace, image.first, image.step, size, buffer.first), StatusOk);
                ASSERT_TRUE(same(dst, expected));
                ASSERT_TRUE(same(image, after));
            }
}

} // namespace test
