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

template <class Operation, Layout L, class T, class Value, class... S>
Status withConstant(Value value, T *srcDst, s32 step, ImageSize size, S... scaleFactor)
{
    if constexpr (L.hasAlpha() && std::is_floating_point_v<T>) { // alpha takes part, which quiets a NaN
        if (Status bad = firstOf(notNull(value, srcDst), notEmpty(size))) return bad;
        const T values[] = {get(value), get(value + 1), get(value + 2), Operation::neutral};
        const Rows<T> image{srcDst, step};
        combine<Operation, C4>(size, image, Rows<const T>(image), values);
        return StatusOk;
    } else {
        return withConstant<Operation, L>((const T *)srcDst, step, value, srcDst, step, size, scaleFactor...);
    }
}

// The same for functions with checks or constants of their own: Function::run<L> has the arguments of the first, but
// always takes a pointer.

template <class Function, Layout L, class T, class Value, class... S>
Status withConstants(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    return Function::template run<L>(src, srcStep, addressOf(value), dst, dstStep, size, scaleFactor...);
}

template <class Function, Layout L, class T, class Value, class... S>
Status withConstants(Value value, T *srcDst, s32 step, ImageSize size, S... scaleFactor)
{
    return Function::template run<L>(srcDst, step, addressOf(value), srcDst, step, size, scaleFactor...);
}

} // namespace own
