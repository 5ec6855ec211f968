/*
 * Computes the norm of the first image minus the second for each channel. One template checks the
 * arguments, lets a float state or an integer tally add up the rows, puts the sums into norms and
 * roots them there for L2. The exports at the end bind it to their names.
 */
#include "axoi/stats.h"
#include "core/export.h"
#include "stats/NormSums.h"

using namespace own;

// The integer branch doesn't read the hint, so the pack can be empty there.
template <Norm N, Layout L, class T, class... Hint>
static Status normDiff(const T *src1, s32 src1Step, const T *src2, s32 src2Step, ImageSize size, double *norms,
                       Hint... hint)
{
    const Rows a{src1, src1Step}, b{src2, src2Step};
    // A failed check returns before norms is written.
    if (Status bad = checkImages(size, norms, a, b)) return bad;
    constexpr int C = L.stored;
    if constexpr (std::is_same_v<T, float>) {
        // For Inf both branches use FastNorm and differ just in wholeElements.
        if (hintIs(AccuracyHintHigh, hint...)) reduceRows<StateOf<N, C, 2, true>>(size, C, norms, a, b);
        else reduceRows<StateOf<N, C, 2, false>>(size, C, norms, wholeElements(a), wholeElements(b));
    } else {
        // One tally gives one total, so the binding has one name. Distances are unsigned whatever
        // T is: -30000 and 30000 lie 60000 apart, which u16 holds and s16 doesn't.
        const auto [all] = totals<L, TallyOf<N, std::make_unsigned_t<T>, L>>(
            size, [](auto a, auto b) { return std::tuple(term<N, L>(a, b)); }, wholeElements(a), wholeElements(b));
        write<C>(all, norms);
    }
    // In L2, two pixels that differ by 3 and 4 leave 9 + 16 = 25 here, which becomes 5.
    takeRoots<N, C>(norms);
    return StatusOk;
}

// The norm and the layout are given here, and the pixel type is deduced.
AXOI_EXPORT(axoiNormDiff_Inf_8u_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_8u_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_8u_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_Inf_16u_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_16u_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_16u_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_Inf_16s_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_16s_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_16s_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_Inf_32f_C1R, normDiff<Norm::Inf, C1>)
AXOI_EXPORT(axoiNormDiff_Inf_32f_C3R, normDiff<Norm::Inf, C3>)
AXOI_EXPORT(axoiNormDiff_Inf_32f_C4R, normDiff<Norm::Inf, C4>)
AXOI_EXPORT(axoiNormDiff_L1_8u_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_8u_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_8u_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L1_16u_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_16u_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_16u_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L1_16s_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_16s_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_16s_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L1_32f_C1R, normDiff<Norm::L1, C1>)
AXOI_EXPORT(axoiNormDiff_L1_32f_C3R, normDiff<Norm::L1, C3>)
AXOI_EXPORT(axoiNormDiff_L1_32f_C4R, normDiff<Norm::L1, C4>)
AXOI_EXPORT(axoiNormDiff_L2_8u_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_8u_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_8u_C4R, normDiff<Norm::L2, C4>)
AXOI_EXPORT(axoiNormDiff_L2_16u_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_16u_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_16u_C4R, normDiff<Norm::L2, C4>)
AXOI_EXPORT(axoiNormDiff_L2_16s_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_16s_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_16s_C4R, normDiff<Norm::L2, C4>)
AXOI_EXPORT(axoiNormDiff_L2_32f_C1R, normDiff<Norm::L2, C1>)
AXOI_EXPORT(axoiNormDiff_L2_32f_C3R, normDiff<Norm::L2, C3>)
AXOI_EXPORT(axoiNormDiff_L2_32f_C4R, normDiff<Norm::L2, C4>)
