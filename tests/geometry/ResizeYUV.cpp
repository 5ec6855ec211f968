/*
 * Checks resizing of images that store chrominance at half resolution. Each test resizes a tile
 * with the function for the whole format, then takes the image apart into planes through PlaneView
 * and compares each with what resized gets from the function for one channel, or, for YCbCr422,
 * with a direct weighted sum. The source pointer for a tile follows from the offset that the
 * specification reports, so the calls have to run in order: sizes, init, buffer size, source
 * offset, resizing. The last test pins the order of refusals.
 */
#include <axoi/geometry.h>

#include <cmath>

#include "resize.h"

using namespace test;

namespace {

/// A plane of an image: channels of pixels in memory, of which each pixel's first lies at `first`.
struct PlaneView {
    // Not owned: the image that it points into must outlive the view.
    const u8 *first;
    s32 step;
    int pixel; // bytes from one to the next
    ImageSize size;
    // Coordinates outside are moved to the nearest edge, so a plane can be read at any place as if
    // its edges were repeated.
    u8 operator()(int x, int y) const
    {
        return Rows{first, step}(std::clamp(y, 0, size.height - 1))[std::clamp(x, 0, size.width - 1) * pixel];
    }
    // Packs the plane into an image of its own, since the functions for one channel can't skip the
    // bytes of other channels.
    Image<u8> copy() const
    {
        Image<u8> plane(size);
        plane.fill([&](int x, int y, int) { return (*this)(x, y); });
        return plane;
    }
};

/// What a plane becomes by the function for images of one channel.
Image<u8> resized(const PlaneView &plane, ImageSize dst, InterpolationKind kind)
{
    const Image<u8> src = plane.copy();
    Image<u8> result(dst);
    // The linear specification comes from the 16u init although the pixels are 8u: it carries the
    // finer arithmetic, and the YUV422 function has to give exactly the same values.
    const Resizing r(plane.size, dst, dst, 1, kind, [&](ImageSize src, ImageSize dst, ResizeSpec *spec) {
        u8 unused[1];
        return kind == InterpolationLanczos  ? axoiResizeLanczosInit_8u(src, dst, 3, spec, unused)
               : kind == InterpolationSuper  ? axoiResizeSuperInit_8u(src, dst, spec)
               : kind == InterpolationLinear ? axoiResizeLinearInit_16u(src, dst, spec)
                                             : axoiResizeNearestInit_8u(src, dst, spec);
    });
    // Lanczos and linear functions take a border, the others don't; hence two ways to call them.
    const auto withBorder = [&](auto resize) {
        return resize(src.first, src.step, result.first, result.step, {0, 0}, dst, BorderReplicate, nullptr, r.spec,
                      r.buffer);
    };
    const auto plain = [&](auto resize) {
        return resize(src.first, src.step, result.first, result.step, {0, 0}, dst, r.spec, r.buffer);
    };
    const Status status = kind == InterpolationLanczos  ? withBorder(axoiResizeLanczos_8u_C1R)
                          : kind == InterpolationLinear ? withBorder(axoiResizeLinear_8u_C1R)
                          : kind == InterpolationSuper  ? plain(axoiResizeSuper_8u_C1R)
                                                        : plain(axoiResizeNearest_8u_C1R);
    EXPECT_EQ(status, StatusOk);
    return result;
}

/// An image with a margin that repeats its edges, for calls that read beyond them.
Image<u8> withMargin(ImageSize size, int channels, int margin, int period)
{
    Image<u8> image(ImageSize{size.width + 2 * margin, size.height + 2 * margin}, channels);
    const Image<u8> inner(size, channels);
    // With step 2 and length 6, -2 and -1 become 0 and 1, and 6 and 7 become 4 and 5. So a column
    // keeps its place within the pair, which says which of the two chrominance values it holds.
    // length has to be a multiple of step.
    const auto inside = [&](int at, int length, int step) { // pixels of a pair stay beside each other
        const int phase = ((at % step) + step) % step;
        return at < 0 ? phase : at >= length ? length - step + phase : at;
    };
    image.fill([&](int x, int y, int c) {
        // Only the second channel repeats by period. Luminance has a value in each pixel and
        // repeats its last one.
        return inner(inside(x - margin, size.width, c ? period : 1), inside(y - margin, size.height, 1), c);
    });
    return image;
}

// Half of an odd bound is rounded down, so the result never exceeds most: even(41) gives at most
// 40.
int even(int most) { return 2 * randomUpTo(most / 2); }

} // namespace

