/*
 * Checks linear resizing against a plain model of it. For each destination pixel the model finds
 * two source positions and a weight per axis, then blends the four pixels in fixed point or
 * floating point, as the specification demands. Random tiles with varied borders are compared
 * pixel by pixel, and one large image is compared with its own tiles. The last tests cover the
 * caller's rounding mode and the order in which bad arguments are refused.
 */
#include <cmath>

#include "core/control.h"
#include "geometry/ResizeSpec.h"
#include "resize.h"

using namespace test;

namespace {

/// Where a destination position takes its two source pixels, and the weight of the second.
struct Taps {
    Taps(int position, int srcLength, int dstLength, BorderMode border, bool lowInMemory, bool highInMemory)
    {
        // Pixel centres are mapped, hence the halves. From 2 pixels to 3, position 0 lies at 0.5 *
        // 2 / 3 - 0.5 = -1/6, so first is -1, second is 0 and the fraction is 5/6. The fma rounds
        // the product and the subtraction once.
        const double at = std::fma(position + 0.5, double(srcLength) / dstLength, -0.5);
        first = int(std::floor(at)), second = first + 1, fraction = at - std::floor(at);
        // The low four bits of a border are its kind, the bits above tell which sides are in
        // memory. Positions reach at most one pixel outside: mirroring takes -1 to pixel 1, while
        // replicating and mirroring with repetition both take it to pixel 0.
        const int edge = (border & 15) == BorderMirror ? 1 : 0;
        // This must look at the positions before the next two lines bring them inside. A pixel
        // that is in memory does not count as beyond.
        beyond = (first < 0 && !lowInMemory) || (second >= srcLength && !highInMemory);
        if (first < 0 && !lowInMemory) first = edge;
        if (second >= srcLength && !highInMemory) second = srcLength - 1 - edge;
    }
    int first, second;
    double fraction;
    bool beyond;
};

/// v / 2^14 to the nearest integer; halves go up, and so does what is 2^-14 below a half if the integer under it is
/// odd.
int edgeRounded(int v) { return (v + (v >> 14 & 1) + 8192) >> 14; }

int fixedPoint(int a, int b, int c, int d, const Taps &x, const Taps &y)
{
    const int wx = int(x.fraction * 16384 + 1e-7), wy = int(y.fraction * 16384 + 1e-7);
    // If either axis reaches beyond the source, the row result is rounded to a whole pixel before
    // the second axis; elsewhere it keeps 6 more bits. With b = 1, the other pixels 0, wx = 8192
    // and wy = 4096, the exact value is 0.375: the edge gives 1, the inside 0.
    if (x.beyond || y.beyond) {
        // For a = 1, b = 2 and wx = 8191 the sum is 24575, just below 1.5. As 1 is odd, the result
        // is 2.
        const int upper = edgeRounded((16384 - wx) * a + wx * b), lower = edgeRounded((16384 - wx) * c + wx * d);
        return edgeRounded((16384 - wy) * upper + wy * lower);
    }
    const int upper = ((16384 - wx) * a + wx * b + 128) >> 8, lower = ((16384 - wx) * c + wx * d + 128) >> 8;
    return ((16384 - wy) * upper + wy * lower + (1 << 19)) >> 20;
}

template <class T>
T floating(T a, T b, T c, T d, const Taps &x, const Taps &y)
{
    using W = std::conditional_t<std::is_same_v<T, double>, double, float>;
    // The weight is narrowed to the working type first, and fma rounds once. Contracting or
    // splitting these steps differently could change the last bit.
    const auto between = [](W a, W b, double weight) { return std::fma(b - a, W(weight), a); };
    const W value = between(between(a, b, x.fraction), between(c, d, x.fraction), y.fraction);
    // Integers are rounded in the current rounding mode, to nearest with halves to even by
    // default.
    return std::is_integral_v<T> ? T(std::nearbyint(value)) : T(value);
}

/// Resizes tiles of many images, with every kind of border.
template <class T, class Definition>
void check(int channels, Status (*init)(ImageSize, ImageSize, ResizeSpec *),
           Status (*resize)(const T *, s32, T *, s32, ImagePoint, ImageSize, BorderMode, const T *, const ResizeSpec *,
                            u8 *),
           Definition definition)
{
    for (int i = 0; i < 300; ++i) {
        Trial t(2, {i % 8 ? 40 : 1500, i % 8 ? 25 : 5});
        // At exactly half the size each position falls midway between two pixels, so both weights
        // are a half.
        if (i % 9 == 0) t.src = {2 * t.dst.width, 2 * t.dst.height};
        const BorderMode kinds[] = {BorderReplicate, BorderMirror, BorderMirrorRepeat};
        // Every seventh trial has the four sides in memory. Of the others, the odd ones get a
        // random set of sides in the four bits above the kind.
        const BorderMode border = i % 7 ? kinds[i % 3] | (i % 2 ? Trial::between(0, 15) << 4 : 0) : BorderAllInMemory;
        const Resizing resizing(t.src, t.dst, t.tile, channels, InterpolationLinear, init, std::is_same_v<T, double>);

        // Readable are the source and one pixel more on the sides that are in memory.
        const int left = !!(border & BorderLeftInMemory), top = !!(border & BorderTopInMemory),
                  right = !!(border & BorderRightInMemory), bottom = !!(border & BorderBottomInMemory);
        const Image<T> image(Shape{{t.src.width + left + right, t.src.height + top + bottom}, 0, i % 2 == 0}, channels);
        Image<T> out(Shape{t.tile, i % 4, i % 3 == 0}, channels);
        // Here i and j are the column and row inside the tile and hide the trial's i. Taps needs
        // positions in the whole destination, so the offset is added.
        const auto expected = out.with([&](int i, int j, int c) {
            const Taps x(t.offset.x + i, t.src.width, t.dst.width, border, left, right),
                y(t.offset.y + j, t.src.height, t.dst.height, border, top, bottom);
            // Tap -1 is valid when that side is in memory; adding left and top turns it into index
            // 0 of the image.
            const auto pixel = [&](int x, int y) { return image(x + left, y + top, c); };
            return definition(pixel(x.first, y.first), pixel(x.second, y.first), pixel(x.first, y.second),
                              pixel(x.second, y.second), x, y);
        });
        ASSERT_EQ(resizeQuietly(resize, resizing.source(image, t.offset, left, top), image.step, out.first, out.step,
                                t.offset, t.tile, border, nullptr, resizing.spec, resizing.buffer),
                  StatusOk);
        ASSERT_TRUE(same(out, expected)) << t << ", border " << border;
    }
}

} // namespace

