#include "datamove/Border.h"

namespace own {

namespace {

/// Up to 16 bytes that every row takes from its source's row: the bytes to a power of two from `to` on, out of 32 from
/// `from` on.
struct Piece {
    ptrdiff_t to, from;
    int bytes;
    Vec<u8> order; // for the first and the last 16 bytes
};

void move(const Piece &piece, Rows<char> dst, Rows<const char> src, ptrdiff_t y, ptrdiff_t end)
{
    const auto each = [&, order = (__m256i)piece.order](auto put) {
        for (; y < end; ++y) {
            const auto both = _mm256_shuffle_epi8((__m256i)load((const u8 *)src(y) + piece.from), order);
            put(dst(y) + piece.to, _mm256_castsi256_si128(both) | _mm256_extracti128_si256(both, 1));
        }
    };
    switch (piece.bytes) {
    case 16:
        return each([](char *to, __m128i v) { _mm_storeu_si128((__m128i *)to, v); });
    case 8:
        return each([](char *to, __m128i v) { _mm_storel_epi64((__m128i *)to, v); });
    case 4:
        return each([](char *to, __m128i v) { put((s32 *)to, _mm_cvtsi128_si32(v)); });
    case 2:
        return each([](char *to, __m128i v) { put((s16 *)to, s16(_mm_extract_epi16(v, 0))); });
    default:
        return each([](char *to, __m128i v) { *to = char(_mm_extract_epi8(v, 0)); });
    }
}

} // namespace

void writeSides(Frame frame, int pixel, BorderRule rule, Rows<char> inner, Rows<const char> src, ptrdiff_t bytes)
{
    const ptrdiff_t width = frame.src.width, height = frame.src.height;
    Piece pieces[16];
    int count = 0;
    const auto flush = [&] {
        constexpr ptrdiff_t few = 64; // rows whose sides stay in the nearest cache
        for (ptrdiff_t y = 0; y < height; y += few)
            for (int i = 0; i < count; ++i) move(pieces[i], inner, src, y, std::min(y + few, height));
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
            Piece &piece = pieces[count++];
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

} // namespace own