// A plane gives what an image of one channel does, in tiles at any place, with edges repeated by the border or in
// memory.
TEST(ResizeYUV420, resizesPlanes)
{
    constexpr int margin = 8;
    for (int i = 0; i < 120; ++i) {
        const bool super = i % 2;
        // Resizing by area can't enlarge, so its source is the destination plus an even number.
        // Lanczos may go either way but needs a source of some size, hence the 12.
        const ImageSize dst = {even(60), even(40)},
                        src = super ? ImageSize{dst.width + even(i % 6 ? 40 : 400) - 2, dst.height + even(40) - 2}
                                    : ImageSize{12 + even(60), 12 + even(40)};
        // Chrominance is one plane of pairs, with half the width and half the height. Each of its
        // channels repeats its own edge, hence period 1.
        const Image<u8> y = withMargin(src, 1, margin, 1),
                        c = withMargin({src.width / 2, src.height / 2}, 2, margin, 1);
        s32 specSize, initSize, bufferSize;
        ASSERT_EQ(axoiResizeYUV420GetSize(src, dst, super ? InterpolationSuper : InterpolationLanczos, 0, &specSize,
                                          &initSize),
                  StatusOk);
        const Block spec(specSize), initBuffer(initSize);
        ASSERT_EQ(super ? axoiResizeYUV420SuperInit(src, dst, spec)
                        : axoiResizeYUV420LanczosInit(src, dst, 3, spec, initBuffer),
                  StatusOk);
        // Offsets and tiles are even in both directions, because 2 x 2 pixels share one
        // chrominance pair. The offset stays at least 2 below the size, which leaves room for a
        // tile.
        const ImagePoint offset = {even(dst.width) - 2, even(dst.height) - 2};
        const ImageSize tile = {even(dst.width - offset.x), even(dst.height - offset.y)};
        ASSERT_EQ(axoiResizeYUV420GetBufferSize(spec, tile, &bufferSize), StatusOk);
        const Block buffer(bufferSize);
        ImagePoint from;
        ASSERT_EQ(axoiResizeYUV420GetSrcOffset(spec, offset, &from), StatusOk);
        Image<u8> luminance(tile), chrominance(ImageSize{tile.width / 2, tile.height / 2}, 2);
        // Skips margin rows and margin pixels; a chrominance pixel has two bytes, so there the
        // column counts double.
        const u8 *const firstY = Rows{y.first, y.step}(margin) + margin, *const firstC =
                                                                             Rows{c.first, c.step}(margin) + 2 * margin;
        const auto call = [&](auto resize, auto... border) {
            // Half as many chrominance pixels of two bytes each make the same number of bytes, so
            // from.x is right for both planes. With from = {6, 4}, luminance starts at row 4, byte
            // 6, and chrominance at row 2, byte 6, its pixel 3.
            return resize(Rows{firstY, y.step}(from.y) + from.x, y.step, Rows{firstC, c.step}(from.y / 2) + from.x,
                          c.step, luminance.first, luminance.step, chrominance.first, chrominance.step, offset, tile,
                          border..., spec, buffer);
        };
        // The margin repeats the edges, so reading it from memory and replicating the border must
        // give the same pixels. The pack passes border arguments on to Lanczos only.
        ASSERT_EQ(super ? call(axoiResizeYUV420Super_8u_P2R)
                        : call(axoiResizeYUV420Lanczos_8u_P2R, i % 4 ? BorderAllInMemory : BorderReplicate, nullptr),
                  StatusOk);
        const InterpolationKind kind = super ? InterpolationSuper : InterpolationLanczos;
        // The whole image is resized once and the tile looked up in it, so a tile that depended on
        // its own offset would show.
        const auto expected = resized({firstY, y.step, 1, src}, dst, kind);
        SCOPED_TRACE(testing::Message() << src.width << "x" << src.height << " to " << dst.width << "x" << dst.height
                                        << ", tile " << offset.x << ", " << offset.y);
        for (int row = 0; row < tile.height; ++row)
            for (int x = 0; x < tile.width; ++x)
                ASSERT_EQ(luminance(x, row), expected(offset.x + x, offset.y + row)) << x << ", " << row;
        if (std::min(src.width, src.height) < 12) continue; // too small for the function of one channel
        for (int channel = 0; channel < 2; ++channel) {
            // The two channels lie beside each other, so a channel's next value is 2 bytes further
            // on.
            const auto plane = resized({firstC + channel, c.step, 2, {src.width / 2, src.height / 2}},
                                       {dst.width / 2, dst.height / 2}, kind);
            for (int row = 0; row < tile.height / 2; ++row)
                for (int x = 0; x < tile.width / 2; ++x)
                    ASSERT_EQ(chrominance(x, row, channel), plane(offset.x / 2 + x, offset.y / 2 + row))
                        << x << ", " << row;
        }
    }
}

