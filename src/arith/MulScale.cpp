#include "arith/Logic.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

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
