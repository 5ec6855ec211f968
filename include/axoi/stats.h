/* Numbers about images. */
#ifndef AXOI_STATS_H
#define AXOI_STATS_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* The sum of each channel. The functions of this header give a double for each channel.

   Sums over integer images are exact. Over float images they are formed in float, or in double with AccuracyHintHigh; the sums and means
   of four channels are formed in double unless the hint is AccuracyHintFast. The last digits of results of float images depend on where
   in memory an image lies. */
Status axoiSum_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiSum_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiSum_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The mean of each channel. */
Status axoiMean_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiMean_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiMean_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The largest magnitude of each channel (Inf), the sum of its magnitudes (L1), or the square root of the sum of its squares (L2). */
Status axoiNorm_Inf_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L1_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L1_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L2_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L2_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L2_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The same norms of the difference of two images. */
Status axoiNormDiff_Inf_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L1_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L1_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L2_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L2_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L2_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The norm of the difference of two images over that of the second one. Where the latter is zero, the result is infinite, or not a
   number if both norms are zero, and the status is WarningZeroDivisor. */
Status axoiNormRel_Inf_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L1_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L1_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L2_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L2_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L2_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L2_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The sum of the products of two images' elements, for each channel but alpha. The hint makes no difference. */
Status axoiDotProd_8u64f_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_8u64f_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_8u64f_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_8u64f_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_AC4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_C1R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_C3R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_C4R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_AC4R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_C1R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_C3R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_C4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_AC4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32f64f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiDotProd_32f64f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiDotProd_32f64f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiDotProd_32f64f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);

#ifdef __cplusplus
}
#endif

#endif
