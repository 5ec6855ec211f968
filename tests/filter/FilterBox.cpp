/*
 * Repeats the box filter's additions in the same order, so that results can be compared bit for
 * bit instead of within a tolerance. Each source row is first reduced to sums over the mask's
 * width, then a running sum goes down each column and is scaled by the reciprocal of the mask's
 * area. Rounding depends on grouping, so any reordering in the helpers or the filter can break the
 * comparison. A second test covers the order of the argument checks.
 */
#include <axoi/filter.h>

#include <vector>

#include "support/image.h"

using namespace test;

namespace {

/// The first window's sum of a row but for its last element, in a filter whose window is one row high or up to two
/// wide.
double start(const double *s, int w)
{
    if (w == 1) return 0;
    double total = s[0];
    int i = 1;
    // From a width of 31 on, elements are added singly until the address is a multiple of 32, so
    // the grouping depends on where the row lies in memory.
    if (w - 2 >= 29)
        for (; std::uintptr_t(s + i) % 32; ++i) total += s[i];
    // Adds whole groups into separate partial sums, then folds 16 into 4 and 4 into 1. For w = 19,
    // 18 elements count: s[0] starts the total, one group of 16 follows, and s[17] is left for the
    // single loop.
    const auto inParts = [&](int parts) {
        double part[16]{total};
        if (w - 1 - i < parts) return;
        for (; i + parts <= w - 1; i += parts)
            for (int k = 0; k < parts; ++k) part[k] += s[i + k];
        for (int k = 0; k < 4 && parts == 16; ++k) part[k] = (part[k] + part[k + 4]) + (part[k + 8] + part[k + 12]);
        total = (part[0] + part[2]) + (part[1] + part[3]);
    };
    inParts(16);
    inParts(4);
    for (; i < w - 1; ++i) total += s[i];
    return total;
}

/// The sums of w elements from each of n on.
std::vector<double> sumsOfRow(const double *s, int n, int w, bool oneRow)
{
    std::vector<double> sums(n);
    if (w <= 2 || oneRow) {
        double before = start(s, w);
        // Each sum comes from the one before it, so rounding errors carry along the row and must
        // be carried here too.
        for (int x = 0; x < n; ++x) sums[x] = before + s[x + w - 1], before = sums[x] - s[x];
    } else if (w == 3) {
        for (int x = 0; x < n; ++x) sums[x] = (s[x] + s[x + 1]) + s[x + 2];
    } else if (w == 5) {
        for (int x = 0; x < n; ++x) sums[x] = ((s[x] + s[x + 1]) + (s[x + 2] + s[x + 3])) + s[x + 4];
    } else {
        // Even and odd positions form two separate chains, each moving two elements at a time. For
        // w = 4, before starts as s[0] + (s[1] + s[2]); after sums[0] it gains s[4] and loses s[1]
        // and s[0], ready for sums[2].
        for (int odd = 0; odd < 2; ++odd) {
            double before = s[odd];
            for (int i = 1; i < w - 1; i += 2) before += i + 1 < w - 1 ? s[odd + i] + s[odd + i + 1] : s[odd + i];
            for (int x = odd; x < n; x += 2) {
                sums[x] = before + s[x + w - 1];
                // The test keeps s[x + w] inside the row, which has n + w - 1 elements.
                if (x + 2 < n) before = ((sums[x] + s[x + w]) - s[x + 1]) - s[x];
            }
        }
    }
    return sums;
}

} // namespace

TEST(FilterBox, addsInItsOrder)
{
    for (ImageSize mask : {ImageSize{1, 1},
                           {2, 1},
                           {3, 1},
                           {5, 1},
                           {19, 1},
                           {30, 1},
                           {31, 1},
                           {70, 1},
                           {1, 4},
                           {2, 3},
                           {3, 2},
                           {3, 7},
                           {5, 5},
                           {4, 2},
                           {6, 3},
                           {7, 7},
                           {8, 4},
                           {11, 2}})
        for (int width : {1, 2, 3, 4, 7, 8, 21})
            for (int height : {1, 2, 3, 5, 9})
                for (bool atEnd : {false, true}) {
                    const Image<double> src(
                        Shape{{width + mask.width - 1, height + mask.height - 1}, atEnd ? 3 : 0, atEnd});
                    Image<double> dst(Shape{{width, height}, atEnd ? 0 : 1, atEnd}), expected = dst;
                    std::vector<std::vector<double>> sums;
                    for (int y = 0; y < height + mask.height - 1; ++y)
                        sums.push_back(sumsOfRow(Rows{src.first, src.step}(y), width, mask.width, mask.height == 1));
                    // Multiplying by the reciprocal can round differently from dividing by the
                    // area, so the factor has to be formed first.
                    const double factor = 1 / (double(mask.width) * mask.height);
                    for (int x = 0; x < width; ++x) {
                        // Holds all but the newest row of the window. For a height of 3 it starts
                        // as row 1 plus row 0, and row 0 is taken off again after the first sum.
                        double before = sums[0][x];
                        for (int y = 1; y < mask.height - 1; ++y) before = sums[y][x] + before;
                        for (int y = 0; y < height; ++y) {
                            const double newest = sums[y + mask.height - 1][x],
                                         sum = mask.height > 1 ? newest + before : newest;
                            expected.set(x, y, 0, factor * sum);
                            before = sum - sums[y][x];
                        }
                    }
                    // The filter gets a pointer to the anchor's pixel in the first window, not to
                    // the window's corner: for a 5x5 mask that is column 2 of row 4.
                    const ImagePoint anchor = {mask.width / 2, mask.height - 1};
                    const double *first = Rows{src.first, src.step}(anchor.y) + anchor.x;
                    ASSERT_EQ(call(axoiFilterBox_64f_C1R, first, src.step, dst.first, dst.step, {width, height}, mask,
                                   anchor),
                              StatusOk);
                    ASSERT_TRUE(same(dst, expected)) << "mask " << mask.width << "x" << mask.height;
                }
}

TEST(FilterBox, refusesBadArgumentsInOrder)
{
    double src[9]{}, dst[3]{};
    const auto filter = [&](const double *from, s32 srcStep, s32 dstStep, ImageSize size, ImageSize mask) {
        return axoiFilterBox_64f_C1R(from, srcStep, dst, dstStep, size, mask, {0, 0});
    };
    EXPECT_EQ(filter(nullptr, 0, 0, {0, 0}, {0, 0}), StatusNullPointer);
    EXPECT_EQ(filter(src, 0, 0, {0, 3}, {1, 1}), StatusBadSize);
    EXPECT_EQ(filter(src, 0, 0, {1, 3}, {1, 0}), StatusBadSize);
    // One result under a mask 3 wide reads three doubles, so a source row needs 24 bytes and a
    // result row 8; one byte less is refused.
    EXPECT_EQ(filter(src, 23, 8, {1, 3}, {3, 1}), StatusBadStep);
    EXPECT_EQ(filter(src, 24, 7, {1, 3}, {3, 1}), StatusBadStep);
    EXPECT_EQ(filter(src, 24, 8, {1, 3}, {3, 1}), StatusOk);
}
