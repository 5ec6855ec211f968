#pragma once

#include <algorithm>
#include <array>
#include <bit>
#include <limits>

#include "core/vec.h"

/// Reductions of rows of 32-bit elements. Which of several partial results an element joins, and how these are joined
/// at the end, decides how a sum is rounded; both are part of the result.
namespace own {

template <class T, int Bytes>
struct BytesOf {
    typedef T type __attribute__((vector_size(Bytes)));
};
template <class T>
using Vec4 = typename BytesOf<T, 4 * sizeof(T)>::type;

/// Lanes may hold several values each, as arrays of vectors.
template <class V>
inline constexpr int lanesOf = sizeof(V) / sizeof(Lane<V>);
template <class V, std::size_t N>
inline constexpr int lanesOf<std::array<V, N>> = lanesOf<V>;

inline Vec4<float> fma(Vec4<float> a, Vec4<float> b, Vec4<float> c)
{
    return (Vec4<float>)_mm_fmadd_ps((__m128)a, (__m128)b, (__m128)c);
}

/// Exact in every rounding mode.
inline Vec<double> toDouble(Vec4<float> a) { return (Vec<double>)_mm256_cvtps_pd((__m128)a); }
inline Vec<double> toDouble(Vec4<s32> a) { return (Vec<double>)_mm256_cvtepi32_pd((__m128i)a); }
inline Vec<double> toDouble(Vec4<u32> a)
{
    const auto x = toDouble((Vec4<s32>)a);
    return x < 0.0 ? x + 0x1p32 : x;
}

template <class V>
V magnitude(V a)
{
    using Bits = std::conditional_t<sizeof(a[0]) == 4, s32, s64>;
    return (V)((typename BytesOf<Bits, sizeof(V)>::type)a & std::numeric_limits<Bits>::max());
}

/// The second where they are equal or one is not a number.
inline float larger(float a, float b) { return a > b ? a : b; }
inline Vec<float> larger(Vec<float> a, Vec<float> b) { return max(a, b); }
inline Vec4<float> larger(Vec4<float> a, Vec4<float> b) { return (Vec4<float>)_mm_max_ps((__m128)a, (__m128)b); }

inline constexpr auto plus = [](auto a, auto b) { return a + b; };

/// An element for each lane, from p on. Of fewer than that, the others are zeros, and nothing behind them is read.
template <int L, class T>
auto loadLanes(const T *p)
{
    std::conditional_t<L == 8, Vec<T>, Vec4<T>> v;
    std::memcpy(&v, p, sizeof v);
    return v;
}
template <int L, class T>
auto loadLanes(const T *p, ptrdiff_t n)
{
    static constexpr s32 masks[16] = {-1, -1, -1, -1, -1, -1, -1, -1};
    const s32 *mask = masks + 8 - std::clamp<ptrdiff_t>(n, 0, L);
    if constexpr (L == 8) return (Vec<T>)_mm256_maskload_epi32((const int *)p, (__m256i)load(mask));
    else return (Vec4<T>)_mm_maskload_epi32((const int *)p, (__m128i)loadLanes<4>(mask));
}

/// Deals a row's elements to the lanes of K vectors in turn: lanes = f(lanes, elements...).
template <int K = 1, class V, class F, class... T>
[[gnu::always_inline]] inline void deal(V *to, ptrdiff_t n, F f, const T *...p)
{
    constexpr int L = lanesOf<V>, step = K * L;
    V lanes[K]; // a copy, which stays in registers
    std::copy_n(to, K, lanes);
    ptrdiff_t i = 0;
#pragma GCC unroll 2
    for (; i + step <= n; i += step)
        for (int k = 0; k < K; ++k) lanes[k] = f(lanes[k], loadLanes<L>(p + i + k * L)...);
    if (i < n)
        for (int k = 0; k < K; ++k) lanes[k] = f(lanes[k], loadLanes<L>(p + i + k * L, n - i - k * L)...);
    std::copy_n(lanes, K, to);
}
template <class V, std::size_t K, class F, class... T>
[[gnu::always_inline]] inline void deal(std::array<V, K> &to, ptrdiff_t n, F f, const T *...p)
{
    deal<K>(to.data(), n, f, p...);
}

/// Joins the upper half of all lanes to the lower one until C are left.
template <int C, class V, std::size_t K, class F>
auto fold(const std::array<V, K> &lanes, F f)
{
    std::array<Lane<V>, K * lanesOf<V>> all;
    std::memcpy(&all, &lanes, sizeof all);
    for (int n = int(all.size()) / 2; n >= C; n /= 2)
        for (int i = 0; i < n; ++i) all[i] = f(all[i], all[i + n]);
    return all;
}

/// Writes the first C of some lanes or totals.
template <int C>
void write(const auto &lanes, double *to)
{
    for (int c = 0; c < C; ++c) to[c] = lanes[c];
}

/// Adds pixels of C elements to s one after the other.
template <int C, class V, class F, class... T>
V singly(V s, ptrdiff_t n, F f, const T *...p)
{
    for (ptrdiff_t i = 0; i < n; i += C) s = f(s, loadLanes<4>(p + i, std::min<ptrdiff_t>(C, n - i))...);
    return s;
}

/// Deals whole groups of G pixels to G sums a channel, of which the first goes on from s, and adds the rest to their
/// total.
template <int C, int G, class F, class... T>
Vec<double> inGroups(Vec<double> s, ptrdiff_t n, F f, const T *...p)
{
    const ptrdiff_t whole = n / (G * C) * (G * C);
    if (whole) {
        std::array<Vec<double>, G * C / 4> sums{s};
        deal(sums, whole, f, p...);
        const auto total = fold<C>(sums, plus);
        for (int c = 0; c < C; ++c) s[c] = total[c];
    }
    return singly<C>(s, n - whole, f, (p + whole)...);
}

/// Sums of C channels that are complete after each row: see inGroups.
template <int C, int G, auto add>
struct SumsByRow {
    Vec<double> sums{};

    void row(ptrdiff_t n, const auto *...p) { sums = inGroups<C, G>(sums, n, add, p...); }
    void result(double *to) const { write<C>(sums, to); }
};

/// Whether the hint, which not every function has, is `wanted`.
constexpr bool hintIs([[maybe_unused]] AccuracyHint wanted, auto... hint) { return ((hint == wanted) || ...); }

/// Reduces an image to numbers: a State has row(n, elements...) for the rows in turn, and result(numbers).
template <class State, class... T>
[[gnu::noinline]] void reduceRows(ImageSize size, int channels, double *numbers, Rows<const T>... src)
{
    State state;
    for (ptrdiff_t y = 0; y < size.height; ++y) state.row(ptrdiff_t{size.width} * channels, src(y)...);
    state.result(numbers);
}

} // namespace own
