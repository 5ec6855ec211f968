#include "axoi/filter.h"
#include "core/export.h"
#include "filter/FloatSums.h"
#include "filter/WindowArguments.h"
#include "filter/WindowColumns.h"

using namespace own;

namespace {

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
            return eightFloats(sums, x);
        } else if constexpr (std::is_same_v<Sum, D>) {
            return sums(x);
        } else {
            const Vec<Sum> most = all(Sum(std::numeric_limits<D>::max())), first = min(sums(x), most);
            return rounded(first, min(sums(x + lanes<Sum>), most));
        }
    }
};

template <Layout L, class T, class D>
Status sumIntegers(const Bordered &source, Rows<D> dst, Bordered::Room room, bool copied)
{
    const double height = double(source.window.height), area = height * double(source.window.width);
    constexpr double most = double(1u << 31) / (1 << 8 * sizeof(T));
    const auto run = [&]<class Column, class Sum>(Column, Sum) {
        return filterColumns<L, T, Sums<L, D, Column, Sum>>(source, dst, room, copied);
    };
    if constexpr (sizeof(T) == 1)
        if (height <= 257 && area <= most) return run(u16{}, s32{});
    if (area <= most) return run(s32{}, s32{});
    if (height <= most) return run(s32{}, double{});
    return run(double{}, double{});
}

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
        return sumIntegers<L, T>(source, to, room, rowsAreShort<L, T>(size, border));
    }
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
