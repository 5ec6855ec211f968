#include "arith/Logic.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

AXOI_EXPORT(axoiNot_8u_AC4IR, bitsOfImage<std::bit_not<>, AC4>)
AXOI_EXPORT(axoiNot_8u_AC4R, bitsOfImage<std::bit_not<>, AC4>)
AXOI_EXPORT(axoiNot_8u_C1IR, bitsOfImage<std::bit_not<>, C1>)
AXOI_EXPORT(axoiNot_8u_C1R, bitsOfImage<std::bit_not<>, C1>)
AXOI_EXPORT(axoiNot_8u_C3IR, bitsOfImage<std::bit_not<>, C3>)
AXOI_EXPORT(axoiNot_8u_C3R, bitsOfImage<std::bit_not<>, C3>)
AXOI_EXPORT(axoiNot_8u_C4IR, bitsOfImage<std::bit_not<>, C4>)
AXOI_EXPORT(axoiNot_8u_C4R, bitsOfImage<std::bit_not<>, C4>)
