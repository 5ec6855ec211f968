/*
 * Multiplies the colours of 16-bit and 8-bit unsigned images by alpha, either the one stored with
 * each pixel or one constant for the image. The products all come from times, which borrows the In
 * operation of the compositions. Stored alphas pass through unchanged, while a constant alpha
 * replaces the one in images that have an alpha.
 */
#include "arith/Composition.h"
#include "core/export.h"
#include "datamove/Set.h"

using namespace own;

namespace {

/// Colours times alpha.
template <class V>
V times(V colours, V alpha)
{
    // In on premultiplied colours is the first colour times the second alpha, which is the product
    // wanted. The two arguments between only fill their places.
    return composed<AlphaOpInPremul, Alphas::Planes>(colours, alpha, colours, alpha);
}

template <class T>
Status premultiply(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    // The product covers the alpha channel too, so the original alpha is put back; otherwise an
    // 8-bit alpha of 128 would become 64.
    const auto pixels = [](int, Vec<T> x) { return withAlpha<AC4>(times(x, alphaEverywhere(x)), x); };
    map<C4>(size, pixels, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

// Each colour plane is multiplied by plane 3 of the source, which is then copied as it is.
template <class T>
Status premultiplyPlanes(Planes<const T> src, s32 srcStep, Planes<T> dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(checkPlanes(src, dst), notEmpty(size))) return bad;
    const auto colours = [](int, Vec<T> x, Vec<T> a) { return times(x, a); };
    for (int c = 0; c < 3; ++c)
        map<C1>(size, colours, Rows{dst[c], dstStep}, Rows{src[c], srcStep}, Rows{src[3], srcStep});
    copyPixels<C1>(size, Rows{dst[3], dstStep}, {src[3], srcStep});
    return StatusOk;
}

/// By one alpha, which images with an alpha get.
template <Layout L, class T>
Status premultiplyC(const T *src, s32 srcStep, T alpha, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size))) return bad;
    const auto colours = [alpha = all(alpha)](int, Vec<T> x) {
        const Vec<T> result = times(x, alpha);
        // With AC4, alpha 128 turns the 8-bit pixel (200, 100, 50, 7) into (100, 50, 25, 128): the
        // old alpha 7 has no effect. With C4 the fourth channel is multiplied like the others.
        return L.hasAlpha() ? withAlpha<AC4>(result, alpha) : result;
    };
    // This layout counts every stored channel as a colour, so that the new alpha of AC4 is written
    // as well.
    map<Layout{L.stored, L.stored}>(size, colours, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

// The alpha plane of the source has no influence on the result.
template <class T>
Status premultiplyPlanesC(Planes<const T> src, s32 srcStep, T alpha, Planes<T> dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(checkPlanes(src, dst), notEmpty(size))) return bad;
    for (int c = 0; c < 3; ++c) premultiplyC<C1>(src[c], srcStep, alpha, dst[c], dstStep, size);
    // The constant serves as a pixel of one channel and fills the whole alpha plane.
    setPixels<C1>(size, Rows{dst[3], dstStep}, &alpha);
    return StatusOk;
}

} // namespace

// Names ending in IR and R share one function, so source and destination may be the same image.
AXOI_EXPORT(axoiAlphaPremulC_16u_AC4IR, premultiplyC<AC4>)
AXOI_EXPORT(axoiAlphaPremulC_16u_AC4R, premultiplyC<AC4>)
AXOI_EXPORT(axoiAlphaPremulC_16u_AP4IR, premultiplyPlanesC<u16>)
AXOI_EXPORT(axoiAlphaPremulC_16u_AP4R, premultiplyPlanesC<u16>)
AXOI_EXPORT(axoiAlphaPremulC_16u_C1IR, premultiplyC<C1>)
AXOI_EXPORT(axoiAlphaPremulC_16u_C1R, premultiplyC<C1>)
AXOI_EXPORT(axoiAlphaPremulC_16u_C3IR, premultiplyC<C3>)
AXOI_EXPORT(axoiAlphaPremulC_16u_C3R, premultiplyC<C3>)
AXOI_EXPORT(axoiAlphaPremulC_16u_C4IR, premultiplyC<C4>)
AXOI_EXPORT(axoiAlphaPremulC_16u_C4R, premultiplyC<C4>)
AXOI_EXPORT(axoiAlphaPremulC_8u_AC4IR, premultiplyC<AC4>)
AXOI_EXPORT(axoiAlphaPremulC_8u_AC4R, premultiplyC<AC4>)
AXOI_EXPORT(axoiAlphaPremulC_8u_AP4IR, premultiplyPlanesC<u8>)
AXOI_EXPORT(axoiAlphaPremulC_8u_AP4R, premultiplyPlanesC<u8>)
AXOI_EXPORT(axoiAlphaPremulC_8u_C1IR, premultiplyC<C1>)
AXOI_EXPORT(axoiAlphaPremulC_8u_C1R, premultiplyC<C1>)
AXOI_EXPORT(axoiAlphaPremulC_8u_C3IR, premultiplyC<C3>)
AXOI_EXPORT(axoiAlphaPremulC_8u_C3R, premultiplyC<C3>)
AXOI_EXPORT(axoiAlphaPremulC_8u_C4IR, premultiplyC<C4>)
AXOI_EXPORT(axoiAlphaPremulC_8u_C4R, premultiplyC<C4>)
AXOI_EXPORT(axoiAlphaPremul_16u_AC4IR, premultiply)
AXOI_EXPORT(axoiAlphaPremul_16u_AC4R, premultiply)
AXOI_EXPORT(axoiAlphaPremul_16u_AP4IR, premultiplyPlanes<u16>)
AXOI_EXPORT(axoiAlphaPremul_16u_AP4R, premultiplyPlanes<u16>)
AXOI_EXPORT(axoiAlphaPremul_8u_AC4IR, premultiply)
AXOI_EXPORT(axoiAlphaPremul_8u_AC4R, premultiply)
AXOI_EXPORT(axoiAlphaPremul_8u_AP4IR, premultiplyPlanes<u8>)
AXOI_EXPORT(axoiAlphaPremul_8u_AP4R, premultiplyPlanes<u8>)
