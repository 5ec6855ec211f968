/* Neighbourhood filters. */
#ifndef AXOI_FILTER_H
#define AXOI_FILTER_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

#ifdef __cplusplus
}
#endif

#endif
