#include <cmath>

#include "arith/AsFloats.h"
#include "arith/Operation.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

// Eight exact quotients of 8- or 16-bit integers at a time. Over 0 they are infinite, which saturates, or not a number,
// which becomes 0.

/// a / b, of which the reciprocal may be known: then a product is corrected by what it lacks, which is as exact.
template <class V>
V divided(V a, V b)
{
    return a / b;
}
template <class V>
V divided(V a, V b, V reciprocal)
{
    const V q = a * reciprocal;
    return fma(fma(-q, b, a), reciprocal, q);
}

/// Rounds as the control register says, or halves away from 0 where that says to truncate.
template <class T, class Real, bool halfAway>
struct RoundedQuotient {
    /// From here on, a float tells a quotient from its neighbouring halves.
    static constexpr s32 leastScaleFactor = sizeof(T) == 1 ? -16 : -5;

    template <class... V>
    Vec<s32> operator()(Vec<float> a, Vec<float> b, V... reciprocal) const
    {
        if constexpr (sizeof(Real) == 8) {
            const Doubles x(a), y(b);
            return rounded(finished(x.low / y.low), finished(x.high / y.high));
        } else {
            const Vec<float> q = divided(a, b, reciprocal...);
            return rounded(sizeof...(V) ? q : finished(q)); // a known divisor isn't 0, and q an integer's size
        }
    }

private:
    template <class V>
    static V finished(V a)
    {
        V b = capped<T>(a);
        if (std::is_signed_v<T> && sizeof(Real) == 8) b = max(all(Lane<V>(std::numeric_limits<T>::min())), b);
        if (halfAway) b = plusHalf<T>(b);
        return std::is_unsigned_v<T> ? b : (V)((Vec<s64>)b & (Vec<s64>)isNumber(a));
    }
};

template <class T, class Real>
using Quotient = RoundedQuotient<T, Real, false>;
template <class T, class Real>
using HalfAwayQuotient = RoundedQuotient<T, Real, true>;

/// Rounds up from a fraction of 1/2 + 2^-16 on, after an odd integer from 1/2 - 2^-16 on: the nearest integer, as
/// fractions of 16 bits see it.
template <class T, class Real>
struct FractionQuotient {
    static constexpr s32 leastScaleFactor = 0;

    template <class... V>
    Vec<s32> operator()(Vec<float> a, Vec<float> b, V... reciprocal) const
    {
        if constexpr (sizeof(Real) == 8) {
            const Doubles x(a), y(b);
            const Vec<double> low = capped<T>(x.low / y.low), high = capped<T>(x.high / y.high);
            const Doubles odd(toFloat(truncated(low, high) & 1));
            const auto added = [](Vec<double> odd) { return odd * 0x1p-15 + (0.5 - 0x1p-16); };
            return truncated(low + added(odd.low), high + added(odd.high));
        } else {
            const Vec<s32> whole = truncated(capped<T>(divided(a, b, reciprocal...)));
            // How far 2a is beyond (2 * whole + 1) * b, exactly.
            const Vec<float> beyond = fma(-toFloat(whole + whole + 1), b, a + a);
            return whole - (beyond * 0x1p15f >= (Vec<float>)((Vec<s32>)b ^ whole << 31));
        }
    }
};

/// Calls run(quotient, 2^-scaleFactor) with a precision that is enough for the scale factor. Beyond the limits here,
/// all results are 0 or saturated as well.
template <template <class, class> class Kind, class T, class Run>
void withPrecision(s32 scaleFactor, Run run)
{
    constexpr s32 least = Kind<T, float>::leastScaleFactor;
    const float scale = std::ldexp(1.f, -std::clamp(scaleFactor, sizeof(T) == 1 ? least : -32, 17));
    if constexpr (sizeof(T) > 1)
        if (scaleFactor < least) return run(Kind<T, double>(), scale);
    run(Kind<T, float>(), scale);
}

/// Rounds as told until the end of the block, raises nothing, and then puts the caller's whole register back.
FloatControl divisionControl(u32 rounding)
{
    return {ControlBits | FlagBits, ExceptionMasks | rounding, ControlBits | FlagBits};
}

/// Whether any divisor has been 0 since then. The processor takes note of it, and nothing else here is invalid.
bool dividedByZero() { return _mm_getcsr() & (InvalidFlag | ZeroDivisorFlag); }

// ---- Of two images ----

