#pragma once

#include "core/checks.h"
#include "core/convert.h"

namespace own {

constexpr u32 congruential(u32 x) { return 69069 * x + 1013904243; }

/// Random numbers of 32 bits: sums of a sequence that subtracts with a borrow and of a congruential one. Callers repeat
/// their experiments by the seed, so every bit counts.
class RandomNumbers {
public:
    explicit RandomNumbers(u32 seed) :
        oldest(congruential(congruential(seed))), middle(congruential(seed)), newest(seed)
    {
        u32 next = 1131199209, m = 1, a = 0;
        for (int i = 0; i < 8; ++i) next = congruential(next), line[i] = next, m *= 69069, a = congruential(a);
        multiplier = all(m), addend = all(a);
    }

    /// The next n, with room for 7 more behind them. `lags` gets the first sequence alone. Each of its numbers waits
    /// for the one before, so nothing else is done between them.
    void draw(s32 *numbers, ptrdiff_t n, u32 *lags = nullptr)
    {
        u32 a = oldest, b = middle, c = newest;
        s32 carry = borrow;
        for (ptrdiff_t i = 0; i < n; ++i) {
            const s32 difference = s32(b - a) + carry;
            carry = difference >> 31;
            a = b, b = c, c = u32(difference) + u32(carry & -18);
            numbers[i] = s32(c);
        }
        oldest = a, middle = b, newest = c, borrow = carry;
        if (lags) std::memcpy(lags, numbers, std::size_t(n) * 4);
        for (ptrdiff_t i = 0; i < n; i += 8) {
            store((u32 *)numbers + i, load((u32 *)numbers + i) + line);
            const Vec<u32> next = line * multiplier + addend;
            if (i + 8 <= n) {
                line = next;
            } else {
                u32 both[16];
                store(both, line), store(both + 8, next);
                line = load(both + (n - i));
            }
        }
    }

    /// The last lagged number, which callers get back as their next seed.
    u32 last() const { return newest; }

private:
    u32 oldest, middle, newest;
    s32 borrow = -1; // or 0
    Vec<u32> line{}, multiplier, addend;
};

/// What is added to elements of type T, before it is saturated.
template <class T>
using NoiseOf = std::conditional_t<std::is_floating_point_v<T>, float, s32>;

/// The checks of all functions that add noise. Those of three and four channels look at the width first.
template <Layout L>
Status checkNoise(const void *image, s32 step, ImageSize size, const u32 *seed)
{
    const bool widthFirst = L.stored > 1 && !L.hasAlpha();
    return firstOf(failIf(widthFirst && size.width < 1, StatusBadSize), notNull(image, seed), notEmpty(size),
                   positive(step));
}

/// Adds the numbers of source.fill(numbers, n) to one element after another, rows and pixels alike. Alpha takes none.
template <Layout L, class T, class Source>
void addNoise(Rows<T> image, ImageSize size, Source &source)
{
    constexpr ptrdiff_t most = 512 / L.stored;
    const auto add = [](const T *p, const NoiseOf<T> *noise) { return loadAs<NoiseOf<T>>(p) + load(noise); };
    for (ptrdiff_t y = 0; y < size.height; ++y)
        for (ptrdiff_t x = 0; x < size.width; x += most) {
            const ptrdiff_t n = std::min(most, size.width - x);
            NoiseOf<T> numbers[512 + 8], spread[512 + 8];
            source.fill(numbers, n * L.used);
            if (L.hasAlpha()) {
                const auto order = _mm256_setr_epi32(0, 1, 2, 2, 3, 4, 5, 5);
                for (ptrdiff_t i = 0; i < n; i += 2) {
                    const auto two = _mm256_permutevar8x32_epi32((__m256i)load(numbers + 3 * i), order);
                    store((s32 *)spread + 4 * i, (Vec<s32>)_mm256_blend_epi32(two, __m256i{}, 0x88));
                }
            }
            const Rows to{image(y) + x * L.stored, 0};
            const Rows<const NoiseOf<T>> noise{L.hasAlpha() ? spread : numbers, 0};
            constexpr Layout layout = L.hasAlpha() && Source::zeroForAlpha && std::is_floating_point_v<T> ? C4 : L;
            mapMixed<layout>({s32(n), 1}, add, to, Rows<const T>(to), noise);
        }
}

} // namespace own
