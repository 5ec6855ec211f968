// Shows the library at work: demo [PICTURE.png] writes sheet.png, a tile for each thing that was done to the picture.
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
