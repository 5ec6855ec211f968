/*
 * Checks the library's warps on small images, first between quadrangles and then by perspective
 * matrices. Some tests have an init function fill a specification, hand it to a warp and compare
 * the pixels with values worked out here; others look only at sizes and statuses, and at which of
 * several faults is reported first. Specifications and buffers lie in Blocks, which end where
 * readable memory does, so a step past the size can't go unnoticed.
 */
#include <cmath>

#include "resize.h"

using namespace test;

namespace {

constexpr ImageSize src = {40, 30}, dst = {50, 50};
// Corners go around a quadrangle in order, and each belongs to the one at the same index in the
// other quadrangle. They are pixel positions, so the whole source ends at 39 and 29, not at 40 and
// 30.
constexpr double whole[4][2] = {{0, 0}, {39, 0}, {39, 29}, {0, 29}}, part[4][2] = {{5, 5}, {25, 5}, {25, 20}, {5, 20}},
                 turned[4][2] = {{45, 5}, {45, 45}, {15, 45}, {15, 5}},
                 bent[4][2] = {{5, 5}, {45, 9}, {40, 45}, {2, 30}};

} // namespace

TEST(WarpQuad, takesOneQuadrangleToAnother)
{
    s32 size, initSize;
    ASSERT_EQ(axoiWarpQuadGetSize(src, part, dst, turned, QuadTransformAffine, ElementType8u, InterpolationNearest,
                                  BorderTransparent, &size, &initSize),
              StatusOk);
    // The target covers rows 5 to 45, which are 41, and the size has 8 bytes for each row but one.
    EXPECT_EQ(size, 336 + 8 * 40);
    const Block spec(size), buffer(128);
    ASSERT_EQ(axoiWarpQuadNearestInit(src, part, dst, turned, QuadTransformAffine, ElementType8u, 1, BorderTransparent,
                                      nullptr, 0, spec),
              StatusOk);
    const Image<u8> from(src);
    Image<u8> out(dst);
    const Image<u8> before = out;
    call(axoiWarpAffineNearest_8u_C1R, from.first, from.step, out.first, out.step, {0, 0}, dst, spec, buffer);
    // Twice as large, and turned; places between two pixels may go either way.
    const auto wanted = before.with([&](int x, int y, int) {
        // With a transparent border, what lies outside the quadrangle must stay as it was.
        if (x < 15 || x > 45 || y < 5 || y > 45) return before(x, y);
        // Source x runs down the target and source y from right to left, both at twice the scale.
        // For (15, 45) this gives 5 + 40 / 2 = 25 and 5 + 30 / 2 = 20, the third corner of each.
        // Where a coordinate is even, the result is compared with itself and can't fail.
        return x % 2 && y % 2 ? from(5 + (y - 5) / 2, 5 + (45 - x) / 2) : out(x, y);
    });
    EXPECT_TRUE(same(out, wanted));
}

TEST(WarpQuad, keepsWhatRoundingPutsBesideTheImage)
{
    // The corner at (0, 0) goes to a place a hair before it.
    const double leaning[4][2] = {{0, 0}, {17, 0}, {12, 10}, {-5, 10}},
                 all[4][2] = {{0, 0}, {49, 0}, {49, 49}, {0, 49}};
    s32 size, initSize;
    // Two opposite sides both go 17 to the right, so this is a parallelogram and an affine
    // transformation fits it.
    EXPECT_EQ(axoiWarpQuadGetSize(src, leaning, dst, all, QuadTransformAffine, ElementType8u, InterpolationNearest,
                                  BorderTransparent, &size, &initSize),
              StatusOk);
}

// The last row's place, computed from the source's corners, is 6.999999999999999.
TEST(WarpQuad, cubicsFillTheLastRow)
{
    const ImageSize src = {80, 80}, dst = {8, 8};
    const double bent[4][2] = {{18, 22}, {57, 12}, {53, 59}, {18, 55}}, all[4][2] = {{0, 0}, {7, 0}, {7, 7}, {0, 7}};
    const Block spec(600), buffer(1280);
    ASSERT_EQ(axoiWarpQuadCubicInit(src, bent, dst, all, QuadTransformPerspective, ElementType8u, 1, 0, 0.5,
                                    BorderTransparent, nullptr, 0, spec, buffer),
              StatusOk);
    // In an even image, weights that add up to one give 200 wherever they fall. The comparison
    // thus shows whether every pixel was written, not how exact the places are.
    const Image<u8> white = Image<u8>(src).with([](int, int, int) { return 200; });
    Image<u8> out(dst);
    call(axoiWarpPerspectiveCubic_8u_C1R, white.first, white.step, out.first, out.step, {0, 0}, dst, spec, buffer);
    EXPECT_TRUE(same(out, out.with([](int, int, int) { return 200; })));
}

TEST(WarpQuad, cubicsWithAllSidesInMemory)
{
    const Block spec(4000), buffer(128);
    // One pixel more on each side; the call below starts at the second pixel of the second row. A
    // cubic between columns 38 and 39 takes columns 37 to 40, so it needs this rim.
    const Image<u8> white = Image<u8>(ImageSize{src.width + 2, src.height + 2}).with([](int, int, int) { return 200; });
    // The upper four bits put all sides in memory, the lower four choose the rule.
    for (const BorderMode border : {0xF0, 0xF7}) {
        ASSERT_EQ(axoiWarpQuadCubicInit(src, whole, dst, turned, QuadTransformPerspective, ElementType8u, 1, 0, 0.5,
                                        border, nullptr, 0, spec, buffer),
                  StatusOk);
        Image<u8> out = Image<u8>(dst).with([](int, int, int) { return 0; });
        EXPECT_EQ(call(axoiWarpPerspectiveCubic_8u_C1R, white.first + white.step + 1, white.step, out.first, out.step,
                       {0, 0}, dst, spec, buffer),
                  StatusOk);
        // The middle of the target, which comes from (19.5, 14.5). The image was zero before, so
        // 200 must have been written.
        EXPECT_EQ(out(30, 25), 200) << border;
    }
}

