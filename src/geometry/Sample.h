#pragma once

#include <algorithm>
#include <cmath>

#include "core/convert.h"

/// Pixels from source positions, up to 64 at a time. An interpolation does it in two steps: `locate` finds the taps of
/// each position, and `blend` makes pixels of them.
namespace own {

constexpr int mostPlaces = 64;

/// Source positions of neighbours in a destination row.
template <class P>
struct PlacesIn {
    alignas(32) P x[mostPlaces], y[mostPlaces];
};
using Places = PlacesIn<double>;

/// Their first taps, as distances in bytes from the source's first pixel, and how far behind these they lie.
template <class F>
struct Taps {
    alignas(32) s64 at[mostPlaces];
    alignas(32) F x[mostPlaces], y[mostPlaces];
};

struct WarpSource {
    Rows<const char> rows;
    ImageSize size;
    const void *constant; // the pixels beyond the source; null: the nearest one of the source
};

/// What samplers may write behind the last pixel.
constexpr int spareBytes = 32;

inline Vec<double> floored(Vec<double> v) { return (Vec<double>)_mm256_floor_pd((__m256d)v); }
/// Within 0 and `most`; a NaN is 0.
inline Vec<double> clamped(Vec<double> v, double most) { return min(max(v, all(0.0)), all(most)); }
inline Vec<s64> bytesTo(Vec<double> column, Vec<double> row, ptrdiff_t pixel, ptrdiff_t step)
{
    const auto shift = all(0x1.8p52); // brings an integer into the low bits
    return (Vec<s64>)fma(row, all(double(step)), fma(column, all(double(pixel)), shift)) - (Vec<s64>)shift;
}

/// The nearest pixels, moved as bytes.
template <int pixel>
struct Nearest {
    WarpSource source;

