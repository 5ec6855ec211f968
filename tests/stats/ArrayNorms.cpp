/*
 * Compares norms of short arrays, and of differences between two, with sums written out by hand.
 * Floating-point sums are compared exactly, so the tests also fix the order of additions and what
 * becomes of a NaN.
 */
#include "stats/ArrayNorms.h"

#include <cmath>

#include "support/image.h"

using namespace test;

namespace {

template <class T, class Result>
double norm(void (*function)(const T *, s32, Result *), const T *array, s32 n)
{
    Result result;
    function(array, n, &result);
    return double(result);
}
template <class T, class Result>
double norm(void (*function)(const T *, const T *, s32, Result *), const T *array1, const T *array2, s32 n)
{
    Result result;
    function(array1, array2, n, &result);
    return double(result);
}

} // namespace

// Which lane an element joins follows from the address.
TEST(ArrayNorms, sumsDependOnAlignment)
{
    alignas(16) float x[12], square[12];
    alignas(16) double y[6];
    for (int i = 0; i < 12; ++i) x[i] = randomValue<float>(), square[i] = x[i] * x[i];
    for (double &value : y) value = std::abs(randomValue<double>());

    const auto ofEight = [](const float *a, const float *b) {
        return ((a[0] + b[0]) + (a[2] + b[2])) + ((a[1] + b[1]) + (a[3] + b[3]));
    };
    const float *s = square, *t = square + 1;
    // From an aligned start, elements 0 to 7 fill two vectors; 8 and 9 then join lanes 0 and 1,
    // and 10 joins lane 0.
    const float aligned[] = {s[0] + s[8] + s[10], s[1] + s[9], s[2], s[3]};
    // One float past alignment, three elements come first, in lanes 0, 1 and 0. The vectors start
    // with t[3].
    const float behind[] = {t[0] + t[2] + t[3], t[1] + t[4], t[5], t[6]};
    EXPECT_EQ(norm(ownNormL2Sqr_32f, x, 11), ofEight(aligned, s + 4));
    EXPECT_EQ(norm(ownNormL2Sqr_32f, x + 1, 11), ofEight(behind, t + 7));
    EXPECT_EQ(norm(ownNormL1_64f, y, 5), (y[0] + y[4] + y[2]) + (y[1] + y[3]));
    EXPECT_EQ(norm(ownNormL1_64f, y + 1, 5), (y[1] + y[2] + y[4]) + (y[3] + y[5]));
}

// A later value outdoes what is not a number; in pairs, the second one counts.
TEST(ArrayNorms, theLargestMayForgetValues)
{
    alignas(16) float x[] = {50, 2, 3, 4, 5, 6, 7, -8};
    EXPECT_EQ(norm(ownNormInf_32f, x, 8), 50);
    x[4] = NAN;
    // In lanes of four, 50 at index 0 meets the NaN at index 4 and is lost. The NaN is then
    // outdone in turn, which leaves 8.
    EXPECT_EQ(norm(ownNormInf_32f, x, 8), 8);
    std::swap(x[4], x[6]);
    EXPECT_TRUE(std::isnan(norm(ownNormInf_32f, x, 8)));
    EXPECT_EQ(norm(ownNormInf_32f, x + 6, 1), 0);
}

TEST(ArrayNorms, ofDifferencesAndIntegersAreExact)
{
    // The differences are 2, 8 and -3: small whole numbers, exact in any order of addition.
    const float a[] = {3, 4, 5}, b[] = {1, -4, 8};
    EXPECT_EQ(norm(ownNormDiffInf_32f, a, b, 3), 8);
    EXPECT_EQ(norm(ownNormDiffL1_32f, a, b, 3), 13);
    EXPECT_EQ(norm(ownNormDiffL2Sqr_32f, a, b, 3), 77);
    const double c[] = {3, 4, 5}, d[] = {1, -4, 8};
    EXPECT_EQ(norm(ownNormDiffInf_64f, c, d, 3), 8);
    EXPECT_EQ(norm(ownNormDiffL1_64f, c, d, 3), 13);
    EXPECT_EQ(norm(ownNormDiffL2Sqr_64f, c, d, 3), 77);
    EXPECT_EQ(norm(ownNormInf_64f, c, 3), 5);
    EXPECT_EQ(norm(ownNormL2Sqr_64f, c, 3), 50);
    EXPECT_EQ(norm(ownNormL1_32f, a, 3), 12);
    // Neither the absolute value of -32768 nor a difference of 65535 fits 16 bits, and the sum of
    // squares exceeds 32.
    const s16 e[] = {-32768, 5, 32767}, f[] = {32767, 7, -32768};
    EXPECT_EQ(norm(ownNormInf_16s, e, 3), 32768);
    EXPECT_EQ(norm(ownNormL1_16s, e, 3), 65540);
    EXPECT_EQ(norm(ownNormDiffInf_16s, e, f, 3), 65535);
    EXPECT_EQ(norm(ownNormDiffL1_16s, e, f, 3), 131072);
    EXPECT_EQ(norm(ownNormDiffL2Sqr_16s, e, f, 3), 2 * 4294836225.0 + 4);
}
