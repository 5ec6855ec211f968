/*
 * Tests the functions that work on spectra: products, conversion between packed and full form,
 * magnitude, phase and polar coordinates. For the packed ones, placeOf says where a frequency is
 * stored and valueOf reads it as a complex number, so expected results follow from ordinary
 * complex arithmetic at each frequency. The packed form holds about half the spectrum of a real
 * image; the rest follows as conjugates. One test joins transforms and product into a convolution,
 * and the last fixes the order of refusals.
 */
#include <axoi/transform.h>

#include <cmath>
#include <complex>

#include "support/forms.h"
#include "support/image.h"
#include "support/junk.h"

using namespace test;

namespace {

// Odd and even sides differ in the packed form, since an even side has a middle frequency that is
// its own negative. Sides of 1 and 2 leave little or nothing besides these special columns and
// rows.
const ImageSize sizes[] = {{1, 1}, {2, 1}, {1, 2}, {2, 2}, {3, 3}, {4, 5}, {5, 4}, {17, 6}, {40, 9}, {33, 8}, {600, 3}};

/// Where a packed spectrum holds the parts of frequency (u, v), or of its negative one. A part that is 0 lies nowhere.
struct Place {
    // An imaginaryX of -1 marks a part that is 0 and not stored; conjugate says that the stored
    // imaginary part belongs to the negative frequency and needs its sign changed.
    int x, y, imaginaryX, imaginaryY;
    bool conjugate;
};
Place placeOf(int u, int v, ImageSize size)
{
    const auto [w, h] = size;
    // The columns for u = 0 and, with even w, u = w / 2 are conjugate to themselves, so half their
    // values suffice. They are packed downwards in the first and last column: v = 1 lies in rows 1
    // and 2, v = 2 in rows 3 and 4, and with even h the real v = h / 2 lies in the last row.
    if (u == 0 || 2 * u == w) {
        const int x = u ? w - 1 : 0;
        if (v == 0) return {x, 0, -1, -1, false};
        if (2 * v == h) return {x, h - 1, -1, -1, false};
        const bool conjugate = 2 * v > h;
        if (conjugate) v = h - v;
        return {x, 2 * v - 1, x, 2 * v, conjugate};
    }
    if (2 * u < w) return {2 * u - 1, v, 2 * u, v, false};
    // The right half comes from the negative frequency, taken modulo the size. For 4x5 and (3, 2)
    // this is (1, 3), stored in columns 1 and 2 of row 3; v = 0 stays 0 instead of becoming h.
    u = w - u, v = v ? h - v : 0;
    return {2 * u - 1, v, 2 * u, v, true};
}
std::complex<float> valueOf(const Image<float> &packed, int u, int v, int c)
{
    const Place p = placeOf(u, v, packed.shape.size);
    const float im = p.imaginaryX < 0 ? 0 : packed(p.imaginaryX, p.imaginaryY, c);
    return {packed(p.x, p.y, c), p.conjugate ? -im : im};
}

template <Layout L, bool conjugate, class F, class G>
void checkProducts(F multiply, G inPlace)
{
    for (ImageSize size : sizes) {
        const Image<float> a(Shape{size, 1, true}, L.stored), b(Shape{size, 0, true}, L.stored);
        // The in-place form overwrites its second factor, so second starts as a copy of b while b
        // remains for the comparison.
        Image<float> dst(Shape{size, 3, true}, L.stored), second = b;
        const auto before = dst;
        ASSERT_EQ(call(multiply, a.first, a.step, b.first, b.step, dst.first, dst.step, size), StatusOk);
        ASSERT_EQ(call(inPlace, a.first, a.step, second.first, second.step, size), StatusOk);
        for (int v = 0; v < size.height; ++v)
            for (int u = 0; u < size.width; ++u) {
                for (int c = 0; c < L.used; ++c) {
                    // The second factor is the one conjugated. The error allowed is relative to
                    // the product of the absolute values, not to each part, because a part may
                    // nearly cancel out.
                    const std::complex<double> x = valueOf(a, u, v, c), y = valueOf(b, u, v, c),
                                               product = x * (conjugate ? std::conj(y) : y);
                    ASSERT_NEAR(std::abs(std::complex<double>(valueOf(dst, u, v, c)) - product), 0,
                                std::abs(x) * std::abs(y) * 0x1p-22)
                        << u << ", " << v << " of " << size.width << "x" << size.height << ", channel " << c;
                    ASSERT_EQ(second(u, v, c), dst(u, v, c));
                }
                if (L.hasAlpha()) {
                    // Alphas must keep what the destination had: the earlier dst for the form with
                    // three images, and b for the one in place.
                    ASSERT_EQ(dst(u, v, 3), before(u, v, 3));
                    ASSERT_EQ(second(u, v, 3), b(u, v, 3));
                }
            }
    }
}

#define CHECK_PRODUCTS(name, L, conjugate) \
    checkProducts<L, conjugate>(axoi##name##_32f_##L##R, axoi##name##_32f_##L##IR);

TEST(MulPack, multipliesEveryFrequency)
{
    EACH_LAYOUT(CHECK_PRODUCTS, MulPack, false);
    EACH_LAYOUT(CHECK_PRODUCTS, MulPackConj, true);
}

// Each channel has numbers whose products with another's, or with alphas, are too large.
TEST(MulPack, raisesNothingBetweenChannels)
{
    const auto check = [](auto multiply, int channels) {
        const ImageSize size{35, 4};
        const float values[] = {1e30f, 1, 1e-30f, 3e38f};
        const auto a = Image<float>(size, channels).with([&](int, int, int c) { return values[c]; });
        // Within a channel the factors are reciprocal and the products stay near 1. Across
        // channels 1e30 would meet 1 / 1e-30, and alphas would give 3e38 * 3e38, both beyond the
        // range of a float, so a product computed needlessly and thrown away is noticed as well.
        const auto b = a.with([&](int, int, int c) { return c < 3 ? 1 / values[c] : values[c]; });
        Image<float> dst(size, channels);
        EXPECT_FALSE(raises([&] { multiply(a.first, a.step, b.first, b.step, dst.first, dst.step, size); }))
            << channels << " channels";
    };
    check(axoiMulPack_32f_C3R, 3);
    check(axoiMulPackConj_32f_C3R, 3);
    check(axoiMulPack_32f_AC4R, 4);
}

TEST(PackToCplxExtend, movesEveryBit)
{
    for (ImageSize size : sizes) {
        const Image<u32> packed(Shape{size, 1, true}); // NaNs, too
        Image<u64> all(Shape{size, 1, true});
        const auto expected = all.with([&](int u, int v, int) {
            const Place p = placeOf(u, v, size);
            const u32 im = p.imaginaryX < 0 ? 0 : packed(p.imaginaryX, p.imaginaryY);
            // The real part is the lower half and the imaginary part the upper one. Flipping bit
            // 31 changes the sign without arithmetic, so the expected bits are exact for NaNs too;
            // a part that isn't stored becomes +0.
            return packed(p.x, p.y) | u64(im ^ u32(p.conjugate) << 31) << 32;
        });
        ASSERT_EQ(call(axoiPackToCplxExtend_32f32fc_C1R, (const float *)packed.first, size, packed.step,
                       (Complex32f *)all.first, all.step),
                  StatusOk);
        ASSERT_TRUE(same(all, expected));

        Image<u32> again(Shape{size, 2, true});
        // Packing the full form again must restore each bit, as the values dropped on the way are
        // the conjugates of those kept.
        const auto restored = again.with([&](int x, int y, int) { return packed(x, y); });
        ASSERT_EQ(call(axoiCplxExtendToPack_32fc32f_C1R, (const Complex32f *)all.first, all.step, size,
                       (float *)again.first, again.step),
                  StatusOk);
        ASSERT_TRUE(same(again, restored));
    }
}

TEST(CplxExtendToPack, packsThreeChannels)
{
    for (ImageSize size : sizes) {
        const Image<float> all(Shape{size, 2, true}, 6);
        Image<float> packed(Shape{size, 1, true}, 3);
        auto expected = packed;
        for (int v = 0; v < size.height; ++v)
            for (int u = 0; u < size.width; ++u) {
                const Place p = placeOf(u, v, size);
                // The two values of a conjugate pair aren't made to agree in this input, so it
                // matters which one is packed: it must be the one that placeOf finds without
                // conjugation.
                for (int c = 0; c < 3 && !p.conjugate; ++c) {
                    expected.set(p.x, p.y, c, all(u, v, 2 * c));
                    if (p.imaginaryX >= 0) expected.set(p.imaginaryX, p.imaginaryY, c, all(u, v, 2 * c + 1));
                }
            }
        ASSERT_EQ(call(axoiCplxExtendToPack_32fc32f_C3R, (const Complex32f *)all.first, all.step, size, packed.first,
                       packed.step),
                  StatusOk);
        ASSERT_TRUE(same(packed, expected));
    }
}

template <int C, class F, class G>
void checkPolar(F of, G ofPacked, float (*expected)(std::complex<float>))
{
    // The sign is compared separately, because nearness can't tell 0 from -0, nor a tiny result of
    // the wrong sign.
    const auto near = [&](float result, std::complex<float> z) {
        const float e = expected(z);
        ASSERT_NEAR(result, e, std::abs(e) * 0x1p-21f) << z;
        ASSERT_EQ(std::signbit(result), std::signbit(e)) << z;
    };
    for (ImageSize size : sizes) {
        const Image<float> packed(Shape{size, 1, true}, C), all(Shape{size, 1, true}, 2 * C);
        Image<float> dst(Shape{size, 3, true}, C), fromPacked = dst;
        u8 buffer[1];
        ASSERT_EQ(call(of, (const Complex32f *)all.first, all.step, dst.first, dst.step, size), StatusOk);
        ASSERT_EQ(call(ofPacked, packed.first, packed.step, fromPacked.first, dst.step, size, buffer), StatusOk);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < C; ++c) {
                    near(dst(x, y, c), {all(x, y, 2 * c), all(x, y, 2 * c + 1)});
                    // The packed form must give a result for each frequency of the full image,
                    // including those derived from a conjugate.
                    near(fromPacked(x, y, c), valueOf(packed, x, y, c));
                }
    }
}

TEST(Magnitude, isThatOfEveryValue)
{
    // In double precision the squares of large or tiny floats neither overflow nor vanish, so the
    // reference is good over the whole range of a float.
    const auto magnitude = [](std::complex<float> z) { return float(std::abs(std::complex<double>(z))); };
    checkPolar<1>(axoiMagnitude_32fc32f_C1R, axoiMagnitudePack_32f_C1R, magnitude);
    checkPolar<3>(axoiMagnitude_32fc32f_C3R, axoiMagnitudePack_32f_C3R, magnitude);
}

TEST(Phase, isThatOfEveryValue)
{
    // The sign of a zero imaginary part counts: atan2 gives pi for (0, -1) and -pi for (-0, -1).
    const auto phase = [](std::complex<float> z) { return std::atan2(z.imag(), z.real()); };
    checkPolar<1>(axoiPhase_32fc32f_C1R, axoiPhasePack_32f_C1R, phase);
    checkPolar<3>(axoiPhase_32fc32f_C3R, axoiPhasePack_32f_C3R, phase);
}

TEST(PolarToCart, makesComplexPixels)
{
    for (ImageSize size : sizes)
        for (int channels : {1, 3}) {
            const Image<float> magnitude(Shape{size, 1, true}, channels), phase(Shape{size, 1, true}, channels);
            Image<float> dst(Shape{size, 1, true}, 2 * channels);
            // One step, that of phase, serves both sources, which is right because the two images
            // have the same shape.
            ASSERT_EQ(call(channels == 1 ? axoiPolarToCart_32fc_C1R : axoiPolarToCart_32fc_C3R, magnitude.first,
                           phase.first, phase.step, size, (Complex32f *)dst.first, dst.step),
                      StatusOk);
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < size.width; ++x)
                    for (int c = 0; c < channels; ++c) {
                        const double m = magnitude(x, y, c), p = phase(x, y, c);
                        // The error is measured by the magnitude, since the cosine or sine may be
                        // close to 0; std::abs keeps the limit positive if m is negative.
                        ASSERT_NEAR(dst(x, y, 2 * c), m * std::cos(p), std::abs(m) * 0x1p-21);
                        ASSERT_NEAR(dst(x, y, 2 * c + 1), m * std::sin(p), std::abs(m) * 0x1p-21);
                    }
        }
}

