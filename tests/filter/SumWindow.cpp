/*
 * Checks window sums, box means and one-dimensional row and column sums against sums added up
 * directly from the pixels. The two-dimensional checks share one path: forCases draws a case,
 * eachWindow gathers the values under the mask for the expected image, and run asks for the buffer
 * size before it calls the filter. Integer sums must match exactly, while float results get an
 * error bound. Further tests fix the rounding of large sums, the sign of zero, and which of
 * several bad arguments is reported first.
 */
#include <axoi/filter.h>

#include <cmath>

#include "core/control.h"
#include "support/bordered.h"
#include "support/forms.h"
#include "support/junk.h"

using namespace test;

namespace {

// The sums and the box means have this same signature, so run and checkFloats serve both.
template <class T, class D>
using Filter = Status (*)(const T *, s32, D *, s32, ImageSize, ImageSize, BorderMode, const T *, u8 *);

// The order of the tests matters: one byte is settled by size alone, and whatever is neither u16
// nor floating falls through to 16s.
template <class T>
constexpr ElementType typeOf = sizeof(T) == 1                ? ElementType8u
                               : std::is_same_v<T, u16>      ? ElementType16u
                               : std::is_floating_point_v<T> ? ElementType32f
                                                             : ElementType16s;

/// Calls each(x, y, c, the window's values) for every result.
template <class T>
void eachWindow(const BorderedImage<T> &src, ImageSize mask, int channels, auto each)
{
    // One vector serves all the windows and is overwritten for the next result, so the callback
    // must use its values at once.
    std::vector<T> values(std::size_t(mask.width) * mask.height);
    for (int y = 0; y < src.size.height; ++y)
        for (int x = 0; x < src.size.width; ++x)
            for (int c = 0; c < channels; ++c) {
                // The window starts (width - 1) / 2 to the left, which puts the spare pixel of an
                // even mask on the right: a width of 4 covers x - 1 to x + 2. Rows follow the same
                // rule.
                auto value = values.begin();
                for (int j = 0; j < mask.height; ++j)
                    for (int i = 0; i < mask.width; ++i)
                        *value++ = src(x + i - (mask.width - 1) / 2, y + j - (mask.height - 1) / 2, c);
                each(x, y, c, values);
            }
}

/// Runs a filter in a buffer of the size that it asks for.
template <class T, class D>
void run(Filter<T, D> filter, const BorderedImage<T> &src, D *dst, s32 dstStep, ImageSize mask, int channels)
{
    s32 bytes;
    ASSERT_EQ(axoiSumWindowGetBufferSize(src.size, mask, typeOf<T>, channels, &bytes), StatusOk);
    const Image<u8> buffer(Shape{{bytes, 1}, 0, randomBits() % 2 != 0});
    ASSERT_EQ(
        call(filter, src.first(), src.image.step, dst, dstStep, src.size, mask, src.border, src.constant, buffer.first),
        StatusOk);
}

struct Case {
    ImageSize size, mask;
    BorderMode border;
};
void forCases(auto test)
{
    // A fatal assertion leaves only the function that it stands in, so the loop itself has to ask
    // whether one has failed.
    for (int i = 0; i < 120 && !testing::Test::HasFatalFailure(); ++i)
        test(Case{{randomUpTo(i % 3 ? 50 : 5), randomUpTo(i % 4 ? 30 : 5)},
                  {randomUpTo(i % 5 ? 7 : 40), randomUpTo(i % 7 ? 7 : 40)},
                  i % 9 ? randomBorder() : BorderAllInMemory});
    // The random cases stay within 50 pixels and masks of 40. These two add a long row, and a mask
    // 300 times as wide as its image.
    test(Case{{2500, 7}, {5, 3}, BorderMirror});
    test(Case{{5, 3}, {1500, 2}, BorderReplicate});
}

template <Layout L, class T, class D>
void checkIntegers(Filter<T, D> filter)
{
    forCases([&](Case c) {
        const BorderedImage<T> src(Shape{c.size, 3, true}, L.stored, c.mask, c.border);
        Image<D> dst(Shape{c.size, 5, true}, L.stored);
        // Starting from a copy of the destination keeps its old content in channels that are
        // stored but not used, so the comparison also shows that the filter leaves them alone.
        auto expected = dst;
        eachWindow(src, c.mask, L.used, [&](int x, int y, int channel, const auto &values) {
            s64 sum = 0;
            for (T v : values) sum += v;
            // The sum is exact in 64 bits and converted once, so a float result must carry a
            // single rounding.
            expected.set(x, y, channel, D(sum));
        });
        run(filter, src, dst.first, dst.step, c.mask, L.stored);
        ASSERT_TRUE(same(dst, expected)) << "mask " << c.mask.width << "x" << c.mask.height << ", border " << c.border;
    });
}

/// Floats come near the exact sum, whatever lies beside their window, and means are the same in place.
template <Layout L>
void checkFloats(Filter<float, float> filter, bool mean)
{
    forCases([&](Case c) {
        BorderedImage<float> src(Shape{c.size, 3, true}, L.stored, c.mask, c.border);
        // Three rounds in four plant one extreme value in the first channel: infinity for 0, NaN
        // for 1, 1e30 for 2. A running sum that added it and subtracted it again would stay spoilt
        // in windows that no longer contain it.
        if (const u64 kind = randomBits() % 4; kind < 3)
            src.set(randomUpTo(c.size.width) - 1, randomUpTo(c.size.height) - 1, 0,
                    kind ? kind < 2 ? NAN : 1e30f : INFINITY);
        Image<float> dst(Shape{c.size, 5, true}, L.stored);
        auto expected = dst;
        ASSERT_FALSE(raises([&] { run(filter, src, dst.first, dst.step, c.mask, L.stored); }));
        const double area = mean ? double(c.mask.width) * c.mask.height : 1;
        eachWindow(src, c.mask, L.used, [&](int x, int y, int channel, const auto &values) {
            double sum = 0, most = 0;
            for (float v : values) sum += v, most += std::abs(v);
            // The bound grows with the mask's sides and the magnitudes inside the window: a 3x3
            // mask allows 10 * 2^-24 of their sum. A 1e30 outside the window adds nothing to the
            // bound, so its traces count as an error.
            const double actual = dst(x, y, channel),
                         error = (c.mask.width + c.mask.height + 4) * 0x1p-24 * most / area;
            // A window with a NaN must give NaN, and one with an infinity exactly that infinity,
            // for means as well.
            const bool near = std::isfinite(sum) ? std::abs(actual - sum / area) <= error
                              : std::isnan(sum)  ? std::isnan(actual)
                                                 : actual == sum;
            // A result within the bound is taken over as the expected one, so that the image
            // comparison fails only on pixels out of bounds or wrongly touched.
            expected.set(x, y, channel, near ? float(actual) : float(sum / area));
        });
        ASSERT_TRUE(same(dst, expected)) << "mask " << c.mask.width << "x" << c.mask.height << ", border " << c.border;
        if (!mean) return;
        BorderedImage<float> changed = src;
        run(filter, changed, changed.first(), changed.image.step, c.mask, L.stored);
        // In place, the results must equal the separate run exactly, not just within the bound.
        // Pixels where that run gave NaN are passed over, because NaN equals nothing.
        for (int y = 0; y < c.size.height; ++y)
            for (int x = 0; x < c.size.width; ++x)
                for (int channel = 0; channel < L.used; ++channel)
                    ASSERT_FALSE(changed(x, y, channel) != dst(x, y, channel) && !std::isnan(dst(x, y, channel)))
                        << "in place, mask " << c.mask.width << "x" << c.mask.height;
    });
}

/// A row's sums, or with `down` a column's.
template <int C, class T>
void checkLine(Status (*filter)(const T *, s32, float *, s32, ImageSize, s32, s32), bool down)
{
    for (int i = 0; i < 200; ++i) {
        const ImageSize size{i % 50 ? randomUpTo(60) : 5000, randomUpTo(9)};
        const s32 length = randomUpTo(i % 5 ? 9 : 70), anchor = randomUpTo(length) - 1;
        // The source is longer by length - 1 in the direction of the sum, so that the last window
        // still ends inside it: 60 results of length 5 need 64 pixels.
        const ImageSize all{size.width + (down ? 0 : length - 1), size.height + (down ? length - 1 : 0)};
        const Image<T> src(Shape{all, i % 3, true}, C);
        Image<float> dst(Shape{size, i % 2, true}, C);
        const auto expected = dst.with([&](int x, int y, int c) {
            s64 sum = 0;
            for (int k = 0; k < length; ++k) sum += down ? src(x, y + k, c) : src(x + k, y, c);
            return sum;
        });
        // The filter gets the address of the first anchor pixel. Moving it in by the anchor makes
        // the window of result x start at source pixel x, whatever the anchor, so the expected
        // sums need not know it.
        const T *first = Rows{src.first, src.step}(down ? anchor : 0) + (down ? 0 : anchor * C);
        ASSERT_EQ(call(filter, first, src.step, dst.first, dst.step, size, length, anchor), StatusOk);
        ASSERT_TRUE(same(dst, expected)) << "length " << length;
    }
}

} // namespace

