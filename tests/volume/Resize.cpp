/*
 * Checks the resizing of voxel volumes against values worked out here in doubles. Call runs the
 * function for one block of memory and the one for separate planes on the same input, demands
 * equal voxels and hands back the block's result, which the tests then compare with a weighted sum
 * built from weight or with a constant. The other tests call the library directly, for extreme
 * factors, uneven steps, the cuboid a source lands on and the order in which bad arguments are
 * reported.
 */
#include "volume.h"

using namespace test;

namespace {

// Gives the share of a voxel at distance d along one axis; the caller multiplies the shares for x,
// y and z. Nothing counts from a distance of 2 on, so four voxels along an axis are enough.
double weight(SampleInterpolation kind, double d)
{
    d = std::abs(d);
    // A family of piecewise cubics with two parameters. B = 1 and C = 0 give 4/6 at d = 0 and 1/6
    // at d = 1, so the B-spline smooths even at whole positions, while the shares still add up to
    // 1.
    const auto cubic = [=](double B, double C) {
        return (d < 1 ? ((12 - 9 * B - 6 * C) * d + 12 * B + 6 * C - 18) * d * d + 6 - 2 * B
                      : (((-B - 6 * C) * d + 6 * B + 30 * C) * d - 12 * B - 48 * C) * d + 8 * B + 24 * C) /
               6;
    };
    if (kind == SampleLinear) return std::max(0.0, 1 - d);
    if (d >= 2) return 0;
    // This curve is 1 at d = 0 and 0 at 1 and 2, so a whole position gives back its own voxel.
    if (kind == SampleCubic) return d < 1 ? d * d * d / 2 - d * d - d / 2 + 1 : -d * d * d / 6 + d * d - 11 * d / 6 + 1;
    return kind == SampleBSpline ? cubic(1, 0) : kind == SampleCatmullRom ? cubic(0, 0.5) : cubic(0.5, 0.3);
}

template <class T>
struct Call {
    const Voxels<T> &src;
    VolumeSize dst;
    double factor[3];
    SampleInterpolation kind;

    Voxels<T> operator()(auto block, auto planes) const
    {
        s32 bytes;
        // The buffer gets exactly the size the library asks for, and the second call reuses it
        // after the first.
        EXPECT_EQ(axorResizeGetBufSize(allOf(src.size), allOf(dst), 1, kind, &bytes), StatusOk);
        Image<u8> buffer(Shape{{bytes, 1}, 0, true});
        Voxels<T> result(dst), other(dst);
        EXPECT_EQ(callQuietly(block, src.rows.first, src.size, src.rows.step, src.planeStep(), allOf(src.size),
                              result.rows.first, result.rows.step, result.planeStep(), allOf(dst), factor[0], factor[1],
                              factor[2], 0, 0, 0, kind, buffer.first),
                  StatusOk);
        EXPECT_EQ(callQuietly(planes, src.planes.data(), src.size, src.rows.step, allOf(src.size), other.planes.data(),
                              other.rows.step, allOf(dst), factor[0], factor[1], factor[2], 0, 0, 0, kind,
                              buffer.first),
                  StatusOk);
        eachVoxel(dst, [&](int x, int y, int z) { EXPECT_EQ(result(x, y, z), other(x, y, z)); });
        return result;
    }
};

} // namespace

