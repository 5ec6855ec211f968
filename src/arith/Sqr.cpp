/*
 * Squares the channels of an image by multiplying each vector of values with itself. The exports
 * name ofOneValue with Square and a layout; Square::run prepares the rows and the area, and
 * squares walks them with the kernel that Product::with hands over. An optional scale factor
 * travels unchanged through all of these as a parameter pack, which is empty where there is none.
 */
#include "arith/OneValue.h"
#include "arith/Operation.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

// Rounding and scaling are left to Product, so a square comes out as Product would give it for two
// equal values.
template <Layout L, class T, class... S>
[[gnu::noinline]] void squares(Area size, Rows<T> dst, Rows<const T> src, S... scaleFactor)
{
    const auto run = [&](auto f) {
        // The index is ignored, as no constant differs between the channels.
        const auto square = [f](int, auto a) { return f(colours<L>(a), colours<L>(a)); };
        map<L>(size, square, dst, src);
    };
    Product::with<T>(run, scaleFactor...);
}

struct Square {
    template <Layout L, class T, class... S>
    static Status run(ImageSize size, Rows<T> dst, Rows<const T> src, S... scaleFactor)
    {
        // The comma puts both assignments under the one condition: rows of other widths stay as
        // they are.
        if (sizeof(T) == 2) dst = wholeRows<L>(dst), src = wholeRows<L>(src);
        // Layout and area are both derived from the same L and must stay a pair.
        squares<merged<L>>(mergedArea(size, L), dst, src, scaleFactor...);
        return StatusOk;
    }
};

} // namespace

AXOI_EXPORT(axoiSqr_16s_AC4IRSfs, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_16s_AC4RSfs, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_16s_C1IRSfs, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_16s_C1RSfs, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_16s_C3IRSfs, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_16s_C3RSfs, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_16s_C4IRSfs, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_16s_C4RSfs, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_16u_AC4IRSfs, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_16u_AC4RSfs, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_16u_C1IRSfs, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_16u_C1RSfs, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_16u_C3IRSfs, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_16u_C3RSfs, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_16u_C4IRSfs, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_16u_C4RSfs, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_32f_AC4IR, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_32f_AC4R, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_32f_C1IR, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_32f_C1R, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_32f_C3IR, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_32f_C3R, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_32f_C4IR, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_32f_C4R, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_8u_AC4IRSfs, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_8u_AC4RSfs, ofOneValue<Square, AC4>)
AXOI_EXPORT(axoiSqr_8u_C1IRSfs, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_8u_C1RSfs, ofOneValue<Square, C1>)
AXOI_EXPORT(axoiSqr_8u_C3IRSfs, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_8u_C3RSfs, ofOneValue<Square, C3>)
AXOI_EXPORT(axoiSqr_8u_C4IRSfs, ofOneValue<Square, C4>)
AXOI_EXPORT(axoiSqr_8u_C4RSfs, ofOneValue<Square, C4>)
