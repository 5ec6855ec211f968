/*
 * Tests the gradient functions against a direct evaluation of their masks in double precision, and
 * the Sobel filters against the magnitude that the gradient functions give. The main check draws
 * sizes, borders, norms and sets of wanted results, asks for the work buffer's size, calls the
 * function, then recomputes the pixels one by one. Integer derivatives must match exactly, float
 * ones within a tolerance. Separate tests cover the choice among channels, the caller's
 * floating-point state and the order in which bad arguments are refused.
 */
#include <axoi/features.h>

#include <cmath>

#include "core/arraymath.h"
#include "core/control.h"
#include "support/bordered.h"
#include "support/junk.h"

using namespace test;

namespace {

// A pair of separable masks: `rise` differentiates along one axis while `smooth` weights the
// other. The vertical derivative is lower rows minus upper ones for all operators; `across` sets
// the sign of the horizontal one.
struct Operator {
    std::vector<int> smooth, rise;
    int across; // 1: right minus left
};
// On an image whose pixels equal x, dx is -6 for prewitt, 32 for scharr, -8 for sobel3 and -128
// for sobel5. For sobel3 that is -1 * (1 + 2 + 1) * 2.
const Operator prewitt{{1, 1, 1}, {-1, 0, 1}, -1}, scharr{{3, 10, 3}, {-1, 0, 1}, 1}, sobel3{{1, 2, 1}, {-1, 0, 1}, -1},
    sobel5{{1, 4, 6, 4, 1}, {-1, -2, 0, 2, 1}, -1};

// Value is the type of the border's constant: a plain T for one channel, a pointer to three of
// them for C3C1R. The check derives the number of channels from it.
template <class T, class R, class Value>
using Function = Status (*)(const T *, s32, R *, s32, R *, s32, R *, s32, float *, s32, ImageSize, MaskShape, NormKind,
                            BorderMode, Value, u8 *);

/// Compares wanted results with their definition; the others' pointers are null.
template <class T, class R, class Value>
void check(const Operator &op, Function<T, R, Value> function, ElementType type)
{
    constexpr int channels = std::is_pointer_v<Value> ? 3 : 1;
    const int r = int(op.smooth.size()) / 2;
    const MaskShape shape = r == 1 ? MaskShape3x3 : MaskShape5x5;
    // The condition also sees fatal failures of earlier checks in the same test, so after one of
    // these the remaining checks do no work.
    for (int i = 0; i < 60 && !testing::Test::HasFatalFailure(); ++i) {
        // Every tenth image may be up to 2200 pixels wide. Of the others, odd rounds go up to 90
        // and even ones up to 6, where the mask reaches over the edges at a large share of the
        // pixels.
        const ImageSize size = {randomUpTo(i % 10 == 0 ? 2200 : i % 2 ? 90 : 6), randomUpTo(8)};
        const BorderMode border = randomBorder();
        const NormKind norm = i % 2 ? NormKindL1 : NormKindL2;
        const BorderedImage<T> src(Shape{size, i % 3, i % 4 < 2}, channels, {2 * r + 1, 2 * r + 1}, border);
        Image<R> gx(size), gy(size), magnitude(size);
        Image<float> angle(size);
        // Bits 1, 2, 4 and 8 ask for gx, gy, magnitude and angle; 5, for instance, asks for gx and
        // magnitude. The first 20 rounds want all four, later ones a random subset that may be
        // empty. Unwanted results get a null pointer and step 0.
        const u64 wanted = i < 20 ? 15 : randomBits();
        s32 bytes;
        ASSERT_EQ(axoiGradientVectorGetBufferSize(size, shape, type, channels, &bytes), StatusOk);
        // The buffer gets exactly the reported number of bytes, so a size reported too small is
        // not hidden by spare room.
        Image<u8> buffer(ImageSize{bytes, 1});
        Value value;
        if constexpr (channels == 3) value = src.constant;
        else value = src.constant[0];
        // Integer sources must give the same exact results when the caller rounds downwards.
        const u32 mode = std::is_integral_v<T> && i % 3 == 0 ? RoundDown : RoundNearest;
        {
            // The inner block ends the control right after the call, before the expected values
            // below are computed.
            const FloatControl control(RoundingBits, mode);
            ASSERT_EQ(function(src.first(), src.image.step, wanted & 1 ? gx.first : nullptr, wanted & 1 ? gx.step : 0,
                               wanted & 2 ? gy.first : nullptr, wanted & 2 ? gy.step : 0,
                               wanted & 4 ? magnitude.first : nullptr, wanted & 4 ? magnitude.step : 0,
                               wanted & 8 ? angle.first : nullptr, wanted & 8 ? angle.step : 0, size, shape, norm,
                               border, value, buffer.first),
                      StatusOk);
        }
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) {
                // Starting at -1 lets the first channel win even where its gradient is zero. The
                // comparison below is strict, so of equally steep channels the first one counts.
                double bestX = 0, bestY = 0, steepest = -1, most = 0;
                for (int c = 0; c < channels; ++c) {
                    double dx = 0, dy = 0;
                    for (int j = -r; j <= r; ++j)
                        for (int k = -r; k <= r; ++k) {
                            // Coordinates may lie up to r outside the image, where src supplies
                            // the pixels of the border.
                            const double p = double(src(x + k, y + j, c));
                            const int down = j + r, along = k + r;
                            dx += op.across * op.smooth[down] * op.rise[along] * p;
                            dy += op.rise[down] * op.smooth[along] * p;
                            most = std::max(most, std::abs(p));
                        }
                    // Channels compete by squared length whatever the norm. Derivatives (0, 5)
                    // with 25 beat (3, 3) with 18, although L1 would rank them 5 to 6. Both
                    // derivatives come from the winner.
                    if (dx * dx + dy * dy > steepest) steepest = dx * dx + dy * dy, bestX = dx, bestY = dy;
                }
                // Sums of integer pixels are exact in double, so no deviation is allowed. For
                // floats the allowance scales with the largest absolute value under the mask in
                // any channel, because large terms may cancel to a small derivative.
                const double tolerance = std::is_integral_v<T> ? 0 : most * 1e-4,
                             length = norm == NormKindL1 ? std::abs(bestX) + std::abs(bestY) : std::sqrt(steepest);
                SCOPED_TRACE(testing::Message()
                             << x << ", " << y << " of " << size.width << "x" << size.height << ", border " << border);
                if (wanted & 1) {
                    ASSERT_NEAR(gx(x, y), bestX, tolerance);
                }
                if (wanted & 2) {
                    ASSERT_NEAR(gy(x, y), bestY, tolerance);
                }
                if (wanted & 4) {
                    // An integer magnitude is the rounded length and must match exactly: (2, 2)
                    // has the L2 length 2.83, which rounds to 3 under rounding to nearest. A float
                    // magnitude may also be off by a millionth of its length, which matters for
                    // integer sources, whose own tolerance is 0.
                    ASSERT_NEAR(magnitude(x, y), std::is_integral_v<R> ? std::nearbyint(length) : length,
                                std::is_integral_v<R> ? 0 : tolerance + 1e-6 * length);
                }
                // Angles are compared for equality, which needs exact derivatives; those of float
                // sources are known only within a tolerance. The expected angle comes from the
                // library's own arctangent, which takes y before x.
                if (wanted & 8 && std::is_integral_v<T>) {
                    const float fx = float(bestX), fy = float(bestY);
                    float expected;
                    mathAtan2_32f(&fy, &fx, &expected, 1);
                    ASSERT_EQ(angle(x, y), expected);
                }
            }
    }
}

} // namespace

