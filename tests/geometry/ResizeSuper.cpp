/*
 * Checks resizing by area, where a destination pixel is the mean of the source area that it
 * covers. Shares works out, for one axis, which source pixels a position covers and how much of it
 * each makes up; meanOf combines the shares of both axes into the exact mean, against which the
 * library's rounded results are held. Further tests look at ties, large sums, infinities, images
 * moved by fractions of a pixel, and the order in which bad arguments are refused.
 */
#include <axoi/geometry.h>

#include "core/control.h"
#include "geometry/ResizeSpec.h"
#include "resize.h"
#include "support/forms.h"

using namespace test;

namespace {

template <class T>
using Call = Status (*)(const T *, s32, T *, s32, ImagePoint, ImageSize, const ResizeSpec *, u8 *);

/// The share of each source pixel in the destination positions of an axis, which may begin before the source and end
/// after it.
struct Shares {
    // Position 1 of 3 pixels resized to 2 has ratio 1.5 and covers 1.5 to 3: half of pixel 1 and
    // all of pixel 2, which gives the shares 0.5 / 1.5 = 1/3 and 1 / 1.5 = 2/3.
    Shares(int position, int srcLength, int dstLength, double shift)
    {
        const double ratio = double(srcLength) / dstLength, from = (position - shift) * ratio, to = from + ratio;
        // Starts at the pixel that holds from, which is negative if the position begins before the
        // source. Parts of up to 1e-9 are mere rounding errors of from and to, and are dropped.
        for (int i = int(std::floor(from)); i < to; ++i)
            if (const double part = std::min(to, i + 1.0) - std::max<double>(from, i); part > 1e-9)
                pixels.push_back({std::clamp(i, 0, srcLength - 1), part / ratio});
    }
    struct Pixel {
        // Index in the source, already clamped; the same one may occur more than once.
        int place;
        double share;
    };
    std::vector<Pixel> pixels;
};

// The area is a rectangle, so a pixel's weight is the product of its shares in the row and in the
// column. As both sets add up to 1, the sum needs no division.
template <class T>
double meanOf(const Image<T> &image, int c, const Shares &x, const Shares &y)
{
    double sum = 0;
    for (const auto &row : y.pixels)
        for (const auto &pixel : x.pixels) sum += row.share * pixel.share * double(image(pixel.place, row.place, c));
    return sum;
}

template <class T>
void check(int channels, Status (*init)(ImageSize, ImageSize, ResizeSpec *), Call<T> resize)
{
    for (int i = 0; i < 150; ++i) {
        Trial t(1, {i % 8 ? 40 : 1500, i % 8 ? 40 : 9});
        // Resizing by area never enlarges; its init refuses a destination that is larger in either
        // direction. The two lines after this replace the source with whole multiples of the
        // destination, which keep that rule.
        t.src = {std::max(t.src.width, t.dst.width), std::max(t.src.height, t.dst.height)};
        if (i % 5 == 0) t.src = {(1 + i % 3) * t.dst.width, (1 + i % 4) * t.dst.height};
        // Comes last so that it wins over the line above when i is a multiple of 35: exact halving
        // has a rounding rule of its own below.
        if (i % 7 == 0) t.src = {2 * t.dst.width, 2 * t.dst.height};
        SCOPED_TRACE(t);
        const Resizing r(t.src, t.dst, t.tile, channels, InterpolationSuper, init);
        Image<T> src(t.src, channels), dst(t.tile, channels);
        // All of these values are exact in float and in 16 bits; for u8 they wrap around and so
        // spread over its whole range.
        src.fill([](int, int, int) { return T(randomBits() % 1000); });
        // Two thirds of the trials round to nearest, the others upwards, to see whether the
        // caller's rounding mode is followed.
        const u32 mode = i % 3 ? RoundNearest : RoundUp;
        {
            // The block ends the life of control right after the call, so that the means below
            // aren't calculated under the trial's rounding mode.
            const FloatControl control(RoundingBits, mode);
            ASSERT_EQ(resizeQuietly(resize, r.source(src, t.offset), src.step, dst.first, dst.step, t.offset, t.tile,
                                    r.spec, r.buffer),
                      StatusOk);
        }
        // Halved images of one channel, or of 16-bit elements, round to nearest whatever mode the
        // caller has set.
        const bool halved = t.src.width == 2 * t.dst.width && t.src.height == 2 * t.dst.height,
                   nearest = mode == RoundNearest || (halved && (channels == 1 || sizeof(T) == 2));
        for (int y = 0; y < t.tile.height; ++y)
            for (int x = 0; x < t.tile.width; ++x)
                for (int c = 0; c < channels; ++c) {
                    const double mean = meanOf(src, c, Shares(t.offset.x + x, t.src.width, t.dst.width, 0),
                                               Shares(t.offset.y + y, t.src.height, t.dst.height, 0)),
                                 result = double(dst(x, y, c));
                    // Float results aren't rounded to whole numbers and get a small tolerance. To
                    // nearest, either neighbour of an exact half passes; the test of halves below
                    // is stricter.
                    if (std::is_same_v<T, float>) ASSERT_NEAR(result, mean, 1e-3) << x << ", " << y;
                    else if (nearest) ASSERT_NEAR(result, mean, 0.5 + 1e-6) << x << ", " << y;
                    else ASSERT_EQ(result, std::ceil(mean - 1e-6)) << x << ", " << y;
                }
    }
}

} // namespace

