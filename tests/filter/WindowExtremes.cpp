/*
 * Holds the maximum and minimum filters against a plain search through the window of each pixel,
 * for several types, layouts, masks and borders. A random trial builds the source with its border,
 * works out the expected image, asks for the buffer size, and then runs the filter and compares.
 * Further tests fix the buffer sizes, the order in which faults are reported and the meaning of
 * odd row steps. The 3x3 filters of doubles, which take neither border nor buffer, are checked on
 * their own.
 */
#include <axoi/filter.h>

#include <cmath>

#include "support/bordered.h"
#include "support/forms.h"

using namespace test;

namespace {

// Value is a pointer to the border's constants or a single number, depending on the filter, and is
// deduced from the function passed in.
template <class T, class Value>
using Filter = Status (*)(const T *, s32, T *, s32, ImageSize, ImageSize, BorderMode, Value, u8 *);

// Fits the four types tested here and no others: a double would come out as ElementType32f.
template <class T>
constexpr ElementType typeOf = sizeof(T) == 1                ? ElementType8u
                               : std::is_same_v<T, u16>      ? ElementType16u
                               : std::is_floating_point_v<T> ? ElementType32f
                                                             : ElementType16s;

/// Compares a filter with its definition, with no more memory than it may use.
template <Layout L, class T, class Value>
void check(Filter<T, Value> filter, bool largest, ImageSize size, ImageSize mask, BorderMode border)
{
    BorderedImage<T> src(Shape{size, randomBits() % 2 ? 3 : 0, randomBits() % 2 != 0}, L.stored, mask, border);
    if (std::is_floating_point_v<T> && randomBits() % 2)
        src.set(randomUpTo(size.width) - 1, randomUpTo(size.height) - 1, 0, T(NAN));
    Image<T> dst(Shape{size, randomBits() % 2 ? 5 : 0, randomBits() % 2 != 0}, L.stored);
    auto expected = dst;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < L.used; ++c) {
                // The pixel itself lies in its window whatever the mask, so it is a valid start
                // for both the largest and the smallest value.
                T most = src(x, y, c);
                bool anyNan = false;
                for (int j = 0; j < mask.height; ++j)
                    for (int i = 0; i < mask.width; ++i) {
                        // An even mask reaches further right and down than left and up: for a
                        // width of 4, (4 - 1) / 2 = 1, so the window covers x - 1 to x + 2.
                        const T v = src(x + i - (mask.width - 1) / 2, y + j - (mask.height - 1) / 2, c);
                        // Comparisons with a NaN are false, so the search below would pass over
                        // one without a trace. It is noted here because the result of such a
                        // window is left open.
                        anyNan |= v != v;
                        if (largest ? v > most : v < most) most = v;
                    }
                expected.set(x, y, c, most);
                if (anyNan) expected.set(x, y, c, T(NAN)); // any value of the window may stand there
            }
    s32 bytes;
    const auto query = largest ? axoiFilterMaxBorderGetBufferSize : axoiFilterMinBorderGetBufferSize;
    ASSERT_EQ(query(size, mask, typeOf<T>, L.stored, &bytes), StatusOk);
    const Image<u8> buffer(Shape{{bytes, 1}, 0, randomBits() % 2 != 0});
    // The branch not taken is discarded, so the lambda returns either the pointer to the constants
    // or the first constant, with the type that the filter expects.
    const auto value = [&] {
        if constexpr (std::is_pointer_v<Value>) return src.constant;
        else return src.constant[0];
    }();
    ASSERT_EQ(call(filter, src.first(), src.image.step, dst.first, dst.step, size, mask, border, value, buffer.first),
              StatusOk);
    // A NaN marks a place where the filter is free. The filter's own result is copied there, so
    // that the comparison below passes whatever it wrote.
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < L.used; ++c)
                if (expected(x, y, c) != expected(x, y, c)) expected.set(x, y, c, dst(x, y, c));
    ASSERT_TRUE(same(dst, expected)) << "mask " << mask.width << "x" << mask.height << ", border " << border;
}

