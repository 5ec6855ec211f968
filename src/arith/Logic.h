#pragma once

#include <functional>

#include "arith/Constant.h"
#include "arith/TwoImages.h"

namespace own {

// Operations on bits. Steps are checked before the size.

template <class T, class... More>
Status checkBits(ImageSize size, const T *src, s32 srcStep, const T *dst, s32 dstStep, const More *...more)
{
    return firstOf(notNull(src, dst, more...), positive(srcStep, dstStep), notEmpty(size));
}

/// f(a, b), which is std::bit_and<> or one of its kin.
template <class F>
struct Bitwise {
    template <class T, class Run>
    static void with(Run run)
    {
        run(F());
    }

    template <Layout L, class T>
    static Status run(const T *src, s32 srcStep, const T *values, T *dst, s32 dstStep, ImageSize size)
    {
        if (Status bad = checkBits(size, src, srcStep, dst, dstStep, values)) return bad;
        combine<Bitwise, L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, values);
        return StatusOk;
    }
};
using And = Bitwise<std::bit_and<>>;
using Or = Bitwise<std::bit_or<>>;
using Xor = Bitwise<std::bit_xor<>>;

template <class Operation, Layout L, class T>
Status bitsOfImages(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src1, src2, dst), positive(src1Step, src2Step, dstStep), notEmpty(size)))
        return bad;
    combineImages<Operation, L>(size, Rows{dst, dstStep}, Rows{src1, src1Step}, Rows{src2, src2Step});
    return StatusOk;
}

/// dst = f(src).
template <class F, Layout L, class T>
Status bitsOfImage(const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = checkBits(size, src, srcStep, dst, dstStep)) return bad;
    const auto f = [](int, auto a) { return F()(a); };
    if constexpr (L.hasAlpha()) map<L>(size, f, Rows{dst, dstStep}, Rows{src, srcStep});
    else map<C1>(elements(size, L), f, Rows{dst, dstStep}, Rows{src, srcStep});
    return StatusOk;
}

} // namespace own
