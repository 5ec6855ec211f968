#include <cmath>
#include <numbers>

#include "arith/OneValue.h"
#include "axoi/arith.h"
#include "core/arraymath.h"
#include "core/control.h"
#include "core/export.h"
#include "core/scale.h"
#include "core/walk.h"

using namespace own;

namespace {

/// e^x / 2^scaleFactor, halves rounded up. Only a dozen arguments in a row give neither 0 nor the largest value.
template <class T>
class ScaledExponential {
public:
    [[gnu::noinline]] explicit ScaledExponential(s32 scaleFactor)
    {
        using Limits = std::numeric_limits<T>;
        const long double shift = scaleFactor * std::numbers::ln2_v<long double>;
        first = T(std::clamp<long double>(std::floor(shift - 0.694L), Limits::min(), Limits::max() - 15));
        double value = std::exp(double(std::clamp<long double>(first - shift, -20, 20)));
        for (int i = 0; i < 16; ++i, value *= std::numbers::e) {
            const T result = saturated<T>(s64(value + 0.500000001)); // value may be a little less than its half
            low[i] = low[i + 16] = u8(result);
            high[i] = high[i + 16] = u8(u32(result) >> 8);
        }
    }

    /// Of 32 elements.
    void operator()(T *dst, const T *src) const
    {
        const auto index = [this](Vec<T> x) { return min(subSat(x, all(first)), all(T(15))); };
        if constexpr (sizeof(T) == 1) {
            store(dst, shuffle(low, index(load(src))));
        } else {
            const auto i = narrow<u8>((Vec<s16>)index(load(src)), (Vec<s16>)index(load(src + 16)));
            const auto a = (__m256i)shuffle(low, i), b = (__m256i)shuffle(high, i);
            store(dst, (Vec<T>)_mm256_unpacklo_epi8(a, b));
            store(dst + 16, (Vec<T>)_mm256_unpackhi_epi8(a, b));
        }
    }

private:
    T first;
    Vec<u8> low, high; // the bytes of the results from `first` on
};

struct Exponential {
    template <Layout L, class T>
    static Status run(ImageSize size, Rows<T> dst, Rows<const T> src, s32 scaleFactor)
    {
        const FloatControl control = plainControl();
        walk<L, 32>(size, ScaledExponential<T>(scaleFactor), dst, src);
        return StatusOk;
    }

    /// The last row's code is the warning.
    template <Layout L>
    static Status run(ImageSize size, Rows<float> dst, Rows<const float> src)
    {
        Status ofRow = StatusOk;
        for (ptrdiff_t y = 0; y < size.height; ++y)
            ofRow = mathExp_32f(src(y), dst(y), ptrdiff_t{size.width} * L.stored);
        return ofRow;
    }
};

} // namespace

AXOI_EXPORT(axoiExp_16s_C1IRSfs, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_16s_C1RSfs, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_16s_C3IRSfs, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_16s_C3RSfs, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_16u_C1IRSfs, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_16u_C1RSfs, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_16u_C3IRSfs, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_16u_C3RSfs, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_32f_C1IR, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_32f_C1R, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_32f_C3IR, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_32f_C3R, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_8u_C1IRSfs, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_8u_C1RSfs, ofOneValue<Exponential, C1>)
AXOI_EXPORT(axoiExp_8u_C3IRSfs, ofOneValue<Exponential, C3>)
AXOI_EXPORT(axoiExp_8u_C3RSfs, ofOneValue<Exponential, C3>)
