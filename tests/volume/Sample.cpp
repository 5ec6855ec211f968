/*
 * Checks the sampling of volumes at free positions, given either as three maps of source
 * coordinates or as a 3 by 4 matrix that leads from source to destination. checkSampling sends one
 * geometry through the block and plane forms of both and demands identical voxels, while
 * checkRightAngles turns a cuboid by quarters and follows each destination voxel back in integers.
 * Several tests fill the destination with 7 first, so that voxels left alone can be told from
 * written ones. The rest compare volumes of one plane with the image functions and fix the order
 * in which bad arguments are refused.
 */
#include <axoi/geometry.h>

#include "volume.h"

using namespace test;

namespace {

// A map and a matrix that say the same give the same, and whole positions the voxels themselves.
template <class T>
void checkSampling(auto remapBlock, auto remapPlanes, auto warpBlock, auto warpPlanes)
{
    Voxels<T> src({20, 9, 7});
    src.fill([](int, int, int) { return randomUpTo(250); });
    const VolumeSize size = {70, 8, 6};
    const VolumeCuboid part = {1, 0, 1, 17, 9, 5};
    // Destination x lies at x / 2 - 1 and so on: exact in singles.
    Voxels<float> map[] = {Voxels<float>(size), Voxels<float>(size), Voxels<float>(size)};
    map[0].fill([](int x, int, int) { return x * 0.5f - 1; });
    map[1].fill([](int, int y, int) { return y + 0.25f; });
    map[2].fill([](int, int, int z) { return z * 1.0f; });
    // The matrix is the inverse of the maps: x = 2 * u + 2 undoes u = x / 2 - 1, and y = v - 0.25
    // undoes v = y + 0.25. Change one and the other has to follow.
    const double coeffs[3][4] = {{2, 0, 0, 2}, {0, 1, 0, -0.25}, {0, 0, 1, 0}};
    for (const SampleInterpolation kind : {1, 2, 4, 6}) {
        // The maps fill a from a block and b from planes; the matrix fills c and d in the same
        // way.
        Voxels<T> a(size), b(size), c(size), d(size);
        for (Voxels<T> *dst : {&a, &b, &c, &d}) dst->fill([](int, int, int) { return 7; });
        const s32 step = a.rows.step, planeStep = a.planeStep(), mapStep = map[0].rows.step;
        ASSERT_EQ(callQuietly(remapBlock, src.rows.first, src.size, src.rows.step, src.planeStep(), part,
                              map[0].rows.first, map[1].rows.first, map[2].rows.first, mapStep, map[0].planeStep(),
                              a.rows.first, step, planeStep, size, kind),
                  StatusOk);
        ASSERT_EQ(callQuietly(remapPlanes, src.planes.data(), src.size, src.rows.step, part, map[0].planes.data(),
                              map[1].planes.data(), map[2].planes.data(), mapStep, b.planes.data(), step, size, kind),
                  StatusOk);
        ASSERT_EQ(callQuietly(warpBlock, src.rows.first, src.size, src.rows.step, src.planeStep(), part, c.rows.first,
                              step, planeStep, allOf(size), coeffs, kind, nullptr),
                  StatusOk);
        ASSERT_EQ(callQuietly(warpPlanes, src.planes.data(), src.size, src.rows.step, part, d.planes.data(), step,
                              allOf(size), coeffs, kind, nullptr),
                  StatusOk);
        eachVoxel(size, [&](int x, int y, int z) {
            // The cuboid spans source x from 1 to 17, and x / 2 - 1 stays within that for x from 4
            // to 36. Its planes are 1 to 5. Rows need no test, since y + 0.25 reaches 7.25 at most
            // and the cuboid goes to 8.
            const bool inside = x >= 4 && x <= 36 && z >= 1 && z <= 5;
            if (!inside) {
                ASSERT_EQ(a(x, y, z), 7) << x << ", " << z;
            } else if (kind == SampleNearest && x % 2 == 0) {
                // Odd x lies halfway between two voxels, where the choice is a matter of rounding,
                // so it is only compared among the four results.
                ASSERT_EQ(a(x, y, z), src(x / 2 - 1, y, z));
            } else if (kind == SampleLinear) {
                // Integer division picks the neighbours. For x = 7 they are 2 and 3, each with
                // half the weight; for x = 6 both are 2, which adds up to the whole. Rows share
                // 0.75 to 0.25. The tolerance leaves room for rounding to integers.
                ASSERT_NEAR(a(x, y, z),
                            0.375 * (src((x - 2) / 2, y, z) + src((x - 1) / 2, y, z)) +
                                0.125 * (src((x - 2) / 2, y + 1, z) + src((x - 1) / 2, y + 1, z)),
                            0.51);
            }
            for (const auto &other : {&b, &c, &d}) {
                ASSERT_EQ(a(x, y, z), (*other)(x, y, z)) << "kind " << kind << ": " << x << ", " << y << ", " << z;
            }
        });
    }
}

// The cosine of a right angle isn't quite 0, which moves faces by a hair. Voxels around the cuboid have no part in it.
template <class T>
void checkRightAngles(auto warp, int around)
{
    // The cuboid sits inside a margin of the given width, which must not show up in the
    // destination.
    const VolumeCuboid part = {around, around, around, 5, 6, 7};
    const int length[] = {5 + 2 * around, 6 + 2 * around, 7 + 2 * around};
    const auto isInside = [=](int x, int y, int z) {
        return std::min({x, y, z}) >= around && x < around + 5 && y < around + 6 && z < around + 7;
    };
    for (int axis = 0; axis < 3; ++axis)
        for (int quarters = 0; quarters < 4; ++quarters) {
            const double c = std::cos(quarters * M_PI / 2), s = std::sin(quarters * M_PI / 2);
            // a and b are the two axes that turn, in cyclic order. C and S are the cosine and sine
            // as exact integers, for the expected positions; the matrix keeps the inexact c and s.
            const int a = (axis + 1) % 3, b = (axis + 2) % 3, C = int(std::lrint(c)), S = int(std::lrint(s));
            // Shifts the turned volume back so that it starts at 0. A quarter turn about z with no
            // margin sends y to -y, so right is 6 - 1 = 5, and voxel (0, 0) lands at (5, 0).
            const int right = (C < 0) * (length[a] - 1) + (S > 0) * (length[b] - 1),
                      down = (C < 0) * (length[b] - 1) + (S < 0) * (length[a] - 1);
            double there[3][4]{};
            there[axis][axis] = 1;
            there[a][a] = c, there[a][b] = -s, there[a][3] = right;
            there[b][a] = s, there[b][b] = c, there[b][3] = down;
            int size[] = {length[0], length[1], length[2]};
            // After an odd number of quarters the two lengths change places.
            if (S) std::swap(size[a], size[b]);
            for (const SampleInterpolation kind : {SampleNearest, SampleLinear, SampleCubic, SampleCatmullRom}) {
                // A NaN in the margin would spread into any result that read it, even with a tiny
                // weight. Integer types have no NaN and get 0 here either way.
                const T beyond = kind > SampleLinear ? T{} : std::numeric_limits<T>::quiet_NaN(); // cubics read it
                Voxels<T> src({length[0], length[1], length[2]}), dst({size[0], size[1], size[2]});
                src.fill([&](int x, int y, int z) { return isInside(x, y, z) ? T(randomUpTo(250)) : beyond; });
                dst.fill([](int, int, int) { return 7; });
                ASSERT_EQ(warp(src.rows.first, src.size, src.rows.step, src.planeStep(), part, dst.rows.first,
                               dst.rows.step, dst.planeStep(), allOf(dst.size), there, kind, nullptr),
                          StatusOk);
                eachVoxel(dst.size, [&](int x, int y, int z) {
                    int p[] = {x, y, z};
                    const int u = p[a] - right, v = p[b] - down;
                    // The inverse of a rotation is its transpose, so the signs of S are swapped
                    // against the matrix. In integers this is exact, and a face voxel lost to the
                    // inexact cosine shows up as a 7.
                    p[a] = C * u + S * v, p[b] = C * v - S * u;
                    const T wanted = isInside(p[0], p[1], p[2]) ? src(p[0], p[1], p[2]) : T(7);
                    ASSERT_NEAR(dst(x, y, z), wanted, std::is_integral_v<T> ? 0 : 1e-4)
                        << axis << ", " << quarters << ", kind " << kind;
                });
            }
        }
}

} // namespace

