#pragma once

#include <algorithm>

#include "datamove/Copy.h"

namespace own {

/// An image that goes on with zeros on all sides.
template <class T>
struct ZeroPadded {
    Rows<const T> rows;
    Area elements;

    /// n elements of a row as another type, from any place on.
    template <class W>
    void read(ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, W *to) const
    {
        const bool isRow = y >= 0 && y < elements.height;
        const ptrdiff_t begin = isRow ? std::clamp<ptrdiff_t>(-x, 0, n) : n,
                        end = std::clamp(elements.width - x, begin, n);
        const T *const from = isRow ? rows(y) + x : nullptr;
        std::fill(to, to + begin, W{});
        if (end - begin >= lanes<W>)
            inTiles(end - begin, lanes<W>, [=](ptrdiff_t i) { store(to + begin + i, loadAs<W>(from + begin + i)); });
        else
            for (ptrdiff_t i = begin; i < end; ++i) to[i] = W(get(from + i));
        std::fill(to + end, to + n, W{});
    }

    /// A rectangle, without gaps: channel c of C, whose first one `x` counts from.
    template <int C, class W>
    void readChannel(int c, ptrdiff_t x, ptrdiff_t y, Area area, W *to) const
    {
        if constexpr (C == 1) return read(x, y, area, to);
        const ptrdiff_t width = elements.width / C;
        for (ptrdiff_t i = y; i < y + area.height; ++i)
            for (ptrdiff_t j = x; j < x + area.width; ++j)
                *to++ = i >= 0 && i < elements.height && j >= 0 && j < width ? W(get(rows(i) + j * C + c)) : W{};
    }

    /// A whole rectangle, without gaps.
    template <class W>
    void read(ptrdiff_t x, ptrdiff_t y, Area area, W *to) const
    {
        for (ptrdiff_t i = 0; i < area.height; ++i) read(x, y + i, area.width, to + i * area.width);
    }
};

} // namespace own
