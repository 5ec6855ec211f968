#pragma once

#include "core/vec.h"

/// Weighted sums of neighbours in a line: p(i) is the one i steps further.
namespace own {

/// a * K + b.
template <int K, class V>
constexpr V more(V a, V b)
{
    if constexpr (std::is_same_v<V, Vec<float>>) return fma(a, all(float(K)), b);
    else return a * K + b;
}

inline constexpr auto sum3 = [](auto p) { return p(-1) + p(0) + p(1); };
inline constexpr auto smooth3 = [](auto p) { return more<2>(p(0), p(-1) + p(1)); };
inline constexpr auto scharr3 = [](auto p) { return more<10>(p(0), (p(-1) + p(1)) * 3); };
inline constexpr auto smooth5 = [](auto p) { return more<4>(p(-1) + p(1), more<6>(p(0), p(-2) + p(2))); };

// Differences. Where they are 0, they are exactly that.
inline constexpr auto rise3 = [](auto p) { return p(1) - p(-1); };
inline constexpr auto fall3 = [](auto p) { return p(-1) - p(1); };
inline constexpr auto rise5 = [](auto p) { return more<2>(p(1) - p(-1), p(2) - p(-2)); };
inline constexpr auto fall5 = [](auto p) { return more<2>(p(-1) - p(1), p(-2) - p(2)); };
inline constexpr auto bend3 = [](auto p) { return more<-2>(p(0), p(-1) + p(1)); };
inline constexpr auto bend5 = [](auto p) { return more<-2>(p(0), p(-2) + p(2)); };

} // namespace own
