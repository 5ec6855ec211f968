#include "geometry/Taps.h"

using namespace own;

template <class T>
void own::resizeByTaps(int channels, const ResizeSpec &spec, const Tile &tile, Rows<const T> src, Rows<T> dst,
                       u8 *buffer)
{
    const auto run = [&]<class Inner, class Edge>(Inner, Edge) {
        withOneOf<1, 3, 4>(channels, [&](auto constant) {
            // 64f images have one channel.
            constexpr int Channels = sizeof(T) < 8 ? constant() : 1;
            resample<Inner, Edge, Channels>(tile, {spec, spec.y}, {spec, spec.x}, src, dst, buffer, spec.antialiasing);
        });
    };
    const auto runWith = [&]<int taps>(std::integral_constant<int, taps>) {
        if constexpr (sizeof(T) == 1 && taps > 2)
            if (spec.weightType == ElementType16s) return run(FixedPoint<taps>(), FixedPoint<taps>());
        if constexpr (sizeof(T) == 1)
            // Where a load has room for several positions.
            if (taps == 4 && !spec.antialiasing && (channels == 1 || (channels == 3 && !spec.x.shrinks())))
                return run(FourBytes(), FourBytes());
        if constexpr (std::is_integral_v<T>) run(Weighted<T, taps>(), CutOff<T, taps>());
        else run(Weighted<T, taps>(), Weighted<T, taps>());
    };
    if (spec.x.radius == 1) runWith(std::integral_constant<int, 2>());
    else if (spec.x.radius == 2) runWith(std::integral_constant<int, 4>());
    else runWith(std::integral_constant<int, 6>());
}

template void own::resizeByTaps(int, const ResizeSpec &, const Tile &, Rows<const u8>, Rows<u8>, u8 *);
template void own::resizeByTaps(int, const ResizeSpec &, const Tile &, Rows<const u16>, Rows<u16>, u8 *);
template void own::resizeByTaps(int, const ResizeSpec &, const Tile &, Rows<const s16>, Rows<s16>, u8 *);
template void own::resizeByTaps(int, const ResizeSpec &, const Tile &, Rows<const float>, Rows<float>, u8 *);
template void own::resizeByTaps(int, const ResizeSpec &, const Tile &, Rows<const double>, Rows<double>, u8 *);