TEST(GradientVector, isWhatItsMasksGive)
{
    check(prewitt, axoiGradientVectorPrewitt_8u16s_C1R, ElementType8u);
    check(prewitt, axoiGradientVectorPrewitt_8u16s_C3C1R, ElementType8u);
    check(prewitt, axoiGradientVectorPrewitt_16s32f_C1R, ElementType16s);
    check(prewitt, axoiGradientVectorPrewitt_16s32f_C3C1R, ElementType16s);
    check(prewitt, axoiGradientVectorPrewitt_16u32f_C1R, ElementType16u);
    check(prewitt, axoiGradientVectorPrewitt_16u32f_C3C1R, ElementType16u);
    check(prewitt, axoiGradientVectorPrewitt_32f_C1R, ElementType32f);
    check(scharr, axoiGradientVectorScharr_8u16s_C1R, ElementType8u);
    check(scharr, axoiGradientVectorScharr_8u16s_C3C1R, ElementType8u);
    check(scharr, axoiGradientVectorScharr_16s32f_C1R, ElementType16s);
    check(scharr, axoiGradientVectorScharr_16s32f_C3C1R, ElementType16s);
    check(scharr, axoiGradientVectorScharr_16u32f_C1R, ElementType16u);
    check(scharr, axoiGradientVectorScharr_16u32f_C3C1R, ElementType16u);
    check(scharr, axoiGradientVectorScharr_32f_C1R, ElementType32f);
    // The same Sobel functions serve both sizes; the check picks the mask's shape from the number
    // of smoothing weights.
    for (const Operator &op : {sobel3, sobel5}) {
        check(op, axoiGradientVectorSobel_8u16s_C1R, ElementType8u);
        check(op, axoiGradientVectorSobel_8u16s_C3C1R, ElementType8u);
        check(op, axoiGradientVectorSobel_16s32f_C1R, ElementType16s);
        check(op, axoiGradientVectorSobel_16s32f_C3C1R, ElementType16s);
        check(op, axoiGradientVectorSobel_16u32f_C1R, ElementType16u);
        check(op, axoiGradientVectorSobel_16u32f_C3C1R, ElementType16u);
        check(op, axoiGradientVectorSobel_32f_C1R, ElementType32f);
    }
}

