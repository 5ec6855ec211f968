#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "filter/Medians.h"

using namespace own;

namespace {

template <Layout L, class T>
Status filterCross(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, MaskShape mask)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             failIf(mask != MaskShape3x3 && mask != MaskShape5x5, StatusBadMask)))
        return bad;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    const auto at = [=](int x, int y) { return Rows<const T>{from(y) + x * L.stored, srcStep}; };
    if (mask == MaskShape3x3) {
        const auto ofFive = [](int, auto... values) __attribute__((always_inline)) { return median(values...); };
        map<L>(size, ofFive, to, at(0, 0), at(-1, 0), at(1, 0), at(0, -1), at(0, 1));
    } else {
        const auto ofNine = [](int, auto first, auto... others) __attribute__((always_inline))
        {
            decltype(first) v[] = {first, others...};
            for (int i = 0; i < 9; i += 3) order(v[i], v[i + 1]), order(v[i + 1], v[i + 2]), order(v[i], v[i + 1]);
            return medianOf9([&](int i, int rank) __attribute__((always_inline)) { return v[3 * i + rank]; });
        };
        map<L>(size, ofNine, to, at(0, 0), at(-2, 0), at(-1, 0), at(1, 0), at(2, 0), at(0, -2), at(0, -1), at(0, 1),
               at(0, 2));
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterMedianCross_16s_AC4R, filterCross<AC4>)
AXOI_EXPORT(axoiFilterMedianCross_16s_C1R, filterCross<C1>)
AXOI_EXPORT(axoiFilterMedianCross_16s_C3R, filterCross<C3>)
AXOI_EXPORT(axoiFilterMedianCross_16u_AC4R, filterCross<AC4>)
AXOI_EXPORT(axoiFilterMedianCross_16u_C1R, filterCross<C1>)
AXOI_EXPORT(axoiFilterMedianCross_16u_C3R, filterCross<C3>)
AXOI_EXPORT(axoiFilterMedianCross_8u_AC4R, filterCross<AC4>)
AXOI_EXPORT(axoiFilterMedianCross_8u_C1R, filterCross<C1>)
AXOI_EXPORT(axoiFilterMedianCross_8u_C3R, filterCross<C3>)
