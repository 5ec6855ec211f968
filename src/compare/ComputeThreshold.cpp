#include <algorithm>
#include <cmath>

#include "axoi/compare.h"
#include "core/checks.h"
#include "core/export.h"
#include "stats/Levels.h"

namespace own {

/// Ties between levels hang on the last bit, so the order of the arithmetic and its fused steps are part of the result.
static Status otsu(const u8 *src, s32 srcStep, ImageSize size, u8 *threshold)
{
    if (Status bad = firstOf(notNull(src, threshold), notEmpty(size), failIf(srcStep < size.width, StatusBadStep)))
        return bad;
    const Levels levels = countLevels(size, Rows{src, srcStep});
    double sum = 0;
    for (int k = 0; k < 256; ++k) sum += (k + 0.5) * double(levels.count[k]);
    const double share = 1 / (double(size.width) * size.height), mean = sum * share;

    constexpr double least = 0x1p-23; // a class with fewer of the pixels doesn't count
    double below = 0, moment = 0, greatest = 0;
    int best = 0;
    for (int k = 0; k < 256; ++k) {
        const double part = share * double(levels.count[k]);
        below += part;
        const double above = 1 - below;
        moment = std::fma(k + 0.5, part, moment);
        if (std::min(below, above) < least || std::max(below, above) > 1 - least) continue;
        const double n = std::fma(moment, below + above, -(below * mean)), variance = n * n / (below * above);
        if (variance > greatest) greatest = variance, best = k;
    }
    *threshold = u8(best);
    return StatusOk;
}

} // namespace own

using namespace own;

AXOI_EXPORT(axoiComputeThreshold_Otsu_8u_C1R, otsu)