TEST(VolumeResize, weightsVoxelsAlongEachAxis)
{
    for (const SampleInterpolation kind :
         {SampleLinear, SampleCubic, SampleBSpline, SampleCatmullRom, SampleCubicB05C03})
        for (const VolumeSize dst : {VolumeSize{30, 5, 9}, VolumeSize{7, 12, 3}}) {
            const Voxels<float> src({12, 7, 5});
            const double factor[] = {dst.width / 12., dst.height / 7., dst.depth / 5.};
            const auto result =
                Call<float>{src, dst, {factor[0], factor[1], factor[2]}, kind}(axorResize_32f_C1V, axorResize_32f_C1PV);
            eachVoxel(dst, [&](int x, int y, int z) {
                // Voxel centres lie half a unit in, hence the 0.5 added and taken off. From 12
                // voxels to 30 the factor is 2.5, so x = 0 comes from -0.3: linear takes 0.7 of
                // voxel 0 and 0.3 of voxel -1, which near turns into voxel 0 as well.
                const double at[] = {(x + 0.5) / factor[0] - 0.5, (y + 0.5) / factor[1] - 0.5,
                                     (z + 0.5) / factor[2] - 0.5};
                double sum = 0, most = 0;
                for (int k = -1; k < 3; ++k)
                    for (int j = -1; j < 3; ++j)
                        for (int i = -1; i < 3; ++i) {
                            // Rounding must go down, not towards zero: -0.3 belongs to cell -1.
                            // The reach stays at four voxels when the volume shrinks too.
                            const int px = int(std::floor(at[0])) + i, py = int(std::floor(at[1])) + j,
                                      pz = int(std::floor(at[2])) + k;
                            const double voxel = src.near(px, py, pz);
                            sum +=
                                voxel * weight(kind, at[0] - px) * weight(kind, at[1] - py) * weight(kind, at[2] - pz);
                            // Cubic weights can be negative and the sum can cancel, so the
                            // tolerance follows the largest voxel involved, not the sum.
                            most = std::max(most, std::abs(voxel));
                        }
                ASSERT_NEAR(result(x, y, z), sum, most * 1e-5)
                    << "kind " << kind << ": " << x << ", " << y << ", " << z;
            });
        }
}

// Of one value, at any ratio.
TEST(VolumeResize, keepsEvenVolumesEven)
{
    for (int i = 0; i < 60; ++i) {
        Voxels<u16> words({12, 7, 5});
        Voxels<s16> negative({12, 7, 5});
        Voxels<u8> bytes({12, 7, 5});
        const int value = i % 2 ? 255 : randomUpTo(65535);
        words.fill([&](int, int, int) { return value; });
        // The minus applies first and the division cuts towards zero: 255 gives -127, and 65535
        // gives -32767, which still fits. The check below repeats the expression to round alike.
        negative.fill([&](int, int, int) { return -value / 2; });
        bytes.fill([&](int, int, int) { return 255; });
        const VolumeSize dst = {randomUpTo(40), randomUpTo(20), randomUpTo(12)};
        const SampleInterpolation kinds[] = {1, 2, 4, 5, 6, 7}, kind = kinds[i % 6];
        const double factor[] = {dst.width / 12., dst.height / 7., dst.depth / 5.};
        const auto result =
            Call<u16>{words, dst, {factor[0], factor[1], factor[2]}, kind}(axorResize_16u_C1V, axorResize_16u_C1PV);
        const auto white =
            Call<u8>{bytes, dst, {factor[0], factor[1], factor[2]}, kind}(axorResize_8u_C1V, axorResize_8u_C1PV);
        const auto below =
            Call<s16>{negative, dst, {factor[0], factor[1], factor[2]}, kind}(axorResize_16s_C1V, axorResize_16s_C1PV);
        // Equality is exact, so weights that add up to slightly less than 1 must not turn 255 into
        // 254.
        eachVoxel(dst, [&](int x, int y, int z) {
            ASSERT_EQ(result(x, y, z), value) << kind;
            ASSERT_EQ(below(x, y, z), -value / 2) << kind;
            ASSERT_EQ(white(x, y, z), 255) << kind;
        });
    }
}

// Its inverse is infinite, and so are the positions.
TEST(VolumeResize, takesTheSmallestFactors)
{
    Voxels<float> src({5, 5, 5});
    src.fill([](int, int, int) { return 7; });
    for (const SampleInterpolation kind : {1, 2, 4})
        for (const double factor : {1e-308, 1e-310}) {
            // 1 / 1e-308 is still a finite double, while 1 / 1e-310 overflows, so both sides of
            // that limit are run.
            Voxels<float> dst({3, 1, 1});
            dst.fill([](int, int, int) { return 1; });
            std::vector<u8> buffer(20000);
            ASSERT_EQ(axorResize_32f_C1V(src.rows.first, src.size, src.rows.step, src.planeStep(), allOf(src.size),
                                         dst.rows.first, dst.rows.step, dst.planeStep(), allOf(dst.size), factor, 1, 1,
                                         2.5, 0, 0, kind, buffer.data()),
                      StatusOk);
            // The source shrinks to a point at the shift, 2.5, which is the centre of voxel 2.
            // That voxel must get the value although its offset of 0 meets an infinite inverse;
            // voxel 1 keeps its 1.
            EXPECT_EQ(dst(1, 0, 0), 1);
            EXPECT_NEAR(dst(2, 0, 0), 7, 1e-5) << kind;
        }
}