TEST(ResizeYUV422, resizesPairs)
{
    constexpr int margin = 4;
    for (int i = 0; i < 150; ++i) {
        const bool linear = i % 2;
        // Linear resizing refuses a source of a single row, so 1 is added to the height.
        const ImageSize src = {2 + even(i % 10 ? 60 : 1400), 1 + randomUpTo(20)},
                        dst = {even(i % 10 ? 60 : 1400), randomUpTo(30)};
        // Period 2 keeps the two chrominance values in turn within the margin too.
        const Image<u8> image = withMargin(src, 2, margin, 2);
        const u8 *const first = Rows{image.first, image.step}(margin) + 2 * margin;
        s32 specSize, initSize, bufferSize;
        ASSERT_EQ(axoiResizeYUV422GetSize(src, dst, linear ? InterpolationLinear : InterpolationNearest, 0, &specSize,
                                          &initSize),
                  StatusOk);
        const Block spec(specSize);
        ASSERT_EQ((linear ? axoiResizeYUV422LinearInit : axoiResizeYUV422NearestInit)(src, dst, spec), StatusOk);
        // Only the horizontal offset has to be even: pairs lie within a row, and each row has its
        // own.
        const ImagePoint offset = {even(dst.width) - 2, randomUpTo(dst.height) - 1};
        const ImageSize tile = {even(dst.width - offset.x), randomUpTo(dst.height - offset.y)};
        ASSERT_EQ(axoiResizeYUV422GetBufSize(spec, tile, &bufferSize), StatusOk);
        const Block buffer(bufferSize);
        ImagePoint from;
        ASSERT_EQ(axoiResizeYUV422GetSrcOffset(spec, offset, &from), StatusOk);
        Image<u8> result(tile, 2);
        const auto call = [&](auto resize, auto... border) {
            return resize(Rows{first, image.step}(from.y) + 2 * from.x, image.step, result.first, result.step, offset,
                          tile, border..., spec, buffer);
        };
        ASSERT_EQ(linear
                      ? call(axoiResizeYUV422Linear_8u_C2R, i % 4 == 1 ? BorderAllInMemory : BorderReplicate, nullptr)
                      : call(axoiResizeYUV422Nearest_8u_C2R),
                  StatusOk);
        SCOPED_TRACE(testing::Message() << src.width << "x" << src.height << " to " << dst.width << "x" << dst.height
                                        << ", tile " << offset.x << ", " << offset.y);
        const InterpolationKind kind = linear ? InterpolationLinear : InterpolationNearest;
        // Every pixel has a luminance byte, followed by one of the two chrominance bytes in turn.
        const auto luminance = resized({first, image.step, 2, src}, dst, kind);
        for (int y = 0; y < tile.height; ++y)
            for (int x = 0; x < tile.width; ++x)
                ASSERT_EQ(result(x, y, 0), luminance(offset.x + x, offset.y + y)) << x << ", " << y;
        for (int channel = 0; channel < 2; ++channel) {
            // Luminance takes the even bytes. The first chrominance value lies at bytes 1, 5, 9
            // and the second at 3, 7, 11, so the plane has pixels of 4 bytes and half the width,
            // but the full height.
            const auto plane = resized({first + 1 + 2 * channel, image.step, 4, {src.width / 2, src.height}},
                                       {dst.width / 2, dst.height}, kind);
            for (int y = 0; y < tile.height; ++y)
                for (int x = 0; x < tile.width / 2; ++x)
                    ASSERT_EQ(result(2 * x + channel, y, 1), plane(offset.x / 2 + x, offset.y + y)) << x << ", " << y;
        }
    }
}

