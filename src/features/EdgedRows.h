#pragma once

#include <algorithm>

#include "core/vec.h"

namespace own {

/// An image that goes on beyond its sides: in memory, or with the pixels of its edge.
template <class T>
struct EdgedRows {
    Rows<const T> rows;
    ImageSize size;
    BorderMode border;

    /// to[0 .. n) = f(the pixels of a row from x on), which takes vectors. There is room for one vector more.
    template <class F, class D>
    void copy(ptrdiff_t x, ptrdiff_t y, ptrdiff_t n, D *to, F f) const
    {
        const ptrdiff_t top = border & BorderTopInMemory ? y : std::max<ptrdiff_t>(y, 0),
                        begin = border & BorderLeftInMemory ? 0 : std::max<ptrdiff_t>(std::min(-x, n), 0),
                        end = border & BorderRightInMemory ? n : std::clamp(size.width - x, begin, n),
                        last = end - lanes<T>;
        const T *const row = rows(border & BorderBottomInMemory ? top : std::min<ptrdiff_t>(top, size.height - 1));
        const auto convert = [&](const T *from, ptrdiff_t i) { store(to + i, f(load(from + i))); };
        const auto fill = [&](ptrdiff_t i, ptrdiff_t until, const T *pixel) {
            for (const auto v = f(all(get(pixel))); i < until; i += lanes<T>) store(to + i, v);
        };
        fill(0, begin, row); // first, since it may go further
        if (last < begin) {
            std::memcpy(to + begin, row + x + begin, std::size_t(end - begin) * sizeof(T));
            convert((const T *)to, begin);
        } else {
            for (ptrdiff_t i = begin; i < last; i += lanes<T>) {
                _mm_prefetch((const char *)(row + x + i) + 2 * rows.step, _MM_HINT_T0); // for large images
                convert(row + x, i);
            }
            convert(row + x, last);
        }
        fill(end, n, row + size.width - 1);
    }
};

} // namespace own