TEST(WarpQuad, refusesInItsOrder)
{
    const Block spec(4000);
    const double line[4][2] = {{0, 0}, {1, 1}, {2, 2}, {3, 3}};
    // Whenever the status changes, the fault reported before is gone while later ones remain. That
    // fixes the order: pointers, element type, border, the border's value, channels, combination,
    // transformation, quadrangle. The value may be null with rules 1 and 7 but not with 6.
    const struct {
        QuadTransformKind transform;
        ElementType type;
        s32 channels;
        BorderMode border;
        s32 smoothEdge;
        const double (*to)[2];
        Status status;
    } cases[] = {{2, 0, 2, 0x17, 1, nullptr, StatusNullPointer},
                 {2, 0, 2, 0x17, 1, line, StatusBadElementType},
                 {1, ElementType64f, 2, 0x17, 1, line, StatusBadElementType},
                 {2, 1, 2, 0x17, 1, line, StatusBadBorder},
                 {2, 1, 2, 0x06, 1, line, StatusBadBorder},
                 {2, 1, 2, 0xF6, 1, line, StatusNullPointer},
                 {2, 1, 2, 0xF1, 1, line, StatusBadChannelCount},
                 {2, 1, 1, 0xF1, 1, line, StatusUnsupportedCombination},
                 {2, 1, 1, 0xF7, 1, line, StatusBadWarpTransform},
                 {1, 1, 1, 0xF7, 1, line, StatusDegenerateQuad},
                 {0, 1, 1, 0xF7, 1, bent, WarningNotParallelogram},
                 {1, 1, 1, 0x07, 1, bent, StatusOk}};
    for (const auto &c : cases)
        EXPECT_EQ(axoiWarpQuadLinearInit(src, whole, dst, c.to, c.transform, c.type, c.channels, c.border, nullptr,
                                         c.smoothEdge, spec),
                  c.status);
    s32 size;
    // This reads what the last case left in the specification, so a case that succeeds must stay
    // last. A tile 70 wide is clipped because the target has 50 columns.
    EXPECT_EQ(axoiWarpGetBufferSize(spec, {7, 1}, &size), StatusOk);
    EXPECT_EQ(size, 1280);
    EXPECT_EQ(axoiWarpGetBufferSize(spec, {70, 1}, &size), WarningTileClipped);
    EXPECT_EQ(axoiWarpGetBufferSize_L(spec, {7, 1}, &size), StatusSpecMismatch);
}

TEST(WarpPerspective, specifications)
{
    const ImageRect infinite = axoiWarpGetRectInfinite();
    // The inverse of `folded` divides by 1 - 0.1x, which is zero at column 10, inside the target.
    // `flat` has determinant zero. Here `same` is the identity and hides the function of that
    // name.
    const double same[3][3] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}, folded[3][3] = {{1, 0, 0}, {0, 1, 0}, {0.1, 0, 1}},
                 flat[3][3] = {{1, 1, 0}, {1, 1, 0}, {0, 0, 1}}, endless[3][3] = {{1, 0, 0}, {0, 1, NAN}, {0, 0, 1}};
    // The region that starts at (30, 20) keeps 10 rows of the source, hence 8 * 9. The last case
    // has a flat matrix too, so its status shows that the region is checked first.
    const struct {
        ImageRect region;
        const double (*coeffs)[3];
        InterpolationKind interpolation;
        BorderMode border;
        Status status, init;
        s32 size;
    } cases[] = {{infinite, same, 1, 7, 0, 0, 336 + 8 * 29},
                 {infinite, same, 2, 6, 0, 0, 336 + 8 * 29 + 24 + 8 * 30},
                 {infinite, same, 6, 7, 0, 0, 336 + 8 * 27 + 24 + 8 * 29},
                 {{30, 20, 20, 20}, same, 2, 6, 0, WarningTileClipped, 336 + 8 * 9},
                 {infinite, folded, 2, 1, StatusDegenerateTransform, StatusDegenerateTransform, -1},
                 {infinite, flat, 2, 7, StatusDegenerateTransform, StatusDegenerateTransform, -1},
                 {infinite, endless, 2, 7, StatusDegenerateTransform, StatusDegenerateTransform, -1},
                 {{40, 0, 1, 1}, flat, 2, 7, StatusThinRect, StatusThinRect, -1}};
    const double constant[4] = {};
    for (const auto &c : cases) {
        // A refused call must leave the size alone, so -1 has to come back.
        s32 size = -1, initSize;
        EXPECT_EQ(axoiWarpPerspectiveGetSize(src, c.region, dst, ElementType8u, c.coeffs, c.interpolation,
                                             CoeffsSrcToDst, c.border, &size, &initSize),
                  c.status);
        EXPECT_EQ(size, c.size);
        const Block spec(size < 0 ? 400 : size), buffer(64);
        if (c.interpolation == InterpolationCubic)
            EXPECT_EQ(axoiWarpPerspectiveCubicInit(src, c.region, dst, ElementType8u, c.coeffs, CoeffsSrcToDst, 1, 0,
                                                   0.5, c.border, constant, 0, spec, buffer),
                      c.init);
        else
            EXPECT_EQ((c.interpolation == InterpolationLinear ? axoiWarpPerspectiveLinearInit
                                                              : axoiWarpPerspectiveNearestInit)(
                          src, c.region, dst, ElementType8u, c.coeffs, CoeffsSrcToDst, 1, c.border, constant, 0, spec),
                      c.init);
    }
}