template <Layout L, template <class, class> class Kind, class T>
[[gnu::noinline]] Status divideIntegers(Area size, Rows<T> dst, Rows<const T> divisors, Rows<const T> dividends,
                                        s32 scaleFactor, u32 rounding = RoundNearest)
{
    const FloatControl control = divisionControl(rounding);
    withPrecision<Kind, T>(scaleFactor, [&](auto quotient, float scale) {
        const auto divide = [=](int, Vec<float> divisor, Vec<float> dividend) {
            return quotient(dividend * scale, L.hasAlpha() ? withAlpha<L>(divisor, all(1.f)) : divisor);
        };
        mapAs<float, L>(size, divide, dst, divisors, dividends);
    });
    return dividedByZero() ? WarningZeroDivisor : StatusOk;
}

template <Layout L>
[[gnu::noinline]] Status divideFloats(Area size, Rows<float> dst, Rows<const float> divisors,
                                      Rows<const float> dividends)
{
    Status warning = StatusOk;
    const auto divide = [&warning](int, Vec<float> divisor, Vec<float> dividend) {
        if constexpr (L.hasAlpha()) divisor = withAlpha<L>(divisor, all(1.f)), dividend = colours<L>(dividend);
        const auto isZero = divisor == 0;
        if (!_mm256_movemask_ps((__m256)isZero)) return dividend / divisor;
        warning = WarningZeroDivisor;
        const Vec<s32> infinity = ((Vec<s32>)dividend & s32(0x80000000)) | 0x7F800000;
        // By its bits: denormals aren't 0, even if the caller takes them for it.
        const auto magnitude = (Vec<s32>)dividend & 0x7FFFFFFF;
        const auto hasSign = (magnitude > 0) & (magnitude <= 0x7F800000);
        const auto quotient = (Vec<s32>)(dividend / (isZero ? all(1.f) : divisor));
        return (Vec<float>)(isZero ? (hasSign ? infinity : all(s32{0x7FBFFFFF})) : quotient);
    };
    map<L>(size, divide, dst, divisors, dividends);
    return warning;
}

template <Layout L, class T, class... S>
Status divide(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size,
              S... scaleFactor)
{
    constexpr bool is16u = std::is_same_v<T, u16>, sizeFirst = is16u && L.stored > 1 && !L.hasAlpha();
    const Status empty = notEmpty(size), badStep = positive(src1Step, src2Step, dstStep);
    if (Status bad = firstOf(failIf(sizeFirst && empty, StatusBadSize), notNull(src1, src2, dst), empty,
                             failIf(!is16u && badStep, StatusBadStep)))
        return bad;
    const Area area = mergedArea(size, L);
    const Rows<T> to{dst, dstStep};
    const Rows<const T> divisors{src1, src1Step}, dividends{src2, src2Step};
    if constexpr (std::is_floating_point_v<T>) {
        return divideFloats<merged<L>>(area, to, divisors, dividends);
    } else if constexpr (is16u && L.hasAlpha()) {
        const s32 k = (scaleFactor, ...);
        if (k <= 16) return divideIntegers<SharedAC4, FractionQuotient>(area, to, divisors, dividends, k);
        const auto zero = [](int, Vec<T>) { return Vec<T>{}; };
        map<SharedAC4>(area, zero, to, dividends);
        return StatusOk;
    } else {
        return divideIntegers<merged<L>, Quotient>(area, to, divisors, dividends, scaleFactor...);
    }
}

template <Layout L, class T>
Status divideAndRound(const T *src1, s32 src1Step, const T *src2, s32 src2Step, T *dst, s32 dstStep, ImageSize size,
                      RoundingMode mode, s32 scaleFactor)
{
    if (Status bad = firstOf(notNull(src1, src2, dst), notEmpty(size), positive(src1Step, src2Step, dstStep),
                             failIf(mode < RoundTowardZero || mode > RoundHalfAway, StatusBadRoundingMode)))
        return bad;
    const Area area = mergedArea(size, L);
    const Rows<T> to{dst, dstStep};
    const Rows<const T> divisors{src1, src1Step}, dividends{src2, src2Step};
    if (mode == RoundHalfAway)
        return divideIntegers<merged<L>, HalfAwayQuotient>(area, to, divisors, dividends, scaleFactor, RoundTruncate);
    return divideIntegers<merged<L>, Quotient>(area, to, divisors, dividends, scaleFactor,
                                               mode == RoundTowardZero ? RoundTruncate : RoundNearest);
}

// ---- By a constant for each channel ----

