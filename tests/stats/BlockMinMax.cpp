/*
 * Compares the least and greatest value of each block, and of the whole image, with a plain
 * search. One generic check serves four pixel types over many shapes and block sizes; the tests
 * after it settle what happens when outputs share a place, and the order in which arguments are
 * refused.
 */
#include <axoi/stats.h>

#include <cmath>

#include "support/image.h"

using namespace test;

namespace {

template <class T>
bool alike(T a, T b)
{
    // NaN differs from itself, so two of them need a case of their own.
    return a == b || (a != a && b != b);
}

/// By their definition. A NaN counts only where there is nothing else.
template <class T>
std::pair<T, T> extremes(const Image<T> &src, int left, int top, ImageSize size)
{
    // The first pixel may be a NaN; the second half of each condition lets the next value replace
    // it. A NaN never wins a comparison, so it stays only if the block has nothing else. Blocks at
    // the right and bottom are cut off at the image's edge.
    T least = src(left, top), most = least;
    for (int y = top; y < std::min(top + size.height, src.shape.size.height); ++y)
        for (int x = left; x < std::min(left + size.width, src.shape.size.width); ++x) {
            const T v = src(x, y);
            if (v < least || least != least) least = v;
            if (v > most || most != most) most = v;
        }
    return {least, most};
}

template <class T>
void check(Status (*function)(const T *, s32, ImageSize, T *, s32, T *, s32, ImageSize, T *, T *))
{
    const auto test = [&](Shape shape, ImageSize block) {
        Image<T> src(shape);
        if constexpr (std::is_same_v<T, float>)
            src.fill([](int, int, int) { return randomBits() % 4 == 0 ? NAN : randomValue<T>(); });
        const auto [width, height] = shape.size;
        // Rounds up, so that a partial block counts: 5000 columns in blocks of 7 give 4999 / 7 + 1
        // = 715, the last one 2 wide.
        const Shape blocks{{(width - 1) / block.width + 1, (height - 1) / block.height + 1}, shape.gap, shape.atEnd};
        Image<T> least(blocks), most(blocks), unusedLeast = least;
        auto expectedLeast = least, expectedMost = most;
        for (int y = 0; y < blocks.size.height; ++y)
            for (int x = 0; x < blocks.size.width; ++x) {
                const auto [low, high] = extremes(src, x * block.width, y * block.height, block);
                expectedLeast.set(x, y, 0, low), expectedMost.set(x, y, 0, high);
            }
        const auto [low, high] = extremes(src, 0, 0, shape.size);

        T leastOfAll{}, mostOfAll{};
        EXPECT_EQ(call(function, src.first, src.step, shape.size, least.first, least.step, most.first, most.step, block,
                       &leastOfAll, &mostOfAll),
                  StatusOk);
        EXPECT_TRUE(same(least, expectedLeast)) << block.width << "x" << block.height;
        EXPECT_TRUE(same(most, expectedMost)) << block.width << "x" << block.height;
        EXPECT_TRUE(alike(leastOfAll, low) && alike(mostOfAll, high));

        // The map that isn't wanted has no say in what holds for the whole image.
        leastOfAll = mostOfAll = {};
        EXPECT_EQ(function(src.first, src.step, shape.size, nullptr, 0, most.first, most.step, block, &leastOfAll,
                           &mostOfAll),
                  StatusOk);
        EXPECT_TRUE(same(most, expectedMost));
        EXPECT_TRUE(alike(leastOfAll, low) && alike(mostOfAll, high));
    };
    sweep([&](Shape shape) {
        shape.size.height *= 4;
        for (ImageSize block : {ImageSize{1, 1}, {3, 5}, {8, 8}, {16, 16}, {200, 3}}) test(shape, block);
    });
    test({{5000, 5}, 3}, {7, 2});
    test({{5000, 5}, 3}, {2100, 2}); // wider than what is reduced at a time
}

} // namespace

TEST(BlockMinMax, ofEachBlockAndOfAll)
{
    check(axoiBlockMinMax_8u_C1R);
    check(axoiBlockMinMax_16u_C1R);
    check(axoiBlockMinMax_16s_C1R);
    check(axoiBlockMinMax_32f_C1R);
}

TEST(BlockMinMax, writesBothOfAllToOnePlace)
{
    const u8 src[] = {3, 9};
    u8 map[2], ofAll = 0;
    // With blocks of one pixel the greatest value is written last and stays; with the larger block
    // below, the least one does.
    EXPECT_EQ(axoiBlockMinMax_8u_C1R(src, 2, {2, 1}, map, 2, nullptr, 0, {1, 1}, &ofAll, &ofAll), StatusOk);
    EXPECT_EQ(ofAll, 9);
    EXPECT_EQ(axoiBlockMinMax_8u_C1R(src, 2, {2, 1}, map, 2, nullptr, 0, {16, 16}, &ofAll, &ofAll), StatusOk);
    EXPECT_EQ(ofAll, 3);
}

TEST(BlockMinMax, checksPointersThenSizesThenSteps)
{
    // Ten pixels of two bytes need a step of 20, and blocks of 4 make three columns, so a map
    // needs 6. Steps of 19 and 5 are thus one byte short.
    u16 src[10]{}, map[3]{};
    const auto status = [&](const u16 *from, s32 srcStep, ImageSize size, u16 *least, s32 leastStep, u16 *most,
                            s32 mostStep, ImageSize block) {
        return axoiBlockMinMax_16u_C1R(from, srcStep, size, least, leastStep, most, mostStep, block, nullptr, nullptr);
    };
    EXPECT_EQ(status(nullptr, 20, {0, 1}, map, 6, map, 6, {4, 1}), StatusNullPointer);
    // One map may be missing, but not both.
    EXPECT_EQ(status(src, 20, {0, 1}, nullptr, 6, nullptr, 6, {4, 1}), StatusNullPointer);
    // The step is wrong here as well, so the size must be checked before it.
    EXPECT_EQ(status(src, 19, {10, 0}, map, 6, map, 6, {4, 1}), StatusBadSize);
    EXPECT_EQ(status(src, 19, {10, 1}, map, 6, map, 6, {0, 1}), StatusBadSize);
    EXPECT_EQ(status(src, 19, {10, 1}, map, 6, map, 6, {4, 1}), StatusBadStep);
    EXPECT_EQ(status(src, 20, {10, 1}, map, 5, map, 6, {4, 1}), StatusBadStep);
    EXPECT_EQ(status(src, 20, {10, 1}, map, 6, map, 5, {4, 1}), StatusBadStep);
    // The step of a map that isn't wanted is ignored, even when negative.
    EXPECT_EQ(status(src, 20, {10, 1}, map, 6, nullptr, -1, {4, 1}), StatusOk);
}