// An inverse transform of a product is the circular convolution.
TEST(MulPack, convolvesImages)
{
    const ImageSize size{13, 8};
    const Image<float> a = Image<float>(size).with([](int x, int y, int) { return x * y % 7; });
    // The second image is a single 1 at (3, 2), so convolving with it moves a by 3 columns and 2
    // rows, wrapping around at the edges.
    Image<float> first = a, second = a.with([](int x, int y, int) { return x == 3 && y == 2; });
    s32 specBytes, initBytes, bytes;
    ASSERT_EQ(axoiDFTGetSize_R_32f(size, NormDivInverse, AccuracyHintNone, &specBytes, &initBytes, &bytes), StatusOk);
    // The added byte keeps the image from being empty if no memory is needed for initialising.
    const Image<u8> spec(ImageSize{specBytes, 1}), init(ImageSize{initBytes + 1, 1}), buffer(ImageSize{bytes, 1});
    const auto dft = (Dft2DSpec *)spec.first;
    ASSERT_EQ(axoiDFTInit_R_32f(size, NormDivInverse, AccuracyHintNone, dft, init.first), StatusOk);
    for (auto *s : {&first, &second})
        ASSERT_EQ(axoiDFTFwd_RToPack_32f_C1IR(s->first, s->step, dft, buffer.first), StatusOk);
    // The product replaces second, which is then transformed back. NormDivInverse supplies the
    // division by 13 * 8, without which the result would be 104 times too large.
    ASSERT_EQ(axoiMulPack_32f_C1IR(first.first, first.step, second.first, second.step, size), StatusOk);
    ASSERT_EQ(axoiDFTInv_PackToR_32f_C1IR(second.first, second.step, dft, buffer.first), StatusOk);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            EXPECT_NEAR(second(x, y), a((x + size.width - 3) % size.width, (y + size.height - 2) % size.height), 1e-4);
}

