#include "filter/Bordered.h"

using namespace own;

void Bordered::cover(const Work &work, Room room, bool copied) const
{
    const ptrdiff_t width = size.width, height = size.height;
    char few[4096];
    if (room.bytes < ptrdiff_t{sizeof few}) room.first = few, room.bytes = sizeof few;
    const auto buffer = (char *)room.first;

    // A part from copies, as many rows at a time as there is room for. Their windows share rows, which move up.
    // Returns false if there is none for a single one.
    const auto copyRows = [&](ptrdiff_t x, ptrdiff_t y, ptrdiff_t w, ptrdiff_t h) {
        const ptrdiff_t across = w + window.width - 1, step = across * work.pixel, shared = window.height - 1,
                        behind = std::max<ptrdiff_t>(room.readable - step, 0), // the last row
            most = (room.bytes - behind) / step - shared;
        if (most < 1) return false;
        for (ptrdiff_t n = 0, kept = 0; h > 0; y += n, h -= n, kept = shared) {
            std::memmove(buffer, buffer + n * step, std::size_t(kept * step));
            // A mirror repeats rows below the last one. Those are copied together, before any of them is computed.
            n = std::min(most, std::max<ptrdiff_t>(h - window.bottom - 1, 1));
            if (h <= most) n = h;
            else if (room.inWindows && most >= window.height)
                n = h - (h - most + shared) / window.height * window.height;
            work.copy(*this, x - window.left, y - window.top + kept, across, n + shared - kept, buffer + kept * step);
            std::memset(buffer + (n + shared) * step, 0, std::size_t(behind)); // no floats that raise exceptions
            work.run(work.filter, buffer, step, {s32(x), s32(y), s32(w), s32(n)});
        }
        return true;
    };
    const auto copy = [&](ptrdiff_t x, ptrdiff_t y, ptrdiff_t w, ptrdiff_t h) {
        for (const ptrdiff_t end = x + w; x < end; x += w)
            while (!copyRows(x, y, std::min(w, end - x), h)) w /= 2;
    };
    const ptrdiff_t left = border & BorderLeftInMemory ? 0 : window.left,
                    right = border & BorderRightInMemory ? 0 : window.right,
                    top = border & BorderTopInMemory ? 0 : window.top,
                    bottom = border & BorderBottomInMemory ? 0 : window.bottom;
    const bool open = left || right || top || bottom;
    if (copied || (open && (width <= window.width || height <= window.height))) return copy(0, 0, width, height);

    const ptrdiff_t w = width - left - right, h = height - top - bottom;
    if (top) copy(0, 0, width, top);
    if (bottom) copy(0, height - bottom, width, bottom);
    if (left) copy(0, top, left, h);
    if (right) copy(width - right, top, right, h);
    if ((w + window.width - 1) * work.pixel < room.readable) return copy(left, top, w, h);
    const char *windows = (const char *)first + (top - window.top) * step + (left - window.left) * work.pixel;
    work.run(work.filter, windows, step, {s32(left), s32(top), s32(w), s32(h)});
}
