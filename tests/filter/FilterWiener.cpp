/*
 * Checks the Wiener filters against a plain double precision model that recomputes the mean and
 * variance of each window. Surrounded supplies a source whose windows stay inside its memory, and
 * check runs random sizes, masks and anchors through it, with noise levels either given or left to
 * the filter to estimate. Levels go both ways: the filter reads them and, when estimating, writes
 * its results back. Separate tests cover NaN pixels and the order in which bad arguments are
 * refused.
 */
#include <axoi/filter.h>

#include <cmath>

#include "support/forms.h"
#include "support/junk.h"

using namespace test;

namespace {

template <class T>
using Filter = Status (*)(const T *, s32, T *, s32, ImageSize, ImageSize, ImagePoint, float *, u8 *);

/// An image with as much memory around it as its windows cover.
template <class T>
struct Surrounded {
    // The anchor counts from the right and bottom of the window. With a mask 4 wide and anchor.x
    // 1, left is 2: two columns before the pixel and one after it. The window of result pixel (x,
    // y) therefore starts at (x, y) of image, while the pixel itself lies at (x + left, y + top).
    Surrounded(ImageSize size, ImageSize mask, ImagePoint anchor, int channels) :
        left(mask.width - 1 - anchor.x), top(mask.height - 1 - anchor.y),
        image(Shape{{size.width + mask.width - 1, size.height + mask.height - 1}, 0, true}, channels)
    {
    }
    const T *first() const { return Rows{image.first, image.step}(top) + left * image.channels; }

