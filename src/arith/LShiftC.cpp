/*
 * Binds the exported left shifts by constants, for images of 8u, 16u and 32s, to the shared
 * template shift; the work itself is done there.
 */
#include "arith/Shift.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

// The arguments name only the operation and the layout. The type of the elements, and whether the
// image is changed in place, must follow from the declaration of the exported name, which is why
// shift<ShiftLeft, C3> can stand in six lines.
AXOI_EXPORT(axoiLShiftC_16u_AC4IR, shift<ShiftLeft, AC4>)
AXOI_EXPORT(axoiLShiftC_16u_AC4R, shift<ShiftLeft, AC4>)
AXOI_EXPORT(axoiLShiftC_16u_C1IR, shift<ShiftLeft, C1>)
AXOI_EXPORT(axoiLShiftC_16u_C1R, shift<ShiftLeft, C1>)
AXOI_EXPORT(axoiLShiftC_16u_C3IR, shift<ShiftLeft, C3>)
AXOI_EXPORT(axoiLShiftC_16u_C3R, shift<ShiftLeft, C3>)
AXOI_EXPORT(axoiLShiftC_16u_C4IR, shift<ShiftLeft, C4>)
AXOI_EXPORT(axoiLShiftC_16u_C4R, shift<ShiftLeft, C4>)
AXOI_EXPORT(axoiLShiftC_32s_AC4IR, shift<ShiftLeft, AC4>)
AXOI_EXPORT(axoiLShiftC_32s_AC4R, shift<ShiftLeft, AC4>)
AXOI_EXPORT(axoiLShiftC_32s_C1IR, shift<ShiftLeft, C1>)
AXOI_EXPORT(axoiLShiftC_32s_C1R, shift<ShiftLeft, C1>)
AXOI_EXPORT(axoiLShiftC_32s_C3IR, shift<ShiftLeft, C3>)
AXOI_EXPORT(axoiLShiftC_32s_C3R, shift<ShiftLeft, C3>)
AXOI_EXPORT(axoiLShiftC_32s_C4IR, shift<ShiftLeft, C4>)
AXOI_EXPORT(axoiLShiftC_32s_C4R, shift<ShiftLeft, C4>)
AXOI_EXPORT(axoiLShiftC_8u_AC4IR, shift<ShiftLeft, AC4>)
AXOI_EXPORT(axoiLShiftC_8u_AC4R, shift<ShiftLeft, AC4>)
AXOI_EXPORT(axoiLShiftC_8u_C1IR, shift<ShiftLeft, C1>)
AXOI_EXPORT(axoiLShiftC_8u_C1R, shift<ShiftLeft, C1>)
AXOI_EXPORT(axoiLShiftC_8u_C3IR, shift<ShiftLeft, C3>)
AXOI_EXPORT(axoiLShiftC_8u_C3R, shift<ShiftLeft, C3>)
AXOI_EXPORT(axoiLShiftC_8u_C4IR, shift<ShiftLeft, C4>)
AXOI_EXPORT(axoiLShiftC_8u_C4R, shift<ShiftLeft, C4>)
