/* Numbers about images.

       axoiSum Mean Norm             of each channel
       axoiNormDiff NormRel DotProd  of two images
       axoiMin Max MinMax            of each channel; MinIndx, MaxIndx: and where
       axoiMinEvery MaxEvery Median  images of the lesser, larger or middle elements of others
       axoiBlockMinMax               least and largest elements of each block
       axoiHistogram CountInRange    how often values occur
       axoiMoments                   area, centre and shape
       axoiQualityIndex SAD          how alike two images are; where a template fits */
#ifndef AXOI_STATS_H
#define AXOI_STATS_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* The sum of each channel. Sums, means, norms and products are a double for each channel.

   Sums over integer images are exact. Over float images they are formed in float, or in double with AccuracyHintHigh;
   the sums and means of four channels are formed in double unless the hint is AccuracyHintFast. The last digits of
   results of float images depend on where in memory an image lies. */
Status axoiSum_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* pResult takes three doubles, in the order of the channels within a pixel. Two pixels (1, 2, 3)
   and (4, 5, 6) give 5, 7 and 9: the channels are never added together. */
Status axoiSum_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The fourth channel is summed like the others, so pResult needs room for four doubles even where
   that channel is alpha. This family has no AC4R form that would leave it out; a caller who
   doesn't want it ignores the last result. */
Status axoiSum_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Sums soon outgrow 32 bits: a million pixels of 65535 make 65535000000. A double holds whole
   numbers exactly up to 2^53, which is why it can carry these sums without loss for images of
   ordinary size. */
Status axoiSum_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Values of opposite sign cancel here: -5 and 5 give 0. Where the size of the values matters and
   not their sign, axoiNorm_L1_16s_C1R gives 10 for the same two pixels. */
Status axoiSum_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiSum_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The functions of float images are the ones that take a hint, since their sums can lose digits. A
   float has 24 significant bits, so 16777216 + 1 formed in float is still 16777216, and small
   values added to a large running sum may vanish. AccuracyHintHigh forms the sums in double, which
   avoids that at this magnitude. */
Status axoiSum_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiSum_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
/* Here the default is the other way round from C1R and C3R: those work in float unless
   AccuracyHintHigh is given, this one in double unless AccuracyHintFast is. The same channel
   stored in a three and in a four channel image may therefore give sums that differ in their last
   digits. */
Status axoiSum_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The mean of each channel. */
Status axoiMean_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The divisor is the number of pixels, not of elements. Two pixels (1, 2, 3) and (4, 5, 6) give
   2.5, 3.5 and 4.5, each channel's sum over 2. */
Status axoiMean_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The result isn't rounded to the type of the image: pixels 1 and 2 have the mean 1.5. A caller
   who stores it in an integer image has to choose a rounding. */
Status axoiMean_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The mean keeps its sign: -3 and 1 give -1. In the formula for the standard deviation, given with
   the norms, the sign drops out because the mean is squared. */
Status axoiMean_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiMean_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The hint matters most where the mean goes on into a difference, as in the standard deviation:
   there two numbers of nearly the same size are subtracted, and an error in the last digits of
   either can become a large part of what remains. */
Status axoiMean_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiMean_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiMean_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The largest magnitude of each channel (Inf), the sum of its magnitudes (L1), or the square root of the sum of its
   squares (L2). The standard deviation is sqrt(fmax(L2 * L2 / pixels - mean * mean, 0)). */
Status axoiNorm_Inf_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Each channel has its own maximum, and the three may come from different pixels: (9, 1, 4) and
   (2, 7, 5) give 9, 7 and 5. */
Status axoiNorm_Inf_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The magnitude of -32768 is 32768, which an int16_t can't hold. The result is a double, so a
   caller must not narrow it to the type of the image without allowing for this value. */
Status axoiNorm_Inf_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Unlike L1 and L2 this takes no hint: a maximum is picked and not summed, so no rounding builds
   up, and a float turns into a double without loss. */
Status axoiNorm_Inf_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_Inf_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* In an unsigned image each value is its own magnitude, so this equals axoiSum_8u_C1R: 3 and 4
   give 7 from both. The two differ only for types with a sign. */
