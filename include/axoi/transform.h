/* Fourier transforms of images.

   The forward transform computes, for frequency (u, v) of an image of W x H pixels,
       F(u, v) = the sum over all x and y of f(x, y) exp(-2 pi i (u x / W + v y / H)),
   the inverse the same sum with exp(+2 pi i ...); the flag says which of them is divided by W H.

   A real image becomes a packed spectrum of as many floats, in each channel by itself. Row v holds, for 0 < u < W / 2,
   the real part of F(u, v) at column 2 u - 1 and the imaginary part at column 2 u. Column 0 holds F(0, v), and for even
   W column W - 1 holds F(W / 2, v), packed downwards in the same way: the real part of F(0, 0) in row 0, then the real
   and the imaginary part of each F(0, v) in rows 2 v - 1 and 2 v, and for even H the real part of F(0, H / 2) in the
   last row. What isn't there follows from F(W - u, H - v), which is the conjugate of F(u, v). The alpha channel of AC4
   images is neither read nor written.

   Ask for three sizes, allocate as many bytes, and make a specification; the second block is needed only for that, and
   may be null if its size is 0. Then transform as many images as you like, each call with a buffer of the third size. */
#ifndef AXOI_TRANSFORM_H
#define AXOI_TRANSFORM_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct Fft2DSpec Fft2DSpec;
typedef struct Dft2DSpec Dft2DSpec;

/* Images of 2^orderX x 2^orderY pixels. */
Status axoiFFTGetSize_C_32fc(int32_t orderX, int32_t orderY, TransformNormFlag flag, AccuracyHint hint, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);
Status axoiFFTGetSize_R_32f(int32_t orderX, int32_t orderY, TransformNormFlag flag, AccuracyHint hint, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);

Status axoiFFTInit_C_32fc(int32_t orderX, int32_t orderY, TransformNormFlag flag, AccuracyHint hint, Fft2DSpec *pSpec, uint8_t *pMemInit);
Status axoiFFTInit_R_32f(int32_t orderX, int32_t orderY, TransformNormFlag flag, AccuracyHint hint, Fft2DSpec *pSpec, uint8_t *pMemInit);

/* Complex pixels. */
Status axoiFFTFwd_CToC_32fc_C1IR(Complex32f *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_CToC_32fc_C1R(const Complex32f *pSrc, int32_t srcStep, Complex32f *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_CToC_32fc_C1IR(Complex32f *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_CToC_32fc_C1R(const Complex32f *pSrc, int32_t srcStep, Complex32f *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);

/* Real pixels to packed spectra. */
Status axoiFFTFwd_RToPack_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_C1IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_C3IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_C4IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTFwd_RToPack_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);

/* Packed spectra to real pixels. */
Status axoiFFTInv_PackToR_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_C1IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_C3IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_C4IR(float *pSrcDst, int32_t srcDstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiFFTInv_PackToR_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Fft2DSpec *pSpec, uint8_t *pBuffer);

/* Images of any size. */
Status axoiDFTGetSize_C_32fc(ImageSize roiSize, TransformNormFlag flag, AccuracyHint hint, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);
Status axoiDFTGetSize_R_32f(ImageSize roiSize, TransformNormFlag flag, AccuracyHint hint, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);

Status axoiDFTInit_C_32fc(ImageSize roiSize, TransformNormFlag flag, AccuracyHint hint, Dft2DSpec *pSpec, uint8_t *pMemInit);
Status axoiDFTInit_R_32f(ImageSize roiSize, TransformNormFlag flag, AccuracyHint hint, Dft2DSpec *pSpec, uint8_t *pMemInit);

/* Complex pixels. */
Status axoiDFTFwd_CToC_32fc_C1IR(Complex32f *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_CToC_32fc_C1R(const Complex32f *pSrc, int32_t srcStep, Complex32f *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_CToC_32fc_C1IR(Complex32f *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_CToC_32fc_C1R(const Complex32f *pSrc, int32_t srcStep, Complex32f *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);

/* Real pixels to packed spectra. */
Status axoiDFTFwd_RToPack_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_C1IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_C3IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_C4IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTFwd_RToPack_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);

/* Packed spectra to real pixels. */
Status axoiDFTInv_PackToR_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_C1IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_C3IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_C4IR(float *pSrcDst, int32_t srcDstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDFTInv_PackToR_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dft2DSpec *pSpec, uint8_t *pBuffer);

#ifdef __cplusplus
}
#endif

#endif
