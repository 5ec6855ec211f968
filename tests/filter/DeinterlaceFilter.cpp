/*
 * Compares the deinterlacing filter with its formula: even rows are copied, and odd rows are
 * rebuilt from the rows up to three away. The threshold decides whether a rebuilt pixel is held
 * between its two neighbouring rows or only within a byte.
 */
#include <axoi/filter.h>

#include "support/image.h"

using namespace test;

namespace {

TEST(DeinterlaceFilter, rebuildsOddRows)
{
    for (int i = 0; i < 120 && !HasFatalFailure(); ++i) {
        const ImageSize size{randomUpTo(i % 2 ? 100 : 34), 6 + 2 * randomUpTo(6)};
        // The detail reaches at most 8 * 255 = 2040, so 2041 and above hold every pixel between
        // its neighbours, while 0 holds none.
        const u16 thresholds[] = {0, 1, 40, 300, 2040, 2041, 40000, 65535};
        const u16 threshold = thresholds[i % 8];
        Image<u8> src(Shape{size, 0, true}), dst(Shape{size, 3, true});
        if (i % 3) src.fill([](int x, int, int) { return x + int(randomBits() % 9); });
        const auto expected = dst.with([&](int x, int y, int) {
            if (y % 2 == 0) return int(src(x, y));
            const auto row = [&](int k) {
                k += y;
                // Rows outside are replaced by inner ones of the same parity: -1 becomes 1, and at
                // height 8 the rows 8, 9 and 10 become 6, 7 and 6.
                return int(src(x, k < 0 ? k + 2 : k < size.height ? k : size.height - 2 + k % 2));
            };
            // The four odd-distance weights add up to 16 and those of the detail to 0, so the
            // shift by 4 keeps a constant image; 8 rounds.
            const int detail = 8 * row(0) - 4 * row(-2) - 4 * row(2),
                      value = (row(-3) + 7 * row(-1) + 7 * row(1) + row(3) + detail + 8) >> 4;
            if (std::abs(detail) < threshold)
                return std::clamp(value, std::min(row(-1), row(1)), std::max(row(-1), row(1)));
            return std::clamp(value, 0, 255);
        });
        ASSERT_EQ(call(axoiDeinterlaceFilterCAVT_8u_C1R, src.first, src.step, dst.first, dst.step, threshold, size),
                  StatusOk);
        ASSERT_TRUE(same(dst, expected)) << "threshold " << threshold;
    }
}

TEST(DeinterlaceFilter, refusesInItsOrder)
{
    u8 pixels[80]{};
    EXPECT_EQ(axoiDeinterlaceFilterCAVT_8u_C1R(pixels, 1, nullptr, 1, 0, {0, 8}), StatusNullPointer);
    for (ImageSize size : {ImageSize{0, 8}, {1, 9}, {1, 6}})
        EXPECT_EQ(axoiDeinterlaceFilterCAVT_8u_C1R(pixels, 1, pixels + 40, 1, 0, size), StatusBadSize);
}

} // namespace
