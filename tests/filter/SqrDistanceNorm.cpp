/*
 * Compares the normalised squared distance between a pattern and the image under it with its
 * definition. The expected value comes from three sums, as (a - b)² = a² - 2ab + b², over a
 * denominator that depends on the norm. Special cases cover a zero denominator, byte results with
 * a scale, and a norm that is refused.
 */
#include "filter/matching.h"

using namespace test;

namespace {

template <class T>
void check(Match<T> match)
{
    const auto run = [=](int norm, auto denominator) {
        eachMatch<T>(norm, [&](Matched<T> &m) {
            ASSERT_EQ(m.run(match, axoiSqrDistanceNormGetBufferSize), StatusOk);
            m.check([](const Under &u) { return u.pixelSquares - 2 * u.products + u.tapSquares; }, denominator);
        });
    };
    run(CorrNormPlain, [](const Under &) { return 1.; });
    run(CorrNormPassA, [](const Under &u) { return std::sqrt(u.pixelSquares * u.tapSquares); });
}

} // namespace

TEST(SqrDistanceNorm, matchesItsDefinition)
{
    check<float>(axoiSqrDistanceNorm_32f_C1R), check<u8>(axoiSqrDistanceNorm_8u32f_C1R);
    check<u16>(axoiSqrDistanceNorm_16u32f_C1R);
}

TEST(SqrDistanceNorm, multipliesWhereTheImageIsBlack)
{
    Matched<u8> m({9, 9}, {2, 2}, ShapeValid + CorrNormPassA);
    m.image.fill([](int, int, int) { return 0; }), m.pattern.fill([](int, int, int) { return 3; });
    EXPECT_EQ(m.run(axoiSqrDistanceNorm_8u32f_C1R, axoiSqrDistanceNormGetBufferSize), StatusOk);
    // The pattern's squares sum to 4 * 9 = 36 and the black image makes the denominator 0, so the
    // distance is expected times 2^23 rather than divided.
    EXPECT_EQ(m.dst(4, 4), 36 * 8388608.f);
}

TEST(SqrDistanceNorm, scalesResultsInBytes)
{
    Matched<u8, u8> m({30, 9}, {3, 3}, ShapeValid);
    EXPECT_EQ(m.run(axoiSqrDistanceNorm_8u_C1RSfs, axoiSqrDistanceNormGetBufferSize, 12), StatusOk);
    // A pattern 3 wide fits into 30 columns at 30 - 3 + 1 = 28 places.
    for (int x = 0; x < 28; ++x) {
        const Under u = m.under(x, 3);
        // The scale factor 12 divides by 2^12 = 4096. A tolerance of 0.51 accepts a half rounded
        // either way.
        EXPECT_NEAR(m.dst(x, 3), std::min(255., (u.pixelSquares - 2 * u.products + u.tapSquares) / 4096), 0.51);
    }
}

TEST(SqrDistanceNorm, hasNoCoefficient)
{
    s32 bytes;
    EXPECT_EQ(axoiSqrDistanceNormGetBufferSize({4, 4}, {4, 4}, CorrNormPassB, &bytes), StatusBadAlgorithmBits);
}
