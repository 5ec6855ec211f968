#pragma once

#include <algorithm>

#include "core/vec.h"

namespace own {

/// Computes rows of bytes from others, 32 columns at a time: f(x) gives those from column x on. f reads `rows` and
/// writes `results`, which stand for copies where the image is narrower.
template <int Rows, int Results, class F>
void eachColumn(const u8 *(&rows)[Rows], u8 *(&results)[Results], ptrdiff_t width, F f)
{
    const ptrdiff_t last = std::max<ptrdiff_t>(width - 32, 0);
    const bool narrow = width < 32;
    u8 copies[Rows][32], made[Results][32], *to[Results];
    if (narrow) {
        std::memset(copies, 0, sizeof copies);
        for (int i = 0; i < Rows; ++i) std::memcpy(copies[i], rows[i], std::size_t(width)), rows[i] = copies[i];
        for (int i = 0; i < Results; ++i) to[i] = results[i], results[i] = made[i];
    }
    for (ptrdiff_t x = 0; x < width; x += 32) f(std::min(x, last)); // the only call, so that it is inlined
    for (int i = 0; narrow && i < Results; ++i) std::memcpy(to[i], made[i], std::size_t(width));
}

} // namespace own
