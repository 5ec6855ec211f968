/*
 * Writes the logarithm of each element, for integers scaled by 2^-scaleFactor, and warns of
 * elements at or below 0 without stopping for them. Integers are scanned for the warning first and
 * then mapped, bytes through a table; 32f gets results and codes together from mathLn_32f.
 */
#include <cmath>

#include "arith/OneValue.h"
#include "axoi/arith.h"
#include "core/arraymath.h"
#include "core/control.h"
#include "core/export.h"
#include "core/lookup.h"
#include "core/walk.h"

using namespace own;

namespace {

/// The warning of the first element that has no logarithm.
template <class T>
Status firstWarning(Rows<const T> src, ptrdiff_t length, ptrdiff_t height)
{
    for (ptrdiff_t y = 0; y < height; ++y) {
        const T *row = src(y);
        // Starts at 1, so that a row shorter than a vector raises no alarm.
        Vec<T> least = all(T(1));
        ptrdiff_t x = 0;
        for (; x + lanes<T> <= length; x += lanes<T>) least = min(least, load(row + x));
        // A bad element anywhere in the vectors sends x back to 0, and the loop below finds the
        // first one; otherwise only the end of the row is left for it.
        if (_mm256_movemask_epi8((__m256i)(least <= 0))) x = 0;
        for (; x < length; ++x)
            if (const T a = get(row + x); a <= 0) return a == 0 ? WarningLogOfZero : WarningLogOfNegative;
    }
    return StatusOk;
}

struct Logarithm {
    template <Layout L, class T>
    static Status run(ImageSize size, Rows<T> dst, Rows<const T> src, s32 scaleFactor)
    {
        // Must come before anything is written, since dst may be src.
        const Status warning = firstWarning(src, ptrdiff_t{size.width} * L.stored, size.height);
        const FloatControl control = plainControl();
        // At 5 the greatest logarithm, ln 65535 = 11.09, becomes 0.35 and rounds to 0; at -17 even
        // ln 2 becomes 90852, beyond 16 bits.
        const float scale = std::ldexp(1.f, -std::clamp(scaleFactor, -17, 5)); // beyond, all is 0 or saturated as well
        const auto f = [=](Vec<s32> a) { return rounded(logarithm(toFloat(a)) * scale); }; // negative for 0
        if constexpr (std::is_same_v<T, u8>) {
            mapBytes<L>(size, byteTable(f), dst, src);
        } else {
            const auto g = [f](int, Vec<T> a) {
                const Vec<T> result = widened<T>(f)((Vec<u16>)a);
                // Taken as u16, -1 would be 65535 and get a logarithm, so for signed elements the
                // results at 0 and below are replaced by -32768.
                if constexpr (std::is_signed_v<T>) return a > 0 ? result : all(std::numeric_limits<T>::min());
                else return result;
            };
            map<L>(size, g, dst, src);
        }
        return warning;
    }

    /// The last element without a logarithm decides for its row, the first row with one for the image.
    template <Layout L>
    static Status run(ImageSize size, Rows<float> dst, Rows<const float> src)
    {
        // MathCodeNone has to be 0, as the test below takes it for no finding yet. Later rows are
        // still calculated, whatever was found.
        MathCode first = MathCodeNone;
        for (ptrdiff_t y = 0; y < size.height; ++y) {
            const MathCode ofRow = mathLn_32f(src(y), dst(y), ptrdiff_t{size.width} * L.stored);
            if (!first) first = ofRow;
        }
        return first == MathCodeSingularity ? WarningLogOfZero
               : first == MathCodeDomain    ? WarningLogOfNegative
                                            : StatusOk;
    }
};

} // namespace

AXOI_EXPORT(axoiLn_16s_C1IRSfs, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_16s_C1RSfs, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_16s_C3IRSfs, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_16s_C3RSfs, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_16u_C1IRSfs, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_16u_C1RSfs, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_16u_C3IRSfs, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_16u_C3RSfs, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_32f_C1IR, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_32f_C1R, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_32f_C3IR, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_32f_C3R, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_8u_C1IRSfs, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_8u_C1RSfs, ofOneValue<Logarithm, C1>)
AXOI_EXPORT(axoiLn_8u_C3IRSfs, ofOneValue<Logarithm, C3>)
AXOI_EXPORT(axoiLn_8u_C3RSfs, ofOneValue<Logarithm, C3>)
