/*
 * Compares the normalised cross-correlation functions with quotients worked out from sums over the
 * pixels that lie under the pattern. Each match needs a work buffer whose size getSize reports, so
 * Matched::run takes both the function and the query. Further tests pin down flat image areas,
 * byte results with a scale factor, and the order in which bad arguments are refused.
 */
#include "filter/matching.h"

using namespace test;

namespace {

constexpr auto getSize = axoiCrossCorrNormGetBufferSize;

template <class T>
void check(Match<T> match)
{
    const auto products = [](const Under &u) { return u.products; };
    const auto lengths = [](const Under &u) { return std::sqrt(u.pixelSquares * u.tapSquares); };
    const auto coproducts = [](const Under &u) { return u.coproducts(); };
    // A sum of deviations below 1e-6 makes the denominator exactly 0, which also keeps a slightly
    // negative sum out of the square root.
    const auto deviations = [](const Under &u) {
        return u.pixelDeviations() < 1e-6 || u.tapDeviations() < 1e-6
                   ? 0
                   : std::sqrt(u.pixelDeviations() * u.tapDeviations());
    };
    const auto run = [=](int norm, auto numerator, auto denominator) {
        eachMatch<T>(norm, [&](Matched<T> &m) {
            ASSERT_EQ(m.run(match, getSize), StatusOk);
            m.check(numerator, denominator);
        });
    };
    run(CorrNormPlain, products, [](const Under &) { return 1.; });
    run(CorrNormPassA, products, lengths);
    run(CorrNormPassB, coproducts, deviations);
}

} // namespace

TEST(CrossCorrNorm, matchesItsDefinition)
{
    check<float>(axoiCrossCorrNorm_32f_C1R), check<u8>(axoiCrossCorrNorm_8u32f_C1R);
    check<u16>(axoiCrossCorrNorm_16u32f_C1R);
}

TEST(CrossCorrNorm, findsNothingWhereAnImageIsFlat)
{
    for (ConvAlgorithm method : {MethodAuto, MethodFourier})
        for (int side : {12, 40}) {
            Matched<u8> m({200, 100}, {side, side}, ShapeValid + CorrNormPassB + method);
            // The left 100 columns are flat. A window at x covers x to x + side - 1, so with side
            // 12 the windows up to x = 88 see nothing but 255.
            m.image.fill([](int x, int, int) { return x < 100 ? 255 : randomUpTo(255); });
            m.pattern.fill([](int, int, int) { return 100 + randomUpTo(2); }); // faint
            EXPECT_EQ(m.run(axoiCrossCorrNorm_8u32f_C1R, getSize), StatusOk);
            for (int y = 0; y < m.dst.shape.size.height; ++y)
                for (int x = 0; x < m.dst.shape.size.width; ++x) {
                    // Flat windows have to give exactly 0; the others may pass 1 by a rounding
                    // error. A NaN fails in both cases, since it compares false.
                    ASSERT_LE(std::abs(m.dst(x, y)), x <= 100 - side ? 0 : 1.001);
                }
        }
}

TEST(CrossCorrNorm, scalesResultsInBytes)
{
    for (auto [norm, scaleFactor] :
         {std::pair{int{CorrNormPlain}, 10}, {CorrNormPassA, -7}, {CorrNormPassB, -8}, {CorrNormPassA, 121}}) {
        Matched<u8> m({50, 40}, {7, 6}, norm);
        Matched<u8, u8> scaled = {{50, 40}, {7, 6}, norm};
        scaled.image.fill(m.image), scaled.pattern.fill(m.pattern);
        EXPECT_EQ(m.run(axoiCrossCorrNorm_8u32f_C1R, getSize), StatusOk);
        EXPECT_EQ(scaled.run(axoiCrossCorrNorm_8u_C1RSfs, getSize, scaleFactor), StatusOk);
        // The float result times 2^-scaleFactor is rounded, then saturated: 0.5 at -7 gives 64, 1
        // at -8 gives 256 and so 255, and 121 shrinks the quotients to 0.
        EXPECT_TRUE(same(scaled.dst, scaled.dst.with([&, by = scaleFactor](int x, int y, int) {
            return saturated<u8>(s64(std::nearbyint(std::ldexp(m.dst(x, y), -by))));
        })));
    }
}

TEST(CrossCorrNorm, refusesBadArguments)
{
    s32 bytes = 7;
    EXPECT_EQ(getSize({4, 4}, {5, 4}, 3, nullptr), StatusNullPointer);
    EXPECT_EQ(getSize({4, 4}, {5, 4}, 3, &bytes), StatusBadSize);
    for (ConvAlgorithm word : {3, 0x30000, 0x300, 0x10100 + 0x80})
        EXPECT_EQ(getSize({4, 4}, {4, 4}, word, &bytes), StatusBadAlgorithmBits);
    // The refusals above leave the output alone, whereas the overflow below sets it to 0.
    EXPECT_EQ(bytes, 7);
    EXPECT_EQ(getSize({0x7FFFFFFF, 1}, {0x7FFFFFFF, 1}, 0, &bytes), StatusSizeOverflow);
    EXPECT_EQ(bytes, 0);

    float image[16]{}, dst[64];
    u8 buffer[8192];
    const auto match = [&](float *to, ImageSize pattern, s32 step, u8 *work, ConvAlgorithm word) {
        return axoiCrossCorrNorm_32f_C1R(image, 16, {4, 4}, image, 16, pattern, to, step, word, work);
    };
    // Each line mends the fault just reported and so uncovers the next: null result, pattern wider
    // than the image, step, null buffer, algorithm word.
    EXPECT_EQ(match(nullptr, {5, 1}, 0, nullptr, 3), StatusNullPointer);
    EXPECT_EQ(match(dst, {5, 1}, 0, nullptr, 3), StatusBadSize);
    EXPECT_EQ(match(dst, {4, 1}, 0, nullptr, 3), StatusBadStep);
    EXPECT_EQ(match(dst, {4, 1}, 32, nullptr, 3), StatusNullPointer);
    EXPECT_EQ(match(dst, {4, 1}, 32, buffer, 3), StatusBadAlgorithmBits);
}
