/* Arithmetic on pixels. */
#ifndef AXOI_ARITH_H
#define AXOI_ARITH_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Arithmetic ---- */

/* ---- Functions of one value ---- */

#ifdef __cplusplus
}
#endif

#endif
