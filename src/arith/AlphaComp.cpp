/*
 * Composes two images by an operation chosen at run time, with alphas taken from the pixels, from
 * a fourth plane, or from one constant for each image. The functions check their arguments first,
 * then have withOperation turn the operation into a compile-time constant, and map a small kernel
 * over the rows. The kernels leave the formulas to composed for colours and composedAlpha for
 * alphas. The versions on planes work plane by plane and share the code for single channels.
 */
#include "arith/Composition.h"
#include "core/export.h"

using namespace own;

namespace {

// ---- Alphas in the images ----

template <class T>
Status composePixels(const T *a, s32 aStep, const T *b, s32 bStep, T *dst, s32 dstStep, ImageSize size, AlphaOp op)
{
    // The operation must be checked before withOperation, which has to find a compile-time value
    // for it.
    if (Status bad = firstOf(notNull(a, b, dst), notEmpty(size), checkOperation(op))) return bad;
    withOperation<T>(op, [&]<AlphaOp op>() {
        const auto pixels = [](int, Vec<T> x, Vec<T> y) {
            constexpr auto from = Alphas::Pixels;
            // Both alphas are taken out before the alpha channels of x and y are overwritten
            // below.
            const Vec<T> a = alphaEverywhere(x), b = alphaEverywhere(y);
            if constexpr (alphaIsColour<op, T> && !isPremultiplied(op)) {
                // Here the alpha channel goes through the same formula as the colours. That
                // formula weighs colours by alpha, so an alpha channel of one yields the alpha
                // itself: in a sum such as x * a + y * b it leaves a + b. Premultiplied pixels
                // need no such change, as their alpha channel holds the weighted value already.
                const Vec<T> one = all(std::is_integral_v<T> ? std::numeric_limits<T>::max() : T(1));
                x = withAlpha<AC4>(x, one), y = withAlpha<AC4>(y, one);
            }
            // The alpha channel of this result holds only if alphaIsColour says so; otherwise it
            // is replaced by an alpha computed on its own.
            const Vec<T> result = composed<op, from>(x, a, y, b);
            return alphaIsColour<op, T> ? result : withAlpha<AC4>(result, composedAlpha<op, from>(a, b));
        };
        // Mapped as C4 and not AC4, because the alpha is a result to be stored like the colours.
        map<C4>(size, pixels, Rows{dst, dstStep}, Rows{a, aStep}, Rows{b, bStep});
    });
    return StatusOk;
}

/// Images of nothing but alpha.
template <class T>
Status composeAlphas(const T *a, s32 aStep, const T *b, s32 bStep, T *dst, s32 dstStep, ImageSize size, AlphaOp op)
{
    if (Status bad = firstOf(notNull(a, b, dst), notEmpty(size), checkOperation(op))) return bad;
    // Without colours to weigh, an operation and its premultiplied form need no telling apart, so
    // the operation is brought to the premultiplied form first.
    withOperation<T>(premultiplied(op), [&]<AlphaOp op>() {
        const auto alphas = [](int, Vec<T> a, Vec<T> b) { return composedAlpha<op, Alphas::Planes>(a, b); };
        map<C1>(size, alphas, Rows{dst, dstStep}, Rows{a, aStep}, Rows{b, bStep});
    });
    return StatusOk;
}

// Planes 0 to 2 are colours and plane 3 is alpha, each image having one step for all its planes.
template <class T>
Status composePlanes(Planes<const T> a, s32 aStep, Planes<const T> b, s32 bStep, Planes<T> dst, s32 dstStep,
                     ImageSize size, AlphaOp op)
{
    if (Status bad = firstOf(checkPlanes(a, b, dst), notEmpty(size), checkOperation(op))) return bad;
    withOperation<T>(op, [&]<AlphaOp op>() {
        // The pack arrives in the order in which the rows are passed to map, and composed expects
        // colour, alpha, colour, alpha. The two orders must stay the same.
        const auto colours = [](int, auto... xayb) { return composed<op, Alphas::Planes>(xayb...); };
        const Rows alpha{a[3], aStep}, other{b[3], bStep};
        for (int c = 0; c < 3; ++c) {
            // An operation that ignores the second colour gets the first one twice, so the colour
            // planes of b are not read.
            const Rows first{a[c], aStep}, second = takesSecondColour(op) ? Rows{b[c], bStep} : first;
            map<C1>(size, colours, Rows{dst[c], dstStep}, first, alpha, second, other);
        }
    });
    // The operation goes in as it came, since composeAlphas converts it itself.
    return composeAlphas(a[3], aStep, b[3], bStep, dst[3], dstStep, size, op); // last, since colours need the old ones
}

// ---- One alpha for each image ----

template <Layout L, class T>
Status compose(const T *a, s32 aStep, T alpha, const T *b, s32 bStep, T other, T *dst, s32 dstStep, ImageSize size,
               AlphaOp op)
{
    // Even when the operation has no use for its pixels, b must not be null.
    if (Status bad = firstOf(notNull(a, b, dst), notEmpty(size), checkOperation(op))) return bad;
    withOperation<T>(op, [&]<AlphaOp op>() {
        // Tells composed whether a pixel has an alpha channel beside the constant alphas.
        constexpr Alphas from = L.hasAlpha() ? Alphas::PixelConstants : Alphas::Constants;
        // The constants are spread over whole vectors once, outside the loop over the pixels.
        const auto colours = [alpha = all(alpha), other = all(other)](int, Vec<T> x, Vec<T> y) {
            return composed<op, from>(x, alpha, y, other);
        };
        const Rows first{a, aStep}, second = takesSecondColour(op) ? Rows{b, bStep} : first; // may lead nowhere
        // Mapped as L itself, unlike composePixels, since the kernel computes no alpha to store.
        map<L>(size, colours, Rows{dst, dstStep}, first, second);
    });
    return StatusOk;
}

// Composes the three colour planes as separate images of one channel; dst[3] is not written.
template <class T>
Status composePlanesC(Planes<const T> a, s32 aStep, T alpha, Planes<const T> b, s32 bStep, T other, Planes<T> dst,
                      s32 dstStep, ImageSize size, AlphaOp op)
{
    if (Status bad = firstOf(checkPlanes(a, b, dst), notEmpty(size), checkOperation(op))) return bad;
    // The Status of each call is dropped, since the conditions were tested above for all planes.
    for (int c = 0; c < 3; ++c) compose<C1>(a[c], aStep, alpha, b[c], bStep, other, dst[c], dstStep, size, op);
    return StatusOk;
}

// Puts the result in the second image: b is passed both as a source and as the destination. The
// function to call is a template argument, so its element type has to be spelled out in the
// exports.
template <auto compose, class A, class B, class T>
Status inPlace(A a, s32 aStep, T alpha, B b, s32 bStep, T other, ImageSize size, AlphaOp op)
{
    return compose(a, aStep, alpha, b, bStep, other, b, bStep, size, op);
}

} // namespace

