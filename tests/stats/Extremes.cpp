/*
 * Checks the least and greatest values of each channel, and the places where they first occur,
 * against a search pixel by pixel. For each shape, check makes one image and reaches each extreme
 * in three ways: by the plain function, by the one that gives both, and by the one that adds the
 * place. All three must agree with expectedOf. Later tests pin the handling of steps and the order
 * of the refusals.
 */
#include <axoi/stats.h>

#include <cmath>
#include <limits>

#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
struct Expected {
    T value;
    s32 x = 0, y = 0;
};

/// The first pixel, row by row, than which none is better. A NaN is worse than any number.
template <class T, class Better>
Expected<T> expectedOf(const Image<T> &src, int c, Better better)
{
    // Starts from the first pixel, so the image must not be empty.
    Expected<T> best{src(0, 0, c)};
    // A strict comparison keeps the first of equal values: 4, 2, 2 gives x = 1. As only a NaN
    // differs from itself, the second condition lets the first number replace a NaN. A channel of
    // nothing but NaNs stays at 0, 0.
    for (int y = 0; y < src.shape.size.height; ++y)
        for (int x = 0; x < src.shape.size.width; ++x)
            if (const T v = src(x, y, c); better(v, best.value) || (best.value != best.value && v == v))
                best = {v, x, y};
    return best;
}

/// Some channels of floats hold infinities, and some nothing but NaNs.
template <class T>
Image<T> imageFor(Shape shape, int channels)
{
    Image<T> src(shape, channels);
    if constexpr (std::is_same_v<T, float>) {
        // Drawn once for the image, so that a channel's fate is the same for all its pixels.
        // Channel c looks at three bits from bit 4 * c, and becomes all NaN when they are zero,
        // one time in eight. Elsewhere NaN and either infinity each take one pixel in sixteen.
        const u64 all = randomBits();
        src.fill([&](int, int, int c) {
            const u64 bits = randomBits() % 16;
            return (all >> c * 4) % 8 == 0 || bits == 0 ? NAN
                   : bits == 1                          ? -INFINITY
                   : bits == 2                          ? INFINITY
                                                        : randomValue<T>();
        });
    } else if (randomBits() % 2) { // no value is at the end of its type's range, so that all of the image counts
        // A u8 of 0 becomes 1 and one of 255 becomes 128, while an s16 of -32768 becomes -16383.
        src.fill([](int, int, int) { return T(randomValue<T>() / 2 + 1); });
    }
    return src;
}

// These three are function types, which decay to pointers as parameters of check.
template <class T>
using One = Status(const T *, s32, ImageSize, T *);
template <class T>
using Both = Status(const T *, s32, ImageSize, T *, T *);
template <class T>
using Placed = Status(const T *, s32, ImageSize, T *, s32 *, s32 *);

template <class T>
void check(Layout l, One<T> least, One<T> most, Both<T> both, Placed<T> placedLeast, Placed<T> placedMost)
{
    const auto test = [&](Shape shape) {
        const auto src = imageFor<T>(shape, l.stored);
        const auto checkEnd = [&](auto one, auto placed, auto better, auto ofBoth) {
            // Five places hold up to four channels and a 77 behind the last used one, which must
            // survive. The opposite extreme goes to ignored, which is not looked at here, since
            // the other call of checkEnd covers it.
            T values[3][5]{}, ignored[4];
            s32 x[5]{}, y[5]{};
            for (auto &all : values) all[l.used] = 77;
            x[l.used] = y[l.used] = 77;
            EXPECT_EQ(call(one, src.first, src.step, shape.size, values[0]), StatusOk);
            EXPECT_EQ(ofBoth(values[1], ignored), StatusOk);
            EXPECT_EQ(call(placed, src.first, src.step, shape.size, values[2], x, y), StatusOk);
            for (int c = 0; c < l.used; ++c) {
                const auto expected = expectedOf(src, c, better);
                // Two NaNs count as a match, although they do not compare equal.
                for (const auto &all : values)
                    EXPECT_TRUE(all[c] == expected.value || (all[c] != all[c] && expected.value != expected.value))
                        << +all[c] << ", not " << +expected.value << " of width " << shape.size.width;
                EXPECT_EQ(x[c], expected.x);
                EXPECT_EQ(y[c], expected.y);
            }
            for (const auto &all : values) EXPECT_EQ(all[l.used], 77);
            EXPECT_EQ(x[l.used] + y[l.used], 2 * 77);
        };
        checkEnd(least, placedLeast, std::less<>(),
                 [&](T *a, T *b) { return call(both, src.first, src.step, shape.size, a, b); });
        // ofBoth takes the wanted extreme first, but the library writes the least first, so the
        // arguments change places here.
        checkEnd(most, placedMost, std::greater<>(),
                 [&](T *a, T *b) { return call(both, src.first, src.step, shape.size, b, a); });
    };
    sweep(test);
    test({{600, 70}, 3}); // more than is searched at once
    test({{9000, 4}});
}
} // namespace

TEST(Extremes, ofEachChannelAndTheirFirstPlaces)
{
#define CHECK(type, layout, ...)                                                                               \
    check(layout, axoiMin_##type##_##layout##R, axoiMax_##type##_##layout##R, axoiMinMax_##type##_##layout##R, \
          axoiMinIndx_##type##_##layout##R, axoiMaxIndx_##type##_##layout##R);
    EACH_LAYOUT(CHECK, 8u);
    EACH_LAYOUT(CHECK, 16u);
    EACH_LAYOUT(CHECK, 16s);
    EACH_LAYOUT(CHECK, 32f);
#undef CHECK
}

// Zeros and rows from the last one up are all fine.
TEST(Extremes, takeAnyStep)
{
    // From pixels + 4 with a step of -4, the rows are 8, 2 and then 5, 4, so the least is 2 at x =
    // 1 of the first row. With a step of zero, both rows are 3, 9, and the earlier one wins the
    // tie.
    const u8 pixels[] = {5, 4, 3, 9, 8, 2};
    const auto leastOf = [&](const u8 *first, s32 step) {
        u8 least = 0;
        s32 x = 0, y = 0;
        EXPECT_EQ(axoiMinIndx_8u_C1R(first, step, {2, 2}, &least, &x, &y), StatusOk);
        return std::tuple(least, x, y);
    };
    EXPECT_EQ(leastOf(pixels + 4, -4), std::tuple(2, 1, 0));
    EXPECT_EQ(leastOf(pixels + 2, 0), std::tuple(3, 0, 0));
}

TEST(Extremes, refuseNullBeforeAnEmptySize)
{
    // Null outranks an empty size, and a negative height is refused like a zero one. The sevens
    // show that refused calls write no result.
    float pixel = 1, least = 7, most = 7;
    s32 x = 7;
    EXPECT_EQ(axoiMin_32f_C1R(nullptr, 4, {0, 1}, &least), StatusNullPointer);
    EXPECT_EQ(axoiMin_32f_C1R(&pixel, 4, {0, 1}, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiMax_32f_C1R(&pixel, 4, {0, 1}, &most), StatusBadSize);
    EXPECT_EQ(axoiMinMax_32f_C1R(&pixel, 4, {1, 1}, &least, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiMinMax_32f_C1R(&pixel, 4, {1, 0}, &least, &most), StatusBadSize);
    EXPECT_EQ(axoiMaxIndx_32f_C1R(&pixel, 4, {0, 1}, &most, &x, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiMaxIndx_32f_C1R(&pixel, 4, {1, -1}, &most, &x, &x), StatusBadSize);
    EXPECT_TRUE(least == 7 && most == 7 && x == 7);
}
