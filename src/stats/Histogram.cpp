#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <limits>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/constant.h"
#include "core/export.h"
#include "core/scratch.h"
#include "core/vec.h"

using namespace own;

/// What an Init writes into the caller's block, at any address. The levels of each channel in turn follow it: floats,
/// or integers for integer images.
struct HistogramSpec {
    static constexpr s32 built = 0x74736968;

    ElementType type;
    s32 channels, isUniform, tag, levels[4], unused[4];
    float widths[4]; // of the counts' ranges, if they are uniform

    /// Where a channel's levels lie, counted from the first one.
    ptrdiff_t start(int channel) const
    {
        ptrdiff_t sum = 0;
        for (int c = 0; c < channel; ++c) sum += levels[c];
        return sum;
    }
};
static_assert(sizeof(HistogramSpec) == 64);

namespace {

template <class Level, class Spec>
auto levelsOf(Spec *spec)
{
    return (std::conditional_t<std::is_const_v<Spec>, const Level, Level> *)(spec + 1);
}

// ---- Specifications

Status histogramGetBufferSize(ElementType type, ImageSize size, const s32 *levels, s32 channels, s32, s32 *specSize,
                              s32 *bufferSize)
{
    if (Status bad = firstOf(notNull(levels, specSize, bufferSize), notEmpty(size), knownChannels<1, 3, 4>(channels)))
        return bad;
    s64 bytes = sizeof(HistogramSpec);
    for (int c = 0; c < channels; ++c) {
        if (levels[c] < 2) return StatusTooFewHistogramLevels;
        bytes += s64{levels[c]} * 4;
    }
    if (Status bad = giveSize(bytes, specSize)) return bad;
    const Status status = usualType(type);
    const s32 values = status || type == ElementType32f ? 0 : type == ElementType8u ? 1 << 8 : 1 << 16;
    *bufferSize = values * channels * 4;
    return status;
}

/// level(c, i) is level i of channel c.
template <class F>
void build(HistogramSpec *spec, HistogramSpec header, const s32 *levels, F level)
{
    std::copy_n(levels, header.channels, header.levels);
    for (int c = 0; c < header.channels; ++c)
        for (s32 i = 0; i < levels[c]; ++i) {
            const ptrdiff_t at = header.start(c) + i;
            if (header.type == ElementType32f) put(levelsOf<float>(spec) + at, float(level(c, i)));
            else {
                const double value = header.isUniform ? std::trunc(level(c, i)) : std::ceil(level(c, i));
                constexpr double least = std::numeric_limits<s32>::min(), most = std::numeric_limits<s32>::max();
                put(levelsOf<s32>(spec) + at, value > least ? s32(std::min(value, most)) : s32(least)); // a NaN, too
            }
        }
    std::memcpy((void *)spec, &header, sizeof header);
}

Status histogramInit(ElementType type, const float *const *values, const s32 *levels, s32 channels, HistogramSpec *spec)
{
    if (Status bad = firstOf(usualType(type), notNull(values, levels, spec), knownChannels<1, 3, 4>(channels)))
        return bad;
    for (int c = 0; c < channels; ++c) {
        if (Status bad = firstOf(notNull(values[c]), failIf(levels[c] < 2, StatusTooFewHistogramLevels))) return bad;
        for (s32 i = 1; i < levels[c]; ++i)
            if (values[c][i - 1] >= values[c][i]) return StatusBadRange;
    }
    build(spec, {type, channels, false, HistogramSpec::built, {}, {}, {}}, levels,
          [=](int c, s32 i) { return values[c][i]; });
    return StatusOk;
}

Status histogramUniformInit(ElementType type, const float *lowest, const float *highest, const s32 *levels,
                            s32 channels, HistogramSpec *spec)
{
    if (Status bad = firstOf(usualType(type), notNull(lowest, highest, levels, spec), knownChannels<1, 3, 4>(channels)))
        return bad;
    HistogramSpec header{type, channels, true, HistogramSpec::built, {}, {}, {}};
    double widths[4];
    bool narrow = false;
    for (int c = 0; c < channels; ++c) {
        if (levels[c] < 2) return StatusTooFewHistogramLevels;
        if (lowest[c] >= highest[c]) return StatusBadRange;
        widths[c] = (double{highest[c]} - lowest[c]) / (levels[c] - 1);
        header.widths[c] = float(widths[c]);
        narrow |= widths[c] < 1;
    }
    build(spec, header, levels, [&](int c, s32 i) {
        return i == 0 ? lowest[c] : i == levels[c] - 1 ? highest[c] : std::fma(double(i), widths[c], double{lowest[c]});
    });
    return narrow && type != ElementType32f ? WarningTileClipped : StatusOk;
}

Status histogramGetLevels(const HistogramSpec *spec, float *const *levels)
{
    if (Status bad = notNull(spec, levels)) return bad;
    const HistogramSpec header = get(spec);
    if (header.tag != HistogramSpec::built) return StatusInvalidArgument;
    for (int c = 0; c < header.channels; ++c)
        if (!levels[c]) return StatusNullPointer;
    for (int c = 0; c < header.channels; ++c)
        for (s32 i = 0; i < header.levels[c]; ++i) {
            const ptrdiff_t at = header.start(c) + i;
            const bool isFloat = header.type == ElementType32f;
            put(levels[c] + i, isFloat ? get(levelsOf<float>(spec) + at) : float(get(levelsOf<s32>(spec) + at)));
        }
    return StatusOk;
}

// ---- Integers: every value has a count in a table.

template <class T>
constexpr ptrdiff_t valuesOf = ptrdiff_t{1} << 8 * sizeof(T);

/// The elements take the tables in turn, so that equal neighbours needn't wait for one another. The tables may lie at
/// any address.
template <int C, int tables, class T>
[[gnu::noinline]] void countValues(ImageSize size, Rows<const T> src, u32 *table)
{
    u32 *const zero = table - std::numeric_limits<T>::min();
    const auto add = [&](int i, T value, u32 count) {
        u32 *const at = zero + i % tables * valuesOf<T> + value;
        put(at, get(at) + count);
    };
    const ptrdiff_t n = ptrdiff_t{size.width} * C;
    for (s32 y = 0; y < size.height; ++y) {
        const T *p = src(y);
        ptrdiff_t i = 0;
        if constexpr (C == 3) {
            for (; i + tables <= n; i += tables)
                for (int k = 0; k < tables; ++k) add(k, get(p + i + k), 1);
        } else {
            constexpr int eight = 8 / sizeof(T), bits = 8 * sizeof(T);
            for (; i + eight <= n; i += eight) {
                u64 values = get((const u64 *)(p + i));
                if (C == 1 && values == std::rotl(values, bits)) add(0, T(values), eight); // they are all the same
                else
                    for (int k = 0; k < eight; ++k, values >>= bits) add(k, T(values), 1);
            }
        }
        for (int k = 0; i < n; ++i, ++k) add(k, get(p + i), 1);
    }
    for (int t = C; t < tables; ++t)
        for (ptrdiff_t v = 0; v < valuesOf<T>; ++v) {
            u32 *const at = table + t % C * valuesOf<T> + v;
            put(at, get(at) + get(table + t * valuesOf<T> + v));
        }
}

template <int C, class T>
void count(ImageSize size, Rows<const T> src, s32 *const *counts, const HistogramSpec *spec, u8 *buffer)
{
    constexpr bool bytes = sizeof(T) == 1;
    constexpr int tables = bytes ? C == 3 ? 6 : 8 : C;
    u32 nearby[bytes ? tables * valuesOf<T> : 1], *const table = bytes ? nearby : (u32 *)buffer;
    std::memset((void *)table, 0, tables * valuesOf<T> * sizeof(u32));
    countValues<C, tables>(size, src, table);

    const HistogramSpec header = get(spec);
    for (int c = 0; c < C; ++c) {
        const s32 *levels = levelsOf<s32>(spec) + header.start(c);
        const u32 *of = table + c * valuesOf<T>;
        const auto place = [&](s32 i) {
            constexpr s64 least = std::numeric_limits<T>::min();
            return ptrdiff_t(std::clamp<s64>(get(levels + i) - least, 0, valuesOf<T>));
        };
        for (s32 i = 0; i < header.levels[c] - 1; ++i) {
            const ptrdiff_t end = place(i + 1);
            u32 sum = 0;
            for (ptrdiff_t v = place(i); v < end; ++v) sum += get(of + v);
            put(counts[c] + i, s32(sum));
        }
    }
}

// ---- Floats: every value looks for its count.

template <int C>
class FloatCounts {
public:
    FloatCounts(const HistogramSpec *spec, s32 *const *counts) : levels(levelsOf<float>(spec))
    {
        const HistogramSpec header = get(spec);
        for (int c = 0; c < C; ++c) {
            longest = std::max(longest, header.levels[c] - 1);
            std::memset((void *)counts[c], 0, (std::size_t(header.levels[c]) - 1) * sizeof(s32));
        }
        isUniform = header.isUniform && longest > 2;
        for (int i = 0; i < tile; ++i) {
            const int c = i % C;
            start[i] = s32(header.start(c)), last[i] = header.levels[c] - 2, to[i] = counts[c];
            from[i] = get(levels + start[i]), end[i] = get(levels + start[i] + last[i] + 1);
            if (isUniform) inverse[i] = 1 / header.widths[c], offset[i] = inverse[i] * from[i];
        }
    }

