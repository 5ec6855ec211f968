#pragma once

#include "core/checks.h"
#include "core/control.h"
#include "geometry/Sample.h"

/// What remapping and bilinear warps share: pixels from positions that may lie anywhere.
namespace own {

/// What maps hold, and sums of pixels are made in.
template <class T>
using MapElement = std::conditional_t<std::is_same_v<T, double>, double, float>;

constexpr SourceWindow windowOf(ImageRect r) { return {r.x, r.y, r.x + r.width - 1, r.y + r.height - 1}; }
constexpr SourceWindow windowOf(ImageSize size) { return {0, 0, size.width - 1, size.height - 1}; }

struct RemapSource {
    Rows<const char> rows;
    ImageSize size;
    SourceWindow window; // of the positions that are sampled; taps may lie outside, wherever the image has pixels
};

/// Makes `count` pixels from positions in the window. May write spareBytes more, unless these are floats or the nearest
/// ones.
template <class P>
using Sampler = void (*)(const RemapSource &, const PlacesIn<P> &, int count, char *out);

/// Kinds of a name differ in their arithmetic, and where they end the last cell.
enum class Remapping { Plain, Smooth, Warp };
template <class T, int Channels>
struct Samplers {
    static Sampler<MapElement<T>> of(SampleInterpolation kind, Remapping remapping);
    /// The nearest and linear ones of warps that keep lines parallel.
    static Sampler<double> straight(SampleInterpolation kind);
};

// ---- Checks ----

constexpr Status checkRegions(ImageSize src, ImageRect srcRoi, ImageRect dstRoi)
{
    const auto bad = [](ImageRect r) { return r.x < 0 || r.y < 0 || r.width < 1 || r.height < 1; };
    return failIf(src.width < 1 || src.height < 1 || bad(srcRoi) || bad(dstRoi), StatusBadSize);
}
constexpr Status checkInside(ImageSize src, ImageRect roi)
{
    return failIf(roi.x >= src.width || roi.y >= src.height, WarningSourceOutside);
}
/// A region's part in its image.
constexpr ImageRect cutTo(ImageSize size, ImageRect r)
{
    return {r.x, r.y, std::min(r.width, size.width - r.x), std::min(r.height, size.height - r.y)};
}
/// What a source has enough pixels for.
constexpr SampleInterpolation possibleKind(SampleInterpolation kind, ImageSize src)
{
    const s32 least = std::min(src.width, src.height);
    if (kind == SampleLanczos && least < 6) kind = SampleCubic;
    if (kind != SampleNearest && least < 4) kind = SampleLinear;
    return least == 1 ? SampleNearest : kind;
}

// ---- Up to 64 positions ----

/// A bit for each position in the window, and for each that is no number.
struct Held {
    u64 inside, unordered;
};
/// Brings positions into the window, and eight at a time those behind them, too.
template <class P>
Held hold(PlacesIn<P> &places, const SourceWindow &w, int count)
{
    using Bits = decltype(Vec<P>() < Vec<P>());
    const auto left = all(P(w.left)), top = all(P(w.top)), right = all(P(w.right)), bottom = all(P(w.bottom));
    const auto bits = [](auto mask) {
        if constexpr (sizeof(P) == 4) return u64(u32(_mm256_movemask_ps((__m256)mask)));
        else return u64(u32(_mm256_movemask_pd((__m256d)mask)));
    };
    Held held{};
    for (int k = 0; k < (count + 7) / 8 * 8; k += lanes<P>) {
        // Other operations than this comparison raise exceptions for what is no number.
        auto x = load(places.x + k), y = load(places.y + k);
        Bits none;
        if constexpr (sizeof(P) == 4) none = (Bits)_mm256_cmp_ps((__m256)x, (__m256)y, _CMP_UNORD_Q);
        else none = (Bits)_mm256_cmp_pd((__m256d)x, (__m256d)y, _CMP_UNORD_Q);
        x = (Vec<P>)((Bits)x & ~none), y = (Vec<P>)((Bits)y & ~none);
        held.inside |= bits((x >= left) & (x <= right) & (y >= top) & (y <= bottom) & ~none) << k;
        held.unordered |= bits(none) << k;
        store(places.x + k, min(max(x, left), right)), store(places.y + k, min(max(y, top), bottom));
    }
    const u64 real = ~u64{} >> (mostPlaces - count);
    return {held.inside & real, held.unordered & real};
}

template <class T>
constexpr bool writesNoMore(SampleInterpolation kind)
{
    return std::is_floating_point_v<T> || kind == SampleNearest;
}

/// Writes the first `used` bytes of the pixels whose bits are set.
template <int pixel, int used, class P>
void samplePlaces(const RemapSource &source, Sampler<P> sample, const PlacesIn<P> &places, int count, u64 which,
                  char *dst, bool noMore)
{
    if (!which) return;
    const bool whole = used == pixel && which == ~u64{} >> (mostPlaces - count);
    if (whole && noMore) return sample(source, places, count, dst);
    alignas(32) char pixels[mostPlaces * pixel + spareBytes];
    sample(source, places, count, pixels);
    if (whole) {
        std::memcpy(dst, pixels, std::size_t(count) * pixel);
    } else {
        for (int k = 0; k < count; ++k)
            if (which >> k & 1) std::memcpy(dst + k * pixel, pixels + k * pixel, used);
    }
}

// ---- Remapping ----

template <Layout L, class T>
Status remap(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, const MapElement<T> *xMap, s32 xMapStep,
             const MapElement<T> *yMap, s32 yMapStep, T *dst, s32 dstStep, ImageSize size,
             SampleInterpolation interpolation);

} // namespace own
