/*
 * Binds the public names of the Fourier transforms whose sides are powers of two, given as orders,
 * to the same helpers that serve sizes given directly. The two templates here turn orders into
 * lengths and pass them on, so an order pair (4, 3) becomes an image of 16 x 8. Sizes are asked
 * for first, then the spec is set up, then the transforms run.
 */
#include "axoi/transform.h"
#include "core/export.h"
#include "transform/FourierImage.h"

using namespace own;

namespace {

constexpr auto Complex = SpecKind::FftComplex, Real = SpecKind::FftReal;
constexpr auto Forward = Direction::Forward, Inverse = Direction::Inverse;

// Order 0 is valid and means a side of one value; 30 is the last whose double still fits in an s32
// as unsigned bits only, so 31 is out.
constexpr bool isOrder(s32 order) { return order >= 0 && order <= 30; }
// Testing the order before the shift keeps it defined: -1 or 40 gives 1 << 30 instead of an
// undefined shift.
constexpr s32 lengthOf(s32 order) { return 1 << (isOrder(order) ? order : 30); } // which is refused

template <SpecKind Kind>
Status getSize(s32 orderX, s32 orderY, TransformNormFlag flag, AccuracyHint, s32 *spec, s32 *init, s32 *work)
{
    // Orders are not tested here, so a bad one reaches `getSizes` as the length 1 << 30.
    if (Status bad = notNull(spec, init, work)) return bad;
    return getSizes(Kind, {lengthOf(orderX), lengthOf(orderY)}, flag, spec, init, work);
}

template <SpecKind Kind>
Status initialise(s32 orderX, s32 orderY, TransformNormFlag flag, AccuracyHint, void *spec, u8 *init)
{
    // Unlike `getSize`, this reports a bad order by its own status, so `lengthOf` never falls back
    // to 30 below.
    if (Status bad = firstOf(failIf(!isOrder(orderX) || !isOrder(orderY), StatusBadTransformOrder), notNull(spec)))
        return bad;
    return makeSpec(Kind, {lengthOf(orderX), lengthOf(orderY)}, flag, spec, init);
}

} // namespace

AXOI_EXPORT(axoiFFTGetSize_C_32fc, getSize<Complex>)
AXOI_EXPORT(axoiFFTGetSize_R_32f, getSize<Real>)
AXOI_EXPORT(axoiFFTInit_C_32fc, initialise<Complex>)
AXOI_EXPORT(axoiFFTInit_R_32f, initialise<Real>)

AXOI_EXPORT(axoiFFTFwd_CToC_32fc_C1R, image<Complex, Forward>)
AXOI_EXPORT(axoiFFTFwd_CToC_32fc_C1IR, image<Complex, Forward>)
AXOI_EXPORT(axoiFFTInv_CToC_32fc_C1R, image<Complex, Inverse>)
AXOI_EXPORT(axoiFFTInv_CToC_32fc_C1IR, image<Complex, Inverse>)

AXOI_EXPORT(axoiFFTFwd_RToPack_32f_C1R, image<Real, Forward, C1>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_C3R, image<Real, Forward, C3>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_C4R, image<Real, Forward, C4>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_AC4R, image<Real, Forward, AC4>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_C1IR, image<Real, Forward, C1>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_C3IR, image<Real, Forward, C3>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_C4IR, image<Real, Forward, C4>)
AXOI_EXPORT(axoiFFTFwd_RToPack_32f_AC4IR, image<Real, Forward, AC4>)

AXOI_EXPORT(axoiFFTInv_PackToR_32f_C1R, image<Real, Inverse, C1>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_C3R, image<Real, Inverse, C3>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_C4R, image<Real, Inverse, C4>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_AC4R, image<Real, Inverse, AC4>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_C1IR, image<Real, Inverse, C1>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_C3IR, image<Real, Inverse, C3>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_C4IR, image<Real, Inverse, C4>)
AXOI_EXPORT(axoiFFTInv_PackToR_32f_AC4IR, image<Real, Inverse, AC4>)
