/*
 * Checks that axoiResizeSetMode turns a specification into what the init for the other accuracy
 * would have made, and back again. For linear resizing this shows in the resized pixels, for cubic
 * and Lanczos in the specification itself. Specifications that have no fast form must refuse
 * AccuracyHintFast.
 */
#include <vector>

#include "geometry/ResizeSpec.h"
#include "resize.h"

using namespace test;

TEST(ResizeSetMode, givesWhatAnInitWouldHaveGiven)
{
    const ImageSize src = {31, 17}, dst = {20, 40};
    // Both linear specifications can resize 8u images. The 16u init gives the finer arithmetic,
    // which AccuracyHintHigh must then bring about in fixed.
    const Resizing fixed(src, dst, dst, 1, InterpolationLinear, axoiResizeLinearInit_8u),
        other(src, dst, dst, 1, InterpolationLinear, axoiResizeLinearInit_16u),
        nearest(src, dst, dst, 1, InterpolationNearest, axoiResizeNearestInit_8u);
    const Image<u8> image(Shape{src});
    const auto resized = [&](const Resizing &resizing) {
        Image<u8> out(Shape{dst});
        EXPECT_EQ(axoiResizeLinear_8u_C1R(image.first, image.step, out.first, out.step, {0, 0}, dst, BorderReplicate,
                                          nullptr, resizing.spec, resizing.buffer),
                  StatusOk);
        return std::vector<u8>(out.first, out.first + dst.width * dst.height);
    };
    const auto coarse = resized(fixed), fine = resized(other);
    // If both results were equal, the loop below would prove nothing.
    ASSERT_NE(coarse, fine);
    // The second round starts from a specification that has already been changed to and fro.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintFast, fixed.spec), StatusOk);
        EXPECT_EQ(resized(fixed), coarse);
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintHigh, fixed.spec), StatusOk);
        EXPECT_EQ(resized(fixed), fine);
    }

    EXPECT_EQ(axoiResizeSetMode(AccuracyHintNone, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiResizeSetMode(AccuracyHintNone, fixed.spec), StatusUnsupportedCombination);
    for (const Resizing *resizing : {&other, &nearest}) {
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintHigh, resizing->spec), StatusOk);
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintFast, resizing->spec), StatusUnsupportedCombination);
    }
    // An unknown tag spoils fixed for any later call, so this step comes last.
    aligned<ResizeSpec>(fixed.spec)->tag = ResizeTag(5);
    EXPECT_EQ(axoiResizeSetMode(AccuracyHintFast, fixed.spec), StatusSpecMismatch);
}

TEST(ResizeSetMode, changesCubicAndLanczosSpecificationsBack)
{
    const ImageSize src = {31, 17}, dst = {20, 40};
    u8 unused;
    const Block cubic(8000), lanczos(8000), other(8000), antialiasing(8000);
    ASSERT_EQ(axoiResizeCubicInit_8u(src, dst, 0.5, 0.3f, cubic, &unused), StatusOk);
    ASSERT_EQ(axoiResizeLanczosInit_8u_L(src, dst, 2, AccuracyHintHigh, lanczos, &unused), StatusOk);
    // The list holds copies of the two blocks, and before is a further copy, taken ahead of the
    // first call. It needs bytes of its own, or the change to the fast form wouldn't show.
    for (const Block &block : {cubic, lanczos}) {
        const Block before = block;
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintFast, block), StatusOk);
        EXPECT_FALSE(block == before);
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintHigh, block), StatusOk);
        EXPECT_TRUE(block == before);
    }

    // Cubic specifications don't all qualify: one for 16s has no fast form, nor has an
    // antialiasing one.
    ASSERT_EQ(axoiResizeCubicInit_L(src, dst, ElementType16s, 0, 0, other, &unused), StatusOk);
    ASSERT_EQ(axoiResizeAntialiasingCubicInit(src, dst, 0, 0, antialiasing, &unused), StatusOk);
    for (const Block &block : {other, antialiasing})
        EXPECT_EQ(axoiResizeSetMode(AccuracyHintFast, block), StatusUnsupportedCombination);
}
