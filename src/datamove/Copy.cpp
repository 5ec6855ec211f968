/*
 * Copies images as plain bytes: whole, one channel at a time, to or from pixels with a fourth
 * channel, between interleaved channels and one image for each, and under a mask. Each exported
 * body checks its pointers and size, then hands the rows to a worker: copyRows for pixels without
 * alpha, copyParts or moveSelected from the headers, or a Rearrange kernel. Where a region has no
 * gaps, several of them treat it as one long row. Large copies may go past the caches, and such a
 * path ends with a fence after its last row.
 */
#include "datamove/Copy.h"

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/memory.h"
#include "datamove/Masked.h"
#include "datamove/Rearrange.h"

using namespace own;

// Decides once for the whole region how to store and in which direction to go, then copies each
// row in parts. For 100 by 10 pixels of 3 bytes with both steps 300, rows becomes 1000 by 1 and
// bytes 3000.
void own::copyRows(ImageSize size, Rows<char> dst, Rows<const char> src, int pixel)
{
    // Counted in 64 bits, because a 32-bit width times the bytes of a pixel can exceed 32 bits.
    const s64 row = s64{size.width} * pixel;
    const Area rows = asOneRow(size.width, size.height, dst.step == row && src.step == row);
    const s64 bytes = s64{rows.width} * pixel;
    constexpr int longEnough = 512; // for whole lines to matter more than a row's ends
    // The factor 2 counts the bytes read as well as those written. An image copied onto itself is
    // never streamed.
    const bool stream = bytes >= longEnough && src.first != dst.first && streams(2 * bytes * rows.height);
    // Rows go from last to first only if they don't overlap in the destination. With a step
    // shorter than a row they go in order, so that the bytes of the later row are the ones that
    // stay.
    const bool upwards = !stream && std::abs(s64{dst.step}) >= bytes; // as ownCopyVec_8u copies a row
    for (ptrdiff_t i = 0; i < rows.height; ++i) {
        const ptrdiff_t y = upwards ? rows.height - 1 - i : i;
        inParts(bytes, [=](ptrdiff_t at, ptrdiff_t n) {
            if (stream) streamCopy(src(y) + at, dst(y) + at, n);
            else ownCopyVec_8u(src(y) + at, dst(y) + at, n);
        });
    }
    // Stores past the caches are weakly ordered. One fence after the last row puts them before
    // whatever the caller stores next.
    if (stream) ownStoreFence();
}

