#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "datamove/Copy.h"
#include "filter/Medians.h"

using namespace own;

namespace {

/// The centre, which counts 2 `more` + 1 times, between two of its eight neighbours in their order.
template <int more>
Vec<u8> weighted(Vec<u8> centre, auto... neighbours)
{
    Vec<u8> sorted[] = {neighbours...};
    sort<8>(sorted);
    return min(max(centre, sorted[3 - more]), sorted[4 + more]);
}

Status filterWeighted(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size, s32 weight)
{
    if (Status bad =
            firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep), failIf(weight < 1, StatusBadWeight)))
        return bad;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    const auto at = [=](int x, int y) { return Rows<const u8>{from(y) + x, srcStep}; };
    const auto run = [&]<int more>(std::integral_constant<int, more>) {
        const auto f = [](int, auto... values) { return weighted<more>(values...); };
        map<C1>(size, f, to, at(0, 0), at(-1, -1), at(0, -1), at(1, -1), at(-1, 0), at(1, 0), at(-1, 1), at(0, 1),
                at(1, 1));
    };
    if (!withOneOf<0, 1, 2, 3>((weight - 1) / 2, run)) copyPixels<C1>(size, to, from);
    return weight % 2 ? StatusOk : WarningEvenWeight;
}

} // namespace

AXOI_EXPORT(axoiFilterMedianWeightedCenter3x3_8u_C1R, filterWeighted)
