/*
 * Transposes images, either from one to another or within a square one. Both ways cut the image
 * into tiles, so that reads and writes stay close together in memory, and give each tile to
 * transposeTile. That covers it with vector blocks where the pixels are below 12 bytes and the
 * tile is large enough, and otherwise copies pixel by pixel. Blocks at the far sides overlap their
 * neighbours instead of leaving a rest, which is harmless because source and destination of a tile
 * are separate memory and the same pixels are written twice.
 */
#include "datamove/Transpose.h"

#include <utility>

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"

using namespace own;

namespace {

/// Bytes of a and b in turns of E, from the first or the last half of each 16.
template <int E, bool last>
Vec<u8> inTurns(Vec<u8> a, Vec<u8> b)
{
    const auto x = (__m256i)a, y = (__m256i)b;
    // For E = 4, each 16 bytes give a0 b0 a1 b1 from the first half or a2 b2 a3 b3 from the last.
    // The two halves of a vector never mix.
    if constexpr (E == 1) return (Vec<u8>)(last ? _mm256_unpackhi_epi8(x, y) : _mm256_unpacklo_epi8(x, y));
    else if constexpr (E == 2) return (Vec<u8>)(last ? _mm256_unpackhi_epi16(x, y) : _mm256_unpacklo_epi16(x, y));
    else if constexpr (E == 4) return (Vec<u8>)(last ? _mm256_unpackhi_epi32(x, y) : _mm256_unpacklo_epi32(x, y));
    else return (Vec<u8>)(last ? _mm256_unpackhi_epi64(x, y) : _mm256_unpacklo_epi64(x, y));
}

/// Turns 2 n rows of n pixels into n rows of 2 n.
template <int P>
struct Block {
    static constexpr int n = 16 / P, touched = n;

