#include <cmath>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/walk.h"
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
    const PerChannel<L, float> from(low), to(high);
    Vec<s32> found[vectors]{};
    const auto add = [&](const float *p) {
        for (int k = 0; k < vectors; ++k) {
            const auto v = load(p + 8 * k);
            const int i = 8 * k % tileOf<L, float>;
            found[k] -= (Vec<s32>)(~(v < from[i]) & (v <= to[i]));
        }
    };
    const ptrdiff_t n = ptrdiff_t{size.width} * L.stored, whole = n / tile * tile;
    float rest[tile]; // of a row, then NaNs, which aren't counted
    std::fill_n(rest, tile, NAN);
    for (s32 y = 0; y < size.height; ++y) {
        for (ptrdiff_t i = 0; i < whole; i += tile) add(src(y) + i);
        if (whole == n) continue;
        std::memcpy(rest, src(y) + whole, std::size_t(n - whole) * sizeof(float));
        add(rest);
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
