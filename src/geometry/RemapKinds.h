#pragma once

#include "geometry/RemapBytes.h"

/// The interpolations of remapping. Each finds the taps of 64 positions first, then makes pixels of them.
namespace own {

// ---- Nearest ----

enum class Halfway { Up, Even };

template <int pixel, Halfway halfway, class P>
void sampleNearest(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    alignas(32) s64 at[mostPlaces];
    for (int k = 0; k < count; k += 8) {
        const auto nearest = [](const P *p, s32 last) {
            Vec<s32> whole;
            if constexpr (halfway == Halfway::Even) whole = rounded(load(p));
            else whole = wholes(p, 0.5);
            return max(min(whole, all(last)), all(0));
        };
        storeDistances(at + k, nearest(places.x + k, source.size.width - 1),
                       nearest(places.y + k, source.size.height - 1), pixel, source.rows.step);
    }
    const char *const first = source.rows.first;
    for (int k = 0; k < count; ++k) std::memcpy(out + k * pixel, first + ptrdiff_t(at[k]), pixel);
}

// ---- Sums in floats ----

/// One pixel in doubles, with the image's edges repeated; halves up.
template <class Kind, class T, int Channels, class P>
[[gnu::noinline]] void sampleExactly(const RemapSource &source, P x, P y, T *out)
{
    constexpr int taps = Kind::taps;
    double weights[2][taps];
    s32 place[2][taps];
    const auto axis = [](P at, s32 length, double *weights, s32 *place) {
        const s32 base = s32(at + P(Kind::around.carry));
        Kind::weighExactly(double(at - P(base)), weights);
        for (int k = 0; k < taps; ++k) place[k] = std::clamp(base - Kind::around.before + k, 0, length - 1);
    };
    axis(x, source.size.width, weights[0], place[0]), axis(y, source.size.height, weights[1], place[1]);
    for (int c = 0; c < Channels; ++c) {
        double sum = 0;
        for (int r = 0; r < taps; ++r) {
            const auto row = (const T *)source.rows(place[1][r]) + c;
            double part = 0;
            for (int k = 0; k < taps; ++k) part += weights[0][k] * double(get(row + ptrdiff_t{place[0][k]} * Channels));
            sum += weights[1][r] * part;
        }
        if constexpr (std::is_integral_v<T>) {
            constexpr double least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
            sum = std::clamp(std::floor(sum + 0.5), least, most);
        } else if (sizeof(T) == 4 && std::abs(sum) < double(std::numeric_limits<T>::min())) {
            sum = 0;
        }
        put(out + c, T(sum));
    }
}

/// A region of one column or row has no neighbours: its pixels are doubled.
template <class Kind, class T, int Channels, class P>
void sampleThin(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    constexpr int pixel = Channels * sizeof(T);
    const SourceWindow &w = source.window;
    char copies[2][2 * mostPlaces * pixel];
    FirstTaps<MapElement<T>> taps{};
    for (int k = 0; k < count; ++k) {
        const s32 x = std::clamp(s32(places.x[k]), w.left, std::max(w.left, w.right - 1)),
                  y = std::clamp(s32(places.y[k]), w.top, std::max(w.top, w.bottom - 1));
        taps.at[k] = 2 * k * pixel, taps.x[k] = places.x[k] - P(x), taps.y[k] = places.y[k] - P(y);
        copyTaps<2, pixel>(source.rows, w, nullptr, x, y, copies[0] + taps.at[k], sizeof copies[0]);
    }
    blend<Kind, T, Channels>(taps, {copies[0], sizeof copies[0]}, count, (T *)out);
}

template <class Kind, class T, int Channels, LastCell last, class P>
void sampleSums(const RemapSource &source, const PlacesIn<P> &places, int count, char *out)
{
    constexpr int pixel = Channels * sizeof(T);
    constexpr bool isExact = requires { Kind::weighExactly(0, nullptr); };
    const SourceWindow &w = source.window;
    if constexpr (last == LastCell::Window)
        if (w.left == w.right || w.top == w.bottom) return sampleThin<Kind, T, Channels>(source, places, count, out);

    u64 edges = ~u64{} >> (mostPlaces - count);
    if constexpr (!(std::is_same_v<Kind, LanczosTaps> && sizeof(T) == 8)) {
        if (!isExact || std::min(source.size.width, source.size.height) >= Kind::taps) {
            FirstTaps<MapElement<T>> taps;
            edges = locate<pixel>(source, places, count, Kind::around, last, taps);
            blend<Kind, T, Channels>(taps, source.rows, count, (T *)out);
        }
    }
    if constexpr (isExact)
        for (int k = 0; edges; ++k, edges >>= 1)
            if (edges & 1) sampleExactly<Kind, T, Channels>(source, places.x[k], places.y[k], (T *)out + k * Channels);
}

// ---- All kinds ----

template <class T, int Channels>
Sampler<MapElement<T>> Samplers<T, Channels>::of(SampleInterpolation kind, Remapping remapping)
{
    using P = MapElement<T>;
    constexpr int pixel = Channels * sizeof(T);
    constexpr bool isByte = sizeof(T) == 1, isFloat = std::is_same_v<T, float>;
    const bool smooth = remapping == Remapping::Smooth;
    if (kind == SampleNearest) {
        if constexpr (sizeof(P) == 4)
            if (remapping == Remapping::Warp) return sampleNearest<pixel, Halfway::Even, P>;
        return sampleNearest<pixel, Halfway::Up, P>;
    }
    if (kind == SampleLanczos) return sampleSums<LanczosTaps, T, Channels, LastCell::Image, P>;
    if (kind == SampleCatmullRom) return sampleSums<CatmullRom<T, Channels>, T, Channels, LastCell::Image, P>;
    if (kind == SampleCubic) {
        if constexpr (isByte)
            if (!smooth) return sampleFixedCubic<Channels>;
        if constexpr (isFloat)
            if (!smooth) return sampleSums<PlainCubic, T, Channels, LastCell::Image, P>;
        return sampleSums<SmoothCubic<T, Channels>, T, Channels, LastCell::Image, P>;
    }
    if constexpr (isByte)
        if (!smooth) return sampleFixedLinear<Channels, LastCell::Window, P>;
    if constexpr (isFloat || std::is_same_v<T, u16>)
        if (!smooth) return sampleSums<PlainLinear<Channels>, T, Channels, LastCell::Window, P>;
    return sampleSums<SmoothLinear<T, Channels>, T, Channels, LastCell::Image, P>;
}

template <class T, int Channels>
Sampler<double> Samplers<T, Channels>::straight(SampleInterpolation kind)
{
    if (kind == SampleNearest) return sampleNearest<Channels *int(sizeof(T)), Halfway::Up, double>;
    if constexpr (sizeof(T) > 1) return sampleSums<PlainLinear<Channels>, T, Channels, LastCell::Image, double>;
    else if constexpr (Channels > 1) return sampleFixedLinear<Channels, LastCell::Image, double>;
    else return sampleSums<StraightLinear, T, Channels, LastCell::Image, double>;
}

} // namespace own
