#pragma once

#include <algorithm>
#include <cmath>

#include "core/convert.h"

/// Pixels from source positions, up to 64 at a time. An interpolation does it in two steps: `locate` finds the taps of
/// each position, and `blend` makes pixels of them.
///
/// Samplers of warps fill whole vectors, and so take more positions than they are asked for: `wholeVectors`. They tell
/// whether the border blends with the source (`blendsBorder`).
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
struct FirstTaps {
    alignas(32) s64 at[mostPlaces];
    alignas(32) F x[mostPlaces], y[mostPlaces];
};

/// Where the taps of a run's pixels lie.
enum class TapsIn {
    Border, // some beyond the source
    Source,
    Middle // where another pixel lies on each side of them
};

struct WarpSource {
    Rows<const char> rows;
    ImageSize size;
    const void *constant; // the pixels beyond the source; null: the nearest one of the source
};

/// What samplers may write behind the last pixel.
constexpr int spareBytes = 32;

/// How many positions there are for `count` pixels.
constexpr int wholeVectors(int count) { return (count + 31) & ~31; }

inline Vec<double> floored(Vec<double> v) { return (Vec<double>)_mm256_floor_pd((__m256d)v); }
/// Within 0 and `most`; a NaN is 0.
inline Vec<double> clamped(Vec<double> v, double most) { return min(max(v, all(0.0)), all(most)); }
inline Vec<s64> bytesTo(Vec<double> column, Vec<double> row, ptrdiff_t pixel, ptrdiff_t step)
{
    const auto shift = all(0x1.8p52); // brings an integer into the low bits
    return (Vec<s64>)fma(row, all(double(step)), fma(column, all(double(pixel)), shift)) - (Vec<s64>)shift;
}

/// The distances in bytes of eight pixels from the first one.
inline void storeDistances(s64 *at, Vec<s32> column, Vec<s32> row, ptrdiff_t pixel, ptrdiff_t step)
{
    const auto c = (__m256i)column, r = (__m256i)row, bytes = _mm256_set1_epi64x(pixel),
               rows = _mm256_set1_epi64x(step);
    const auto distance = [=](__m128i c, __m128i r) {
        return (Vec<s64>)_mm256_mul_epi32(_mm256_cvtepi32_epi64(c), bytes) +
               (Vec<s64>)_mm256_mul_epi32(_mm256_cvtepi32_epi64(r), rows);
    };
    store(at, distance(_mm256_castsi256_si128(c), _mm256_castsi256_si128(r)));
    store(at + 4, distance(_mm256_extracti128_si256(c, 1), _mm256_extracti128_si256(r, 1)));
}

/// A vector of what lies at from(0), from(1) and so on. Put together in registers it takes less time than piece by
/// piece in memory, and whole vectors are what stores beyond the caches are fastest with.
template <class T, class From>
[[gnu::always_inline]] inline Vec<T> gathered(From from)
{
    const auto half = [=](int i) __attribute__((always_inline))
    {
        const auto at = [=](int k) __attribute__((always_inline)) { return get((const T *)from(i + k)); };
        if constexpr (sizeof(T) == 8) return _mm_set_epi64x(at(1), at(0));
        else if constexpr (sizeof(T) == 4) return _mm_setr_epi32(at(0), at(1), at(2), at(3));
        else if constexpr (sizeof(T) == 2)
            return _mm_setr_epi16(at(0), at(1), at(2), at(3), at(4), at(5), at(6), at(7));
        else
            return _mm_setr_epi8(at(0), at(1), at(2), at(3), at(4), at(5), at(6), at(7), at(8), at(9), at(10), at(11),
                                 at(12), at(13), at(14), at(15));
    };
    return (Vec<T>)_mm256_set_m128i(half(lanes<T> / 2), half(0));
}

/// Pixels of three channels from those of four. Writes four more bytes.
template <class T>
void storeThrees(T *out, Vec<T> v)
{
    const auto order = sizeof(T) == 1 ? _mm_setr_epi8(0, 1, 2, 4, 5, 6, 8, 9, 10, 12, 13, 14, -1, -1, -1, -1)
                                      : _mm_setr_epi8(0, 1, 2, 3, 4, 5, 8, 9, 10, 11, 12, 13, -1, -1, -1, -1);
    storeHalves(out, out + 12 / sizeof(T), (Vec<T>)shuffle((Vec<u8>)v, (Vec<u8>)_mm256_broadcastsi128_si256(order)));
}

/// The upper 16 bits of each lane.
template <class T>
Vec<s32> upperWords(Vec<s32> v)
{
    return std::is_signed_v<T> ? v >> 16 : (Vec<s32>)((Vec<u32>)v >> 16);
}

/// Moves pixels from these distances. `goesOn` tells that in the source another one lies behind each.
template <int pixel, bool goesOn>
void movePixels(const char *first, const s64 *at, int count, char *out)
{
    const auto from = [=](ptrdiff_t k) { return first + ptrdiff_t(at[k]); };
    const auto move = [=](auto element) {
        using E = decltype(element);
#pragma GCC unroll 8 // for whole blocks, or bytes wait for memory
        for (ptrdiff_t k = 0; k < count; k += lanes<E>)
            store((E *)out + k, gathered<E>([=](int i) { return from(k + i); }));
    };
    if constexpr (pixel == 1) {
        move(s8());
    } else if constexpr (pixel == 2) {
        move(s16());
    } else if constexpr (pixel == 4) {
        move(s32());
    } else if constexpr (pixel == 3 && goesOn) {
        for (ptrdiff_t k = 0; k < count; k += 8)
            storeThrees((u8 *)out + 3 * k, (Vec<u8>)gathered<s32>([=](int i) { return from(k + i); }));
    } else {
        // Two at once: more would hide from the processor what it has to fetch next.
        constexpr int moved = goesOn && pixel % 3 == 0 ? pixel / 3 * 4 : pixel;
#pragma GCC unroll 2
        for (ptrdiff_t k = 0; k < count; ++k) std::memcpy(out + k * pixel, from(k), moved);
    }
}