// Three channels of floats: the steepest one's derivatives, all from the same one.
TEST(GradientVector, takesTheSteepestOfThreeChannels)
{
    Image<float> src(ImageSize{40, 5}, 3), gx(ImageSize{40, 5}), gy(ImageSize{40, 5});
    // Near x = 20 channel 2 holds 10 * x + y, and the other two hold 3 * y.
    src.fill([](int x, int y, int c) { return c == x / 8 % 3 ? 10 * x + y : 3 * y; });
    const float black[3]{};
    u8 buffer[4000];
    for (const auto function :
         {axoiGradientVectorPrewitt_32f_C3C1R, axoiGradientVectorScharr_32f_C3C1R, axoiGradientVectorSobel_32f_C3C1R}) {
        ASSERT_EQ(function(src.first, src.step, gx.first, gx.step, gy.first, gy.step, nullptr, 0, nullptr, 0, {40, 5},
                           MaskShape3x3, 0, BorderReplicate, black, buffer),
                  StatusOk);
        // With a sum s of weights, channel 2 has derivatives of 20 * s and 2 * s, the others 0 and
        // 6 * s, so channel 2 wins by 404 to 36. Taking gy from another channel would triple this
        // sum and break the equality below.
        const float sum = gy(20, 2) / 2; // of the smoothing weights
        EXPECT_EQ(std::abs(gx(20, 2)), 20 * sum);
        // The sums are 3, 16 and 4. Without this line a gradient of zero would pass the equality
        // above.
        EXPECT_GT(sum, 2);
    }
}

// Channels are compared by squares, whose overflow is nothing that a caller who traps should meet.
TEST(GradientVector, comparesLargeChannels)
{
    Image<float> src(ImageSize{5, 3}, 3), gx(ImageSize{5, 3});
    // At the centre the derivatives have sizes 0, 6e25 and 1.2e26. The squares of the last two
    // exceed the range of float, so the test demands only that the flat channel 0 is not chosen.
    src.fill([](int x, int, int c) { return float(x * c) * 1e25f; });
    const float black[3]{};
    u8 buffer[1000];
    // Clearing these two mask bits makes invalid operations and overflows trap while the function
    // runs.
    const FloatControl traps(InvalidMask | OverflowMask, 0);
    axoiGradientVectorPrewitt_32f_C3C1R(src.first, src.step, gx.first, gx.step, nullptr, 0, nullptr, 0, nullptr, 0,
                                        {5, 3}, MaskShape3x3, 0, BorderReplicate, black, buffer);
    EXPECT_NE(gx(2, 1), 0);
}