template <Layout L, class T, class Value>
void check(Filter<T, Value> max, Filter<T, Value> min)
{
    // An ASSERT in the other overload leaves only that function, so the loop has to look for the
    // failure itself.
    for (int i = 0; i < 150 && !testing::Test::HasFatalFailure(); ++i) {
        // The differing periods bring small images together with large masks in changing pairs.
        // Trial 0 has an image of at most 5x5 and a mask of up to 70x60, which reaches far beyond
        // it on both sides.
        const ImageSize size{randomUpTo(i % 3 ? 60 : 5), randomUpTo(i % 4 ? 40 : 5)},
            mask{randomUpTo(i % 5 ? 9 : 70), randomUpTo(i % 7 ? 11 : 60)};
        check<L>(i % 2 ? max : min, i % 2, size, mask, i % 9 ? randomBorder() : BorderAllInMemory);
    }
    const ImageSize wide{1500, 3};
    check<L>(max, true, wide, {7, 2}, BorderReplicate);
    // This mask is higher than the image, 12 rows against 3, so windows take in constant rows
    // above or below it.
    check<L>(min, false, wide, {200, 12}, BorderConstant);
}

} // namespace

TEST(WindowExtremes, areThoseOfEveryWindow)
{
// The dots take up the empty last argument that EACH_LAYOUT passes on. Pixel and value types are
// deduced from the two functions, so only the layout is named.
#define CHECK(type, layout, ...) \
    check<layout>(axoiFilterMaxBorder_##type##_##layout##R, axoiFilterMinBorder_##type##_##layout##R);
    EACH_LAYOUT(CHECK, 8u, );
    EACH_LAYOUT(CHECK, 16u, );
    EACH_LAYOUT(CHECK, 16s, );
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

TEST(WindowExtremes, writeLargeImagesWhole)
{
    const ImageSize size{6000, 3001}, mask{5, 11};
    const BorderedImage<u8> src(Shape{size}, 1, mask, BorderMirror);
    Image<u8> dst(Shape{size, 1}), buffer(ImageSize{6000 * 50, 1});
    ASSERT_EQ(axoiFilterMaxBorder_8u_C1R(src.first(), src.image.step, dst.first, dst.step, size, mask, BorderMirror, 0,
                                         buffer.first),
              StatusOk);
    // A search through all 18 million windows would be slow, so random pixels stand for the rest.
    // Zero is a valid start for the maximum because bytes are not negative.
    for (int i = 0; i < 20000; ++i) {
        const int x = randomUpTo(size.width) - 1, y = randomUpTo(size.height) - 1;
        int most = 0;
        for (int j = -5; j <= 5; ++j)
            for (int k = -2; k <= 2; ++k) most = std::max<int>(most, src(x + k, y + j, 0));
        ASSERT_EQ(dst(x, y), most) << x << ", " << y;
    }
}

TEST(WindowExtremes, askForTheirBuffer)
{
    // A failed query must leave its output alone, which the 7 put there beforehand shows. Sizes
    // that are granted are multiples of 64, even for a single pixel. The row with an empty size
    // also has an empty mask and no channels, and so fixes that the size is judged first.
    const s32 most = 2147483647, unchanged = 7;
    const struct {
        ImageSize size, mask;
        ElementType type;
        int channels;
        Status status;
        s32 bytes;
    } cases[] = {
        {{100, 100}, {3, 3}, ElementType8u, 1, StatusOk, 768},
        {{640, 480}, {5, 5}, ElementType32f, 3, StatusOk, 84928},
        {{10, 10}, {4, 2}, ElementType8u, 1, StatusOk, 192},
        {{5, 5}, {7, 3}, ElementType8u, 1, StatusOk, 256},
        {{64, 48}, {1, 5}, ElementType16s, 4, StatusOk, 5696},
        {{1, 1}, {1, 1}, ElementType8u, 1, StatusOk, 128},
        {{most, most}, {most, most}, ElementType8u, 4, StatusSizeOverflow, unchanged},
        {{0, 1}, {0, 1}, 0, 0, StatusBadSize, unchanged},
        {{1, 1}, {1, 0}, 0, 0, StatusBadMask, unchanged},
        {{1, 1}, {1, 1}, 0, 2, StatusBadChannelCount, unchanged},
        {{1, 1}, {1, 1}, ElementType64f, 1, StatusBadElementType, unchanged},
    };
    for (const auto &c : cases)
        for (const auto query : {axoiFilterMaxBorderGetBufferSize, axoiFilterMinBorderGetBufferSize}) {
            s32 bytes = unchanged;
            EXPECT_EQ(query(c.size, c.mask, c.type, c.channels, &bytes), c.status);
            EXPECT_EQ(bytes, c.bytes);
        }
    // The null pointer is reported before any of the other faults in this call.
    EXPECT_EQ(axoiFilterMinBorderGetBufferSize({0, 0}, {0, 0}, 0, 0, nullptr), StatusNullPointer);
}

TEST(WindowExtremes, reportTheFirstFault)
{
    u8 x[16] = {}, y[16] = {}, buffer[512];
    const auto status = [&](const u8 *src, ImageSize size, ImageSize mask, BorderMode border, const u8 *value) {
        return axoiFilterMaxBorder_8u_C3R(src, 0, y, 0, size, mask, border, value, buffer);
    };
    EXPECT_EQ(status(nullptr, {0, 1}, {0, 1}, 0, nullptr), StatusNullPointer);
    EXPECT_EQ(status(x, {0, 1}, {0, 1}, 0, nullptr), StatusBadSize);
    EXPECT_EQ(status(x, {1, 1}, {1, 0}, 0, nullptr), StatusBadMask);
    EXPECT_EQ(status(x, {1, 1}, {1, 1}, 0x70, nullptr), StatusBadBorder);
    // A missing constant is reported only once the border word has been accepted: 0x70 with the
    // same null is a bad border.
    EXPECT_EQ(status(x, {1, 1}, {1, 1}, 0xF6, nullptr), StatusNullPointer);
    EXPECT_EQ(status(x, {1, 1}, {100000, 100000}, BorderMirror, nullptr), StatusSizeOverflow);
}

// Rows may repeat and go upwards, and what is left over of an element is ignored.
TEST(WindowExtremes, takeAnyStep)
{
    const u16 src[] = {1, 9, 2, 8, 3, 7};
    u16 dst[3];
    u8 buffer[512];
    const auto filter = [&](const u16 *first, s32 step) {
        EXPECT_EQ(axoiFilterMaxBorder_16u_C1R(first, step, dst, 2, {1, 3}, {1, 2}, BorderReplicate, 0, buffer),
                  StatusOk);
        return std::vector<int>(dst, dst + 3);
    };
    // Steps count bytes, so -4 goes up by two elements and the rows are 7, 8, 9. A mask of height
    // 2 covers a row and the one after it, which gives 8, 9 and, with the last row repeated, 9.
    EXPECT_EQ(filter(src + 5, -4), (std::vector{8, 9, 9}));
    // Five bytes hold two whole elements, so the rows are 1, 2, 3 as with a step of 4.
    EXPECT_EQ(filter(src, 5), (std::vector{2, 3, 3}));
    EXPECT_EQ(filter(src, 0), (std::vector{1, 1, 1}));
}

TEST(Dilate3x3, takesTheExtremeOfNinePixels)
{
    for (int width = 1; width < 20; ++width)
        for (int height : {1, 2, 5}) {
            const Image<double> src(Shape{{width + 2, height + 2}, 0, true});
            Image<double> dst(Shape{{width, height}, width % 3, true}), least = dst;
            // With std::less a larger pixel replaces the one held, which gives the maximum, and
            // with std::greater the minimum. The index i walks the square by rows: 5 is column 2
            // of row 1.
            const auto extreme = [&](auto worse) {
                return [&, worse](int x, int y, int) {
                    double most = src(x, y);
                    for (int i = 1; i < 9; ++i)
                        if (worse(most, src(x + i % 3, y + i / 3))) most = src(x + i % 3, y + i / 3);
                    return most;
                };
            };
            const auto largest = dst.with(extreme(std::less<>{})), smallest = least.with(extreme(std::greater<>{}));
            // The source is two pixels wider and higher than the result and has no padding, so
            // width + 2 elements make a row and one more a column. This is pixel (1, 1), the
            // middle of the first window.
            const double *first = src.first + width + 3;
            EXPECT_EQ(call(axoiDilate3x3_64f_C1R, first, src.step, dst.first, dst.step, dst.shape.size), StatusOk);
            EXPECT_EQ(call(axoiErode3x3_64f_C1R, first, src.step, least.first, least.step, dst.shape.size), StatusOk);
            EXPECT_TRUE(same(dst, largest));
            EXPECT_TRUE(same(least, smallest));
        }
    double x[9] = {};
    EXPECT_EQ(axoiDilate3x3_64f_C1R(x, 0, nullptr, 0, {0, 0}), StatusNullPointer);
    // A step of zero is reported before the empty size, while a step that is merely too small
    // comes after it, as the next call shows.
    EXPECT_EQ(axoiDilate3x3_64f_C1R(x, 24, x, 0, {0, 0}), StatusBadStep);
    EXPECT_EQ(axoiDilate3x3_64f_C1R(x, 1, x, 1, {0, 1}), StatusBadSize);
    // A width of 1 needs three source pixels a row, or 24 bytes, and one result pixel, or 8.
    EXPECT_EQ(axoiErode3x3_64f_C1R(x, 23, x, 8, {1, 1}), StatusStepTooSmall);
    EXPECT_EQ(axoiErode3x3_64f_C1R(x, 24, x, 7, {1, 1}), StatusStepTooSmall);
}