    void operator()(const Places &places, bool, int count, char *out) const
    {
        alignas(32) s64 at[mostPlaces];
        const auto nearest = [](const double *p, s32 length) { return floored(clamped(load(p) + 0.5, length - 1.0)); };
        for (int k = 0; k < count; k += 4)
            store(at + k, bytesTo(nearest(places.x + k, source.size.width), nearest(places.y + k, source.size.height),
                                  pixel, source.rows.step));
        // Two at once: more would hide from the processor what it has to fetch next.
        const char *const first = source.rows.first;
#pragma GCC unroll 2
        for (int k = 0; k < count; ++k) std::memcpy(out + k * pixel, first + ptrdiff_t(at[k]), pixel);
    }
};

/// Exact at both ends.
template <class V>
V between(V a, V b, V weight)
{
    return fma(weight, b, fma(-weight, a, a));
}

/// Pixels of three or four channels from sums of which each has four.
template <int Channels, class T>
void packPixels(const float *blended, int count, T *out)
{
    const auto part = [=](ptrdiff_t i) { return rounded(load(blended + i)); };
    for (int i = 0; i < 4 * count; i += lanes<T>) {
        const auto v = joined<T>(part, i);
        if constexpr (Channels == 4) {
            store(out + i, v);
        } else {
            const auto order =
                sizeof(T) == 1
                    ? _mm256_broadcastsi128_si256(_mm_setr_epi8(0, 1, 2, 4, 5, 6, 8, 9, 10, 12, 13, 14, -1, -1, -1, -1))
                    : _mm256_broadcastsi128_si256(
                          _mm_setr_epi8(0, 1, 2, 3, 4, 5, 8, 9, 10, 11, 12, 13, -1, -1, -1, -1));
            T *const p = out + i / 4 * 3;
            storeHalves(p, p + 12 / sizeof(T), (Vec<T>)shuffle((Vec<u8>)v, (Vec<u8>)order));
        }
    }
}

/// The four taps of a row for eight pixels of one channel.
template <class T>
[[gnu::always_inline]] inline void fourTaps(const char *row, const s64 *at, Vec<float> (&taps)[4])
{
    const auto from = [=](int i) { return row + ptrdiff_t(at[i]); };
    if constexpr (sizeof(T) == 1) {
        const auto four = [=](int i) {
            __m128i v = _mm_cvtsi32_si128(get((const int *)from(i)));
            v = _mm_insert_epi32(v, get((const int *)from(i + 1)), 1);
            v = _mm_insert_epi32(v, get((const int *)from(i + 2)), 2);
            return _mm_insert_epi32(v, get((const int *)from(i + 3)), 3);
        };
        const auto v = (Vec<u32>)_mm256_set_m128i(four(4), four(0));
        for (int k = 0; k < 4; ++k) taps[k] = toFloat((Vec<s32>)(k == 3 ? v >> 24 : v >> 8 * k & 255));
    } else if constexpr (sizeof(T) == 2) {
        const auto word = [=](int i) { return get((const long long *)from(i)); };
        const auto a = (__m256)_mm256_set_epi64x(word(5), word(4), word(1), word(0)),
                   b = (__m256)_mm256_set_epi64x(word(7), word(6), word(3), word(2));
        const auto first = (Vec<s32>)_mm256_shuffle_ps(a, b, 0x88), second = (Vec<s32>)_mm256_shuffle_ps(a, b, 0xDD);
        const auto low = [](Vec<s32> v) { return std::is_signed_v<T> ? v << 16 >> 16 : v & 0xFFFF; };
        const auto high = [](Vec<s32> v) { return std::is_signed_v<T> ? v >> 16 : (Vec<s32>)((Vec<u32>)v >> 16); };
        taps[0] = toFloat(low(first)), taps[1] = toFloat(high(first));
        taps[2] = toFloat(low(second)), taps[3] = toFloat(high(second));
    } else {
        const auto two = [=](int i) { return (__m256)halves((const float *)from(i), (const float *)from(i + 4)); };
        const __m256 a = two(0), b = two(1), c = two(2), d = two(3), ab = _mm256_unpacklo_ps(a, b),
                     cd = _mm256_unpacklo_ps(c, d), abHigh = _mm256_unpackhi_ps(a, b),
                     cdHigh = _mm256_unpackhi_ps(c, d);
        taps[0] = (Vec<float>)_mm256_shuffle_ps(ab, cd, 0x44), taps[1] = (Vec<float>)_mm256_shuffle_ps(ab, cd, 0xEE);
        taps[2] = (Vec<float>)_mm256_shuffle_ps(abHigh, cdHigh, 0x44);
        taps[3] = (Vec<float>)_mm256_shuffle_ps(abHigh, cdHigh, 0xEE);
    }
}

/// Makes pixels of sums, which it may change; those of several channels have four for each pixel.
template <int Channels, class T, class F>
void storeSums(F *sums, int count, T *out)
{
    constexpr int width = Channels == 1 ? 1 : 4;
    if constexpr (std::is_integral_v<T>) {
        for (int i = 0; i < count * width; i += lanes<F>) store(sums + i, capped<T>(load(sums + i)));
        if constexpr (Channels > 1) {
            packPixels<Channels>(sums, count, out);
        } else {
            const auto part = [=](ptrdiff_t i) { return rounded(load(sums + i)); };
            for (int i = 0; i < count; i += lanes<T>) store(out + i, joined<T>(part, i));
        }
    } else if constexpr (Channels == 3) {
        for (int k = 0; k < count - 1; ++k) std::memcpy(out + 3 * k, sums + 4 * k, 4 * sizeof(T));
        std::memcpy(out + 3 * (count - 1), sums + 4 * (count - 1), 3 * sizeof(T));
    } else {
        std::memcpy(out, sums, std::size_t(count) * Channels * sizeof(T));
    }
}

template <class T, int Channels>
struct Linear {
    using F = std::conditional_t<std::is_same_v<T, double>, double, float>;
    static constexpr int pixel = Channels * sizeof(T);
    WarpSource source;