Status axoiNorm_L1_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Signs are dropped before adding: -3 and 4 give 7, while axoiSum_16s_C1R gives 1. Divided by the
   number of pixels, this is the mean magnitude, here 3.5. */
Status axoiNorm_L1_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L1_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Magnitudes never cancel, so the running sum only grows, and in float it can reach a size at
   which small values no longer change it. Large float images are therefore where AccuracyHintHigh
   makes the most difference. */
Status axoiNorm_L1_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L1_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L1_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
/* Pixels 3 and 4 give sqrt(9 + 16) = 5. For the standard deviation of 2 and 4, the norm is
   sqrt(20) and the mean from axoiMean_8u_C1R is 3, so 20 / 2 - 9 = 1, whose root is 1. The norm
   has to be squared again first, since the root has already been taken. */
Status axoiNorm_L2_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* One square can reach 65535 * 65535 = 4294836225, which just fits 32 unsigned bits; two of them
   don't. Code that checks these results by hand needs a wider type for the sum. */
Status axoiNorm_L2_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* Squaring removes the sign, so -3 and 4 give 5 just as 3 and 4 do. The largest square is that of
   -32768, which is 1073741824, so two of them already exceed an int32_t. */
Status axoiNorm_L2_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
Status axoiNorm_L2_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult);
/* The fmax in the formula for the standard deviation is needed above all here. For a constant
   image the mean of the squares equals the square of the mean, but with rounding their difference
   can come out slightly below 0, and sqrt would then return a NaN. Use the same region and channel
   for both the norm and the mean. */
Status axoiNorm_L2_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L2_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNorm_L2_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The same norms of the difference of two images. */
Status axoiNormDiff_Inf_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* The differences are taken by magnitude, so it makes no difference which image comes first.
   Values 10 and 250 give 240 either way, although 10 - 250 is not a value a uint8_t can hold. */
Status axoiNormDiff_Inf_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* Two int16_t values can lie as far apart as 32767 and -32768, a difference of 65535. That exceeds
   the type of the images, but not the double it is returned in. */
Status axoiNormDiff_Inf_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* No sum is formed, hence no hint. A result of 0 means that no element pair showed a difference,
   which makes this the strictest of the three norms for comparing images: one pixel that is off by
   0.5 gives at least 0.5, however large the image is. */
Status axoiNormDiff_Inf_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_Inf_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* Divided by the number of pixels this is the mean absolute error: (1, 2) against (4, 6) gives 3 +
   4 = 7, or 3.5 for each pixel. It is also the value axoiSAD_8u32s_C1RSfs finds at its single
   place when the template is as large as the image and scaleFactor is 0. */
Status axoiNormDiff_L1_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* Each difference counts with its magnitude, so errors in opposite directions add up instead of
   cancelling: differences of -5 and 5 give 10. To learn whether one image is brighter overall,
   compare the results of axoiMean_16s_C1R instead. */
Status axoiNormDiff_L1_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L1_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* The hint governs how the sum of the differences is formed. It can't bring back digits that the
   float images themselves lack. */
Status axoiNormDiff_L1_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L1_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L1_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
/* The square of the result over the number of pixels is the mean squared error. (1, 2) against (4,
   6) has the differences 3 and 4, so the result is 5 and the mean squared error 25 / 2 = 12.5.
   Compared with L1, a few large differences weigh more than many small ones. */
Status axoiNormDiff_L2_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* The square of one difference can reach 65535 * 65535, twice as many bits as the images have. The
   sum of the squares is exact for integer images; only the root that ends the calculation is
   rounded. */
Status axoiNormDiff_L2_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormDiff_L2_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* Images that are nearly alike give small differences whose squares are smaller still: 0.001
   becomes 0.000001. Next to a few large squares these are the first to be lost in a float sum,
   which is when AccuracyHintHigh is worth its cost. */
Status axoiNormDiff_L2_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L2_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormDiff_L2_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* The norm of the difference of two images over that of the second one. Where the latter is zero, the result is
   infinite, or not a number if both norms are zero, and the status is WarningZeroDivisor. */
