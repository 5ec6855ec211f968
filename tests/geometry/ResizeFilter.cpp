/*
 * Checks a resize that filters with whole-number weights, by comparing its 8-bit output with
 * weighted sums worked out here. A helper runs the calls in the order they need: ask for the size,
 * initialise a block of that size, then resize with the same sizes. The tests pin the weights for
 * simple ratios, take the two axes one after the other, and fix which error comes first.
 */
#include <axoi/geometry.h>

#include "resize.h"

using namespace test;

namespace {

// The block is made for one pair of sizes, so the same pair must go into the three calls; another
// destination is refused with StatusSpecMismatch.
Image<u8> filtered(const Image<u8> &src, ImageSize dst, ResizeFilterKind kind)
{
    s32 size;
    EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R(src.shape.size, dst, kind, &size), StatusOk);
    const Block block(size); // at any address
    EXPECT_EQ(axoiResizeFilterInit_8u_C1R(block, src.shape.size, dst, kind), StatusOk);
    Image<u8> result(dst);
    EXPECT_EQ(axoiResizeFilter_8u_C1R(src.first, src.step, src.shape.size, result.first, result.step, dst, block),
              StatusOk);
    return result;
}

int weighted(const Image<u8> &image, std::array<int, 13> weights, int taps, int bits, auto pixel)
{
    // Starting at half of 2^bits makes the shift round to nearest, halves up. Each weight set used
    // below adds up to 2^bits, as in 15 - 68 + 457 + 139 - 35 + 4 = 512 for 9 bits, so a flat area
    // keeps its value. Negative weights can push the sum out of 0 to 255, hence the clamp.
    int sum = 1 << (bits - 1);
    for (int k = 0; k < taps; ++k) sum += weights[k] * pixel(image, k);
    return std::clamp(sum >> bits, 0, 255);
}
const auto inRow = [](int x, int y) {
    return [=](const Image<u8> &image, int k) { return image(std::clamp(x + k, 0, image.shape.size.width - 1), y); };
};
const auto inColumn = [](int x, int y) {
    return [=](const Image<u8> &image, int k) { return image(x, std::clamp(y + k, 0, image.shape.size.height - 1)); };
};

} // namespace

TEST(ResizeFilter, hasWholeWeights)
{
    const Image<u8> src(ImageSize{25, 25});
    // Twice the height: two positions in turns.
    const auto high = filtered(src, {25, 50}, ResizeFilterLanczos);
    // Row 1 lies at 1.5 / 2 - 0.5 = 0.25 in the source. Its taps start at row -3, so the largest
    // weight, tap 3, falls on row 0. Row 0 lies at -0.25 and takes the same weights mirrored.
    for (int y = 0; y < 50; ++y)
        for (int x = 0; x < 25; ++x)
            ASSERT_EQ(high(x, y), y % 2 ? weighted(src, {0, 15, -68, 457, 139, -35, 4}, 7, 9, inColumn(x, y / 2 - 3))
                                        : weighted(src, {0, 4, -35, 139, 457, -68, 15}, 7, 9, inColumn(x, y / 2 - 4)))
                << x << ", " << y;
    // Along rows weights are coarser in whole blocks of 16.
    const auto wide = filtered(src, {50, 25}, ResizeFilterHann);
    for (int y = 0; y < 25; ++y)
        for (int x = 0; x < 50; ++x) {
            const auto pixels = inRow(x / 2 - (x % 2 ? 3 : 4), y);
            // 48 of the 50 columns fill three blocks of 16 and have 8-bit weights; the last two
            // have 9 bits.
            const int expected = x < 48  ? x % 2 ? weighted(src, {0, 4, -29, 227, 66, -12, 0}, 7, 8, pixels)
                                                 : weighted(src, {0, 0, -12, 66, 227, -29, 4}, 7, 8, pixels)
                                  : x % 2 ? weighted(src, {0, 8, -58, 453, 132, -24, 1}, 7, 9, pixels)
                                         : weighted(src, {0, 1, -24, 132, 453, -58, 8}, 7, 9, pixels);
            ASSERT_EQ(wide(x, y), expected) << x << ", " << y;
        }
    const Image<u8> large(ImageSize{98, 3});
    const auto half = filtered(large, {49, 3}, ResizeFilterLanczos);
    for (int x = 0; x < 49; ++x) {
        // The leading weight is 0, so this start puts the two largest weights, taps 6 and 7, on
        // source columns 2 * x and 2 * x + 1.
        const auto pixels = inRow(2 * x - 6, 1);
        ASSERT_EQ(half(x, 1),
                  x < 48 ? weighted(large, {0, 1, 4, -9, -17, 35, 114, 114, 35, -17, -9, 4, 1}, 13, 8, pixels)
                         : weighted(large, {0, 2, 8, -17, -34, 69, 228, 228, 69, -34, -17, 8, 2}, 13, 9, pixels))
            << x;
    }
}

