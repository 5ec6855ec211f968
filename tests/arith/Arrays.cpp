#include "arith/MoreArrays.h"

#include <cmath>

#include "support/image.h"

using namespace test;

TEST(Arrays, workOnTheElementsTheyAreGiven)
{
    const u8 a[] = {1, 200, 3, 4, 5, 6, 7, 8}, b[] = {250, 100, 0, 9, 1, 1, 1, 9};
    u8 dst[] = {0, 0, 0, 77, 0, 0, 0, 88};
    ownAddSat_8u_AC4(a, b, dst, 8);
    EXPECT_TRUE(std::ranges::equal(dst, std::to_array<u8>({251, 255, 3, 77, 6, 7, 8, 88})));
    ownAddSat_8u(a, b, dst, 4);
    EXPECT_EQ(dst[3], 13);
    ownAddSat_8u(a, b, dst, 0);

    const u16 large[] = {65000, 9}, small[] = {1000, 4};
    u16 sums[2];
    ownAddSat_16u(large, small, sums, 2);
    EXPECT_TRUE(sums[0] == 65535 && sums[1] == 13);
    const double values[] = {1.5, -2};
    double tripled[2];
    EXPECT_EQ(ownMulC_64f(values, 3, tripled, 2), StatusOk);
    EXPECT_TRUE(tripled[0] == 4.5 && tripled[1] == -6);

    const s16 first[] = {5, 7}, second[] = {3, 10};
    s16 difference[2];
    EXPECT_EQ(ownSubSfs_16s(first, second, difference, 2, 1), StatusOk);
    EXPECT_TRUE(difference[0] == -1 && difference[1] == 2);
    EXPECT_EQ(ownSubCSfs_16s(first, 6, difference, 2, -3), StatusOk);
    EXPECT_TRUE(difference[0] == -8 && difference[1] == 8);

    const float one[] = {5, -0.f}, other[] = {3.5f, 2};
    float rest[2];
    EXPECT_EQ(ownSub_32f(one, other, rest, 2), StatusOk);
    EXPECT_TRUE(rest[0] == -1.5f && rest[1] == 2);
    EXPECT_EQ(ownAddProductC_32f(one, 2, rest, 2), StatusOk);
    EXPECT_TRUE(rest[0] == 8.5f && rest[1] == 2);
    EXPECT_EQ(ownSubC_32f(one, 6, rest, 2), StatusOk);
    EXPECT_TRUE(rest[0] == -1 && rest[1] == -6);
    EXPECT_EQ(ownSubC_32f(one, -0.f, rest, 2), StatusOk);
    EXPECT_TRUE(rest[0] == 5 && std::signbit(rest[1]));
    EXPECT_EQ(ownSubC_32f(one, 0, rest, 0), StatusBadSize);
}

TEST(Arrays, computeByDefinition)
{
    for (int n : {1, 3, 4, 5, 37}) {
        const Image<float> a(Shape{{2 * n, 1}, 0, true}), b(a.shape);
        Image<float> product(a.shape), inPlace = a, conjugates(a.shape), tripled = a;
        const auto x = (const Complex32f *)a.first, y = (const Complex32f *)b.first;
        const auto expected = product.with([&](int i, int, int) {
            const float re = a(i / 2 * 2, 0), im = a(i / 2 * 2 + 1, 0), u = b(i / 2 * 2, 0), v = b(i / 2 * 2 + 1, 0);
            return i % 2 ? std::fma(im, u, re * v) : std::fma(re, u, -(im * v));
        });
        EXPECT_EQ(ownMul_32fc(x, y, (Complex32f *)product.first, n), StatusOk);
        EXPECT_TRUE(same(product, expected));
        EXPECT_EQ(ownMulInPlace_32fc(y, (Complex32f *)inPlace.first, n), StatusOk);
        EXPECT_TRUE(same(inPlace, a.with([&](int i, int, int) { return expected(i, 0); })));
        const auto conjugated = conjugates.with([&](int i, int, int) { return i % 2 ? -a(i, 0) : a(i, 0); });
        EXPECT_EQ(ownConj_32fc(x, (Complex32f *)conjugates.first, n), StatusOk);
        EXPECT_TRUE(same(conjugates, conjugated));
        EXPECT_EQ(ownMulCInPlace_32f(3, tripled.first, 2 * n), StatusOk);
        EXPECT_TRUE(same(tripled, a.with([&](int i, int, int) { return 3 * a(i, 0); })));
    }
}

TEST(Arrays, treatFactorsOfZeroAndOneApart)
{
    float x[] = {INFINITY, NAN, -0.f, 2};
    EXPECT_EQ(ownMulCInPlace_32f(1, x, 4), StatusOk);
    EXPECT_TRUE(std::isnan(x[1]) && std::signbit(x[2]));
    EXPECT_EQ(ownMulCInPlace_32f(-0.f, x, 3), StatusOk);
    EXPECT_TRUE(x[0] == 0 && x[1] == 0 && !std::signbit(x[1]) && x[3] == 2);
    for (float factor : {0.f, 1.f, 2.f}) {
        EXPECT_EQ(ownMulCInPlace_32f(factor, nullptr, 0), StatusNullPointer);
        EXPECT_EQ(ownMulCInPlace_32f(factor, x, 0), StatusBadSize);
    }
    EXPECT_EQ(ownMul_32fc((Complex32f *)x, nullptr, (Complex32f *)x, 0), StatusNullPointer);
    EXPECT_EQ(ownConj_32fc((Complex32f *)x, (Complex32f *)x, 0), StatusBadSize);
}