    // The flags change nothing here, since exactly 16 bytes are read from a row and 32 written;
    // they keep calls the same for both kinds of block.
    template <bool, bool>
    static void transpose(Rows<char> dst, Rows<const char> src)
    {
        Vec<u8> rows[n], next[n];
#pragma GCC unroll 16
        // Rows i and i + n share a vector, so each half goes through its own n x n transposition
        // and the results already lie side by side.
        for (int i = 0; i < n; ++i) rows[i] = halves((const u8 *)src(i), (const u8 *)src(i + n));
#pragma GCC unroll 4
        // Takes log2(n) rounds. With n = 4 and rows a, b, c, d, the first gives a0 c0 a1 c1 and b0
        // d0 b1 d1 among others, and the second joins these to a0 b0 c0 d0.
        for (int round = 1; round < n; round *= 2) {
#pragma GCC unroll 8
            for (int i = 0; i < n / 2; ++i) {
                next[2 * i] = inTurns<P, false>(rows[i], rows[i + n / 2]);
                next[2 * i + 1] = inTurns<P, true>(rows[i], rows[i + n / 2]);
            }
#pragma GCC unroll 16
            // Results need their own array, because next[1] would otherwise replace a row that the
            // following turn still reads.
            for (int i = 0; i < n; ++i) rows[i] = next[i];
        }
#pragma GCC unroll 16
        for (int i = 0; i < n; ++i) store((u8 *)dst(i), rows[i]);
    }
};

/// The same for three channels. Pixels lie in slots for four meanwhile, those of row i moved on by i slots: then no two
/// of a column share a slot, and blending joins them.
template <int P>
requires(P % 3 == 0) struct Block<P> {
    static constexpr int slot = P / 3 * 4, n = 16 / slot, touched = (15 + P) / P; // pixels that 16 bytes touch

    /// Reads the 4 bytes behind its rows, or those before them where they end. Unless it is the last one, it may also
    /// write to the 8 bytes behind its own, which come next.
    template <bool atEnd, bool isLast>
    static void transpose(Rows<char> dst, Rows<const char> src)
    {
        Vec<u8> rows[n];
#pragma GCC unroll 4
        for (int i = 0; i < n; ++i) {
            // Of the 16 bytes loaded, 12 are pixels. They come first, or after 4 others when the
            // load starts earlier so as not to pass the row's end.
            const auto from = [=](int y) { return (const u8 *)src(y) - 4 * atEnd; };
            rows[i] = shuffle(halves(from(i), from(i + n)), load(orders.spread[atEnd][i]));
        }
        each<n>([&](auto x) {
            __m256i slots = (__m256i)rows[0];
            each<n - 1>([&](auto i) {
                // The mask covers one slot in both halves of the vector. With P = 3, x = 1 and i =
                // 0, row 1 has its pixel in slot 2, and 0x11 << 2 takes dwords 2 and 6.
                constexpr int dwords = slot / 4, first = 0x11 * ((1 << dwords) - 1);
                slots = _mm256_blend_epi32(slots, (__m256i)rows[i + 1], first << (x + i + 1) % n * dwords);
            });
            // The shuffle packs the pixels into the first 12 bytes of each half, and the
            // permutation closes the gap, which leaves 24 bytes in a row.
            const auto pixels = (__m256i)shuffle((Vec<u8>)slots, load(orders.joined[x])),
                       column = _mm256_permutevar8x32_epi32(pixels, _mm256_setr_epi32(0, 1, 2, 4, 5, 6, 7, 7));
            // Writes exactly the 24 bytes, as no later block would repair anything behind them.
            if constexpr (isLast) {
                _mm_storeu_si128((__m128i *)dst(x), _mm256_castsi256_si128(column));
                _mm_storel_epi64((__m128i *)(dst(x) + 16), _mm256_extracti128_si256(column, 1));
            } else {
                _mm256_storeu_si256((__m256i *)dst(x), column);
            }
        });
    }

private:
    struct Orders {
        u8 spread[2][n][32], joined[n][32];
    };
    static constexpr Orders orders = [] {
        Orders all{};
        for (int i = 0; i < n; ++i)
            for (int k = 0; k < 32; ++k) {
                // Pixel p of row i goes to slot (p + i) % n. For P = 3 and i = 1, byte 4 starts
                // slot 1 and takes byte 0, the start of pixel 0.
                const int at = k % 16, from = (at / slot + n - i) % n * P + at % slot;
                // An index of 128 makes the shuffle write zero, here into the unused end of a
                // slot.
                for (int end : {0, 1}) all.spread[end][i][k] = u8(at % slot < P ? from + 4 * end : 128);
                // Undoes the shift for column i: with P = 3 and i = 1, byte 3 starts the pixel of
                // row 1 and comes from byte 8, which is slot 2.
                all.joined[i][k] = u8(at < 12 ? (at / P + i) % n * slot + at % P : 128);
            }
        return all;
    }();
};

template <int P>
void transposeTile(Area size, Rows<char> dst, Rows<const char> src)
{
    if constexpr (P < 12) {
        // Counts the pixels touched by the 8 bytes that a block may write too far: 3 for P = 3,
        // and 2 for P = 6.
        constexpr int n = Block<P>::n, touched = Block<P>::touched, behind = P % 3 ? 0 : (P + 7) / P;
        // A plain loop is faster where columns have only a few blocks, as in area means.
        if ((P == 2 || P == 4) && size.width >= n && size.height >= 2 * n) {
            for (ptrdiff_t x = 0; x < size.width; x += n) {
                // With n = 8 and a width of 20, blocks start at 0, 8 and 12. The step after the
                // last one reaches the width and ends the loop.
                x = std::min(x, size.width - n);
                for (ptrdiff_t y = 0; y < size.height; y += 2 * n) {
                    y = std::min(y, size.height - 2 * n);
                    Block<P>::template transpose<false, true>({dst(x) + y * P, dst.step}, {src(y) + x * P, src.step});
                }
            }
            return;
        }
        const auto column = [=](ptrdiff_t x, auto atEnd) {
            const ptrdiff_t last = size.height - 2 * n;
            Rows to{dst(x), dst.step};
            Rows from{src.first + x * P, src.step};
            ptrdiff_t y = 0;
            // Stops while the bytes written too far still lie within the row. For P = 3 and a
            // height of 20, blocks start at 0 and 8, and the loop below adds one at 12.
            for (; y + behind <= last; y += 2 * n, to.first += 2 * n * P, from.first = from(2 * n))
                Block<P>::template transpose<atEnd, false>(to, from);
            for (; y < size.height; y += 2 * n) { // the last blocks overlap those before them
                y = std::min(y, last);
                Block<P>::template transpose<atEnd, true>({dst(x) + y * P, dst.step}, {src(y) + x * P, src.step});
            }
        };
        // Also ensures that the last columns have 4 bytes of their row before them: for P = 3 the
        // width is at least 6, so they start at pixel 2 or later.
        if (size.width >= touched && size.height >= 2 * n) {
            ptrdiff_t x = 0;
            for (; x + touched <= size.width; x += n) column(x, std::false_type());
            for (; x < size.width; x += n) column(std::min(x, size.width - n), std::true_type());
            return;
        }
    }
    for (ptrdiff_t x = 0; x < size.width; ++x)
        for (ptrdiff_t y = 0; y < size.height; ++y) std::memcpy(dst(x) + y * P, src(y) + x * P, P);
}

/// Of two tiles one goes to its place through a buffer, the other directly.
template <int P>
Status transposeInPlace(void *image, s32 step, ImageSize size)
{
    if (Status bad = firstOf(notNull(image), notEmpty(size), failIf(size.width != size.height, StatusBadSize)))
        return bad;
    constexpr ptrdiff_t tile = P < 12 ? 32 : 8;
    // Takes at most 8 KiB of stack, for P = 8.
    char buffer[tile * tile * P];
    const Rows rows{(char *)image, step};
    const ptrdiff_t n = size.width;
    // Starting x at y visits each pair of mirrored tiles once. For n = 40 and tiles of 32, these
    // are the two on the diagonal and one pair of 8 x 32 and 32 x 8.
    for (ptrdiff_t y = 0; y < n; y += tile)
        for (ptrdiff_t x = y; x < n; x += tile) {
            const Area here{std::min(tile, n - x), std::min(tile, n - y)}, there{here.height, here.width};
            const Rows<char> a{rows(y) + x * P, step}, b{rows(x) + y * P, step};
            const ptrdiff_t bytes = here.height * P;
            // The first tile must be in the buffer before the second overwrites it. On the
            // diagonal both are the same, and the buffer alone does the work.
            transposeTile<P>(here, {buffer, bytes}, a);
            if (x != y) transposeTile<P>(there, a, b);
            for (ptrdiff_t i = 0; i < here.width; ++i) std::memcpy(b(i), buffer + i * bytes, std::size_t(bytes));
        }
    return StatusOk;
}

/// When one image for both pointers is meant to change in place.
enum InPlace { WhateverTheSteps, WithEqualSteps };

template <int P, InPlace inPlace>
Status transposed(const void *src, s32 srcStep, void *dst, s32 dstStep, ImageSize size)
{
    // This comes before the other checks, so two null pointers are reported from there, and sizes
    // that are not square are refused.
    if (src == dst && (inPlace == WhateverTheSteps || srcStep == dstStep))
        return transposeInPlace<P>(dst, dstStep, size);
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    transpose<P>(size, {(char *)dst, dstStep}, {(const char *)src, srcStep});
    return StatusOk;
}

} // namespace

