#pragma once

#include <algorithm>
#include <cmath>
#include <memory>
#include <string>

#include <axoi.h>
#include <png.h>

/// An RGB picture, in memory from the library. Copies share it.
struct Picture {
    explicit Picture(ImageSize size) : size(size), memory(axoiMalloc_8u_C3(size.width, size.height, &step), axoiFree) {}

    uint8_t *at(int x, int y) const { return static_cast<uint8_t *>(memory.get()) + ptrdiff_t{y} * step + 3 * x; }
    Picture part(int x, int y, ImageSize size) const
    {
        Picture p = *this;
        p.memory = {memory, at(x, y)};
        p.size = size;
        return p;
    }

    ImageSize size;
    int32_t step = 0;
    std::shared_ptr<void> memory;
};

/// Hills before an evening sky.
inline Picture makePicture()
{
    Picture p({320, 240});
    for (int y = 0; y < p.size.height; ++y)
        for (int x = 0; x < p.size.width; ++x) {
            const double hill = 150 + 30 * std::sin(x / 40.0) + 12 * std::sin(x / 11.0);
            const bool ground = y > hill, sun = std::hypot(x - 230, y - 80) < 30;
            const int colour[] = {ground ? 30 + (x ^ y) % 32
                                  : sun  ? 255
                                         : 250 - y / 2,
                                  ground ? 90 + (x * y) % 64
                                  : sun  ? 240
                                         : 120 + y / 3,
                                  ground ? 40
                                  : sun  ? 180
                                         : 60 + y / 2};
            std::copy_n(colour, 3, p.at(x, y));
        }
    return p;
}

/// A PNG file; without memory if it is none.
inline Picture readPicture(const char *path)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&png, path)) return Picture({0, 0});
    png.format = PNG_FORMAT_RGB;
    Picture p({int32_t(png.width), int32_t(png.height)});
    if (p.memory && !png_image_finish_read(&png, nullptr, p.at(0, 0), p.step, nullptr)) p.memory = nullptr;
    return p;
}

inline bool writePicture(const char *path, const Picture &p)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = png_uint_32(p.size.width), png.height = png_uint_32(p.size.height);
    png.format = PNG_FORMAT_RGB;
    return png_image_write_to_file(&png, path, 0, p.at(0, 0), p.step, nullptr);
}

/// Writes small letters, digits and blanks into a picture, 8 pixels each.
inline void writeText(const Picture &p, const std::string &text)
{
    // Letters of 3 x 5 dots, a digit for each row.
    static const char letters[] = "25755656563444365556746477464434553557557222711152556554444757755"
                                  "65555255526564425563656553421672222555575555255775552555522271247";
    static const char digits[] = "75557262276124771317557117461634757712227575775716";
    for (int i = 0; i < int(text.size()); ++i) {
        const char c = text[i];
        const char *rows = c >= 'a' && c <= 'z'   ? letters + 5 * (c - 'a')
                           : c >= '0' && c <= '9' ? digits + 5 * (c - '0')
                                                  : "00000";
        for (int y = 0; y < 10; ++y)
            for (int x = 0; x < 6; ++x)
                if ((rows[y / 2] - '0') >> (2 - x / 2) & 1) std::fill_n(p.at(8 * i + x, y), 3, uint8_t{255});
    }
}
