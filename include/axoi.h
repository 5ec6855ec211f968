/* Image processing on pixels in the caller's memory.

   An image is a pointer to the first pixel of the region, a row step in bytes and the region's size. A name tells the
   operation, the element type and the layout: axoiCopy_8u_C3R copies pixels of three bytes. AC4 is four channels of
   which the last, alpha, stays as it is; I works in place; Sfs divides an integer result by 2^scaleFactor; L is the
   same function again.

   Functions that compute each pixel from the same pixel of their sources may write onto a source, with the same pointer
   and step, unless their pixels are larger than its. Steps should be whole elements: where one isn't, some functions
   take it as it is, others round it down. Some functions take steps of zero and below, others return StatusBadStep.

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
