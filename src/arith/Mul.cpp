/*
 * Multiplies images by constants or by other images, and binds each exported name to a template.
 * Only the MulC64f family has code of its own here: multiplyByDoubles picks rounding and precision
 * at run time and then calls one of three instances of multiply. The others take their operation
 * from Product or, through ofConstant and ofTwoImages, from FractionProduct. Those two functions
 * check that steps are positive, whereas multiplyByDoubles looks at pointers and size alone.
 */
#include "arith/AsFloats.h"
#include "arith/Logic.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

template <Layout L, class T>
Status multiplyByDoubles(const T *src, s32 srcStep, const double *values, T *dst, s32 dstStep, ImageSize size,
                         AccuracyHint hint, RoundingMode mode)
{
    // No mode or hint is refused: an unknown mode falls through to the rounding in force, and an
    // unknown hint is treated as one that does not ask for high accuracy.
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size))) return bad;
    // RoundNearestEven sets rounding to nearest, by which 2.5 becomes 2 and 3.5 becomes 4.
    // RoundHalfAway has no counterpart among the processor's rounding modes, so the current one is
    // kept here and the work is left to the instance of multiply with `true`, where 2.5 is to
    // become 3.
    const u32 rounding = mode == RoundTowardZero    ? u32{RoundDown}
                         : mode == RoundNearestEven ? u32{RoundNearest}
                                                    : currentRounding();
    // Has to stay alive until run has returned, since the products are rounded under it. If the
    // current rounding was chosen above, this sets what was there already.
    const FloatControl control(RoundingBits, rounding);
    // The mode comes before the hint: RoundHalfAway calculates in double whatever the hint, the
    // other modes only with AccuracyHintHigh. Float has 24 significant bits, so a product of
    // 2.49999999 becomes 2.5 in it, and rounding halves away would then give 3 where double gives
    // 2. The three instances share one signature, which lets a single pointer hold the choice.
    const auto run = mode == RoundHalfAway      ? multiply<L, double, true, T>
                     : hint == AccuracyHintHigh ? multiply<L, double, false, T>
                                                : multiply<L, float, false, T>;
    // dst goes before src here, the reverse of the order in which this function takes them.
    run(size, {dst, dstStep}, {src, srcStep}, values);
    return StatusOk;
}
// The form in place, told apart from the other by its lack of dst and dstStep. It hands over the
// same image and step twice, so multiply must bear a dst that is src.
template <Layout L, class T>
Status multiplyByDoubles(T *srcDst, s32 step, const double *values, ImageSize size, AccuracyHint hint,
                         RoundingMode mode)
{
    return multiplyByDoubles<L>(srcDst, step, values, srcDst, step, size, hint, mode);
}

} // namespace

// The template argument gives only the layout; the type of the elements and the choice between the
// two overloads must come from the declaration of the exported name. Nothing in the parameters
// tells C1 from C3 or C4, as all take a pointer to their factors, so the layout has to be matched
// to the name by hand.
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

AXOI_EXPORT_L(axoiMulC_16s_AC4IRSfs, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_16s_AC4RSfs, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_16s_C1IRSfs, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_16s_C1RSfs, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_16s_C3IRSfs, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_16s_C3RSfs, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_16s_C4IRSfs, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_16s_C4RSfs, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_16u_AC4IRSfs, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_16u_AC4RSfs, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_16u_C1IRSfs, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_16u_C1RSfs, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_16u_C3IRSfs, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_16u_C3RSfs, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_16u_C4IRSfs, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_16u_C4RSfs, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_32f_AC4IR, withConstantAndAlpha<Product>)
AXOI_EXPORT_L(axoiMulC_32f_AC4R, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_32f_C1IR, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_32f_C1R, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_32f_C3IR, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_32f_C3R, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_32f_C4IR, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_32f_C4R, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_8u_AC4IRSfs, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_8u_AC4RSfs, withConstant<Product, AC4>)
AXOI_EXPORT_L(axoiMulC_8u_C1IRSfs, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_8u_C1RSfs, withConstant<Product, C1>)
AXOI_EXPORT_L(axoiMulC_8u_C3IRSfs, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_8u_C3RSfs, withConstant<Product, C3>)
AXOI_EXPORT_L(axoiMulC_8u_C4IRSfs, withConstant<Product, C4>)
AXOI_EXPORT_L(axoiMulC_8u_C4RSfs, withConstant<Product, C4>)

