/* Resizing. */
#ifndef AXOI_GEOMETRY_H
#define AXOI_GEOMETRY_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

#ifdef __cplusplus
}
#endif

#endif
