#pragma once

#include <array>

#include "geometry/Kernels.h"
#include "geometry/Remap.h"

/// The interpolations of remapping. Each finds the taps of 64 positions first, then makes sums of them, eight pixels at
/// a time. What is fused in a sum, and in which order it grows, is part of the result.
namespace own {

// ---- Where taps lie ----

/// How many taps an axis has before the pixel that a position falls in, and after it.
struct Reach {
    int before, after;
    double carry = 0; // so near below a pixel, a position belongs to it
};

inline Vec<s32> wholes(const float *p, double carry) { return truncated(load(p) + float(carry)); }
inline Vec<s32> wholes(const double *p, double carry) { return truncated(load(p) + carry, load(p + 4) + carry); }

/// How far eight positions lie behind whole ones.
template <class P, class F>
void storeRests(const P *p, Vec<s32> whole, F *rests)
{
    if constexpr (std::is_same_v<P, float>) {
        store(rests, load(p) - toFloat(whole));
    } else {
        const auto i = (__m256i)whole;
        const auto low = load(p) - (Vec<double>)_mm256_cvtepi32_pd(_mm256_castsi256_si128(i)),
                   high = load(p + 4) - (Vec<double>)_mm256_cvtepi32_pd(_mm256_extracti128_si256(i, 1));
        if constexpr (std::is_same_v<F, float>) store(rests, toFloat(low, high));
        else store(rests, low), store(rests + 4, high);
    }
}

/// Finds taps up to a last column and row. A bit tells that a position's own ones would lie beyond the image.
template <class P, class F>
u64 locate(const PlacesIn<P> &places, int count, Reach reach, s32 right, s32 bottom, ptrdiff_t pixel, ptrdiff_t step,
           FirstTaps<F> &taps)
{
    u64 moved = 0;
    for (int k = 0; k < count; k += 8) {
        const auto axis = [&](const P *p, s32 last, F *rests) {
            const auto own = wholes(p, reach.carry), held = max(min(own, all(last - reach.after)), all(reach.before));
            moved |= u64(u32(_mm256_movemask_ps((__m256)(own != held)))) << k;
            const auto first = held - reach.before;
            storeRests(p, first, rests);
            return first;
        };
        const auto column = axis(places.x + k, right, taps.x + k), row = axis(places.y + k, bottom, taps.y + k);
        storeDistances(taps.at + k, column, row, pixel, step);
    }
    return moved & ~u64{} >> (mostPlaces - count);
}

// ---- Nearest ----

enum class Half { Up, Even };

template <int pixel, Half half, class P>
void sampleNearest(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    alignas(32) s64 at[mostPlaces];
    for (int k = 0; k < count; k += 8) {
        const auto nearest = [](const P *p, s32 last) {
            Vec<s32> whole;
            if constexpr (half == Half::Even) whole = rounded(load(p));
            else whole = wholes(p, 0.5);
            return max(min(whole, all(last)), all(0));
        };
        storeDistances(at + k, nearest(places.x + k, source.size.width - 1),
                       nearest(places.y + k, source.size.height - 1), pixel, source.rows.step);
    }
    const char *const first = source.rows.first;
    for (int k = 0; k < count; ++k) std::memcpy(out + k * pixel, first + ptrdiff_t(at[k]), pixel);
}

// ---- Eight pixels in vectors ----

/// So many bytes, and none behind them.
template <int bytes>
__m128i loadBytes(const char *p)
{
    if constexpr (bytes == 16) return _mm_loadu_si128((const __m128i *)p);
    else if constexpr (bytes == 12)
        return _mm_insert_epi32(_mm_loadl_epi64((const __m128i *)p), get((const int *)(p + 8)), 2);
    else if constexpr (bytes == 8) return _mm_loadl_epi64((const __m128i *)p);
    else if constexpr (bytes == 6)
        return _mm_insert_epi16(_mm_cvtsi32_si128(get((const int *)p)), get((const s16 *)(p + 4)), 2);
    else return _mm_cvtsi32_si128(get((const int *)p));
}

/// One channel has pixels in the lanes. Of several, a vector has the channels of pixels k and k + 4, or, in doubles, of
/// one pixel.
template <class T, int Channels>
struct Eight {
    using F = MapElement<T>;
    using V = Vec<F>;
    static constexpr bool isDouble = sizeof(T) == 8, isOne = Channels == 1;
    static constexpr int pixel = Channels * sizeof(T), width = isOne ? 1 : 4, parts = 8 * width / lanes<F>;

