/*
 * Median filters that supply the pixels beyond the image's edges themselves, by the border mode.
 * One formula for the buffer serves both the size query and the filter, which relies on the caller
 * having provided that much. The filter checks its arguments, may set aside the front of the
 * buffer for counts, and lets Bordered cut the image into parts whose windows can be read from
 * memory; medianPart then does each part.
 */
#include <cmath>

#include "axoi/filter.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/MedianPart.h"

using namespace own;

namespace {

/// What else the buffer holds before the copies: counts of bytes under large masks.
double countsRoom(ImageSize size, ImageSize mask, int element)
{
    const int most = std::max(mask.width, mask.height);
    if (element > 1 || most <= 6) return 0;
    // 256 counts for each column. Their width follows the largest number of pixels in a window: 15
    // x 15 = 225 fits a byte, 255 x 255 = 65025 two bytes, and 257 x 257 needs four. An image 640
    // wide under a 21x21 mask takes 661 * 256 * 2 = 338432 bytes.
    return (double(size.width) + mask.width) * 256 * (most > 256 ? 4 : most > 16 ? 2 : 1);
}

Status bufferBytes(ImageSize size, ImageSize mask, int element, int channels, s32 *bytes)
{
    const double W = size.width, H = size.height, w = mask.width, h = mask.height, rx = (w - 1) / 2, ry = (h - 1) / 2,
                 area = w * h;
    const auto up = [](double x, int to) { return std::ceil(x / to) * to; };
    // If the mask is smaller than the image both ways, only strips along the edges need copies;
    // otherwise room is made for the whole image with its border.
    const bool isStrip = w < W && h < H;
    double sum;
    if (channels > 1) {
        // One strip is copied at a time, so the larger counts. A 100x50 image under a 5x5 mask
        // needs max(104 * 6, 6 * 54) = 624 pixels, or 1888 bytes for three 8-bit channels after
        // rounding.
        const double pixels =
            isStrip ? std::max((W + 2 * rx) * 3 * ry, 3 * rx * (H + 2 * ry)) : (W + w - 1) * (H + h - 1);
        const bool general = w > 5 || h > 5 || (w == 3 && h == 5) || (w == 5 && h == 3);
        sum = up(element * channels * pixels, 32) + (element == 2 && general ? 8 * area : 0);
    } else {
        // Wider than the test for several channels: here any mask that is neither square nor a
        // single line counts too.
        const bool general = w > 5 || h > 5 || (w != h && w > 1 && h > 1);
        double kernel = 0;
        if (general && element < 4) kernel = up(4 * element * area, 32);
        if (general && element == 4) {
            const double rounded = up(area, 16);
            // A 7x7 mask has area 49, rounded to 64, which gives 12 * 64 + 4 * 16 = 832 bytes.
            const double first = w == 1 || h == 1 ? 4 * area
                                 : area >= 625    ? 8 * rounded + 28672
                                                  : 12 * rounded + 4 * up(std::max(w, h), 16);
            kernel = up(first + (area >= 51 && area <= 624 ? 4 * area + 20576 : 0), 32);
        }
        // Replaces the kernel's room instead of adding to it.
        if (const double counts = countsRoom(size, mask, element); counts > 0) kernel = counts;
        sum = kernel + 2 * h * up(W * element, 32);
        if (isStrip)
            sum += 2 * up(W * ry * element, 32) + 2 * up(H * rx * element, 32) +
                   up(element * std::max((W + w - 1) * (h + ry), (w + rx) * (H + h - 1)), 32);
        else sum += up(element * (W + w - 1) * (H + h - 1), 32);
    }
    *bytes = 0;
    return giveSize(sum, bytes);
}

Status getBufferSize(ImageSize size, ImageSize mask, ElementType type, s32 channels, s32 *bytes)
{
    // Floats are accepted with one channel only, as in the functions exported below.
    const bool isShort = type == ElementType16u || type == ElementType16s,
               known = type == ElementType8u || isShort || (type == ElementType32f && channels == 1);
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), oddMask(mask), knownChannels<1, 3, 4>(channels),
                             failIf(!known, StatusBadElementType)))
        return bad;
    return bufferBytes(size, mask, type == ElementType8u ? 1 : isShort ? 2 : 4, channels, bytes);
}

