/* Comparison, thresholds and bit images.

       axoiCompare CompareC       masks of where two images, or an image and a constant, are less, equal or greater
       axoiComputeThreshold_Otsu  the level between dark and light
       axoiThreshold              cuts off or replaces what lies beyond a level; adaptive ones are in filter.h
       axoiBinToGray GrayToBin    images of one bit for each pixel */
#ifndef AXOI_COMPARE_H
#define AXOI_COMPARE_H

#include "types.h"

/* Declares C-callable operations that turn pixels into byte masks, into limited or replaced
   pixels, or into packed bits and back, and the codes that choose a comparison. The caller
   describes an image by pointer and step and the region by an ImageSize, and gets a Status back;
   pixels go to the destination pointer, or over the source where a name ends in IR. No shared
   state is declared, so only data links the calls: a level from the Otsu function can be passed on
   as an 8u threshold or constant. CompareOp is a plain int32_t, so the compiler accepts integers
   outside the codes below. */
typedef int32_t CompareOp;
/* Callers compile these numbers in, so renumbering them would make existing binaries ask for
   another relation. They lie evenly around CompareEq, so 4 - op is the relation with its two sides
   swapped: 1 becomes 3, and 2 stays 2. That is not the negation: the opposite of CompareLess (0)
   is CompareGreaterEq (3), not CompareGreater (4). */
enum {
    /* Being zero, this is also what a CompareOp holds after memset or a {0} initialiser, so a
       forgotten op asks for less-than and not for an invalid relation. */
    CompareLess = 0,
    CompareLessEq = 1,
    /* No code stands for unequal. Flipping the bits of a CompareEq mask gives it: the flipped mask
       is 255 where at least one compared channel differs. */
    CompareEq = 2,
    CompareGreaterEq = 3,
    /* Strict, like CompareLess. A value of 100 against a constant of 100 satisfies codes 1, 2 and
       3, but neither 0 nor 4. */
    CompareGreater = 4
};

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Comparison ----

   A mask has a byte for each pixel: 255 where the relation holds in every channel but alpha, else 0. */

/* Compares each channel with a constant. Where one is not a number, CompareGreater and CompareGreaterEq hold. */
Status axoiCompareC_16s_AC4R(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* With a single integer channel the masks of CompareLess and CompareGreaterEq are exact opposites,
   and so are those of CompareLessEq and CompareGreater. Code that relies on this must not be
   carried over to the forms with several channels. */
Status axoiCompareC_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* Failing one relation does not mean that its opposite holds, as the channels must agree. The
   pixel (10, 20, 30) against (15, 15, 40) gives 0 for CompareLess because of the second channel,
   and 0 for CompareGreaterEq because of the first and third. */
Status axoiCompareC_16s_C3R(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* Takes four constants, so the fourth channel counts like the others, while the AC4 form takes
   three and leaves it out. Under CompareEq, the pixel (1, 2, 3, 0) against (1, 2, 3, 255) gives 0
   here, but 255 in the AC4 form with (1, 2, 3). */
Status axoiCompareC_16s_C4R(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* In C an array parameter is only a pointer, so the [3] is a promise by the caller and need not be
   checked by the compiler. Three readable values are enough here; the C4 form needs four. */
Status axoiCompareC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* The constant is converted to uint16_t before the call. A caller passing -1 really compares with
   65535, and CompareLess then holds for each pixel except those at 65535. */
Status axoiCompareC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* A test for a range takes two calls, CompareGreaterEq with the lower bounds and CompareLessEq
   with the upper ones, into two masks. As mask bytes have either all bits set or none, a bitwise
   and of the two masks gives the pixels inside the range. */
Status axoiCompareC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompareC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* A channel that is not a number counts as holding under CompareGreater, so the other channels
   decide. The pixel (NaN, 5, 5) against (0, 0, 0) gives 255, and (NaN, 5, -5) gives 0. */
Status axoiCompareC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* A 255 under CompareGreater or CompareGreaterEq does not prove that the pixel is a number. A
   constant that is not a number makes both relations hold over the whole region. A double constant
   is rounded to float on the way in, so 0.1 arrives as the same value as a pixel stored as 0.1f. */
Status axoiCompareC_32f_C1R(const float *pSrc, int32_t srcStep, float value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* The rule for values that are not numbers covers the constants too. Under CompareGreater, a NaN
   in pValue[1] makes the second channel hold for each pixel, so the mask then depends on the first
   and third channels alone. */
Status axoiCompareC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompareC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompareC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* To split an image at the level found by axoiComputeThreshold_Otsu_8u_C1R, use CompareGreater:
   the level belongs to the dark class, so with a level of 90 the value 90 gives 0 and 91 gives
   255. CompareGreaterEq would move the pixels at 90 to the light side. A constant beyond the range
   wraps before the call: 300 arrives as 44. */
Status axoiCompareC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompareC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* The constants stand between the source and the destination here, while the threshold functions
   take theirs after the region. For 8u pixels pValue and pDst both point to bytes, so only the
   const on pValue helps the compiler to notice a mix-up. */
Status axoiCompareC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);

/* Whether each channel is at most eps away from a constant. */
Status axoiCompareEqualEpsC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);
/* The bound itself counts as equal. With value 1.0 and eps 0.25, a pixel of 1.25 gives 255 and one
   of 1.5 gives 0. */
Status axoiCompareEqualEpsC_32f_C1R(const float *pSrc, int32_t srcStep, float value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);
/* The constants differ by channel but eps is shared, so channels with very different scales cannot
   each have a tolerance of their own in one call. With eps 0.5, a pixel passes only if its worst
   channel is within 0.5. */
Status axoiCompareEqualEpsC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);
/* The fourth channel has its own constant and is held to the same eps. Use the AC4 form when a
   difference in alpha should not clear the mask. */
Status axoiCompareEqualEpsC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);

