/* Resizing and warps.

       axoiResizeNearest Linear    the fastest ones
       axoiResizeCubic Lanczos     sharper, to enlarge
       axoiResizeSuper             to shrink, by area means; ResizeAntialiasing: smoother, but slower
       axoiResizeYUV420 YUV422     images whose chrominance has half as many samples
       axoiGetRotateTransform      the coefficients of a turn; GetPerspectiveTransform: from where corners go
       axoiWarpAffine Perspective  turns, shifts, slants; straightened pages
       axoiWarpBilinear            maps that bend lines
       axoiRemap                   any map: a source position for each pixel */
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

/* The bytes that a specification takes, and those of the buffer that some Inits need besides. `antialiasing` is 1 for
   axoiResizeAntialiasing and 0 for all others. Its Inits can't tell, and write beyond a specification whose size was
   asked for with 0. */
Status axoiResizeGetSize_8u(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
/* The size follows from the two image sizes, the kind of interpolation and, through the function's
   name, the element type. An Init gets a bare pointer and no length, so it can't notice memory
   that is too small: ask here with the same srcSize, dstSize and interpolation that the Init will
   work with. ResizeSpec is an incomplete type for callers, so sizeof can't stand in for this call. */
Status axoiResizeGetSize_16u(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
/* The second size matters for Inits that have a pInitBuf parameter: the cubic, Lanczos and
   antialiasing ones. Nearest, linear and super Inits have none, and their callers allocate the
   specification alone. Don't confuse it with the work buffer: the init buffer's size is asked for
   before the Init, the work buffer's after it, from the finished specification. */
Status axoiResizeGetSize_16s(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
/* Specifications for axoiResizeAntialiasing aren't bound to one suffix: the Inits without one
   serve 8u, 16u, 16s and 32f images alike, and the antialiasing example sizes such a specification
   with the 8u function. Plain 32f resizing has Inits of its own, and for those antialiasing is 0. */
Status axoiResizeGetSize_32f(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
/* Images of doubles are resized by axoiResizeLinear_64f and axoiResizeAntialiasing_64f functions.
   So there are two ways to ask: linear with antialiasing 0, or the kind of a 64f antialiasing Init
   with antialiasing 1. */
Status axoiResizeGetSize_64f(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);
/* The element type is an argument here instead of a suffix. It has to be the dataType that the
   Init gets, or the type in the Init's name, as with axoiResizeLinearInit_8u_L. A wrong one
   compiles without complaint, since the compiler sees a value and no pointer to elements. */
Status axoiResizeGetSize_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitBufSize);

/* The bytes of buffer that a call needs for a tile of this size. */
Status axoiResizeGetBufferSize_8u(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
/* Reads a finished specification, so the Init comes first. Except for the SuperShift ones, resize
   Inits aren't told the number of channels, which is why it is asked for here: one specification
   can serve images of 1, 3 and 4 channels, but each with a buffer of the size returned for its own
   number. */
Status axoiResizeGetBufferSize_16u(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_16s(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
/* An image of 1000 rows cut into tiles of 300 ends with one of 100, so two tile sizes occur, and
   the answer for one isn't an answer for the other. Tiles that are computed at the same time can't
   share a buffer, because pBuffer is memory that a call may write to. */
Status axoiResizeGetBufferSize_32f(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
Status axoiResizeGetBufferSize_64f(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);
/* Takes no dataType, unlike axoiResizeGetSize_L: by now the Init has settled the type, and the
   specification stands for it. */
Status axoiResizeGetBufferSize_L(const ResizeSpec *pSpec, ImageSize dstSize, uint32_t numChannels, int32_t *pBufSize);

/* How many pixels are read around the source region of a tile. */
typedef struct BorderSize {
    /* Columns before the region's first. The sides are kept apart because a kernel needn't reach
       equally far both ways: four weights for a place between columns 5 and 6 fall on columns 4 to
       7, which is one column before 5 and two after it. */
    int32_t left;
    /* Rows above the region. They lie before the tile's pSrc, so where the upper side is said to
       be in memory, the pointer has to be one that can be moved back by this many rows and still
       be inside the image's memory. */
    int32_t top;
    /* Columns after the region's last. A copy of a region that brings its border along is left +
       width + right columns wide: with 1, 100 and 2 that makes 103. */
    int32_t right;
    /* Rows below the region's last; top + height + bottom is the height of such a copy. The fields
       stand in the order left, top, right, bottom, which counts for initialisers in braces: both
       sides before the region come first, then both after it. */
    int32_t bottom;
} BorderSize;
/* Takes no tile, so the answer belongs to the specification as a whole and can be asked for once
   after the Init. It matters where a border is given as lying in memory: so many pixels around the
   source region are then really read, and have to be there. */
Status axoiResizeGetBorderSize_8u(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_16u(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_16s(const ResizeSpec *pSpec, BorderSize *pBorderSize);
/* With antialiasing the kernel widens as an image shrinks, so the border depends on the two sizes
   and not just on the kind of interpolation. Ask again after each Init instead of keeping numbers
   from another specification. */
Status axoiResizeGetBorderSize_32f(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_64f(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeGetBorderSize_L(const ResizeSpec *pSpec, BorderSize *pBorderSize);

/* Where the source region of a tile begins. */
Status axoiResizeGetSrcOffset_8u(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
/* Turns a place in the resized image into one in the source, in whole pixels, and the caller moves
   pSrc there: column 10 of an image with three channels begins 30 elements into its row. The moved
   pointer and dstOffset belong together. A call that got a tile's offset but the whole source's
   first pixel would take its samples from the wrong place. */
Status axoiResizeGetSrcOffset_16u(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_16s(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
/* Multiplying the offset by the ratio of the sizes is no substitute. From 1000 columns to 300,
   destination column 100 falls near source column 333.3, between two pixels, and the specification
   settles which whole column the tile's source begins with. */
Status axoiResizeGetSrcOffset_32f(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_64f(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeGetSrcOffset_L(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);

/* The source region of a tile, without the border that is read around it. */
Status axoiResizeGetSrcRoi_8u(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
/* Gives the offset and the size, where GetSrcOffset gives the offset alone. With the border sizes
   it tells which part of a source has to be loaded for a tile. The regions of neighbouring tiles
   may overlap, since a kernel spans several pixels, so don't expect them to fit together edge to
   edge as the tiles do. */
Status axoiResizeGetSrcRoi_16u(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_16s(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_32f(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_64f(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeGetSrcRoi_L(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);

/* Changes a specification for 8u images to fixed-point weights (AccuracyHintFast) or floating ones (High). */
Status axoiResizeSetMode(AccuracyHint hint, ResizeSpec *pSpec);

/* Each pixel is a copy of the source pixel nearest to its place. */
Status axoiResizeNearestInit_8u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
/* Neither an image nor a step is given here, so a specification can be made before there is an
   image, and then be used for one after the other as long as the sizes stay the same. Other sizes
   need another specification, and its memory has to be asked for again. */
Status axoiResizeNearestInit_16u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeNearestInit_16s(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeNearestInit_32f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
/* dataType settles which of the functions ending in L the specification is for. The element types
   of axoiResizeNearest are 8u, 16u, 16s and 32f. */
Status axoiResizeNearestInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, ResizeSpec *pSpec);
/* No border is named, as the pixel nearest to a place in the resized image is one of the source's
   own. The call isn't told the source's size either: that was given to the Init, so a source
   smaller than the specification says can't be noticed here. */
Status axoiResizeNearest_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Has the same parameters in the same order as the function without the L, and both kinds of
   specification have the one type ResizeSpec, so a wrong pairing compiles. Keep them together by
   name: axoiResizeNearestInit_L with this one, axoiResizeNearestInit_8u with the other. */
Status axoiResizeNearest_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* The three values of a pixel are moved together. The Init is the same as for one channel; what
   changes is the buffer, whose size has to be asked for with 3 as numChannels. */
Status axoiResizeNearest_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* The fourth channel is copied with its pixel like the other three, so an alpha stays with the
   colour that it belongs to. */
Status axoiResizeNearest_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeNearest_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Copies bring no new values into an image, which makes this the kind of resizing for labels and
   indices. Interpolation would mix them: half way between the labels 2 and 8 it gives 5, which may
   be the label of something else entirely. */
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
/* The hint chooses between fixed-point and floating weights while the specification is made. The
   8u Init without the L has no such parameter; there axoiResizeSetMode changes the specification
   afterwards, so it is called after the Init and before the first resizing. */
Status axoiResizeLinearInit_8u_L(ImageSize srcSize, ImageSize dstSize, AccuracyHint hint, ResizeSpec *pSpec);
Status axoiResizeLinearInit_16u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_16s(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_32f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
/* Serves the linear functions for doubles with 1, 3 and 4 channels. Its memory is sized by
   axoiResizeGetSize_64f with antialiasing 0. */
Status axoiResizeLinearInit_64f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeLinearInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, ResizeSpec *pSpec);
/* pBorderValue points to elements of the image's own type. A place a quarter of a pixel left of
   the first column mixes columns -1 and 0. With BorderReplicate both are column 0, so the result
   is made of that column's values alone and the image gets no dark rim. */
Status axoiResizeLinear_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* The fourth channel is interpolated like the others, and that has a consequence for alphas. Half
   way between opaque red (255, 0, 0, 255) and fully clear white (255, 255, 255, 0) lies (255,
   127.5, 127.5, 127.5), a pink that nobody could see in the source. With colours multiplied by
   their alpha beforehand the clear pixel is all zeros, and the mean is half-covering pure red. */
Status axoiResizeLinear_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* The weights of a linear mean are none of them below 0 and add up to 1, so before rounding a
   result lies between the smallest and the largest of its four pixels. Cubic and Lanczos weights
   don't have this property. */
Status axoiResizeLinear_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Signs take part in the mean: a quarter of the way from -100 to 60 lies -100 * 0.75 + 60 * 0.25 =
   -60. */
Status axoiResizeLinear_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* For a place a quarter of a pixel to the right of a pixel and half a pixel below it, the four
   weights are 0.75 * 0.5 and 0.25 * 0.5 in each row. With 10 and 20 above 30 and 40 that gives
   3.75 + 2.5 + 11.25 + 5 = 22.5. */
Status axoiResizeLinear_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* The buffer is counted in bytes whatever the elements are. Doubles take twice the room of floats,
   so ask axoiResizeGetBufferSize_64f and don't reuse a size that was returned for 32f. */
Status axoiResizeLinear_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C1R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C3R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C3R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C4R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLinear_64f_C4R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* Each pixel is a sum of the 4 x 4 source pixels around its place, weighted by the cubic that B and C choose: (0, 0.5)
   goes through the pixels, (1, 0) is the smooth B-spline. Borders are as above, but functions whose names end in L know
   no reflections. A source has at least 4 x 4 pixels. The hint AccuracyHintFast gives weights in fixed point. */
Status axoiResizeCubicInit_8u(ImageSize srcSize, ImageSize dstSize, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* The hint stands between valueC and pSpec, where the cubic Inits for other element types have no
   parameter. B and C are floats in plain resizing, whereas the cubic Inits of warps take doubles. */
Status axoiResizeCubicInit_8u_L(ImageSize srcSize, ImageSize dstSize, float valueB, float valueC, AccuracyHint hint, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* Half way between two pixels, B = 0 and C = 0.5 weigh the four pixels in a row by -1/16, 9/16,
   9/16 and -1/16. These add up to 1, but the negative ones let a result leave the range of its
   neighbours: 0, 200, 200, 0 gives 225. This is what makes edges crisper, and also what makes
   halos beside them. */
Status axoiResizeCubicInit_16u(ImageSize srcSize, ImageSize dstSize, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* With B = 1 and C = 0 a place right on a pixel still takes 1/6 of each neighbour along an axis
   and 4/6 of the pixel itself: a 60 between zeros becomes 40. So this choice softens an image even
   where its size doesn't change. */
Status axoiResizeCubicInit_16s(ImageSize srcSize, ImageSize dstSize, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* pInitBuf is memory for the Init, as large as the second number of axoiResizeGetSize_32f. The
   resizing calls have no parameter for it; what they take is the work buffer, whose size comes
   from axoiResizeGetBufferSize_32f. */
Status axoiResizeCubicInit_32f(ImageSize srcSize, ImageSize dstSize, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeCubicInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* A place between columns 0 and 1 takes columns -1 to 2, so already the pixels just inside an edge
   need the border. With BorderReplicate column 0 then counts twice, once as itself and once as
   column -1. */
Status axoiResizeCubic_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Nothing in the call says that the specification is a cubic one, since all kinds share the type
   ResizeSpec. The interpolation given to GetSize, the Init and the resizing function have to be of
   one kind, and keeping them so is the caller's task. */
Status axoiResizeCubic_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Among floats from 0 to 1 the cubic can give values outside that range: 0, 1, 1, 0 makes 1.125
   half way with B = 0 and C = 0.5. Code that goes on to use the result as a colour or an alpha has
   to be ready for this. */
Status axoiResizeCubic_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeCubic_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* The same by a sine of 2 or 3 lobes that fades out, over 4 x 4 or 6 x 6 pixels, which a source has at least. Beyond
   its edges lie the edge again or pixels in memory. */
Status axoiResizeLanczosInit_8u(ImageSize srcSize, ImageSize dstSize, uint32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* axoiResizeGetSize has no parameter for the lobes; the Init is where they are chosen. Three lobes
   take 36 source pixels for each destination pixel and two take 16, so the sharper choice reads
   2.25 times as many. The hint has the same place and use as in the cubic Init. */
Status axoiResizeLanczosInit_8u_L(ImageSize srcSize, ImageSize dstSize, uint32_t numLobes, AccuracyHint hint, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeLanczosInit_16u(ImageSize srcSize, ImageSize dstSize, uint32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* Half way between two pixels, two lobes weigh the near ones by about 0.573 and the far ones by
   about -0.064. As with the cubic, the negative weights bring sharpness and can take a result a
   little beyond its neighbours. */
Status axoiResizeLanczosInit_16s(ImageSize srcSize, ImageSize dstSize, uint32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeLanczosInit_32f(ImageSize srcSize, ImageSize dstSize, uint32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeLanczosInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, uint32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* With three lobes, a place between columns 0 and 1 takes columns -2 to 3, so two columns beyond
   the edge are wanted, and by the same count two rows above the first. A side that is said to be
   in memory has to hold them. */
Status axoiResizeLanczos_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* The kernel keeps its width when an image shrinks. Reduced to a tenth, places lie 10 columns
   apart while six are read, so four of each ten don't count at all, and fine stripes may turn into
   coarse ones. For such reductions use axoiResizeAntialiasing or axoiResizeSuper. */
Status axoiResizeLanczos_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeLanczos_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* Resizing without patterns that the source doesn't have: where an image shrinks, the kernel grows, so that each pixel
   is a mean of all those that it stands for. A specification serves all element types; 64f images need one of their
   own. In images of whole numbers, pixels that are mixed with what lies beyond an edge are rounded towards zero.

       axoiResizeGetSize_8u(srcSize, dstSize, InterpolationLinear, 1, &specSize, &initBufSize);
       ResizeSpec *spec = malloc(specSize);
       uint8_t *initBuffer = malloc(initBufSize);
       axoiResizeAntialiasingLinearInit(srcSize, dstSize, spec, initBuffer);

   The 1 stands for antialiasing: with 0 there, the Init writes beyond the specification's memory. */
Status axoiResizeAntialiasingLinearInit(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* Makes the kind of specification that axoiResizeAntialiasing_64f_C1R takes. Its size comes from
   axoiResizeGetSize_64f, with 1 for antialiasing. */
Status axoiResizeAntialiasingLinearInit_64f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* The Init without the L asks for no type, this one does: name the element type of the images that
   axoiResizeAntialiasing functions ending in L will get. */
Status axoiResizeAntialiasingLinearInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* Where the image doesn't shrink the kernel has no reason to grow, and the cubic keeps its usual
   four pixels along an axis. B and C mean what they mean in axoiResizeCubicInit. */
Status axoiResizeAntialiasingCubicInit(ImageSize srcSize, ImageSize dstSize, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* B and C are doubles here and floats in the other two antialiasing cubic Inits. Values pass from
   one to the other by the usual conversions, but a pointer to such a function doesn't fit where
   one to another is expected. */
Status axoiResizeAntialiasingCubicInit_64f(ImageSize srcSize, ImageSize dstSize, double valueB, double valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeAntialiasingCubicInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, float valueB, float valueC, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* The reach grows with the reduction: three lobes span 6 pixels at full size and about 24 when an
   image shrinks to a quarter, which makes some 24 x 24 = 576 source pixels behind one result. The
   number of lobes is an int32_t here and a uint32_t in the plain Lanczos Inits. */
Status axoiResizeAntialiasingLanczosInit(ImageSize srcSize, ImageSize dstSize, int32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeAntialiasingLanczosInit_64f(ImageSize srcSize, ImageSize dstSize, int32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
Status axoiResizeAntialiasingLanczosInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, int32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* One function serves linear, cubic and Lanczos kernels, as the kind was settled by the Init. The
   parameters are those of axoiResizeLinear_8u_C1R, so mind the specification: one that was made
   without antialiasing has the same type and would be accepted by the compiler. */
Status axoiResizeAntialiasing_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* A specification that served an 8u image of the same sizes serves this one too. The buffer is
   another matter: ask for its size with the function of the image's own type, here
   axoiResizeGetBufferSize_16u. */
Status axoiResizeAntialiasing_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Rounding towards zero near the edges works from both sides when values have signs: 2.7 becomes 2
   and -2.7 becomes -2. The outermost pixels can thus differ by one from what rounding to the
   nearest would give. */
Status axoiResizeAntialiasing_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const int16_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeAntialiasing_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const float *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Antialiased resizing of doubles takes images of one channel. Interleaved channels have to be
   separated into planes and resized one by one, for which a single specification is enough, as the
   sizes are the same. */
Status axoiResizeAntialiasing_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const double *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* Reduces by area means: a pixel is the mean of the source area that it covers. The destination is no larger than the
   source on either axis. */
Status axoiResizeSuperInit_16s(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
/* Where the ratio isn't whole, source pixels count in part. From 6 columns to 4, each destination
   pixel covers 1.5 source pixels, and the first is (p0 + 0.5 * p1) / 1.5: 30 and 60 give 40. */
Status axoiResizeSuperInit_16u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
/* The rule about sizes holds for each axis by itself. From 1000 x 500 to 500 x 600 the width
   shrinks but the height grows, so this isn't the function for it, although the result has fewer
   pixels. */
Status axoiResizeSuperInit_32f(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeSuperInit_8u(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeSuperInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, ResizeSpec *pSpec);
/* Has no border parameters, since the covered areas lie within the source: from 6 columns to 4,
   the last pixel covers the stretch from 4.5 to 6 and ends right at the edge. */
Status axoiResizeSuper_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* With a whole ratio the area mean is a plain one. From 8 x 8 to 4 x 4 each pixel stands for 2 x 2
   of the source with equal weights: 100, 101, 101 and 104 have the mean 101.5, which then has to
   become a whole number. */
Status axoiResizeSuper_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* Apart from rounding, area means keep the mean of the whole image, as each bit of the source's
   area counts once and equally. Sampling kernels of fixed width don't promise this when an image
   shrinks. */
Status axoiResizeSuper_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* From 6 columns to 4, source column 1 goes half to destination pixel 0 and half to pixel 1. If a
   tile ends between these two, both tiles need that column, so the source regions of neighbouring
   tiles share it. */
Status axoiResizeSuper_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeSuper_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* The same with the destination image moved by parts of a pixel. Pixels that it covers by half or more are written;
   with smoothEdge those covered in part are blended with what was there. The border is BorderTransparent. */
Status axoiResizeSuperShiftInit_16s(ImageSize srcSize, ImageSize dstSize, double shiftX, double shiftY, BorderMode border, const int16_t *pBorderValue, int32_t smoothEdge, int32_t numChannels, ResizeSpec *pSpec);
/* A shift by 0.25 leaves the pixels at one end of a row covered by 0.75, which are written, and
   makes the image reach 0.25 into the pixels past the other end, which aren't. With smoothEdge
   both are blended by how far they are covered, so movement in small steps looks even. */
Status axoiResizeSuperShiftInit_16u(ImageSize srcSize, ImageSize dstSize, double shiftX, double shiftY, BorderMode border, const uint16_t *pBorderValue, int32_t smoothEdge, int32_t numChannels, ResizeSpec *pSpec);
/* The number of channels is given to this Init, unlike the others for resizing, so the
   specification is for images of that many channels. The shifts are doubles whatever the elements
   are. */
Status axoiResizeSuperShiftInit_32f(ImageSize srcSize, ImageSize dstSize, double shiftX, double shiftY, BorderMode border, const float *pBorderValue, int32_t smoothEdge, int32_t numChannels, ResizeSpec *pSpec);
/* The border and its value are given here and not with each call. As BorderTransparent leaves
   uncovered pixels alone, and smoothEdge blends with what is there, the destination has to hold
   its background before the resizing and not after it. */
Status axoiResizeSuperShiftInit_8u(ImageSize srcSize, ImageSize dstSize, double shiftX, double shiftY, BorderMode border, const uint8_t *pBorderValue, int32_t smoothEdge, int32_t numChannels, ResizeSpec *pSpec);

/* 8-bit images whose chrominance has half as many samples. 4:2:0 images are two planes, of luminance and of pairs of
   chrominance values, one for 2 x 2 pixels; they are resized by a sine of 2 or 3 lobes, or by area means. 4:2:2 images
   have the luminance of each pixel beside one of the two chrominance values that it shares with its neighbour. Tiles
   begin with even pixels. Odd sizes are cut to even ones, for which WarningTileClipped is returned. Specifications and
   buffers are as above. 4:2:0 images of three planes are resized plane by plane, as C1 images. */
Status axoiResizeYUV420GetBorderSize(const ResizeSpec *pSpec, BorderSize *pBorderSize);
/* No number of channels is asked for, because the format fixes it: a byte of luminance for each
   pixel and two of chrominance for each four. A frame of 640 x 480 has 307200 bytes in the first
   plane and 153600 in the second. */
Status axoiResizeYUV420GetBufferSize(const ResizeSpec *pSpec, ImageSize dstSize, int32_t *pBufSize);
/* The two ways of resizing such images are Lanczos and area means, so the interpolation is the
   kind that fits the Init to follow. The second size is for the Lanczos Init; the one for area
   means takes no init buffer. */
Status axoiResizeYUV420GetSize(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitSize);
Status axoiResizeYUV420GetSrcOffset(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
/* A row of chrominance belongs to two of luminance, so when a region is loaded, 100 rows of the
   first plane go with 50 of the second. */
Status axoiResizeYUV420GetSrcRoi(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
Status axoiResizeYUV420LanczosInit(ImageSize srcSize, ImageSize dstSize, uint32_t numLobes, ResizeSpec *pSpec, uint8_t *pInitBuf);
/* The planes have steps of their own and needn't lie next to each other in memory. For a tile at
   column 100 and row 60, pDstY is at row 60, byte 100, and pDstCbCr at row 30, byte 100: half as
   many rows down, but equally far along, since 50 pairs take 100 bytes. One offset, one size and
   one buffer serve both planes. */
Status axoiResizeYUV420Lanczos_8u_P2R(const uint8_t *pSrcY, int32_t srcYStep, const uint8_t *pSrcCbCr, int32_t srcCbCrStep, uint8_t *pDstY, int32_t dstYStep, uint8_t *pDstCbCr, int32_t dstCbCrStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
/* As with other area means, the destination may not be larger than the source on either axis. No
   init buffer is needed. */
Status axoiResizeYUV420SuperInit(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeYUV420Super_8u_P2R(const uint8_t *pSrcY, int32_t srcYStep, const uint8_t *pSrcCbCr, int32_t srcCbCrStep, uint8_t *pDstY, int32_t dstYStep, uint8_t *pDstCbCr, int32_t dstCbCrStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeYUV422GetBorderSize(const ResizeSpec *pSpec, BorderSize *pBorderSize);
Status axoiResizeYUV422GetBufSize(const ResizeSpec *pSpec, ImageSize dstSize, int32_t *pBufSize);
/* Images of this format are resized with linear interpolation or by nearest pixels, so the
   interpolation is one of these two. Their Inits take no init buffer, which leaves pSpecSize as
   the number to allocate by. */
Status axoiResizeYUV422GetSize(ImageSize srcSize, ImageSize dstSize, InterpolationKind interpolation, uint32_t antialiasing, int32_t *pSpecSize, int32_t *pInitSize);
Status axoiResizeYUV422GetSrcOffset(const ResizeSpec *pSpec, ImagePoint dstOffset, ImagePoint *pSrcOffset);
Status axoiResizeYUV422GetSrcRoi(const ResizeSpec *pSpec, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImagePoint *pSrcRoiOffset, ImageSize *pSrcRoiSize);
/* In a row of this format the neighbouring chrominance byte is of the other kind. Samples of one
   kind stand two pixels, or four bytes, apart, so the image can't be resized as an ordinary one of
   two channels: that would mix the two kinds into each other. */
Status axoiResizeYUV422LinearInit(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
/* A pixel takes two bytes, so a row of 640 pixels takes 1280. Tiles have to begin with even pixels
   because odd ones carry the other chrominance value: a tile that began at pixel 101 would read
   each pair the wrong way round, and its colours would change places. */
Status axoiResizeYUV422Linear_8u_C2R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, BorderMode border, const uint8_t *pBorderValue, const ResizeSpec *pSpec, uint8_t *pBuffer);
Status axoiResizeYUV422NearestInit(ImageSize srcSize, ImageSize dstSize, ResizeSpec *pSpec);
Status axoiResizeYUV422Nearest_8u_C2R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstOffset, ImageSize dstSize, const ResizeSpec *pSpec, uint8_t *pBuffer);

/* Resizes a part of a 4:2:2 image in one call. Around it the image goes on. The interpolation is a SampleInterpolation;
   for odd sizes and places WarningOddSize is returned. */
Status axoiResizeYCbCr422GetBufSize(ImageRect srcRoi, ImageSize dstSize, SampleInterpolation interpolation, int32_t *pSize);
/* Works without a specification, so region, size and interpolation are given each time. Ask
   axoiResizeYCbCr422GetBufSize with the same three values before the call: the function gets the
   buffer without its length and can't check it. srcSize is the whole image's and srcRoi the part
   that is resized. */
Status axoiResizeYCbCr422_8u_C2R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageSize dstSize, SampleInterpolation interpolation, uint8_t *pBuffer);

/* Resizes with a fixed filter, three lobes of a sine that fade out by a cosine or by a longer sine. */
typedef int32_t ResizeFilterKind;
/* The constants belong to an enum without a name, while parameters have the type int32_t. This
   fixes the size of an argument at four bytes for each compiler, but also means that any other
   integer is accepted without a warning. */
enum {
    /* The sine fades out by a cosine that reaches zero three pixels away. At a distance of 1.5
       pixels the sine gives about -0.212 and the cosine 0.5, together -0.106. */
    ResizeFilterHann = 0,
    /* The sine fades out by one three times as long. At 1.5 pixels that is -0.212 * 0.637, about
       -0.135, so the negative lobe goes deeper than with ResizeFilterHann: crisper edges, stronger
       halos. */
    ResizeFilterLanczos = 1
};
/* A type apart from ResizeSpec, so that the compiler objects when one is given for the other. Its
   size is unknown to callers and comes from axoiResizeFilterGetSize_8u_C1R. */
typedef struct ResizeFilterSpec ResizeFilterSpec;
/* One size comes back where axoiResizeGetSize gives two: the functions of this group take neither
   an init buffer nor a work buffer. */
Status axoiResizeFilterGetSize_8u_C1R(ImageSize srcSize, ImageSize dstSize, ResizeFilterKind kind, int32_t *pSize);
/* The specification is the first parameter here, whereas the axoiResize Inits have it after the
   sizes. Sizes and kind are to be the ones that its memory was asked for with. */
Status axoiResizeFilterInit_8u_C1R(ResizeFilterSpec *pSpec, ImageSize srcSize, ImageSize dstSize, ResizeFilterKind kind);
/* Takes no offset and no buffer: the image is resized whole. The sizes are given again with the
   call, and they have to agree with those of the Init, for which the specification was made. */
Status axoiResizeFilter_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcSize, uint8_t *pDst, int32_t dstStep, ImageSize dstSize, const ResizeFilterSpec *pSpec);

/* ---- Where warps take images ---- */

/* Coefficients map positions, each row giving a coordinate: c[0] * x + c[1] * y + c[2] of an affine map, and c[0] * x *
   y + c[1] * x + c[2] * y + c[3] of a bilinear one; a perspective map divides its first two by the third. A quadrangle
   begins with the corner of the region's first pixel, and the end of its first row follows. Corners are the middles of
   pixels: the far one of a whole image is (width - 1, height - 1). */

/* Which way a function's coefficients map. */
typedef int32_t CoeffDirection;
/* The same numbers mean opposite movements. With the rows {1, 0, 10} and {0, 1, 0}, CoeffsSrcToDst
   moves an image 10 pixels to the right, while with CoeffsDstToSrc destination pixel x shows
   source pixel x + 10, and the image moves to the left. */
enum {
    /* A warp needs a source position for each destination pixel, which here is the inverse of what
       the coefficients say. If they double an image, pixel 11 comes from place 5.5. The map
       therefore has to have an inverse: for an affine one, c[0][0] * c[1][1] - c[0][1] * c[1][0]
       mustn't be 0. */
    CoeffsSrcToDst = 0,
    /* The coefficients give the source position directly, with nothing to invert. To double an
       image they hold 0.5: pixel 11 comes from place 5.5. */
    CoeffsDstToSrc = 1
};

/* The coefficients that take a region to a quadrangle. An affine map takes three of its corners there, and warns if the
   fourth lies elsewhere. */
Status axoiGetAffineTransform(ImageRect srcRoi, const double quad[4][2], double coeffs[2][3]);
/* An affine map turns a rectangle into a parallelogram, so three corners settle the fourth: it is
   the first plus the third minus the second. From (0, 0), (10, 0) and (12, 8) follows (2, 8), and
   a quadrangle with another fourth corner can't be met. */
Status axoiGetAffineTransform_L(ImageRect srcRoi, const double quad[4][2], double coeffs[2][3]);
/* Four corners with two coordinates each fix the eight coefficients exactly. Mind their order: the
   x * y term comes first and the constant last, at index 3, so an affine row can't simply be
   copied in. Sides of the region stay straight, because x or y is constant along them, but slanted
   lines bend. */
Status axoiGetBilinearTransform(ImageRect srcRoi, const double quad[4][2], double coeffs[2][4]);
/* Multiplying all nine coefficients by one number leaves the map as it is, because the third row
   divides the others. With the rows {2, 0, 0}, {0, 2, 0} and {0.01, 0, 1}, pixel (100, 0) goes to
   200 / 2 = 100, but (50, 0) to 100 / 1.5 = 66.7: lines stay straight, distances along them don't
   stay even. */
Status axoiGetPerspectiveTransform(ImageRect srcRoi, const double quad[4][2], double coeffs[3][3]);

/* Where the corners of a region go, and the smallest rectangle around them: its first and its last corner. */
Status axoiGetAffineBound(ImageRect srcRoi, double bound[2][2], const double coeffs[2][3]);
/* Of the two corners, bound[0] has the smaller coordinates and bound[1] the larger. A region of
   101 x 51 pixels at (0, 0), turned by 90 degrees to the left, lies between (0, -100) and (50, 0).
   Its result thus needs 51 x 101 pixels, the difference plus one, and a shift of 100 rows down to
   come into view. */
Status axoiGetAffineBound_L(ImageRect srcRoi, double bound[2][2], const double coeffs[2][3]);
/* The corners come in the order that quadrangles have throughout, so the result can be handed on
   as the quad of axoiGetAffineTransform or as a quadrangle of a warp. The output parameter stands
   before the coefficients. */
Status axoiGetAffineQuad(ImageRect srcRoi, double quad[4][2], const double coeffs[2][3]);
Status axoiGetAffineQuad_L(ImageRect srcRoi, double quad[4][2], const double coeffs[2][3]);
/* Along a row or a column of the region a bilinear map is a linear one, so the largest and
   smallest coordinates occur at corners. That is why four corners are enough for the rectangle,
   although lines inside may bend. */
Status axoiGetBilinearBound(ImageRect srcRoi, double bound[2][2], const double coeffs[2][4]);
Status axoiGetBilinearQuad(ImageRect srcRoi, double quad[4][2], const double coeffs[2][4]);
/* The corners enclose the whole result as long as the divisor, the third row, keeps one sign over
   the region. Where it passes through zero, positions run off to infinity, and a rectangle around
   four corners says little about the rest. */
Status axoiGetPerspectiveBound(ImageRect srcRoi, double bound[2][2], const double coeffs[3][3]);
/* Each corner is divided by its own third coordinate, so opposite sides of the result needn't be
   parallel or of one length, as they are with affine maps. */
Status axoiGetPerspectiveQuad(ImageRect srcRoi, double quad[4][2], const double coeffs[3][3]);

/* The source region that a tile of the destination needs. */
Status axoiGetAffineSrcRoi(ImageSize srcSize, const double coeffs[2][3], CoeffDirection direction, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImageRect *pSrcRoi);
/* Useful when a source is loaded piece by piece, for a turned tile needs a region that isn't
   easily seen from the tile. The direction has to be the one that the coefficients are used with
   in the warp; the interpolation isn't asked for. */
Status axoiGetAffineSrcRoi_L(ImageSize srcSize, const double coeffs[2][3], CoeffDirection direction, ImagePoint dstRoiOffset, ImageSize dstRoiSize, ImageRect *pSrcRoi);

/* A turn to the left by an angle in degrees, about pixel (0, 0), and then a shift; and the shift that makes it one
   about a centre. */
Status axoiGetRotateShift(double xCenter, double yCenter, double angle, double *xShift, double *yShift);
/* Worked for the centre (50, 20) and 90 degrees: the turn about (0, 0) takes the centre to (20,
   -50), so the shift that brings it back is (30, 70). Both results go into axoiGetRotateTransform
   together with the same angle. */
Status axoiGetRotateShift_L(double xCenter, double yCenter, double angle, double *xShift, double *yShift);
/* A turn to the left gives the rows {cos, sin, xShift} and {-sin, cos, yShift}, since y counts
   downwards. For 90 degrees with the shift (30, 70) they are {0, 1, 30} and {-1, 0, 70}, and (50,
   20) stays where it is. Use them as CoeffsSrcToDst; read the other way, they turn the image to
   the right. */
Status axoiGetRotateTransform(double angle, double xShift, double yShift, double coeffs[2][3]);
/* The coefficients have the same type and layout as those of its twin. The angle is in degrees, so
   a value in radians has to be multiplied by 180 / pi before it is given. */
Status axoiGetRotateTransform_L(double angle, double xShift, double yShift, double coeffs[2][3]);

/* ---- Warps ---- */

/* An image is warped whole or in tiles, by a specification that serves any number of calls. This straightens a page,
   whose corners lie at pSrcQuad in a photograph:

       double pSrcQuad[4][2] = {{92, 41}, {505, 60}, {580, 410}, {31, 380}};
       double right = dstSize.width - 1, bottom = dstSize.height - 1;
       double pDstQuad[4][2] = {{0, 0}, {right, 0}, {right, bottom}, {0, bottom}};
       int32_t specSize, initSize, bufSize;
       axoiWarpQuadGetSize(srcSize, pSrcQuad, dstSize, pDstQuad, QuadTransformPerspective, ElementType8u,
                           InterpolationLinear, BorderTransparent, &specSize, &initSize);
       WarpSpec *spec = malloc(specSize);
       axoiWarpQuadLinearInit(srcSize, pSrcQuad, dstSize, pDstQuad, QuadTransformPerspective, ElementType8u, 3,
                              BorderTransparent, NULL, 0, spec);
       axoiWarpGetBufferSize(spec, dstSize, &bufSize);
       uint8_t *buffer = malloc(bufSize);
       ImagePoint offset = {0, 0};
       axoiWarpPerspectiveLinear_8u_C3R(src, srcStep, dst, dstStep, offset, dstSize, spec, buffer);

   axoiWarpAffine functions take affine specifications, axoiWarpPerspective functions both. For a tile, dstRoiOffset is
   its place in the warped image and pDst its first pixel, while pSrc stays. A specification made by a function whose
   name ends in L is for functions with such names.

   What the source doesn't reach stays as it is with BorderTransparent, becomes pBorderValue, a number for each channel,
   with BorderConstant, and the nearest pixel of the source's edge with BorderReplicate. Pixels at the edge are mixed
   with pBorderValue, alphas too: an opaque image among zeros comes out multiplied by its alpha, for AlphaOpOverPremul.
   With smoothEdge 1, which is for BorderTransparent, slanted edges fade into what pDst holds. B and C choose the cubic,
   as for resizing. */
typedef struct WarpSpec WarpSpec;

/* The map between two quadrangles: the affine one of their first three corners, or the perspective one of all four. */
typedef int32_t QuadTransformKind;
/* Chooses how the two quadrangles of a WarpQuad function are tied together. The same value goes to
   axoiWarpQuadGetSize and to the Init. */
enum {
    /* The fourth corner follows from the other three. For the photographed page above it would
       come from (92 + 580 - 505, 41 + 410 - 60) = (167, 391), far from its real place at (31,
       380), so that page can't be straightened with an affine map. */
    QuadTransformAffine = 0,
    /* Meets all four corners, whether or not they form a parallelogram, and so suits flat things
       that were photographed at an angle. */
    QuadTransformPerspective = 1
};

/* The bytes of a specification, and those of the buffer that some Inits need besides. */
Status axoiWarpAffineGetSize(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], InterpolationKind interpolation, CoeffDirection direction, BorderMode border, int32_t *pSpecSize, int32_t *pInitSize);
/* Has one parameter more than its twin, an int32_t named unused before the two pointers. A call
   can't be changed from one to the other by its name alone. */
Status axoiWarpAffineGetSize_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], InterpolationKind interpolation, CoeffDirection direction, BorderMode border, int32_t unused, int32_t *pSpecSize, int32_t *pInitSize);
/* The source region counts for the size, so pass the same one here and to the Init, be it a real
   part of the image or what axoiWarpGetRectInfinite returns. */
Status axoiWarpPerspectiveGetSize(ImageSize srcSize, ImageRect srcRoi, ImageSize dstSize, ElementType dataType, const double coeffs[3][3], InterpolationKind interpolation, CoeffDirection direction, BorderMode border, int32_t *pSpecSize, int32_t *pInitSize);
/* Takes the quadrangles themselves, from which the map is worked out, so no coefficients have to
   be found beforehand. Neither the number of channels nor smoothEdge is asked for; both are given
   to the Init. */
Status axoiWarpQuadGetSize(ImageSize srcSize, const double pSrcQuad[4][2], ImageSize dstSize, const double pDstQuad[4][2], QuadTransformKind transform, ElementType dataType, InterpolationKind interpolation, BorderMode border, int32_t *pSpecSize, int32_t *pInitSize);

/* Affine maps. */
Status axoiWarpAffineCubicInit(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], CoeffDirection direction, int32_t numChannels, double valueB, double valueC, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec, uint8_t *pInitBuf);
/* The one affine Init ending in L that takes an init buffer; its size is the second number of
   axoiWarpAffineGetSize_L. B and C are doubles. */
Status axoiWarpAffineCubicInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], CoeffDirection direction, int32_t numChannels, double valueB, double valueC, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec, uint8_t *pInitBuf);
/* pBorderValue points to doubles whatever the image's elements are, unlike in resizing, where it
   has their type. It holds numChannels of them, so an image with three channels needs three. With
   BorderTransparent it may be null, as the page example shows. */
Status axoiWarpAffineLinearInit(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], CoeffDirection direction, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);
Status axoiWarpAffineLinearInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], CoeffDirection direction, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);
/* Element type, channels, border and smooth edge are all fixed here, so a warp call names none of
   them. Its pointer types and the C1, C3 or C4 in its name have to match what was said here; a
   mismatch isn't seen by the compiler, as dataType and numChannels are mere values. */
Status axoiWarpAffineNearestInit(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], CoeffDirection direction, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);
Status axoiWarpAffineNearestInit_L(ImageSize srcSize, ImageSize dstSize, ElementType dataType, const double coeffs[2][3], CoeffDirection direction, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);

/* Perspective maps of a source region: all of the source for the region that GetRectInfinite returns. Calls take the
   region's first pixel as pSrc. */
Status axoiWarpPerspectiveCubicInit(ImageSize srcSize, ImageRect srcRoi, ImageSize dstSize, ElementType dataType, const double coeffs[3][3], CoeffDirection direction, int32_t numChannels, double valueB, double valueC, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec, uint8_t *pInitBuf);
/* Coefficients that are computed for the whole image and a srcRoi that is a part of it go together
   with a pSrc at that part's first pixel. Changing the region therefore means a new specification
   and another pointer in the calls. */
Status axoiWarpPerspectiveLinearInit(ImageSize srcSize, ImageRect srcRoi, ImageSize dstSize, ElementType dataType, const double coeffs[3][3], CoeffDirection direction, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);
Status axoiWarpPerspectiveNearestInit(ImageSize srcSize, ImageRect srcRoi, ImageSize dstSize, ElementType dataType, const double coeffs[3][3], CoeffDirection direction, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);
/* Its value stands for "the whole source" and isn't a region to compute with. Hand it on unchanged
   as srcRoi, to axoiWarpPerspectiveGetSize as well as to the Init; then pSrc is the image's own
   first pixel. */
ImageRect axoiWarpGetRectInfinite(void);

/* Maps that take one quadrangle to another; only what lies within the first is warped. The border is BorderTransparent,
   or BorderConstant | BorderAllInMemory to fill the rest. */
Status axoiWarpQuadCubicInit(ImageSize srcSize, const double pSrcQuad[4][2], ImageSize dstSize, const double pDstQuad[4][2], QuadTransformKind transform, ElementType dataType, int32_t numChannels, double valueB, double valueC, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec, uint8_t *pInitBuf);
/* Corners are paired by their index: pSrcQuad[0] goes to pDstQuad[0], and so on. Both have to
   begin with the same corner and go the same way round; if one goes the other way, the image comes
   out mirrored. */
Status axoiWarpQuadLinearInit(ImageSize srcSize, const double pSrcQuad[4][2], ImageSize dstSize, const double pDstQuad[4][2], QuadTransformKind transform, ElementType dataType, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);
/* What lies outside the source's quadrangle is left out, even though the source has pixels there.
   With BorderTransparent the destination keeps its own around the warped quadrangle, which is how
   one picture is set into another. */
Status axoiWarpQuadNearestInit(ImageSize srcSize, const double pSrcQuad[4][2], ImageSize dstSize, const double pDstQuad[4][2], QuadTransformKind transform, ElementType dataType, int32_t numChannels, BorderMode border, const double *pBorderValue, int32_t smoothEdge, WarpSpec *pSpec);

/* The bytes of buffer that a call needs for a tile of this size. */
Status axoiWarpGetBufferSize(const WarpSpec *pSpec, ImageSize dstSize, int32_t *pBufSize);
/* Asks for neither channels nor element type, unlike axoiResizeGetBufferSize, because a warp's
   Init was told both. It needs a finished specification, so it comes after the Init. */
Status axoiWarpGetBufferSize_L(const WarpSpec *pSpec, ImageSize dstSize, int32_t *pBufSize);

/* Each pixel is the source's nearest one. */
Status axoiWarpAffineNearest_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* The specification has to be one whose Init was told 3 channels. Unlike a resize specification,
   it can't be shared with C1 or C4 images. */
Status axoiWarpAffineNearest_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* For a tile, pSrc stays at the source's first pixel, whereas in resizing it is moved. A turned
   tile may take its pixels from anywhere in the source, so no single pixel of it would do as a
   beginning; dstRoiOffset is what tells the tiles apart. */
Status axoiWarpAffineNearest_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* A place at (4.4, 7.6) in the source takes pixel (4, 8). Values are copied as they are, so a
   slanted edge comes out in steps, but no value appears that the source doesn't have. */
Status axoiWarpAffineNearest_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* Affine warps exist for doubles in the nearest, linear and cubic kinds; the axoiWarpPerspective
   functions go up to 32f. */
Status axoiWarpAffineNearest_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_64f_C1R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_64f_C3R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_64f_C3R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_64f_C4R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_64f_C4R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* With BorderTransparent, pixels that the source doesn't reach aren't written, so a freshly
   allocated destination still holds arbitrary bytes there. Fill it first, or use BorderConstant. */
Status axoiWarpAffineNearest_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineNearest_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);

/* Each pixel is a mean of the four around its place in the source, weighted by their distances. */
Status axoiWarpAffineLinear_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* At the place (4.4, 7) the row below has no weight, and the result is 0.6 of pixel 4 and 0.4 of
   pixel 5 of row 7: 100 and 200 give 140. */
Status axoiWarpAffineLinear_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* A map that moves an image by whole pixels puts each place right on a pixel, and the mean is that
   pixel itself. Each warp with fractional places blurs a little, so combine several movements into
   one set of coefficients instead of warping again and again. */
Status axoiWarpAffineLinear_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_64f_C1R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_64f_C3R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_64f_C3R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_64f_C4R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_64f_C4R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* Four pixels are read however much the map shrinks the image. At a quarter of the size a
   destination pixel stands for 4 x 4 = 16 source pixels, of which 12 don't count, so fine detail
   may flicker or form patterns. Reduce such an image first with axoiResizeSuper or
   axoiResizeAntialiasing. */
Status axoiWarpAffineLinear_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* With BorderConstant and zeros, an opaque edge pixel (200, 100, 50, 255) that is half mixed with
   the border becomes (100, 50, 25, 127.5). Colour and alpha sink together, which is what
   multiplied colours look like; composing them as unmultiplied ones would darken the rim. */
Status axoiWarpAffineLinear_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineLinear_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);

/* Each pixel is made of the sixteen source pixels around its place, by the cubic that the specification's B and C
   choose. */
Status axoiWarpAffineCubic_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* B and C aren't seen in the call; to change them, make the specification anew. The cautions about
   cubic resizing hold here as well: negative weights can carry a result beyond its neighbours. */
Status axoiWarpAffineCubic_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* For the place (4.4, 7.6) the sixteen pixels are those of columns 3 to 6 and rows 6 to 9. A place
   within the source but close to its edge therefore already takes some of them from beyond it. */
Status axoiWarpAffineCubic_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_64f_C1R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_64f_C1R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_64f_C3R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_64f_C3R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_64f_C4R(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_64f_C4R_L(const double *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpAffineCubic_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);

/* The same three for perspective maps, and for affine ones, whose calls they pass on. pSrc is the first pixel of the
   specification's source region. */
Status axoiWarpPerspectiveCubic_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* Since it takes affine specifications too, code that gets its map from elsewhere can call the
   perspective functions throughout and needn't know which kind it holds. The interpolation still
   has to match: a cubic function takes what a cubic Init made. */
Status axoiWarpPerspectiveCubic_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveCubic_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* Type and channels of the specification have to be 16s and 1, whichever Init made it:
   axoiWarpPerspectiveLinearInit, axoiWarpQuadLinearInit or, for an affine map,
   axoiWarpAffineLinearInit. */
Status axoiWarpPerspectiveLinear_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* A perspective map doesn't step evenly through the source: the distance between the places of
   neighbouring pixels changes along a row. In one image it may enlarge at one end and shrink at
   the other, so softness and lost detail can occur side by side. */
Status axoiWarpPerspectiveLinear_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveLinear_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
/* These functions have no twins ending in L. An affine specification that is to be passed to them
   has to come from an Init without the L. */
Status axoiWarpPerspectiveNearest_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);
Status axoiWarpPerspectiveNearest_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImagePoint dstRoiOffset, ImageSize dstRoiSize, const WarpSpec *pSpec, uint8_t *pBuffer);

/* ---- Remapping ---- */

/* Each pixel comes from the source position that the maps hold for it, which is (0, 0) in the source's first pixel,
   where pSrc points. Pixels whose positions lie outside srcRoi, or are no numbers, stay as they are. Taps may lie
   anywhere in the image. The interpolation is a SampleInterpolation: InterpolationCubic is another cubic here. */
Status axoiRemap_16s_AC4R(const int16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Destination pixel (x, y) gets what the source has at the column in pxMap and the row in pyMap,
   both read at (x, y). To mirror an image 640 pixels wide, the x map holds 639 - x and the y map
   holds y, so pixel 10 shows source pixel 629. */
Status axoiRemap_16s_C1R(const int16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Source and destination mustn't be the same memory: a pixel that is written early may be the
   source of one that is computed later, and the map can ask for them in any order. */
Status axoiRemap_16s_C3R(const int16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_16s_C4R(const int16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_16u_AC4R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* srcRoi decides which positions count, not which pixels are read: a position just inside it may
   be interpolated with neighbours outside. It is srcSize that bounds those, so it has to be the
   size of the image in memory. */
Status axoiRemap_16u_C1R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* As positions that are no numbers leave their pixels alone, a map can hold NaN on purpose, to
   mark pixels that aren't to be touched, for example outside a round lens picture. */
Status axoiRemap_16u_C3R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_16u_C4R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_32f_AC4R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, float *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* The maps are floats, whose spacing is 1/2048 between 4096 and 8192. For images of such a width
   places are still finer than the eye can tell, but a map should be computed in doubles and
   rounded once at the end. */
Status axoiRemap_32f_C1R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, float *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Maps have steps of their own, apart from those of the images. For a tile, move pDst, pxMap and
   pyMap to its first pixel together and leave pSrc where it is, as the positions in the maps count
   from there. */
Status axoiRemap_32f_C3R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, float *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_32f_C4R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, float *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_64f_AC4R(const double *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double *pxMap, int32_t xMapStep, const double *pyMap, int32_t yMapStep, double *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Images of doubles take maps of doubles, the others maps of floats. A map can't be shared between
   them without converting it. */
Status axoiRemap_64f_C1R(const double *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double *pxMap, int32_t xMapStep, const double *pyMap, int32_t yMapStep, double *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_64f_C3R(const double *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double *pxMap, int32_t xMapStep, const double *pyMap, int32_t yMapStep, double *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Each map has an element for every pixel of dstRoiSize: for 640 x 480 pixels, two maps of doubles
   take 2 x 2457600 bytes, more than many images themselves. */
Status axoiRemap_64f_C4R(const double *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double *pxMap, int32_t xMapStep, const double *pyMap, int32_t yMapStep, double *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_8u_AC4R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Pixels without a valid position keep what the destination held, so fill it before the call. In a
   sequence of frames with a fixed map the same pixels stay untouched each time, and filling once
   is enough if the destination is reused. */
Status axoiRemap_8u_C1R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
/* Needs neither a specification nor a buffer: the work that an Init does for a warp is here the
   caller's, in computing the maps. They aren't changed by the call, so one pair can serve any
   number of images and several threads. */
Status axoiRemap_8u_C3R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);
Status axoiRemap_8u_C4R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const float *pxMap, int32_t xMapStep, const float *pyMap, int32_t yMapStep, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, SampleInterpolation interpolation);

/* ---- Bilinear warps ---- */

/* pSrc and pDst are the first pixels of their images, and positions count from there. Only pixels of dstRoi are
   written, and only those that srcRoi reaches. An image may be remapped with SampleNearest, SampleLinear or
   SampleCubic, and where the coefficients have no x * y terms and map forwards, with SampleCatmullRom. */
typedef int32_t WarpDirection; /* of bilinear warps; the others take a CoeffDirection */
/* The numbers agree with those of CoeffDirection, 0 for coefficients from source to destination
   and 1 for the reverse, and both types are int32_t. A mix-up of the two names therefore compiles. */
enum {
    /* To find the source position of a destination pixel, the bilinear map has to be solved for x
       and y, which leads to a quadratic equation where there are x * y terms. It may have two
       solutions or none, unlike an affine map's single one. */
    WarpForward = 0, /* coefficients map source to destination: axoiWarpBilinear */
    /* The source position is computed by putting the destination pixel into the coefficients. With
       a row {0.01, 1, 0, 0}, pixel (10, 20) comes from column 0.01 * 200 + 10 = 12. */
    WarpBackward = 1 /* and the other way round: axoiWarpBilinearBack */
};

Status axoiWarpBilinear_16u_C1R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
/* dstRoi marks the tile while pDst stays at the destination's first pixel. This differs from the
   affine and perspective warps, where pDst itself is moved to the tile and the offset is given
   besides. */
Status axoiWarpBilinear_16u_C3R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinear_16u_C4R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
/* There is no specification: coefficients, regions and interpolation are given with each call, and
   the buffer is the one thing to prepare, by axoiWarpBilinearGetBufferSize with WarpForward. */
Status axoiWarpBilinear_32f_C1R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, float *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinear_32f_C3R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, float *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinear_32f_C4R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, float *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
/* SampleCatmullRom asks for coeffs[0][0] and coeffs[1][0] to be 0, which makes the map an affine
   one. The interpolation's names begin with Sample here; those beginning with Interpolation belong
   to the functions that take specifications. */
Status axoiWarpBilinear_8u_C1R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinear_8u_C3R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinear_8u_C4R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
/* Coefficients run from destination to source, so those of axoiGetBilinearTransform fit if its
   region was one of the destination and its quadrangle one of the source. SampleCatmullRom isn't
   for these functions, whatever the coefficients are. */
Status axoiWarpBilinearBack_16u_C1R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_16u_C3R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_16u_C4R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_32f_C1R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, float *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_32f_C3R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, float *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_32f_C4R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, float *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
/* Same parameters as axoiWarpBilinear_8u_C1R, so the direction lies in the name alone. A buffer
   for it is asked for with WarpBackward; one sized for the other direction isn't meant for this
   call. */
Status axoiWarpBilinearBack_8u_C1R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_8u_C3R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearBack_8u_C4R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double coeffs[2][4], SampleInterpolation interpolation, uint8_t *pBuffer);
/* Give it the regions, coefficients and interpolation of the call to come. It isn't told the
   element type or the channels, so the number it returns is the same for all nine functions of one
   direction. */
Status axoiWarpBilinearGetBufferSize(ImageSize srcSize, ImageRect srcRoi, ImageRect dstRoi, WarpDirection direction, const double coeffs[2][4], SampleInterpolation interpolation, int32_t *pBufSize);

/* What lies in a quadrangle of the source goes to one of the destination. */
Status axoiWarpBilinearQuad_16u_C1R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
/* Corners are paired by index as in the other quadrangle functions, and both lists follow the
   order described for coefficients. No coefficients and no direction are given: the two
   quadrangles take their place. */
Status axoiWarpBilinearQuad_16u_C3R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearQuad_16u_C4R(const uint16_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], uint16_t *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearQuad_32f_C1R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], float *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearQuad_32f_C3R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], float *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearQuad_32f_C4R(const float *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], float *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
/* Corners may lie between pixels, and they name middles of pixels. A whole source of 640 x 480 is
   (0, 0), (639, 0), (639, 479), (0, 479); with 640 and 480 the quadrangle would reach a pixel past
   the image, and the result would be slightly too small. */
Status axoiWarpBilinearQuad_8u_C1R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearQuad_8u_C3R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axoiWarpBilinearQuad_8u_C4R(const uint8_t *pSrc, ImageSize srcSize, int32_t srcStep, ImageRect srcRoi, const double srcQuad[4][2], uint8_t *pDst, int32_t dstStep, ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, uint8_t *pBuffer);
/* Has its own function because axoiWarpBilinearGetBufferSize works from coefficients and a
   direction. Pass the same quadrangles, regions and interpolation here as to the warp, and ask
   again when any of them changes. */
Status axoiWarpBilinearQuadGetBufferSize(ImageSize srcSize, ImageRect srcRoi, const double srcQuad[4][2], ImageRect dstRoi, const double dstQuad[4][2], SampleInterpolation interpolation, int32_t *pBufSize);

#ifdef __cplusplus
}
#endif

#endif
