#include <iterator>

#include "axoi/features.h"
#include "core/checks.h"
#include "core/export.h"
#include "features/EdgedRows.h"

using namespace own;

namespace {

/// The pixels whose comparison with the one in their middle gives a code, clockwise.
struct Neighbour {
    s8 x, y;
};
constexpr Neighbour around3x3[] = {{-1, -1}, {0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}};
constexpr Neighbour diamond[] = {{-1, -1}, {0, -2}, {1, -1}, {2, 0}, {1, 1}, {0, 2}, {-1, 1}, {-2, 0}};
constexpr Neighbour around5x5[] = {{-2, -1}, {-1, -1}, {-1, -2}, {0, -2}, {1, -2}, {1, -1}, {2, -1}, {2, 0},
                                   {2, 1},   {1, 1},   {1, 2},   {0, 2},  {-1, 2}, {-1, 1}, {-2, 1}, {-2, 0}};

/// The neighbour that sets a bit.
constexpr int neighbourOf(int bit, s32 mode, int count)
{
    switch (mode & 3) {
    case LbpModeCounterClockwise:
        return (count - bit) % count;
    case LbpModeClockwise:
        return bit;
    case LbpModeClockwiseDescending:
        return count - 1 - bit;
    default:
        return (bit + count - 1) % count;
    }
}

/// Neighbours, numbered in one of the four ways.
template <const auto &ring, int mode>
struct LocalPattern {
    static constexpr int bits = std::size(ring), radius = -ring[bits - 1].x;

