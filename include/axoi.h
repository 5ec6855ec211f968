/* Image processing on pixels in the caller's memory.

   An image is a pointer to the first pixel of the region, a row step in bytes and the region's size. A name tells the
   operation, the element type and the layout, as axoiCopy_8u_C3R:

       8u 16u 32u   whole numbers of so many bits    C1 C3 C4   so many channels in each pixel
       8s 16s 32s   with a sign                      AC4        four, of which the last, alpha, stays as it is
       32f 64f      floating-point numbers           P3 P4      a plane for each channel
       32fc         complex ones                     R          a region of an image
       16u32f       from one to the other            M          where a mask is not 0
       _L           the same function again          I          in place
                                                     Sfs        integer results are divided by 2^scaleFactor

   Only axoiAlphaComp and axoiAlphaPremul give AC4 images another alpha.

   Functions that compute each pixel from the same pixel of their sources may write onto a source, with the same pointer
   and step, unless their pixels are larger than its. Steps should be whole elements: where one isn't, some functions
   take it as it is, others round it down. Some functions take steps of zero and below, others return StatusBadStep.

   A step shorter than its row is refused by axoiBlockMinMax, axoiComputeThreshold, axoiDeconv, axoiHistogram,
   axoiLUTPalette, axoiMoments, axoiFilter, axoiFilterBox, axoiDilate3x3, axoiErode3x3 and axoiFilterMedian_32f, and for
   the destination by axoiFilterBorder and axoiFilterBilateral. All others trust it, and rows overlap.

   What an Init has prepared serves any number of calls, also at the same time. It may be copied, to memory that begins
   as far behind a multiple of 64 bytes. */
#ifndef AXOI_H
#define AXOI_H

#include "axoi/arith.h"
#include "axoi/compare.h"
#include "axoi/core.h"
#include "axoi/datamove.h"
#include "axoi/features.h"
#include "axoi/filter.h"
#include "axoi/geometry.h"
#include "axoi/stats.h"
#include "axoi/testimage.h"
#include "axoi/transform.h"
#include "axoi/volume.h"

#endif
