/*
 * Tests the Fourier transforms of images whose sides are powers of two, given by their exponents.
 * As for the transforms of any size, tables of functions go through checkTransforms with a
 * prepared specification. The remaining tests fix the buffer sizes reported, the order of
 * refusals, freedom from alignment, and the internal transformBand, which takes rows outside a
 * range as zero. Tests that spoil a specification make one of their own, because a failed
 * initialisation leaves it unusable.
 */
#include <axoi/transform.h>

#include "fourier.h"
#include "transform/FourierImage.h"

using namespace test;

namespace {

using Real = Transforms<float, Fft2DSpec>;

#define AXOI_REAL(L, stored, used)                                                                    \
    Real                                                                                              \
    {                                                                                                 \
        axoiFFTFwd_RToPack_32f_##L##R, axoiFFTInv_PackToR_32f_##L##R, axoiFFTFwd_RToPack_32f_##L##IR, \
            axoiFFTInv_PackToR_32f_##L##IR, stored, used                                              \
    }
const Real real[] = {AXOI_REAL(C1, 1, 1), AXOI_REAL(C3, 3, 3), AXOI_REAL(C4, 4, 4), AXOI_REAL(AC4, 4, 3)};
const Transforms<Complex32f, Fft2DSpec> complex = {
    axoiFFTFwd_CToC_32fc_C1R, axoiFFTInv_CToC_32fc_C1R, axoiFFTFwd_CToC_32fc_C1IR, axoiFFTInv_CToC_32fc_C1IR, 1, 1};

// Here x and y are exponents: 5 and 4 prepare a transform of 32x16 pixels. The flag real picks the
// kind of specification, and the two kinds can't stand in for each other.
Prepared<Fft2DSpec> prepared(bool real, int x, int y, TransformNormFlag flag)
{
    return real ? Prepared<Fft2DSpec>(axoiFFTGetSize_R_32f, axoiFFTInit_R_32f, x, y, flag)
                : Prepared<Fft2DSpec>(axoiFFTGetSize_C_32fc, axoiFFTInit_C_32fc, x, y, flag);
}

} // namespace

TEST(FFT, transformsImagesWithEveryFlag)
{
    const struct {
        int x, y;
    } orders[] = {{0, 0}, {3, 0}, {0, 3}, {1, 1}, {2, 2}, {4, 1}, {1, 5}, {5, 5}, {3, 7}, {7, 3}, {6, 8}, {11, 1}};
    for (auto [x, y] : orders) {
        const ImageSize size{1 << x, 1 << y};
        const double n = double(size.width) * size.height;
        const struct {
            // A round trip multiplies by n unless the flag divides. The square root splits the
            // division evenly: for 8x8 pixels each direction divides by 8, which leaves a product
            // of 1.
            TransformNormFlag flag;
            double forwardDivisor, product;
        } flags[] = {{NormDivForward, n, 1}, {NormDivInverse, 1, 1}, {NormDivSqrt, std::sqrt(n), 1}, {NormNoDiv, 1, n}};
        for (auto [flag, forwardDivisor, product] : flags) {
            checkTransforms(complex, prepared(false, x, y, flag), size, forwardDivisor, product);
            // One-channel images go through each of the four flags; the other layouts run with
            // NormNoDiv alone, which keeps the number of runs down.
            for (const auto &t : real)
                if (flag == NormNoDiv || t.channels == 1)
                    checkTransforms(t, prepared(true, x, y, flag), size, forwardDivisor, product);
        }
    }
}

// Compares the sizes with fixed numbers, so a change in the layout of a specification or in the
// use of the work buffer shows up here, even if the transforms still work.
TEST(FFT, asksForTheSizesThatCallersKnow)
{
    const struct {
        decltype(&axoiFFTGetSize_R_32f) getSize;
        s32 x, y, spec, work;
    } cases[] = {
        {axoiFFTGetSize_C_32fc, 0, 0, 2240, 128},    {axoiFFTGetSize_C_32fc, 3, 3, 2304, 576},
        {axoiFFTGetSize_C_32fc, 10, 4, 20864, 8384}, {axoiFFTGetSize_R_32f, 0, 0, 4352, 128},
        {axoiFFTGetSize_R_32f, 9, 9, 17024, 37056},  {axoiFFTGetSize_R_32f, 10, 3, 15744, 20672},
    };
    for (auto [getSize, x, y, spec, work] : cases) {
        s32 sizes[3] = {-1, -1, -1};
        EXPECT_EQ(getSize(x, y, NormNoDiv, AccuracyHintNone, sizes, sizes + 1, sizes + 2), StatusOk);
        EXPECT_EQ(sizes[0], spec) << x << ", " << y;
        // No buffer for initialising is asked for in these cases. As the variable started at -1,
        // the 0 must have been written.
        EXPECT_EQ(sizes[1], 0) << x << ", " << y;
        EXPECT_EQ(sizes[2], work) << x << ", " << y;
    }
}

