#pragma once

#include "core/checks.h"
#include "core/constant.h"
#include "core/scale.h"
#include "core/walk.h"

namespace own {

// Operations on two values. with<T>(run) calls run with the function on vectors of T, with<T>(run, scaleFactor) with
// the one whose exact result is scaled, so that the choice of its form stays out of the loops.

/// Sum and product in which, of two NaNs, a counts: the compiler may swap the operands of its own operators.
inline Vec<float> sum(Vec<float> a, Vec<float> b)
{
    asm("vaddps %1, %0, %0" : "+x"(a) : "xm"(b));
    return a;
}
inline Vec<float> product(Vec<float> a, Vec<float> b)
{
    asm("vmulps %1, %0, %0" : "+x"(a) : "xm"(b));
    return a;
}

/// An exact sum or difference x of two T without wider lanes: x / 2, upwards if T is unsigned and downwards if not, and
/// x's lowest bit as the lowest of `odd`.
template <class V>
struct Halved {
    V half, odd;
};

/// The function that gives x / 2^scaleFactor, half to even, for scale factors above 1: what may lie halfway above an
/// even quotient is lowered by one, then halves go upwards.
template <class T>
auto quotient(s32 scaleFactor)
{
    constexpr int bits = 8 * sizeof(T);
    const int k = std::min(scaleFactor, bits + 2);
    const auto bit = all(T(1 << (k - 1)));
    if constexpr (std::is_signed_v<T>) {
        return [bit, factor = all(T(k <= bits ? 1 << (bits - k) : 0))](Halved<Vec<T>> x) {
            return mulRound(addSat(x.half, (Vec<T>)(((x.half & bit) | (x.odd & 1)) == 0)), factor);
        };
    } else {
        return [bit, before = all(T((1 << (k - 2)) - 1)), shift = Count(k - 2)](Halved<Vec<T>> x) {
            return mean(subSat(x.half, ((Vec<T>)((x.half & bit) == 0) | x.odd) & 1), before) >> shift;
        };
    }
}

/// a + b, or a - b.
template <int Sign>
struct SumOf {
    static constexpr int neutral = 0;

    template <class V>
    static V saturated(V a, V b)
    {
        if constexpr (std::is_floating_point_v<Lane<V>>) return Sign > 0 ? sum(a, b) : a - b;
        else return Sign > 0 ? addSat(a, b) : subSat(a, b);
    }

    /// a + b = (a ^ b) + 2 * (a & b), and a - b = (a ^ b) - 2 * (b & ~a).
    template <class V>
    static Halved<V> halved(V a, V b)
    {
        const V x = a ^ b;
        if constexpr (std::is_signed_v<Lane<V>>) return {Sign > 0 ? (x >> 1) + (a & b) : (x >> 1) - (b & ~a), x};
        else if constexpr (Sign > 0) return {mean(a, b), x};
        else return SumOf<1>::halved(subSat(a, b), V{});
    }

    template <class T, class Run>
    static void with(Run run)
    {
        run([](auto a, auto b) { return saturated(a, b); });
    }

    template <class T, class Run>
    static void with(Run run, s32 scaleFactor)
    {
        if (scaleFactor == 0) return with<T>(run);
        if (scaleFactor > 1) return run([q = quotient<T>(scaleFactor)](auto a, auto b) { return q(halved(a, b)); });
        if (scaleFactor == 1)
            return run([](auto a, auto b) {
                const auto x = halved(a, b);
                const auto odd = x.half & x.odd & 1;
                if constexpr (std::is_signed_v<T>) return addSat(x.half, odd);
                else return x.half - odd;
            });
        using W = std::conditional_t<sizeof(T) == 1, s16, s32>;
        withScale<T, W>(scaleFactor, [&](auto scale) {
            run([up = widened<T>(scale)](auto a, auto b) { return up(saturated(a, b)); });
        });
    }
};
using Sum = SumOf<1>;
using Difference = SumOf<-1>;

/// a * b.
struct Product {
    static constexpr int neutral = 1;

    template <class T, class Run>
    static void with(Run run)
    {
        run([](auto a, auto b) { return product(a, b); });
    }

