#include <cmath>
#include <numbers>
#include <numeric>

#include "axoi/geometry.h"
#include "core/border.h"
#include "core/checks.h"
#include "core/control.h"
#include "core/export.h"
#include "core/known.h"
#include "core/scratch.h"
#include "core/vec.h"
#include "datamove/Copy.h"
#include "datamove/Transpose.h"

using namespace own;

namespace {

/// What a position is made of: pixels from the first on, and their weights.
struct FilterTaps {
    s64 first;
    const s32 *weights;
};

/// One axis. After P positions, which take S source pixels, the positions and their weights come again.
struct FilterAxis {
    FilterAxis() = default;
    FilterAxis(s32 src, s32 dst) :
        src(src), dst(dst), S(src / std::gcd(src, dst)), P(dst / std::gcd(src, dst)),
        radius(src <= dst ? 3 : s32(float(S) * 3 / float(P)))
    {
    }
    bool isIdentity() const { return S == 1 && P == 1; }
    /// The weights of a position in a table: a 0 before the others makes pairs of them.
    s32 row() const { return 2 * radius + 2; }
    s32 taps() const { return row() - skipped; }
    FilterTaps at(const char *block, s32 position, s64 table) const
    {
        const s32 j = position % P;
        return {s64{position / P} * S + get((const s32 *)(block + firsts) + j) + skipped,
                (const s32 *)(block + table) + s64{j} * row() + skipped};
    }

    s32 src = 0, dst = 0, S = 0, P = 0, radius = 0;
    s32 skipped = 0; // 2 where the first pair is 0 at all positions
    s64 firsts = 0, weights = 0,
        coarse = 0; // places of tables behind the specification; 0: there are no coarse weights
};

} // namespace

/// Lies at any address, with its tables behind it.
struct ResizeFilterSpec {
    u32 tag, unused; // padding would hold what lay on the stack
    FilterAxis y, x;
};

