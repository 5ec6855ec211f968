/* Moving pixels.

       axoiCopy                  images, channels, planes, or the pixels of a mask
       axoiSet Dup SwapChannels  one value, one channel in all, channels in another order
       axoiCopyConstBorder       an image and a border around it; also Replicate, Mirror and Wrap
       axoiConvert               from one element type to another one
       axoiScale ScaleC          the same from range to range, or with a factor and an offset
       axoiMirror Transpose      and one after the other: quarter turns */
#ifndef AXOI_DATAMOVE_H
#define AXOI_DATAMOVE_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Copies ---- */

/* Copies whole pixels. AC4 leaves the alpha of the destination as it is. */
Status axoiCopy_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Takes the same parameters as the function above it, so a call compiles with either name. The
   whole-pixel copies come in such pairs for every element type and layout, and a change to the
   parameters of one has to be made in its partner and in both definitions: with C linkage the
   linker does not compare parameter types, and a mismatch would show up only at run time. */
Status axoiCopy_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Steps, as axoiMalloc reports them, count bytes, while arithmetic on pSrc counts int16_t
   elements. With a step of 256, row 3 begins 768 bytes after pSrc, which is pSrc + 384. Writing
   pSrc + 3 * 256 would land 1536 bytes on, at row 6. Cast to a byte pointer before adding steps.
   Source and destination have separate steps, so a region of a large image can be copied to a
   small one with shorter rows. */
Status axoiCopy_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A copy does not interpret the elements, so this moves the same bits as the int16_t function
   would. The separate name exists because functions with C linkage can't be overloaded: element
   type and layout have to be part of the name. Choosing the function that fits the pointer type
   lets the compiler catch an image of another type, which a cast would hide. */
