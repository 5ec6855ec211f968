/* Neighbourhood filters.

       axoiFilterBorder                any kernel
       axoiFilterBoxBorder SumWindow   means and sums: the fastest blur
       axoiFilterBilateral Wiener ILS  blurs that keep edges
       axoiFilterMedianBorder          medians, against specks
       axoiFilterMaxBorder MinBorder   dilation and erosion
       axoiFilterSharpenBorder         more detail; Laplace, Hipass: detail alone
       axoiFilterSobelHorizBorder      differences of neighbours; also Vert, Prewitt, Scharr and Roberts
       axoiThresholdAdaptive           black and white, under uneven light
       axoiWin                         windows that fade out towards the edges
       axoiConv                        convolution of two images
       axoiCrossCorrNorm               where a template lies in an image; also SqrDistanceNorm, and SAD in stats.h
       axoiDeconv                      takes a known blur back
       axoiDecimateFilter              fewer rows or columns
       axoiDeinterlaceFilterCAVT       frames from fields */
#ifndef AXOI_FILTER_H
#define AXOI_FILTER_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Any kernel ---- */

/* A filter with a kernel of one's own: the sum of the pixels under it, each times its tap, divided by the divisor. The
   kernel lies on the image as it is given, its middle on the pixel; one of even size reaches a pixel further right and
   down.

       int32_t specSize, bufferSize;
       axoiFilterBorderGetSize(kernelSize, roiSize, ElementType8u, ElementType16s, 1, &specSize, &bufferSize);
       FilterBorderSpec *spec = malloc(specSize);
       uint8_t *buffer = malloc(bufferSize);
       axoiFilterBorderInit_16s(kernel, kernelSize, 16, ElementType8u, 1, RoundNearestEven, spec);
       axoiFilterBorder_8u_C1R(src, srcStep, dst, dstStep, roiSize, BorderReplicate, NULL, spec, buffer);

   `border` is BorderReplicate, BorderMirror or BorderConstant. Integer results next to a half may be rounded either
   way, unless roundMode asks for more. Calls at the same time need a buffer each. */
typedef struct FilterBorderSpec FilterBorderSpec;

Status axoiFilterBorderGetSize(ImageSize kernelSize, ImageSize roiSize, ElementType dataType, ElementType kernelType, int32_t numChannels, int32_t *pSpecSize, int32_t *pBufSize);

/* roundMode is a RoundingMode, plus 0x10 for results that are rounded as it says wherever a pixel lies. Only kernels of
   whole numbers for 8u and for one channel of 16s have these; others give WarningNoAccuratePath. */
Status axoiFilterBorderInit_16s(const int16_t *pKernel, ImageSize kernelSize, int32_t divisor, ElementType dataType, int32_t numChannels, uint32_t roundMode, FilterBorderSpec *pSpec);
Status axoiFilterBorderInit_32f(const float *pKernel, ImageSize kernelSize, ElementType dataType, int32_t numChannels, uint32_t roundMode, FilterBorderSpec *pSpec);
Status axoiFilterBorderInit_64f(const double *pKernel, ImageSize kernelSize, ElementType dataType, int32_t numChannels, uint32_t roundMode, FilterBorderSpec *pSpec);

/* AccuracyHintHigh is the 0x10 of roundMode. The offset is added to each result, for 8u and 16u only. */
Status axoiFilterBorderSetMode(AccuracyHint hint, int32_t offset, FilterBorderSpec *pSpec);

/* Don't work in place. */
Status axoiFilterBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const int16_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const int16_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const int16_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint16_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint16_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint16_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const double *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const FilterBorderSpec *pSpec, uint8_t *pBuffer);

/* The same for callers who have all pixels in memory. The kernel lies turned by 180 degrees, its tap `anchor` on the
   pixel; an anchor outside the kernel isn't refused. pBuffer may be null. */
Status axoiFilterGetBufSize_64f_C1R(ImageSize kernelSize, int32_t roiWidth, int32_t *pSize);
Status axoiFilter_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize dstRoiSize, const double *pKernel, ImageSize kernelSize, ImagePoint anchor, uint8_t *pBuffer);

