/*
 * Holds the box filters with a border, and the query for their buffer, to means worked out pixel
 * by pixel. forEachFilter passes twelve filters with their layout and element type to a lambda;
 * for the tests of values that lambda calls check, which builds a source, asks the query for the
 * buffer size, runs the filter and compares the result with what mean predicts. The floating-point
 * rounding mode is shared state: mean follows it for some filters, so a test must set it before
 * check starts. The other tests call the filters directly to pin down steps, the order of refusals
 * and buffer sizes.
 */
#include <axoi/filter.h>

#include <cmath>

#include "core/control.h"
#include "support/bordered.h"
#include "support/junk.h"

using namespace test;

namespace {

template <class T>
using Filter = Status(const T *, s32, T *, s32, ImageSize, ImageSize, BorderMode, const T *, u8 *);

/// How a mean is rounded: to the nearest in any mode, in the caller's mode, or halves up.
enum Rounding { Nearest, Callers, Up };

// The sum is an exact integer, and only the last steps round. For Callers the conversion to float,
// the product and the final conversion each obey the current mode, so their order has to stay as
// it is. Up shifts the sum by the type's least value first, so that the cast, which cuts towards
// zero, works on a number that is not negative.
template <class T>
T mean(s64 sum, s64 area, Rounding rounding, float factor)
{
    constexpr s64 least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
    s64 result;
    // A half is added before the integer division: 13 over 9 gives 35 / 18 = 1, and 14 over 9
    // gives 37 / 18 = 2. Sums must not be negative here, as the division cuts towards zero.
    if (rounding == Nearest) result = (2 * sum + area) / (2 * area);
    else if (rounding == Callers) result = _mm_cvtss_si32(_mm_set_ss(float(double(sum)) * factor));
    else result = s64(std::fma(float(double(sum - least * area)), factor, 0.5f)) + least;
    // A float product can end just outside the type. Nine samples of 65535 times the float nearest
    // to 1/9 is a little over 65535, which rounding up turns into 65536.
    return T(std::clamp(result, least, most));
}

/// Compares a filter with the mean of every window, at the very edge of readable memory.
template <Layout L, class T>
void check(Filter<T> function, ElementType type, ImageSize size, ImageSize mask, BorderMode border, bool inPlace)
{
    // The side of a square mask for one channel, otherwise 0, so that neither the special
    // roundings nor the special factors below apply.
    const int square = L.stored == 1 && mask.width == mask.height ? mask.width : 0;
    const Rounding rounding = sizeof(T) == 1 && (square == 3 || square == 5 || square == 7) ? Nearest
                              : sizeof(T) == 2 && L.stored == 4                             ? Up
                                                                                            : Callers;
    constexpr float ninth = 1 / 9.f, twentyFifth = 1 / 25.f; // to the nearest, in any mode
    const s64 area = s64{mask.width} * mask.height;
    // The quotient for other masks is worked out at run time and so follows the current rounding
    // mode, unlike the two constants.
    const float factor = square == 3 ? ninth : square == 5 ? twentyFifth : 1 / float(double(area));
    // One draw supplies five independent choices: bits 0 and 1 shape the source, 2 and 3 the
    // destination, 4 the buffer.
    const u64 bits = randomBits();
    const BorderedImage<T> src(Shape{size, bits & 1 ? 5 : 0, (bits & 2) != 0}, L.stored, mask, border);
    BorderedImage<T> dst =
        inPlace ? src : BorderedImage<T>(Shape{size, bits & 4 ? 3 : 0, (bits & 8) != 0}, L.stored, {1, 1}, 0);
    // Starting from the destination's own contents means that whatever lies outside the used
    // channels must come through the call unchanged.
    BorderedImage<T> expected = dst;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < L.used; ++c) {
                s64 sum = 0;
                // An even mask reaches one further right and down than left and up: width 4 covers
                // x - 1 to x + 2, width 3 covers x - 1 to x + 1.
                for (int j = 0; j < mask.height; ++j)
                    for (int i = 0; i < mask.width; ++i)
                        sum += src(x + i - (mask.width - 1) / 2, y + j - (mask.height - 1) / 2, c);
                expected.set(x, y, c, mean<T>(sum, area, rounding, factor));
            }

