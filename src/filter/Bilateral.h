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

/// Gives every pixel the mean of its window by these weights. For u8, float and double; three channels share a weight.
template <int Channels, class T>
void bilateral(const Gaussians &, const Bordered &source, Rows<T> dst, Bordered::Room);
template <class T>
void bilateral(const Gaussians &, const Bordered &source, const Rows<const T> (&planes)[3], const Rows<T> (&dst)[3],
               Bordered::Room);

} // namespace own
