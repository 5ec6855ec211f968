/*
 * Tests the Fourier transforms of images of arbitrary size, complex ones and real ones with packed
 * spectra. Tables gather the four functions of each pixel layout, and checkTransforms runs a table
 * with a prepared specification, the divisor expected of the forward transform and the factor left
 * after a round trip. Further tests pin down that alpha is neither read nor written, and the order
 * in which bad arguments are reported. A specification and its work buffer are made once per size
 * and shared by the calls that follow.
 */
#include <axoi/transform.h>

#include <atomic>
#include <thread>

#include "fourier.h"

using namespace test;

namespace {

using Real = Transforms<float, Dft2DSpec>;

// The order is forward, inverse, then both in place, followed by the channels stored and those
// transformed. AC4 stores 4 but transforms 3.
#define AXOI_REAL(L, stored, used)                                                                    \
    Real                                                                                              \
    {                                                                                                 \
        axoiDFTFwd_RToPack_32f_##L##R, axoiDFTInv_PackToR_32f_##L##R, axoiDFTFwd_RToPack_32f_##L##IR, \
            axoiDFTInv_PackToR_32f_##L##IR, stored, used                                              \
    }
const Real real[] = {AXOI_REAL(C1, 1, 1), AXOI_REAL(C3, 3, 3), AXOI_REAL(C4, 4, 4), AXOI_REAL(AC4, 4, 3)};
const Transforms<Complex32f, Dft2DSpec> complex = {
    axoiDFTFwd_CToC_32fc_C1R, axoiDFTInv_CToC_32fc_C1R, axoiDFTFwd_CToC_32fc_C1IR, axoiDFTInv_CToC_32fc_C1IR, 1, 1};

// Holds single pixels, single rows and columns, odd and even sides, powers of two, and primes such
// as 31 and 67 in either direction.
const ImageSize sizes[] = {{1, 1},   {5, 1},   {50, 1},  {1, 6},   {2, 3},   {3, 2},   {4, 4},  {7, 5},  {16, 9},
                           {17, 10}, {31, 12}, {33, 35}, {40, 64}, {67, 11}, {13, 67}, {72, 8}, {64, 3}, {100, 40}};

} // namespace

TEST(DFT, transformsImagesOfAnySize)
{
    for (ImageSize size : sizes) {
        const double n = size.width * size.height;
        const Prepared<Dft2DSpec> c(axoiDFTGetSize_C_32fc, axoiDFTInit_C_32fc, size, NormDivForward);
        const Prepared<Dft2DSpec> r(axoiDFTGetSize_R_32f, axoiDFTInit_R_32f, size, NormDivInverse);
        // Dividing by n in the forward transform or by n in the inverse both restore the image,
        // hence the product 1; only the forward divisor differs, n here and 1 for the real
        // transforms.
        checkTransforms(complex, c, size, n, 1);
        for (const auto &t : real) checkTransforms(t, r, size, 1, 1);
    }
}

TEST(DFT, transformsLongColumns)
{
    // 1026 is 2 * 27 * 19, while 1031 is prime and can't be split into shorter transforms of its
    // factors.
    for (ImageSize size : {ImageSize{36, 1026}, ImageSize{20, 1031}}) {
        const double n = size.width * size.height;
        const Prepared<Dft2DSpec> c(axoiDFTGetSize_C_32fc, axoiDFTInit_C_32fc, size, NormDivForward);
        const Prepared<Dft2DSpec> r(axoiDFTGetSize_R_32f, axoiDFTInit_R_32f, size, NormDivInverse);
        checkTransforms(complex, c, size, n, 1);
        checkTransforms(real[0], r, size, 1, 1);
    }
}

// An image may end before the alpha of its last pixel, as a view into another one does.
TEST(DFT, needsNoAlphaInTheLastPixel)
{
    const ImageSize size{12, 5};
    const Prepared<Dft2DSpec> p(axoiDFTGetSize_R_32f, axoiDFTInit_R_32f, size, NormNoDiv);
    // Seen as floats, a row has 4 * 12 - 1 = 47 values, so the last pixel of each row has three
    // channels and no fourth.
    const Image<float> src(Shape{{4 * size.width - 1, size.height}, 1, true});
    const Real &three = real[3];
    for (auto [function, inPlace] :
         {std::pair(&Real::forward, &Real::forwardInPlace), std::pair(&Real::inverse, &Real::inverseInPlace)}) {
        Image<float> dst(src.shape), both = src, results(size, 4);
        // The reference is an ordinary four-channel image with the same colours and alphas of 0,
        // which has room for its last alpha.
        results.fill([&](int x, int y, int c) { return c < 3 ? src(4 * x + c, y) : 0; });
        EXPECT_EQ((three.*inPlace)(results.first, results.step, *p.spec, *p.work), StatusOk);
        const auto expected = [&](const Image<float> &before) {
            return before.with([&](int i, int y, int) { return i % 4 < 3 ? results(i / 4, y, i % 4) : before(i, y); });
        };
        // Both expectations must be taken before the calls, since they keep the old alphas of
        // images that are about to be overwritten.
        const auto expectedDst = expected(dst), expectedBoth = expected(both);
        EXPECT_EQ((three.*function)(src.first, src.step, dst.first, dst.step, *p.spec, *p.work), StatusOk);
        EXPECT_TRUE(same(dst, expectedDst));
        EXPECT_EQ((three.*inPlace)(both.first, both.step, *p.spec, *p.work), StatusOk);
        EXPECT_TRUE(same(both, expectedBoth));
    }
}