AXOI_EXPORT(axoiMulCScale_16u_AC4IR, ofConstant<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulCScale_16u_AC4R, ofConstant<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulCScale_16u_C1IR, ofConstant<FractionProduct, C1>)
AXOI_EXPORT(axoiMulCScale_16u_C1R, ofConstant<FractionProduct, C1>)
AXOI_EXPORT(axoiMulCScale_16u_C3IR, ofConstant<FractionProduct, C3>)
AXOI_EXPORT(axoiMulCScale_16u_C3R, ofConstant<FractionProduct, C3>)
AXOI_EXPORT(axoiMulCScale_16u_C4IR, ofConstant<FractionProduct, C4>)
AXOI_EXPORT(axoiMulCScale_16u_C4R, ofConstant<FractionProduct, C4>)
AXOI_EXPORT(axoiMulCScale_8u_AC4IR, ofConstant<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulCScale_8u_AC4R, ofConstant<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulCScale_8u_C1IR, ofConstant<FractionProduct, C1>)
AXOI_EXPORT(axoiMulCScale_8u_C1R, ofConstant<FractionProduct, C1>)
AXOI_EXPORT(axoiMulCScale_8u_C3IR, ofConstant<FractionProduct, C3>)
AXOI_EXPORT(axoiMulCScale_8u_C3R, ofConstant<FractionProduct, C3>)
AXOI_EXPORT(axoiMulCScale_8u_C4IR, ofConstant<FractionProduct, C4>)
AXOI_EXPORT(axoiMulCScale_8u_C4R, ofConstant<FractionProduct, C4>)

AXOI_EXPORT(axoiMulScale_16u_AC4IR, ofTwoImages<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulScale_16u_AC4R, ofTwoImages<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulScale_16u_C1IR, ofTwoImages<FractionProduct, C1>)
AXOI_EXPORT(axoiMulScale_16u_C1R, ofTwoImages<FractionProduct, C1>)
AXOI_EXPORT(axoiMulScale_16u_C3IR, ofTwoImages<FractionProduct, C3>)
AXOI_EXPORT(axoiMulScale_16u_C3R, ofTwoImages<FractionProduct, C3>)
AXOI_EXPORT(axoiMulScale_16u_C4IR, ofTwoImages<FractionProduct, C4>)
AXOI_EXPORT(axoiMulScale_16u_C4R, ofTwoImages<FractionProduct, C4>)
AXOI_EXPORT(axoiMulScale_8u_AC4IR, ofTwoImages<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulScale_8u_AC4R, ofTwoImages<FractionProduct, AC4>)
AXOI_EXPORT(axoiMulScale_8u_C1IR, ofTwoImages<FractionProduct, C1>)
AXOI_EXPORT(axoiMulScale_8u_C1R, ofTwoImages<FractionProduct, C1>)
AXOI_EXPORT(axoiMulScale_8u_C3IR, ofTwoImages<FractionProduct, C3>)
AXOI_EXPORT(axoiMulScale_8u_C3R, ofTwoImages<FractionProduct, C3>)
AXOI_EXPORT(axoiMulScale_8u_C4IR, ofTwoImages<FractionProduct, C4>)
AXOI_EXPORT(axoiMulScale_8u_C4R, ofTwoImages<FractionProduct, C4>)

AXOI_EXPORT_L(axoiMul_16s_AC4IRSfs, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_16s_AC4RSfs, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_16s_C1IRSfs, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_16s_C1RSfs, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_16s_C3IRSfs, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_16s_C3RSfs, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_16s_C4IRSfs, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_16s_C4RSfs, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_16u_AC4IRSfs, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_16u_AC4RSfs, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_16u_C1IRSfs, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_16u_C1RSfs, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_16u_C3IRSfs, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_16u_C3RSfs, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_16u_C4IRSfs, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_16u_C4RSfs, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_32f_AC4IR, withAlphaInPlace<Product>)
AXOI_EXPORT_L(axoiMul_32f_AC4R, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_32f_C1IR, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_32f_C1R, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_32f_C3IR, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_32f_C3R, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_32f_C4IR, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_32f_C4R, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_8u_AC4IRSfs, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_8u_AC4RSfs, betweenImages<Product, AC4>)
AXOI_EXPORT_L(axoiMul_8u_C1IRSfs, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_8u_C1RSfs, betweenImages<Product, C1>)
AXOI_EXPORT_L(axoiMul_8u_C3IRSfs, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_8u_C3RSfs, betweenImages<Product, C3>)
AXOI_EXPORT_L(axoiMul_8u_C4IRSfs, betweenImages<Product, C4>)
AXOI_EXPORT_L(axoiMul_8u_C4RSfs, betweenImages<Product, C4>)
