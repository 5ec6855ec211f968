/*
 * Compares adaptive thresholding, by box mean and by Gaussian mean, with a direct calculation for
 * each pixel. forCases draws size, mask, border, delta and whether to work in place; each check
 * then builds the expected image, queries the buffer size and lets run call the filter. The
 * Gaussian form also needs a spec, initialised before the filter sees it. The box comparison is
 * done in integers, while the Gaussian one repeats the exact sequence of float roundings. The
 * remaining tests cover flat images, a vanishing sigma and the order in which bad arguments are
 * refused.
 */
#include <axoi/filter.h>

#include <cmath>

#include "support/bordered.h"

using namespace test;

namespace {

constexpr u8 above = 200, others = 3;

/// Runs in a buffer of the size that the query asks for, at any address.
template <class F>
void run(const BorderedImage<u8> &src, Image<u8> &dst, bool inPlace, s32 bytes, F filter)
{
    const Image<u8> buffer(Shape{{bytes, 1}, 0, randomBits() % 2 != 0});
    const u8 *from = src.first();
    s32 step = src.image.step;
    // In place, the destination doubles as the source, so the caller must have put the pixels into
    // it beforehand.
    if (inPlace) from = dst.first, step = dst.step;
    ASSERT_EQ(filter(from, step, dst.first, dst.step, buffer.first), StatusOk);
}

BorderMode someBorder()
{
    // Draws a random set of sides whose neighbours are read from memory; the remaining sides
    // replicate or use the constant. One draw in five reads all sides from memory.
    const BorderMode sides = BorderMode(randomBits() & BorderAllInMemory);
    return randomBits() % 5 ? sides | (randomBits() % 2 ? BorderReplicate : BorderConstant) : BorderAllInMemory;
}

float randomDelta()
{
    // Includes values close to the limits of a byte and tiny fractions of either sign. The last
    // entry spreads a random 32-bit number over -32 to 32.
    const float some[] = {0, 1, -1, 0.1f, -0.04f, 255, -254.9f, 20, float(s32(randomBits())) / float(1 << 26)};
    return some[randomBits() % std::size(some)];
}

/// f(x, y, threshold's pixels) for every case.
struct Case {
    ImageSize size;
    int k;
    BorderMode border;
    float delta;
    bool inPlace;
};
template <class F>
void forCases(int rounds, F test)
{
    for (int i = 0; i < rounds && !testing::Test::HasFatalFailure(); ++i) {
        // Masks are odd: 3 to 17 as a rule, and up to 41 in every fourth round, often larger than
        // the image.
        const int k = 2 * int(randomBits() % (i % 4 ? 8 : 20)) + 3;
        BorderMode border = someBorder();
        const bool inPlace = i % 3 == 0;
        // Keeps the low four bits and drops the flags for sides in memory. If nothing remains,
        // replication steps in.
        if (inPlace) border &= 15, border = border ? border : BorderReplicate; // its pixels lie in the region alone
        test(Case{{randomUpTo(i % 3 ? 100 : 5), randomUpTo(i % 5 ? 30 : 3)}, k, border, randomDelta(), inPlace});
    }
}

/// A flat image with a few steps, so that pixels come near their means.
void flatten(BorderedImage<u8> &src)
{
    const u8 level = u8(randomBits());
    // The level rises by one every 40 columns and wraps from 255 to 0.
    if (randomBits() % 2) src.image.fill([&](int x, int, int) { return u8(level + x / 40); });
}

TEST(ThresholdAdaptive, comparesWithTheMeanOfEveryWindow)
{
    const auto check = [](Case c) {
        BorderedImage<u8> src(Shape{c.size, 3, true}, 1, {c.k, c.k}, c.border);
        flatten(src);
        Image<u8> dst(Shape{c.size, 5, true});
        if (c.inPlace) dst.fill([&](int x, int y, int) { return src(x, y, 0); });
        // Multiplying pixel > mean - delta by the area avoids a division. Rounding area * delta up
        // changes nothing, since the other terms are whole. For k = 3 and delta 0.1, 0.9 becomes
        // 1: a flat 10 gives 90 > 90 - 1 and is above, but with delta 0 it is not.
        const s64 area = s64(c.k) * c.k, less = s64(std::ceil(float(area) * c.delta));
        const auto expected = dst.with([&](int x, int y, int) {
            s64 sum = 0;
            // Division truncates towards zero, so -3 / 2 is -1 and the window is symmetric about
            // its pixel.
            for (int v = -c.k / 2; v <= c.k / 2; ++v)
                for (int u = -c.k / 2; u <= c.k / 2; ++u) sum += src(x + u, y + v, 0);
            return area * src(x, y, 0) > sum - less ? above : others;
        });
        s32 bytes;
        ASSERT_EQ(axoiThresholdAdaptiveBoxGetBufferSize(c.size, {c.k, c.k}, ElementType8u, 1, &bytes), StatusOk);
        run(src, dst, c.inPlace, bytes, [&](const u8 *from, s32 step, u8 *to, s32 toStep, u8 *buffer) {
            if (c.inPlace)
                return call(axoiThresholdAdaptiveBox_8u_C1IR, to, toStep, c.size, {c.k, c.k}, c.delta, above, others,
                            c.border, *src.constant, buffer);
            return call(axoiThresholdAdaptiveBox_8u_C1R, from, step, to, toStep, c.size, {c.k, c.k}, c.delta, above,
                        others, c.border, *src.constant, buffer);
        });
        ASSERT_TRUE(same(dst, expected)) << "mask " << c.k << ", border " << c.border << ", delta " << c.delta;
    };
    forCases(300, check);
    // Masks far beyond the random ones, on images much smaller than the mask.
    check({{40, 3}, 131, BorderReplicate, 2.5f, false});
    check({{3, 2}, 2061, BorderConstant, -1.25f, false});
}

/// Weighted sums in the order of roundings that is part of the result.
template <class Value>
float weigh(const float *t, int k, Value value, bool down, float less)
{
    // The weights are symmetric, so pixels at equal distance from the centre are added first and
    // share one weight.
    const auto pair = [&](int i) { return value(i) + value(k - 1 - i); };
    const float centre = value(k / 2);
    // std::fma rounds once where a product and a sum would round twice, so neither the nesting nor
    // the order may change. In the column pass the small masks subtract less in the innermost
    // step.
    if (k == 3) return std::fma(t[0], pair(0), down ? std::fma(t[1], centre, -less) : t[1] * centre);
    if (k == 5 && down) return std::fma(t[1], pair(1), std::fma(t[0], pair(0), std::fma(t[2], centre, -less)));
    // The row pass of five starts from the inner pair, whereas the column pass above starts from
    // the centre and adds the inner pair last.
    if (k == 5) return std::fma(t[0], pair(0), std::fma(t[2], centre, t[1] * pair(1)));
    float sum = 0;
    // Longer masks add from the outermost pair inwards and take the centre last; less is
    // subtracted after that, with a rounding of its own.
    for (int i = 0; i < k / 2; ++i) sum = std::fma(t[i], pair(i), sum);
    sum = std::fma(t[k / 2], centre, sum);
    return down ? sum - less : sum;
}

TEST(ThresholdAdaptive, comparesWithWeightedMeansToTheBit)
{
    forCases(300, [](Case c) {
        BorderedImage<u8> src(Shape{c.size, 3, true}, 1, {c.k, c.k}, c.border);
        flatten(src);
        Image<u8> dst(Shape{c.size, 5, true});
        if (c.inPlace) dst.fill([&](int x, int y, int) { return src(x, y, 0); });

        // Half the rounds pass a sigma of 0.25 to 5. The others pass 0, which stands for one
        // derived from the mask: 0.8 for k = 3 and 1.1 for k = 5.
        const float given = randomBits() % 2 ? float(randomUpTo(20)) / 4 : 0,
                    sigma = given > 0 ? given : std::fma(0.3f, std::fma(float(c.k - 1), 0.5f, -1.f), 0.8f);
        std::vector<float> weights, rows(std::size_t(c.k));
        float sum = 0;
        for (int i = -c.k / 2; i <= c.k / 2; ++i)
            weights.push_back(float(std::exp(double(-float(i * i) / (sigma * (sigma + sigma)))))),
                sum += weights.back();
        // Multiplying by the rounded reciprocal can differ in the last bit from dividing by the
        // sum, so this form must stay.
        for (float &w : weights) w *= 1 / sum;
        const auto expected = dst.with([&](int x, int y, int) {
            // First weighs each of the k rows across, then the k results down; rows is scratch
            // space that the next pixel overwrites.
            for (int v = 0; v < c.k; ++v)
                rows[std::size_t(v)] = weigh(
                    weights.data(), c.k, [&](int u) { return float(src(x + u - c.k / 2, y + v - c.k / 2, 0)); }, false,
                    0);
            const auto row = [&](int v) { return rows[std::size_t(v)]; };
            // A delta over 255 puts every pixel above, and one of -255 or less puts none there,
            // without a look at the mean. In between, the threshold is raised by 2^-11, so that a
            // mean rounded slightly below its pixel does not lift it.
            const bool isAbove =
                c.delta > 255 ||
                (c.delta > -255 && float(src(x, y, 0)) > weigh(weights.data(), c.k, row, true, c.delta - 0x1p-11f));
            return isAbove ? above : others;
        });

        s32 specBytes, bytes;
        // The query gives both sizes, Init then fills the spec, and only after that may the filter
        // use it.
        ASSERT_EQ(axoiThresholdAdaptiveGaussGetBufferSize(c.size, {c.k, c.k}, ElementType8u, 1, &specBytes, &bytes),
                  StatusOk);
        const Image<u8> block(Shape{{specBytes, 1}, 0, true});
        const auto spec = (AdaptiveGaussSpec *)block.first;
        ASSERT_EQ(call(axoiThresholdAdaptiveGaussInit, c.size, {c.k, c.k}, ElementType8u, 1, given, spec), StatusOk);
        run(src, dst, c.inPlace, bytes, [&](const u8 *from, s32 step, u8 *to, s32 toStep, u8 *buffer) {
            if (c.inPlace)
                return call(axoiThresholdAdaptiveGauss_8u_C1IR, to, toStep, c.size, c.delta, above, others, c.border,
                            *src.constant, spec, buffer);
            return call(axoiThresholdAdaptiveGauss_8u_C1R, from, step, to, toStep, c.size, c.delta, above, others,
                        c.border, *src.constant, spec, buffer);
        });
        ASSERT_TRUE(same(dst, expected)) << "mask " << c.k << ", border " << c.border << ", delta " << c.delta;
    });
}

TEST(ThresholdAdaptive, leavesFlatAreasBelow)
{
    const ImageSize size{60, 20};
    // These masks take each branch of the weighing: three, five, and the general loop. Delta is 0,
    // so a flat pixel equals its mean and must give 0 at all 256 levels.
    for (int k : {3, 5, 7, 9, 21}) {
        s32 specBytes, bytes;
        axoiThresholdAdaptiveGaussGetBufferSize(size, {k, k}, ElementType8u, 1, &specBytes, &bytes);
        const Image<u8> block(ImageSize{specBytes, 1}), buffer(ImageSize{bytes, 1});
        const auto spec = (AdaptiveGaussSpec *)block.first;
        axoiThresholdAdaptiveGaussInit(size, {k, k}, ElementType8u, 1, 0, spec);
        for (int level = 0; level < 256; ++level) {
            const Image<u8> src = Image<u8>(size).with([=](int, int, int) { return level; });
            Image<u8> dst(size);
            axoiThresholdAdaptiveGauss_8u_C1R(src.first, src.step, dst.first, dst.step, size, 0, 1, 0, BorderReplicate,
                                              0, spec, buffer.first);
            ASSERT_TRUE(same(dst, dst.with([](int, int, int) { return 0; }))) << level << ", mask " << k;
        }
    }
}

TEST(ThresholdAdaptive, weighsOnlyThePixelWhereSigmaIsTiny)
{
    const Image<u8> src(ImageSize{40, 9});
    Image<u8> dst(src.shape);
    u8 block[64], buffer[4000];
    const auto spec = (AdaptiveGaussSpec *)block;
    // The square of 1e-25 underflows to 0 in a float, and the usual exponent would be 0 / 0 at the
    // centre. The mean has to be the pixel itself, which exceeds itself less the delta of 1.
    axoiThresholdAdaptiveGaussInit(src.shape.size, {3, 3}, ElementType8u, 1, 1e-25f, spec);
    axoiThresholdAdaptiveGauss_8u_C1R(src.first, src.step, dst.first, dst.step, src.shape.size, 1, above, others,
                                      BorderReplicate, 0, spec, buffer);
    EXPECT_TRUE(same(dst, dst.with([](int, int, int) { return above; })));
}

TEST(ThresholdAdaptive, refusesInItsOrder)
{
    u8 image[100]{}, buffer[4000], block[64];
    s32 specBytes, bytes = 7;
    const auto spec = (AdaptiveGaussSpec *)block;
    const ImageSize size{10, 10};
    const auto query = axoiThresholdAdaptiveBoxGetBufferSize;
    // Each of these calls mends the argument that the one before was refused for, which lays bare
    // the order: pointer, size, mask, element type, channels.
    EXPECT_EQ(query({0, 1}, {2, 2}, 5, 3, nullptr), StatusNullPointer);
    EXPECT_EQ(query({0, 1}, {2, 2}, 5, 3, &bytes), StatusBadSize);
    EXPECT_EQ(query(size, {3, 5}, 5, 3, &bytes), StatusBadMask);
    EXPECT_EQ(query(size, {3, 3}, 5, 3, &bytes), StatusBadElementType);
    EXPECT_EQ(query(size, {3, 3}, 1, 3, &bytes), StatusBadChannelCount);
    // The size of the image alone is no obstacle here; with the same image, a mask of 50001 makes
    // the query overflow.
    EXPECT_EQ(query({50000, 50000}, {3, 3}, 1, 1, &bytes), StatusOk);
    EXPECT_EQ(query({50000, 50000}, {50001, 50001}, 1, 1, &bytes), StatusSizeOverflow);
    // Reset so that the next refusal can be seen to leave the other output alone.
    bytes = 7;
    EXPECT_EQ(axoiThresholdAdaptiveGaussGetBufferSize(size, {3, 3}, 1, 1, nullptr, &bytes), StatusNullPointer);
    EXPECT_EQ(bytes, 7);

    const auto box = [&](const u8 *src, ImageSize size, ImageSize mask, BorderMode border) {
        return axoiThresholdAdaptiveBox_8u_C1R(src, 10, image, 10, size, mask, 0, 1, 1, border, 0, buffer);
    };
    EXPECT_EQ(box(nullptr, {0, 0}, {2, 2}, 0), StatusNullPointer);
    EXPECT_EQ(box(image, {0, 0}, {2, 2}, 0), StatusBadSize);
    EXPECT_EQ(box(image, size, {2, 2}, 0), StatusBadMask);
    for (BorderMode border : {0, 3, 0xF3, 0x101, 0x70, 4, 7})
        EXPECT_EQ(box(image, size, {3, 3}, border), StatusBadBorder);

    const auto gauss = [&](ImageSize size, BorderMode border) {
        return axoiThresholdAdaptiveGauss_8u_C1IR(image, 10, size, 0, 1, 1, border, 0, spec, buffer);
    };
    // A cleared block is not a spec from Init. It is reported only once size and border are in
    // order.
    std::memset(block, 0, sizeof block);
    EXPECT_EQ(gauss({10, 0}, 3), StatusBadSize);
    EXPECT_EQ(gauss(size, 3), StatusBadBorder);
    EXPECT_EQ(gauss(size, 1), StatusSpecMismatch);
    ASSERT_EQ(axoiThresholdAdaptiveGaussGetBufferSize(size, {3, 3}, 1, 1, &specBytes, &bytes), StatusOk);
    ASSERT_LE(specBytes, s32(sizeof block));
    // This array was the destination of the refused calls, none of which may have written to it.
    for (u8 pixel : image) EXPECT_EQ(pixel, 0);
}

} // namespace
