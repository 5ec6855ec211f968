/* Arithmetic on pixels.

       axoiAdd Sub Mul Div        of two images; AddC and so on: of an image and a constant for each channel
       axoiMulScale MulCScale     products of fractions of the largest value
       axoiMulC64f DotProdCol     factors of any size; weighted sums of rows
       axoiSqr Sqrt Exp Ln Abs    of each element
       axoiAnd Or Xor Not         bits; also AndC, OrC, XorC, LShiftC, RShiftC and Complement
       axoiLUT LUTPalette         curves and tables
       axoiAlphaComp AlphaPremul  an image over another one
       axoiCompColorKey           an image where another one has a certain colour */
#ifndef AXOI_ARITH_H
#define AXOI_ARITH_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Arithmetic ----

   Integer results are exact: they are divided by 2^scaleFactor, rounded to the nearest integer, half to even, and then
   to the nearest that the element type has. */

/* Adds a constant to each channel. */
Status axoiAddC_16s_AC4IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Both spellings take the same parameters in the same order. These are C functions without
   overloading, so the linker matches them by name alone: a type, order or count changed in one
   declaration has to change in its twin and in both definitions, or callers pass arguments the
   function reads wrongly. */
Status axoiAddC_16s_AC4IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Three constants serve pixels of four elements, since alpha takes no part. Pixels are still 8
   bytes apart in a 16s image, and the destination's fourth element keeps what it held. A
   destination in fresh memory therefore needs its alpha filled in by another call. */
Status axoiAddC_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_AC4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* For one channel the constant comes by value, not as an array. In the in-place forms it stands
   before the image, in the others between the source's step and the destination. With a scale
   factor of 0, 32700 and a constant of 100 add up to 32800, which becomes 32767. */