    void add(ptrdiff_t n, const float *p) const
    {
        ptrdiff_t i = 0;
        for (; i + tile <= n; i += tile) addTile(p + i);
        if (i < n) {
            float rest[tile];
            std::memcpy(rest, end, sizeof rest); // which aren't counted
            std::memcpy(rest, p + i, std::size_t(n - i) * sizeof(float));
            addTile(rest);
        }
    }

private:
    static constexpr int vectors = C == 3 ? 3 : 4, tile = 8 * vectors;
    using Values = std::array<Vec<float>, vectors>;
    using Places = std::array<Vec<s32>, vectors>;

    void addTile(const float *p) const
    {
        const auto isCounted = [&](int i, Vec<float> v) {
            return (Vec<s32>)(v >= load(from + i)) & (Vec<s32>)(v < load(end + i));
        };
        if (isUniform) {
            for (int i = 0; i < tile; i += 8) {
                const auto v = load(p + i);
                auto counted = isCounted(i, v);
                const auto place = computed(i, v, counted);
                addVector(i, place, counted);
            }
        } else {
            Values v;
            for (int k = 0; k < vectors; ++k) v[k] = load(p + 8 * k);
            const Places place = searched(v);
            for (int k = 0; k < vectors; ++k) addVector(8 * k, place[k], isCounted(8 * k, v[k]));
        }
    }