namespace {

// An element's type doesn't matter, only its size: E bytes.

template <int E, Layout L>
Status copy(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    // Without alpha this ends in copyRows with L.stored * E bytes for a pixel, which is 16 for
    // copy<4, C4>. With alpha only the first L.used elements of each pixel change.
    copyPixels<L>(size, Rows{(Moved<E> *)dst, dstStep}, {(const Moved<E> *)src, srcStep});
    return StatusOk;
}

// Copies one element for each pixel, from pixels of From channels to pixels of To channels. There
// is no channel argument: the element taken is the one at which src points, and it lands where dst
// points, so the caller selects channels by offsetting the addresses.
template <int E, int To, int From>
Status copyChannel(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    const Rows to{(char *)dst, dstStep};
    const Rows from{(const char *)src, srcStep};
    constexpr int worthVectors = 64;
    // Only a destination of one channel has no other channels between its elements, so only there
    // may whole vectors be written. Rows shorter than worthVectors take the plain loop below.
    if constexpr (To == 1)
        if (size.width >= worthVectors) return Rearrange<E, Images<1>, Images<From>>({0}).run(size, to, from), StatusOk;
    // For copyChannel<2, 3, 1> this copies 2 bytes, then moves 6 bytes on in the destination and 2
    // in the source.
    copyParts<E, To * E, From * E>(size, to, from);
    return StatusOk;
}

// Fills the first three channels of four and keeps the destination's fourth.
template <int E>
Status copyIntoAlpha(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    const Rows<char> to{(char *)dst, dstStep};
    const Rows<const char> from{(const char *)src, srcStep};
    // The kernel numbers the channels of its sources one after another: 0 to 2 are those of src, 3
    // to 6 those of the destination, which is passed as a second source. Index 6 is therefore the
    // old alpha, written back in its place. Elements of 4 bytes skip it instead, copying 12 bytes
    // of every 16.
    if constexpr (E < 4) Rearrange<E, Images<4>, Images<3, 4>>({0, 1, 2, 6}).run(size, to, from, Rows<const char>(to));
    else copyParts<3 * E, 4 * E, 3 * E>(size, to, from);
    return StatusOk;
}

template <int E>
Status copyFromAlpha(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    // The list has no index 3, so the source's fourth channel is dropped and the destination is
    // packed.
    Rearrange<E, Images<3>, Images<4>>({0, 1, 2}).run(size, {(char *)dst, dstStep}, Rows{(const char *)src, srcStep});
    return StatusOk;
}

// One side has an image for each channel C; there `src` or `dst` is the array of their addresses.

template <int E, int... C>
Status join(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size)
{
    // The array itself must be checked first, since the next check reads the addresses in it.
    if (Status bad = notNull(src, dst)) return bad;
    const auto from = (const char *const *)src;
    if (Status bad = firstOf(notNull(from[C]...), notEmpty(size))) return bad;
    // All source images share srcStep. Each has one channel, so index C means image C, and the
    // result's channel C comes from there.
    Rearrange<E, Images<sizeof...(C)>, Images<one<C>...>>({C...}).run(size, {(char *)dst, dstStep},
                                                                      Rows{from[C], srcStep}...);
    return StatusOk;
}

// The reverse of join. Its const belongs to the array of addresses, not to the images, which are
// written.
template <int E, int... C>
Status split(const void *src, s32 srcStep, const void *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = notNull(src, dst)) return bad;
    const auto images = (char *const *)dst;
    if (Status bad = firstOf(notNull(images[C]...), notEmpty(size))) return bad;
    const Rows from{(const char *)src, srcStep};
    // A tile fills one 32-byte vector in each image, and a block of `most` elements takes 2048
    // bytes in each, whatever E is. For E = 2 that makes 16 and 1024 elements.
    constexpr int planes = sizeof...(C), tile = 32 / E, most = 2048 / E;
    const Rearrange<E, Images<one<C>...>, Images<planes>> kernel({C...});
    // Splits n pixels into the places given by `to`, which are either the images themselves or the
    // buffers below.
    const auto row = [kernel](char *const *to, const char *from, ptrdiff_t n) {
        // inTiles needs at least one whole tile, so shorter rows, and short last blocks when
        // streaming, go element by element.
        if (n < tile) {
            for (ptrdiff_t x = 0; x < n; ++x) (std::memcpy(to[C] + x * E, from + (x * planes + C) * E, E), ...);
            return;
        }
        // The last tile may step back over the one before: 40 pixels with a tile of 32 start at 0
        // and 8. Source and destination therefore must not overlap, or pixels 8 to 31 could be
        // read again after being changed.
        inTiles(n, tile, [=](ptrdiff_t x) {
            kernel((Pixel<E> *)(to[C] + x * E)..., (const Pixel<planes * E> *)(from + x * planes * E));
        });
    };
    const s64 bytes = s64{size.width} * E;
    // Rows can be merged only if neither side has gaps. A source row is `planes` times as long as
    // a row of one image.
    const Area rows = asOneRow(size.width, size.height, dstStep == bytes && srcStep == planes * bytes);
    const bool stream = streams(2 * s64{rows.width} * rows.height * planes * E);
    for (ptrdiff_t y = 0; y < rows.height; ++y) {
        char *const to[] = {Rows{images[C], dstStep}(y)...};
        if (!stream) {
            row(to, from(y), rows.width);
            continue;
        }
        // When streaming, each block is first split into these small buffers and then copied out
        // one image at a time, so that every image receives a long consecutive run instead of many
        // interleaved vectors.
        alignas(64) char parts[planes][most * E];
        char *const part[] = {parts[C]...};
        for (ptrdiff_t x = 0; x < rows.width; x += most) {
            // With E = 1 and 5000 pixels, the blocks have 2048, 2048 and 904.
            const ptrdiff_t n = std::min<ptrdiff_t>(most, rows.width - x);
            row(part, from(y) + x * planes * E, n);
            (streamCopy(part[C], to[C] + x * E, n * E), ...);
        }
    }
    if (stream) ownStoreFence();
    return StatusOk;
}