namespace {

constexpr u32 tagOf(ResizeFilterKind kind) { return 0x4B617378 + u32(kind); }
/// Along rows these ratios, S to P, have coarser weights in whole blocks of positions.
constexpr struct {
    s32 S, P, block;
} coarseRatios[] = {{1, 2, 16},  {1, 3, 12},  {1, 4, 16},   {1, 5, 10}, {2, 3, 12}, {2, 5, 10},  {3, 4, 16},
                    {3, 5, 10},  {3, 8, 16},  {4, 5, 10},   {4, 9, 9},  {5, 6, 12}, {7, 10, 10}, {8, 9, 9},
                    {8, 15, 15}, {9, 16, 16}, {10, 11, 11}, {2, 1, 8},  {3, 1, 4},  {4, 1, 4},   {5, 1, 4},
                    {3, 2, 8},   {5, 2, 8},   {4, 3, 12},   {5, 3, 12}, {8, 3, 6},  {5, 4, 16},  {9, 4, 8},
                    {6, 5, 10},  {10, 7, 7},  {9, 8, 16},   {15, 8, 8}, {16, 9, 9}, {11, 10, 10}};
s32 blockOf(const FilterAxis &axis)
{
    for (const auto &ratio : coarseRatios)
        if (ratio.S == axis.S && ratio.P == axis.P) return ratio.block;
    return 0;
}

constexpr Status checkSizes(ImageSize src, ImageSize dst) { return firstOf(notEmpty(src), notEmpty(dst)); }
constexpr Status knownKind(ResizeFilterKind kind)
{
    return failIf(kind != ResizeFilterHann && kind != ResizeFilterLanczos, StatusUnsupportedCombination);
}

Status sizeOf(ImageSize src, ImageSize dst, s32 *size)
{
    if (std::max(src.width, src.height) >= 1 << 27) return StatusSizeOverflow; // their radii may not fit, either
    const FilterAxis y(src.height, dst.height), x(src.width, dst.width);
    const auto tables = [](const FilterAxis &axis) {
        return 2 * (axis.P * (s64{8} * axis.radius + 19) / 16 * 16) + s64{448} * axis.P;
    };
    const s64 width = roundedUp(src.width, 16), wide = roundedUp(s64{src.width} + 2 * s64{x.radius} + 2, 16),
              high = roundedUp(s64{src.height} + 2 * s64{y.radius} + 2, 16);
    const double all = double(dst.height) * double(wide + width) + double(high) * double(width);
    if (all > 0x7FFFFFFF) return StatusSizeOverflow;
    return giveSize(dst.height * (wide + width) + high * width + tables(x) + tables(y) + 312, size);
}

/// What the kernel weights the pixels around a position with: a sine that fades out over three of its lobes.
float weight(ResizeFilterKind kind, float x)
{
    if (std::abs(x) < 1e-7) return 1;
    const float third = x / 3;
    if (kind == ResizeFilterHann) {
        const double half = 0.5 * std::sin(double(x));
        return float(std::fma(half, std::cos(double(third)), half) / double(x));
    }
    return float(std::sin(double(x)) / double(x) * (std::sin(double(third)) / double(third)));
}

/// Makes whole weights whose sum is `unit`. What rounding took is given back where a weight is nearest to it, in pairs
/// where the weights are symmetric.
void quantise(const float *exact, float sum, bool onPixel, s32 radius, int unit, s16 *result)
{
    const s32 taps = 2 * radius + 1;
    s64 missing = unit;
    for (s32 m = 0; m < taps; ++m) {
        const float scaled = float(unit) * exact[m] / sum;
        const double whole = std::floor(double(std::abs(scaled)) + 0.5);
        result[m] = s16(scaled < 0 ? -whole : whole);
        missing -= result[m];
    }
    const auto add = [&](s32 m, int step) { result[m] = s16(result[m] + step), missing -= step; };
    const auto nearest = [&](s32 first, s32 last, int step) {
        s32 best = -1;
        float least = 100;
        for (s32 m = first; m <= last; ++m) {
            const float value = float(result[m] + step),
                        distance = exact[m] >= value ? exact[m] - value : -(exact[m] + value);
            if (distance < least) least = distance, best = m;
        }
        return best;
    };
    // Position m's twin, on the other side of the position.
    const s32 mirror = onPixel ? taps - 1 : taps, begin = onPixel ? 0 : 1, end = onPixel ? radius - 1 : radius;
    bool symmetric = true;
    for (s32 m = begin; m <= end; ++m) symmetric &= result[m] == result[mirror - m];
    if (!missing || (onPixel && !symmetric)) return;
    if (onPixel && missing % 2) add(radius, missing < 0 ? -1 : 1);
    while (missing) {
        const int step = missing < 0 ? -1 : 1;
        if (symmetric) {
            const s32 best = std::max(nearest(begin, end, step), begin);
            add(best, step), add(mirror - best, step);
        } else {
            add(std::max(nearest(1, taps - 1, step), 0), step);
        }
    }
}

/// Puts two neighbouring weights, in 512ths, into a table. They don't fit into bytes: one integer has the eighths of
/// both, the other what these lack, and each has its two bytes twice.
void putPair(s32 *to, int a, int b)
{
    const auto bytes = [](int a, int b) { return s32((u32(a & 0xFF) | u32(b & 0xFF) << 8) * 0x10001); };
    const int x = (a + 4) >> 3, y = (b + 4) >> 3;
    put(to, bytes(x, y)), put(to + 1, bytes(a - 8 * x, b - 8 * y));
}

void fillAxis(ResizeFilterKind kind, FilterAxis &axis, char *block, float *exact)
{
    const float S = float(axis.S), P = float(axis.P), start = S / (2 * P) - 0.5f, ratio = S / P;
    // Here the places have the drift of a running sum.
    const bool sums = kind == ResizeFilterHann && axis.P <= 4096;
    float position = start;
    const s32 taps = 2 * axis.radius + 1;
    axis.skipped = 2;
    for (s32 j = 0; j < axis.P; ++j) {
        if (!sums) position = std::fma(float(j), ratio, start);
        const s32 whole = s32(std::floor(float((s64{2} * j + 1) * axis.S - axis.P) / (P * 2)));
        float sum = 0;
        const float fraction = position - float(whole);
        const bool onPixel = std::abs(fraction) <= 1e-7;
        for (s32 m = 0; m < taps; ++m) {
            const float distance = float(m - axis.radius) - position + float(whole);
            float x = float(double(distance) * std::numbers::pi);
            if (axis.src > axis.dst) x *= P / S;
            exact[m] = m == 0 && !onPixel ? 0 : weight(kind, x);
            sum += exact[m];
        }
        put((s32 *)(block + axis.firsts) + j, whole - axis.radius - 1);
        const auto fill = [&](s64 table, int unit) {
            s16 *const row = (s16 *)(exact + taps); // behind the others
            row[0] = 0;
            quantise(exact, sum, onPixel, axis.radius, unit, row + 1);
            if (row[1]) axis.skipped = 0;
            const auto weights = (s32 *)(block + table) + s64{j} * axis.row();
            for (s32 k = 0; k < axis.row(); k += 2)
                putPair(weights + k, row[k] * (512 / unit), row[k + 1] * (512 / unit));
        };
        fill(axis.weights, 512);
        if (axis.coarse) fill(axis.coarse, 256);
        position += ratio;
    }
}

Status getSize(ImageSize src, ImageSize dst, ResizeFilterKind kind, s32 *size)
{
    if (Status bad = firstOf(checkSizes(src, dst), knownKind(kind), notNull(size))) return bad;
    return sizeOf(src, dst, size);
}

Status init(ResizeFilterSpec *block, ImageSize src, ImageSize dst, ResizeFilterKind kind)
{
    if (Status bad = firstOf(notNull(block), checkSizes(src, dst), knownKind(kind))) return bad;
    s32 size;
    if (Status bad = sizeOf(src, dst, &size)) return bad;
    const FloatControl control(RoundingBits, RoundNearest);
    ResizeFilterSpec spec{tagOf(kind), 0, {src.height, dst.height}, {src.width, dst.width}};
    s64 end = sizeof spec;
    for (FilterAxis *axis : {&spec.y, &spec.x}) {
        axis->firsts = end, axis->weights = end + s64{4} * axis->P;
        const s64 table = s64{4} * axis->P * axis->row();
        end = axis->weights + table;
        if (axis == &spec.x && blockOf(*axis)) axis->coarse = end, end += table;
    }
    // What lies behind the tables serves for exact weights meanwhile.
    float *const exact = (float *)((std::uintptr_t(block) + std::uintptr_t(end) + 3) / 4 * 4);
    for (FilterAxis *axis : {&spec.y, &spec.x}) fillAxis(kind, *axis, (char *)block, exact);
    put(block, spec);
    return StatusOk;
}

/// The weighted sums of 32 elements of some lines, whose number is even; line(k) has the elements of the k-th.
class Sums {
public:
    template <class Line, class Count>
    [[gnu::always_inline]] void add(Line line, const s32 *weights, Count count)
    {
        constexpr ptrdiff_t most = 32; // whose rests fit in 16 bits
        for (ptrdiff_t k = 0; k < count;) {
            const ptrdiff_t end = std::min<ptrdiff_t>(count, k + most);
            do {
                const auto a = (__m256i)line(k), b = (__m256i)line(k + 1);
                const auto l = (Vec<u8>)_mm256_unpacklo_epi8(a, b), h = (Vec<u8>)_mm256_unpackhi_epi8(a, b);
                const auto eighths = (Vec<s8>)all(get(weights + k)), rest = (Vec<s8>)all(get(weights + k + 1));
                low += dotPairs(l, eighths), high += dotPairs(h, eighths);
                lowRest += dotPairs(l, rest), highRest += dotPairs(h, rest);
            } while ((k += 2) < end);
            low += lowRest >> 3, high += highRest >> 3;
            lowRest &= 7, highRest &= 7;
        }
    }
    Vec<u8> result() const { return narrow<u8>(low >> 6, high >> 6); }

private:
    Vec<s16> low = all(s16{32}), high = low, lowRest{}, highRest{}; // halves go up
};

/// Calls f with a number of taps, which is a constant for images that grow.
template <class F>
void withTaps(s32 taps, F f)
{
    if (!withOneOf<6>(taps, f)) f(taps);
}

/// Columns from x on of the source's rows, filtered down the columns for one destination row.
class FilteredColumns {
public:
    FilteredColumns(const char *block, const FilterAxis &axis, Rows<const u8> src, s32 width) :
        block(block), axis(axis), src(src), width(width)
    {
    }

