/*
 * Checks the norms of the difference of two images against references that are exact for integers
 * and follow the grouping of partial sums for floats. Functions with a fixed grouping go through
 * checkNorm. The one whose grouping depends on the address of a row is given whole numbers
 * instead, where grouping cannot matter. The remaining tests cover the handling of steps and the
 * order of refusals.
 */
#include "stats/definitions.h"

using namespace test;

TEST(NormDiff, isExactForIntegers)
{
    checkNorm(axoiNormDiff_Inf_8u_C1R, C1, exact(Inf));
    checkNorm(axoiNormDiff_Inf_8u_C3R, C3, exact(Inf));
    checkNorm(axoiNormDiff_Inf_8u_C4R, C4, exact(Inf));
    checkNorm(axoiNormDiff_Inf_16u_C1R, C1, exact(Inf));
    checkNorm(axoiNormDiff_Inf_16u_C3R, C3, exact(Inf));
    checkNorm(axoiNormDiff_Inf_16u_C4R, C4, exact(Inf));
    checkNorm(axoiNormDiff_Inf_16s_C1R, C1, exact(Inf));
    checkNorm(axoiNormDiff_Inf_16s_C3R, C3, exact(Inf));
    checkNorm(axoiNormDiff_Inf_16s_C4R, C4, exact(Inf));
    checkNorm(axoiNormDiff_L1_8u_C1R, C1, exact(L1));
    checkNorm(axoiNormDiff_L1_8u_C3R, C3, exact(L1));
    checkNorm(axoiNormDiff_L1_8u_C4R, C4, exact(L1));
    checkNorm(axoiNormDiff_L1_16u_C1R, C1, exact(L1));
    checkNorm(axoiNormDiff_L1_16u_C3R, C3, exact(L1));
    checkNorm(axoiNormDiff_L1_16u_C4R, C4, exact(L1));
    checkNorm(axoiNormDiff_L1_16s_C1R, C1, exact(L1));
    checkNorm(axoiNormDiff_L1_16s_C3R, C3, exact(L1));
    checkNorm(axoiNormDiff_L1_16s_C4R, C4, exact(L1));
    checkNorm(axoiNormDiff_L2_8u_C1R, C1, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_8u_C3R, C3, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_8u_C4R, C4, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_16u_C1R, C1, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_16u_C3R, C3, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_16u_C4R, C4, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_16s_C1R, C1, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_16s_C3R, C3, rooted(exact(L2)));
    checkNorm(axoiNormDiff_L2_16s_C4R, C4, rooted(exact(L2)));
}

TEST(NormDiff, ofFloatsIsJoinedFromLanes)
{
    // Only the two named settings are given; the others keep their defaults.
    checkNorm(axoiNormDiff_Inf_32f_C1R, C1, inLanes(Inf, {.lanes = 8, .endsWithZeros = true}));
    checkNorm(axoiNormDiff_Inf_32f_C3R, C3, inLanes(Inf, {8}));
    checkNorm(axoiNormDiff_Inf_32f_C4R, C4, inLanes(Inf, {2, 4}));
    checkNorm(axoiNormDiff_L1_32f_C1R, C1, inLanes(L1, {8, 16}), AccuracyHintNone);
    checkNorm(axoiNormDiff_L1_32f_C3R, C3, inLanes(L1, {8}), AccuracyHintFast);
    checkNorm(axoiNormDiff_L1_32f_C4R, C4, inLanes(L1, {2, 4}), 3);
    checkNorm(axoiNormDiff_L2_32f_C1R, C1, rooted(inLanes(L2, {8, 8})), AccuracyHintNone);
    checkNorm(axoiNormDiff_L2_32f_C3R, C3, rooted(inLanes(L2, {8})), AccuracyHintFast);
    checkNorm(axoiNormDiff_L2_32f_C4R, C4, rooted(inLanes(L2, {2, 2})), -2);

    // The one-channel L2 function is not listed under this hint, as its grouping depends on
    // addresses; hasEveryPixelWhereverRowsBegin covers it.
    checkNorm(axoiNormDiff_L1_32f_C1R, C1, inColumns(L1, 8), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L1_32f_C3R, C3, inFours(L1, 4), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L1_32f_C4R, C4, inFours(L1, 4), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L2_32f_C3R, C3, rooted(inFours(L2, 4)), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L2_32f_C4R, C4, rooted(inFours(L2, 4)), AccuracyHintHigh);
}

// Which partial sum an element joins depends on its address.
TEST(NormDiff, hasEveryPixelWhereverRowsBegin)
{
    sweepImages<float>([](Shape shape) {
        // Sums of squares of whole numbers carry no rounding while they stay within 2^53, so the
        // order of additions drops out and only a skipped or repeated pixel changes the result.
        const auto a = wholeNumbers(sweptImage<float>(shape, 1)), b = wholeNumbers(sweptImage<float>(shape, 1));
        const auto norm = numbers(1, [&](double *to) {
            return axoiNormDiff_L2_32f_C1R(a.first, a.step, b.first, b.step, shape.size, to, AccuracyHintHigh);
        });
        // Giving Values a second image makes the reference work on the difference. Both sides take
        // one root of an exact sum, so they must be equal.
        EXPECT_EQ(norm[0], std::sqrt(exact(L2)(Values<float>{a, &b, 0}))) << shape.size.width;
    });
}

TEST(NormDiff, takesStepsByElementsUnlessPrecise)
{
    // A step taken in whole elements loses its remainder: 1030 bytes of floats become 257
    // elements, or 1028 bytes.
    EXPECT_TRUE(roundsSteps(axoiNormDiff_L1_16s_C3R, C3));
    EXPECT_TRUE(roundsSteps(axoiNormDiff_L2_32f_C1R, C1, AccuracyHintFast));
    // This is the same function as in the line above, so the hint alone decides how the step is
    // taken.
    EXPECT_FALSE(roundsSteps(axoiNormDiff_L2_32f_C1R, C1, AccuracyHintHigh));
}

TEST(NormDiff, refusesFaultsInOrder) { checkRefusals(axoiNormDiff_L1_8u_C1R, axoiNormDiff_L1_16u_C1R); }