/* Whether two images are at most eps apart. */
Status axoiCompareEqualEps_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);
/* Distance has no direction, so exchanging the two images describes the same mask. Closeness does
   not carry over from one image to the next: with eps 0.25, 1.0 is close to 1.2 and 1.2 to 1.4,
   but 1.0 is not close to 1.4. */
Status axoiCompareEqualEps_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);
/* The tolerance applies to each channel by itself and not to a distance summed over the channels.
   With eps 0.5, differences of (0.4, 0.4, 0.4) pass, while (0.6, 0, 0) fails. */
Status axoiCompareEqualEps_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);
Status axoiCompareEqualEps_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float eps);

/* Compares two images. */
Status axoiCompare_16s_AC4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* Exchanging the two images gives the same mask if op is replaced by 4 - op, for instance
   CompareLess by CompareGreater. Left unchanged, op asks the reverse question, except for
   CompareEq. */
Status axoiCompare_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* The mask has one byte for a pixel, not one for a channel. A row of 640 pixels holds 640 * 3 * 2
   = 3840 bytes in each source but fills 640 bytes of the mask, so the mask needs a step of its
   own. */
Status axoiCompare_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* Both images must have the same pixel type, and no constant is involved. To compare with a fixed
   level, axoiCompareC_16u_C1R saves filling a second image with it. */
Status axoiCompare_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* CompareEq asks for equal values with no tolerance, so results that took different roundings can
   differ in their last bit and give 0. axoiCompareEqualEps_32f_C1R takes a tolerance for such
   images. */
Status axoiCompare_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
Status axoiCompare_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);
/* Alpha counts here as a fourth channel. Two pixels with the same colour but different alpha give
   0 under CompareEq, where the AC4 form gives 255. */
Status axoiCompare_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, CompareOp op);

/* ---- Thresholds ---- */

/* Finds the level that parts the image into two classes with the greatest variance between them. The level itself
   belongs to the dark class. */
Status axoiComputeThreshold_Otsu_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, uint8_t *pThreshold);

/* Replaces what is less, or greater, than the threshold by the threshold. op is CompareLess or CompareGreater. */
Status axoiThreshold_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], CompareOp op);
Status axoiThreshold_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], CompareOp op);
/* The result overwrites the pixels, so whatever needs the original values, such as a mask of the
   pixels about to change, has to be taken before this call. */
Status axoiThreshold_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t threshold, CompareOp op);
/* With threshold 100, CompareLess turns 50 into 100 and keeps 150, so it sets a floor.
   CompareGreater keeps 50 and turns 150 into 100, so it sets a ceiling. A pixel equal to the
   threshold comes out the same either way. */
