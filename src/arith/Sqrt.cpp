/*
 * Takes square roots of floats, bytes and 16-bit integers, the integers with a scale factor. The
 * overloads of SquareRoot::run share the work: floats are mapped directly, bytes go through a
 * table made with the same root function, and 16-bit values are widened for one of two root
 * functions, chosen by the scale. Negative colours lead to a warning, not to an early end, so the
 * walk goes on over the rest of the image.
 */
#include <cmath>

#include "arith/OneValue.h"
#include "axoi/arith.h"
#include "core/control.h"
#include "core/export.h"
#include "core/lookup.h"
#include "core/walk.h"

using namespace own;

namespace {

/// Whether a lane of a colour has its highest bit set.
template <Layout L, class V>
bool anySign(V a)
{
    // A comparison fills each negative lane with ones, so one such lane is enough for a mask other
    // than 0. Alpha is replaced with 0 first, or a negative alpha would count as a negative
    // colour.
    return _mm256_movemask_epi8((__m256i)((L.hasAlpha() ? withAlpha<L>(a, V{}) : a) < 0));
}

struct SquareRoot {
    /// Rounds as the caller does, but raises nothing.
    template <Layout L>
    static Status run(ImageSize size, Rows<float> dst, Rows<const float> src)
    {
        // Has a name so that it lives until the return and covers the whole walk.
        const FloatControl control(ExceptionMasks, ExceptionMasks, ControlBits | FlagBits);
        Status warning = StatusOk;
        const auto f = [&](int, Vec<float> a) {
            // Neither -0 nor NaN is below 0, so they give no warning.
            if (anySign<L>((Vec<s32>)(a < 0))) warning = WarningNegativeRoot;
            return sqrt(a);
        };
        map<L>(size, f, wholeRows<L>(dst), wholeRows<L>(src));
        return warning;
    }

    template <Layout L, class T>
    static Status run(ImageSize size, Rows<T> dst, Rows<const T> src, s32 scaleFactor)
    {
        const FloatControl control = plainControl();
        const int k = std::clamp(scaleFactor, -17, 9); // beyond, all is 0 or saturated as well
        // The factor goes under the root, hence twice the exponent. With a scale factor of 1, 100
        // becomes 100 * 0.25 = 25 and its root 5, which is 10 / 2. A power of two keeps the
        // product exact.
        const float scale = std::ldexp(1.f, -2 * k);
        const auto root = [=](Vec<s32> a) { return rounded(sqrt(toFloat(a) * scale)); };
        if constexpr (std::is_same_v<T, u8>) {
            // A byte has just 256 values and is never negative, so there is nothing to warn of.
            mapBytes<L>(size, byteTable(root), dst, src);
            return StatusOk;
        } else {
            // A longer root needs more digits than a float has to tell the nearest integer.
            const auto longRoot = [=](Vec<s32> a) {
                const Vec<float> x = toFloat(a) * scale; // is whole, so no root ends in a half
                // The root lies above n + 0.5 when x - n * n > n, since x is whole. The fused step
                // rounds that remainder only once. For a = 3 and k = -4, x is 768 and n is 27; 768
                // - 729 = 39 is more than 27, so 28 results. A true comparison is -1, which is why
                // it is subtracted. If the float root was rounded up to n, the remainder is
                // negative and n stays.
                const Vec<s32> n = truncated(sqrt(x));
                const Vec<float> m = toFloat(n);
                return n - (fma(-m, m, x) > m);
            };
            // At k = -3 even the root of 65535 is below 2048. The function as last argument
            // selects the overload below.
            return k > -4 ? run<L>(size, dst, src, root) : run<L>(size, dst, src, longRoot);
        }
    }

    /// Of 16 bits, by a function of wider lanes.
    template <Layout L, class T, class F>
    static Status run(ImageSize size, Rows<T> dst, Rows<const T> src, F root)
    {
        Status warning = StatusOk;
        const auto f = [&, root](int, Vec<T> a) {
            if constexpr (std::is_signed_v<T>) {
                // Must come before max, which wipes out the signs. Negative values then count as
                // 0, and the cast to u16 keeps every value.
                if (anySign<L>(a)) warning = WarningNegativeRoot;
                a = max(a, Vec<T>{});
            }
            return widened<T>(root)((Vec<u16>)a);
        };
        map<L>(size, f, wholeRows<L>(dst), wholeRows<L>(src));
        return warning;
    }
};

} // namespace

AXOI_EXPORT(axoiSqrt_16s_AC4IRSfs, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_16s_AC4RSfs, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_16s_C1IRSfs, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_16s_C1RSfs, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_16s_C3IRSfs, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_16s_C3RSfs, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_16u_AC4IRSfs, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_16u_AC4RSfs, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_16u_C1IRSfs, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_16u_C1RSfs, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_16u_C3IRSfs, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_16u_C3RSfs, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_32f_AC4IR, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_32f_AC4R, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_32f_C1IR, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_32f_C1R, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_32f_C3IR, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_32f_C3R, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_32f_C4IR, ofOneValue<SquareRoot, C4>)
AXOI_EXPORT(axoiSqrt_8u_AC4IRSfs, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_8u_AC4RSfs, ofOneValue<SquareRoot, AC4>)
AXOI_EXPORT(axoiSqrt_8u_C1IRSfs, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_8u_C1RSfs, ofOneValue<SquareRoot, C1>)
AXOI_EXPORT(axoiSqrt_8u_C3IRSfs, ofOneValue<SquareRoot, C3>)
AXOI_EXPORT(axoiSqrt_8u_C3RSfs, ofOneValue<SquareRoot, C3>)
