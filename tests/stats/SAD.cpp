/*
 * Checks the sum of absolute differences between a template and the image at each place where it
 * fits wholly inside. One check() computes the sums directly and compares a single call with them;
 * the other runs it over a list of sizes for the integer functions, whose results are scaled by a
 * power of two. Further tests cover saturation, leftover values on the stack and the order of
 * refusals.
 */
#include <axoi/stats.h>

#include <cmath>
#include <vector>

#include "core/control.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T, class F>
void check(ImageSize size, ImageSize tplSize, F function)
{
    const Image<T> src(Shape{size, 3, true}), tpl(Shape{tplSize, 1, true});
    using D = std::conditional_t<std::is_same_v<T, float>, float, s32>;
    // 16x16 in 47x20 fits at 32x5 places.
    Image<D> dst(Shape{{size.width - tplSize.width + 1, size.height - tplSize.height + 1}, 2});
    const s32 scaleFactor = std::is_same_v<T, float> ? 0 : s32(randomBits() % 12);
    auto expected = dst.with([&](int x, int y, int) {
        std::conditional_t<std::is_same_v<T, float>, double, s64> sum = 0;
        for (int r = 0; r < tplSize.height; ++r)
            for (int k = 0; k < tplSize.width; ++k) {
                // Values of u8, u16 and s16 are promoted to int, so the difference can go below 0
                // without wrapping.
                const auto difference = src(x + k, y + r) - tpl(k, r);
                sum += difference < 0 ? -difference : difference;
            }
        // The sum is divided by 2^scaleFactor: with a factor of 1, 5 becomes 2.5 and then 2, while
        // 7 becomes 3.5 and then 4. Larger results stop at 0x7FFFFFFF.
        if constexpr (std::is_same_v<T, float>) return sum;
        else return std::min(std::nearbyint(std::ldexp(double(sum), -scaleFactor)), double(0x7FFFFFFF)); // half to even
    });
    EXPECT_EQ(function(src, tpl, dst, scaleFactor), StatusOk);
    if constexpr (std::is_same_v<T, float>) // which may be added in any order
        expected.fill([&](int x, int y, int) {
            const float near = dst(x, y);
            // A result close enough replaces the expected value, so that same() can still compare
            // exactly. NaN fails this comparison and stays a mismatch.
            return std::abs(near - expected(x, y)) <= expected(x, y) * 1e-4F ? near : expected(x, y);
        });
    EXPECT_TRUE(same(dst, expected)) << tplSize.width << "x" << tplSize.height;
}

template <class T>
void check(Status (*function)(const T *, s32, ImageSize, const T *, s32, ImageSize, s32 *, s32, ConvAlgorithm, s32,
                              u8 *))
{
    for (const auto &[size, tplSize] : {std::pair<ImageSize, ImageSize>{{1, 1}, {1, 1}},
                                        {{40, 9}, {3, 3}},
                                        {{47, 20}, {16, 16}},
                                        {{70, 6}, {39, 5}},
                                        {{100, 3}, {1, 2}},
                                        {{530, 4}, {500, 3}},
                                        {{41, 303}, {9, 300}}})
        check<T>(size, tplSize, [&](const Image<T> &src, const Image<T> &tpl, Image<s32> &dst, s32 scaleFactor) {
            // The function gets 32 more than the expected shift, such as 35 for 3, and both have
            // to act alike.
            return call(function, src.first, src.step, src.shape.size, tpl.first, tpl.step, tpl.shape.size, dst.first,
                        dst.step, ShapeValid, scaleFactor + 32, nullptr);
        });
}

} // namespace

TEST(SAD, atEachPlace)
{
    check(axoiSAD_8u32s_C1RSfs);
    check(axoiSAD_16u32s_C1RSfs);
    check(axoiSAD_16s32s_C1RSfs);
    for (const auto &[size, tplSize] :
         {std::pair<ImageSize, ImageSize>{{1, 1}, {1, 1}}, {{47, 20}, {16, 16}}, {{530, 4}, {500, 3}}})
        check<float>(size, tplSize, [&](const Image<float> &src, const Image<float> &tpl, Image<float> &dst, s32) {
            return call(axoiSAD_32f_C1R, src.first, src.step, src.shape.size, tpl.first, tpl.step, tpl.shape.size,
                        dst.first, dst.step, ShapeValid, nullptr);
        });
}

