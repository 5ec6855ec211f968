/* Neighbourhood filters. */
#ifndef AXOI_FILTER_H
#define AXOI_FILTER_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Means ---- */

/* The bytes that pBuffer must have in the filters below, for the same region and mask. An AC4 image has 4 channels. */
Status axoiFilterBoxBorderGetBufferSize(ImageSize roiSize, ImageSize maskSize, ElementType dataType, int32_t numChannels, int32_t *pBufferSize);

/* The mean of the pixels under a mask that is laid around each pixel; one of even size reaches a pixel further right and down. `border`
   says what lies beyond the region. pBorderValue has a value for each channel with BorderConstant, and may be null without. Works in place. Results are
   rounded in the processor's mode, but to the nearest in 8u_C1 with masks 3x3, 5x5 and 7x7, and halves up in 16-bit C4 and AC4. */
Status axoiFilterBoxBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const int16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint16_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);
Status axoiFilterBoxBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, BorderMode border, const uint8_t *pBorderValue, uint8_t *pBuffer);

/* The mean of the pixels under a mask whose first pixel lies `anchor` before each pixel, for callers who have all of them in memory.
   Does not work in place. */
Status axoiFilterBox_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize, ImageSize maskSize, ImagePoint anchor);

#ifdef __cplusplus
}
#endif

#endif