    template <class T, class Run>
    static void with(Run run, s32 scaleFactor)
    {
        if (scaleFactor == 0)
            return run([](auto a, auto b) {
                const auto x = product(a, b);
                return narrow<T>(x.low, x.high);
            });
        using W = std::conditional_t<sizeof(T) == 1, u16, std::conditional_t<std::is_signed_v<T>, s32, u32>>;
        if constexpr (sizeof(T) == 2) {
            if (scaleFactor > 0 && scaleFactor < 16) {
                // What lies halfway above an even quotient is lowered by one, while it still is in two words.
                const W half = 1 << (scaleFactor - 1);
                return run([half = all(half), tie = all(T(half)), mask = all(T(4 * half - 1)),
                            shift = Count(scaleFactor)](Vec<T> a, Vec<T> b) {
                    const Vec<T> low = a * b;
                    const auto x = interleaved<W>(low + (Vec<T>)((low & mask) == tie), mulHigh(a, b));
                    return narrow<T>((Vec<s32>)((x.low + half) >> shift), (Vec<s32>)((x.high + half) >> shift));
                });
            }
            if (scaleFactor == 16)
                return run([](Vec<T> a, Vec<T> b) { // the high word, and one if the low word is more than half
                    const auto low = (Vec<u16>)(a * b), high = (Vec<u16>)mulHigh(a, b);
                    return (Vec<T>)(high + (mean(low, (high & 1) + 0x7FFE) >> 15));
                });
        }
        withScale<T, W>(scaleFactor, [&](auto scale) {
            run([scale](auto a, auto b) {
                const auto x = product(a, b);
                return narrow<T>(scale(x.low), scale(x.high));
            });
        });
    }
};

/// a * b / T's largest value, rounded down.
struct FractionProduct {
    template <class T, class Run>
    static void with(Run run)
    {
        run([](Vec<T> a, Vec<T> b) {
            if constexpr (sizeof(T) == 1) { // x / 255 is (x + 1) * 257 / 65536
                const auto quotient = [](Vec<u16> x) { return (Vec<s16>)mulHigh(x + 1, all(u16{257})); };
                const auto x = product(a, b);
                return narrow<T>(quotient(x.low), quotient(x.high));
            } else { // high * 65536 + low is high * 65535 + (high + low)
                const auto high = mulHigh(a, b);
                return high - (Vec<T>)(addSat(high, a * b) == T(-1));
            }
        });
    }
};

/// Sums, differences and products leave alpha to other threads, where it is wider than a byte.
template <Layout L, class T>
inline constexpr Layout sharingAlpha = L.hasAlpha() && sizeof(T) > 1 ? SharedAC4 : L;

/// Floats without their alpha, which no result needs: it would raise exceptions of its own. `withAlpha` of zeros gives
/// the same, but large images take a quarter longer.
template <Layout L, class V>
V colours(V a)
{
    if constexpr (L.hasAlpha() && std::is_same_v<V, Vec<float>>)
        return (V)((Vec<s32>)a & Vec<s32>{-1, -1, -1, 0, -1, -1, -1, 0});
    else return a;
}

/// dst = operation(a, b). Not inlined: several functions share each instance.
template <class Operation, Layout L, class T, class... S>
[[gnu::noinline]] void combine(Area size, Rows<T> dst, Rows<const T> a, Rows<const T> b, S... scaleFactor)
{
    const auto run = [&](auto f) {
        const auto ofElements = [f](int, auto x, auto y) { return f(colours<L>(x), colours<L>(y)); };
        map<L>(size, ofElements, dst, a, b);
    };
    Operation::template with<T>(run, scaleFactor...);
}
/// The same with a constant for each channel.
template <class Operation, Layout L, class T, class... S>
[[gnu::noinline]] void combine(Area size, Rows<T> dst, Rows<const T> a, const T *b, S... scaleFactor)
{
    const PerChannel<L, T> constants(b);
    const auto run = [&](auto f) {
        const auto withConstant = [f, constants](int i, auto x) { return f(colours<L>(x), colours<L>(constants[i])); };
        map<L>(size, withConstant, dst, a);
    };
    Operation::template with<T>(run, scaleFactor...);
}

// Two images, with or without a scale factor. The operation's first value is the second image's.

template <class Operation, Layout L, class T, class... S>
Status betweenImages(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size,
                     S... scaleFactor)
{
    // Of three and four channels the width counts before the pointers, among 16u sums the height too.
    constexpr bool sizeFirst = L.stored > 1 && !L.hasAlpha(),
                   sumOf16u = std::is_same_v<T, u16> && !std::is_same_v<Operation, Product>;
    const bool empty = size.width < 1 || (sumOf16u && size.height < 1);
    if (Status bad = firstOf(failIf(sizeFirst && empty, StatusBadSize), notNull(src1, src2, dst), notEmpty(size)))
        return bad;
    combine<Operation, merged<sharingAlpha<L, T>>>(mergedArea(size, L), Rows{dst, dstStep}, Rows{src2, src2Step},
                                                   Rows{src1, src1Step}, scaleFactor...);
    return StatusOk;
}

/// Of floats in place, where alpha takes part, which quiets a NaN.
template <class Operation>
Status withAlphaInPlace(const float *src, s32 srcStep, float *srcDst, s32 srcDstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, srcDst), notEmpty(size))) return bad;
    const Rows image{srcDst, srcDstStep};
    Operation::template with<float>([&](auto f) {
        const auto g = [f, neutral = all(float(Operation::neutral))](int, auto a, auto b) {
            a = withAlpha<AC4>(a, neutral);
            return std::is_same_v<Operation, Difference> ? f(b, a) : f(a, b);
        };
        map<C4>(size, g, image, Rows{src, srcStep}, Rows<const float>(image));
    });
    return StatusOk;
}

/// Whether an image of whole numbers is its own result, since each channel's constant is neutral. Then nothing is
/// written: the pixels may be read-only, or belong to another thread.
template <Layout L, class T, class V>
bool isOwnResult(Rows<const T> src, Rows<T> dst, const V *values, V neutral)
{
    bool same = std::is_integral_v<T> && src.first == dst.first && src.step == dst.step;
    for (int i = 0; i < L.used; ++i) same = same && get(values + i) == neutral;
    return same;
}

// An image and a constant for each channel, with or without a scale factor.

template <class Operation, Layout L, class T, class Value, class... S>
Status withConstant(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size))) return bad;
    const Rows to{dst, dstStep};
    const Rows from{src, srcStep};
    if ((!scaleFactor && ...) && isOwnResult<L>(from, to, values, T(Operation::neutral))) return StatusOk;
    combine<Operation, sharingAlpha<L, T>>(size, to, from, values, scaleFactor...);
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

} // namespace own
