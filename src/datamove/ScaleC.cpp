#include <cmath>

#include "axoi/datamove.h"
#include "core/checks.h"
#include "core/convert.h"
#include "core/export.h"
#include "core/lookup.h"

using namespace own;

namespace {

/// Elements times m, plus a, in single or double precision: `R`. Integers are rounded in the caller's mode.
template <class R, class D>
struct TimesPlus {
    Vec<R> m, a;

    TimesPlus(double m, double a) : m(all(R(m))), a(all(R(a))) {}
    template <class S>
    auto operator()(const S *p) const
    {
        const auto at = [=, this](const S *p) { return fma(loadAs<R>(p), m, a); };
        if constexpr (std::is_integral_v<D>) {
            if constexpr (std::is_same_v<R, float>) return rounded(capped<D>(at(p)));
            else return rounded(capped<D>(at(p)), capped<D>(at(p + 4)));
        } else if constexpr (std::is_same_v<R, D>) {
            return at(p);
        } else if constexpr (std::is_same_v<R, double>) {
            return toFloat(at(p), at(p + 4));
        } else { // four singles
            const auto half = [](Vec<float> v) { return _mm256_castps256_ps128((__m256)v); };
            __m128 singles;
            if constexpr (std::is_same_v<S, float>) singles = _mm_loadu_ps(p); // no conversion that flushes any to zero
            else singles = _mm256_cvtpd_ps((__m256d)loadAs<double>(p));
            return (Vec<double>)_mm256_cvtps_pd(_mm_fmadd_ps(singles, half(m), half(a)));
        }
    }
};

template <class R, class S, class D>
void scale(Rows<const S> src, double m, double a, Rows<D> dst, ImageSize size)
{
    const auto run = [=](Rows<const S> src, Rows<D> dst, ImageSize size) {
        mapMixed<C1>(size, TimesPlus<R, D>(m, a), dst, src);
    };
    if constexpr (std::is_floating_point_v<D>) return run(wholeElements(src), wholeElements(dst), size);
    const FloatControl control = integerControl(currentRounding());
    if constexpr (sizeof(S) == 1 && sizeof(D) == 1 && std::is_same_v<R, double>) { // looked up in half the time
        S all[256];
        D results[256];
        for (int i = 0; i < 256; ++i) all[i] = S(i);
        run({all, 0}, {results, 0}, {256, 1});
        mapBytes<C1>(size, ByteTable((const u8 *)results), {(u8 *)dst.first, dst.step},
                     {(const u8 *)src.first, src.step});
    } else {
        run(wholeElements(src), wholeElements(dst), size);
    }
}

/// Whether nothing changes. A constant that is no number compares without raising anything.
bool isIdentity(double m, double a)
{
    return std::isless(std::abs(m - 1), 0x1p-52) && std::isless(std::abs(a), 0x1p-52);
}

template <class S, class D>
Status scaleC(const S *src, s32 srcStep, double m, double a, D *dst, s32 dstStep, ImageSize size, AccuracyHint hint)
{
    constexpr bool fromDouble = std::is_same_v<S, double>, toDouble = std::is_same_v<D, double>;
    if constexpr (!fromDouble && !toDouble)
        if (isIdentity(m, a)) return convertImage(src, srcStep, dst, dstStep, size);
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if constexpr (!(fromDouble && toDouble))
        if (hint != AccuracyHintHigh) return scale<float>(from, m, a, to, size), StatusOk;
    return scale<double>(from, m, a, to, size), StatusOk;
}

template <class T>
Status scaleCInPlace(T *srcDst, s32 step, double m, double a, ImageSize size, AccuracyHint hint)
{
    if (std::is_integral_v<T> && isIdentity(m, a)) return StatusOk; // whatever the other arguments are
    return scaleC(srcDst, step, m, a, srcDst, step, size, hint);
}

} // namespace

AXOI_EXPORT(axoiScaleC_16s16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16s32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16s32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16s64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16s8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16s8u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16s_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u8u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_16u_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f8u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32f_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s8u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_32s_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f8u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_64f_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s8u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8s_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u16s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u16u_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u32f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u32s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u64f_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u8s_C1R, scaleC)
AXOI_EXPORT(axoiScaleC_8u_C1IR, scaleCInPlace)
AXOI_EXPORT(axoiScaleC_8u_C1R, scaleC)
