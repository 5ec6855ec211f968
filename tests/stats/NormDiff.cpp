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

/// One sum for the elements outside the eights that begin where the second image is aligned, with products rounded
/// before they are added, and eight lanes for the others.
static double fromAlignment(const Values<float> &values)
{
    double lanes[8]{}, others = 0;
    const int width = values.a.shape.size.width;
    for (int y = 0; y < values.a.shape.size.height; ++y) {
        const auto row = std::uintptr_t(Rows{values.b->first, values.b->step}(y));
        int head = width < 15 ? 0 : int(-row % 16 / 4);
        if (width < head + 8 || (width >= 15 && row % 4)) head = width;
        const int end = head + (width - head) / 8 * 8;
        for (int x = 0; x < width; ++x)
            if (x >= head && x < end) add(L2, lanes[(x - head) % 8], values, x, y);
            else others += values.precise(x, y) * values.precise(x, y);
    }
    return joined(lanes, 8) + others;
}

TEST(NormDiff, ofFloatsIsJoinedFromLanes)
{
    checkNorm(axoiNormDiff_Inf_32f_C1R, C1, inLanes(Inf, {.lanes = 8, .endsWithZeros = true}));
    checkNorm(axoiNormDiff_Inf_32f_C3R, C3, inLanes(Inf, {8}));
    checkNorm(axoiNormDiff_Inf_32f_C4R, C4, inLanes(Inf, {2, 4}));
    checkNorm(axoiNormDiff_L1_32f_C1R, C1, inLanes(L1, {8, 16}), AccuracyHintNone);
    checkNorm(axoiNormDiff_L1_32f_C3R, C3, inLanes(L1, {8}), AccuracyHintFast);
    checkNorm(axoiNormDiff_L1_32f_C4R, C4, inLanes(L1, {2, 4}), 3);
    checkNorm(axoiNormDiff_L2_32f_C1R, C1, rooted(inLanes(L2, {8, 8})), AccuracyHintNone);
    checkNorm(axoiNormDiff_L2_32f_C3R, C3, rooted(inLanes(L2, {8})), AccuracyHintFast);
    checkNorm(axoiNormDiff_L2_32f_C4R, C4, rooted(inLanes(L2, {2, 2})), -2);

    checkNorm(axoiNormDiff_L1_32f_C1R, C1, inColumns(L1, 8), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L1_32f_C3R, C3, inFours(L1, 4), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L1_32f_C4R, C4, inFours(L1, 4), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L2_32f_C1R, C1, rooted(fromAlignment), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L2_32f_C3R, C3, rooted(inFours(L2, 4)), AccuracyHintHigh);
    checkNorm(axoiNormDiff_L2_32f_C4R, C4, rooted(inFours(L2, 4)), AccuracyHintHigh);
}

TEST(NormDiff, takesStepsByElementsUnlessPrecise)
{
    EXPECT_TRUE(roundsSteps(axoiNormDiff_L1_16s_C3R, C3));
    EXPECT_TRUE(roundsSteps(axoiNormDiff_L2_32f_C1R, C1, AccuracyHintFast));
    EXPECT_FALSE(roundsSteps(axoiNormDiff_L2_32f_C1R, C1, AccuracyHintHigh));
}

TEST(NormDiff, refusesFaultsInOrder) { checkRefusals(axoiNormDiff_L1_8u_C1R, axoiNormDiff_L1_16u_C1R); }
