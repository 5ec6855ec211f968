#pragma once

#include "geometry/Sample.h"

namespace own {

/// Exact at both ends.
template <class V>
V between(V a, V b, V weight)
{
    return fma(weight, b, fma(-weight, a, a));
}

/// Pixels from the two by two around a position.
template <class T, int Channels>
struct Linear {
    using F = std::conditional_t<std::is_same_v<T, double>, double, float>;
    static constexpr int pixel = Channels * sizeof(T);
    static constexpr InterpolationKind interpolation = InterpolationLinear;
    static constexpr bool blendsBorder = true;
    WarpSource source;

    void operator()(const Places &places, TapsIn where, int count, char *out) const
    {
        FirstTaps<F> taps;
        if (where == TapsIn::Middle) {
            locate<true>(places, where, count, taps);
            if (Channels > 1) // blending keeps the processor too busy to look far ahead
                for (ptrdiff_t k = 0; k < count; k += 2) __builtin_prefetch(source.rows(1) + ptrdiff_t(taps.at[k]));
            return blend<true>(taps, source.rows, count, (T *)out);
        }
        if (where == TapsIn::Source || !source.constant) {
            locate<false>(places, where, count, taps);
            return blend<false>(taps, source.rows, count, (T *)out);
        }
        alignas(32) char patch[2][2 * mostPlaces * pixel];
        for (int k = 0; k < count; ++k) {
            const double x = nearSource(places.x[k], source.size.width),
                         y = nearSource(places.y[k], source.size.height);
            const s32 column = s32(std::floor(x)), row = s32(std::floor(y));
            taps.at[k] = 2 * k * pixel;
            taps.x[k] = F(x - column), taps.y[k] = F(y - row);
            copyTaps<2, pixel>(source.rows, {0, 0, source.size.width - 1, source.size.height - 1}, source.constant,
                               column, row, patch[0] + taps.at[k], sizeof patch[0]);
        }
        for (int k = count; k < wholeVectors(count); ++k) taps.at[k] = 0, taps.x[k] = taps.y[k] = 0;
        blend<false>(taps, {patch[0], sizeof patch[0]}, count, (T *)out);
    }

private:
    /// `goesOn` tells that in the source another pixel lies behind all taps.
    template <bool goesOn>
    static void blend(const FirstTaps<F> &taps, Rows<const char> rows, int count, T *out)
    {
        if constexpr (sizeof(T) == 1) blendBytes<goesOn>(taps, rows, count, out);
        else if constexpr (Channels == 1) blendOne(taps, rows, count, out);
        else blendPixels(taps, rows, count, out);
    }

    /// Farther away nothing changes.
    static double nearSource(double at, s32 length) { return at > -2 ? std::min(at, length + 1.0) : -2; }

    /// For bytes, whose positions in the source are singles.
    template <bool inMiddle>
    void locateSingles(const Places &places, int count, FirstTaps<F> &taps) const
    {
        const auto axis = [](const double *p, s32 length, F *fraction) {
            const auto place = toFloat(load(p), load(p + 4));
            if constexpr (inMiddle) {
                const auto whole = truncated(place);
                store(fraction, place - toFloat(whole));
                return whole;
            }
            // Transforms at the limits of arithmetic lead anywhere, but never beyond an integer.
            const auto at = min(max(place, all(0.0f)), all(0x1.fffffep30f));
            const auto whole = truncated(at), before = min(whole, all(length - 2));
            store(fraction, min(at - toFloat(whole) + toFloat(whole - before), all(1.0f)));
            return before;
        };
        for (int k = 0; k < wholeVectors(count); k += 8) {
            const auto x = axis(places.x + k, source.size.width, taps.x + k),
                       y = axis(places.y + k, source.size.height, taps.y + k);
            storeDistances(taps.at + k, x, y, pixel, source.rows.step);
        }
    }