Status axoiNormRel_Inf_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* There is one status for three channels, so WarningZeroDivisor doesn't say which of them has a
   zero norm. The entries of pResult do: an infinite one or a NaN marks such a channel, and the
   finite ones can still be used. */
Status axoiNormRel_Inf_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* The order of the images matters here, unlike in NormDiff, because only the second one is the
   divisor. With single pixels 10 and 5 the result is 5 / 5 = 1; with the images swapped it is 5 /
   10 = 0.5. The reference belongs in pSrc2. */
Status axoiNormRel_Inf_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_Inf_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* (3, 5) against (2, 2) gives (1 + 3) / (2 + 2) = 1. If pSrc2 is black, a 7 in pSrc1 makes it 7 /
   0, which is infinite, and a pSrc1 that is black too makes it 0 / 0, a NaN. So two equal images
   give 0 only if they aren't black. */
Status axoiNormRel_L1_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiNormRel_L1_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* WarningZeroDivisor stands for a norm of exactly 0. A second image of tiny values that aren't 0
   gives a very large but finite result without that warning, so a caller who wants to catch nearly
   black references has to look at their norm. */
Status axoiNormRel_L1_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L1_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiNormRel_L1_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
/* Both norms grow with the size of the image in the same way, so it cancels out and results for
   images of different sizes can be compared. Differences 3 and 4 against a second image of 6 and 8
   give 5 / 10 = 0.5, and the same pixels repeated give 0.5 again. */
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
/* Each channel is multiplied by the same channel of the other image: (1, 2, 3) and (4, 5, 6) give
   4, 10 and 18. For one product over the whole pixels, add the three results. */
Status axoiDotProd_8u64f_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* The fourth channel has its own product here, so pResult takes four doubles. With AC4R it takes
   three. Changing a call from AC4R to C4R therefore also means enlarging the array. */
Status axoiDotProd_8u64f_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_8u64f_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* The product of an image with itself is the square of its L2 norm. Dividing the product of two
   images by both their L2 norms gives a measure of likeness that doesn't change with brightness
   scale: (1, 2) and (2, 4) give 10 / (sqrt(5) * sqrt(20)) = 1. */
Status axoiDotProd_16u64f_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16u64f_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_16s64f_AC4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* Two 32-bit values can have a product of almost 2^64, while a double holds each whole number only
   up to 2^53. Beyond that the result is a nearby double: 4294967295 times itself is odd and has 64
   bits, so it can't be returned exactly. */
Status axoiDotProd_32u64f_C1R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_C3R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_C4R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32u64f_AC4R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* Products carry a sign, so terms can cancel: -3 * 4 + 3 * 4 is 0 although neither image is black.
   A result of 0 therefore doesn't mean that an image is empty. */
Status axoiDotProd_32s64f_C1R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_C3R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_C4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
Status axoiDotProd_32s64f_AC4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult);
/* A hint must still be passed to match the signature, though it has no effect on the result. This
   differs from the float sums and norms above, where the hint can change the last digits. */
Status axoiDotProd_32f64f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiDotProd_32f64f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiDotProd_32f64f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);
Status axoiDotProd_32f64f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, double *pResult, AccuracyHint hint);

/* ---- Extrema ---- */

/* The least or the largest value of each channel but alpha, or both. In float images a NaN counts only where a channel
   holds nothing else. */
Status axoiMin_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
/* The result has the type of the image, not double as with the sums, and so it is exact. For one
   channel pResult points to a single value. */
Status axoiMin_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
Status axoiMin_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
Status axoiMin_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
/* pResult takes three values, as alpha has none. A transparent pixel still takes part with its
   colour channels: alpha is left out of the result and doesn't act as a mask. */
Status axoiMin_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMin_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMin_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMin_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMin_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
/* Pixels NaN, 3 and 1 give 1, so a few invalid pixels don't spoil the result. A NaN as the result
   means that the whole channel holds nothing but NaNs, which makes it a usable test for a channel
   without data. */
Status axoiMin_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
Status axoiMin_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
Status axoiMin_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
Status axoiMin_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);
Status axoiMin_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);
Status axoiMin_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);
Status axoiMin_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);

/* Alpha is left out here as in the Min functions. That matters more for the maximum, because an
   opaque alpha often holds the largest value of its type and would otherwise hide nothing of use;
   three values are written. */