    /// Eight bits of the codes of a vector of pixels, in each byte of a pixel. The mean of a code and a comparison's 0
    /// or 255 is the code moved down by a bit, with the new one on top.
    template <int first, class W>
    [[gnu::always_inline]] static Vec<u8> eightBits(const W *const *rows, ptrdiff_t i)
    {
        const auto middle = load(rows[0] + i);
        Vec<u8> code{};
#pragma GCC unroll 8
        for (int bit = first; bit < first + 8; ++bit) {
            const Neighbour at = ring[neighbourOf(bit, mode, bits)];
            const auto v = held(load(rows[at.y] + at.x + i)); // for the other row, too
            if constexpr (std::is_same_v<W, float>) code = mean(code, (Vec<u8>)(v >= middle));
            else code = mean(code, (Vec<u8>)(middle > v));
        }
        return std::is_same_v<W, float> ? code : ~code;
    }
};

/// The codes of 32 pixels in each of two rows, which share most neighbours.
template <class P>
[[gnu::always_inline]] inline void store32(u8 *const *to, const s8 *const *rows, ptrdiff_t i)
{
    const Vec<u8> first = P::template eightBits<0>(rows, i), second = P::template eightBits<0>(rows + 1, i);
    store(to[0] + i, first), store(to[1] + i, second);
}
template <class P>
[[gnu::always_inline]] inline void store32(u16 *const *to, const s8 *const *rows, ptrdiff_t i)
{
    const Vec<u8> low[] = {P::template eightBits<0>(rows, i), P::template eightBits<0>(rows + 1, i)},
                  high[] = {P::template eightBits<8>(rows, i), P::template eightBits<8>(rows + 1, i)};
    for (int j = 0; j < 2; ++j) {
        const auto l = (__m256i)low[j], h = (__m256i)high[j];
        u16 *const p = to[j] + i;
        storeHalves(p, p + 16, (Vec<u16>)_mm256_unpacklo_epi8(l, h));
        storeHalves(p + 8, p + 24, (Vec<u16>)_mm256_unpackhi_epi8(l, h));
    }
}
template <class P, class Code>
[[gnu::always_inline]] inline void store32(Code *const *to, const float *const *rows, ptrdiff_t i)
{
    Vec<s32> codes[2][4];
#pragma GCC unroll 4
    for (int k = 0; k < 4; ++k)
#pragma GCC unroll 2
        for (int j = 0; j < 2; ++j) {
            codes[j][k] = (Vec<s32>)((Vec<u32>)P::template eightBits<0>(rows + j, i + 8 * k) >> 24);
            if constexpr (sizeof(Code) == 2)
                codes[j][k] |= (Vec<s32>)P::template eightBits<8>(rows + j, i + 8 * k) & 0xFF00;
        }
    for (int j = 0; j < 2; ++j)
        for (int k = 0; k < 32; k += lanes<Code>)
            store(to[j] + i + k, joined<Code>([&](ptrdiff_t at) { return codes[j][at / 8]; }, k));
}

template <class P, class T, class Code>
void makeCodes(const EdgedRows<T> &source, Rows<Code> dst)
{
    // Bytes become signed, in the same order, since only such are compared in one instruction.
    using W = std::conditional_t<std::is_same_v<T, u8>, s8, T>;
    const auto comparable = [](auto v) {
        if constexpr (std::is_same_v<T, u8>) return (Vec<s8>)(v ^ u8{128});
        else return v;
    };
    constexpr int radius = P::radius, count = 2 * radius + 2, pad = 32;
    constexpr ptrdiff_t most = 4096 / sizeof(T);
    const ptrdiff_t width = source.size.width, height = source.size.height;
    alignas(32) W ring[count][pad + most + pad];
    if (width < 32) // vectors go on beyond the columns
        for (auto &row : ring) std::fill_n(row, pad + 32 + pad, W{});
    Code spare[most];
    for (ptrdiff_t x = 0, n; x < width; x += n) {
        n = std::min(most, width - x);
        for (ptrdiff_t y = 0, copied = -radius; y < height; y += 2) {
            for (; copied < std::min(y + 2, height) + radius; ++copied)
                source.copy(x - radius, copied, n + 2 * radius, ring[(copied + radius) % count] + pad - radius,
                            comparable);
            const W *rows[count];
            for (int j = 0; j < count; ++j) // an odd height's last row stands in for the one below
                rows[j] = ring[std::min(y + j, copied + radius - 1) % count] + pad;
            Code *const to[] = {dst(y) + x, y + 1 < height ? dst(y + 1) + x : spare};
            if (n < 32) {
                Code few[2][32], *const all[] = {few[0], few[1]};
                store32<P>(all, rows + radius, 0);
                for (int j = 0; j < 2; ++j) std::memcpy(to[j], few[j], std::size_t(n) * sizeof(Code));
                continue;
            }
            for (ptrdiff_t i = 0; i < n; i += 32) {
                i = std::min(i, n - 32);
                store32<P>(to, rows + radius, i);
            }
        }
    }
}

template <const auto &ring, class T, class Code>
Status patterns(const T *src, s32 srcStep, Code *dst, s32 dstStep, ImageSize size, s32 mode, BorderMode border,
                const void *)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    static_assert(std::size(ring) == 8 * sizeof(Code));
    constexpr decltype(&makeCodes<LocalPattern<ring, 0>, T, Code>) ofMode[] = {
        makeCodes<LocalPattern<ring, 0>>, makeCodes<LocalPattern<ring, 1>>, makeCodes<LocalPattern<ring, 2>>,
        makeCodes<LocalPattern<ring, 3>>};
    ofMode[mode & 3]({{src, srcStep}, size, border}, {dst, dstStep});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiLBPImageMode3x3_32f8u_C1R, patterns<around3x3>)
AXOI_EXPORT(axoiLBPImageMode3x3_8u_C1R, patterns<around3x3>)
AXOI_EXPORT(axoiLBPImageMode5x5_32f16u_C1R, patterns<around5x5>)
AXOI_EXPORT(axoiLBPImageMode5x5_32f8u_C1R, patterns<diamond>)
AXOI_EXPORT(axoiLBPImageMode5x5_8u16u_C1R, patterns<around5x5>)
AXOI_EXPORT(axoiLBPImageMode5x5_8u_C1R, patterns<diamond>)