TEST(DFT, leavesAlphaToOtherThreads)
{
    const ImageSize size{512, 64};
    const Prepared<Dft2DSpec> p(axoiDFTGetSize_R_32f, axoiDFTInit_R_32f, size, NormDivForward);
    const Image<float> src(size, 4);
    // The alphas start at 0 because the other thread expects float(round) in its first sweep, with
    // round = 0.
    Image<float> dst = src.with([&](int x, int y, int c) { return c < 3 ? src(x, y, c) : 0; });
    std::atomic<bool> done = false;
    int lost = 0;
    std::thread other([&] {
        for (int round = 0; !done; ++round)
            for (int i = 0; i < size.width * size.height; ++i) {
                const int x = i % size.width, y = i / size.width;
                // Each sweep expects what the one before it stored. If a transform read an alpha
                // and wrote it back later, even unchanged, it could undo a newer number, and the
                // next sweep would count it.
                lost += dst(x, y, 3) != float(round);
                dst.set(x, y, 3, float(round + 1));
            }
    });
    for (int i = 0; i < 20; ++i) {
        EXPECT_EQ(axoiDFTFwd_RToPack_32f_AC4R(src.first, src.step, dst.first, dst.step, *p.spec, *p.work), StatusOk);
        EXPECT_EQ(axoiDFTInv_PackToR_32f_AC4IR(dst.first, dst.step, *p.spec, *p.work), StatusOk);
    }
    // The flag is looked at between sweeps, so the thread finishes the one it is in. Joining
    // before reading lost makes that plain int visible here without a race.
    done = true;
    other.join();
    EXPECT_EQ(lost, 0);
}

TEST(DFT, refusesSizesInOrder)
{
    // This is 2^27 + 1. As a width it is refused before the flag is looked at, as a height only
    // after it. The width 1 << 30 is larger, yet passes as a size and fails later with an
    // overflow.
    const s32 odd = 0x8000001;
    const struct {
        Status expected;
        ImageSize size;
        s32 flag;
        bool null;
    } cases[] = {
        {StatusNullPointer, {0, 1}, 0, true},
        {StatusBadSize, {0, 1}, 0, false},
        {StatusBadSize, {4, -1}, 0, false},
        {StatusBadSize, {odd, 1}, 0, false},
        {StatusBadTransformFlag, {1, odd}, 5, false},
        {StatusBadSize, {1, odd}, NormNoDiv, false},
        {StatusSizeOverflow, {1 << 30, 1}, NormNoDiv, false},
    };
    for (auto [expected, size, flag, null] : cases)
        for (auto getSize : {axoiDFTGetSize_C_32fc, axoiDFTGetSize_R_32f}) {
            // The -1s show that a refused query leaves its three results unwritten.
            s32 sizes[3] = {-1, -1, -1};
            EXPECT_EQ(getSize(size, flag, AccuracyHintNone, sizes, sizes + 1, null ? nullptr : sizes + 2), expected)
                << size.width << "x" << size.height;
            EXPECT_TRUE(sizes[0] == -1 && sizes[1] == -1 && sizes[2] == -1);
        }
}

TEST(DFT, refusesSpecificationsInOrder)
{
    const Prepared<Dft2DSpec> p(axoiDFTGetSize_C_32fc, axoiDFTInit_C_32fc, ImageSize{60, 20}, NormNoDiv);
    Dft2DSpec *const spec = *p.spec;
    // Each call mends what the one before was refused for, which gives the order: specification,
    // size, flag, then the buffer for initialising.
    EXPECT_EQ(axoiDFTInit_C_32fc({0, 0}, 0, AccuracyHintNone, nullptr, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiDFTInit_C_32fc({1, 0}, 0, AccuracyHintNone, spec, nullptr), StatusBadSize);
    EXPECT_EQ(axoiDFTInit_C_32fc({60, 20}, 0, AccuracyHintNone, spec, nullptr), StatusBadTransformFlag);
    EXPECT_EQ(axoiDFTInit_C_32fc({60, 20}, NormNoDiv, AccuracyHintNone, spec, nullptr), StatusNullPointer);
    Complex32f pixel{};
    // The specification was usable before the refused calls above and is no longer. One pixel is
    // enough for this 60x20 transform, as it must be turned down before the image is touched.
    EXPECT_EQ(axoiDFTFwd_CToC_32fc_C1IR(&pixel, 8, spec, *p.work), StatusSpecMismatch);
}
