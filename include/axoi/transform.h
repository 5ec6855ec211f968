/* Transforms of images.

       axoiFFTFwd DFTFwd            Fourier transforms, of sides that are powers of 2 or any; back with Inv
       axoiMulPack Magnitude Phase  what is done with their spectra
       axoiDCTFwd DCT8x8Fwd         cosine transforms, of images and of blocks
       axoiWTFwd                    wavelets

   ---- Fourier transforms ----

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
   may be null if its size is 0. Then transform as many images as you like, each call with a buffer of the third
   size. */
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

/* ---- Cosine transforms ---- */

/* Of images of any size: F(u, v) = a(u) a(v) times the sum over all x and y of f(x, y) cos(pi (2 x + 1) u / 2 W) cos(pi
   (2 y + 1) v / 2 H), where a(0)^2 is 1 / length and other a(k)^2 are 2 / length; and back. Sizes, specifications and
   buffers are those of Fourier transforms. Works in place with equal steps. The alpha channel of AC4 images stays. */
typedef struct Dct2DSpec Dct2DSpec;
Status axoiDCTFwdGetSize_32f(ImageSize roiSize, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);
Status axoiDCTFwdInit_32f(Dct2DSpec *pSpec, ImageSize roiSize, uint8_t *pMemInit);
Status axoiDCTFwd_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTFwd_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTFwd_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTFwd_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTInvGetSize_32f(ImageSize roiSize, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);
Status axoiDCTInvInit_32f(Dct2DSpec *pSpec, ImageSize roiSize, uint8_t *pMemInit);
Status axoiDCTInv_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTInv_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTInv_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);
Status axoiDCTInv_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, const Dct2DSpec *pSpec, uint8_t *pBuffer);

/* Of single blocks of 8 x 8 values, which lie one after another but where a step is given. The 16-bit ones are made for
   values from -256 to 255. FwdLS adds addVal to each value first, InvLSClip last, before results are held between two
   limits. A10 is for coefficients of 10 bits. 2x2 and 4x4 use only the coefficients in that corner; To2x2 and To4x4
   give the means of so many cells of the block. */
Status axoiDCT8x8FwdLS_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int16_t addVal);
Status axoiDCT8x8Fwd_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8Fwd_16s_C1I(int16_t *pSrcDst);
Status axoiDCT8x8Fwd_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst);
Status axoiDCT8x8Fwd_32f_C1(const float *pSrc, float *pDst);
Status axoiDCT8x8Fwd_32f_C1I(float *pSrcDst);
Status axoiDCT8x8Fwd_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst);
Status axoiDCT8x8InvLSClip_16s8u_C1R(const int16_t *pSrc, uint8_t *pDst, int32_t dstStep, int16_t addVal, uint8_t clipDown, uint8_t clipUp);
Status axoiDCT8x8Inv_16s8u_C1R(const int16_t *pSrc, uint8_t *pDst, int32_t dstStep);
Status axoiDCT8x8Inv_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8Inv_16s_C1I(int16_t *pSrcDst);
Status axoiDCT8x8Inv_16s_C1R(const int16_t *pSrc, int16_t *pDst, int32_t dstStep);
Status axoiDCT8x8Inv_2x2_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8Inv_2x2_16s_C1I(int16_t *pSrcDst);
Status axoiDCT8x8Inv_32f_C1(const float *pSrc, float *pDst);
Status axoiDCT8x8Inv_32f_C1I(float *pSrcDst);
Status axoiDCT8x8Inv_4x4_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8Inv_4x4_16s_C1I(int16_t *pSrcDst);
Status axoiDCT8x8Inv_A10_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8Inv_A10_16s_C1I(int16_t *pSrcDst);
Status axoiDCT8x8To2x2Inv_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8To2x2Inv_16s_C1I(int16_t *pSrcDst);
Status axoiDCT8x8To4x4Inv_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiDCT8x8To4x4Inv_16s_C1I(int16_t *pSrcDst);

/* The coefficients of a block in the order of a zigzag through it, and back. */
Status axoiZigzagFwd8x8_16s_C1(const int16_t *pSrc, int16_t *pDst);
Status axoiZigzagInv8x8_16s_C1(const int16_t *pSrc, int16_t *pDst);

/* ---- Wavelets ---- */

/* Parts an image of twice the bands' size into four bands, by a low and a high filter: an approximation, and details
   that are high down the columns (X), along the rows (Y) and both ways (XY). For tap j of a filter, band pixel x takes
   image pixel 2 x + anchor - j. The inverse transform adds up what each band pixel c gives to image pixel 2 c + tap -
   anchor. Callers supply the pixels that the filters reach beyond the images. A specification holds a copy of the
   taps. */