    /// Beyond the image lie its edges.
    void write(s32 row, s64 x, ptrdiff_t n, u8 *to) const
    {
        const ptrdiff_t before = ptrdiff_t(std::clamp<s64>(-x, 0, n)),
                        inside = ptrdiff_t(std::clamp<s64>(width - x, before, n));
        const ptrdiff_t from = ptrdiff_t(std::clamp<s64>(x, 0, width - 1));
        if (before == inside) { // all beyond a side
            u8 edge;
            filter(row, from, 1, &edge);
            std::fill_n(to, n, edge);
            return;
        }
        filter(row, from, inside - before, to + before);
        std::fill_n(to, before, to[before]);
        std::fill_n(to + inside, n - inside, to[inside - 1]);
    }

private:
    void filter(s32 row, ptrdiff_t x, ptrdiff_t n, u8 *to) const
    {
        if (axis.isIdentity()) return (void)std::memcpy(to, src(row) + x, std::size_t(n));
        const FilterTaps taps = axis.at(block, row, axis.weights);
        const auto line = [&](ptrdiff_t k) {
            return src(ptrdiff_t(std::clamp<s64>(taps.first + k, 0, axis.src - 1))) + x;
        };
        if (n < 32) {
            Sums sums;
            if (n >= 16) { // two halves, which may overlap
                sums.add([&](ptrdiff_t k) { return halves(line(k), line(k) + n - 16); }, taps.weights, axis.taps());
                storeHalves(to, to + n - 16, sums.result());
                return;
            }
            u8 few[32]{};
            sums.add([&](ptrdiff_t k) { return load((u8 *)std::memcpy(few, line(k), std::size_t(n))); }, taps.weights,
                     axis.taps());
            store(few, sums.result());
            std::memcpy(to, few, std::size_t(n));
            return;
        }
        const auto run = [&](auto line, auto count) {
            for (ptrdiff_t at = 0; at < n; at += 32) {
                const ptrdiff_t i = std::min(at, n - 32);
                Sums sums;
                sums.add([&](ptrdiff_t k) { return load(line(k) + i); }, taps.weights, count);
                store(to + i, sums.result());
            }
        };
        if (taps.first >= 0 && taps.first + axis.taps() <= axis.src)
            withTaps(axis.taps(), [&](auto count) { run(Rows{line(0), src.step}, count); });
        else run(line, axis.taps());
    }