    s32 bytes;
    ASSERT_EQ(call(axoiFilterBoxBorderGetBufferSize, size, mask, type, L.stored, &bytes), StatusOk);
    // The buffer has exactly the bytes the query asked for, so the filter has to make do with
    // them.
    Image<u8> buffer(Shape{{bytes, 1}, 0, (bits & 16) != 0});
    ASSERT_EQ(callQuietly(function, (inPlace ? dst : src).first(), src.image.step, dst.first(), dst.image.step, size,
                          mask, border, src.constant, buffer.first),
              StatusOk);
    ASSERT_TRUE(same(dst.image, expected.image)) << "mask " << mask.width << "x" << mask.height << ", border " << border
                                                 << (inPlace ? ", in place" : "") << ", type " << type;
}

/// Calls test(function, type) with each filter.
template <class F>
void forEachFilter(F test)
{
    // The layout appears in no argument, so it cannot be deduced and the call operator needs its
    // template arguments spelled out.
    test.template operator()<C1, u8>(axoiFilterBoxBorder_8u_C1R, ElementType8u);
    test.template operator()<C3, u8>(axoiFilterBoxBorder_8u_C3R, ElementType8u);
    test.template operator()<C4, u8>(axoiFilterBoxBorder_8u_C4R, ElementType8u);
    test.template operator()<AC4, u8>(axoiFilterBoxBorder_8u_AC4R, ElementType8u);
    test.template operator()<C1, u16>(axoiFilterBoxBorder_16u_C1R, ElementType16u);
    test.template operator()<C3, u16>(axoiFilterBoxBorder_16u_C3R, ElementType16u);
    test.template operator()<C4, u16>(axoiFilterBoxBorder_16u_C4R, ElementType16u);
    test.template operator()<AC4, u16>(axoiFilterBoxBorder_16u_AC4R, ElementType16u);
    test.template operator()<C1, s16>(axoiFilterBoxBorder_16s_C1R, ElementType16s);
    test.template operator()<C3, s16>(axoiFilterBoxBorder_16s_C3R, ElementType16s);
    test.template operator()<C4, s16>(axoiFilterBoxBorder_16s_C4R, ElementType16s);
    test.template operator()<AC4, s16>(axoiFilterBoxBorder_16s_AC4R, ElementType16s);
}

} // namespace

TEST(FilterBoxBorder, givesTheMeanOfEveryWindow)
{
    forEachFilter([]<Layout L, class T>(Filter<T> function, ElementType type) {
        // A failed ASSERT leaves only the function it stands in, so the loop has to look for the
        // failure itself.
        for (int i = 0; i < 300 && !HasFatalFailure(); ++i) {
            // The remainders of i mix small and large sizes. Masks with odd sides, needed to reach
            // the square special cases often, come up when i is a multiple of 3, other masks in
            // between.
            const ImageSize size = {randomUpTo(i % 2 ? 110 : 9), randomUpTo(i % 3 ? 25 : 9)},
                            odd = {2 * randomUpTo(4) - 1, 2 * randomUpTo(4) - 1},
                            any = {randomUpTo(i % 4 ? 9 : 20), randomUpTo(i % 4 ? 9 : 17)};
            const u32 modes[] = {RoundNearest, RoundNearest, RoundUp, RoundTruncate};
            // It needs a name to last until check returns; a temporary would be gone before the
            // filter and mean run.
            const FloatControl control(RoundingBits, modes[randomBits() % 4]);
            check<L, T>(function, type, size, i % 3 ? any : odd, randomBorder(), randomBits() % 2);
        }
    });
}

// Wide images are read where they lie but for their edges, and in place or in long rows in several pieces.
TEST(FilterBoxBorder, filtersWideImagesInParts)
{
    // Odd heights run in place, even ones into a separate image.
    for (int height = 30; height < 60; ++height)
        check<C4, s16>(axoiFilterBoxBorder_16s_C4R, ElementType16s, {210, height}, {3, 4}, BorderMirror, height % 2);
    for (BorderMode border : {BorderReplicate, BorderMirror, BorderConstant, BorderAllInMemory})
        check<C3, u8>(axoiFilterBoxBorder_8u_C3R, ElementType8u, {2800, 4}, {3, 3}, border, false);
}

// The sums of such windows need more bits than those of small ones.
TEST(FilterBoxBorder, addsUpLargeWindowsExactly)
{
    forEachFilter([]<Layout L, class T>(Filter<T> function, ElementType type) {
        // A column of 32769 samples of 65535 adds up to 2147516415, which is 32768 more than a
        // signed 32-bit integer holds. The image is far smaller than these masks, so mirroring
        // repeats its few pixels many times. Only the mask 9 wide runs in place.
        for (ImageSize mask : {ImageSize{1, 257}, {9, 130}, {190, 180}, {1, 32769}, {32769, 1}})
            check<L, T>(function, type, {2, 3}, mask, BorderMirror, mask.width == 9);
    });
}