    int left, top;
    Image<T> image;
};

template <Layout L, class T>
void check(Filter<T> filter)
{
    // A failed ASSERT leaves only the current instantiation of check; the condition keeps the
    // later ones in the same test from running their rounds.
    for (int i = 0; i < 60 && !testing::Test::HasFatalFailure(); ++i) {
        // The + 1 keeps both mask sides at 2 or more, since a side of 1 is refused.
        const ImageSize size{randomUpTo(i % 3 ? 40 : 4), randomUpTo(9)},
            mask{randomUpTo(i % 4 ? 6 : 30) + 1, randomUpTo(i % 5 ? 6 : 30) + 1};
        const ImagePoint anchor{randomUpTo(mask.width) - 1, randomUpTo(mask.height) - 1};
        const bool estimates = i % 2 != 0;
        Surrounded<T> src(size, mask, anchor, L.stored);
        const double base = sizeof(T) == 1 ? 200 : 30000, variance = sizeof(T) == 2 ? 600 : 100; // on a bright image
        const u64 most = sizeof(T) == 2 ? 100 : 40;
        // Channel 1 stays flat at base, which covers windows with no variance at all.
        src.image.fill([&](int, int, int c) { return T(base + double(randomBits() % most) * (c != 1)); });
        Image<T> dst(Shape{size, 3, true}, L.stored);

        const double area = double(mask.width) * mask.height;
        double low = INFINITY, high = -INFINITY, noise[4]{};
        for (int y = 0; y < src.image.shape.size.height; ++y)
            for (int x = 0; x < src.image.shape.size.width; ++x)
                for (int c = 0; c < L.used; ++c)
                    low = std::min(low, double(src.image(x, y, c))), high = std::max(high, double(src.image(x, y, c)));
        // Integers use the full span of their type, but floats the span found in the image,
        // surroundings included.
        const double range = sizeof(T) == 1 ? 255 : sizeof(T) == 2 ? 65535 : high - low;
        // Returns the mean and hands back the variance. Squares are taken about the finished mean,
        // hence the second pass.
        const auto moments = [&](int x, int y, int c, double &variance) {
            double sum = 0, squares = 0;
            for (int v = 0; v < mask.height; ++v)
                for (int u = 0; u < mask.width; ++u) sum += src.image(x + u, y + v, c);
            for (int v = 0; v < mask.height; ++v)
                for (int u = 0; u < mask.width; ++u) squares += std::pow(src.image(x + u, y + v, c) - sum / area, 2);
            variance = squares / area;
            return sum / area;
        };
        float levels[4]{}, given[4];
        // A level is the noise variance as a share of the squared range, 100 / (255 * 255) for 8u.
        // One zero, in channel 0, is enough to have the noise of all channels estimated.
        for (int c = 0; c < L.used; ++c)
            given[c] = levels[c] = estimates && c == 0 ? 0 : float(variance / (range * range));
        for (int c = 0; c < L.used; ++c) {
            // Without a range the level is infinite, and infinity times 0 would be NaN.
            noise[c] = range > 0 ? levels[c] * range * range : 0;
            if (!estimates) continue;
            noise[c] = 0;
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < size.width; ++x) {
                    double variance;
                    // The estimate is the average of the window variances over the result pixels.
                    moments(x, y, c, variance), noise[c] += variance / (size.width * size.height);
                }
        }
        // A float image spanning 10 or less would need a level of 100 / (10 * 10) = 1 or more,
        // which the filter refuses. Estimating rounds go on, as their first level is 0.
        if (given[0] >= 1) continue; // the image has no range to speak of

        s32 bytes;
        ASSERT_EQ(axoiFilterWienerGetBufferSize(size, mask, L.stored, &bytes), StatusOk);
        const Image<u8> buffer(Shape{{bytes, 1}, 0, true});
        const auto before = dst;
        ASSERT_EQ(callQuietly(filter, src.first(), src.image.step, dst.first, dst.step, size, mask, anchor, levels,
                              buffer.first),
                  StatusOk);
        for (int c = 0; c < L.used; ++c)
            if (!estimates) EXPECT_EQ(levels[c], given[c]);
            else EXPECT_NEAR(levels[c] * range * range, noise[c], 1e-4 * noise[c] + 1e-6);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < L.stored; ++c) {
                    // Channels that are stored but not used must keep what dst held before the
                    // call.
                    if (c >= L.used) {
                        ASSERT_EQ(dst(x, y, c), before(x, y, c));
                        continue;
                    }
                    double variance;
                    // With mean 200, variance 400 and noise 100 the gain is 300 / 400 = 0.75, so a
                    // pixel of 220 becomes 215. Variance below the noise gives the mean. Where
                    // there is practically no noise the pixel is kept, which also avoids 0 / 0 in
                    // a flat window.
                    const double mean = moments(x, y, c, variance), pixel = src.image(x + src.left, y + src.top, c),
                                 gain = std::max(variance - noise[c], 0.) / std::max(variance, noise[c]),
                                 expected = noise[c] * area < 0x1p-23 ? pixel : mean + gain * (pixel - mean);
                    // Integer results may be off by 0.5 from rounding.
                    ASSERT_NEAR(dst(x, y, c), expected, (std::is_integral_v<T> ? 0.5 : 0) + base * 1e-6)
                        << x << ", " << y << ", channel " << c << " of " << size.width << "x" << size.height
                        << ", mask " << mask.width << "x" << mask.height;
                }
    }
}

TEST(FilterWiener, weighsPixelsAgainstTheirMeans)
{
// N is the type as spelled in function names and T the C++ type, as in 16s and s16.
#define CHECK_WIENER(L, N, T) check<L, T>(axoiFilterWiener_##N##_##L##R);
#define CHECK_ALL(N, T) CHECK_WIENER(C1, N, T) CHECK_WIENER(C3, N, T) CHECK_WIENER(C4, N, T) CHECK_WIENER(AC4, N, T)
    CHECK_ALL(8u, u8)
    CHECK_ALL(16s, s16)
    CHECK_ALL(32f, float)
}

