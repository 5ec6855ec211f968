#include <algorithm>
#include <iterator>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "datamove/Transpose.h"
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
        const auto weight = held(all(s16(phase.weights[i]))); // else the compiler makes shifts and sums of each product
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

constexpr ptrdiff_t tile = 32;

/// As many groups of up to 32 rows. These are turned, so that a vector holds the pixels of one place in all of them.
template <int F>
void decimateGroups(Rows<const u8> src, Rows<u8> dst, ptrdiff_t rows, ptrdiff_t groups)
{
    constexpr int from = fractions[F].from, to = fractions[F].to, first = firstOf(fractions[F]),
                  beside = endOf(fractions[F]) - from - first, most = 128; // groups that are taken together
    u8 columns[most * from + beside][tile], results[most * to][tile];
    for (ptrdiff_t group = 0, n; group < groups; group += n) {
        n = std::min<ptrdiff_t>(most, groups - group);
        transpose<1>({n * from + beside, rows}, {(char *)columns, tile},
                     {(const char *)src.first + group * from + first, src.step});
        for (ptrdiff_t g = 0; g < n; ++g)
            each<to>([&](auto p) {
                store(results[g * to + p], weighted<F, p>([&](int i) { return load(columns[g * from + i - first]); }));
            });
        transpose<1>({rows, n * to}, {(char *)dst.first + group * to, dst.step}, {(const char *)results, tile});
    }
}

template <int F>
void decimateRows(Rows<const u8> src, Rows<u8> dst, ImageSize size)
{
    constexpr int from = fractions[F].from, to = fractions[F].to;
    const ptrdiff_t groups = size.width / from;
    for (ptrdiff_t done = 0; size.height >= tile && done < size.height; done += tile) {
        const ptrdiff_t y = std::min(done, size.height - tile); // the last rows overlap those before them
        decimateGroups<F>({src(y), src.step}, {dst(y), dst.step}, tile, groups);
    }
    for (ptrdiff_t y = 0; size.height < tile && y < size.height; ++y) // parts of a row stand for rows
        for (ptrdiff_t group = 0, n, parts; group < groups; group += n * parts) {
            n = std::max<ptrdiff_t>((groups - group) / tile, 1), parts = std::min(tile, (groups - group) / n);
            decimateGroups<F>({src(y) + group * from, n * from}, {dst(y) + group * to, n * to}, parts, n);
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
