/*
 * Binds the public names of the Fourier transforms for images whose size is given directly to a
 * few templates, one instance for each kind and direction. A caller asks `getSize` for the sizes
 * of the buffers, has `initialise` set up the spec in its own memory, and then runs a transform.
 * No state is held here: the checks at the door are local, and the shared helpers do the rest.
 */
#include "axoi/transform.h"
#include "core/export.h"
#include "transform/FourierImage.h"

using namespace own;

namespace {

constexpr auto Complex = SpecKind::DftComplex, Real = SpecKind::DftReal;
constexpr auto Forward = Direction::Forward, Inverse = Direction::Inverse;

// The accuracy hint has no name because nothing reads it: the results depend on Kind, size and
// flag alone.
template <SpecKind Kind>
Status getSize(ImageSize size, TransformNormFlag flag, AccuracyHint, s32 *spec, s32 *init, s32 *work)
{
    if (Status bad = firstOf(notNull(spec, init, work), notEmpty(size))) return bad;
    return getSizes(Kind, size, flag, spec, init, work);
}

template <SpecKind Kind>
Status initialise(ImageSize size, TransformNormFlag flag, AccuracyHint, void *spec, u8 *init)
{
    // Of the two pointers only spec is tested here; init goes on to `makeSpec` as it came.
    if (Status bad = firstOf(notNull(spec), notEmpty(size))) return bad;
    return makeSpec(Kind, size, flag, spec, init);
}

} // namespace

// Names ending in R and IR share one instance of `image` where kind, direction and channels agree.
AXOI_EXPORT(axoiDFTGetSize_C_32fc, getSize<Complex>)
AXOI_EXPORT(axoiDFTGetSize_R_32f, getSize<Real>)
AXOI_EXPORT(axoiDFTInit_C_32fc, initialise<Complex>)
AXOI_EXPORT(axoiDFTInit_R_32f, initialise<Real>)

AXOI_EXPORT(axoiDFTFwd_CToC_32fc_C1R, image<Complex, Forward>)
AXOI_EXPORT(axoiDFTFwd_CToC_32fc_C1IR, image<Complex, Forward>)
AXOI_EXPORT(axoiDFTInv_CToC_32fc_C1R, image<Complex, Inverse>)
AXOI_EXPORT(axoiDFTInv_CToC_32fc_C1IR, image<Complex, Inverse>)

AXOI_EXPORT(axoiDFTFwd_RToPack_32f_C1R, image<Real, Forward, C1>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_C3R, image<Real, Forward, C3>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_C4R, image<Real, Forward, C4>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_AC4R, image<Real, Forward, AC4>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_C1IR, image<Real, Forward, C1>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_C3IR, image<Real, Forward, C3>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_C4IR, image<Real, Forward, C4>)
AXOI_EXPORT(axoiDFTFwd_RToPack_32f_AC4IR, image<Real, Forward, AC4>)

AXOI_EXPORT(axoiDFTInv_PackToR_32f_C1R, image<Real, Inverse, C1>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_C3R, image<Real, Inverse, C3>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_C4R, image<Real, Inverse, C4>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_AC4R, image<Real, Inverse, AC4>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_C1IR, image<Real, Inverse, C1>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_C3IR, image<Real, Inverse, C3>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_C4IR, image<Real, Inverse, C4>)
AXOI_EXPORT(axoiDFTInv_PackToR_32f_AC4IR, image<Real, Inverse, AC4>)
