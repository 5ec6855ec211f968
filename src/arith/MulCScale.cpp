#include "arith/Constant.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

struct MultiplyFraction {
    template <Layout L, class T>
    static Status run(const T *src, s32 srcStep, const T *values, T *dst, s32 dstStep, ImageSize size)
    {
        if (Status bad = firstOf(notNull(src, values, dst), positive(srcStep, dstStep), notEmpty(size))) return bad;
        combine<FractionProduct, L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values);
        return StatusOk;
    }
};

} // namespace

AXOI_EXPORT(axoiMulCScale_16u_AC4IR, withConstants<MultiplyFraction, AC4>)
AXOI_EXPORT(axoiMulCScale_16u_AC4R, withConstants<MultiplyFraction, AC4>)
AXOI_EXPORT(axoiMulCScale_16u_C1IR, withConstants<MultiplyFraction, C1>)
AXOI_EXPORT(axoiMulCScale_16u_C1R, withConstants<MultiplyFraction, C1>)
AXOI_EXPORT(axoiMulCScale_16u_C3IR, withConstants<MultiplyFraction, C3>)
AXOI_EXPORT(axoiMulCScale_16u_C3R, withConstants<MultiplyFraction, C3>)
AXOI_EXPORT(axoiMulCScale_16u_C4IR, withConstants<MultiplyFraction, C4>)
AXOI_EXPORT(axoiMulCScale_16u_C4R, withConstants<MultiplyFraction, C4>)
AXOI_EXPORT(axoiMulCScale_8u_AC4IR, withConstants<MultiplyFraction, AC4>)
AXOI_EXPORT(axoiMulCScale_8u_AC4R, withConstants<MultiplyFraction, AC4>)
AXOI_EXPORT(axoiMulCScale_8u_C1IR, withConstants<MultiplyFraction, C1>)
AXOI_EXPORT(axoiMulCScale_8u_C1R, withConstants<MultiplyFraction, C1>)
AXOI_EXPORT(axoiMulCScale_8u_C3IR, withConstants<MultiplyFraction, C3>)
AXOI_EXPORT(axoiMulCScale_8u_C3R, withConstants<MultiplyFraction, C3>)
AXOI_EXPORT(axoiMulCScale_8u_C4IR, withConstants<MultiplyFraction, C4>)
AXOI_EXPORT(axoiMulCScale_8u_C4R, withConstants<MultiplyFraction, C4>)
