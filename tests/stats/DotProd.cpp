/*
 * Compares the dot products of two images, channel by channel, with slow reference loops. For each
 * swept shape, check passes one pair of images to a library function and to a reference: exactDot
 * where integers hold the sum, or a loop made by inLanes where the result depends on the order of
 * the additions. The other tests call the functions on pixels laid out by hand, to pin rounding,
 * the extent of reading, floating-point exceptions and steps.
 */
#include "stats/numbers.h"
#include "support/junk.h"

using namespace test;

namespace {

// Sums in 64-bit integers and rounds once, at the conversion to double. A product of 16-bit values
// stays below 2^32, so 2^31 of them fit.
constexpr auto exactDot = [](const auto &a, const auto &b, int c) {
    s64 sum = 0;
    for (int y = 0; y < a.shape.size.height; ++y)
        for (int x = 0; x < a.shape.size.width; ++x) sum += s64{a(x, y, c)} * b(x, y, c);
    return double(sum);
};

/// The pixels of a row join the lanes in turn.
auto inLanes(int lanes)
{
    // lanes must be a power of two no greater than 8, the size of s. Each row starts again at lane
    // 0 but adds to what earlier rows left: with 8 lanes, the pixel at x = 9 goes to lane 1. The
    // fused operation rounds once per pixel.
    return [=](const auto &a, const auto &b, int c) {
        double s[8]{};
        for (int y = 0; y < a.shape.size.height; ++y)
            for (int x = 0; x < a.shape.size.width; ++x)
                s[x % lanes] = std::fma(double(a(x, y, c)), double(b(x, y, c)), s[x % lanes]);
        // Folds the upper half onto the lower. With 8 lanes, n is 4, 2 and 1, so lane 4 joins lane
        // 0 first, and lane 1 joins it last. Another order could round differently. A single lane
        // skips the loop, as n starts at 0.
        for (int n = lanes / 2; n; n /= 2)
            for (int k = 0; k < n; ++k) s[k] += s[k + n];
        return s[0];
    };
}

// Hint is deduced from the function's type alone, and is empty for functions without a hint. The
// type_identity_t keeps the trailing argument out of the deduction, so that it converts to the
// parameter's type.
template <class T, class F, class... Hint>
void check(Status (*function)(const T *, s32, const T *, s32, ImageSize, double *, Hint...), Layout layout, F dot,
           std::type_identity_t<Hint>... hint)
{
    sweepImages<T>([&](Shape shape) {
        const auto a = sweptImage<T>(shape, layout.stored), b = sweptImage<T>(shape, layout.stored);
        const auto results = numbers(layout.used, [&](double *to) {
            return call(function, a.first, a.step, b.first, b.step, shape.size, to, hint...);
        });
        EXPECT_TRUE(areNumbers(results, [&](int c) { return dot(a, b, c); })) << shape.size.width;
    });
}

} // namespace

TEST(DotProd, isExactFor8And16Bits)
{
    check(axoiDotProd_8u64f_C1R, C1, exactDot);
    check(axoiDotProd_8u64f_C3R, C3, exactDot);
    check(axoiDotProd_8u64f_C4R, C4, exactDot);
    check(axoiDotProd_8u64f_AC4R, AC4, exactDot);
    check(axoiDotProd_16u64f_C1R, C1, exactDot);
    check(axoiDotProd_16u64f_C3R, C3, exactDot);
    check(axoiDotProd_16u64f_C4R, C4, exactDot);
    check(axoiDotProd_16u64f_AC4R, AC4, exactDot);
    check(axoiDotProd_16s64f_C1R, C1, exactDot);
    check(axoiDotProd_16s64f_C3R, C3, exactDot);
    check(axoiDotProd_16s64f_C4R, C4, exactDot);
    check(axoiDotProd_16s64f_AC4R, AC4, exactDot);
}

TEST(DotProd, of32BitsIsJoinedFromLanes)
{
    // The lane counts are part of the expected result: 8, 4, 2 and 1 for C1, C3, C4 and AC4 with
    // each of the three element types.
    check(axoiDotProd_32u64f_C1R, C1, inLanes(8));
    check(axoiDotProd_32u64f_C3R, C3, inLanes(4));
    check(axoiDotProd_32u64f_C4R, C4, inLanes(2));
    check(axoiDotProd_32u64f_AC4R, AC4, inLanes(1));
    check(axoiDotProd_32s64f_C1R, C1, inLanes(8));
    check(axoiDotProd_32s64f_C3R, C3, inLanes(4));
    check(axoiDotProd_32s64f_C4R, C4, inLanes(2));
    check(axoiDotProd_32s64f_AC4R, AC4, inLanes(1));
    check(axoiDotProd_32f64f_C1R, C1, inLanes(8), AccuracyHintNone);
    check(axoiDotProd_32f64f_C3R, C3, inLanes(4), AccuracyHintNone);
    check(axoiDotProd_32f64f_C4R, C4, inLanes(2), AccuracyHintNone);
    check(axoiDotProd_32f64f_AC4R, AC4, inLanes(1), AccuracyHintNone);
}