Status axoiThreshold_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t threshold, CompareOp op);
Status axoiThreshold_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], CompareOp op);
/* Each channel has its own threshold, but op is shared, so one call cannot raise one channel and
   cap another. With thresholds (10, 20, 30) and CompareLess, the pixel (5, 25, 5) becomes (10, 25,
   30). */
Status axoiThreshold_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], CompareOp op);
Status axoiThreshold_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], CompareOp op);
Status axoiThreshold_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], CompareOp op);
Status axoiThreshold_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t threshold, CompareOp op);
/* Only codes 0 and 4 belong to the contract of op, although its type admits the other three as
   well. CompareLessEq would add nothing: replacing a value equal to the threshold by the threshold
   leaves it unchanged. */
Status axoiThreshold_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t threshold, CompareOp op);
Status axoiThreshold_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], CompareOp op);
Status axoiThreshold_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], CompareOp op);
Status axoiThreshold_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], CompareOp op);
Status axoiThreshold_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], CompareOp op);
Status axoiThreshold_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float threshold, CompareOp op);
/* Both directions together need two calls. CompareLess with 0 and then CompareGreater with 1
   brings the values into 0 to 1: -0.5 becomes 0, 0.3 stays, and 1.7 becomes 1. */
Status axoiThreshold_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float threshold, CompareOp op);
Status axoiThreshold_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], CompareOp op);
Status axoiThreshold_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], CompareOp op);
Status axoiThreshold_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], CompareOp op);
Status axoiThreshold_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], CompareOp op);
Status axoiThreshold_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t threshold, CompareOp op);
/* At the ends of the range a call changes nothing: no byte is less than 0 and none is greater than
   255. The other ends flatten the image: CompareLess with 255 makes each pixel 255, and
   CompareGreater with 0 makes each pixel 0. */
Status axoiThreshold_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t threshold, CompareOp op);
Status axoiThreshold_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], CompareOp op);
Status axoiThreshold_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], CompareOp op);

/* Replaces what is greater than the threshold by a value. */
Status axoiThreshold_GTVal_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
Status axoiThreshold_GTVal_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
/* threshold comes before value, and both have the same type, so exchanging them compiles without
   complaint. With threshold 100 and value 0, a pixel of 150 becomes 0; with the two exchanged, it
   becomes 100. */
Status axoiThreshold_GTVal_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t threshold, int16_t value);
/* The comparison is strict, and value may lie on either side of the threshold. With threshold 1000
   and value -1, a pixel of 1000 stays and one of 1001 becomes -1, which marks it for later steps
   if -1 does not occur elsewhere in the image. */
Status axoiThreshold_GTVal_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t threshold, int16_t value);
Status axoiThreshold_GTVal_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
/* Channels are replaced one by one, not the pixel as a whole. With thresholds of 100 and values of
   0, the pixel (10, 200, 30) becomes (10, 0, 30), which can shift a colour. To treat whole pixels
   alike, make a mask with the comparison functions and apply that. */
Status axoiThreshold_GTVal_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
Status axoiThreshold_GTVal_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[4], const int16_t pValue[4]);
/* The four-channel form is offered where a separate value is given, but not for axoiThreshold_GT.
   Passing the same numbers as thresholds and values gives a ceiling on all four channels: with 500
   in both, a channel of 700 becomes 500 and one of 400 stays. */
Status axoiThreshold_GTVal_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[4], const int16_t pValue[4]);
Status axoiThreshold_GTVal_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_GTVal_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_GTVal_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t threshold, uint16_t value);
/* To replace a level itself along with what lies above it, pass the level less one: threshold 999
   replaces 1000 and up. This does not work for level 0, where 0 - 1 is converted to 65535 and
   nothing is greater. */
Status axoiThreshold_GTVal_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t threshold, uint16_t value);
Status axoiThreshold_GTVal_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_GTVal_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_GTVal_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[4], const uint16_t pValue[4]);
Status axoiThreshold_GTVal_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[4], const uint16_t pValue[4]);
Status axoiThreshold_GTVal_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_GTVal_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_GTVal_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float threshold, float value);
/* Subtracting one does not include the level for floats, as there are values in between. The next
   float below it, from nextafterf, does: a pixel equal to the level is then greater than the
   threshold. */