TEST(ResizeSuper, isTheMeanOfTheAreaThatAPixelCovers)
{
#define CHECK(type, layout) check(layout.stored, axoiResizeSuperInit_##type, axoiResizeSuper_##type##_##layout##R);
    EACH_RESIZED(CHECK)
#undef CHECK
}

// Half a pixel lies between two numbers: halved images round to the even one, others as the caller wants. What is a
// hair less goes down.
TEST(ResizeSuper, roundsHalvesToEven)
{
    // A height of 2 halves the image in both directions; the other heights take the general way,
    // under the rounding mode in force.
    for (const int height : {2, 3, 4, 55, 123, 128, 300})
        for (const int less : {0, 1}) {
            const ImageSize src = {8, height};
            const Resizing r(src, {4, 1}, {4, 1}, 1, InterpolationSuper, axoiResizeSuperInit_8u);
            Image<u8> image(src), dst(ImageSize{4, 1});
            // The columns hold 250, 251, 251, 252, 252, 253, 253, 254, so the four means are
            // 250.5, 251.5, 252.5 and 253.5. With less, the odd columns are 1 lower in the first
            // row, which takes 1 / (2 * height) off each mean: 1/600 at height 300.
            image.fill([=](int x, int y, int) { return u8(250 + (x + 1) / 2 - (y ? 0 : less * (x % 2))); });
            ASSERT_EQ(
                axoiResizeSuper_8u_C1R(image.first, image.step, dst.first, dst.step, {0, 0}, {4, 1}, r.spec, r.buffer),
                StatusOk);
            // Ties give 250, 252, 252, 254; just below a tie they give 250, 251, 252, 253.
            for (int x = 0; x < 4; ++x) EXPECT_EQ(dst(x, 0), 250 + (less ? x : (x + 1) / 2 * 2)) << height;
        }
}

// However many pixels become one.
TEST(ResizeSuper, keepsWhiteWhite)
{
    // One row of 66000 white pixels adds up to 66000 * 65535 = 4,325,310,000, more than 32 bits
    // hold. With length 3 the weight of a pixel is 1/9, which has no exact binary form, and the
    // result must still not drop to 65534.
    for (const int length : {3, 509, 520, 66000}) {
        const Resizing r({length, length < 1000 ? length : 2}, {1, 1}, {1, 1}, 1, InterpolationSuper,
                         axoiResizeSuperInit_16u);
        Image<u16> wide(ImageSize{length, length < 1000 ? length : 2}), dst(ImageSize{1, 1});
        wide.fill([](int, int, int) { return u16(65535); });
        EXPECT_EQ(axoiResizeSuper_16u_C1R(wide.first, wide.step, dst.first, dst.step, {0, 0}, {1, 1}, r.spec, r.buffer),
                  StatusOk);
        EXPECT_EQ(dst(0, 0), 65535) << length;
    }
}

// The ratio is 1.5, so destination pixel 1 covers 1.5 to 3 and ends just where the infinite pixel
// 3 begins. If that pixel entered the sum with weight 0, the result would be NaN, as 0 * INFINITY
// is.
TEST(ResizeSuper, keepsInfinitiesWhereTheyAre)
{
    const Resizing r({9, 3}, {6, 2}, {6, 2}, 1, InterpolationSuper, axoiResizeSuperInit_32f);
    Image<float> src(ImageSize{9, 3}), dst(ImageSize{6, 2});
    src.fill([](int x, int y, int) { return x == 3 && y == 0 ? INFINITY : 1; });
    axoiResizeSuper_32f_C1R(src.first, src.step, dst.first, dst.step, {0, 0}, {6, 2}, r.spec, r.buffer);
    for (int x = 0; x < 6; ++x) EXPECT_EQ(dst(x, 0), x == 2 ? INFINITY : 1) << x;
}

