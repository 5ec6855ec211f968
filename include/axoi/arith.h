/* Arithmetic on pixels. */
#ifndef AXOI_ARITH_H
#define AXOI_ARITH_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Arithmetic ---- */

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
