/* Fourier transforms. */
#ifndef AXOI_TRANSFORM_H
#define AXOI_TRANSFORM_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

#ifdef __cplusplus
}
#endif

#endif