// Any tile of a moved image has the pixels of the whole one, and leaves alone what that doesn't cover. Tiles may go on
// beyond the destination.
TEST(ResizeSuper, movesImagesByPartsOfAPixel)
{
    for (int i = 0; i < 400; ++i) {
        Trial t(1, {30, 20});
        t.src = {std::max(t.src.width, t.dst.width), std::max(t.src.height, t.dst.height)};
        // Makes the tile larger but never larger than the destination, which would give a warning.
        // Together with its offset it may now run over the end.
        if (i % 3 == 0) t.tile = {std::min(t.tile.width + 3, t.dst.width), std::min(t.tile.height + 2, t.dst.height)};
        SCOPED_TRACE(t);
        // Sixteenths from -2 to 2.9375, which are exact in binary, so the comparison with 1 in
        // full can be exact too.
        const double shift[] = {double(randomBits() % 80) / 16 - 2, double(randomBits() % 80) / 16 - 2};
        const bool smooth = i % 2;
        const Resizing r(t.src, t.dst, t.tile, 3, InterpolationSuper,
                         [&](ImageSize src, ImageSize dst, ResizeSpec *spec) {
                             return axoiResizeSuperShiftInit_8u(src, dst, shift[0], shift[1], BorderTransparent,
                                                                nullptr, smooth, 3, spec);
                         });
        // What follows expects the untouched margins of a moved image, so trials whose
        // specification reports no move are left out.
        if (!aligned<ResizeSpec>(r.spec)->moved()) continue;
        Image<u8> src(t.src, 3), dst(t.tile, 3);
        // Known contents of the destination show which pixels were left alone, and are the
        // background for blending.
        const u8 old = 77;
        src.fill([](int, int, int) { return u8(randomBits()); });
        dst.fill([&](int, int, int) { return old; });
        const Status status = axoiResizeSuper_8u_C3R(r.source(src, t.offset), src.step, dst.first, dst.step, t.offset,
                                                     t.tile, r.spec, r.buffer);

        // The part of a position that the image covers, and what is then written of it.
        const int offset[] = {t.offset.x, t.offset.y}, tile[] = {t.tile.width, t.tile.height},
                  srcLength[] = {t.src.width, t.src.height}, dstLength[] = {t.dst.width, t.dst.height};
        // With 10 destination pixels and shift 0.25, position 0 is covered from 0.25 to 1: smooth
        // edges give 0.75, hard ones 1, as at least half is covered. Position 10 gives 0 although
        // the image reaches 10.25, since it is outside the destination.
        const auto part = [&](int axis, int position) {
            if (position >= dstLength[axis]) return 0.0;
            const double covered =
                std::min(position + 1.0, dstLength[axis] + shift[axis]) - std::max<double>(position, shift[axis]);
            return smooth ? std::max(covered, 0.0) : double(covered >= 0.5);
        };
        const auto full = [&](int axis) { // the positions covered fully
            std::vector<int> positions;
            for (int k = 0; k < tile[axis]; ++k)
                if (part(axis, offset[axis] + k) == 1) positions.push_back(offset[axis] + k);
            return positions;
        };
        const auto columns = full(0), rows = full(1);
        // Pixels at a smooth edge take their colour from a fully covered one in the same tile. A
        // tile that has none stays as it was, even where the image covers it in part.
        const bool none = columns.empty() || rows.empty();
        ASSERT_EQ(status, none ? WarningNothingToDo : StatusOk);
        for (int y = 0; y < t.tile.height; ++y)
            for (int x = 0; x < t.tile.width; ++x) {
                const int px = t.offset.x + x, py = t.offset.y + y;
                const double share = none ? 0 : part(0, px) * part(1, py);
                for (int c = 0; c < 3; ++c) {
                    double expected = old;
                    if (share != 0) {
                        // A share other than 0 implies that neither list is empty, so front and
                        // back are valid here. Clamping leaves covered positions as they are and
                        // moves those on the edge to the nearest covered one.
                        const int nearX = std::clamp(px, columns.front(), columns.back()),
                                  nearY = std::clamp(py, rows.front(), rows.back());
                        expected = meanOf(src, c, Shares(nearX, srcLength[0], dstLength[0], shift[0]),
                                          Shares(nearY, srcLength[1], dstLength[1], shift[1]));
                        // The colour is rounded first, then blended and cut off: 180 with share
                        // 0.25 over 77 gives 77 + 25.75 = 102.75, hence 102.
                        expected = share == 1 ? expected : std::trunc(old + share * (std::nearbyint(expected) - old));
                    }
                    // Untouched pixels must match exactly, covered ones up to rounding, and
                    // blended ones, which are rounded twice, within 1.
                    ASSERT_NEAR(dst(x, y, c), expected,
                                share == 0   ? 0
                                : share == 1 ? 0.501
                                             : 1)
                        << x << ", " << y << ", " << share;
                }
            }
    }
}

