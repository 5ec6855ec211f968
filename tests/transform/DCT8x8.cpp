/*
 * Checks the 8x8 cosine transforms against a plain double-precision sum and against one another.
 * Random pictures go forward, the rounded coefficients go back, and results are compared with the
 * exact ones within a small error, or value for value with a form that serves as reference. The
 * 16-bit calls with separate source and destination are that reference for the in-place, stepped,
 * byte and corner forms. Assertions inside the helper leave only the helper, so the random loops
 * also stop on HasFailure(). The last test covers the zigzag order of coefficients.
 */
#include <axoi/transform.h>

#include <array>
#include <cmath>
#include <numbers>

#include "support/image.h"

using namespace test;

namespace {

using Block = std::array<s16, 64>;

/// The orthonormal transform of a block and back, in double precision.
template <class T>
std::array<double, 64> exact(const T &x, bool inverse)
{
    std::array<double, 64> result{};
    // The twelve bits of i hold four indices of three bits, so one loop pairs each of 64
    // coefficients (u, v) with each of 64 values (y, x0). For a block filled with a, coefficient 0
    // becomes 64 * a * sqrt(0.125) * sqrt(0.125) = 8 * a, the scale on which the tests of
    // constants rest.
    for (int i = 0; i < 4096; ++i) {
        const int u = i >> 9, v = i >> 6 & 7, y = i >> 3 & 7, x0 = i & 7;
        const auto weight = [](int k, int j) {
            return (k ? 0.5 : std::sqrt(0.125)) * std::cos(std::numbers::pi * (2 * j + 1) * k / 16);
        };
        const double w = weight(u, y) * weight(v, x0);
        if (inverse) result[8 * y + x0] += w * double(x[8 * u + v]);
        else result[8 * u + v] += w * double(x[8 * y + x0]);
    }
    return result;
}

/// Coefficients of a picture whose values lie between -256 and 255.
Block randomPicture()
{
    Block picture;
    // Kind 0 is noise over the whole range. The other kinds are noisy ramps that start at -200 and
    // can reach 63 * 8 - 200 = 304, which the clamp brings down to 255.
    const int kind = int(randomBits() % 3);
    for (int i = 0; i < 64; ++i)
        picture[i] = s16(kind ? std::clamp(i * int(randomBits() % 9) - 200, -256, 255) : int(randomBits() % 512) - 256);
    return picture;
}

template <class Range, class Exact>
void expectNear(const Range &actual, const Exact &expected, double error)
{
    // The count comes from the expected values, so a block of 64 can be compared with just the 4
    // or 16 means it begins with.
    for (int i = 0; i < int(std::size(expected)); ++i) ASSERT_NEAR(actual[i], expected[i], error) << "value " << i;
}

} // namespace

TEST(DCT8x8, isWithinOneOfTheExactTransform)
{
    for (int i = 0; i < 500 && !HasFailure(); ++i) {
        const Block picture = randomPicture();
        Block coefficients, back, inPlace = picture;
        EXPECT_EQ(axoiDCT8x8Fwd_16s_C1(picture.data(), coefficients.data()), StatusOk);
        expectNear(coefficients, exact(picture, false), 1);
        EXPECT_EQ(axoiDCT8x8Fwd_16s_C1I(inPlace.data()), StatusOk);
        EXPECT_EQ(inPlace, coefficients);
        for (const auto &[inverse, inverseInPlace] :
             {std::pair{&axoiDCT8x8Inv_16s_C1, &axoiDCT8x8Inv_16s_C1I},
              std::pair{&axoiDCT8x8Inv_A10_16s_C1, &axoiDCT8x8Inv_A10_16s_C1I}}) {
            EXPECT_EQ(inverse(coefficients.data(), back.data()), StatusOk);
            // The exact inverse starts from the same rounded coefficients, so the rounding of the
            // forward transform adds nothing to this error.
            expectNear(back, exact(coefficients, true), 1);
            inPlace = coefficients;
            EXPECT_EQ(inverseInPlace(inPlace.data()), StatusOk);
            EXPECT_EQ(inPlace, back);
        }
    }
}

