#include "arith/Constant.h"
#include "arith/Quotient.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

namespace {

/// dst = src * factor, where the product is rounded in the precision of `factor`, and then to an integer.
template <class T, class Real>
[[gnu::noinline]] void multiply(Area size, Rows<T> dst, Rows<const T> src, Real factor)
{
    if constexpr (sizeof(Real) == 4) {
        mapAs<float, C1>(
            size, [factor](int, Vec<float> a) { return rounded(capped<T>(a * factor)); }, dst, src);
    } else {
        const auto multiplied = [factor = all(factor), convert = needsConversion(factor)](int, Vec<s32> a) {
            return productInDouble<T>(a, factor, factor, convert);
        };
        mapAs<s32, C1>(size, multiplied, dst, src);
    }
}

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

struct ByConstant {
    template <Layout L, class T, class... S>
    static Status run(const T *src, s32 srcStep, const T *values, T *dst, s32 dstStep, ImageSize size, S... scaleFactor)
    {
        const bool is16u = std::is_same_v<T, u16>;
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
        divide<L>(size, Rows{dst, dstStep}, Rows{src, srcStep}, divisors, equal, scaleFactor...);
        return StatusOk;
    }

private:
    template <Layout L>
    static void divide(ImageSize size, Rows<float> dst, Rows<const float> src, float *divisors, bool)
    {
        for (int i = 0; i < L.used; ++i) divisors[i] = 1 / divisors[i];
        combine<Product, sharingAlpha<L, float>>(size, dst, src, (const float *)divisors);
    }

    template <Layout L, class T>
    static void divide(ImageSize size, Rows<T> dst, Rows<const T> src, const float *divisors, bool equal,
                       s32 scaleFactor)
    {
        const FloatControl control = divisionControl(RoundNearest);
        const double scale = std::ldexp(1., -std::clamp(scaleFactor, -32, 17));
        if constexpr (std::is_same_v<T, u16> && !L.hasAlpha())
            if (equal) return multiply(elements(size, L), dst, src, scale / divisors[0]);
        if constexpr (std::is_same_v<T, s16> && L.stored == 1) multiply(size, dst, src, float(scale) / divisors[0]);
        else if constexpr (L.stored > 1 || sizeof(T) == 1)
            ::divide<sharingAlpha<L, T>>(size, dst, src, divisors, scaleFactor);
    }
};

} // namespace

AXOI_EXPORT_L(axoiDivC_16s_AC4IRSfs, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_16s_AC4RSfs, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_16s_C1IRSfs, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_16s_C1RSfs, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_16s_C3IRSfs, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_16s_C3RSfs, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_16s_C4IRSfs, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_16s_C4RSfs, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_16u_AC4IRSfs, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_16u_AC4RSfs, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_16u_C1IRSfs, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_16u_C1RSfs, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_16u_C3IRSfs, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_16u_C3RSfs, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_16u_C4IRSfs, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_16u_C4RSfs, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_32f_AC4IR, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_32f_AC4R, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_32f_C1IR, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_32f_C1R, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_32f_C3IR, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_32f_C3R, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_32f_C4IR, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_32f_C4R, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_8u_AC4IRSfs, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_8u_AC4RSfs, withConstants<ByConstant, AC4>)
AXOI_EXPORT_L(axoiDivC_8u_C1IRSfs, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_8u_C1RSfs, withConstants<ByConstant, C1>)
AXOI_EXPORT_L(axoiDivC_8u_C3IRSfs, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_8u_C3RSfs, withConstants<ByConstant, C3>)
AXOI_EXPORT_L(axoiDivC_8u_C4IRSfs, withConstants<ByConstant, C4>)
AXOI_EXPORT_L(axoiDivC_8u_C4RSfs, withConstants<ByConstant, C4>)
