#include "arith/Logic.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

struct SignAndMagnitude {
    template <class V>
    V operator()(V a) const
    {
        using U = std::make_unsigned_t<Lane<V>>;
        const auto x = (Vec<U>)a;
        return (V)(min(x, Vec<U>{} - x) | (x & U(U{1} << (8 * sizeof(U) - 1))));
    }
};

} // namespace

AXOI_EXPORT(axoiComplement_16s_AC4IR, ofImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_16s_AC4R, ofImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_16s_C1IR, ofImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_16s_C1R, ofImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_16s_C3IR, ofImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_16s_C3R, ofImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_16s_C4IR, ofImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_16s_C4R, ofImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_32s_AC4IR, ofImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_32s_AC4R, ofImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_32s_C1IR, ofImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_32s_C1R, ofImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_32s_C3IR, ofImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_32s_C3R, ofImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_32s_C4IR, ofImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_32s_C4R, ofImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_8s_AC4IR, ofImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_8s_AC4R, ofImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_8s_C1IR, ofImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_8s_C1R, ofImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_8s_C3IR, ofImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_8s_C3R, ofImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_8s_C4IR, ofImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_8s_C4R, ofImage<SignAndMagnitude, C4>)
