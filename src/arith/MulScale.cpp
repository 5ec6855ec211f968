#include "arith/TwoImages.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

template <Layout L, class T>
Status multiplyFractions(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size)
{
    const Status empty = notEmpty(size), first = L.stored > 1 && !L.hasAlpha() ? empty : Status{StatusOk};
    if (Status bad = firstOf(first, notNull(src1, src2, dst), positive(src1Step, src2Step, dstStep), empty)) return bad;
    combineImages<FractionProduct, L>(size, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiMulScale_16u_AC4IR, multiplyFractions<AC4>)
AXOI_EXPORT(axoiMulScale_16u_AC4R, multiplyFractions<AC4>)
AXOI_EXPORT(axoiMulScale_16u_C1IR, multiplyFractions<C1>)
AXOI_EXPORT(axoiMulScale_16u_C1R, multiplyFractions<C1>)
AXOI_EXPORT(axoiMulScale_16u_C3IR, multiplyFractions<C3>)
AXOI_EXPORT(axoiMulScale_16u_C3R, multiplyFractions<C3>)
AXOI_EXPORT(axoiMulScale_16u_C4IR, multiplyFractions<C4>)
AXOI_EXPORT(axoiMulScale_16u_C4R, multiplyFractions<C4>)
AXOI_EXPORT(axoiMulScale_8u_AC4IR, multiplyFractions<AC4>)
AXOI_EXPORT(axoiMulScale_8u_AC4R, multiplyFractions<AC4>)
AXOI_EXPORT(axoiMulScale_8u_C1IR, multiplyFractions<C1>)
AXOI_EXPORT(axoiMulScale_8u_C1R, multiplyFractions<C1>)
AXOI_EXPORT(axoiMulScale_8u_C3IR, multiplyFractions<C3>)
AXOI_EXPORT(axoiMulScale_8u_C3R, multiplyFractions<C3>)
AXOI_EXPORT(axoiMulScale_8u_C4IR, multiplyFractions<C4>)
AXOI_EXPORT(axoiMulScale_8u_C4R, multiplyFractions<C4>)
