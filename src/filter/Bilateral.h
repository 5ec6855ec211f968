#pragma once

#include "core/types.h"
#include "filter/Bordered.h"

namespace own {

/// What the pixels of a window weigh: exp(-D^2 / (2 range)) exp(-(dx^2 + dy^2) / (2 space)), where D is how much a
/// pixel differs from the middle one. Whatever one of the factors makes too light weighs nothing.
struct Gaussians {
    s32 reach;    // of the window, from the middle
    bool disk;    // the window is one, and the limits are exp(-25); else exp(-35) for the first factor alone
    bool squared; // D^2 of three channels is the sum of their squares; else the square of the sum of their magnitudes
    double range, space;
};

/// Images of the same size, each with its source.
template <class T>
struct BilateralTask {
    Gaussians weights;
    const T *const *src;
    const s32 *srcStep;
    T *const *dst;
    const s32 *dstStep;
    ImageSize size;
    BorderMode border;
    const T *constant; // for each channel or image
};

/// Gives every pixel the mean of its window by these weights. For u8, float and double. Three channels share a weight,
/// and so do three images of one channel.
template <int Channels, int Images, class T>
void bilateral(const BilateralTask<T> &);

} // namespace own
