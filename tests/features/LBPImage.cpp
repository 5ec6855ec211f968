#include <axoi/features.h>

#include <bit>
#include <climits>
#include <cmath>

#include "support/bordered.h"
#include "support/junk.h"

using namespace test;

namespace {

struct Offset {
    int x, y;
};
const std::vector<Offset> ring3{{-1, -1}, {0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}},
    ring5{{-1, -1}, {0, -2}, {1, -1}, {2, 0}, {1, 1}, {0, 2}, {-1, 1}, {-2, 0}},
    wide5{{-2, -1}, {-1, -1}, {-1, -2}, {0, -2}, {1, -2}, {1, -1}, {2, -1}, {2, 0},
          {2, 1},   {1, 1},   {1, 2},   {0, 2},  {-1, 2}, {-1, 1}, {-2, 1}, {-2, 0}};

/// A border word of any kind, with some sides in memory; the image is made for the kind that counts.
struct AnyBorder {
    BorderMode sides = BorderMode(randomBits() & BorderAllInMemory), word = sides | BorderMode(randomBits() % 16);
};

template <class T, class Code>
void check(const std::vector<Offset> &ring,
           Status (*function)(const T *, s32, Code *, s32, ImageSize, LbpMode, BorderMode, const void *))
{
    const int n = int(ring.size()), mask = &ring == &ring3 ? 3 : 5;
    for (int i = 0; i < 80; ++i) {
        const ImageSize size = {randomUpTo(i % 10 == 0 ? 2200 : i % 2 ? 90 : 6), randomUpTo(8)};
        const AnyBorder border;
        BorderedImage<T> src(Shape{size, i % 3, i % 4 < 2}, 1, {mask, mask}, border.sides | BorderReplicate);
        src.image.fill([](int, int, int) { return T(randomBits() % 5); }); // many are equal
        if constexpr (std::is_same_v<T, float>) src.set(0, 0, 0, NAN), src.set(size.width - 1, 0, 0, INFINITY);
        Image<Code> dst(size);
        const int mode = i % 4;
        ASSERT_EQ(function(src.first(), src.image.step, dst.first, dst.step, size, i % 8 < 4 ? mode : mode - 4,
                           border.word, nullptr),
                  StatusOk);
        const auto expected = dst.with([&](int x, int y, int) {
            int code = 0;
            for (int k = 0; k < n; ++k) {
                const int bits[] = {(n - k) % n, k, n - 1 - k, (k + 1) % n};
                code |= int(src(x + ring[k].x, y + ring[k].y, 0) >= src(x, y, 0)) << bits[mode];
            }
            return code;
        });
        ASSERT_TRUE(same(dst, expected)) << mode << ", border " << border.word;
    }
    EXPECT_EQ(function(nullptr, 0, nullptr, 0, {0, 0}, 0, 0, nullptr), StatusNullPointer);
}

template <class T>
void checkCorrelation(Status (*function)(const T *, s32, const T *, s32, T *, s32, ImageSize, s32, BorderMode,
                                         const void *))
{
    for (int i = 0; i < 80; ++i) {
        const ImageSize size = {randomUpTo(i % 10 == 0 ? 2200 : i % 2 ? 90 : 6), randomUpTo(8)};
        const Image<T> a(size), b(size);
        Image<T> dst(size);
        const int shift = i % 5 == 0 ? INT_MIN : int(randomBits() % 9) - 4, held = std::max(shift, -size.width);
        ASSERT_EQ(function(a.first, a.step, b.first, b.step, dst.first, dst.step, size, shift, 3, nullptr), StatusOk);
        const auto expected = dst.with([&](int x, int y, int) {
            int bits = 0;
            for (int j = -2; j <= 2; ++j)
                for (int k = -2; k <= 2; ++k) {
                    const auto pixel = [&](const Image<T> &image, int column) {
                        return image(std::clamp(column, 0, size.width - 1), std::clamp(y + j, 0, size.height - 1));
                    };
                    bits += std::popcount(unsigned(pixel(a, x + k) ^ pixel(b, x + k + std::min(held, size.width))));
                }
            return bits;
        });
        ASSERT_TRUE(same(dst, expected)) << shift;
    }
}

} // namespace

TEST(LBPImage, hasABitForEachNeighbour)
{
    check<u8, u8>(ring3, axoiLBPImageMode3x3_8u_C1R);
    check<float, u8>(ring3, axoiLBPImageMode3x3_32f8u_C1R);
    check<u8, u8>(ring5, axoiLBPImageMode5x5_8u_C1R);
    check<float, u8>(ring5, axoiLBPImageMode5x5_32f8u_C1R);
    check<u8, u16>(wide5, axoiLBPImageMode5x5_8u16u_C1R);
    check<float, u16>(wide5, axoiLBPImageMode5x5_32f16u_C1R);
}

TEST(LBPImage, raisesNothing)
{
    Image<float> src(ImageSize{100, 1});
    Image<u8> dst(ImageSize{100, 1});
    src.fill([](int, int, int) { return 1; });
    EXPECT_FALSE(raises([&] {
        axoiLBPImageMode3x3_32f8u_C1R(src.first, src.step, dst.first, dst.step, {100, 1}, 0, 1, nullptr);
    }));
}

TEST(LBPImage, countsDifferingBits)
{
    checkCorrelation<u8>(axoiLBPImageHorizCorr_8u_C1R);
    checkCorrelation<u16>(axoiLBPImageHorizCorr_16u_C1R);
}

// With all sides in memory nothing is clamped: a part of an image gets what it gets within the whole.
TEST(LBPImage, countsBitsBeyondTheRegion)
{
    const Image<u8> a(ImageSize{60, 12}), b(ImageSize{60, 12});
    Image<u8> whole(ImageSize{60, 12}), part(ImageSize{40, 8});
    for (const int shift : {-3, 0, 5}) {
        axoiLBPImageHorizCorr_8u_C1R(a.first, a.step, b.first, b.step, whole.first, whole.step, {60, 12}, shift, 1,
                                     nullptr);
        axoiLBPImageHorizCorr_8u_C1R(a.first + 2 * a.step + 10, a.step, b.first + 2 * b.step + 10, b.step, part.first,
                                     part.step, {40, 8}, shift, BorderAllInMemory, nullptr);
        for (int y = 0; y < 8; ++y)
            for (int x = 0; x < 40; ++x) ASSERT_EQ(part(x, y), whole(x + 10, y + 2)) << x << ", " << y;
    }
}
