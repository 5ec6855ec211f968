/* Image processing on pixels in the caller's memory.

   An image is a pointer to the first pixel of the region, a row step in bytes and the region's size. A name tells the
   operation, the element type and the layout: axoiCopy_8u_C3R copies pixels of three bytes. AC4 is four channels of
   which the last, alpha, stays as it is; I works in place; Sfs divides an integer result by 2^scaleFactor; L is the
   same function again. */
#ifndef AXOI_H
#define AXOI_H

#include "axoi/arith.h"
#include "axoi/core.h"
#include "axoi/datamove.h"
#include "axoi/filter.h"
#include "axoi/geometry.h"
#include "axoi/stats.h"
#include "axoi/transform.h"

#endif
