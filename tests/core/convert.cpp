/*
 * Runs mapMixed from float and double pixels to integer types under round-down mode, with values
 * beyond the range, infinity and NaN. Each call gives a conversion kernel and the results expected
 * for too large values and for NaN.
 */
#include "core/convert.h"

#include <cmath>

#include "support/image.h"

using namespace test;

// As other families will convert their results: in the processor's mode, also above all integers, and with a NaN.
TEST(MapMixed, takesNumbersToIntegersWithinTheirRange)
{
    // The first two arguments carry only their types.
    const auto test = []<class S, class D>(S, D, auto f, double most, double nan) {
        const S numbers[] = {1.7f, -1.7f, 3e9f, -3e9f, NAN, INFINITY, 100.5f, -0.2f};
        // Rounding down takes -1.7 to -2 and -0.2 to -1; the maximum below lifts these to 0 for
        // unsigned types.
        const double expected[] = {1, -2, most, std::numeric_limits<D>::min(), nan, most, 100, -1};
        Image<S> src(ImageSize{8, 2}, 4);
        src.fill([&](int x, int, int) { return numbers[x]; });
        Image<D> dst(src.shape, 4);
        const auto result = dst.with(
            [&](int x, int, int) { return D(std::max<double>(expected[x], std::numeric_limits<D>::min())); }, 3);
        // Must outlive the mapMixed call, since the kernels round in the current mode.
        const FloatControl control = integerControl(RoundDown);
        mapMixed<AC4>(src.shape.size, f, Rows{dst.first, dst.step}, Rows{(const S *)src.first, src.step});
        EXPECT_TRUE(same(dst, result));
    };
    test(
        float{}, u8{}, [](const float *p) { return rounded(capped<u8>(load(p))); }, 255, 0);
    test(
        float{}, s8{}, [](const float *p) { return rounded(capped<s8, Nan::Most>(load(p))); }, 127, 127);
    test(
        float{}, u16{}, [](const float *p) { return rounded(capped<u16, Nan::Most>(load(p))); }, 65535, 65535);
    test(
        float{}, s16{}, [](const float *p) { return rounded(capped<s16>(load(p))); }, 32767, -32768);
    // The largest float below 2^31 is 2147483520; INT32_MAX itself fits only a double.
    test(
        float{}, s32{}, [](const float *p) { return rounded(capped<s32>(load(p))); }, 2147483520, INT32_MIN);
    // One load holds four doubles, so two are needed for eight integers.
    const auto ofDoubles = [](const double *p) { return rounded(capped<s32>(load(p)), capped<s32>(load(p + 4))); };
    test(double{}, s32{}, ofDoubles, INT32_MAX, INT32_MIN);
}
