/*
 * Compares the antialiasing resize functions with sums over the source pixels behind each output
 * pixel. A Kind bundles an interpolation, a radius, the kernel as a function of distance and a
 * lambda that fills a specification; kernel and lambda must describe the same curve, or the
 * expected sums are wrong. The first tests hand Kinds to shared check functions, while later ones
 * fill a specification and call one function directly. The final two pin down which status wins
 * when several arguments are bad at once.
 */
#include <limits>

#include "geometry/Kernels.h"
#include "taps.h"

using namespace test;

namespace {

u8 unused; // the buffer of an Init

Kind linear()
{
    return {InterpolationLinear,
            1,
            [](double d) { return std::max(0.0, 1 - d); },
            [](ImageSize src, ImageSize dst, ResizeSpec *spec) {
                return axoiResizeAntialiasingLinearInit(src, dst, spec, &unused);
            },
            true,
            true};
}
// Both pieces of the kernel give 1/6 at distance 1, so the curve has no jump there, and the peak
// at 0 is 2/3. This is the cubic with B = 1 and C = 0, hence the 1 and 0 given to the Init.
Kind spline()
{
    return {InterpolationCubic,
            2,
            [](double d) {
                return d < 1 ? d * d * d / 2 - d * d + 2. / 3 : d < 2 ? (2 - d) * (2 - d) * (2 - d) / 6 : 0;
            },
            [](ImageSize src, ImageSize dst, ResizeSpec *spec) {
                return axoiResizeAntialiasingCubicInit(src, dst, 1, 0, spec, &unused);
            },
            true,
            true};
}
Kind sine(int lobes)
{
    return {InterpolationLanczos,
            lobes,
            [=](double d) { return lanczos(d, lobes); },
            [=](ImageSize src, ImageSize dst, ResizeSpec *spec) {
                return axoiResizeAntialiasingLanczosInit(src, dst, lobes, spec, &unused);
            },
            true,
            true};
}
/// The same with weights of doubles.
Kind wide(Kind kind)
{
    // The lambda copies kind before the assignment takes place, so no Kind contains itself. The
    // cubic branch repeats the 1 and 0 of spline() and fits no cubic with other parameters.
    kind.init = [=](ImageSize src, ImageSize dst, ResizeSpec *spec) {
        return kind.interpolation == InterpolationLinear ? axoiResizeAntialiasingLinearInit_64f(src, dst, spec, &unused)
               : kind.interpolation == InterpolationCubic
                   ? axoiResizeAntialiasingCubicInit_64f(src, dst, 1, 0, spec, &unused)
                   : axoiResizeAntialiasingLanczosInit_64f(src, dst, kind.radius, spec, &unused);
    };
    return kind;
}

} // namespace

TEST(ResizeAntialiasing, stretchesItsKernels)
{
#define CHECK(type, layout) checkTaps(layout.stored, spline(), axoiResizeAntialiasing_##type##_##layout##R);
    EACH_RESIZED(CHECK)
#undef CHECK
    for (const Kind &kind : {linear(), sine(2), sine(3)}) {
        checkTaps(1, kind, axoiResizeAntialiasing_16u_C1R);
        checkTaps(3, kind, axoiResizeAntialiasing_8u_C3R);
    }
    for (const Kind &kind : {linear(), spline(), sine(2), sine(3)})
        checkTaps(1, wide(kind), axoiResizeAntialiasing_64f_C1R);
}

