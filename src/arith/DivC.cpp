#include "arith/Operation.h"
#include "arith/Quotient.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

/// dst = src / divisors, rounded once.
template <Layout L, class T>
[[gnu::noinline]] void divide(Area size, Rows<T> dst, Rows<const T> src, const float *divisors, s32 scaleFactor)
{
    const auto run = [&](auto quotient, float scale) {
        float scaled[L.used], reciprocals[L.used];
        for (int i = 0; i < L.used; ++i) scaled[i] = divisors[i] / scale, reciprocals[i] = 1 / scaled[i];
        const PerChannel<L, T, float> constants(scaled), inverse(reciprocals);
        const auto divided = [=](int i, Vec<float> a) { return quotient(a, constants[i], inverse[i]); };
        mapAs<float, L>(size, divided, dst, src);
    };
    if constexpr (std::is_same_v<T, u16>) withQuotient<FractionQuotient, T>(scaleFactor, run);
    else withQuotient<Quotient, T>(scaleFactor, run);
}

template <Layout L, class T, class Value, class... S>
Status divideByConstant(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
{
    constexpr bool is16u = std::is_same_v<T, u16>;
    const T *const values = addressOf(value);
    if (Status bad = firstOf(notNull(src, values, dst), notEmpty(size),
                             failIf(!is16u && positive(srcStep, dstStep), StatusBadStep)))
        return bad;
    float divisors[L.used];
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
        const FloatControl control = divisionControl(RoundNearest);
        const double scale = std::ldexp(1., -std::clamp(scaleFactor..., -32, 17)), factor = scale / divisors[0];
        if (is16u && equal) multiply<C1, double, false>(elements(size, L), to, from, &factor);
        else if (std::is_same_v<T, s16> && L.stored == 1) multiply<C1, float, false>(size, to, from, &factor);
        else divide<sharingAlpha<L, T>>(size, to, from, divisors, scaleFactor...);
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
