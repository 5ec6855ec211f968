#include <cmath>

#include "axoi/transform.h"
#include "core/export.h"
#include "core/scratch.h"
#include "transform/Spectra.h"

using namespace own;

Status own::unfoldingBufferSize(s32 channels, ImageSize size, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), failIf(size.width < 1, StatusBadSize), knownChannels<1, 3>(channels)))
        return bad;
    return giveSize(s64{8} * channels * size.width + 64, bytes);
}

namespace {

struct Magnitudes {
    using Result = float;
    static Vec<float> ofEight(const float *values)
    {
        const auto [re, im] = loadPairs(values);
        return sqrt(fma(re, re, im * im));
    }
    static void of(const float *values, float *results, ptrdiff_t n)
    {
        ptrdiff_t i = 0;
        for (; i + 8 <= n; i += 8) store(results + i, ofEight(values + 2 * i));
        for (; i < n; ++i) {
            const float re = get(values + 2 * i), im = get(values + 2 * i + 1);
            results[i] = std::sqrt(std::fma(re, re, im * im));
        }
    }
    static void mirror(float *, ptrdiff_t) {}
};

template <Layout L>
Status magnitude(const void *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    const FloatControl control = untrapped();
    const auto eight = [](float *dst, const double *src) { store(dst, Magnitudes::ofEight((const float *)src)); };
    walk<C1, 8>(elements(size, L), eight, Rows{dst, dstStep}, Rows{(const double *)src, srcStep});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiMagnitudePackGetBufferSize_32f, unfoldingBufferSize)
AXOI_EXPORT(axoiMagnitudePack_32f_C1R, unfoldPacked<Magnitudes, 1>)
AXOI_EXPORT(axoiMagnitudePack_32f_C3R, unfoldPacked<Magnitudes, 3>)
AXOI_EXPORT(axoiMagnitude_32fc32f_C1R, magnitude<C1>)
AXOI_EXPORT(axoiMagnitude_32fc32f_C3R, magnitude<C3>)