    void operator()(const Places &places, bool inner, int count, char *out) const
    {
        Taps<F> taps;
        if (inner || !source.constant) {
            locate(places, inner, count, taps);
            return blend(taps, source.rows, count, (T *)out);
        }
        alignas(32) char patch[2][2 * mostPlaces * pixel];
        for (int k = 0; k < count; ++k) {
            const double x = nearSource(places.x[k], source.size.width),
                         y = nearSource(places.y[k], source.size.height);
            const s32 column = s32(std::floor(x)), row = s32(std::floor(y));
            taps.at[k] = 2 * k * pixel;
            taps.x[k] = F(x - column), taps.y[k] = F(y - row);
            for (int tap = 0; tap < 4; ++tap)
                std::memcpy(patch[tap / 2] + (2 * k + tap % 2) * pixel, pixelAt(column + tap % 2, row + tap / 2),
                            pixel);
        }
        blend(taps, {patch[0], sizeof patch[0]}, count, (T *)out);
    }

    static void blend(const Taps<F> &taps, Rows<const char> rows, int count, T *out)
    {
        if constexpr (Channels == 1) blendOne(taps, rows, count, out);
        else blendPixels(taps, rows, count, out);
    }

private:
    /// Farther away nothing changes.
    static double nearSource(double at, s32 length) { return at > -2 ? std::min(at, length + 1.0) : -2; }
    const void *pixelAt(s32 x, s32 y) const
    {
        const bool inside = x >= 0 && y >= 0 && x < source.size.width && y < source.size.height;
        return inside ? source.rows(y) + ptrdiff_t{x} * pixel : source.constant;
    }

    /// For bytes, whose positions in the source are singles.
    void locateSingles(const Places &places, int count, Taps<F> &taps) const
    {
        const auto axis = [](const double *p, s32 length, F *fraction) {
            // Transforms at the limits of arithmetic lead anywhere, but never beyond an integer.
            const auto at = min(max(toFloat(load(p), load(p + 4)), all(0.0f)), all(0x1.fffffep30f));
            const auto whole = truncated(at), before = min(whole, all(length - 2));
            store(fraction, min(at - toFloat(whole) + toFloat(whole - before), all(1.0f)));
            return (__m256i)before;
        };
        const auto step = (__m256i)all(s64{source.rows.step});
        for (int k = 0; k < count; k += 8) {
            const auto x = axis(places.x + k, source.size.width, taps.x + k),
                       y = axis(places.y + k, source.size.height, taps.y + k);
            const auto bytes = [=](__m128i column, __m128i row) {
                return (Vec<s64>)_mm256_cvtepi32_epi64(column) +
                       (Vec<s64>)_mm256_mul_epi32(_mm256_cvtepi32_epi64(row), step);
            };
            const auto column = (__m256i)((Vec<s32>)x * pixel);
            store(taps.at + k, bytes(_mm256_castsi256_si128(column), _mm256_castsi256_si128(y)));
            store(taps.at + k + 4, bytes(_mm256_extracti128_si256(column, 1), _mm256_extracti128_si256(y, 1)));
        }
    }

    void locate(const Places &places, bool inner, int count, Taps<F> &taps) const
    {
        if constexpr (sizeof(T) == 1)
            if (inner) return locateSingles(places, count, taps);
        const auto axis = [&](const double *p, s32 length, F *fraction) {
            const auto at = clamped(load(p), length - 1.0);
            const auto before = min(floored(at), all(length - 2.0)), rest = at - before;
            if constexpr (std::is_same_v<F, double>) store(fraction, rest);
            else _mm_store_ps(fraction, _mm256_cvtpd_ps((__m256d)rest));
            return before;
        };
        for (int k = 0; k < count; k += 4) {
            const auto x = axis(places.x + k, source.size.width, taps.x + k),
                       y = axis(places.y + k, source.size.height, taps.y + k);
            store(taps.at + k, bytesTo(x, y, pixel, source.rows.step));
        }
    }

