#pragma once

#include "core/control.h"
#include "core/export.h"
#include "core/scratch.h"
#include "geometry/Remap.h"
#include "geometry/Warp.h"

/// What all bilinear warps share.
namespace own {

/// From destination to source, by a bilinear polynomial: of the position, or of its place in a quadrangle, from (0, 0)
/// in the first corner to (1, 1) in the third.
class BilinearMap {
public:
    BilinearMap() = default;
    explicit BilinearMap(const std::array<double, 8> &coeffs) : coeffs(coeffs) {}
    BilinearMap(const Quad &quad, const std::array<double, 8> &coeffs) : coeffs(coeffs), quad(quad), inQuad(true) {}

    /// The sources of `count` pixels from x on. They depend on nothing but column and row.
    void operator()(s32 x, s32 y, int count, Places &places) const;

private:
    std::array<double, 8> coeffs{};
    Quad quad{};
    bool inQuad = false;
};

/// A call's arguments, and what its plan makes of them.
struct BilinearWarp {
    const void *src;
    ImageSize srcSize;
    s32 srcStep;
    ImageRect srcRoi;
    void *dst;
    s32 dstStep;
    ImageRect dstRoi;
    SampleInterpolation interpolation;
    u8 *buffer;

    BilinearMap map{};
    SampleInterpolation kind = 0;
    bool straight = false; // lines stay parallel
    bool inside = true;    // the source of all pixels lies in its region; else each is looked at
    s32 first = 0, last = -1;
    const Span *spans = nullptr; // of rows from the first to the last; null: the whole region
    Quad edges{};                // whose slanted sides are smoothed
    bool smooth = false;

    Status checkPointers() const { return notNull(src, dst, buffer); }
    Status checkSizes() const { return checkRegions(srcSize, srcRoi, dstRoi); }
    Status checkSteps() const { return positive(srcStep, dstStep); }
    void cover(const Coverage &covered)
    {
        Span *const rows = Scratch(buffer).take<Span>(covered.rows(), alignof(Span));
        covered.write(rows);
        first = covered.first, last = covered.last, spans = rows;
    }
};

/// The pixels of a region whose middles a quadrangle covers.
inline Coverage coverage(const Quad &quad, ImageRect region)
{
    return {Polygon(quad), boxOf(region), runsClockwise(quad)};
}
/// Interpolations without their bit for smooth edges.
constexpr SampleInterpolation kindOf(SampleInterpolation interpolation) { return interpolation & ~SampleSmoothEdge; }
constexpr Status checkWarpKind(SampleInterpolation kind, bool alsoCatmullRom = false)
{
    return failIf(kind != SampleNearest && kind != SampleLinear && kind != SampleCubic &&
                      !(alsoCatmullRom && kind == SampleCatmullRom),
                  StatusBadInterpolation);
}

template <int pixel, class P>
void warpPlaces(const BilinearWarp &w, const RemapSource &source, Sampler<P> sample, PlacesIn<P> &places, int count,
                char *dst, bool noMore)
{
    const Held held = hold(places, source.window, count);
    const u64 which = w.inside ? ~u64{} >> (mostPlaces - count) & ~held.unordered : held.inside;
    samplePlaces<pixel, pixel>(source, sample, places, count, which, dst, noMore);
}

template <class T, int Channels>
[[gnu::noinline]] void warpRows(const BilinearWarp &w)
{
    constexpr int pixel = Channels * sizeof(T);
    const RemapSource source{{(const char *)w.src, w.srcStep},
                             w.srcSize,
                             w.inside ? windowOf(w.srcSize) : windowOf(cutTo(w.srcSize, w.srcRoi))};
    const bool noMore = writesNoMore<T>(w.kind);
    const bool doubles = w.straight && (w.kind == SampleNearest || w.kind == SampleLinear);
    const Span region{w.dstRoi.x, w.dstRoi.x + w.dstRoi.width - 1};
    for (s32 y = w.first; y <= w.last; ++y) {
        const Span span = w.spans ? common(w.spans[y - w.first], region) : region;
        for (s64 x = span.first; x <= span.last; x += mostPlaces) {
            const int count = int(std::min<s64>(mostPlaces, span.last - x + 1));
            char *const dst = Rows{(char *)w.dst, w.dstStep}(y) + ptrdiff_t(x) * pixel;
            Places places;
            w.map(s32(x), y, count, places);
            if (doubles) {
                warpPlaces<pixel>(w, source, Samplers<T, Channels>::straight(w.kind), places, count, dst, noMore);
            } else {
                // Singles hide what rounding does, but for positions on the first column or row.
                const auto single = [](const double *from, float *to) {
                    const Vec<float> v = toFloat(load(from), load(from + 4));
                    store(to, (Vec<float>)((Vec<s32>)v & ~(v * v < 1e-20f)));
                };
                PlacesIn<float> singles;
                for (int k = 0; k < count; k += 8)
                    single(places.x + k, singles.x + k), single(places.y + k, singles.y + k);
                warpPlaces<pixel>(w, source, Samplers<T, Channels>::of(w.kind, Remapping::Warp), singles, count, dst,
                                  noMore);
            }
        }
    }
}

template <class T, int Channels>
Status runWarp(const BilinearWarp &w)
{
    const FloatControl quiet = quietControl<T>();
    warpRows<T, Channels>(w);
    if (!w.smooth) return StatusOk;
    const ImageRect r = w.dstRoi;
    const auto at = [&](const Point &p) { return Rows{(T *)w.dst, w.dstStep}(s32(p[1])) + ptrdiff_t(p[0]) * Channels; };
    visitCrossings(
        w.edges, runsClockwise(w.edges), {r.x, r.x + r.width - 1}, {r.y, r.y + r.height - 1}, 0,
        [&](const Crossing &c) { blendPixel<T, Channels>(at(c.target), at(c.inside), c.weight, c.insideWeight); });
    return StatusOk;
}

/// The warps forwards of images with one channel, for volumes of one plane, too.
template <class T>
Status warpBilinear(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, T *dst, s32 dstStep,
                    ImageRect dstRoi, const double (*coeffs)[4], SampleInterpolation interpolation, u8 *buffer);
Status warpBilinearBufferSize(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, WarpDirection direction,
                              const double (*coeffs)[4], SampleInterpolation interpolation, s32 *size);

} // namespace own
