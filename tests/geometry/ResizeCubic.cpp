/*
 * Checks the cubic resize functions against sums over four by four pixels, with weights computed
 * here in doubles from the parameters B and C. cubic() joins that formula to the matching Init and
 * can switch the specification to fixed point. Some tests leave the comparison to the shared
 * checks; two pass their own predicate, which repeats the arithmetic step by step and demands
 * equality. The last ones fix the order in which bad arguments are reported.
 */
#include "geometry/Kernels.h"
#include "taps.h"

using namespace test;

namespace {

u8 unused; // the buffer of an Init

// The weight at distance d, which must not be negative. Both pieces give B / 6 at d = 1, so they
// meet there. With B = 0 the weight is 1 at 0 and 0 at 1, so a position right on a pixel returns
// that pixel unchanged.
double weight(float B, float C, double d)
{
    return d < 1   ? ((2 - 1.5 * B - C) * d + 2. * B - 3 + C) * d * d + 1 - B / 3.
           : d < 2 ? ((-B / 6. - C) * d + B + 5. * C) * d * d - (2. * B + 8. * C) * d + 4 * B / 3. + 4. * C
                   : 0;
}

Kind cubic(float B, float C, bool fixed = false)
{
    return {InterpolationCubic, 2, [=](double d) { return weight(B, C, d); },
            [=](ImageSize src, ImageSize dst, ResizeSpec *spec) {
                const Status status = axoiResizeCubicInit_8u(src, dst, B, C, spec, &unused);
                // A failed Init returns its own status, and the mode is set only on a
                // specification that has been filled.
                return status || !fixed ? status : axoiResizeSetMode(AccuracyHintFast, spec);
            }};
}

} // namespace

TEST(ResizeCubic, sumsSixteenPixels)
{
#define CHECK(type, layout) checkTaps(layout.stored, cubic(0, 0.75), axoiResizeCubic_##type##_##layout##R);
    EACH_RESIZED(CHECK)
#undef CHECK
}

TEST(ResizeCubic, isExactInFixedPoint)
{
    for (const auto &[B, C] : {std::pair(0.f, 0.5f), std::pair(1.f, 0.f), std::pair(0.2f, 0.7f)}) {
        const auto accepts = [B = B, C = C](u8 value, const Taps &x, const Taps &y, bool, auto pixel) {
            const auto weightOf = [=](const Taps &taps, int k) {
                const double first = float(-1 - taps.fraction); // the only distance that is rounded
                // Weights have 14 fractional bits, and int cuts toward zero. The 1e-7 lifts
                // products that fall just short of a whole number; it also turns an exact -0.0625
                // into -1023 instead of -1024.
                return int(double(float(weight(B, C, std::fabs(k + first)))) * 16384 + 1e-7);
            };
            // Rows keep 6 of their 14 fractional bits, and the column weights add 14, hence the
            // final shift by 20; 128 and 1 << 19 are the halves that round. A lone weight of 16384
            // on 255 gives a row of 16320 and, after the second pass, 255 again. Negative weights
            // can push the sum out of range, hence the clamp.
            int sum = 1 << 19;
            for (int j = 0; j < 4; ++j) {
                int row = 128;
                for (int i = 0; i < 4; ++i) row += weightOf(x, i) * pixel(x.pixels[i], y.pixels[j]);
                sum += weightOf(y, j) * (row >> 8);
            }
            return value == std::clamp(sum >> 20, 0, 255);
        };
        checkTaps(1, cubic(B, C, true), axoiResizeCubic_8u_C1R, accepts);
        checkTaps(3, cubic(B, C, true), axoiResizeCubic_8u_C3R, accepts);
        checkTaps(4, cubic(B, C, true), axoiResizeCubic_8u_C4R, accepts);
    }
}

// Callers compare results bit by bit: weights and the order of sums are fixed.
TEST(ResizeCubic, sumsInOneOrder)
{
    const CubicKernel kernel(0, 0.5);
    checkTaps(3, cubic(0, 0.5), axoiResizeCubic_32f_C3R,
              [&](float value, const Taps &x, const Taps &y, bool, auto pixel) {
                  const auto w = kernel.weights(float(x.fraction)), v = kernel.weights(float(y.fraction));
                  float h[4];
                  for (int j = 0; j < 4; ++j) {
                      const auto s = [&](int i) { return pixel(x.pixels[i], y.pixels[j]); };
                      // fma rounds once where a product and a sum round twice, so swapping the
                      // plain product with a fused one can change the last bit. Odd and even taps
                      // are summed apart and then added.
                      h[j] = std::fma(w[3], s(3), w[1] * s(1)) + std::fma(w[0], s(0), w[2] * s(2));
                  }
                  return value == std::fma(h[3], v[3], std::fma(h[2], v[2], std::fma(h[0], v[0], h[1] * v[1])));
              });
}

