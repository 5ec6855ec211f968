/*
 * Compares nearest-neighbour resizing with a plain calculation per pixel, for the types and
 * layouts that EACH_RESIZED lists, and then pins which status wins when several arguments are
 * wrong at once. For each trial, check builds the expected tile from taken, runs the library on
 * the same tile and compares the two images.
 */
#include <cmath>

#include "resize.h"

using namespace test;

namespace {

/// The source position in which the middle of a destination pixel lies.
int taken(int position, int srcLength, int dstLength)
{
    // A middle that falls right between two pixels goes to the lower one: 2 pixels to 1 gives 0.5
    // * 2 - 1e-10, which truncates to 0 and not to 1. fma rounds once, after the subtraction.
    return int(std::fma(position + 0.5, double(srcLength) / dstLength, -1e-10));
}

template <class T>
void check(int channels, Status (*init)(ImageSize, ImageSize, ResizeSpec *),
           Status (*resize)(const T *, s32, T *, s32, ImagePoint, ImageSize, const ResizeSpec *, u8 *))
{
    for (int i = 0; i < 300; ++i) {
        const Trial t(1, {i % 8 ? 50 : 3000, i % 8 ? 20 : 3});
        const Resizing resizing(t.src, t.dst, t.tile, channels, InterpolationNearest, init);
        const Image<T> image(Shape{t.src, 0, i % 2 == 0}, channels);
        Image<T> out(Shape{t.tile, i % 4, i % 3 == 0}, channels);
        const auto expected = out.with([&](int x, int y, int c) {
            return image(taken(t.offset.x + x, t.src.width, t.dst.width),
                         taken(t.offset.y + y, t.src.height, t.dst.height), c);
        });
        ASSERT_EQ(resizeQuietly(resize, resizing.source(image, t.offset), image.step, out.first, out.step, t.offset,
                                t.tile, resizing.spec, resizing.buffer),
                  StatusOk);
        ASSERT_TRUE(same(out, expected)) << t;
    }
}

} // namespace

TEST(ResizeNearest, copiesTheNearestPixel)
{
#define CHECK(type, layout) check(layout.stored, axoiResizeNearestInit_##type, axoiResizeNearest_##type##_##layout##R);
    EACH_RESIZED(CHECK)
#undef CHECK
}

TEST(ResizeNearest, refusesInItsOrder)
{
    const ImageSize size = {8, 8};
    const Resizing nearest(size, size, size, 1, InterpolationNearest, axoiResizeNearestInit_8u),
        linear(size, size, size, 1, InterpolationLinear, axoiResizeLinearInit_8u);
    u8 src[64] = {}, dst[64] = {};
    const auto resize = [&](const Resizing &resizing, ImagePoint offset, ImageSize size) {
        return axoiResizeNearest_8u_C1R(src, 8, dst, 8, offset, size, resizing.spec, resizing.buffer);
    };
    EXPECT_EQ(resize(nearest, {7, 7}, {8, 8}), StatusOk);
    EXPECT_EQ(resize(nearest, {7, 7}, {9, 8}), WarningTileClipped);
    // An empty tile ends the call before the offset is judged, and the offset is judged before the
    // kind of specification. So the linear one is refused as such only at {0, 0}.
    EXPECT_EQ(resize(linear, {8, 0}, {1, 0}), WarningNothingToDo);
    EXPECT_EQ(resize(linear, {8, 0}, {1, 1}), StatusOffsetOutOfRange);
    EXPECT_EQ(resize(linear, {0, 0}, {1, 1}), StatusSpecMismatch);
    EXPECT_EQ(
        axoiResizeNearest_16u_C1R((const u16 *)src, 3, (u16 *)dst, 4, {0, 0}, {2, 2}, nearest.spec, nearest.buffer),
        StatusBadStep);
    EXPECT_EQ(axoiResizeNearest_8u_C1R_L(src, 8, dst, 8, {0, 0}, size, nearest.spec, nearest.buffer),
              StatusSpecMismatch);

    // The element type is judged before the size: the same width gives StatusSizeOverflow once the
    // type is valid.
    EXPECT_EQ(axoiResizeNearestInit_L({0x2000000, 1}, size, ElementType64f, nearest.spec), StatusBadElementType);
    EXPECT_EQ(axoiResizeNearestInit_L({0x2000000, 1}, size, ElementType16s, nearest.spec), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeNearestInit_L(size, size, ElementType16s, nearest.spec), StatusOk);
    // The memory of nearest now holds what the _L init wrote, so the function that refused it
    // above takes it, even though it was made for ElementType16s.
    EXPECT_EQ(axoiResizeNearest_8u_C1R_L(src, 8, dst, 8, {0, 0}, size, nearest.spec, nearest.buffer), StatusOk);
}
