/*
 * Median filters for float and double images whose windows lie wholly in memory, so the caller
 * must provide the pixels around the image. A first pass runs the shared median code for all
 * pixels. For floats under larger masks, a second pass looks for NaNs, called gaps here, and
 * rewrites the results of the windows that hold any. It reads the source again, so source and
 * destination must not overlap there.
 */
#include <cmath>

#include "axoi/filter.h"
#include "core/export.h"
#include "filter/MedianPart.h"

using namespace own;

namespace {

template <int perElement, int more>
Status getBufferSize(ImageSize size, ImageSize mask, u32 channels, u32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(size), oddMask(mask), knownChannels<1, 3, 4>(channels)))
        return bad;
    // Only the mask decides the size: a 5x5 mask takes 100 bytes for floats. The sum is a double
    // so that it can't wrap; as it is never 0 for a valid mask, 0 can stand for a size that
    // doesn't fit.
    const double sum = double(mask.width) * mask.height * perElement + more;
    *bytes = sum <= std::numeric_limits<u32>::max() ? u32(sum) : 0;
    return failIf(!*bytes, StatusSizeOverflow);
}

/// All windows lie in memory, where the anchor says.
template <Layout L, class T>
void medianInMemory(Rows<const T> src, Rows<T> dst, ImageSize size, ImageSize mask, ImagePoint anchor)
{
    Window window(mask);
    // The anchor splits the mask: with a width of 5 and anchor 1, one column lies to the left and
    // three to the right.
    window.left = anchor.x, window.right = mask.width - 1 - anchor.x;
    window.top = anchor.y, window.bottom = mask.height - 1 - anchor.y;
    const Bordered source{src.first, src.step, size, window, BorderAllInMemory, nullptr};
    source.inParts<T, L.stored>(
        {nullptr, 0, hasNetwork(mask) ? 32 : 1}, false,
        [&](Rows<const T> windows, ImageRect part) { medianPart<L>(windows, part, mask, dst); });
}

/// Windows with gaps, whose centre is the middle one of their elements. A gap there stays one; else the result is the
/// number with as many before it, in ascending order, as there are numbers before the centre.
template <int C>
void medianAroundGaps(Rows<const float> windows, Rows<float> dst, ImageSize size, ImageSize mask)
{
    for (ptrdiff_t y = 0; y < size.height; ++y)
        for (ptrdiff_t x = 0; x < ptrdiff_t{size.width} * C; ++x) {
            // Visits the numbers in the first so many rows of the window and skips NaNs. Steps of
            // C stay within one channel.
            const auto eachNumber = [&](ptrdiff_t rows, auto f) {
                for (ptrdiff_t v = 0; v < rows; ++v)
                    for (ptrdiff_t u = 0; u < mask.width; ++u)
                        if (const float *const p = windows(y + v) + x + u * C; !std::isnan(get(p))) f(keyOf(p));
            };
            ptrdiff_t all = 0, before = 0;
            eachNumber(mask.height, [&](u32) { ++all; });
            // Nothing is missing here, so the result of the first pass stands.
            if (all == ptrdiff_t{mask.width} * mask.height) continue;
            const float *const row = windows(y + mask.height / 2) + x;
            const float centre = get(row + mask.width / 2 * C);
            if (std::isnan(centre)) {
                put(dst(y) + x, centre);
                continue;
            }
            // Counts the numbers before the centre in reading order: the rows above, then those to
            // its left. In a 3x3 window with one gap above the centre that makes 2 + 1 = 3, so the
            // fourth smallest of 8 numbers is chosen.
            eachNumber(mask.height / 2, [&](u32) { ++before; });
            for (ptrdiff_t u = 0; u < mask.width / 2; ++u) before += !std::isnan(get(row + u * C));
            const auto numbers = [&](auto f) { eachNumber(mask.height, f); };
            putKey(dst(y) + x, selectKey<u32>(numbers, before, 24, 0));
        }
}

template <Layout L>
Status filterFloats(const float *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, ImageSize mask,
                    ImagePoint anchor, u8 *buffer)
{
    constexpr int C = L.stored;
    const int w = mask.width, h = mask.height;
    // These masks need no buffer and get no second pass.
    const bool simple = hasNetwork(mask) && std::max(w, h) <= 5;
    // A source row must hold all windows: 10 pixels of three channels under a mask 3 wide need 12
    // * 3 * 4 = 144 bytes.
    if (Status bad =
            firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep), oddMask(mask),
                    anchorInMask(anchor, mask), failIf(srcStep < (s64{size.width} + w - 1) * C * 4, StatusBadStep),
                    failIf(!simple && !buffer, StatusNullPointer)))
        return bad;
    if (w == 1 && h == 1) return copyPixels<L>(size, Rows{dst, dstStep}, {src, srcStep}), StatusOk;
    const Rows<const float> from = wholeElements(Rows{src, srcStep});
    const Rows<float> to = wholeElements(Rows{dst, dstStep});
    medianInMemory<L>(from, to, size, mask, anchor);
    if (simple) return StatusOk;

    // The upper left corner of the first window. From here on the anchor no longer matters.
    const Rows<const float> windows{from(-anchor.y) - ptrdiff_t{anchor.x} * C, from.step};
    bool gaps = false;
    // Covers every element that some window holds. Once a gap is found, the scan ends with that
    // row.
    for (ptrdiff_t y = 0; y < size.height + h - 1 && !gaps; ++y)
        for (ptrdiff_t x = 0; x < (ptrdiff_t{size.width} + w - 1) * C; ++x) gaps |= std::isnan(get(windows(y) + x));
    if (gaps) medianAroundGaps<C>(windows, to, size, mask);
    return StatusOk;
}

Status filterDoubles(const double *src, s32 srcStep, double *dst, s32 dstStep, ImageSize size, ImageSize mask,
                     ImagePoint anchor, u8 *buffer)
{
    // Unlike for floats, the buffer is required for every mask.
    if (Status bad = firstOf(notNull(src, dst, buffer), notEmpty(size), positive(srcStep, dstStep), oddMask(mask),
                             anchorInMask(anchor, mask)))
        return bad;
    medianInMemory<C1>(wholeElements(Rows{src, srcStep}), wholeElements(Rows{dst, dstStep}), size, mask, anchor);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterMedianGetBufferSize_32f, getBufferSize<4, 0>)
AXOI_EXPORT(axoiFilterMedianGetBufferSize_64f, getBufferSize<136, 136>)
AXOI_EXPORT(axoiFilterMedian_32f_C3R, filterFloats<C3>)
AXOI_EXPORT(axoiFilterMedian_32f_C4R, filterFloats<C4>)
AXOI_EXPORT(axoiFilterMedian_64f_C1R, filterDoubles)