    template <bool inMiddle>
    void locate(const Places &places, TapsIn where, int count, FirstTaps<F> &taps) const
    {
        if constexpr (sizeof(T) == 1)
            if (where != TapsIn::Border) return locateSingles<inMiddle>(places, count, taps);
        const auto axis = [&](const double *p, s32 length, F *fraction) {
            const auto at = inMiddle ? load(p) : clamped(load(p), length - 1.0), whole = floored(at);
            const auto before = inMiddle ? whole : min(whole, all(length - 2.0)), rest = at - before;
            storeAs(fraction, rest);
            return before;
        };
        for (int k = 0; k < wholeVectors(count); k += 4) {
            const auto x = axis(places.x + k, source.size.width, taps.x + k),
                       y = axis(places.y + k, source.size.height, taps.y + k);
            store(taps.at + k, bytesTo(x, y, pixel, source.rows.step));
        }
    }

    /// From the four taps of an element in each lane: the upper ones from left to right, then the lower ones.
    static Vec<s32> blendLanes(Vec<u8> taps, Vec<float> x, Vec<float> y)
    {
        const auto two = [](s16 a, s16 b) { return (Vec<s16>)all(s32(u16(a) | u32(u16(b)) << 16)); };
        const auto right = dotPairs(taps, (Vec<s8>)all(s16(0x01FF))); // less the left ones
        const auto left = (Vec<s16>)((Vec<u16>)taps & u16{255});
        const auto upper = toFloat((Vec<s32>)taps & 255), down = toFloat(dotPairs(left, two(-1, 1))),
                   across = toFloat(dotPairs(right, two(1, 0))), both = toFloat(dotPairs(right, two(-1, 1)));
        return rounded(fma(x, fma(y, both, across), fma(y, down, upper)));
    }

    /// Of two pixels of several channels, each in a half.
    template <bool goesOn>
    [[gnu::always_inline]] static Vec<s32> blendTwo(const FirstTaps<F> &taps, const char *above, const char *below,
                                                    ptrdiff_t k)
    {
        const auto order = _mm256_broadcastsi128_si256(
            Channels == 4 ? _mm_setr_epi8(0, 4, 8, 12, 1, 5, 9, 13, 2, 6, 10, 14, 3, 7, 11, 15)
            : goesOn      ? _mm_setr_epi8(0, 3, 8, 11, 1, 4, 9, 12, 2, 5, 10, 13, -1, -1, -1, -1)
                          : _mm_setr_epi8(0, 5, 8, 13, 1, 6, 9, 14, 2, 7, 10, 15, -1, -1, -1, -1));
        // Of each pixel eight bytes of both rows, or twice four, which overlap.
        constexpr int pieces = Channels == 4 || goesOn ? 2 : 4;
        const auto from = [&](int i) __attribute__((always_inline))
        {
            const auto row = i % pieces < pieces / 2 ? above : below;
            return row + ptrdiff_t(taps.at[k + i / pieces]) + (pieces == 4 ? i % 2 * 2 : 0);
        };
        const auto v = gathered<std::conditional_t<pieces == 2, s64, s32>>(from);
        const auto each = [](const float *p) {
            return (Vec<float>)_mm256_set_m128(_mm_broadcast_ss(p + 1), _mm_broadcast_ss(p));
        };
        return blendLanes(shuffle((Vec<u8>)v, (Vec<u8>)order), each(taps.x + k), each(taps.y + k));
    }

    template <bool goesOn>
    static void blendBytes(const FirstTaps<F> &taps, Rows<const char> rows, int count, T *out)
    {
        const char *const above = rows.first, *const below = rows(1);
        if constexpr (Channels == 1) {
            const auto part = [&](ptrdiff_t k) __attribute__((always_inline))
            {
                const auto v = squareTaps(above, below, taps.at + k);
                return blendLanes(v, load(taps.x + k), load(taps.y + k));
            };
            for (ptrdiff_t k = 0; k < count; k += 32) store(out + k, joined<u8>(part, k));
        } else {
            const auto two = [&](ptrdiff_t k) __attribute__((always_inline))
            {
                return blendTwo<goesOn>(taps, above, below, k);
            };
            for (ptrdiff_t k = 0; k < count; k += 8) {
                const auto v = join<u8>(two(k), two(k + 2), two(k + 4), two(k + 6));
                if constexpr (Channels == 4) store(out + 4 * k, v);
                else storeThrees(out + 3 * k, v);
            }
        }
    }