Status axoiAddC_16s_C1IRSfs(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C1IRSfs_L(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The sum is formed whole and only then divided, so it may pass the type's range on the way: 30000
   + 10000 with scaleFactor 1 gives 40000 / 2 = 20000, without a limit taking effect. Halves go to
   the even neighbour: 4 + 1 gives 2.5 and becomes 2, while 6 + 1 gives 3.5 and becomes 4. */
Status axoiAddC_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C1RSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The bound in pValue[3] tells the reader how many constants are used, but C passes a mere pointer
   and doesn't check the length. An array of fewer constants compiles and is read past its end. */
Status axoiAddC_16s_C3IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C3IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The step counts bytes although the pointer counts elements. A row of 5 pixels holds 15 elements
   or 30 bytes; if the rows are padded to 32 bytes, the step is 32 and the next row begins 16
   elements on, not 32. */
Status axoiAddC_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C3RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Here the last channel is added to like the other three and needs its own constant. For an image
   whose fourth channel is an alpha, a constant of 0 there keeps the alpha at scaleFactor 0, but
   another factor divides it along with the colours; the AC4 form leaves it alone. */
Status axoiAddC_16s_C4IRSfs(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C4IRSfs_L(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The scale factor has a sign. By the rule of dividing by 2^scaleFactor, a negative one
   multiplies: 3 + 4 with scaleFactor -1 is 7 / 2^-1 = 14. The limit to the element's range comes
   after that, so 20000 + 0 with the same factor is 40000 and ends as 32767. */
Status axoiAddC_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16s_C4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Unsigned constants can't lower a channel; that is left to axoiSubC. At the upper end 65000 +
   1000 = 66000 is cut to 65535, and a later subtraction of 1000 gives 64535, not the 65000 that
   was there before. */
Status axoiAddC_16u_AC4IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_AC4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Two 16u values add up to 131070 at most, so a scaleFactor of 1 keeps every sum in range: 131070
   / 2 is just 65535. With 0 the sums above 65535 are cut. */
Status axoiAddC_16u_C1IRSfs(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1IRSfs_L(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C1RSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Equal constants for the three channels brighten an image evenly until one channel reaches 65535.
   From there on the others go on rising alone and the hue shifts: 65000, 30000 and 1000 plus 2000
   each become 65535, 32000 and 3000. */
Status axoiAddC_16u_C3IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C3RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Four constants are read here, three in the AC4 form of the same element type. Going over from
   AC4 to C4 thus also means lengthening the caller's array, which the compiler doesn't ask for. */
Status axoiAddC_16u_C4IRSfs(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4IRSfs_L(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_16u_C4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Floating-point forms have no scale factor, as their results are neither divided nor brought to
   whole numbers. The sum still has to fit a float's 24 bits of precision: 16777216 + 1 is stored
   as 16777216 again. */
Status axoiAddC_32f_AC4IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_AC4IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_AC4R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
/* A negative constant is allowed here and subtracts, so that axoiSubC with 0.25 and this function
   with -0.25 do the same to an element. Sums may leave a nominal range of 0 to 1: 0.9 + 0.25 is
   kept as 1.15 and not cut. */
Status axoiAddC_32f_C1IR(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C1IR_L(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C1R(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C1R_L(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
/* In memory a pixel is three floats or 12 bytes, so its start need not lie on a multiple of 16
   bytes. Code that walks over rows has to go by 12 bytes and not by 16, which is the size of an
   AC4 or C4 pixel. */
Status axoiAddC_32f_C3IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C3IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C3R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C4IR(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAddC_32f_C4IR_L(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* A row's offset is its number times the step, and both are 32-bit integers. With 4000 pixels of
   16 bytes the step is 64000, and row 40000 begins 2560000000 bytes in, above the 2147483647 that
   int32_t holds. Such products need the width of a pointer. */
Status axoiAddC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAddC_32f_C4R_L(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
/* In 8u images sums soon reach the limit: 200 + 100 = 300 becomes 255 with scaleFactor 0. With 1
   it becomes 150, but an element to which nothing is added is halved as well, so the factor sets
   the scale of the whole image. */
Status axoiAddC_8u_AC4IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_AC4IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_AC4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The largest sum, 255 + 255 = 510, divided by 2 is 255 again, so scaleFactor 1 never meets the
   limit. It costs the lowest bit: 10 + 1 = 11 and 10 + 2 = 12 give 5.5 and 6, and both end as 6. */
Status axoiAddC_8u_C1IRSfs(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1IRSfs_L(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C1RSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A row of 5 pixels takes 15 bytes, and images whose rows are padded to multiples of 4 have a step
   of 16. Passing 15 there would shift each following row by one more byte and mix up the channels. */
Status axoiAddC_8u_C3IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C3RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Here a constant for the fourth channel applies to it as a plain number. An opaque alpha of 255
   stays 255 whatever is added at scaleFactor 0, but a half transparent one of 128 plus 100 becomes
   228. */
Status axoiAddC_8u_C4IRSfs(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4IRSfs_L(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAddC_8u_C4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Subtracts a constant from each channel. */
Status axoiSubC_16s_AC4IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The constant is taken from the element, not the element from the constant: 10 with a constant of
   3 becomes 7. To get 3 - 10, subtract the other way round with another function, or negate the
   result where the type has a sign. */
Status axoiSubC_16s_AC4IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_AC4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A negative constant raises the element: 100 less -50 is 150. This isn't quite the same as adding
   the negated constant, since -32768 has no counterpart in int16_t: -10 less -32768 is 32758 here,
   while a constant of +32768 can't be handed to axoiAddC_16s. */
Status axoiSubC_16s_C1IRSfs(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C1IRSfs_L(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Halves go to the even neighbour below 0 as well. With scaleFactor 1, 1 - 4 = -3 gives -1.5 and
   becomes -2, while 1 - 2 = -1 gives -0.5 and becomes 0. A plain arithmetic shift to the right
   would make -2 and -1 of them. */
Status axoiSubC_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C1RSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* At the lower end differences are held at -32768: -32000 - 1000 = -33000 ends there. With
   scaleFactor 1 the same difference is -16500 and fits, as the division comes before the limit. */
Status axoiSubC_16s_C3IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C3RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4IRSfs(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4IRSfs_L(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16s_C4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Differences below 0 become 0 in unsigned images, so 5 - 10 and 9 - 10 can't be told apart
   afterwards. The scale factor doesn't help, since a negative number divided by a power of two
   stays negative. */
Status axoiSubC_16u_AC4IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_AC4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* This also serves as a floor for dark noise: with a constant of 64, elements up to 64 become 0
   and the rest move down, 1000 to 936. Adding 64 again doesn't bring the dark ones back; they come
   out as 64. */
Status axoiSubC_16u_C1IRSfs(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1IRSfs_L(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C1RSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Each channel has its own constant, as for black levels that differ by channel. With 64, 60 and
   70 a pixel of 100, 100 and 65 becomes 36, 40 and 0: the third channel meets the limit, the
   others don't. */
Status axoiSubC_16u_C3IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C3RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4IRSfs(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4IRSfs_L(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_16u_C4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Floats keep differences below 0, so 0.1 less 0.25 stays about -0.15 and can be undone by adding
   0.25 but for rounding. Integer images of unsigned type lose such values. */
Status axoiSubC_32f_AC4IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_AC4IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_AC4R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
/* A small constant can vanish in a large element: from 16777216 on, floats lie 2 apart, and
   33554432 - 1 is stored as 33554432. */
Status axoiSubC_32f_C1IR(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C1IR_L(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C1R(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C1R_L(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C3IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C3IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C3R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
/* Four constants, one for the last channel too. 0 leaves a fourth channel as it is, and unlike the
   AC4 form the call still writes it, which matters when several calls work on channels of the same
   memory. */
Status axoiSubC_32f_C4IR(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C4IR_L(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSubC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSubC_32f_C4R_L(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
/* With scaleFactor 0 an element of 100 less 150 becomes 0, and 200 less 150 becomes 50. Where the
   negative half is wanted as well, the differences have to be taken in a signed or floating-point
   type. */
Status axoiSubC_8u_AC4IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_AC4IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_AC4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A negative scaleFactor stretches what is left: with a constant of 128 and scaleFactor -1 the
   elements 128 to 255 give 0 to 127, doubled to 0 to 254, while darker ones end at 0. */
Status axoiSubC_8u_C1IRSfs(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1IRSfs_L(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C1RSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C3RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The constant for the fourth channel lowers an alpha like a colour: 255 less 55 leaves 200.
   Colours that had been multiplied by their alpha no longer match it after that. */
Status axoiSubC_8u_C4IRSfs(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4IRSfs_L(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSubC_8u_C4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Adds two images. */
Status axoiAdd_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The image in pSrcDst is both an operand and the result; pSrc is read and left as it is. Each
   image has its own step but they share one roiSize, so parts of two images of different widths
   can be added. */
Status axoiAdd_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The alphas of both sources are passed over, and the destination keeps its own. If the sum is to
   carry the alpha of one of the sources, that has to be copied to the destination separately. */
Status axoiAdd_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Sums are cut at the end of each call. 20000 + 20000 ends as 32767, and a third image of -20000
   then gives 12767 rather than 20000, so the order in which images are added can change the
   result. */
Status axoiAdd_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* With scaleFactor 1 the result is the mean of two images, with halves to the even side: 30000 and
   20001 add up to 50001, half of which is 25000.5, and 25000 is stored. */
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
/* Scaled sums of more than two images need care in place, because an image already added is
   divided again at each later call. This is a running mean that favours the latest image, not a
   mean of all. */
Status axoiAdd_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 40000 + 30000 = 70000 is more than 16 bits hold and ends as 65535, not as the 4464 that an
   addition with wrap-around would leave. */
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
/* The image being added to holds sums well beyond the range of its parts, which makes floats fit
   for collecting many images. Three images of 100 give 300 here, where an 8u image would have been
   cut to 255 at the third call. */
Status axoiAdd_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAdd_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAdd_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Whole numbers stay exact in a float up to 16777216, so sums of 8u values converted to floats are
   exact for the first 65793 images, as 65793 x 255 = 16777215. Beyond that low bits begin to get
   lost. */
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
/* A pixel's colours are limited one by one. 200, 100, 50 plus 100, 100, 100 is 300, 200, 150 and
   ends as 255, 200, 150, so bright sums drift towards white. */
Status axoiAdd_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Halving at each call weighs the images unevenly. 40, 80 and 100 give (40 + 80) / 2 = 60 and then
   (60 + 100) / 2 = 80, where their mean is 73.3: the last image counts half, the first two a
   quarter each. */
Status axoiAdd_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Every channel element is added to its counterpart by position, so both images need the same
   order of channels. Nothing in the parameters tells which channel is red, and mixed orders pass
   unnoticed. */
Status axoiAdd_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The fourth channel is added as well. Two opaque images of alpha 255 give 510, cut to 255 at
   scaleFactor 0 and 255 again at 1, but 128 + 128 gives 255 at 0 and 128 at 1. */
Status axoiAdd_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiAdd_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Subtracts the first image from the second. */
Status axoiSub_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* In place it is pSrcDst that is reduced by pSrc: with 3 in pSrc and 10 in pSrcDst, 7 is stored.
   The image that is to be taken away goes first. */
Status axoiSub_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The result is pSrc2 less pSrc1, against the order in which one reads them. Swapping the sources
   turns the sign around: 10 and 3 give -7, 3 and 10 give 7. */
Status axoiSub_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The difference of two 16s values reaches from -65535 to 65535, twice the type's range. With
   scaleFactor 1 even 32767 - -32768 = 65535 nearly fits: it is halved to 32767.5, rounded to the
   even 32768 and held at 32767. */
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
/* Unsigned results keep one side of a difference. For 5 and 12 one order gives 12 - 5 = 7 and the
   other 5 - 12, which becomes 0. Taking both orders and adding the two results gives the distance
   between the images, 7, whichever was larger. */
Status axoiSub_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* To take a background out of a series, the background goes into pSrc and each picture in turn
   into pSrcDst. Elements darker than the background end at 0, so noise around it comes out
   lopsided and its mean lies above 0. */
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
/* Differences keep their sign and size here. Close values leave few exact digits: 1000.1 and 1000
   are stored with an error of up to 0.00003, which remains in a difference of only 0.1. */
Status axoiSub_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSub_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSub_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
/* For a running mean in floats this can remove the oldest image before the newest is added. As
   each sum is rounded, what remains after removing everything may be a little off 0. */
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
/* A plain difference of two 8u images shows where the second is brighter. 90 in the first and 100
   in the second give 10; 100 and 90 give 0, like two equal pixels. */
Status axoiSub_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* If both signs are needed in 8u, shift the middle first: halve and add 128 in other calls, so
   that 0 stands for a large negative difference. This function alone has no offset and cuts
   everything below 0. */
Status axoiSub_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Equal alphas in the two images leave 0 in the fourth channel, so a difference of two opaque
   images becomes transparent throughout. The AC4 form keeps the destination's alpha instead. */
Status axoiSub_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSub_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Multiplies two images. */
Status axoiMul_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The largest 16s product is -32768 times itself, 1073741824. With scaleFactor 15 that is 32768,
   one above the type, and becomes 32767; the other products fit at that factor, so 15 suits
   numbers meant as fractions of 32768. */
Status axoiMul_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Products outgrow 16 bits quickly: 300 x 200 = 60000 is held at 32767 with scaleFactor 0, and
   halved to 30000 with 1. The factor is best chosen from the largest product that is expected,
   since it applies to the whole region. */
Status axoiMul_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* A scale factor of 15 treats both images as fractions. 16384 stands for a half, and 16384 x 16384
   = 268435456 divided by 32768 is 8192, a quarter. */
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
/* The largest product, 65535 x 65535 = 4294836225, fits an unsigned 32-bit integer but no signed
   one. With scaleFactor 16 it gives 65534.00002 and is stored as 65534, so white times white isn't
   quite white; axoiMulScale_16u divides by 65535 and gives 65535. */
Status axoiMul_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 256 x 256 = 65536 is already cut to 65535 at scaleFactor 0. Without scaling, an image may
   therefore hold 255 at most wherever both have their highest values. */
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
/* A float image between 0 and 1 can act as a soft mask: 0 clears, 1 keeps and 0.5 halves an
   element. The destination's alpha doesn't follow; to fade that too, use the C4 form with the mask
   in the fourth channel. */
Status axoiMul_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMul_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMul_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Factors are neither limited nor checked. A NaN in one image makes the product a NaN, even
   against 0, and an infinity times 0 does so as well. */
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
/* 16 x 20 = 320 is held at 255 with scaleFactor 0 and becomes 160 with 1. Small images of counts
   or flags fit unscaled, while pictures usually need 7 or 8. */
Status axoiMul_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* With scaleFactor 8 the product is taken as a fraction of 256, though the largest element is 255:
   255 x 255 = 65025 gives 254.004 and is stored as 254. An image multiplied by white this way
   loses a little at each call. */
Status axoiMul_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The fourth channels are multiplied, too. Taken as fractions of 256 with scaleFactor 8, two
   alphas of 128 give 16384 / 256 = 64, about a quarter, as fits one half transparent image seen
   through another. */
Status axoiMul_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMul_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Multiplies two images as fractions of the largest value, 255 or 65535, and rounds down. */
Status axoiMulScale_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* 65535 is the neutral element: x times 65535 divided by 65535 is x. Other products are cut to the
   whole number below: 32768 x 32768 / 65535 is 16384.25 and becomes 16384. */
Status axoiMulScale_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* No scale factor is needed because the divisor is fixed. Neither factor exceeds the divisor, so
   the result never exceeds the smaller of the two and no limit comes into play. */
Status axoiMulScale_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Rounding down differs from axoiMul, which takes the nearest: 200 x 200 = 40000 divided by 255 is
   156.86 and is stored as 156, not 157. Tables or tests built on nearest values are off by one
   here. */
Status axoiMulScale_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Masks of 0 and 255 act as off and on: 0 gives 0, and 255 leaves the element unchanged. Between
   them 128 x 128 = 16384 divided by 255 is 64.25, stored as 64. */
Status axoiMulScale_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulScale_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The fourth channel is a fraction like the others. Multiplying with an opaque image, 255 there,
   keeps the alpha, whereas a fourth channel left at 0 makes the result transparent. */
Status axoiMulScale_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulScale_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Squares each element. */
Status axoiSqr_16s_AC4IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Squares lose the sign: -200 and 200 both give 40000, held at 32767 with scaleFactor 0 and 20000
   with 1. Up to 181 in size an element's square, 32761, fits unscaled. */
Status axoiSqr_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The largest square, that of -32768, is 1073741824. Division by 2^15 gives 32768 and is held at
   32767, so scaleFactor 15 uses the whole range and cuts just this one value. */
Status axoiSqr_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C4IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 255 squared is 65025 and fits; 256 squared is 65536 and is cut to 65535. With scaleFactor 16 the
   full range fits, but elements up to 181 end as 0, as 181 x 181 = 32761 is less than half of
   65536. */
Status axoiSqr_16u_AC4IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C4IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Large values overflow to infinity: the square of 1e20 is 1e40, beyond the 3.4e38 a float can
   hold. The square root of a square gives back the size of an element but not its sign. */
Status axoiSqr_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqr_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqr_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Already 16 squared, 256, passes the limit at scaleFactor 0, and 15 squared, 225, does not. With
   8, white gives 65025 / 256 = 254.004 and becomes 254. */
Status axoiSqr_8u_AC4IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The fourth channel is squared as well, so an alpha of 128 with scaleFactor 8 becomes 64. The AC4
   form squares the three colours and leaves alpha out. */
Status axoiSqr_8u_C4IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqr_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Adds up `count` rows, each times its weight. */
Status axoiDotProdCol_32f_L2(const float *const *ppSrc, const float *pWeights, int32_t count, float *pDst, int32_t width);
/* ppSrc holds `count` pointers to rows, and there is no step, so rows may lie anywhere and the
   same row may be named twice, as at an image's edge. Each sum runs down a column: values 4, 8 and
   12 with weights 0.25, 0.5 and 0.25 give 1 + 4 + 3 = 8. Weights aren't brought to a sum of 1, so
   the caller sees to that. Rows, weights and sums are all doubles here. */
Status axoiDotProdCol_64f_L2(const double *const *ppSrc, const double *pWeights, int32_t count, double *pDst, int32_t width);

/* ---- Constant factors and division ----

   Integer results are divided by 2^scaleFactor and rounded to the nearest integer, half to even, if nothing else is
   said, and then to the nearest that the element type has. */

/* Multiplies each channel by a constant. */
Status axoiMulC_16s_AC4IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* With alpha left out, scaling affects the colours alone. A scaleFactor of 8 and constants of 256
   leave them unchanged, which is the neutral setting to start from when the constants are to be
   tuned. */
Status axoiMulC_16s_AC4IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_AC4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 1000 x 50 = 50000 is held at 32767. A constant of -1 turns the sign around, with one exception:
   -32768 would become 32768 and ends as 32767. */
Status axoiMulC_16s_C1IRSfs(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C1IRSfs_L(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* A constant and a scale factor together stand for a fraction: 3 with scaleFactor 1 is 1.5. An
   element of 5 gives 15 / 2 = 7.5 and becomes 8, one of 3 gives 4.5 and becomes 4, as halves go to
   the even side. */
Status axoiMulC_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C1RSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The scale factor is shared by the three channels, so their constants have to be fractions over
   the same power of two. 1.5, 1 and 0.75 can be written as 6, 4 and 3 with scaleFactor 2. */
Status axoiMulC_16s_C3IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C3IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C3RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C4IRSfs(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C4IRSfs_L(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16s_C4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The largest constant, 65535 with scaleFactor 16, is a little below 1. To multiply by 1 and more,
   a smaller factor is needed: with 15 the constants reach nearly 2, in steps of 1/32768. */
Status axoiMulC_16u_AC4IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_AC4IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_AC4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A decimal factor becomes a constant by multiplying it with 2^scaleFactor: 0.7 x 65536 is
   45875.2, so take 45875 with scaleFactor 16. 1000 x 45875 = 45875000, divided by 65536, is
   699.997 and becomes 700. */
Status axoiMulC_16u_C1IRSfs(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C1IRSfs_L(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C1RSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C3IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C3IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C3RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* To pass the fourth channel through unchanged, its constant has to be 2^scaleFactor. With a
   factor of 16 that would be 65536, which uint16_t doesn't hold; with 15 it is 32768. */
Status axoiMulC_16u_C4IRSfs(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C4IRSfs_L(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_16u_C4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The constants are the factors themselves, without a scale. Colours may leave the range of 0 to
   1, and a negative constant turns the sign, since nothing is cut in a float image. */
Status axoiMulC_32f_AC4IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_AC4IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulC_32f_AC4R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
/* Converting an 8u range to fractions is one use: 1/255 takes 255 to about 1. As 1/255 has no
   exact float, results may differ in the last digit from a true division. */
Status axoiMulC_32f_C1IR(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_C1IR_L(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_C1R(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulC_32f_C1R_L(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulC_32f_C3IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_C3IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulC_32f_C3R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulC_32f_C4IR(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_C4IR_L(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulC_32f_C4R_L(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
/* 0.3 is about 77 / 256, so 77 with scaleFactor 8 weighs a channel by it: 200 x 77 = 15400 gives
   60.16 and becomes 60. The constant stays below 256, so larger factors call for a smaller
   scaleFactor. */
Status axoiMulC_8u_AC4IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_AC4IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_AC4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 255 with scaleFactor 8 isn't 1: 200 x 255 / 256 is 199.2 and becomes 199. 128 with scaleFactor 7
   leaves elements unchanged; axoiMulCScale_8u takes 255 as 1. */
Status axoiMulC_8u_C1IRSfs(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C1IRSfs_L(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C1RSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Gains by channel, as for a white balance, share one scale: with scaleFactor 6 the constant 64
   means 1 and 96 means 1.5. 200 x 96 / 64 = 300 is held at 255, while a neighbouring channel with
   64 stays 200. */
Status axoiMulC_8u_C3IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C3IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C3RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C4IRSfs(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C4IRSfs_L(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiMulC_8u_C4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* The same with constants of any size. roundMode RoundTowardZero rounds down, the constants as well unless hint is
   AccuracyHintHigh, which takes all products in double precision. RoundHalfAway rounds what is nearest to the product
   in single precision. Other modes round as the caller does. */
Status axoiMulC64f_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, const double pValue[1], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* Even for one channel the constant comes as an array, so pass the address of a double. It stands
   behind the source's step here and behind the image's step in place, while the other axoiMulC
   forms take an in-place constant first. */
Status axoiMulC64f_16s_C1R(const int16_t *pSrc, int32_t srcStep, const double pValue[1], int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* A half is where the modes part. 5 x 0.5 = 2.5 becomes 3 with RoundHalfAway and 2 with
   RoundTowardZero. With the modes that follow the caller it depends on the floating-point rounding
   set in the calling thread, which by default gives the even neighbour, 2. */
Status axoiMulC64f_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, const double pValue[3], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_16s_C3R(const int16_t *pSrc, int32_t srcStep, const double pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, const double pValue[4], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* There is no form here that leaves out alpha. A fourth constant of 1.0 brings the source's alpha
   to the destination, which isn't the same as the AC4 forms, where the destination keeps its own. */
Status axoiMulC64f_16s_C4R(const int16_t *pSrc, int32_t srcStep, const double pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* The constant's rounding shows with decimal fractions. 0.1 brought down to single precision is
   about 0.09999999, so 10 times it lies just below 1 and RoundTowardZero makes 0 of it. In double
   precision, with AccuracyHintHigh, the product comes to 1. */
Status axoiMulC64f_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, const double pValue[1], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_16u_C1R(const uint16_t *pSrc, int32_t srcStep, const double pValue[1], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, const double pValue[3], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* No scale factor is taken or needed, since a double can be any fraction: 0.7 is given as it is,
   where axoiMulC_16u needs 45875 with scaleFactor 16. */
Status axoiMulC64f_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const double pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, const double pValue[4], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const double pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* Constants are doubles although the elements are floats. The result is stored as a float, so at
   most its 24 bits of precision remain, whatever hint is given. */
Status axoiMulC64f_32f_C1IR(float *pSrcDst, int32_t srcDstStep, const double pValue[1], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_32f_C1R(const float *pSrc, int32_t srcStep, const double pValue[1], float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_32f_C3IR(float *pSrcDst, int32_t srcDstStep, const double pValue[3], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_32f_C3R(const float *pSrc, int32_t srcStep, const double pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_32f_C4IR(float *pSrcDst, int32_t srcDstStep, const double pValue[4], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_32f_C4R(const float *pSrc, int32_t srcStep, const double pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* In 8u images the choice of mode is easily seen as a shift in brightness. Multiplying by 0.5,
   RoundTowardZero makes 127 of 255 and 0 of 1; RoundHalfAway makes 128 and 1 of them. */
Status axoiMulC64f_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, const double pValue[1], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_8u_C1R(const uint8_t *pSrc, int32_t srcStep, const double pValue[1], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
/* Three factors in pValue apply to the channels in the order they have in memory. A factor of 1.0
   leaves an 8u channel as it is, because 0 to 255 times 1 is exact in both precisions. */
Status axoiMulC64f_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, const double pValue[3], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const double pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, const double pValue[4], ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);
Status axoiMulC64f_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const double pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint, RoundingMode roundMode);

/* Multiplies fractions: a constant times the element / the largest value of the type, rounded down. */
Status axoiMulCScale_16u_AC4IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The constant is a fraction of 65535: 65535 leaves the element as it is, 0 clears it. 32768 is
   slightly more than a half, but rounding down evens that out for small elements: 1000 x 32768 /
   65535 is 500.008 and becomes 500. */
Status axoiMulCScale_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The factor can't be more than 1, so elements stay or get smaller. To brighten an image, use
   axoiMulC or axoiMulC64f. */
Status axoiMulCScale_16u_C1IR(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulCScale_16u_C3IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulCScale_16u_C4IR(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Colours are faded and the alpha is not, so colours multiplied by their alpha before no longer
   fit it. For fading with alpha, axoiAlphaPremulC and axoiAlphaCompC take a constant alpha. */
Status axoiMulCScale_8u_AC4IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* 255 as the constant changes nothing, unlike axoiMulC_8u with scaleFactor 8, which makes 199 of
   200. With 128, 200 x 128 = 25600 divided by 255 is 100.39 and becomes 100. */
Status axoiMulCScale_8u_C1IR(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiMulCScale_8u_C3IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The fourth constant fades the last channel. Giving all four the same value fades an image whose
   colours have been multiplied by their alpha evenly: 100 and 200 with 128 become 50 and 100. */
Status axoiMulCScale_8u_C4IR(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiMulCScale_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Divides the second image by the first. Over 0 the result is the type's largest or smallest value, by the sign of what
   is divided, and 0 / 0 is 0; in 32f images it is an infinity or a NaN. Such a call gives WarningZeroDivisor once all
   is done. 16u images with alpha are rounded up from a fraction of 1/2 + 1/65536 on, after an odd integer from 1/2 -
   1/65536 on; with a scale factor above 16 they become 0 without a warning. */
Status axoiDiv_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* In place the divisor is pSrc: 4 in pSrc and 10 in pSrcDst give 2.5, stored as 2. Zeros are
   looked for in pSrc, and pSrcDst may hold them freely. */
Status axoiDiv_16s_AC4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* The result is pSrc2 / pSrc1, so the divisor is the first image, as the subtrahend is in axoiSub.
   Swapping them by mistake gives the reciprocal, mostly 0 or small numbers in integer images. */
Status axoiDiv_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_AC4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* With 16s elements 5 / 0 becomes 32767, -5 / 0 becomes -32768 and 0 / 0 becomes 0. One quotient
   without a zero leaves the range as well: -32768 / -1 = 32768 is held at 32767, and that is no
   cause for a warning. */
Status axoiDiv_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C1IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Quotients of like numbers are small, and a negative scale factor saves their fraction. 1 / 3
   with scaleFactor 0 becomes 0, but with -8 it is multiplied by 256, gives 85.33 and is stored as
   85. */
Status axoiDiv_16s_C1RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C1RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C3IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C3IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C3RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C3RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C4IRSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16s_C4RSfs_L(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The special limits show close to a half. 32768 / 65535 is 0.5000076, below 1/2 + 1/65536 =
   0.5000153, and becomes 0 although 1 is nearer. 65533 / 43689 is 1.4999886 and follows the odd 1,
   so it becomes 2. Exact halves still go to the even side: 5 / 2 gives 2 and 7 / 2 gives 4. */
Status axoiDiv_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* With a scale factor above 16 the missing warning tells nothing about zeros in the divisor. A
   caller that relies on WarningZeroDivisor for these images has to keep the factor at 16 or below,
   or look at the divisor itself. */
Status axoiDiv_16u_AC4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_AC4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Without alpha the nearest integer is taken: 32768 / 65535 = 0.5000076 becomes 1 here and 0 in
   the AC4 form. As there are no negative values, a division by 0 gives either 65535 or, for 0 / 0,
   0. */
Status axoiDiv_16u_C1IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C1IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C1RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C1RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C3IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C3IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C3RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C3RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C4IRSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_16u_C4RSfs_L(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The infinities and NaNs are ordinary results in the image, and the warning comes after the whole
   region has been written. A caller that takes any status but success for a failure would throw
   away a finished image. */
Status axoiDiv_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_AC4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDiv_32f_AC4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
/* NaNs spread through later arithmetic and compare unequal to themselves, so 0 / 0 is best
   replaced before sums are taken over the image. */
Status axoiDiv_32f_C1IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_C1IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_C1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDiv_32f_C1R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDiv_32f_C3IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_C3IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_C3R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDiv_32f_C3R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDiv_32f_C4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_C4IR_L(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDiv_32f_C4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDiv_32f_C4R_L(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize);
/* The three colours are divided, and only their divisors matter for the warning: an alpha isn't
   divided by, so a transparent pixel of alpha 0 in pSrc does no harm by that alone. */
Status axoiDiv_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_AC4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_AC4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 200 / 3 = 66.67 becomes 67, 5 / 2 becomes 2 and 7 / 2 becomes 4. To correct an image by a bright
   field, a negative scaleFactor is useful: 100 / 200 with -7 is 0.5 x 128 = 64, where 0 would
   leave 0. */
Status axoiDiv_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C1IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C1RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C3IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C3RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A fourth channel of 0 in the divisor counts as a zero divisor here. Two opaque images give 255 /
   255 = 1 in the fourth channel, which is almost transparent if read as an alpha. */
Status axoiDiv_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C4IRSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDiv_8u_C4RSfs_L(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* The same in a rounding mode of your choice, and alike for all types and layouts. */
Status axoiDiv_Round_16s_AC4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The mode stands before the scale factor. Both can pass as integers in C, so arguments in the
   wrong order may compile and then divide by an unintended power of two. */
Status axoiDiv_Round_16s_AC4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The quotient is divided by 2^scaleFactor before the mode has its say. 10 / 4 = 2.5 with
   RoundHalfAway becomes 3; with scaleFactor 1 it is 1.25 and becomes 1. */
Status axoiDiv_Round_16s_C1IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16s_C1RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16s_C3IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16s_C3RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16s_C4IRSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16s_C4RSfs(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The limits by which axoiDiv treats 16u images with alpha don't apply here. 32768 / 65535 =
   0.5000076 becomes 1 with a mode that takes the nearest, and 0 with RoundTowardZero. */
Status axoiDiv_Round_16u_AC4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_AC4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_C1IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_C1RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_C3IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_C3RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_C4IRSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_16u_C4RSfs(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* 5 / 2 and 7 / 2 show the modes apart: RoundHalfAway gives 3 and 4, RoundTowardZero 2 and 3, and
   halves to the even side would be 2 and 4. */
Status axoiDiv_Round_8u_AC4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_8u_AC4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_8u_C1IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_8u_C1RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_8u_C3IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_8u_C3RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* For an even spread of errors over many pixels, halves to the even side shift the mean least.
   RoundTowardZero lowers positive quotients by a half on average, which adds up over repeated
   calls. */
Status axoiDiv_Round_8u_C4IRSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiDiv_Round_8u_C4RSfs(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);

/* Divides each channel by a constant, which may not be 0. 8u images, and 16s images of more than one channel, get the
   exact quotient, rounded once. In 16s images of one channel, 16u images with equal constants and 32f images the
   element is multiplied by the constant's reciprocal, so that a half may be rounded either way. Other 16u images are
   rounded as by axoiDiv_16u_AC4RSfs. */
Status axoiDivC_16s_AC4IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Exact and rounded once means that quotient and scale are taken together. 13 / 5 with scaleFactor
   1 is 1.3 and becomes 1; rounding 2.6 to 3 first and then halving would give 1.5 and 2. */
Status axoiDivC_16s_AC4IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_AC4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The reciprocal of 2 or another power of two is exact, so halves still go to the even side. That
   of 6 isn't: 9 / 6 = 1.5 may come out a trace below or above and be stored as 1 or 2. */
Status axoiDivC_16s_C1IRSfs(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C1IRSfs_L(int16_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C1RSfs_L(const int16_t *pSrc, int32_t srcStep, int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The same numbers may give another result than in an image of one channel. 9 / 6 = 1.5 is exact
   here and becomes 2, so splitting an image into planes and dividing each isn't sure to match this
   call. */
Status axoiDivC_16s_C3IRSfs(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C3IRSfs_L(const int16_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C3RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C4IRSfs(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C4IRSfs_L(const int16_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C4RSfs(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16s_C4RSfs_L(const int16_t *pSrc, int32_t srcStep, const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Which way the rounding goes depends on whether the constants are equal. With 65535 for each
   colour, 32768 is multiplied by the reciprocal, gives about 0.5000076 and becomes 1. With one
   constant changed to 1, the same element under 65535 becomes 0. */
Status axoiDivC_16u_AC4IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_AC4IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_AC4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* One constant is the case of equal constants, so the reciprocal is used. To compare results
   between layouts, avoid quotients at or next to a half, where the ways of rounding part. */
Status axoiDivC_16u_C1IRSfs(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C1IRSfs_L(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C1RSfs_L(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C3IRSfs(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C3IRSfs_L(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C3RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Whether the constant of the fourth channel equals the others also counts as equal or not equal
   constants. Changing it alone from 10 to 1 may thus move results of the other channels that lie
   next to a half. */
Status axoiDivC_16u_C4IRSfs(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C4IRSfs_L(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C4RSfs(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_16u_C4RSfs_L(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A constant of 0 is refused here even though a float division by 0 has a result. Where infinities
   are wanted, axoiDiv_32f with an image of zeros gives them. */
Status axoiDivC_32f_AC4IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_AC4IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_AC4R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDivC_32f_AC4R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
/* Multiplying by the rounded reciprocal rounds twice, once for the reciprocal and once for the
   product. A result may therefore differ in its last digit from a true quotient, save for
   constants such as 2, 4 or 0.5, whose reciprocals are exact. */
Status axoiDivC_32f_C1IR(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_C1IR_L(float value, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_C1R(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDivC_32f_C1R_L(const float *pSrc, int32_t srcStep, float value, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDivC_32f_C3IR(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_C3IR_L(const float pValue[3], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_C3R(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDivC_32f_C3R_L(const float *pSrc, int32_t srcStep, const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDivC_32f_C4IR(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_C4IR_L(const float pValue[4], float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiDivC_32f_C4R(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiDivC_32f_C4R_L(const float *pSrc, int32_t srcStep, const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
/* 8u images are exact for all layouts, so a channel gives the same result whether it is divided
   alone or among others. 100 / 8 = 12.5 becomes 12 and 60 / 8 = 7.5 becomes 8. */
Status axoiDivC_8u_AC4IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_AC4IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_AC4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A negative scaleFactor makes finer divisors possible: 200 divided by 3 with -1 is 133.33 and
   becomes 133, which is a division by 1.5. */
Status axoiDivC_8u_C1IRSfs(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C1IRSfs_L(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C1RSfs_L(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C3IRSfs(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C3IRSfs_L(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C3RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The fourth constant may not be 0 either. For a channel that is to pass unchanged at scaleFactor
   0 it has to be 1, since there is no value for leaving it out. */
Status axoiDivC_8u_C4IRSfs(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C4IRSfs_L(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C4RSfs(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiDivC_8u_C4RSfs_L(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* ---- Bits ---- */

/* Combines each two elements bit by bit, or each element with its channel's constant. */
Status axoiAndC_16u_AC4IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* And clears the bits that are 0 in the constant: 0xABCD with 0xFF00 leaves 0xAB00. Such results
   can't exceed either operand of an unsigned type, so there is no scaling or limit. */
Status axoiAndC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_16u_C1IR(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_16u_C3IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_16u_C4IR(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The elements are signed, but the operation works on their bits. A constant of -1 has all bits
   set and keeps the element, while 0x7FFFFFFF clears the sign bit, which makes 2147483643 of -5
   and not 5. */
Status axoiAndC_32s_AC4IR(const int32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_32s_AC4R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_32s_C1IR(int32_t value, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_32s_C3IR(const int32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_32s_C3R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_32s_C4IR(const int32_t pValue[4], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_32s_C4R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Masking with 0xF0 leaves 16 levels: 0xAB becomes 0xA0, and the brightest value is 240. The low
   bits are dropped, not rounded, so the image gets a little darker. */
Status axoiAndC_8u_AC4IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_8u_C1IR(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_8u_C3IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAndC_8u_C4IR(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAndC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* With masks of 0 and 65535 an element is cleared or kept as a whole. A mask that uses 1 for on
   keeps just the lowest bit, so such masks have to be widened first. */
Status axoiAnd_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Masks for 32s images need -1 to keep an element, since its 32 bits are all set. 255 from a
   widened 8u mask would keep only the lowest 8 bits. */
Status axoiAnd_32s_AC4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_32s_AC4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_32s_C1IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_32s_C1R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_32s_C3IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_32s_C3R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_32s_C4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_32s_C4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* An 8u mask of 0 and 255, as comparisons often give it, cuts a region out directly. The mask must
   have the image's layout, here four bytes for a pixel, even though its alpha isn't used. */
Status axoiAnd_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAnd_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAnd_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Or sets the bits that are 1 in the constant: 0x00F0 with 0x000F gives 0x00FF. It equals an
   addition just where the two have no common bits; 3 with 1 stays 3. */
Status axoiOrC_16u_AC4IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_16u_C1IR(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_16u_C3IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_16u_C4IR(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Setting the highest bit makes an element negative: 5 with a constant of -2147483648 becomes
   -2147483643. Or with -1 gives -1 whatever the element was. */
Status axoiOrC_32s_AC4IR(const int32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_32s_AC4R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_32s_C1IR(int32_t value, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_32s_C3IR(const int32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_32s_C3R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_32s_C4IR(const int32_t pValue[4], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_32s_C4R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Or with 0x0F after axoiAndC with 0xF0 fills the low bits of 16 levels: 0xA0 becomes 0xAF. Black
   becomes 15 and white 255. */
Status axoiOrC_8u_AC4IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_8u_C1IR(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_8u_C3IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOrC_8u_C4IR(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOrC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Two images with separate bits can be packed into one: a high part of 0x1200 and a low one of
   0x0034 give 0x1234. Common bits would mix, so each part is masked beforehand. */
Status axoiOr_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_32s_AC4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_32s_AC4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_32s_C1IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_32s_C1R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_32s_C3IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_32s_C3R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_32s_C4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_32s_C4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Two masks of 0 and 255 join into the area that either of them covers. After two clipped
   differences in opposite order, where one of the results is 0, Or gives the distance just as an
   addition would. */
Status axoiOr_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiOr_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiOr_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Xor flips the bits that are 1 in the constant, and the same call again restores the image:
   0x1234 with 0x00FF gives 0x12CB, and that with 0x00FF gives 0x1234. */
Status axoiXorC_16u_AC4IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_16u_C1IR(uint16_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_16u_C3IR(const uint16_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_16u_C4IR(const uint16_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Flipping the highest bit turns signed order into unsigned order and back: with -2147483648, the
   smallest value becomes the pattern 0 and 0 becomes 0x80000000. With -1 each x becomes -x - 1. */
Status axoiXorC_32s_AC4IR(const int32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_32s_AC4R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_32s_C1IR(int32_t value, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_32s_C3IR(const int32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_32s_C3R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_32s_C4IR(const int32_t pValue[4], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_32s_C4R(const int32_t *pSrc, int32_t srcStep, const int32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A constant of 128 converts between 8u and 8s values centred on 0: 128 becomes 0, and 0 becomes
   0x80, which is -128 as int8_t. The same call converts back. */
Status axoiXorC_8u_AC4IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_8u_C1IR(uint8_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXorC_8u_C3IR(const uint8_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* 255, 255, 255 and 0 invert the colours and bring the source's fourth channel over. The AC4 form
   with three constants of 255 inverts the colours alike but leaves the destination's own fourth
   channel in place. */
Status axoiXorC_8u_C4IR(const uint8_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXorC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Equal elements give 0, so the result is 0 throughout exactly where two images agree. The value
   elsewhere shows differing bits, not a distance: 127 and 128 give 255 though they are neighbours. */
Status axoiXor_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_32s_AC4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_32s_AC4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_32s_C1IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_32s_C1R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* An image combined with itself in place becomes 0 in each channel, whatever it held. In the AC4
   form the alphas would survive this. */
Status axoiXor_32s_C3IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_32s_C3R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_32s_C4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_32s_C4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Colours that agree come out as 0, but differing alphas go unnoticed, since alpha takes no part.
   To compare whole pixels, use the C4 form. */
Status axoiXor_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiXor_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiXor_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Flips every bit. */
Status axoiNot_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* For 8u elements flipping the bits is the same as 255 - x: 100 becomes 155, and 0 becomes 255.
   Colours that have been multiplied by their alpha would have to be taken from the alpha and not
   from 255. */
Status axoiNot_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A second call restores the image, as each bit is flipped back. A mask of 0 and 255 is turned
   inside out; one that uses 1 for on would give 254 and 255, which both count as on. */
Status axoiNot_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiNot_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiNot_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiNot_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The fourth channel is flipped, too, so an opaque alpha of 255 becomes 0. For a negative of a
   picture with alpha, the AC4 form leaves it alone. */
Status axoiNot_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiNot_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Two's complement into sign and magnitude, and back. The smallest value stays. */
Status axoiComplement_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The two forms differ for negative values alone. -5 is 0xFFFB and becomes 0x8005, a sign bit and
   the magnitude 5, which reads as -32763 in an int16_t. Applied again, -32763 has the magnitude
   0x7FFB and gives 0xFFFB, so one function serves both ways. */
Status axoiComplement_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* -32768 is 0x8000, which as sign and magnitude would read as minus 0. It stays 0x8000 in both
   directions, so the round trip still restores each value, but a reader of the magnitudes sees 0
   there. */
Status axoiComplement_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* -1 is 0xFFFFFFFF and becomes 0x80000001, while 1 stays 0x00000001. After the call, comparisons
   and sums of elements as int32_t no longer give the order or the sum of the numbers meant. */
Status axoiComplement_32s_AC4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_32s_AC4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_32s_C3IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_32s_C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_32s_C4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_32s_C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* In 8 bits -5 is 0xFB and becomes 0x85, read as -123 by an int8_t. Values from 0 to 127 are the
   same in both forms. */
Status axoiComplement_8s_AC4IR(int8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_8s_AC4R(const int8_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_8s_C1IR(int8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_8s_C1R(const int8_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_8s_C3IR(int8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_8s_C3R(const int8_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiComplement_8s_C4IR(int8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiComplement_8s_C4R(const int8_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Shifts each channel by a count of bits. Counts from the element's width on leave 0, or the sign where signed elements
   are shifted to the right. */
Status axoiLShiftC_16u_AC4IR(const uint32_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* Counts are uint32_t whatever the elements are, so an array of uint16_t constants made for
   axoiAndC can't be reused. A count converted from a negative int is a very large one and clears
   the channel. */
Status axoiLShiftC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Bits moved beyond the top are lost, and nothing is held at the largest value: 40000 shifted by 1
   is 80000, of which 14464 remains. axoiMulC_16u with a constant of 2 gives 65535 there. The same
   bits serve int16_t elements, for which no left shift is declared. */
Status axoiLShiftC_16u_C1IR(uint32_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint32_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_16u_C3IR(const uint32_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_16u_C4IR(const uint32_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint32_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_32s_AC4IR(const uint32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_32s_AC4R(const int32_t *pSrc, int32_t srcStep, const uint32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A shift may reach the sign bit: 0x40000000 by 1 becomes 0x80000000, which is -2147483648. Counts
   of 32 and more have a result here, 0, though C leaves a shift of a 32-bit integer by 32
   undefined; a loop that shifts by the plain operator has to treat them apart. */
Status axoiLShiftC_32s_C1IR(uint32_t value, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_32s_C1R(const int32_t *pSrc, int32_t srcStep, uint32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_32s_C3IR(const uint32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_32s_C3R(const int32_t *pSrc, int32_t srcStep, const uint32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_32s_C4IR(const uint32_t pValue[4], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_32s_C4R(const int32_t *pSrc, int32_t srcStep, const uint32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_8u_AC4IR(const uint32_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* 200 by 1 is 400, and the lowest 8 bits of that are 144, darker than before. Shifting brightens
   an image correctly only while its elements stay below 256 divided by 2^count. */
Status axoiLShiftC_8u_C1IR(uint32_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint32_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLShiftC_8u_C3IR(const uint32_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* With a count of 0 for the fourth channel its value passes unchanged. A count from 8 on clears a
   channel, which can be used to take single channels out of a picture. */
Status axoiLShiftC_8u_C4IR(const uint32_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLShiftC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint32_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Signed elements keep their sign, and the result goes to the next integer below: -5 by 1 becomes
   -3, where axoiDivC_16s with a constant of 2 gives -2.5 and rounds to -2. */
Status axoiRShiftC_16s_AC4IR(const uint32_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16s_AC4R(const int16_t *pSrc, int32_t srcStep, const uint32_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A negative element ends at -1 and a positive one at 0 when the count grows, so a count of 15 or
   more turns an image into its signs: -300 gives -1, 300 gives 0. */
Status axoiRShiftC_16s_C1IR(uint32_t value, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16s_C1R(const int16_t *pSrc, int32_t srcStep, uint32_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_16s_C3IR(const uint32_t pValue[3], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16s_C3R(const int16_t *pSrc, int32_t srcStep, const uint32_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_16s_C4IR(const uint32_t pValue[4], int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16s_C4R(const int16_t *pSrc, int32_t srcStep, const uint32_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_16u_AC4IR(const uint32_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A count of 8 takes 65535 to 255, the upper byte. Results are cut and not rounded: 511 becomes 1,
   although 511 / 256 is nearly 2. For rounding, axoiDivC or axoiMulC with a scale factor can be
   used. */
Status axoiRShiftC_16u_C1IR(uint32_t value, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint32_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_16u_C3IR(const uint32_t pValue[3], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_16u_C4IR(const uint32_t pValue[4], uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, const uint32_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_32s_AC4IR(const uint32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_32s_AC4R(const int32_t *pSrc, int32_t srcStep, const uint32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* With a count of 31 or more an element becomes -1 or 0 by its sign. Combined by Xor with the
   image and then subtracted from the result, this mask gives absolute values: -5 gives 4, less -1
   is 5. */
Status axoiRShiftC_32s_C1IR(uint32_t value, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_32s_C1R(const int32_t *pSrc, int32_t srcStep, uint32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_32s_C3IR(const uint32_t pValue[3], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_32s_C3R(const int32_t *pSrc, int32_t srcStep, const uint32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_32s_C4IR(const uint32_t pValue[4], int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_32s_C4R(const int32_t *pSrc, int32_t srcStep, const uint32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_8u_AC4IR(const uint32_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* 4 takes 0 to 255 down to 0 to 15, as for an index into a small table. A left shift by 4 doesn't
   restore white: 255 becomes 15 and then 240. */
Status axoiRShiftC_8u_C1IR(uint32_t value, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint32_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_8u_C3IR(const uint32_t pValue[3], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, const uint32_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiRShiftC_8u_C4IR(const uint32_t pValue[4], uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiRShiftC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, const uint32_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* ---- Functions of one value ---- */

/* Absolute values; that of the smallest 16s value is the largest. */
Status axoiAbs_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* 32768 doesn't fit an int16_t, so -32768 and -32767 both become 32767. Other values give their
   exact size, so no warning or scale factor is needed. */
Status axoiAbs_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* After this call in place the signs are lost. If they are needed later, axoiRShiftC_16s with a
   count of 15 can save them to another image first. */
Status axoiAbs_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Floats have room for the size of any value, as a sign bit is kept apart from the number. Minus
   infinity becomes infinity, and a NaN stays one. */
Status axoiAbs_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAbs_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAbs_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Square roots; integer results are divided by 2^scaleFactor and rounded to the nearest. A negative value gives 0, or a
   NaN in 32f images, and WarningNegativeRoot. */
Status axoiSqrt_16s_AC4IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Small results lose most of their digits as integers: the root of 2 is 1.414 and becomes 1. A
   negative scaleFactor keeps more: with -8 it is multiplied by 256, gives 362.04 and is stored as
   362. */
Status axoiSqrt_16s_AC4RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A warning here means that elements below 0 became 0, like the true roots of 0, so the image
   itself no longer shows where they were. Compare the source before an in-place call if that
   matters. */
Status axoiSqrt_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* The root of 65535 is 255.998 and becomes 256, so results without scaling need 9 bits, not 8.
   With scaleFactor -8 the largest one, 65535.5, lies at the very top of the range. */
Status axoiSqrt_16u_AC4IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_AC4RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* In floats -4 gives a NaN, which marks the place in the image, while integer images show 0. The
   colours are rooted and alpha isn't, so a negative alpha causes no NaN. */
Status axoiSqrt_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqrt_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSqrt_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiSqrt_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Of the four-channel layout without an alpha only this in-place form is declared for floats. To
   keep the source, copy it first and call this on the copy. The fourth channel is rooted like the
   others. */
Status axoiSqrt_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* With scaleFactor -4 the roots fill the 8u range: 255 has the root 15.969, times 16 is 255.4995,
   stored as 255, and 64 gives 8 x 16 = 128. This lightens dark parts like a gamma curve of 2. */
Status axoiSqrt_8u_AC4IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_AC4RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiSqrt_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* e to the power of each value; integer results are divided by 2^scaleFactor and rounded to the nearest. In 32f images
   the last row may give WarningOverflow or WarningUnderflow. */
Status axoiExp_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* e to the power of 10 is 22026.47 and is stored as 22026; 11 gives 59874 and is held at 32767.
   Without scaling, elements above 10 can't be told apart, and those below 0 become 0, as e^-1 is
   0.37. */
Status axoiExp_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* In 16u images 11 still fits, as 59874, and 12 gives 162755 and is held at 65535. With
   scaleFactor 2 that is 40688.7, stored as 40689, but the result for 0, 1 / 4, becomes 0. */
Status axoiExp_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* Above about 88.7 the result is more than a float can hold and becomes infinity. As the warnings
   speak of the last row, an infinity or a lost small value in an earlier row has to be looked for
   in the image itself. */
Status axoiExp_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiExp_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiExp_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiExp_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* 5 gives 148.41, stored as 148, and 6 gives 403.4, held at 255. With scaleFactor 1 the latter is
   201.7 and becomes 202. Since 8u images have larger elements as a rule, they are usually brought
   down before this call. */
Status axoiExp_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiExp_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* Natural logarithms; integer results are divided by 2^scaleFactor and rounded to the nearest. 0 gives 0 in 8u and 16u
   images, -32768 in 16s and -infinity in 32f images, and WarningLogOfZero; a negative value gives -32768 or a NaN, and
   WarningLogOfNegative. */
Status axoiLn_16s_C1IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
/* Logarithms of 16s values reach just 10.4, so scaling decides how much is left of them. 32767
   gives 10 at scaleFactor 0, and with -8 it gives 10.3972 x 256 = 2661.7, stored as 2662. */
Status axoiLn_16s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* -32768 marks both zeros and negative elements and can't come from a positive one at usual
   scales, since the logarithm of 1 is 0 and larger numbers give more. It has to be replaced before
   sums or means are taken. */
Status axoiLn_16s_C3IRSfs(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16s_C3RSfs(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* 0 and 1 both give 0 in unsigned images, as the logarithm of 1 is 0. Only the warning tells that
   zeros were met, and not where. The largest result is 11.09, so scaleFactor -12 still fits:
   11.09034 x 4096 = 45426. */
Status axoiLn_16u_C1IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C1RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C3IRSfs(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_16u_C3RSfs(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
/* A zero gives minus infinity, as e to that power is 0, and a negative element gives a NaN.
   axoiExp_32f brings the first back to 0, while a NaN stays. */
Status axoiLn_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLn_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiLn_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiLn_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* 255 gives 5.54 and becomes 6, so at scaleFactor 0 an image has 7 levels at most. With -5 the
   result is 5.5413 x 32 = 177.3, stored as 177; with -6 it would be 354.6 and be held at 255. */
Status axoiLn_8u_C1IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_8u_C1RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_8u_C3IRSfs(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int32_t scaleFactor);
Status axoiLn_8u_C3RSfs(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t scaleFactor);

/* ---- Tables ---- */

/* Maps each channel along a curve. From level k up to the next one a value becomes value k (InterpolationNearest), or
   lies on a line or a cubic through these values; what no two levels hold stays. Ask for the size, make a specification
   from the levels, the values and their numbers for each channel but alpha, and map any number of images of that type
   and layout. */
typedef struct LutSpec LutSpec;
/* LutSpec is an incomplete type, so callers can't declare one or take its sizeof. They ask here
   for its size, provide that much memory and hand it to an Init. Interpolation, element type,
   layout and numbers of levels must be those of the later Init, since the size depends on what it
   is to hold. The caller frees the memory when no call uses it any more. */
Status axoiLUT_GetSize(InterpolationKind interpolation, ElementType dataType, ChannelLayout layout, ImageSize roiSize, const int32_t *nLevels, int32_t *pSpecSize);
/* The values come before the levels. Both are arrays of pointers, one array for each channel that
   is mapped, and nLevels[c] tells the length of both arrays of channel c. Values and levels are
   int32_t although the image holds int16_t. */
Status axoiLUT_Init_16s(InterpolationKind interpolation, ChannelLayout layout, ImageSize roiSize, const int32_t *const *pValues, const int32_t *const *pLevels, const int32_t *nLevels, LutSpec *pSpec);
/* With levels 0, 100 and 200 and values 10, 20 and 30, InterpolationNearest makes 10 of 50 and 20
   of 150. On lines between the values, 50 lies halfway from 10 to 20 and gives 15, and 150 gives
   25. 250 is beyond the last level and stays 250. */
Status axoiLUT_Init_16u(InterpolationKind interpolation, ChannelLayout layout, ImageSize roiSize, const int32_t *const *pValues, const int32_t *const *pLevels, const int32_t *nLevels, LutSpec *pSpec);
/* For 32f images both levels and values are floats, so steps may lie anywhere, say at 0, 0.5 and
   1. An image that goes beyond the outer levels keeps its elements there, which can leave a jump
   at the end of the curve. */
Status axoiLUT_Init_32f(InterpolationKind interpolation, ChannelLayout layout, ImageSize roiSize, const float *const *pValues, const float *const *pLevels, const int32_t *nLevels, LutSpec *pSpec);
/* An interval holds its lower level and not its upper one, so a last level of 255 leaves the value
   255 outside. As levels are int32_t, 256 can be given to take it in: levels 0 and 256 cover the
   whole 8u range. */
Status axoiLUT_Init_8u(InterpolationKind interpolation, ChannelLayout layout, ImageSize roiSize, const int32_t *const *pValues, const int32_t *const *pLevels, const int32_t *nLevels, LutSpec *pSpec);
/* The specification has to be one made by axoiLUT_Init_16s for the AC4 layout. It is taken as
   const, so that several threads can map images with one of them, provided that none of them runs
   Init on it meanwhile. */
Status axoiLUT_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
/* In place the mapped image replaces the source, so a second call maps it again: where a curve
   makes 20 of 10 and 40 of 20, two calls make 40 of 10. */
Status axoiLUT_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
/* Three curves are enough here, as alpha isn't mapped. The layout given to Init has to say so,
   since C4 needs a fourth array of levels and of values and a fourth number in nLevels. */
Status axoiLUT_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
/* Floats between two integers are mapped as well, so a curve with a few levels works for a
   continuous range. Lines between the values avoid the steps that InterpolationNearest puts at the
   levels. */
Status axoiLUT_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
/* 8u elements take 256 values at most, so the result of a curve for each of them can be checked
   one by one with an image of 256 pixels from 0 to 255. */
Status axoiLUT_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);
/* The fourth channel has its own curve. To leave it unchanged, give it levels that hold none of
   its values, or take the AC4 layout with a specification made for it. */
Status axoiLUT_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const LutSpec *pSpec);
Status axoiLUT_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const LutSpec *pSpec);

/* Replaces values by entries of a table, of which only the lower nBits count. 24u stands for three bytes. */
Status axoiLUTPalette_16u24u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pTable, int32_t nBits);
/* The table has 2^nBits entries. With nBits 8 an element of 0x1234 has the index 0x34 = 52, as the
   higher bits are dropped, so a table that is too short for nBits is read past its end while large
   elements do no harm. An entry is one 32-bit pixel, for instance four packed bytes, in the byte
   order of the machine. */
Status axoiLUTPalette_16u32u_C1R(const uint16_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint32_t *pTable, int32_t nBits);
/* An element of two bytes becomes one of a single byte, so the two rows differ in length: 100
   pixels take 200 bytes in the source and 100 in the destination. With nBits 12 the table needs
   4096 bytes. */
Status axoiLUTPalette_16u8u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pTable, int32_t nBits);
/* For several channels pTable is an array of pointers to tables and not one table. Alpha isn't
   looked up, so the destination keeps its own. nBits holds for the tables of all channels alike. */
Status axoiLUTPalette_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t *const *pTable, int32_t nBits);
/* A full table for 16 bits has 65536 entries or 131072 bytes. If the image is known to use 12
   bits, nBits 12 needs only 8192 bytes, but an element of 4096 would then be treated like 0. */
Status axoiLUTPalette_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t *pTable, int32_t nBits);
/* Three pointers are read, and they may point to the same table when the channels share a curve. A
   single table passed directly has the wrong type, as its numbers would be taken for addresses. */
Status axoiLUTPalette_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t *const *pTable, int32_t nBits);
Status axoiLUTPalette_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t *const *pTable, int32_t nBits);
/* Table entries are three bytes with nothing between them: entry 5 begins at byte 15, and 256
   entries take 768 bytes. The destination's row takes three bytes for each pixel, 300 for 100
   pixels, so it can't be written over the source. */
Status axoiLUTPalette_8u24u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pTable, int32_t nBits);
/* The pixel grows from one byte to four, so the destination's step has to be at least four times
   the width. With nBits 4, elements 0x05 and 0x35 both take entry 5 of a table of 16. */
Status axoiLUTPalette_8u32u_C1R(const uint8_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint32_t *pTable, int32_t nBits);
Status axoiLUTPalette_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *const *pTable, int32_t nBits);
/* With nBits 8 the 256 bytes of the table cover each value an element can have. This suits curves
   that are known value by value, while axoiLUT builds them from a few levels. */
Status axoiLUTPalette_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pTable, int32_t nBits);
Status axoiLUTPalette_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *const *pTable, int32_t nBits);
/* The fourth channel is looked up in the fourth table, so all four pointers have to be valid. For
   an unchanged channel its table holds its own indexes, 0 to 255 with nBits 8. */
Status axoiLUTPalette_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *const *pTable, int32_t nBits);

/* ---- Alpha ---- */

/* Puts one image onto another. The names tell which part of the first one is seen, where a is its alpha and b that of
   the second one: colours count with their alphas, or have been multiplied by them (Premul). Results are always
   multiplied by theirs: go on with the Premul operations, and put further images through axoiAlphaPremul first. Alphas
   go from 0 to the largest value of an integer type, or to 1 in 32f images. */
typedef int32_t AlphaOp;
/* Operations are passed as int32_t, not as the type of this enum, so that their size is fixed at
   the interface, and a C compiler lets other integers through. A Premul operation is the plain one
   plus 6: 0 and 6, 3 and 9, 5 and 11. The numbers are part of the interface, and a change breaks
   programs compiled with the old ones. */
enum {
    /* Take a first colour of 0.8 with a = 0.5 and a second one of 0.4 with b = 0.25; multiplied by
       their alphas they are 0.4 and 0.1. The second shows where the first lets it through, 1 - a:
       0.4 + 0.1 x 0.5 = 0.45, with an alpha of 0.5 + 0.25 x 0.5 = 0.625. */
    AlphaOpOver = 0, /* all of it, and the second one behind it */
    /* The first image is multiplied by b, so the second serves as a mask and its colour doesn't
       count. With 0.8 at a = 0.5 and b = 0.25 the colour is 0.4 x 0.25 = 0.1 and the alpha 0.5 x
       0.25 = 0.125. */
    AlphaOpIn = 1,   /* within the second one, which isn't */
    /* The share here is 1 - b. With 0.8 at a = 0.5 and b = 0.25 the colour is 0.4 x 0.75 = 0.3 and
       the alpha 0.375; together with the result of AlphaOpIn, 0.1 and 0.125, that makes up the
       whole first image. */
    AlphaOpOut = 2,  /* outside the second one, which isn't */
    /* The result has the second image's alpha. With 0.8 at a = 0.5 over 0.4 at b = 0.25 the colour
       is 0.4 x 0.25 + 0.1 x 0.5 = 0.15 and the alpha 0.125 + 0.125 = 0.25, which is b. */
    AlphaOpAtop = 3, /* within the second one, which is seen around it */
    /* Each image is multiplied by what the other leaves free. 0.8 at a = 0.5 and 0.4 at b = 0.25
       give 0.4 x 0.75 + 0.1 x 0.5 = 0.35 with an alpha of 0.375 + 0.125 = 0.5. Two opaque images
       give 0. */
    AlphaOpXor = 4,  /* each outside the other */
    /* Neither image hides the other: 0.4 + 0.1 = 0.5 with an alpha of 0.5 + 0.25 = 0.75 for 0.8 at
       0.5 and 0.4 at 0.25. Both alphas together can exceed 1, as with 0.75 and 0.5. */
    AlphaOpPlus = 5, /* the sum */
    /* From here on the colours given are already multiplied, so 0.4 and 0.1 stand in the images in
       place of 0.8 and 0.4, and 0.4 + 0.1 x (1 - 0.5) = 0.45 comes out as with AlphaOpOver. Using
       the plain operation on them would multiply by the alphas twice and give 0.2 + 0.025 x 0.5 =
       0.2125. */
    AlphaOpOverPremul = 6,
    /* Just the factor b remains to be applied: a first colour stored as 0.4 with b = 0.25 gives
       0.1. The first image's own alpha is needed for the result's alpha but no longer for its
       colour. */
    AlphaOpInPremul = 7,
    AlphaOpOutPremul = 8,
    /* Both factors remain, b for the first image and 1 - a for the second. Colours stored as 0.4
       and 0.1 with alphas of 0.5 and 0.25 give 0.4 x 0.25 + 0.1 x 0.5 = 0.15. */
    AlphaOpAtopPremul = 9,
    AlphaOpXorPremul = 10,
    /* The colours are added as they are, without a multiplication, so 0.4 and 0.1 give 0.5. With
       AlphaOpPlus each would be multiplied by its alpha before. */
    AlphaOpPlusPremul = 11
};

/* Alphas in the images: AC4 pixels, AP4 planes, or AC1 images of nothing else. For a single plane with an alpha, give
   AP4R the plane as all three colours, also of pDst; that doesn't work in place. */
Status axoiAlphaComp_16s_AC1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* In place pSrc is the first image, the one on top, and pSrcDst the second one, behind it. In 16s
   images a full alpha is 32767. With AlphaOpOver, layers are thus laid on from the back to the
   front, each in pSrc in turn. */
Status axoiAlphaComp_16s_AC4IR(const int16_t *pSrc, int32_t srcStep, int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_16s_AC4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* An AC1 image holds alphas, and the result is what the operation gives for them: a + b - ab for
   AlphaOpOver, ab for AlphaOpIn. Colours kept in another image aren't touched and need their own
   call with these alphas. */
Status axoiAlphaComp_16u_AC1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* A full alpha is 65535 here. An alpha of 255, copied over from an 8u image without being
   multiplied by 257, counts as 0.4 percent, and the layer all but disappears. */
Status axoiAlphaComp_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* The pointers are to the planes of the three colours and, last, of alpha. One step holds for the
   four planes of an image, so planes with rows of different lengths can't be combined in a call. */
Status axoiAlphaComp_16u_AP4IR(const uint16_t *const pSrc[4], int32_t srcStep, uint16_t *const pSrcDst[4], int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_16u_AP4R(const uint16_t *const pSrc1[4], int32_t src1Step, const uint16_t *const pSrc2[4], int32_t src2Step, uint16_t *const pDst[4], int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* A full alpha is 1.0, not 255 as in the values that an unscaled conversion from 8u leaves. With
   255 the share of the second image, 1 - a, would be -254. */
Status axoiAlphaComp_32f_AC1R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32f_AC4IR(const float *pSrc, int32_t srcStep, float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32f_AC4R(const float *pSrc1, int32_t src1Step, const float *pSrc2, int32_t src2Step, float *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* A full alpha is 2147483647 in 32s images and 4294967295 in 32u images. Images widened from fewer
   bits have to be scaled up with their alphas, as 255 out of 4294967295 is practically nothing. */
Status axoiAlphaComp_32s_AC1R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32s_AC4IR(const int32_t *pSrc, int32_t srcStep, int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32s_AC4R(const int32_t *pSrc1, int32_t src1Step, const int32_t *pSrc2, int32_t src2Step, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32u_AC1R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32u_AC4IR(const uint32_t *pSrc, int32_t srcStep, uint32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_32u_AC4R(const uint32_t *pSrc1, int32_t src1Step, const uint32_t *pSrc2, int32_t src2Step, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* With alphas of 51 and 255, which stand for 0.2 and 1, AlphaOpOver gives 255, AlphaOpIn 51,
   AlphaOpOut 0, AlphaOpAtop 255 and AlphaOpXor 1 x (1 - 0.2) = 0.8, which is 204. */
Status axoiAlphaComp_8u_AC1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* A colour of 200 with alpha 51 over 100 with alpha 255 gives 200 x 0.2 + 100 x 0.8 = 120 with
   alpha 255. As long as the back is opaque, its colours are the same with or without
   multiplication. Otherwise the stored result is a multiplied one: 40 at alpha 51 would become 8
   if a plain operation took it again. */
Status axoiAlphaComp_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* The planes of pSrcDst are read as the second image and then written. The colours depend on both
   alphas, so an implementation that goes plane by plane has to leave the alpha plane for last. */
Status axoiAlphaComp_8u_AP4IR(const uint8_t *const pSrc[4], int32_t srcStep, uint8_t *const pSrcDst[4], int32_t srcDstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaComp_8u_AP4R(const uint8_t *const pSrc1[4], int32_t src1Step, const uint8_t *const pSrc2[4], int32_t src2Step, uint8_t *const pDst[4], int32_t dstStep, ImageSize roiSize, AlphaOp op);

/* One alpha for each image. The destination's own alpha stays. */
Status axoiAlphaCompC_16s_C1IR(const int16_t *pSrc, int32_t srcStep, int16_t alphaSrc, int16_t *pSrcDst, int32_t srcDstStep, int16_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
/* Each alpha stands right behind the step of its image. The result's alpha is returned nowhere;
   for AlphaOpOver it is alpha1 + alpha2 - alpha1 x alpha2 / 32767, and the caller has to work it
   out for further operations. */
Status axoiAlphaCompC_16s_C1R(const int16_t *pSrc1, int32_t src1Step, int16_t alpha1, const int16_t *pSrc2, int32_t src2Step, int16_t alpha2, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* The constant alphas take the place of those in the pixels, and the fourth elements play no part.
   With alphaSrc 65535 the source covers the destination even where its own pixels say that they
   are transparent. */
Status axoiAlphaCompC_16u_AC4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t alphaSrc, uint16_t *pSrcDst, int32_t srcDstStep, uint16_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_AC4R(const uint16_t *pSrc1, int32_t src1Step, uint16_t alpha1, const uint16_t *pSrc2, int32_t src2Step, uint16_t alpha2, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_AP4IR(const uint16_t *const pSrc[4], int32_t srcStep, uint16_t alphaSrc, uint16_t *const pSrcDst[4], int32_t srcDstStep, uint16_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_AP4R(const uint16_t *const pSrc1[4], int32_t src1Step, uint16_t alpha1, const uint16_t *const pSrc2[4], int32_t src2Step, uint16_t alpha2, uint16_t *const pDst[4], int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* With alphaSrcDst 65535 and AlphaOpOver the call blends towards the source: alphaSrc 13107 is
   0.2, so 10000 over 20000 gives 2000 + 16000 = 18000. Repeating it comes closer to the source
   each time, first by 0.2 and then by 0.2 of what remains. */
Status axoiAlphaCompC_16u_C1IR(const uint16_t *pSrc, int32_t srcStep, uint16_t alphaSrc, uint16_t *pSrcDst, int32_t srcDstStep, uint16_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, uint16_t alpha1, const uint16_t *pSrc2, int32_t src2Step, uint16_t alpha2, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_C3IR(const uint16_t *pSrc, int32_t srcStep, uint16_t alphaSrc, uint16_t *pSrcDst, int32_t srcDstStep, uint16_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, uint16_t alpha1, const uint16_t *pSrc2, int32_t src2Step, uint16_t alpha2, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* In a C4 image the fourth channel is blended like a colour, with the same constants. If it is an
   alpha that should stay, the AC4 form is the one to use. */
Status axoiAlphaCompC_16u_C4IR(const uint16_t *pSrc, int32_t srcStep, uint16_t alphaSrc, uint16_t *pSrcDst, int32_t srcDstStep, uint16_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, uint16_t alpha1, const uint16_t *pSrc2, int32_t src2Step, uint16_t alpha2, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* Alphas from 0 to 1 are expected. 0.25 for the first image and 1 for the second mix 0.8 and 0.4
   to 0.8 x 0.25 + 0.4 x 0.75 = 0.5. */
Status axoiAlphaCompC_32f_C1IR(const float *pSrc, int32_t srcStep, float alphaSrc, float *pSrcDst, int32_t srcDstStep, float alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_32f_C1R(const float *pSrc1, int32_t src1Step, float alpha1, const float *pSrc2, int32_t src2Step, float alpha2, float *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* The alpha has the type of the elements, so half transparent is 1073741823 here, about 2147483647
   / 2. A constant such as 128 would make the source almost invisible. */
Status axoiAlphaCompC_32s_C1IR(const int32_t *pSrc, int32_t srcStep, int32_t alphaSrc, int32_t *pSrcDst, int32_t srcDstStep, int32_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_32s_C1R(const int32_t *pSrc1, int32_t src1Step, int32_t alpha1, const int32_t *pSrc2, int32_t src2Step, int32_t alpha2, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_32u_C1IR(const uint32_t *pSrc, int32_t srcStep, uint32_t alphaSrc, uint32_t *pSrcDst, int32_t srcDstStep, uint32_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_32u_C1R(const uint32_t *pSrc1, int32_t src1Step, uint32_t alpha1, const uint32_t *pSrc2, int32_t src2Step, uint32_t alpha2, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_AC4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t alphaSrc, uint8_t *pSrcDst, int32_t srcDstStep, uint8_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, uint8_t alpha1, const uint8_t *pSrc2, int32_t src2Step, uint8_t alpha2, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* The constants apply to the colour planes alike. To give a whole AP4 image a constant alpha that
   is also stored, axoiAlphaPremulC is the function, and the Premul operations go on from there. */
Status axoiAlphaCompC_8u_AP4IR(const uint8_t *const pSrc[4], int32_t srcStep, uint8_t alphaSrc, uint8_t *const pSrcDst[4], int32_t srcDstStep, uint8_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_AP4R(const uint8_t *const pSrc1[4], int32_t src1Step, uint8_t alpha1, const uint8_t *const pSrc2[4], int32_t src2Step, uint8_t alpha2, uint8_t *const pDst[4], int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* Fading from one picture to another in n steps needs the unchanged pictures each time. In place
   the destination already holds part of the fade, so equal alphas move it less and less: from 100
   towards 200 by 51 it goes to 120, then 136. */
Status axoiAlphaCompC_8u_C1IR(const uint8_t *pSrc, int32_t srcStep, uint8_t alphaSrc, uint8_t *pSrcDst, int32_t srcDstStep, uint8_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, uint8_t alpha1, const uint8_t *pSrc2, int32_t src2Step, uint8_t alpha2, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
/* Three channels without an alpha can't record a result that isn't opaque. With an alphaSrcDst
   below 255 the colours come out multiplied by the combined alpha and thus darker: 200 at 51 over
   100 at 0 gives 40. */
Status axoiAlphaCompC_8u_C3IR(const uint8_t *pSrc, int32_t srcStep, uint8_t alphaSrc, uint8_t *pSrcDst, int32_t srcDstStep, uint8_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, uint8_t alpha1, const uint8_t *pSrc2, int32_t src2Step, uint8_t alpha2, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_C4IR(const uint8_t *pSrc, int32_t srcStep, uint8_t alphaSrc, uint8_t *pSrcDst, int32_t srcDstStep, uint8_t alphaSrcDst, ImageSize roiSize, AlphaOp op);
Status axoiAlphaCompC_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, uint8_t alpha1, const uint8_t *pSrc2, int32_t src2Step, uint8_t alpha2, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AlphaOp op);

/* Multiplies colours by their alpha, or by a constant one, which becomes that of AC4 and AP4 images. */
Status axoiAlphaPremul_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* An alpha of 65535 leaves the colours as they are, and one of 0 clears them, so that a fully
   transparent pixel's colour can't be recovered. The alpha itself is kept, as later operations
   need it. */
Status axoiAlphaPremul_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Colour planes are multiplied by the alpha plane, the last pointer, which stays the same. The
   planes must belong to one region, as an element is paired with the alpha at the same row and
   column. */
Status axoiAlphaPremul_16u_AP4IR(uint16_t *const pSrcDst[4], int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremul_16u_AP4R(const uint16_t *const pSrc[4], int32_t srcStep, uint16_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
/* 200 with alpha 51 becomes 40. A second call makes 8 of it, and nothing in the image tells
   whether it has been multiplied, so the caller has to keep track of that. */
Status axoiAlphaPremul_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremul_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAlphaPremul_8u_AP4IR(uint8_t *const pSrcDst[4], int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremul_8u_AP4R(const uint8_t *const pSrc[4], int32_t srcStep, uint8_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
/* The constant replaces the alpha of each pixel, and the old one doesn't enter the product. 20000
   with alpha 13107 becomes 4000, and 13107 is stored in the fourth channel, even if 0 stood there
   before. */
Status axoiAlphaPremulC_16u_AC4IR(uint16_t alpha, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t alpha, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_AP4IR(uint16_t alpha, uint16_t *const pSrcDst[4], int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_AP4R(const uint16_t *const pSrc[4], int32_t srcStep, uint16_t alpha, uint16_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
/* Nothing in a C1 image records the alpha, so the caller has to remember it for operations that
   follow, for example as alphaSrc of axoiAlphaCompC with a Premul operation. */
Status axoiAlphaPremulC_16u_C1IR(uint16_t alpha, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t alpha, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_C3IR(uint16_t alpha, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t alpha, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The fourth channel counts as one more colour here and is multiplied, while the AC4 form sets it
   to the constant. With alpha 13107, 65535 in the fourth channel becomes 13107 both ways, but
   30000 becomes 6000 here and 13107 there. */
Status axoiAlphaPremulC_16u_C4IR(uint16_t alpha, uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t alpha, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* With a constant of 255 the colours stay and the pixels become opaque, which makes a proper AC4
   image of one whose fourth bytes were left unset. */
Status axoiAlphaPremulC_8u_AC4IR(uint8_t alpha, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t alpha, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_AP4IR(uint8_t alpha, uint8_t *const pSrcDst[4], int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_AP4R(const uint8_t *const pSrc[4], int32_t srcStep, uint8_t alpha, uint8_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
/* 200 with a constant of 51 becomes 40, the share that a layer of alpha 0.2 adds to a blend. What
   is behind it still has to be multiplied by 1 - 0.2 before the two are added. */
Status axoiAlphaPremulC_8u_C1IR(uint8_t alpha, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t alpha, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_C3IR(uint8_t alpha, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t alpha, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_C4IR(uint8_t alpha, uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiAlphaPremulC_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t alpha, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* The first image, and the second one where the first has the key's colour. */
Status axoiCompColorKey_16s_C1R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, int16_t colorKey);
/* A pixel has the key's colour if all its channels are equal to the key's. With a key of 0, 255
   and 0 a pixel of 0, 255 and 1 isn't the key's and is taken from the first image, so edges
   softened by a filter keep a rim of nearly the key's colour. */
Status axoiCompColorKey_16s_C3R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pColorKey[3]);
Status axoiCompColorKey_16s_C4R(const int16_t *pSrc1, int32_t src1Step, const int16_t *pSrc2, int32_t src2Step, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int16_t pColorKey[4]);
/* The comparison goes by the number stored, whatever the image shows. If the key occurs in the
   picture itself, the second image shows through there, so the key should be a value that the
   picture doesn't use. */
Status axoiCompColorKey_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, uint16_t colorKey);
Status axoiCompColorKey_16u_C3R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pColorKey[3]);
/* The fourth channel has to match as well. For a key with 65535 in it, a pixel of the same colour
   but 65534 in the last channel stays from the first image. */
Status axoiCompColorKey_16u_C4R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint16_t pColorKey[4]);
/* With a key of 0 the first image 0, 50, 0 and the second 7, 8, 9 give 7, 50, 9. Pixels are chosen
   whole and not mixed, as no alpha enters. */
Status axoiCompColorKey_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, uint8_t colorKey);
Status axoiCompColorKey_8u_C3R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pColorKey[3]);
/* The key's four bytes are compared in the order in which the channels lie in memory. A key
   written as red, green, blue for an image that stores blue first meets other pixels than
   intended, unless red and blue are equal. */
Status axoiCompColorKey_8u_C4R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t pColorKey[4]);

/* The same with an alpha for each image, and only operations up to AlphaOpPlus. A pixel is the key's if its alpha is,
   too. */
Status axoiAlphaCompColorKey_8u_AC4R(const uint8_t *pSrc1, int32_t src1Step, uint8_t alpha1, const uint8_t *pSrc2, int32_t src2Step, uint8_t alpha2, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t colorKey[4], AlphaOp op);

#ifdef __cplusplus
}
#endif

#endif