template <int E, Layout L>
Status copySelected(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size, const u8 *mask, s32 maskStep)
{
    if (Status bad = firstOf(notNull(src, dst, mask), notEmpty(size))) return bad;
    constexpr int pixel = L.stored * E;
    // The third size is how far the source advances for each pixel. It equals the pixel, so every
    // pixel has its own source. The mask has one byte for each pixel, whatever E and the number of
    // channels.
    moveSelected<pixel, L.used * E, pixel>(size, {(u8 *)dst, dstStep}, {(const u8 *)src, srcStep}, {mask, maskStep});
    return StatusOk;
}

/// Reads whole lines with loads that are fast where memory isn't cached, and writes them past the caches if asked to
/// and if the destination lies right.
void copyStreaming(const char *from, char *to, ptrdiff_t bytes, bool pastCaches)
{
    const auto rest = [&](ptrdiff_t n) {
        std::memcpy(to, from, std::size_t(n));
        from += n, to += n, bytes -= n;
    };
    // Copies up to the next 64-byte boundary of the source, as streaming loads need aligned
    // addresses. An address 10 bytes past a boundary gives 54, an aligned one 0. The minimum keeps
    // short rows within their length.
    rest(std::min(bytes, ptrdiff_t(-std::uintptr_t(from) & 63)));
    // Tested after the head has moved `to`. Steps of 64 keep the answer true for the whole loop,
    // and a streaming store to a misaligned address would fault.
    const bool aligned = std::uintptr_t(to) % 16 == 0;
    for (; bytes >= 64; from += 64, to += 64, bytes -= 64) {
        __m128i line[4];
        for (int i = 0; i < 4; ++i) line[i] = _mm_stream_load_si128((__m128i *)from + i);
        for (int i = 0; i < 4; ++i)
            if (pastCaches && aligned) _mm_stream_si128((__m128i *)to + i, line[i]);
            else _mm_storeu_si128((__m128i *)to + i, line[i]);
    }
    // At most 63 bytes are left here.
    rest(bytes);
}

Status copyManaged(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, s32 flags)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    const Area rows = asOneRow(size.width, size.height, srcStep == size.width && dstStep == size.width);
    // The two flags are independent, and other bits are ignored.
    const bool store = flags & CopyNonTemporalStore, load = flags & CopyStreamingLoad;
    for (ptrdiff_t y = 0; y < rows.height; ++y) {
        const auto from = (const char *)src + y * srcStep;
        const auto to = (char *)dst + y * dstStep;
        // Streaming loads take precedence, and copyStreaming then handles the store flag as well.
        if (load) copyStreaming(from, to, rows.width, store);
        else if (store) streamCopy(from, to, rows.width);
        else ownCopyVec_8u(from, to, rows.width);
    }
    // The full fence orders loads and stores alike, so it also covers streamed stores. The store
    // fence alone wouldn't order the loads.
    if (load) _mm_mfence();
    else if (store) ownStoreFence();
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiCopy_8u_C1R, copy<1, C1>)
AXOI_EXPORT_L(axoiCopy_16s_C1R, copy<2, C1>)
AXOI_EXPORT_L(axoiCopy_16u_C1R, copy<2, C1>)
AXOI_EXPORT_L(axoiCopy_32s_C1R, copy<4, C1>)
AXOI_EXPORT_L(axoiCopy_32f_C1R, copy<4, C1>)
AXOI_EXPORT_L(axoiCopy_8u_C3R, copy<1, C3>)
AXOI_EXPORT_L(axoiCopy_16s_C3R, copy<2, C3>)
AXOI_EXPORT_L(axoiCopy_16u_C3R, copy<2, C3>)
AXOI_EXPORT_L(axoiCopy_32s_C3R, copy<4, C3>)
AXOI_EXPORT_L(axoiCopy_32f_C3R, copy<4, C3>)
AXOI_EXPORT_L(axoiCopy_8u_C4R, copy<1, C4>)
AXOI_EXPORT_L(axoiCopy_16s_C4R, copy<2, C4>)
AXOI_EXPORT_L(axoiCopy_16u_C4R, copy<2, C4>)
AXOI_EXPORT_L(axoiCopy_32s_C4R, copy<4, C4>)
AXOI_EXPORT_L(axoiCopy_32f_C4R, copy<4, C4>)
AXOI_EXPORT_L(axoiCopy_8u_AC4R, copy<1, AC4>)
AXOI_EXPORT_L(axoiCopy_16s_AC4R, copy<2, AC4>)
AXOI_EXPORT_L(axoiCopy_16u_AC4R, copy<2, AC4>)
AXOI_EXPORT_L(axoiCopy_32s_AC4R, copy<4, AC4>)
AXOI_EXPORT_L(axoiCopy_32f_AC4R, copy<4, AC4>)

