// Shows the library at work: demo [PICTURE.png] writes sheet.png, a tile for each thing that is done to the picture.
// Below each stand the function and the least time that it took.
#include <chrono>
#include <cstdio>
#include <functional>
#include <stdexcept>

#include "scene.h"

namespace {

std::string nameIn(const std::string &call) { return call.substr(0, call.find('(')); }

/// Calls a function of the library. Errors are below 0, warnings above it.
#define CHECK(call) check(#call, call)
void check(const std::string &call, Status status)
{
    if (status < 0)
        throw std::runtime_error(nameIn(call) + " returns " + std::to_string(status) + ": axoi/types.h tells why");
}

// Written by show and read by makeSheet right after a tile is painted. A function with several
// SHOWs would leave the last one's caption.
std::string caption;

// Makes the call twenty times and keeps the shortest time, as other work on the machine tends to
// lengthen a run. The call must therefore bear being repeated on the same memory.
template <class Call>
void show(const std::string &text, Call call)
{
    using Clock = std::chrono::steady_clock;
    std::chrono::duration<double, std::milli> least = std::chrono::hours(1);
    for (int i = 0; i < 20; ++i) {
        const auto begin = Clock::now();
        const Status status = call();
        // The clock is read before the status is looked at. min needs one type for both, so its
        // template argument turns the clock's ticks into milliseconds as double.
        least = std::min<decltype(least)>(least, Clock::now() - begin);
        check(text, status);
    }
    char time[32];
    std::snprintf(time, sizeof time, "  %.3f ms", least.count());
    caption = nameIn(text) + time;
}
/// The same for a tile's caption, with the time that it takes.
#define SHOW(call) show(#call, [&] { return call; })

/// Memory for a specification or a buffer.
class Memory {
public:
    // The bytes start as zero and go with the object, so a Memory must outlive the calls that use
    // it.
    explicit Memory(int32_t size) : bytes(size) {}
    // T is deduced from the parameter that the object is passed to, so specifications and plain
    // buffers need no casts.
    template <class T>
    operator T *()
    {
        return reinterpret_cast<T *>(bytes.data());
    }

private:
    std::vector<uint8_t> bytes;
};

/// Makes a picture smaller.
void shrink(const Picture &in, const Picture &out)
{
    // The sizes can't all be asked for at once: the first call gives those of the specification
    // and of the memory to make it, and the buffer's is then read from the finished specification.
    // Init has to come in between.
    int32_t specSize, initSize, bufferSize;
    CHECK(axoiResizeGetSize_8u(in.size, out.size, InterpolationLinear, 1, &specSize, &initSize));
    Memory spec(specSize), init(initSize);
    CHECK(axoiResizeAntialiasingLinearInit(in.size, out.size, spec, init));
    CHECK(axoiResizeGetBufferSize_8u(spec, out.size, 3, &bufferSize));
    Memory buffer(bufferSize);
    SHOW(axoiResizeAntialiasing_8u_C3R(in.first, in.step, out.first, out.step, {0, 0}, out.size, BorderReplicate,
                                       nullptr, spec, buffer));
}

void sharpen(const Picture &in, const Picture &out)
{
    int32_t size;
    CHECK(axoiFilterSharpenBorderGetBufferSize(in.size, MaskShape3x3, ElementType8u, ElementType8u, 3, &size));
    Memory buffer(size);
    SHOW(axoiFilterSharpenBorder_8u_C3R(in.first, in.step, out.first, out.step, in.size, MaskShape3x3, BorderReplicate,
                                        nullptr, buffer));
}

void blur(const Picture &in, const Picture &out)
{
    const ImageSize mask = {15, 15};
    int32_t size;
    CHECK(axoiFilterBoxBorderGetBufferSize(in.size, mask, ElementType8u, 3, &size));
    Memory buffer(size);
    SHOW(axoiFilterBoxBorder_8u_C3R(in.first, in.step, out.first, out.step, in.size, mask, BorderReplicate, nullptr,
                                    buffer));
}

/// How steep the picture is.
void edges(const Picture &in, const Picture &out)
{
    const int w = in.size.width, h = in.size.height;
    const uint8_t black[3]{};
    int32_t size;
    CHECK(axoiGradientVectorGetBufferSize(in.size, MaskShape3x3, ElementType8u, 3, &size));
    Memory buffer(size);
    // Only the steepness is asked for; the other outputs are null. It has 16 bits a pixel, so its
    // step is 2 * w bytes.
    std::vector<int16_t> steepness(w * h);
    SHOW(axoiGradientVectorSobel_8u16s_C3C1R(in.first, in.step, nullptr, 0, nullptr, 0, steepness.data(), 2 * w,
                                             nullptr, 0, in.size, MaskShape3x3, NormKindL2, BorderReplicate, black,
                                             buffer));
    std::vector<uint8_t> light(w * h);
    CHECK(axoiConvert_16s8u_C1R(steepness.data(), 2 * w, light.data(), w, in.size));
    CHECK(axoiDup_8u_C1C3R(light.data(), w, out.first, out.step, in.size));
}

void addNoise(const Picture &in, const Picture &out)
{
    uint32_t seed = 1;
    // The noise is added in place, so the picture is copied first. The copy stands outside SHOW,
    // hence out ends with the noise of twenty runs, in the tile as well as in the noisy picture
    // that smooth gets.
    CHECK(axoiCopy_8u_C3R(in.first, in.step, out.first, out.step, in.size));
    SHOW(axoiAddRandGauss_8u_C3IR(out.first, out.step, in.size, 0, 5, &seed)); // each call adds some more
}

/// Means that keep edges.
void smooth(const Picture &in, const Picture &out)
{
    const int32_t radius = 4;
    const float contrast = 50, distance = 3;
    int32_t specSize, bufferSize;
    CHECK(axoiFilterBilateralBorderGetBufferSize(BilateralGauss, in.size, radius, ElementType8u, 3, DistanceAbsolute,
                                                 &specSize, &bufferSize));
    Memory spec(specSize), buffer(bufferSize);
    // The two spreads are passed squared: 50 * 50 = 2500 for values and 3 * 3 = 9 for places. A
    // neighbour counts less the more it differs in either, which is what spares the edges.
    CHECK(axoiFilterBilateralBorderInit(BilateralGauss, in.size, radius, ElementType8u, 3, DistanceAbsolute,
                                        contrast * contrast, distance * distance, spec));
    SHOW(axoiFilterBilateralBorder_8u_C3R(in.first, in.step, out.first, out.step, in.size, BorderReplicate, nullptr,
                                          spec, buffer));
}

/// Weighs the channels as eyes do, and adds them up.
std::vector<uint8_t> grey(const Picture &in)
{
    const int w = in.size.width, h = in.size.height;
    // They add up to 256, so after the division by 2^8 the channels' sum stays in the range of a
    // byte: a pixel of 100, 100, 100 gives roughly 30, 59 and 11, which is 100 again.
    const uint8_t weights[] = {77, 150, 29}; // of 2^8
    const Picture weighed(in.size);
    CHECK(axoiMulC_8u_C3RSfs(in.first, in.step, weights, weighed.first, weighed.step, in.size, 8));
    std::vector<uint8_t> red(w * h), green(w * h), blue(w * h);
    uint8_t *const planes[] = {red.data(), green.data(), blue.data()};
    CHECK(axoiCopy_8u_C3P3R(weighed.first, weighed.step, planes, w, in.size));
    // Both sums are made in place in green, which is why that plane is returned; the scale 0
    // leaves them undivided.
    CHECK(axoiAdd_8u_C1IRSfs(red.data(), w, green.data(), w, in.size, 0));
    CHECK(axoiAdd_8u_C1IRSfs(blue.data(), w, green.data(), w, in.size, 0));
    return green;
}

/// Spreads the values so that all are about as frequent.
void equalize(const Picture &in, const Picture &out)
{
    // 257 bounds make 256 bins from 0 to 256, one for each value of a byte.
    const int32_t levels = 257;
    const float lowest = 0, highest = 256;
    int32_t specSize, bufferSize, counts[256];
    CHECK(axoiHistogramGetBufferSize(ElementType8u, in.size, &levels, 1, 0, &specSize, &bufferSize));
    Memory spec(specSize), buffer(bufferSize);
    CHECK(axoiHistogramUniformInit(ElementType8u, &lowest, &highest, &levels, 1, spec));
    CHECK(axoiHistogram_8u_C1R(grey(in).data(), in.size.width, in.size, counts, spec, buffer));

    uint8_t curve[256];
    const uint8_t *const curves[] = {curve, curve, curve};
    double darker = 0;
    // Each value goes to 255 times the share of pixels that are no brighter than it. If a quarter
    // of the pixels are at most 40, curve[40] is 63; the last value gets 255. The double keeps 255
    // * darker from overflowing in large pictures.
    for (int value = 0; value < 256; ++value) {
        darker += counts[value];
        curve[value] = uint8_t(255 * darker / in.size.width / in.size.height);
    }
    SHOW(axoiLUTPalette_8u_C3R(in.first, in.step, out.first, out.step, in.size, curves, 8));
}

/// Keeps the slow waves of each channel.
void keepSlowWaves(const Picture &in, const Picture &out)
{
    const int w = in.size.width, h = in.size.height;
    int32_t specSize, initSize, bufferSize;
    // One specification serves both directions; NormDivInverse puts the division into the inverse
    // one, so the values come back at their old scale.
    CHECK(axoiDFTGetSize_R_32f(in.size, NormDivInverse, AccuracyHintNone, &specSize, &initSize, &bufferSize));
    Memory spec(specSize), init(initSize), buffer(bufferSize);
    CHECK(axoiDFTInit_R_32f(in.size, NormDivInverse, AccuracyHintNone, spec, init));

    std::vector<float> pixels(3 * w * h), waves(3 * w * h);
    CHECK(axoiConvert_8u32f_C3R(in.first, in.step, pixels.data(), 12 * w, in.size));
    SHOW(axoiDFTFwd_RToPack_32f_C3R(pixels.data(), 12 * w, waves.data(), 12 * w, spec, buffer));
    // Packed rows hold real and imaginary parts side by side, so columns 1 and 2 are both wave 1
    // across, which (x + 1) / 2 gives; column 0 is packed the same way downwards. Elsewhere rows
    // past the middle count back: y = h - 4 is wave 4. With x = 5 that is hypot(3, 4) = 5 and
    // stays, while x = 40 gives at least 20 and is cleared.
    for (int y = 0; y < h; ++y)
        for (int x = 0; x < w; ++x)
            if (std::hypot((x + 1) / 2, x ? std::min(y, h - y) : (y + 1) / 2) > 16)
                std::fill_n(&waves[3 * (y * w + x)], 3, 0.f);
    CHECK(axoiDFTInv_PackToR_32f_C3R(waves.data(), 12 * w, pixels.data(), 12 * w, spec, buffer));
    CHECK(axoiConvert_32f8u_C3R(pixels.data(), 12 * w, out.first, out.step, in.size, RoundNearestEven));
}

/// Turns a picture about its middle.
void turn(const Picture &in, const Picture &out, double degrees)
{
    const int w = in.size.width, h = in.size.height;
    double x, y, coeffs[2][3];
    // Pixel centres are whole numbers, so the middle of 360 columns is 179.5. The shift makes up
    // for turning about the origin, and the coefficients need it.
    CHECK(axoiGetRotateShift((w - 1) / 2.0, (h - 1) / 2.0, degrees, &x, &y));
    CHECK(axoiGetRotateTransform(degrees, x, y, coeffs));

    const double black[3]{};
    int32_t specSize, initSize, bufferSize;
    CHECK(axoiWarpAffineGetSize(in.size, out.size, ElementType8u, coeffs, InterpolationCubic, CoeffsSrcToDst,
                                BorderConstant, &specSize, &initSize));
    Memory spec(specSize), init(initSize);
    CHECK(axoiWarpAffineCubicInit(in.size, out.size, ElementType8u, coeffs, CoeffsSrcToDst, 3, 0, 0.5, BorderConstant,
                                  black, 0, spec, init));
    CHECK(axoiWarpGetBufferSize(spec, out.size, &bufferSize));
    Memory buffer(bufferSize);
    SHOW(axoiWarpAffineCubic_8u_C3R(in.first, in.step, out.first, out.step, {0, 0}, out.size, spec, buffer));
}

/// Takes every pixel from a place that lies nearer to the middle, the more so the further out it is.
void bend(const Picture &in, const Picture &out)
{
    const int w = in.size.width, h = in.size.height;
    std::vector<float> x(w * h), y(w * h);
    for (int row = 0, i = 0; row < h; ++row)
        for (int column = 0; column < w; ++column, ++i) {
            // part is how much of the way from the middle to the pixel is kept. For 360 x 270 it
            // is 0.35 in the middle, 0.85 halfway down the left edge, where x becomes 27, and
            // 0.975 in the first corner, which so still reads from inside the picture.
            const float right = column - w / 2.f, down = row - h / 2.f, part = 0.35f + std::hypot(right, down) / w;
            x[i] = w / 2.f + right * part, y[i] = h / 2.f + down * part;
        }
    SHOW(axoiRemap_8u_C3R(in.first, in.size, in.step, {0, 0, w, h}, x.data(), 4 * w, y.data(), 4 * w, out.first,
                          out.step, in.size, SampleLinear));
}

/// The picture and its mirror image are the two planes of a volume, which becomes three planes deep.
void mixWithMirrored(const Picture &in, const Picture &out)
{
    // A pixel's colours are laid out as three one-byte voxels side by side. As the factors across
    // and down are 1, red doesn't run into green; the blending is between the planes.
    const int width = 3 * in.size.width, height = in.size.height, plane = width * height;
    std::vector<uint8_t> two(2 * plane), three(3 * plane);
    CHECK(axoiCopy_8u_C3R(in.first, in.step, two.data(), width, in.size));
    CHECK(axoiMirror_8u_C3R(in.first, in.step, &two[plane], width, in.size, MirrorLeftRight));
    const VolumeCuboid from = {0, 0, 0, width, height, 2}, to = {0, 0, 0, width, height, 3};
    int32_t size;
    CHECK(axorResizeGetBufSize(from, to, 1, SampleLinear, &size));
    Memory buffer(size);
    SHOW(axorResize_8u_C1V(two.data(), {width, height, 2}, width, plane, from, three.data(), width, plane, to, 1, 1,
                           1.5, 0, 0, 0, SampleLinear, buffer));
    // Of the three planes the middle one is kept, which lies between the picture and its mirror
    // image.
    CHECK(axoiCopy_8u_C3R(&three[plane], width, out.first, out.step, in.size));
}

void layRingsOver(const Picture &in, const Picture &out)
{
    const Picture rings(in.size);
    CHECK(axoiImageJaehne_8u_C3R(rings.first, rings.step, in.size));
    SHOW(axoiAlphaCompC_8u_C3R(rings.first, rings.step, 80, in.first, in.step, 255, out.first, out.step, in.size,
                               AlphaOpOver));
}

using Quad = double[4][2]; // corners, round from the first pixel's

/// Takes what lies between four corners of a picture to four corners of another one.
void warp(const Picture &in, const Quad &from, const Picture &out, const Quad &to)
{
    int32_t specSize, initSize, bufferSize;
    CHECK(axoiWarpQuadGetSize(in.size, from, out.size, to, QuadTransformPerspective, ElementType8u, InterpolationLinear,
                              BorderTransparent, &specSize, &initSize));
    Memory spec(specSize);
    // BorderTransparent leaves the pixels of out alone where nothing of the picture falls, so the
    // table stays visible round the page that is laid on it.
    CHECK(axoiWarpQuadLinearInit(in.size, from, out.size, to, QuadTransformPerspective, ElementType8u, 3,
                                 BorderTransparent, nullptr, 0, spec));
    CHECK(axoiWarpGetBufferSize(spec, out.size, &bufferSize));
    Memory buffer(bufferSize);
    SHOW(axoiWarpPerspectiveLinear_8u_C3R(in.first, in.step, out.first, out.step, {0, 0}, out.size, spec, buffer));
}

/// White where a pixel is hardly darker than those around it.
void blackAndWhite(const Picture &in, const Picture &out)
{
    const int w = in.size.width;
    const std::vector<uint8_t> light = grey(in);
    std::vector<uint8_t> result(light.size());
    // A mean over 31 x 31 pixels follows the slow change of light, so a shadow across the page
    // doesn't turn black as it might with one threshold for all.
    const ImageSize mask = {31, 31};
    int32_t size;
    CHECK(axoiThresholdAdaptiveBoxGetBufferSize(in.size, mask, ElementType8u, 1, &size));
    Memory buffer(size);
    SHOW(axoiThresholdAdaptiveBox_8u_C1R(light.data(), w, result.data(), w, in.size, mask, 12, 255, 0, BorderReplicate,
                                         0, buffer));
    CHECK(axoiDup_8u_C1C3R(result.data(), w, out.first, out.step, in.size));
}

/// The largest size with a picture's proportions that fits, and is no larger than it.
ImageSize fit(ImageSize size, ImageSize most)
{
    // The 1.0 keeps small pictures from growing. 1080 x 810 into 360 x 270 gives 1 / 3, and 1000 x
    // 200 gives 0.36, thus 360 x 72.
    const double scale = std::min({1.0, double(most.width) / size.width, double(most.height) / size.height});
    return {int32_t(std::lround(size.width * scale)), int32_t(std::lround(size.height * scale))};
}

void makeSheet(const Picture &picture)
{
    const ImageSize tile = {360, 270};
    const Picture in(fit(picture.size, tile)), noisy(in.size), photograph = makeTable({720, 540}), page(tile);
    shrink(picture, in);
    addNoise(in, noisy);
    const Picture written = makePage({640, 480});
    // The quads name their corners in the same order, or the page would be twisted. inside lies
    // some pixels within corners, so that no table shows at the edges of the straightened page.
    const Quad whole = {{0, 0}, {639, 0}, {639, 479}, {0, 479}},
               corners = {{132, 48}, {660, 92}, {608, 500}, {56, 398}},
               inside = {{137, 53}, {654, 96}, {603, 493}, {62, 393}},
               straight = {{0, 0}, {359, 0}, {359, 269}, {0, 269}};
    // The order matters: the shadow falls once the page is laid down, so that it crosses page and
    // table alike, and page has to be filled before the tiles that sharpen it and turn it black
    // and white.
    warp(written, whole, photograph, corners);
    castShadow(photograph);
    warp(photograph, inside, page, straight);

    using Paint = std::function<void(const Picture &out)>;
    const struct {
        ImageSize size;
        Paint paint;
    } tiles[] = {
        {in.size, [&](auto &out) { shrink(picture, out); }},
        {in.size, [&](auto &out) { sharpen(in, out); }},
        {in.size, [&](auto &out) { blur(in, out); }},
        {in.size, [&](auto &out) { edges(in, out); }},
        {in.size, [&](auto &out) { addNoise(in, out); }},
        {in.size, [&](auto &out) { smooth(noisy, out); }},
        {in.size, [&](auto &out) { equalize(in, out); }},
        {in.size, [&](auto &out) { keepSlowWaves(in, out); }},
        {in.size, [&](auto &out) { turn(in, out, 15); }},
        {in.size, [&](auto &out) { bend(in, out); }},
        {in.size, [&](auto &out) { mixWithMirrored(in, out); }},
        {in.size, [&](auto &out) { layRingsOver(in, out); }},
        {tile, [&](auto &out) { shrink(photograph, out); }},
        {tile, [&](auto &out) { warp(photograph, inside, out, straight); }},
        {tile, [&](auto &out) { sharpen(page, out); }},
        {tile, [&](auto &out) { blackAndWhite(page, out); }},
    };

    // The number of rows is rounded up. 16 tiles in 4 columns give 4 rows: 4 * 368 + 8 = 1480
    // pixels across and 4 * 302 + 8 = 1216 down.
    const int columns = 4, gap = 8, line = 24, across = tile.width + gap, down = tile.height + line + gap,
              count = int(std::size(tiles));
    const Picture sheet({columns * across + gap, (count + columns - 1) / columns * down + gap});
    const uint8_t background[] = {32, 34, 38};
    CHECK(axoiSet_8u_C3R(background, sheet.first, sheet.step, sheet.size));
    for (int i = 0; i < count; ++i) {
        const int x = gap + i % columns * across, y = gap + i / columns * down;
        const auto [w, h] = tiles[i].size;
        // The part shares the sheet's memory, so painting it fills the sheet. Smaller pictures are
        // centred: one of 360 x 72 begins 99 rows below the tile's top.
        tiles[i].paint(sheet.part(x + (tile.width - w) / 2, y + (tile.height - h) / 2, {w, h}));
        write(sheet, x + 2, y + tile.height + 5, 1.3, {225, 225, 220}, caption);
    }
    if (!writePicture("sheet.png", sheet)) throw std::runtime_error("sheet.png can't be written");
    std::printf("%s: %d tiles in sheet.png\n", axoiGetLibVersion()->libraryName, count);
}

} // namespace

int main(int count, char **words)
{
    try {
        const Picture picture = count > 1 ? readPicture(words[1]) : makeHills();
        if (!picture.first) throw std::runtime_error(std::string(words[1]) + " is no PNG picture");
        makeSheet(picture);
    } catch (const std::exception &e) {
        // Failed calls of the library end here too, as check throws. The sheet is written last, so
        // a run that fails earlier leaves sheet.png as it was.
        std::fprintf(stderr, "%s\n", e.what());
        return 1;
    }
}