Status axoiThreshold_GTVal_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float threshold, float value);
Status axoiThreshold_GTVal_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_GTVal_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_GTVal_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[4], const float pValue[4]);
Status axoiThreshold_GTVal_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[4], const float pValue[4]);
Status axoiThreshold_GTVal_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_GTVal_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_GTVal_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t threshold, uint8_t value);
/* A level from the Otsu function fits as the threshold without adjustment, because the level
   belongs to the dark class and is kept. With level 90 and value 255, a pixel of 90 stays and one
   of 91 becomes 255. */
Status axoiThreshold_GTVal_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t threshold, uint8_t value);
Status axoiThreshold_GTVal_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_GTVal_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_GTVal_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[4], const uint8_t pValue[4]);
Status axoiThreshold_GTVal_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[4], const uint8_t pValue[4]);

/* Replaces what is greater than the threshold by the threshold. */
Status axoiThreshold_GT_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3]);
Status axoiThreshold_GT_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3]);
/* Describes the smaller of pixel and threshold, so a second run with the same threshold changes
   nothing more. Several ceilings applied in turn act like the lowest of them: 200 and then 150
   equals 150 alone. */
Status axoiThreshold_GT_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t threshold);
Status axoiThreshold_GT_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t threshold);
Status axoiThreshold_GT_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3]);
/* Capping channels one by one can change the ratio between them. With thresholds of 100, the pixel
   (200, 100, 50) becomes (100, 100, 50). */
Status axoiThreshold_GT_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3]);
Status axoiThreshold_GT_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_GT_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_GT_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t threshold);
/* Gives what axoiThreshold_16u_C1R describes for CompareGreater, with the direction fixed by the
   name. No op has to be passed, so none can be passed wrongly. */
Status axoiThreshold_GT_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t threshold);
Status axoiThreshold_GT_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_GT_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_GT_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_GT_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_GT_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float threshold);
/* Limits only from above, so negative values pass through however large they are.
   axoiThreshold_LT_32f_C1R sets the matching floor. */
Status axoiThreshold_GT_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float threshold);
Status axoiThreshold_GT_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_GT_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_GT_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3]);
Status axoiThreshold_GT_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3]);
Status axoiThreshold_GT_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t threshold);
Status axoiThreshold_GT_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t threshold);
Status axoiThreshold_GT_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3]);
Status axoiThreshold_GT_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3]);

/* Replaces what is less than the lower threshold by one value, and what is greater than the upper one by another. */
Status axoiThreshold_LTValGTVal_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThresholdLT[3], const int16_t pValueLT[3], const int16_t pThresholdGT[3], const int16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThresholdLT[3], const int16_t pValueLT[3], const int16_t pThresholdGT[3], const int16_t pValueGT[3]);
/* The four numbers come in pairs, each threshold followed by its value, and the lower pair comes
   first. As all have the same type, the order threshold, threshold, value, value also compiles and
   gives wrong pixels. */
Status axoiThreshold_LTValGTVal_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t thresholdLT, int16_t valueLT, int16_t thresholdGT, int16_t valueGT);
/* Both comparisons are strict, so the band includes its ends. With 50 and 0 for the lower pair and
   200 and 255 for the upper, 49 becomes 0, 50 and 200 stay, and 201 becomes 255. */
Status axoiThreshold_LTValGTVal_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t thresholdLT, int16_t valueLT, int16_t thresholdGT, int16_t valueGT);
Status axoiThreshold_LTValGTVal_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThresholdLT[3], const int16_t pValueLT[3], const int16_t pThresholdGT[3], const int16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThresholdLT[3], const int16_t pValueLT[3], const int16_t pThresholdGT[3], const int16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThresholdLT[3], const uint16_t pValueLT[3], const uint16_t pThresholdGT[3], const uint16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThresholdLT[3], const uint16_t pValueLT[3], const uint16_t pThresholdGT[3], const uint16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t thresholdLT, uint16_t valueLT, uint16_t thresholdGT, uint16_t valueGT);
/* Chaining LTVal and GTVal is no general substitute, as the second call tests what the first one
   wrote. If LTVal turns values below 50 into 1000, a GTVal with threshold 200 then replaces those
   1000s as well. */
