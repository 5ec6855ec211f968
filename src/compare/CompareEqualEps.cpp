/*
 * Tells where floats are equal up to a difference eps, between two images or between an image and
 * constants. Both entry templates check their arguments, then give mask the relation made by
 * within, which holds eps in every lane.
 */
#include "axoi/compare.h"
#include "compare/Mask.h"
#include "core/constant.h"
#include "core/export.h"

using namespace own;

namespace {

/// Whether the rounded difference is at most eps. Equal infinities have none that is a number.
auto within(float eps)
{
    // The cast to integers lets the sign bit be cleared, so 2 - 5 = -3 is compared as 3. With an
    // eps of 0 only values without a difference pass, and a NaN never does.
    return
        [eps = all(eps)](Vec<float> a, Vec<float> b) { return (Vec<float>)((Vec<u32>)(a - b) & 0x7FFFFFFFu) <= eps; };
}

template <Layout L>
Status equalImages(const float *src1, s32 src1Step, const float *src2, s32 src2Step, u8 *dst, s32 dstStep,
                   ImageSize size, float eps)
{
    // An eps of -0 is accepted, as it isn't less than 0.
    if (Status bad = firstOf(notNull(src1, src2, dst), positive(src1Step, src2Step, dstStep), notEmpty(size),
                             failIf(eps < 0, StatusNegativeEpsilon)))
        return bad;
    mask<L>(size, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step}, within(eps));
    return StatusOk;
}

template <Layout L, class Value>
Status equalConstant(const float *src, s32 srcStep, Value value, u8 *dst, s32 dstStep, ImageSize size, float eps)
{
    // Gives the scalar and the array of constants one form, so that one template serves both.
    const float *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), positive(srcStep, dstStep), notEmpty(size),
                             failIf(eps < 0, StatusNegativeEpsilon)))
        return bad;
    mask<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values, within(eps));
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiCompareEqualEpsC_32f_AC4R, equalConstant<AC4>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_C1R, equalConstant<C1>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_C3R, equalConstant<C3>)
AXOI_EXPORT(axoiCompareEqualEpsC_32f_C4R, equalConstant<C4>)
AXOI_EXPORT(axoiCompareEqualEps_32f_AC4R, equalImages<AC4>)
AXOI_EXPORT(axoiCompareEqualEps_32f_C1R, equalImages<C1>)
AXOI_EXPORT(axoiCompareEqualEps_32f_C3R, equalImages<C3>)
AXOI_EXPORT(axoiCompareEqualEps_32f_C4R, equalImages<C4>)