/* ---- Bilateral filters ---- */

/* Means of the pixels around each pixel that keep edges: a neighbour weighs exp(-D^2 / (2 rangeVariance)) exp(-d^2 / (2
   spatialVariance)), where D is how much it differs and d how far away it lies. The channels of a pixel share a weight.
   Ask for the sizes, make a specification, and filter any number of images of that type and number of channels. The
   filters don't work in place. */
enum { BilateralGauss = 100 }; /* the only filterKind */
typedef int32_t DistanceMethod;
enum {
    DistanceAbsolute = 2, /* the difference, or the sum of those of three channels */
    DistanceSquared = 4   /* the root of the sum of the squares of those of three channels */
};

/* Neighbours up to `radius` away in any direction. pBorderValue may be null, for zeros. */
typedef struct BilateralBorderSpec BilateralBorderSpec;
Status axoiFilterBilateralBorderGetBufferSize(int32_t filterKind, ImageSize roiSize, int32_t radius, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, int32_t *pSpecSize, int32_t *pBufferSize);
Status axoiFilterBilateralBorderGetBufferSize_L(int32_t filterKind, ImageSize roiSize, int32_t radius, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, int32_t *pSpecSize, int32_t *pBufferSize);
Status axoiFilterBilateralBorderInit(int32_t filterKind, ImageSize roiSize, int32_t radius, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, float rangeVariance, float spatialVariance, BilateralBorderSpec *pSpec);
Status axoiFilterBilateralBorderInit_L(int32_t filterKind, ImageSize roiSize, int32_t radius, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, float rangeVariance, float spatialVariance, BilateralBorderSpec *pSpec);
Status axoiFilterBilateralBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateralBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateralBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateralBorder_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateralBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralBorderSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateralBorder_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralBorderSpec *pSpec, uint8_t *pBuffer);

