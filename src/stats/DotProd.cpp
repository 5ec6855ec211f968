#include <cmath>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/export.h"
#include "stats/Lanes.h"
#include "stats/Totals.h"

using namespace own;

namespace {

constexpr auto addProduct = [](Vec<double> sum, auto a, auto b) { return fma(toDouble(a), toDouble(b), sum); };

template <int C>
struct DotState {
    std::array<Vec<double>, C == 3 ? 3 : 2> lanes{};

    void row(ptrdiff_t n, const auto *a, const auto *b) { deal(lanes, n, addProduct, a, b); }
    void result(double *to) const { write<C>(fold<C>(lanes, plus), to); }
};

template <class T, Layout L>
auto exactDot(ImageSize size, Rows<const T> a, Rows<const T> b)
{
    const auto terms = [](auto x, auto y) { return std::tuple(Factors{x, y}); };
    return totals<L, ProductTally<T, L>>(size, terms, a, b)[0];
}

/// Adds pixels with alpha one after the other. The last alpha of a row is not read.
template <class T>
void dotInTurn(ImageSize size, Rows<const T> a, Rows<const T> b, double *to)
{
    double sums[4]{};
    for (s32 y = 0, rows = 1; y < size.height; y += rows, rows = 1) {
        if constexpr (sizeof(T) < 4) {
            // While the sums are surely below 2^53 they are exact, and any order will do.
            constexpr double largest = sizeof(T) == 1 ? 0x1p16 : std::is_signed_v<T> ? 0x1p30 : 0x1p32;
            const double room = 0x1p53 - std::max({std::abs(sums[0]), std::abs(sums[1]), std::abs(sums[2])});
            const s32 many = s32(std::min(room / (largest * size.width), double(size.height - y)));
            if (many > 0) {
                const auto add = [&](const Channels &more) {
                    for (int c = 0; c < 3; ++c) sums[c] += more[c];
                };
                const ptrdiff_t last = 4 * (ptrdiff_t{size.width} - 1);
                if (last) add(exactDot<T, C4>({size.width - 1, many}, {a(y), a.step}, {b(y), b.step}));
                add(exactDot<T, C3>({1, many}, {a(y) + last, a.step}, {b(y) + last, b.step}));
                rows = many;
                continue;
            }
        }
        const T *p = a(y), *q = b(y), *last = p + 4 * (ptrdiff_t{size.width} - 1);
        if constexpr (sizeof(T) == 4) {
            auto all = load(sums);
            // Alphas would raise exceptions of their own. Loads of three lanes take up to three times as long.
            const auto colours = [](const T *p) {
                return (Vec4<T>)((Vec4<s32>)loadLanes<4>(p) & Vec4<s32>{-1, -1, -1, 0});
            };
            for (; p < last; p += 4, q += 4) all = addProduct(all, colours(p), colours(q));
            store(sums, all);
        }
        for (; p <= last; p += 4, q += 4)
            for (int c = 0; c < 3; ++c) sums[c] = std::fma(double(get(p + c)), double(get(q + c)), sums[c]);
    }
    write<3>(sums, to);
}

template <Layout L, class T, class... Hint>
Status dotProduct(const T *src1, s32 src1Step, const T *src2, s32 src2Step, ImageSize size, double *sums, Hint...)
{
    if (Status bad = firstOf(notNull(src1, src2, sums), notEmpty(size), failIf(!src1Step || !src2Step, StatusBadSize)))
        return bad;
    const Rows a{src1, src1Step}, b{src2, src2Step};
    if constexpr (L.hasAlpha()) dotInTurn(size, a, b, sums);
    else if constexpr (sizeof(T) < 4) write<L.stored>(exactDot<T, L>(size, wholeElements(a), wholeElements(b)), sums);
    else reduceRows<DotState<L.stored>>(size, L.stored, sums, wholeElements(a), wholeElements(b));
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiDotProd_8u64f_C1R, dotProduct<C1>)
AXOI_EXPORT(axoiDotProd_8u64f_C3R, dotProduct<C3>)
AXOI_EXPORT(axoiDotProd_8u64f_C4R, dotProduct<C4>)
AXOI_EXPORT(axoiDotProd_8u64f_AC4R, dotProduct<AC4>)
AXOI_EXPORT(axoiDotProd_16u64f_C1R, dotProduct<C1>)
AXOI_EXPORT(axoiDotProd_16u64f_C3R, dotProduct<C3>)
AXOI_EXPORT(axoiDotProd_16u64f_C4R, dotProduct<C4>)
AXOI_EXPORT(axoiDotProd_16u64f_AC4R, dotProduct<AC4>)
AXOI_EXPORT(axoiDotProd_16s64f_C1R, dotProduct<C1>)
AXOI_EXPORT(axoiDotProd_16s64f_C3R, dotProduct<C3>)
AXOI_EXPORT(axoiDotProd_16s64f_C4R, dotProduct<C4>)
AXOI_EXPORT(axoiDotProd_16s64f_AC4R, dotProduct<AC4>)
AXOI_EXPORT(axoiDotProd_32u64f_C1R, dotProduct<C1>)
AXOI_EXPORT(axoiDotProd_32u64f_C3R, dotProduct<C3>)
AXOI_EXPORT(axoiDotProd_32u64f_C4R, dotProduct<C4>)
AXOI_EXPORT(axoiDotProd_32u64f_AC4R, dotProduct<AC4>)
AXOI_EXPORT(axoiDotProd_32s64f_C1R, dotProduct<C1>)
AXOI_EXPORT(axoiDotProd_32s64f_C3R, dotProduct<C3>)
AXOI_EXPORT(axoiDotProd_32s64f_C4R, dotProduct<C4>)
AXOI_EXPORT(axoiDotProd_32s64f_AC4R, dotProduct<AC4>)
AXOI_EXPORT(axoiDotProd_32f64f_C1R, dotProduct<C1>)
AXOI_EXPORT(axoiDotProd_32f64f_C3R, dotProduct<C3>)
AXOI_EXPORT(axoiDotProd_32f64f_C4R, dotProduct<C4>)
AXOI_EXPORT(axoiDotProd_32f64f_AC4R, dotProduct<AC4>)