// A part of an image, with pixels around it where the image has them.
TEST(ResizeYCbCr422, resizesParts)
{
    // Weight of a source pixel at distance d from the sampled place. The two cubics agree at 0.5,
    // where both give 0.5625, but not between: at 0.25 they give about 0.820 and 0.867.
    // SampleNearest never gets here, and the default branch is Lanczos with three lobes.
    const auto weight = [](SampleInterpolation kind, double d) {
        d = std::abs(d);
        const double pi = 3.14159265358979;
        switch (kind) {
        case SampleLinear:
            return std::max(0.0, 1 - d);
        case SampleCubic:
            return d < 1 ? d * d * d / 2 - d * d - d / 2 + 1 : d < 2 ? -d * d * d / 6 + d * d - 11 * d / 6 + 1 : 0;
        case SampleCatmullRom:
            return d < 1 ? 1.5 * d * d * d - 2.5 * d * d + 1 : d < 2 ? -0.5 * d * d * d + 2.5 * d * d - 4 * d + 2 : 0;
        default:
            // At 0 the formula would be 0 / 0; its limit there is 1.
            return d == 0 ? 1 : d < 3 ? 3 * std::sin(pi * d) * std::sin(pi * d / 3) / (pi * pi * d * d) : 0;
        }
    };
    for (int i = 0; i < 200; ++i) {
        const SampleInterpolation kinds[] = {SampleNearest, SampleLinear, SampleCubic, SampleCatmullRom, SampleLanczos},
                                  kind = kinds[i % 5];
        const ImageSize size = {even(40), randomUpTo(20)},
                        dst = {even(i % 9 ? 40 : 1400), randomUpTo(i % 11 ? 20 : 900)};
        // x is even and at most size.width - 2, so at least one pair lies in the image. Both x and
        // y may be negative, which lets the part begin before the image.
        const ImageRect part = {even(size.width + 4) - 6, randomUpTo(size.height) - (i % 3 ? 1 : 3), 6 + even(20),
                                3 + randomUpTo(9)};
        const Image<u8> src(Shape{size, 0, i % 2 == 0}, 2);
        Image<u8> result(dst, 2);
        s32 bytes;
        ASSERT_EQ(axoiResizeYCbCr422GetBufSize(part, dst, kind, &bytes), StatusOk);
        const Block buffer(bytes);
        ASSERT_EQ(
            axoiResizeYCbCr422_8u_C2R(src.first, size, src.step, part, result.first, result.step, dst, kind, buffer),
            StatusOk);
        // A part is cut where the image ends at the right and at the bottom, and the ratios follow
        // from what is left. It isn't cut before the start: x = -4 in an image 20 wide leaves up
        // to 24 columns, of which four repeat the edge.
        const int width = std::min(part.width, size.width - part.x),
                  height = std::min(part.height, size.height - part.y);
        // first is the part's left edge, counted in pixels of the plane: part.x for luminance and
        // half of it for chrominance. The horizontal ratio holds for both, as source and
        // destination are halved alike.
        const auto value = [&](int channel, int first, int x, int y) { // of luminance, or of one chrominance value
            const double ratioX = double(width) / dst.width, ratioY = double(height) / dst.height;
            // Channel 0 starts at byte 0, channels 1 and 2 at bytes 1 and 3.
            const PlaneView plane{src.first + (channel ? 2 * channel - 1 : 0),
                                  src.step,
                                  channel ? 4 : 2,
                                  {channel ? size.width / 2 : size.width, size.height}};
            if (kind == SampleNearest)
                return double(plane(first + int((x + 0.5) * ratioX - 1e-10), part.y + int((y + 0.5) * ratioY - 1e-10)));
            // Middles of pixels are mapped onto each other: halving puts position 0 at 0.5 * 2 -
            // 0.5 = 0.5, midway between pixels 0 and 1.
            const double px = (x + 0.5) * ratioX - 0.5 + first, py = (y + 0.5) * ratioY - 0.5 + part.y;
            double sum = 0, weights = 0;
            // Six rows and columns reach every pixel that is less than 3 away, the widest any
            // weight here extends. Shorter filters give 0 for the rest.
            for (int j = int(std::floor(py)) - 2; j <= int(std::floor(py)) + 3; ++j)
                for (int k = int(std::floor(px)) - 2; k <= int(std::floor(px)) + 3; ++k) {
                    const double w = weight(kind, py - j) * weight(kind, px - k);
                    sum += w * plane(k, j), weights += w;
                }
            // Lanczos weights don't add up to exactly 1, hence the division. Negative weights can
            // carry the sum beyond the range of a byte, hence the clamp.
            return std::clamp(sum / weights, 0.0, 255.0);
        };
        // Nearest copies pixels and must match exactly; the others may differ by rounding, and
        // Lanczos by a little more.
        const double tolerance = kind == SampleNearest ? 0 : kind == SampleLanczos ? 0.7 : 0.501;
        for (int y = 0; y < dst.height; ++y)
            for (int x = 0; x < dst.width; ++x) {
                ASSERT_NEAR(result(x, y, 0), value(0, part.x, x, y), tolerance)
                    << "kind " << kind << ": " << x << ", " << y;
                // Even columns hold the first chrominance value of the pair x / 2, odd ones the
                // second.
                ASSERT_NEAR(result(x, y, 1), value(1 + x % 2, part.x / 2, x / 2, y), tolerance)
                    << "kind " << kind << ": " << x << ", " << y;
            }
    }
}