/* Neighbours in a square of kernelWidthHeight, which is odd. */
typedef struct BilateralSpec BilateralSpec;
Status axoiFilterBilateralGetBufferSize(int32_t filterKind, ImageSize roiSize, int32_t kernelWidthHeight, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, int32_t *pSpecSize, int32_t *pBufferSize);
Status axoiFilterBilateralGetBufferSize_L(int32_t filterKind, ImageSize roiSize, int32_t kernelWidthHeight, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, int32_t *pSpecSize, int32_t *pBufferSize);
Status axoiFilterBilateralInit(int32_t filterKind, ImageSize roiSize, int32_t kernelWidthHeight, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, double rangeVariance, double spatialVariance, BilateralSpec *pSpec);
Status axoiFilterBilateralInit_L(int32_t filterKind, ImageSize roiSize, int32_t kernelWidthHeight, ElementType dataType, int32_t numChannels, DistanceMethod distanceMethod, double rangeVariance, double spatialVariance, BilateralSpec *pSpec);
Status axoiFilterBilateral_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_32f_P3R(const float *const pSrc[3], const int32_t srcStep[3], float *const pDst[3], const int32_t dstStep[3], ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_32f_P3R_L(const float *const pSrc[3], const int32_t srcStep[3], float *const pDst[3], const int32_t dstStep[3], ImageSize roiSize, BorderMode border, const float *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const double *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_64f_C1R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const double *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_64f_C3R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const double *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_64f_C3R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const double *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_64f_P3R(const double *const pSrc[3], const int32_t srcStep[3], double *const pDst[3], const int32_t dstStep[3], ImageSize roiSize, BorderMode border, const double *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_64f_P3R_L(const double *const pSrc[3], const int32_t srcStep[3], double *const pDst[3], const int32_t dstStep[3], ImageSize roiSize, BorderMode border, const double *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_8u_P3R(const uint8_t *const pSrc[3], const int32_t srcStep[3], uint8_t *const pDst[3], const int32_t dstStep[3], ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterBilateral_8u_P3R_L(const uint8_t *const pSrc[3], const int32_t srcStep[3], uint8_t *const pDst[3], const int32_t dstStep[3], ImageSize roiSize, BorderMode border, const uint8_t *pBorderValue, const BilateralSpec *pSpec, uint8_t *pBuffer);

/* ---- Extremes ---- */

/* The largest (Max) or smallest value (Min) of each channel under a mask that is laid around each pixel; one of even
   size reaches a pixel further right and down. `border` is BorderReplicate, BorderMirror or BorderConstant.
   pBorderValue has a value for each channel but alpha with BorderConstant, and may be null without. These filters don't
   work in place. Their GetBufferSize counts 4 channels for AC4. */
Status axoiFilterMaxBorderGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterMaxBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMaxBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorderGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterMinBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMinBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* The largest (Dilate) or smallest (Erode) of the 3x3 pixels around each pixel, for callers who have all of them in
   memory. */
Status axoiDilate3x3_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiErode3x3_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize);

/* ---- Means ---- */

/* The bytes that pBuffer must have in the filters below, for the same region and mask. An AC4 image has 4 channels. */
Status axoiFilterBoxBorderGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufferSize);

/* The mean of the pixels under a mask that is laid around each pixel; one of even size reaches a pixel further right
   and down. `border` is BorderReplicate, BorderMirror or BorderConstant. pBorderValue has a value for each channel with
   BorderConstant, and may be null without. Works in place. Results are rounded in the processor's mode, but to the
   nearest in 8u_C1 with masks 3x3, 5x5 and 7x7, and halves up in 16-bit C4 and AC4. Means of 16 bits come from single
   precision: next to a half they may be rounded either way. */
Status axoiFilterBoxBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* The mean of the pixels under a mask whose first pixel lies `anchor` before each pixel, for callers who have all of
   them in memory. Does not work in place. */
Status axoiFilterBox_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor);

/* ---- Sums under a window ---- */

/* The sum of the pixels under a mask, with borders as the means above have them. Sums of integers are exact, and
   rounded once. These don't work in place. */
Status axoiSumWindowGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufferSize);
Status axoiSumWindow_16s32f_AC4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16s32f_C3R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16s32f_C4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16u32f_AC4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16u32f_C3R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_16u32f_C4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_8u32s_AC4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_8u32s_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_8u32s_C3R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiSumWindow_8u32s_C4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* The sum of maskLength pixels of a column or a row, of which the first lies `anchor` before each pixel, for callers
   who have all of them in memory. */
Status axoiSumWindowColumn_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_16s32f_C3R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_16s32f_C4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_16u32f_C3R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_16u32f_C4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowColumn_8u32f_C4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_16s32f_C3R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_16s32f_C4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_16u32f_C3R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_16u32f_C4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);
Status axoiSumWindowRow_8u32f_C4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t maskLength, int32_t anchor);

/* ---- Differences, by fixed masks ---- */

/* Differences of neighbours in one channel; 16s results are saturated. `mask` is MaskShape3x3, for Sobel also
   MaskShape5x5, and `border` is BorderReplicate, BorderMirror or BorderConstant. All but the filters from 8u to 16s
   work in place. Each GetBufferSize gives the bytes that pBuffer must have in the filters of its name. */

/* The three pixels below minus those above (Horiz), and those on the left minus those on the right (Vert). */
Status axoiFilterPrewittHorizBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterPrewittHorizBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterPrewittHorizBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterPrewittHorizBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterPrewittVertBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterPrewittVertBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterPrewittVertBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterPrewittVertBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);

/* The pixel minus its upper left neighbour (Down), or its upper right one (Up). */
Status axoiFilterRobertsDownBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterRobertsDownBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterRobertsDownBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterRobertsDownBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterRobertsUpBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterRobertsUpBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterRobertsUpBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterRobertsUpBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);

/* As Prewitt with weights 3, 10, 3, but the other way round across: those on the right minus those on the left. */
Status axoiFilterScharrHorizMaskBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterScharrHorizMaskBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterScharrHorizMaskBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterScharrHorizMaskBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterScharrVertMaskBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterScharrVertMaskBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterScharrVertMaskBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterScharrVertMaskBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);

