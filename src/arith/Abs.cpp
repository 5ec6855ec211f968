/*
 * Takes the absolute value of each 16-bit integer or float in an image, with one kernel that picks
 * its method by element type and is exported for four layouts, in place and not.
 */
#include "arith/OneValue.h"
#include "axoi/arith.h"
#include "core/export.h"
#include "core/walk.h"

using namespace own;

namespace {

struct AbsoluteValue {
    template <Layout L, class T>
    static Status run(ImageSize size, Rows<T> dst, Rows<const T> src)
    {
        // For floats the sign bit is cleared, so -0 becomes 0 and a NaN stays one. For integers
        // the larger of a and 0 - a is taken; the subtraction saturates, so -32768 gives 32767,
        // where a wrapping one would give -32768 again.
        const auto f = [](int, Vec<T> a) {
            if constexpr (std::is_floating_point_v<T>) return (Vec<T>)((Vec<s32>)a & 0x7FFFFFFF);
            else return max(a, subSat(Vec<T>{}, a));
        };
        map<L>(size, f, wholeRows<L>(dst), wholeRows<L>(src));
        return StatusOk;
    }
};

} // namespace

AXOI_EXPORT(axoiAbs_16s_AC4IR, ofOneValue<AbsoluteValue, AC4>)
AXOI_EXPORT(axoiAbs_16s_AC4R, ofOneValue<AbsoluteValue, AC4>)
AXOI_EXPORT(axoiAbs_16s_C1IR, ofOneValue<AbsoluteValue, C1>)
AXOI_EXPORT(axoiAbs_16s_C1R, ofOneValue<AbsoluteValue, C1>)
AXOI_EXPORT(axoiAbs_16s_C3IR, ofOneValue<AbsoluteValue, C3>)
AXOI_EXPORT(axoiAbs_16s_C3R, ofOneValue<AbsoluteValue, C3>)
AXOI_EXPORT(axoiAbs_16s_C4IR, ofOneValue<AbsoluteValue, C4>)
AXOI_EXPORT(axoiAbs_16s_C4R, ofOneValue<AbsoluteValue, C4>)
AXOI_EXPORT(axoiAbs_32f_AC4IR, ofOneValue<AbsoluteValue, AC4>)
AXOI_EXPORT(axoiAbs_32f_AC4R, ofOneValue<AbsoluteValue, AC4>)
AXOI_EXPORT(axoiAbs_32f_C1IR, ofOneValue<AbsoluteValue, C1>)
AXOI_EXPORT(axoiAbs_32f_C1R, ofOneValue<AbsoluteValue, C1>)
AXOI_EXPORT(axoiAbs_32f_C3IR, ofOneValue<AbsoluteValue, C3>)
AXOI_EXPORT(axoiAbs_32f_C3R, ofOneValue<AbsoluteValue, C3>)
AXOI_EXPORT(axoiAbs_32f_C4IR, ofOneValue<AbsoluteValue, C4>)
AXOI_EXPORT(axoiAbs_32f_C4R, ofOneValue<AbsoluteValue, C4>)