// Sums of 16-bit pixels with alpha are rounded pixel by pixel, which shows once they pass 2^53.
TEST(DotProd, withAlphaIsRoundedPixelByPixel)
{
    Image<u16> src(ImageSize{4096 + 1200, 1}, 4);
    src.fill([](int, int, int) { return 65535 - randomBits() % 64; });
    // A step of 8 bytes is one pixel of four u16, so row y starts at pixel y. The last pixel read
    // is 1199 + 4095 = 5294, within the 5296 stored. The 4915200 products of at least 65472
    // squared sum to more than 2.1e16, past 2^53, or about 9.0e15.
    const s32 step = 8; // the rows overlap
    double expected = 0;
    for (int y = 0; y < 1200; ++y)
        for (int x = 0; x < 4096; ++x)
            expected = std::fma(double(src(x + y, 0, 1)), double(src(x + y, 0, 1)), expected);
    const auto sums = numbers(3, [&](double *to) {
        return axoiDotProd_16u64f_AC4R(src.first, step, src.first, step, {4096, 1200}, to);
    });
    EXPECT_EQ(sums[1], expected);
}

TEST(DotProd, leavesTheLastAlphaUnread)
{
    const auto check = []<class T>(auto function, T) {
        // Eleven elements are two whole pixels of four channels and the three colours of a third,
        // whose alpha would be element 11, just past the end. Channel 2 lies at 2, 6 and 10. With
        // a single row, the step of 1 leads to no other row.
        const Image<T> pixels(Shape{{11, 1}, 0, true});
        const double blue = double(pixels(2, 0)) * double(pixels(2, 0)) + double(pixels(6, 0)) * double(pixels(6, 0)) +
                            double(pixels(10, 0)) * double(pixels(10, 0));
        double dot[3];
        EXPECT_EQ(function(pixels.first, 1, pixels.first, 1, {3, 1}, dot), StatusOk);
        EXPECT_EQ(dot[2], blue);
    };
    check(axoiDotProd_8u64f_AC4R, u8{});
    check(axoiDotProd_16s64f_AC4R, s16{});
    check(axoiDotProd_32s64f_AC4R, s32{});
}

TEST(DotProd, raisesNothingOverAlphas)
{
    const ImageSize size{9, 2};
    // Read as floats, these alphas are signalling NaNs, on which arithmetic raises the invalid
    // exception. The colours are zeros and raise nothing themselves.
    const Image<u32> pixels = Image<u32>(size, 4).with([](int, int, int c) { return c < 3 ? 0 : 0x7FA00000; });
    const auto first = (const float *)pixels.first;
    double dot[3];
    EXPECT_FALSE(raises([&] { axoiDotProd_32f64f_AC4R(first, pixels.step, first, pixels.step, size, dot, 0); }));
}

TEST(DotProd, takesStepsOfEitherSignButNotZero)
{
    // The powers of ten in b show which elements met. Downwards from a + 2 the rows are 4, 8 and
    // then 1, 2, which gives 4 + 80 + 100 + 2000 = 2184.
    const u16 a[] = {1, 2, 4, 8}, b[] = {1, 10, 100, 1000};
    const auto dot = [&](const u16 *first, s32 step) {
        return numbers(1, [&](double *to) { return axoiDotProd_16u64f_C1R(first, step, b, 4, {2, 2}, to); })[0];
    };
    EXPECT_EQ(dot(a, 4), 8421);
    EXPECT_EQ(dot(a + 2, -4), 2184);
    EXPECT_EQ(dot(a + 2, -5), 2184); // rounded towards zero, not in front of the image
    EXPECT_TRUE(roundsSteps(axoiDotProd_32f64f_C3R, C3, 0));
    EXPECT_FALSE(roundsSteps(axoiDotProd_32f64f_AC4R, AC4, 0));

    const auto status = [&](s32 step, ImageSize size, Status expected) {
        numbers(
            0, [&](double *to) { return axoiDotProd_16u64f_C1R(a, 4, b, step, size, to); }, expected);
    };
    // A step of zero is reported as a bad size, even for a single pixel.
    status(0, {1, 1}, StatusBadSize);
    status(4, {1, 0}, StatusBadSize);
    EXPECT_EQ(axoiDotProd_16u64f_C1R(a, 0, b, 0, {0, 0}, nullptr), StatusNullPointer);
}