AXOI_EXPORT(axoiCopy_8u_C3CR, copyChannel<1, 3, 3>)
AXOI_EXPORT(axoiCopy_16s_C3CR, copyChannel<2, 3, 3>)
AXOI_EXPORT(axoiCopy_16u_C3CR, copyChannel<2, 3, 3>)
AXOI_EXPORT(axoiCopy_32s_C3CR, copyChannel<4, 3, 3>)
AXOI_EXPORT(axoiCopy_32f_C3CR, copyChannel<4, 3, 3>)
AXOI_EXPORT(axoiCopy_8u_C4CR, copyChannel<1, 4, 4>)
AXOI_EXPORT(axoiCopy_16s_C4CR, copyChannel<2, 4, 4>)
AXOI_EXPORT(axoiCopy_16u_C4CR, copyChannel<2, 4, 4>)
AXOI_EXPORT(axoiCopy_32s_C4CR, copyChannel<4, 4, 4>)
AXOI_EXPORT(axoiCopy_32f_C4CR, copyChannel<4, 4, 4>)

AXOI_EXPORT(axoiCopy_8u_C1C3R, copyChannel<1, 3, 1>)
AXOI_EXPORT(axoiCopy_16s_C1C3R, copyChannel<2, 3, 1>)
AXOI_EXPORT(axoiCopy_16u_C1C3R, copyChannel<2, 3, 1>)
AXOI_EXPORT(axoiCopy_32s_C1C3R, copyChannel<4, 3, 1>)
AXOI_EXPORT(axoiCopy_32f_C1C3R, copyChannel<4, 3, 1>)
AXOI_EXPORT(axoiCopy_8u_C1C4R, copyChannel<1, 4, 1>)
AXOI_EXPORT(axoiCopy_16s_C1C4R, copyChannel<2, 4, 1>)
AXOI_EXPORT(axoiCopy_16u_C1C4R, copyChannel<2, 4, 1>)
AXOI_EXPORT(axoiCopy_32s_C1C4R, copyChannel<4, 4, 1>)
AXOI_EXPORT(axoiCopy_32f_C1C4R, copyChannel<4, 4, 1>)

AXOI_EXPORT(axoiCopy_8u_C3C1R, copyChannel<1, 1, 3>)
AXOI_EXPORT(axoiCopy_16s_C3C1R, copyChannel<2, 1, 3>)
AXOI_EXPORT(axoiCopy_16u_C3C1R, copyChannel<2, 1, 3>)
AXOI_EXPORT(axoiCopy_32s_C3C1R, copyChannel<4, 1, 3>)
AXOI_EXPORT(axoiCopy_32f_C3C1R, copyChannel<4, 1, 3>)
AXOI_EXPORT(axoiCopy_8u_C4C1R, copyChannel<1, 1, 4>)
AXOI_EXPORT(axoiCopy_16s_C4C1R, copyChannel<2, 1, 4>)
AXOI_EXPORT(axoiCopy_16u_C4C1R, copyChannel<2, 1, 4>)
AXOI_EXPORT(axoiCopy_32s_C4C1R, copyChannel<4, 1, 4>)
AXOI_EXPORT(axoiCopy_32f_C4C1R, copyChannel<4, 1, 4>)

