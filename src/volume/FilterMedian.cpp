/*
 * Gives each voxel the median of a box around it, the mask, whose extents must be odd. For each
 * destination plane, the source planes it needs are first copied into a ring in the caller's
 * buffer, where a box of voxels becomes a flat window of pixels. The mask and the element type
 * then decide between tiles, sorted columns, a network and a method for large windows. These read
 * the ring alone, so the copying has to come first.
 */
#include "core/export.h"
#include "filter/MedianPart.h"
#include "volume/Bordered.h"

using namespace own;

namespace {

constexpr s32 medianKind = 102;

/// The medians of 3 x 3 x 3 voxels, for one row: the nine voxels of each column are sorted once, and two neighbouring
/// columns merged. Rows have a vector to spare.
template <class T>
void medianOf27(Rows<const T> rows, ptrdiff_t width, T *dst)
{
    constexpr int v = lanes<T>;
    constexpr ptrdiff_t block = 512 / sizeof(T);
    alignas(32) T columns[9][block + 2 * v];
    for (ptrdiff_t begin = 0; begin < width; begin += block) {
        const ptrdiff_t n = std::min(block, width - begin);
        // The median at x takes columns x to x + 2, so n medians need n + 2 sorted columns. In a
        // full block the last vector begins at x = block, and the array's spare elements take it
        // in.
        for (ptrdiff_t x = 0; x < n + 2; x += v) {
            Vec<T> column[9];
#pragma GCC unroll 9
            for (int r = 0; r < 9; ++r) column[r] = load(rows(r) + begin + x);
            sort<9>(column);
#pragma GCC unroll 9
            for (int r = 0; r < 9; ++r) store(columns[r] + x, column[r]);
        }
        for (ptrdiff_t x = 0; x < n; x += v) {
            Vec<T> both[18], last[9];
#pragma GCC unroll 9
            for (int r = 0; r < 9; ++r)
                both[r] = load(columns[r] + x), both[9 + r] = load(columns[r] + x + 1),
                last[r] = load(columns[r] + x + 2);
            merge<1, 9, 9>(both);
            // Of 27 sorted values, index 13 counted from 0 has 13 before it and 13 behind it. The
            // limit n - x is there for a last vector that the row fills only in part.
            storeSome<C1>(dst + begin + x, n - x, selected<13, 9, 18>(last, both));
        }
    }
}

/// The rows of as many planes as a mask is deep lie in turns in a ring, so that a window of voxels is one of pixels.
template <class T>
void filterMedian(const VolumeFilterSpec *, const BorderedVolume<T> &source, Volume<T> dst, u8 *buffer)
{
    const VolumeSize mask = source.mask;
    const ptrdiff_t across = source.across();
    T *const ring = Scratch(buffer).take<T>(0, 32);
    const Rows<const T> rows{ring, across * ptrdiff_t{sizeof(T)}};
    s32 copied = 0;
    for (s32 z = 0; z < source.size.depth; ++z) {
        // The first destination plane needs mask.depth planes, each later one a single new plane.
        // With a depth of 3, z = 0 copies planes 0 to 2, and z = 1 copies plane 3 into slot 3 % 3
        // = 0, over plane 0, which no window needs any more. The order of the slots doesn't matter
        // to a median.
        do {
            for (s32 y = 0; y < source.down(); ++y)
                source.copyRows(copied, y, 1, ring + (ptrdiff_t{y} * mask.depth + copied % mask.depth) * across);
        } while (++copied < z + mask.depth);
        const ImageSize windows = {mask.width, mask.height * mask.depth};
        const bool cube = mask.width == mask.height && mask.width == mask.depth, smallest = cube && mask.width == 3;
        if constexpr (sizeof(T) < 8)
            if (const auto tiles = cube ? medianTiles<KeyOf<T>>(mask.width, mask.depth) : nullptr) {
                const ImageSize plane{source.size.width, source.size.height};
                medianByTiles<C1, T>(tiles, mask.width, mask.depth, rows, plane, dst(z));
                continue;
            }
        if (!smallest && !hasNetwork(windows)) {
            largeMedian<T>({rows, dst(z), source.size.width, source.size.height, 1, windows, mask.depth}, nullptr);
            continue;
        }
        for (s32 y = 0; y < source.size.height; ++y) {
            const Rows<const T> here{rows(ptrdiff_t{y} * mask.depth), rows.step};
            if (smallest) medianOf27(here, source.size.width, dst(z)(y));
            else medianPart<C1>(here, {0, 0, source.size.width, 1}, windows, Rows<T>{dst(z)(y), dst.step});
        }
    }
}

constexpr Status checkMask(VolumeSize mask)
{
    // The lowest bit is left only if all three extents are odd: 3 & 5 & 7 & 1 is 1, 3 & 4 & 5 & 1
    // is 0. Negative odd extents pass, so notEmpty is needed as well.
    return failIf(!(mask.width & mask.height & mask.depth & 1), StatusBadMask);
}
constexpr Status checkType(ElementType type, s32 channels)
{
    return firstOf(usualType(type, true), failIf(channels != 1, StatusBadChannel));
}

Status getSize(VolumeSize mask, VolumeSize size, ElementType type, s32 channels, s32 *specSize, s32 *bufferSize)
{
    if (Status bad = firstOf(notNull(specSize, bufferSize), notEmpty(size), checkMask(mask), checkType(type, channels),
                             notEmpty(mask)))
        return bad;
    const int element = elementBytes(type);
    // As a double it makes the product below floating point too, out of reach of integer overflow.
    // 27 voxels give 32, and with 2-byte elements 256 * 32 * 2 = 16384 bytes.
    double network = 1; // the least power of two that the mask's voxels fit in
    while (network < countOf(mask)) network *= 2;
    return giveSizes(sizeof(VolumeFilterSpec),
                     borderedBytes(mask, size, element) + tapsBytes(mask) + 256 * network * element, specSize,
                     bufferSize);
}

Status init(VolumeSize mask, ElementType type, s32 channels, VolumeFilterSpec *block)
{
    if (Status bad = firstOf(notNull(block), notEmpty(mask), checkMask(mask), checkType(type, channels))) return bad;
    put(block, VolumeFilterSpec{volumeFilterTag, medianKind, mask, 1, 0, {}});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axorFilterMedianGetSize, getSize)
AXOI_EXPORT(axorFilterMedianInit, init)
AXOI_EXPORT(axorFilterMedian_16s_C1V, filterBordered<filterMedian<s16>, medianKind>)
AXOI_EXPORT(axorFilterMedian_16u_C1V, filterBordered<filterMedian<u16>, medianKind>)
AXOI_EXPORT(axorFilterMedian_32f_C1V, filterBordered<filterMedian<float>, medianKind>)
AXOI_EXPORT(axorFilterMedian_64f_C1V, filterBordered<filterMedian<double>, medianKind>)
AXOI_EXPORT(axorFilterMedian_8u_C1V, filterBordered<filterMedian<u8>, medianKind>)
