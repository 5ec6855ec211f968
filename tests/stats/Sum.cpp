#include "stats/ColourSums.h"
#include "stats/numbers.h"

using namespace test;

namespace {

double exactSum(const auto &src, int c)
{
    double sum = 0;
    for (int y = 0; y < src.shape.size.height; ++y)
        for (int x = 0; x < src.shape.size.width; ++x) sum += src(x, y, c);
    return sum;
}

template <class T, class... Hint>
void checkSums(Status (*function)(const T *, s32, ImageSize, double *, Hint...), Layout layout,
               std::type_identity_t<Hint>... hint)
{
    sweepImages<T>([&](Shape shape) {
        const auto src = wholeNumbers(sweptImage<T>(shape, layout.stored));
        const auto sums = numbers(
            layout.used, [&](double *to) { return call(function, src.first, src.step, shape.size, to, hint...); });
        EXPECT_TRUE(areNumbers(sums, [&](int c) { return exactSum(src, c); })) << shape.size.width;
    });
}

} // namespace

TEST(Sum, isExactForIntegers)
{
    checkSums(axoiSum_8u_C1R, C1);
    checkSums(axoiSum_8u_C3R, C3);
    checkSums(axoiSum_8u_C4R, C4);
    checkSums(axoiSum_16u_C1R, C1);
    checkSums(axoiSum_16u_C3R, C3);
    checkSums(axoiSum_16u_C4R, C4);
    checkSums(axoiSum_16s_C1R, C1);
    checkSums(axoiSum_16s_C3R, C3);
    checkSums(axoiSum_16s_C4R, C4);
}

TEST(Sum, ofFloatsHasEveryPixelWhereverRowsBegin)
{
    for (const AccuracyHint hint : {AccuracyHintNone, AccuracyHintFast, AccuracyHintHigh}) {
        checkSums(axoiSum_32f_C1R, C1, hint);
        checkSums(axoiSum_32f_C3R, C3, hint);
        checkSums(axoiSum_32f_C4R, C4, hint);
        checkSums(colourSums, AC4, hint);
    }
}

TEST(Sum, ofFloatsIsAsPreciseAsTheHintSays)
{
    const auto check = [](auto function, Layout layout) {
        const Image<float> src(ImageSize{1201, 31}, layout.stored);
        for (const auto &[hint, error] : {std::pair{AccuracyHintFast, 1e-5}, std::pair{AccuracyHintHigh, 1e-13}}) {
            const auto sums = numbers(
                layout.used, [&](double *to) { return function(src.first, src.step, src.shape.size, to, hint); });
            const auto magnitudes = src.with([&](int x, int y, int c) { return std::abs(src(x, y, c)); });
            for (int c = 0; c < layout.used; ++c)
                EXPECT_NEAR(sums[std::size_t(c)], exactSum(src, c), error * exactSum(magnitudes, c));
        }
    };
    check(axoiSum_32f_C1R, C1);
    check(axoiSum_32f_C3R, C3);
    check(axoiSum_32f_C4R, C4);
    check(colourSums, AC4);
}

// Zeros, overlapping rows and rows from the last one up are all fine.
TEST(Sum, takesAnyStep)
{
    const u8 pixels[] = {1, 2, 4, 8, 16, 32};
    const auto sumOf = [&](const u8 *first, s32 step) {
        return numbers(1, [&](double *to) { return axoiSum_8u_C1R(first, step, {2, 3}, to); })[0];
    };
    EXPECT_EQ(sumOf(pixels, 2), 63);
    EXPECT_EQ(sumOf(pixels + 4, -2), 63);
    EXPECT_EQ(sumOf(pixels, 0), 9);
    EXPECT_EQ(sumOf(pixels, 1), 3 + 6 + 12);
}

TEST(Sum, refusesNullBeforeAnEmptySize)
{
    const float pixel = 1;
    numbers(
        0,
        [&](double *to) {
            return axoiSum_32f_C4R(nullptr, 4, {0, 1}, to, 0);
        },
        StatusNullPointer);
    numbers(
        0,
        [&](double *to) {
            return axoiSum_32f_C4R(&pixel, 4, {1, 0}, to, 0);
        },
        StatusBadSize);
    EXPECT_EQ(axoiSum_32f_C4R(&pixel, 4, {0, 1}, nullptr, 0), StatusNullPointer);
}
