#include "arith/ComplexArrays.h"

#include <vector>

#include "support/image.h"

using namespace test;

namespace {

template <class Z>
struct Case {
    Z z;
    s32 scaleFactor;
    Z result;
};

/// Runs the function on each case's value, in place.
template <class Z, class F>
void check(F function, const std::vector<Case<Z>> &cases)
{
    for (auto [z, scaleFactor, result] : cases) {
        Z run[] = {z, z, z};
        if constexpr (std::is_invocable_v<F, Z *, Z *, ptrdiff_t>) function(run, run, 2);
        else function(run, run, 2, scaleFactor);
        EXPECT_TRUE(run[1].re == result.re && run[1].im == result.im)
            << z.re << ", " << z.im << " by " << scaleFactor << ": " << run[1].re << ", " << run[1].im;
        EXPECT_TRUE(run[2].re == z.re && run[2].im == z.im);
    }
}

} // namespace

TEST(ComplexArrays, squares)
{
    check<Complex32f>(ownSqrVec_32fc, {{{3, 4}, 0, {-7, 24}}, {{1, -2}, 0, {-3, -4}}});
    check<Complex64f>(ownSqrVec_64fc, {{{3, 4}, 0, {-7, 24}}, {{1e20, 1e20}, 0, {0, 2e40}}});
    check<Complex16s>(ownSqrVec_16sc, {{{-32768, -32768}, 0, {0, 32767}},
                                       {{3, 1}, 1, {4, 3}},
                                       {{3, 1}, 2, {2, 2}},
                                       {{1, 1}, 2, {0, 0}},
                                       {{3, -2}, -3, {40, -96}},
                                       {{181, 0}, -1, {32767, 0}}});
}

TEST(ComplexArrays, takesRoots)
{
    const auto roots = []<class Z>(Z) {
        return std::vector<Case<Z>>{{{3, 4}, 0, {2, 1}},
                                    {{-3, -4}, 0, {1, -2}},
                                    {{0, -2}, 0, {1, -1}},
                                    {{0, 0}, 0, {0, 0}},
                                    {{-4, decltype(Z::im)(-0.)}, 0, {0, 2}}};
    };
    check<Complex32f>(ownSqrtVec_32fc, roots(Complex32f()));
    check<Complex64f>(ownSqrtVec_64fc, roots(Complex64f()));
    check<Complex16s>(ownSqrtVec_16sc,
                      {{{4, 0}, 0, {2, 0}}, {{0, 8}, 0, {2, 2}}, {{-4, 0}, 0, {0, 2}}, {{0, -8}, 0, {2, -2}}});
    const std::vector<Case<Complex16s>> scaled = {
        {{3, 4}, 0, {2, 1}}, {{-300, -400}, -2, {40, -80}}, {{30000, 2}, -8, {32767, 1}}, {{0, 0}, 3, {0, 0}}};
    check<Complex16s>(ownSqrtScaledVec_16sc, scaled);
    check<Complex16s>(ownSqrtScaledDivVec_16sc, scaled);

    const double x[] = {-0., 4, 4.9406564584124654e-324, -1};
    double y[4];
    EXPECT_FALSE(ownSqrtVec_64f(x, y, 3));
    EXPECT_TRUE(std::signbit(y[0]) && y[1] == 2 && y[2] == 2.2227587494850775e-162);
    EXPECT_TRUE(ownSqrtVec_64f(x, y, 4));
    EXPECT_TRUE(std::isnan(y[3]));

    const s32 integers[] = {9, 25, 49, 2147483647, -5};
    s16 halves[5];
    EXPECT_FALSE(ownSqrtScaledVec_32s16s(integers, halves, 4, 1));
    EXPECT_TRUE(ownSqrtScaledVec_32s16s(integers, halves, 5, 1));
    EXPECT_EQ(std::vector<s16>(halves, halves + 5), (std::vector<s16>{2, 2, 4, 23170, 0}));
}

TEST(ComplexArrays, measuresAndMoves)
{
    const Complex16s z[] = {{3, 4}, {-32768, -32768}, {0, 3}};
    const Complex32f w = {-3, 4};
    s16 a[3], b[3];
    float magnitude;
    ownMagnitudeVec_32fc(&w, &magnitude, 1);
    EXPECT_EQ(magnitude, 5);
    ownMagnitudeScaledVec_16sc(z, a, 3, 0);
    EXPECT_EQ(std::vector<s16>(a, a + 3), (std::vector<s16>{5, 32767, 3}));
    ownMagnitudeScaledVec_16sc(z, a, 3, 1);
    EXPECT_EQ(std::vector<s16>(a, a + 3), (std::vector<s16>{2, 23170, 2}));

    Complex16s back[3];
    ownRealPart_16sc(z, a, 3);
    ownImagPart_16sc(z, b, 3);
    ownRealImagToCplx_16s(a, b, back, 3);
    EXPECT_FALSE(std::memcmp(back, z, sizeof z));
    ownRealToCplx_16s(a, back, 3);
    EXPECT_TRUE(back[0].re == 3 && back[0].im == 0);
    ownImagToCplx_16s(b, back, 3);
    EXPECT_TRUE(back[0].re == 0 && back[0].im == 4);

    const double re = 1, im = 2;
    Complex64f both;
    double part;
    ownRealImagToCplx_64f(&re, &im, &both, 1);
    ownRealPart_64fc(&both, &part, 1);
    EXPECT_TRUE(both.im == 2 && part == 1);

    const float x = 3, y = 4;
    Complex32f value;
    float parts[2];
    ownRealToCplxVec_32f(&x, &y, &value, 1);
    ownRealPart_32fc(&value, parts, 1), ownImagPart_32fc(&value, parts + 1, 1);
    EXPECT_TRUE(parts[0] == 3 && parts[1] == 4);
    ownReToCplxVec_32f(&x, &value, 1);
    EXPECT_TRUE(value.re == 3 && value.im == 0);
    ownImToCplxVec_32f(&y, &value, 1);
    EXPECT_TRUE(value.re == 0 && value.im == 4);
}
