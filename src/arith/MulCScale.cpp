#include "arith/Logic.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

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
