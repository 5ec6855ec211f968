#pragma once

#include "core/walk.h"

namespace own {

/// What elements of so many bytes are moved as: integers, since a processor may change a float that passes through it.
template <int Bytes>
using Moved =
    std::conditional_t<Bytes == 1, u8, std::conditional_t<Bytes == 2, u16, std::conditional_t<Bytes == 4, u32, u64>>>;

/// The rows of a region: one long row where nothing lies between them.
constexpr Area asOneRow(ptrdiff_t width, ptrdiff_t height, bool gapless)
{
    if (gapless && s64{width} * height <= PTRDIFF_MAX) return {width * height, 1};
    return {width, height};
}

/// Runs move(offset, bytes) on the parts of a row, which may be longer than a 32-bit ptrdiff_t can say. Each begins
/// with a pixel.
void inParts(s64 bytes, auto move)
{
    constexpr s64 most = 96 << 20;
    for (s64 at = 0; at < bytes; at += most) move(ptrdiff_t(at), ptrdiff_t(std::min(most, bytes - at)));
}

/// Copies the first Bytes bytes of every pixel. Pixels lie To and From bytes apart, and no byte between those copied is
/// read or written, so that other threads may work on the other channels.
template <int Bytes, int To, int From>
void copyParts(Area size, Rows<char> dst, Rows<const char> src)
{
    for (ptrdiff_t y = 0; y < size.height; ++y) {
        char *to = dst(y);
        const char *from = src(y);
#pragma GCC unroll 4
        for (ptrdiff_t x = 0; x < size.width; ++x, to += To, from += From) {
            std::memcpy(to, from, Bytes);
            if constexpr (To > Bytes && Bytes < 4)
                asm("" : "+r"(to)); // keeps the compiler from vectors, which are slower
        }
    }
}

/// Runs move(x) where every tile of a row of n elements begins; the last one may overlap the one before it. The row is
/// no shorter than a tile.
void inTiles(ptrdiff_t n, ptrdiff_t tile, auto move)
{
    ptrdiff_t x = 0;
    for (; x + tile <= n; x += tile) move(x);
    if (x < n) move(n - tile);
}

template <class T, class Byte = typename Rows<T>::Byte>
Rows<Byte> bytesOf(Rows<T> rows)
{
    return {(Byte *)rows.first, rows.step};
}

/// Copies a region whose pixels have so many bytes. The source may be the destination, but must not overlap it
/// otherwise.
void copyRows(ImageSize size, Rows<char> dst, Rows<const char> src, int pixel);

/// The same. Alpha keeps the destination's value.
template <Layout L, class T>
void copyPixels(ImageSize size, Rows<T> dst, Rows<const std::type_identity_t<T>> src)
{
    constexpr int element = sizeof(T), pixel = L.stored * element;
    if constexpr (!L.hasAlpha()) {
        copyRows(size, bytesOf(dst), bytesOf(src), pixel);
        return;
    } else if constexpr (element < 4 && !L.shared) {
        // The alpha of a row's last pixel is left alone: the image may end before it.
        const ptrdiff_t step = ptrdiff_t{size.width} * pixel;
        const Area rows = asOneRow(size.width, size.height, dst.step == step && src.step == step);
        const ptrdiff_t last = (rows.width - 1) * L.stored;
        constexpr ptrdiff_t tile = lanes<T>;
        if (last >= tile) {
            for (ptrdiff_t y = 0; y < rows.height; ++y) {
                T *const to = dst(y);
                const T *const from = src(y);
                inTiles(last, tile, [=](ptrdiff_t x) { store(to + x, withAlpha<L>(load(from + x), load(to + x))); });
                std::memcpy(to + last, from + last, L.used * element);
            }
            return;
        }
    }
    copyParts<L.used * element, pixel, pixel>(size, bytesOf(dst), bytesOf(src));
}

} // namespace own
