#include "stats/Norm.h"

#include "axoi/stats.h"
#include "core/export.h"
#include "stats/NormSums.h"

using namespace own;

template <Norm N, Layout L, class T, class... Hint>
Status own::channelNorms(const T *src, s32 srcStep, ImageSize size, double *norms, Hint... hint)
{
    if (Status bad = checkImages<T>(size, norms, {src, srcStep})) return bad;
    constexpr int C = L.stored;
    const bool precise = hintIs(AccuracyHintHigh, hint...);
    const Rows rows = precise ? Rows{src, srcStep} : wholeElements(Rows{src, srcStep});
    if constexpr (std::is_same_v<T, float>) {
        if (precise) reduceRows<StateOf<N, C, 1, true>>(size, C, norms, rows);
        else reduceRows<StateOf<N, C, 1, false>>(size, C, norms, rows);
    } else if (N == Norm::L2 && sizeof(T) == 1 && size.width > stripWidth) {
        std::fill_n(norms, C, 0.0);
        for (ptrdiff_t x = 0; x < size.width; x += stripWidth) {
            double strip[C];
            const s32 width = s32(std::min<ptrdiff_t>(stripWidth, size.width - x));
            channelNorms<N, L>(src + x * C, srcStep, {width, size.height}, strip);
            for (int c = 0; c < C; ++c) norms[c] = std::fma(strip[c], strip[c], norms[c]);
        }
    } else {
        const auto [all] = totals<L, TallyOf<N, T, L>>(
            size, [](auto a) { return std::tuple(term<N, L>(a)); }, rows);
        write<C>(all, norms);
    }
    takeRoots<N, C>(norms);
    return StatusOk;
}

AXOI_EXPORT(axoiNorm_Inf_8u_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_8u_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_8u_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_Inf_16u_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_16u_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_16u_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_Inf_16s_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_16s_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_16s_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_Inf_32f_C1R, channelNorms<Norm::Inf, C1>)
AXOI_EXPORT(axoiNorm_Inf_32f_C3R, channelNorms<Norm::Inf, C3>)
AXOI_EXPORT(axoiNorm_Inf_32f_C4R, channelNorms<Norm::Inf, C4>)
AXOI_EXPORT(axoiNorm_L1_8u_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_8u_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_8u_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L1_16u_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_16u_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_16u_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L1_16s_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_16s_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_16s_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L1_32f_C1R, channelNorms<Norm::L1, C1>)
AXOI_EXPORT(axoiNorm_L1_32f_C3R, channelNorms<Norm::L1, C3>)
AXOI_EXPORT(axoiNorm_L1_32f_C4R, channelNorms<Norm::L1, C4>)
AXOI_EXPORT(axoiNorm_L2_8u_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_8u_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_8u_C4R, channelNorms<Norm::L2, C4>)
AXOI_EXPORT(axoiNorm_L2_16u_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_16u_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_16u_C4R, channelNorms<Norm::L2, C4>)
AXOI_EXPORT(axoiNorm_L2_16s_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_16s_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_16s_C4R, channelNorms<Norm::L2, C4>)
AXOI_EXPORT(axoiNorm_L2_32f_C1R, channelNorms<Norm::L2, C1>)
AXOI_EXPORT(axoiNorm_L2_32f_C3R, channelNorms<Norm::L2, C3>)
AXOI_EXPORT(axoiNorm_L2_32f_C4R, channelNorms<Norm::L2, C4>)
