#pragma once

#include "core/arraymath.h"

namespace own {

/// More elementary functions of arrays, as those in arraymath.h. No exported function has these: they complete what
/// families may build on, and tests call them.
s32 mathSin_32f(const float *src, float *dst, ptrdiff_t length);
s32 mathCos_64f(const double *src, double *dst, ptrdiff_t length);
s32 mathCosLow_64f(const double *src, double *dst, ptrdiff_t length); // to 27 bits up to 2^23

/// The same, evaluated in double precision and rounded once.
s32 mathSinAccurate_32f(const float *src, float *dst, ptrdiff_t length);
s32 mathCosAccurate_32f(const float *src, float *dst, ptrdiff_t length);

} // namespace own
