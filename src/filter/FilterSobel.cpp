#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Derivative.h"

using namespace own;

namespace {

using Horiz3 = SeparableMask<1, rise3, smooth3>;
using Horiz5 = SeparableMask<2, rise5, smooth5>;
using Vert3 = SeparableMask<1, smooth3, fall3>;
using Vert5 = SeparableMask<2, smooth5, fall5>;
using NegVert3 = SeparableMask<1, smooth3, rise3>;
using NegVert5 = SeparableMask<2, smooth5, rise5>;
using HorizSecond3 = SeparableMask<1, bend3, smooth3>;
using HorizSecond5 = SeparableMask<2, bend5, smooth5>;
using VertSecond3 = SeparableMask<1, smooth3, bend3>;
using VertSecond5 = SeparableMask<2, smooth5, bend5>;

/// For the filters that have no 16s source: this is seen first.
Status not16s(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels, s32 *bytes)
{
    if (src == ElementType16s) return StatusBadElementType;
    return derivativeBufferSize(size, mask, src, dst, channels, bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterSobelHorizBorderGetBufferSize, derivativeBufferSize)
AXOI_EXPORT(axoiFilterSobelHorizBorder_8u16s_C1R, derivative<Horiz3, Horiz5>)
AXOI_EXPORT(axoiFilterSobelHorizBorder_16s_C1R, derivative<Horiz3, Horiz5>)
AXOI_EXPORT(axoiFilterSobelHorizBorder_32f_C1R, derivative<Horiz3, Horiz5>)

AXOI_EXPORT(axoiFilterSobelVertBorderGetBufferSize, derivativeBufferSize)
AXOI_EXPORT(axoiFilterSobelVertBorder_8u16s_C1R, derivative<Vert3, Vert5>)
AXOI_EXPORT(axoiFilterSobelVertBorder_16s_C1R, derivative<Vert3, Vert5>)
AXOI_EXPORT(axoiFilterSobelVertBorder_32f_C1R, derivative<Vert3, Vert5>)

AXOI_EXPORT(axoiFilterSobelNegVertBorderGetBufferSize, not16s)
AXOI_EXPORT(axoiFilterSobelNegVertBorder_8u16s_C1R, derivative<NegVert3, NegVert5>)
AXOI_EXPORT(axoiFilterSobelNegVertBorder_32f_C1R, derivative<NegVert3, NegVert5>)

AXOI_EXPORT(axoiFilterSobelHorizSecondBorderGetBufferSize, not16s)
AXOI_EXPORT(axoiFilterSobelHorizSecondBorder_8u16s_C1R, derivative<HorizSecond3, HorizSecond5>)
AXOI_EXPORT(axoiFilterSobelHorizSecondBorder_32f_C1R, derivative<HorizSecond3, HorizSecond5>)

AXOI_EXPORT(axoiFilterSobelVertSecondBorderGetBufferSize, not16s)
AXOI_EXPORT(axoiFilterSobelVertSecondBorder_8u16s_C1R, derivative<VertSecond3, VertSecond5>)
AXOI_EXPORT(axoiFilterSobelVertSecondBorder_32f_C1R, derivative<VertSecond3, VertSecond5>)