Status axoiMax_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
Status axoiMax_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
Status axoiMax_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
Status axoiMax_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pResult);
Status axoiMax_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMax_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMax_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMax_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pResult);
Status axoiMax_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
Status axoiMax_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
Status axoiMax_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
Status axoiMax_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pResult);
/* A pixel (1, 2, 3, 255) gives 1, 2 and 3; the 255 isn't reported. axoiMax_8u_C4R on the same
   pixel writes it as a fourth value, and so needs a larger pResult. */
Status axoiMax_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);
Status axoiMax_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);
Status axoiMax_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);
Status axoiMax_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pResult);

/* One call gives what Min and Max give in two. pMin and pMax each take three values here, and they
   must be separate arrays, since both are written. */
Status axoiMinMax_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pMin, int16_t *pMax);
Status axoiMinMax_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pMin, int16_t *pMax);
Status axoiMinMax_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pMin, int16_t *pMax);
Status axoiMinMax_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pMin, int16_t *pMax);
Status axoiMinMax_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pMin, uint16_t *pMax);
Status axoiMinMax_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pMin, uint16_t *pMax);
Status axoiMinMax_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pMin, uint16_t *pMax);
Status axoiMinMax_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pMin, uint16_t *pMax);
/* For pixels that include NaN, 3 and 1 in a channel, pMin is 1 and pMax is 3. To stretch a channel
   to a fixed range, check first that the two differ: in a constant channel max - min is 0 and
   can't be a divisor. */
Status axoiMinMax_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pMin, float *pMax);
Status axoiMinMax_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pMin, float *pMax);
Status axoiMinMax_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pMin, float *pMax);
Status axoiMinMax_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pMin, float *pMax);
Status axoiMinMax_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pMin, uint8_t *pMax);
Status axoiMinMax_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pMin, uint8_t *pMax);
Status axoiMinMax_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pMin, uint8_t *pMax);
Status axoiMinMax_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pMin, uint8_t *pMax);

/* The same with the first pixel, row by row, that holds the value. Of a channel that holds only NaNs that is the first
   one. */
Status axoiMinIndx_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
/* pIndexX receives the column and pIndexY the row. With the rows 5 1 4 and 1 9 2 the least value
   is 1 in both; the one in the first row is reported, even though the other lies further left,
   because the rows are gone through in order. */
Status axoiMinIndx_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
/* Each channel has its own place, so pExtremum, pIndexX and pIndexY take three entries each. The
   same entry of the three arrays belongs together, and the three pixels are in general different
   ones. */
Status axoiMinIndx_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
/* NaNs are passed over while there is a number: NaN, 3, 1 reports the third pixel. If the channel
   has only NaNs, the place is that of the first pixel, so look at pExtremum before you trust the
   place to mean a minimum. */
Status axoiMinIndx_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMinIndx_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);

Status axoiMaxIndx_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
/* Ties are settled as for the minimum: of the rows 3 9 and 9 1, the 9 in the first row is
   reported. A caller who needs the last of several equal maxima or the number of them has to
   search further, for instance with axoiCountInRange. */
Status axoiMaxIndx_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, uint16_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
/* Three places are written, none for alpha. A channel of NaNs affects only its own entry; the
   other channels are searched on their own. */
Status axoiMaxIndx_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, float *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);
Status axoiMaxIndx_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pExtremum, int32_t *pIndexX, int32_t *pIndexY);

/* The lesser or the larger one of two images' elements. Alpha keeps its value. In place, a NaN in pSrc is not taken,
   and one in pSrcDst stays. */
Status axoiMinEvery_16s_AC4IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* pSrcDst is read and overwritten, so its old contents are lost. This lets one image gather the
   least values of many: starting with a pixel of 7, calls with 4 and then 5 leave 4. The order of
   the calls makes no difference for integer images. */
Status axoiMinEvery_16s_C1IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_16s_C3IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The fourth channel is compared like the others, so an alpha stored there changes. Use the AC4IR
   form to keep the alpha of pSrcDst whatever pSrc holds in its own. */
