#pragma once

#include "core/vec.h"

namespace own {

/// Computes rows of bytes from others, 32 columns at a time: f(x) gives those from column x on. f reads `rows` and
/// writes `results`, which stand for copies where the image is narrower.
template <int Rows, int Results, class F>
void eachColumn(const u8 *(&rows)[Rows], u8 *(&results)[Results], ptrdiff_t width, F f)
{
    if (width >= 32) {
        for (ptrdiff_t x = 0; x + 32 < width; x += 32) f(x);
        return f(width - 32);
    }
    u8 copies[Rows][32]{}, made[Results][32];
    u8 *to[Results];
    for (int i = 0; i < Rows; ++i) std::memcpy(copies[i], rows[i], std::size_t(width)), rows[i] = copies[i];
    for (int i = 0; i < Results; ++i) to[i] = results[i], results[i] = made[i];
    f(0);
    for (int i = 0; i < Results; ++i) std::memcpy(to[i], made[i], std::size_t(width));
}

} // namespace own
