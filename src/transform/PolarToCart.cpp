#include "axoi/transform.h"
#include "core/arraymath.h"
#include "core/export.h"
#include "datamove/Copy.h"
#include "transform/Spectra.h"

using namespace own;

namespace {

void complexValues(const float *magnitude, const float *phase, float *dst, ptrdiff_t n)
{
    float sine[runLength], cosine[runLength];
    mathSinCos_32f(phase, sine, cosine, n);
    ptrdiff_t i = 0;
    for (; i + 8 <= n; i += 8) {
        const Vec<float> m = load(magnitude + i);
        storePairs(dst + 2 * i, {m * load(cosine + i), m * load(sine + i)});
    }
    for (; i < n; ++i) {
        const float m = get(magnitude + i);
        put(dst + 2 * i, m * cosine[i]), put(dst + 2 * i + 1, m * sine[i]);
    }
}

template <int C>
Status polarToCart(const float *magnitude, const float *phase, s32 srcStep, ImageSize size, void *dst, s32 dstStep)
{
    if (Status bad = firstOf(notNull(magnitude, phase, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    const ptrdiff_t n = ptrdiff_t{size.width} * C;
    const Area rows = asOneRow(n, size.height, srcStep == n * 4 && dstStep == n * 8);
    for (ptrdiff_t y = 0; y < rows.height; ++y)
        for (ptrdiff_t x = 0; x < rows.width; x += runLength)
            complexValues(Rows{magnitude, srcStep}(y) + x, Rows{phase, srcStep}(y) + x,
                          Rows{(float *)dst, dstStep}(y) + 2 * x, std::min<ptrdiff_t>(runLength, rows.width - x));
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiPolarToCart_32fc_C1R, polarToCart<1>)
AXOI_EXPORT(axoiPolarToCart_32fc_C3R, polarToCart<3>)
