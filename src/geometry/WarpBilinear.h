#pragma once

#include "axoi/geometry.h"
#include "core/types.h"

namespace own {

/// Volumes of one plane are warped by these, too.
template <class T, int Channels = 1, bool back = false>
Status warpBilinear(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, T *dst, s32 dstStep,
                    ImageRect dstRoi, const double (*coeffs)[4], SampleInterpolation interpolation, u8 *buffer);
Status warpBilinearBufferSize(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, WarpDirection direction,
                              const double (*coeffs)[4], SampleInterpolation interpolation, s32 *size);

} // namespace own
