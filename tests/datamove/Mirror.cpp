/*
 * Checks the mirroring of images about axes and diagonals and the reversal of plain arrays. Each
 * result is compared with an expectation that reads the source at the mirrored coordinate, over a
 * sweep of shapes and in place where that is supported. The remaining tests pin down which
 * overlaps the diagonals refuse and in what order faults are answered.
 */
#include "datamove/Mirror.h"

#include <axoi/datamove.h>

#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
using Mirror = Status (*)(const T *, s32, T *, s32, ImageSize, MirrorAxis);
template <class T>
using MirrorInPlace = Status (*)(T *, s32, ImageSize, MirrorAxis);

template <class T>
void check(Mirror<T> mirror, MirrorInPlace<T> inPlace, int channels, int used)
{
    sweep([&](Shape shape) {
        const ImageSize size = shape.size;
        for (MirrorAxis axis : {MirrorTopBottom, MirrorLeftRight, MirrorBothAxes}) {
            const Image<T> src(shape, channels);
            // Gives the source pixel for a target position. In an image 4 wide, x = 0 reads column
            // 3 unless the axis is top-bottom, which leaves columns alone; rows work likewise.
            const auto source = [&](int x, int y, int c) {
                return src(axis == MirrorTopBottom ? x : size.width - 1 - x,
                           axis == MirrorLeftRight ? y : size.height - 1 - y, c);
            };
            Image<T> dst(shape, channels);
            // Expectations are built before the call from what dst holds, so that a channel beyond
            // those used, such as the fourth of AC4, must stay untouched.
            const auto expected = dst.with(source, used);
            ASSERT_EQ(call(mirror, src.first, src.step, dst.first, dst.step, size, axis), StatusOk);
            ASSERT_TRUE(same(dst, expected)) << "axis " << axis;

            Image<T> image = src;
            // Built from src and not from image, since the call overwrites image while reading it.
            const auto turned = src.with(source, used);
            if (axis == MirrorLeftRight) { // one pointer for both means the same
                ASSERT_EQ(call(mirror, image.first, image.step, image.first, image.step, size, axis), StatusOk);
            } else {
                ASSERT_EQ(call(inPlace, image.first, image.step, size, axis), StatusOk);
            }
            ASSERT_TRUE(same(image, turned)) << "in place, axis " << axis;
        }
    });
}

