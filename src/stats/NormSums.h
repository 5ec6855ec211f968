#pragma once

#include <cmath>

#include "core/checks.h"
#include "stats/Lanes.h"
#include "stats/Totals.h"

/// What norms add up, and in which order.
namespace own {

/// The largest magnitude, the sum of the magnitudes, and the root of the sum of the squares.
enum class Norm { Inf, L1, L2 };

template <class T>
Status checkImages(ImageSize size, const double *norms, Rows<const T> src, std::same_as<Rows<const T>> auto... more)
{
    const Status null = notNull(norms, src.first, more.first...), badSize = notEmpty(size),
                 badStep = positive(s32(src.step), s32(more.step)...);
    return std::is_same_v<T, u16> ? firstOf(null, badStep, badSize) : firstOf(null, badSize, badStep);
}

/// Makes norms of sums of squares.
template <Norm N, int C>
void takeRoots(double *norms)
{
    if constexpr (N == Norm::L2)
        for (int c = 0; c < C; ++c) norms[c] = std::sqrt(norms[c]);
}

// ---- Integers

inline Vec<u8> magnitude(Vec<u8> a) { return a; }
inline Vec<u16> magnitude(Vec<u16> a) { return a; }
inline Vec<u16> magnitude(Vec<s16> a) { return (Vec<u16>)_mm256_abs_epi16((__m256i)a); }
template <class V>
auto distance(V a, V b)
{
    return (Vec<std::make_unsigned_t<Lane<V>>>)(max(a, b) - min(a, b));
}

/// The terms of a norm, and what adds them up. A sum of squares is still to be rooted.
template <Norm N, Layout L, class V>
auto term(V a)
{
    if constexpr (N == Norm::L2) return Factors{a, a};
    else return magnitude(a);
}
template <Norm N, Layout L, class V>
auto term(V a, V b)
{
    if constexpr (N == Norm::L2 && L.stored == 1 && std::is_same_v<V, Vec<u8>>) {
        const auto difference = [](__m256i pairs) { return dotPairs((Vec<u8>)pairs, (Vec<s8>)all(s16(0xFF01))); };
        const auto x = (__m256i)a, y = (__m256i)b;
        return Wide<s16>{difference(_mm256_unpacklo_epi8(x, y)), difference(_mm256_unpackhi_epi8(x, y))};
    } else return term<N, L>(distance(a, b));
}
template <Norm N, class T, Layout L, class U = std::make_unsigned_t<T>>
using TallyOf = std::conditional_t<N == Norm::Inf, Largest<U>,
                                   std::conditional_t<N == Norm::L1, SumTally<U, L>, ProductTally<T, L>>>;

// ---- Floats, in single precision. The norm of two images is that of the first one minus the second.

template <Norm N>
inline constexpr auto joinLanes = [](auto a, auto b) {
    if constexpr (N == Norm::Inf) return larger(a, b);
    else return a + b;
};
template <Norm N>
inline constexpr auto addValue = [](auto sum, auto... x) {
    const auto d = (x - ...);
    if constexpr (N == Norm::L2) return fma(d, d, sum);
    else return joinLanes<N>(sum, magnitude(d));
};

/// In three channels, 24 lanes take the elements in turn. In the others, whole groups come first, by sets of eight
/// lanes, and the first set takes what is left of the row.
template <Norm N, int C, int images>
struct FastNorm {
    static constexpr bool byTwos = N == Norm::L1 && images == 1; // adds two elements before they join a lane
    static constexpr bool oneSet = byTwos || (images == 2 && (N == Norm::L2 || (N == Norm::Inf && C == 1)));
    static constexpr int sets = C == 3 ? 3 : oneSet ? 1 : 2;
    std::array<Vec<float>, sets> lanes{};