/* As Prewitt with weights 1, 2, 1, or 1, 4, 6, 4, 1 in a 5x5 mask: below minus above (Horiz), left minus right (Vert),
   right minus left (NegVert), and second differences down (HorizSecond) and across (VertSecond). */
Status axoiFilterSobelHorizBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterSobelHorizBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobelHorizBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSobelHorizBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobelHorizSecondBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterSobelHorizSecondBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSobelHorizSecondBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobelNegVertBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterSobelNegVertBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSobelNegVertBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobelVertBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterSobelVertBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobelVertBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSobelVertBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobelVertSecondBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterSobelVertSecondBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSobelVertSecondBorder_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);

/* ---- Details, by fixed masks ---- */

/* Pixels against their neighbours, in each channel; integers are saturated. `border` is BorderReplicate or
   BorderConstant. pBorderValue has a value for each channel but alpha with BorderConstant, and may be null without.
   These filters don't work in place. Their GetBufferSize counts 4 channels for AC4. */

/* 8 times the pixel minus its 8 neighbours, or in a 5x5 mask 24 times the pixel minus its 24 neighbours. */
Status axoiFilterHipassBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterHipassBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterHipassBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* 8 times the pixel minus its 8 neighbours, or a 5x5 mask with these rows: -1 -3 -4 -3 -1, -3 0 6 0 -3, -4 6 20 6 -4,
   and the first two again. */
Status axoiFilterLaplaceBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterLaplaceBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterLaplaceBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* 16 times the pixel minus its 8 neighbours, all divided by 8, halves to even. Only with MaskShape3x3. */
Status axoiFilterSharpenBorderGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufferSize);
Status axoiFilterSharpenBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const float *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterSharpenBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* ---- Thresholds that follow the image ---- */

/* valGT where a pixel is greater than the mean of the maskSize pixels around it less delta, else valLE. The mask is an
   odd square. `border` is BorderReplicate or BorderConstant. */
Status axoiThresholdAdaptiveBoxGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufSize);
Status axoiThresholdAdaptiveBox_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, ImageSize maskSize, float delta, uint8_t valGT, uint8_t valLE, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiThresholdAdaptiveBox_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, float delta, uint8_t valGT, uint8_t valLE, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);

/* The same with the mean weighted by exp(-d^2 / (2 sigma^2)) along each axis. A sigma up to 0 stands for 0.3 (maskSize
   / 2 - 1) + 0.8. Ask for the sizes, make a specification, and compare any number of images. */
typedef struct AdaptiveGaussSpec AdaptiveGaussSpec;
Status axoiThresholdAdaptiveGaussGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pSpecSize, int32_t *pBufSize);
Status axoiThresholdAdaptiveGaussInit(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, float sigma, AdaptiveGaussSpec *pSpec);
Status axoiThresholdAdaptiveGauss_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float delta, uint8_t valGT, uint8_t valLE, BorderMode border, uint8_t borderValue, const AdaptiveGaussSpec *pSpec, uint8_t *pBuffer);
Status axoiThresholdAdaptiveGauss_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float delta, uint8_t valGT, uint8_t valLE, BorderMode border, uint8_t borderValue, const AdaptiveGaussSpec *pSpec, uint8_t *pBuffer);

/* ---- Filters against noise that keep edges ---- */

/* A pixel comes the nearer to the mean of its window, the less their variance exceeds the noise. The window reaches
   `anchor` pixels to the right and down, and the rest of maskSize to the left and up; all of it is read from memory.
   pNoise has the variance of the noise in each channel but alpha, from 0 to below 1, where 1 is that of the largest
   difference between two pixels, squared. If one is 0, all are estimated, used and written to pNoise. A channel without
   noise is copied. These filters don't work in place. */