#define CHECK_MIRROR(type, layout, channels, used) \
    check(axoiMirror_##type##_##layout##R, axoiMirror_##type##_##layout##IR, channels, used);

TEST(Mirror, turnsImagesRound)
{
    EACH_TYPE(CHECK_MIRROR, C1, 1, 1);
    EACH_TYPE(CHECK_MIRROR, C3, 3, 3);
    EACH_TYPE(CHECK_MIRROR, C4, 4, 4);
    EACH_TYPE(CHECK_MIRROR, AC4, 4, 3);
}

template <class T>
void checkDiagonals(Mirror<T> mirror)
{
    sweep([&](Shape shape) {
        const ImageSize size = shape.size;
        // A diagonal swaps the sides: a target 3 wide and 2 high needs a source 2 wide and 3 high.
        // The size passed to the function is that of the target.
        const Image<T> src(Shape{{size.height, size.width}, shape.gap, shape.atEnd});
        for (MirrorAxis axis : {MirrorMainDiagonal, MirrorAntiDiagonal}) {
            Image<T> dst(shape);
            const auto expected = dst.with([&](int x, int y, int) {
                // For that target the anti-diagonal takes (0, 0) from src(1, 2), the last pixel of
                // the source.
                return axis == MirrorMainDiagonal ? src(y, x) : src(size.height - 1 - y, size.width - 1 - x);
            });
            ASSERT_EQ(call(mirror, src.first, src.step, dst.first, dst.step, size, axis), StatusOk);
            ASSERT_TRUE(same(dst, expected)) << "axis " << axis;
        }
    });
}

TEST(Mirror, turnsOneChannelAboutDiagonals)
{
    checkDiagonals(axoiMirror_8u_C1R);
    checkDiagonals(axoiMirror_16s_C1R);
    checkDiagonals(axoiMirror_32f_C1R);
}

TEST(Mirror, refusesDiagonalsWhereImagesShareAByte)
{
    Image<u16> image(ImageSize{40, 40});
    const auto at = [&](int x, int y) { return image.first + y * 40 + x; };
    // Both images lie in one buffer with rows of 80 bytes, which is 40 elements of 2 bytes. The
    // source covers size.height columns and size.width rows.
    const auto run = [&](u16 *src, u16 *dst, ImageSize size) {
        return axoiMirror_16u_C1R(src, 80, dst, 80, size, MirrorMainDiagonal);
    };
    EXPECT_EQ(run(at(0, 0), at(0, 0), {5, 5}), StatusUnsupportedCombination);
    EXPECT_EQ(run(at(0, 0), at(20, 0), {20, 20}), StatusOk); // side by side
    // The source ends with column 19 and the target starts there, so they share one column.
    EXPECT_EQ(run(at(0, 0), at(19, 0), {20, 20}), StatusUnsupportedCombination);
    EXPECT_EQ(run(at(0, 20), at(0, 0), {20, 20}), StatusOk);
    // The source takes columns 0 to 29 of rows 10 and 11, the target columns 15 and 16 of rows 0
    // to 29. They meet in four pixels, which a test of corners alone would miss.
    EXPECT_EQ(run(at(0, 10), at(15, 0), {2, 30}), StatusUnsupportedCombination); // a cross: no corner lies in the other
    // The source row fills bytes 0 to 9 and the target starts at byte 9, so a single shared byte
    // is enough to be refused.
    EXPECT_EQ(run(at(0, 0), (u16 *)((char *)at(5, 0) - 1), {5, 5}), StatusUnsupportedCombination);
}

// For the plain axes the order is pointer, size, axis, and the axis is answered before the step of
// 0. The diagonals have an order of their own, with the step before the size. They are refused as
// a bad axis in place and for four channels.
TEST(Mirror, refusesInItsOrder)
{
    u16 pixels[16]{}, dst[16];
    const auto run = [&](u16 *to, s32 step, ImageSize size, MirrorAxis axis) {
        return axoiMirror_16u_C1R(pixels, 8, to, step, size, axis);
    };
    EXPECT_EQ(run(nullptr, 0, {0, 1}, 9), StatusNullPointer);
    EXPECT_EQ(run(dst, 0, {0, 1}, 9), StatusBadSize);
    EXPECT_EQ(run(dst, 0, {1, 1}, 5), StatusBadMirrorAxis);
    EXPECT_EQ(run(dst, 3, {0, 1}, MirrorMainDiagonal), StatusBadStep);
    EXPECT_EQ(run(dst, 8, {0, 1}, MirrorMainDiagonal), StatusBadSize);
    EXPECT_EQ(axoiMirror_16u_C1IR(dst, 8, {1, 1}, MirrorMainDiagonal), StatusBadMirrorAxis);
    EXPECT_EQ(axoiMirror_8u_C4R((u8 *)pixels, 8, (u8 *)dst, 8, {1, 1}, MirrorMainDiagonal), StatusBadMirrorAxis);
}

TEST(Flip, turnsArraysRound)
{
    // The first argument only carries the element type, as the flips are passed as plain auto
    // parameters.
    const auto check = []<class T>(T, auto flip, auto inPlace) {
        for (int length : {1, 2, 3, 15, 16, 17, 31, 64, 100, 5000}) {
            const Image<T> src(Shape{{length, 1}, 0, true});
            Image<T> dst(src), image(src);
            const auto expected = src.with([&](int x, int, int) { return src(length - 1 - x, 0); });
            ASSERT_EQ(flip(src.first, dst.first, length), StatusOk);
            ASSERT_EQ(inPlace(image.first, length), StatusOk);
            ASSERT_TRUE(same(dst, expected) && same(image, expected)) << length;
        }
        EXPECT_EQ(flip(nullptr, nullptr, 0), StatusNullPointer);
        // The address 1 must never be read; the length of 0 has to end the call first.
        EXPECT_EQ(inPlace((void *)1, 0), StatusBadSize);
    };
    check(u8{}, ownFlip_8u, ownFlipInPlace_8u);
    check(u16{}, ownFlip_16u, ownFlipInPlace_16u);
    check(s32{}, ownFlip_32s, ownFlipInPlace_32s);
}

} // namespace