TEST(SumWindow, isExactForIntegers)
{
// The layout's name is used twice, as template argument and as part of the function's name.
#define CHECK(types, layout, ...) checkIntegers<layout>(axoiSumWindow_##types##_##layout##R);
    EACH_LAYOUT(CHECK, 8u32s, );
    EACH_LAYOUT(CHECK, 16u32f, );
    EACH_LAYOUT(CHECK, 16s32f, );
#undef CHECK
}

TEST(SumWindow, ofFloatsKeepsToItsWindow)
{
#define CHECK(type, layout, ...)                               \
    checkFloats<layout>(axoiSumWindow_32f_##layout##R, false); \
    checkFloats<layout>(axoiFilterBoxBorder_32f_##layout##R, true);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

// Sums beyond 2^24, and beyond 2^31, in one pixel with a large mask.
TEST(SumWindow, roundsLargeSumsOnce)
{
    const ImageSize one{1, 1}, mask{3001, 2999};
    const auto sum = [&](auto filter, auto value, auto result) {
        s32 bytes;
        EXPECT_EQ(axoiSumWindowGetBufferSize(one, mask, typeOf<decltype(value)>, 1, &bytes), StatusOk);
        std::vector<u8> buffer(std::size_t(bytes) + 0);
        // With one pixel and a replicated border, each of the 3001 * 2999 = 8999999 values in the
        // window is the same, so the exact sum is a plain product.
        EXPECT_EQ(filter(&value, 4, &result, 4, one, mask, BorderReplicate, nullptr, buffer.data()), StatusOk);
        return result;
    };
    const double area = 3001. * 2999;
    EXPECT_EQ(sum(axoiSumWindow_8u32s_C1R, u8{200}, s32{}), s32(area * 200));
    // 8999999 * 255 = 2294999745 does not fit into 31 bits and is clamped to the largest s32,
    // whereas the 1799999800 of the line before still fits.
    EXPECT_EQ(sum(axoiSumWindow_8u32s_C1R, u8{255}, s32{}), 2147483647);
    // Such a sum needs far more than the 24 bits of a float. Equality with the product converted
    // once shows that no partial sum was rounded on the way.
    EXPECT_EQ(sum(axoiSumWindow_16u32f_C1R, u16{65535}, float{}), float(area * 65535));
    EXPECT_EQ(sum(axoiSumWindow_16s32f_C1R, s16{-32768}, float{}), float(area * -32768));
}

TEST(SumWindow, checksInTheOrderOfEachForm)
{
    u8 x[4] = {};
    float f[4] = {};
    s32 to[4];
    const auto status = [&](auto filter, auto *src, auto *dst, s32 step, ImageSize size, int mask, BorderMode border) {
        return filter(src, step, dst, step, size, {mask, 1}, border, nullptr, x);
    };
    const u8 *none = nullptr;
    // Calls carry several bad arguments at once, and the status tells which is tested first. With
    // the same arguments, the one-channel form reports the null pointer and the three-channel form
    // the border.
    EXPECT_EQ(status(axoiSumWindow_8u32s_C1R, none, to, 0, {0, 1}, 0, 2), StatusNullPointer);
    EXPECT_EQ(status(axoiSumWindow_8u32s_C3R, none, to, 0, {0, 1}, 0, 2), StatusBadBorder);
    EXPECT_EQ(status(axoiSumWindow_32f_C1R, f, f + 1, 0, {0, 1}, 0, 2), StatusBadStep);
    // The mean looks at the size before the mask and the border, and the next line shows the mask
    // coming before the border.
    EXPECT_EQ(status(axoiFilterBoxBorder_32f_C1R, f, f + 1, 4, {0, 1}, 0, 2), StatusBadSize);
    EXPECT_EQ(status(axoiFilterBoxBorder_32f_C4R, f, f + 1, 4, {1, 1}, 0, 1), StatusBadMask);
    // The constant border needs a constant, and the helper passes null for it.
    EXPECT_EQ(status(axoiSumWindow_32f_C3R, f, f + 1, 4, {1, 1}, 1, BorderConstant), StatusNullPointer);
    EXPECT_EQ(status(axoiSumWindow_32f_C3R, f, f + 1, 4, {1, 1}, 1 << 30, BorderMirror), StatusSizeOverflow);
}

TEST(SumWindowRow, addsUpNeighbours)
{
#define CHECK(types, C) checkLine<C>(axoiSumWindowRow_##types##32f_C##C##R, false)
    CHECK(8u, 1), CHECK(8u, 3), CHECK(8u, 4);
    CHECK(16u, 1), CHECK(16u, 3), CHECK(16u, 4);
    CHECK(16s, 1), CHECK(16s, 3), CHECK(16s, 4);
#undef CHECK
}

TEST(SumWindowColumn, addsUpNeighbours)
{
#define CHECK(types, C) checkLine<C>(axoiSumWindowColumn_##types##32f_C##C##R, true)
    CHECK(8u, 1), CHECK(8u, 3), CHECK(8u, 4);
    CHECK(16u, 1), CHECK(16u, 3), CHECK(16u, 4);
    CHECK(16s, 1), CHECK(16s, 3), CHECK(16s, 4);
#undef CHECK
}

// A sum of 25 bits loses one, wherever it lies.
TEST(SumWindowColumn, roundsAsItsCallerDoes)
{
    const ImageSize size{12, 1};
    const s32 length = 301;
    Image<u16> src(ImageSize{size.width, length});
    src.fill([](int, int, int) { return 65535; });
    Image<float> dst(size);
    // The exact sum is 301 * 65535 = 19726035. Floats between 2^24 and 2^25 lie 2 apart, so this
    // odd number falls between the two expected neighbours and the rounding mode decides.
    for (const auto &[mode, sum] : {std::pair{RoundUp, 19726036}, {RoundDown, 19726034}})
        for (int width : {3, 12}) {
            const FloatControl control(RoundingBits, mode);
            ASSERT_EQ(
                call(axoiSumWindowColumn_16u32f_C1R, src.first, src.step, dst.first, dst.step, {width, 1}, length, 0),
                StatusOk);
            for (int x = 0; x < width; ++x) EXPECT_EQ(s32(dst(x, 0)), sum);
        }
}

// What leaves a window is subtracted, and x - x is -0 there.
TEST(SumWindow, hasNoNegativeZerosWhereItsCallerRoundsDown)
{
    const FloatControl control(RoundingBits, RoundDown);
    for (const ImageSize size : {ImageSize{3, 2}, {12, 2}})
        for (const s32 length : {2, 40000}) { // whose sums are whole numbers, and doubles
            Image<s16> src(ImageSize{size.width, length + 1});
            // Rows alternate between -5 and 5, so a window of even length sums to 0. The extra row
            // gives the second result a window that drops one -5 and takes in another.
            src.fill([](int, int y, int) { return y % 2 ? 5 : -5; });
            Image<float> dst(size);
            const auto expected = dst.with([](int, int, int) { return 0; });
            ASSERT_EQ(axoiSumWindowColumn_16s32f_C1R(src.first, src.step, dst.first, dst.step, size, length, 0),
                      StatusOk);
            EXPECT_TRUE(same(dst, expected)) << "a column of " << length;
        }
}

// An empty region is no fault, but where the size is tested.
TEST(SumWindowRow, checksInTheOrderOfEachForm)
{
    u16 x[4] = {};
    float to[4];
    const auto s = (const s16 *)x;
    const auto status = [&](auto filter, auto *src, ImageSize size, s32 length, s32 anchor, s32 step = 8) {
        return filter(src, step, to, step, size, length, anchor);
    };
    // For 16s an empty region succeeds, but only once length and anchor are valid: a length of 0
    // and an anchor equal to the length are still refused.
    EXPECT_EQ(status(axoiSumWindowRow_16s32f_C1R, s, {0, 1}, 1, 0), StatusOk);
    EXPECT_EQ(status(axoiSumWindowRow_16s32f_C1R, s, {0, 1}, 0, 0), StatusBadMask);
    EXPECT_EQ(status(axoiSumWindowRow_16s32f_C1R, s, {0, 1}, 2, 2), StatusBadAnchor);
    // The 16u row form tests the size before the length, so the same empty region is an error
    // here.
    EXPECT_EQ(status(axoiSumWindowRow_16u32f_C1R, x, {0, 1}, 0, 0), StatusBadSize);
    EXPECT_EQ(status(axoiSumWindowRow_16u32f_C3R, x, {1, 1}, 1, 0, 0), StatusBadStep);
    // With identical arguments the three-channel column form reports the size and the four-channel
    // form the null pointer.
    EXPECT_EQ(status(axoiSumWindowColumn_16u32f_C3R, (const u16 *)nullptr, {0, 1}, 0, 0), StatusBadSize);
    EXPECT_EQ(status(axoiSumWindowColumn_16u32f_C4R, (const u16 *)nullptr, {0, 1}, 0, 0), StatusNullPointer);
    EXPECT_EQ(status(axoiSumWindowColumn_16s32f_C1R, s, {1, 0}, 3, -1), StatusBadAnchor);
}
