/*
 * Checks each mean against the matching sum function, called on the same image with the same hint,
 * and then the order of refusals. The sums are taken as given here, so a fault shared by sum and
 * mean would go unseen.
 */
#include "stats/ColourSums.h"
#include "stats/numbers.h"

using namespace test;

// One channel's sum is divided by the number of pixels; those of several are multiplied by its reciprocal.
TEST(Mean, isTheSumPerPixel)
{
    // T and Hint come from the type of sum. The mean may be any function that takes the same
    // arguments.
    const auto check = []<class T, class... Hint>(auto *mean,
                                                  Status (*sum)(const T *, s32, ImageSize, double *, Hint...),
                                                  Layout layout, std::type_identity_t<Hint>... hint) {
        const Image<T> src(ImageSize{37, 11}, layout.stored);
        const ImageSize size = src.shape.size;
        const auto sums = numbers(layout.used, [&](double *to) { return sum(src.first, src.step, size, to, hint...); });
        const auto means =
            numbers(layout.used, [&](double *to) { return mean(src.first, src.step, size, to, hint...); });
        EXPECT_TRUE(areNumbers(means, [&](int c) {
            // The two formulas can differ in the last bit, because the reciprocal of 407 is itself
            // rounded before it is multiplied. The choice goes by stored channels, so AC4 is
            // multiplied as well.
            return layout.stored == 1 ? sums[0] / (37 * 11) : 1.0 / (37 * 11) * sums[std::size_t(c)];
        }));
    };
    check(axoiMean_8u_C1R, axoiSum_8u_C1R, C1);
    check(axoiMean_8u_C3R, axoiSum_8u_C3R, C3);
    check(axoiMean_8u_C4R, axoiSum_8u_C4R, C4);
    check(axoiMean_16u_C1R, axoiSum_16u_C1R, C1);
    check(axoiMean_16u_C3R, axoiSum_16u_C3R, C3);
    check(axoiMean_16u_C4R, axoiSum_16u_C4R, C4);
    check(axoiMean_16s_C1R, axoiSum_16s_C1R, C1);
    check(axoiMean_16s_C3R, axoiSum_16s_C3R, C3);
    check(axoiMean_16s_C4R, axoiSum_16s_C4R, C4);
    check(axoiMean_32f_C1R, axoiSum_32f_C1R, C1, AccuracyHintFast);
    check(axoiMean_32f_C3R, axoiSum_32f_C3R, C3, AccuracyHintFast);
    check(axoiMean_32f_C4R, axoiSum_32f_C4R, C4, AccuracyHintFast);
    // No separate alpha result is expected here, and both hints are tried.
    check(ownMean_32f_AC4, colourSums, AC4, AccuracyHintFast);
    check(ownMean_32f_AC4, colourSums, AC4, AccuracyHintHigh);
}

TEST(Mean, refusesNullBeforeAnEmptySize)
{
    // Null is reported first, for the result as for the source, though the size is empty too.
    const u8 pixel = 1;
    EXPECT_EQ(axoiMean_8u_C1R(&pixel, 1, {0, 1}, nullptr), StatusNullPointer);
    numbers(
        0,
        [&](double *to) {
            return axoiMean_8u_C1R(nullptr, 1, {0, 1}, to);
        },
        StatusNullPointer);
    numbers(
        0,
        [&](double *to) {
            return axoiMean_8u_C1R(&pixel, 1, {1, 0}, to);
        },
        StatusBadSize);
}
