#pragma once

#include "core/control.h"
#include "core/scratch.h"
#include "filter/Bordered.h"
#include "volume/Volume.h"

/// What a specification begins with; the taps of a kernel follow it. It lies at any address.
struct VolumeFilterSpec {
    own::s32 tag, kind;
    VolumeSize size;
    own::s32 divisor, inDoubles;
    own::s32 unused[6];
};
static_assert(sizeof(VolumeFilterSpec) == 52);

/// What the filters of volumes share. Windows of even sizes reach a voxel further back.
namespace own {

enum : BorderMode { BorderFrontInMemory = 0x1000, BorderBackInMemory = 0x2000, VolumeInMemory = 0x30F0 };

constexpr s32 volumeFilterTag = 0x4B617390;

constexpr double countOf(VolumeSize size) { return double(size.width) * size.height * size.depth; }

/// A kernel's taps at any address, one after another, or backwards with a step of -1.
template <class Sum_, class Tap, int step = 1>
struct StoredTaps {
    using Sum = Sum_;
    static constexpr int period = 1;
    Vec<Sum> operator()(ptrdiff_t tap, int) const { return all(Sum(get(first + step * tap))); }

    const Tap *first;
    int width, height;
};

/// For windowSums, where elements are whole numbers: finish(sums) makes eight of them, from a vector of singles or two
/// of doubles.
template <class F>
auto wholeNumbers(F finish)
{
    return [=]<class T, class S, int V>(T *to, const S(&sums)[V]) {
        constexpr int n = lanes<Lane<S>>;
        const auto part = [&](ptrdiff_t i) { return finish(sums + i / n); };
        for (int i = 0; i < V * n; i += lanes<T>) store(to + i, joined<T>(part, i));
    };
}

/// The bytes of the copies with their borders.
inline double borderedBytes(VolumeSize mask, VolumeSize size, int element)
{
    const auto far = [](s32 n) { return n == 2 ? 2 : n / 2; };
    const s32 halfDepth = mask.depth / 2;
    const double w = mask.width, h = mask.height, d = mask.depth, W = size.width, H = size.height, D = size.depth,
                 rx = far(mask.width), ry = far(mask.height), rz = halfDepth;
    const double most =
        std::max({ry > 0 ? D * (w + W - 1) * (h + ry - 1) : 0, rx > 0 ? D * (h + H - 1) * (w + rx - 1) : 0,
                  rz > 0 ? (rx + W - 1) * (d + D - 1) * (ry + H - 1) : 0, (w + W - 1) * (h + H - 1) * (d + D - 1)});
    return std::floor((most * element + 63) / 64) * 64 + 32;
}
inline double tapsBytes(VolumeSize mask) { return std::floor((4 * countOf(mask) + 63) / 64) * 64; }

inline Status giveSizes(double specSize, double bufferSize, s32 *spec, s32 *buffer)
{
    if (std::max(specSize, bufferSize) > 0x7FFFFFFF) return StatusSizeOverflow;
    *spec = s32(specSize), *buffer = s32(bufferSize);
    return StatusOk;
}

/// A volume that goes on beyond its sides, in memory or as its border says.
template <class T>
struct BorderedVolume {
    Volume<const T> volume;
    VolumeSize size, mask;
    BorderMode border;
    const T *constant;

    s32 across() const { return size.width + mask.width - 1; }
    s32 down() const { return size.height + mask.height - 1; }

    /// Copies row y of the plane z with its borders; both count from the first window's first voxel.
    void copyRows(s32 z, s32 y, s32 rows, T *to) const
    {
        const ptrdiff_t before = mask.depth / 2, front = border & BorderFrontInMemory ? -before : 0,
                        back = size.depth + (border & BorderBackInMemory ? mask.depth - 1 - before : 0),
                        at = borderIndex(border, z - before - front, back - front);
        if (at < 0) return (void)std::fill_n(to, ptrdiff_t{rows} * across(), get(constant));
        Window window({mask.width, mask.height});
        std::swap(window.left, window.right), std::swap(window.top, window.bottom);
        const Rows<const T> plane = volume(front + at);
        const Bordered source{plane.first, plane.step, {size.width, size.height}, window, border, constant};
        Bordered::copyPixels<sizeof(T)>(source, -window.left, y - window.top, across(), rows, (char *)to);
    }
};

/// An exported function that calls filter(spec, source, dst, buffer), for specifications of these kinds.
template <auto filter, s32... kinds, class T>
Status filterBordered(const T *src, s32 srcPlaneStep, s32 srcStep, T *dst, s32 dstPlaneStep, s32 dstStep,
                      VolumeSize size, BorderMode border, const T *value, const VolumeFilterSpec *block, u8 *buffer)
{
    const bool inMemory = border == VolumeInMemory, known = inMemory || withKind(border, [](auto) {});
    if (Status bad = firstOf(notNull(src, dst, block, buffer), positive(srcPlaneStep, srcStep, dstPlaneStep, dstStep),
                             notEmpty(size), failIf(!known, StatusBadBorder), constantGiven(border, value)))
        return bad;
    const VolumeFilterSpec spec = get(block);
    if (spec.tag != volumeFilterTag || ((spec.kind != kinds) && ...)) return StatusSpecMismatch;
    // What no query grants a buffer for is refused.
    if (borderedBytes(spec.size, size, sizeof(T)) + tapsBytes(spec.size) > 0x7FFFFFFF) return StatusSizeOverflow;
    const FloatControl control = quietControl();
    filter(block, {{src, srcPlaneStep, srcStep}, size, spec.size, border, value}, {dst, dstPlaneStep, dstStep}, buffer);
    return StatusOk;
}

} // namespace own