    void row(ptrdiff_t n, const auto *...p)
    {
        if constexpr (C == 3) return deal(lanes, n, addValue<N>, p...);
        constexpr int group = byTwos ? 16 : 8 * sets;
        const ptrdiff_t whole = n / group * group;
        if constexpr (byTwos)
            for (ptrdiff_t i = 0; i < whole; i += group)
                lanes[0] += (magnitude(load(p + i)), ...) + (magnitude(load(p + i + 8)), ...);
        else if constexpr (N == Norm::L2)
            deal(
                lanes, whole, [](auto sum, auto... x) { return sum + (x - ...) * (x - ...); }, p...);
        else deal(lanes, whole, addValue<N>, p...);
        deal(lanes.data(), n - whole, addValue<N>, (p + whole)...);
    }
    void result(double *to)
    {
        if constexpr (N == Norm::Inf && C == 1 && images == 2) lanes[0] = larger(lanes[0], Vec<float>{});
        write<C>(fold<C>(lanes, joinLanes<N>), to);
    }
};

// ---- Floats, in double precision

template <Norm N>
inline constexpr auto addPrecisely = [](Vec<double> sum, auto... x) {
    if constexpr (N == Norm::L1) return sum + toDouble(magnitude((x - ...)));
    else {
        const auto d = (toDouble(x) - ...);
        return fma(d, d, sum);
    }
};

/// Four lanes for each channel, and a sum for the pixels that a row has beyond whole groups.
template <Norm N, int C, int images>
struct PreciseNorm {
    static constexpr int group = C * (C == 3 && N == Norm::L1 && images == 1 ? 8 : 4);
    std::array<Vec<double>, C> lanes{};
    Vec<double> others{};

    void row(ptrdiff_t n, const auto *...p)
    {
        const ptrdiff_t whole = n / group * group;
        deal(lanes, whole, addPrecisely<N>, p...);
        others = singly<C>(others, n - whole, addPrecisely<N>, (p + whole)...);
    }
    void result(double *to) const
    {
        const auto sums = fold<C>(lanes, plus);
        for (int c = 0; c < C; ++c) to[c] = others[c] + sums[c];
    }
};

/// One channel: even and odd columns apart.
template <int images>
struct PreciseNorm<Norm::L1, 1, images> : SumsByRow<2, 8, addPrecisely<Norm::L1>> {
    void result(double *to) const { *to = this->sums[0] + this->sums[1]; }
};
template <>
struct PreciseNorm<Norm::L2, 1, 1> {
    Vec<double> sums{};

    void row(ptrdiff_t n, const float *p)
    {
        // Of whole sixteens, the even columns have eight lanes and the odd ones four, which take the elements by turns.
        constexpr auto square = addPrecisely<Norm::L2>;
        const Vec4<s32> even{-1, 0, -1, 0};
        const ptrdiff_t whole = n / 16 * 16;
        if (whole) {
            std::array<Vec<double>, 4> lanes{sums};
            for (ptrdiff_t i = 0; i < whole; i += 16)
                for (int k = 0; k < 2; ++k) {
                    const auto x = loadLanes<4>(p + i + 4 * k);
                    const auto y = (Vec4<s32>)loadLanes<4>(p + i + 8 + 4 * k);
                    lanes[k] = square(square(lanes[k], x), (Vec4<float>)(y & ~even));
                    lanes[k + 2] = square(lanes[k + 2], (Vec4<float>)(y & even));
                }
            const auto total = fold<2>(lanes, plus);
            sums = Vec<double>{total[0], total[1]};
        }
        sums = singly<2>(sums, n - whole, square, p + whole);
    }
    void result(double *to) const { *to = sums[0] + sums[1]; }
};

/// The elements of a row before its groups of G begin: those up to a multiple of `alignment` bytes, or all where there
/// is none.
inline ptrdiff_t headOf(const float *p, ptrdiff_t n, int alignment, int G)
{
    const int past = int(std::uintptr_t(p) % unsigned(alignment)), head = past ? (alignment - past) / 4 : 0;
    return past % 4 || n < head + G ? n : head;
}

/// The difference of one channel: eight lanes for the elements from the second image's first aligned one on.
template <>
struct PreciseNorm<Norm::L2, 1, 2> {
    std::array<Vec<double>, 2> lanes{};
    Vec<double> others{};

    void row(ptrdiff_t n, const float *a, const float *b)
    {
        const auto add = [](Vec<double> sum, Vec4<float> a, Vec4<float> b) {
            const auto d = toDouble(a) - toDouble(b);
            return sum + d * d;
        };
        const ptrdiff_t head = n < 15 ? 0 : headOf(b, n, 16, 8), end = head + (n - head) / 8 * 8;
        others = singly<1>(others, head, add, a, b);
        deal(lanes, end - head, addPrecisely<Norm::L2>, a + head, b + head);
        others = singly<1>(others, n - end, add, a + end, b + end);
    }
    void result(double *to) const { *to = fold<1>(lanes, plus)[0] + others[0]; }
};

template <Norm N, int C, int images, bool precise>
using StateOf = std::conditional_t<precise && N != Norm::Inf, PreciseNorm<N, C, images>, FastNorm<N, C, images>>;

} // namespace own