TEST(ResizeAntialiasing, hasTwinsForLongSpecifications)
{
// The long Init takes the element type as an argument, so type is pasted into ElementType as well
// as into the function names. Its 1 and 0 have to match spline().
#define CHECK(type, layout)                                                                             \
    checkLong(                                                                                          \
        layout.stored, spline(),                                                                        \
        [](ImageSize src, ImageSize dst, ResizeSpec *spec) {                                            \
            return axoiResizeAntialiasingCubicInit_L(src, dst, ElementType##type, 1, 0, spec, &unused); \
        },                                                                                              \
        axoiResizeAntialiasing_##type##_##layout##R, axoiResizeAntialiasing_##type##_##layout##R_L);
    EACH_RESIZED(CHECK)
#undef CHECK
}

TEST(ResizeAntialiasing, isTheSameInTiles)
{
    checkTiles(1, linear(), {333, 77}, {100, 60}, axoiResizeAntialiasing_32f_C1R);
    checkTiles(3, spline(), {6001, 301}, {3150, 120}, axoiResizeAntialiasing_32f_C3R);
    // The width grows from 2501 to 3150 while the height shrinks from 501 to 203, so one call
    // enlarges and reduces.
    checkTiles(4, sine(3), {2501, 501}, {3150, 203}, axoiResizeAntialiasing_8u_C4R);
    checkTiles(3, sine(3), {1501, 501}, {3150, 1203}, axoiResizeAntialiasing_8u_C3R);
}

// Also where pixels at the edges are cut off.
TEST(ResizeAntialiasing, keepsFlatImagesFlat)
{
    for (const Kind &kind : {linear(), spline(), sine(2), sine(3)})
        for (const ImageSize dst : {ImageSize{300, 200}, {100, 67}, {31, 90}, {230, 7}, {1, 1}}) {
            const ImageSize src = {200, 90};
            const Resizing resizing(src, dst, dst, 1, kind.interpolation, kind.init, false, true);
            // A flat image survives only if the weights of an output pixel add up to 1 closely
            // enough. At 65535 a sum short by 1 part in 100000 is 65534.3 and rounds to 65534. A
            // sum that is too large could be clamped there, while 32769 leaves room on both sides.
            for (const u16 value : {u16(1), u16(255), u16(32769), u16(65535)}) {
                const Image<u16> image = Image<u16>(src).with([=](int, int, int) { return value; });
                Image<u16> out(dst);
                const Image<u16> expected = out.with([=](int, int, int) { return value; });
                EXPECT_EQ(axoiResizeAntialiasing_16u_C1R(image.first, image.step, out.first, out.step, {0, 0}, dst,
                                                         BorderMirror, nullptr, resizing.spec, resizing.buffer),
                          StatusOk);
                ASSERT_TRUE(same(out, expected)) << kind.interpolation;
            }
        }
}

// One pixel may have more taps than any line holds, and a source fewer pixels than a kernel.
TEST(ResizeAntialiasing, takesAnySource)
{
    // With the kernel stretched to the reduction, 20011 columns going into one pixel at radius 3
    // need about 2 * 3 * 20011 = 120066 taps, six times the width. A source of one pixel is the
    // other extreme: all taps land on that pixel.
    const struct {
        ImageSize src, dst;
    } cases[] = {{{20011, 5}, {1, 1}}, {{5, 4000}, {1, 3}}, {{1, 1}, {5, 3}}, {{1, 3}, {9, 1}}, {{2, 1}, {1, 7}}};
    const Kind kind = sine(3);
    for (const auto &[src, dst] : cases)
        for (const BorderMode border : {BorderReplicate, BorderMirror, BorderMirrorRepeat}) {
            const Block block(1 << 20), buffer(1 << 20);
            ASSERT_EQ(kind.init(src, dst, block), StatusOk);
            const Image<float> image(src, 3);
            Image<float> out(dst, 3);
            ASSERT_EQ(axoiResizeAntialiasing_32f_C3R(image.first, image.step, out.first, out.step, {0, 0}, dst, border,
                                                     nullptr, block, buffer),
                      StatusOk);
            for (int y = 0; y < dst.height; ++y)
                for (int x = 0; x < dst.width; ++x)
                    EXPECT_TRUE(isSum(out(x, y, 2), Taps(x, src.width, dst.width, 3, true, kind.kernel, border, 0, 0),
                                      Taps(y, src.height, dst.height, 3, true, kind.kernel, border, 0, 0), false,
                                      [&](int x, int y) { return image(x, y, 2); }))
                        << src.width << "x" << src.height << ", border " << border << ": " << x << ", " << y;
        }
}

TEST(ResizeAntialiasing, spreadsNansToTheirPixelsOnly)
{
    for (const ImageSize dst : {ImageSize{60, 30}, {17, 9}}) {
        const ImageSize src = {40, 20};
        const Kind kind = linear();
        const Resizing resizing(src, dst, dst, 1, kind.interpolation, kind.init, false, true);
        Image<float> image(src), out(dst);
        // A NaN stays NaN in a sum even with a weight of 0, so the output shows which pixels a sum
        // has touched, not how much they count.
        image.set(18, 11, 0, std::numeric_limits<float>::quiet_NaN());
        EXPECT_EQ(axoiResizeAntialiasing_32f_C1R(image.first, image.step, out.first, out.step, {0, 0}, dst,
                                                 BorderReplicate, nullptr, resizing.spec, resizing.buffer),
                  StatusOk);
        // Only the pixel indices of the taps are read, so a constant kernel will do. The radius of
        // 1 has to match linear().
        const auto has = [](int at, int srcLength, int dstLength, int pixel) {
            const Taps taps(
                at, srcLength, dstLength, 1, true, [](double) { return 1; }, BorderReplicate, false, false);
            return std::ranges::count(taps.pixels, pixel) > 0;
        };
        // The comparison works both ways: a NaN that spreads too far fails just as one that gets
        // lost.
        for (int y = 0; y < dst.height; ++y)
            for (int x = 0; x < dst.width; ++x)
                EXPECT_EQ(std::isnan(out(x, y)), has(x, 40, dst.width, 18) && has(y, 20, dst.height, 11))
                    << x << ", " << y;
    }
}

TEST(ResizeAntialiasing, refusesInItsOrder)
{
    const ImageSize size = {8, 8};
    const Resizing smooth(size, size, size, 1, InterpolationCubic, spline().init, false, true),
        plain(size, size, size, 1, InterpolationLinear, axoiResizeLinearInit_16u),
        doubles(size, size, size, 1, InterpolationCubic, wide(spline()).init, true, true);
    const float src[64] = {};
    float dst[64];
    // Steps are in bytes: 8 floats fill 32, so 31 is too short.
    const auto resize = [&](const ResizeSpec *spec, s32 step, BorderMode border) {
        return call(axoiResizeAntialiasing_32f_C1R, src, step, dst, 32, {0, 0}, size, border, nullptr, spec,
                    smooth.buffer);
    };
    EXPECT_EQ(resize(smooth.spec, 32, BorderMirrorRepeat), StatusOk);
    EXPECT_EQ(resize(nullptr, 32, BorderConstant), StatusBadBorder);
    // With a step of 31 the wrong type of weights still wins, but missing antialiasing loses to
    // the step and shows only once the step is 32.
    EXPECT_EQ(resize(doubles.spec, 31, BorderMirror), StatusSpecMismatch);
    EXPECT_EQ(resize(plain.spec, 31, BorderMirror), StatusBadStep);
    EXPECT_EQ(resize(plain.spec, 32, BorderMirror), StatusUnsupportedCombination);
    EXPECT_EQ(
        axoiResizeLinear_32f_C1R(src, 32, dst, 32, {0, 0}, size, BorderMirror, nullptr, smooth.spec, smooth.buffer),
        StatusUnsupportedCombination);
}

TEST(ResizeAntialiasingInit, refusesInItsOrder)
{
    // The copy is compared at the end to show that no refused Init has written to its block.
    const Block block(3000), untouched(block);
    const ImageSize size = {6, 6}, large = {0x2000000, 6};
    // A null buffer is reported before the empty size, and a width of 0 before the negative
    // height.
    EXPECT_EQ(axoiResizeAntialiasingLinearInit({0, 5}, size, block, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiResizeAntialiasingLanczosInit({0, -5}, size, 5, block, &unused), WarningNothingToDo);
    EXPECT_EQ(axoiResizeAntialiasingLanczosInit_64f({-1, 5}, size, 5, block, &unused), StatusBadSize);
    EXPECT_EQ(axoiResizeAntialiasingLanczosInit(size, size, -2, block, &unused), StatusUnsupportedCombination);
    EXPECT_EQ(axoiResizeAntialiasingCubicInit_64f(size, {0x10000000, 1}, 0, 0, block, &unused), StatusSizeOverflow);
    // In the long Inits the lobes come before the element type, and the type before the overflow
    // of this width, which shows once the type is accepted, as with 16s.
    EXPECT_EQ(axoiResizeAntialiasingLanczosInit_L(large, size, ElementType64f, 4, block, &unused),
              StatusUnsupportedCombination);
    EXPECT_EQ(axoiResizeAntialiasingLanczosInit_L(large, size, ElementType64f, 2, block, &unused),
              StatusBadElementType);
    EXPECT_EQ(axoiResizeAntialiasingLinearInit_L(large, size, ElementType16s, block, &unused), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeAntialiasingCubicInit_L(large, size, ElementType32s, 1, 0, block, &unused),
              StatusBadElementType);
    EXPECT_TRUE(block == untouched);
}
