#include "arith/AsFloats.h"
#include "axoi/arith.h"
#include "core/checks.h"
#include "core/export.h"

using namespace own;

namespace {

template <Layout L, class T>
Status multiplyByDoubles(const T *src, s32 srcStep, const double *values, T *dst, s32 dstStep, ImageSize size,
                         AccuracyHint hint, RoundingMode mode)
{
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size))) return bad;
    const u32 rounding = mode == RoundTowardZero    ? u32{RoundDown}
                         : mode == RoundNearestEven ? u32{RoundNearest}
                                                    : currentRounding();
    const FloatControl control(RoundingBits, rounding);
    const auto run = mode == RoundHalfAway      ? multiply<L, double, true, T>
                     : hint == AccuracyHintHigh ? multiply<L, double, false, T>
                                                : multiply<L, float, false, T>;
    run(size, {dst, dstStep}, {src, srcStep}, values);
    return StatusOk;
}
template <Layout L, class T>
Status multiplyByDoubles(T *srcDst, s32 step, const double *values, ImageSize size, AccuracyHint hint,
                         RoundingMode mode)
{
    return multiplyByDoubles<L>(srcDst, step, values, srcDst, step, size, hint, mode);
}

} // namespace

AXOI_EXPORT(axoiMulC64f_16s_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16s_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16s_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16s_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16s_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_16s_C4R, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_16u_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16u_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16u_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16u_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16u_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_16u_C4R, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_32f_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_32f_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_32f_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_32f_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_32f_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_32f_C4R, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_8u_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_8u_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_8u_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_8u_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_8u_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_8u_C4R, multiplyByDoubles<C4>)
