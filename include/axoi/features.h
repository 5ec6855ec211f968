/* Features of images.

       axoiGradientVectorSobel  how steep an image is at each pixel, and in which direction; also Prewitt and Scharr
       axoiFilterSobel          only how steep; for rows or columns alone see filter.h
       axoiHOG                  windows described by histograms of oriented gradients
       axoiLBPImage             codes of local binary patterns */
#ifndef AXOI_FEATURES_H
#define AXOI_FEATURES_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Gradients ---- */

typedef int32_t NormKind;
enum {
    NormKindL1 = 2, /* the sum of both derivatives' magnitudes */
    NormKindL2 = 4  /* the root of the sum of their squares */
};

/* Both derivatives of an image, the magnitude of the gradient and its angle, from -pi to pi. Results whose pointer is
   null are left out. Gy is the pixels below minus those above; Gx is left minus right, with Scharr's mask right minus
   left. A pixel of three channels has the gradient of the one where it is steepest. Sobel's mask may be
   MaskShape5x5. */
Status axoiGradientVectorGetBufferSize(ImageSize roiSize, MaskShape mask, ElementType dataType, int32_t numChannels, int32_t *pBufSize);
Status axoiGradientVectorPrewitt_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_16s32f_C3C1R(const int16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const int16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_16u32f_C3C1R(const uint16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const uint16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_32f_C1R(const float *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_32f_C3C1R(const float *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const float pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pGx, int32_t gxStep, int16_t *pGy, int32_t gyStep, int16_t *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorPrewitt_8u16s_C3C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pGx, int32_t gxStep, int16_t *pGy, int32_t gyStep, int16_t *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const uint8_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorScharr_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorScharr_16s32f_C3C1R(const int16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const int16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorScharr_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorScharr_16u32f_C3C1R(const uint16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const uint16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorScharr_32f_C1R(const float *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiGradientVectorScharr_32f_C3C1R(const float *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const float pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorScharr_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pGx, int32_t gxStep, int16_t *pGy, int32_t gyStep, int16_t *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorScharr_8u16s_C3C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pGx, int32_t gxStep, int16_t *pGy, int32_t gyStep, int16_t *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const uint8_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorSobel_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorSobel_16s32f_C3C1R(const int16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const int16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorSobel_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorSobel_16u32f_C3C1R(const uint16_t *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const uint16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorSobel_32f_C1R(const float *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiGradientVectorSobel_32f_C3C1R(const float *pSrc, int32_t srcStep, float *pGx, int32_t gxStep, float *pGy, int32_t gyStep, float *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const float pBorderValue[3], uint8_t *pBuffer);
Status axoiGradientVectorSobel_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pGx, int32_t gxStep, int16_t *pGy, int32_t gyStep, int16_t *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiGradientVectorSobel_8u16s_C3C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pGx, int32_t gxStep, int16_t *pGy, int32_t gyStep, int16_t *pMag, int32_t magStep, float *pAngle, int32_t angleStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, const uint8_t pBorderValue[3], uint8_t *pBuffer);

/* The magnitude alone. The border is not BorderMirror. */
Status axoiFilterSobelGetBufferSize(ImageSize roiSize, MaskShape mask, NormKind normType, ElementType srcType, ElementType dstType, int32_t numChannels, int32_t *pBufSize);
Status axoiFilterSobel_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobel_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiFilterSobel_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiFilterSobel_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MaskShape mask, NormKind normType, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);

/* ---- Histograms of oriented gradients ---- */

/* A window is covered with blocks of 2 x 2 cells, each with a histogram of the directions in it. */
typedef struct {
    int32_t columnMajor; /* blocks are written column after column, not row after row */
    int32_t cellSize;    /* 2 to 16 pixels */
    int32_t blockSize;   /* twice that */
    int32_t blockStride; /* from a block to the next one: a multiple of the cells' size */
    int32_t binCount;    /* 2 to 16 */
    float sigma;         /* of the Gaussian that weights the pixels of a block */
    float clipThreshold; /* no value of a block of length 1 is larger */
    ImageSize windowSize;
} HogConfig;

typedef struct HogSpec HogSpec;

/* Describe windows of an image, given by their first pixels; the descriptors, each of the size that the library tells,
   follow one another. Windows that reach beyond what blocks fill from the first pixel on are passed over, without a
   gap. pLocations may be null for one window at the first pixel. */
Status axoiHOGGetBufferSize(const HogSpec *pSpec, ImageSize roiSize, int32_t *pBufSize);
Status axoiHOGGetDescriptorSize(const HogSpec *pSpec, int32_t *pSize);
Status axoiHOGGetSize(const HogConfig *pConfig, int32_t *pSpecSize);
Status axoiHOGInit(const HogConfig *pConfig, HogSpec *pSpec);
Status axoiHOG_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, int16_t borderValue, uint8_t *pBuffer);
Status axoiHOG_16s32f_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, const int16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiHOG_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, uint16_t borderValue, uint8_t *pBuffer);
Status axoiHOG_16u32f_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, const uint16_t pBorderValue[3], uint8_t *pBuffer);
Status axoiHOG_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, float borderValue, uint8_t *pBuffer);
Status axoiHOG_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, const float pBorderValue[3], uint8_t *pBuffer);
Status axoiHOG_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, uint8_t borderValue, uint8_t *pBuffer);
Status axoiHOG_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize roiSize, const ImagePoint *pLocations, int32_t nLocations, float *pDst, const HogSpec *pSpec, BorderMode border, const uint8_t pBorderValue[3], uint8_t *pBuffer);

/* ---- Local binary patterns ---- */

/* Where the bits of a code begin, and which way they go: bit 0 belongs to the neighbour at the top left, or the last
   one. */
typedef int32_t LbpMode;
enum {
    LbpModeCounterClockwise = 0,
    LbpModeClockwise = 1,
    LbpModeClockwiseDescending = 2, /* bit 0 is the last neighbour's, the highest the top left one's */
    LbpModeClockwiseFromLast = 3    /* bit 0 is the last neighbour's, bit 1 the top left one's */
};

/* A bit for each neighbour that is no smaller than the pixel. Of the border only the sides in memory count; beyond the
   others lies the edge. The last argument is not used. */
Status axoiLBPImageMode3x3_32f8u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, LbpMode mode, BorderMode border, const void *pUnused);
Status axoiLBPImageMode3x3_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, LbpMode mode, BorderMode border, const void *pUnused);
Status axoiLBPImageMode5x5_32f16u_C1R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, LbpMode mode, BorderMode border, const void *pUnused);
Status axoiLBPImageMode5x5_32f8u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, LbpMode mode, BorderMode border, const void *pUnused);
Status axoiLBPImageMode5x5_8u16u_C1R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, LbpMode mode, BorderMode border, const void *pUnused);
Status axoiLBPImageMode5x5_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, LbpMode mode, BorderMode border, const void *pUnused);

/* The bits that differ between two images of codes, the second one moved by horShift pixels, added up over 5 x 5
   pixels. */
Status axoiLBPImageHorizCorr_16u_C1R(const uint16_t *pSrc1, int32_t src1Step, const uint16_t *pSrc2, int32_t src2Step, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t horShift, BorderMode border, const void *pUnused);
Status axoiLBPImageHorizCorr_8u_C1R(const uint8_t *pSrc1, int32_t src1Step, const uint8_t *pSrc2, int32_t src2Step, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t horShift, BorderMode border, const void *pUnused);

#ifdef __cplusplus
}
#endif

#endif