TEST(ResizeLinear, interpolatesBetweenFourPixels)
{
    check(1, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C1R, fixedPoint);
    check(3, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C3R, fixedPoint);
    check(4, axoiResizeLinearInit_8u, axoiResizeLinear_8u_C4R, fixedPoint);
    // A specification made by the 16u Init makes the 8u function work in floating point, not in
    // fixed point.
    check(3, axoiResizeLinearInit_16u, axoiResizeLinear_8u_C3R, floating<u8>);
    check(1, axoiResizeLinearInit_16u, axoiResizeLinear_16u_C1R, floating<u16>);
    check(3, axoiResizeLinearInit_16u, axoiResizeLinear_16u_C3R, floating<u16>);
    check(4, axoiResizeLinearInit_16u, axoiResizeLinear_16u_C4R, floating<u16>);
    check(1, axoiResizeLinearInit_16s, axoiResizeLinear_16s_C1R, floating<s16>);
    check(3, axoiResizeLinearInit_16s, axoiResizeLinear_16s_C3R, floating<s16>);
    check(4, axoiResizeLinearInit_16s, axoiResizeLinear_16s_C4R, floating<s16>);
    check(1, axoiResizeLinearInit_32f, axoiResizeLinear_32f_C1R, floating<float>);
    check(3, axoiResizeLinearInit_32f, axoiResizeLinear_32f_C3R, floating<float>);
    check(4, axoiResizeLinearInit_32f, axoiResizeLinear_32f_C4R, floating<float>);
    check(1, axoiResizeLinearInit_64f, axoiResizeLinear_64f_C1R, floating<double>);
    check(3, axoiResizeLinearInit_64f, axoiResizeLinear_64f_C3R, floating<double>);
    check(4, axoiResizeLinearInit_64f, axoiResizeLinear_64f_C4R, floating<double>);
}