    const char *block;
    const FilterAxis &axis;
    Rows<const u8> src;
    s32 width;
};

/// Filters along rows, 32 of them at a time: strips that have been filtered down their columns are transposed, so that
/// this pass goes down columns, too.
class Along {
    static constexpr s32 group = 32, strip = 512;

public:
    Along(const char *block, const FilterAxis &axis) :
        block(block), axis(axis), coarseEnd(axis.coarse ? axis.dst / blockOf(axis) * blockOf(axis) : 0)
    {
    }

    void write(const FilteredColumns &columns, s32 top, s32 rows, Rows<u8> dst)
    {
        const s32 count = axis.taps();
        for (s32 x = 0, n; x < axis.dst; x += n) {
            const FilterTaps taps = at(x);
            const auto end = [&](s32 n) { return at(x + n - 1).first - taps.first + count; }; // of n positions' pixels
            n = 1;
            if (count > strip) {
                Sums sums;
                for (s32 k = 0; k < count; k += strip) {
                    const s32 part = std::min(strip, count - k);
                    turn(columns, top, rows, taps.first + k, part);
                    sums.add([&](ptrdiff_t i) { return load(turned[i]); }, taps.weights + k, part);
                }
                store(results[0], sums.result());
            } else {
                n = s32(std::clamp<s64>(s64{strip - count} * axis.P / axis.S, 1, std::min(strip, axis.dst - x)));
                while (end(n) > strip) --n;
                turn(columns, top, rows, taps.first, s32(end(n)));
                withTaps(count, [&](auto count) {
                    for (s32 i = 0; i < n; ++i) {
                        const FilterTaps here = at(x + i);
                        const auto from = turned + (here.first - taps.first);
                        Sums sums;
                        sums.add([&](ptrdiff_t k) { return load(from[k]); }, here.weights, count);
                        store(results[i], sums.result());
                    }
                });
            }
            transpose<1>({group, std::max(n, 32)}, {(char *)lines, sizeof lines[0]}, {(const char *)results, group});
            for (s32 r = 0; r < rows; ++r) std::memcpy(dst(r) + x, lines[r], std::size_t(n));
        }
    }
    static constexpr s32 rowsAtOnce = group;

private:
    FilterTaps at(s32 x) const { return axis.at(block, x, x < coarseEnd ? axis.coarse : axis.weights); }

