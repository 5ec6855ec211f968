#include "axoi/filter.h"
#include "core/export.h"
#include "filter/SumWindowLine.h"
#include "filter/WindowColumns.h"

using namespace own;

namespace {

template <int C, class Sum, class T>
void sumRow(ptrdiff_t n, float *dst, const T *windows, ptrdiff_t length)
{
    const ptrdiff_t ahead = (length - 1) * C;
    Sum first[C]{};
    for (ptrdiff_t i = 0; i < ahead; i += C)
        for (int c = 0; c < C; ++c) first[c] += Sum(get(windows + i + c));
    RunningSums<C, Sum> along;
    for (int i = 0; i < lanes<Sum>; ++i) along.before[i] = first[i % C];

    // A window is the one before it, and a pixel that enters; what leaves is subtracted after that.
    const auto eight = [&](const T *entering, const T *leaving) {
        const auto next = [&](ptrdiff_t i) {
            const auto last = loadAs<Sum>(leaving + i);
            return along.follow(loadAs<Sum>(entering + i) - last) + last;
        };
        return eightFloats(next, 0);
    };
    ptrdiff_t x = 0;
    for (; x + 8 <= n; x += 8) store(dst + x, eight(windows + ahead + x, windows + x));
    if (x == n) return;
    T entering[8]{}, leaving[8]{};
    std::memcpy(entering, windows + ahead + x, std::size_t(n - x) * sizeof(T));
    std::memcpy(leaving, windows + x, std::size_t(n - x) * sizeof(T));
    const auto rest = eight(entering, leaving);
    std::memcpy(dst + x, &rest, std::size_t(n - x) * sizeof(float));
}

template <int C, class T>
Status sumWindowRow(const T *src, s32 srcStep, float *dst, s32 dstStep, ImageSize size, s32 length, s32 anchor)
{
    constexpr bool is16u = std::is_same_v<T, u16>;
    if (Status bad = firstOf(notNull(src, dst), failIf(is16u && notEmpty(size), StatusBadSize),
                             checkLine(src, dst, length, anchor),
                             failIf(is16u && C == 3 && length == 1 && positive(srcStep, dstStep), StatusBadStep)))
        return bad;
    if (notEmpty(size)) return StatusOk;
    const Rows windows{src - ptrdiff_t{anchor} * C, srcStep};
    for (ptrdiff_t y = 0; y < size.height; ++y)
        (fitsWord<T>(length) ? sumRow<C, s32, T> : sumRow<C, double, T>)(ptrdiff_t{size.width} * C,
                                                                         Rows{dst, dstStep}(y), windows(y), length);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiSumWindowRow_16s32f_C1R, sumWindowRow<1>)
AXOI_EXPORT(axoiSumWindowRow_16s32f_C3R, sumWindowRow<3>)
AXOI_EXPORT(axoiSumWindowRow_16s32f_C4R, sumWindowRow<4>)
AXOI_EXPORT(axoiSumWindowRow_16u32f_C1R, sumWindowRow<1>)
AXOI_EXPORT(axoiSumWindowRow_16u32f_C3R, sumWindowRow<3>)
AXOI_EXPORT(axoiSumWindowRow_16u32f_C4R, sumWindowRow<4>)
AXOI_EXPORT(axoiSumWindowRow_8u32f_C1R, sumWindowRow<1>)
AXOI_EXPORT(axoiSumWindowRow_8u32f_C3R, sumWindowRow<3>)
AXOI_EXPORT(axoiSumWindowRow_8u32f_C4R, sumWindowRow<4>)
