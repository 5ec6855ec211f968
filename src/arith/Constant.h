#pragma once

#include "arith/Operation.h"
#include "core/constant.h"

namespace own {

// An image and a constant for each channel, with or without a scale factor.

template <class Operation, Layout L, class T, class Value, class... S>
Status withConstant(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size))) return bad;
    combine<Operation, sharingAlpha<L, T>>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values, scaleFactor...);
    return StatusOk;
}

/// Of floats in place, where alpha takes part, which quiets a NaN.
template <class Operation>
Status withConstantAndAlpha(const float *values, float *srcDst, s32 step, ImageSize size)
{
    if (Status bad = firstOf(notNull(values, srcDst), notEmpty(size))) return bad;
    const float all[] = {get(values), get(values + 1), get(values + 2), Operation::neutral};
    const Rows image{srcDst, step};
    combine<Operation, C4>(size, image, Rows<const float>(image), all);
    return StatusOk;
}

// The same for functions with checks or constants of their own: Function::run<L> has the arguments of the first, but
// always takes a pointer.

template <class Function, Layout L, class T, class Value, class... S>
Status withConstants(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    return Function::template run<L>(src, srcStep, addressOf(value), dst, dstStep, size, scaleFactor...);
}

} // namespace own
