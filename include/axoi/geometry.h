/* Resizing. */
#ifndef AXOI_GEOMETRY_H
#define AXOI_GEOMETRY_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* An image is resized whole or in tiles, by a specification that serves any number of calls:

       int32_t specSize, initBufSize, bufSize;
       axoiResizeGetSize_8u(srcSize, dstSize, InterpolationLinear, 0, &specSize, &initBufSize);
       ResizeSpec *spec = malloc(specSize);
       axoiResizeLinearInit_8u(srcSize, dstSize, spec);
       axoiResizeGetBufferSize_8u(spec, dstSize, 3, &bufSize);
       uint8_t *buffer = malloc(bufSize);
       ImagePoint offset = {0, 0};
       axoiResizeLinear_8u_C3R(src, srcStep, dst, dstStep, offset, dstSize, BorderReplicate, NULL, spec, buffer);

   For a tile, dstOffset is its place in the resized image, dstSize its size, pDst its first pixel, and pSrc the source
   pixel that GetSrcOffset finds. Tiles may be computed at the same time, each with a buffer of its own. A specification
   made by a function whose name ends in L is for functions with such names. */
typedef struct ResizeSpec ResizeSpec;

/* The bytes that a specification takes, and those of the buffer that some Inits need besides. */
Status axoiResizeGetSize_8u(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
Status axoiResizeGetSize_16u(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
Status axoiResizeGetSize_16s(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
Status axoiResizeGetSize_32f(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
Status axoiResizeGetSize_64f(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
Status axoiResizeGetSize_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);

/* The bytes of buffer that a call needs for a tile of this size. */
Status axoiResizeGetBufferSize_8u(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_16u(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_16s(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_32f(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_64f(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_L(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);

/* How many pixels are read around the source region of a tile. */
typedef struct BorderSize {
    int32_t left;
    int32_t top;
    int32_t right;
    int32_t bottom;
} BorderSize;
Status axoiResizeGetBorderSize_8u(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_16u(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_16s(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_32f(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_64f(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_L(const ResizeSpec *pSpec, BorderSize *pBorderSize);

/* Where the source region of a tile begins. */
Status axoiResizeGetSrcOffset_8u(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_16u(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_16s(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_32f(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_64f(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_L(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);

/* The source region of a tile, without the border that is read around it. */
Status axoiResizeGetSrcRoi_8u(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_16u(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_16s(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_32f(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_64f(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_L(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);

/* Changes a specification for 8u images to fixed-point weights (AccuracyHintFast) or floating ones (AccuracyHintHigh).
 */
Status axoiResizeSetMode(AccuracyHint hint, ResizeSpec *pSpec);

/* Each pixel is a copy of the source pixel nearest to its place. */
Status axoiResizeNearestInit_8u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeNearestInit_16u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeNearestInit_16s(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeNearestInit_32f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeNearestInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, ResizeSpec *pSpec);
Status axoiResizeNearest_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* Each pixel is interpolated between the four source pixels around its place. Beyond the source's edges lies what the
   border says: the edge again, a reflection, or, on sides that are in memory, the pixels there. pBorderValue may be
   null. A source has at least 2 x 2 pixels. */
Status axoiResizeLinearInit_8u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_8u_L(ImageSize srcSize, ImageSize dstSize, AccuracyHint hint, ResizeSpec *pSpec);
Status axoiResizeLinearInit_16u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_16s(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_32f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_64f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, ResizeSpec *pSpec);
Status axoiResizeLinear_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C1R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C3R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C3R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C4R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C4R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);

#ifdef __cplusplus
}
#endif

#endif
