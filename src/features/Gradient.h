#pragma once

#include <array>

#include "filter/FixedMask.h"
#include "filter/LineWeights.h"

namespace own {

/// A mask for both derivatives at once: columns are smoothed, and their differences taken; then the differences of the
/// ones along a row, and the others smoothed.
template <int Radius, auto Smooth, auto Across, auto Down>
struct Gradient {
    static constexpr Reach reach{Radius, Radius, Radius, Radius};
    static constexpr int terms = 2;
    static void column(auto s, auto t) { t(0, Smooth(s)), t(1, Down(s)); }

    template <int Channels, class W>
    static Vec<W> across(const W *smoothed)
    {
        return settled(Across([=](int x) { return load(smoothed + x * Channels); }));
    }
    template <int Channels, class W>
    static Vec<W> down(const W *differences)
    {
        return settled(Smooth([=](int x) { return load(differences + x * Channels); }));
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

/// The squares of gradients' lengths.
inline Vec<float> steepness(Vec<float> x, Vec<float> y) { return fma(x, x, y * y); }
inline Vec<float> steepness(Vec<s32> x, Vec<s32> y) { return steepness(toFloat(x), toFloat(y)); }
inline Wide<s32> steepness(Vec<s16> x, Vec<s16> y)
{
    const Wide<s16> pairs = interleaved<s16>(x, y);
    return {dotPairs(pairs.low, pairs.low), dotPairs(pairs.high, pairs.high)};
}
inline Vec<s32> isSteeper(Vec<float> a, Vec<float> b) { return (Vec<s32>)(a > b); }
inline Vec<s16> isSteeper(Wide<s32> a, Wide<s32> b) { return narrow<s16>(a.low > b.low, a.high > b.high); }
inline Wide<s32> max(Wide<s32> a, Wide<s32> b) { return {max(a.low, b.low), max(a.high, b.high)}; }

/// Of three channels, a pixel takes both derivatives of the one with the steepest gradient, the first of equals.
template <class G, class W>
class SteepestChannel {
    static constexpr int tile = lanes<W>, most = mostOfPiece + 2 * tile;

public:
    SteepestChannel(Terms<W> terms, ptrdiff_t n)
    {
        alignas(32) W across[most], down[most];
        for (ptrdiff_t i = 0; i < 3 * std::max<ptrdiff_t>(n, tile); i += tile) {
            store(across + i, G::template across<3>(terms(0) + i));
            store(down + i, G::template down<3>(terms(1) + i));
        }
        for (ptrdiff_t i = 0; i < n; i += tile) {
            i = std::min(i, std::max<ptrdiff_t>(n - tile, 0));
            Vec<W> bestX = every3rd(across + 3 * i), bestY = every3rd(down + 3 * i);
            auto steepest = steepness(bestX, bestY);
#pragma GCC unroll 2
            for (int c = 1; c < 3; ++c) {
                const Vec<W> gx = every3rd(across + 3 * i + c), gy = every3rd(down + 3 * i + c);
                const auto other = steepness(gx, gy);
                const auto better = isSteeper(other, steepest);
                bestX = chosen(better, gx, bestX), bestY = chosen(better, gy, bestY);
                steepest = max(other, steepest); // a NaN stays, and others never win
            }
            store(x + i, inOrder(bestX)), store(y + i, inOrder(bestY));
        }
        store(x + n, Vec<W>{}), store(y + n, Vec<W>{}); // whole vectors are read
    }

    alignas(32) W x[mostOfPiece / 3 + tile], y[mostOfPiece / 3 + tile];

private:
    template <class V>
    static V chosen(auto mask, V a, V b)
    {
        return (V)_mm256_blendv_epi8((__m256i)b, (__m256i)a, (__m256i)mask);
    }
    /// Elements 0, 3, 6 ... of a row, in the order that inOrder undoes: no two of them lie in the same lane of the
    /// three vectors that they come from.
    static Vec<W> every3rd(const W *p)
    {
        static constexpr auto is3rd = [] {
            std::array<std::array<u8, 32>, 2> masks{};
            for (int b = 0; b < 64; ++b) masks[b / 32][b % 32] = b / sizeof(W) % 3 ? 0 : 0xFF;
            return masks;
        }();
        return chosen(load(is3rd[0].data()), load(p),
                      chosen(load(is3rd[1].data()), load(p + tile), load(p + 2 * tile)));
    }
    static Vec<W> inOrder(Vec<W> v)
    {
        static constexpr auto orders = [] { // in the same 16 bytes, and in the others
            std::array<std::array<u8, 32>, 2> orders{};
            for (int b = 0; b < 32; ++b) {
                const int from = b / int(sizeof(W)) * 3 % tile * int(sizeof(W)) + b % int(sizeof(W));
                for (int k = 0; k < 2; ++k) orders[k][b] = (from / 16 == b / 16) == (k == 0) ? from % 16 : 0x80;
            }
            return orders;
        }();
        const auto others = (Vec<u8>)_mm256_permute4x64_epi64((__m256i)v, 0x4E);
        return (Vec<W>)(shuffle((Vec<u8>)v, load(orders[0].data())) | shuffle(others, load(orders[1].data())));
    }
};

/// Covers a region with calls of row(x, y, place), each for a piece of a row: x(i) and y(i) are vectors of the
/// derivatives in type W.
template <class G, class W, int Channels, class T, class F>
void eachGradient(const MaskSource &source, const F &row)
{
    inPieces<G, W, Channels, T>(source, [&](Terms<W> terms, const T *, Place place) {
        if constexpr (std::is_floating_point_v<W>) // vectors go on beyond the piece, where floats could raise
                                                   // exceptions
            for (int i = 0; i < G::terms; ++i)
                std::fill_n(terms(i) + (place.n + G::reach.right) * Channels,
                            (roundedUp(place.n, lanes<W>) - place.n) * Channels, W{});
        if constexpr (Channels == 1) {
            row([=](ptrdiff_t i) { return G::template across<1>(terms(0) + i); },
                [=](ptrdiff_t i) { return G::template down<1>(terms(1) + i); }, place);
        } else {
            const SteepestChannel<G, W> best(terms, place.n);
            row([&](ptrdiff_t i) { return load(best.x + i); }, [&](ptrdiff_t i) { return load(best.y + i); }, place);
        }
    });
}

} // namespace own