    void turn(const FilteredColumns &columns, s32 top, s32 rows, s64 x, s32 n)
    {
        for (s32 r = 0; r < rows; ++r) columns.write(top + r, x, n, lines[r]);
        transpose<1>({std::max(n, 16), group}, {(char *)turned, group}, {(const char *)lines, sizeof lines[0]});
    }

    const char *block;
    const FilterAxis &axis;
    s32 coarseEnd;
    alignas(32) u8 lines[group][strip + 32]{}, turned[strip][group], results[strip][group];
};

Status resize(const u8 *src, s32 srcStep, ImageSize srcSize, u8 *dst, s32 dstStep, ImageSize dstSize,
              const ResizeFilterSpec *block)
{
    if (Status bad = firstOf(notNull(src, dst, block), positive(srcStep), notEmpty(srcSize), positive(dstStep),
                             notEmpty(dstSize)))
        return bad;
    const ResizeFilterSpec spec = get(block);
    const bool known = spec.tag == tagOf(ResizeFilterHann) || spec.tag == tagOf(ResizeFilterLanczos),
               fits = spec.x.src == srcSize.width && spec.y.src == srcSize.height && spec.x.dst == dstSize.width &&
                      spec.y.dst == dstSize.height;
    if (!known || !fits) return StatusSpecMismatch;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    if (spec.x.isIdentity() && spec.y.isIdentity()) {
        copyPixels<C1>(srcSize, to, from);
        return StatusOk;
    }
    const FilteredColumns columns((const char *)block, spec.y, from, srcSize.width);
    if (spec.x.isIdentity()) {
        for (s32 y = 0; y < dstSize.height; ++y) columns.write(y, 0, dstSize.width, to(y));
        return StatusOk;
    }
    Along along((const char *)block, spec.x);
    for (s32 y = 0; y < dstSize.height; y += Along::rowsAtOnce)
        along.write(columns, y, std::min(Along::rowsAtOnce, dstSize.height - y), {to(y), to.step});
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiResizeFilterGetSize_8u_C1R, getSize)
AXOI_EXPORT(axoiResizeFilterInit_8u_C1R, init)
AXOI_EXPORT(axoiResizeFilter_8u_C1R, resize)
