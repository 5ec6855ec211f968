/*
 * Copies a one-channel byte image with the cache behaviour chosen by flags: streaming loads,
 * stores past the caches, both, or an ordinary copy. copyManaged picks the routine for each row
 * and fences once at the end.
 */
#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/memory.h"
#include "datamove/Copy.h"

using namespace own;

/// Reads whole lines with loads that are fast where memory isn't cached, and writes them past the caches if asked to
/// and if the destination lies right.
static void copyStreaming(const char *from, char *to, ptrdiff_t bytes, bool pastCaches)
{
    const auto rest = [&](ptrdiff_t n) {
        std::memcpy(to, from, std::size_t(n));
        from += n, to += n, bytes -= n;
    };
    // Brings `from` to a 64-byte boundary, or uses up a row that ends before it.
    rest(std::min(bytes, ptrdiff_t(-std::uintptr_t(from) & 63)));
    // Streaming stores need 16-byte alignment. If the head leaves `to` off it, ordinary unaligned
    // stores are used even when pastCaches is set.
    const bool aligned = std::uintptr_t(to) % 16 == 0;
    for (; bytes >= 64; from += 64, to += 64, bytes -= 64) {
        __m128i line[4];
        for (int i = 0; i < 4; ++i) line[i] = _mm_stream_load_si128((__m128i *)from + i);
        for (int i = 0; i < 4; ++i)
            if (pastCaches && aligned) _mm_stream_si128((__m128i *)to + i, line[i]);
            else _mm_storeu_si128((__m128i *)to + i, line[i]);
    }
    rest(bytes);
}

static Status copyManaged(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, s32 flags)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    // Pixels are single bytes, so a step equal to the width means no gaps.
    const Area rows = asOneRow(size.width, size.height, srcStep == size.width && dstStep == size.width);
    const bool store = flags & CopyNonTemporalStore, load = flags & CopyStreamingLoad;
    for (ptrdiff_t y = 0; y < rows.height; ++y) {
        const auto from = (const char *)src + y * srcStep;
        const auto to = (char *)dst + y * dstStep;
        if (load) copyStreaming(from, to, rows.width, store);
        else if (store) streamCopy(from, to, rows.width);
        else ownCopyVec_8u(from, to, rows.width);
    }
    if (load) _mm_mfence();
    else if (store) ownStoreFence();
    return StatusOk;
}

AXOI_EXPORT(axoiCopyManaged_8u_C1R, copyManaged)