Status axoiFilterWienerGetBufferSize(ImageSize roiSize, ImageSize maskSize, int32_t numChannels, int32_t *pBufSize);
Status axoiFilterWiener_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);
Status axoiFilterWiener_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor, float *pNoise, uint8_t *pBuffer);

/* Smooths an image in steps, each of which lessens the sum of a penalty for each difference d between neighbours, times
   lambda. Pixels count from 0 to 1, and rows and columns go on at their beginning. Ask for the sizes, make a
   specification, and filter any number of images of that size. The filter works in place. */
typedef int32_t IlsKind;
enum {
    IlsKindPower = 100,      /* (d^2 + epsilon)^(power / 2) */
    IlsKindExponential = 101 /* 2 sigma^2 (1 - exp(-d^2 / (2 sigma^2))) */
};
typedef struct IlsSpec IlsSpec;
Status axoiFilterILSGetBufferSize(IlsKind ilsKind, ImageSize roiSize, ElementType dataType, int32_t numChannels, int32_t *pSpecSize, int32_t *pInitSize, int32_t *pBufSize);
Status axoiFilterILSInit(IlsKind ilsKind, ImageSize roiSize, ElementType dataType, int32_t numChannels, double lambda, double epsilon, double power, double sigma, IlsSpec *pSpec, uint8_t *pInitBuf);
Status axoiFilterILS_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t numIter, const IlsSpec *pSpec, uint8_t *pBuffer);
Status axoiFilterILS_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t numIter, const IlsSpec *pSpec, uint8_t *pBuffer);

/* ---- Fewer rows or columns, and frames from fields ---- */

/* Shortens columns or rows to a fraction, rounded down. Up to 4 pixels beyond both ends are read from memory. These
   filters don't work in place. */
typedef int32_t DecimationFraction;
enum {
    Fraction1of2 = 0,
    Fraction3of5 = 1,
    Fraction2of3 = 2,
    Fraction7of10 = 3,
    Fraction3of4 = 4
};
Status axoiDecimateFilterColumn_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, DecimationFraction fraction);
Status axoiDecimateFilterRow_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, DecimationFraction fraction);

/* Makes a frame of an interlaced one: even rows are copied, odd ones made anew from both fields. Where a pixel
   differs from its own field by less than `threshold` eighths of a level, the new one stays between those above and
   below it. The height is even, and 8 or more. It doesn't work in place. */
Status axoiDeinterlaceFilterCAVT_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, uint16_t threshold, ImageSize roiSize);

/* ---- Medians ---- */

/* The median of the maskSize elements around each element, in each channel but alpha. Both sides of the mask are odd.
   `border` is BorderReplicate or BorderConstant. One-channel filters work in place. */
Status axoiFilterMedianBorderGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufSize);
Status axoiFilterMedianBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterMedianBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* The same without borders: all pixels of the windows are read from memory, and the anchor is the place in the window
   of the pixel that changes. Where three or four channels have gaps that are no numbers, masks above 5x5 leave a gap at
   the anchor's place if that is the middle, and else take the rest. */
Status axoiFilterMedianGetBufferSize_32f(ImageSize dstRoiSize, ImageSize maskSize, uint32_t numChannels, uint32_t *pBufSize);
Status axoiFilterMedianGetBufferSize_64f(ImageSize dstRoiSize, ImageSize maskSize, uint32_t numChannels, uint32_t *pBufSize);
Status axoiFilterMedian_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize dstRoiSize, ImageSize maskSize, ImagePoint anchor, uint8_t *pBuffer);
Status axoiFilterMedian_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize dstRoiSize, ImageSize maskSize, ImagePoint anchor, uint8_t *pBuffer);
Status axoiFilterMedian_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize dstRoiSize, ImageSize maskSize, ImagePoint anchor, uint8_t *pBuffer);

/* The median of the pixel and its nearest neighbours along its row and its column: 5 of 3x3, 9 of 5x5. Pixels around
   the region are read from memory, here and below. */
Status axoiFilterMedianCross_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianCross_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);

