#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Derivative.h"

using namespace own;

namespace {

using Horiz = SeparableMask<1, rise3, sum3>;
using Vert = SeparableMask<1, sum3, fall3>;

} // namespace

AXOI_EXPORT(axoiFilterPrewittHorizBorderGetBufferSize, derivativeBufferSize3)
AXOI_EXPORT(axoiFilterPrewittHorizBorder_8u16s_C1R, derivative<Horiz>)
AXOI_EXPORT(axoiFilterPrewittHorizBorder_16s_C1R, derivative<Horiz>)
AXOI_EXPORT(axoiFilterPrewittHorizBorder_32f_C1R, derivative<Horiz>)

AXOI_EXPORT(axoiFilterPrewittVertBorderGetBufferSize, derivativeBufferSize3)
AXOI_EXPORT(axoiFilterPrewittVertBorder_8u16s_C1R, derivative<Vert>)
AXOI_EXPORT(axoiFilterPrewittVertBorder_16s_C1R, derivative<Vert>)
AXOI_EXPORT(axoiFilterPrewittVertBorder_32f_C1R, derivative<Vert>)