TEST(FFT, refusesSizesInOrder)
{
    // The rows show the order: null pointers, the exponent x, the flag, the exponent y, then the
    // total size. With x = 29 the complex query is refused at once, but the real one gets as far
    // as the flag; an exponent y of 29 is too large for both.
    const struct {
        Status expected;
        bool real;
        s32 x, y, flag;
        bool null;
    } cases[] = {
        {StatusNullPointer, false, -1, 0, 0, true},
        {StatusBadTransformOrder, false, -1, 0, 0, false},
        {StatusBadTransformOrder, false, 29, 0, 0, false},
        {StatusBadTransformFlag, false, 0, 29, 3, false},
        {StatusBadTransformOrder, false, 0, 29, NormNoDiv, false},
        {StatusBadTransformOrder, true, 30, 0, 0, false},
        {StatusBadTransformFlag, true, 29, 0, 0, false},
        {StatusBadTransformOrder, true, 0, 29, NormNoDiv, false},
        {StatusSizeOverflow, false, 0, 26, NormNoDiv, false},
        {StatusSizeOverflow, true, 28, 28, NormNoDiv, false},
    };
    for (auto [expected, real, x, y, flag, null] : cases) {
        s32 sizes[3] = {-1, -1, -1};
        const auto getSize = real ? axoiFFTGetSize_R_32f : axoiFFTGetSize_C_32fc;
        EXPECT_EQ(getSize(x, y, flag, AccuracyHintNone, sizes, null ? nullptr : sizes + 1, sizes + 2), expected)
            << x << ", " << y << ", " << flag;
        EXPECT_TRUE(sizes[0] == -1 && sizes[1] == -1 && sizes[2] == -1);
    }
}

TEST(FFT, refusesSpecificationsInOrder)
{
    // The cases below share this specification and destroy it on the way, so their order matters:
    // the two with a null specification leave it intact and have to come first.
    const auto good = prepared(true, 2, 2, NormNoDiv);
    float image[16] = {};
    // Eight bytes do as a buffer for initialising, because the cases that pass it are refused
    // before it would be filled.
    u8 memory[8];
    const struct {
        Status expected;
        bool real;
        s32 x, y, flag;
        bool null;
        void *init;
    } cases[] = {
        {StatusBadTransformOrder, false, 0, 31, 0, true, nullptr},
        {StatusNullPointer, false, 29, 0, 0, true, nullptr},
        {StatusBadTransformOrder, false, 29, 0, 0, false, nullptr},
        {StatusBadTransformFlag, false, 11, 0, 0, false, nullptr},
        {StatusNullPointer, false, 11, 29, 1, false, nullptr},
        {StatusNullPointer, true, 29, 0, 1, false, nullptr},
        {StatusBadTransformOrder, true, 29, 0, 1, false, memory},
        {StatusBadTransformOrder, true, 0, 29, 1, false, memory},
        {StatusBadTransformFlag, true, 2, 2, 3, false, memory},
    };
    for (auto [expected, real, x, y, flag, null, init] : cases) {
        const auto initialise = real ? axoiFFTInit_R_32f : axoiFFTInit_C_32fc;
        EXPECT_EQ(initialise(x, y, flag, AccuracyHintNone, null ? nullptr : (Fft2DSpec *)*good.spec, (u8 *)init),
                  expected)
            << x << ", " << y << ", " << flag;
        const auto refused = null ? StatusOk : StatusSpecMismatch; // what failed to be made can't be used
        EXPECT_EQ(axoiFFTFwd_RToPack_32f_C1IR(image, 16, *good.spec, *good.work), refused);
    }
}