Status axoiMinEvery_16s_C4IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The result goes to a third image and both sources are const. In this family the separate
   destination exists for one channel and for 8u, 16u and 32f; for other layouts, or for 16s, copy
   one source and use the in-place function. */
Status axoiMinEvery_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMinEvery_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The two images are not alike where NaNs are concerned: NaN in pSrc and 4 in pSrcDst leave 4, but
   4 in pSrc and NaN in pSrcDst leave the NaN. To gather minima of images that may hold NaNs, start
   with pSrcDst filled with positive infinity rather than with the first image, whose NaNs would
   stay to the end. */
Status axoiMinEvery_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The rule about NaNs given above is one for the in-place functions. Don't carry it over to this
   one when images may hold NaNs, and don't swap the two forms without checking such pixels. */
Status axoiMinEvery_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMinEvery_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMinEvery_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMinEvery_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);

Status axoiMaxEvery_16s_AC4IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_16s_C1IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_16s_C3IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_16s_C4IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* Together with axoiMinEvery_16u_C1IR this limits an image pixel by pixel: first the larger of it
   and an image of lower limits, then the lesser of that and an image of upper limits. With the
   limits 10 and 200, 300 becomes 200 and 3 becomes 10. */
Status axoiMaxEvery_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMaxEvery_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* To gather maxima of images with possible NaNs, fill pSrcDst with negative infinity first. A
   pixel that is NaN in each of them then ends as negative infinity, which can be told from real
   data, whereas a NaN present at the start would never be replaced. */
Status axoiMaxEvery_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMaxEvery_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* Which source comes first makes no difference for integer values: the larger of 3 and 8 is 8
   either way. */
Status axoiMaxEvery_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMaxEvery_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMaxEvery_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);

/* The middle one of three planes' elements. */
Status axoiMedian_8u_P3C1R(const uint8_t *const pSrc[3], int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* The extrema of each block of the image, whose last column and row of blocks may be smaller, into a map for each; and
   those of the whole image. One of the maps and both places for the whole image may be null. */
Status axoiBlockMinMax_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize srcSize, int16_t *pDstMin, int32_t dstMinStep, int16_t *pDstMax, int32_t dstMaxStep, ImageSize blockSize, int16_t *pDstGlobalMin, int16_t *pDstGlobalMax);
/* A map has a pixel for each block, the smaller ones at the right and lower edges included, so its
   width is srcSize.width / blockSize.width rounded up, and its height likewise. A width of 100
   with blocks of 32 takes 4 columns, the last from a strip 4 pixels wide. A map sized by rounding
   down would be written past its end. */
Status axoiBlockMinMax_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcSize, uint16_t *pDstMin, int32_t dstMinStep, uint16_t *pDstMax, int32_t dstMaxStep, ImageSize blockSize, uint16_t *pDstGlobalMin, uint16_t *pDstGlobalMax);
/* Pass null for the map you don't need, but not for both. The two global places are separate from
   that choice, so the extrema of the whole image can be had along with a single map. */
Status axoiBlockMinMax_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcSize, float *pDstMin, int32_t dstMinStep, float *pDstMax, int32_t dstMaxStep, ImageSize blockSize, float *pDstGlobalMin, float *pDstGlobalMax);
/* The global values are the extrema of the maps: block minima 3, 7, 5 and 4 make the global
   minimum 3. Leave both places null if you don't want them, instead of passing variables you
   ignore. */
Status axoiBlockMinMax_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcSize, uint8_t *pDstMin, int32_t dstMinStep, uint8_t *pDstMax, int32_t dstMaxStep, ImageSize blockSize, uint8_t *pDstGlobalMin, uint8_t *pDstGlobalMax);

/* ---- Counts ---- */

/* How many elements of each channel but alpha lie between two bounds, which belong to the range. A NaN lies in none; as
   a lower bound it sets no limit. */
Status axoiCountInRange_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pCounts, const float pLowerBound[3], const float pUpperBound[3]);
/* Both bounds count: of 1, 2, 3 and 4, the range from 2 to 3 holds two. Adjoining ranges that
   share a bound thus count an element on it twice, unlike the levels of a histogram, where the
   upper one is left out. */
