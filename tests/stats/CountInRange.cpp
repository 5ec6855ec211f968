/*
 * Holds the counting of elements between two bounds against a plain loop over the same pixels. The
 * overloads of check that take a library function wrap it in one common call form, whether it
 * takes single bounds by value or a pair for each channel, and pass it to the overload that draws
 * the bounds, counts slowly and compares. The last test pins which status wins when several
 * arguments are wrong at once.
 */
#include <axoi/stats.h>

#include <cmath>

#include "support/image.h"

using namespace test;

namespace {

/// Calls count(counts, low, high) on images with bounds of all kinds.
template <class T, class F>
void check(Layout l, F count)
{
    sweep([&](Shape shape) {
        Image<T> src(shape, l.stored);
        T low[3], high[3];
        for (int c = 0; c < 3; ++c) {
            low[c] = randomValue<T>(), high[c] = randomValue<T>();
            if (low[c] > high[c]) std::swap(low[c], high[c]);
        }
        if constexpr (std::is_same_v<T, float>) {
            src.fill([](int, int, int) { return randomBits() % 8 == 0 ? NAN : randomValue<T>(); });
            // Of the values 0 to 7, 0 turns the high bound of the last used channel into NaN and 1
            // the low one, so a quarter of the runs have such a bound.
            if (const int bound = int(randomBits() % 8); bound < 2) (bound ? low : high)[l.used - 1] = NAN;
        }
        // Used places start at 77 too, so that a function adding to old contents fails. The place
        // behind the last count must keep its 77.
        s32 expected[4]{0, 0, 0, 77}, counts[4]{77, 77, 77, 77};
        expected[l.used] = 77;
        // The form !(v < low) lets a NaN low bound admit everything up to high, while v <= high is
        // false for a NaN pixel or a NaN high, which then count nothing.
        for (int y = 0; y < shape.size.height; ++y)
            for (int x = 0; x < shape.size.width; ++x)
                for (int c = 0; c < l.used; ++c) expected[c] += !(src(x, y, c) < low[c]) && src(x, y, c) <= high[c];
        EXPECT_EQ(count(src, counts, low, high), StatusOk);
        for (int c = 0; c <= l.used; ++c) EXPECT_EQ(counts[c], expected[c]) << +low[c] << " to " << +high[c];
    });
}
template <class T>
void check(Status (*function)(const T *, s32, ImageSize, s32 *, T, T))
{
    check<T>(C1, [&](const Image<T> &src, s32 *counts, const T *low, const T *high) {
        return call(function, src.first, src.step, src.shape.size, counts, *low, *high);
    });
}
template <class T>
void check(Status (*function)(const T *, s32, ImageSize, s32 *, const T *, const T *), Layout l)
{
    check<T>(l, [&](const Image<T> &src, s32 *counts, const T *low, const T *high) {
        return call(function, src.first, src.step, src.shape.size, counts, low, high);
    });
}

} // namespace

TEST(CountInRange, countsBothBounds)
{
    check(axoiCountInRange_8u_C1R);
    check(axoiCountInRange_8u_C3R, C3);
    check(axoiCountInRange_8u_AC4R, AC4);
    check(axoiCountInRange_32f_C1R);
    check(axoiCountInRange_32f_C3R, C3);
    check(axoiCountInRange_32f_AC4R, AC4);
}

TEST(CountInRange, checksPointersThenStepThenSizeThenBounds)
{
    // The last channel's bounds are reversed, 5 to 4, in all the three-channel calls. Each of
    // these mends what the one before was refused for, so the next status shows.
    const u8 src[3]{}, low[] = {0, 0, 5}, high[] = {9, 9, 4};
    s32 counts[] = {7, 7, 7};
    EXPECT_EQ(axoiCountInRange_8u_C3R(src, 0, {0, 1}, counts, low, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiCountInRange_8u_C3R(src, 0, {0, 1}, counts, low, high), StatusBadStep);
    EXPECT_EQ(axoiCountInRange_8u_C3R(src, 3, {0, 1}, counts, low, high), StatusBadSize);
    EXPECT_EQ(axoiCountInRange_8u_C3R(src, 3, {1, 1}, counts, low, high), StatusBadRange);
    EXPECT_EQ(axoiCountInRange_8u_C1R(src, 1, {1, 1}, nullptr, 0, 1), StatusNullPointer);
    EXPECT_TRUE(counts[0] == 7 && counts[1] == 7);
}