TEST(ResizeSuper, movesAllTypesAlike)
{
    const ImageSize from = {9, 6}, to = {6, 4};
    // type serves both for its type, as that of the elements, and for its value, which is the old
    // content of the destination.
    const auto moved = [=](auto init, auto resize, auto type) {
        const Resizing r(from, to, to, 1, InterpolationSuper, [=](ImageSize src, ImageSize dst, ResizeSpec *spec) {
            return init(src, dst, 0.25, -1.5, BorderTransparent, nullptr, 1, 1, spec);
        });
        Image<decltype(type)> src(from), dst(to);
        // At most 6 * 40 = 240, which fits each of the three types, so the results can be compared
        // as numbers.
        src.fill([=](int x, int y, int) { return decltype(type)(x * y % 7 * 40); });
        dst.fill([=](int, int, int) { return type; });
        EXPECT_EQ(resize(src.first, src.step, dst.first, dst.step, {0, 0}, to, r.spec, r.buffer), StatusOk);
        std::vector<int> pixels;
        for (int i = 0; i < to.width * to.height; ++i) pixels.push_back(int(dst(i % to.width, i / to.width)));
        return pixels;
    };
    const auto bytes = moved(axoiResizeSuperShiftInit_8u, axoiResizeSuper_8u_C1R, u8{7});
    EXPECT_EQ(moved(axoiResizeSuperShiftInit_16u, axoiResizeSuper_16u_C1R, u16{7}), bytes);
    EXPECT_EQ(moved(axoiResizeSuperShiftInit_16s, axoiResizeSuper_16s_C1R, s16{7}), bytes);
}

TEST(ResizeSuper, refusesWhatItCannotDo)
{
    const Block spec(2000);
    const ImageSize src{20, 20}, dst{10, 10};
    EXPECT_EQ(axoiResizeSuperInit_8u(src, dst, nullptr), StatusNullPointer);
    // An empty size counts before a negative one.
    EXPECT_EQ(axoiResizeSuperInit_16s({0, -1}, dst, spec), WarningNothingToDo);
    EXPECT_EQ(axoiResizeSuperInit_16u(src, {21, 1}, spec), StatusBadSize);
    // Here the size is judged before the element type, the reverse of what the init for nearest
    // does.
    EXPECT_EQ(axoiResizeSuperInit_L({0x2000000, 20}, dst, ElementType64f, spec), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeSuperInit_L(src, dst, ElementType64f, spec), StatusBadElementType);
    // Two channels are wrong as well, but the border is judged first.
    EXPECT_EQ(axoiResizeSuperShiftInit_32f(src, dst, 0, 0, BorderReplicate, nullptr, 0, 2, spec), StatusBadBorder);
    EXPECT_EQ(axoiResizeSuperShiftInit_32f(src, dst, 0, 0, BorderTransparent, nullptr, 0, 2, spec),
              StatusBadChannelCount);

    const Image<u8> image(src);
    const auto call = [&](ImagePoint offset, ImageSize size) {
        u8 buffer[2000];
        return axoiResizeSuper_8u_C1R(image.first, image.step, image.first, image.step, offset, size, spec, buffer);
    };
    ASSERT_EQ(axoiResizeSuperInit_L(src, dst, ElementType8u, spec), StatusOk);
    // The _L init succeeded on this memory, yet the function without _L refuses what it wrote.
    EXPECT_EQ(call({0, 0}, dst), StatusSpecMismatch);
    // Shifts that are no number or lie far outside are no error for the init; the image then just
    // misses the destination. A tile wider than the destination is still reported first.
    for (const double far : {double(NAN), double(INFINITY), -1e300}) {
        ASSERT_EQ(axoiResizeSuperShiftInit_8u(src, dst, far, 0, BorderTransparent, nullptr, 1, 1, spec), StatusOk);
        EXPECT_EQ(call({0, 0}, dst), WarningNothingToDo);
        EXPECT_EQ(call({0, 0}, {11, 1}), WarningTileClipped);
    }
    EXPECT_EQ(call({10, 0}, dst), StatusOffsetOutOfRange);
}