    void addVector(int i, Vec<s32> place, Vec<s32> counted) const
    {
        s32 places[8], ones[8];
        store(places, place & counted), store(ones, -counted);
        for (int j = 0; j < 8; ++j) {
            s32 *const at = to[i + j] + places[j];
            put(at, get(at) + ones[j]);
        }
    }

    /// Halves the range of each value until one count is left; all at once, since each waits long for its level.
    Places searched(const Values &v) const
    {
        Places place{}, left;
        for (int k = 0; k < vectors; ++k) left[k] = load(last + 8 * k) + 1;
        for (s32 most = longest; most > 1; most -= most / 2)
            for (int k = 0; k < vectors; ++k) {
                const auto half = left[k] >> 1, at = load(start + 8 * k) + place[k] + half;
                const auto level = (Vec<float>)_mm256_i32gather_ps(levels, (__m256i)at, 4);
                place[k] += (Vec<s32>)(level <= v[k]) & half;
                left[k] -= half;
            }
        return place;
    }

    /// By the distance of the levels. Within a thousandth of a level, the levels decide.
    Vec<s32> computed(int i, Vec<float> v, Vec<s32> &counted) const
    {
        const auto exact = (Vec<float>)((Vec<s32>)fma(load(inverse + i), v, -load(offset + i)) & counted);
        const auto whole = (Vec<float>)_mm256_round_ps((__m256)exact, _MM_FROUND_TO_ZERO | _MM_FROUND_NO_EXC);
        const auto fraction = max(exact - whole, whole - exact);
        auto place = truncated(exact);
        const auto isSure =
            (Vec<s32>)(fraction >= 0.001F) & (Vec<s32>)(fraction <= 0.999F) & (place >= 0) & (place <= load(last + i));
        for (u32 open = u32(_mm256_movemask_ps((__m256)(counted & ~isSure))); open; open &= open - 1) {
            const int j = std::countr_zero(open);
            const s64 near = place[j], most = std::min<s64>(near + 1, last[i + j]);
            const auto level = [&](s64 at) { return get(levels + start[i + j] + at); };
            s64 at = std::max<s64>(near - 1, 0);
            while (at <= most && !(level(at) <= v[j] && v[j] < level(at + 1))) ++at;
            if (at <= most) place[j] = s32(at);
            else counted[j] = 0;
        }
        return place;
    }