// The body is not in the header, so other source files rely on the instantiations at the end for
// the P they use.
template <int P>
void own::transpose(Area size, Rows<char> dst, Rows<const char> src)
{
    constexpr ptrdiff_t tile = P >= 12 ? 8 : P % 3 ? 64 : 128, least = P < 12 ? 2 * Block<P>::n : 4;
    const auto each = [](ptrdiff_t length, auto f) { // the last tiles reach back where they would hold no whole block
        for (ptrdiff_t at = 0; at < length; at += tile) {
            // With P = 1 and a length of 70, the second tile begins at 38 instead of 64 and holds
            // 32 pixels, enough for a block. Lengths below the least begin at 0.
            const ptrdiff_t begin = std::clamp<ptrdiff_t>(length - least, 0, at);
            f(begin, std::min(at + tile, length) - begin);
        }
    };
    each(size.height, [&](ptrdiff_t y, ptrdiff_t height) {
        each(size.width, [&](ptrdiff_t x, ptrdiff_t width) {
            transposeTile<P>({width, height}, {dst(x) + y * P, dst.step}, {src(y) + x * P, src.step});
        });
    });
}

// Only the bytes of a pixel matter: 32fc_C1 and 16s_C4 share the code for 8.
AXOI_EXPORT(axoiTranspose_16s_C1IR, transposeInPlace<2>)
AXOI_EXPORT(axoiTranspose_16s_C1R, transposed<2, WhateverTheSteps>)
AXOI_EXPORT(axoiTranspose_16s_C3IR, transposeInPlace<6>)
AXOI_EXPORT(axoiTranspose_16s_C3R, transposed<6, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_16s_C4IR, transposeInPlace<8>)
AXOI_EXPORT(axoiTranspose_16s_C4R, transposed<8, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_16u_C1IR, transposeInPlace<2>)
AXOI_EXPORT(axoiTranspose_16u_C1R, transposed<2, WhateverTheSteps>)
AXOI_EXPORT(axoiTranspose_16u_C3IR, transposeInPlace<6>)
AXOI_EXPORT(axoiTranspose_16u_C3R, transposed<6, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_16u_C4IR, transposeInPlace<8>)
AXOI_EXPORT(axoiTranspose_16u_C4R, transposed<8, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_32f_C1IR, transposeInPlace<4>)
AXOI_EXPORT(axoiTranspose_32f_C1R, transposed<4, WhateverTheSteps>)
AXOI_EXPORT(axoiTranspose_32f_C3IR, transposeInPlace<12>)
AXOI_EXPORT(axoiTranspose_32f_C3R, transposed<12, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_32f_C4IR, transposeInPlace<16>)
AXOI_EXPORT(axoiTranspose_32f_C4R, transposed<16, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_32fc_C1R, transposed<8, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_32s_C1IR, transposeInPlace<4>)
AXOI_EXPORT(axoiTranspose_32s_C1R, transposed<4, WhateverTheSteps>)
AXOI_EXPORT(axoiTranspose_32s_C3IR, transposeInPlace<12>)
AXOI_EXPORT(axoiTranspose_32s_C3R, transposed<12, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_32s_C4IR, transposeInPlace<16>)
AXOI_EXPORT(axoiTranspose_32s_C4R, transposed<16, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_8u_C1IR, transposeInPlace<1>)
AXOI_EXPORT(axoiTranspose_8u_C1R, transposed<1, WhateverTheSteps>)
AXOI_EXPORT(axoiTranspose_8u_C3IR, transposeInPlace<3>)
AXOI_EXPORT(axoiTranspose_8u_C3R, transposed<3, WithEqualSteps>)
AXOI_EXPORT(axoiTranspose_8u_C4IR, transposeInPlace<4>)
AXOI_EXPORT(axoiTranspose_8u_C4R, transposed<4, WhateverTheSteps>)

// For mirrors.
template void own::transpose<1>(Area, Rows<char>, Rows<const char>);
template void own::transpose<2>(Area, Rows<char>, Rows<const char>);
template void own::transpose<4>(Area, Rows<char>, Rows<const char>);
