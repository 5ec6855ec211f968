#pragma once

#include "stats/Sum.h"

/// Sums and means of the three colours of float images with alpha. No exported function has them: they complete what
/// families may build on, and tests call them.
namespace own {

/// Sixteen pixels at a time, and what a row has beyond them in fours.
struct PreciseColours {
    std::array<Vec<double>, 4> sixteens{};
    Vec<double> others{};

    void row(ptrdiff_t n, const float *p)
    {
        const ptrdiff_t whole = n / 64 * 64;
        deal(sixteens, whole, addDouble, p);
        others = inGroups<4, 4>(others, n - whole, addDouble, p + whole);
    }
    void result(double *to) const
    {
        const auto sums = fold<4>(sixteens, plus);
        for (int c = 0; c < 3; ++c) to[c] = others[c] + sums[c];
    }
};

/// Even and odd pixels of a row in single precision.
struct FastColours {
    Vec<double> sums{};

    void row(ptrdiff_t n, const float *p)
    {
        Vec<float> pairs{};
        deal(&pairs, n, plus, p);
        const auto [even, odd] = std::bit_cast<std::array<Vec4<float>, 2>>(pairs);
        sums += toDouble(even + odd);
    }
    void result(double *to) const { write<3>(sums, to); }
};

inline Status colourSums(const float *src, s32 srcStep, ImageSize size, double *sums, AccuracyHint hint)
{
    if (Status bad = firstOf(notNull(src, sums), notEmpty(size))) return bad;
    const Rows rows = wholeElements(Rows{src, srcStep});
    if (hint == AccuracyHintHigh) reduceRows<PreciseColours>(size, 4, sums, rows);
    else reduceRows<FastColours>(size, 4, sums, rows);
    return StatusOk;
}

inline Status ownMean_32f_AC4(const float *src, s32 srcStep, ImageSize size, double *means, AccuracyHint hint)
{
    if (Status bad = colourSums(src, srcStep, size, means, hint)) return bad;
    const double share = 1 / (double(size.width) * size.height);
    for (int c = 0; c < 3; ++c) means[c] *= share;
    return StatusOk;
}

} // namespace own