// A large image is written past the caches, and some columns at a time.
TEST(ResizeLinear, makesTheSameOfALargeImageAndItsTiles)
{
    const ImageSize src = {2501, 501}, dst = {4150, 2203};
    const Resizing resizing(src, dst, dst, 4, InterpolationLinear, axoiResizeLinearInit_8u);
    const Image<u8> image(Shape{src}, 4);
    // Both images start with the same bytes, so any difference at the end comes from the resizing.
    Image<u8> whole(Shape{dst, 1}, 4), tiled = whole;
    const auto resize = [&](Image<u8> &out, ImagePoint at, ImageSize size) {
        EXPECT_EQ(axoiResizeLinear_8u_C4R(resizing.source(image, at), image.step,
                                          Rows{out.first, out.step}(at.y) + 4 * at.x, out.step, at, size, BorderMirror,
                                          nullptr, resizing.spec, resizing.buffer),
                  StatusOk);
    };
    resize(whole, {0, 0}, dst);
    for (ImagePoint at = {0, 0}; at.y < dst.height; at.y += 500)
        for (at.x = 0; at.x < dst.width; at.x += 1999) resize(tiled, at, {1999, 500});
    EXPECT_TRUE(same(whole, tiled));
}

TEST(ResizeLinear, roundsAsTheCallerDoes)
{
    const Resizing resizing({2, 2}, {3, 2}, {3, 2}, 1, InterpolationLinear, axoiResizeLinearInit_16u);
    const u16 src[] = {0, 1, 2, 5};
    u16 dst[6];
    const u32 control = _mm_getcsr();
    // Or-ing is enough because the rounding bits are 0 for rounding to nearest, the default.
    _mm_setcsr(control | RoundUp);
    const Status status = axoiResizeLinear_16u_C1R(src, 4, dst, 6, {0, 0}, {3, 2}, BorderReplicate, nullptr,
                                                   resizing.spec, resizing.buffer);
    // The caller's mode is put back before anything is checked or printed.
    _mm_setcsr(control);
    EXPECT_EQ(status, StatusOk);
    // This is the value that tells the modes apart: to nearest, 0.5 would become 0, while 3.5
    // becomes 4 either way.
    EXPECT_EQ(dst[1], 1); // 0.5
    EXPECT_EQ(dst[4], 4); // 3.5
}

