/*
 * Checks a transform that splits an image into four half-size bands, and its inverse that joins
 * them, against sums written out directly. Each round draws two random filters, lets the library
 * size and initialise a spec and a buffer for them, runs the transform on images with just the
 * margin the taps can reach, and compares the pixels for equality. A last test passes several bad
 * arguments at once to pin which one is reported first.
 */
#include <axoi/transform.h>

#include <cmath>
#include <vector>

#include "support/image.h"

using namespace test;

namespace {

// Two filters, each applied both along rows and down columns. Taps are quarters from -2 to 2, so a
// product of two is a multiple of 1/16 and at most 4. Even 21 x 21 products with pixels up to 50
// add up to at most 88200, or 1411200 sixteenths, which fits a float's 24 bits. Larger taps or
// pixels could break the exact comparisons.
struct Filters {
    std::vector<float> taps[2];
    int anchor[2];

    Filters()
    {
        for (int f = 0; f < 2; ++f) {
            // Seven times in eight the length is 2 to 10, otherwise 2 to 21.
            taps[f].resize(2 + randomBits() % (randomBits() % 8 ? 9 : 20));
            for (float &tap : taps[f]) tap = float(int(randomBits() % 17) - 8) / 4; // sums are exact
            anchor[f] = int(randomBits() % taps[f].size());
        }
    }
    int length(int f) const { return int(taps[f].size()); }
    /// Tap i, or 0 beyond the filter.
    float operator()(int f, int i) const { return i < 0 || i >= length(f) ? 0 : taps[f][std::size_t(i)]; }
};

// Holds the spec and work buffer of one transform. The pointers it hands out lead into its own
// blocks, so it has to live until the transform has run.
struct Memory {
    Memory(int channels, const Filters &f, bool inverse)
    {
        s32 specSize, bufferSize;
        EXPECT_EQ((inverse ? axoiWTInvGetSize_32f : axoiWTFwdGetSize_32f)(
                      channels, f.length(0), f.anchor[0], f.length(1), f.anchor[1], &specSize, &bufferSize),
                  StatusOk);
        specSize += int(randomBits() % 2); // for any address
        // The order counts: spec() takes entry 0 and buffer() entry 1.
        block.emplace_back(Shape{{specSize, 1}, 0, true}), block.emplace_back(Shape{{bufferSize, 1}, 0, true});
        const auto init = inverse         ? channels == 1 ? axoiWTInvInit_32f_C1R : axoiWTInvInit_32f_C3R
                          : channels == 1 ? axoiWTFwdInit_32f_C1R
                                          : axoiWTFwdInit_32f_C3R;
        EXPECT_EQ(init(spec(), f.taps[0].data(), f.length(0), f.anchor[0], f.taps[1].data(), f.length(1), f.anchor[1]),
                  StatusOk);
    }
    WtSpec *spec() const { return (WtSpec *)block[0].first; }
    u8 *buffer() const { return block[1].first; }

private:
    std::vector<Image<u8>> block;
};

float smallInteger() { return float(int(randomBits() % 101) - 50); }

} // namespace

TEST(WT, partsAnImageIntoBands)
{
    for (int i = 0; i < 100 && !HasFailure(); ++i) {
        const int C = i % 2 ? 1 : 3;
        const Filters f;
        // Every twentieth round is 300 pixels wide; i is even then, so those images have three
        // channels.
        const ImageSize size = {i % 20 ? 1 + int(randomBits() % 20) : 300, 1 + int(randomBits() % 5)};
        // Output x reads source pixels 2x + anchor - k for each tap k, so the first needs length -
        // 1 - anchor pixels before the image and the last needs anchor - 1 after it. With length 4
        // and anchor 1 that is 2 before and 0 after. The larger need of the two filters serves
        // both directions; right is -1 if both anchors are 0.
        const int left = std::max(f.length(0) - 1 - f.anchor[0], f.length(1) - 1 - f.anchor[1]),
                  right = std::max(f.anchor[0], f.anchor[1]) - 1;
        Image<float> src(Shape{{left + 2 * size.width + right, left + 2 * size.height + right}, i % 3, i % 5 < 3}, C);
        src.fill([](int, int, int) { return smallInteger(); });
        std::vector<Image<float>> bands(4, Image<float>(Shape{size, 2, true}, C));
        const Memory memory(C, f, false);
        const auto &b = bands;
        // The source pointer goes to the pixel behind the margin, left rows down and left * C
        // floats along, so that negative offsets stay inside the image.
        ASSERT_EQ(call(C == 1 ? axoiWTFwd_32f_C1R : axoiWTFwd_32f_C3R, Rows{src.first, src.step}(left) + left * C,
                       src.step, b[0].first, b[0].step, b[1].first, b[1].step, b[2].first, b[2].step, b[3].first,
                       b[3].step, size, memory.spec(), memory.buffer()),
                  StatusOk);
        for (int band = 0; band < 4; ++band) {
            // Bit 0 of the band picks the filter for columns and bit 1 the one for rows: band 1
            // has filter 0 along and filter 1 down.
            const int down = band % 2, along = band / 2;
            bands[band].fill([&](int x, int y, int c) { return b[band](x, y, c) + 0.f; }); // no negative zeros
            EXPECT_TRUE(same(b[band], b[band].with([&](int x, int y, int c) {
                float sum = 0;
                for (int j = 0; j < f.length(down); ++j)
                    for (int k = 0; k < f.length(along); ++k)
                        sum += f(down, j) * f(along, k) *
                               src(left + 2 * x + f.anchor[along] - k, left + 2 * y + f.anchor[down] - j, c);
                return sum;
            }))) << "band "
                 << band;
        }
    }
}