template <Layout L, class T, class Value>
Status filterMedian(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, ImageSize mask, BorderMode border,
                    Value value, u8 *buffer)
{
    const T *const borderValue = addressOf(value);
    constexpr s32 element = sizeof(T);
    // The low four bits hold the border mode; flags above them must not hide a mirror border,
    // which is refused.
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size),
                             failIf(L.stored == 1 && (srcStep % element || dstStep % element), StatusStepAlignment),
                             oddMask(mask), knownBorder(border), failIf((border & 15) == BorderMirror, StatusBadBorder),
                             constantGiven(border, borderValue)))
        return bad;
    s32 bytes;
    // Works out again how large the caller's buffer is, as its size isn't passed in.
    if (Status bad = bufferBytes(size, mask, element, L.stored, &bytes)) return bad;
    // In place, a 1x1 median changes nothing. This comes after the checks, so bad arguments are
    // still reported.
    if (mask.width == 1 && mask.height == 1 && src == dst) return StatusOk;

    // Must live until inParts is done, since `source` refers to its values.
    const Constant<L, T> constant(border, borderValue);
    const bool network = hasNetwork(mask);
    Bordered::Room room{buffer, bytes, network ? 32 : 1};
    void *counts = nullptr;
    if (L.stored == 1 && element == 1 && !network && std::max(mask.width, mask.height) > 16) {
        counts = aligned(buffer);
        // Includes the bytes skipped for alignment. The copies then begin behind the counts, and
        // their room shrinks by as much.
        const auto used = (char *)counts + countsBytes(size.width, mask.width) - (char *)buffer;
        room.first = buffer + used, room.bytes -= ptrdiff_t(used);
    }
    const Bordered source{src, srcStep, size, Window(mask), border, constant.values};
    // Working in place is passed on, because results already written would otherwise be read as
    // source by later windows.
    source.inParts<T, L.stored>(room, src == dst || (network && rowsAreShort<L, T>(size, border)),
                                [&](Rows<const T> windows, ImageRect part) {
                                    medianPart<L>(windows, part, mask, Rows{dst, dstStep}, counts);
                                });
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterMedianBorderGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterMedianBorder_16s_AC4R, filterMedian<AC4>)
AXOI_EXPORT(axoiFilterMedianBorder_16s_C1R, filterMedian<C1>)
AXOI_EXPORT(axoiFilterMedianBorder_16s_C3R, filterMedian<C3>)
AXOI_EXPORT(axoiFilterMedianBorder_16s_C4R, filterMedian<C4>)
AXOI_EXPORT(axoiFilterMedianBorder_16u_AC4R, filterMedian<AC4>)
AXOI_EXPORT(axoiFilterMedianBorder_16u_C1R, filterMedian<C1>)
AXOI_EXPORT(axoiFilterMedianBorder_16u_C3R, filterMedian<C3>)
AXOI_EXPORT(axoiFilterMedianBorder_16u_C4R, filterMedian<C4>)
AXOI_EXPORT(axoiFilterMedianBorder_32f_C1R, filterMedian<C1>)
AXOI_EXPORT(axoiFilterMedianBorder_8u_AC4R, filterMedian<AC4>)
AXOI_EXPORT(axoiFilterMedianBorder_8u_C1R, filterMedian<C1>)
AXOI_EXPORT(axoiFilterMedianBorder_8u_C3R, filterMedian<C3>)
AXOI_EXPORT(axoiFilterMedianBorder_8u_C4R, filterMedian<C4>)