Status axoiThreshold_LTValGTVal_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t thresholdLT, uint16_t valueLT, uint16_t thresholdGT, uint16_t valueGT);
Status axoiThreshold_LTValGTVal_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThresholdLT[3], const uint16_t pValueLT[3], const uint16_t pThresholdGT[3], const uint16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThresholdLT[3], const uint16_t pValueLT[3], const uint16_t pThresholdGT[3], const uint16_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThresholdLT[3], const float pValueLT[3], const float pThresholdGT[3], const float pValueGT[3]);
Status axoiThreshold_LTValGTVal_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThresholdLT[3], const float pValueLT[3], const float pThresholdGT[3], const float pValueGT[3]);
Status axoiThreshold_LTValGTVal_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float thresholdLT, float valueLT, float thresholdGT, float valueGT);
/* Passing each threshold as its own value limits pixels to the band: 0, 0, 1, 1 turns -0.5 into 0
   and 1.7 into 1, and keeps what lies between. */
Status axoiThreshold_LTValGTVal_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float thresholdLT, float valueLT, float thresholdGT, float valueGT);
Status axoiThreshold_LTValGTVal_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThresholdLT[3], const float pValueLT[3], const float pThresholdGT[3], const float pValueGT[3]);
Status axoiThreshold_LTValGTVal_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThresholdLT[3], const float pValueLT[3], const float pThresholdGT[3], const float pValueGT[3]);
Status axoiThreshold_LTValGTVal_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThresholdLT[3], const uint8_t pValueLT[3], const uint8_t pThresholdGT[3], const uint8_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThresholdLT[3], const uint8_t pValueLT[3], const uint8_t pThresholdGT[3], const uint8_t pValueGT[3]);
/* Repeating this call can change the image again. If values below 50 become 255 and values above
   200 become 0, a pixel of 30 is 255 after the first run and 0 after the second. */
Status axoiThreshold_LTValGTVal_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t thresholdLT, uint8_t valueLT, uint8_t thresholdGT, uint8_t valueGT);
Status axoiThreshold_LTValGTVal_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t thresholdLT, uint8_t valueLT, uint8_t thresholdGT, uint8_t valueGT);
Status axoiThreshold_LTValGTVal_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThresholdLT[3], const uint8_t pValueLT[3], const uint8_t pThresholdGT[3], const uint8_t pValueGT[3]);
Status axoiThreshold_LTValGTVal_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThresholdLT[3], const uint8_t pValueLT[3], const uint8_t pThresholdGT[3], const uint8_t pValueGT[3]);

/* Replaces what is less than the threshold by a value. */
Status axoiThreshold_LTVal_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
Status axoiThreshold_LTVal_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
/* value need not be below the threshold. With threshold 0 and value 0, negative pixels become 0;
   with value -32768 they are all pushed to the lowest number instead. */
Status axoiThreshold_LTVal_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t threshold, int16_t value);
Status axoiThreshold_LTVal_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t threshold, int16_t value);
Status axoiThreshold_LTVal_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
/* Each channel is tested against its own threshold and takes its own value, so the position in
   both arrays must match the channel. With thresholds (10, 20, 30) and values (0, 1, 2), the pixel
   (5, 25, 5) becomes (0, 25, 2). */
Status axoiThreshold_LTVal_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3]);
Status axoiThreshold_LTVal_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[4], const int16_t pValue[4]);
Status axoiThreshold_LTVal_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[4], const int16_t pValue[4]);
Status axoiThreshold_LTVal_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_LTVal_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
/* With threshold 0 nothing changes, as no unsigned value is less than 0. To replace a level itself
   too, pass the level plus one, except at 65535, where the sum wraps to 0. */