Status axoiCountInRange_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pCounts, float lowerBound, float upperBound);
/* Each channel is judged alone by its own bounds, so a count doesn't tell how many pixels have all
   their channels in range. With 0 to 10 for each channel, the pixel (5, 50, 5) adds one to the
   first and the third count. */
Status axoiCountInRange_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pCounts, const float pLowerBound[3], const float pUpperBound[3]);
Status axoiCountInRange_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pCounts, const uint8_t pLowerBound[3], const uint8_t pUpperBound[3]);
/* A single bound can be left open by using the end of the type: 128 to 255 counts the elements of
   at least 128. Divided by the number of pixels this gives the share of bright ones. */
Status axoiCountInRange_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pCounts, uint8_t lowerBound, uint8_t upperBound);
Status axoiCountInRange_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pCounts, const uint8_t pLowerBound[3], const uint8_t pUpperBound[3]);

/* A histogram counts, for each channel, the elements from one level up to below the next one: N levels make N - 1
   counts. The levels go into a specification that serves any number of calls:

       int32_t levels = 257, counts[256], specSize, bufSize;
       float lowest = 0, highest = 256;
       axoiHistogramGetBufferSize(ElementType8u, size, &levels, 1, 0, &specSize, &bufSize);
       HistogramSpec *spec = malloc(specSize);
       uint8_t *buffer = malloc(bufSize);
       axoiHistogramUniformInit(ElementType8u, &lowest, &highest, &levels, 1, spec);
       axoiHistogram_8u_C1R(src, srcStep, size, counts, spec, buffer);

   A specification with integer levels serves all integer images. Functions of float images need no buffer. */
typedef struct HistogramSpec HistogramSpec;

/* The size depends on the levels alone. */
Status axoiHistogramGetBufferSize(ElementType dataType, ImageSize roiSize, const int32_t *nLevels, int32_t numChannels, int32_t unused, int32_t *pSpecSize, int32_t *pBufSize);

/* Levels one by one, in ascending order; for integer images they are rounded up. */
Status axoiHistogramInit(ElementType dataType, const float *const *pLevels, const int32_t *nLevels, int32_t numChannels, HistogramSpec *pSpec);

/* Levels at equal distances, for integer images without their fractions: the middle one of 0, 2.5 and 5 is 2, where
   axoiHistogramInit makes it 3. WarningTileClipped if levels are nearer than 1, so that some counts are always 0. */
Status axoiHistogramUniformInit(ElementType dataType, const float *lowerLevel, const float *upperLevel, const int32_t *nLevels, int32_t numChannels, HistogramSpec *pSpec);

/* Copies each channel's levels into an array of yours: the ones that are counted by, after rounding. */
Status axoiHistogramGetLevels(const HistogramSpec *pSpec, float *const *ppLevels);

/* Levels may be negative. With -10, 0 and 10, a -10 falls into the first count, 0 into the second,
   and 10 into none, since the last level only closes the range. The counts may therefore add up to
   less than the number of pixels. */
Status axoiHistogram_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
/* Here pHist is an array of three pointers, one to the counts of each channel, and not one long
   array. As nLevels has an entry for each channel, the arrays may differ in length: nLevels 257,
   17 and 5 need 256, 16 and 4 counts. */
Status axoiHistogram_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
Status axoiHistogram_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
/* For wide counts, 257 levels from 0 to 65536 are 256 apart, so value 511 falls into the second
   count and 512 into the third. Fractions in levels matter: an integer is at least 2.5 exactly if
   it is at least 3, so rounding up keeps the split, whereas the uniform levels cut to 2 move the
   value 2 into the upper count. */
Status axoiHistogram_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
Status axoiHistogram_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
/* The fourth channel is counted too and needs its own levels, pointer and array. The specification
   has to be made with numChannels 4; one made for three channels holds no levels for it. */
Status axoiHistogram_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
/* Levels of float images keep their fractions: with 0, 2.5 and 5, a 2.4 falls into the first count
   and 2.5 into the second. The specification must be made with the float element type, as one for
   integer images has had its levels made whole. */