/// The nearest pixels, moved as bytes.
template <int pixel>
struct Nearest {
    static constexpr bool blendsBorder = false;
    WarpSource source;

    void operator()(const Places &places, TapsIn taps, int count, char *out) const
    {
        if (taps == TapsIn::Middle) move<true>(places, count, out);
        else move<false>(places, count, out);
    }

private:
    template <bool inMiddle>
    void move(const Places &places, int count, char *out) const
    {
        alignas(32) s64 at[mostPlaces];
        const auto nearest = [](const double *p, s32 length) {
            const auto v = load(p) + 0.5;
            return floored(inMiddle ? v : clamped(v, length - 1.0));
        };
        for (int k = 0; k < wholeVectors(count); k += 4)
            store(at + k, bytesTo(nearest(places.x + k, source.size.width), nearest(places.y + k, source.size.height),
                                  pixel, source.rows.step));
        movePixels<pixel, inMiddle>(source.rows.first, at, count, out);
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
        if constexpr (Channels == 4) store(out + i, v);
        else storeThrees(out + i / 4 * 3, v);
    }
}

/// Two neighbours in a row for eight pixels of one channel, or for four in doubles.
template <class T, class F>
[[gnu::always_inline]] inline void twoTaps(const char *row, const s64 *at, F *taps)
{
    const auto from = [=](int i) __attribute__((always_inline)) { return row + ptrdiff_t(at[i]); };
    if constexpr (sizeof(T) == 1) {
        const auto pair = [=](int i) __attribute__((always_inline)) { return get((const s16 *)from(i)); };
        const auto v = (Vec<s32>)_mm256_cvtepu16_epi32(
            _mm_setr_epi16(pair(0), pair(1), pair(2), pair(3), pair(4), pair(5), pair(6), pair(7)));
        taps[0] = toFloat(v & 255), taps[1] = toFloat(v >> 8);
    } else if constexpr (sizeof(T) == 2) {
        const auto v = gathered<s32>(from);
        taps[0] = toFloat(upperWords<T>(v << 16)), taps[1] = toFloat(upperWords<T>(v));
    } else if constexpr (sizeof(T) == 4) {
        // Pixels 0, 1, 4 and 5, then the others: the shuffle puts them in order.
        const auto a = (__m256)gathered<s64>([=](int i) { return from(i + i / 2 * 2); }),
                   b = (__m256)gathered<s64>([=](int i) { return from(i + i / 2 * 2 + 2); });
        taps[0] = (F)_mm256_shuffle_ps(a, b, 0x88), taps[1] = (F)_mm256_shuffle_ps(a, b, 0xDD);
    } else {
        const auto two = [=](int i) { return (__m256d)halves((const T *)from(i), (const T *)from(i + 2)); };
        const auto a = two(0), b = two(1);
        taps[0] = (F)_mm256_unpacklo_pd(a, b), taps[1] = (F)_mm256_unpackhi_pd(a, b);
    }
}

/// The same in two rows of bytes: a lane has those of the upper row, then those of the lower one.
[[gnu::always_inline]] inline Vec<u8> squareTaps(const char *upper, const char *lower, const s64 *at)
{
    return (Vec<u8>)gathered<s16>([=](int i) { return (i % 2 ? lower : upper) + ptrdiff_t(at[i / 2]); });
}

/// Four neighbours in a row for eight pixels of one channel.
template <class T>
[[gnu::always_inline]] inline void fourTaps(const char *row, const s64 *at, Vec<float> *taps)
{
    const auto from = [=](int i) __attribute__((always_inline)) { return row + ptrdiff_t(at[i]); };
    if constexpr (sizeof(T) == 1) {
        const auto v = (Vec<u32>)gathered<s32>(from);
        for (int k = 0; k < 4; ++k) taps[k] = toFloat((Vec<s32>)(k == 3 ? v >> 24 : v >> 8 * k & 255));
    } else if constexpr (sizeof(T) == 2) {
        const auto a = (__m256)gathered<s64>([=](int i) { return from(i + i / 2 * 2); }),
                   b = (__m256)gathered<s64>([=](int i) { return from(i + i / 2 * 2 + 2); });
        const auto first = (Vec<s32>)_mm256_shuffle_ps(a, b, 0x88), second = (Vec<s32>)_mm256_shuffle_ps(a, b, 0xDD);
        taps[0] = toFloat(upperWords<T>(first << 16)), taps[1] = toFloat(upperWords<T>(first));
        taps[2] = toFloat(upperWords<T>(second << 16)), taps[3] = toFloat(upperWords<T>(second));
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
            for (int tap = 0; tap < 4; ++tap)
                std::memcpy(patch[tap / 2] + (2 * k + tap % 2) * pixel, pixelAt(column + tap % 2, row + tap / 2),
                            pixel);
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
    const void *pixelAt(s32 x, s32 y) const
    {
        const bool inside = x >= 0 && y >= 0 && x < source.size.width && y < source.size.height;
        return inside ? source.rows(y) + ptrdiff_t{x} * pixel : source.constant;
    }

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
            if constexpr (std::is_same_v<F, double>) store(fraction, rest);
            else _mm_store_ps(fraction, _mm256_cvtpd_ps((__m256d)rest));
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