typedef struct WtSpec WtSpec;
Status axoiWTFwdGetSize_32f(int32_t numChannels, int32_t lenLow, int32_t anchorLow, int32_t lenHigh, int32_t anchorHigh, int32_t *pSpecSize, int32_t *pBufSize);
Status axoiWTFwdInit_32f_C1R(WtSpec *pSpec, const float *pTapsLow, int32_t lenLow, int32_t anchorLow, const float *pTapsHigh, int32_t lenHigh, int32_t anchorHigh);
Status axoiWTFwdInit_32f_C3R(WtSpec *pSpec, const float *pTapsLow, int32_t lenLow, int32_t anchorLow, const float *pTapsHigh, int32_t lenHigh, int32_t anchorHigh);
Status axoiWTFwd_32f_C1R(const float *pSrc, int32_t srcStep, float *pApproxDst, int32_t approxStep, float *pDetailXDst, int32_t detailXStep, float *pDetailYDst, int32_t detailYStep, float *pDetailXYDst, int32_t detailXYStep, ImageSize dstRoiSize, const WtSpec *pSpec, uint8_t *pBuffer);
Status axoiWTFwd_32f_C3R(const float *pSrc, int32_t srcStep, float *pApproxDst, int32_t approxStep, float *pDetailXDst, int32_t detailXStep, float *pDetailYDst, int32_t detailYStep, float *pDetailXYDst, int32_t detailXYStep, ImageSize dstRoiSize, const WtSpec *pSpec, uint8_t *pBuffer);
Status axoiWTInvGetSize_32f(int32_t numChannels, int32_t lenLow, int32_t anchorLow, int32_t lenHigh, int32_t anchorHigh, int32_t *pSpecSize, int32_t *pBufSize);
Status axoiWTInvInit_32f_C1R(WtSpec *pSpec, const float *pTapsLow, int32_t lenLow, int32_t anchorLow, const float *pTapsHigh, int32_t lenHigh, int32_t anchorHigh);
Status axoiWTInvInit_32f_C3R(WtSpec *pSpec, const float *pTapsLow, int32_t lenLow, int32_t anchorLow, const float *pTapsHigh, int32_t lenHigh, int32_t anchorHigh);
Status axoiWTInv_32f_C1R(const float *pApproxSrc, int32_t approxStep, const float *pDetailXSrc, int32_t detailXStep, const float *pDetailYSrc, int32_t detailYStep, const float *pDetailXYSrc, int32_t detailXYStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, const WtSpec *pSpec, uint8_t *pBuffer);
Status axoiWTInv_32f_C3R(const float *pApproxSrc, int32_t approxStep, const float *pDetailXSrc, int32_t detailXStep, const float *pDetailYSrc, int32_t detailYStep, const float *pDetailXYSrc, int32_t detailXYStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, const WtSpec *pSpec, uint8_t *pBuffer);

/* ---- Spectra ---- */

/* Products of packed spectra. Conj takes the conjugate of the second one, or of pSrcDst. */
Status axoiMulPackConj_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPackConj_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPack_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPack_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPack_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPack_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPack_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPack_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulPack_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulPack_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Between packed spectra and those that hold all W x H frequencies. */
Status axoiCplxExtendToPack_32fc32f_C1R(const Complex32f *pSrc, int32_t srcStep, ImageSize roiSize, float *pDst, int32_t dstStep);
Status axoiCplxExtendToPack_32fc32f_C3R(const Complex32f *pSrc, int32_t srcStep, ImageSize roiSize, float *pDst, int32_t dstStep);
Status axoiPackToCplxExtend_32f32fc_C1R(const float *pSrc, ImageSize roiSize, int32_t srcStep, Complex32f *pDst, int32_t dstStep);

/* Magnitudes and phases from -pi to pi, of complex pixels or of all W x H frequencies of a packed spectrum. */
Status axoiMagnitudePackGetBufferSize_32f(int32_t numChannels, ImageSize roiSize, int32_t *pBufSize);
Status axoiMagnitudePack_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiMagnitudePack_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiMagnitude_32fc32f_C1R(const Complex32f *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMagnitude_32fc32f_C3R(const Complex32f *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiPhasePackGetBufferSize_32f(int32_t numChannels, ImageSize roiSize, int32_t *pBufSize);
Status axoiPhasePack_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiPhasePack_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiPhase_32fc32f_C1R(const Complex32f *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiPhase_32fc32f_C3R(const Complex32f *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Complex pixels from magnitudes and phases. */
Status axoiPolarToCart_32fc_C1R(const float *pSrcMagn, const float *pSrcPhase, int32_t srcStep, ImageSize roiSize, Complex32f *pDst, int32_t dstStep);
Status axoiPolarToCart_32fc_C3R(const float *pSrcMagn, const float *pSrcPhase, int32_t srcStep, ImageSize roiSize, Complex32f *pDst, int32_t dstStep);

#ifdef __cplusplus
}
#endif

#endif