    struct Pair {
        T left, right;
    };
    struct Sides {
        Vec<F> left, right;
    };
    static Sides sides(const Pair *p)
    {
        if constexpr (sizeof(T) == 1) {
            const auto v = loadAs<s32>((const u16 *)p);
            return {toFloat(v & 255), toFloat(v >> 8)};
        } else if constexpr (sizeof(T) == 2) {
            const auto v = load((const s32 *)p);
            if constexpr (std::is_signed_v<T>) return {toFloat(v << 16 >> 16), toFloat(v >> 16)};
            else return {toFloat(v & 0xFFFF), toFloat((Vec<s32>)((Vec<u32>)v >> 16))};
        } else {
            constexpr int half = lanes<F> / 2;
            const auto v = (__m256d)load((const F *)p), w = (__m256d)load((const F *)(p + half));
            const auto a = _mm256_permute2f128_pd(v, w, 0x20), b = _mm256_permute2f128_pd(v, w, 0x31);
            if constexpr (sizeof(T) == 8) return {(Vec<F>)_mm256_unpacklo_pd(a, b), (Vec<F>)_mm256_unpackhi_pd(a, b)};
            else
                return {(Vec<F>)_mm256_shuffle_ps((__m256)a, (__m256)b, 0x88),
                        (Vec<F>)_mm256_shuffle_ps((__m256)a, (__m256)b, 0xDD)};
        }
    }

    /// One channel: the taps are put side by side first, for vectors of them.
    static void blendOne(const Taps<F> &taps, Rows<const char> rows, int count, T *out)
    {
        alignas(32) Pair upper[mostPlaces], lower[mostPlaces];
        const char *const above = rows.first, *const below = rows(1);
#pragma GCC unroll 2
        for (int k = 0; k < count; ++k) {
            std::memcpy(upper + k, above + ptrdiff_t(taps.at[k]), sizeof(Pair));
            std::memcpy(lower + k, below + ptrdiff_t(taps.at[k]), sizeof(Pair));
        }
        const auto part = [&](ptrdiff_t k) {
            const Sides a = sides(upper + k), b = sides(lower + k);
            const auto y = load(taps.y + k);
            const auto v = between(between(a.left, b.left, y), between(a.right, b.right, y), load(taps.x + k));
            if constexpr (std::is_integral_v<T>) return rounded(v);
            else return v;
        };
        for (int k = 0; k < count; k += lanes<T>) store(out + k, joined<T>(part, k));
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
            __m128i v; // two loads that overlap, within both pixels
            if constexpr (sizeof(T) == 1)
                v = _mm_shuffle_epi8(_mm_unpacklo_epi32(_mm_cvtsi32_si128(get((const int *)p)),
                                                        _mm_cvtsi32_si128(get((const int *)(p + 2)))),
                                     _mm_setr_epi8(0, 1, 2, -1, 5, 6, 7, -1, -1, -1, -1, -1, -1, -1, -1, -1));
            else
                v = _mm_shuffle_epi8(
                    _mm_unpacklo_epi64(_mm_loadl_epi64((const __m128i *)p), _mm_loadl_epi64((const __m128i *)(p + 4))),
                    _mm_setr_epi8(0, 1, 2, 3, 4, 5, -1, -1, 10, 11, 12, 13, 14, 15, -1, -1));
            if constexpr (sizeof(T) == 1) return toFloat((Vec<s32>)_mm256_cvtepu8_epi32(v));
            else if constexpr (std::is_signed_v<T>) return toFloat((Vec<s32>)_mm256_cvtepi16_epi32(v));
            else return toFloat((Vec<s32>)_mm256_cvtepu16_epi32(v));
        }
    }

    /// Several channels: a pixel fills four lanes.
    static void blendPixels(const Taps<F> &taps, Rows<const char> rows, int count, T *out)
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
