#pragma once

#include <type_traits>
#include <utility>

/// Numbers as constants: f takes std::integral_constant, or just an int, which the compiler knows once f is inlined.
namespace own {

/// f(0, 1, 2 and so on), which are N numbers.
template <int N, class F>
[[gnu::always_inline]] constexpr auto withFirst(F &&f)
{
    return [&]<int... I>(std::integer_sequence<int, I...>) { return f(std::integral_constant<int, I>{}...); }
    (std::make_integer_sequence<int, N>{});
}

/// f(0), f(1) and so on, N times. A loop would keep vectors in memory.
template <int N, class F>
[[gnu::always_inline]] inline void each(F f)
{
    [&]<int... I>(std::integer_sequence<int, I...>) { (f(std::integral_constant<int, I>{}), ...); }
    (std::make_integer_sequence<int, N>{});
}

/// f(n), and true, if n is one of these numbers.
template <int... Known, class F>
[[gnu::always_inline]] inline bool withOneOf(int n, F f)
{
    return ((n == Known && (f(std::integral_constant<int, Known>{}), true)) || ...);
}

} // namespace own
