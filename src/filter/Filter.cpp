#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/scratch.h"
#include "filter/WindowSums.h"

using namespace own;

namespace {

Status filter(const double *src, s32 srcStep, double *dst, s32 dstStep, ImageSize size, const double *kernel,
              ImageSize kernelSize, ImagePoint anchor, u8 *)
{
    if (Status bad =
            firstOf(notNull(src, dst, kernel), notEmpty(size), notEmpty(kernelSize),
                    failIf(srcStep < (s64{size.width} + kernelSize.width - 1) * 8 || dstStep < s64{size.width} * 8,
                           StatusBadStep)))
        return bad;
    // The kernel lies turned on the image. So it does as it is where the last row comes first, and columns run back.
    const auto turned = [&](auto rows, ptrdiff_t y, ptrdiff_t x) {
        rows = wholeElements(rows);
        return decltype(rows){rows(size.height - 1 + y) + x, -rows.step};
    };
    const Rows<const double> from = turned(Rows{src, srcStep}, anchor.y, anchor.x);
    const Rows<double> to = turned(Rows{dst, dstStep}, 0, 0);
    const Taps<double> taps{kernel, kernelSize.width, kernelSize.height};
    if (size.width >= lanes<double>) {
        windowSums<Taps<double>, double>({&from, 1, -1}, taps, to, size.width, size.height, StoreSums{});
        return StatusOk;
    }
    for (ptrdiff_t y = 0; y < size.height; ++y) // nothing beside the windows may be read
        for (ptrdiff_t x = 0; x < size.width; ++x) {
            double sum = 0;
            for (ptrdiff_t i = 0; i < kernelSize.height; ++i)
                for (ptrdiff_t j = 0; j < kernelSize.width; ++j)
                    sum += get(kernel + i * kernelSize.width + j) * get(from(y + i) + x - j);
            put(to(y) + x, sum);
        }
    return StatusOk;
}

/// The size of a buffer that callers bring, though the filter has no use for it.
Status getBufferSize(ImageSize kernel, s32 width, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes), notEmpty(kernel), failIf(width < 1, StatusBadSize))) return bad;
    return giveSize(kernel.width == 1 && kernel.height >= 3 && width >= 16 ? s64{kernel.height} * 32 : 0, bytes);
}

} // namespace

AXOI_EXPORT(axoiFilterGetBufSize_64f_C1R, getBufferSize)
AXOI_EXPORT(axoiFilter_64f_C1R, filter)