TEST(VolumeRemap, takesVoxelsFromPositions)
{
    checkSampling<u8>(axorRemap_8u_C1V, axorRemap_8u_C1PV, axorWarpAffine_8u_C1V, axorWarpAffine_8u_C1PV);
    checkSampling<u16>(axorRemap_16u_C1V, axorRemap_16u_C1PV, axorWarpAffine_16u_C1V, axorWarpAffine_16u_C1PV);
    checkSampling<float>(axorRemap_32f_C1V, axorRemap_32f_C1PV, axorWarpAffine_32f_C1V, axorWarpAffine_32f_C1PV);
}

// Rows cross the source anywhere, or miss it.
TEST(VolumeWarpAffine, writesWhereTheSourceReaches)
{
    const VolumeSize size = {90, 12, 9};
    const Voxels<u8> src({30, 11, 8});
    for (const double angle : {0.0, 0.3, 1.5707963267948966, -2.0, 3.14})
        for (const double slant : {0.0, 1e-9, 0.4}) {
            const double c = std::cos(angle), s = std::sin(angle);
            const double there[3][4] = {{c, -s, 0, 30}, {s, c, 0, 4}, {slant, 0, 1, 0.3}};
            Voxels<u8> dst(size);
            dst.fill([](int, int, int) { return 7; });
            ASSERT_EQ(axorWarpAffine_8u_C1V(src.rows.first, src.size, src.rows.step, src.planeStep(), allOf(src.size),
                                            dst.rows.first, dst.rows.step, dst.planeStep(), allOf(size), there,
                                            SampleNearest, nullptr),
                      StatusOk);
            eachVoxel(size, [&](int x, int y, int z) {
                // Undoes the matrix by hand: first the shift by 30 and 4, then the rotation, then
                // the slant, which depends on the u just found.
                const double u = c * (x - 30) + s * (y - 4), v = c * (y - 4) - s * (x - 30), w = z - 0.3 - slant * u;
                // The distance to the nearest face of the source, negative outside. Positions
                // within 1e-6 of a face aren't checked, as rounding may put them on either side.
                const double room = std::min({u, v, w, 29 - u, 10 - v, 7 - w});
                // Tells whether p keeps away from the midpoint between two voxels, where nearest
                // could go either way: 3.5 fails, 3.4 passes.
                const auto isClear = [](double p) { return std::abs(p - std::floor(p) - 0.5) > 1e-6; };
                if (room < -1e-6) {
                    ASSERT_EQ(dst(x, y, z), 7) << angle << ", " << slant;
                } else if (room > 1e-6 && isClear(u) && isClear(v) && isClear(w)) {
                    ASSERT_EQ(dst(x, y, z), src(int(std::lrint(u)), int(std::lrint(v)), int(std::lrint(w))))
                        << angle << ", " << slant << ": " << x << ", " << y << ", " << z;
                }
            });
        }
}

