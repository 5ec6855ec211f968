// Shows the library at work: demo [PICTURE.png] writes sheet.png, a tile for each thing that was done to the picture.
#include <cmath>
#include <cstdio>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include <axoi.h>
#include <png.h>

/// An RGB picture in memory from the library.
struct Picture {
    explicit Picture(ImageSize size) : size(size), memory(axoiMalloc_8u_C3(size.width, size.height, &step), axoiFree) {}
    uint8_t *at(int x, int y) const { return static_cast<uint8_t *>(memory.get()) + ptrdiff_t{y} * step + 3 * x; }

    ImageSize size;
    int32_t step = 0;
    std::shared_ptr<void> memory;
};

constexpr ImageSize tileSize = {320, 240};
constexpr int columns = 4, caption = 20;

/// A tile: its caption, and what it does to the picture.
struct Tile {
    std::string name;
    std::function<void(const Picture &in, const Picture &out)> paint;
};

const std::vector<Tile> tiles = {
    {"the picture",
     [](const Picture &in, const Picture &out) {
         for (int y = 0; y < out.size.height; ++y) std::copy_n(in.at(0, y), 3 * out.size.width, out.at(0, y));
     }},
};

/// Hills before an evening sky.
Picture makePicture()
{
    Picture p(tileSize);
    for (int y = 0; y < p.size.height; ++y)
        for (int x = 0; x < p.size.width; ++x) {
            const double hill = 150 + 30 * std::sin(x / 40.0) + 12 * std::sin(x / 11.0),
                         sun = std::hypot(x - 230, y - 80);
            const bool ground = y > hill, lit = sun < 30;
            const uint8_t colour[] = {uint8_t(ground ? 30 + (x ^ y) % 32
                                              : lit  ? 255
                                                     : 250 - y / 2),
                                      uint8_t(ground ? 90 + (x * y) % 64
                                              : lit  ? 240
                                                     : 120 + y / 3),
                                      uint8_t(ground ? 40
                                              : lit  ? 180
                                                     : 60 + y / 2)};
            std::copy_n(colour, 3, p.at(x, y));
        }
    return p;
}

/// The middle of a picture, as large as a tile shows it.
Picture readPicture(const char *path)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&png, path)) return Picture({0, 0});
    png.format = PNG_FORMAT_RGB;
    const Picture whole({int32_t(png.width), int32_t(png.height)});
    if (!whole.memory || !png_image_finish_read(&png, nullptr, whole.memory.get(), whole.step, nullptr))
        return Picture({0, 0});
    Picture p(tileSize);
    for (int y = 0; y < tileSize.height; ++y)
        for (int x = 0; x < tileSize.width; ++x)
            std::copy_n(whole.at(x * whole.size.width / tileSize.width, y * whole.size.height / tileSize.height), 3,
                        p.at(x, y));
    return p;
}

/// Letters of 3 x 5 dots, a digit for each row.
void write(const Picture &sheet, int left, int top, const std::string &text)
{
    static const char letters[] = "25755656563444365556746477464434553557557222711152556554444757755"
                                  "65555255526564425563656553421672222555575555255775552555522271247";
    static const char digits[] = "75557262276124771317557117461634757712227575775716";
    for (char c : text) {
        const char *rows = c >= 'a' && c <= 'z'   ? letters + 5 * (c - 'a')
                           : c >= '0' && c <= '9' ? digits + 5 * (c - '0')
                                                  : "00000";
        for (int y = 0; y < 10; ++y)
            for (int x = 0; x < 6; ++x)
                if ((rows[y / 2] - '0') >> (2 - x / 2) & 1) std::fill_n(sheet.at(left + x, top + y), 3, uint8_t{255});
        left += 8;
    }
}

int main(int count, char **words)
{
    const Picture in = count > 1 ? readPicture(words[1]) : makePicture();
    if (!in.memory) return std::fprintf(stderr, "%s is no PNG picture\n", words[1]), 1;

    const int rows = int(tiles.size() + columns - 1) / columns, width = std::min<int>(columns, int(tiles.size()));
    const Picture sheet({width * (tileSize.width + 4), rows * (tileSize.height + caption)});
    std::fill_n(sheet.at(0, 0), ptrdiff_t{sheet.step} * sheet.size.height, uint8_t{32});
    for (std::size_t i = 0; i < tiles.size(); ++i) {
        const int left = int(i) % columns * (tileSize.width + 4) + 2,
                  top = int(i) / columns * (tileSize.height + caption);
        Picture out = sheet;
        out.memory = {sheet.memory, sheet.at(left, top + caption - 2)};
        out.size = tileSize;
        tiles[i].paint(in, out);
        write(sheet, left, top + 4, tiles[i].name);
    }

    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = png_uint_32(sheet.size.width), png.height = png_uint_32(sheet.size.height);
    png.format = PNG_FORMAT_RGB;
    if (!png_image_write_to_file(&png, "sheet.png", 0, sheet.memory.get(), sheet.step, nullptr)) return 1;
    std::printf("%s: %zu tiles in sheet.png\n", axoiGetLibVersion()->libraryName, tiles.size());
}