/* The pixel of each window that is nearest to all others: the sum of its differences from them is the smallest. */
Status axoiFilterMedianColor_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianColor_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianColor_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianColor_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianColor_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);
Status axoiFilterMedianColor_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask);

/* The median of 3x3 pixels, where the middle one counts `weight` times; an even weight counts one less and gives
   WarningEvenWeight. */
Status axoiFilterMedianWeightedCenter3x3_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t weight);

/* ---- Windows ---- */

/* Images times a window that falls off from the middle to the edges, in each direction by itself (Sep) or by the
   distance from the middle on an ellipse: a triangle from 1 to 0 (Bartlett), or a cosine from 1 to 0.08 (Hamming).
   Sides are at least 3 long. Whole numbers are rounded in the processor's mode. All four buffers have the same size. */
Status axoiWinBartlettGetBufferSize(ElementType dataType, ImageSize roiSize, int32_t *pBufSize);
Status axoiWinBartlettSepGetBufferSize(ElementType dataType, ImageSize roiSize, int32_t *pBufSize);
Status axoiWinBartlettSep_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlettSep_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlettSep_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlettSep_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlettSep_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlettSep_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlett_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlett_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlett_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlett_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlett_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinBartlett_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHammingGetBufferSize(ElementType dataType, ImageSize roiSize, int32_t *pBufSize);
Status axoiWinHammingSepGetBufferSize(ElementType dataType, ImageSize roiSize, int32_t *pBufSize);
Status axoiWinHammingSep_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHammingSep_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHammingSep_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHammingSep_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHammingSep_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHammingSep_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHamming_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHamming_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHamming_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHamming_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHamming_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t *pBuffer);
Status axoiWinHamming_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pBuffer);

/* ---- Two images ---- */

/* Convolution of two images, channel by channel: the sum of the products of their pixels, one image turned by 180
   degrees. With ShapeFull the result is as wide as both together, less one, and the images go on with zeros; with
   ShapeValid it has the places where one image lies within the other. Whole numbers are added up exactly, then divided,
   rounded and saturated. Doesn't work in place. */