Status axoiHistogram_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
Status axoiHistogram_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
Status axoiHistogram_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
/* The upper end must lie above the largest value to be counted. With 256 as the highest of 257
   levels, 255 falls into the last count. With 255 as the highest of 256 levels there are 255
   counts, and pixels of 255 fall into none of them. */
Status axoiHistogram_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
/* The specification is const and may serve further calls, but pBuffer is work memory that a call
   may write to. Ask axoiHistogramGetBufferSize with the same type, region size and levels for its
   size. */
Status axoiHistogram_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);
Status axoiHistogram_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, int32_t *const *pHist, const HistogramSpec *pSpec, uint8_t *pBuffer);

/* ---- Moments ---- */

/* The moments of each channel but alpha up to the third order: sums over all pixels of x^m y^n times the value, m + n
   <= 3. A state, which takes as many bytes as the first function says, holds those of one image, and the others read
   it. */
typedef struct MomentState MomentState;
/* The calls go in this order: this one for the size, an allocation by the caller,
   axoiMomentInit_64f, one of the axoiMoments64f functions, and then the functions that read
   moments. The caller owns the memory and frees it after the last read. */
Status axoiMomentGetStateSize_64f(AccuracyHint hint, int32_t *pSize);
/* Pass the hint that the size was asked with, as the state is laid out in memory of that size. A
   state has to go through here before its first image; reading moments makes sense only after an
   image has been summed into it. */
Status axoiMomentInit_64f(MomentState *pState, AccuracyHint hint);
Status axoiMoments64f_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
/* The row 1, 2, 3 has the moment 6 for m = n = 0. For m = 1 and roiOffset 0 it is 0 * 1 + 1 * 2 +
   2 * 3 = 8, so the centroid lies at x = 8 / 6. With roiOffset.x = 10 it is 68, which is 8 + 10 *
   6. */
Status axoiMoments64f_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
/* The state keeps the channels apart, and the functions that read it return one moment of one
   channel for each call. The channel asked for must be one the image had. */
Status axoiMoments64f_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
Status axoiMoments64f_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
/* Float images may hold negative values, so the sum can be 0 without the image being black: -1 and
   1 have no centroid, and asking for a central moment gives StatusDegenerateMoments. Check that
   status before using the value. */
Status axoiMoments64f_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
Status axoiMoments64f_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
Status axoiMoments64f_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
/* The moment for m = n = 0 is an area in pixels only if the mask holds 0 and 1. A mask of 0 and
   255 gives 255 times the area, so divide by 255; the centroid needs no such step, as the factor
   is in both of the sums it is made from. */
Status axoiMoments64f_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);
Status axoiMoments64f_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, MomentState *pState);

/* The moment as if the image's first pixel lay at roiOffset. */
Status axoiGetSpatialMoment_64f(const MomentState *pState, int32_t m, int32_t n, int32_t channel, ImagePoint roiOffset, double *pValue);

/* The moment about the channel's centroid. StatusDegenerateMoments if the sum of its values is 0. */
Status axoiGetCentralMoment_64f(const MomentState *pState, int32_t m, int32_t n, int32_t channel, double *pValue);

/* Either one over the sum of the values to the power (m + n) / 2 + 1. */
Status axoiGetNormalizedSpatialMoment_64f(const MomentState *pState, int32_t m, int32_t n, int32_t channel, ImagePoint roiOffset, double *pValue);
/* No roiOffset is taken, because a moment about the centroid doesn't depend on where the image
   lies. For the row 1, 2, 3 and m = 2, n = 0 the central moment is 14 - 64 / 6 = 3.33, and over
   6^2 it is 0.0926. The power fits because enlarging a shape s times multiplies the sum by s^2 and
   the central moment by s^(m + n + 2). */
Status axoiGetNormalizedCentralMoment_64f(const MomentState *pState, int32_t m, int32_t n, int32_t channel, double *pValue);

/* Seven numbers that don't change if the image is moved, scaled or turned; the last one changes its sign if it is
   mirrored. */
Status axoiGetHuMoments_64f(const MomentState *pState, int32_t channel, double pHu[7]);

/* ---- Likeness ---- */

/* How alike two images are in mean, contrast and structure, for each channel but alpha: 1 if they are equal. Where
   nothing can be said, since both are constant or black, the result is a NaN and the status StatusQualityUndefined. */