    /// Each pixel's number, for all of its channels.
    static V spread(const F *numbers, int part)
    {
        if constexpr (isOne) return load(numbers + part * lanes<F>);
        else if constexpr (isDouble) return all(numbers[part]);
        else return (V)_mm256_permutevar_ps((__m256)load(numbers), _mm256_set1_epi32(part));
    }
    static void put(F *sums, int part, V v)
    {
        if constexpr (isOne || isDouble) store(sums + part * lanes<F>, v);
        else storeHalves(sums + 4 * part, sums + 4 * (part + 4), v);
    }

    /// Neighbours in a row, from these distances on.
    template <int N>
    [[gnu::always_inline]] static void taps(const char *row, const s64 *at, int part, V *t)
    {
        const auto from = [=](int k) { return row + ptrdiff_t(at[k]); };
        if constexpr (N == 6) {
            taps<4>(row, at, part, t), taps<2>(row + 4 * pixel, at, part, t + 4);
        } else if constexpr (isDouble && isOne) {
            for (int n = 0; n < N; ++n) {
                const auto one = [=](int k) { return get((const double *)from(4 * part + k) + n); };
                t[n] = V{one(0), one(1), one(2), one(3)};
            }
        } else if constexpr (isDouble) {
            for (int n = 0; n < N; ++n) {
                const auto p = (const double *)from(part) + n * Channels;
                // The last pixel may end where memory does.
                t[n] = Channels == 4 || n < N - 1 ? load(p) : (V)_mm256_permute4x64_pd((__m256d)load(p - 1), 0xF9);
            }
        } else if constexpr (!isOne) {
            pixels<N>(from(part), from(part + 4), t);
        } else if constexpr (N == 4) {
            fourTaps<T>(row, at, *(V(*)[4])t);
        } else {
            twoTaps(from, t);
        }
    }

private:
    static Vec<s32> extended(Vec<s32> v) // from the upper half
    {
        return std::is_signed_v<T> ? v >> 16 : (Vec<s32>)((Vec<u32>)v >> 16);
    }

    static void twoTaps(auto from, V *t)
    {
        if constexpr (sizeof(T) == 4) {
            const auto word = [=](int k) { return get((const long long *)from(k)); };
            const auto a = (__m256)_mm256_set_epi64x(word(5), word(4), word(1), word(0)),
                       b = (__m256)_mm256_set_epi64x(word(7), word(6), word(3), word(2));
            t[0] = (V)_mm256_shuffle_ps(a, b, 0x88), t[1] = (V)_mm256_shuffle_ps(a, b, 0xDD);
        } else {
            using Pair = std::conditional_t<sizeof(T) == 1, u16, int>;
            const auto word = [=](int k) { return int(get((const Pair *)from(k))); };
            const auto v =
                (Vec<s32>)_mm256_setr_epi32(word(0), word(1), word(2), word(3), word(4), word(5), word(6), word(7));
            if constexpr (sizeof(T) == 1) t[0] = toFloat(v & 255), t[1] = toFloat(v >> 8);
            else t[0] = toFloat(extended(v << 16)), t[1] = toFloat(extended(v));
        }
    }

    static constexpr int together = 4 / sizeof(T); // pixels that 16 bytes have room for
    /// Each of them in lanes of 32 bits: bytes in the lowest part, words in the upper half.
    static constexpr auto orders = [] {
        std::array<std::array<s8, 32>, together> orders{};
        for (int n = 0; n < together; ++n)
            for (int i = 0; i < 32; ++i) {
                const int channel = i % 16 / 4, byte = i % 4 - (sizeof(T) == 2 ? 2 : 0);
                const bool taken = channel < Channels && byte >= 0 && byte < int(sizeof(T));
                orders[n][i] = taken ? s8((n * Channels + channel) * int(sizeof(T)) + byte) : s8(-1);
            }
        return orders;
    }();

