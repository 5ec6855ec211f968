#pragma once

#include "stats/Norm.h"

namespace own {

/// The norm of an array of n elements, or of the difference of two, n at least 1. Of L2 it is the square. The sum of
/// floats depends on the first array's address. No exported function has these.
template <Norm N, class T, class Result>
void arrayNorm(const T *array, s32 n, Result *norm);
template <Norm N, class T, class Result>
void arrayNorm(const T *array1, const T *array2, s32 n, Result *norm);

template <class T, class Result = T>
using ArrayNorm = void(const T *, s32, Result *);
template <class T, class Result = T>
using ArrayNormDiff = void(const T *, const T *, s32, Result *);

inline constexpr ArrayNorm<float> *ownNormInf_32f = arrayNorm<Norm::Inf>, *ownNormL1_32f = arrayNorm<Norm::L1>,
                                  *ownNormL2Sqr_32f = arrayNorm<Norm::L2>;
inline constexpr ArrayNorm<double> *ownNormInf_64f = arrayNorm<Norm::Inf>, *ownNormL1_64f = arrayNorm<Norm::L1>,
                                   *ownNormL2Sqr_64f = arrayNorm<Norm::L2>;
inline constexpr ArrayNorm<s16, s32> *ownNormInf_16s = arrayNorm<Norm::Inf>, *ownNormL1_16s = arrayNorm<Norm::L1>;

inline constexpr ArrayNormDiff<float> *ownNormDiffInf_32f = arrayNorm<Norm::Inf>,
                                      *ownNormDiffL1_32f = arrayNorm<Norm::L1>,
                                      *ownNormDiffL2Sqr_32f = arrayNorm<Norm::L2>;
inline constexpr ArrayNormDiff<double> *ownNormDiffInf_64f = arrayNorm<Norm::Inf>,
                                       *ownNormDiffL1_64f = arrayNorm<Norm::L1>,
                                       *ownNormDiffL2Sqr_64f = arrayNorm<Norm::L2>;
inline constexpr ArrayNormDiff<s16, s32> *ownNormDiffInf_16s = arrayNorm<Norm::Inf>,
                                         *ownNormDiffL1_16s = arrayNorm<Norm::L1>;
inline constexpr ArrayNormDiff<s16, s64> *ownNormDiffL2Sqr_16s = arrayNorm<Norm::L2>;

} // namespace own