TEST(SAD, holdsTheLargestSums)
{
    const ImageSize size{600, 600};
    // Image and template have the same size, which leaves one place. Its sum, 23592600000, does
    // not fit 32 bits and must be held wider until it is scaled: factor 0 saturates, factor 10
    // brings it into range.
    const std::vector<u16> black(360000), white(360000, 65535);
    s32 sum = 0;
    const auto scaledBy = [&](s32 scaleFactor) {
        EXPECT_EQ(axoiSAD_16u32s_C1RSfs(black.data(), 1200, size, white.data(), 1200, size, &sum, 4, ShapeValid,
                                        scaleFactor, nullptr),
                  StatusOk);
        return sum;
    };
    EXPECT_EQ(scaledBy(0), 0x7FFFFFFF);
    EXPECT_EQ(scaledBy(10), 23039648); // 360000 * 65535 / 1024 = 23039648.4
}

// Callers may let invalid operations trap.
TEST(SAD, computesOnlyWithTheImage)
{
    const auto litterTheStack = []() __attribute__((noinline))
    {
        volatile u32 litter[10000];
        // volatile keeps these stores, and noinline gives the array a frame that ends before the
        // call under test, whose own frame may then lie on the same memory.
        for (volatile u32 &word : litter) word = 0x7F800001; // a signalling NaN
    };
    const float src[] = {1, 2, 3}, tpl = 2;
    float dst[3];
    litterTheStack();
    // The mask is changed only now, and stays so to the end of the test, so arithmetic on one of
    // those NaNs would not pass unnoticed.
    const FloatControl traps(InvalidMask, 0);
    axoiSAD_32f_C1R(src, 12, {3, 1}, &tpl, 4, {1, 1}, dst, 12, ShapeValid, nullptr);
    // |1 - 2| + |2 - 2| + |3 - 2| = 2.
    EXPECT_EQ(dst[0] + dst[1] + dst[2], 2);
}

TEST(SAD, checksInThisOrder)
{
    const u16 src[16]{};
    s32 dst[8] = {7};
    const auto status = [&](s32 srcStep, ImageSize size, ImageSize tplSize, void *to, s32 dstStep,
                            ConvAlgorithm algorithm, s32 scaleFactor) {
        return axoiSAD_16u32s_C1RSfs(src, srcStep, size, src, 8, tplSize, (s32 *)to, dstStep, algorithm, scaleFactor,
                                     nullptr);
    };
    // From call to call the fault just reported is gone while later ones remain, down to the scale
    // factor of -1. Steps 3 and 6 are no multiples of the 2-byte pixels and the 4-byte sums.
    EXPECT_EQ(status(3, {0, 4}, {2, 2}, nullptr, 12, 0, -1), StatusNullPointer);
    EXPECT_EQ(status(3, {0, 4}, {2, 2}, dst, 12, 0, -1), StatusBadStep);
    EXPECT_EQ(status(8, {0, 4}, {2, 2}, dst, 6, 0, -1), StatusBadStep);
    EXPECT_EQ(status(8, {0, 4}, {2, 2}, dst, 12, 0, -1), StatusBadSize);
    EXPECT_EQ(status(8, {4, 4}, {5, 2}, dst, 12, 0, -1), StatusBadSize);
    EXPECT_EQ(status(8, {4, 4}, {2, 5}, dst, 12, 0, -1), StatusBadSize);
    EXPECT_EQ(status(8, {4, 4}, {4, 4}, dst, 12, 0, -1), StatusUnsupportedCombination);
    // The output lies inside the source here, which is refused before the scale factor is.
    EXPECT_EQ(status(8, {4, 4}, {4, 4}, (void *)(src + 4), 12, ShapeValid, -1), StatusUnsupportedCombination);
    EXPECT_EQ(status(8, {4, 4}, {4, 4}, dst, 12, ShapeValid, -1), StatusInvalidArgument);
    EXPECT_EQ(dst[0], 7);

    s32 bytes = 7;
    const auto size = [&](ImageSize tplSize, ElementType type, s32 channels, ConvAlgorithm algorithm) {
        return axoiSADGetBufferSize({9, 9}, tplSize, type, channels, algorithm, &bytes);
    };
    EXPECT_EQ(size({0, 1}, ElementType32s, 1, ShapeValid), StatusBadSize);
    EXPECT_EQ(size({1, 1}, ElementType32s, 3, ShapeValid), StatusBadElementType);
    EXPECT_EQ(size({1, 1}, ElementType8u, 3, ShapeValid), StatusUnsupportedCombination);
    EXPECT_EQ(size({1, 1}, ElementType8u, 1, MethodAuto), StatusUnsupportedCombination);
    EXPECT_EQ(bytes, 7);
    // The template is wider than the 9x9 image, yet the query succeeds, so it does not compare the
    // two sizes.
    EXPECT_EQ(size({10, 1}, ElementType8u, 1, ShapeValid), StatusOk);
    EXPECT_EQ(bytes, 0);
}
