#pragma once

#include "stats/NormSums.h"

/// Norms of arrays. No exported function has these: they complete what families may build on, and tests call them.
namespace own {

/// Two sets of lanes take the elements in turn, from the first aligned one on. Those before it and the last ones go to
/// the first set, by fours, twos and ones. A lane that gets none of these gets a zero.
template <Norm N, class T, class... Second>
T reduce(s32 n, const T *p, const Second *...q)
{
    using Lanes = typename BytesOf<T, 16>::type;
    constexpr int L = 16 / sizeof(T);
    const auto join = [](auto a, auto b) {
        if constexpr (N == Norm::Inf) return a > b ? a : b;
        else return a + b;
    };
    std::array<Lanes, 2> lanes{};
    ptrdiff_t at = 0;
    const auto take = [&](Lanes & to, int count) __attribute__((always_inline))
    {
        const auto next = [&](const T *from) __attribute__((always_inline))
        {
            Lanes x{};
            std::memcpy(&x, from + at, count * sizeof(T));
            return x;
        };
        const Lanes x = (next(p) - ... - next(q));
        to = join(to, N == Norm::L2 ? x * x : magnitude(x));
        at += count;
    };
    const auto takeFew = [&](int count) {
        if (L == 4 && count >= 4) take(lanes[0], L);
        if (count % 4 >= 2) take(lanes[0], 2);
        if (count % 2) take(lanes[0], 1);
    };

    const auto past = std::uintptr_t(p) % 16;
    const int head = past % sizeof(T) ? 0 : int((16 - past) % 16 / sizeof(T));
    if (head < n || L == 2) takeFew(head);
    while (n - at >= 2 * L) {
        take(lanes[0], L);
        take(lanes[1], L);
    }
    takeFew(int(n - at));

    const auto two = fold<2>(lanes, join);
    return L == 4 ? join(two[1], two[0]) : join(two[0], two[1]);
}

template <Norm N, class... Second>
s64 reduce(s32 n, const s16 *p, const Second *...q)
{
    using T = std::conditional_t<sizeof...(q) == 0, s16, u16>;
    return s64(totals<C1, TallyOf<N, T, C1>>(
        {n, 1}, [](auto... x) { return std::tuple(term<N, C1>(x...)); }, Rows{p, 0}, Rows{q, 0}...)[0][0]);
}

/// The norm of an array of n elements, or of the difference of two, n at least 1. Of L2 it is the square. The sum of
/// floats depends on the first array's address.
template <Norm N, class T, class Result, class... Second>
void arrayNorm(const T *array, const Second *...second, s32 n, Result *norm)
{
    *norm = Result(reduce<N>(n, array, second...));
}
inline constexpr auto ownNormInf_32f = arrayNorm<Norm::Inf, float, float>;
inline constexpr auto ownNormL1_32f = arrayNorm<Norm::L1, float, float>;
inline constexpr auto ownNormL2Sqr_32f = arrayNorm<Norm::L2, float, float>;
inline constexpr auto ownNormInf_64f = arrayNorm<Norm::Inf, double, double>;
inline constexpr auto ownNormL1_64f = arrayNorm<Norm::L1, double, double>;
inline constexpr auto ownNormL2Sqr_64f = arrayNorm<Norm::L2, double, double>;
inline constexpr auto ownNormInf_16s = arrayNorm<Norm::Inf, s16, s32>;
inline constexpr auto ownNormL1_16s = arrayNorm<Norm::L1, s16, s32>;
inline constexpr auto ownNormDiffInf_32f = arrayNorm<Norm::Inf, float, float, float>;
inline constexpr auto ownNormDiffL1_32f = arrayNorm<Norm::L1, float, float, float>;
inline constexpr auto ownNormDiffL2Sqr_32f = arrayNorm<Norm::L2, float, float, float>;
inline constexpr auto ownNormDiffInf_64f = arrayNorm<Norm::Inf, double, double, double>;
inline constexpr auto ownNormDiffL1_64f = arrayNorm<Norm::L1, double, double, double>;
inline constexpr auto ownNormDiffL2Sqr_64f = arrayNorm<Norm::L2, double, double, double>;
inline constexpr auto ownNormDiffInf_16s = arrayNorm<Norm::Inf, s16, s32, s16>;
inline constexpr auto ownNormDiffL1_16s = arrayNorm<Norm::L1, s16, s32, s16>;
inline constexpr auto ownNormDiffL2Sqr_16s = arrayNorm<Norm::L2, s16, s64, s16>;

} // namespace own