Status axoiQualityIndexGetBufferSize(ElementType dataType, ChannelLayout layout, ImageSize roiSize, int32_t *pBufSize);
/* Call axoiQualityIndexGetBufferSize first, with the type, layout and size of these images, and
   pass a buffer of at least that many bytes. A buffer measured for another layout or a smaller
   region may not be enough. pQuality takes three floats. */
Status axoiQualityIndex_16u32f_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
Status axoiQualityIndex_16u32f_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
/* The status is one for three channels. If it is StatusQualityUndefined, the entries that are NaNs
   show which channels it concerns. */
Status axoiQualityIndex_16u32f_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
Status axoiQualityIndex_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
/* Test the status or use isnan before comparing the result with a limit. A NaN fails each ordered
   comparison, so both quality < 0.9 and quality >= 0.9 are false for it, and the branch that is
   taken depends on how the test is written. */
Status axoiQualityIndex_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
Status axoiQualityIndex_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
Status axoiQualityIndex_8u32f_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
/* Equal images give 1 only if they have some structure: two equal images of one constant value
   give a NaN, not 1. To find out whether images are identical, axoiNormDiff_Inf_8u_C1R, which is
   then 0, is the plainer test. */
Status axoiQualityIndex_8u32f_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);
Status axoiQualityIndex_8u32f_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, ImageSize roiSize, float *pQuality, uint8_t *pBuffer);

/* The sum of the absolute differences between a template and the image below it, for each place where it lies within
   the image: the result has srcSize - tplSize + 1 pixels. Integer sums are divided by 2^scaleFactor. algType is
   ShapeValid, and no buffer is needed. */
Status axoiSADGetBufferSize(ImageSize srcSize, ImageSize tplSize, ElementType dataType, int32_t numChannels, ConvAlgorithm algType, int32_t *pBufSize);
/* A 640 x 480 image and a 32 x 32 template give 609 x 449 sums, and pDst must have room for them.
   One difference can be 65535, so a 256 x 256 template may reach 4294901760, beyond an int32_t.
   With scaleFactor 1 the most is 2147450880, which fits. */
Status axoiSAD_16s32s_C1RSfs(const int16_t *pSrc, int32_t srcStep, ImageSize srcSize, const int16_t *pTpl, int32_t tplStep, ImageSize tplSize, int32_t *pDst, int32_t dstStep, ConvAlgorithm algType, int32_t scaleFactor, uint8_t *pBuffer);
/* Choose scaleFactor by the size of the template, not of the image, since each sum runs over the
   template's pixels. A 32 x 32 template gives at most 1024 * 65535 = 67107840, so 0 is enough.
   Scaling without need loses low bits, and places that differ a little may then look equal. */
Status axoiSAD_16u32s_C1RSfs(const uint16_t *pSrc, int32_t srcStep, ImageSize srcSize, const uint16_t *pTpl, int32_t tplStep, ImageSize tplSize, int32_t *pDst, int32_t dstStep, ConvAlgorithm algType, int32_t scaleFactor, uint8_t *pBuffer);
/* There is no scaleFactor, as a float has range enough, but it keeps only 24 significant bits. The
   best place is the one with the least sum, and axoiMinIndx_32f_C1R finds it in pDst directly; of
   several equal ones it reports the first, row by row. */
Status axoiSAD_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcSize, const float *pTpl, int32_t tplStep, ImageSize tplSize, float *pDst, int32_t dstStep, ConvAlgorithm algType, uint8_t *pBuffer);
/* With scaleFactor 0 the sums fit an int32_t for templates of up to 8421504 pixels, as each adds
   at most 255. A sum of 0 then means that the template matches exactly; with a larger scaleFactor
   it may also stand for a small difference, such as 1 / 2^4. */
Status axoiSAD_8u32s_C1RSfs(const uint8_t *pSrc, int32_t srcStep, ImageSize srcSize, const uint8_t *pTpl, int32_t tplStep, ImageSize tplSize, int32_t *pDst, int32_t dstStep, ConvAlgorithm algType, int32_t scaleFactor, uint8_t *pBuffer);

#ifdef __cplusplus
}
#endif

#endif
