/* Moving pixels: copies, borders, conversion between element types. */
#ifndef AXOI_DATAMOVE_H
#define AXOI_DATAMOVE_H

#include "types.h"

#ifdef __cplusplus
extern "C" {
#endif

/* ---- Copies ---- */

/* ---- Borders ---- */

/* ---- Conversion ---- */

#ifdef __cplusplus
}
#endif

#endif