TEST(WT, joinsBandsToAnImage)
{
    for (int i = 0; i < 100 && !HasFailure(); ++i) {
        const int C = i % 2 ? 1 : 3;
        const Filters f;
        const ImageSize size = {i % 20 ? 1 + int(randomBits() % 20) : 300, 1 + int(randomBits() % 5)};
        int left[2], right[2];
        // Here a band pixel u counts for output x if x - 2u + anchor is a tap index. Length 5 and
        // anchor 2 give 1 and 1: at x = 0, u = -1 meets tap 4, the last, and at the final x the
        // pixel just past the band meets tap 1.
        for (int k = 0; k < 2; ++k) left[k] = (f.length(k) - 1 - f.anchor[k]) / 2, right[k] = (f.anchor[k] + 1) / 2;
        std::vector<Image<float>> bands;
        // Keeps the images from being moved as the vector grows, since first collects pointers
        // into them.
        bands.reserve(4);
        const float *first[4];
        for (int band = 0; band < 4; ++band) {
            const int down = band % 2, along = band / 2;
            bands.emplace_back(
                Shape{{left[along] + size.width + right[along], left[down] + size.height + right[down]}, 1, i % 5 < 3},
                C);
            bands[band].fill([](int, int, int) { return smallInteger(); });
            first[band] = Rows{bands[band].first, bands[band].step}(left[down]) + left[along] * C;
        }
        const auto &b = bands;
        Image<float> dst(Shape{{2 * size.width, 2 * size.height}, 3, true}, C);
        const auto expected = dst.with([&](int x, int y, int c) {
            float sum = 0;
            for (int band = 0; band < 4; ++band) {
                const int down = band % 2, along = band / 2;
                // Goes over the whole band with its margins; f gives 0 outside its taps, so pixels
                // out of reach drop out by their zero weight.
                for (int v = -left[down]; v < size.height + right[down]; ++v)
                    for (int u = -left[along]; u < size.width + right[along]; ++u)
                        if (const float w = f(down, y - 2 * v + f.anchor[down]) * f(along, x - 2 * u + f.anchor[along]))
                            sum += w * b[band](left[along] + u, left[down] + v, c);
            }
            return sum + 0;
        });
        const Memory memory(C, f, true);
        ASSERT_EQ(call(C == 1 ? axoiWTInv_32f_C1R : axoiWTInv_32f_C3R, first[0], b[0].step, first[1], b[1].step,
                       first[2], b[2].step, first[3], b[3].step, size, dst.first, dst.step, memory.spec(),
                       memory.buffer()),
                  StatusOk);
        dst.fill([&](int x, int y, int c) { return dst(x, y, c) + 0.f; }); // no negative zeros
        EXPECT_TRUE(same(dst, expected));
    }
}

// Calls carry several faults at once, and the status tells which check comes first. Mending one
// argument at a time walks down the order.
TEST(WT, refusesInItsOrder)
{
    s32 a = 7, b = 7;
    EXPECT_EQ(axoiWTFwdGetSize_32f(2, 1, 0, 2, 0, &a, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiWTFwdGetSize_32f(2, 1, 0, 2, 0, &a, &b), StatusBadChannelCount);
    EXPECT_EQ(axoiWTInvGetSize_32f(1, 1, 0, 2, 2, &a, &b), StatusBadSize);
    EXPECT_EQ(axoiWTInvGetSize_32f(1, 2, 0, 2, 2, &a, &b), StatusBadAnchor);
    EXPECT_EQ(axoiWTFwdGetSize_32f(1, 2147483647, 0, 2, 0, &a, &b), StatusSizeOverflow);
    // A refused size query leaves its outputs as they were.
    EXPECT_TRUE(a == 7 && b == 7);

    const float taps[2] = {1, 1};
    s32 spec[16] = {};
    float x[4] = {};
    u8 buffer[8192];
    const auto one = [&](const float *src, ImageSize size, s32 step) {
        return axoiWTFwd_32f_C1R(src, step, x, 4, x, 4, x, 4, x, 4, size, (WtSpec *)spec, buffer);
    };
    // The spec is still all zeros, the width 0 and the step 0, yet the null source is reported
    // first.
    EXPECT_EQ(one(nullptr, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(one(x, {0, 1}, 0), StatusSpecMismatch);
    // With three channels the order differs: the spec is judged before the null source.
    EXPECT_EQ(axoiWTFwd_32f_C3R(nullptr, 4, x, 4, x, 4, x, 4, x, 4, {0, 1}, (WtSpec *)spec, buffer),
              StatusSpecMismatch);
    // With a proper spec the same call gets as far as the size, and then the step.
    axoiWTFwdInit_32f_C1R((WtSpec *)spec, taps, 2, 0, taps, 2, 0);
    EXPECT_EQ(spec[0], 50);
    EXPECT_EQ(one(x, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(one(x, {1, 1}, 0), StatusBadStep);
    for (int impossible : {1, 2, 3, 4}) { // lengths and anchors
        // Initialised afresh each time, so that just one word is wrong; size and step are good,
        // which leaves the spec as the only cause.
        axoiWTFwdInit_32f_C1R((WtSpec *)spec, taps, 2, 0, taps, 2, 0);
        spec[impossible] = -1;
        EXPECT_EQ(one(x, {1, 1}, 4), StatusSpecMismatch) << impossible;
    }
}
