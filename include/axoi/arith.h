/* Arithmetic on pixels. */
#ifndef AXOI_ARITH_H
#define AXOI_ARITH_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Arithmetic ----

   Integer results are exact: they are divided by 2^scaleFactor, rounded to the nearest integer, half to even, and then to the
   nearest that the element type has. */

/* Adds a constant to each channel. */
Status axoiAddC_16s_AC4IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_AC4IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_AC4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C1IRSfs(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C1IRSfs_L(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C1RSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C3IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C3IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C3RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C4IRSfs(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C4IRSfs_L(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1IRSfs(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1IRSfs_L(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1RSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4IRSfs(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4IRSfs_L(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_32f_AC4IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_AC4IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_AC4R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C1IR(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C1IR_L(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C1R(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C1R_L(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C3IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C3IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C3R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C4IR(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C4IR_L(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C4R_L(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_8u_AC4IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_AC4IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_AC4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1IRSfs(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1IRSfs_L(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1RSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4IRSfs(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4IRSfs_L(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Subtracts a constant from each channel. */
Status axoiSubC_16s_AC4IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_AC4IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_AC4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C1IRSfs(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C1IRSfs_L(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C1RSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4IRSfs(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4IRSfs_L(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1IRSfs(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1IRSfs_L(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1RSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4IRSfs(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4IRSfs_L(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_32f_AC4IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_AC4IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_AC4R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C1IR(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C1IR_L(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C1R(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C1R_L(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C3IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C3IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C3R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C4IR(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C4IR_L(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C4R_L(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_8u_AC4IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_AC4IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_AC4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1IRSfs(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1IRSfs_L(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1RSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4IRSfs(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4IRSfs_L(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Adds two images. */
Status axoiAdd_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C1RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C1RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C3IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C3IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C3RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C3RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C1IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C1IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C1RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C1RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C3IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C3IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C3RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C3RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_C4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_C1IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_C1R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_C3IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_C3R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_C4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_C4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Subtracts the first image from the second. */
Status axoiSub_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C1RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C1RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C3IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C3IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C3RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C3RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C1IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C1IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C1RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C1RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C3IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C3IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C3RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C3RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_C4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_C1IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_C1R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_C3IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_C3R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_C4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_C4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Multiplies two images. */
Status axoiMul_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C1RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C1RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C3IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C3IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C3RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C3RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C1IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C1IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C1RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C1RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C3IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C3IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C3RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C3RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_C4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_C1IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_C1R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_C3IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_C3R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_C4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_C4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Multiplies two images as fractions of the largest value, 255 or 65535, and rounds down. */
Status axoiMulScale_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Squares each element. */
Status axoiSqr_16s_AC4IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C4IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_AC4IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C4IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_8u_AC4IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C4IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Adds up `count` rows, each times its weight. */
Status axoiDotProdCol_32f_L2(const float *const *ppSrc, const float *pWeights, int32_t count, float *pDst, int32_t width);
Status axoiDotProdCol_64f_L2(const double *const *ppSrc, const double *pWeights, int32_t count, double *pDst, int32_t width);

/* ---- Functions of one value ---- */

/* Absolute values; that of the smallest 16s value is the largest. */
Status axoiAbs_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Square roots; integer results are divided by 2^scaleFactor and rounded to the nearest. A negative value gives 0, or a NaN in 32f
   images, and WarningNegativeRoot. */
Status axoiSqrt_16s_AC4IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_AC4IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqrt_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqrt_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqrt_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_8u_AC4IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* e to the power of each value; integer results are divided by 2^scaleFactor and rounded to the nearest. In 32f images the last row
   may give WarningOverflow or WarningUnderflow. */
Status axoiExp_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiExp_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiExp_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiExp_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiExp_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Natural logarithms; integer results are divided by 2^scaleFactor and rounded to the nearest. 0 gives 0 in 8u and 16u images, -32768
   in 16s and -infinity in 32f images, and WarningLogOfZero; a negative value gives -32768 or a NaN, and WarningLogOfNegative. */
Status axoiLn_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLn_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLn_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLn_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLn_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

#ifdef __cplusplus
}
#endif

#endif
