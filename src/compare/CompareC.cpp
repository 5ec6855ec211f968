/*
 * Compares the channels of an image with constants and writes the result as a mask of bytes. One
 * template serves all types and layouts: it checks the arguments, picks a relation by the
 * operation and has mask apply it to the rows. The operation is looked at once for each image, not
 * for each pixel.
 */
#include "axoi/compare.h"
#include "compare/Constant.h"
#include "compare/Mask.h"
#include "core/export.h"

namespace own {

template <Layout L, class T, class Value>
static Status compareWithConstant(const T *src, s32 srcStep, Value value, u8 *dst, s32 dstStep, ImageSize size,
                                  CompareOp op)
{
    // Checked together with the images, so a null pointer to constants ends the call before
    // anything is read.
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), positive(srcStep, dstStep), notEmpty(size))) return bad;
    // Each relation has a type of its own, so mask is instantiated for each of the five.
    const auto run = [&](auto relation) { mask<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values, relation); };
    switch (op) {
    case CompareLess:
        run(less);
        break;
    case CompareLessEq:
        run(lessEq);
        break;
    case CompareEq:
        run(equal);
        break;
    // Both greater relations are written as negations, which keeps the image on the left and the
    // constants on the right.
    case CompareGreaterEq:
        run(notLess);
        break;
    case CompareGreater:
        run(notLessEq);
        break;
    // Leaves dst as it was, though the arguments have been checked by then.
    default:
        break; // no error: callers may pass an operation that compares nothing
    }
    return StatusOk;
}

} // namespace own

using namespace own;

AXOI_EXPORT(axoiCompareC_16s_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_16s_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_16s_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_16s_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareC_16u_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_16u_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_16u_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_16u_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareC_32f_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_32f_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_32f_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_32f_C4R, compareWithConstant<C4>)
AXOI_EXPORT(axoiCompareC_8u_AC4R, compareWithConstant<AC4>)
AXOI_EXPORT(axoiCompareC_8u_C1R, compareWithConstant<C1>)
AXOI_EXPORT(axoiCompareC_8u_C3R, compareWithConstant<C3>)
AXOI_EXPORT(axoiCompareC_8u_C4R, compareWithConstant<C4>)
