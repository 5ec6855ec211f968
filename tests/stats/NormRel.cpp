/*
 * Checks relative norms: the norm of the difference of a and b divided by the norm of b, channel
 * by channel. check() works out both norms with the references it is given, joins them as Result
 * says, and predicts NaN, infinity and the warning where the divisor is zero. One-channel float
 * functions under AccuracyHintHigh group their sums by address, so they are compared on whole
 * numbers instead. Further tests fix the bits of the NaN and the handling of steps.
 */
#include <bit>

#include "stats/definitions.h"

using namespace test;

namespace {

/// The quotient of two norms, or its root, or the quotient of their roots.
enum Result { Plain, Root, Roots };

// Hint is empty or the accuracy argument of the function. type_identity_t keeps it from being
// deduced from the trailing arguments, so a literal such as 3 converts to the type the function
// takes.
template <class T, class R, class D, class... Hint>
void check(Status (*function)(const T *, s32, const T *, s32, ImageSize, double *, Hint...), Layout layout, R reference,
           D difference, Result result, std::type_identity_t<Hint>... hint)
{
    constexpr bool real = std::is_same_v<T, float>;
    sweepImages<T>([&](Shape shape) {
        // In some images the first channel of the second one is zero, and in some of these also that of the first one.
        const int kind = shape.size.width % 5;
        auto a = sweptImage<T>(shape, layout.stored, !sizeof...(hint)),
             b = sweptImage<T>(shape, layout.stored, !sizeof...(hint));
        // Width 10 gives kind 0 and clears channel 0 of both images, for 0 / 0. Width 11 gives
        // kind 1 and clears only that of b. Width 12 leaves both as they are.
        if (kind < 2) b.fill([](int, int, int) { return 0; }, 1);
        if (kind < 1) a.fill([](int, int, int) { return 0; }, 1);

        std::vector<double> expected;
        Status status = StatusOk;
        for (int c = 0; c < layout.used; ++c) {
            double r = reference(Values<T>{b, nullptr, c}), d = difference(Values<T>{a, &b, c});
            // Roots rounds each root before the division, while Root rounds the quotient first, so
            // the two can differ in the last bit.
            if (result == Roots) r = std::sqrt(r), d = std::sqrt(d);
            // For floats, everything below the smallest normal double counts as zero; integer
            // norms need an exact 0. NaN compares false, so it needs its own test below.
            const auto isZero = [](double x) { return real ? x < 2.2250738585072014e-308 : x == 0; };
            // A NaN divisor is treated like a zero one, except in axoiNormRel_Inf_32f_C1R, where
            // it goes through the division and raises no warning.
            if (isZero(r) || (std::isnan(r) && !((void *)function == (void *)axoiNormRel_Inf_32f_C1R))) {
                expected.push_back(isZero(d) ? NAN : INFINITY);
                // One such channel sets the status of the whole call, while the others still get
                // their quotients.
                status = WarningZeroDivisor;
            } else expected.push_back(result == Root ? std::sqrt(d / r) : d / r);
        }
        const auto norms = numbers(
            layout.used,
            [&](double *to) { return call(function, a.first, a.step, b.first, b.step, shape.size, to, hint...); },
            status);
        EXPECT_TRUE(areNumbers(norms, [&](int c) { return expected[std::size_t(c)]; })) << shape.size.width;
    });
}

/// The difference the other way round, which rounds the other way.
auto reversed(auto norm)
{
    // values.b must not be null, so this fits a difference but not the norm of a single image.
    return [=](const Values<float> &values) { return norm(Values<float>{*values.b, &values.a, values.channel}); };
}

} // namespace

TEST(NormRel, isTheQuotientOfExactIntegerNorms)
{
    check(axoiNormRel_Inf_8u_C1R, C1, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_8u_C3R, C3, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_8u_C4R, C4, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_16u_C1R, C1, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_16u_C3R, C3, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_16u_C4R, C4, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_16s_C1R, C1, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_16s_C3R, C3, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_Inf_16s_C4R, C4, exact(Inf), exact(Inf), Plain);
    check(axoiNormRel_L1_8u_C1R, C1, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_8u_C3R, C3, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_8u_C4R, C4, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_16u_C1R, C1, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_16u_C3R, C3, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_16u_C4R, C4, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_16s_C1R, C1, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_16s_C3R, C3, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L1_16s_C4R, C4, exact(L1), exact(L1), Plain);
    check(axoiNormRel_L2_8u_C1R, C1, exact(L2), exact(L2), Root);
    // Where the root is taken belongs to each function: 16u uses Root in all three layouts, 8u and
    // 16s only for one channel.
    check(axoiNormRel_L2_8u_C3R, C3, exact(L2), exact(L2), Roots);
    check(axoiNormRel_L2_8u_C4R, C4, exact(L2), exact(L2), Roots);
    check(axoiNormRel_L2_16u_C1R, C1, exact(L2), exact(L2), Root);
    check(axoiNormRel_L2_16u_C3R, C3, exact(L2), exact(L2), Root);
    check(axoiNormRel_L2_16u_C4R, C4, exact(L2), exact(L2), Root);
    check(axoiNormRel_L2_16s_C1R, C1, exact(L2), exact(L2), Root);
    check(axoiNormRel_L2_16s_C3R, C3, exact(L2), exact(L2), Roots);
    check(axoiNormRel_L2_16s_C4R, C4, exact(L2), exact(L2), Roots);
}

