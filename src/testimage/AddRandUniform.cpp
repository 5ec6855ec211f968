#include "axoi/testimage.h"
#include "core/export.h"
#include "testimage/Noise.h"

using namespace own;

namespace {

/// Numbers around `middle`: scale * r + middle, where r fills 32 bits.
template <class Value, bool truncates>
struct Uniform {
    static constexpr bool zeroForAlpha = true; // makes a floating-point alpha of -0 one of +0

    RandomNumbers random;
    Vec<double> scale, middle;

    void fill(Value *values, ptrdiff_t n)
    {
        constexpr ptrdiff_t run = 64;
        for (ptrdiff_t at = 0; at < n; at += run) {
            s32 numbers[run + 8];
            const ptrdiff_t some = std::min(run, n - at);
            random.draw(numbers, some);
            for (ptrdiff_t i = 0; i < some; i += 8) {
                const auto value = [&](ptrdiff_t i) { return fma(scale, loadAs<double>(numbers + i), middle); };
                const Vec<double> a = value(i), b = value(i + 4);
                if constexpr (std::is_same_v<Value, float>) store(values + at + i, toFloat(a, b));
                else store(values + at + i, truncates ? truncated(a, b) : rounded(a, b));
            }
        }
    }
};

template <Layout L, class T>
Status addUniform(T *image, s32 step, ImageSize size, T low, T high, u32 *seed)
{
    if (Status bad = checkNoise<L>(image, step, size, seed)) return bad;
    using Value = NoiseOf<T>;
    const Value sum = Value(low) + Value(high), range = Value(high) - Value(low);
    constexpr double unit = 0x1.0000000000007p-32; // not quite 2^-32
    const auto add = [&](auto source) {
        addNoise<L>(Rows{image, step}, size, source);
        *seed = source.random.last();
    };
    const Vec<double> scale = all(double(range) * unit), middle = all(double(sum) * 0.5);
    if (L.stored == 1 && size.width == 1) add(Uniform<Value, true>{RandomNumbers(*seed), scale, middle});
    else add(Uniform<Value, false>{RandomNumbers(*seed), scale, middle});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiAddRandUniform_16s_AC4IR, addUniform<AC4>)
AXOI_EXPORT(axoiAddRandUniform_16s_C1IR, addUniform<C1>)
AXOI_EXPORT(axoiAddRandUniform_16s_C3IR, addUniform<C3>)
AXOI_EXPORT(axoiAddRandUniform_16s_C4IR, addUniform<C4>)
AXOI_EXPORT(axoiAddRandUniform_16u_AC4IR, addUniform<AC4>)
AXOI_EXPORT(axoiAddRandUniform_16u_C1IR, addUniform<C1>)
AXOI_EXPORT(axoiAddRandUniform_16u_C3IR, addUniform<C3>)
AXOI_EXPORT(axoiAddRandUniform_16u_C4IR, addUniform<C4>)
AXOI_EXPORT(axoiAddRandUniform_32f_AC4IR, addUniform<AC4>)
AXOI_EXPORT(axoiAddRandUniform_32f_C1IR, addUniform<C1>)
AXOI_EXPORT(axoiAddRandUniform_32f_C3IR, addUniform<C3>)
AXOI_EXPORT(axoiAddRandUniform_32f_C4IR, addUniform<C4>)
AXOI_EXPORT(axoiAddRandUniform_8u_AC4IR, addUniform<AC4>)
AXOI_EXPORT(axoiAddRandUniform_8u_C1IR, addUniform<C1>)
AXOI_EXPORT(axoiAddRandUniform_8u_C3IR, addUniform<C3>)
AXOI_EXPORT(axoiAddRandUniform_8u_C4IR, addUniform<C4>)
