#pragma once

#include <algorithm>
#include <cmath>

#include "axoi/geometry.h"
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

/// A part of a source, by its first and last columns and rows.
struct SourceWindow {
    s32 left, top, right, bottom;
};

struct WarpSource {
    Rows<const char> rows;
    ImageSize size;
    const void *constant; // the pixels beyond the source; null: the nearest one of the source
    const WarpSpec &spec;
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

inline void storeAs(double *p, Vec<double> v) { store(p, v); }
inline void storeAs(float *p, Vec<double> v) { _mm_storeu_ps(p, _mm256_cvtpd_ps((__m256d)v)); }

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
    if constexpr (pixel == 1 || pixel == 2 || pixel == 4) {
        using E = std::conditional_t<pixel == 1, s8, std::conditional_t<pixel == 2, s16, s32>>;
        const auto move = [=](ptrdiff_t k) { store((E *)out + k, gathered<E>([=](int i) { return from(k + i); })); };
        // Beyond the caches, pixels of one or two bytes take longer unless whole blocks are unrolled, those of four if
        // so.
        if constexpr (pixel == 4) {
            for (ptrdiff_t k = 0; k < count; k += lanes<E>) move(k);
        } else {
#pragma GCC unroll 8
            for (ptrdiff_t k = 0; k < count; k += lanes<E>) move(k);
        }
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
struct NearestBytes {
    static constexpr InterpolationKind interpolation = InterpolationNearest;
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
template <class T, int Channels>
using Nearest = NearestBytes<Channels *int(sizeof(T))>;

/// Copies `taps` by `taps` pixels from column x and row y on. Beyond the window lies the constant, or without one its
/// nearest pixel.
template <int taps, int pixel>
void copyTaps(Rows<const char> rows, const SourceWindow &w, const void *constant, s32 x, s32 y, char *to,
              ptrdiff_t step)
{
    const auto isBeyond = [=](s32 at, s32 first, s32 last) { return constant && (at < first || at > last); };
    ptrdiff_t columns[taps];
    bool beyond[taps];
    for (int k = 0; k < taps; ++k)
        columns[k] = ptrdiff_t{std::clamp(x + k, w.left, w.right)} * pixel,
        beyond[k] = isBeyond(x + k, w.left, w.right);
    for (int r = 0; r < taps; ++r, to += step) {
        const char *const row = rows(std::clamp(y + r, w.top, w.bottom));
        const bool outside = isBeyond(y + r, w.top, w.bottom);
        for (int k = 0; k < taps; ++k)
            std::memcpy(to + k * pixel, outside || beyond[k] ? constant : row + columns[k], pixel);
    }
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

} // namespace own
