#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Derivative.h"

using namespace own;

namespace {

/// The pixel minus the one above that lies `Side` columns further.
template <int Side>
struct Roberts {
    static constexpr Reach reach{Side<0, Side> 0, 1, 0};
    static constexpr int terms = 1;
    static void column(auto s, auto t) { t(0, s(-1)); }
    static constexpr auto row(auto t, auto s) { return s() - t(0, Side); }
};
using Down = Roberts<-1>;
using Up = Roberts<1>;

Status getBufferSize(ImageSize size, MaskShape mask, ElementType src, ElementType dst, s32 channels, s32 *bytes)
{
    if (Status bad =
            firstOf(notNull(bytes), notEmpty(size), knownMask(mask, false), derivativeTypes(src, dst, channels)))
        return bad;
    const int element = src == ElementType8u ? 0 : src == ElementType16s ? 2 : 4;
    return giveSize(2 * element * roundedUp(size.width, 16) + 64, bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterRobertsDownBorderGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterRobertsDownBorder_8u16s_C1R, derivative<Down, NoMask, getBufferSize>)
AXOI_EXPORT(axoiFilterRobertsDownBorder_16s_C1R, derivative<Down, NoMask, getBufferSize>)
AXOI_EXPORT(axoiFilterRobertsDownBorder_32f_C1R, derivative<Down, NoMask, getBufferSize>)

AXOI_EXPORT(axoiFilterRobertsUpBorderGetBufferSize, getBufferSize)
AXOI_EXPORT(axoiFilterRobertsUpBorder_8u16s_C1R, derivative<Up, NoMask, getBufferSize>)
AXOI_EXPORT(axoiFilterRobertsUpBorder_16s_C1R, derivative<Up, NoMask, getBufferSize>)
AXOI_EXPORT(axoiFilterRobertsUpBorder_32f_C1R, derivative<Up, NoMask, getBufferSize>)
