#pragma once

#include <memory>

#include <axoi.h>
#include <png.h>

/// An RGB picture, in memory from the library. Copies share it.
struct Picture {
    explicit Picture(ImageSize size) :
        size(size), memory(axoiMalloc_8u_C3(size.width, size.height, &step), axoiFree),
        first(static_cast<uint8_t *>(memory.get()))
    {
    }

    uint8_t *at(int x, int y) const { return first + ptrdiff_t{y} * step + 3 * x; }
    Picture part(int x, int y, ImageSize size) const
    {
        Picture p = *this;
        p.first = at(x, y), p.size = size;
        return p;
    }

    ImageSize size;
    int32_t step = 0; // bytes from one row to the next
    std::shared_ptr<void> memory;
    uint8_t *first; // pixel; null if there was no memory
};

/// A PNG file; without pixels if it is none.
inline Picture readPicture(const char *path)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&png, path)) return Picture({0, 0});
    png.format = PNG_FORMAT_RGB;
    Picture p({int32_t(png.width), int32_t(png.height)});
    if (p.first && !png_image_finish_read(&png, nullptr, p.first, p.step, nullptr)) p.first = nullptr;
    return p;
}

inline bool writePicture(const char *path, const Picture &p)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = png_uint_32(p.size.width), png.height = png_uint_32(p.size.height);
    png.format = PNG_FORMAT_RGB;
    return png_image_write_to_file(&png, path, 0, p.first, p.step, nullptr);
}
