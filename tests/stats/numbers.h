#pragma once

#include <axoi/stats.h>

#include <cmath>
#include <vector>

#include "core/control.h"
#include "support/image.h"

/// How functions that make numbers of images are called, and their results compared.
namespace test {

/// Calls function(results) and checks that it writes `count` results and nothing more.
template <class F>
std::vector<double> numbers(int count, F function, Status expected = StatusOk)
{
    const double untouched = -0.625;
    std::vector<double> results(std::size_t(count) + 1, untouched);
    EXPECT_EQ(function(results.data()), expected);
    EXPECT_EQ(results.back(), untouched);
    results.pop_back();
    return results;
}

/// Whether two numbers are the same to the bit. All that are not numbers count as one.
inline bool same(double a, double b) { return std::isnan(a) ? std::isnan(b) : !std::memcmp(&a, &b, sizeof a); }

/// The image's numbers, computed for each channel by number(c), where they should be.
template <class F>
testing::AssertionResult areNumbers(const std::vector<double> &actual, F number)
{
    for (int c = 0; c < int(actual.size()); ++c)
        if (const double expected = number(c); !same(actual[std::size_t(c)], expected))
            return testing::AssertionFailure() << "channel " << c << " gives " << std::setprecision(17)
                                               << actual[std::size_t(c)] << ", not " << expected;
    return testing::AssertionSuccess();
}

/// An image for a sweep. Rows of floats may begin at odd addresses, and some values are not numbers if they may be so.
/// Those of integers may all be the smallest or the largest.
template <class T>
Image<T> sweptImage(Shape shape, int channels, bool anyValue = false)
{
    Image<T> image(shape, channels);
    if constexpr (std::is_same_v<T, float>) {
        if (shape.gap == 6 && !shape.atEnd) image.first = (T *)((char *)image.first + 1);
        image.fill([&](int, int, int) { return anyValue && randomBits() % 16 == 0 ? NAN : randomValue<T>(); });
    } else if (shape.size.width % 8 == 1) {
        image.fill([end = randomBits() % 2](int, int, int) { return std::numeric_limits<T>::lowest() - T(end); });
    }
    return image;
}

/// The same image, with small whole numbers in place of floats. Their sums and those of their squares are exact in any
/// order.
template <class T>
Image<T> wholeNumbers(Image<T> image)
{
    if constexpr (std::is_same_v<T, float>) image.fill([](int, int, int) { return int(randomBits() % 63) - 31; });
    return image;
}

/// Runs the test on images of many widths. Those of floats lie at many places in memory, in two ways of rounding, since
/// sums depend on both.
template <class T>
void sweepImages(const std::function<void(Shape)> &test)
{
    if constexpr (std::is_integral_v<T>) return sweep(test);
    std::vector<int> widths = {238, 239, 240, 241, 1199, 1200, 1201, 1205};
    for (int width = 1; width <= 50; ++width) widths.push_back(width);
    for (int width : widths)
        for (int gap : {0, 1, 6})
            for (u32 control : {u32{RoundNearest}, u32{RoundDown | FlushToZero}}) {
                const FloatControl rounding(RoundingBits | FlushToZero, control);
                test({{width, 3}, gap, width % 2 == 1});
            }
}

/// Whether a function of two images takes steps of whole elements and one byte as if the byte weren't there.
template <class T, class... Hint>
bool roundsSteps(Status (*function)(const T *, s32, const T *, s32, ImageSize, double *, Hint...), Layout layout,
                 std::type_identity_t<Hint>... hint)
{
    Image<T> a(ImageSize{8, 4}, layout.stored), b = a;
    for (auto *image : {&a, &b}) // with bytes that make a number in any place
        image->fill([](int, int, int) {
            const u64 bytes = (randomBits() & 0x0F0F0F0F0F0F0F0F) | 0x3030303030303030;
            return get((const T *)&bytes);
        });
    const auto results = [&](s32 more) {
        return numbers(layout.used, [&](double *to) {
            return function(a.first, a.step + more, b.first, b.step + more, {5, 3}, to, hint...);
        });
    };
    return results(0) == results(1);
}

} // namespace test