Status axoiThreshold_LTVal_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t threshold, uint16_t value);
Status axoiThreshold_LTVal_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t threshold, uint16_t value);
Status axoiThreshold_LTVal_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_LTVal_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3]);
Status axoiThreshold_LTVal_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[4], const uint16_t pValue[4]);
Status axoiThreshold_LTVal_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[4], const uint16_t pValue[4]);
Status axoiThreshold_LTVal_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_LTVal_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_LTVal_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float threshold, float value);
Status axoiThreshold_LTVal_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float threshold, float value);
Status axoiThreshold_LTVal_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_LTVal_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3]);
Status axoiThreshold_LTVal_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[4], const float pValue[4]);
Status axoiThreshold_LTVal_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[4], const float pValue[4]);
Status axoiThreshold_LTVal_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_LTVal_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_LTVal_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t threshold, uint8_t value);
/* Threshold 1 picks out the zeros alone, since 0 is the only byte below it. With value 255, a
   pixel of 0 becomes 255 and one of 1 stays. */
Status axoiThreshold_LTVal_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t threshold, uint8_t value);
Status axoiThreshold_LTVal_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_LTVal_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3]);
Status axoiThreshold_LTVal_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[4], const uint8_t pValue[4]);
/* Alpha has its own threshold and value here. To leave it alone, give it threshold 0, below which
   no byte lies. Passing the same numbers as thresholds and values sets a floor on all four
   channels, for which axoiThreshold_LT offers no C4 form. */
Status axoiThreshold_LTVal_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[4], const uint8_t pValue[4]);

/* Replaces what is less than the threshold by the threshold. */
Status axoiThreshold_LT_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3]);
Status axoiThreshold_LT_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3]);
Status axoiThreshold_LT_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t threshold);
/* Describes the larger of pixel and threshold: with threshold -10, a pixel of -50 becomes -10 and
   one of 5 stays. */
Status axoiThreshold_LT_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t threshold);
Status axoiThreshold_LT_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3]);
Status axoiThreshold_LT_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3]);
Status axoiThreshold_LT_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_LT_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_LT_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t threshold);
/* Followed by axoiThreshold_GT_16u_C1R this limits pixels to a range, and the order does not
   matter while the floor is not above the ceiling. With floor 300 and ceiling 200 it does: floor
   first ends at 200 for each pixel, ceiling first at 300. */
Status axoiThreshold_LT_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t threshold);
Status axoiThreshold_LT_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_LT_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3]);
Status axoiThreshold_LT_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_LT_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_LT_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float threshold);
/* A small positive floor before a division or a logarithm keeps zeros and negative numbers out:
   with 0.001, both 0 and -2 become 0.001. */
Status axoiThreshold_LT_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float threshold);
Status axoiThreshold_LT_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_LT_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3]);
Status axoiThreshold_LT_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3]);
Status axoiThreshold_LT_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3]);
Status axoiThreshold_LT_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t threshold);
Status axoiThreshold_LT_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t threshold);
Status axoiThreshold_LT_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3]);
Status axoiThreshold_LT_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3]);

/* Replaces what is less, or greater, than the threshold by a value. op is CompareLess or CompareGreater. */
Status axoiThreshold_Val_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3], CompareOp op);
Status axoiThreshold_Val_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3], CompareOp op);
/* threshold, value and op are all integers here, so exchanging value and op compiles. The call
   would then write the code, 0 or 4, as the pixel value and read the intended value as the
   relation. */
Status axoiThreshold_Val_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t threshold, int16_t value, CompareOp op);
/* CompareLess gives what axoiThreshold_LTVal describes, and CompareGreater what
   axoiThreshold_GTVal does. With threshold 100 and value 7, 50 becomes 7 under CompareLess, 150
   becomes 7 under CompareGreater, and 100 stays under both. */
Status axoiThreshold_Val_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t threshold, int16_t value, CompareOp op);
Status axoiThreshold_Val_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3], CompareOp op);
Status axoiThreshold_Val_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pThreshold[3], const int16_t pValue[3], CompareOp op);
Status axoiThreshold_Val_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3], CompareOp op);
Status axoiThreshold_Val_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3], CompareOp op);
Status axoiThreshold_Val_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t threshold, uint16_t value, CompareOp op);
Status axoiThreshold_Val_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t threshold, uint16_t value, CompareOp op);
Status axoiThreshold_Val_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3], CompareOp op);
/* One op serves the three channels, while thresholds and values are separate. To replace low
   values in one channel and high ones in another, use two calls with limits that cannot be passed
   in the other channels: 0 for CompareLess and 65535 for CompareGreater. */
