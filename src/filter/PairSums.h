#pragma once

#include "filter/WindowSums.h"

/// Sums of whole numbers of 16 bits times taps of 16 bits, two rows at a time: a pixel and the one below it make a
/// pair.
namespace own {

/// Pairs the elements of two rows. Reads and writes whole groups of 16.
template <class T>
void pairUp(const T *upper, const T *lower, s32 *to, ptrdiff_t n)
{
    for (ptrdiff_t x = 0; x < n; x += 16) {
        const auto read = [=](const T *row) {
            if constexpr (sizeof(T) == 1) return _mm_loadu_si128((const __m128i *)(row + x));
            else return _mm256_permute4x64_epi64((__m256i)load(row + x), 0xD8);
        };
        const auto a = read(upper), b = read(lower);
        if constexpr (sizeof(T) == 1) {
            store(to + x, (Vec<s32>)_mm256_cvtepu8_epi16(_mm_unpacklo_epi8(a, b)));
            store(to + x + 8, (Vec<s32>)_mm256_cvtepu8_epi16(_mm_unpackhi_epi8(a, b)));
        } else {
            const auto pairs = interleaved<s32>(a, b);
            store(to + x, pairs.low), store(to + x + 8, pairs.high);
        }
    }
}

/// Two rows of sums, in whole vectors. They share the pairs: each column of `taps` has the pair of taps for the first
/// sum, then that for the second.
template <class Taps>
[[gnu::noinline]] void sumPairs(const s32 *const *pairs, ptrdiff_t pixel, const Taps &taps, s32 *to, s32 *below,
                                ptrdiff_t n)
{
    constexpr int period = Taps::period, V = period == 3 ? 6 : 4;
    for (ptrdiff_t x = 0; x < n; x += 8 * V) {
        Vec<s32> first[V]{}, second[V]{};
        ptrdiff_t tap = 0;
        for (int row = 0; row < taps.height; ++row) {
            const s32 *p = pairs[row] + x;
            for (int column = 0; column < taps.width; ++column, p += pixel, tap += 2)
                for (int k = 0; k < period; ++k) { // vectors that share their taps
                    const auto one = (Vec<s16>)held(taps(tap, k)), two = (Vec<s16>)held(taps(tap + 1, k));
                    for (int i = k; i < V; i += period) {
                        const auto both = (Vec<s16>)held(load(p + 8 * i));
                        first[i] += dotPairs(both, one), second[i] += dotPairs(both, two);
                    }
                }
        }
        for (int i = 0; i < V; ++i) store(to + x + 8 * i, first[i]), store(below + x + 8 * i, second[i]);
    }
}

} // namespace own