TEST(VolumeWarpAffine, losesNoVoxelByRightAngles)
{
    // The margin is for float alone, since only there can it hold NaN.
    checkRightAngles<u8>(axorWarpAffine_8u_C1V, 0);
    checkRightAngles<float>(axorWarpAffine_32f_C1V, 1);
}

// Of a cuboid that is voxel 0 along an axis.
TEST(VolumeRemap, keepsInfiniteVoxelsOfASlice)
{
    Voxels<float> src({4, 4, 4}), dst({1, 1, 1});
    src.fill([](int, int, int) { return INFINITY; });
    const float middle = 1.5f, first = 0;
    // With a cuboid one voxel deep there is no second plane to blend with. Taking one in with
    // weight 0 would give 0 * INFINITY, which is NaN, and spoil the sum.
    ASSERT_EQ(axorRemap_32f_C1V(src.rows.first, src.size, src.rows.step, src.planeStep(), {0, 0, 0, 4, 4, 1}, &middle,
                                &middle, &first, 4, 4, dst.rows.first, 4, 4, dst.size, SampleLinear),
              StatusOk);
    EXPECT_EQ(dst(0, 0, 0), INFINITY);
}

TEST(VolumeRemap, leavesWhatLiesOutsideAndZeroesWhatIsNoNumber)
{
    const Voxels<u8> src({4, 4, 4});
    // Of the positions along x, 9 and -1 lie outside and leave the 7, while NAN writes 0. Position
    // 3 is the last voxel and still counts as inside.
    const float x[] = {1, 9, NAN, 3, -1, 2}, others[] = {1, 1, 1, 1, 1, 1};
    for (const SampleInterpolation kind : {SampleNearest, SampleLinear, SampleCubic}) {
        u8 dst[] = {7, 7, 7, 7, 7, 7};
        ASSERT_EQ(axorRemap_8u_C1V(src.rows.first, src.size, src.rows.step, src.planeStep(), allOf(src.size), x, others,
                                   others, 24, 24, dst, 6, 6, {6, 1, 1}, kind),
                  StatusOk);
        EXPECT_TRUE(dst[1] == 7 && dst[2] == 0 && dst[4] == 7) << kind;
        // For the cubic only the voxels left alone and the zeroed one are checked.
        if (kind == SampleCubic) continue;
        EXPECT_TRUE(dst[0] == src(1, 1, 1) && dst[3] == src(3, 1, 1) && dst[5] == src(2, 1, 1)) << kind;
    }
}