    template <int N>
    [[gnu::always_inline]] static void pixels(const char *a, const char *b, V *t)
    {
        if constexpr (sizeof(T) == 4) {
            const auto p = (const float *)a, q = (const float *)b;
            for (int n = 0; n < N; ++n) {
                const int i = n * Channels;
                // The last pixel may end where memory does.
                t[n] = Channels == 4 || n < N - 1 ? halves(p + i, q + i)
                                                  : (V)_mm256_permute_ps((__m256)halves(p + i - 1, q + i - 1), 0xF9);
            }
        } else if constexpr (N > together) {
            pixels<together>(a, b, t);
            pixels<N - together>(a + together * pixel, b + together * pixel, t + together);
        } else {
            const auto v = (Vec<u8>)_mm256_set_m128i(loadBytes<N * pixel>(b), loadBytes<N * pixel>(a));
            for (int n = 0; n < N; ++n) {
                const auto words = (Vec<s32>)shuffle(v, (Vec<u8>)load(orders[n].data()));
                t[n] = toFloat(sizeof(T) == 1 ? words : extended(words));
            }
        }
    }
};

// ---- Sums of taps ----

/// Four products. The letters name orders in which they are added.
template <class V>
[[gnu::always_inline]] inline V sumOfFour(char order, const V *p, const V *w)
{
    switch (order) {
    case 'A':
        return (w[0] * p[0] + w[1] * p[1]) + (w[2] * p[2] + w[3] * p[3]);
    case 'B':
        return fma(p[0], w[0], w[1] * p[1]) + fma(p[2], w[2], w[3] * p[3]);
    case 'C':
        return fma(p[0], w[0], fma(p[1], w[1], fma(p[2], w[2], w[3] * p[3])));
    case 'D':
        return fma(p[0], w[0], w[2] * p[2]) + fma(p[1], w[1], w[3] * p[3]);
    case 'E':
        return fma(p[3], w[3], fma(p[2], w[2], fma(p[0], w[0], w[1] * p[1])));
    case 'F':
        return fma(p[1], w[1], fma(p[0], w[0], fma(p[2], w[2], w[3] * p[3])));
    default:
        return (w[0] * p[0] + w[2] * p[2]) + (w[1] * p[1] + w[3] * p[3]);
    }
}

/// The orders of the four rows, and that of their sums.
template <class T, int Channels>
constexpr const char *orders = sizeof(T) == 8                             ? (Channels == 1 ? "DDDDD" : "EEEEE")
                               : Channels == 1                            ? "AAAAD"
                               : std::is_same_v<T, float> &&Channels == 3 ? "CCBCF"
                                                                          : "BCBCB";

template <class T, int Channels>
struct FourTaps {
    static constexpr int taps = 4, weights = 4;
    template <class V>
    [[gnu::always_inline]] static V row(int r, const V *p, const V *w)
    {
        return sumOfFour(orders<T, Channels>[r], p, w);
    }
    template <class V>
    [[gnu::always_inline]] static V column(const V *rows, const V *w)
    {
        return sumOfFour(orders<T, Channels>[4], rows, w);
    }
};

/// The cubic through four pixels, whose taps are held inside the image.
template <class T, int Channels>
struct SmoothCubic : FourTaps<T, Channels> {
    static constexpr Reach reach{1, 2};
    template <class V>
    static void weigh(V rest, V *w)
    {
        using F = Lane<V>;
        const V t = rest - F(1), square = fma(t, t, all(F(-1))), line = fma(all(-F(1) / 6), t, all(F(0.5)));
        if constexpr (std::is_same_v<T, float> && Channels == 3) w[0] = fma(line, t * t, -(t * (F(1) / 3)));
        else w[0] = t * fma(t, line, all(-F(1) / 3));
        w[1] = square * fma(all(F(0.5)), t, all(F(-1)));
        w[2] = fma(fma(-t, t, t), F(0.5) * t, t);
        w[3] = square * (t * (F(1) / 6));
    }
};

/// The same, with nothing fused.
struct PlainCubic : FourTaps<float, 1> {
    static constexpr Reach reach{1, 2};
    template <class V>
    static void weigh(V rest, V *w)
    {
        constexpr float sixth = 1.0f / 6, third = 1.0f / 3;
        const V t = rest - 1.0f, square = t * t, cube = t * square;
        w[0] = (cube * -sixth + square * 0.5f) + t * -third;
        w[1] = (cube * 0.5f - square) + (t * -0.5f + 1.0f);
        w[2] = (cube * -0.5f + square * 0.5f) + t;
        w[3] = cube * sixth + t * -sixth;
    }
    template <class V>
    [[gnu::always_inline]] static V column(const V *rows, const V *w)
    {
        return sumOfFour('G', rows, w);
    }
};

template <class T, int Channels>
struct CatmullRom : FourTaps<T, Channels> {
    static constexpr Reach reach{1, 2, 1e-7};
    template <class V>
    static void weigh(V rest, V *w)
    {
        using F = Lane<V>;
        const V t = rest - F(1), half = F(0.5) * t, before = t - F(1), product = before * half;
        w[0] = -(before * product);
        w[1] = fma(half, fma(-t, all(F(5)), F(3) * (t * t)), all(F(1)));
        w[2] = half * fma(-t, fma(all(F(3)), t, all(F(-4))), all(F(1)));
        w[3] = t * product;
    }
    static void weighExactly(double t, double *w)
    {
        const CubicKernel kernel(0, 0.5);
        for (int k = 0; k < 4; ++k) w[k] = kernel(std::abs(k - 1 - t));
    }
};

/// For each hundredth of a pixel the weights of the six around it, and their sum.
inline constexpr auto lanczosTable = [] {
    const auto sine = [](double x) { // by its series
        double sum = x, term = x;
        for (int k = 2; k < 50; k += 2) sum += term *= -x * x / (k * (k + 1));
        return sum;
    };
    std::array<std::array<float, 8>, 102> table{};
    for (int i = 0; i < 102; ++i)
        for (int k = 0; k < 6; ++k) {
            const double d = k - 2 - i / 100.0, angle = std::numbers::pi * d;
            if (i % 100 == 0) table[i][k] = k - 2 == i / 100;
            else if (d > -3 && d < 3) table[i][k] = float(3 * sine(angle) * sine(angle / 3) / (angle * angle));
            table[i][6] += table[i][k];
        }
    return table;
}();

struct Lanczos {
    static constexpr int taps = 6, weights = 6;
    static constexpr Reach reach{2, 3, 1e-7};
    static void weigh(Vec<float> rest, Vec<float> *w)
    {
        const auto steps = (rest - 2.0f) * 100.0f;
        const auto entry = max(min(truncated(steps), all(100)), all(0));
        alignas(32) s64 at[8];
        storeDistances(at, entry, all(0), sizeof lanczosTable[0], 0);
        const auto past = steps - toFloat(entry);
        const auto table = (const char *)&lanczosTable;
        Vec<float> all[8];
        for (int half = 0; half < 2; ++half) {
            Vec<float> from[4], to[4];
            fourTaps<float>(table + 16 * half, at, from), fourTaps<float>(table + 16 * half + 32, at, to);
            for (int k = 0; k < 4; ++k) all[4 * half + k] = fma(to[k] - from[k], past, from[k]);
        }
        for (int k = 0; k < 6; ++k) w[k] = all[k] / all[6];
    }
    static void weighExactly(double t, double *w)
    {
        double sum = 0;
        for (int k = 0; k < 6; ++k) sum += w[k] = lanczos(std::abs(k - 2 - t), 3);
        for (int k = 0; k < 6; ++k) w[k] /= sum;
    }
    template <class V>
    [[gnu::always_inline]] static V row(int, const V *p, const V *w)
    {
        V sum = p[0] * w[0];
        for (int k = 1; k < 6; ++k) sum = fma(p[k], w[k], sum);
        return sum;
    }
    template <class V>
    [[gnu::always_inline]] static V column(const V *rows, const V *w)
    {
        return row(0, rows, w);
    }
};

struct TwoTaps {
    static constexpr int taps = 2, weights = 1;
    static constexpr Reach reach{0, 1};
    template <class V>
    static void weigh(V rest, V *w)
    {
        *w = rest;
    }
};
/// Nothing is fused. Sums of one channel are weighted.
template <int Channels>
struct PlainLinear : TwoTaps {
    template <class V>
    static V row(int, const V *p, const V *w)
    {
        return Channels == 1 ? p[0] * (1.0f - *w) + p[1] * *w : p[0] + (p[1] - p[0]) * *w;
    }
    template <class V>
    static V column(const V *rows, const V *w)
    {
        return row(0, rows, w);
    }
};
template <class T, int Channels>
struct SmoothLinear : TwoTaps {
    template <class V>
    static V row(int, const V *p, const V *w)
    {
        return Channels == 1 && sizeof(T) == 8 ? p[0] + *w * (p[1] - p[0]) : fma(*w, p[1] - p[0], p[0]);
    }
    template <class V>
    static V column(const V *p, const V *w)
    {
        return Channels == 1 ? p[0] + *w * (p[1] - p[0]) : fma(*w, p[1] - p[0], p[0]);
    }
};
/// For bytes of straight warps, halves up.
struct StraightLinear : SmoothLinear<u8, 3> {
    template <class V>
    static V column(const V *p, const V *w)
    {
        return toFloat(truncated(SmoothLinear::column(p, w) + 0.5f));
    }
};

template <class Kind, class T, int Channels>
void blend(const FirstTaps<MapElement<T>> &taps, Rows<const char> rows, int count, T *out)
{
    using Pixels = Eight<T, Channels>;
    using F = typename Pixels::F;
    using V = Vec<F>;
    alignas(32) F sums[mostPlaces * Pixels::width];
    for (int k = 0; k < count; k += 8) {
        alignas(32) F weights[2][Kind::weights][8];
        for (int i = 0; i < 8; i += lanes<F>) {
            V x[Kind::weights], y[Kind::weights];
            Kind::weigh(load(taps.x + k + i), x), Kind::weigh(load(taps.y + k + i), y);
            for (int n = 0; n < Kind::weights; ++n) store(weights[0][n] + i, x[n]), store(weights[1][n] + i, y[n]);
        }
        for (int part = 0; part < Pixels::parts; ++part) {
            V x[Kind::weights], y[Kind::weights], sum[Kind::taps];
            for (int n = 0; n < Kind::weights; ++n) x[n] = Pixels::spread(weights[0][n], part);
#pragma GCC unroll 6
            for (int r = 0; r < Kind::taps; ++r) {
                V p[Kind::taps];
                Pixels::template taps<Kind::taps>(rows(r), taps.at + k, part, p);
                sum[r] = Kind::row(r, p, x);
            }
            for (int n = 0; n < Kind::weights; ++n) y[n] = Pixels::spread(weights[1][n], part);
            Pixels::put(sums + k * Pixels::width, part, Kind::column(sum, y));
        }
    }
    storeSums<Channels>(sums, count, out);
}

/// One pixel in doubles, with the image's edges repeated; halves up.
template <class Kind, class T, int Channels, class P>
[[gnu::noinline]] void sampleExactly(const RemapSource &source, P x, P y, T *out)
{
    constexpr int taps = Kind::taps;
    double weights[2][taps];
    s32 place[2][taps];
    const auto axis = [](P at, s32 length, double *weights, s32 *place) {
        const s32 base = s32(at + P(Kind::reach.carry));
        Kind::weighExactly(double(at - P(base)), weights);
        for (int k = 0; k < taps; ++k) place[k] = std::clamp(base - Kind::reach.before + k, 0, length - 1);
    };
    axis(x, source.size.width, weights[0], place[0]), axis(y, source.size.height, weights[1], place[1]);
    for (int c = 0; c < Channels; ++c) {
        double sum = 0;
        for (int r = 0; r < taps; ++r) {
            const auto row = (const T *)source.rows(place[1][r]) + c;
            double part = 0;
            for (int k = 0; k < taps; ++k) part += weights[0][k] * double(get(row + ptrdiff_t{place[0][k]} * Channels));
            sum += weights[1][r] * part;
        }
        if constexpr (std::is_integral_v<T>) {
            constexpr double least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
            sum = std::clamp(std::floor(sum + 0.5), least, most);
        } else if (sizeof(T) == 4 && std::abs(sum) < double(std::numeric_limits<T>::min())) {
            sum = 0;
        }
        put(out + c, T(sum));
    }
}

/// A region of one column or row has no neighbours: its pixels are doubled.
template <class Kind, class T, int Channels, class P>
void sampleThin(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    constexpr int pixel = Channels * sizeof(T);
    const Window &w = source.window;
    char copies[2][2 * mostPlaces * pixel];
    FirstTaps<MapElement<T>> taps{};
    for (int k = 0; k < count; ++k) {
        const s32 x = std::clamp(s32(places.x[k]), w.left, std::max(w.left, w.right - 1)),
                  y = std::clamp(s32(places.y[k]), w.top, std::max(w.top, w.bottom - 1));
        taps.at[k] = 2 * k * pixel, taps.x[k] = places.x[k] - P(x), taps.y[k] = places.y[k] - P(y);
        for (int tap = 0; tap < 4; ++tap)
            std::memcpy(copies[tap / 2] + (2 * k + tap % 2) * pixel,
                        source.rows(std::min(y + tap / 2, w.bottom)) +
                            ptrdiff_t{std::min(x + tap % 2, w.right)} * pixel,
                        pixel);
    }
    blend<Kind, T, Channels>(taps, {copies[0], sizeof copies[0]}, count, (T *)out);
}

/// Only plain linear cells end with the window.
enum class End { Image, Window };

template <class Kind, class T, int Channels, End end, class P>
void sampleSums(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    constexpr int pixel = Channels * sizeof(T);
    constexpr bool isExact = requires { Kind::weighExactly(0, nullptr); };
    const Window &w = source.window;
    if constexpr (end == End::Window)
        if (w.left == w.right || w.top == w.bottom) return sampleThin<Kind, T, Channels>(source, places, count, out);

    u64 edges = ~u64{} >> (mostPlaces - count);
    if constexpr (!(std::is_same_v<Kind, Lanczos> && sizeof(T) == 8)) {
        if (!isExact || std::min(source.size.width, source.size.height) >= Kind::taps) {
            const s32 right = end == End::Window ? std::max(w.right, 1) : source.size.width - 1,
                      bottom = end == End::Window ? std::max(w.bottom, 1) : source.size.height - 1;
            FirstTaps<MapElement<T>> taps;
            edges = locate(places, count, Kind::reach, right, bottom, pixel, source.rows.step, taps);
            blend<Kind, T, Channels>(taps, source.rows, count, (T *)out);
        }
    }
    if constexpr (isExact)
        for (int k = 0; edges; ++k, edges >>= 1)
            if (edges & 1) sampleExactly<Kind, T, Channels>(source, places.x[k], places.y[k], (T *)out + k * Channels);
}

// ---- Bytes in fixed point ----

/// Products of 16 bits, with weights of 14 bits of fraction. The taps lie in pairs.
template <int Channels>
struct FixedPoint {
    using Words = Vec<s32>;
    static constexpr int parts = Channels == 1 ? 1 : 4;

