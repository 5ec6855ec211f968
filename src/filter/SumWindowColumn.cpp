#include "axoi/filter.h"
#include "core/export.h"
#include "filter/SumWindowLine.h"
#include "filter/WindowColumns.h"

using namespace own;

namespace {

template <class Sum, class T>
void sumStrips(ImageSize size, Rows<float> dst, Rows<const T> windows, ptrdiff_t length)
{
    constexpr ptrdiff_t strip = 4096;
    alignas(32) char memory[(strip + 2 * lanes<Sum>)*sizeof(Sum)];
    Scratch scratch(memory);
    const Columns<Sum> columns(scratch, strip);
    const ptrdiff_t n = std::min<ptrdiff_t>(size.width, strip);
    for (ptrdiff_t left = 0; left < size.width; left += strip) {
        const ptrdiff_t x = std::min(left, size.width - n); // the last strip overlaps the one before it
        const Rows<const T> from{windows.first + x, windows.step};
        sumColumns(columns, n, from, length);
        for (ptrdiff_t y = 0; y < size.height; ++y) {
            if (y) slideColumns(columns, n, from(y + length - 1), from(y - 1));
            float *const to = dst(y) + x;
            const auto convert = [&](ptrdiff_t i) {
                store(to + i, eightFloats([&](ptrdiff_t i) { return columns[i]; }, i));
            };
            for (ptrdiff_t i = 0; i < n - 8; i += 8) convert(i);
            convert(n - 8);
        }
    }
}

template <int C, class T>
Status sumWindowColumn(const T *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, s32 length, s32 anchor)
{
    constexpr bool sizeFirst = C == 3 && sizeof(T) == 2;
    if (Status bad = firstOf(failIf(sizeFirst && notEmpty(size), StatusBadSize), checkLine(src, dst, length, anchor)))
        return bad;
    if (notEmpty(size)) return StatusOk;
    const Rows<const T> windows{Rows{src, srcStep}(-ptrdiff_t{anchor}), srcStep};
    const Rows to{dst, dstStep};
    const ptrdiff_t n = ptrdiff_t{size.width} * C;
    if (n < 8) { // too few for vectors
        for (ptrdiff_t x = 0; x < n; ++x) {
            const auto at = [&](ptrdiff_t y) { return double(get(windows(y) + x)); }; // no sum needs more bits
            double sum = 0;
            for (ptrdiff_t y = 0; y < length; ++y) sum += at(y);
            for (ptrdiff_t y = 0; y < size.height; ++y) {
                if (y) sum += at(y + length - 1) - at(y - 1);
                put(to(y) + x, float(sum));
            }
        }
        return StatusOk;
    }
    (fitsWord<T>(length) ? sumStrips<s32, T> : sumStrips<double, T>)({s32(n), size.height}, to, windows, length);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiSumWindowColumn_16s32f_C1R, sumWindowColumn<1>)
AXOI_EXPORT(axoiSumWindowColumn_16s32f_C3R, sumWindowColumn<3>)
AXOI_EXPORT(axoiSumWindowColumn_16s32f_C4R, sumWindowColumn<4>)
AXOI_EXPORT(axoiSumWindowColumn_16u32f_C1R, sumWindowColumn<1>)
AXOI_EXPORT(axoiSumWindowColumn_16u32f_C3R, sumWindowColumn<3>)
AXOI_EXPORT(axoiSumWindowColumn_16u32f_C4R, sumWindowColumn<4>)
AXOI_EXPORT(axoiSumWindowColumn_8u32f_C1R, sumWindowColumn<1>)
AXOI_EXPORT(axoiSumWindowColumn_8u32f_C3R, sumWindowColumn<3>)
AXOI_EXPORT(axoiSumWindowColumn_8u32f_C4R, sumWindowColumn<4>)
