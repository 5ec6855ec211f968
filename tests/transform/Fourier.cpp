/*
 * Tests the one-dimensional transforms beneath the image functions, for complex and real
 * sequences. A Plan bundles the work memory and tables for one length; forward results are
 * compared with the spectrum from defined(), and inverse ones with the input, within bounds that
 * grow out of the length. Separate tests cover the packing orders of real spectra, split real and
 * imaginary parts, and plans copied to another address.
 */
#include "transform/Fourier.h"

#include "fourier.h"

using namespace test;

namespace {

// The members are initialised in the order of their declaration, whatever the constructor lists.
// Both blocks have to stand before plan, since makePlan uses them.
struct Plan {
    Plan(int length, Domain domain) :
        work(workBytes(length, domain)), tables(planBytes(length, domain)), plan(makePlan(tables, length, domain, work))
    {
        // With this scale the inverse undoes the forward transform, so the tests can compare with
        // the input itself.
        plan.inverseScale = 1 / float(length);
    }

    Block work, tables;
    // Refers to the plan that was built inside tables and is valid as long as that block is.
    FourierPlan &plan;
};

/// Short ones, and longer ones with every kind of factor: 509 is a large prime.
std::vector<int> lengths()
{
    // Among these are products and squares of primes such as 143 = 11 * 13 and 289 = 17 * 17,
    // mixtures of small factors such as 360, powers of two, and 1018 = 2 * 509.
    std::vector<int> all = {143, 169, 256, 289, 360, 500, 509, 512, 1018, 1024, 1080, 2048, 4096};
    for (int n = 1; n <= 132; ++n) all.push_back(n);
    return all;
}

// Reads the first row either as pairs of real and imaginary parts, which halves the count, or as
// real numbers with imaginary parts of 0.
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
        // This runs in place on the computed spectrum, so the errors of both directions add up;
        // hence twice the bound.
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
            // Starts from the pairs for k = 0 to n / 2. For n = 4 these are re0 im0 re1 im1 re2
            // im2, which the Default order keeps. Pack drops im2 and im0, which are 0, leaving re0
            // re1 im1 re2; Perm then moves the last value to second place: re0 re2 re1 im1. With n
            // odd there is no middle frequency, and just im0 goes.
            for (int k = 0; 2 * k <= n; ++k) expected.insert(expected.end(), {all[k].real(), all[k].imag()});
            if (order != SpectrumOrder::Default) {
                if (n % 2 == 0) expected.pop_back();
                expected.erase(expected.begin() + 1);
                if (n % 2 == 0 && order == SpectrumOrder::Perm)
                    std::rotate(expected.begin() + 1, expected.end() - 1, expected.end());
            }

            const int m = int(expected.size());
            // The Default order needs n + 2 values for even n and n + 1 for odd n, so the in-place
            // image has the length of the spectrum, and its places beyond the input are 0.
            Image<float> z(Shape{{m, 1}, 0, true}), back(x.shape), inPlace = z;
            inPlace.fill([&](int i, int, int) { return i < n ? x(i, 0) : 0; });
            realForward(p.plan, x.first, z.first, p.work, order);
            EXPECT_TRUE(near(valuesOf(z, false), expected, bound(n))) << n << " values";
            realForward(p.plan, inPlace.first, inPlace.first, p.work, order);
            EXPECT_TRUE(same(inPlace, z)) << n;
            // A NaN would spread into the results if it were used. The in-place copy keeps its old
            // value there, and its inverse must still agree exactly.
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
        // The forms with separate parts get a larger work block of their own in place of p.work.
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
    // Clearing the first tables after use exposes a pointer in the copy that still leads to the
    // old block: it would find zeros there, and b would differ from a.
    std::memset(p.tables.first, 0, std::size_t(planBytes(120, Domain::Complex)));
    transform(*(const FourierPlan *)copy.first, x.first, b.first, p.work, Direction::Forward);
    EXPECT_TRUE(same(b, a));
}
