#pragma once

#include <vector>

#include "support/image.h"

namespace test {

/// Runs a function of one value in place on images of all shapes. Each element that counts becomes
/// result(element), and the function returns status(image).
template <class T, class R, class S, class... Rest>
void checkInPlace(Layout layout, Status (*function)(T *, s32, ImageSize, Rest...), R result, S status,
                  std::type_identity_t<Rest>... rest)
{
    sweep([&](Shape shape) {
        Image<T> image(shape, layout.stored);
        const auto expected = image.with([&](int x, int y, int c) { return result(image(x, y, c)); }, layout.used);
        const Status expectedStatus = status(image);
        EXPECT_EQ(call(function, image.first, image.step, shape.size, rest...), expectedStatus);
        EXPECT_TRUE(same(image, expected));
    });
}

/// The same for a function that has another destination, and its form in place.
template <class T, class R, class S, class... Rest>
void check(Layout layout, Status (*function)(const T *, s32, T *, s32, ImageSize, Rest...),
           Status (*inPlace)(T *, s32, ImageSize, Rest...), R result, S status, std::type_identity_t<Rest>... rest)
{
    checkInPlace(layout, inPlace, result, status, rest...);
    sweep([&](Shape shape) {
        const Image<T> src(shape, layout.stored);
        Image<T> dst(shape, layout.stored);
        const auto expected = dst.with([&](int x, int y, int c) { return result(src(x, y, c)); }, layout.used);
        EXPECT_EQ(call(function, src.first, src.step, dst.first, dst.step, shape.size, rest...), status(src));
        EXPECT_TRUE(same(dst, expected));
    });
}

/// Checks each value of T at every scale factor that matters. The function gives the nearest value that T has to
/// exact(x, scaleFactor), and may be off by the error(exact).
template <class T, class E>
void checkValues(
    Status (*function)(const T *, s32, T *, s32, ImageSize, s32), E exact,
    double (*error)(double) = [](double) { return 0.; })
{
    constexpr double least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
    Image<T> src(ImageSize{256, sizeof(T) == 1 ? 1 : 256}), dst(src.shape.size);
    src.fill([](int x, int y, int) { return x + 256 * y; });
    std::vector<s32> scaleFactors = {std::numeric_limits<s32>::min(), std::numeric_limits<s32>::max()};
    for (s32 k = -19; k < 20; ++k) scaleFactors.push_back(k);
    for (s32 scaleFactor : scaleFactors) {
        function(src.first, src.step, dst.first, dst.step, src.shape.size, scaleFactor);
        src.with([&](int x, int y, int) {
            const double expected = std::clamp<double>(exact(src(x, y), scaleFactor), least, most);
            EXPECT_LE(std::abs(dst(x, y) - expected), error(expected))
                << +src(x, y) << ", scale factor " << scaleFactor;
            return 0;
        });
    }
}

/// Checks which of two faults counts.
template <class T, class... Rest>
void checkFaults(Status (*function)(const T *, s32, T *, s32, ImageSize, Rest...), std::type_identity_t<Rest>... rest)
{
    T a[8] = {}, b[8] = {};
    const s32 step = sizeof a;
    EXPECT_EQ(function(nullptr, step, b, step, {0, 1}, rest...), StatusNullPointer);
    EXPECT_EQ(function(a, step, nullptr, 0, {1, 1}, rest...), StatusNullPointer);
    EXPECT_EQ(function(a, 0, b, step, {1, 0}, rest...), StatusBadSize);
    EXPECT_EQ(function(a, step, b, 0, {1, 1}, rest...), StatusBadStep);
    EXPECT_EQ(function(a, -1, b, step, {1, 1}, rest...), StatusBadStep);
}

} // namespace test
