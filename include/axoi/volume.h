/* Volumes: planes of voxels with one channel.

       axorResize Remap WarpAffine    as those of images
       axorFilterBorder FilterMedian  any kernel, and medians; axorFilter without borders
       axorCopyConstBorder            and Replicate: in datamove.h

   A volume lies in one block, with a step from row to row and one from plane to plane (V), or each plane lies anywhere
   and an array tells where (PV). */
#ifndef AXOI_VOLUME_H
#define AXOI_VOLUME_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Resizing, remaps and warps ---- */

/* Resizes by a factor and a shift along each axis. The part srcVoi of the source becomes destination voxels, of which
   those in dstVoi are written; the query tells where it lands. Interpolations go on into the volume around it. */
Status axorGetResizeCuboid(VolumeCuboid srcVoi, VolumeCuboid *pDstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation);
/* Neither the factors nor the element type is an argument here, so one buffer serves all the
   element types and goes on fitting when only factors or shifts change. It has to be asked for
   again when a cuboid or the interpolation changes. The destination cuboid has to be known first,
   which is what axorGetResizeCuboid is for. Look at the status before using *pSize, since a
   failing query may or may not have filled it in. */
Status axorResizeGetBufSize(VolumeCuboid srcVoi, VolumeCuboid dstVoi, int32_t numChannels, SampleInterpolation interpolation, int32_t *pSize);
/* pSrc and pDst are arrays with one pointer for each plane, and one row step holds for all planes
   of a volume. The pointers themselves are const, so the call writes voxels but never puts other
   planes in the array. In C an int16_t ** needs a cast to become the type of pSrc; in C++ it
   converts by itself. */