AXOI_EXPORT(axoiCopy_8u_C3AC4R, copyIntoAlpha<1>)
AXOI_EXPORT(axoiCopy_16s_C3AC4R, copyIntoAlpha<2>)
AXOI_EXPORT(axoiCopy_16u_C3AC4R, copyIntoAlpha<2>)
AXOI_EXPORT(axoiCopy_32s_C3AC4R, copyIntoAlpha<4>)
AXOI_EXPORT(axoiCopy_32f_C3AC4R, copyIntoAlpha<4>)

AXOI_EXPORT(axoiCopy_8u_AC4C3R, copyFromAlpha<1>)
AXOI_EXPORT(axoiCopy_16s_AC4C3R, copyFromAlpha<2>)
AXOI_EXPORT(axoiCopy_16u_AC4C3R, copyFromAlpha<2>)
AXOI_EXPORT(axoiCopy_32s_AC4C3R, copyFromAlpha<4>)
AXOI_EXPORT(axoiCopy_32f_AC4C3R, copyFromAlpha<4>)

AXOI_EXPORT(axoiCopy_8u_C3P3R, split<1, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_16s_C3P3R, split<2, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_16u_C3P3R, split<2, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_32s_C3P3R, split<4, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_32f_C3P3R, split<4, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_8u_C4P4R, split<1, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_16s_C4P4R, split<2, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_16u_C4P4R, split<2, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_32s_C4P4R, split<4, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_32f_C4P4R, split<4, 0, 1, 2, 3>)

AXOI_EXPORT(axoiCopy_8u_P3C3R, join<1, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_16s_P3C3R, join<2, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_16u_P3C3R, join<2, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_32s_P3C3R, join<4, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_32f_P3C3R, join<4, 0, 1, 2>)
AXOI_EXPORT(axoiCopy_8u_P4C4R, join<1, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_16s_P4C4R, join<2, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_16u_P4C4R, join<2, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_32s_P4C4R, join<4, 0, 1, 2, 3>)
AXOI_EXPORT(axoiCopy_32f_P4C4R, join<4, 0, 1, 2, 3>)

AXOI_EXPORT(axoiCopy_8u_C1MR, copySelected<1, C1>)
AXOI_EXPORT(axoiCopy_16s_C1MR, copySelected<2, C1>)
AXOI_EXPORT(axoiCopy_16u_C1MR, copySelected<2, C1>)
AXOI_EXPORT(axoiCopy_32s_C1MR, copySelected<4, C1>)
AXOI_EXPORT(axoiCopy_32f_C1MR, copySelected<4, C1>)
AXOI_EXPORT(axoiCopy_8u_C3MR, copySelected<1, C3>)
AXOI_EXPORT(axoiCopy_16s_C3MR, copySelected<2, C3>)
AXOI_EXPORT(axoiCopy_16u_C3MR, copySelected<2, C3>)
AXOI_EXPORT(axoiCopy_32s_C3MR, copySelected<4, C3>)
AXOI_EXPORT(axoiCopy_32f_C3MR, copySelected<4, C3>)
AXOI_EXPORT(axoiCopy_8u_C4MR, copySelected<1, C4>)
AXOI_EXPORT(axoiCopy_16s_C4MR, copySelected<2, C4>)
AXOI_EXPORT(axoiCopy_16u_C4MR, copySelected<2, C4>)
AXOI_EXPORT(axoiCopy_32s_C4MR, copySelected<4, C4>)
AXOI_EXPORT(axoiCopy_32f_C4MR, copySelected<4, C4>)
AXOI_EXPORT(axoiCopy_8u_AC4MR, copySelected<1, AC4>)
AXOI_EXPORT(axoiCopy_16s_AC4MR, copySelected<2, AC4>)
AXOI_EXPORT(axoiCopy_16u_AC4MR, copySelected<2, AC4>)
AXOI_EXPORT(axoiCopy_32s_AC4MR, copySelected<4, AC4>)
AXOI_EXPORT(axoiCopy_32f_AC4MR, copySelected<4, AC4>)

AXOI_EXPORT(axoiCopyManaged_8u_C1R, copyManaged)
