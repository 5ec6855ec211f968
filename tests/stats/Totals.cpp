#include "stats/Totals.h"

#include "stats/numbers.h"

using namespace test;

// More than any accumulator holds: all elements have the value that fills it fastest.
TEST(Totals, holdLargeImages)
{
    const auto check = []<class T>(Status (*function)(const T *, s32, const T *, s32, ImageSize, double *), T a, T b,
                                   Layout layout, double each) {
        const std::vector<T> first(std::size_t(3000001 * layout.stored), a), second(first.size(), b);
        const s32 step = s32(sizeof(T)) * layout.stored; // the rows overlap
        for (ImageSize size : {ImageSize{3000001, 1}, {20001, 301}}) {
            const auto results = numbers(
                layout.used, [&](double *to) { return function(first.data(), step, second.data(), step, size, to); });
            EXPECT_TRUE(areNumbers(results, [&](int) { return each * size.width * size.height; }));
        }
    };
    check(axoiNormDiff_L1_8u_C1R, u8{0}, u8{255}, C1, 255);
    check(axoiNormDiff_L1_8u_C3R, u8{0}, u8{255}, C3, 255);
    check(axoiNormDiff_L1_16s_C4R, s16{-32768}, s16{32767}, C4, 65535);
    check(axoiDotProd_8u64f_C1R, u8{255}, u8{255}, C1, 255 * 255);
    check(axoiDotProd_8u64f_C3R, u8{255}, u8{255}, C3, 255 * 255);
    check(axoiDotProd_16u64f_C1R, u16{65535}, u16{65535}, C1, 65535.0 * 65535);
    check(axoiDotProd_16s64f_C1R, s16{-32768}, s16{-32768}, C1, 32768.0 * 32768);
    check(axoiDotProd_16s64f_C3R, s16{-32768}, s16{32767}, C3, -32768.0 * 32767);
}

TEST(Totals, areSeveralInOnePass)
{
    const Image<u8> a(ImageSize{9999, 3}, 3), b = a.with([](int, int, int) { return 255; });
    const auto [sums, largest, products] = totals<C3, SumTally<u8, C3>, Largest<u8>, ProductTally<u8, C3>>(
        a.shape.size,
        [](auto x, auto y) {
            return std::tuple(y, x, Factors{x, y});
        },
        Rows{(const u8 *)a.first, a.step}, Rows{(const u8 *)b.first, b.step});
    s64 sum = 0;
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 9999; ++x) sum += a(x, y, 1);
    EXPECT_EQ(sums[1], 9999 * 3 * 255);
    EXPECT_EQ(largest[1], 255);
    EXPECT_EQ(products[1], double(255 * sum));
}