    const float *levels;
    s32 longest = 0; // the most counts of a channel
    bool isUniform;
    // For each element of a tile: its channel's first level and last one, where its levels begin, its last count, and
    // its counts.
    float from[tile], end[tile], inverse[tile], offset[tile];
    s32 start[tile], last[tile], *to[tile];
};

template <int C>
void count(ImageSize size, Rows<const float> src, s32 *const *counts, const HistogramSpec *spec, u8 *)
{
    const FloatCounts<C> floats(spec, counts);
    for (s32 y = 0; y < size.height; ++y) floats.add(ptrdiff_t{size.width} * C, src(y));
}

// ----

template <Layout L, class T, class Counts>
Status histograms(const T *src, s32 srcStep, ImageSize size, Counts places, const HistogramSpec *spec, u8 *buffer)
{
    s32 *const *const counts = addressOf<s32 *>(places);
    constexpr bool isFloat = std::is_same_v<T, float>;
    if (Status bad = firstOf(notNull(src, counts, spec), failIf(!isFloat && !buffer, StatusNullPointer))) return bad;
    for (int c = 0; c < L.stored; ++c)
        if (!counts[c]) return StatusNullPointer;
    const s64 row = s64{size.width} * L.stored * s64{sizeof(T)};
    if (Status bad = firstOf(notEmpty(size), failIf(srcStep < row, StatusBadStep))) return bad;
    const HistogramSpec header = get(spec);
    if (header.tag != HistogramSpec::built || header.channels < L.stored || (header.type == ElementType32f) != isFloat)
        return StatusInvalidArgument;
    count<L.stored>(size, Rows{src, srcStep}, counts, spec, buffer);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiHistogramGetBufferSize, histogramGetBufferSize)
AXOI_EXPORT(axoiHistogramInit, histogramInit)
AXOI_EXPORT(axoiHistogramUniformInit, histogramUniformInit)
AXOI_EXPORT(axoiHistogramGetLevels, histogramGetLevels)
AXOI_EXPORT(axoiHistogram_16s_C1R, histograms<C1>)
AXOI_EXPORT(axoiHistogram_16s_C3R, histograms<C3>)
AXOI_EXPORT(axoiHistogram_16s_C4R, histograms<C4>)
AXOI_EXPORT(axoiHistogram_16u_C1R, histograms<C1>)
AXOI_EXPORT(axoiHistogram_16u_C3R, histograms<C3>)
AXOI_EXPORT(axoiHistogram_16u_C4R, histograms<C4>)
AXOI_EXPORT(axoiHistogram_32f_C1R, histograms<C1>)
AXOI_EXPORT(axoiHistogram_32f_C3R, histograms<C3>)
AXOI_EXPORT(axoiHistogram_32f_C4R, histograms<C4>)
AXOI_EXPORT(axoiHistogram_8u_C1R, histograms<C1>)
AXOI_EXPORT(axoiHistogram_8u_C3R, histograms<C3>)
AXOI_EXPORT(axoiHistogram_8u_C4R, histograms<C4>)