// The angle of a flat area is 0 for a caller who rounds downwards, too.
TEST(GradientVector, findsNoDirectionInFlatAreas)
{
    // When rounding downwards, x - x is -0, and the arctangent of a zero y over a negative zero x
    // is pi or -pi instead of 0.
    const FloatControl control(RoundingBits, RoundDown);
    Image<float> src(ImageSize{40, 5}), angle(ImageSize{40, 5});
    src.fill([](int, int, int) { return 0.1f; });
    u8 buffer[2000];
    ASSERT_EQ(axoiGradientVectorSobel_32f_C1R(src.first, src.step, nullptr, 0, nullptr, 0, nullptr, 0, angle.first,
                                              angle.step, {40, 5}, MaskShape5x5, 0, BorderReplicate, 0, buffer),
              StatusOk);
    // The 5x5 mask at row 2 covers rows 0 to 4, so it stays within the image's height.
    for (int x = 0; x < 40; ++x) EXPECT_EQ(angle(x, 2), 0) << x;
}

TEST(GradientVector, refusesBadArgumentsInOrder)
{
    u8 src[64]{}, buffer[1000];
    s16 dst[64];
    const auto call = [&](const u8 *from, s32 srcStep, s16 *gx, s32 gxStep, s16 *magnitude, s32 step, ImageSize size,
                          MaskShape mask, NormKind norm, BorderMode border, const u8 *value) {
        // The gy pointer is null, so its step of -1 must not be refused.
        return axoiGradientVectorScharr_8u16s_C3C1R(from, srcStep, gx, gxStep, nullptr, -1, magnitude, step, nullptr, 0,
                                                    size, mask, norm, border, value, buffer);
    };
    const ImageSize one{1, 1}, none{0, 1};
    // Each call mends the fault that the one before it reported and leaves later ones in place.
    // This gives the order border, source pointer, steps, norm, size, border value, mask.
    EXPECT_EQ(call(nullptr, 0, dst, 0, dst, 0, none, 0, 0, 0x30, nullptr), StatusBadBorder);
    EXPECT_EQ(call(nullptr, 0, dst, 0, dst, 0, none, 0, 0, BorderMirror, nullptr), StatusNullPointer);
    EXPECT_EQ(call(src, 0, dst, 0, dst, 0, none, 0, 0, BorderMirror, nullptr), StatusBadStep);
    EXPECT_EQ(call(src, 9, dst, 3, dst, 0, none, 0, 0, BorderMirror, nullptr), StatusStepAlignment);
    EXPECT_EQ(call(src, 9, dst, 2, dst, 2, none, 0, 0, BorderMirror, nullptr), StatusInvalidArgument);
    // The norm is still 0 but no longer matters, since no magnitude is wanted.
    EXPECT_EQ(call(src, 9, dst, 2, nullptr, 0, none, 0, 0, BorderMirror, nullptr), StatusBadSize);
    EXPECT_EQ(call(src, 9, dst, 2, nullptr, 0, one, 0, 0, BorderMirror, nullptr), StatusNullPointer);
    EXPECT_EQ(call(src, 9, dst, 2, nullptr, 0, one, MaskShape5x5, 0, BorderMirror, src), StatusBadMask);
    // Wanting no result at all is valid.
    EXPECT_EQ(call(src, 9, nullptr, 0, nullptr, 0, one, MaskShape3x3, 0, BorderMirror, src), StatusOk);

    s32 size = 7;
    EXPECT_EQ(axoiGradientVectorGetBufferSize({100, 50}, MaskShape3x3, ElementType8u, 1, &size), StatusOk);
    EXPECT_EQ(size, 102 * 3 + 400);
    EXPECT_EQ(axoiGradientVectorGetBufferSize({0x7FFFFFFF, 3}, MaskShape3x3, ElementType32f, 3, &size),
              StatusSizeOverflow);
    // A refused call leaves the output alone: it still holds the 706 of the call before.
    EXPECT_EQ(size, 102 * 3 + 400);
}