// A constant has an exact answer in integers, so equality is demanded here instead of nearness,
// even of the float transform. The coefficient 8 * a lies between -2048 and 2040.
TEST(DCT8x8, keepsAConstant)
{
    for (int a = -256; a < 256; ++a) {
        Block block, dc{}, out;
        block.fill(s16(a)), dc[0] = s16(8 * a);
        axoiDCT8x8Fwd_16s_C1(block.data(), out.data());
        EXPECT_EQ(out, dc);
        for (const auto inverse :
             {axoiDCT8x8Inv_16s_C1, axoiDCT8x8Inv_A10_16s_C1, axoiDCT8x8Inv_2x2_16s_C1, axoiDCT8x8Inv_4x4_16s_C1}) {
            inverse(dc.data(), out.data());
            EXPECT_EQ(out, block);
        }
        out = dc;
        axoiDCT8x8To4x4Inv_16s_C1I(out.data());
        // The 4x4 result lies without gaps in the first 16 places of the block, not in the corner
        // of an 8x8 one.
        EXPECT_TRUE(std::equal(out.begin(), out.begin() + 16, block.begin()));
        float floats[64];
        std::copy(block.begin(), block.end(), floats);
        axoiDCT8x8Fwd_32f_C1I(floats);
        EXPECT_TRUE(std::equal(dc.begin(), dc.end(), floats));
    }
}

// A coefficient beyond that range shows where the roundings lie, and where results stop.
TEST(DCT8x8, roundsEachRowInItsWay)
{
    for (int d : {4, 5, 100, -77, 2047, 32767, -32768}) {
        Block dc{}, out;
        dc[0] = s16(d);
        axoiDCT8x8Inv_16s_C1(dc.data(), out.data());
        for (int i = 0; i < 64; ++i) {
            const int row = i / 8, round = row == 0 ? 34 : row == 3 || row == 4 ? 31 : 32;
            // Up to 4096 the shift rounds down after the row's own offset is added. For d = 4,
            // most rows give (32 + 32) >> 6 = 1, but rows 3 and 4 give 63 >> 6 = 0; for d = -77,
            // -584 >> 6 is -10. The two extreme values of d must stop at 511 and -512.
            const int expected = std::abs(d) > 4096 ? (d > 0 ? 511 : -512) : (8 * d + round) >> 6;
            EXPECT_EQ(out[i], expected) << d << ", row " << row;
        }
    }
}

TEST(DCT8x8, readsAndWritesRowsOfPictures)
{
    const ImageSize size = {8, 8};
    for (int i = 0; i < 100 && !HasFailure(); ++i) {
        const Image<u8> src(Shape{size, 5, i % 2 == 0});
        Image<u8> dst(Shape{size, 3, true});
        Block picture, coefficients, expected, back;
        // The level shift is done by hand here and by the library below, through its argument of
        // -128; both must give the same coefficients.
        for (int k = 0; k < 64; ++k) picture[k] = s16(src(k % 8, k / 8) - 128);
        axoiDCT8x8Fwd_16s_C1(picture.data(), expected.data());
        EXPECT_EQ(axoiDCT8x8FwdLS_8u16s_C1R(src.first, src.step, coefficients.data(), -128), StatusOk);
        EXPECT_EQ(coefficients, expected);
        axoiDCT8x8Inv_16s_C1(coefficients.data(), back.data());
        // The expected picture is made from the unclipped inverse: first 128 is added, then the
        // limits 10 and 240 apply. A value of -125 becomes 3 and is stored as 10.
        const auto clipped = dst.with([&](int x, int y, int) { return std::clamp(back[8 * y + x] + 128, 10, 240); });
        EXPECT_EQ(axoiDCT8x8InvLSClip_16s8u_C1R(coefficients.data(), dst.first, dst.step, 128, 10, 240), StatusOk);
        EXPECT_TRUE(same(dst, clipped));
        const auto bytes = dst.with([&](int x, int y, int) { return std::clamp<int>(back[8 * y + x], 0, 255); });
        axoiDCT8x8Inv_16s8u_C1R(coefficients.data(), dst.first, dst.step);
        EXPECT_TRUE(same(dst, bytes));

        Image<s16> rows(Shape{size, 1, true});
        axoiDCT8x8Inv_16s_C1R(coefficients.data(), rows.first, rows.step);
        EXPECT_TRUE(same(rows, rows.with([&](int x, int y, int) { return back[8 * y + x]; })));
        // The source rows now hold the values of back, so the reference is the transform of back,
        // not of the first picture. This overwrites the coefficients and so has to follow the
        // inverse calls.
        axoiDCT8x8Fwd_16s_C1R(rows.first, rows.step, coefficients.data());
        axoiDCT8x8Fwd_16s_C1(back.data(), expected.data());
        EXPECT_EQ(coefficients, expected);
    }
    u8 x[64] = {};
    s16 block[64] = {};
    // A null pointer is reported before a bad step, and both zero and negative steps are bad.
    EXPECT_EQ(axoiDCT8x8Fwd_8u16s_C1R(nullptr, 0, block), StatusNullPointer);
    EXPECT_EQ(axoiDCT8x8Fwd_8u16s_C1R(x, 0, block), StatusBadStep);
    EXPECT_EQ(axoiDCT8x8Inv_16s8u_C1R(block, x, -1), StatusBadStep);
}

