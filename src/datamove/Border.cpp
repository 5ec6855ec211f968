#include "datamove/Border.h"

#include "core/memory.h"

using namespace own;

namespace {

/// Up to 16 bytes that every row takes from its source's row: the bytes to a power of two from `to` on, out of 32 from
/// `from` on.
struct SidePiece {
    ptrdiff_t to, from;
    int bytes;
    Vec<u8> order; // for the first and the last 16 bytes
};

void move(const SidePiece &piece, char *dst, const char *src)
{
    const auto both = (__m256i)shuffle(load((const u8 *)src + piece.from), piece.order);
    const __m128i v = _mm256_castsi256_si128(both) | _mm256_extracti128_si256(both, 1);
    char *const to = dst + piece.to;
    switch (piece.bytes) {
    case 16:
        return _mm_storeu_si128((__m128i *)to, v);
    case 8:
        return _mm_storel_epi64((__m128i *)to, v);
    case 4:
        return put((s32 *)to, _mm_cvtsi128_si32(v));
    case 2:
        return put((s16 *)to, s16(_mm_extract_epi16(v, 0)));
    default:
        *to = char(_mm_extract_epi8(v, 0));
    }
}

} // namespace

void own::writeSides(Frame frame, int pixel, BorderRule rule, Rows<char> inner, Rows<const char> region,
                     Rows<const char> src, ptrdiff_t bytes)
{
    const ptrdiff_t width = frame.src.width, height = frame.src.height;
    SidePiece pieces[16];
    int count = 0;
    bool copies = isElsewhere(region, inner);
    if (copies && streams(2 * s64{width} * pixel * height)) copyRows(frame.src, inner, region, pixel), copies = false;
    const auto flush = [&] {
        for (ptrdiff_t y = height - 1; y >= 0; --y) { // upwards, as ownCopyVec_8u copies a row
            if (copies) ownCopyVec_8u(region(y), inner(y), width * pixel);
            for (int i = 0; i < count; ++i) move(pieces[i], inner(y), src(y)); // while the row is in the nearest cache
        }
        copies = false;
        count = 0;
    };
    const auto side = [&](ptrdiff_t x, ptrdiff_t end) {
        for (int within = 0; x < end;) { // `within` bytes of pixel x are done
            // As many bytes as come from one window of the row.
            ptrdiff_t origin[16], low = PTRDIFF_MAX, high = 0;
            int n = 0;
            for (ptrdiff_t next = x, byte = within; n < 16 && next < end; ++n) {
                origin[n] = rule(next, width) * pixel + byte;
                if (std::max(high, origin[n]) - std::min(low, origin[n]) >= leastRow) break;
                low = std::min(low, origin[n]), high = std::max(high, origin[n]);
                if (++byte == pixel) byte = 0, ++next;
            }
            SidePiece &piece = pieces[count++];
            piece = {x * pixel + within, std::min(low, bytes - leastRow), 16, all(u8{0x80})};
            while (piece.bytes > n) piece.bytes /= 2;
            for (int i = 0; i < piece.bytes; ++i) {
                const int at = int(origin[i] - piece.from);
                piece.order[at / 16 * 16 + i] = u8(at % 16);
            }
            for (within += piece.bytes; within >= pixel; within -= pixel) ++x;
            if (count == 16) flush();
        }
    };
    side(-ptrdiff_t{frame.left}, 0);
    side(width, width + frame.right());
    flush();
}
