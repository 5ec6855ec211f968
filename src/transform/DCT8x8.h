#pragma once

namespace own {

/// The orthonormal cosine transform of a block of 8 x 8 values, and back. dst may be src.
void blockForward(const float *src, float *dst);
void blockInverse(const float *src, float *dst);

} // namespace own