    static void blendOne(const FirstTaps<F> &taps, Rows<const char> rows, int count, T *out)
    {
        const auto part = [&](ptrdiff_t k) __attribute__((always_inline))
        {
            Vec<F> upper[2], lower[2];
            twoTaps<T>(rows.first, taps.at + k, upper), twoTaps<T>(rows(1), taps.at + k, lower);
            const auto y = load(taps.y + k);
            const auto v = between(between(upper[0], lower[0], y), between(upper[1], lower[1], y), load(taps.x + k));
            if constexpr (std::is_integral_v<T>) return rounded(v);
            else return v;
        };
        for (ptrdiff_t k = 0; k < count; k += lanes<T>) store(out + k, joined<T>(part, k));
    }

    /// Two neighbours of several channels, each in a half of the vector.
    static Vec<float> neighbours(const char *p)
    {
        if constexpr (std::is_same_v<T, float>) {
            if constexpr (Channels == 4) return load((const float *)p);
            else
                return (Vec<float>)_mm256_permutevar_ps((__m256)halves((const float *)p, (const float *)p + 2),
                                                        _mm256_setr_epi32(0, 1, 2, 3, 1, 2, 3, 3));
        } else {
            if constexpr (Channels == 4) return loadAs<float>((const T *)p);
            // Two loads that overlap, within both pixels.
            const auto v = _mm_shuffle_epi8(_mm_set_epi64x(get((const s64 *)(p + 4)), get((const s64 *)p)),
                                            _mm_setr_epi8(0, 1, 2, 3, 4, 5, -1, -1, 10, 11, 12, 13, 14, 15, -1, -1));
            if constexpr (std::is_signed_v<T>) return toFloat((Vec<s32>)_mm256_cvtepi16_epi32(v));
            else return toFloat((Vec<s32>)_mm256_cvtepu16_epi32(v));
        }
    }

    /// Several channels: a pixel fills four lanes.
    static void blendPixels(const FirstTaps<F> &taps, Rows<const char> rows, int count, T *out)
    {
        const char *const above = rows.first, *const below = rows(1);
        if constexpr (std::is_same_v<T, double>) {
            const auto right = [](const char *p) {
                if constexpr (Channels == 4) return load((const double *)p + 4);
                else return (Vec<double>)_mm256_permute4x64_pd((__m256d)load((const double *)p + 2), 0xF9);
            };
            for (int k = 0; k < count; ++k) {
                const char *const a = above + ptrdiff_t(taps.at[k]), *const b = below + ptrdiff_t(taps.at[k]);
                const auto y = all(taps.y[k]);
                store(out + k * Channels, between(between(load((const double *)a), load((const double *)b), y),
                                                  between(right(a), right(b), y), all(taps.x[k])));
            }
        } else {
            constexpr bool direct = std::is_same_v<T, float>;
            alignas(32) float blended[direct ? 1 : mostPlaces * 4];
            for (int k = 0; k < count; ++k) {
                const char *const a = above + ptrdiff_t(taps.at[k]), *const b = below + ptrdiff_t(taps.at[k]);
                const auto v = (__m256)between(neighbours(a), neighbours(b), all(taps.y[k]));
                const __m128 left = _mm256_castps256_ps128(v), right = _mm256_extractf128_ps(v, 1),
                             x = _mm_broadcast_ss(taps.x + k);
                float *const p = direct ? (float *)out + k * Channels : blended + 4 * k;
                _mm_storeu_ps(p, _mm_fmadd_ps(x, right, _mm_fnmadd_ps(x, left, left)));
            }
            if constexpr (!direct) packPixels<Channels>(blended, count, out);
        }
    }
};

} // namespace own
