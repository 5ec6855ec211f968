#include "axoi/transform.h"
#include "core/checks.h"
#include "core/export.h"

using namespace own;

/// Floats are moved as integers.
template <int C>
static Status pack(const void *src, s32 srcStep, ImageSize size, void *dst, s32 dstStep)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep))) return bad;
    const Rows from{(const u32 *)src, srcStep};
    const Rows to{(u32 *)dst, dstStep};
    const ptrdiff_t width = size.width, height = size.height, pairs = (width - 1) / 2;
    for (ptrdiff_t y = 0; y < height; ++y) {
        const u32 *const values = from(y) + 2 * C;
        u32 *const row = to(y) + C;
        if constexpr (C == 1) std::memcpy(row, values, std::size_t(pairs) * 8);
        else
            for (ptrdiff_t i = 0; i < pairs * 2 * C; i += 2 * C)
                for (int part = 0; part < 2 * C; ++part) put(row + i + part / 2 + part % 2 * C, get(values + i + part));
    }
    for (int half = 0; half < 2 - size.width % 2; ++half) // the packed columns
        for (int c = 0; c < C; ++c) {
            const ptrdiff_t x = (half * width / 2 * C + c) * 2, column = half * (width - 1) * C + c;
            put(to(0) + column, get(from(0) + x));
            for (ptrdiff_t y = 1; 2 * y < height; ++y) {
                put(to(2 * y - 1) + column, get(from(y) + x));
                put(to(2 * y) + column, get(from(y) + x + 1));
            }
            if (height % 2 == 0) put(to(height - 1) + column, get(from(height / 2) + x));
        }
    return StatusOk;
}

AXOI_EXPORT(axoiCplxExtendToPack_32fc32f_C1R, pack<1>)
AXOI_EXPORT(axoiCplxExtendToPack_32fc32f_C3R, pack<3>)