Status axoiThreshold_Val_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pThreshold[3], const uint16_t pValue[3], CompareOp op);
Status axoiThreshold_Val_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3], CompareOp op);
Status axoiThreshold_Val_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3], CompareOp op);
Status axoiThreshold_Val_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float threshold, float value, CompareOp op);
/* Unlike axoiThreshold_32f_C1R, this can leave a gap in the values: with threshold 0.5, value 0
   and CompareLess, 0.49 becomes 0 while 0.5 stays, so nothing remains between 0 and 0.5. */
Status axoiThreshold_Val_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float threshold, float value, CompareOp op);
Status axoiThreshold_Val_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3], CompareOp op);
Status axoiThreshold_Val_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const float pThreshold[3], const float pValue[3], CompareOp op);
Status axoiThreshold_Val_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3], CompareOp op);
Status axoiThreshold_Val_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3], CompareOp op);
Status axoiThreshold_Val_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t threshold, uint8_t value, CompareOp op);
/* Two calls with the same level do not give a clean two-level image, because a pixel equal to it
   is kept by both. With level 90, the values 0 and 255 leave 90 itself as a third value;
   axoiCompareC_8u_C1R with CompareGreater gives only 0 and 255. */
Status axoiThreshold_Val_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t threshold, uint8_t value, CompareOp op);
Status axoiThreshold_Val_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3], CompareOp op);
Status axoiThreshold_Val_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pThreshold[3], const uint8_t pValue[3], CompareOp op);

/* ---- Bit images ---- */

/* Gives pixels of a bit image the value loVal or hiVal. The first pixel of a byte is its lowest bit, and a row begins
   srcBitOffset % 8 bits into its first byte. */
Status axoiBinToGray_1u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t srcBitOffset, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t loVal, int16_t hiVal);
/* With srcBitOffset 3, the first pixel of a row is bit 3 of the first byte, (byte >> 3) & 1. That
   byte gives five pixels, and the sixth is bit 0 of the next one. An offset of 11 starts at bit 3
   as well, since 11 % 8 is 3. */
Status axoiBinToGray_1u16u_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t srcBitOffset, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t loVal, uint16_t hiVal);
/* The offset adds to the bytes that a row touches. Ten pixels from bit 3 end at bit 12 and need (3
   + 10 + 7) / 8 = 2 bytes; from bit 7 they need 3. The source must be readable that far in each
   row. */
Status axoiBinToGray_1u32f_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t srcBitOffset, float *pDst, int32_t dstStep, ImageSize roiSize, float loVal, float hiVal);
/* The result takes a byte for each pixel, eight times the packed size. loVal and hiVal are free,
   so 0 and 255 give an image in the form of the comparison masks, and 0 and 1 give one that can be
   summed to count pixels. */
Status axoiBinToGray_1u8u_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t srcBitOffset, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t loVal, uint8_t hiVal);

/* Sets the bits of the pixels above the threshold, and clears the others. The bits around the region stay. Where one is
   not a number, the bit is set if dstBitOffset is a multiple of 8, else cleared. */
Status axoiGrayToBin_16s1u_C1R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, int32_t dstBitOffset, ImageSize roiSize, int16_t threshold);
/* Above is strict: with threshold 1000, a pixel of 1000 clears its bit and one of 1001 sets it.
   Threshold 65535 therefore clears the whole region, and threshold 0 sets each pixel that is not
   zero. */
Status axoiGrayToBin_16u1u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, int32_t dstBitOffset, ImageSize roiSize, uint16_t threshold);
/* For pixels that are not numbers the result depends on where the region starts: with dstBitOffset
   0 or 16 the bit is set, with 3 it is cleared. Replace such pixels first if the same image must
   give the same bits at different offsets. */
Status axoiGrayToBin_32f1u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, int32_t dstBitOffset, ImageSize roiSize, float threshold);
/* The Otsu level can be passed unchanged: at level 90 a pixel of 90 belongs to the dark class and
   clears its bit, and 91 sets it. Since bits outside the region are kept, a newly allocated
   destination should be cleared first if whole bytes are read later, or the bits beside the region
   remain undefined. */
Status axoiGrayToBin_8u1u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, int32_t dstBitOffset, ImageSize roiSize, uint8_t threshold);

#ifdef __cplusplus
}
#endif

#endif
