/*
 * Checks the scaling between bytes and the wider integers or a given range of floats. Each test
 * states a scalar formula for one element and lets checkElements compare it with the library over
 * the layouts and a sweep of shapes. The formulas follow the order of rounding exactly, so they
 * differ between layouts and accuracy hints. The last tests cover special values, the caller's
 * floating-point state and the order of the argument checks.
 */
#include <axoi/datamove.h>

#include <array>
#include <cmath>

#include "core/control.h"
#include "datamove/conversion.h"

using namespace test;

// Calls whatever is named test at the place of use, so each test below defines a local lambda of
// that name first.
#define CHECK(types, layout, ...) test(layout, axoiScale_##types##_##layout##R);

TEST(Scale, spreadsBytesOverTheWholeRange)
{
    const auto test = []<class D>(Layout layout, Function<u8, D> function) {
        // The range divides by 255 without remainder: 65535 / 255 = 257 for 16 bits, so 255 lands
        // exactly on most. 64 bits keep the length of the s32 range from overflowing.
        constexpr s64 least = std::numeric_limits<D>::min(), most = std::numeric_limits<D>::max();
        sweep([&](Shape shape) {
            checkElements(layout, shape, function, randomValue<u8>,
                          [=](u8 x) { return least + (most - least) / 255 * x; });
        });
    };
    EACH_LAYOUT(CHECK, 8u16u, );
    EACH_LAYOUT(CHECK, 8u16s, );
    EACH_LAYOUT(CHECK, 8u32s, );
}

TEST(Scale, narrowsToBytes)
{
    const auto test = []<class S>(Layout layout, Function<S, u8, AccuracyHint> function) {
        constexpr s64 least = std::numeric_limits<S>::min(), step = (std::numeric_limits<S>::max() - least) / 255;
        // Every other value lies next to the middle between two results.
        const auto value = [] {
            const s64 middle = least + s64(randomBits() % 255) * step + step / 2;
            // With a step of 257, step / 2 is 128, and the offsets -1 to 2 give remainders 127 to
            // 130, on both sides of the true middle at 128.5.
            return randomBits() % 2 ? randomValue<S>() : S(middle + s64(randomBits() % 4) - 1);
        };
        // The step is odd for these types, so no value lies exactly in the middle and lround never
        // has a tie to break.
        const auto nearest = [](S x) { return std::lround(double(x - least) / double(step)); };
        // The fast result is one too high just below the middle, but only in the lower half. For
        // u16, 128 gives 1 instead of 0, whereas 33024 = 128 * 257 + 128 gives 128 either way.
        const auto fast = [&](S x) { return nearest(x) + ((x - least) % step == step / 2 && x - least < 128 * step); };
        sweep([&](Shape shape) { checkElements(layout, shape, function, value, nearest, AccuracyHintHigh); });
        sweep([&](Shape shape) { checkElements(layout, shape, function, value, fast, AccuracyHintFast); });
        sweep([&](Shape shape) { checkElements(layout, shape, function, value, fast, 3); });
    };
    EACH_LAYOUT(CHECK, 16u8u, );
    EACH_LAYOUT(CHECK, 16s8u, );
    EACH_LAYOUT(CHECK, 32s8u, );
}

// The alpha layout computes in its own way.
TEST(Scale, takesBytesToARangeOfFloats)
{
    // The ranges stress rounding: beside -1e30 the 0.3 vanishes from the length, and from 16777216
    // on neighbouring floats lie 2 apart.
    for (const auto &[least, most] :
         {std::pair{0.0f, 1.0f}, {-1.0f, 1.0f}, {-1e30f, 0.3f}, {16777216.0f, 16777220.0f}}) {
        const float step = (most - least) / 255;
        const auto test = [&, least = least, most = most](Layout layout, Function<u8, float, float, float> function) {
            // std::fma rounds once, the other form rounds the product and then the sum. The two
            // can differ in the last bit.
            const auto expected = [&](u8 x) { return layout.hasAlpha() ? std::fma(x, step, least) : x * step + least; };
            sweep([&](Shape shape) { checkElements(layout, shape, function, randomValue<u8>, expected, least, most); });
        };
        EACH_LAYOUT(CHECK, 8u32f, );
    }
}