/// dst = src / divisors, rounded once.
template <Layout L, class T>
[[gnu::noinline]] void divideByConstants(Area size, Rows<T> dst, Rows<const T> src, const float *divisors,
                                         s32 scaleFactor)
{
    const auto run = [&](auto quotient, float scale) {
        float scaled[L.used], reciprocals[L.used];
        for (int i = 0; i < L.used; ++i) scaled[i] = divisors[i] / scale, reciprocals[i] = 1 / scaled[i];
        const PerChannel<L, T, float> constants(scaled), inverse(reciprocals);
        const auto divided = [=](int i, Vec<float> a) { return quotient(a, constants[i], inverse[i]); };
        mapAs<float, L>(size, divided, dst, src);
    };
    if constexpr (std::is_same_v<T, u16>) withPrecision<FractionQuotient, T>(scaleFactor, run);
    else withPrecision<Quotient, T>(scaleFactor, run);
}

template <Layout L, class T, class Value, class... S>
Status divideByConstant(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    constexpr bool is16u = std::is_same_v<T, u16>;
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size),
                             failIf(!is16u && positive(srcStep, dstStep), StatusBadStep)))
        return bad;
    float divisors[L.used]{};
    bool equal = !L.hasAlpha();
    for (int i = 0; i < L.used; ++i) {
        divisors[i] = float(get(values + i));
        if (divisors[i] == 0) return StatusZeroConstantDivisor;
        equal &= divisors[i] == divisors[0];
    }
    const Rows to{dst, dstStep};
    const Rows from{src, srcStep};
    if constexpr (std::is_floating_point_v<T>) {
        for (float &divisor : divisors) divisor = 1 / divisor;
        combine<Product, sharingAlpha<L, T>>(size, to, from, (const float *)divisors);
    } else {
        if (!(scaleFactor, ...) && isOwnResult<L>(from, to, values, T(1))) return StatusOk;
        const FloatControl control = divisionControl(RoundNearest);
        const double scale = std::ldexp(1., -std::clamp(scaleFactor..., -32, 17)), factor = scale / divisors[0];
        if (is16u && equal) multiply<C1, double, false>(elements(size, L), to, from, &factor);
        else if (std::is_same_v<T, s16> && L.stored == 1) multiply<C1, float, false>(size, to, from, &factor);
        else divideByConstants<sharingAlpha<L, T>>(size, to, from, divisors, scaleFactor...);
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT_L(axoiDivC_16s_AC4IRSfs, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_16s_AC4RSfs, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_16s_C1IRSfs, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_16s_C1RSfs, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_16s_C3IRSfs, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_16s_C3RSfs, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_16s_C4IRSfs, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_16s_C4RSfs, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_16u_AC4IRSfs, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_16u_AC4RSfs, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_16u_C1IRSfs, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_16u_C1RSfs, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_16u_C3IRSfs, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_16u_C3RSfs, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_16u_C4IRSfs, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_16u_C4RSfs, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_32f_AC4IR, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_32f_AC4R, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_32f_C1IR, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_32f_C1R, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_32f_C3IR, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_32f_C3R, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_32f_C4IR, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_32f_C4R, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_8u_AC4IRSfs, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_8u_AC4RSfs, divideByConstant<AC4>)
AXOI_EXPORT_L(axoiDivC_8u_C1IRSfs, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_8u_C1RSfs, divideByConstant<C1>)
AXOI_EXPORT_L(axoiDivC_8u_C3IRSfs, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_8u_C3RSfs, divideByConstant<C3>)
AXOI_EXPORT_L(axoiDivC_8u_C4IRSfs, divideByConstant<C4>)
AXOI_EXPORT_L(axoiDivC_8u_C4RSfs, divideByConstant<C4>)

AXOI_EXPORT_L(axoiDiv_16s_AC4IRSfs, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_16s_AC4RSfs, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_16s_C1IRSfs, divide<C1>)
AXOI_EXPORT_L(axoiDiv_16s_C1RSfs, divide<C1>)
AXOI_EXPORT_L(axoiDiv_16s_C3IRSfs, divide<C3>)
AXOI_EXPORT_L(axoiDiv_16s_C3RSfs, divide<C3>)
AXOI_EXPORT_L(axoiDiv_16s_C4IRSfs, divide<C4>)
AXOI_EXPORT_L(axoiDiv_16s_C4RSfs, divide<C4>)
AXOI_EXPORT_L(axoiDiv_16u_AC4IRSfs, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_16u_AC4RSfs, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_16u_C1IRSfs, divide<C1>)
AXOI_EXPORT_L(axoiDiv_16u_C1RSfs, divide<C1>)
AXOI_EXPORT_L(axoiDiv_16u_C3IRSfs, divide<C3>)
AXOI_EXPORT_L(axoiDiv_16u_C3RSfs, divide<C3>)
AXOI_EXPORT_L(axoiDiv_16u_C4IRSfs, divide<C4>)
AXOI_EXPORT_L(axoiDiv_16u_C4RSfs, divide<C4>)
AXOI_EXPORT_L(axoiDiv_32f_AC4IR, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_32f_AC4R, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_32f_C1IR, divide<C1>)
AXOI_EXPORT_L(axoiDiv_32f_C1R, divide<C1>)
AXOI_EXPORT_L(axoiDiv_32f_C3IR, divide<C3>)
AXOI_EXPORT_L(axoiDiv_32f_C3R, divide<C3>)
AXOI_EXPORT_L(axoiDiv_32f_C4IR, divide<C4>)
AXOI_EXPORT_L(axoiDiv_32f_C4R, divide<C4>)
AXOI_EXPORT_L(axoiDiv_8u_AC4IRSfs, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_8u_AC4RSfs, divide<AC4>)
AXOI_EXPORT_L(axoiDiv_8u_C1IRSfs, divide<C1>)
AXOI_EXPORT_L(axoiDiv_8u_C1RSfs, divide<C1>)
AXOI_EXPORT_L(axoiDiv_8u_C3IRSfs, divide<C3>)
AXOI_EXPORT_L(axoiDiv_8u_C3RSfs, divide<C3>)
AXOI_EXPORT_L(axoiDiv_8u_C4IRSfs, divide<C4>)
AXOI_EXPORT_L(axoiDiv_8u_C4RSfs, divide<C4>)

AXOI_EXPORT(axoiDiv_Round_16s_AC4IRSfs, divideAndRound<AC4>)
AXOI_EXPORT(axoiDiv_Round_16s_AC4RSfs, divideAndRound<AC4>)
AXOI_EXPORT(axoiDiv_Round_16s_C1IRSfs, divideAndRound<C1>)
AXOI_EXPORT(axoiDiv_Round_16s_C1RSfs, divideAndRound<C1>)
AXOI_EXPORT(axoiDiv_Round_16s_C3IRSfs, divideAndRound<C3>)
AXOI_EXPORT(axoiDiv_Round_16s_C3RSfs, divideAndRound<C3>)
AXOI_EXPORT(axoiDiv_Round_16s_C4IRSfs, divideAndRound<C4>)
AXOI_EXPORT(axoiDiv_Round_16s_C4RSfs, divideAndRound<C4>)
AXOI_EXPORT(axoiDiv_Round_16u_AC4IRSfs, divideAndRound<AC4>)
AXOI_EXPORT(axoiDiv_Round_16u_AC4RSfs, divideAndRound<AC4>)
AXOI_EXPORT(axoiDiv_Round_16u_C1IRSfs, divideAndRound<C1>)
AXOI_EXPORT(axoiDiv_Round_16u_C1RSfs, divideAndRound<C1>)
AXOI_EXPORT(axoiDiv_Round_16u_C3IRSfs, divideAndRound<C3>)
AXOI_EXPORT(axoiDiv_Round_16u_C3RSfs, divideAndRound<C3>)
AXOI_EXPORT(axoiDiv_Round_16u_C4IRSfs, divideAndRound<C4>)
AXOI_EXPORT(axoiDiv_Round_16u_C4RSfs, divideAndRound<C4>)
AXOI_EXPORT(axoiDiv_Round_8u_AC4IRSfs, divideAndRound<AC4>)
AXOI_EXPORT(axoiDiv_Round_8u_AC4RSfs, divideAndRound<AC4>)
AXOI_EXPORT(axoiDiv_Round_8u_C1IRSfs, divideAndRound<C1>)
AXOI_EXPORT(axoiDiv_Round_8u_C1RSfs, divideAndRound<C1>)
AXOI_EXPORT(axoiDiv_Round_8u_C3IRSfs, divideAndRound<C3>)
AXOI_EXPORT(axoiDiv_Round_8u_C3RSfs, divideAndRound<C3>)
AXOI_EXPORT(axoiDiv_Round_8u_C4IRSfs, divideAndRound<C4>)
AXOI_EXPORT(axoiDiv_Round_8u_C4RSfs, divideAndRound<C4>)
