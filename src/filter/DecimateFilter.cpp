#include <algorithm>
#include <iterator>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "filter/ByteRows.h"

using namespace own;

namespace {

/// How one pixel of a group is made: from `taps` pixels, the first one `start` away from the group's. The weights are
/// 256 together.
struct Phase {
    int start, taps, weights[10];
};
/// `from` pixels become `to`.
struct Fraction {
    int to, from;
    Phase phases[7];
};
constexpr Fraction fractions[] = {
    {1, 2, {{-4, 10, {2, -6, -15, 33, 114, 114, 33, -15, -6, 2}}}},
    {3,
     5,
     {{-4, 9, {1, -2, -18, 49, 151, 92, -10, -9, 2}},
      {-2, 9, {2, -9, -10, 92, 151, 49, -18, -2, 1}},
      {0, 8, {1, -16, 13, 130, 130, 13, -16, 1}}}},
    {2, 3, {{-3, 8, {2, -18, 27, 163, 102, -16, -5, 1}}, {-2, 8, {1, -5, -16, 102, 163, 27, -18, 2}}}},
    {7,
     10,
     {{-3, 8, {3, -17, 25, 171, 94, -20, -1, 1}},
      {-2, 8, {1, -5, -15, 119, 160, 7, -13, 2}},
      {0, 7, {2, -21, 46, 180, 70, -22, 1}},
      {1, 8, {2, -9, -6, 141, 141, -6, -9, 2}},
      {3, 7, {1, -22, 70, 180, 46, -21, 2}},
      {4, 8, {2, -13, 7, 160, 119, -15, -5, 1}},
      {5, 8, {1, -1, -20, 94, 171, 25, -17, 3}}}},
    {3,
     4,
     {{-3, 7, {2, -15, 22, 187, 81, -23, 2}},
      {-2, 8, {1, -4, -14, 145, 145, -14, -4, 1}},
      {0, 7, {2, -23, 81, 187, 22, -15, 2}}}},
};
/// The pixels that a group's windows cover, from the group's first one.
constexpr int firstOf(const Fraction &f) { return f.phases[0].start; }
constexpr int endOf(const Fraction &f) { return f.phases[f.to - 1].start + f.phases[f.to - 1].taps; }

/// As many taps as weigh up to 254 together, whatever their signs.
constexpr int halfOf(const Phase &phase)
{
    int taps = 0;
    for (int sum = 0; taps < phase.taps; ++taps) {
        sum += std::max(phase.weights[taps], -phase.weights[taps]);
        if (sum > 254) break;
    }
    return taps;
}
constexpr int sumOf(const Phase &phase, int taps)
{
    int sum = 0;
    for (int i = 0; i < taps; ++i) sum += phase.weights[i];
    return sum;
}

/// 32 weighted sums; pixels(i) are the bytes i places from their group's first ones. As differences from 128 the sums
/// of two parts of the taps fit in 16 bits, though not all products do: what they lose comes back. Their sum stops at
/// the ends of the range, as bytes do.
template <int F, int P, class Pixels>
[[gnu::always_inline]] inline Vec<u8> weighted(Pixels pixels)
{
    constexpr Phase phase = fractions[F].phases[P];
    constexpr int half = halfOf(phase), first = 128 * sumOf(phase, half), second = 128 * 256 - first;
    Vec<s16> even[2] = {all(s16(128 - first)), all(s16(-second))}, odd[2] = {even[0], even[1]};
    each<phase.taps>([&](auto i) {
        const auto pairs = (Vec<u16>)pixels(phase.start + i);
        constexpr auto weight = s16(phase.weights[i]);
        even[i >= half] += (Vec<s16>)(pairs & 0xFF) * weight, odd[i >= half] += (Vec<s16>)(pairs >> 8) * weight;
    });
    const auto low = (Vec<u16>)addSat(even[0], even[1]) >> 8, high = (Vec<u16>)addSat(odd[0], odd[1]) & 0xFF00;
    return (Vec<u8>)(low | high) ^ 0x80;
}

template <int F>
void decimateColumns(Rows<const u8> src, Rows<u8> dst, ImageSize size)
{
    constexpr int from = fractions[F].from, to = fractions[F].to, first = firstOf(fractions[F]),
                  taps = endOf(fractions[F]) - first;
    for (ptrdiff_t group = 0; group < size.height / from; ++group) {
        const u8 *rows[taps];
        u8 *results[to];
        each<taps>([&](auto i) { rows[i] = src(group * from + first + i); });
        each<to>([&](auto i) { results[i] = dst(group * to + i); });
        eachColumn(rows, results, size.width, [&](ptrdiff_t x) {
            each<to>([&](auto p) {
                store(results[p] + x, weighted<F, p>([&](int i) { return load(rows[i - first] + x); }));
            });
        });
    }
}

/// Where the bytes of 16 groups of N go, to N runs of 16 with one of each group, and back. The groups lie in N runs,
/// too. A negative number is none of the run's bytes.
template <int N>
struct Orders {
    s8 apart[N][N][16], together[N][N][16]; // [to][from]
};
template <int N>
constexpr Orders<N> orders = [] {
    Orders<N> all{};
    for (int to = 0; to < N; ++to)
        for (int from = 0; from < N; ++from)
            for (int i = 0; i < 16; ++i) all.apart[to][from][i] = all.together[to][from][i] = -1;
    for (int group = 0; group < 16; ++group)
        for (int place = 0; place < N; ++place) {
            const int at = group * N + place;
            all.apart[place][at / 16][group] = s8(at % 16), all.together[at / 16][place][at % 16] = s8(group);
        }
    return all;
}();

/// Run `To` of N, from the others.
template <int N, int To, bool apart>
[[gnu::always_inline]] inline Vec<u8> gathered(const Vec<u8> (&runs)[N])
{
    Vec<u8> result{};
    each<N>([&](auto i) {
        constexpr auto &order = apart ? orders<N>.apart[To][i] : orders<N>.together[To][i];
        constexpr bool any = std::any_of(order, order + 16, [](s8 at) { return at >= 0; });
        if constexpr (any) result |= shuffle(runs[i], (Vec<u8>)twice(order));
    });
    return result;
}

/// The pixels of 32 groups are parted into runs, one for each place in a group. Then a row is like a column.
template <int F>
void decimateRows(Rows<const u8> src, Rows<u8> dst, ImageSize size)
{
    constexpr int from = fractions[F].from, to = fractions[F].to, first = firstOf(fractions[F]),
                  end = endOf(fractions[F]), strip = 256, before = 4, after = 28; // groups
    u8 pixels[(before + strip + after) * from]{}, places[from][before + strip + after];
    const ptrdiff_t groups = size.width / from;
    for (ptrdiff_t y = 0; y < size.height; ++y)
        for (ptrdiff_t group = 0; group < groups; group += strip) {
            const int some = int(std::min<ptrdiff_t>(strip, groups - group));
            std::memcpy(pixels + before * from + first, src(y) + group * from + first,
                        std::size_t((some - 1) * from + end - first));
            for (int g = 0; g < before + some + before; g += 32) {
                Vec<u8> runs[from];
                const u8 *const low = pixels + g * from, *const high = low + 16 * from;
                each<from>([&](auto i) { runs[i] = halves(low + 16 * i, high + 16 * i); });
                each<from>([&](auto i) { store(places[i] + g, gathered<from, i, true>(runs)); });
            }
            for (int g = 0; g < some; g += 32) {
                Vec<u8> runs[to];
                each<to>([&](auto p) {
                    runs[p] = weighted<F, p>([&](int i) {
                        const int at = i + before * from;
                        return load(places[at % from] + g + at / from);
                    });
                });
                u8 results[32 * to];
                each<to>([&](auto i) {
                    storeHalves(results + 16 * i, results + 16 * (to + i), gathered<to, i, false>(runs));
                });
                std::memcpy(dst(y) + (group + g) * to, results, std::size_t(std::min(32, some - g)) * to);
            }
        }
}

enum Axis { Row, Column };

template <Axis axis>
Status decimate(const u8 *src, s32 srcStep, ImageSize size, u8 *dst, s32 dstStep, DecimationFraction fraction)
{
    if (Status bad = own::firstOf(notNull(src, dst), positive(srcStep, dstStep), notEmpty(size),
                                  failIf(fraction < 0 || fraction > Fraction3of4, StatusBadDecimationFraction)))
        return bad;
    each<std::size(fractions)>([&](auto f) {
        if (fraction != f) return;
        if constexpr (axis == Row) decimateRows<f>({src, srcStep}, {dst, dstStep}, size);
        else decimateColumns<f>({src, srcStep}, {dst, dstStep}, size);
    });
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiDecimateFilterColumn_8u_C1R, decimate<Column>)
AXOI_EXPORT(axoiDecimateFilterRow_8u_C1R, decimate<Row>)