Status axoiConvGetBufferSize(ImageSize src1Size, ImageSize src2Size, ElementType dataType, int32_t numChannels, ConvAlgorithm algType, int32_t *pBufSize);
Status axoiConv_16s_C1R(const int16_t *pSrc1, int32_t src1Step, ImageSize src1Size, const int16_t *pSrc2, int32_t src2Step, ImageSize src2Size, int16_t *pDst, int32_t dstStep, int32_t divisor, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_16s_C3R(const int16_t *pSrc1, int32_t src1Step, ImageSize src1Size, const int16_t *pSrc2, int32_t src2Step, ImageSize src2Size, int16_t *pDst, int32_t dstStep, int32_t divisor, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_16s_C4R(const int16_t *pSrc1, int32_t src1Step, ImageSize src1Size, const int16_t *pSrc2, int32_t src2Step, ImageSize src2Size, int16_t *pDst, int32_t dstStep, int32_t divisor, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_32f_C1R(const float *pSrc1, int32_t src1Step, ImageSize src1Size, const float *pSrc2, int32_t src2Step, ImageSize src2Size, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_32f_C3R(const float *pSrc1, int32_t src1Step, ImageSize src1Size, const float *pSrc2, int32_t src2Step, ImageSize src2Size, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_32f_C4R(const float *pSrc1, int32_t src1Step, ImageSize src1Size, const float *pSrc2, int32_t src2Step, ImageSize src2Size, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, ImageSize src1Size, const uint8_t *pSrc2, int32_t src2Step, ImageSize src2Size, uint8_t *pDst, int32_t dstStep, int32_t divisor, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, ImageSize src1Size, const uint8_t *pSrc2, int32_t src2Step, ImageSize src2Size, uint8_t *pDst, int32_t dstStep, int32_t divisor, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiConv_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, ImageSize src1Size, const uint8_t *pSrc2, int32_t src2Step, ImageSize src2Size, uint8_t *pDst, int32_t dstStep, int32_t divisor, ConvAlgorithm algType, uint8_t *pBuffer);

/* How well a template matches an image at each place: its pixels times those under it, added up. CorrNormPassA divides
   that by the lengths of both as vectors; CorrNormPassB, by the means' distances, gives the correlation coefficient,
   and 0 where the image is flat. The result has srcSize + tplSize - 1 pixels with ShapeFull, srcSize - tplSize + 1 with
   ShapeValid, and srcSize with ShapeSame; it is largest where the template's last pixel, its first or its middle one
   (tplSize / 2) lies. The image goes on with zeros. Results of 8u are divided by 2^scaleFactor. */
Status axoiCrossCorrNormGetBufferSize(ImageSize srcRoiSize, ImageSize tplRoiSize, ConvAlgorithm algType, int32_t *pBufSize);
Status axoiCrossCorrNorm_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, const uint16_t *pTpl, int32_t tplStep, ImageSize tplRoiSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiCrossCorrNorm_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, const float *pTpl, int32_t tplStep, ImageSize tplRoiSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiCrossCorrNorm_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, const uint8_t *pTpl, int32_t tplStep, ImageSize tplRoiSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiCrossCorrNorm_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, const uint8_t *pTpl, int32_t tplStep, ImageSize tplRoiSize, uint8_t *pDst, int32_t dstStep, int32_t scaleFactor, ConvAlgorithm algType, uint8_t *pBuffer);

/* The same with the sum of the squared differences. With CorrNormPassA that is divided by the lengths of both as
   vectors. */
Status axoiSqrDistanceNormGetBufferSize(ImageSize srcRoiSize, ImageSize tplRoiSize, ConvAlgorithm algType, int32_t *pBufSize);
Status axoiSqrDistanceNorm_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, const uint16_t *pTpl, int32_t tplStep, ImageSize tplRoiSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiSqrDistanceNorm_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, const float *pTpl, int32_t tplStep, ImageSize tplRoiSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiSqrDistanceNorm_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, const uint8_t *pTpl, int32_t tplStep, ImageSize tplRoiSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
Status axoiSqrDistanceNorm_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, const uint8_t *pTpl, int32_t tplStep, ImageSize tplRoiSize, uint8_t *pDst, int32_t dstStep, int32_t scaleFactor, ConvAlgorithm algType, uint8_t *pBuffer);

/* ---- Deconvolution ---- */

/* Takes a known blur back. The kernel is square, without gaps, and has a channel for each of the image. What is smaller
   than the threshold counts as 0. The state may lie anywhere, serves one call at a time and fits its own number of
   channels.

   DeconvFFT divides the spectra, on a grid of 2^FFTorder in each direction. DeconvLR takes a number of rounds that get
   closer. Image and kernel together, less one, must fit the grid or maxRoi. */
Status axoiDeconvFFTGetSize_32f(int32_t numChannels, int32_t kernelSize, int32_t FFTorder, int32_t *pSize);
Status axoiDeconvFFTInit_32f_C1R(uint8_t *pState, const float *pKernel, int32_t kernelSize, int32_t FFTorder, float threshold);
Status axoiDeconvFFTInit_32f_C3R(uint8_t *pState, const float *pKernel, int32_t kernelSize, int32_t FFTorder, float threshold);
Status axoiDeconvFFT_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pState);
Status axoiDeconvFFT_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, uint8_t *pState);
Status axoiDeconvLRGetSize_32f(int32_t numChannels, int32_t kernelSize, ImageSize maxRoi, int32_t *pSize);
Status axoiDeconvLRInit_32f_C1R(uint8_t *pState, const float *pKernel, int32_t kernelSize, ImageSize maxRoi, float threshold);
Status axoiDeconvLRInit_32f_C3R(uint8_t *pState, const float *pKernel, int32_t kernelSize, ImageSize maxRoi, float threshold);
Status axoiDeconvLR_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t numIter, uint8_t *pState);
Status axoiDeconvLR_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, int32_t numIter, uint8_t *pState);

#ifdef __cplusplus
}
#endif

#endif