TEST(Spectra, refuseInTheirOrder)
{
    float pixels[8]{};
    s32 bytes;
    const auto multiply = [&](float *dst, s32 step, ImageSize size) {
        return axoiMulPack_32f_C1R(pixels, 4, pixels, step, dst, 4, size);
    };
    // Each call mends the fault reported by the one before: pointer, then step, then size.
    EXPECT_EQ(multiply(nullptr, 0, {0, 1}), StatusNullPointer);
    EXPECT_EQ(multiply(pixels, 0, {0, 1}), StatusBadStep);
    EXPECT_EQ(multiply(pixels, 4, {0, 1}), StatusBadSize);
    EXPECT_EQ(axoiMagnitudePack_32f_C1R(pixels, 0, pixels, 4, {0, 1}, nullptr), StatusNullPointer);
    // Unlike the product, this conversion looks at the size before the step.
    EXPECT_EQ(axoiPackToCplxExtend_32f32fc_C1R(pixels, {0, 1}, 0, (Complex32f *)pixels, 8), StatusBadSize);
    EXPECT_EQ(axoiPackToCplxExtend_32f32fc_C1R(pixels, {1, 1}, 0, (Complex32f *)pixels, 8), StatusBadStep);
    for (const auto query : {axoiMagnitudePackGetBufferSize_32f, axoiPhasePackGetBufferSize_32f}) {
        bytes = 5;
        EXPECT_EQ(query(2, {0, 0}, nullptr), StatusNullPointer);
        EXPECT_EQ(query(2, {0, 0}, &bytes), StatusBadSize);
        // The height isn't checked: with 0 rows this call gets as far as the channel count, and
        // the last one succeeds.
        EXPECT_EQ(query(2, {1, 0}, &bytes), StatusBadChannelCount);
        EXPECT_EQ(query(3, {1 << 27, 0}, &bytes), StatusSizeOverflow);
        // The 5 must survive the refused queries, so a caller's variable changes only on success.
        EXPECT_EQ(bytes, 5);
        EXPECT_EQ(query(3, {10, 0}, &bytes), StatusOk);
        EXPECT_EQ(bytes, 304);
    }
}

} // namespace
