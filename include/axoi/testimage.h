/* Test images. AC4 leaves alpha as it is.

       axoiAddRandUniform AddRandGauss  noise
       axoiImageRamp ImageJaehne        slopes, and rings that grow finer */
#ifndef AXOI_TESTIMAGE_H
#define AXOI_TESTIMAGE_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Noise ---- */

/* Add random numbers to all elements, from low to high or around a mean. The same seed gives the same noise; it becomes
   another one for the next call. Integers are saturated. */
Status axoiAddRandUniform_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t low, int16_t high, uint32_t *pSeed);
/* The plain C1, C3 and C4 forms and the AC4 form work in place: pSrcDst is read and written, so
   the picture without noise is gone afterwards. Copy it first if a test has to compare the two. */
Status axoiAddRandUniform_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t low, int16_t high, uint32_t *pSeed);
Status axoiAddRandUniform_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t low, int16_t high, uint32_t *pSeed);
/* C4 adds noise to the fourth channel as well. For pixels whose fourth channel is alpha, take the
   AC4 form, or the opacity becomes noisy too. */
Status axoiAddRandUniform_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t low, int16_t high, uint32_t *pSeed);
/* low and high are unsigned here, so the noise can only raise a value, never lower it. Noise on
   both sides of zero needs the 16s or 32f form, where low can be negative, such as -20 with high
   20. */
Status axoiAddRandUniform_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t low, uint16_t high, uint32_t *pSeed);
Status axoiAddRandUniform_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t low, uint16_t high, uint32_t *pSeed);
Status axoiAddRandUniform_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t low, uint16_t high, uint32_t *pSeed);
Status axoiAddRandUniform_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t low, uint16_t high, uint32_t *pSeed);
/* Floats are not saturated: 0.95 with 0.1 added gives about 1.05. Code that expects 0 to 1 has to
   clamp the result itself. */
Status axoiAddRandUniform_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float low, float high, uint32_t *pSeed);
Status axoiAddRandUniform_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float low, float high, uint32_t *pSeed);
Status axoiAddRandUniform_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float low, float high, uint32_t *pSeed);
Status axoiAddRandUniform_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float low, float high, uint32_t *pSeed);
/* Saturation piles values up at the top: with low 0 and high 20, a pixel of 250 that draws 10
   becomes 255, not 260 and not the wrapped value 4. */
Status axoiAddRandUniform_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t low, uint8_t high, uint32_t *pSeed);
Status axoiAddRandUniform_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t low, uint8_t high, uint32_t *pSeed);
Status axoiAddRandUniform_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t low, uint8_t high, uint32_t *pSeed);
Status axoiAddRandUniform_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t low, uint8_t high, uint32_t *pSeed);

/* pSeed is written as well as read, so it must point to a variable that lives on between calls. To
   repeat a run, put the first value back before the first call and keep the calls in the same
   order. Threads that share one seed variable would race on it; give each its own. */
Status axoiAddRandGauss_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t mean, int16_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t mean, int16_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t mean, int16_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, int16_t mean, int16_t stdev, uint32_t *pSeed);
/* mean and stdev have the pixel's own type, so in the integer forms both are whole numbers and the
   smallest spread above none is 1. An unsigned mean can't shift the picture darker. */
Status axoiAddRandGauss_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t mean, uint16_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t mean, uint16_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t mean, uint16_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint16_t mean, uint16_t stdev, uint32_t *pSeed);
/* Only the 32f forms take fractions, such as a mean of 0 and a stdev of 0.02 for pictures that run
   from 0 to 1. */
Status axoiAddRandGauss_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float mean, float stdev, uint32_t *pSeed);
Status axoiAddRandGauss_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float mean, float stdev, uint32_t *pSeed);
Status axoiAddRandGauss_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float mean, float stdev, uint32_t *pSeed);
Status axoiAddRandGauss_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, float mean, float stdev, uint32_t *pSeed);
Status axoiAddRandGauss_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t mean, uint8_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t mean, uint8_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t mean, uint8_t stdev, uint32_t *pSeed);
Status axoiAddRandGauss_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, uint8_t mean, uint8_t stdev, uint32_t *pSeed);

/* ---- Patterns ---- */

/* offset + slope * t, where t is the pixel's column, its row or their product. Integers are rounded and saturated.
   Another axis does nothing. */
typedef int32_t RampAxis;
/* The enum has no name and RampAxis is a plain int32_t, which fixes the argument's width for C and
   C++ callers. The compiler therefore accepts any integer as an axis. */
enum {
    RampAxisX = 0,
    RampAxisY = 1,
    /* The product grows much faster than either axis alone: column 20 and row 30 give t = 600, so
       a slope that suits X soon saturates here. */
    RampAxisXY = 2
};
/* The AC4 form leaves alpha as the destination memory held it. Set alpha beforehand in a fresh
   buffer, or it stays undefined. */
Status axoiImageRamp_16s_AC4R(int16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_16s_C1R(int16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_16s_C3R(int16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_16s_C4R(int16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
/* offset and slope are float for integer pixels too, so a slope below 1 works: offset 10 and slope
   0.5 give 60 at t = 100. */
Status axoiImageRamp_16u_AC4R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_16u_C1R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_16u_C3R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_16u_C4R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
/* Without rounding or saturation, slope 0.25 and offset 0 give exactly 0.25 at t = 1 and 1.5 at t
   = 6. */
Status axoiImageRamp_32f_AC4R(float *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_32f_C1R(float *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_32f_C3R(float *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_32f_C4R(float *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
/* A negative slope makes a falling ramp: offset 255 and slope -1 give 155 at t = 100, and from t =
   255 on the value stays at 0. */
Status axoiImageRamp_8u_AC4R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_8u_C1R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_8u_C3R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);
Status axoiImageRamp_8u_C4R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float offset, float slope, RampAxis axis);

/* A zone plate: rings that grow finer with the distance to the middle, over all of the type's range, or from 0 to 1;
   -16384 to 16384 in 16s. */
Status axoiImageJaehne_16s_AC4R(int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The peaks reach only about half of what int16_t holds. Code that scales by 32767 sees them near
   0.5 and -0.5, not 1 and -1. */
Status axoiImageJaehne_16s_C1R(int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_16s_C3R(int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_16s_C4R(int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* No argument sets the ring spacing, the phase or the contrast; the caller chooses only the size
   and the pixel type. */
Status axoiImageJaehne_16u_AC4R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_16u_C1R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_16u_C3R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_16u_C4R(uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* This is the form that runs from 0 to 1, so it has no negative half as 16s does. Bring both to
   one range before comparing them. */
Status axoiImageJaehne_32f_AC4R(float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_32f_C1R(float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_32f_C3R(float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_32f_C4R(float *pDst, int32_t dstStep, ImageSize roiSize);
/* The rings run from 0 to 255 here. As in the ramps, AC4 writes three channels and C4 writes the
   fourth with the pattern too. */
Status axoiImageJaehne_8u_AC4R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_8u_C1R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_8u_C3R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiImageJaehne_8u_C4R(uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

#ifdef __cplusplus
}
#endif

#endif
