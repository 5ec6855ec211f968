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

AXOI_EXPORT(axoiComplement_16s_AC4IR, bitsOfImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_16s_AC4R, bitsOfImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_16s_C1IR, bitsOfImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_16s_C1R, bitsOfImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_16s_C3IR, bitsOfImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_16s_C3R, bitsOfImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_16s_C4IR, bitsOfImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_16s_C4R, bitsOfImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_32s_AC4IR, bitsOfImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_32s_AC4R, bitsOfImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_32s_C1IR, bitsOfImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_32s_C1R, bitsOfImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_32s_C3IR, bitsOfImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_32s_C3R, bitsOfImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_32s_C4IR, bitsOfImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_32s_C4R, bitsOfImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_8s_AC4IR, bitsOfImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_8s_AC4R, bitsOfImage<SignAndMagnitude, AC4>)
AXOI_EXPORT(axoiComplement_8s_C1IR, bitsOfImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_8s_C1R, bitsOfImage<SignAndMagnitude, C1>)
AXOI_EXPORT(axoiComplement_8s_C3IR, bitsOfImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_8s_C3R, bitsOfImage<SignAndMagnitude, C3>)
AXOI_EXPORT(axoiComplement_8s_C4IR, bitsOfImage<SignAndMagnitude, C4>)
AXOI_EXPORT(axoiComplement_8s_C4R, bitsOfImage<SignAndMagnitude, C4>)
