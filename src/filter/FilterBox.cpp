#include <algorithm>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/vec.h"

using namespace own;

namespace {

typedef double Pair __attribute__((vector_size(16)));

template <class V>
V at(const double *p)
{
    return get((const V *)p);
}

// What follows adds in one order only. A running sum carries its roundings on, and an infinity or a NaN with them.

/// total + s[0] + ... + s[n - 1], in several partial sums where there are many.
double addUp(double total, const double *s, ptrdiff_t n)
{
    const auto fold = [](Vec<double> a) { return (a[0] + a[2]) + (a[1] + a[3]); };
    const auto address = std::uintptr_t(s);
    if (n >= 29 && address % 8 == 0)
        for (std::uintptr_t i = address; i % 32; i += 8, --n) total += *s++;
    if (n >= 16 && (n < 29 || address % 8 == 0)) {
        Vec<double> sums[4]{{total}};
        for (; n >= 16; n -= 16, s += 16)
            for (int i = 0; i < 4; ++i) sums[i] += load(s + 4 * i);
        total = fold((sums[0] + sums[1]) + (sums[2] + sums[3]));
    }
    if (n >= 4) {
        Vec<double> sums{total};
        for (; n >= 4; n -= 4, s += 4) sums += load(s);
        total = fold(sums);
    }
    for (; n > 0; --n) total += get(s++);
    return total;
}

/// Calls f(row, x, sums) for the sums of w elements from each of n on, one or several at a time, of K rows together:
/// each sum waits for the one before it in its row.
template <int K, class F>
void sumRows(Rows<const double> rows, ptrdiff_t n, ptrdiff_t w, bool oneRow, F f)
{
    const double *s[K];
    for (int k = 0; k < K; ++k) s[k] = rows(k);
    ptrdiff_t x = 0;
    if (w <= 2 || oneRow) {
        double before[K]{};
        for (int k = 0; k < K && w > 1; ++k) before[k] = addUp(get(s[k]), s[k] + 1, w - 2);
        for (; x < n; ++x)
            for (int k = 0; k < K; ++k) {
                const double sum = before[k] + get(s[k] + x + w - 1);
                before[k] = sum - get(s[k] + x);
                f(k, x, sum);
            }
    } else if (w == 3 || w == 5) {
        const auto sum = [=]<class V>(V, const double *p) {
            if (w == 3) return (at<V>(p) + at<V>(p + 1)) + at<V>(p + 2);
            return ((at<V>(p) + at<V>(p + 1)) + (at<V>(p + 2) + at<V>(p + 3))) + at<V>(p + 4);
        };
        for (; x + 4 <= n; x += 4)
            for (int k = 0; k < K; ++k) f(k, x, sum(Vec<double>{}, s[k] + x));
        for (; x < n; ++x)
            for (int k = 0; k < K; ++k) f(k, x, sum(0.0, s[k] + x));
    } else {
        Pair before[K]; // for an even x, and for the odd one after it
        for (int k = 0; k < K; ++k) {
            before[k] = at<Pair>(s[k]);
            ptrdiff_t i = 1;
            for (; i + 2 < w; i += 2) before[k] += at<Pair>(s[k] + i) + at<Pair>(s[k] + i + 1);
            if (i + 1 < w) before[k] += at<Pair>(s[k] + i);
        }
        for (; x + 2 <= n; x += 2)
            for (int k = 0; k < K; ++k) {
                const double *p = s[k] + x;
                const Pair sum = before[k] + at<Pair>(p + w - 1);
                if (x + 2 < n) before[k] = ((sum + at<Pair>(p + w)) - at<Pair>(p + 1)) - at<Pair>(p);
                f(k, x, sum);
            }
        for (int k = 0; k < K && x < n; ++k) f(k, x, before[k][0] + get(s[k] + x + w - 1));
    }
}

Status filterBox(const double *src, s32 srcStep, double *dst, s32 dstStep, ImageSize size, ImageSize mask,
                 ImagePoint anchor)
{
    const s64 widest = (s64{size.width} + mask.width - 1) * 8;
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), notEmpty(mask),
                             failIf(srcStep < widest || dstStep < s64{size.width} * 8, StatusBadStep)))
        return bad;

    const Rows<const double> windows{Rows{src, srcStep}(-anchor.y) - anchor.x, srcStep};
    const Rows to{dst, dstStep};
    const ptrdiff_t height = size.height, above = mask.height - 1;
    const double factor = 1 / (double(mask.width) * double(mask.height));
    const auto eachSum = [&](ptrdiff_t y, ptrdiff_t end, auto f) { // f(y, x, sums)
        const auto next = [&](ptrdiff_t y, auto rows) {
            sumRows<rows>({windows(y), srcStep}, size.width, mask.width, !above,
                          [=](int k, ptrdiff_t x, auto sum) { f(y + k, x, sum); });
        };
        for (; y + 4 <= end; y += 4) next(y, std::integral_constant<int, 4>{});
        for (; y < end; ++y) next(y, std::integral_constant<int, 1>{});
    };
    const auto set = []<class V>(double *p, V v) { put((V *)p, v); };
    if (!above) {
        eachSum(0, height, [=](ptrdiff_t y, ptrdiff_t x, auto sum) { set(to(y) + x, sum * factor); });
        return StatusOk;
    }

    // The destination holds the sums of rows until they leave the window, and behind them that of the window so far.
    const auto row = [=](ptrdiff_t y) { return to(std::min(y, height - 1)); };
    eachSum(0, above, [=]<class V>(ptrdiff_t y, ptrdiff_t x, V sum) {
        double *sofar = row(above) + x;
        const V all = y ? sum + at<V>(sofar) : sum;
        set(row(y) + x, sum);
        set(sofar, all);
    });
    eachSum(above, above + height, [=]<class V>(ptrdiff_t y, ptrdiff_t x, V sum) {
        double *mean = to(y - above) + x, *sofar = row(y) + x;
        const V all = sum + at<V>(sofar), leaving = at<V>(mean);
        set(sofar, sum);
        set(row(y + 1) + x, all - leaving);
        set(mean, all * factor);
    });
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiFilterBox_64f_C1R, filterBox)