// Rows may begin at odd addresses.
TEST(FilterBoxBorder, takesRowsOfAnyStep)
{
    // A row is 21 pixels of four 16-bit samples, 168 bytes, and the images of bytes add 3 more to
    // each.
    const int width = 21, height = 17, row = width * 8;
    const Image<u8> src(ImageSize{row + 3, height});
    Image<u8> dst = src, plain(ImageSize{row, height});
    s32 bytes;
    ASSERT_EQ(axoiFilterBoxBorderGetBufferSize({width, height}, {3, 4}, ElementType16u, 4, &bytes), StatusOk);
    Image<u8> buffer(ImageSize{bytes, 1});
    const auto filter = [&](const Image<u8> &from, Image<u8> &to) {
        return axoiFilterBoxBorder_16u_C4R((const u16 *)from.first, from.step, (u16 *)to.first, to.step,
                                           {width, height}, {3, 4}, BorderReplicate, nullptr, buffer.first);
    };
    // The same pixels without the 3 extra bytes; filtered in place, they become the reference for
    // the other image.
    plain.fill([&](int x, int y, int) { return src(x, y); });
    ASSERT_EQ(filter(plain, plain), StatusOk);
    ASSERT_EQ(filter(dst, dst), StatusOk);
    // The 3 bytes behind each row are no pixels and must keep their values.
    EXPECT_TRUE(same(dst, src.with([&](int x, int y, int) { return x < row ? plain(x, y) : src(x, y); })));
}

// In place only the destination's step counts, but a region no larger than the mask is read with the source's.
TEST(FilterBoxBorder, knowsWhichStepCountsInPlace)
{
    const auto check = [](auto function, auto type, ElementType elementType, int width) {
        using T = decltype(type);
        const ImageSize size = {width, 500};
        Image<T> image(ImageSize{2 * width, size.height}, 4);
        // A 1x1 mean is the pixel itself, so two columns stay as they are. With one column, half a
        // step is one pixel, so row 3 reads pixel (1, 1). Values come from the image before the
        // call: row 2 wants the old (0, 1), although row 1 writes there.
        const auto expected =
            image.with([&](int x, int y, int c) { return x || width > 1 ? image(x, y, c) : image(y % 2, y / 2, c); });
        s32 bytes;
        ASSERT_EQ(axoiFilterBoxBorderGetBufferSize(size, {1, 1}, elementType, 4, &bytes), StatusOk);
        Image<u8> buffer(ImageSize{bytes, 1});
        EXPECT_EQ(call(function, image.first, image.step / 2, image.first, image.step, size, {1, 1}, BorderReplicate,
                       nullptr, buffer.first),
                  StatusOk);
        EXPECT_TRUE(same(image, expected)) << "type " << elementType << ", width " << width;
    };
    for (int width : {1, 2}) {
        check(axoiFilterBoxBorder_16u_C4R, u16{}, ElementType16u, width);
        check(axoiFilterBoxBorder_32f_C4R, float{}, ElementType32f, width);
    }
}