TEST(FilterWiener, keepsNansWithinTheirWindows)
{
    const ImageSize size{30, 20}, mask{4, 3};
    const ImagePoint anchor{1, 2};
    Surrounded<float> src(size, mask, anchor, 1);
    src.image.fill([](int, int, int) { return float(randomBits() % 100); });
    // Positions in the whole 33x22 image. The last two lie on its edges: column 32 is reached only
    // by windows at x = 29, and (0, 21) only by the window at (0, 19).
    const ImagePoint bad[] = {{5, 4}, {6, 4}, {32, 9}, {0, 21}};
    for (ImagePoint p : bad) src.image.set(p.x, p.y, 0, NAN);
    s32 bytes;
    ASSERT_EQ(axoiFilterWienerGetBufferSize(size, mask, 1, &bytes), StatusOk);
    const Image<u8> buffer(ImageSize{bytes, 1});
    Image<float> dst(size);
    for (float level : {0.f, 0.01f}) {
        ASSERT_EQ(axoiFilterWiener_32f_C1R(src.first(), src.image.step, dst.first, dst.step, size, mask, anchor, &level,
                                           buffer.first),
                  StatusOk);
        // NaN fails this too, so the estimate made for level 0 must not be spoilt by the bad
        // pixels.
        EXPECT_GT(level, 0);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) {
                // Exactly the windows that contain a bad pixel may give NaN; sums carried along a
                // row must not pass it on to later windows.
                const bool holds = std::any_of(std::begin(bad), std::end(bad), [&](ImagePoint p) {
                    return p.x >= x && p.x < x + mask.width && p.y >= y && p.y < y + mask.height;
                });
                ASSERT_EQ(std::isnan(dst(x, y)), holds) << x << ", " << y;
            }
    }
}

TEST(FilterWiener, refusesInItsOrder)
{
    u8 pixels[400]{}, buffer[4000];
    float levels[4] = {0.5f, 0.5f, 0.5f, 2};
    const auto run = [&](u8 *dst, ImageSize size, ImageSize mask, ImagePoint anchor, s32 step) {
        // The source starts five rows of 20 bytes in, leaving memory for the row above that the
        // 2x2 mask with anchor {1, 0} reads.
        return axoiFilterWiener_8u_AC4R(pixels + 100, step, dst, 20, size, mask, anchor, levels, buffer);
    };
    // Each call mends only the fault reported by the one before, which fixes the order.
    EXPECT_EQ(run(nullptr, {0, 1}, {1, 2}, {2, 0}, 0), StatusNullPointer);
    EXPECT_EQ(run(pixels, {0, 1}, {1, 2}, {2, 0}, 0), StatusBadSize);
    EXPECT_EQ(run(pixels, {2, 1}, {1, 2}, {2, 0}, 0), StatusBadMask);
    EXPECT_EQ(run(pixels, {2, 1}, {2, 2}, {2, 0}, 0), StatusBadAnchor);
    EXPECT_EQ(run(pixels, {2, 1}, {2, 2}, {1, 0}, 0), StatusBadStep);
    EXPECT_EQ(run(pixels, {2, 1}, {2, 2}, {1, 0}, 20), StatusOk); // a fourth level isn't read
    // Valid levels are at least 0 and below 1. The third is the last one read in this layout.
    for (float level : {-0.1f, 1.f, NAN}) {
        levels[2] = level;
        EXPECT_EQ(run(pixels, {2, 1}, {2, 2}, {1, 0}, 20), StatusBadNoiseLevel);
    }
    s32 bytes;
    // The mask is bad here as well, so the channel count is judged first.
    EXPECT_EQ(axoiFilterWienerGetBufferSize({1, 1}, {1, 2}, 2, &bytes), StatusBadChannelCount);
    EXPECT_EQ(axoiFilterWienerGetBufferSize({1, 1}, {1, 2}, 3, &bytes), StatusBadMask);
    EXPECT_EQ(axoiFilterWienerGetBufferSize({1 << 27, 1}, {2, 2}, 1, &bytes), StatusSizeOverflow);
}

} // namespace