TEST(ResizeLinear, refusesInItsOrder)
{
    const ImageSize size = {8, 8};
    const Resizing fixed(size, size, size, 1, InterpolationLinear, axoiResizeLinearInit_8u),
        floating(size, size, size, 1, InterpolationLinear, axoiResizeLinearInit_16s),
        nearest(size, size, size, 1, InterpolationNearest, axoiResizeNearestInit_8u),
        antialiasing(size, size, size, 1, InterpolationLinear, axoiResizeLinearInit_16s);
    // Set by hand, so that a specification that is right in other ways reaches the last refusal.
    aligned<ResizeSpec>(antialiasing.spec)->antialiasing = 1;
    // At a ratio of 1 the second tap reaches index 8 each way, so the last pixel read is 8 * 8 + 8
    // = 72.
    s16 src[9 * 8 + 1] = {}, dst[64] = {}; // with a row and a column in memory
    // Most refused rows also have faults that are checked later, which fixes the order: border,
    // pointer, empty tile, pixel type of the specification, size, step, offset, interpolation
    // kind, antialiasing. The clipped row has a tile larger than the destination; the one before
    // it merely runs past the end and gives StatusOk.
    const struct {
        const Resizing &resizing;
        const s16 *src;
        s32 srcStep;
        ImagePoint offset;
        ImageSize size;
        BorderMode border;
        Status status;
    } cases[] = {
        {floating, src, 16, {0, 0}, {8, 8}, BorderMirror, StatusOk},
        {floating, src, 16, {0, 0}, {8, 8}, BorderAllInMemory, StatusOk},
        {floating, src, 16, {0, 7}, {8, 8}, BorderMirrorRepeat | BorderTopInMemory, StatusOk},
        {floating, src, 16, {0, 7}, {9, 0x7FFFFFFF}, BorderReplicate, WarningTileClipped},
        {fixed, nullptr, 16, {0, 0}, {0, -1}, BorderReplicate | 0x100, StatusBadBorder},
        {fixed, nullptr, 16, {0, 0}, {0, -1}, BorderConstant, StatusBadBorder},
        {fixed, nullptr, 16, {0, 0}, {0, -1}, BorderTopInMemory | BorderLeftInMemory, StatusBadBorder},
        {fixed, nullptr, 16, {0, 0}, {0, -1}, BorderReplicate, StatusNullPointer},
        {fixed, src, 16, {0, 0}, {0, -1}, BorderReplicate, WarningNothingToDo},
        {fixed, src, 15, {0, 0}, {5, -1}, BorderReplicate, StatusSpecMismatch},
        {nearest, src, 15, {0, 8}, {5, -1}, BorderReplicate, StatusBadSize},
        {nearest, src, 15, {0, 8}, {5, 5}, BorderReplicate, StatusBadStep},
        {nearest, src, 16, {0, 8}, {5, 5}, BorderReplicate, StatusOffsetOutOfRange},
        {nearest, src, 16, {0, 0}, {5, 5}, BorderReplicate, StatusSpecMismatch},
        {antialiasing, src, 16, {0, 0}, {5, 5}, BorderReplicate, StatusUnsupportedCombination},
    };
    for (const auto &t : cases)
        EXPECT_EQ(call(axoiResizeLinear_16s_C1R, t.src, t.srcStep, dst, 16, t.offset, t.size, t.border, nullptr,
                       t.resizing.spec, t.resizing.buffer),
                  t.status)
            << &t - cases;

    const auto resizeLong = [&](const ResizeSpec *spec, BorderMode border) {
        return axoiResizeLinear_8u_C1R_L((const u8 *)src, 8, (u8 *)dst, 8, {0, 0}, size, border, nullptr, spec,
                                         fixed.buffer);
    };
    const Block block(2000);
    // Long functions need a specification from the long Init and refuse the plain one below. They
    // take replicated borders and sides in memory, but no mirroring.
    EXPECT_EQ(axoiResizeLinearInit_L(size, size, ElementType8u, block), StatusOk);
    EXPECT_EQ(resizeLong(block, BorderReplicate | BorderTopInMemory), StatusOk);
    EXPECT_EQ(resizeLong(block, BorderMirror), StatusBadBorder);
    EXPECT_EQ(resizeLong(fixed.spec, BorderReplicate), StatusSpecMismatch);
}

TEST(ResizeLinearInit, refusesInItsOrder)
{
    const Block block(2000);
    const ImageSize size = {5, 5}, large = {0x2000000, 2};
    EXPECT_EQ(axoiResizeLinearInit_16u({0, 5}, size, nullptr), StatusNullPointer);
    // An empty source wins over the negative destination width.
    EXPECT_EQ(axoiResizeLinearInit_16u({0, 5}, {-1, 1}, block), WarningNothingToDo);
    EXPECT_EQ(axoiResizeLinearInit_16u({1, 5}, size, block), StatusBadSize);
    EXPECT_EQ(axoiResizeLinearInit_16u(size, {0x10000000, 1}, block), StatusSizeOverflow);
    // The source size is checked before the element type here, and the element type before
    // overflow. The Lanczos Init for long specifications checks the type before the source size.
    EXPECT_EQ(axoiResizeLinearInit_L({1, 5}, size, ElementType32s, block), StatusBadSize);
    EXPECT_EQ(axoiResizeLinearInit_L(large, size, ElementType32s, block), StatusBadElementType);
    EXPECT_EQ(axoiResizeLinearInit_L(large, size, ElementType64f, block), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeLinearInit_8u_L(large, size, AccuracyHintHigh, block), StatusSizeOverflow);
}
