#pragma once

#include "datamove/Rearrange.h"
#include "filter/FixedMask.h"
#include "filter/Taps.h"

namespace own {

/// A mask for both derivatives at once: columns are smoothed, and their differences taken; then the differences of the
/// ones along a row, and the others smoothed.
template <int Radius, auto Smooth, auto Across, auto Down>
struct Gradient {
    static constexpr Reach reach{Radius, Radius, Radius, Radius};
    static constexpr int terms = 2;
    static void column(auto s, auto t) { t(0, Smooth(s)), t(1, Down(s)); }

    template <class W>
    static Vec<W> across(const W *smoothed)
    {
        return settled(Across([=](int x) { return load(smoothed + x); }));
    }
    template <class W>
    static Vec<W> down(const W *differences)
    {
        return settled(Smooth([=](int x) { return load(differences + x); }));
    }

private:
    /// Without the -0 that equal numbers have between them where the caller rounds downwards.
    template <class V>
    static V settled(V v)
    {
        if constexpr (std::is_same_v<Lane<V>, float>) return (V)((Vec<s32>)v & (v != 0));
        else return v;
    }
};

/// Of three channels, a pixel takes both derivatives of the one with the steepest gradient, the first of equals.
template <class G, class W>
class SteepestChannel {
    static constexpr int most = mostOfPiece / 3, tile = lanes<W>, halo = 2 * mostBeside;

public:
    SteepestChannel(Terms<W> terms, ptrdiff_t n)
    {
        const Rearrange<sizeof(W), Images<1, 1, 1>, Images<3>> apart({0, 1, 2});
        constexpr int radius = G::reach.left;
        W planes[2][3][most + halo + tile];
        const ptrdiff_t all = n + 2 * radius, last = std::max<ptrdiff_t>(all - tile, 0);
        for (int i = 0; i < 2; ++i)
            for (ptrdiff_t x = 0; x < all; x += tile) {
                const ptrdiff_t at = std::min(x, last);
                apart((Pixel<sizeof(W)> *)&planes[i][0][at], (Pixel<sizeof(W)> *)&planes[i][1][at],
                      (Pixel<sizeof(W)> *)&planes[i][2][at],
                      (const Pixel<3 * sizeof(W)> *)(terms(i) + (at - radius) * 3));
            }
        for (ptrdiff_t i = 0; i < n; i += tile) {
            Vec<W> bestX{}, bestY{};
            Vec<float> steepest{};
            for (int c = 0; c < 3; ++c) {
                const Vec<W> gx = G::across(planes[0][c] + radius + i), gy = G::down(planes[1][c] + radius + i);
                const Vec<float> fx = asFloat(gx), fy = asFloat(gy), steepness = fma(fx, fx, fy * fy);
                const auto better = c == 0 ? all32(-1) : (Vec<s32>)(steepness > steepest);
                bestX = chosen(better, gx, bestX), bestY = chosen(better, gy, bestY);
                steepest = chosen(better, steepness, steepest);
            }
            store(x + i, bestX), store(y + i, bestY);
        }
    }

    alignas(32) W x[most + tile], y[most + tile];

private:
    static Vec<s32> all32(s32 v) { return own::all(v); }
    template <class V>
    static V chosen(Vec<s32> mask, V a, V b)
    {
        return (V)_mm256_blendv_epi8((__m256i)b, (__m256i)a, (__m256i)mask);
    }
    static Vec<float> asFloat(Vec<s32> v) { return toFloat(v); }
    static Vec<float> asFloat(Vec<float> v) { return v; }
};

/// Covers a region with calls of row(x, y, place), each for a piece of a row: x(i) and y(i) are vectors of the
/// derivatives in type W, which has 32 bits where there are three channels.
template <class G, class W, int Channels, class T, class F>
void eachGradient(const MaskSource &source, const F &row)
{
    inPieces<G, W, Channels, T>(source, [&](Terms<W> terms, const T *, Place place) {
        if constexpr (Channels == 1) {
            row([=](ptrdiff_t i) { return G::across(terms(0) + i); },
                [=](ptrdiff_t i) { return G::down(terms(1) + i); }, place);
        } else {
            const SteepestChannel<G, W> best(terms, place.n);
            row([&](ptrdiff_t i) { return load(best.x + i); }, [&](ptrdiff_t i) { return load(best.y + i); }, place);
        }
    });
}

} // namespace own
