#include "arith/Arrays.h"
#include "axoi/arith.h"
#include "core/export.h"

using namespace own;

template <class T>
static Status weightedRows(const T *const *rows, const T *weights, s32 count, T *dst, s32 width)
{
    if (Status bad = firstOf(notNull(rows, weights, dst), failIf(width < 1 || count < 1, StatusBadSize))) return bad;
    for (s32 k = 0; k < count; ++k)
        if (!rows[k]) return StatusNullPointer;

    constexpr s32 part = 16384 / sizeof(T); // stays in the first cache while the rows pass by
    for (s32 x = 0, n; x < width; x += n) {
        n = std::min(part, width - x);
        const Rows<T> sum{dst + x, 0};
        const auto row = [&](s32 k) { return Rows{rows[k] + x, 0}; };
        const auto weight = [&](s32 k) { return get(weights + k); };
        s32 k = 0;
        if (count < 3) multiplyArray(rows[0] + x, weight(0), sum.first, n), k = 1;
        for (; k + 3 <= count; k += 3) { // one pass for three rows
            const auto a = all(weight(k)), b = all(weight(k + 1)), c = all(weight(k + 2));
            const auto first = [=](int, auto p, auto q, auto r) { return fma(r, c, fma(p, a, q * b)); };
            const auto next = [=](int, auto p, auto q, auto r, auto old) {
                return fma(p, a, fma(q, b, fma(r, c, old)));
            };
            if (k == 0) map<C1>(Area(n, 1), first, sum, row(k), row(k + 1), row(k + 2));
            else map<C1>(Area(n, 1), next, sum, row(k), row(k + 1), row(k + 2), Rows<const T>(sum));
        }
        for (; k < count; ++k) addProductArray(rows[k] + x, weight(k), sum.first, n);
    }
    return StatusOk;
}

AXOI_EXPORT(axoiDotProdCol_32f_L2, weightedRows<float>)
AXOI_EXPORT(axoiDotProdCol_64f_L2, weightedRows<double>)
