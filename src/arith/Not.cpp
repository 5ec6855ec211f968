#include "arith/Logic.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

AXOI_EXPORT(axoiNot_8u_AC4IR, ofImage<std::bit_not<>, AC4>)
AXOI_EXPORT(axoiNot_8u_AC4R, ofImage<std::bit_not<>, AC4>)
AXOI_EXPORT(axoiNot_8u_C1IR, ofImage<std::bit_not<>, C1>)
AXOI_EXPORT(axoiNot_8u_C1R, ofImage<std::bit_not<>, C1>)
AXOI_EXPORT(axoiNot_8u_C3IR, ofImage<std::bit_not<>, C3>)
AXOI_EXPORT(axoiNot_8u_C3R, ofImage<std::bit_not<>, C3>)
AXOI_EXPORT(axoiNot_8u_C4IR, ofImage<std::bit_not<>, C4>)
AXOI_EXPORT(axoiNot_8u_C4R, ofImage<std::bit_not<>, C4>)
