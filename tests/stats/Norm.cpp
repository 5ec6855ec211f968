/*
 * Checks the maximum, sum and Euclidean norms of single images for integer and float pixels.
 * checkNorm takes each function with its layout and a reference that gives the expected value.
 * Integer references are exact, while float ones follow a certain grouping of partial sums,
 * because float addition rounds differently in another order. Very wide byte images are checked
 * through the norms of their strips.
 */
#include "stats/definitions.h"

using namespace test;

TEST(Norm, isExactForIntegers)
{
    checkNorm(axoiNorm_Inf_8u_C1R, C1, exact(Inf));
    checkNorm(axoiNorm_Inf_8u_C3R, C3, exact(Inf));
    checkNorm(axoiNorm_Inf_8u_C4R, C4, exact(Inf));
    checkNorm(axoiNorm_Inf_16u_C1R, C1, exact(Inf));
    checkNorm(axoiNorm_Inf_16u_C3R, C3, exact(Inf));
    checkNorm(axoiNorm_Inf_16u_C4R, C4, exact(Inf));
    checkNorm(axoiNorm_Inf_16s_C1R, C1, exact(Inf));
    checkNorm(axoiNorm_Inf_16s_C3R, C3, exact(Inf));
    checkNorm(axoiNorm_Inf_16s_C4R, C4, exact(Inf));
    checkNorm(axoiNorm_L1_8u_C1R, C1, exact(L1));
    checkNorm(axoiNorm_L1_8u_C3R, C3, exact(L1));
    checkNorm(axoiNorm_L1_8u_C4R, C4, exact(L1));
    checkNorm(axoiNorm_L1_16u_C1R, C1, exact(L1));
    checkNorm(axoiNorm_L1_16u_C3R, C3, exact(L1));
    checkNorm(axoiNorm_L1_16u_C4R, C4, exact(L1));
    checkNorm(axoiNorm_L1_16s_C1R, C1, exact(L1));
    checkNorm(axoiNorm_L1_16s_C3R, C3, exact(L1));
    checkNorm(axoiNorm_L1_16s_C4R, C4, exact(L1));
    // The L2 reference yields the sum of squares, so rooted() is needed to get the norm.
    checkNorm(axoiNorm_L2_8u_C1R, C1, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_8u_C3R, C3, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_8u_C4R, C4, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_16u_C1R, C1, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_16u_C3R, C3, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_16u_C4R, C4, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_16s_C1R, C1, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_16s_C3R, C3, rooted(exact(L2)));
    checkNorm(axoiNorm_L2_16s_C4R, C4, rooted(exact(L2)));
}

TEST(Norm, ofFloatsIsJoinedFromLanes)
{
    checkNorm(axoiNorm_Inf_32f_C1R, C1, inLanes(Inf, {8, 16}));
    checkNorm(axoiNorm_Inf_32f_C3R, C3, inLanes(Inf, {8}));
    checkNorm(axoiNorm_Inf_32f_C4R, C4, inLanes(Inf, {2, 4}));
    checkNorm(axoiNorm_L1_32f_C1R, C1, inLanes(L1, {8, 16, true}), AccuracyHintNone);
    checkNorm(axoiNorm_L1_32f_C3R, C3, inLanes(L1, {8}), AccuracyHintFast);
    // The hints 3 here and -2 below are expected to add in lanes, as None and Fast do.
    checkNorm(axoiNorm_L1_32f_C4R, C4, inLanes(L1, {2, 4, true}), 3);
    checkNorm(axoiNorm_L2_32f_C1R, C1, rooted(inLanes(L2, {8, 16})), AccuracyHintNone);
    checkNorm(axoiNorm_L2_32f_C3R, C3, rooted(inLanes(L2, {8})), AccuracyHintFast);
    checkNorm(axoiNorm_L2_32f_C4R, C4, rooted(inLanes(L2, {2, 4})), -2);

    // AccuracyHintHigh groups the partial sums otherwise, so other references apply: inColumns for
    // one channel, inFours for three and four.
    checkNorm(axoiNorm_L1_32f_C1R, C1, inColumns(L1, 8), AccuracyHintHigh);
    checkNorm(axoiNorm_L1_32f_C3R, C3, inFours(L1, 8), AccuracyHintHigh);
    checkNorm(axoiNorm_L1_32f_C4R, C4, inFours(L1, 4), AccuracyHintHigh);
    checkNorm(axoiNorm_L2_32f_C1R, C1, rooted(inColumns(L2, 4)), AccuracyHintHigh);
    checkNorm(axoiNorm_L2_32f_C3R, C3, rooted(inFours(L2, 4)), AccuracyHintHigh);
    checkNorm(axoiNorm_L2_32f_C4R, C4, rooted(inFours(L2, 4)), AccuracyHintHigh);
}

// Bytes of images wider than 32768 have the norm of the norms of strips.
TEST(Norm, ofWideBytesIsThatOfStrips)
{
    const Image<u8> src(Shape{{70000, 2}, 5}, 3);
    // Here x counts pixels of three elements each.
    const auto strip = [&](int x, int width) {
        return numbers(3, [&](double *to) { return axoiNorm_L2_8u_C3R(src.first + 3 * x, src.step, {width, 2}, to); });
    };
    const auto a = strip(0, 32768), b = strip(32768, 32768), c = strip(65536, 4464), all = strip(0, 70000);
    EXPECT_TRUE(areNumbers(all, [&](int k) {
        const auto i = std::size_t(k);
        // Strip norms are already roots, so they are squared again: 3, 4 and 12 would give sqrt(9
        // + 16 + 144) = 13. The nesting fixes the rounding: a is squared first, then b and c join
        // with one rounding each.
        return std::sqrt(std::fma(c[i], c[i], std::fma(b[i], b[i], a[i] * a[i])));
    }));
}

TEST(Norm, refusesFaultsInOrder) { checkRefusals(axoiNorm_L1_8u_C1R, axoiNorm_L1_16u_C1R); }
