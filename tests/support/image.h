#pragma once

#include <algorithm>
#include <functional>
#include <iomanip>
#include <memory>

#include <gtest/gtest.h>

#include "core/types.h"

/// What the tests of all families stand on:
///
///     sweep([](Shape shape) {
///         const Image<u8> src(shape, 3);
///         Image<u8> dst(shape, 3);
///         const auto expected = dst.with([&](int x, int y, int c) { return src(x, y, c) / 2; });
///         EXPECT_EQ(call(axoiHalve_8u_C3R, src.first, src.step, dst.first, dst.step, shape.size), StatusOk);
///         EXPECT_TRUE(same(dst, expected));
///     });
namespace test {

using namespace own;

/// Readable memory between two pages that are not: whoever reads or writes beyond it ends the test.
class Pages {
public:
    explicit Pages(std::size_t bytes);
    ~Pages();
    Pages(Pages &&) = default;

    char *begin, *end;
};

/// Random bits, the same in every run.
u64 randomBits();

/// 1 to most.
inline int randomUpTo(int most) { return int(randomBits() % u64(most)) + 1; }

/// Any value of T, often one of the smallest, the largest or those around zero; a float is finite, and mostly of
/// moderate size.
template <class T>
T randomValue()
{
    const u64 bits = randomBits(), kind = bits >> 60;
    if constexpr (std::is_floating_point_v<T>) {
        const T x = T(s32(bits)) / T(1 << 23); // up to 256, with a fraction
        return kind < 12 ? x : kind < 13 ? T(0) : kind < 14 ? x * T(1e6) : kind < 15 ? x * T(1e-6) : T(s8(bits));
    } else {
        constexpr T least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
        return kind < 12   ? T(bits)
               : kind < 13 ? T(least + (bits & 1))
               : kind < 14 ? T(most - (bits & 1))
                           : T(s64(bits % 5) - 2);
    }
}

/// How an image lies in memory.
struct Shape {
    ImageSize size;
    int gap = 0;        // elements between the rows
    bool atEnd = false; // whether the last row ends where readable memory does, or the first one begins there
};

/// Runs the test on images of many widths, from 1 to several vectors, of one row and more, with gaps between the rows
/// and without.
void sweep(const std::function<void(Shape)> &test);

/// An image of random values, gaps included.
template <class T>
class Image {
public:
    explicit Image(Shape shape, int channels = 1) : shape(shape), channels(channels), pages(bytes())
    {
        step = s32((shape.size.width * channels + shape.gap) * sizeof(T));
        first = (T *)(shape.atEnd ? pages.end - bytes() : pages.begin);
        for (char *p = pages.begin; p < pages.end; p += 8) put((u64 *)p, randomBits());
        fill([](int, int, int) { return randomValue<T>(); });
    }
    explicit Image(ImageSize size, int channels = 1) : Image(Shape{size}, channels) {}
    Image(const Image &other) : shape(other.shape), channels(other.channels), pages(bytes())
    {
        step = other.step;
        first = (T *)(pages.begin + ((char *)other.first - other.pages.begin));
        std::memcpy(pages.begin, other.pages.begin, std::size_t(pages.end - pages.begin));
    }

    T operator()(int x, int y, int c = 0) const { return get(at(x, y, c)); }
    void set(int x, int y, int c, T value) { put(at(x, y, c), value); }

    /// Gives every element the value f(x, y, c); the last channels may be left as they are.
    template <class F>
    void fill(F f, int usedChannels = 16)
    {
        for (int y = 0; y < shape.size.height; ++y)
            for (int x = 0; x < shape.size.width; ++x)
                for (int c = 0; c < std::min(channels, usedChannels); ++c) set(x, y, c, T(f(x, y, c)));
    }

    /// A copy, with its gaps, that has been filled so.
    template <class F>
    Image with(F f, int usedChannels = 16) const
    {
        Image copy = *this;
        copy.fill(f, usedChannels);
        return copy;
    }

    Shape shape;
    int channels;
    T *first;
    s32 step;

private:
    template <class U>
    friend testing::AssertionResult same(const Image<U> &, const Image<U> &);

    T *at(int x, int y, int c) const { return Rows{first, step}(y) + x * channels + c; }
    std::size_t bytes() const
    {
        const std::size_t row = std::size_t(shape.size.width) * channels;
        return ((row + shape.gap) * (shape.size.height - 1) + row) * sizeof(T);
    }

    Pages pages;
};

/// Whether two images that lie alike hold the same bits, and so does everything around them.
template <class T>
testing::AssertionResult same(const Image<T> &actual, const Image<T> &expected)
{
    const auto a = actual.pages.begin, e = expected.pages.begin;
    const auto bytes = actual.pages.end - a;
    if (!std::memcmp(a, e, std::size_t(bytes))) return testing::AssertionSuccess();
    const ImageSize size = actual.shape.size;
    auto failure = testing::AssertionFailure()
                   << size.width << "x" << size.height << ", gap " << actual.shape.gap << ": ";
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < actual.channels; ++c)
                if (std::memcmp(actual.at(x, y, c), expected.at(x, y, c), sizeof(T)))
                    return failure << "pixel " << x << ", " << y << ", channel " << c << " is " << std::setprecision(17)
                                   << +actual(x, y, c) << ", not " << +expected(x, y, c);
    return failure << "a byte outside the region has changed";
}

/// The processor's control bits for floating-point arithmetic.
u32 controlState();

/// Calls a function and checks that it leaves the rounding mode and its kin as they were.
template <class R, class... P>
R call(R (*function)(P...), std::type_identity_t<P>... arguments)
{
    const u32 before = controlState();
    const R result = function(arguments...);
    EXPECT_EQ(controlState(), before);
    return result;
}

} // namespace test
