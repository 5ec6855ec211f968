/*
 * Checks products of two images as fractions of the greatest element, first on random shapes, then
 * for every pair of bytes. The last test fixes the order of faults, which differs between layouts.
 */
#include "arith/TwoValues.h"

using namespace test;

TEST(MulScale, roundsTheProductOfFractionsDown)
{
    const auto bytes = [](s64 a, s64 b) { return a * b / 255; };
    // 65535 * 65535 is 4294836225, too large for s32, hence s64.
    const auto words = [](s64 a, s64 b) { return a * b / 65535; };
#define CHECK(type, layout, definition) checkImages<layout>(definition, AXOI_PAIR(MulScale, type, layout, ));
    EACH_LAYOUT(CHECK, 8u, bytes);
    EACH_LAYOUT(CHECK, 16u, words);
#undef CHECK
}

TEST(MulScale, isExactForAllBytes)
{
    const ImageSize size{256, 256};
    Image<u8> a(size), b(size), dst(size);
    // One factor follows x and the other y, so each of the 65536 pairs occurs once.
    a.fill([](int x, int, int) { return x; });
    b.fill([](int, int y, int) { return y; });
    const auto expected = dst.with([](int x, int y, int) { return x * y / 255; });
    EXPECT_EQ(axoiMulScale_8u_C1R(a.first, a.step, b.first, b.step, dst.first, dst.step, size), StatusOk);
    EXPECT_TRUE(same(dst, expected));
}

TEST(MulScale, refusesStepsBeforeSizesExceptOfWidePixels)
{
    u8 x[8] = {};
    const auto status = [&](auto f, const u8 *src, s32 step, ImageSize size) { return f(src, step, x, 8, x, 8, size); };
    EXPECT_EQ(status(axoiMulScale_8u_C1R, nullptr, 0, {0, 1}), StatusNullPointer);
    EXPECT_EQ(status(axoiMulScale_8u_AC4R, x, 0, {0, 1}), StatusBadStep);
    EXPECT_EQ(status(axoiMulScale_8u_C1R, x, 8, {1, 0}), StatusBadSize);
    // C3 reports the size before the null pointer, while C1 above names the pointer although its
    // width is zero.
    EXPECT_EQ(status(axoiMulScale_8u_C3R, nullptr, 0, {1, 0}), StatusBadSize);
    EXPECT_EQ(status(axoiMulScale_8u_C4R, nullptr, 0, {1, 1}), StatusNullPointer);
}
