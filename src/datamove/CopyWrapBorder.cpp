/*
 * Exports the border functions of Extend.h for single-channel 4-byte elements, with wrapIndex as
 * the rule that chooses the pixels outside.
 */
#include "axoi/datamove.h"
#include "core/export.h"
#include "datamove/Extend.h"

using namespace own;

AXOI_EXPORT_L(axoiCopyWrapBorder_32s_C1R, copyExtended<4, C1, wrapIndex>)
AXOI_EXPORT_L(axoiCopyWrapBorder_32f_C1R, copyExtended<4, C1, wrapIndex>)
AXOI_EXPORT_L(axoiCopyWrapBorder_32s_C1IR, extendInPlace<4, C1, wrapIndex>)
AXOI_EXPORT_L(axoiCopyWrapBorder_32f_C1IR, extendInPlace<4, C1, wrapIndex>)