TEST(ResizeYUV, refusesInItsOrder)
{
    s32 spec, init;
    // The empty destination counts before the odd source width and the unknown kind, then the size
    // before the kind. Further down, Lanczos refuses antialiasing before it finds the source too
    // small.
    EXPECT_EQ(axoiResizeYUV420GetSize({1, 8}, {0, 4}, 3, 0, &spec, &init), WarningNothingToDo);
    EXPECT_EQ(axoiResizeYUV420GetSize({1, 8}, {4, 4}, 3, 0, &spec, &init), StatusBadSize);
    EXPECT_EQ(axoiResizeYUV420GetSize({4, 4}, {4, 4}, 3, 0, &spec, &init), StatusBadInterpolation);
    EXPECT_EQ(axoiResizeYUV420GetSize({4, 4}, {4, 4}, InterpolationCubic, 0, &spec, &init),
              StatusUnsupportedCombination);
    EXPECT_EQ(axoiResizeYUV420GetSize({4, 4}, {4, 4}, InterpolationLanczos, 1, &spec, &init),
              StatusUnsupportedCombination);
    EXPECT_EQ(axoiResizeYUV420GetSize({4, 4}, {4, 4}, InterpolationLanczos, 0, &spec, &init), StatusBadSize);
    // Both warnings would apply; the one for the odd size is given.
    EXPECT_EQ(axoiResizeYUV420GetSize({9, 9}, {4, 4}, InterpolationSuper, 1, &spec, &init), WarningTileClipped);
    EXPECT_EQ(axoiResizeYUV420GetSize({8, 8}, {4, 4}, InterpolationSuper, 1, &spec, &init), WarningAntialiasingIgnored);
    EXPECT_EQ(init, 64);
    EXPECT_EQ(axoiResizeYUV422GetSize({4, 1}, {4, 1}, InterpolationLinear, 0, &spec, &init), StatusBadSize);
    EXPECT_EQ(axoiResizeYUV422GetSize({4, 1}, {4, 1}, InterpolationNearest, 0, &spec, &init), StatusOk);
    EXPECT_EQ(spec, 168 + 4 * (32 + 16 + 32) + 64);

    const Block block(2000), buffer(2000);
    // The refusal has to come before any table is written, as block has just 2000 bytes.
    EXPECT_EQ(axoiResizeYUV422NearestInit({4, 4}, {400'000'000, 4}, block), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeYUV422LinearInit({4, 4}, {200'000'000, 4}, block), StatusSizeOverflow);
    const Image<u8> image(ImageSize{40, 40});
    const auto call = [&](ImagePoint offset, ImageSize size, BorderMode border, const u8 *src) {
        // The 40 x 40 bytes serve as source and destination at once. A source step of 80 makes 20
        // rows of 40 pixels with two bytes each, enough for the 16 x 16 that the specification
        // expects.
        return axoiResizeYUV422Linear_8u_C2R(src, 80, image.first, 20, offset, size, border, nullptr, block, buffer);
    };
    ASSERT_EQ(axoiResizeYUV422LinearInit({16, 16}, {8, 8}, block), StatusOk);
    // Each call mends the fault that the one before reported: empty tile, odd width, null source,
    // offset beyond 8, odd offset, border. An odd width of 3, unlike 1, leaves a pair to write and
    // so gives only a warning.
    EXPECT_EQ(call({9, 0}, {0, 1}, 0, nullptr), WarningNothingToDo);
    EXPECT_EQ(call({9, 0}, {1, 1}, 0, nullptr), StatusBadSize);
    EXPECT_EQ(call({9, 0}, {2, 1}, 0, nullptr), StatusNullPointer);
    EXPECT_EQ(call({9, 0}, {2, 1}, 0, image.first), StatusOffsetOutOfRange);
    EXPECT_EQ(call({3, 0}, {2, 1}, 0, image.first), StatusOddOffset);
    EXPECT_EQ(call({2, 0}, {2, 1}, 0x11, image.first), StatusBadBorder);
    EXPECT_EQ(call({2, 0}, {3, 1}, 1, image.first), WarningTileClipped);
    // A specification of the other kind has other tables.
    EXPECT_EQ(axoiResizeYUV422Nearest_8u_C2R(image.first, 80, image.first, 20, {0, 0}, {2, 1}, block, buffer),
              StatusSpecMismatch);
    BorderSize border;
    EXPECT_EQ(axoiResizeYUV422GetBorderSize(block, &border), StatusOk);
    EXPECT_TRUE(border.left == 2 && border.top == 1);
    ImagePoint offset;
    ImageSize size;
    EXPECT_EQ(axoiResizeYUV422GetSrcRoi(block, {4, 2}, {5, 3}, &offset, &size), WarningTileClipped);
    // The offset doubles with the ratio of 2. From column 4 on, the destination has four columns
    // left, and the width of 8 ends at the source's last column, 16.
    EXPECT_TRUE(offset.x == 8 && offset.y == 4 && size.width == 8 && size.height == 5);

    ASSERT_EQ(axoiResizeYUV420LanczosInit({24, 24}, {12, 12}, 3, block, buffer), StatusOk);
    EXPECT_EQ(axoiResizeYUV420GetBorderSize(block, &border), StatusOk);
    EXPECT_TRUE(border.left == 3 && border.top == 3);
    EXPECT_EQ(axoiResizeYUV420GetSrcRoi(block, {4, 2}, {5, 3}, &offset, &size), WarningTileClipped);
    // Here the destination goes on behind the tile, and 5 x 3 becomes 10 x 6.
    EXPECT_TRUE(offset.x == 8 && offset.y == 4 && size.width == 10 && size.height == 6);

    const ImageRect part{3, 0, 5, 5};
    s32 bytes;
    // Faults are dropped one at a time again: size, kind, null pointer. What remains is the odd
    // part, which is a warning and no refusal.
    EXPECT_EQ(axoiResizeYCbCr422GetBufSize(part, {1, 4}, 5, nullptr), StatusBadSize);
    EXPECT_EQ(axoiResizeYCbCr422GetBufSize(part, {4, 4}, 5, nullptr), StatusBadInterpolation);
    EXPECT_EQ(axoiResizeYCbCr422GetBufSize(part, {4, 4}, 1, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiResizeYCbCr422GetBufSize(part, {4, 4}, 1, &bytes), WarningOddSize);
    // The part begins at column 20, just behind the last one, so no pixel of it lies in the image.
    EXPECT_EQ(axoiResizeYCbCr422_8u_C2R(image.first, {20, 20}, 40, {20, 0, 4, 4}, image.first, 40, {4, 4}, 1, buffer),
              WarningSourceOutside);
}