TEST(DCT8x8, usesACornerOrGivesMeans)
{
    for (int i = 0; i < 300 && !HasFailure(); ++i) {
        const Block picture = randomPicture();
        Block coefficients, corner, expected, out;
        axoiDCT8x8Fwd_16s_C1(picture.data(), coefficients.data());
        for (int kept : {2, 4}) {
            // Clearing the coefficients outside the kept corner gives the ordinary inverse the
            // same input that the 2x2 and 4x4 forms must confine themselves to; they are handed
            // the full block.
            for (int k = 0; k < 64; ++k) corner[k] = k % 8 < kept && k / 8 < kept ? coefficients[k] : s16(0);
            axoiDCT8x8Inv_16s_C1(corner.data(), expected.data());
            (kept == 2 ? axoiDCT8x8Inv_2x2_16s_C1 : axoiDCT8x8Inv_4x4_16s_C1)(coefficients.data(), out.data());
            EXPECT_EQ(out, expected);
            corner = coefficients;
            (kept == 2 ? axoiDCT8x8Inv_2x2_16s_C1I : axoiDCT8x8Inv_4x4_16s_C1I)(corner.data());
            EXPECT_EQ(corner, expected);

            const auto whole = exact(coefficients, true);
            std::vector<double> means(kept * kept);
            const int cell = 8 / kept;
            // Each value is added to the mean of its cell. With kept = 2 a cell is 4 wide, so k =
            // 45, at row 5 and column 5, goes to 5 / 4 * 2 + 5 / 4 = 3.
            for (int k = 0; k < 64; ++k) means[k / 8 / cell * kept + k % 8 / cell] += whole[k] / (cell * cell);
            // The 99 shows whether the call writes beyond its kept * kept results.
            out.fill(99);
            (kept == 2 ? axoiDCT8x8To2x2Inv_16s_C1 : axoiDCT8x8To4x4Inv_16s_C1)(coefficients.data(), out.data());
            expectNear(out, means, 1.01);
            EXPECT_EQ(out[kept * kept], 99);
            corner = coefficients;
            (kept == 2 ? axoiDCT8x8To2x2Inv_16s_C1I : axoiDCT8x8To4x4Inv_16s_C1I)(corner.data());
            EXPECT_TRUE(std::equal(corner.begin(), corner.begin() + kept * kept, out.begin()));
        }
    }
}

TEST(DCT8x8, transformsFloats)
{
    for (int i = 0; i < 100 && !HasFailure(); ++i) {
        std::array<float, 64> x, y, back;
        // Sixteenths from -625 up to just below 625 are exact in a float, so the input itself
        // brings no rounding error.
        for (float &v : x) v = float(int(randomBits() % 20000) - 10000) / 16;
        axoiDCT8x8Fwd_32f_C1(x.data(), y.data());
        expectNear(y, exact(x, false), 2e-3);
        axoiDCT8x8Inv_32f_C1(y.data(), back.data());
        expectNear(back, x, 2e-3);
        axoiDCT8x8Inv_32f_C1I(y.data());
        EXPECT_EQ(y, back);
    }
}

TEST(Zigzag, ordersCoefficientsAlongDiagonals)
{
    Block x, y, back;
    for (int i = 0; i < 64; ++i) x[i] = s16(randomBits());
    EXPECT_EQ(axoiZigzagFwd8x8_16s_C1(x.data(), y.data()), StatusOk);
    // Walks the diagonals, going up and right while row + column is even and down and left while
    // it is odd. The first places are (0, 0), (0, 1), (1, 0), (2, 0), (1, 1), (0, 2).
    for (int n = 0, row = 0, column = 0; n < 64; ++n) {
        EXPECT_EQ(y[n], x[8 * row + column]) << n;
        const bool up = (row + column) % 2 == 0;
        // The far edge has to be tested first: at (7, 0) both edges apply, and stepping down would
        // leave the block.
        if (up ? column == 7 : row == 7) up ? ++row : ++column;
        else if (up ? row == 0 : column == 0) up ? ++column : ++row;
        else row += up ? -1 : 1, column += up ? 1 : -1;
    }
    EXPECT_EQ(axoiZigzagInv8x8_16s_C1(y.data(), back.data()), StatusOk);
    EXPECT_EQ(back, x);
    EXPECT_EQ(axoiZigzagInv8x8_16s_C1(nullptr, back.data()), StatusNullPointer);
}
