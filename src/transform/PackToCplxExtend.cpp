#include "axoi/transform.h"
#include "core/export.h"
#include "transform/Spectra.h"

using namespace own;

namespace {

/// Complex values, moved as integers.
struct Values {
    using Result = u64;
    static void of(const float *values, u64 *results, ptrdiff_t n)
    {
        std::memcpy(results, values, std::size_t(n) * sizeof(u64));
    }
    static void mirror(u64 *results, ptrdiff_t n)
    {
        for (ptrdiff_t i = 0; i < n; ++i) results[i] ^= u64{1} << 63;
    }
};

Status extend(const float *src, ImageSize size, s32 srcStep, void *dst, s32 dstStep)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    unfold<Values, 1>({src, srcStep}, {(u64 *)dst, dstStep}, size);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiPackToCplxExtend_32f32fc_C1R, extend)
