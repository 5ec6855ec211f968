#include "transform/Fourier.h"

#include "fourier.h"
#include "transform/ComplexArrays.h"

using namespace test;

namespace {

struct Plan {
    Plan(int length, Domain domain) :
        work(workBytes(length, domain)), tables(planBytes(length, domain)), plan(makePlan(tables, length, domain, work))
    {
        plan.inverseScale = 1 / float(length);
    }

    Block work, tables;
    FourierPlan &plan;
};

/// Short ones, and longer ones with every kind of factor: 509 is a large prime.
std::vector<int> lengths()
{
    std::vector<int> all = {143, 169, 256, 289, 360, 500, 509, 512, 1018, 1024, 1080, 2048, 4096};
    for (int n = 1; n <= 132; ++n) all.push_back(n);
    return all;
}

Spectrum valuesOf(const Image<float> &image, bool complex)
{
    Spectrum values(std::size_t(image.shape.size.width) / (complex ? 2 : 1));
    for (int i = 0; i < int(values.size()); ++i)
        values[i] = complex ? Complex(image(2 * i, 0), image(2 * i + 1, 0)) : Complex(image(i, 0));
    return values;
}

testing::AssertionResult near(const Spectrum &results, const Spectrum &expected, double bound)
{
    Accuracy accuracy;
    for (std::size_t i = 0; i < results.size(); ++i) accuracy.add(results[i], expected[i]);
    return accuracy.within(bound);
}

} // namespace

TEST(Fourier, transformsComplexSequencesOfAnyLength)
{
    for (int n : lengths()) {
        const Plan p(n, Domain::Complex);
        const Image<float> x = evenImage({{2 * n, 1}, 0, true});
        Image<float> z(x.shape);
        transform(p.plan, x.first, z.first, p.work, Direction::Forward);
        EXPECT_TRUE(near(valuesOf(z, true), defined(valuesOf(x, true)), bound(n))) << n << " values";
        transform(p.plan, z.first, z.first, p.work, Direction::Inverse);
        EXPECT_TRUE(near(valuesOf(z, true), valuesOf(x, true), 2 * bound(n))) << n << " values, back";
    }
}

TEST(Fourier, packsTheSpectraOfRealSequences)
{
    for (int n : lengths())
        for (SpectrumOrder order : {SpectrumOrder::Pack, SpectrumOrder::Perm, SpectrumOrder::Default}) {
            const Plan p(n, Domain::Real);
            const Image<float> x = evenImage({{n, 1}, 0, true});
            const Spectrum all = defined(valuesOf(x, false));
            Spectrum expected;
            for (int k = 0; 2 * k <= n; ++k) expected.insert(expected.end(), {all[k].real(), all[k].imag()});
            if (order != SpectrumOrder::Default) {
                if (n % 2 == 0) expected.pop_back();
                expected.erase(expected.begin() + 1);
                if (n % 2 == 0 && order == SpectrumOrder::Perm)
                    std::rotate(expected.begin() + 1, expected.end() - 1, expected.end());
            }

            const int m = int(expected.size());
            Image<float> z(Shape{{m, 1}, 0, true}), back(x.shape), inPlace = z;
            inPlace.fill([&](int i, int, int) { return i < n ? x(i, 0) : 0; });
            realForward(p.plan, x.first, z.first, p.work, order);
            EXPECT_TRUE(near(valuesOf(z, false), expected, bound(n))) << n << " values";
            realForward(p.plan, inPlace.first, inPlace.first, p.work, order);
            EXPECT_TRUE(same(inPlace, z)) << n;
            if (order == SpectrumOrder::Default) z.set(1, 0, 0, NAN); // isn't read
            realInverse(p.plan, z.first, back.first, p.work, order);
            EXPECT_TRUE(near(valuesOf(back, false), valuesOf(x, false), 2 * bound(n))) << n << " values, back";
            realInverse(p.plan, inPlace.first, inPlace.first, p.work, order);
            for (int i = 0; i < n; ++i) EXPECT_EQ(inPlace(i, 0), back(i, 0)) << n;
        }
}

TEST(Fourier, takesSeparateRealAndImaginaryParts)
{
    for (int n : {5, 48, 64, 72, 640}) {
        const Plan p(n, Domain::Complex);
        const Image<float> re = evenImage({{n, 1}, 0, true}), im = evenImage(re.shape);
        Image<float> z(ImageSize{2 * n, 1}), backRe(re.shape), backIm(re.shape);
        const auto together = [n](const Image<float> &re, const Image<float> &im) {
            Spectrum values(n);
            for (int i = 0; i < n; ++i) values[i] = {re(i, 0), im(i, 0)};
            return values;
        };
        const Block work(4 * blockFloats * n);
        transformFromPlanes(p.plan, re.first, im.first, z.first, work, {});
        EXPECT_TRUE(near(valuesOf(z, true), defined(together(re, im)), bound(n))) << n;
        transformToPlanes(p.plan, z.first, backRe.first, backIm.first, work, {});
        EXPECT_TRUE(near(together(backRe, backIm), together(re, im), 2 * bound(n))) << n;
    }
}

// Cosine transforms and others keep plans within blocks of their own.
TEST(Fourier, plansMayMove)
{
    const Plan p(120, Domain::Complex);
    const Block copy(planBytes(120, Domain::Complex));
    std::memcpy(copy.first, p.tables.first, std::size_t(planBytes(120, Domain::Complex)));
    const Image<float> x(ImageSize{240, 1});
    Image<float> a = x, b = x;
    transform(p.plan, x.first, a.first, p.work, Direction::Forward);
    std::memset(p.tables.first, 0, std::size_t(planBytes(120, Domain::Complex)));
    transform(*(const FourierPlan *)copy.first, x.first, b.first, p.work, Direction::Forward);
    EXPECT_TRUE(same(b, a));
}

TEST(ComplexArrays, computeByDefinition)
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

TEST(ComplexArrays, treatFactorsOfZeroAndOneApart)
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