TEST(VolumeRemap, takesAPlaneForAnImage)
{
    const Voxels<u8> src({20, 9, 1});
    const VolumeSize size = {10, 8, 1};
    Voxels<u8> volume(size), image(size);
    Voxels<float> x(size), y(size), z(size);
    // Positions reach 15.3 and 7.9 at most, inside the 20 by 9 source, so no destination voxel
    // depends on what it held before.
    x.fill([](int x, int, int) { return x * 1.7f; }), y.fill([](int x, int y, int) { return y + x * 0.1f; });
    for (const SampleInterpolation kind : {2, 5, 4}) {
        // The image function sets the standard, for the status too: a kind it refuses must be
        // refused for the volume in the same way, and then there are no voxels to compare.
        const Status expected = axoiRemap_8u_C1R(src.rows.first, {20, 9}, 20, {0, 0, 20, 9}, x.rows.first, 40,
                                                 y.rows.first, 40, image.rows.first, 10, {10, 8}, kind);
        EXPECT_EQ(axorRemap_8u_C1V(src.rows.first, src.size, 20, 180, allOf(src.size), x.rows.first, y.rows.first,
                                   z.rows.first, 40, 320, volume.rows.first, 10, 80, size, kind),
                  expected);
        if (expected == StatusOk)
            eachVoxel(size, [&](int x, int y, int z) { EXPECT_EQ(volume(x, y, z), image(x, y, z)); });
    }
}

TEST(VolumeWarpAffine, takesAPlaneForAnImage)
{
    const Voxels<u8> src({20, 9, 1});
    const VolumeSize size = {15, 8, 1};
    const Image<u8> before(ImageSize{15, 8});
    // flat holds the x and y parts of the same matrix after a leading 0. Followed literally, the
    // shift of 3 along z would carry the plane out of a destination one plane deep, so equal
    // results mean that z plays no part here.
    const double there[3][4] = {{0.8, -0.3, 5, 2}, {0.4, 0.9, 6, 1}, {0, 0, 1, 3}},
                 flat[2][4] = {{0, 0.8, -0.3, 2}, {0, 0.4, 0.9, 1}};
    const ImageRect from = {0, 0, 20, 9}, to = {0, 0, 15, 8};
    for (const SampleInterpolation kind : {SampleNearest, SampleLinear, SampleCubic}) {
        s32 bytes, wanted;
        EXPECT_EQ(axorWarpAffineGetBufSize(src.size, allOf(src.size), allOf(size), there, 1, kind, &bytes), StatusOk);
        EXPECT_EQ(axoiWarpBilinearGetBufferSize({20, 9}, from, to, WarpForward, flat, kind, &wanted), StatusOk);
        EXPECT_EQ(bytes, wanted);
        std::vector<u8> buffer(std::size_t(std::max(bytes, wanted)));
        // Both start from the same pixels, because those the source doesn't reach are compared as
        // well.
        Image<u8> volume = before, image = before;
        EXPECT_EQ(axorWarpAffine_8u_C1V(src.rows.first, src.size, 20, 180, allOf(src.size), volume.first, 15, 120,
                                        allOf(size), there, kind, buffer.data()),
                  StatusOk);
        EXPECT_EQ(
            axoiWarpBilinear_8u_C1R(src.rows.first, {20, 9}, 20, from, image.first, 15, to, flat, kind, buffer.data()),
            StatusOk);
        EXPECT_TRUE(same(volume, image)) << kind;
    }
}

TEST(VolumeWarpAffine, refusesInOrder)
{
    Voxels<float> v({4, 4, 4});
    double coeffs[3][4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 0, 0}};
    // coeffs is captured by reference, so the changes to it below take effect in later calls.
    const auto call = [&](VolumeCuboid from, s32 kind) {
        return axorWarpAffine_32f_C1V(v.rows.first, v.size, 16, 64, from, v.rows.first, 16, 64, allOf(v.size), coeffs,
                                      kind, nullptr);
    };
    // This call is wrong in size, matrix, kind and place. The calls below mend one at a time, so
    // each status shows the next check in turn; a NaN in the matrix counts as degenerate, like a
    // row of zeros.
    EXPECT_EQ(call({4, 0, 0, 0, 1, 1}, 3), StatusBadSize);
    EXPECT_EQ(call({4, 0, 0, 1, 1, 1}, 3), StatusDegenerateTransform);
    coeffs[2][2] = NAN;
    EXPECT_EQ(call({4, 0, 0, 1, 1, 1}, 3), StatusDegenerateTransform);
    coeffs[2][2] = 1;
    EXPECT_EQ(call({4, 0, 0, 1, 1, 1}, 3), StatusBadInterpolation);
    EXPECT_EQ(call({4, 0, 0, 1, 1, 1}, 2), WarningSourceVolumeOutside);
    // Starts at 7 so that the final 0 must have been written by the call that succeeds.
    s32 bytes = 7;
    EXPECT_EQ(axorWarpAffineGetBufSize(v.size, allOf(v.size), allOf(v.size), coeffs, 2, 2, &bytes),
              StatusBadChannelCount);
    EXPECT_EQ(axorWarpAffineGetBufSize(v.size, allOf(v.size), allOf(v.size), coeffs, 1, 2, &bytes), StatusOk);
    EXPECT_EQ(bytes, 0);
}