TEST(CubicKernel, hasTheseWeights)
{
    using Four = std::array<float, 4>;
    // The position lies halfway between taps 1 and 2, so the distances are 1.5, 0.5, 0.5 and 1.5.
    // A negative zero for B must give the same weights as 0.
    EXPECT_EQ(CubicKernel(-0.f, 0.5).weights(0.5f), (Four{-0.0625f, 0.5625f, 0.5625f, -0.0625f}));
    EXPECT_EQ(CubicKernel(0, 0.5).weights(0), (Four{0, 1, 0, 0}));
    EXPECT_EQ(CubicKernel(1, 0).weights(0), (Four{float(1. / 6), float(2. / 3), float(1. / 6), 0}));
    for (const auto &[B, C] : {std::pair(0.f, 0.5f), std::pair(1.f, 0.f), std::pair(0.5f, 0.3f), std::pair(2.f, -1.f)})
        for (int i = 0; i < 100; ++i) {
            const float fraction = float(i) / 100;
            const Four w = CubicKernel(B, C).weights(fraction), plain = CubicKernel(B, C, true).weights(fraction);
            for (int k = 0; k < 4; ++k) {
                EXPECT_NEAR(w[k], weight(B, C, std::fabs(k - 1 - fraction)), 2e-7);
                EXPECT_NEAR(plain[k], w[k], 2e-7);
            }
        }
}

TEST(ResizeCubic, hasTwinsForLongSpecifications)
{
// The 0.3f and 0.4f appear twice and have to agree, since the lambda fills the long specification
// on its own.
#define CHECK(type, layout)                                                                       \
    checkLong(                                                                                    \
        layout.stored, cubic(0.3f, 0.4f),                                                         \
        [](ImageSize src, ImageSize dst, ResizeSpec *spec) {                                      \
            return axoiResizeCubicInit_L(src, dst, ElementType##type, 0.3f, 0.4f, spec, &unused); \
        },                                                                                        \
        axoiResizeCubic_##type##_##layout##R, axoiResizeCubic_##type##_##layout##R_L);
    EACH_RESIZED(CHECK)
#undef CHECK
}

TEST(ResizeCubic, isTheSameInTiles)
{
    checkTiles(1, cubic(0, 0.5), {333, 77}, {500, 115}, axoiResizeCubic_32f_C1R);
    checkTiles(4, cubic(0, 0.5), {1501, 501}, {3150, 1203}, axoiResizeCubic_8u_C4R);
    checkTiles(3, cubic(0, 0.5, true), {2501, 501}, {3150, 1203}, axoiResizeCubic_8u_C3R);
}

TEST(ResizeCubic, refusesInItsOrder)
{
    const ImageSize size = {8, 8};
    const Resizing cubics(size, size, size, 1, InterpolationCubic, cubic(0, 0.5).init),
        fixed(size, size, size, 1, InterpolationCubic, cubic(0, 0.5, true).init),
        linear(size, size, size, 1, InterpolationLinear, axoiResizeLinearInit_16u);
    const float src[64] = {};
    float dst[64];
    const auto resize = [&](const ResizeSpec *spec, BorderMode border) {
        return call(axoiResizeCubic_32f_C1R, src, 32, dst, 32, {0, 0}, size, border, nullptr, spec, cubics.buffer);
    };
    EXPECT_EQ(resize(cubics.spec, BorderMirror), StatusOk);
    EXPECT_EQ(resize(nullptr, BorderConstant), StatusBadBorder);
    EXPECT_EQ(resize(nullptr, BorderMirror), StatusNullPointer);
    // The float function takes neither a specification in fixed point nor one for another
    // interpolation.
    EXPECT_EQ(resize(fixed.spec, BorderMirror), StatusSpecMismatch);
    EXPECT_EQ(resize(linear.spec, BorderMirror), StatusSpecMismatch);
    EXPECT_EQ(
        axoiResizeCubic_8u_C1R_L(&unused, 1, &unused, 1, {0, 0}, size, BorderMirror, nullptr, cubics.spec, &unused),
        StatusBadBorder);
}

TEST(ResizeCubicInit, refusesInItsOrder)
{
    const Block block(2000), untouched(block);
    const ImageSize size = {5, 5}, small = {3, 5}, large = {0x2000000, 4};
    EXPECT_EQ(axoiResizeCubicInit_16u({0, 5}, size, 0, 0, block, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiResizeCubicInit_16s({0, -5}, size, 0, 0, block, &unused), WarningNothingToDo);
    // Three columns are fewer than the four taps of a cubic.
    EXPECT_EQ(axoiResizeCubicInit_32f(small, size, 0, 0, block, &unused), StatusBadSize);
    EXPECT_EQ(axoiResizeCubicInit_8u(size, {0x10000000, 1}, 0, 0, block, &unused), StatusSizeOverflow);
    // A source that is too small is reported before the element type, and the type before the
    // overflow.
    EXPECT_EQ(axoiResizeCubicInit_L(small, size, ElementType64f, 0, 0, block, &unused), StatusBadSize);
    EXPECT_EQ(axoiResizeCubicInit_L(large, size, ElementType64f, 0, 0, block, &unused), StatusBadElementType);
    EXPECT_EQ(axoiResizeCubicInit_L(large, size, ElementType32f, 0, 0, block, &unused), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeCubicInit_8u_L(large, size, 0, 0, AccuracyHintFast, block, &unused), StatusSizeOverflow);
    EXPECT_TRUE(block == untouched);
}
