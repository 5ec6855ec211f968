/*
 * Turns gray images into bits by a threshold and back into two gray values, comparing both
 * directions with a bit-by-bit definition. The backward call reads the bits the forward call
 * wrote, so the two run in that order. A second test fixes the order in which bad arguments are
 * reported.
 */
#include <cmath>

#include "axoi/compare.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
void check(Status (*toBits)(const T *, s32, u8 *, s32, s32, ImageSize, T),
           Status (*toGray)(const u8 *, s32, s32, T *, s32, ImageSize, T, T))
{
    sweep([&](Shape shape) {
        // The definition uses the offset modulo 8: 13 starts at bit 5 of the same first byte.
        const s32 offset = s32(randomBits() >> 32) & 31, first = offset % 8;
        Image<T> gray(shape);
        const T threshold = randomValue<T>(), low = randomValue<T>(), high = randomValue<T>();
        if constexpr (std::is_floating_point_v<T>) gray.set(shape.size.width / 2, 0, 0, NAN);

        // The bytes that hold pixels, and no others, may be touched.
        Shape inBytes = shape;
        // For first = 5 and a width of 4 this is 16 / 8 = 2 bytes.
        inBytes.size.width = (first + shape.size.width + 7) / 8;
        Image<u8> bits(inBytes);
        const auto expected = bits.with([&](int i, int y, int) {
            // Starting from the byte already there makes bits outside the row count as unchanged.
            int byte = bits(i, y);
            for (int b = 0; b < 8; ++b) {
                const int x = 8 * i + b - first;
                if (x < 0 || x >= shape.size.width) continue;
                // The two forms differ for NaN alone: it is above the threshold when the row
                // starts on a whole byte, and not above it otherwise.
                const bool above = first ? gray(x, y) > threshold : !(gray(x, y) <= threshold);
                byte = (byte & ~(1 << b)) | above << b;
            }
            return byte;
        });
        EXPECT_EQ(call(toBits, gray.first, gray.step, bits.first, bits.step, offset, shape.size, threshold), 0);
        EXPECT_TRUE(same(bits, expected)) << "offset " << offset;

        const auto values = gray.with([&](int x, int y, int) {
            const int bit = x + first;
            return bits(bit / 8, y) >> bit % 8 & 1 ? high : low;
        });
        EXPECT_EQ(call(toGray, bits.first, bits.step, offset, gray.first, gray.step, shape.size, low, high), 0);
        EXPECT_TRUE(same(gray, values)) << "offset " << offset;
    });
}

} // namespace

TEST(BitImages, holdPixelsAboveAThreshold)
{
    check(axoiGrayToBin_8u1u_C1R, axoiBinToGray_1u8u_C1R);
    check(axoiGrayToBin_16u1u_C1R, axoiBinToGray_1u16u_C1R);
    check(axoiGrayToBin_16s1u_C1R, axoiBinToGray_1u16s_C1R);
    check(axoiGrayToBin_32f1u_C1R, axoiBinToGray_1u32f_C1R);
}

TEST(BitImages, checkArgumentsInOrder)
{
    u8 a[4] = {}, b[4] = {};
    // Each call mends the fault reported before it, which shows the order: pointer, size, step,
    // then the negative offset, reported as a bad size.
    EXPECT_EQ(axoiGrayToBin_8u1u_C1R(a, 0, nullptr, 1, -1, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiGrayToBin_8u1u_C1R(a, 0, b, 1, -1, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(axoiGrayToBin_8u1u_C1R(a, 0, b, 1, -1, {1, 1}, 0), StatusBadStep);
    EXPECT_EQ(axoiGrayToBin_8u1u_C1R(a, 1, b, 1, -1, {1, 1}, 0), StatusBadSize);
    EXPECT_EQ(axoiBinToGray_1u8u_C1R(a, 1, -1, b, 1, {1, 1}, 0, 1), StatusBadSize);
}
