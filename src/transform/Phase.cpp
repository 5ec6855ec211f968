#include "axoi/transform.h"
#include "core/arraymath.h"
#include "core/export.h"
#include "datamove/Copy.h"
#include "transform/Spectra.h"

using namespace own;

namespace {

struct Phases {
    using Result = float;
    static void of(const float *values, float *results, ptrdiff_t n)
    {
        float re[runLength], im[runLength];
        ptrdiff_t i = 0;
        for (; i + 8 <= n; i += 8) {
            const Complex8 z = loadPairs(values + 2 * i);
            store(re + i, z.re), store(im + i, z.im);
        }
        for (; i < n; ++i) re[i] = get(values + 2 * i), im[i] = get(values + 2 * i + 1);
        mathAtan2_32f(im, re, results, n);
    }
    static void mirror(float *results, ptrdiff_t n)
    {
        for (ptrdiff_t i = 0; i < n; ++i) results[i] = -results[i];
    }
};

template <int C>
Status phase(const void *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    const ptrdiff_t n = ptrdiff_t{size.width} * C;
    const Area rows = asOneRow(n, size.height, srcStep == n * 8 && dstStep == n * 4);
    for (ptrdiff_t y = 0; y < rows.height; ++y)
        for (ptrdiff_t x = 0; x < rows.width; x += runLength)
            Phases::of(Rows{(const float *)src, srcStep}(y) + 2 * x, Rows{dst, dstStep}(y) + x,
                       std::min<ptrdiff_t>(runLength, rows.width - x));
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiPhasePackGetBufferSize_32f, unfoldingBufferSize)
AXOI_EXPORT(axoiPhasePack_32f_C1R, unfoldPacked<Phases, 1>)
AXOI_EXPORT(axoiPhasePack_32f_C3R, unfoldPacked<Phases, 3>)
AXOI_EXPORT(axoiPhase_32fc32f_C1R, phase<1>)
AXOI_EXPORT(axoiPhase_32fc32f_C3R, phase<3>)
