#include "axoi/features.h"
#include "core/export.h"
#include "filter/FixedMask.h"

namespace own {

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

/// The rows themselves.
template <int Radius>
struct Lines {
    static constexpr Reach reach{Radius, Radius, Radius, Radius};
    static constexpr int terms = 2 * Radius + 1;
    static void column(auto s, auto t)
    {
        for (int j = -Radius; j <= Radius; ++j) t(j + Radius, s(j));
    }
};

/// A bit of each of the codes, from the highest down to the first.
Vec<u8> codes(const u8 *const *neighbours, const u8 *centre, ptrdiff_t i)
{
    const auto middle = load(centre + i);
    Vec<u8> code{};
#pragma GCC unroll 8
    for (int bit = 7; bit >= 0; --bit) {
        const auto v = load(neighbours[bit] + i);
        code = code + code - (Vec<u8>)(max(v, middle) == v);
    }
    return code;
}
template <int Bits>
Vec<s32> codes(const float *const *neighbours, const float *centre, ptrdiff_t i)
{
    const auto middle = load(centre + i);
    Vec<s32> code{};
#pragma GCC unroll 16
    for (int bit = Bits - 1; bit >= 0; --bit) code = code + code - (Vec<s32>)(load(neighbours[bit] + i) >= middle);
    return code;
}

/// The codes of 32 pixels.
template <int Bits, class T, class Code>
void store32(Code *to, const T *const *neighbours, const T *centre, ptrdiff_t i)
{
    if constexpr (std::is_same_v<T, float>) {
        const auto part = [=](ptrdiff_t i) { return codes<Bits>(neighbours, centre, i); };
        for (int k = 0; k < 32; k += lanes<Code>) {
            if constexpr (sizeof(Code) == 1) store(to + k, joined<u8>(part, i + k));
            else store(to + k, joined<u16>(part, i + k));
        }
    } else if constexpr (Bits == 8) {
        store(to, codes(neighbours, centre, i));
    } else {
        const auto low = (__m256i)codes(neighbours, centre, i), high = (__m256i)codes(neighbours + 8, centre, i),
                   first = _mm256_unpacklo_epi8(low, high), second = _mm256_unpackhi_epi8(low, high);
        store(to, (Vec<u16>)_mm256_permute2x128_si256(first, second, 0x20));
        store(to + 16, (Vec<u16>)_mm256_permute2x128_si256(first, second, 0x31));
    }
}

template <const auto &ring, class T, class Code>
Status patterns(const T *src, s32 srcStep, Code *dst, s32 dstStep, ImageSize size, s32 mode, BorderMode border,
                const void *)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    constexpr int bits = std::size(ring), radius = -ring[bits - 1].x;
    static_assert(bits == 8 * sizeof(Code));
    const MaskSource source{src, srcStep, size, (border & BorderAllInMemory) | BorderReplicate, nullptr};
    inPieces<Lines<radius>, T, 1, T>(source, [=](Terms<T> rows, const T *, Place place) {
        const T *neighbours[bits];
        for (int bit = 0; bit < bits; ++bit) {
            const Neighbour n = ring[neighbourOf(bit, mode, bits)];
            neighbours[bit] = rows(radius + n.y) + n.x;
        }
        Code *const to = Rows{dst, dstStep}(place.y) + place.x;
        if (place.n < 32) {
            Code few[32];
            store32<bits>(few, neighbours, rows(radius), 0);
            std::memcpy(to, few, std::size_t(place.n) * sizeof(Code));
            return;
        }
        for (ptrdiff_t i = 0; i < place.n; i += 32) {
            i = std::min(i, place.n - 32);
            store32<bits>(to + i, neighbours, rows(radius), i);
        }
    });
    return StatusOk;
}

} // namespace

} // namespace own

using namespace own;

AXOI_EXPORT(axoiLBPImageMode3x3_32f8u_C1R, patterns<around3x3>)
AXOI_EXPORT(axoiLBPImageMode3x3_8u_C1R, patterns<around3x3>)
AXOI_EXPORT(axoiLBPImageMode5x5_32f16u_C1R, patterns<around5x5>)
AXOI_EXPORT(axoiLBPImageMode5x5_32f8u_C1R, patterns<diamond>)
AXOI_EXPORT(axoiLBPImageMode5x5_8u16u_C1R, patterns<around5x5>)
AXOI_EXPORT(axoiLBPImageMode5x5_8u_C1R, patterns<diamond>)