TEST(Scale, takesARangeOfFloatsToBytes)
{
    const auto byte = [](float x) { return u8(std::clamp(std::nearbyint(x), 0.0f, 255.0f)); };
    for (const auto &[least, most] : {std::pair{0.0f, 255.0f}, {-1.0f, 1.0f}, {-3e38f, 3e38f}}) {
        const auto test = [&, least = least, most = most](Layout layout, Function<float, u8, float, float> function) {
            // For -1 to 1 both are 127.5, so 0 goes to 127.5 and, rounded to even, to 128. The
            // length of the last range overflows to infinity, which makes the factor 0 and takes
            // finite values to 0.
            const float factor = 255 / (most - least), offset = -(factor * least);
            const auto expected = [&](float x) {
                // The alpha layout limits x to the range before it multiplies and rounds twice;
                // the others round once and limit only the result.
                return byte(layout.hasAlpha() ? std::clamp(x, least, most) * factor + offset
                                              : std::fma(x, factor, offset));
            };
            sweep([&](Shape shape) {
                checkElements(layout, shape, function, randomValue<float>, expected, least, most);
            });
        };
        EACH_LAYOUT(CHECK, 32f8u, );
    }
}

TEST(Scale, roundsAndTreatsNanByLayout)
{
    const float src[] = {1.9f, NAN, INFINITY, -INFINITY};
    const auto bytes = [&](auto function, float least, float most) {
        // The 77 shows whether the fourth channel is written: AC4 must leave it alone.
        std::array<u8, 4> dst{0, 0, 0, 77};
        const FloatControl state(RoundingBits | InvalidMask | OverflowMask | FlagBits, RoundTruncate);
        EXPECT_EQ(call(function, src, 16, dst.data(), 4, {1, 1}, least, most), StatusOk);
        // The call must leave no exception flag set, although the source holds NaN and infinities.
        EXPECT_EQ(_mm_getcsr() & FlagBits, 0);
        return std::vector<int>(dst.begin(), dst.end());
    };
    // C4 follows the caller's truncation, so 1.9 gives 1, and takes NaN to 0. AC4 rounds to
    // nearest, so 1.9 gives 2, and takes NaN to 255.
    EXPECT_EQ(bytes(axoiScale_32f8u_C4R, 0, 255), (std::vector{1, 0, 255, 0}));
    EXPECT_EQ(bytes(axoiScale_32f8u_AC4R, 0, 255), (std::vector{2, 255, 255, 77}));
    EXPECT_EQ(bytes(axoiScale_32f8u_C4R, NAN, 255), (std::vector{0, 0, 0, 0}));
    EXPECT_EQ(bytes(axoiScale_32f8u_AC4R, 0, NAN), (std::vector{0, 0, 0, 77}));
    // The factor of a very short range is infinite, and the length of a very long one is truncated.
    EXPECT_EQ(bytes(axoiScale_32f8u_C4R, -1e-38f, 1e-38f), (std::vector{255, 0, 255, 0}));
    EXPECT_EQ(bytes(axoiScale_32f8u_AC4R, -1e-38f, 1e-38f), (std::vector{255, 255, 255, 77}));
    // The truncated length is the largest float, about 3.4e38, so the factor is about 7.5e-37. 1.9
    // lies 3e38 above the lower end, which gives 224.8 and then 225.
    EXPECT_EQ(bytes(axoiScale_32f8u_AC4R, -3e38f, 3e38f), (std::vector{225, 255, 255, 77}));
}

// Two faults at once show which one counts.
TEST(Scale, checksItsArgumentsInOrder)
{
    const u8 src[4] = {};
    float dst[4];
    // An empty range is answered even before null pointers. A limit of NaN, as in the fourth call,
    // doesn't count as empty.
    EXPECT_EQ(axoiScale_8u32f_C1R(nullptr, 0, dst, 0, {0, 0}, 1, 1), StatusEmptyValueRange);
    EXPECT_EQ(axoiScale_8u32f_AC4R(nullptr, 0, dst, 0, {0, 0}, 1, 2), StatusNullPointer);
    EXPECT_EQ(axoiScale_32f8u_C3R(dst, 0, nullptr, 0, {0, 0}, 2, 1), StatusEmptyValueRange);
    EXPECT_EQ(axoiScale_32f8u_AC4R(dst, 0, nullptr, 0, {0, 0}, 1, NAN), StatusNullPointer);
    // The size is checked before the steps, which are 0 here as well.
    EXPECT_EQ(axoiScale_8u16u_C3R(src, 0, (u16 *)dst, 0, {1, 0}), StatusBadSize);
    EXPECT_EQ(axoiScale_16u8u_AC4R((const u16 *)src, 2, (u8 *)dst, 0, {1, 1}, 2), StatusBadStep);
}