TEST(FilterBoxBorder, refusesBadArgumentsInOrder)
{
    forEachFilter([]<Layout L, class T>(Filter<T> function, ElementType type) {
        // Three of them look at the border last.
        const bool late = L.hasAlpha() ? type != ElementType16s : L.stored == 1 && type == ElementType8u;
        const Image<T> src(ImageSize{3, 3}, L.stored);
        Image<T> dst = src;
        // Four pixels on is the centre of a packed 3x3 image, so a 3x3 window there has its
        // neighbours in memory.
        const T *middle = src.first + 4 * L.stored;
        u8 buffer[4096];
        // Most rows hold several faults at once, and the expected status tells which is looked at
        // first. Where the border comes last, the order is pointer, step, size, mask, border; a
        // missing constant is found after the mask.
        const struct {
            const T *src;
            s32 step;
            ImageSize size, mask;
            BorderMode border;
            Status status, late;
        } cases[] = {
            {nullptr, 0, {0, 1}, {0, 1}, 0x100, StatusBadBorder, StatusNullPointer},
            {middle, 0, {1, 0}, {1, 0}, BorderMirrorRepeat, StatusBadBorder, StatusBadStep},
            {middle, src.step, {1, 0}, {1, 0}, BorderTopInMemory, StatusBadBorder, StatusBadSize},
            {middle, src.step, {1, 1}, {1, 0}, 0xF4, StatusBadBorder, StatusBadMask},
            {middle, src.step, {1, 1}, {3, 3}, 0x101, StatusBadBorder, StatusBadBorder},
            {nullptr, 0, {1, 1}, {3, 3}, BorderMirror, StatusNullPointer, StatusNullPointer},
            {middle, 0, {0, 1}, {3, 3}, BorderMirror, StatusBadStep, StatusBadStep},
            {middle, src.step, {0, 1}, {0, 3}, BorderMirror, StatusBadSize, StatusBadSize},
            {middle, src.step, {1, 1}, {0, 3}, BorderConstant, StatusBadMask, StatusBadMask},
            {middle,
             src.step,
             {1, 1},
             {3, 3},
             BorderAllInMemory | BorderConstant,
             StatusNullPointer,
             StatusNullPointer},
        };
        for (const auto &c : cases)
            EXPECT_EQ(function(c.src, c.step, dst.first, dst.step, c.size, c.mask, c.border, nullptr, buffer),
                      late ? c.late : c.status);
        // A refused call must not have written anything.
        EXPECT_TRUE(same(dst, src));
        EXPECT_EQ(function(middle, src.step, dst.first, dst.step, {1, 1}, {3, 3}, BorderAllInMemory, nullptr, buffer),
                  StatusOk);
    });
}

TEST(FilterBoxBorderGetBufferSize, givesTheSizeOrSaysWhyNot)
{
    // The marker -1 shows whether a failing query leaves the caller's variable alone.
    const s32 unchanged = -1, most = 0x7FFFFFFF;
    const struct {
        ImageSize size, mask;
        ElementType type;
        int channels;
        Status status;
        s32 bytes;
    } cases[] = {
        {{10, 3}, {2, 2}, ElementType8u, 1, StatusOk, 460},
        {{100, 50}, {3, 3}, ElementType8u, 1, StatusOk, 4448},
        {{640, 480}, {3, 3}, ElementType16u, 1, StatusOk, 34792},
        {{640, 480}, {5, 5}, ElementType16s, 1, StatusOk, 68364},
        {{640, 480}, {4, 2}, ElementType16u, 1, StatusOk, 38752},
        {{640, 480}, {7, 7}, ElementType16s, 4, StatusOk, 356976},
        {{640, 480}, {5, 3}, ElementType32f, 3, StatusOk, 141576},
        {{640, 480}, {5, 3}, ElementType32f, 1, StatusOk, 48928},
        {{7, 9}, {5, 5}, ElementType32f, 1, StatusOk, 1796},
        {{1, 2147483623}, {1, 1}, ElementType8u, 1, StatusOk, most},
        {{1, 2147483624}, {1, 1}, ElementType8u, 1, StatusSizeOverflow, unchanged},
        {{most, most}, {most, most}, ElementType16s, 4, StatusSizeOverflow, unchanged},
        {{0, 5}, {0, 5}, 0, 0, StatusBadSize, unchanged},
        {{5, 5}, {5, 0}, 0, 0, StatusBadMask, unchanged},
        {{5, 5}, {5, 5}, ElementType64f, 2, StatusBadElementType, unchanged},
        {{5, 5}, {5, 5}, ElementType8u, 2, StatusBadChannelCount, unchanged},
    };
    // The two sizes one row apart mark the limit: 2147483623 rows need exactly the largest s32,
    // and one more row overflows.
    for (const auto &c : cases) {
        s32 bytes = unchanged;
        EXPECT_EQ(axoiFilterBoxBorderGetBufferSize(c.size, c.mask, c.type, c.channels, &bytes), c.status);
        EXPECT_EQ(bytes, c.bytes);
    }
    // With each argument wrong, the null pointer is reported first.
    EXPECT_EQ(axoiFilterBoxBorderGetBufferSize({0, 0}, {0, 0}, 0, 0, nullptr), StatusNullPointer);

    // The filter refuses what the query refuses.
    u8 x[100];
    EXPECT_EQ(axoiFilterBoxBorder_8u_C1R(x, 10, x, 10, {10, 10}, {100000, 100000}, BorderMirror, nullptr, x),
              StatusSizeOverflow);
}
