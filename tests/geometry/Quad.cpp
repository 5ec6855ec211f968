/*
 * Checks the transforms between a rectangle and a quadrangle, rotations, the source region that a
 * tile needs, and the spans of pixels within a quadrangle. The transforms are tested in a circle:
 * coefficients are found from corners, then applied to the rectangle, and must give the corners
 * and their bounds again. Source regions are checked by mapping each pixel of random tiles.
 */
#include "geometry/Quad.h"

#include <cmath>

#include "axoi/geometry.h"
#include "support/image.h"

using namespace test;

namespace {

// The fourth corner of skewed is the first plus the third minus the second, (3 + 35 - 30, 4 + 28 -
// 2) = (8, 30), which makes it a parallelogram. That of quad is not.
constexpr double quad[4][2] = {{3, 4}, {30, 2}, {35, 28}, {5, 25}}, skewed[4][2] = {{3, 4}, {30, 2}, {35, 28}, {8, 30}};
constexpr ImageRect region = {2, 5, 11, 21};

/// Whether corners are where they should be, but for rounding.
void expectNear(const double (*corners)[2], const double (*wanted)[2])
{
    for (int i = 0; i < 4; ++i)
        for (int k = 0; k < 2; ++k) EXPECT_NEAR(corners[i][k], wanted[i][k], 1e-12) << i << ", " << k;
}

} // namespace

TEST(Quad, transformsTakeARegionToAQuadrangle)
{
    double affine[2][3], bilinear[2][4], perspective[3][3], result[4][2];
    // A bound is the least x and y followed by the largest. Both quadrangles share 3, 2 and 35,
    // and differ only in their lowest corner.
    const auto expectBound = [](auto getBound, const auto *coeffs, double bottom) {
        double bound[2][2];
        EXPECT_EQ(getBound(region, bound, coeffs), StatusOk);
        const double wanted[] = {3, 2, 35, bottom};
        for (int i = 0; i < 4; ++i) EXPECT_NEAR(bound[i / 2][i % 2], wanted[i], 1e-12) << i;
    };
    // An affine transform can reach only parallelograms, so quad earns a warning. The next call
    // overwrites its coefficients before they are used.
    EXPECT_EQ(axoiGetAffineTransform(region, quad, affine), WarningNotParallelogram);
    EXPECT_EQ(axoiGetAffineTransform(region, skewed, affine), StatusOk);
    EXPECT_EQ(axoiGetAffineQuad(region, result, affine), StatusOk);
    expectNear(result, skewed);
    expectBound(axoiGetAffineBound, affine, 30);
    EXPECT_EQ(axoiGetBilinearTransform(region, quad, bilinear), StatusOk);
    EXPECT_EQ(axoiGetBilinearQuad(region, result, bilinear), StatusOk);
    expectNear(result, quad);
    expectBound(axoiGetBilinearBound, bilinear, 28);
    EXPECT_EQ(axoiGetPerspectiveTransform(region, quad, perspective), StatusOk);
    EXPECT_EQ(axoiGetPerspectiveQuad(region, result, perspective), StatusOk);
    expectNear(result, quad);
    expectBound(axoiGetPerspectiveBound, perspective, 28);
}

TEST(Quad, refusesWhatIsNotConvex)
{
    double coeffs[3][3], result[4][2];
    // The corner (2, 2) lies inside the triangle of the other three, which dents the shape. The
    // two equal rows of flat send the whole plane to one line.
    const double dented[4][2] = {{0, 0}, {9, 0}, {2, 2}, {0, 9}},
                 endless[4][2] = {{0, 0}, {9, 0}, {INFINITY, 9}, {0, 9}}, flat[2][3] = {{1, 1, 0}, {1, 1, 0}};
    for (const auto &bad : {dented, endless})
        EXPECT_EQ(axoiGetPerspectiveTransform(region, bad, coeffs), StatusDegenerateQuad);
    EXPECT_EQ(axoiGetPerspectiveTransform({0, 0, 1, 9}, quad, coeffs), StatusThinRect);
    // This rectangle is also one pixel wide and the quadrangle dented, so the call fixes that a
    // bad size is reported first.
    EXPECT_EQ(axoiGetPerspectiveTransform({0, -1, 1, 9}, dented, coeffs), StatusBadSize);
    EXPECT_EQ(axoiGetAffineQuad(region, result, flat), StatusDegenerateTransform);
    // The region's first corner is (2, 5), and 2 + 5 + 0 = 7.
    EXPECT_EQ(result[0][0], 7); // written all the same
}

