#include "arith/AsFloats.h"
#include "axoi/arith.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/lookup.h"

using namespace own;

namespace {

/// The nearest integers within T, halves away from 0; a NaN gives 0.
template <class T>
Vec<s32> halvesAway(Vec<float> a)
{
    a = capped<T>(max(all(float(std::numeric_limits<T>::min())), a));
    const Vec<s32> sign = (Vec<s32>)a >> 31, twice = truncated((Vec<float>)((Vec<s32>)(a + a) & 0x7FFFFFFF));
    return (((twice + 1) >> 1 ^ sign) - sign) & isNumber(a);
}

/// dst = src * values in the precision of Real. Not inlined: the constants are converted in the rounding mode in force.
template <Layout L, class Real, bool HalfAway, class T>
[[gnu::noinline]] void multiply(ImageSize size, Rows<T> dst, Rows<const T> src, const double *values)
{
    Real factors[L.used];
    bool convert = false;
    for (int i = 0; i < L.used; ++i) factors[i] = Real(get(values + i)), convert |= needsConversion(factors[i]);
    constexpr bool isFloat = std::is_floating_point_v<T>, inDouble = sizeof(Real) == 8;
    using W = std::conditional_t<inDouble && !isFloat && !HalfAway, s32, float>;
    const auto multiplied = [=, constants = PerChannel<L, T, Real>(factors)](int i, Vec<W> a) {
        if constexpr (std::is_same_v<W, s32>) {
            return productInDouble<T>(a, constants.pairs(i), constants.pairs(i + 2), convert);
        } else if constexpr (inDouble) {
            const Doubles x(a);
            const Vec<float> y(Doubles(x.low * constants[i], x.high * constants[i + 4]));
            if constexpr (isFloat) return y;
            else return halvesAway<T>(y);
        } else {
            const Vec<float> x = a * constants[i];
            if constexpr (isFloat) return x;
            else return rounded(capped<T>(x));
        }
    };
    if constexpr (std::is_same_v<T, u8> && L.stored == 1 && inDouble)
        mapBytes<L>(size, byteTable([&](Vec<s32> a) { return multiplied(0, __builtin_convertvector(a, Vec<W>)); }), dst,
                    src);
    else mapAs<W, L>(size, multiplied, dst, src);
}

template <Layout L, class T>
Status multiplyByDoubles(const T *src, s32 srcStep, const double *values, T *dst, s32 dstStep, ImageSize size,
                         AccuracyHint hint, RoundingMode mode)
{
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size))) return bad;
    const u32 rounding = mode == RoundTowardZero    ? u32{RoundDown}
                         : mode == RoundNearestEven ? u32{RoundNearest}
                                                    : currentRounding();
    const FloatControl control(RoundingBits, rounding);
    const auto run = mode == RoundHalfAway      ? multiply<L, double, true, T>
                     : hint == AccuracyHintHigh ? multiply<L, double, false, T>
                                                : multiply<L, float, false, T>;
    run(size, {dst, dstStep}, {src, srcStep}, values);
    return StatusOk;
}
template <Layout L, class T>
Status multiplyByDoubles(T *srcDst, s32 step, const double *values, ImageSize size, AccuracyHint hint,
                         RoundingMode mode)
{
    return multiplyByDoubles<L>(srcDst, step, values, srcDst, step, size, hint, mode);
}

} // namespace

AXOI_EXPORT(axoiMulC64f_16s_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16s_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16s_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16s_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16s_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_16s_C4R, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_16u_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16u_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_16u_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16u_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_16u_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_16u_C4R, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_32f_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_32f_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_32f_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_32f_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_32f_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_32f_C4R, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_8u_C1IR, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_8u_C1R, multiplyByDoubles<C1>)
AXOI_EXPORT(axoiMulC64f_8u_C3IR, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_8u_C3R, multiplyByDoubles<C3>)
AXOI_EXPORT(axoiMulC64f_8u_C4IR, multiplyByDoubles<C4>)
AXOI_EXPORT(axoiMulC64f_8u_C4R, multiplyByDoubles<C4>)