TEST(NormRel, ofFloatsIsJoinedFromLanes)
{
    check(axoiNormRel_Inf_32f_C1R, C1, inLanes(Inf, {8}), inLanes(Inf, {8}), Plain);
    check(axoiNormRel_Inf_32f_C3R, C3, inLanes(Inf, {8}), inLanes(Inf, {8}), Plain);
    check(axoiNormRel_Inf_32f_C4R, C4, inLanes(Inf, {1}), inLanes(Inf, {1}), Plain);
    check(axoiNormRel_L1_32f_C1R, C1, inLanes(L1, {8}), inLanes(L1, {8}), Plain, AccuracyHintNone);
    check(axoiNormRel_L1_32f_C3R, C3, inLanes(L1, {8}), inLanes(L1, {8}), Plain, AccuracyHintFast);
    check(axoiNormRel_L1_32f_C4R, C4, inLanes(L1, {1, 2, true}), inLanes(L1, {1, 2, true}), Plain, 3);
    check(axoiNormRel_L2_32f_C1R, C1, inLanes(L2, {8}), reversed(inLanes(L2, {8})), Root, AccuracyHintNone);
    check(axoiNormRel_L2_32f_C3R, C3, inLanes(L2, {8}), inLanes(L2, {8}), Roots, AccuracyHintFast);
    check(axoiNormRel_L2_32f_C4R, C4, inLanes(L2, {1, 2, true}), inLanes(L2, {1, 2, true}), Root, -2);

    // The two norms of one function may be grouped differently: by 8 for the divisor and by 4 for
    // the difference here.
    check(axoiNormRel_L1_32f_C3R, C3, inFours(L1, 8), inFours(L1, 4), Plain, AccuracyHintHigh);
    check(axoiNormRel_L1_32f_C4R, C4, inFours(L1, 4), inFours(L1, 4), Plain, AccuracyHintHigh);
    check(axoiNormRel_L2_32f_C3R, C3, inFours(L2, 4), inFours(L2, 4), Roots, AccuracyHintHigh);
    check(axoiNormRel_L2_32f_C4R, C4, inFours(L2, 4), inFours(L2, 4), Roots, AccuracyHintHigh);
}

// Which partial sum an element joins depends on its address.
TEST(NormRel, hasEveryPixelWhereverRowsBegin)
{
    sweepImages<float>([](Shape shape) {
        const auto a = wholeNumbers(sweptImage<float>(shape, 1)), b = wholeNumbers(sweptImage<float>(shape, 1));
        const auto norm = [&](auto function) {
            return numbers(1, [&](double *to) {
                return function(a.first, a.step, b.first, b.step, shape.size, to, AccuracyHintHigh);
            })[0];
        };
        const Values<float> difference{a, &b, 0}, reference{b, nullptr, 0};
        // Both sums are exact for whole numbers in range, so the division is the only rounding,
        // followed by that of the root for L2.
        EXPECT_EQ(norm(axoiNormRel_L1_32f_C1R), exact(L1)(difference) / exact(L1)(reference)) << shape.size.width;
        EXPECT_EQ(norm(axoiNormRel_L2_32f_C1R), std::sqrt(exact(L2)(difference) / exact(L2)(reference)))
            << shape.size.width;
    });
}

TEST(NormRel, ofZerosHasAKnownPattern)
{
    const u8 zeros[4]{};
    const auto norms = numbers(
        4,
        [&](double *to) {
            return axoiNormRel_L2_8u_C4R(zeros, 4, zeros, 4, {1, 1}, to);
        },
        WarningZeroDivisor);
    // NaN is unequal even to itself, so the bits are compared: a quiet NaN with its sign bit set.
    for (double norm : norms) EXPECT_EQ(std::bit_cast<u64>(norm), 0xFFF8000000000000u);
}

TEST(NormRel, takesSomeStepsByElements)
{
    // Each function has its own way with steps: L1 for 16u takes them by elements with one channel
    // but not with three, and L2 for 32f with three channels does so under Fast but not under
    // High.
    EXPECT_TRUE(roundsSteps(axoiNormRel_L1_16u_C1R, C1));
    EXPECT_FALSE(roundsSteps(axoiNormRel_L1_16u_C3R, C3));
    EXPECT_TRUE(roundsSteps(axoiNormRel_L2_16s_C4R, C4));
    EXPECT_TRUE(roundsSteps(axoiNormRel_L2_32f_C3R, C3, AccuracyHintFast));
    EXPECT_FALSE(roundsSteps(axoiNormRel_L2_32f_C4R, C4, AccuracyHintFast));
    EXPECT_FALSE(roundsSteps(axoiNormRel_L2_32f_C3R, C3, AccuracyHintHigh));
}

TEST(NormRel, refusesFaultsInOrder) { checkRefusals(axoiNormRel_L1_8u_C1R, axoiNormRel_L1_16u_C1R); }
