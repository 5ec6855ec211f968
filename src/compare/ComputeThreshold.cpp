#include <algorithm>
#include <cmath>

#include "axoi/compare.h"
#include "core/checks.h"
#include "core/export.h"

using namespace own;

namespace {

/// How many pixels have each level.
struct Levels {
    u64 count[256];
};

Levels countLevels(ImageSize size, Rows<const u8> image)
{
    Levels levels{};
    for (int y = 0; y < size.height;) {
        // Neighbours count in different tables: one entry can't be raised twice without a wait.
        u32 part[4][256] = {};
        for (s64 counted = 0; y < size.height && counted < s64{1} << 31; ++y, counted += size.width) {
            const u8 *p = image(y);
            s32 x = 0;
            for (; x <= size.width - 8; x += 8) {
                const u64 pixels = get((const u64 *)(p + x));
                for (int i = 0; i < 8; ++i) ++part[i % 4][u8(pixels >> 8 * i)];
            }
            for (; x < size.width; ++x) ++part[0][p[x]];
        }
        for (int k = 0; k < 256; ++k) levels.count[k] += u64{part[0][k]} + part[1][k] + part[2][k] + part[3][k];
    }
    return levels;
}

/// Ties between levels hang on the last bit, so the order of the arithmetic and its fused steps are part of the result.
Status otsu(const u8 *src, s32 srcStep, ImageSize size, u8 *threshold)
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

} // namespace

AXOI_EXPORT(axoiComputeThreshold_Otsu_8u_C1R, otsu)
