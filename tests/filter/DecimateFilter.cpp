/*
 * Checks the row and column decimation filters against a table of integer taps. Each group of
 * source pixels yields one result per phase of its fraction, and check works these out one by one
 * with a single formula whose axes swap for columns. The remaining tests cover lines too short for
 * a group and the order of refusals.
 */
#include <axoi/filter.h>

#include "support/image.h"

using namespace test;

namespace {

// `start` is the place of the first tap relative to the group's first source pixel. The weights of
// each phase add up to 256, so a constant image keeps its value after the shift by 8.
struct Phase {
    int start;
    std::vector<int> weights;
};
// Every `from` source pixels become as many results as there are phases. An entry's index in
// `fractions` is the code handed to the library.
struct Fraction {
    int from;
    std::vector<Phase> phases;
};
const Fraction fractions[] = {
    {2, {{-4, {2, -6, -15, 33, 114, 114, 33, -15, -6, 2}}}},
    {5,
     {{-4, {1, -2, -18, 49, 151, 92, -10, -9, 2}},
      {-2, {2, -9, -10, 92, 151, 49, -18, -2, 1}},
      {0, {1, -16, 13, 130, 130, 13, -16, 1}}}},
    {3, {{-3, {2, -18, 27, 163, 102, -16, -5, 1}}, {-2, {1, -5, -16, 102, 163, 27, -18, 2}}}},
    {10,
     {{-3, {3, -17, 25, 171, 94, -20, -1, 1}},
      {-2, {1, -5, -15, 119, 160, 7, -13, 2}},
      {0, {2, -21, 46, 180, 70, -22, 1}},
      {1, {2, -9, -6, 141, 141, -6, -9, 2}},
      {3, {1, -22, 70, 180, 46, -21, 2}},
      {4, {2, -13, 7, 160, 119, -15, -5, 1}},
      {5, {1, -1, -20, 94, 171, 25, -17, 3}}}},
    {4,
     {{-3, {2, -15, 22, 187, 81, -23, 2}},
      {-2, {1, -4, -14, 145, 145, -14, -4, 1}},
      {0, {2, -23, 81, 187, 22, -15, 2}}}},
};

/// In a row, or in a column with `down`. The source has as much memory before and behind it as is read.
void check(int code, int length, int across, bool down)
{
    const Fraction &f = fractions[code];
    // The first phase reaches furthest back and the last furthest ahead, so these two give the
    // margins: for code 3 they are 3 pixels before and 5 + 8 - 10 = 3 behind.
    const int groups = length / f.from, to = int(f.phases.size()), before = -f.phases[0].start,
              behind = f.phases.back().start + int(f.phases.back().weights.size()) - f.from,
              all = before + std::max(length, groups * f.from + behind);
    const auto sized = [=](int along) { return down ? ImageSize{across, along} : ImageSize{along, across}; };
    const Image<u8> src(Shape{sized(all), 0, true});
    Image<u8> dst(Shape{sized(groups * to), 3, true});
    const auto expected = dst.with([&](int x, int y, int) {
        const int i = down ? y : x, j = down ? x : y;
        const Phase &phase = f.phases[std::size_t(i % to)];
        // Half of 256, so that the shift rounds to nearest.
        int sum = 128;
        for (std::size_t k = 0; k < phase.weights.size(); ++k) {
            // For code 1 and i = 4 this is group 1 and phase 1, whose first tap falls on source
            // pixel 5 - 2 = 3.
            const int at = before + i / to * f.from + phase.start + int(k);
            sum += phase.weights[k] * (down ? src(j, at) : src(at, j));
        }
        return std::clamp(sum >> 8, 0, 255);
    });
    ASSERT_EQ(call(down ? axoiDecimateFilterColumn_8u_C1R : axoiDecimateFilterRow_8u_C1R,
                   src.first + (down ? before * src.step : before), src.step, sized(length), dst.first, dst.step, code),
              StatusOk);
    ASSERT_TRUE(same(dst, expected)) << "fraction " << code << ", length " << length;
}

TEST(DecimateFilter, weighsPixelsOfEachGroup)
{
    // An ASSERT in check leaves only check, so the loop itself has to look for a fatal failure.
    // Every eighth round may run much longer lines, but across fewer of them.
    for (int code = 0; code < 5; ++code)
        for (bool down : {false, true})
            for (int i = 0; i < 40 && !HasFatalFailure(); ++i)
                check(code, fractions[code].from + randomUpTo(i % 8 ? 90 : 3000), randomUpTo(i % 8 ? 70 : 4), down);
}

TEST(DecimateFilter, leavesWhatIsShorterThanAGroup)
{
    // Nine pixels hold no whole group of ten, so the calls succeed and the 9 in dst stays.
    u8 pixels[40]{}, dst[40] = {9};
    EXPECT_EQ(axoiDecimateFilterRow_8u_C1R(pixels, 9, {9, 1}, dst, 9, Fraction7of10), StatusOk);
    EXPECT_EQ(axoiDecimateFilterColumn_8u_C1R(pixels, 1, {1, 9}, dst, 1, Fraction7of10), StatusOk);
    EXPECT_EQ(dst[0], 9);
}

TEST(DecimateFilter, refusesInItsOrder)
{
    u8 pixels[9]{};
    for (const auto filter : {axoiDecimateFilterRow_8u_C1R, axoiDecimateFilterColumn_8u_C1R}) {
        // Each line drops one fault and shows the next: null pointer, step, size, fraction. Code 5
        // is the first past the table.
        EXPECT_EQ(filter(pixels, 0, {0, 1}, nullptr, 1, 5), StatusNullPointer);
        EXPECT_EQ(filter(pixels, 0, {0, 1}, pixels, 1, 5), StatusBadStep);
        EXPECT_EQ(filter(pixels, 1, {0, 1}, pixels, 1, 5), StatusBadSize);
        EXPECT_EQ(filter(pixels, 1, {1, 1}, pixels, 1, 5), StatusBadDecimationFraction);
        EXPECT_EQ(filter(pixels, 1, {1, 1}, pixels, 1, -1), StatusBadDecimationFraction);
    }
}

} // namespace
