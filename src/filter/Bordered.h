#pragma once

#include <algorithm>
#include <utility>

#include "core/border.h"
#include "core/checks.h"
#include "core/known.h"

namespace own {

constexpr Status notEmptyMask(ImageSize mask) { return failIf(mask.width < 1 || mask.height < 1, StatusBadMask); }
constexpr Status oddMask(ImageSize mask)
{
    return firstOf(notEmptyMask(mask), failIf(!(mask.width & mask.height & 1), StatusBadMask));
}
constexpr Status anchorInMask(ImagePoint anchor, ImageSize mask)
{
    return failIf(anchor.x < 0 || anchor.x >= mask.width || anchor.y < 0 || anchor.y >= mask.height, StatusBadAnchor);
}
/// Calls f(kind) and returns true if filters know this kind of border. It is a constant, which settles the rule before
/// a loop.
template <class F>
bool withKind(BorderMode border, F f)
{
    return withOneOf<BorderReplicate, BorderMirror, BorderConstant>(border & 15, f);
}
/// A kind of border with any sides in memory, or all sides without a kind.
inline Status knownBorder(BorderMode border)
{
    const bool known = withKind(border, [](auto) {});
    return failIf(border != BorderAllInMemory && (!known || u32(border) > 255), StatusBadBorder);
}

/// A border of constants needs one.
constexpr Status constantGiven(BorderMode border, const void *value)
{
    return failIf((border & 15) == BorderConstant && !value, StatusNullPointer);
}

/// A border value for every stored channel.
template <Layout L, class T>
struct Constant {
    Constant(BorderMode border, const T *value)
    {
        if ((border & 15) == BorderConstant) std::memcpy(values, value, L.used * sizeof(T));
    }
    T values[4]{};
};

/// The pixels that a filter reads for one of its own: `left` columns before it and `top` rows above it, `right` after
/// it and `bottom` below it. An even window reaches a pixel further right and down.
struct Window {
    explicit Window(ImageSize size) :
        width(size.width), height(size.height), left((width - 1) / 2), top((height - 1) / 2), right(width / 2),
        bottom(height / 2)
    {
    }
    ptrdiff_t width, height, left, top, right, bottom;
};

/// The source region of a neighbourhood filter. It goes on beyond its sides: in memory, or as its border says. Where
/// windows reach there, filters see copies; small masks do without, and take a MaskSource.
struct Bordered {
    const void *first;
    ptrdiff_t step;
    ImageSize size;
    Window window;
    BorderMode border;
    const void *constant; // a pixel, read with BorderConstant

    InMemory columns() const { return columnsInMemory(size, border, window); }
    InMemory rows() const { return rowsInMemory(size, border, window); }

    /// Memory for copies. A part that it can't hold is computed in pieces. It has room for the region with its borders
    /// if that is no larger than the window in one direction, else for what the windows that reach beyond any one side
    /// cover, and with `copied` for a row more. Where that is missing, columns take turns, which is too late in place.
    struct Room {
        void *first;
        ptrdiff_t bytes;
        /// Bytes that a filter may read of any row, though its windows end before. Where rows are shorter, that takes
        /// so much more room, unless 4 KB are enough: those are on the stack.
        int readable = 32;
        /// Whether pieces end a whole number of windows above the last row, where there is room for that.
        bool inWindows = false;
    };

    /// Covers the region with calls filter(Rows<const T> windows, ImageRect part), each to compute one part of it. The
    /// window of the part's pixel (x, y) begins at pixel x of windows(y). All pixels of all windows can be read, and no
    /// less of a row than `readable` says.
    ///
    /// Where windows reach beyond a side that is not in memory, they lie in a copy; with `copied`, all do. Pixels are
    /// then copied before a call computes them, so the destination may be the source.
    template <class T, int Channels, class F>
    void inParts(Room room, bool copied, const F &filter) const
    {
        cover({sizeof(T) * Channels, copyPixels<sizeof(T) * Channels>,
               [](const void *f, const char *windows, ptrdiff_t step, ImageRect part) {
                   (*(const F *)f)(Rows{(const T *)windows, step}, part);
               },
               &filter},
              room, copied);
    }

    /// Any rectangle of the region with its borders, row after row without gaps.
    template <int PixelBytes>
    static void copyPixels(const Bordered &, ptrdiff_t x, ptrdiff_t y, ptrdiff_t width, ptrdiff_t height, char *to);

private:
    struct Work {
        ptrdiff_t pixel;
        void (*copy)(const Bordered &, ptrdiff_t x, ptrdiff_t y, ptrdiff_t width, ptrdiff_t height, char *to);
        void (*run)(const void *filter, const char *windows, ptrdiff_t step, ImageRect part);
        const void *filter;
    };
    void cover(const Work &, Room, bool copied) const;
};

template <int PixelBytes>
void Bordered::copyPixels(const Bordered &b, ptrdiff_t x, ptrdiff_t y, ptrdiff_t width, ptrdiff_t height, char *to)
{
    struct Pixel {
        char bytes[PixelBytes];
    };
    const InMemory across = b.columns(), down = b.rows();
    const ptrdiff_t begin = std::clamp<ptrdiff_t>(across.begin - x, 0, width),
                    end = std::clamp(across.end - x, begin, width);
    const Rows rows{(const Pixel *)b.first, b.step};
    const auto copy = [&](auto kind) {
        for (auto d = (Pixel *)to; height--; ++y, d += width) {
            const ptrdiff_t row = down(kind, y);
            const Pixel *const s = row < down.begin ? nullptr : rows(row);
            const auto make = [&](ptrdiff_t i) {
                const ptrdiff_t column = across(kind, x + i);
                d[i] = s && column >= across.begin ? s[column] : *(const Pixel *)b.constant;
            };
            for (ptrdiff_t i = 0; i < (s ? begin : width); ++i) make(i);
            if (!s) continue;
            std::memcpy(d + begin, s + x + begin, std::size_t(end - begin) * sizeof(Pixel));
            for (ptrdiff_t i = end; i < width; ++i) make(i);
        }
    };
    withKind(b.border & 15 ? b.border : BorderReplicate, copy); // all in memory has no kind, and any will do
}

/// While rows are short, copies of them all cost less than narrow parts at both ends.
template <Layout L, class T>
bool rowsAreShort(ImageSize size, BorderMode border)
{
    const bool inMemory = (border & BorderAllInMemory) == BorderAllInMemory;
    return !inMemory && ptrdiff_t{size.width} * L.stored * int{sizeof(T)} < 1500;
}

} // namespace own