Status axorResize_16s_C1PV(const int16_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, int16_t *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
/* Steps count bytes, the row step before the plane step. With 100 x 50 voxels of 16 bits in a
   plane, srcStep is at least 200 and, for rows packed closely, srcPlaneStep is 200 * 50 = 10000. A
   row step of 201 would not be whole elements. As both are an int32_t, the compiler says nothing
   when they are swapped. */
Status axorResize_16s_C1V(const int16_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, int16_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorResize_16u_C1PV(const uint16_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, uint16_t *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorResize_16u_C1V(const uint16_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, uint16_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorResize_32f_C1PV(const float *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, float *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorResize_32f_C1V(const float *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, float *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorResize_8u_C1PV(const uint8_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, uint8_t *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorResize_8u_C1V(const uint8_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, uint8_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, double xFactor, double yFactor, double zFactor, double xShift, double yShift, double zShift, SampleInterpolation interpolation, uint8_t *pBuffer);

/* Take each voxel from a position of the source, which three maps tell, or the inverse of an affine transform.
   Positions outside srcVoi leave the destination as it is. The interpolation is lower where the volume is thin; one of
   a single plane is an image. Only such a warp needs the buffer. */
Status axorRemap_16u_C1PV(const uint16_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, const float *const *pxMap, const float *const *pyMap, const float *const *pzMap, int32_t mapStep, uint16_t *const *pDst, int32_t dstStep, VolumeSize dstVolume, SampleInterpolation interpolation);
/* There is no destination cuboid: the maps have as many elements as dstVolume, and all three share
   mapStep and mapPlaneStep. To write only a part of a volume, move pDst and the three map pointers
   to the same first voxel and pass the size of the part. */
Status axorRemap_16u_C1V(const uint16_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, const float *pxMap, const float *pyMap, const float *pzMap, int32_t mapStep, int32_t mapPlaneStep, uint16_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeSize dstVolume, SampleInterpolation interpolation);
Status axorRemap_32f_C1PV(const float *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, const float *const *pxMap, const float *const *pyMap, const float *const *pzMap, int32_t mapStep, float *const *pDst, int32_t dstStep, VolumeSize dstVolume, SampleInterpolation interpolation);
Status axorRemap_32f_C1V(const float *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, const float *pxMap, const float *pyMap, const float *pzMap, int32_t mapStep, int32_t mapPlaneStep, float *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeSize dstVolume, SampleInterpolation interpolation);
/* The maps hold floats whatever the voxels are, so their step is not that of the destination. For
   rows of 100 voxels, dstStep is at least 100 bytes here but mapStep at least 400. */
Status axorRemap_8u_C1PV(const uint8_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, const float *const *pxMap, const float *const *pyMap, const float *const *pzMap, int32_t mapStep, uint8_t *const *pDst, int32_t dstStep, VolumeSize dstVolume, SampleInterpolation interpolation);
Status axorRemap_8u_C1V(const uint8_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, const float *pxMap, const float *pyMap, const float *pzMap, int32_t mapStep, int32_t mapPlaneStep, uint8_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeSize dstVolume, SampleInterpolation interpolation);
/* Unlike the query for resizing, this one takes the coefficients, so ask again when the transform
   changes and not only when the cuboids do. The element type is no argument, and the answer holds
   for voxels of 8 and 16 bits and for floats. */
Status axorWarpAffineGetBufSize(VolumeSize srcVolume, VolumeCuboid srcVoi, VolumeCuboid dstVoi, const double coeffs[3][4], int32_t numChannels, SampleInterpolation interpolation, int32_t *pSize);
/* The coefficients lead from source to destination, and each row ends with the shift of its axis.
   With the rows 1 0 0 5, 0 1 0 0 and 0 0 1 0, source column 2 lands in column 7, so destination
   column 7 is read from 7 - 5 = 2. The transform must have an inverse: if the left 3 x 3 part has
   determinant 0, there is no position to read from. */
Status axorWarpAffine_16u_C1PV(const uint16_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, uint16_t *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, const double coeffs[3][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorWarpAffine_16u_C1V(const uint16_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, uint16_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, const double coeffs[3][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorWarpAffine_32f_C1PV(const float *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, float *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, const double coeffs[3][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorWarpAffine_32f_C1V(const float *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, float *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, const double coeffs[3][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorWarpAffine_8u_C1PV(const uint8_t *const *pSrc, VolumeSize srcVolume, int32_t srcStep, VolumeCuboid srcVoi, uint8_t *const *pDst, int32_t dstStep, VolumeCuboid dstVoi, const double coeffs[3][4], SampleInterpolation interpolation, uint8_t *pBuffer);
Status axorWarpAffine_8u_C1V(const uint8_t *pSrc, VolumeSize srcVolume, int32_t srcStep, int32_t srcPlaneStep, VolumeCuboid srcVoi, uint8_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeCuboid dstVoi, const double coeffs[3][4], SampleInterpolation interpolation, uint8_t *pBuffer);

/* ---- Filters ---- */

typedef struct VolumeFilterSpec VolumeFilterSpec;

/* Weight the voxels around each one with a kernel, whose taps lie as the voxels do. Sums of whole taps are divided. The
   border is a BorderMode, with 0x1000 and 0x2000 for planes that are in memory before the first one and after the last;
   0x30F0 says that all is. */
Status axorFilterBorderGetSize(VolumeSize kernelVolume, VolumeSize dstVolume, ElementType dataType, ElementType kernelType, int32_t numChannels, int32_t *pSpecSize, int32_t *pBufSize);
/* The functions with _L have the same arguments and the same specification type as those without.
   The compiler therefore can't tell when a query, an Init and a filter of the two families are
   mixed; keep to one family from the query to the last call. */
Status axorFilterBorderGetSize_L(VolumeSize kernelVolume, VolumeSize dstVolume, ElementType dataType, ElementType kernelType, int32_t numChannels, int32_t *pSpecSize, int32_t *pBufSize);
/* The kernel type is in the name, so the query before it must have been given ElementType16s as
   kernelType, while dataType is the type of the voxels. The divisor brings sums of whole taps back
   into range: with 3 x 3 x 3 taps of 1 and a divisor of 27, voxels that are all 10 add up to 270
   and give 10 again. It must not be 0. */
Status axorFilterBorderInit_16s(const int16_t *pKernel, VolumeSize kernelVolume, int32_t divisor, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
Status axorFilterBorderInit_16s_L(const int16_t *pKernel, VolumeSize kernelVolume, int32_t divisor, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
/* Taps that are floats take no divisor, so scale them beforehand: for a mean of 3 x 3 x 3 voxels
   each tap is 1 / 27. The query for this one needs ElementType32f as kernelType, and that for the
   64f form ElementType64f. */
Status axorFilterBorderInit_32f(const float *pKernel, VolumeSize kernelVolume, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
Status axorFilterBorderInit_32f_L(const float *pKernel, VolumeSize kernelVolume, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
Status axorFilterBorderInit_64f(const double *pKernel, VolumeSize kernelVolume, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
Status axorFilterBorderInit_64f_L(const double *pKernel, VolumeSize kernelVolume, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
/* The plane step comes before the row step here and in the medians, the other way round than in
   axorResize, axorRemap, axorWarpAffine and axorFilter. Both are an int32_t, so a call copied from
   one of those compiles with the steps swapped. */
Status axorFilterBorder_16s_C1V(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const int16_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterBorder_16s_C1V_L(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const int16_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
/* The specification must have been made with ElementType16u as dataType; StatusSpecMismatch stands
   for one of another type. It is const here and Init never saw dstVolume, so it can serve many
   calls, but the buffer was measured for one dstVolume and has to be asked for again for a larger
   one. */
Status axorFilterBorder_16u_C1V(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const uint16_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterBorder_16u_C1V_L(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const uint16_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
/* The border is a sum of one kind and its flags. BorderReplicate with the rows above and the
   planes before in memory is 1 + 0x10 + 0x1000 = 0x1011. A flag promises that the voxels on that
   side can be read, so pSrc then points into a larger volume and the filter reads before it. */
Status axorFilterBorder_32f_C1V(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const float *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterBorder_32f_C1V_L(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const float *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterBorder_64f_C1V(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const double *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterBorder_64f_C1V_L(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const double *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
/* pBorderValue points to a value of the voxels' own type, a single one as there is one channel; it
   belongs to BorderConstant. */
Status axorFilterBorder_8u_C1V(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const uint8_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterBorder_8u_C1V_L(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const uint8_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);

/* The medians of the voxels around each one; all sides of the mask are odd. */
Status axorFilterMedianGetSize(VolumeSize maskVolume, VolumeSize dstVolume, ElementType dataType, int32_t numChannels, int32_t *pSpecSize, int32_t *pBufSize);
/* The mask must be the one that the query was given. The result has the same C type as a
   specification from axorFilterBorderInit, so only the status of a call, not the compiler, can
   tell that the wrong one was passed. */
Status axorFilterMedianInit(VolumeSize maskVolume, ElementType dataType, int32_t numChannels, VolumeFilterSpec *pSpec);
/* With odd sides the mask holds an odd number of voxels, so one of them is the middle: of 3 x 3 x
   3 = 27 it is the 14th in order. No mean of two values is needed. The steps are in the order of
   axorFilterBorder, planes first. */
Status axorFilterMedian_16s_C1V(const int16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, int16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const int16_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterMedian_16u_C1V(const uint16_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, uint16_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const uint16_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterMedian_32f_C1V(const float *pSrc, int32_t srcPlaneStep, int32_t srcStep, float *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const float *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterMedian_64f_C1V(const double *pSrc, int32_t srcPlaneStep, int32_t srcStep, double *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const double *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);
Status axorFilterMedian_8u_C1V(const uint8_t *pSrc, int32_t srcPlaneStep, int32_t srcStep, uint8_t *pDst, int32_t dstPlaneStep, int32_t dstStep, VolumeSize dstVolume, BorderMode border, const uint8_t *pBorderValue, const VolumeFilterSpec *pSpec, uint8_t *pBuffer);

/* Convolution: the kernel is turned, and its tap at the anchor lies on the voxel. All voxels that it needs are in
   memory. The buffer may be null. */
Status axorFilterGetBufSize(VolumeSize dstVolume, VolumeSize kernelVolume, int32_t numChannels, int32_t *pSize);
/* Taps are int32_t even though voxels have 16 bits, and no specification is made: kernel, anchor
   and divisor go into each call. The query before it takes dstVolume first and kernelVolume
   second, the reverse of axorFilterBorderGetSize, and both have the same type. */
Status axorFilter_16s_C1PV(const int16_t *const *pSrc, int32_t srcStep, int16_t *const *pDst, int32_t dstStep, VolumeSize dstVolume, const int32_t *pKernel, VolumeSize kernelVolume, VolumePoint anchor, int32_t divisor, uint8_t *pBuffer);
/* Along a row, tap j meets source voxel x + anchor - j. Taps 1 2 3 with anchor 1 over voxels a b c
   give 3 a + 2 b + c, where axorFilterBorder gives a + 2 b + 3 c; turn the kernel along all axes
   to go from one to the other. With anchor 0 the same kernel reads from x - 2 to x, so two voxels
   before pSrc must be readable. */
Status axorFilter_16s_C1V(const int16_t *pSrc, int32_t srcStep, int32_t srcPlaneStep, int16_t *pDst, int32_t dstStep, int32_t dstPlaneStep, VolumeSize dstVolume, const int32_t *pKernel, VolumeSize kernelVolume, VolumePoint anchor, int32_t divisor, uint8_t *pBuffer);

#ifdef __cplusplus
}
#endif

#endif
