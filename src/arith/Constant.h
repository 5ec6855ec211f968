#pragma once

#include "arith/Operation.h"

namespace own {

// An image and a constant for each channel, with or without a scale factor.

template <class Operation, Layout L, class T, class... S>
Status withConstant(const T *src, s32 srcStep, const T *value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    if (Status bad = firstOf(notNull(src, value, dst), notEmpty(size))) return bad;
    combine<Operation, sharingAlpha<L, T>>(size, Rows{dst, dstStep}, Rows{src, srcStep}, value, scaleFactor...);
    return StatusOk;
}

template <class Operation, Layout L, class T, class... S>
Status withConstant(const T *value, T *srcDst, s32 step, ImageSize size, S... scaleFactor)
{
    if (Status bad = firstOf(notNull(value, srcDst), notEmpty(size))) return bad;
    const Rows<T> image{srcDst, step};
    if constexpr (L.hasAlpha() && std::is_floating_point_v<T>) { // alpha takes part, which quiets a NaN
        const T values[] = {get(value), get(value + 1), get(value + 2), Operation::neutral};
        combine<Operation, C4>(size, image, Rows<const T>(image), values);
    } else {
        combine<Operation, sharingAlpha<L, T>>(size, image, Rows<const T>(image), value, scaleFactor...);
    }
    return StatusOk;
}

// One channel's constant comes by value.

template <class Operation, Layout L, class T, class... S>
Status withConstant(const T *src, s32 srcStep, T value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    return withConstant<Operation, L>(src, srcStep, &value, dst, dstStep, size, scaleFactor...);
}

template <class Operation, Layout L, class T, class... S>
Status withConstant(T value, T *srcDst, s32 step, ImageSize size, S... scaleFactor)
{
    return withConstant<Operation, L>(&value, srcDst, step, size, scaleFactor...);
}

// The same four forms for functions with checks or constants of their own: Function::run<L> has the arguments of the
// first.

template <class Function, Layout L, class T, class Value, class... S>
Status withConstants(const T *src, s32 srcStep, const Value *values, T *dst, s32 dstStep, ImageSize size,
                     S... scaleFactor)
{
    return Function::template run<L>(src, srcStep, values, dst, dstStep, size, scaleFactor...);
}

template <class Function, Layout L, class T, class Value, class... S>
Status withConstants(const Value *values, T *srcDst, s32 step, ImageSize size, S... scaleFactor)
{
    return Function::template run<L>(srcDst, step, values, srcDst, step, size, scaleFactor...);
}

template <class Function, Layout L, class T, class Value, class... S>
requires std::is_arithmetic_v<Value> Status withConstants(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep,
                                                          ImageSize size, S... scaleFactor)
{
    return Function::template run<L>(src, srcStep, &value, dst, dstStep, size, scaleFactor...);
}

template <class Function, Layout L, class T, class Value, class... S>
requires std::is_arithmetic_v<Value> Status withConstants(Value value, T *srcDst, s32 step, ImageSize size,
                                                          S... scaleFactor)
{
    return Function::template run<L>(srcDst, step, &value, srcDst, step, size, scaleFactor...);
}

} // namespace own
