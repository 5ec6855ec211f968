/* Numbers about images. */
#ifndef AXOI_STATS_H
#define AXOI_STATS_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

#ifdef __cplusplus
}
#endif

#endif