    /// Four neighbours of a row, or two of a row and two of the next.
    static Vec<u8> fourOf(const char *row, const s64 *at, int part)
    {
        const auto from = [=](int k) { return row + ptrdiff_t(at[k]); };
        if constexpr (Channels == 1) {
            const auto word = [=](int k) { return get((const int *)from(k)); };
            return (Vec<u8>)_mm256_setr_epi32(word(0), word(1), word(2), word(3), word(4), word(5), word(6), word(7));
        } else {
            return (Vec<u8>)_mm256_set_m128i(loadBytes<4 * Channels>(from(part + 4)),
                                             loadBytes<4 * Channels>(from(part)));
        }
    }
    static Vec<u8> twoAndTwo(const char *row, ptrdiff_t step, const s64 *at, int part)
    {
        const auto from = [=](int k) { return row + ptrdiff_t(at[k]); };
        const auto both = [=](int k) {
            const char *const p = from(k), *const q = p + step;
            if constexpr (Channels == 4) {
                return _mm_unpacklo_epi64(loadBytes<8>(p), loadBytes<8>(q));
            } else if constexpr (Channels == 3) {
                const __m128i v = _mm_insert_epi16(loadBytes<6>(p), get((const s16 *)q), 3);
                return _mm_insert_epi32(v, get((const int *)(q + 2)), 2);
            } else {
                __m128i v = _mm_cvtsi32_si128(get((const u16 *)p));
                v = _mm_insert_epi16(v, get((const s16 *)q), 1);
                const auto add = [&](auto i) {
                    v = _mm_insert_epi16(v, get((const s16 *)from(k + i)), 2 * i);
                    v = _mm_insert_epi16(v, get((const s16 *)(from(k + i) + step)), 2 * i + 1);
                };
                add(std::integral_constant<int, 1>()), add(std::integral_constant<int, 2>());
                add(std::integral_constant<int, 3>());
                return v;
            }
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
            auto bytes = narrow<u8>(narrow<s16>(v[0], v[1]), narrow<s16>(v[2], v[3]));
            const auto order = _mm_setr_epi8(0, 1, 2, 4, 5, 6, 8, 9, 10, 12, 13, 14, -1, -1, -1, -1);
            if constexpr (Channels == 3) bytes = shuffle(bytes, (Vec<u8>)_mm256_broadcastsi128_si256(order));
            storeHalves((u8 *)out, (u8 *)out + 4 * Channels, bytes);
        }
    }
};

/// Nearly truncated, or for straight warps with halves up.
template <int Channels, End end, class P>
void sampleFixedLinear(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    using Fixed = FixedPoint<Channels>;
    constexpr s32 half = std::is_same_v<P, double> ? 1 << 19 : 33;
    const s32 right = end == End::Window ? std::max(source.window.right, 1) : source.size.width - 1,
              bottom = end == End::Window ? std::max(source.window.bottom, 1) : source.size.height - 1;
    FirstTaps<float> taps;
    locate(places, count, {0, 1}, right, bottom, Channels, source.rows.step, taps);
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
    using Fixed = FixedPoint<Channels>;
    FirstTaps<float> taps;
    locate(places, count, {1, 2}, source.size.width - 1, source.size.height - 1, Channels, source.rows.step, taps);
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

// ---- All kinds ----

template <class T, int Channels>
Sampler<MapElement<T>> Samplers<T, Channels>::of(SampleInterpolation kind, Remapping remapping)
{
    using P = MapElement<T>;
    constexpr int pixel = Channels * sizeof(T);
    constexpr bool isByte = sizeof(T) == 1, isFloat = std::is_same_v<T, float>;
    const bool smooth = remapping == Remapping::Smooth;
    if (kind == SampleNearest) {
        if constexpr (sizeof(P) == 4)
            if (remapping == Remapping::Warp) return sampleNearest<pixel, Half::Even, P>;
        return sampleNearest<pixel, Half::Up, P>;
    }
    if (kind == SampleLanczos) return sampleSums<Lanczos, T, Channels, End::Image, P>;
    if (kind == SampleCatmullRom) return sampleSums<CatmullRom<T, Channels>, T, Channels, End::Image, P>;
    if (kind == SampleCubic) {
        if constexpr (isByte)
            if (!smooth) return sampleFixedCubic<Channels>;
        if constexpr (isFloat)
            if (!smooth) return sampleSums<PlainCubic, T, Channels, End::Image, P>;
        return sampleSums<SmoothCubic<T, Channels>, T, Channels, End::Image, P>;
    }
    if constexpr (isByte)
        if (!smooth) return sampleFixedLinear<Channels, End::Window, P>;
    if constexpr (isFloat || std::is_same_v<T, u16>)
        if (!smooth) return sampleSums<PlainLinear<Channels>, T, Channels, End::Window, P>;
    return sampleSums<SmoothLinear<T, Channels>, T, Channels, End::Image, P>;
}

template <class T, int Channels>
Sampler<double> Samplers<T, Channels>::straight(SampleInterpolation kind)
{
    if (kind == SampleNearest) return sampleNearest<Channels *int(sizeof(T)), Half::Up, double>;
    if constexpr (sizeof(T) > 1) return sampleSums<PlainLinear<Channels>, T, Channels, End::Image, double>;
    else if constexpr (Channels > 1) return sampleFixedLinear<Channels, End::Image, double>;
    else return sampleSums<StraightLinear, T, Channels, End::Image, double>;
}

} // namespace own