TEST(GradientVector, raisesNothing)
{
    // The one-channel call below reads the same rows as single floats, 0, 0, 0, 1, 1, 1 and so on,
    // so flat stretches alternate with rises.
    Image<float> src(ImageSize{53, 2}, 3), angle(ImageSize{53, 2});
    src.fill([](int x, int, int) { return x; });
    u8 buffer[4096];
    for (const int width : {3, 53}) {
        const ImageSize size{width, 2};
        EXPECT_FALSE(raises([&] {
            axoiGradientVectorScharr_32f_C3C1R(src.first, src.step, nullptr, 0, nullptr, 0, nullptr, 0, angle.first,
                                               angle.step, size, MaskShape3x3, NormKindL1, BorderReplicate, src.first,
                                               buffer);
            axoiGradientVectorSobel_32f_C1R(src.first, src.step, nullptr, 0, nullptr, 0, nullptr, 0, angle.first,
                                            angle.step, size, MaskShape3x3, NormKindL1, BorderReplicate, 0, buffer);
        })) << width;
    }
}

/// Compares a filter with the magnitude that a gradient's function gives.
template <class T, class R>
static void checkSobel(Status (*filter)(const T *, s32, R *, s32, ImageSize, MaskShape, NormKind, BorderMode, T, u8 *),
                       Function<T, R, T> gradient, ElementType from, ElementType to)
{
    const ImageSize size{70, 9};
    const Image<T> src(size);
    // Both images start with the same contents, so they can differ only by what the two functions
    // write.
    Image<R> magnitude(size), expected = magnitude;
    s32 bytes;
    // The buffer is sized for the filter but then serves the gradient function too, so the
    // filter's size must suffice for both.
    ASSERT_EQ(axoiFilterSobelGetBufferSize(size, MaskShape5x5, NormKindL2, from, to, 1, &bytes), StatusOk);
    const Image<u8> buffer(ImageSize{bytes, 1});
    EXPECT_EQ(filter(src.first, src.step, magnitude.first, magnitude.step, size, MaskShape5x5, NormKindL2,
                     BorderConstant, 9, buffer.first),
              StatusOk);
    EXPECT_EQ(gradient(src.first, src.step, nullptr, 0, nullptr, 0, expected.first, expected.step, nullptr, 0, size,
                       MaskShape5x5, NormKindL2, BorderConstant, 9, buffer.first),
              StatusOk);
    EXPECT_TRUE(same(magnitude, expected));
}

TEST(FilterSobel, isTheGradientsMagnitude)
{
    checkSobel(axoiFilterSobel_8u16s_C1R, axoiGradientVectorSobel_8u16s_C1R, ElementType8u, ElementType16s);
    checkSobel(axoiFilterSobel_16s32f_C1R, axoiGradientVectorSobel_16s32f_C1R, ElementType16s, ElementType32f);
    checkSobel(axoiFilterSobel_16u32f_C1R, axoiGradientVectorSobel_16u32f_C1R, ElementType16u, ElementType32f);
    checkSobel(axoiFilterSobel_32f_C1R, axoiGradientVectorSobel_32f_C1R, ElementType32f, ElementType32f);
}

// It knows fewer borders.
TEST(FilterSobel, refusesBadArgumentsInOrder)
{
    const u16 src[9]{};
    float dst[9];
    u8 buffer[1000];
    const auto call = [&](s32 srcStep, s32 dstStep, ImageSize size, MaskShape mask, BorderMode border) {
        return axoiFilterSobel_16u32f_C1R(src, srcStep, dst, dstStep, size, mask, NormKindL1, border, 9, buffer);
    };
    EXPECT_EQ(call(1, 2, {0, 1}, 0, 0), StatusBadSize);
    // A source step of 1 does not fit u16 elements, and this is reported before the mask and
    // border, which are also 0.
    EXPECT_EQ(call(1, 2, {3, 3}, 0, 0), StatusStepAlignment);
    // Steps of 0 pass the alignment test, and the border is refused before they are; with a valid
    // border the next call reports them.
    EXPECT_EQ(call(0, 0, {3, 3}, MaskShape3x3, 0xF0 + BorderMirror), StatusBadBorder);
    EXPECT_EQ(call(0, 0, {3, 3}, MaskShape3x3, BorderReplicate), StatusBadStep);
}