TEST(FFT, refusesArgumentsInOrder)
{
    const auto p = prepared(true, 2, 2, NormNoDiv), other = prepared(false, 2, 2, NormNoDiv);
    const Prepared<Dft2DSpec> dft(axoiDFTGetSize_R_32f, axoiDFTInit_R_32f, ImageSize{4, 4}, NormNoDiv);
    float image[16] = {};
    // Takes the source and the specification as untyped pointers, so that the specifications of a
    // complex FFT and of a DFT can be passed where a real FFT expects its own.
    const auto transform = [&](const void *src, s32 srcStep, float *dst, s32 dstStep, const void *spec, u8 *work) {
        return axoiFFTFwd_RToPack_32f_C1R((const float *)src, srcStep, dst, dstStep, (const Fft2DSpec *)spec, work);
    };
    const void *spec = *p.spec;
    // Each call is wrong in several ways and expects the first to be reported: null specification,
    // wrong kind of specification, null images, bad steps, and last the missing work buffer.
    EXPECT_EQ(transform(nullptr, 0, nullptr, 0, nullptr, nullptr), StatusNullPointer);
    EXPECT_EQ(transform(nullptr, 0, nullptr, 0, *other.spec, nullptr), StatusSpecMismatch);
    EXPECT_EQ(transform(nullptr, 0, nullptr, 0, *dft.spec, nullptr), StatusSpecMismatch);
    EXPECT_EQ(transform(nullptr, 0, image, 16, spec, nullptr), StatusNullPointer);
    EXPECT_EQ(transform(image, 0, nullptr, 16, spec, nullptr), StatusNullPointer);
    EXPECT_EQ(transform(image, 0, image, 16, spec, nullptr), StatusBadStep);
    EXPECT_EQ(transform(image, 16, image, -16, spec, nullptr), StatusBadStep);
    EXPECT_EQ(transform(image, 16, image, 16, spec, nullptr), StatusNullPointer);
}

// Neither pixels nor rows nor the caller's blocks need any alignment.
TEST(FFT, transformsImagesAtOddAddresses)
{
    const auto p = prepared(true, 5, 4, NormNoDiv);
    const Image<float> image(ImageSize{32, 16}, 3);
    Image<float> expected = image;
    EXPECT_EQ(axoiFFTFwd_RToPack_32f_C3IR(expected.first, expected.step, *p.spec, *p.work), StatusOk);

    // A row is 32 pixels of 12 bytes, 384 in all, and the step is 391. Rows therefore start at
    // offsets 1, 392, 783 and 1174, whose remainders by 4 are 1, 0, 3 and 2, so each misalignment
    // of a float occurs.
    const s32 row = 32 * 12, step = row + 7;
    std::vector<char> memory(16 * step);
    for (int y = 0; y < 16; ++y) std::memcpy(&memory[y * step + 1], Rows{image.first, image.step}(y), row);
    EXPECT_EQ(axoiFFTFwd_RToPack_32f_C3IR((float *)&memory[1], step, *p.spec, *p.work), StatusOk);
    // The results must match those of the aligned image bit for bit, not just closely.
    for (int y = 0; y < 16; ++y)
        EXPECT_EQ(std::memcmp(&memory[y * step + 1], Rows{expected.first, expected.step}(y), row), 0) << y;
}

TEST(FFT, skipsRowsThatAreZero)
{
    const auto p = prepared(true, 4, 4, NormNoDiv);
    const Image<float> image(ImageSize{16, 16});
    // The reference really has zeros outside rows 3 to 8, whereas transformBand gets the full
    // image and the range from 3 up to, but not including, 9. Equal results prove that the other
    // rows count as zero whatever they hold.
    Image<float> expected = image.with([&](int x, int y, int) { return y >= 3 && y < 9 ? image(x, y) : 0; }),
                 band(ImageSize{16, 16}), inPlace = image;
    EXPECT_EQ(axoiFFTFwd_RToPack_32f_C1IR(expected.first, expected.step, *p.spec, *p.work), StatusOk);
    EXPECT_EQ(transformBand(SpecKind::FftReal, image.first, image.step, band.first, band.step, *p.spec, *p.work, 3, 9),
              StatusOk);
    EXPECT_TRUE(same(band, band.with([&](int x, int y, int) { return expected(x, y); })));
    // In place, the ignored rows are also destinations, so their old values must neither leak into
    // the result nor remain.
    EXPECT_EQ(transformBand(SpecKind::FftReal, inPlace.first, inPlace.step, inPlace.first, inPlace.step, *p.spec,
                            *p.work, 3, 9),
              StatusOk);
    EXPECT_TRUE(same(inPlace, expected));
}
