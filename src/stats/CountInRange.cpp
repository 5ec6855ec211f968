#include "axoi/stats.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/walk.h"
#include "stats/Lanes.h"
#include "stats/Totals.h"

using namespace own;

namespace {

using Counts = std::array<s32, 4>;

/// Marks with 1 what lies in the range, or outside it in a channel where `flipped` has all bits.
template <Layout L>
struct Marks {
    PerChannel<L, u8> low, high, flipped;

    auto operator()(int i, Vec<u8> v) const
    {
        return std::tuple(((Vec<u8>)(min(max(v, low[i]), high[i]) == v) ^ flipped[i]) & 1);
    }
};

template <Layout L>
Counts count(ImageSize size, Rows<const u8> src, const u8 *low, const u8 *high)
{
    u8 flipped[L.used]{}; // since zeros, which stand for what the end of a row lacks, must not be marked
    for (int c = 0; c < L.used; ++c) flipped[c] = low[c] == 0 ? 0xFF : 0;
    const Marks<L> marks{PerChannel<L, u8>(low), PerChannel<L, u8>(high), PerChannel<L, u8>(flipped)};
    const auto [marked] = totals<L, SumTally<u8, L>>(size, marks, src);
    Counts counts{};
    for (int c = 0; c < L.used; ++c)
        counts[c] = s32(flipped[c] ? s64{size.width} * size.height - s64(marked[c]) : s64(marked[c]));
    return counts;
}

template <Layout L>
Counts count(ImageSize size, Rows<const float> src, const float *low, const float *high)
{
    constexpr int vectors = L.stored == 3 ? 3 : 4, tile = 8 * vectors;
    static constexpr auto ones = [] {
        std::array<s32, tile> all;
        all.fill(-1);
        return all;
    }();
    const PerChannel<L, float> from(low), to(high);
    const auto marks = [&](int k, Vec<float> v) {
        const int i = 8 * k % tileOf<L, float>;
        return (Vec<s32>)(~(v < from[i]) & (v <= to[i]));
    };
    Vec<s32> found[vectors]{};
    const ptrdiff_t n = ptrdiff_t{size.width} * L.stored;
    for (s32 y = 0; y < size.height; ++y) {
        const float *p = src(y);
        ptrdiff_t i = 0;
        for (; i + tile <= n; i += tile)
            for (int k = 0; k < vectors; ++k) found[k] -= marks(k, load(p + i + 8 * k));
        if (i < n)
            for (int k = 0; k < vectors; ++k) {
                const ptrdiff_t at = i + 8 * k;
                found[k] -= marks(k, loadLanes<8>(p + at, n - at)) & loadLanes<8>(ones.data(), n - at);
            }
    }
    Counts counts{};
    for (int i = 0; i < tile; ++i) counts[i % L.stored] += found[i / 8][i % 8];
    return counts;
}

template <Layout L, class T, class Value>
Status countInRange(const T *src, s32 srcStep, ImageSize size, s32 *counts, Value lowest, Value highest)
{
    const T *const low = addressOf(lowest), *const high = addressOf(highest);
    if (Status bad = firstOf(notNull(src, counts, low, high), positive(srcStep), notEmpty(size))) return bad;
    for (int c = 0; c < L.used; ++c)
        if (low[c] > high[c]) return StatusBadRange;
    std::copy_n(count<L>(size, Rows{src, srcStep}, low, high).data(), L.used, counts);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiCountInRange_32f_AC4R, countInRange<AC4>)
AXOI_EXPORT(axoiCountInRange_32f_C1R, countInRange<C1>)
AXOI_EXPORT(axoiCountInRange_32f_C3R, countInRange<C3>)
AXOI_EXPORT(axoiCountInRange_8u_AC4R, countInRange<AC4>)
AXOI_EXPORT(axoiCountInRange_8u_C1R, countInRange<C1>)
AXOI_EXPORT(axoiCountInRange_8u_C3R, countInRange<C3>)
