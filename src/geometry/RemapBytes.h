#pragma once

#include "geometry/RemapSums.h"

/// Remapping of bytes in fixed point.
namespace own {

/// Products of 16 bits, with weights of 14 bits of fraction. The taps lie in pairs.
template <int Channels>
struct ByteSums {
    using Words = Vec<s32>;
    static constexpr int parts = Channels == 1 ? 1 : 4;

    /// Four neighbours of a row, or two of a row and two of the next.
    static Vec<u8> fourOf(const char *row, const s64 *at, int part)
    {
        const auto from = [=](int k) { return row + ptrdiff_t(at[k]); };
        if constexpr (Channels == 1) {
            return (Vec<u8>)gathered<s32>(from);
        } else {
            return (Vec<u8>)_mm256_set_m128i(loadBytes<4 * Channels>(from(part + 4)),
                                             loadBytes<4 * Channels>(from(part)));
        }
    }
    static Vec<u8> twoAndTwo(const char *row, ptrdiff_t step, const s64 *at, int part)
    {
        if constexpr (Channels == 1) return squareTaps(row, row + step, at);
        const auto both = [=](int k) {
            const char *const p = row + ptrdiff_t(at[k]), *const q = p + step;
            if constexpr (Channels == 4) return _mm_unpacklo_epi64(loadBytes<8>(p), loadBytes<8>(q));
            const __m128i v = _mm_insert_epi16(loadBytes<6>(p), get((const s16 *)q), 3);
            return _mm_insert_epi32(v, get((const int *)(q + 2)), 2);
        };
        return (Vec<u8>)_mm256_set_m128i(both(part + 4), both(part));
    }
    /// The products of a pair, for each channel.
    static Words pairSum(Vec<u8> taps, int pair, Words weights)
    {
        static constexpr auto orders = [] {
            std::array<std::array<s8, 32>, 2> orders{};
            for (int pair = 0; pair < 2; ++pair)
                for (int i = 0; i < 32; ++i) {
                    const int lane = i % 16 / 4, tap = 2 * pair + i % 4 / 2;
                    const bool taken = i % 2 == 0 && (Channels == 1 || lane < Channels);
                    orders[pair][i] = s8(!taken ? -1 : Channels == 1 ? 4 * lane + tap : tap * Channels + lane);
                }
            return orders;
        }();
        return dotPairs((Vec<s16>)shuffle(taps, (Vec<u8>)load(orders[pair].data())), (Vec<s16>)weights);
    }
    static Words joinPair(Words first, Words second) { return (first & 0xFFFF) | second << 16; }

    static Words spread(Words v, int part)
    {
        if constexpr (Channels == 1) return v;
        else return (Words)_mm256_permutevar_ps((__m256)v, _mm256_set1_epi32(part));
    }
    static void pack(const Words *v, char *out)
    {
        if constexpr (Channels == 1) {
            const auto bytes = (__m256i)join<u8>(*v, *v, *v, *v);
            _mm_storel_epi64((__m128i *)out, _mm256_castsi256_si128(bytes));
        } else {
            const auto bytes = narrow<u8>(narrow<s16>(v[0], v[1]), narrow<s16>(v[2], v[3]));
            if constexpr (Channels == 3) storeThrees((u8 *)out, bytes);
            else store((u8 *)out, bytes);
        }
    }
};

/// Nearly truncated, or for straight warps with halves up.
template <int Channels, LastCell last, class P>
void sampleFixedLinear(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    using Fixed = ByteSums<Channels>;
    constexpr s32 half = std::is_same_v<P, double> ? 1 << 19 : 33;
    FirstTaps<float> taps;
    locate<Channels>(source, places, count, {0, 1}, last, taps);
    for (int k = 0; k < count; k += 8) {
        const auto pairs = [](const float *rest) {
            const auto w = rounded(load(rest) * 16384.0f);
            return 16384 + (w << 16) - w;
        };
        const auto wx = pairs(taps.x + k), wy = pairs(taps.y + k);
        Vec<s32> v[Fixed::parts];
        for (int part = 0; part < Fixed::parts; ++part) {
            const auto four = Fixed::twoAndTwo(source.rows.first, source.rows.step, taps.at + k, part);
            const auto x = Fixed::spread(wx, part);
            const auto rows = Fixed::joinPair(Fixed::pairSum(four, 0, x) >> 8, Fixed::pairSum(four, 1, x) >> 8);
            v[part] = (dotPairs((Vec<s16>)rows, (Vec<s16>)Fixed::spread(wy, part)) + half) >> 20;
        }
        Fixed::pack(v, out + k * Channels);
    }
}

/// The weights of the cubic through four pixels, to the nearest 2^-14, for a distance from the first in steps of 2^-9.
struct FixedWeights {
    explicit FixedWeights(Vec<s32> steps)
    {
        const auto back = 1536 - steps;
        first = (outer(steps) & 0xFFFF) | inner(steps) << 16;
        second = (inner(back) & 0xFFFF) | outer(back) << 16;
    }
    Vec<s32> first, second; // in pairs

private:
    static Vec<s32> outer(Vec<s32> k)
    {
        const auto product = (512 - k) * (k - 1024) * (k - 1536);
        // A third of it, as a quotient of positive numbers.
        const auto positive = ((product + 3 * (1 << 13)) >> 14) + 3 * 2048;
        return (Vec<s32>)((Vec<u32>)(positive * 43691) >> 17) - 2048;
    }
    static Vec<s32> inner(Vec<s32> k) { return (k * (k - 1024) * (k - 1536) + (1 << 13)) >> 14; }
};

template <int Channels>
void sampleFixedCubic(const RemapSource &source, const PlacesIn<float> &places, int count, char *out)
{
    using Fixed = ByteSums<Channels>;
    FirstTaps<float> taps;
    locate<Channels>(source, places, count, {1, 2}, LastCell::Image, taps);
    for (int k = 0; k < count; k += 8) {
        const auto weights = [](const float *rest) {
            return FixedWeights(max(min(rounded(load(rest) * 512.0f), all(1536)), all(0)));
        };
        const FixedWeights wx = weights(taps.x + k), wy = weights(taps.y + k);
        Vec<s32> v[Fixed::parts];
        for (int part = 0; part < Fixed::parts; ++part) {
            const auto x0 = Fixed::spread(wx.first, part), x1 = Fixed::spread(wx.second, part);
            const auto row = [&](int r) {
                const auto four = Fixed::fourOf(source.rows(r), taps.at + k, part);
                return (Fixed::pairSum(four, 0, x0) + Fixed::pairSum(four, 1, x1)) >> 8;
            };
            const auto upper = (Vec<s16>)Fixed::joinPair(row(0), row(1)),
                       lower = (Vec<s16>)Fixed::joinPair(row(2), row(3));
            v[part] = (dotPairs(upper, (Vec<s16>)Fixed::spread(wy.first, part)) +
                       dotPairs(lower, (Vec<s16>)Fixed::spread(wy.second, part)) + (1 << 19)) >>
                      20;
        }
        Fixed::pack(v, out + k * Channels);
    }
}

} // namespace own