// Both axes at once are one after the other, and what is even stays so, at any ratio.
TEST(ResizeFilter, filtersDownThenAlong)
{
    for (int i = 0; i < 60; ++i) {
        const Image<u8> src(ImageSize{randomUpTo(i % 10 ? 60 : 9000), randomUpTo(30)});
        const ImageSize dst = {randomUpTo(i % 7 ? 60 : 900), randomUpTo(40)};
        const ResizeFilterKind kind = i % 2;
        // The order matters because the image between the two passes is rounded to u8: height
        // comes first, then width.
        const auto once = filtered(src, dst, kind),
                   twice = filtered(filtered(src, {src.shape.size.width, dst.height}, kind), dst, kind);
        for (int y = 0; y < dst.height; ++y)
            for (int x = 0; x < dst.width; ++x)
                ASSERT_EQ(once(x, y), twice(x, y))
                    << src.shape.size.width << " to " << dst.width << ": " << x << ", " << y;
    }
    for (int size : {1, 2, 12, 43, 77, 300, 9000}) {
        Image<u8> white(ImageSize{size, std::min(size, 300)});
        white.fill([](int, int, int) { return 255; });
        // Weights that add up to too little would darken the pixel below 255. A sum that is too
        // large would be hidden by clamping.
        EXPECT_EQ(filtered(white, {1, 1}, ResizeFilterLanczos)(0, 0), 255) << size;
    }
}

TEST(ResizeFilter, refusesWhatItIsNotMadeFor)
{
    s32 size;
    // The first two calls have several faults at once, which shows the order of the checks: sizes,
    // then kind, then pointer.
    EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R({0, 1}, {1, 1}, 2, nullptr), StatusBadSize);
    EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R({1, 1}, {1, 1}, 2, nullptr), StatusUnsupportedCombination);
    EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R({1, 1}, {1, 1}, 0, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R({1 << 20, 1 << 20}, {1, 1}, 0, &size), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R({1, 1 << 30}, {1, 1}, 0, &size), StatusSizeOverflow);
    const struct {
        ImageSize src, dst;
        s32 size;
    } sizes[] = {{{1, 1}, {1, 1}, 1624}, {{2, 2}, {4, 4}, 2808}, {{640, 480}, {320, 240}, 629944}};
    for (const auto &s : sizes) {
        EXPECT_EQ(axoiResizeFilterGetSize_8u_C1R(s.src, s.dst, 0, &size), StatusOk);
        EXPECT_EQ(size, s.size);
    }
    const Block block(2808);
    const Image<u8> image(ImageSize{4, 4});
    const auto call = [&](s32 step, ImageSize src, ImageSize dst) {
        return axoiResizeFilter_8u_C1R(image.first, step, src, image.first, 4, dst, block);
    };
    ASSERT_EQ(axoiResizeFilterInit_8u_C1R(block, {2, 2}, {4, 4}, ResizeFilterHann), StatusOk);
    // Again the earlier check wins: the step is refused before the empty source.
    EXPECT_EQ(call(0, {0, 0}, {4, 4}), StatusBadStep);
    EXPECT_EQ(call(2, {0, 0}, {4, 4}), StatusBadSize);
    EXPECT_EQ(call(2, {2, 2}, {4, 3}), StatusSpecMismatch); // another destination
}