AXOI_EXPORT(axoiAlphaCompC_16s_C1IR, inPlace<compose<C1, s16>>)
AXOI_EXPORT(axoiAlphaCompC_16s_C1R, compose<C1>)
AXOI_EXPORT(axoiAlphaCompC_16u_AC4IR, inPlace<compose<AC4, u16>>)
AXOI_EXPORT(axoiAlphaCompC_16u_AC4R, compose<AC4>)
AXOI_EXPORT(axoiAlphaCompC_16u_AP4IR, inPlace<composePlanesC<u16>>)
AXOI_EXPORT(axoiAlphaCompC_16u_AP4R, composePlanesC<u16>)
AXOI_EXPORT(axoiAlphaCompC_16u_C1IR, inPlace<compose<C1, u16>>)
AXOI_EXPORT(axoiAlphaCompC_16u_C1R, compose<C1>)
AXOI_EXPORT(axoiAlphaCompC_16u_C3IR, inPlace<compose<C3, u16>>)
AXOI_EXPORT(axoiAlphaCompC_16u_C3R, compose<C3>)
AXOI_EXPORT(axoiAlphaCompC_16u_C4IR, inPlace<compose<C4, u16>>)
AXOI_EXPORT(axoiAlphaCompC_16u_C4R, compose<C4>)
AXOI_EXPORT(axoiAlphaCompC_32f_C1IR, inPlace<compose<C1, float>>)
AXOI_EXPORT(axoiAlphaCompC_32f_C1R, compose<C1>)
AXOI_EXPORT(axoiAlphaCompC_32s_C1IR, inPlace<compose<C1, s32>>)
AXOI_EXPORT(axoiAlphaCompC_32s_C1R, compose<C1>)
AXOI_EXPORT(axoiAlphaCompC_32u_C1IR, inPlace<compose<C1, u32>>)
AXOI_EXPORT(axoiAlphaCompC_32u_C1R, compose<C1>)
AXOI_EXPORT(axoiAlphaCompC_8u_AC4IR, inPlace<compose<AC4, u8>>)
AXOI_EXPORT(axoiAlphaCompC_8u_AC4R, compose<AC4>)
AXOI_EXPORT(axoiAlphaCompC_8u_AP4IR, inPlace<composePlanesC<u8>>)
AXOI_EXPORT(axoiAlphaCompC_8u_AP4R, composePlanesC<u8>)
AXOI_EXPORT(axoiAlphaCompC_8u_C1IR, inPlace<compose<C1, u8>>)
AXOI_EXPORT(axoiAlphaCompC_8u_C1R, compose<C1>)
AXOI_EXPORT(axoiAlphaCompC_8u_C3IR, inPlace<compose<C3, u8>>)
AXOI_EXPORT(axoiAlphaCompC_8u_C3R, compose<C3>)
AXOI_EXPORT(axoiAlphaCompC_8u_C4IR, inPlace<compose<C4, u8>>)
AXOI_EXPORT(axoiAlphaCompC_8u_C4R, compose<C4>)
AXOI_EXPORT(axoiAlphaComp_16s_AC1R, composeAlphas)
AXOI_EXPORT(axoiAlphaComp_16s_AC4IR, composePixels)
AXOI_EXPORT(axoiAlphaComp_16s_AC4R, composePixels)
AXOI_EXPORT(axoiAlphaComp_16u_AC1R, composeAlphas)
AXOI_EXPORT(axoiAlphaComp_16u_AC4IR, composePixels)
AXOI_EXPORT(axoiAlphaComp_16u_AC4R, composePixels)
AXOI_EXPORT(axoiAlphaComp_16u_AP4IR, composePlanes<u16>)
AXOI_EXPORT(axoiAlphaComp_16u_AP4R, composePlanes<u16>)
AXOI_EXPORT(axoiAlphaComp_32f_AC1R, composeAlphas)
AXOI_EXPORT(axoiAlphaComp_32f_AC4IR, composePixels)
AXOI_EXPORT(axoiAlphaComp_32f_AC4R, composePixels)
AXOI_EXPORT(axoiAlphaComp_32s_AC1R, composeAlphas)
AXOI_EXPORT(axoiAlphaComp_32s_AC4IR, composePixels)
AXOI_EXPORT(axoiAlphaComp_32s_AC4R, composePixels)
AXOI_EXPORT(axoiAlphaComp_32u_AC1R, composeAlphas)
AXOI_EXPORT(axoiAlphaComp_32u_AC4IR, composePixels)
AXOI_EXPORT(axoiAlphaComp_32u_AC4R, composePixels)
AXOI_EXPORT(axoiAlphaComp_8u_AC1R, composeAlphas)
AXOI_EXPORT(axoiAlphaComp_8u_AC4IR, composePixels)
AXOI_EXPORT(axoiAlphaComp_8u_AC4R, composePixels)
AXOI_EXPORT(axoiAlphaComp_8u_AP4IR, composePlanes<u8>)
AXOI_EXPORT(axoiAlphaComp_8u_AP4R, composePlanes<u8>)
