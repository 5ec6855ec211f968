#include "core/known.h"
#include "geometry/Halve.h"
#include "geometry/Taps.h"

using namespace own;

template <class T>
void own::resizeTile(int channels, const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst, u8 *buffer)
{
    const bool fixed = spec.weightType == ElementType16s, antialiasing = spec.antialiasing,
               halves = spec.x.ratio() == 2 && spec.y.ratio() == 2;
    withOneOf<1, 3, 4>(channels, [&](auto constant) {
        constexpr int Channels = constant();
        // Pixels with taps beyond the source are only rounded otherwise in fixed point and with antialiasing.
        const auto run = [&]<class Inner, class Edge>(Inner, Edge) {
            resample<Inner, Edge, Channels>(tile, {spec, spec.y}, {spec, spec.x}, src, dst, buffer,
                                            fixed || antialiasing);
        };
        if (!antialiasing && spec.interpolation == InterpolationLinear) {
            if constexpr (std::is_integral_v<T>)
                if (halves && (sizeof(T) == 1 ? fixed : (tile.x.border & 15) != BorderMirror))
                    return halve<Channels, sizeof(T) == 1>({tile.x.count, tile.y.count}, src, dst, buffer);
            if constexpr (sizeof(T) == 1)
                if (fixed) return run(Fixed(), FixedEdge());
            return run(Floating<T>(), Floating<T>());
        }
        if constexpr (sizeof(T) == 8 && Channels > 1) return; // only lines have such images
        else if (antialiasing && (spec.x.shrinks() || spec.y.shrinks())) reduceTile(Channels, spec, tile, src, dst);
        else
            withOneOf<1, 2, 3>(spec.x.radius, [&](auto radius) {
                constexpr int taps = 2 * radius();
                if constexpr (sizeof(T) == 1 && taps > 2)
                    if (fixed) return run(FixedPoint<taps>(), FixedPoint<taps>());
                if constexpr (sizeof(T) == 1)
                    if constexpr (taps == 4) // where a load has room for several positions
                        if (!antialiasing && (Channels == 1 || (Channels == 3 && !spec.x.shrinks())))
                            return run(FourBytes(), FourBytes());
                if constexpr (std::is_integral_v<T>) run(Weighted<T, taps>(), CutOff<T, taps>());
                else run(Weighted<T, taps>(), Weighted<T, taps>());
            });
    });
}

template void own::resizeTile(int, const ResizeSpec &, const Tile &, Rows<const u8>, Rows<u8>, u8 *);
template void own::resizeTile(int, const ResizeSpec &, const Tile &, Rows<const u16>, Rows<u16>, u8 *);
template void own::resizeTile(int, const ResizeSpec &, const Tile &, Rows<const s16>, Rows<s16>, u8 *);
template void own::resizeTile(int, const ResizeSpec &, const Tile &, Rows<const float>, Rows<float>, u8 *);
template void own::resizeTile(int, const ResizeSpec &, const Tile &, Rows<const double>, Rows<double>, u8 *);
