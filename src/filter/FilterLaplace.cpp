/*
 * Binds the exported Laplace functions to the shared sharpness template and defines the 5x5 kernel
 * for it. That kernel works in two stages: column() reduces five pixels above each other to two
 * terms, and row() combines the terms of five neighbouring columns.
 */
#include "axoi/filter.h"
#include "core/export.h"
#include "filter/Sharpness.h"

using namespace own;

namespace {

/// Rows of weights -1 -3 -4 -3 -1, -3 0 6 0 -3, -4 6 20 6 -4, and the first two again.
struct Laplace5 {
    static constexpr Reach reach{2, 2, 2, 2};
    static constexpr int terms = 2;
    // Term 0 weighs the column 1 0 -2 0 1, term 1 weighs it 0 1 2 1 0.
    static void column(auto s, auto t) { t(0, bend5(s)), t(1, more<2>(s(0), s(-1) + s(1))); }
    static auto row(auto t, auto)
    {
        const auto ring = t(0, -1) + t(0, 1) + t(1, -2) + t(1, 2), corners = t(0, -2) + t(0, 2);
        // The middle column gets 6 times term 1 minus 4 times term 0, which is -4 6 20 6 -4. The
        // outermost get -3 times term 1 minus term 0: -1 -3 -4 -3 -1.
        return more<6>(t(1, 0), more<-4>(t(0, 0), more<-3>(ring, -corners)));
    }
};

} // namespace

AXOI_EXPORT(axoiFilterLaplaceBorderGetBufferSize, laplaceBufferSize)

AXOI_EXPORT(axoiFilterLaplaceBorder_8u_C1R, sharpness<C1, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_8u_C3R, sharpness<C3, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_8u_C4R, sharpness<C4, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_8u_AC4R, sharpness<AC4, Laplace3, Laplace5>)

AXOI_EXPORT(axoiFilterLaplaceBorder_16s_C1R, sharpness<C1, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_16s_C3R, sharpness<C3, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_16s_C4R, sharpness<C4, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_16s_AC4R, sharpness<AC4, Laplace3, Laplace5>)

AXOI_EXPORT(axoiFilterLaplaceBorder_32f_C1R, sharpness<C1, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_32f_C3R, sharpness<C3, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_32f_C4R, sharpness<C4, Laplace3, Laplace5>)
AXOI_EXPORT(axoiFilterLaplaceBorder_32f_AC4R, sharpness<AC4, Laplace3, Laplace5>)
