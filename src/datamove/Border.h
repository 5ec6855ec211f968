#pragma once

#include "core/border.h"
#include "core/checks.h"
#include "datamove/Copy.h"
#include "datamove/Set.h"

namespace own {

/// A source region within a larger destination: `top` rows lie above it, and `left` pixels before it.
struct Frame {
    ImageSize src, dst;
    s32 top, left;

    s64 bottom() const { return s64{dst.height} - src.height - top; }
    s64 right() const { return s64{dst.width} - src.width - left; }
};

inline Status fits(Frame f)
{
    return firstOf(notEmpty(f.src), notEmpty(f.dst),
                   failIf(f.top < 0 || f.left < 0 || f.right() < 0 || f.bottom() < 0, StatusBadSize));
}

/// The source region's place in the destination.
template <Layout L, class T>
Rows<T> within(Frame frame, Rows<T> dst)
{
    return {dst(frame.top) + ptrdiff_t{frame.left} * L.stored, dst.step};
}

/// Which pixel of a row of n stands for pixel i: replicateIndex and its kin.
using BorderRule = ptrdiff_t(ptrdiff_t i, ptrdiff_t n);

/// Writes what lies to the left and right of a region: in column x, the pixel in column rule(x, width) of the source's
/// row, which has `bytes` bytes, and no fewer than leastRow. `region` are the region's own rows, or those from which
/// they are still to be copied.
void writeSides(Frame frame, int pixel, BorderRule rule, Rows<char> inner, Rows<const char> region,
                Rows<const char> src, ptrdiff_t bytes);
constexpr int leastRow = 32;

template <class T>
bool isElsewhere(Rows<const T> src, Rows<T> inner)
{
    return src.first != inner.first || src.step != inner.step;
}

/// Writes what lies around a region: its own pixels, chosen by the rule in rows and columns. Alpha stays. The region is
/// copied first if its source lies elsewhere, which must not overlap it then.
template <Layout L, BorderRule rule, class T>
void extend(Frame frame, Rows<T> inner, Rows<const std::type_identity_t<T>> src)
{
    constexpr int pixel = L.stored * sizeof(T), used = L.used * sizeof(T);
    const ptrdiff_t width = frame.src.width, height = frame.src.height, left = frame.left, top = frame.top;
    const Rows<char> bytes = bytesOf(inner);
    if (!L.hasAlpha() && width * pixel >= leastRow) {
        writeSides(frame, pixel, rule, bytes, bytesOf(src), bytesOf(src), width * pixel);
    } else {
        if (isElsewhere(src, inner)) copyPixels<L>(frame.src, inner, src);
        const auto column = [=](ptrdiff_t x) { return Rows{bytes.first + x * pixel, bytes.step}; };
        for (ptrdiff_t x = -left; x < width + frame.right(); ++x)
            if (x < 0 || x >= width) copyParts<used, pixel, pixel>({1, height}, column(x), column(rule(x, width)));
    }
    const auto row = [=](ptrdiff_t y) { return Rows{inner(y) - left * L.stored, 0}; };
    for (ptrdiff_t y = -top; y < height + frame.bottom(); ++y)
        if (y < 0 || y >= height) copyPixels<L>({frame.dst.width, 1}, row(y), row(rule(y, height)));
}

/// Writes one value around a region. Alpha stays. The region is copied first, as above.
template <Layout L, class T>
void surround(Frame frame, Rows<T> inner, Rows<const std::type_identity_t<T>> src, const T *value)
{
    const s32 width = frame.src.width, height = frame.src.height, right = s32(frame.right());
    const auto set = [=](ptrdiff_t x, ptrdiff_t y, ImageSize size) {
        if (size.width && size.height) setPixels<L>(size, Rows{inner(y) + x * L.stored, inner.step}, value);
    };
    if constexpr (L.hasAlpha()) {
        if (isElsewhere(src, inner)) copyPixels<L>(frame.src, inner, src);
        set(-frame.left, 0, {frame.left, height});
        set(width, 0, {right, height});
    } else {
        char row[leastRow];
        std::memcpy(row, value, L.stored * sizeof(T));
        const auto first = [](ptrdiff_t, ptrdiff_t) { return ptrdiff_t{0}; };
        writeSides(frame, L.stored * sizeof(T), first, bytesOf(inner), bytesOf(src), {row, 0}, sizeof row);
    }
    set(-frame.left, -frame.top, {frame.dst.width, frame.top});
    set(-frame.left, height, {frame.dst.width, s32(frame.bottom())});
}

/// The same, with the whole destination in place of the region within it.
template <Layout L, BorderRule rule, class T>
void copyExtended(Frame frame, Rows<T> dst, Rows<const std::type_identity_t<T>> src)
{
    extend<L, rule>(frame, within<L>(frame, dst), src);
}
template <Layout L, class T>
void copySurrounded(Frame frame, Rows<T> dst, Rows<const std::type_identity_t<T>> src, const T *value)
{
    surround<L>(frame, within<L>(frame, dst), src, value);
}

/// A source volume within a larger destination: `front` planes lie before it.
struct VolumeFrame {
    VolumeSize src, dst;
    s32 top, left, front;

    Frame plane() const { return {{src.width, src.height}, {dst.width, dst.height}, top, left}; }
};

/// The rows and planes of a volume.
template <class T>
struct VolumeRows {
    T *first;
    s32 planeStep, step;

    Rows<T> operator()(ptrdiff_t z) const { return {Rows{first, planeStep}(z), step}; }
};
template <class T>
VolumeRows(T *, s32, s32) -> VolumeRows<T>;

/// What the exported functions check. A function without a value gives anything but null.
template <class T>
Status check(VolumeFrame f, VolumeRows<const T> src, VolumeRows<T> dst, const void *value)
{
    const auto positive = [](auto... values) { return ((values > 0) && ...); };
    return firstOf(
        notNull(src.first, dst.first),
        failIf(!positive(f.src.width, f.src.height, f.src.depth, f.dst.width, f.dst.height, f.dst.depth),
               StatusBadSize),
        failIf(!positive(src.step, dst.step) || src.planeStep < src.step || dst.planeStep < dst.step, StatusBadStep),
        failIf(f.top < 0 || f.left < 0 || f.front < 0, StatusBadSize), notNull(value), fits(f.plane()),
        failIf(f.dst.depth < s64{f.src.depth} + f.front, StatusBadSize));
}

} // namespace own