Status axoiCopy_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C1R_L(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C1R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* The region is counted in pixels, not in elements. A region 100 pixels wide moves 300 bytes in a
   row here, 600 with 16-bit elements and 1200 with 32-bit ones, and both steps must be at least
   that long. Passing 300 as the width, as if this were a C1R image, would read and write three
   times too far along the rows. */
Status axoiCopy_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C3R_L(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C3R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Carries over four elements of a pixel, the fourth included. From (10, 20, 30, 40) the
   destination becomes (10, 20, 30, 40), whatever it held before. That is the difference from the
   AC4 functions further down, which have the same parameters and compile in the same call, but
   keep the fourth element of the destination. */
Status axoiCopy_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C4R_L(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* With alpha as the last element, a source pixel (10, 20, 30, 40) copied over (1, 2, 3, 99) gives
   (10, 20, 30, 99). The destination's alpha is therefore an input of the result: give it a value
   before or after this call if later steps depend on it. axoiSet_8u_C4CR with pDst + 3 does so
   without touching the colours. */
Status axoiCopy_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_8u_AC4R_L(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_AC4R_L(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_AC4R_L(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_AC4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_AC4R_L(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Keeping alpha means that the bytes written in a row are not one unbroken run: 12 bytes of each
   16-byte pixel change and 4 stay. Replacing this with a plain memory copy of the rows would be
   wrong, even where both images have the same step and no gap between rows. */
Status axoiCopy_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_AC4R_L(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Copies one channel. Where an image has several, its pointer is one to the chosen channel of the first pixel. Nothing
   else is written: threads may fill the channels of an image side by side. */
Status axoiCopy_8u_C3CR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The caller chooses the channels by moving the pointers, separately for each image. To copy
   channel 2 into channel 0, pass pSrc + 2 and pDst. From there the function goes on by three
   elements for a pixel: with a width of 4 it reads elements 2, 5, 8 and 11 of the row. The
   addition is in elements, so pSrc + 2 is 4 bytes further on for int16_t. An offset of 3 would
   mean channel 0 of the next pixel. */
Status axoiCopy_16s_C3CR(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C3CR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Three threads can fill pDst, pDst + 1 and pDst + 2 at the same time without a lock, because
   their elements are different objects in memory. This rests on each call writing its own elements
   alone. A change that stored whole pixels, reading the neighbours and putting them back, would
   lose what another thread had written in the meantime. */
Status axoiCopy_32s_C3CR(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C3CR(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* With pSrc + 3 and pDst + 3 this moves the fourth channel by itself, the counterpart to
   axoiCopy_8u_AC4R, which moves the other three. The two calls after each other, in either order,
   have the effect of axoiCopy_8u_C4R. The pointers advance by four elements for a pixel in both
   images. */
Status axoiCopy_8u_C4CR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C4CR(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C4CR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C4CR(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C4CR(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Here the source has one element for a pixel and the destination has three, so just pDst is moved
   to choose a channel. Three calls with pDst, pDst + 1 and pDst + 2 build a whole image out of
   three planes. axoiCopy_8u_P3C3R does that in one call but takes one step for its planes; with
   separate calls the planes may have different steps. */
Status axoiCopy_8u_C1C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C1C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C1C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C1C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C1C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Easily confused with axoiDup_8u_C1C4R, which has the same parameters. This one writes a single
   channel: 7 copied over (1, 2, 3, 4) with pDst + 3 gives (1, 2, 3, 7), where the other makes (7,
   7, 7, 7). It is the way to put a separate alpha plane into an image that already has its
   colours. */
Status axoiCopy_8u_C1C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C1C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C1C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C1C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C1C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Takes one channel out as a plane of its own; pSrc + c chooses channel c, while pDst is the
   plane's first element. The row lengths differ: 100 pixels span 300 bytes in the source and 100
   in the destination. For a single channel this saves the memory for the other planes that
   axoiCopy_8u_C3P3R would fill. */
Status axoiCopy_8u_C3C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C3C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C3C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C3C1R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C3C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* With pSrc + 3 this takes the fourth channel out, and axoiCopy_8u_C1C4R with pDst + 3 puts it
   back. That pair can keep an alpha channel across a step that overwrites whole pixels. For a
   width of 640, a source row spans 2560 bytes and the plane's row 640, so the two steps can't be
   interchanged. */
Status axoiCopy_8u_C4C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C4C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C4C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C4C1R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C4C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Copies the colours into pixels whose alpha stays as it is, or out of pixels with alpha. */
Status axoiCopy_8u_C3AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Pixels have different sizes on the two sides: 6 bytes in the source and 8 in the destination, or
   600 and 800 bytes for a row of 100 pixels. (10, 20, 30) copied over (1, 2, 3, 99) gives (10, 20,
   30, 99). In a new image, alpha is whatever the memory held, so it needs a value from another
   call, such as axoiSet_16s_C4CR with pDst + 3. */
Status axoiCopy_16s_C3AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C3AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C3AC4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C3AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* The way back from axoiCopy_8u_C3AC4R: (10, 20, 30, 40) becomes (10, 20, 30), and the 40 is not
   kept anywhere in the destination. Taking the colours out, changing them and copying them back
   into the same image leaves its alpha as it was, because the return trip does not write alpha.
   Copied back into another image, they meet the alpha of that one. */
Status axoiCopy_8u_AC4C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_AC4C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_AC4C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_AC4C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_AC4C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Splits pixels into a plane for each channel, or joins planes into pixels. All planes have the same step. */
Status axoiCopy_8u_C3P3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *const pDst[3], int32_t dstStep, ImageSize roiSize);
/* pDst is an array of three pointers, one to the first element of each plane, and channel c goes
   to pDst[c]. The const in its type protects the pointers, not the pixels, which are written. The
   3 tells the reader what is needed; to the compiler the parameter is a plain pointer, so a
   shorter array is not refused. One dstStep serves the three planes, so allocate them with the
   same width and element type. */
Status axoiCopy_16s_C3P3R(const int16_t *pSrc, int32_t srcStep, int16_t *const pDst[3], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C3P3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *const pDst[3], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C3P3R(const int32_t *pSrc, int32_t srcStep, int32_t *const pDst[3], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C3P3R(const float *pSrc, int32_t srcStep, float *const pDst[3], int32_t dstStep, ImageSize roiSize);
/* Needs four valid pointers. The pixel (10, 20, 30, 40) puts 10 into plane 0, 20 into plane 1, 30
   into plane 2 and 40 into plane 3, at the same position in each. A caller who wants three of the
   planes can take them one at a time with axoiCopy_8u_C4C1R instead of allocating a fourth. */
Status axoiCopy_8u_C4P4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_C4P4R(const int16_t *pSrc, int32_t srcStep, int16_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_C4P4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_C4P4R(const int32_t *pSrc, int32_t srcStep, int32_t *const pDst[4], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_C4P4R(const float *pSrc, int32_t srcStep, float *const pDst[4], int32_t dstStep, ImageSize roiSize);
Status axoiCopy_8u_P3C3R(const uint8_t *const pSrc[3], int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The source type has two levels of const. An array declared as int16_t *planes[3] is accepted as
   it is by C++, but C does not convert it implicitly to pointers to const elements: declare the
   array as const int16_t *planes[3] or cast it. The splitting functions above don't have this
   difficulty, because their elements aren't const. */
Status axoiCopy_16s_P3C3R(const int16_t *const pSrc[3], int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Channel c of the pixel comes from pSrc[c], so the order of the pointers sets the order of the
   channels. Planes holding 10, 20 and 30, passed as {p0, p1, p2}, give (10, 20, 30); passed as
   {p2, p1, p0} they give (30, 20, 10). Reversing the channels while joining needs no call of
   axoiSwapChannels after it. */
Status axoiCopy_16u_P3C3R(const uint16_t *const pSrc[3], int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_P3C3R(const int32_t *const pSrc[3], int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_P3C3R(const float *const pSrc[3], int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Undoes axoiCopy_8u_C4P4R when it gets the same planes in the same order. The steps change roles
   between the two calls: the planes' step is dstStep when splitting and srcStep here. For 100
   pixels a plane needs rows of at least 100 bytes and the joined image rows of at least 400. */
Status axoiCopy_8u_P4C4R(const uint8_t *const pSrc[4], int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16s_P4C4R(const int16_t *const pSrc[4], int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_16u_P4C4R(const uint16_t *const pSrc[4], int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32s_P4C4R(const int32_t *const pSrc[4], int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiCopy_32f_P4C4R(const float *const pSrc[4], int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Copies the pixels where the mask, which has a byte for each, is not 0. */
Status axoiCopy_8u_C1MR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* The mask has one byte for a pixel whatever the pixels consist of, so it has its own step. In a
   region 100 pixels wide, a row takes 200 bytes of int16_t but 100 bytes of mask. Using srcStep
   for the mask would drift away from the right row after the first one. The mask must cover the
   whole region, since it decides for each of its pixels. */
Status axoiCopy_16s_C1MR(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16u_C1MR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32s_C1MR(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32f_C1MR(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* One mask byte decides for the three channels of its pixel together. With a mask row of 0, 1,
   255, pixel 0 keeps its old value and pixels 1 and 2 are copied whole: 1 and 255 mean the same,
   and nothing is blended. A mask with a byte for each element instead would apply the bytes of
   pixels 1 and 2 to the wrong places. */
Status axoiCopy_8u_C3MR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16s_C3MR(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16u_C3MR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32s_C3MR(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32f_C3MR(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* Where the mask is not 0, the fourth element is copied along with the other three; where it is 0,
   the whole destination pixel stays. The result therefore depends on what the destination held
   before, and an image that is new needs to be filled first, for example with axoiSet_8u_C4R. */
Status axoiCopy_8u_C4MR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16s_C4MR(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16u_C4MR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32s_C4MR(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32f_C4MR(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* Two conditions apply here: an element changes if its mask byte is not 0 and it is not alpha.
   Take a source pixel (10, 20, 30, 40) over (1, 2, 3, 99). Mask 255 gives (10, 20, 30, 99) and
   mask 0 leaves (1, 2, 3, 99). The mask is a separate image; the alpha in either picture plays no
   part in the choice. */
Status axoiCopy_8u_AC4MR(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16s_AC4MR(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_16u_AC4MR(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32s_AC4MR(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiCopy_32f_AC4MR(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);

/* Copies bytes. The flags, CopyNonTemporalStore and CopyStreamingLoad, choose how it uses the caches. */
Status axoiCopyManaged_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, int32_t flags);

/* Repeats one channel in all channels. */
Status axoiDup_8u_C1C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The value 7 becomes (7, 7, 7, 7), so the fourth channel gets the grey value too. If that channel
   is to be opaque alpha, set it after this call, with axoiSet_8u_C4CR, the value 255 and pDst + 3,
   which gives (7, 7, 7, 255). In the opposite order this function would overwrite the 255 again. */
Status axoiDup_8u_C1C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Gives all pixels one value, which has an element for each channel. AC4 leaves alpha as it is. */
Status axoiSet_8u_C1R(uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* For images of one channel the value is passed by itself; for several channels it comes as a
   pointer to an array. The value is the first parameter in both forms. Unlike in the copies there
   is no source step, so dstStep is the one step, and with it the gaps after the rows of a region
   can be passed over. */
Status axoiSet_16s_C1R(int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The argument is converted to uint16_t by the language before the function sees it, and that
   conversion wraps round: 70000 arrives as 70000 - 65536 = 4464, and -1 as 65535. Nothing
   saturates here, in contrast to the axoiConvert functions, so limit a computed value to the range
   of the type before the call. */
Status axoiSet_16u_C1R(uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32s_C1R(int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32f_C1R(float value, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Channel c of the pixels receives pValue[c], so {1, 2, 3} makes every pixel (1, 2, 3). The order
   has to follow that of the image: for pixels stored blue first, blue goes first here as well. The
   size in the brackets is not checked by the compiler, and an array with fewer than three elements
   would be read beyond its end. */
Status axoiSet_8u_C3R(const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16s_C3R(const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16u_C3R(const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32s_C3R(const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32f_C3R(const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);
/* Writes the fourth element too, and so needs four values. It is the call that gives a new image a
   definite content, alpha included, before functions that keep alpha or obey a mask work on it.
   With {0, 0, 0, 255} the pixels become (0, 0, 0, 255). */
Status axoiSet_8u_C4R(const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16s_C4R(const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16u_C4R(const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32s_C4R(const int32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32f_C4R(const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize);
/* The pixels have four elements but the value has three: there is none for alpha. {1, 2, 3} over
   (9, 9, 9, 200) gives (1, 2, 3, 200). Changing a call from this function to axoiSet_8u_C4R
   therefore takes more than a new name; the array has to grow to four elements, or the last one is
   read from beyond it. */
Status axoiSet_8u_AC4R(const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16s_AC4R(const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16u_AC4R(const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32s_AC4R(const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32f_AC4R(const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize);

/* Gives one channel of all pixels a value: the channel that pDst points to. */
Status axoiSet_8u_C3CR(uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* With a width of 2 and pDst + 1, elements 1 and 4 of a row are written and elements 0, 2, 3 and 5
   stay. The region is counted in whole pixels although pDst no longer points to the first element
   of one. Give the width of the image, not a width reduced by the offset. */
Status axoiSet_16s_C3CR(int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16u_C3CR(uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32s_C3CR(int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32f_C3CR(float value, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Passing pDst + 3 sets the channel that the AC4 functions leave alone. axoiSet_8u_AC4R and this
   call together do what axoiSet_8u_C4R does alone; apart, they allow the colours to change while
   alpha stays, or the reverse. */
Status axoiSet_8u_C4CR(uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16s_C4CR(int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_16u_C4CR(uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32s_C4CR(int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiSet_32f_C4CR(float value, float *pDst, int32_t dstStep, ImageSize roiSize);

/* Gives the pixels where the mask is not 0 one value. */
Status axoiSet_8u_C1MR(uint8_t value, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* The value stands first and the mask with its step last, after the region. A mask byte belongs to
   a pixel, so for int16_t pixels it lies at offset x of its row while the pixel lies at offset 2x.
   With mask 0, 5, 0 and the value 9, the row (1, 2, 3) becomes (1, 9, 3). */
Status axoiSet_16s_C1MR(int16_t value, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16u_C1MR(uint16_t value, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32s_C1MR(int32_t value, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32f_C1MR(float value, float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* Combines the array of the C3R functions with the mask. For the value {7, 8, 9} and a mask row of
   255, 0, the pixels (1, 2, 3), (4, 5, 6) become (7, 8, 9), (4, 5, 6). The mask is read and not
   changed, so the same one can serve axoiCopy_8u_C3MR for the same region. */
Status axoiSet_8u_C3MR(const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16s_C3MR(const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16u_C3MR(const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32s_C3MR(const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32f_C3MR(const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* Where the mask selects a pixel, its fourth element is replaced as well, by pValue[3]. This suits
   marking an area with a colour and its own alpha. To recolour the area and keep its alpha, use
   axoiSet_8u_AC4MR, which takes three values. */
Status axoiSet_8u_C4MR(const uint8_t pValue[4], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16s_C4MR(const int16_t pValue[4], int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16u_C4MR(const uint16_t pValue[4], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32s_C4MR(const int32_t pValue[4], int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32f_C4MR(const float pValue[4], float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
/* An unselected pixel stays whole, and a selected one changes in three elements. With {7, 8, 9},
   the pixel (1, 2, 3, 50) becomes (7, 8, 9, 50) under mask 1 and stays (1, 2, 3, 50) under mask 0.
   Alpha is the same after the call as before it in both cases. */
Status axoiSet_8u_AC4MR(const uint8_t pValue[3], uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16s_AC4MR(const int16_t pValue[3], int16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_16u_AC4MR(const uint16_t pValue[3], uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32s_AC4MR(const int32_t pValue[3], int32_t *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);
Status axoiSet_32f_AC4MR(const float pValue[3], float *pDst, int32_t dstStep, ImageSize roiSize, const uint8_t *pMask, int32_t maskStep);

/* Reorders the channels: channel c of the destination becomes channel dstOrder[c] of the source. With C3C4, 3 stands
   for val, and a larger number leaves the channel as it is. */
Status axoiSwapChannels_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
/* The index of dstOrder is the destination and its content the source. {2, 0, 1} turns (10, 20,
   30) into (30, 10, 20): channel 0 takes source channel 2, channel 1 takes 0 and channel 2 takes
   1. Read the other way round, the array would give (20, 30, 10). The inverse of {2, 0, 1} is {1,
   2, 0}, which brings (30, 10, 20) back to (10, 20, 30). */
Status axoiSwapChannels_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
/* By the rule above, the entries are looked up one by one, so they need not form a permutation:
   {0, 0, 0} describes an image with channel 0 in the three places, and (10, 20, 30) becomes (10,
   10, 10). An array that names a channel twice leaves out another one, and no later reordering of
   the result can bring that one back. */
Status axoiSwapChannels_32s_C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
/* Four entries, with the indices 0 to 3. {3, 0, 1, 2} turns (10, 20, 30, 40) into (40, 10, 20,
   30), which moves a last channel to the front. The way back is {1, 2, 3, 0}. With {2, 1, 0, 3},
   the first and third channel change places and the fourth stays where it is. */
Status axoiSwapChannels_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4]);
Status axoiSwapChannels_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4]);
Status axoiSwapChannels_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4]);
Status axoiSwapChannels_32s_C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4]);
Status axoiSwapChannels_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4]);
/* The array has three entries although the pixels have four elements: the order speaks of the
   colours, and there is no entry for a destination alpha. {2, 1, 0} exchanges the first and third
   colour. To move alpha to another place, use the C4R function, whose array has four entries. */
Status axoiSwapChannels_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_32s_AC4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
/* Goes from four channels to three, so at least one source channel is left out. {2, 1, 0} turns
   (10, 20, 30, 40) into (30, 20, 10), and {3, 0, 1} gives (40, 10, 20). Here the index 3 is a real
   channel of the source. In the C3C4R functions, whose source has three channels, the same number
   stands for the constant instead. */
Status axoiSwapChannels_8u_C4C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_16s_C4C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_16u_C4C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_32s_C4C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
Status axoiSwapChannels_32f_C4C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[3]);
/* Shows the three kinds of entry. For the source pixel (10, 20, 30) and val 255, {2, 1, 0, 3}
   writes (30, 20, 10, 255). {2, 1, 0, 4} writes (30, 20, 10) and leaves the fourth element as the
   destination had it, which makes the old content part of the result. Don't use a number above 3
   on an image whose fourth channel has not been set. */
Status axoiSwapChannels_8u_C3C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4], uint8_t val);
Status axoiSwapChannels_16s_C3C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4], int16_t val);
Status axoiSwapChannels_16u_C3C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4], uint16_t val);
Status axoiSwapChannels_32s_C3C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4], int32_t val);
/* val has the type of the elements and is stored without scaling. For float images whose channels
   run from 0 to 1, an opaque alpha is 1.0f, where an 8-bit image takes 255. It matters only if
   dstOrder contains a 3; with {0, 1, 2, 4}, val is not written to the image. */
Status axoiSwapChannels_32f_C3C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, const int32_t dstOrder[4], float val);
/* Source and destination are the same pixel, so its channels have to be read before the first is
   written. Take (10, 20, 30) and {2, 1, 0}: writing channel 0 first gives (30, 20, 30), and
   channel 2 would then find 30 where 10 had been. With the old values held aside, the result is
   (30, 20, 10), as with separate images. */
Status axoiSwapChannels_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int32_t dstOrder[3]);
/* One pointer and one step stand for both images, and dstOrder keeps its meaning: the index is the
   new place, the content the old one. The in-place forms are declared for 8-bit elements with
   three or four channels; the other element types take separate source and destination parameters. */
Status axoiSwapChannels_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, const int32_t dstOrder[4]);

/* ---- Borders ---- */

/* These copy a region into a larger one, topBorderHeight rows below its top and leftBorderWidth pixels from its left,
   and fill what lies around it. Those with IR in their names find the region there: pSrcDst is its first pixel. */

/* With one value. AC4 leaves alpha as it is. */
Status axoiCopyConstBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint8_t value);
/* The right and bottom borders are not passed; they are what the sizes leave over. A source of 4 x
   3 in a destination of 8 x 7, with top 2 and left 1, has 8 - 1 - 4 = 3 pixels on the right and 7
   - 2 - 3 = 2 rows below. The destination must therefore be at least left plus source width wide
   and top plus source height high. A border of 0 on a side is described by the same sums. */
Status axoiCopyConstBorder_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint8_t value);
/* pDst is the first pixel of the larger image, border included, not the place where the source
   goes. The source pixel (x, y) lands at (x + left, y + top). With a destination step of 256
   bytes, top 2 and left 1, the first source pixel is stored 2 * 256 + 1 * 2 = 514 bytes after
   pDst. Adding this offset to pDst before the call would apply it twice. */
Status axoiCopyConstBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int16_t value);
Status axoiCopyConstBorder_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int16_t value);
Status axoiCopyConstBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint16_t value);
/* Two sizes of the same type and two plain integers follow each other in this list, and the
   compiler can't tell when they are interchanged. The order is source size, destination size, top,
   left. Top comes before left, so the vertical distance stands first. */
Status axoiCopyConstBorder_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint16_t value);
Status axoiCopyConstBorder_32s_C1R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t value);
Status axoiCopyConstBorder_32s_C1R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t value);
Status axoiCopyConstBorder_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, float value);
Status axoiCopyConstBorder_32f_C1R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, float value);
/* The border value has one element for each channel, and the border is counted in pixels: a left
   border of 2 takes 6 elements, filled as pValue[0], pValue[1], pValue[2] and again from
   pValue[0]. The sizes and offsets are the same as for one channel; just the number of bytes they
   stand for is larger. */
Status axoiCopyConstBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_32s_C3R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32s_C3R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
Status axoiCopyConstBorder_32f_C3R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
/* The fourth element of the border comes from pValue[3], and inside the region it comes from the
   source. After the call, no pixel of the destination region depends on what it held before. {0,
   0, 0, 0} puts a transparent black frame round an image in which 0 means transparent. */
Status axoiCopyConstBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[4]);
Status axoiCopyConstBorder_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[4]);
Status axoiCopyConstBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[4]);
Status axoiCopyConstBorder_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[4]);
Status axoiCopyConstBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[4]);
Status axoiCopyConstBorder_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[4]);
Status axoiCopyConstBorder_32s_C4R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[4]);
Status axoiCopyConstBorder_32s_C4R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[4]);
Status axoiCopyConstBorder_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[4]);
Status axoiCopyConstBorder_32f_C4R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[4]);
/* Alpha is kept in the copied region as well as in the border. With the value {1, 2, 3}, a border
   pixel (9, 9, 9, 200) becomes (1, 2, 3, 200), and under a source pixel (10, 20, 30, 40) the same
   destination pixel becomes (10, 20, 30, 200). The destination needs its alpha set by other means,
   before or after. */
Status axoiCopyConstBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_8u_AC4R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16s_AC4R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_16u_AC4R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_32s_AC4R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32s_AC4R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
Status axoiCopyConstBorder_32f_AC4R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
/* The region already lies in the larger image, and pSrcDst points to it, so the border is written
   at lower addresses too. With a step of 64, top 2 and left 1, the larger image begins 2 * 64 + 1
   = 129 bytes before pSrcDst. Don't pass the start of an allocation when top or left is above 0:
   the writes would begin in front of it. */
Status axoiCopyConstBorder_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint8_t value);
Status axoiCopyConstBorder_8u_C1IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint8_t value);
/* Relation to the function with two images: that one takes the corner of the larger image, this
   one the first pixel of the region. From a corner p of int16_t, step 256, top 2 and left 1, the
   argument here is 514 bytes after p, or p + 257. The region's own pixels are the source and stay;
   the border round them is what changes. */
Status axoiCopyConstBorder_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int16_t value);
Status axoiCopyConstBorder_16s_C1IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int16_t value);
Status axoiCopyConstBorder_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint16_t value);
Status axoiCopyConstBorder_16u_C1IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, uint16_t value);
Status axoiCopyConstBorder_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t value);
Status axoiCopyConstBorder_32s_C1IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t value);
/* The distance from pSrcDst back to the larger image is in bytes for the rows and in elements for
   the columns. For float, step 256, top 2 and left 3, it is 2 * 256 + 3 * 4 = 524 bytes.
   dstRoiSize still describes the larger image as a whole, region included, not the width of the
   frame. */
Status axoiCopyConstBorder_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, float value);
Status axoiCopyConstBorder_32f_C1IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, float value);
/* A left border of 2 pixels begins 6 elements before pSrcDst, so the memory in front of the region
   has to hold that many in each row. pValue has three elements, for the channels in the order of
   the image. There is one step because region and frame share the same rows. */
Status axoiCopyConstBorder_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_8u_C3IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16s_C3IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_16u_C3IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_32s_C3IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32s_C3IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
Status axoiCopyConstBorder_32f_C3IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
/* Frames the region with four given elements, alpha among them. The pixels inside keep their own
   alpha, since they are both source and result. Compare the AC4IR functions below, where the
   frame's alpha stays what the memory held. */
Status axoiCopyConstBorder_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[4]);
Status axoiCopyConstBorder_8u_C4IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[4]);
Status axoiCopyConstBorder_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[4]);
Status axoiCopyConstBorder_16s_C4IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[4]);
Status axoiCopyConstBorder_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[4]);
Status axoiCopyConstBorder_16u_C4IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[4]);
Status axoiCopyConstBorder_32s_C4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[4]);
Status axoiCopyConstBorder_32s_C4IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[4]);
Status axoiCopyConstBorder_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[4]);
Status axoiCopyConstBorder_32f_C4IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[4]);
/* In the frame the three colours are set and alpha is kept; in the region nothing has to be moved.
   If the frame was never written before, its alpha is undefined after the call too.
   axoiCopyConstBorder_8u_C4IR with a fourth value covers both in one call. */
Status axoiCopyConstBorder_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_8u_AC4IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint8_t pValue[3]);
Status axoiCopyConstBorder_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16s_AC4IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int16_t pValue[3]);
Status axoiCopyConstBorder_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_16u_AC4IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const uint16_t pValue[3]);
Status axoiCopyConstBorder_32s_AC4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32s_AC4IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const int32_t pValue[3]);
Status axoiCopyConstBorder_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);
Status axoiCopyConstBorder_32f_AC4IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth, const float pValue[3]);

/* With the nearest pixel of the region. AC4 leaves alpha as it is. Where pSrc is pDst, these work as those with IR
   do. */
Status axoiCopyReplicateBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* One row shows the rule: the region 5, 6, 7 with 2 pixels on the left and 2 on the right becomes
   5, 5, 5, 6, 7, 7, 7. There is no value parameter, because the border is derived from the region.
   In the corners the nearest pixel is the corner pixel of the region, which fills a whole
   rectangle of top rows by left columns. */
Status axoiCopyReplicateBorder_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* As a formula, the destination pixel at column x takes source column x - left, limited to 0 and
   width - 1, and rows work in the same way. For a width of 4 and left 2, column 0 gives -2,
   limited to 0, and column 7 gives 5, limited to 3. The limits assume at least one pixel in each
   direction: an empty region has no nearest pixel. */
Status axoiCopyReplicateBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* Equal pointers change what pDst means. With two images it is the corner of the larger one: for a
   step of 64 bytes, top 2 and left 1 pixel of 2 bytes, the region goes to pDst + 130 bytes. With
   pSrc equal to pDst the region stays at pDst, and the larger image begins 130 bytes before it.
   Code that passes one pointer twice has to provide memory in front of it. */
Status axoiCopyReplicateBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C1R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C1R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C1R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* Whole pixels are repeated, not single elements. With the first pixel (1, 2, 3) and 2 pixels of
   left border, the row begins 1, 2, 3, 1, 2, 3, 1, 2, 3. Treating the row as a C1R image of triple
   width would repeat the 1 alone on the left and the 3 alone on the right, and mix up the channels
   in the frame. */
Status axoiCopyReplicateBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C3R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C3R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C3R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The fourth element travels with its pixel, so the border has the alpha of the nearest edge
   pixel. An image that is opaque along its edge gets an opaque border, and a transparent edge
   continues as a transparent one. */
Status axoiCopyReplicateBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C4R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C4R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C4R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The border takes the colours of the nearest pixel and keeps its own alpha. With an edge pixel
   (10, 20, 30, 40), a border pixel (0, 0, 0, 200) becomes (10, 20, 30, 200). Inside, too, the
   colours come from the source and alpha remains the destination's. */
Status axoiCopyReplicateBorder_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_AC4R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_AC4R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_AC4R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_AC4R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_AC4R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_AC4R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_AC4R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_AC4R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The pixels needed for the border are read from the region that pSrcDst points to, and that
   region keeps its values. Since each border pixel depends on region pixels alone, the outcome is
   the same in whatever order the border is filled, as long as a pixel taken from the border has
   been written already. */
Status axoiCopyReplicateBorder_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_C1IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C1IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C1IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C1IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C1IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* Region and frame share the step, so the rows of the surrounding image must have room for the
   frame: for left 2, width 100 and right 2, a row needs 104 pixels or 312 bytes. If the step were
   shorter, the right border of one row would run into the left border of the next. */
Status axoiCopyReplicateBorder_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_C3IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C3IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C3IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C3IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C3IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C3IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* Useful where an image was allocated with its margin from the start: fill the inside, then call
   this with the pointer to the inside. For 4-byte pixels, step 512, top 1 and left 1, that pointer
   is 516 bytes after the corner. Call it again after the inside changes, because the border is a
   copy and does not follow. */
Status axoiCopyReplicateBorder_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_C4IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_C4IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_C4IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_C4IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_C4IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The frame's alpha is neither copied from the edge nor cleared. (0, 0, 0, 200) next to an edge
   pixel (10, 20, 30, 40) becomes (10, 20, 30, 200). Use the C4IR function when the frame should
   have the edge's alpha, giving (10, 20, 30, 40). */
Status axoiCopyReplicateBorder_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_8u_AC4IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16s_AC4IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_16u_AC4IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_AC4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32s_AC4IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyReplicateBorder_32f_AC4IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);

/* With a reflection of the region, which does not repeat its edge. Where pSrc is pDst, these work as those with IR
   do. */
Status axoiCopyMirrorBorder_8u_C1R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The edge is the axis of the reflection and appears once. The region 5, 6, 7, 8 with 2 pixels on
   either side becomes 7, 6, 5, 6, 7, 8, 7, 6. A reflection that repeated the edge would give 6, 5,
   5, 6, 7, 8, 8, 7 instead, which shifts what a filter sees beside the edge by one pixel. */
Status axoiCopyMirrorBorder_8u_C1R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* Left of the region, a pixel at distance d from the edge pixel takes the region's column d; on
   the right it takes column width - 1 - d. A region of 4 pixels therefore has 3 to offer on a
   side, at distances 1 to 3, before the reflection reaches the opposite edge. Rows follow the same
   rule with the height. */
Status axoiCopyMirrorBorder_16s_C1R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C1R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C1R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C1R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C1R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C1R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C1R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The order of the pixels is reversed, not that of the elements within them. For (1, 2, 3), (4, 5,
   6), (7, 8, 9) and a left border of 2, the row begins (7, 8, 9), (4, 5, 6), then the region
   itself. Reversing element by element would give (9, 8, 7), with the channels exchanged. */
Status axoiCopyMirrorBorder_8u_C3R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_8u_C3R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C3R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C3R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C3R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C3R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C3R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C3R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C3R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C3R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* Alpha is reflected together with the colours, as a fourth element like the others. The border at
   distance 1 from the edge is a full copy of the second pixel in the region, so it does not depend
   on earlier contents of the destination. */
Status axoiCopyMirrorBorder_8u_C4R(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_8u_C4R_L(const uint8_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint8_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C4R(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C4R_L(const int16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C4R(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C4R_L(const uint16_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, uint16_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C4R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C4R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C4R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C4R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The rows above the region are reflected as the columns are: directly above row 0 comes row 1,
   and above that row 2. With top 2 and a step of 64, these go to 64 and 128 bytes before pSrcDst,
   apart from the left border. In a corner both rules hold: one step up and one to the left is the
   region's pixel (1, 1). */
Status axoiCopyMirrorBorder_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_8u_C1IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C1IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C1IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C1IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C1IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The left border of 2 pixels starts 6 bytes before pSrcDst: first pixel 2 of the region, then
   pixel 1, and at pSrcDst pixel 0 itself. The sizes are passed as for two images, the region first
   and the larger image second, and the right and lower borders follow from their difference. */
Status axoiCopyMirrorBorder_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_8u_C3IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C3IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C3IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C3IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C3IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C3IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* On the right, column i beyond the region takes column 2 * (width - 1) - i. With a width of 4,
   column 4 takes 6 - 4 = 2 and column 5 takes 1, while column 3, the edge, is not repeated. An
   error of one in this sum would give the reflection with a doubled edge. */
Status axoiCopyMirrorBorder_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_8u_C4IR_L(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16s_C4IR_L(int16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_16u_C4IR_L(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32s_C4IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyMirrorBorder_32f_C4IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);

/* With the region itself, again and again. Where pSrc is pDst, these work as those with IR do. */
Status axoiCopyWrapBorder_32s_C1R(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The border continues the region as if it were laid like tiles. The region 5, 6, 7 with left 2
   and a destination width of 9 gives 6, 7, 5, 6, 7, 5, 6, 7, 5. The left border ends with the
   region's last pixel, so the pattern passes into the region without a break, and the right border
   starts with its first. */
Status axoiCopyWrapBorder_32s_C1R_L(const int32_t *pSrc, int32_t srcStep, ImageSize srcRoiSize, int32_t *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* The source column is (x - left) modulo the width, with a result from 0 to width - 1. In C the
   operator % keeps the sign of its left operand, so one width has to be added to a negative
   remainder: for x 0, left 2 and width 3, -2 % 3 is -2, and -2 + 3 = 1 names the second pixel.
   Borders wider than the region fit the same sum: for left 5, -5 % 3 is -2 too. */
Status axoiCopyWrapBorder_32f_C1R(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyWrapBorder_32f_C1R_L(const float *pSrc, int32_t srcStep, ImageSize srcRoiSize, float *pDst, int32_t dstStep, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* pSrcDst points to the tile in the middle, and the tiles round it are written from it. For a
   border of one pixel the column on the left is a copy of the region's last column, and the row
   above a copy of its last row. A pixel diagonally outside the first corner equals the region's
   last pixel in its last row. */
Status axoiCopyWrapBorder_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyWrapBorder_32s_C1IR_L(int32_t *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
/* After a change inside the region, both sides of the frame can be out of date: a new value in
   column 0 also belongs into the right border. Code that updates a periodic field step by step has
   to repeat this call after each step, before it reads across the edge. */
Status axoiCopyWrapBorder_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);
Status axoiCopyWrapBorder_32f_C1IR_L(float *pSrcDst, int32_t srcDstStep, ImageSize srcRoiSize, ImageSize dstRoiSize, int32_t topBorderHeight, int32_t leftBorderWidth);

/* The same for volumes: frontBorderDepth planes lie before the region. */
Status axorCopyConstBorder_8u_C1V(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const uint8_t *pValue);
/* Two steps locate a voxel: the plane step leads to the next plane, the other to the next row.
   With 4096 and 64 bytes, the voxel at x 3, y 2, z 1 of an 8-bit volume lies 4096 + 2 * 64 + 3 =
   4227 bytes from the start. The plane step stands before the row step in the list, and since both
   are int32_t, an exchange compiles. */
Status axorCopyConstBorder_8u_C1V_L(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const uint8_t *pValue);
/* The planes behind the region follow from the sizes, as the right and lower borders do: a depth
   of 4 in a destination of depth 7 with front 1 leaves 2. The border value is passed as a pointer
   even though there is one channel, unlike in axoiCopyConstBorder_16s_C1R, so pass the address of
   a variable. */
Status axorCopyConstBorder_16s_C1V(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const int16_t *pValue);
Status axorCopyConstBorder_16s_C1V_L(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const int16_t *pValue);
Status axorCopyConstBorder_16u_C1V(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const uint16_t *pValue);
Status axorCopyConstBorder_16u_C1V_L(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const uint16_t *pValue);
/* pDst is the corner of the larger volume. For float, a plane step of 65536, a row step of 256,
   front 1, top 2 and left 3, the first voxel of the region goes to 65536 + 512 + 12 = 66060 bytes
   after it. The three distances stand in the order top, left, front, which is neither x, y, z nor
   its reverse. */
Status axorCopyConstBorder_32f_C1V(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const float *pValue);
Status axorCopyConstBorder_32f_C1V_L(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const float *pValue);
/* Double elements occur among the border functions in the volumes alone. With 8 bytes for a voxel
   the int32_t plane step becomes a limit sooner: a plane of 20000 x 20000 would need 3200000000
   bytes, more than the 2147483647 that the type can hold. */
Status axorCopyConstBorder_64f_C1V(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const double *pValue);
Status axorCopyConstBorder_64f_C1V_L(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth, const double *pValue);
/* The nearest voxel is found by limiting the three coordinates separately. The planes in front of
   the region repeat its first plane, together with the borders of that plane, and those behind
   repeat its last one. A corner block of the larger volume is filled with the single voxel at that
   corner of the region. */
Status axorCopyReplicateBorder_8u_C1V(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_8u_C1V_L(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_16s_C1V(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_16s_C1V_L(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
/* Source and destination have their own pair of steps, so the two volumes may have different row
   padding and a different number of rows between planes. The sizes are counted in voxels, rows and
   planes, the steps in bytes; for uint16_t, a row of 100 voxels needs a step of at least 200. */
Status axorCopyReplicateBorder_16u_C1V(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_16u_C1V_L(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_32f_C1V(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_32f_C1V_L(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
/* For one row, the values 1.5, 2.5 with one voxel of border on each side become 1.5, 1.5, 2.5,
   2.5, and the same happens along y and z. The values are copied and not computed, so the border
   has exactly the bits of the region's edge. */
Status axorCopyReplicateBorder_64f_C1V(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);
Status axorCopyReplicateBorder_64f_C1V_L(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, VolumeSize srcRoiVolume, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstRoiVolume, int32_t topBorderHeight, int32_t leftBorderWidth, int32_t frontBorderDepth);

/* ---- Conversion ---- */

/* An image in another element type. A value that the new type doesn't have becomes the nearest one that it has; to 32f,
   that is the nearest in the processor's rounding mode. */
Status axoiConvert_16s16u_C1Rs(const int16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A float holds whole numbers up to 16777216 exactly, so the values from -32768 to 32767 arrive
   unchanged and no rounding mode matters. The numbers keep their size: 32767 becomes 32767.0f and
   not 1.0f. A destination row has twice the bytes of the source row, 1600 against 800 for 100
   pixels. */
Status axoiConvert_16s32f_AC4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_C3R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32f_C4R(const int16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* The range of the source lies wholly within that of the destination, so nothing is limited and -5
   stays -5. The elements grow from 2 to 4 bytes, which the two steps must reflect. Converting to
   32 bits first makes room for sums that would not fit into 16. */
Status axoiConvert_16s32s_AC4R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_C1R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_C3R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s32s_C4R(const int16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The destination has no negative numbers, so the nearest value to -5 is 0. A cast in C would give
   4294967291 instead. Positive numbers stay as they are, because the destination's range goes far
   beyond 32767; the lower end is the one place where this conversion limits. */
Status axoiConvert_16s32u_C1Rs(const int16_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Both ends of the range are limited: -5 becomes 0, 200 stays 200 and 300 becomes 255. Keeping the
   low byte, as a cast does, would give 251 and 44 for the outer two, turning a slightly too bright
   pixel dark. Nothing is divided here; axoiScale_16s8u is the function that compresses the whole
   range. */
Status axoiConvert_16s8u_AC4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_C1R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_C3R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16s8u_C4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_AC4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_C3R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32f_C4R(const uint16_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* Because the source is unsigned, 40000 arrives as 40000. Reading the same image through the
   int16_t function would give 40000 - 65536 = -25536. The bits are the same in both cases, so the
   caller's choice of function decides how they are understood. */
Status axoiConvert_16u32s_AC4R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_C1R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_C3R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32s_C4R(const uint16_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u32u_C1R(const uint16_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Limits, and does not scale: 100 stays 100, and 256, 25700 and 65535 all become 255. An image
   that uses the whole 16-bit range comes out almost white. axoiScale_16u8u divides instead and
   makes 100 out of 25700; this function suits 16-bit images that hold numbers from 0 to 255. */
Status axoiConvert_16u8u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_C3R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_16u8u_C4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* A float has 24 significant bits, so large integers lose their last digits. 16777217 lies between
   the floats 16777216 and 16777218: rounding to nearest, the usual mode, picks 16777216, and
   rounding upwards picks 16777218. A program that changes the processor's mode can thus change
   this image. Up to 16777216 in size, the numbers are exact. */
Status axoiConvert_32s32f_C1R(const int32_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s32u_C1Rs(const int32_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The result is limited to -128 and 127: 200 becomes 127 and -300 becomes -128, while -7 stays.
   The signed type keeps small negative numbers, which the functions to 8u below turn into 0. Four
   bytes become one, so a destination row is a quarter of the source row. */
Status axoiConvert_32s8s_AC4R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_C1R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_C3R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8s_C4R(const int32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* From (-20, 90, 400, 255) this makes 0, 90, 255 and 255. Once limited, 400 and 255 can't be told
   apart, so do sums and differences in the 32-bit image and convert at the end, not between the
   steps. */
Status axoiConvert_32s8u_AC4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_C1R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_C3R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_32s8u_C4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The upper half of the unsigned range stays positive: 4294967295 becomes 4294967296.0f when
   rounding to nearest, since that is the closest float. Reading the same bits as int32_t would
   give -1. The result can therefore be one above the largest source value, which matters if it is
   converted back. */
Status axoiConvert_32u32f_C1R(const uint32_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s16s_C1R(const int8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Negative numbers become 0 and the rest, up to 127, stay. The sign is not carried into the upper
   byte: -1 ends as 0, where sign extension and a cast would make it 65535. The function before
   this one, to int16_t, keeps -1 as -1. */
Status axoiConvert_8s16u_C1Rs(const int8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_AC4R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_C1R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_C3R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32f_C4R(const int8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_AC4R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_C1R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_C3R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32s_C4R(const int8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8s32u_C1Rs(const int8_t *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Every int8_t value is exact in a double, so the rounding mode has no effect here. The elements
   grow from 1 to 8 bytes: a row of 100 pixels needs 100 bytes in the source and 800 in the
   destination. */
Status axoiConvert_8s64f_C1R(const int8_t *pSrc, int32_t srcStep, double *pDst, int32_t dstStep, ImageSize roiSize);
/* Half of the source's range falls together: -128 to -1 become 0, and 0 to 127 stay. To keep the
   differences between negative values, shift instead of limiting, with axoiScaleC_8s8u_C1R, mVal 1
   and aVal 128, which maps -128 to 0 and 127 to 255. */
Status axoiConvert_8s8u_C1Rs(const int8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The values 0 to 255 fit into int16_t, so nothing is lost, and axoiConvert_16s8u_AC4R brings the
   same numbers back for what it converts. The extra range is below 0 and above 255, which allows
   differences of two such images to be held before they are limited again. */
Status axoiConvert_8u16s_AC4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_C3R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16s_C4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_C1R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_C3R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u16u_C4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Exact, and not normalised: 255 becomes 255.0f. For values from 0 to 1 use axoiScale_8u32f with
   vMin 0 and vMax 1. With four elements for a pixel, a row of 100 grows from 400 to 1600 bytes. */
Status axoiConvert_8u32f_AC4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32f_C4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_AC4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_C3R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiConvert_8u32s_C4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);

/* Numbers rounded to integers, and to the nearest end of the type's range where they are beyond it. */
Status axoiConvert_32f16s_AC4R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
/* Rounding comes from the parameter here, not from the processor's mode. A value between two
   integers, such as 2.5, becomes 2 or 3 as roundMode demands, and then the range is applied:
   40000.7 ends as 32767 in whichever direction it was rounded. Rounding before limiting is what
   makes the result a valid int16_t even when rounding goes up from 32767.5. */
Status axoiConvert_32f16s_C1R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16s_C3R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16s_C4R(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
/* At the ends of the range the mode ceases to matter. -0.4 is rounded to 0 or to -1, and the -1 is
   then raised to 0. 65535.5 is rounded to 65535 or to 65536, and the latter is lowered to 65535.
   Between the ends, two modes can differ by one. */
Status axoiConvert_32f16u_AC4R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_C1R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_C3R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f16u_C4R(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_AC4R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_C1R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_C3R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8s_C4R(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
/* An image with values from 0 to 1 would come out with nothing but 0 and 1, because the numbers
   are rounded as they are: 0.2 becomes 0 or 1 according to the mode. axoiScale_32f8u with vMin 0
   and vMax 1 spreads them first and turns 0.2 into 51. */
Status axoiConvert_32f8u_AC4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_C3R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);
Status axoiConvert_32f8u_C4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode);

/* Values divided by 2^scaleFactor, rounded, and saturated. axoiConvert_32f32u_C1IRSfs puts integers in the place of its
   floats. */
Status axoiConvert_16s8s_C1RSfs(const int16_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* With scaleFactor 1 the whole source range fits: 65535 / 2 = 32767.5 is rounded to 32767 or
   32768, and the second is limited to 32767. With scaleFactor 0 the divisor is 1, and everything
   above 32767 becomes 32767. The factor is an exponent, not the divisor: passing 2 divides by 4. */
Status axoiConvert_16u16s_C1RSfs(const uint16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* To fit 16 unsigned bits into 7 the exponent is 9: 65535 / 512 is just under 128, so the result
   is 127 after rounding and limiting. With 8, the largest quotient is 255.99, and the upper half
   of the source would be cut off at 127. */
Status axoiConvert_16u8s_C1RSfs(const uint16_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* By the same formula a negative scaleFactor multiplies: with -3 the divisor is 1/8, and 1.5
   becomes 12. That keeps three binary digits of the fraction in an integer image. Rounding happens
   once, after the scaling; rounding 1.5 first would give 8 or 16. */
Status axoiConvert_32f16s_C1RSfs(const float *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f16u_C1RSfs(const float *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The largest int32_t, 2147483647, is not a float; the next one up is 2147483648. A test against
   the limit made in float must allow for this, or the conversion that follows would overflow.
   3000000000.0f becomes 2147483647 with scaleFactor 0 and 1500000000 with 1. */
Status axoiConvert_32f32s_C1RSfs(const float *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The pointer is void * because the elements change their type during the call: float before,
   uint32_t after. Both have 4 bytes, so each result fits where its source was, and one step serves
   both. Afterwards the caller has to read the memory as uint32_t; the float view of it no longer
   has a meaning. Negative numbers become 0. */
Status axoiConvert_32f32u_C1IRSfs(void *pSrcDst, int32_t srcDstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f32u_C1RSfs(const float *pSrc, int32_t srcStep, uint32_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f8s_C1RSfs(const float *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32f8u_C1RSfs(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* Division with rounding is not a shift. With scaleFactor 2, the value 7 is 1.75 and rounds to 2
   in a mode that takes the nearest, whereas 7 >> 2 drops the fraction and gives 1. With 16 the
   whole source range fits: -2147483648 becomes -32768, and 2147483647 becomes 32767. */
Status axoiConvert_32s16s_C1RSfs(const int32_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32s16u_C1RSfs(const int32_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The source reaches 4294967295, so 17 is the exponent that brings its whole range into int16_t:
   divided by 131072, the largest value is just under 32768 and ends as 32767. For uint16_t, in the
   next function, 16 does, since the sign needs no bit. */
Status axoiConvert_32u16s_C1RSfs(const uint32_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u16u_C1RSfs(const uint32_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u32s_C1RSfs(const uint32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u8s_C1RSfs(const uint32_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_32u8u_C1RSfs(const uint32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* The quotient is taken from a double, rounded in the given mode and limited to -32768 and 32767.
   100000.0 becomes 32767 with scaleFactor 0 and, divided by 4 with scaleFactor 2, 25000. For one
   image, choose the factor by its largest absolute value, so that the limit cuts nothing off. */
Status axoiConvert_64f16s_C1RSfs(const double *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f16u_C1RSfs(const double *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f8s_C1RSfs(const double *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
Status axoiConvert_64f8u_C1RSfs(const double *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);
/* With scaleFactor 0, 200 becomes 127, like everything above it. With 1, 200 becomes 100, and 255
   becomes 127 whichever way 127.5 is rounded. The result covers 0 to 127 and makes no use of the
   negative half; axoiScaleC_8u8s_C1R with mVal 1 and aVal -128 does. */
Status axoiConvert_8u8s_C1RSfs(const uint8_t *pSrc, int32_t srcStep, int8_t *pDst, int32_t dstStep, ImageSize roiSize, RoundingMode roundMode, int32_t scaleFactor);

/* The whole range of one type spread over the whole range of the other. */
Status axoiScale_8u16s_AC4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The ends decide the formula: 0 becomes -32768 and 255 becomes 32767. The range is 65535 wide,
   exactly 257 times 255, so the result is 257 * v - 32768 without rounding: 128 gives 32896 -
   32768 = 128. Black is therefore not 0 in the result. axoiConvert_8u16s keeps the numbers
   instead, with 0 as 0. */
Status axoiScale_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16s_C3R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16s_C4R(const uint8_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* Multiplies by 257, since 65535 / 255 is exactly that: 0 stays 0, 128 becomes 32896 and 255
   becomes 65535. Multiplying by 256 would stop at 65280, short of full white. Written in
   hexadecimal, the byte is simply repeated: 80 becomes 8080. */
Status axoiScale_8u16u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_C1R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_C3R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u16u_C4R(const uint8_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* The full int32_t range is 4294967295 wide, exactly 16843009 times 255. So v becomes 16843009 * v
   - 2147483648: 0 gives the smallest int32_t, 1 gives -2130640639 and 255 the largest, 2147483647.
   The product has to be formed in more than 32 signed bits, because for 255 it exceeds their range
   before the subtraction. */
Status axoiScale_8u32s_AC4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_C1R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_C3R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiScale_8u32s_C4R(const uint8_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);

/* The same, towards 8 bits. Some values come out one too large unless the hint is AccuracyHintHigh. */
Status axoiScale_16s8u_AC4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* The way back from axoiScale_8u16s: (v + 32768) / 257. -32768 becomes 0, 128 becomes 32896 / 257
   = 128 and 32767 becomes 255. The source value 0 lies at 127.5, in the middle of the grey scale,
   not at black. For an image whose numbers already run from 0 to 255, use axoiConvert_16s8u. */
Status axoiScale_16s8u_C1R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16s8u_C3R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16s8u_C4R(const int16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* Divides by 257, so 25700 becomes 100 and 65535 becomes 255. A value that axoiScale_8u16u made is
   an exact multiple and belongs to its old byte again. A test that compares such a round trip byte
   by byte has to pass AccuracyHintHigh, as the other hints allow a difference of one upwards. */
Status axoiScale_16u8u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_C1R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_C3R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_16u8u_C4R(const uint16_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* The divisor is 16843009, after adding 2147483648 to bring the smallest source value to 0. Source
   0 lies at 127.5, and numbers of ordinary size, such as -1000 to 1000, share its place: they
   differ by less than a thousandth of a step. Images with small numbers need axoiScaleC_32s8u_C1R
   and a factor of their own. */
Status axoiScale_32s8u_AC4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_C1R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_C3R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScale_32s8u_C4R(const int32_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);

/* 0 to 255 as vMin to vMax, and back. */
Status axoiScale_32f8u_AC4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
/* The result is (v - vMin) * 255 / (vMax - vMin). With vMin 0 and vMax 1, 0.2 becomes 51 and 1.0
   becomes 255. With vMin -1 and vMax 1, 0.6 becomes 1.6 * 255 / 2 = 204. The two bounds must
   differ, since their difference is the divisor. */
Status axoiScale_32f8u_C1R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
/* One vMin and one vMax serve the three channels, which keeps their proportions and thus the
   colours. If the channels have ranges of their own, take them apart with axoiCopy_32f_C3P3R and
   scale the planes one at a time with the C1R function. */
Status axoiScale_32f8u_C3R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_32f8u_C4R(const float *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
/* The result is vMin + v * (vMax - vMin) / 255: with 0 and 1, 51 becomes 0.2 and 255 becomes 1.0.
   The fraction 51 / 255 has no exact float, so expect the nearest one and compare with a
   tolerance. With vMin 0 and vMax 255, the numbers keep their values. */
Status axoiScale_8u32f_AC4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
Status axoiScale_8u32f_C3R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);
/* To undo the scaling, pass the same vMin and vMax to axoiScale_32f8u_C4R. The image itself does
   not record the range, so the caller has to keep the two numbers with it. The fourth channel is
   spread like the others: with 0 and 1, an alpha of 255 becomes 1.0. */
Status axoiScale_8u32f_C4R(const uint8_t *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, float vMin, float vMax);

/* ---- Mirrors ---- */

/* What mirrors turn round. */
typedef int32_t MirrorAxis;
/* The names are plain int constants, and MirrorAxis is an int32_t, not the type of this enum. That
   fixes the parameter's size at 4 bytes for all compilers, but the compiler also accepts other
   integers in its place. The numbers are part of the binary interface: a new value goes at the
   end, and existing ones keep theirs. */
enum {
    /* Row y changes places with row height - 1 - y; the columns stay. In an image of 5 rows, 0 and
       4 are exchanged, then 1 and 3, and row 2 stays. */
    MirrorTopBottom = 0,
    /* Column x changes places with column width - 1 - x, so the row 1, 2, 3, 4 becomes 4, 3, 2, 1.
       Rows stay where they are. */
    MirrorLeftRight = 1,
    /* Both exchanges, in either order: (x, y) goes to (width - 1 - x, height - 1 - y), which is a
       half turn. In a 4 x 3 image, the pixel (0, 0) goes to (3, 2). Width and height stay as they
       are. */
    MirrorBothAxes = 2,
    /* Gives the picture that axoiTranspose gives, (x, y) going to (y, x), but counts the region
       differently. For a source 6 wide and 4 high, axoiTranspose takes 6 x 4 and this takes 4 x 6.
       With the wrong one of the two, rows would be read and written beyond the images. */
    MirrorMainDiagonal = 3, /* between C1R images that have no byte in common; roiSize is the destination's */
    /* The other diagonal: for a source of width w and height h, (x, y) goes to (h - 1 - y, w - 1 -
       x). The first pixel ends in the last corner, and the corners at the other two ends of the
       diagonal keep their content. */
    MirrorAntiDiagonal = 4
};
/* In place, two rows or pixels have to be exchanged, not copied: copying row 0 over the last row
   first would destroy what row 0 needs. With an odd number the middle one stays. Calling the
   function twice with the same axis restores the image for the top-bottom, left-right and
   both-axes values. */
Status axoiMirror_16s_AC4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16s_AC4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
/* Among the 16s functions, this is the layout for which MirrorMainDiagonal is meant; there the
   destination's rows are as long as the source's columns. For the first three axis values, source
   and destination have the same width and height, and roiSize describes both. */
Status axoiMirror_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
/* Reversing a row moves whole pixels: (1, 2, 3), (4, 5, 6) becomes (4, 5, 6), (1, 2, 3) with
   MirrorLeftRight. Calling the C1IR function with three times the width would give 6, 5, 4, 3, 2,
   1, with the channels in reverse as well. */
Status axoiMirror_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_AC4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_AC4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
/* For a quarter turn clockwise, follow a transposition with MirrorLeftRight: (x, y) goes to (y, x)
   and then to (h - 1 - y, x), so the first corner ends at the upper right. The second call works
   on the transposed image, so its region is the turned one: 4 x 6 for a source of 6 x 4. */
Status axoiMirror_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_AC4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_AC4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
/* The values are moved and not computed, so a float image keeps its exact bits, and mirroring it
   back gives the first image again. The steps are in bytes and independent: the destination may
   have other padding than the source, which one step in the in-place form can't express. */
Status axoiMirror_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_AC4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_AC4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
/* Two images are needed when the source has to survive or when the diagonal value is used. With
   it, and images that overlap, a written pixel could be one whose old value is still to be read;
   the condition at the enum that no byte is shared excludes this. */
Status axoiMirror_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_C3IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_C4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_32s_C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_8u_AC4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_8u_AC4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
/* With MirrorMainDiagonal and a source of 100 x 20 pixels, the destination has rows of 20 bytes
   and 100 of them. A destination step of 64 is enough then, though the source needs at least 100.
   Take each step from its own image and don't derive one from the other. */
Status axoiMirror_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);
Status axoiMirror_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize, MirrorAxis axis);
/* The four elements of a pixel stay together and in order, alpha included, so (1, 2, 3, 4), (5, 6,
   7, 8) becomes (5, 6, 7, 8), (1, 2, 3, 4) with MirrorLeftRight. The result for MirrorBothAxes is
   the same as two calls, one for each axis, with an image between them. */
Status axoiMirror_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, MirrorAxis axis);

/* Rows become columns. roiSize is the source's; in place it is a square. */
Status axoiTranspose_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* The destination has width and height exchanged. For a source 6 wide and 4 high, allocate 4 x 6:
   its rows need 8 bytes and there are 6 of them, while the source has 4 rows of 12 bytes. The
   pixel (5, 0), last in the first row, becomes (0, 5), first in the last row. */
Status axoiTranspose_16s_C1R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
/* In place the region must be square because it is turned within its own rows. In a region 6 wide
   and 4 high, the pixel (5, 0) would belong to row 5, which is outside the region. In a square,
   (x, y) and (y, x) exchange places, and the pixels with x equal to y stay. */
Status axoiTranspose_16s_C3IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_16s_C3R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_16s_C4IR(int16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_16s_C4R(const int16_t *pSrc, int32_t srcStep, int16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_16u_C1R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_16u_C3IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* A pixel of three elements moves as one: (1, 2, 3) at column 1 of row 0 appears as (1, 2, 3) at
   column 0 of row 1. For a region of 100 x 20, a source row has 600 bytes and a destination row
   120. */
Status axoiTranspose_16u_C3R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_16u_C4IR(uint16_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_16u_C4R(const uint16_t *pSrc, int32_t srcStep, uint16_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_32f_C1IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_32f_C1R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_32f_C3IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_32f_C3R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_32f_C4IR(float *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_32f_C4R(const float *pSrc, int32_t srcStep, float *pDst, int32_t dstStep, ImageSize roiSize);
/* The one transposition of complex numbers here, with two separate images and one channel. The
   pair of real and imaginary part moves together as a single element; transposing them as a C1R
   float image of double width would separate the two. */
Status axoiTranspose_32fc_C1R(const Complex32f *pSrc, int32_t srcStep, Complex32f *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* For a quarter turn counterclockwise, transpose and then mirror with MirrorTopBottom: (x, y) goes
   to (y, x) and then to (y, w - 1 - x), so the first corner ends at the lower left. The mirror
   call gets the exchanged size, which for a 6 x 4 source is 4 x 6. */
Status axoiTranspose_32s_C1R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_32s_C3IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_32s_C3R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_32s_C4IR(int32_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_32s_C4R(const int32_t *pSrc, int32_t srcStep, int32_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* Transposing twice restores the image, but the second call needs the exchanged region: 6 x 4 in
   the first, 4 x 6 in the second. Code that passes one size to both works for squares and fails
   for other shapes, so test with an image that isn't square. */
Status axoiTranspose_8u_C1R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_8u_C3IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
Status axoiTranspose_8u_C3R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);
Status axoiTranspose_8u_C4IR(uint8_t *pSrcDst, int32_t srcDstStep, ImageSize roiSize);
/* Alpha moves with the colours, since a pixel is treated as one unit of 4 bytes. For a source of
   640 x 480 the destination has rows of 480 pixels, or 1920 bytes, and 640 of them. */
Status axoiTranspose_8u_C4R(const uint8_t *pSrc, int32_t srcStep, uint8_t *pDst, int32_t dstStep, ImageSize roiSize);

/* ---- Linear scaling ---- */

/* dst = src * mVal + aVal, rounded in the caller's mode and saturated. AccuracyHintHigh computes in double precision,
   other hints in single precision unless both images are 64f. With mVal 1 and aVal 0 an image is converted or
   copied. */
Status axoiScaleC_16s16u_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* The product comes before the sum: 10 with mVal 2 and aVal 5 gives 25, not 30. To compute (src -
   100) * 0.5, multiply out and pass mVal 0.5 and aVal -50: 300 then gives 100. The destination is
   float, so a fraction such as 0.5 is kept and the range is not a concern for ordinary factors. */
Status axoiScaleC_16s32f_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* Shows where the hint matters. With source 1, mVal 1 and aVal 16777216, the sum is 16777217.
   Double precision gives exactly this; single precision has no such number and gives 16777216 when
   rounding to nearest. For results below that size that are whole numbers, the two agree as long
   as mVal and aVal are themselves exact in float. */
Status axoiScaleC_16s32s_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* A double destination alone does not make the computation double: the source is int16_t, so with
   other hints the result has the precision of a float, about 7 decimal digits, stored in 8 bytes.
   Pass AccuracyHintHigh if the extra digits are wanted. */
Status axoiScaleC_16s64f_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16s8s_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* The range is applied after the whole formula. Source 1000 with mVal 0.1 and aVal 50 gives 150,
   which fits, and 3000 gives 350, which becomes 255. -1000 gives -50, which becomes 0. Limiting
   the product before adding would turn the last into 50. */
Status axoiScaleC_16s8u_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* In the in-place form the two numbers still follow the step, with the region after them. mVal and
   aVal are both double and stand side by side, so exchanging them compiles: for 100 with 2 and 5,
   the result is 205, and in the other order 502. The old pixels are gone afterwards, and values
   that were limited can't be recovered. */
Status axoiScaleC_16s_C1IR(int16_t *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16s_C1R(const int16_t *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal 1 and aVal -32768, the unsigned range moves onto the signed one: 0 becomes -32768,
   32768 becomes 0 and 65535 becomes 32767. Nothing is cut off. With aVal 0, values above 32767
   would be limited to it. */
Status axoiScaleC_16u16s_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16u32f_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16u32s_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16u64f_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16u8s_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* Shows a window of a 16-bit image in 8 bits. For 1000 as black and 3000 as white, mVal is 255 /
   2000 = 0.1275 and aVal is -1000 * 0.1275 = -127.5. Then 1000 gives 0 and 3000 gives 255, while
   500 gives -63.75 and becomes 0, and what lies above 3000 becomes 255. */
Status axoiScaleC_16u8u_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal -1 and aVal 65535 the image is inverted in place: 0 becomes 65535 and 65535 becomes 0.
   The intermediate product is negative, but it is held in floating point and limited after the
   sum, so it is not cut off at 0. A second call restores the image. */
Status axoiScaleC_16u_C1IR(uint16_t *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_16u_C1R(const uint16_t *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* There is no rounding parameter as in axoiConvert_32f16s_C1R; the floating-point mode in force
   when the function is called decides. In the usual mode, which rounds to the nearest and halves
   to the even number, 2.5 becomes 2 and 3.5 becomes 4. Code that needs another rule has to set the
   mode before the call and restore it after. */
Status axoiScaleC_32f16s_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32f16u_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32f32s_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal 1 and aVal 0 the floats are converted, and each has an exact double. With other
   factors the hint decides: mVal 0.1 is not exact in either precision, but as a double it is
   closer to a tenth by about nine decimal digits. */
Status axoiScaleC_32f64f_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32f8s_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal 255 and aVal 0, an image from 0 to 1 fills the 8-bit range: 1.0 gives 255, and 1.2
   gives 306, limited to 255. axoiScale_32f8u_C1R with vMin 0 and vMax 1 describes the same line by
   its ends instead of by factor and offset. */
Status axoiScaleC_32f8u_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32f_C1IR(float *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
/* From float to float there is no rounding to integers: 0.3 with mVal 2 stays near 0.6.
   AccuracyHintHigh still has an effect, because product and sum are formed in double and rounded
   to float once at the end, not after each of the two operations. */
Status axoiScaleC_32f_C1R(const float *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s16s_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s16u_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s32f_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s64f_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s8s_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s8u_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_32s_C1IR(int32_t *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
/* In single precision the source itself can lose digits before it is multiplied. 16777217 with
   mVal 2 gives 33554434 in double precision; as a float the source would be 16777216 and the
   result 33554432. Use AccuracyHintHigh for 32-bit integers above 16777216 in size. The result is
   limited too: 2000000000 * 2 becomes 2147483647. */
Status axoiScaleC_32s_C1R(const int32_t *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_64f16s_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_64f16u_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* The source is double but the destination float, so the condition that both be 64f is not met,
   and a hint other than AccuracyHintHigh leads to single precision. This matters when two large
   numbers cancel: 100000000.5 with aVal -100000000 gives 0.5 in double, but 0 in float, where the
   source has already been rounded to 100000000. */
Status axoiScaleC_64f32f_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_64f32s_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_64f8s_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_64f8u_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_64f_C1IR(double *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
/* Both images are 64f, so the computation is in double precision whatever the hint says. The
   in-place function above follows the same rule, its one image being source and destination. No
   conversion to a smaller type follows, so nothing is limited to an integer range. */
Status axoiScaleC_64f_C1R(const double *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8s16s_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8s16u_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8s32f_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8s32s_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8s64f_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal 1 and aVal 128, the signed range moves onto the unsigned one: -128 becomes 0, 0
   becomes 128 and 127 becomes 255. The differences between pixels stay. axoiConvert_8s8u_C1Rs
   makes 0 out of all negative values instead. */
Status axoiScaleC_8s8u_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal -1 and aVal 0 the signs are changed in place. The range is not symmetric: -128 gives
   128, which is limited to 127. A second call therefore brings back every value except -128, which
   ends as -127. */
Status axoiScaleC_8s_C1IR(int8_t *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8s_C1R(const int8_t *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8u16s_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, int16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* With mVal 257 and aVal 0 this has the same end points as axoiScale_8u16u_C1R, 0 to 0 and 255 to
   65535. The results are whole numbers below 16777216, and 257 is exact in float, so both
   precisions give the same image. */
Status axoiScaleC_8u16u_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, uint16_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8u32f_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, float *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8u32s_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, int32_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
Status axoiScaleC_8u64f_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, double *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* Undoes axoiScaleC_8s8u_C1R with aVal 128: here mVal 1 and aVal -128 turn 0 into -128, 128 into 0
   and 255 into 127. With aVal 0, on the other hand, the values from 128 to 255 would all become
   127. */
Status axoiScaleC_8u8s_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, int8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);
/* Raises the contrast round the middle grey in place: with mVal 1.5 and aVal -64, 128 stays 128,
   200 becomes 236, and 20 gives -34, limited to 0. The offset follows from the value that shall
   stay: 128 - 128 * 1.5 = -64. */
Status axoiScaleC_8u_C1IR(uint8_t *pSrcDst, int32_t srcDstStep, double mVal, double aVal, ImageSize roiSize, AccuracyHint hint);
/* With mVal 1 and aVal 0 the types on both sides are equal, so the image is copied, as
   axoiCopy_8u_C1R would do. With mVal 0 the source has no influence, and a byte image takes the
   value aVal, rounded and limited to 0 to 255. */
Status axoiScaleC_8u_C1R(const uint8_t *pSrc, int32_t srcStep, double mVal, double aVal, uint8_t *pDst, int32_t dstStep, ImageSize roiSize, AccuracyHint hint);

#ifdef __cplusplus
}
#endif

#endif