TEST(Quad, rotations)
{
    double c[2][3], x, y;
    EXPECT_EQ(axoiGetRotateTransform(-270, 5, 6, c), StatusOk);
    const double quarter[2][3] = {{0, 1, 5}, {-1, 0, 6}}; // exact
    for (int i = 0; i < 6; ++i) EXPECT_EQ(c[i / 3][i % 3], quarter[i / 3][i % 3]) << i;
    // The shift makes up for what the turn does to the centre: 20 - 20 * cos 30 - 10 * sin 30 is
    // about -2.32 for x, and about 11.34 for y.
    EXPECT_EQ(axoiGetRotateShift(20, 10, 30, &x, &y), StatusOk);
    EXPECT_EQ(axoiGetRotateTransform(30, x, y, c), StatusOk);
    EXPECT_NEAR(c[0][0] * 20 + c[0][1] * 10 + c[0][2], 20, 1e-12); // the centre stays
    EXPECT_NEAR(c[1][0] * 20 + c[1][1] * 10 + c[1][2], 10, 1e-12);
    EXPECT_EQ(axoiGetRotateTransform(NAN, 0, 0, nullptr), StatusOffsetOutOfRange);
}

TEST(Quad, sourceRegionsHoldWhatTilesNeed)
{
    for (int i = 0; i < 500; ++i) {
        const auto between = [](int low, int high) { return low + int(randomBits() % u64(high - low + 1)); };
        const double a = between(0, 628) / 100.0, scale = between(30, 300) / 100.0;
        const double c[2][3] = {{scale * std::cos(a), scale * std::sin(a), between(0, 50) / 3.0},
                                {-scale * std::sin(a), scale * std::cos(a), between(0, 50) / 3.0}};
        const ImageSize src = {between(10, 60), between(10, 60)};
        const ImageRect tile = {between(0, 30), between(0, 30), between(1, 30), between(1, 30)};
        ImageRect r;
        ASSERT_EQ(axoiGetAffineSrcRoi(src, c, CoeffsDstToSrc, {tile.x, tile.y}, {tile.width, tile.height}, &r),
                  StatusOk);
        // The region must lie within the source and hold at least a pixel, even if the tile maps
        // wholly outside.
        ASSERT_TRUE(r.x >= 0 && r.y >= 0 && r.width > 0 && r.height > 0 && r.x + r.width <= src.width &&
                    r.y + r.height <= src.height);
        for (int y = tile.y; y < tile.y + tile.height; ++y)
            for (int x = tile.x; x < tile.x + tile.width; ++x) {
                const double u = c[0][0] * x + c[0][1] * y + c[0][2], v = c[1][0] * x + c[1][1] * y + c[1][2];
                // Places off the source need no pixels, so they put no demand on the region.
                if (u < 0 || v < 0 || u > src.width - 1 || v > src.height - 1) continue;
                // The region's edges are whole numbers, so a place between them has its neighbours
                // on both sides within the region as well.
                ASSERT_TRUE(u >= r.x && v >= r.y && u <= r.x + r.width - 1 && v <= r.y + r.height - 1)
                    << u << ", " << v;
            }
    }
}

TEST(Quad, coversThePixelsWithin)
{
    // A diamond whose corners and sides go through pixels.
    const Quad diamond = {{{5, 0}, {10, 5}, {5, 10}, {0, 5}}};
    const Coverage whole(diamond, {20, 20});
    Span spans[11];
    ASSERT_EQ(whole.rows(), 11);
    whole.write(spans);
    for (int y = 0; y <= 10; ++y) {
        // Both ends of a span belong to it, as do pixels that a side goes through: row 2 runs from
        // 3 to 7.
        EXPECT_EQ(spans[y].first, std::abs(5 - y)) << y;
        EXPECT_EQ(spans[y].last, 10 - std::abs(5 - y)) << y;
    }
    const Coverage part(diamond, {8, 4}); // cut at column 7 and row 3
    ASSERT_EQ(part.rows(), 4);
    part.write(spans);
    // Uncut, row 3 would run from 2 to 8; the image is 8 wide, so it ends at 7.
    EXPECT_EQ(spans[3].first, 2);
    EXPECT_EQ(spans[3].last, 7);
    // Taken strictly, the upper side crosses row 0 at column 1 and would leave out column 0. The
    // rounding left over from a turn must not cost a pixel.
    const Coverage line({{{0, -1e-16}, {0, -3}, {3, -3}, {3, 2e-16}}}, {4, 4}); // a square turned by 90 degrees
    ASSERT_EQ(line.rows(), 1);
    line.write(spans);
    EXPECT_EQ(spans[0].first, 0);
    EXPECT_EQ(spans[0].last, 3);
    // Columns this near the largest int leave no room for sums in ints: twice the value would
    // overflow.
    const Coverage wide({{{0, 0}, {2e9, 0}, {2e9, 1}, {0, 1}}}, {0x7FFFFFFF, 1});
    ASSERT_EQ(wide.rows(), 1);
    wide.write(spans);
    EXPECT_EQ(spans[0].last, 2000000000);
    // Nothing is covered if no pixel row lies between the sides, as from 5.1 to 5.9, or if the
    // shape is beside the image.
    EXPECT_FALSE(Coverage({{{5, 5.1}, {9, 5.1}, {9, 5.9}, {5, 5.9}}}, {20, 20}).any());
    EXPECT_FALSE(Coverage({{{50, 5}, {90, 5}, {90, 9}, {50, 9}}}, {20, 20}).any());
}
