#include "arith/Operation.h"
#include "arith/Quotient.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

template <Layout L, template <class, class> class Kind, class T>
[[gnu::noinline]] Status divideIntegers(Area size, Rows<T> dst, Rows<const T> divisors, Rows<const T> dividends,
                                        s32 scaleFactor, u32 rounding = RoundNearest)
{
    const FloatControl control = divisionControl(rounding);
    withQuotient<Kind, T>(scaleFactor, [&](auto quotient, float scale) {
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
        if constexpr (L.hasAlpha()) divisor = withAlpha<L>(divisor, all(1.f));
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

} // namespace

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
