#pragma once

#include <array>

#include "geometry/Kernels.h"
#include "geometry/Remap.h"

/// Sums of pixels times weights for remapping, eight pixels at a time. What is fused in a sum, and in which order it
/// grows, is part of the result.
namespace own {

// ---- Where taps lie ----

/// How many taps an axis has before the pixel that a position falls in, and after it.
struct TapsAround {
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

/// Where the last taps lie: only those of plain linear kinds end with the window.
enum class LastCell { Image, Window };

/// Finds the taps of positions. A bit tells that a position's own ones would lie beyond the last.
template <int pixel, class P, class F>
u64 locate(const RemapSource &source, const PlacesIn<P> &places, int count, TapsAround around, LastCell last,
           FirstTaps<F> &taps)
{
    const SourceWindow &w = source.window;
    const s32 right = last == LastCell::Window ? std::max(w.right, 1) : source.size.width - 1,
              bottom = last == LastCell::Window ? std::max(w.bottom, 1) : source.size.height - 1;
    u64 moved = 0;
    for (int k = 0; k < count; k += 8) {
        const auto axis = [&](const P *p, s32 last, F *rests) {
            const auto own = wholes(p, around.carry),
                       held = max(min(own, all(last - around.after)), all(around.before));
            moved |= u64(u32(_mm256_movemask_ps((__m256)(own != held)))) << k;
            const auto first = held - around.before;
            storeRests(p, first, rests);
            return first;
        };
        const auto column = axis(places.x + k, right, taps.x + k), row = axis(places.y + k, bottom, taps.y + k);
        storeDistances(taps.at + k, column, row, pixel, source.rows.step);
    }
    return moved & ~u64{} >> (mostPlaces - count);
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
                t[n] = (V)gathered<s64>([=](int k) { return from(4 * part + k) + n * sizeof(T); });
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
            fourTaps<T>(row, at, t);
        } else {
            twoTaps<T>(row, at, t);
        }
    }

private:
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
                t[n] = toFloat(sizeof(T) == 1 ? words : upperWords<T>(words));
            }
        }
    }
};

// ---- Sums of taps ----

/// A kind's `sum` adds the products of a row's taps and their weights, and at last, as this row, those of the rows'
/// sums.
constexpr int rowSums = -1;

template <class T, int Channels>
struct FourTaps {
    static constexpr int taps = 4, weights = 4;
    [[gnu::always_inline]] static auto sum(int row, const auto *p, const auto *w)
    {
        const auto fused = [=](int a, int b) { return fma(p[a], w[a], w[b] * p[b]); };
        const auto from = [=](int a, int b, int c, int d) { return fma(p[d], w[d], fma(p[c], w[c], fused(b, a))); };
        constexpr bool isDouble = sizeof(T) == 8, threeFloats = std::is_same_v<T, float> && Channels == 3;
        if (Channels == 1 && (isDouble || row == rowSums)) return fused(0, 2) + fused(1, 3);
        if (Channels == 1) return (w[0] * p[0] + w[1] * p[1]) + (w[2] * p[2] + w[3] * p[3]);
        if (isDouble) return from(1, 0, 2, 3);
        if (threeFloats && row == rowSums) return from(3, 2, 0, 1);
        if (row == 1 || row == 3 || (threeFloats && row == 0)) return from(3, 2, 1, 0);
        return fused(0, 1) + fused(2, 3);
    }
};

/// The cubic through four pixels, whose taps are held inside the image.
template <class T, int Channels>
struct SmoothCubic : FourTaps<T, Channels> {
    static constexpr TapsAround around{1, 2};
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
    static constexpr TapsAround around{1, 2};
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
    [[gnu::always_inline]] static auto sum(int row, const auto *p, const auto *w)
    {
        return row == rowSums ? (w[0] * p[0] + w[2] * p[2]) + (w[1] * p[1] + w[3] * p[3]) : FourTaps::sum(row, p, w);
    }
};

template <class T, int Channels>
struct CatmullRom : FourTaps<T, Channels> {
    static constexpr TapsAround around{1, 2, 1e-7};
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

struct LanczosTaps {
    static constexpr int taps = 6, weights = 6;
    static constexpr TapsAround around{2, 3, 1e-7};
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
    [[gnu::always_inline]] static auto sum(int, const auto *p, const auto *w)
    {
        auto sum = p[0] * w[0];
        for (int k = 1; k < 6; ++k) sum = fma(p[k], w[k], sum);
        return sum;
    }
};

struct TwoTaps {
    static constexpr int taps = 2, weights = 1;
    static constexpr TapsAround around{0, 1};
    static void weigh(auto rest, auto *w) { *w = rest; }
};
/// Nothing is fused. Sums of one channel are weighted.
template <int Channels>
struct PlainLinear : TwoTaps {
    static auto sum(int, const auto *p, const auto *w)
    {
        return Channels == 1 ? p[0] * (1.0f - *w) + p[1] * *w : p[0] + (p[1] - p[0]) * *w;
    }
};
template <class T, int Channels>
struct SmoothLinear : TwoTaps {
    static auto sum(int row, const auto *p, const auto *w)
    {
        const bool fuses = Channels > 1 || (row != rowSums && sizeof(T) < 8);
        return fuses ? fma(*w, p[1] - p[0], p[0]) : p[0] + *w * (p[1] - p[0]);
    }
};
/// For bytes of straight warps, halves up.
struct StraightLinear : SmoothLinear<u8, 3> {
    static auto sum(int row, const auto *p, const auto *w)
    {
        const auto sum = SmoothLinear::sum(row, p, w);
        return row == rowSums ? toFloat(truncated(sum + 0.5f)) : sum;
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
                sum[r] = Kind::sum(r, p, x);
            }
            for (int n = 0; n < Kind::weights; ++n) y[n] = Pixels::spread(weights[1][n], part);
            Pixels::put(sums + k * Pixels::width, part, Kind::sum(rowSums, sum, y));
        }
    }
    storeSums<Channels>(sums, count, out);
}

} // namespace own