// Also where rows go upwards.
TEST(VolumeResize, roundsStepsDown)
{
    const Voxels<u16> src({4, 3, 1});
    Voxels<u16> dst(src.size);
    u8 buffer[3000];
    // Steps are in bytes and a voxel takes two, so -7 has to act as -8 and 9 as 8. Cutting towards
    // zero would give -6 and shear the rows. Starting at the third row, y = 0 reads source row 2.
    ASSERT_EQ(axorResize_16u_C1V(&src.planes[0][8], src.size, -7, 0, allOf(src.size), dst.rows.first, 9, 0,
                                 allOf(dst.size), 1, 1, 1, 0, 0, 0, SampleNearest, buffer),
              StatusOk);
    eachVoxel(dst.size, [&](int x, int y, int z) { EXPECT_EQ(dst(x, y, z), src(x, 2 - y, z)); });
}

TEST(VolumeResize, tellsWhereACuboidLandsAndRefusesInOrder)
{
    VolumeCuboid c;
    EXPECT_EQ(axorGetResizeCuboid({1, 2, 0, 4, 5, 6}, &c, 2, 0.5, 1, 0, 0, 0.6, 2), StatusOk);
    // Along y, 2 to 7 becomes 1 to 3.5, and the end counts as 4, hence height 3. Along z, 0.6 to
    // 6.6 becomes 1 to 7.
    EXPECT_TRUE(c.x == 2 && c.width == 8 && c.y == 1 && c.height == 3 && c.z == 1 && c.depth == 6) << c.height;
    EXPECT_EQ(axorGetResizeCuboid({1, 2, 0, 4, 5, 6}, &c, 2, 0.5, 1, -1e300, 0, 0, 2), WarningNothingToDo);
    EXPECT_EQ(axorGetResizeCuboid({1, 2, 0, 4, 5, 6}, &c, NAN, 0.5, 1, 0, 0, 0, 3), StatusBadResizeRatio);
    EXPECT_EQ(axorGetResizeCuboid({1, 2, 0, 4, 5, 6}, &c, 1, 0.5, 1, 0, 0, 0, 3), StatusBadInterpolation);
    s32 bytes;
    EXPECT_EQ(axorResizeGetBufSize({0, 0, 0, 1, 1, 1}, {0, 0, 0, 1, 1, 1}, 1, SampleLinear, &bytes), StatusOk);
    EXPECT_EQ(bytes, 2560);
    EXPECT_EQ(axorResizeGetBufSize({0, 0, 0, 1, 1, 1}, {0, 0, 0, 1 << 20, 1 << 20, 1}, 1, SampleLinear, &bytes),
              StatusSizeOverflow);
    const Voxels<u8> v({2, 2, 2});
    u8 buffer[3000];
    const auto call = [&](VolumeCuboid from, double factor, s32 kind) {
        return axorResize_8u_C1V(v.rows.first, v.size, 2, 4, from, v.rows.first, 2, 4, allOf(v.size), factor, 1, 1, 0,
                                 0, 0, kind, buffer);
    };
    // The first call is wrong in size, factor, kind and place at once. Each of the next three
    // mends one of these, so the status shows which check comes first.
    EXPECT_EQ(call({2, 0, 0, 0, 1, 1}, 0, 3), StatusBadSize);
    EXPECT_EQ(call({2, 0, 0, 1, 1, 1}, 0, 3), StatusBadResizeRatio);
    EXPECT_EQ(call({2, 0, 0, 1, 1, 1}, 1, 3), StatusBadInterpolation);
    EXPECT_EQ(call({2, 0, 0, 1, 1, 1}, 1, 1), WarningSourceVolumeOutside);
    // Voxel 1 lands at 100 to 200, past a destination two voxels wide.
    EXPECT_EQ(call({1, 0, 0, 1, 1, 1}, 100, 1), WarningNothingToDo);
    // A factor of 10000 stretches two voxels over all 20000, so clipping can't make the
    // destination cuboid smaller.
    EXPECT_EQ(axorResize_8u_C1V(v.rows.first, v.size, 2, 4, allOf(v.size), v.rows.first, 2, 4,
                                {0, 0, 0, 20000, 20000, 1}, 10000, 10000, 1, 0, 0, 0, SampleLinear, buffer),
              StatusSizeOverflow);
}
