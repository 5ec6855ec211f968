/*
 * Exports window filters with weights of 0.54 minus 0.46 times a cosine. Hamming finds them in two
 * ways: for a line by a recurrence in double precision, and for a radius as an angle that weight
 * puts through a polynomial in single precision.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/WindowWeights.h"

using namespace own;

namespace {

constexpr double pi = 3.14159265358979323846;

/// The sine of a - pi / 2, which has three parts here, for a from 0 to pi. Callers know these weights to the bit.
Vec<float> sineFromMiddle(Vec<float> a)
{
    // Taking pi / 2 away in parts, the largest first, keeps low bits that a single float would
    // lose. Regrouping these steps can change the last bits of the weights.
    const Vec<float> x = a - 1.5703125f - 0.0004837513f - 7.5495336e-8f, square = x * x;
    Vec<float> sine = 2.6300338e-6f * square;
    sine = (sine + -0.00019820665f) * square;
    sine = (sine + 0.0083332155f) * square;
    return (sine + -0.16666666f) * (square * x) + x;
}

/// A cosine, from 1 to 0.08.
struct Hamming {
    /// Each cosine follows from the ones before it.
    static void line(float *weights, s32 n)
    {
        const double step = 2 * pi / (n - 1), c = std::cos(step), twice = 2 * std::cos(2 * step);
        double a[4] = {0.46, 0.46 * c};
        a[2] = 2 * c * a[1] - a[0], a[3] = 2 * c * a[2] - a[1];
        for (s32 i = 0; i < n / 2; ++i) {
            weights[i] = float(0.54 - a[i % 4]);
            // Before this step, a holds 0.46 times the cosines of steps i to i + 3. The one just
            // used makes room for step i + 4, since cos(i + 4) = 2 cos(2) cos(i + 2) - cos(i),
            // counted in steps.
            a[i % 4] = twice * a[(i + 2) % 4] - a[i % 4];
        }
    }
    static float scale(s32 width) { return float(2 * pi / width); }
    static Vec<float> radial(Vec<float> distance, Vec<float> a, Vec<float> scale, Vec<s32> inside)
    {
        // A masked lane gets the angle 0, whose sine is about -1, so its weight is about 0.08 and
        // not 0.
        return (Vec<float>)((Vec<s32>)((a - distance) * scale) & inside);
    }
    static Vec<float> weight(Vec<float> a) { return 0.54f + 0.46f * sineFromMiddle(a); }
};

} // namespace

AXOI_EXPORT(axoiWinHammingGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinHammingSepGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinHammingSep_16u_C1IR, applyWindowInPlace<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_16u_C1R, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_32f_C1IR, applyWindowInPlace<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_32f_C1R, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_8u_C1IR, applyWindowInPlace<Hamming, true>)
AXOI_EXPORT(axoiWinHammingSep_8u_C1R, applyWindow<Hamming, true>)
AXOI_EXPORT(axoiWinHamming_16u_C1IR, applyWindowInPlace<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_16u_C1R, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_32f_C1IR, applyWindowInPlace<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_32f_C1R, applyWindow<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_8u_C1IR, applyWindowInPlace<Hamming, false>)
AXOI_EXPORT(axoiWinHamming_8u_C1R, applyWindow<Hamming, false>)
