// Shows the library at work: demo [PICTURE.png] writes sheet.png, a tile for each thing that was done to the picture.
#include <cmath>
#include <cstdio>
#include <functional>
#include <vector>

#include "picture.h"

namespace {

void resize(const Picture &in, const Picture &out)
{
    int32_t specSize, initSize, workSize;
    axoiResizeGetSize_8u(in.size, out.size, InterpolationLinear, 0, &specSize, &initSize);
    std::vector<uint8_t> memory(specSize);
    const auto spec = reinterpret_cast<ResizeSpec *>(memory.data());
    axoiResizeLinearInit_8u(in.size, out.size, spec);
    axoiResizeGetBufferSize_8u(spec, out.size, 3, &workSize);
    std::vector<uint8_t> work(workSize);
    axoiResizeLinear_8u_C3R(in.at(0, 0), in.step, out.at(0, 0), out.step, {0, 0}, out.size, BorderReplicate, nullptr,
                            spec, work.data());
}

void blur(const Picture &in, const Picture &out, ImageSize mask)
{
    int32_t workSize;
    axoiFilterBoxBorderGetBufferSize(in.size, mask, ElementType8u, 3, &workSize);
    std::vector<uint8_t> work(workSize);
    axoiFilterBoxBorder_8u_C3R(in.at(0, 0), in.step, out.at(0, 0), out.step, in.size, mask, BorderMirror, nullptr,
                               work.data());
}

/// Keeps the slow waves of each channel.
void smooth(const Picture &in, const Picture &out)
{
    const auto [w, h] = in.size;
    int32_t specSize, initSize, workSize;
    axoiDFTGetSize_R_32f(in.size, NormDivInverse, AccuracyHintNone, &specSize, &initSize, &workSize);
    std::vector<uint8_t> memory(specSize), init(initSize), work(workSize);
    const auto spec = reinterpret_cast<Dft2DSpec *>(memory.data());
    axoiDFTInit_R_32f(in.size, NormDivInverse, AccuracyHintNone, spec, init.data());

    std::vector<float> waves(3 * w * h);
    axoiConvert_8u32f_C3R(in.at(0, 0), in.step, waves.data(), 12 * w, in.size);
    axoiDFTFwd_RToPack_32f_C3IR(waves.data(), 12 * w, spec, work.data());
    for (int y = 0; y < h; ++y)
        for (int x = 0; x < w; ++x)
            if (std::hypot((x + 1) / 2, x ? std::min(y, h - y) : (y + 1) / 2) > 20)
                std::fill_n(&waves[3 * (y * w + x)], 3, 0.f);
    axoiDFTInv_PackToR_32f_C3IR(waves.data(), 12 * w, spec, work.data());
    axoiConvert_32f8u_C3R(waves.data(), 12 * w, out.at(0, 0), out.step, in.size, RoundNearestEven);
}

/// How steep it is.
void edges(const Picture &in, const Picture &out)
{
    const ImageSize size = in.size;
    const uint8_t black[3]{};
    int32_t workSize;
    axoiGradientVectorGetBufferSize(size, MaskShape3x3, ElementType8u, 3, &workSize);
    std::vector<uint8_t> work(workSize), light(size.width * size.height);
    std::vector<int16_t> steepness(light.size());
    axoiGradientVectorSobel_8u16s_C3C1R(in.at(0, 0), in.step, nullptr, 0, nullptr, 0, steepness.data(), 2 * size.width,
                                        nullptr, 0, size, MaskShape3x3, NormKindL2, BorderReplicate, black,
                                        work.data());
    axoiConvert_16s8u_C1R(steepness.data(), 2 * size.width, light.data(), size.width, size);
    axoiDup_8u_C1C3R(light.data(), size.width, out.at(0, 0), out.step, size);
}

/// Every pixel from a place that lies nearer to the middle, the more so the further out it is.
void lens(const Picture &in, const Picture &out)
{
    const auto [w, h] = in.size;
    std::vector<float> x(w * h), y(w * h);
    for (int i = 0; i < w * h; ++i) {
        const float dx = i % w - w / 2.f, dy = i / w - h / 2.f, part = 0.35f + 1.2f * std::hypot(dx, dy) / w;
        x[i] = w / 2.f + dx * part, y[i] = h / 2.f + dy * part;
    }
    axoiRemap_8u_C3R(in.at(0, 0), in.size, in.step, {0, 0, w, h}, x.data(), 4 * w, y.data(), 4 * w, out.at(0, 0),
                     out.step, in.size, SampleCubic);
}

void median(const Picture &in, const Picture &out)
{
    int32_t workSize;
    axoiFilterMedianBorderGetBufferSize(in.size, {5, 5}, ElementType8u, 3, &workSize);
    std::vector<uint8_t> work(workSize);
    axoiFilterMedianBorder_8u_C3R(in.at(0, 0), in.step, out.at(0, 0), out.step, in.size, {5, 5}, BorderReplicate,
                                  nullptr, work.data());
}

/// The picture and its mirror image are the two planes of a volume, which becomes three planes deep.
void between(const Picture &in, const Picture &out)
{
    const int width = 3 * in.size.width, height = in.size.height, plane = width * height;
    std::vector<uint8_t> two(2 * plane), three(3 * plane);
    axoiCopy_8u_C3R(in.at(0, 0), in.step, two.data(), width, in.size);
    axoiMirror_8u_C3R(in.at(0, 0), in.step, &two[plane], width, in.size, MirrorLeftRight);
    const VolumeCuboid from = {0, 0, 0, width, height, 2}, to = {0, 0, 0, width, height, 3};
    int32_t workSize;
    axorResizeGetBufSize(from, to, 1, SampleLinear, &workSize);
    std::vector<uint8_t> work(workSize);
    axorResize_8u_C1V(two.data(), {width, height, 2}, width, plane, from, three.data(), width, plane, to, 1, 1, 1.5, 0,
                      0, 0, SampleLinear, work.data());
    axoiCopy_8u_C3R(&three[plane], width, out.at(0, 0), out.step, in.size);
}

struct Tile {
    std::string name;
    std::function<void(const Picture &in, const Picture &out)> paint; // both are as large as a tile
};

const std::vector<Tile> tiles = {
    {"the picture",
     [](auto &in, auto &out) { axoiCopy_8u_C3R(in.at(0, 0), in.step, out.at(0, 0), out.step, in.size); }},
    {"colours in another order",
     [](auto &in, auto &out) {
         const int32_t order[] = {2, 0, 1};
         axoiSwapChannels_8u_C3R(in.at(0, 0), in.step, out.at(0, 0), out.step, in.size, order);
     }},
    {"mirrored beyond its edges",
     [](auto &in, auto &out) {
         axoiCopyMirrorBorder_8u_C3R(in.at(110, 80), in.step, {100, 80}, out.at(0, 0), out.step, in.size, 80, 110);
     }},
    {"more contrast",
     [](auto &in, auto &out) {
         std::vector<float> light(3 * in.size.width * in.size.height);
         const int step = 12 * in.size.width;
         axoiScale_8u32f_C3R(in.at(0, 0), in.step, light.data(), step, in.size, 0, 1);
         axoiScale_32f8u_C3R(light.data(), step, out.at(0, 0), out.step, in.size, 0.2f, 0.7f);
     }},
    {"square roots",
     [](auto &in, auto &out) { axoiSqrt_8u_C3RSfs(in.at(0, 0), in.step, out.at(0, 0), out.step, in.size, -4); }},
    {"above its mean",
     [](auto &in, auto &out) {
         double mean[3];
         axoiMean_8u_C3R(in.at(0, 0), in.step, in.size, mean);
         const uint8_t colour[] = {uint8_t(mean[0]), uint8_t(mean[1]), uint8_t(mean[2])};
         axoiSubC_8u_C3RSfs(in.at(0, 0), in.step, colour, out.at(0, 0), out.step, in.size, -1);
     }},
    {"means of 15 x 15",
     [](auto &in, auto &out) {
         blur(in, out, {15, 15});
     }},
    {"above the means of its rows",
     [](auto &in, auto &out) {
         blur(in, out, {101, 1});
         axoiSub_8u_C3RSfs(out.at(0, 0), out.step, in.at(0, 0), in.step, out.at(0, 0), out.step, in.size, -1);
     }},
    {"four times as large",
     [](auto &in, auto &out) {
         resize(in.part(190, 50, {80, 60}), out);
     }},
    {"its slow waves", smooth},
    {"its edges", edges},
    {"through a lens", lens},
    {"medians of 5 x 5", median},
    {"halfway to its mirror image", between},
    {"nothing darker than grey",
     [](auto &in, auto &out) {
         const uint8_t grey[] = {128, 128, 128};
         axoiThreshold_LTVal_8u_C3R(in.at(0, 0), in.step, out.at(0, 0), out.step, in.size, grey, grey);
     }},
    {"rings over it",
     [](auto &in, auto &out) {
         const Picture rings(in.size);
         axoiImageJaehne_8u_C3R(rings.at(0, 0), rings.step, in.size);
         axoiAlphaCompC_8u_C3R(rings.at(0, 0), rings.step, 90, in.at(0, 0), in.step, 255, out.at(0, 0), out.step,
                               in.size, AlphaOpOver);
     }},
};

} // namespace

int main(int count, char **words)
{
    const ImageSize size = {320, 240};
    const int columns = 4, caption = 20, rows = int(tiles.size() + columns - 1) / columns;
    const Picture all = count > 1 ? readPicture(words[1]) : makePicture(), in(size);
    if (!all.memory) return std::fprintf(stderr, "%s is no PNG picture\n", words[1]), 1;
    resize(all, in);

    const Picture sheet({columns * (size.width + 4), rows * (size.height + caption)});
    const uint8_t grey[] = {32, 32, 32};
    axoiSet_8u_C3R(grey, sheet.at(0, 0), sheet.step, sheet.size);
    for (int i = 0; i < int(tiles.size()); ++i) {
        const int x = i % columns * (size.width + 4) + 2, y = i / columns * (size.height + caption);
        writeText(sheet.part(x, y + 5, {size.width, 10}), tiles[i].name);
        tiles[i].paint(in, sheet.part(x, y + caption, size));
    }
    if (!writePicture("sheet.png", sheet)) return 1;
    std::printf("%s: %zu tiles in sheet.png\n", axoiGetLibVersion()->libraryName, tiles.size());
}
