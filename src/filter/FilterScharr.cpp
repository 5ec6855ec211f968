#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Derivative.h"

using namespace own;

namespace {

using Horiz = SeparableMask<1, rise3, scharr3>;
using Vert = SeparableMask<1, scharr3, rise3>;

} // namespace

AXOI_EXPORT(axoiFilterScharrHorizMaskBorderGetBufferSize, derivativeBufferSize3)
AXOI_EXPORT(axoiFilterScharrHorizMaskBorder_8u16s_C1R, derivative<Horiz>)
AXOI_EXPORT(axoiFilterScharrHorizMaskBorder_16s_C1R, derivative<Horiz>)
AXOI_EXPORT(axoiFilterScharrHorizMaskBorder_32f_C1R, derivative<Horiz>)

AXOI_EXPORT(axoiFilterScharrVertMaskBorderGetBufferSize, derivativeBufferSize3)
AXOI_EXPORT(axoiFilterScharrVertMaskBorder_8u16s_C1R, derivative<Vert>)
AXOI_EXPORT(axoiFilterScharrVertMaskBorder_16s_C1R, derivative<Vert>)
AXOI_EXPORT(axoiFilterScharrVertMaskBorder_32f_C1R, derivative<Vert>)
