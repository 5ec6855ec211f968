/* Moving pixels: copies, borders, conversion between element types. */
#ifndef AXOI_DATAMOVE_H
#define AXOI_DATAMOVE_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Copies ---- */

/* ---- Borders ---- */

/* ---- Conversion ---- */

/* An image in another element type. A value that the new type doesn't have becomes the nearest one that it has; to 32f, that is the
   nearest in the processor's rounding mode. */
Status axoiConvert_16s16u_C1Rs(const int16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_AC4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_C3R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_C4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_AC4R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_C1R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_C3R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_C4R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32u_C1Rs(const int16_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_AC4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_C1R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_C3R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_C4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_AC4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_C3R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_C4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_AC4R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_C1R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_C3R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_C4R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32u_C1R(const uint16_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_C3R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_C4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s32f_C1R(const int32_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s32u_C1Rs(const int32_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_AC4R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_C1R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_C3R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_C4R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_AC4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_C1R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_C3R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_C4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32u32f_C1R(const uint32_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s16s_C1R(const int8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s16u_C1Rs(const int8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_AC4R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_C1R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_C3R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_C4R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_AC4R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_C1R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_C3R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_C4R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32u_C1Rs(const int8_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s64f_C1R(const int8_t *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s8u_C1Rs(const int8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_AC4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_C3R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_C4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_C1R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_C3R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_C4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_AC4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_C4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_AC4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_C3R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_C4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Numbers rounded to integers, and to the nearest end of the type's range where they are beyond it. */
Status axoiConvert_32f16s_AC4R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16s_C1R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16s_C3R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16s_C4R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_AC4R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_C1R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_C3R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_C4R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_AC4R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_C1R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_C3R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_C4R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_AC4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_C3R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_C4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);

/* Values divided by 2^scaleFactor, rounded, and saturated. axoiConvert_32f32u_C1IRSfs puts integers in the place of its floats. */
Status axoiConvert_16s8s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_16u16s_C1RSfs(const uint16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_16u8s_C1RSfs(const uint16_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f16s_C1RSfs(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f16u_C1RSfs(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f32s_C1RSfs(const float *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f32u_C1IRSfs(void *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f32u_C1RSfs(const float *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f8s_C1RSfs(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f8u_C1RSfs(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32s16s_C1RSfs(const int32_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32s16u_C1RSfs(const int32_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u16s_C1RSfs(const uint32_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u16u_C1RSfs(const uint32_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u32s_C1RSfs(const uint32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u8s_C1RSfs(const uint32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u8u_C1RSfs(const uint32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f16s_C1RSfs(const double *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f16u_C1RSfs(const double *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f8s_C1RSfs(const double *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f8u_C1RSfs(const double *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_8u8s_C1RSfs(const uint8_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);

/* The whole range of one type spread over the whole range of the other. */
Status axoiScale_8u16s_AC4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16s_C3R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16s_C4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_C1R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_C3R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_C4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_AC4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_C3R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_C4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);

/* The same, towards 8 bits. Some values come out one too large unless the hint is AccuracyHintHigh. */
Status axoiScale_16s8u_AC4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16s8u_C1R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16s8u_C3R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16s8u_C4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_C3R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_C4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_AC4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_C1R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_C3R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_C4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);

/* 0 to 255 as vMin to vMax, and back. */
Status axoiScale_32f8u_AC4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_32f8u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_32f8u_C3R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_32f8u_C4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_8u32f_AC4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_8u32f_C4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);

#ifdef __cplusplus
}
#endif

#endif
