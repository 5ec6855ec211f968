/*
 * Compares a quality index of two images with one computed from its definition in long double.
 * quality() is the reference for one channel; expectQuality() calls the library once and compares
 * the channels, the status and a guard value. check() feeds it random, flat and nearly flat
 * images. The last test fixes the order of refusals and the size of the work buffer.
 */
#include <axoi/stats.h>

#include <cmath>
#include <vector>

#include "support/image.h"

using namespace test;

namespace {

template <class T>
using Function = Status(const T *, s32, const T *, s32, ImageSize, float *, u8 *);

/// By its definition. Not a number where it is not defined.
template <class T>
double quality(const Image<T> &a, const Image<T> &b, int c)
{
    const auto each = [&](auto f) {
        long double sum = 0;
        for (int y = 0; y < a.shape.size.height; ++y)
            for (int x = 0; x < a.shape.size.width; ++x) sum += f((long double)a(x, y, c), (long double)b(x, y, c));
        return sum;
    };
    const long double n = (long double)a.shape.size.width * a.shape.size.height;
    const long double x = each([](auto p, auto) { return p; }) / n, y = each([](auto, auto q) { return q; }) / n;
    // These sums are not divided by the number of pixels, as that factor would cancel in the
    // quotient.
    const long double xx = each([=](auto p, auto) { return (p - x) * (p - x); }),
                      yy = each([=](auto, auto q) { return (q - y) * (q - y); }),
                      xy = each([=](auto p, auto q) { return (p - x) * (q - y); });
    const long double divisor = (xx + yy) * (x * x + y * y);
    // Pixels {1, 3} against {2, 4} have means 2 and 3, and all three sums are 2, so the result is
    // 4 * 2 * 2 * 3 / (4 * 13) = 0.923.
    return divisor >= 0x1p-23L ? double(4 * xy * x * y / divisor) : NAN;
}

template <class T>
void expectQuality(Function<T> function, Layout l, const Image<T> &a, const Image<T> &b)
{
    // The extra element keeps its 77 unless the function writes past its channels.
    std::vector<float> results(std::size_t(l.used) + 1, 77);
    u8 buffer[1];
    const Status status = call(function, a.first, a.step, b.first, b.step, a.shape.size, results.data(), buffer);
    bool isDefined = true;
    for (int c = 0; c < l.used; ++c) {
        const double expected = quality(a, b, c);
        const float actual = results[std::size_t(c)];
        if (std::isnan(expected)) {
            isDefined = false;
            const u32 bits = 0xFFC00000;
            // NaN equals nothing, so its bits are compared; memcmp gives 0 when they match.
            EXPECT_FALSE(std::memcmp(&actual, &bits, 4)) << actual;
        } else EXPECT_NEAR(actual, expected, 1e-6) << a.shape.size.width;
    }
    EXPECT_EQ(status, isDefined ? StatusOk : StatusQualityUndefined);
    EXPECT_EQ(results.back(), 77);
}

template <class T>
void check(Function<T> function, Layout l)
{
    sweep([&](Shape shape) {
        const Image<T> a(shape, l.stored);
        Image<T> b = a.with([&](int x, int y, int c) { return a(x, y, c) / 2 + randomValue<T>() / 4; });
        if (shape.size.width % 5 == 0) // one channel is the same all over, and then there may be a NaN
            b.fill([&, last = b](int x, int y, int c) { return c == 1 ? T(9) : last(x, y, c); });
        expectQuality(function, l, a, b);
        // A flat channel of b only brings the index to 0 against a varying a, but against itself
        // the divisor is 0 and the index undefined.
        expectQuality(function, l, b, b);
    });
    // Nearly the same all over, and far from 0.
    const T most = std::is_integral_v<T> ? std::numeric_limits<T>::max() : T(65535);
    const Image<T> base(ImageSize{700, 500}, l.stored);
    // 9 pixels of a and 19 of b lie one below the rest, so the index is near 2 * 9 / (9 + 19) =
    // 0.64. At 65535 the squares add up to about 1.5e15, beside which these differences are tiny.
    const auto a = base.with([&](int x, int y, int) { return most - (x == 3 && y > 490); }),
               b = base.with([&](int x, int y, int) { return most - (x == 3 && y > 480); });
    expectQuality(function, l, a, b);
}

} // namespace

TEST(QualityIndex, ofEachChannel)
{
    check(axoiQualityIndex_8u32f_C1R, C1);
    check(axoiQualityIndex_8u32f_C3R, C3);
    check(axoiQualityIndex_8u32f_AC4R, AC4);
    check(axoiQualityIndex_16u32f_C1R, C1);
    check(axoiQualityIndex_16u32f_C3R, C3);
    check(axoiQualityIndex_16u32f_AC4R, AC4);
    check(axoiQualityIndex_32f_C1R, C1);
    check(axoiQualityIndex_32f_C3R, C3);
    check(axoiQualityIndex_32f_AC4R, AC4);
}

TEST(QualityIndex, checksPointersThenSizeThenSteps)
{
    const float src = 1;
    float quality = 7;
    u8 buffer[1];
    EXPECT_EQ(axoiQualityIndex_32f_C1R(&src, 0, &src, 4, {0, 1}, &quality, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiQualityIndex_32f_C1R(&src, 0, &src, 4, {0, 1}, &quality, buffer), StatusBadSize);
    EXPECT_EQ(axoiQualityIndex_32f_C1R(&src, 0, &src, 4, {1, 1}, &quality, buffer), StatusBadStep);
    EXPECT_EQ(quality, 7);

    s32 bytes = 0;
    const auto size = [&](ElementType type, ChannelLayout layout, ImageSize of) {
        const Status status = axoiQualityIndexGetBufferSize(type, layout, of, &bytes);
        // Success is 0, so this gives the status of a refusal and otherwise the byte count.
        return status ? status : bytes;
    };
    // The width is rounded up to a multiple of 16, so 17 counts as 32 and 1 as 16. It is
    // multiplied by the bytes per column, and 64 are added: 8 * 32 + 64 = 320.
    EXPECT_EQ(size(ElementType8u, LayoutC1, {17, 9}), 8 * 32 + 64);
    EXPECT_EQ(size(ElementType8u, LayoutC3, {16, 9}), 27 * 16 + 64);
    EXPECT_EQ(size(ElementType16u, LayoutAC4, {1, 9}), 30 * 16 + 64);
    EXPECT_EQ(size(ElementType32f, LayoutC3, {1, 9}), 24 * 16 + 64);
    EXPECT_EQ(size(ElementType16s, LayoutC4, {1, 9}), StatusBadElementType);
    EXPECT_EQ(size(ElementType8u, LayoutC4, {1, 9}), StatusBadChannel);
    EXPECT_EQ(size(ElementType8u, LayoutC1, {1, 0}), StatusBadSize);
    // At 27 bytes per column this width no longer fits an s32.
    EXPECT_EQ(size(ElementType8u, LayoutC3, {0x7FFFFFFF, 1}), StatusSizeOverflow);
}
