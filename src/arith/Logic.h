#pragma once

#include <functional>

#include "arith/Operation.h"

namespace own {

// Operations on bits, and products of fractions. Unlike those in Operation.h they check steps, and before the size, but
// for products of images of three and four channels.

/// f(a, b), which is std::bit_and<> or one of its kin.
template <class F>
struct Bitwise {
    template <class T, class Run>
    static void with(Run run)
    {
        run(F());
    }
};
using And = Bitwise<std::bit_and<>>;
using Or = Bitwise<std::bit_or<>>;
using Xor = Bitwise<std::bit_xor<>>;

template <class Operation, Layout L, class T>
Status ofTwoImages(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size)
{
    constexpr bool sizeFirst = std::is_same_v<Operation, FractionProduct> && L.stored > 1 && !L.hasAlpha();
    if (Status bad = firstOf(failIf(sizeFirst && isEmpty(size), StatusBadSize), notNull(src1, src2, dst),
                             positive(src1Step, src2Step, dstStep), notEmpty(size)))
        return bad;
    combine<Operation, merged<L>>(mergedArea(size, L), Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step});
    return StatusOk;
}

/// `Value` is a constant, or points to one for each channel.
template <class Operation, Layout L, class T, class Value>
Status ofConstant(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size)
{
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), positive(srcStep, dstStep), notEmpty(size))) return bad;
    combine<Operation, L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values);
    return StatusOk;
}

/// dst = f(src).
template <class F, Layout L, class T>
Status ofImage(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), positive(srcStep, dstStep), notEmpty(size))) return bad;
    const auto f = [](int, auto a) { return F()(a); };
    map<merged<L>>(mergedArea(size, L), f, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

} // namespace own
