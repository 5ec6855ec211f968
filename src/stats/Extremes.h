#pragma once

#include <cmath>
#include <limits>

#include "core/checks.h"
#include "core/walk.h"

namespace own {

/// The ends of T's range, where a search for the least and the largest value begins.
template <class T>
inline constexpr T highest = std::is_integral_v<T> ? std::numeric_limits<T>::max() : std::numeric_limits<T>::infinity();
template <class T>
inline constexpr T lowest = std::is_integral_v<T> ? std::numeric_limits<T>::min() : -std::numeric_limits<T>::infinity();

/// Still there after the search, they mean that it met only NaNs.
template <class T>
void nanIfNone(T &least, T &most)
{
    if constexpr (std::is_floating_point_v<T>)
        if (least > most) least = most = std::numeric_limits<T>::quiet_NaN();
}

/// The extremes that are wanted of an image.
enum class End { Least, Most, Both };

/// An extreme of each channel, and the first row of the part of the image in which it comes first.
template <class T>
struct Extreme {
    T values[4];
    s32 rows[4];
};
template <class T>
struct Extremes {
    Extreme<T> least, most;
};

/// The extremes of each channel. A NaN counts only where there is nothing else. The search is over when all that is
/// wanted of the layout's used channels is at the ends of T's range; what else it finds need not be complete.
template <class T>
Extremes<T> extremesOf(ImageSize size, Layout layout, Rows<const T> src, End wanted = End::Both);

/// The first pixel, from row y on, in which channel c has the value.
template <int C, class T>
ImagePoint placeOf(T value, int c, ImageSize size, Rows<const T> src, s32 y);

// What the exported functions do.

template <End end, Layout L, class T>
Status extreme(const T *src, s32 srcStep, ImageSize size, T *values)
{
    if (Status bad = firstOf(notNull(src, values), notEmpty(size))) return bad;
    const auto found = extremesOf(size, L, Rows{src, srcStep}, end);
    std::memcpy(values, (end == End::Least ? found.least : found.most).values, L.used * sizeof(T));
    return StatusOk;
}

template <Layout L, class T>
Status bothExtremes(const T *src, s32 srcStep, ImageSize size, T *least, T *most)
{
    if (Status bad = firstOf(notNull(src, least, most), notEmpty(size))) return bad;
    const auto found = extremesOf(size, L, Rows{src, srcStep});
    std::memcpy(least, found.least.values, L.used * sizeof(T));
    std::memcpy(most, found.most.values, L.used * sizeof(T));
    return StatusOk;
}

template <End end, Layout L, class T>
Status placedExtreme(const T *src, s32 srcStep, ImageSize size, T *values, s32 *x, s32 *y)
{
    if (Status bad = firstOf(notNull(src, values, x, y), notEmpty(size))) return bad;
    const auto found = extremesOf(size, L, Rows{src, srcStep}, end);
    const auto &[all, rows] = end == End::Least ? found.least : found.most;
    for (int c = 0; c < L.used; ++c) {
        const bool isNan = std::isnan(double(all[c]));
        const auto at = isNan ? ImagePoint{} : placeOf<L.stored>(all[c], c, size, Rows{src, srcStep}, rows[c]);
        put(values + c, all[c]), put(x + c, at.x), put(y + c, at.y);
    }
    return StatusOk;
}

/// The lesser or the larger one of each two elements. Where one is a NaN or both are zeros, the second's stays.
template <End end, Layout L = C1, class T>
Status every(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src1, src2, dst), notEmpty(size), positive(src1Step, src2Step, dstStep)))
        return bad;
    const auto f = [](int, auto a, auto b) { return end == End::Least ? min(a, b) : max(a, b); };
    map<merged<L>>(mergedArea(size, L), f, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step});
    return StatusOk;
}

} // namespace own
