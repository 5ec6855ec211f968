#pragma once

#include "geometry/Chrominance.h"
#include "geometry/Taps.h"

/// Resizing 4:2:2 images, whose rows hold the luminance of each pixel beside one of the two chrominance values that it
/// shares with its neighbour. Filtered rows hold all luminance, then all chrominance; joined, a pixel is one element of
/// 16 bits.
namespace own {

/// Pixels as they are, for positions with one tap.
struct OneTap {
    using V = u8;
    using W = u8;
    static constexpr int taps = 1, planes = 0;
    template <int Channels, int Rows>
    static auto blend(Weights<u8>, s32, auto pixels)
    {
        return pixels;
    }
    static auto join(std::array<const u8 *, 1> rows, std::array<u8, 0>)
    {
        return [row = rows[0]](ptrdiff_t i) { return loadAs<u16>(row + i); };
    }
};

template <class Arithmetic>
struct WithChrominance {
    static auto join(auto rows, auto weights, ptrdiff_t chrominance)
    {
        return [ part = Arithmetic::join(rows, weights), chrominance ](ptrdiff_t i) __attribute__((always_inline))
        {
            const auto luminance = part(i), other = part(chrominance + i);
            if constexpr (sizeof(luminance[0]) == 2) return luminance + (other << 8);
            else return held(luminance) + (held(other) << 8); // some kernels have negative weights
        };
    }

private:
    static Vec<s32> held(Vec<s32> v) { return min(max(v, all(0)), all(255)); }
};

struct PairAxes {
    TileAxis y, luminance, chrominance; // the last one in pairs
};

/// The source begins with an even pixel. Widths are even, and weights those of the luminance.
template <class Arithmetic>
void resizePairs(const PairAxes &axes, Weights<typename Arithmetic::W> weightsY,
                 Weights<typename Arithmetic::W> weightsX, Rows<const u8> src, Rows<u8> dst)
{
    using V = typename Arithmetic::V;
    constexpr int taps = Arithmetic::taps, most = 512;
    constexpr ptrdiff_t chrominance = most + 32, stride = 2 * chrominance;
    const ptrdiff_t between = 2 * (axes.luminance.origin & 1); // bytes from an even pixel to the tile's first one
    for (s32 done = 0; done < axes.luminance.count; done += most) {
        const s32 n = std::min(axes.luminance.count - done, most);
        const TileAxis x = axes.luminance.part(done, n), pairs = axes.chrominance.part(done / 2, n / 2);
        const Gather<u8, V, 1, taps, most, 1, V, PixelPlace{2, 0, 1}> luminance(x);
        const Gather<u8, V, 2, taps, most, 1, V, PixelPlace{4, 1, 2}> chrominances(pairs);
        alignas(32) V rows[taps][stride]{};
        V *ring[taps];
        for (int k = 0; k < taps; ++k) ring[k] = rows[k];
        eachRow(
            axes.y, src, ring,
            [&](std::span<const RowPass<u8, V>> passes) {
                RowPass<u8, V> first[2], second[2];
                for (std::size_t i = 0; i < passes.size(); ++i) {
                    const auto [row, later, filtered] = passes[i];
                    first[i] = {row + between, later + between, filtered};
                    second[i] = {row, later, filtered + chrominance};
                }
                luminance.template run<Arithmetic>({first, passes.size()}, 0, luminance.steps, weightsX.from(x.offset));
                chrominances.template run<Arithmetic>({second, passes.size()}, 0, chrominances.steps,
                                                      weightsX.from(pairs.offset));
            },
            [&](s32 i, const std::array<const V *, taps> &filtered) {
                writeRow<WithChrominance<Arithmetic>>((u16 *)dst(i) + done, 0, n, n, false, filtered,
                                                      weightsY.template at<Arithmetic::planes>(axes.y.offset + i),
                                                      chrominance);
            });
    }
}

} // namespace own
