#include "axoi/filter.h"
#include "core/export.h"
#include "filter/FloatSums.h"
#include "filter/WindowColumns.h"

using namespace own;

namespace {

/// Eight sums from x on. What leaves a window is subtracted, and in doubles x - x is -0 for callers who round
/// downwards.
template <class Next>
Vec<float> floatSums(Next next, ptrdiff_t x)
{
    const Vec<float> sums = eightFloats(next, x);
    if constexpr (lanes<Lane<decltype(next(x))>> == 8) return sums;
    else return (Vec<float>)((Vec<s32>)sums & (sums != 0));
}

/// Sums of integers as they are, but for those beyond the range of 32s.
template <Layout L, class D, class Column, class Sum>
class Sums : SumsAlong<L.stored, Column, Sum> {
    using Base = SumsAlong<L.stored, Column, Sum>;

public:
    using typename Base::Columns, Base::start;

    Sums(Window window, Columns columns) : Base(window, columns, 0) {}
    Vec<D> next(ptrdiff_t x)
    {
        const auto sums = [this](ptrdiff_t x) { return this->Base::sums(x); };
        if constexpr (std::is_floating_point_v<D>) {
            return floatSums(sums, x);
        } else if constexpr (std::is_same_v<Sum, D>) {
            return sums(x);
        } else {
            const Vec<Sum> most = all(Sum(std::numeric_limits<D>::max())), first = min(sums(x), most);
            return rounded(first, min(sums(x + lanes<Sum>), most));
        }
    }
};

template <Layout L, FirstCheck first = BorderFirst, class T, class D>
Status sumWindow(const T *src, s32 srcStep, D *dst, s32 dstStep, ImageSize size, ImageSize mask, BorderMode border,
                 const T *borderValue, u8 *buffer)
{
    s32 bytes;
    if (Status bad = checkWindow<first>(src, srcStep, dst, dstStep, size, mask, border, borderValue, buffer))
        return bad;
    if (Status bad = windowBufferSize(size, mask, elementType<T>, L.stored, &bytes)) return bad;
    const Constant<L, T> constant(border, borderValue);
    const Bordered source{src, srcStep, size, Window(mask), border, constant.values};
    const Rows to{dst, dstStep};
    const Bordered::Room room{buffer, bytes};
    if constexpr (std::is_floating_point_v<T>) {
        return sumFloats<L>(source, to, 1, room), StatusOk;
    } else {
        return withSums<T>(source.window, [&]<class Column, class Sum>(Column, Sum) {
            return filterColumns<L, T, Sums<L, D, Column, Sum>>(source, to, room, rowsAreShort<L, T>(size, border));
        });
    }
}

// ---- Sums along a row or a column ----

Status checkLine(const void *src, const void *dst, s32 length, s32 anchor)
{
    return firstOf(notNull(src, dst), failIf(length < 1, StatusBadMask),
                   failIf(anchor < 0 || anchor >= length, StatusBadAnchor));
}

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
        return floatSums(next, 0);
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
    if (Status bad = firstOf(notNull(src, dst), failIf(is16u && isEmpty(size), StatusBadSize),
                             checkLine(src, dst, length, anchor),
                             failIf(is16u && C == 3 && length == 1 && positive(srcStep, dstStep), StatusBadStep)))
        return bad;
    if (isEmpty(size)) return StatusOk;
    const Rows windows{src - ptrdiff_t{anchor} * C, srcStep};
    for (ptrdiff_t y = 0; y < size.height; ++y)
        (fitsWord<T>(length) ? sumRow<C, s32, T> : sumRow<C, double, T>)(ptrdiff_t{size.width} * C,
                                                                         Rows{dst, dstStep}(y), windows(y), length);
    return StatusOk;
}

