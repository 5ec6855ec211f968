/*
 * Exports window filters whose weights fall in a straight line from the middle outwards. Bartlett
 * supplies only the formulas; the shared templates are instantiated with it, with true for the Sep
 * names and false for the others.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/WindowWeights.h"

using namespace own;

namespace {

/// A triangle, from 1 to 0.
struct Bartlett {
    static void line(float *weights, s32 n)
    {
        // Only the first n / 2 weights are written: n = 5 gives 0 and 0.5, and leaves out the
        // middle one. For n = 1 the slope is infinite, but the loop doesn't run.
        const float slope = 2 / float(n - 1);
        for (s32 i = 0; i < n / 2; ++i) weights[i] = float(i) * slope;
    }
    static float scale(s32 width) { return 2 / float(width); }
    static Vec<float> radial(Vec<float> distance, Vec<float>, Vec<float> scale, Vec<s32> inside)
    {
        // The mask works on the bits, so a lane where `inside` is zero becomes exactly 0, whatever
        // its distance.
        return (Vec<float>)((Vec<s32>)(all(1.f) - distance * scale) & inside);
    }
    static Vec<float> weight(Vec<float> radial) { return radial; }
};

} // namespace

AXOI_EXPORT(axoiWinBartlettGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinBartlettSepGetBufferSize, windowSize)
AXOI_EXPORT(axoiWinBartlettSep_16u_C1IR, applyWindowInPlace<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_16u_C1R, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_32f_C1IR, applyWindowInPlace<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_32f_C1R, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_8u_C1IR, applyWindowInPlace<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlettSep_8u_C1R, applyWindow<Bartlett, true>)
AXOI_EXPORT(axoiWinBartlett_16u_C1IR, applyWindowInPlace<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_16u_C1R, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_32f_C1IR, applyWindowInPlace<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_32f_C1R, applyWindow<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_8u_C1IR, applyWindowInPlace<Bartlett, false>)
AXOI_EXPORT(axoiWinBartlett_8u_C1R, applyWindow<Bartlett, false>)
