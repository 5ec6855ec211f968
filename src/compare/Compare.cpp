#include "axoi/compare.h"
#include "compare/Mask.h"
#include "core/export.h"

using namespace own;

template <Layout L, class T>
static Status compare(const T *src1, s32 src1Step, const T *src2, s32 src2Step, u8 *dst, s32 dstStep, ImageSize size,
                      CompareOp op)
{
    if (Status bad = firstOf(notNull(src1, src2, dst), positive(src1Step, src2Step, dstStep), notEmpty(size)))
        return bad;
    Rows<const T> a{src1, src1Step}, b{src2, src2Step};
    if (op > CompareEq) std::swap(a, b), op = CompareGreater - op; // a > b is b < a
    const Rows to{dst, dstStep};
    if (op == CompareLess) mask<L>(size, to, a, b, less);
    else if (op == CompareLessEq) mask<L>(size, to, a, b, lessEq);
    else if (op == CompareEq) mask<L>(size, to, a, b, equal);
    // No error otherwise: callers may pass an operation that compares nothing.
    return StatusOk;
}

AXOI_EXPORT(axoiCompare_16s_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_16s_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_16s_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_16s_C4R, compare<C4>)
AXOI_EXPORT(axoiCompare_16u_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_16u_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_16u_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_16u_C4R, compare<C4>)
AXOI_EXPORT(axoiCompare_32f_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_32f_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_32f_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_32f_C4R, compare<C4>)
AXOI_EXPORT(axoiCompare_8u_AC4R, compare<AC4>)
AXOI_EXPORT(axoiCompare_8u_C1R, compare<C1>)
AXOI_EXPORT(axoiCompare_8u_C3R, compare<C3>)
AXOI_EXPORT(axoiCompare_8u_C4R, compare<C4>)