template <class Sum, class T>
[[gnu::flatten]] void sumStrips(ImageSize size, Rows<float> dst, Rows<const T> windows, ptrdiff_t length)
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
                store(to + i, floatSums([&](ptrdiff_t i) { return columns[i]; }, i));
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
    if (Status bad = firstOf(failIf(sizeFirst && isEmpty(size), StatusBadSize), checkLine(src, dst, length, anchor)))
        return bad;
    if (isEmpty(size)) return StatusOk;
    const Rows<const T> windows{Rows{src, srcStep}(-ptrdiff_t{anchor}), srcStep};
    const Rows to{dst, dstStep};
    const ptrdiff_t n = ptrdiff_t{size.width} * C;
    if (n < 8) { // too few for vectors
        for (ptrdiff_t x = 0; x < n; ++x) {
            const auto at = [&](ptrdiff_t y) { return s64{get(windows(y) + x)}; };
            s64 sum = 0;
            for (ptrdiff_t y = 0; y < length; ++y) sum += at(y);
            for (ptrdiff_t y = 0; y < size.height; ++y) {
                if (y) sum += at(y + length - 1) - at(y - 1);
                put(to(y) + x, float(double(sum))); // in two steps, since that rounds as vectors do on any machine
            }
        }
        return StatusOk;
    }
    (fitsWord<T>(length) ? sumStrips<s32, T> : sumStrips<double, T>)({s32(n), size.height}, to, windows, length);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiSumWindowGetBufferSize, windowBufferSize)

AXOI_EXPORT(axoiSumWindow_16s32f_AC4R, sumWindow<AC4>)
AXOI_EXPORT(axoiSumWindow_16s32f_C1R, sumWindow<C1>)
AXOI_EXPORT(axoiSumWindow_16s32f_C3R, sumWindow<C3>)
AXOI_EXPORT(axoiSumWindow_16s32f_C4R, sumWindow<C4>)
AXOI_EXPORT(axoiSumWindow_16u32f_AC4R, sumWindow<AC4, PointersFirst>)
AXOI_EXPORT(axoiSumWindow_16u32f_C1R, sumWindow<C1>)
AXOI_EXPORT(axoiSumWindow_16u32f_C3R, sumWindow<C3>)
AXOI_EXPORT(axoiSumWindow_16u32f_C4R, sumWindow<C4>)
AXOI_EXPORT(axoiSumWindow_32f_AC4R, sumWindow<AC4>)
AXOI_EXPORT(axoiSumWindow_32f_C1R, sumWindow<C1, PointersFirst>)
AXOI_EXPORT(axoiSumWindow_32f_C3R, sumWindow<C3>)
AXOI_EXPORT(axoiSumWindow_32f_C4R, sumWindow<C4>)
AXOI_EXPORT(axoiSumWindow_8u32s_AC4R, sumWindow<AC4, PointersFirst>)
AXOI_EXPORT(axoiSumWindow_8u32s_C1R, sumWindow<C1, PointersFirst>)
AXOI_EXPORT(axoiSumWindow_8u32s_C3R, sumWindow<C3>)
AXOI_EXPORT(axoiSumWindow_8u32s_C4R, sumWindow<C4>)

AXOI_EXPORT(axoiSumWindowColumn_16s32f_C1R, sumWindowColumn<1>)
AXOI_EXPORT(axoiSumWindowColumn_16s32f_C3R, sumWindowColumn<3>)
AXOI_EXPORT(axoiSumWindowColumn_16s32f_C4R, sumWindowColumn<4>)
AXOI_EXPORT(axoiSumWindowColumn_16u32f_C1R, sumWindowColumn<1>)
AXOI_EXPORT(axoiSumWindowColumn_16u32f_C3R, sumWindowColumn<3>)
AXOI_EXPORT(axoiSumWindowColumn_16u32f_C4R, sumWindowColumn<4>)
AXOI_EXPORT(axoiSumWindowColumn_8u32f_C1R, sumWindowColumn<1>)
AXOI_EXPORT(axoiSumWindowColumn_8u32f_C3R, sumWindowColumn<3>)
AXOI_EXPORT(axoiSumWindowColumn_8u32f_C4R, sumWindowColumn<4>)

AXOI_EXPORT(axoiSumWindowRow_16s32f_C1R, sumWindowRow<1>)
AXOI_EXPORT(axoiSumWindowRow_16s32f_C3R, sumWindowRow<3>)
AXOI_EXPORT(axoiSumWindowRow_16s32f_C4R, sumWindowRow<4>)
AXOI_EXPORT(axoiSumWindowRow_16u32f_C1R, sumWindowRow<1>)
AXOI_EXPORT(axoiSumWindowRow_16u32f_C3R, sumWindowRow<3>)
AXOI_EXPORT(axoiSumWindowRow_16u32f_C4R, sumWindowRow<4>)
AXOI_EXPORT(axoiSumWindowRow_8u32f_C1R, sumWindowRow<1>)
AXOI_EXPORT(axoiSumWindowRow_8u32f_C3R, sumWindowRow<3>)
AXOI_EXPORT(axoiSumWindowRow_8u32f_C4R, sumWindowRow<4>)
