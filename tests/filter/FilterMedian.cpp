/*
 * Tests the median filters: with borders, on windows wholly in memory, over crosses, with a
 * weighted centre, and for whole colours. The expected pixels come from direct searches or sorts
 * of each window, mostly through medianOf, and are laid over the destination's old contents, so
 * stray writes show up as well. The check templates hold the loops over masks and sizes, and the
 * macros or lambdas around them even out the differing argument lists. For the bordered filters
 * the buffer size is queried first with the same size and mask. Remaining tests fix buffer sizes,
 * the order of refusals and what happens to NaN.
 */
#include <axoi/filter.h>

#include <algorithm>
#include <cmath>

#include "support/bordered.h"
#include "support/forms.h"
#include "support/junk.h"

using namespace test;

namespace {

// Meant for u8, u16, s16 and float only: another type of two or more bytes would pass for 16s, and
// double for 32f.
template <class T>
constexpr ElementType typeOf = sizeof(T) == 1                ? ElementType8u
                               : std::is_same_v<T, u16>      ? ElementType16u
                               : std::is_floating_point_v<T> ? ElementType32f
                                                             : ElementType16s;

// Takes the value at index n / 2 in sorted order, which is the true middle only for an odd count:
// index 4 of 9. The callback gets positions from the window's upper left corner, so the caller
// decides on anchor and border.
template <class T, class At>
T medianOf(ImageSize mask, At at)
{
    std::vector<T> values;
    for (int v = 0; v < mask.height; ++v)
        for (int u = 0; u < mask.width; ++u) values.push_back(at(u, v));
    // This puts only the middle element in its place, which is cheaper than sorting windows of
    // thousands of values.
    std::nth_element(values.begin(), values.begin() + long(values.size() / 2), values.end());
    return values[values.size() / 2];
}

/// Values with neighbours of their kind, so that windows hold equal ones, too.
template <class T>
T someValue()
{
    const u64 bits = randomBits();
    // Two draws in three fall between 100 and 129; the rest are spread by randomValue.
    return bits % 3 ? T(100 + bits / 3 % 30) : randomValue<T>();
}

template <Layout L, class T, class F>
void checkBordered(F filter)
{
    // The 17 masks come up five times each in 85 rounds. As 17 shares no factor with 2, 3 or 4,
    // each mask meets different sizes, and both ways of placing the result where there is one
    // channel.
    const ImageSize masks[] = {{1, 1}, {1, 3},   {3, 1}, {1, 5},  {5, 1},  {3, 3},   {5, 5},   {7, 7},  {9, 9},
                               {3, 5}, {11, 11}, {1, 9}, {15, 1}, {17, 3}, {31, 33}, {13, 13}, {15, 15}};
    for (int i = 0; i < 85 && !testing::Test::HasFatalFailure(); ++i) {
        const ImageSize mask = masks[i % 17], size{randomUpTo(i % 4 ? 40 : 3), randomUpTo(i % 3 ? 20 : 3)};
        const bool inPlace = L.stored == 1 && i % 2;
        BorderMode border = randomBits() % 2 ? BorderReplicate : BorderConstant;
        // In place the source is the destination itself, which has no prepared surroundings, so no
        // side may be declared to be in memory.
        if (!inPlace) border |= BorderMode(randomBits() & BorderAllInMemory);
        BorderedImage<T> src(Shape{size, 3, true}, L.stored, mask, border);
        src.image.fill([](int, int, int) { return someValue<T>(); });
        Image<T> dst(Shape{size, 1, true}, L.stored);
        // The filter will read its source from here, so the pixels inside the border are copied
        // over first.
        if (inPlace) dst.fill([&](int x, int y, int c) { return src(x, y, c); });
        const auto expected = dst.with(
            [&](int x, int y, int c) {
                // The masks are odd, so half the width, rounded down, is the centre: width 5
                // covers x - 2 to x + 2.
                return medianOf<T>(
                    mask, [&](int u, int v) { return src(x + u - mask.width / 2, y + v - mask.height / 2, c); });
            },
            L.used);
        s32 bytes;
        ASSERT_EQ(axoiFilterMedianBorderGetBufferSize(size, mask, typeOf<T>, L.stored, &bytes), StatusOk);
        // Even when the query answers 0, one byte is set aside, so there is a real buffer to point
        // at.
        const Image<u8> buffer(Shape{{std::max(bytes, 1), 1}, 0, randomBits() % 2 != 0});
        ASSERT_EQ(filter(inPlace ? dst.first : src.first(), inPlace ? dst.step : src.image.step, dst, size, mask,
                         border, src.constant, buffer.first),
                  StatusOk);
        ASSERT_TRUE(same(dst, expected)) << "mask " << mask.width << "x" << mask.height << ", border " << border;
    }
}

// Filters for one channel take the border constant by value, so the pointer is followed whatever
// the border mode; it has to point at a value even when replicating.
#define CHECK_ONE(T, type)                                                                                        \
    checkBordered<C1, T>(                                                                                         \
        [](const T *s, s32 step, auto &d, ImageSize size, ImageSize mask, BorderMode b, T *value, u8 *p) {        \
            return call(axoiFilterMedianBorder_##type##_C1R, s, step, d.first, d.step, size, mask, b, *value, p); \
        });
// With several channels the constant is handed on as a pointer.
#define CHECK_MANY(T, type, L)                                                                                      \
    checkBordered<L, T>(                                                                                            \
        [](const T *s, s32 step, auto &d, ImageSize size, ImageSize mask, BorderMode b, T *value, u8 *p) {          \
            return call(axoiFilterMedianBorder_##type##_##L##R, s, step, d.first, d.step, size, mask, b, value, p); \
        });
#define CHECK_ALL(T, type) CHECK_ONE(T, type) CHECK_MANY(T, type, C3) CHECK_MANY(T, type, C4) CHECK_MANY(T, type, AC4)

TEST(FilterMedianBorder, givesTheMedianOfEveryWindow)
{
    CHECK_ALL(u8, 8u);
    CHECK_ALL(u16, 16u);
    CHECK_ALL(s16, 16s);
    // Floats are tested here with one channel only.
    CHECK_ONE(float, 32f);
}

TEST(FilterMedianBorder, takesMasksOfAnySize)
{
    // The first argument serves just to tell the lambda its type T.
    const auto check = []<class T>(T, ImageSize size, ImageSize mask, auto filter) {
        Image<T> src(size), dst(size);
        src.fill([](int, int, int) { return someValue<T>(); });
        s32 bytes;
        ASSERT_EQ(axoiFilterMedianBorderGetBufferSize(size, mask, typeOf<T>, 1, &bytes), StatusOk);
        const Image<u8> buffer(Shape{{bytes, 1}, 0, true});
        const auto expected = dst.with([&](int x, int y, int) {
            return medianOf<T>(mask, [&](int u, int v) {
                // Limiting the coordinates to the image is what a replicated border means; masks
                // here may reach far beyond both sides at once.
                return src(std::clamp(x + u - mask.width / 2, 0, size.width - 1),
                           std::clamp(y + v - mask.height / 2, 0, size.height - 1));
            });
        });
        ASSERT_EQ(
            call(filter, src.first, src.step, dst.first, dst.step, size, mask, BorderReplicate, T(0), buffer.first),
            StatusOk);
        ASSERT_TRUE(same(dst, expected)) << mask.width << "x" << mask.height;
    };
    // The largest window has 261 * 257 = 67077 samples, more than 16 bits can count if many of
    // them are equal.
    for (ImageSize mask : {ImageSize{101, 51}, {255, 3}, {3, 301}, {261, 257}}) {
        check(u8{}, {50, 7}, mask, axoiFilterMedianBorder_8u_C1R);
        check(s16{}, {9, 5}, mask, axoiFilterMedianBorder_16s_C1R);
        check(float{}, {9, 5}, mask, axoiFilterMedianBorder_32f_C1R);
    }
    // These two images are larger than their masks, so most windows slide over real pixels.
    check(u8{}, {600, 40}, {21, 9}, axoiFilterMedianBorder_8u_C1R);
    check(u16{}, {300, 200}, {13, 11}, axoiFilterMedianBorder_16u_C1R);
}

TEST(FilterMedianBorder, orientsItselfByBitsWhereFloatsAreNone)
{
    const ImageSize size{30, 6}, mask{3, 7};
    Image<float> src(size), dst(size);
    // Places are drawn at random and may repeat; NaN and negative zero take turns.
    for (int i = 0; i < 30; ++i) src.set(int(randomBits() % 30), int(randomBits() % 6), 0, i % 2 ? NAN : -0.f);
    s32 bytes;
    ASSERT_EQ(axoiFilterMedianBorderGetBufferSize(size, mask, ElementType32f, 1, &bytes), StatusOk);
    const Image<u8> buffer(ImageSize{bytes, 1});
    ASSERT_EQ(axoiFilterMedianBorder_32f_C1R(src.first, src.step, dst.first, dst.step, size, mask, BorderReplicate, 0,
                                             buffer.first),
              StatusOk);
    // Maps the bits of a float to an integer that sorts the same way. Negative floats grow in
    // magnitude as their bits grow, so their lower 31 bits are flipped: -0 becomes -1, just below
    // +0 at 0. A positive NaN lands above infinity.
    const auto key = [](s32 bits) { return bits < 0 ? bits ^ 0x7FFFFFFF : bits; };
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) {
            const s32 expected = medianOf<s32>(mask, [&](int u, int v) {
                // Offsets 1 and 3 are half of the 3x7 mask.
                const float value =
                    src(std::clamp(x + u - 1, 0, size.width - 1), std::clamp(y + v - 3, 0, size.height - 1));
                s32 bits;
                std::memcpy(&bits, &value, 4);
                return key(bits);
            });
            const float result = dst(x, y);
            s32 bits;
            std::memcpy(&bits, &result, 4);
            // Keys are compared rather than floats, because NaN is unequal to itself and -0 equals
            // +0.
            ASSERT_EQ(key(bits), expected) << x << ", " << y;
        }
}

TEST(FilterMedianBorder, raisesNothingOverUnusedMemory)
{
    for (int side : {3, 5, 7})
        for (ImageSize size : {ImageSize{1, 1}, {9, 2}, {131, 3}}) {
            Image<float> src(size), dst(size);
            // Small whole numbers raise no floating-point exception when compared, so one could
            // only stem from memory that holds no pixels.
            src.fill([](int x, int y, int) { return x - y; });
            s32 bytes;
            ASSERT_EQ(axoiFilterMedianBorderGetBufferSize(size, {side, side}, ElementType32f, 1, &bytes), StatusOk);
            const Image<u8> buffer(ImageSize{bytes, 1});
            EXPECT_EQ(callQuietly(axoiFilterMedianBorder_32f_C1R, src.first, src.step, dst.first, dst.step, size,
                                  {side, side}, BorderReplicate, 0, buffer.first),
                      StatusOk)
                << side << ", " << size.width;
        }
}

TEST(FilterMedianBorderGetBufferSize, givesWhatCallersKnow)
{
    // The types appear as plain numbers, and the sizes are exact: a caller may have stored them,
    // so a change in any is a failure.
    const struct {
        ElementType type;
        int channels;
        ImageSize size, mask;
        s32 bytes;
    } cases[] = {
        {1, 1, {64, 64}, {3, 3}, 928},      {1, 1, {100, 100}, {3, 5}, 2784},     {1, 1, {100, 100}, {7, 7}, 31552},
        {1, 1, {100, 100}, {17, 3}, 65088}, {1, 1, {2, 10}, {3, 3}, 256},         {7, 1, {64, 64}, {3, 3}, 1824},
        {5, 1, {64, 64}, {7, 7}, 5152},     {13, 1, {64, 64}, {1, 9}, 10048},     {13, 1, {64, 64}, {9, 9}, 34592},
        {13, 1, {100, 100}, {5, 3}, 8064},  {13, 1, {100, 100}, {25, 25}, 92160}, {1, 3, {64, 64}, {3, 3}, 608},
        {5, 4, {64, 64}, {7, 7}, 5448},     {7, 3, {64, 64}, {3, 5}, 2520}};
    s32 bytes;
    for (const auto &c : cases) {
        EXPECT_EQ(axoiFilterMedianBorderGetBufferSize(c.size, c.mask, c.type, c.channels, &bytes), StatusOk);
        EXPECT_EQ(bytes, c.bytes) << c.type << ", " << c.channels << ", " << c.mask.width << "x" << c.mask.height;
    }
    const auto query = axoiFilterMedianBorderGetBufferSize;
    // The order is pointer, size, mask, channels, type. Type 13 is accepted above with one channel
    // and refused here with three.
    EXPECT_EQ(query({0, 1}, {2, 1}, 9, 2, nullptr), StatusNullPointer);
    EXPECT_EQ(query({0, 1}, {2, 1}, 9, 2, &bytes), StatusBadSize);
    EXPECT_EQ(query({1, 1}, {2, 1}, 9, 2, &bytes), StatusBadMask);
    EXPECT_EQ(query({1, 1}, {1, 1}, 9, 2, &bytes), StatusBadChannelCount);
    EXPECT_EQ(query({1, 1}, {1, 1}, 13, 3, &bytes), StatusBadElementType);
    EXPECT_EQ(query({50000, 50000}, {50001, 3}, 1, 1, &bytes), StatusSizeOverflow);
    // An overflow sets the result to 0, whereas the queries for box, high-pass and Laplace filters
    // leave it alone.
    EXPECT_EQ(bytes, 0);
}

TEST(FilterMedianBorder, refusesInItsOrder)
{
    s16 pixels[16]{}, dst[16];
    u8 buffer[600];
    // The row step is a parameter because 7 is no multiple of a 2-byte sample; that fault is found
    // after the size and before the mask.
    const auto one = [&](s16 *to, ImageSize size, s32 step, ImageSize mask, BorderMode border) {
        return axoiFilterMedianBorder_16s_C1R(pixels, step, to, 8, size, mask, border, 0, buffer);
    };
    EXPECT_EQ(one(nullptr, {0, 1}, 7, {2, 1}, 3), StatusNullPointer);
    EXPECT_EQ(one(dst, {0, 1}, 7, {2, 1}, 3), StatusBadSize);
    EXPECT_EQ(one(dst, {4, 1}, 7, {2, 1}, 3), StatusStepAlignment);
    EXPECT_EQ(one(dst, {4, 1}, 8, {2, 1}, 3), StatusBadMask);
    for (BorderMode border : {3, 0, 0xF3, 0x101}) EXPECT_EQ(one(dst, {4, 1}, 8, {3, 1}, border), StatusBadBorder);
    // The missing constant is reported although the steps of 7 are wrong, too.
    EXPECT_EQ(axoiFilterMedianBorder_16s_C3R(pixels, 7, dst, 7, {1, 1}, {1, 1}, BorderConstant, nullptr, buffer),
              StatusNullPointer);
}

// ---- Without borders ----

template <int C, class T, class F>
void checkInMemory(F filter)
{
    for (ImageSize mask : {ImageSize{1, 1}, {1, 3}, {5, 1}, {3, 1}, {1, 5}, {3, 3}, {5, 5}, {7, 7}, {3, 7}, {13, 9}})
        for (int i = 0; i < 6; ++i) {
            const ImageSize size{randomUpTo(i % 2 ? 5 : 40), randomUpTo(9)};
            // The anchor may be any cell of the mask, from its first to its last.
            const ImagePoint anchor{randomUpTo(mask.width) - 1, randomUpTo(mask.height) - 1};
            Image<T> src(Shape{{size.width + mask.width - 1, size.height + mask.height - 1}, 0, true}, C);
            src.fill([](int, int, int) { return someValue<T>(); });
            Image<T> dst(Shape{size, 1, true}, C);
            // The expected value ignores the anchor, since the source pointer below is moved by
            // just as much. With anchor (2, 0) it starts two pixels in, the filter reaches two
            // back, and the window for x = 0 begins at column 0.
            const auto expected = dst.with([&](int x, int y, int c) {
                return medianOf<T>(mask, [&](int u, int v) { return src(x + u, y + v, c); });
            });
            ASSERT_EQ(filter(Rows{src.first, src.step}(anchor.y) + anchor.x * C, src.step, dst, size, mask, anchor),
                      StatusOk);
            ASSERT_TRUE(same(dst, expected)) << "mask " << mask.width << "x" << mask.height;
        }
}

TEST(FilterMedian, givesTheMedianOfWindowsInMemory)
{
    u8 buffer[20000];
    // The pack carries size, mask and anchor on unchanged. The buffer starts one byte in, so the
    // filter cannot count on its alignment.
    checkInMemory<3, float>([&](auto src, s32 step, auto &d, auto... more) {
        return call(axoiFilterMedian_32f_C3R, src, step, d.first, d.step, more..., buffer + 1);
    });
    checkInMemory<4, float>([&](auto src, s32 step, auto &d, auto... more) {
        return call(axoiFilterMedian_32f_C4R, src, step, d.first, d.step, more..., buffer + 1);
    });
    checkInMemory<1, double>([&](auto src, s32 step, auto &d, auto... more) {
        return call(axoiFilterMedian_64f_C1R, src, step, d.first, d.step, more..., buffer + 1);
    });
}

TEST(FilterMedian, leavesGaps)
{
    // Windows of 5x7 start at the pixel itself with anchor (0, 0), so the source needs 4 more
    // columns and 6 more rows.
    const ImageSize size{20, 10}, mask{5, 7};
    Image<float> src({{size.width + 4, size.height + 6}}, 3);
    // Only the middle channel gets NaN; the other two show that channels do not disturb each
    // other.
    for (int i = 0; i < 40; ++i) src.set(int(randomBits() % 24), int(randomBits() % 16), 1, NAN);
    Image<float> dst(size, 3);
    // Room for one window of 35 floats.
    std::vector<u8> buffer(4 * 35);
    ASSERT_EQ(axoiFilterMedian_32f_C3R(src.first, src.step, dst.first, dst.step, size, mask, {0, 0}, buffer.data()),
              StatusOk);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < 3; ++c) {
                // NaN values keep their places in the window while the numbers are sorted among
                // the places left. The result is what then stands in the centre, not the median of
                // the numbers alone.
                std::vector<float> numbers;
                std::size_t before = 0;
                for (int i = 0; i < 35; ++i) {
                    const float value = src(x + i % 5, y + i / 5, c);
                    // Index 17 is the centre, column 2 of row 3. With no NaN this count is 17, the
                    // ordinary median; with five before the centre it is 12.
                    if (i == 17) before = numbers.size();
                    if (!std::isnan(value)) numbers.push_back(value);
                }
                // A NaN in the centre stays there, so it is the result.
                if (std::isnan(src(x + 2, y + 3, c))) {
                    ASSERT_TRUE(std::isnan(dst(x, y, c)));
                    continue;
                }
                std::sort(numbers.begin(), numbers.end());
                ASSERT_EQ(dst(x, y, c), numbers[before]) << x << ", " << y << ", " << c;
            }
}

TEST(FilterMedian, refusesInItsOrder)
{
    float pixels[40]{}, dst[12];
    u32 bytes;
    const auto run = [&](float *to, ImageSize size, s32 step, ImageSize mask, ImagePoint anchor) {
        return axoiFilterMedian_32f_C3R(pixels, step, to, 48, size, mask, anchor, nullptr);
    };
    // The step is judged twice. A pixel takes 12 bytes, so 12 passes at first, but after mask and
    // anchor it must also cover the mask: three pixels need 36.
    EXPECT_EQ(run(nullptr, {0, 1}, 0, {2, 1}, {5, 0}), StatusNullPointer);
    EXPECT_EQ(run(dst, {0, 1}, 0, {2, 1}, {5, 0}), StatusBadSize);
    EXPECT_EQ(run(dst, {1, 1}, 0, {2, 1}, {5, 0}), StatusBadStep);
    EXPECT_EQ(run(dst, {1, 1}, 12, {2, 1}, {5, 0}), StatusBadMask);
    EXPECT_EQ(run(dst, {1, 1}, 12, {3, 1}, {5, 0}), StatusBadAnchor);
    EXPECT_EQ(run(dst, {1, 1}, 12, {3, 1}, {0, 0}), StatusBadStep);
    // A mask of 7x1 needs the buffer and refuses null, while one of 3x1 works without.
    EXPECT_EQ(run(dst, {1, 1}, 84, {7, 1}, {0, 0}), StatusNullPointer);
    EXPECT_EQ(run(dst, {1, 1}, 36, {3, 1}, {0, 0}), StatusOk);
    EXPECT_EQ(axoiFilterMedianGetBufferSize_32f({1, 1}, {7, 3}, 3, &bytes), StatusOk);
    // The 21 floats of one 7x3 window take 84 bytes.
    EXPECT_EQ(bytes, 84u);
    EXPECT_EQ(axoiFilterMedianGetBufferSize_64f({1, 1}, {5, 5}, 1, &bytes), StatusOk);
    EXPECT_EQ(bytes, 3536u);
    EXPECT_EQ(axoiFilterMedianGetBufferSize_64f({1, 1}, {65535, 65535}, 1, &bytes), StatusSizeOverflow);
    EXPECT_EQ(bytes, 0u);
    EXPECT_EQ(axoiFilterMedianGetBufferSize_64f({1, 1}, {5, 5}, 2, &bytes), StatusBadChannelCount);
}

// ---- Crosses and weights ----

template <Layout L, class T>
void checkCross(Status (*filter)(const T *, s32, T *, s32, ImageSize, MaskShape))
{
    for (int reach : {1, 2})
        for (int i = 0; i < 12; ++i) {
            const ImageSize size{randomUpTo(i % 2 ? 6 : 80), randomUpTo(5)};
            const Image<T> src({{size.width + 2 * reach, size.height + 2 * reach}}, L.stored);
            Image<T> dst(Shape{size, 1, true}, L.stored);
            const auto expected = dst.with(
                [&](int x, int y, int c) {
                    std::vector<T> values;
                    // The centre lies on both arms and is counted once, which gives 5 values for
                    // reach 1 and 9 for reach 2, both odd.
                    for (int k = -reach; k <= reach; ++k) {
                        values.push_back(src(x + reach + k, y + reach, c));
                        if (k) values.push_back(src(x + reach, y + reach + k, c));
                    }
                    std::sort(values.begin(), values.end());
                    return values[values.size() / 2];
                },
                L.used);
            ASSERT_EQ(call(filter, Rows{src.first, src.step}(reach) + reach * L.stored, src.step, dst.first, dst.step,
                           size, reach == 1 ? MaskShape3x3 : MaskShape5x5),
                      StatusOk);
            ASSERT_TRUE(same(dst, expected)) << reach;
        }
}
#define CHECK_CROSS(type)                                                                                   \
    checkCross<C1>(axoiFilterMedianCross_##type##_C1R), checkCross<C3>(axoiFilterMedianCross_##type##_C3R), \
        checkCross<AC4>(axoiFilterMedianCross_##type##_AC4R)

TEST(FilterMedianCross, takesTheNearestNeighbours)
{
    CHECK_CROSS(8u);
    CHECK_CROSS(16u);
    CHECK_CROSS(16s);
    const u8 src[3]{};
    u8 dst;
    // One pixel needs no second row, yet a step of 0 is refused.
    EXPECT_EQ(axoiFilterMedianCross_8u_C1R(src + 1, 0, &dst, 1, {1, 1}, 33), StatusBadStep);
    EXPECT_EQ(axoiFilterMedianCross_8u_C1R(src + 1, 1, &dst, 1, {1, 1}, 35), StatusBadMask);
}

TEST(FilterMedianWeightedCenter3x3, countsTheCentreSeveralTimes)
{
    // From 9 on the centre outnumbers its eight neighbours and is always the result.
    for (int weight : {1, 2, 3, 5, 6, 7, 9, 100}) {
        const ImageSize size{70, 4};
        Image<u8> src(ImageSize{72, 6});
        src.fill([](int, int, int) { return randomBits() % 50; });
        Image<u8> dst(Shape{size, 1, true});
        const auto expected = dst.with([&](int x, int y, int) {
            std::vector<u8> values;
            for (int i = 0; i < 9; ++i) values.push_back(src(x + i % 3, y + i / 3));
            // The centre is already in once, so weight - 1 copies follow. An even weight counts as
            // the odd one below it: 6 adds four copies and makes 13 values, and 2 gives the plain
            // median.
            for (int i = 1; i < weight - (weight % 2 == 0); ++i) values.push_back(src(x + 1, y + 1));
            std::sort(values.begin(), values.end());
            return values[values.size() / 2];
        });
        // An even weight is only a warning; the result is still written and compared.
        ASSERT_EQ(call(axoiFilterMedianWeightedCenter3x3_8u_C1R, src.first + src.step + 1, src.step, dst.first,
                       dst.step, size, weight),
                  weight % 2 ? StatusOk : WarningEvenWeight);
        ASSERT_TRUE(same(dst, expected)) << weight;
    }
    u8 pixel;
    EXPECT_EQ(axoiFilterMedianWeightedCenter3x3_8u_C1R(&pixel, 1, &pixel, 1, {1, 1}, 0), StatusBadWeight);
}

// ---- Colours ----

template <Layout L, class T>
void checkColour(Status (*filter)(const T *, s32, T *, s32, ImageSize, MaskShape))
{
    // Picks one pixel of the window as a whole, namely the one with the least sum of absolute
    // differences to the others over three channels, so the result is always a colour that occurs
    // there. Medians taken per channel could mix channels from several pixels.
    for (int reach : {1, 2})
        for (int i = 0; i < 8; ++i) {
            const ImageSize size{randomUpTo(i % 2 ? 6 : 170), randomUpTo(4)};
            const int across = 2 * reach + 1;
            Image<T> src({{size.width + 2 * reach, size.height + 2 * reach}}, L.stored);
            // Whole numbers below 40 make equal sums likely, and for floats they keep the sums
            // exact, so that the order of adding cannot change the choice.
            if (i % 2 || std::is_floating_point_v<T>) src.fill([](int, int, int) { return T(randomBits() % 40); });
            Image<T> dst(Shape{size, 1, true}, L.stored);
            const auto expected = dst.with(
                [&](int x, int y, int c) {
                    double least = INFINITY;
                    int best = 0;
                    for (int a = 0; a < across * across; ++a) {
                        double sum = 0;
                        for (int b = 0; b < across * across; ++b)
                            for (int k = 0; k < 3; ++k)
                                sum += std::abs(double(src(x + a % across, y + a / across, k)) -
                                                double(src(x + b % across, y + b / across, k)));
                        // Only a smaller sum replaces the best, so among equals the first in row
                        // order wins, and the filter must choose the same one.
                        if (sum < least) least = sum, best = a;
                    }
                    return src(x + best % across, y + best / across, c);
                },
                3);
            ASSERT_EQ(call(filter, Rows{src.first, src.step}(reach) + reach * L.stored, src.step, dst.first, dst.step,
                           size, reach == 1 ? MaskShape3x3 : MaskShape5x5),
                      StatusOk);
            ASSERT_TRUE(same(dst, expected)) << reach;
        }
}

TEST(FilterMedianColor, takesTheNearestColour)
{
    checkColour<C3>(axoiFilterMedianColor_8u_C3R), checkColour<AC4>(axoiFilterMedianColor_8u_AC4R);
    checkColour<C3>(axoiFilterMedianColor_16s_C3R), checkColour<AC4>(axoiFilterMedianColor_16s_AC4R);
    checkColour<C3>(axoiFilterMedianColor_32f_C3R), checkColour<AC4>(axoiFilterMedianColor_32f_AC4R);
}

} // namespace
