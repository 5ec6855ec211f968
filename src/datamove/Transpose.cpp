#include "datamove/Transpose.h"

#include <utility>

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/export.h"

namespace own {

namespace {

/// Bytes of a and b in turns of E, from the first or the last half of each 16.
template <int E, bool last>
Vec<u8> inTurns(Vec<u8> a, Vec<u8> b)
{
    const auto x = (__m256i)a, y = (__m256i)b;
    if constexpr (E == 1) return (Vec<u8>)(last ? _mm256_unpackhi_epi8(x, y) : _mm256_unpacklo_epi8(x, y));
    else if constexpr (E == 2) return (Vec<u8>)(last ? _mm256_unpackhi_epi16(x, y) : _mm256_unpacklo_epi16(x, y));
    else if constexpr (E == 4) return (Vec<u8>)(last ? _mm256_unpackhi_epi32(x, y) : _mm256_unpacklo_epi32(x, y));
    else return (Vec<u8>)(last ? _mm256_unpackhi_epi64(x, y) : _mm256_unpacklo_epi64(x, y));
}

/// Turns 2 n rows of n pixels into n rows of 2 n. Pixels of three channels lie in slots for four meanwhile.
template <int P>
class Block {
    static constexpr bool three = P % 3 == 0;
    static constexpr int slot = three ? P / 3 * 4 : P;

public:
    static constexpr int n = 16 / slot;

    static void transpose(Rows<char> dst, Rows<const char> src)
    {
        Vec<u8> rows[n], next[n];
#pragma GCC unroll 16
        for (int i = 0; i < n; ++i) rows[i] = load(src(i), src(i + n));
#pragma GCC unroll 4
        for (int round = 1; round < n; round *= 2) {
#pragma GCC unroll 8
            for (int i = 0; i < n / 2; ++i) {
                next[2 * i] = inTurns<slot, false>(rows[i], rows[i + n / 2]);
                next[2 * i + 1] = inTurns<slot, true>(rows[i], rows[i + n / 2]);
            }
#pragma GCC unroll 16
            for (int i = 0; i < n; ++i) rows[i] = next[i];
        }
#pragma GCC unroll 16
        for (int i = 0; i < n; ++i) store(dst(i), rows[i]);
    }

private:
    struct Order {
        s8 bytes[16];
    };
    static constexpr Order spread = [] {
        Order order{};
        for (int i = 0; i < 16; ++i) order.bytes[i] = s8(i % slot < P ? i / slot * P + i % slot : -1);
        return order;
    }();
    static constexpr Order joined = [] {
        Order order{};
        for (int i = 0; i < 16; ++i) order.bytes[i] = s8(i < 12 ? i / P * slot + i % P : -1);
        return order;
    }();

    static Vec<u8> load(const char *a, const char *b)
    {
        if constexpr (!three) return halves((const u8 *)a, (const u8 *)b);
        const auto twelve = [](const char *p) {
            return _mm_insert_epi32(_mm_loadl_epi64((const __m128i *)p), get((const s32 *)(p + 8)), 2);
        };
        return shuffle((Vec<u8>)_mm256_set_m128i(twelve(b), twelve(a)), (Vec<u8>)twice(spread.bytes));
    }
    static void store(char *to, Vec<u8> row)
    {
        if constexpr (!three) return own::store((u8 *)to, row);
        const auto v = (__m256i)shuffle(row, (Vec<u8>)twice(joined.bytes)),
                   bytes = _mm256_permutevar8x32_epi32(v, _mm256_setr_epi32(0, 1, 2, 4, 5, 6, 7, 7));
        _mm_storeu_si128((__m128i *)to, _mm256_castsi256_si128(bytes));
        _mm_storel_epi64((__m128i *)(to + 16), _mm256_extracti128_si256(bytes, 1));
    }
};

template <int P>
void transposeTile(Area size, Rows<char> dst, Rows<const char> src)
{
    if constexpr (P < 12)
        if (constexpr int n = Block<P>::n; size.width >= n && size.height >= 2 * n) {
            for (ptrdiff_t x = 0; x < size.width; x += n) { // the last blocks overlap those before them
                x = std::min(x, size.width - n);
                for (ptrdiff_t y = 0; y < size.height; y += 2 * n) {
                    y = std::min(y, size.height - 2 * n);
                    Block<P>::transpose({dst(x) + y * P, dst.step}, {src(y) + x * P, src.step});
                }
            }
            return;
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
    char buffer[tile * tile * P];
    const Rows rows{(char *)image, step};
    const ptrdiff_t n = size.width;
    for (ptrdiff_t y = 0; y < n; y += tile)
        for (ptrdiff_t x = y; x < n; x += tile) {
            const Area here{std::min(tile, n - x), std::min(tile, n - y)}, there{here.height, here.width};
            const Rows<char> a{rows(y) + x * P, step}, b{rows(x) + y * P, step};
            const ptrdiff_t bytes = here.height * P;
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
    if (src == dst && (inPlace == WhateverTheSteps || srcStep == dstStep))
        return transposeInPlace<P>(dst, dstStep, size);
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    transpose<P>(size, {(char *)dst, dstStep}, {(const char *)src, srcStep});
    return StatusOk;
}

} // namespace

template <int P>
void transpose(Area size, Rows<char> dst, Rows<const char> src)
{
    constexpr ptrdiff_t tile = P < 12 ? 64 : 8, least = P < 12 ? 2 * Block<P>::n : 4;
    const auto each = [](ptrdiff_t length, auto f) { // the last tiles reach back where they would hold no whole block
        for (ptrdiff_t at = 0; at < length; at += tile) {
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
template void transpose<1>(Area, Rows<char>, Rows<const char>);
template void transpose<2>(Area, Rows<char>, Rows<const char>);
template void transpose<4>(Area, Rows<char>, Rows<const char>);

} // namespace own
