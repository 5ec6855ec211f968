#pragma once

#include "core/border.h"
#include "support/image.h"

namespace test {

/// The source of a neighbourhood filter: a region, and around it no more memory than its border word promises.
template <class T>
struct BorderedImage {
    BorderedImage(Shape region, int channels, ImageSize mask, BorderMode border) :
        size(region.size), border(border), left(border & BorderLeftInMemory ? (mask.width - 1) / 2 : 0),
        top(border & BorderTopInMemory ? (mask.height - 1) / 2 : 0),
        image(Shape{{left + size.width + (border & BorderRightInMemory ? mask.width / 2 : 0),
                     top + size.height + (border & BorderBottomInMemory ? mask.height / 2 : 0)},
                    region.gap,
                    region.atEnd},
              channels)
    {
        for (T &value : constant) value = randomValue<T>();
    }

    T *first() const { return Rows{image.first, image.step}(top) + left * image.channels; }

    /// Any pixel of the region or beyond it.
    T operator()(int x, int y, int c) const
    {
        const ptrdiff_t column = borderIndex(border, left + x, image.shape.size.width),
                        row = borderIndex(border, top + y, image.shape.size.height);
        return column < 0 || row < 0 ? constant[c] : image(int(column), int(row), c);
    }
    /// Whether row y consists of constants.
    bool isConstant(int y) const { return borderIndex(border, top + y, image.shape.size.height) < 0; }
    void set(int x, int y, int c, T value) { image.set(left + x, top + y, c, value); }

    ImageSize size;
    BorderMode border;
    int left, top; // what lies in memory before the region
    Image<T> image;
    T constant[4];
};

/// A border that filters know, with any sides in memory.
inline BorderMode randomBorder()
{
    const BorderMode kinds[] = {BorderReplicate, BorderMirror, BorderConstant};
    return kinds[randomBits() % 3] | BorderMode(randomBits() & BorderAllInMemory);
}

} // namespace test
