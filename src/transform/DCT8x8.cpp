#include "transform/DCT8x8.h"

#include <array>

#include "axoi/transform.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/vec.h"

using namespace own;

namespace {

/// cos(k pi / 16), computed by the compiler.
constexpr double cosine(int k)
{
    k %= 32;
    if (k > 16) k = 32 - k;
    if (k > 8) return -cosine(16 - k);
    const double x = k * 3.14159265358979323846 / 16;
    double sum = 0, power = 1;
    for (int i = 0; i < 30; i += 2) sum += power, power *= -x * x / ((i + 1) * (i + 2));
    return sum;
}
constexpr double halfRoot = cosine(4); // 1 / sqrt(2)

/// What the flows leave to multiply frequency k with: a half of this cosine.
constexpr double factor(int k)
{
    constexpr int angle[8] = {4, 1, 2, 3, 4, 3, 2, 1};
    return cosine(angle[k]);
}

// ---- Floats ----

constexpr auto factors = [] {
    std::array<float, 64> products{};
    for (int i = 0; i < 64; ++i) products[i] = float(factor(i / 8) / 2 * (factor(i % 8) / 2));
    return products;
}();

using V = Vec<float>;
constexpr float c4 = 0.70710677f, t1 = 0.19891237f, t2 = 0.41421357f, t3 = 0.6681786f; // cos, then tan of pi/16 ...

void transpose(V *r)
{
    __m256 a[8], b[8];
    for (int i = 0; i < 8; i += 2) {
        a[i] = _mm256_unpacklo_ps((__m256)r[i], (__m256)r[i + 1]);
        a[i + 1] = _mm256_unpackhi_ps((__m256)r[i], (__m256)r[i + 1]);
    }
    for (int i = 0; i < 8; i += 4) {
        b[i] = _mm256_shuffle_ps(a[i], a[i + 2], 0x44), b[i + 1] = _mm256_shuffle_ps(a[i], a[i + 2], 0xEE);
        b[i + 2] = _mm256_shuffle_ps(a[i + 1], a[i + 3], 0x44), b[i + 3] = _mm256_shuffle_ps(a[i + 1], a[i + 3], 0xEE);
    }
    for (int i = 0; i < 4; ++i) {
        r[i] = (V)_mm256_permute2f128_ps(b[i], b[i + 4], 0x20);
        r[i + 4] = (V)_mm256_permute2f128_ps(b[i], b[i + 4], 0x31);
    }
}

/// Of eight values in each lane, without their factors.
void forwardFlow(V *x)
{
    const V c = all(c4), a07 = x[0] + x[7], d07 = x[0] - x[7], a16 = x[1] + x[6], d16 = x[1] - x[6], a25 = x[2] + x[5],
            d25 = x[2] - x[5], a34 = x[3] + x[4], d34 = x[3] - x[4];
    const V p = d16 + d25, q = d16 - d25, e0 = a07 + a34, e1 = a07 - a34, e2 = a16 + a25, e3 = a16 - a25;
    const V r1 = fma(c, p, d07), r2 = fma(-c, p, d07), r3 = fma(c, q, d34), r4 = fma(-c, q, d34);
    x[0] = e0 + e2, x[4] = e0 - e2;
    x[2] = fma(all(t2), e3, e1), x[6] = fma(all(t2), e1, -e3);
    x[1] = fma(all(t1), r3, r1), x[7] = fma(all(t1), r1, -r3);
    x[5] = fma(all(t3), r2, r4), x[3] = fma(all(-t3), r4, r2);
}

/// And back; `sum` and `difference` are those of y[0] and y[4].
void inverseFlow(V *y, V sum, V difference)
{
    const V c = all(c4), a = fma(all(t1), y[7], y[1]), b = fma(all(t1), y[1], -y[7]), d = fma(all(t3), y[5], y[3]),
            e = fma(all(-t3), y[3], y[5]), g = fma(all(t2), y[6], y[2]), h = fma(all(t2), y[2], -y[6]);
    const V e0 = sum + g, e3 = sum - g, e1 = difference + h, e2 = difference - h, u = (a - d) + (b - e),
            v = (a - d) - (b - e), s = a + d, t = b + e;
    y[0] = s + e0, y[7] = e0 - s, y[3] = t + e3, y[4] = e3 - t;
    y[1] = fma(c, u, e1), y[6] = fma(-c, u, e1), y[2] = fma(c, v, e2), y[5] = fma(-c, v, e2);
}

template <void (*transform)(const float *, float *)>
Status floats(const float *src, float *dst)
{
    if (Status bad = notNull(src, dst)) return bad;
    transform(src, dst);
    return StatusOk;
}

// ---- Integers of 16 bits ----

using Row = __m128i;

constexpr s16 nearest(double x) { return s16(x < 0 ? x - 0.5 : x + 0.5); }

/// For each row, what two terms side by side are multiplied with, and two more.
struct RowWeights {
    alignas(32) s16 of[8][2][16];

    __m256i sum(int row, __m256i first, __m256i second) const
    {
        const auto part = [&](__m256i terms, int i) {
            return _mm256_madd_epi16(terms, _mm256_load_si256((const __m256i *)of[row][i]));
        };
        return _mm256_add_epi32(part(first, 0), part(second, 1));
    }
};

/// Of a row's transform, by row since they hold its factor too. Forward its sums and differences are the terms, back
/// its frequencies, even ones before odd ones: weight(row, k, term) is that of term 0 to 3 for result k.
constexpr RowWeights rowWeights(auto weight)
{
    RowWeights all{};
    for (int row = 0; row < 8; ++row)
        for (int term = 0; term < 4; ++term)
            for (int k = 0; k < 8; ++k) all.of[row][term / 2][2 * k + term % 2] = nearest(weight(row, k, term));
    return all;
}
constexpr double rowWeight(int row, int frequency, int place)
{
    return 32768 * factor(row) * (frequency ? 1 : halfRoot) * cosine((2 * place + 1) * frequency);
}
constexpr RowWeights forwardWeights = rowWeights(rowWeight);
constexpr RowWeights inverseWeights =
    rowWeights([](int row, int k, int term) { return rowWeight(row, 2 * term + k / 4, k % 4); });

Row add(Row a, Row b) { return _mm_adds_epi16(a, b); }
Row sub(Row a, Row b) { return _mm_subs_epi16(a, b); }
Row timesHigh(Row a, int k) { return _mm_mulhi_epi16(a, _mm_set1_epi16(short(k))); } // k / 2^16
Row odd(Row a) { return _mm_or_si128(a, _mm_set1_epi16(1)); }
/// cos(pi / 4), and the tangents of pi / 16, pi / 8 and 3 pi / 16, of which 1 was taken where 16 bits don't hold them.
constexpr int cos4 = 23170, cos4Less1 = -19195, tan1 = 13036, tan2 = 27146, tan3Less1 = -21746;

Row loadRow(const void *p) { return _mm_loadu_si128((const Row *)p); }
void storeRow(void *p, Row v) { _mm_storeu_si128((Row *)p, v); }

void forward16(const Row *x, s16 *dst)
{
    const auto wide = [](Row a, int bits) { return _mm_slli_epi16(a, bits); };
    const Row s07 = wide(add(x[0], x[7]), 3), d07 = wide(sub(x[0], x[7]), 3), s16 = wide(add(x[1], x[6]), 3),
              d16 = wide(sub(x[1], x[6]), 4), s25 = wide(add(x[2], x[5]), 3), d25 = wide(sub(x[2], x[5]), 4),
              s34 = wide(add(x[3], x[4]), 3), d34 = wide(sub(x[3], x[4]), 3);
    const Row e0 = add(s07, s34), e1 = sub(s07, s34), e2 = add(s16, s25), e3 = sub(s16, s25),
              p = timesHigh(sub(d16, d25), cos4), q = odd(timesHigh(add(d16, d25), cos4));
    const Row f1 = add(d07, q), f2 = sub(d07, q), f3 = add(d34, p), f4 = sub(d34, p);
    const Row columns[8] = {add(e0, e2),
                            odd(add(f1, timesHigh(f3, tan1))),
                            odd(add(e1, timesHigh(e3, tan2))),
                            sub(f2, add(timesHigh(f4, tan3Less1), f4)),
                            sub(e0, e2),
                            add(add(timesHigh(f2, tan3Less1), f2), f4),
                            odd(sub(timesHigh(e1, tan2), e3)),
                            sub(timesHigh(f1, tan1), f3)};
    const __m256i half = _mm256_set1_epi32(1 << 19);
    for (int k = 0; k < 8; ++k) {
        const Row turned =
            _mm_shuffle_epi8(columns[k], _mm_setr_epi8(14, 15, 12, 13, 10, 11, 8, 9, 14, 15, 12, 13, 10, 11, 8, 9));
        // Sums and differences of opposite values, two of each in turn.
        const __m256i terms =
            _mm256_broadcastsi128_si256(_mm_unpacklo_epi32(add(columns[k], turned), sub(columns[k], turned)));
        const __m256i sum = forwardWeights.sum(k, _mm256_shuffle_epi32(terms, 0x44), _mm256_shuffle_epi32(terms, 0xEE)),
                      result = _mm256_srai_epi32(_mm256_add_epi32(sum, half), 20);
        storeRow(dst + 8 * k, _mm_packs_epi32(_mm256_castsi256_si128(result), _mm256_extracti128_si256(result, 1)));
    }
}

/// A column's odd values, first multiplied with the tangents: a and c for the sums, b and d for the differences.
struct OddTerms {
    Row a, b, c, d;

    explicit OddTerms(const Row *z) :
        a(add(z[1], timesHigh(z[7], tan1))), b(sub(timesHigh(z[1], tan1), z[7])),
        c(add(add(timesHigh(z[5], tan3Less1), z[5]), z[3])), d(sub(z[5], add(timesHigh(z[3], tan3Less1), z[3])))
    {
    }
};
Row timesCos4(Row a) { return add(timesHigh(a, cos4Less1), a); }

/// What is added to a row's even part before its bits are dropped: half of the last one, and some for the columns.
constexpr int rounding[8] = {65536, 2901, 2260, 1704, 1024, 455, 512, 373};

/// The first `rows` rows hold something. `fine` drops a bit less after the columns, for coefficients of 10 bits.
template <bool fine, int rows>
void inverse16(const Row *x, Row *out)
{
    constexpr int rowBits = fine ? 12 : 11, columnBits = fine ? 5 : 6;
    Row z[8];
#pragma GCC unroll 8
    for (int r = 0; r < 8; ++r) {
        const int round = rounding[r] << (fine && r);
        if (r >= rows) {
            z[r] = _mm_set1_epi16(short(round >> rowBits));
            continue;
        }
        // Values 0 and 2, 4 and 6 for both halves of the even terms; 1 and 3, 5 and 7 for the odd ones.
        const __m256i pairs =
            _mm256_permute4x64_epi64(_mm256_castsi128_si256(_mm_shuffle_epi8(
                                         x[r], _mm_setr_epi8(0, 1, 4, 5, 8, 9, 12, 13, 2, 3, 6, 7, 10, 11, 14, 15))),
                                     0x50);
        const __m256i sums =
            inverseWeights.sum(r, _mm256_shuffle_epi32(pairs, 0x00), _mm256_shuffle_epi32(pairs, 0x55));
        const Row even = _mm_add_epi32(_mm256_castsi256_si128(sums), _mm_set1_epi32(round)),
                  odds = _mm256_extracti128_si256(sums, 1);
        z[r] = _mm_packs_epi32(_mm_srai_epi32(_mm_add_epi32(even, odds), rowBits),
                               _mm_shuffle_epi32(_mm_srai_epi32(_mm_sub_epi32(even, odds), rowBits), 0x1B));
    }
    const auto [a, b, c, d] = OddTerms(z);
    const Row sum = add(a, c), u = sub(a, c), last = add(b, d), v = sub(b, d), second = timesCos4(add(u, v)),
              third = timesCos4(sub(u, v));
    const Row g = add(z[2], timesHigh(z[6], tan2)), h = sub(timesHigh(z[2], tan2), z[6]), p = add(z[0], z[4]),
              m = sub(z[0], z[4]), e0 = add(p, g), e1 = add(m, h), e2 = sub(m, h), e3 = sub(p, g);
    const Row results[8] = {add(e0, sum),  add(e1, second), add(e2, third),  add(e3, last),
                            sub(e3, last), sub(e2, third),  sub(e1, second), sub(e0, sum)};
    for (int i = 0; i < 8; ++i) out[i] = _mm_srai_epi16(results[i], columnBits);
}

/// row(p) reads eight values as 16 bits.
template <class T, class Load>
Status forwardBlocks(const T *src, s32 step, s16 *dst, Load row)
{
    if (Status bad = firstOf(notNull(src, dst), positive(step))) return bad;
    Row x[8];
    for (int i = 0; i < 8; ++i) x[i] = row(Rows{src, step}(i));
    forward16(x, dst);
    return StatusOk;
}
constexpr s32 blockStep = 8 * sizeof(s16);
Status forward(const s16 *src, s16 *dst) { return forwardBlocks(src, blockStep, dst, loadRow); }
Status forwardRows(const s16 *src, s32 step, s16 *dst) { return forwardBlocks(src, step, dst, loadRow); }
Status forwardShifted(const u8 *src, s32 step, s16 *dst, s16 shift)
{
    return forwardBlocks(src, step, dst, [=](const void *p) {
        return _mm_add_epi16(_mm_set1_epi16(shift), _mm_cvtepu8_epi16(_mm_loadl_epi64((const Row *)p)));
    });
}
Status forwardBytes(const u8 *src, s32 step, s16 *dst) { return forwardShifted(src, step, dst, 0); }

/// Of the first `kept` rows and columns; store(p, row) writes eight results.
template <bool fine = false, int kept = 8, class T, class Store>
Status inverseBlocks(const s16 *src, T *dst, s32 step, Store store)
{
    if (Status bad = firstOf(notNull(src, dst), positive(step))) return bad;
    const Row mask = _mm_setr_epi32(-1, kept > 2 ? -1 : 0, kept > 4 ? -1 : 0, kept > 4 ? -1 : 0);
    Row x[8]{}, results[8];
    for (int i = 0; i < kept; ++i) x[i] = _mm_and_si128(mask, loadRow(src + 8 * i));
    inverse16<fine, kept>(x, results);
#pragma GCC unroll 8 // else g++ pairs the results in memory
    for (int i = 0; i < 8; ++i) store(Rows{dst, step}(i), results[i]);
    return StatusOk;
}
template <bool fine = false, int kept = 8>
Status inverse(const s16 *src, s16 *dst)
{
    return inverseBlocks<fine, kept>(src, dst, blockStep, storeRow);
}
Status inverseRows(const s16 *src, s16 *dst, s32 step) { return inverseBlocks(src, dst, step, storeRow); }
Status inverseClipped(const s16 *src, u8 *dst, s32 step, s16 shift, u8 low, u8 high)
{
    return inverseBlocks(src, dst, step, [=](u8 *p, Row v) {
        v = _mm_add_epi16(v, _mm_set1_epi16(shift));
        v = _mm_max_epu8(_mm_packus_epi16(v, v), _mm_set1_epi8(char(low)));
        _mm_storel_epi64((Row *)p, _mm_min_epu8(v, _mm_set1_epi8(char(high))));
    });
}
Status inverseBytes(const s16 *src, u8 *dst, s32 step) { return inverseClipped(src, dst, step, 0, 0, 255); }

// ---- Means of cells ----

/// A block's values are first made means of cells, `size` a side, then only these are computed: what is left of the
/// row's weights.
template <int size>
constexpr double cellWeight(int row, int frequency, int cell)
{
    double sum = 0;
    for (int i = 0; i < 8 / size; ++i) sum += rowWeight(row, frequency, cell * 8 / size + i);
    return sum * size / 8;
}

/// The cells of each row with a `round`, side by side. The others are not needed.
template <int size>
void sumCells(const s16 *src, const int (&round)[8], Row *h)
{
    static constexpr RowWeights weights = rowWeights([](int row, int k, int term) { // frequencies 4 to 7 come apart
        return k % 4 < size ? cellWeight<size>(row, k / 4 * 4 + term, k % 4) : 0;
    });
#pragma GCC unroll 8
    for (int r = 0; r < 8; ++r) {
        if (!round[r]) continue;
        const __m256i x = _mm256_permute4x64_epi64(_mm256_castsi128_si256(loadRow(src + 8 * r)), 0x50),
                      sums = weights.sum(r, _mm256_shuffle_epi32(x, 0x00), _mm256_shuffle_epi32(x, 0x55));
        const Row all = _mm_add_epi32(_mm256_castsi256_si128(sums), _mm256_extracti128_si256(sums, 1)),
                  whole = _mm_srai_epi32(_mm_add_epi32(all, _mm_set1_epi32(round[r])), 12);
        h[r] = _mm_packs_epi32(whole, whole);
    }
}

Status cellsOf2(const s16 *src, s16 *dst)
{
    if (Status bad = notNull(src, dst)) return bad;
    Row h[8];
    sumCells<2>(src, {67072, 5802, 0, 3408, 0, 910, 0, 746}, h);
    const auto [a, b, c, d] = OddTerms(h);
    const Row u = timesCos4(sub(a, c)), odds = add(add(add(b, d), add(a, c)), add(u, u)), twice = add(h[0], h[0]),
              even = add(twice, twice);
    const Row rows = _mm_srai_epi16(_mm_unpacklo_epi32(add(even, odds), sub(even, odds)), 7);
    _mm_storel_epi64((Row *)dst, rows);
    return StatusOk;
}

Status cellsOf4(const s16 *src, s16 *dst)
{
    if (Status bad = notNull(src, dst)) return bad;
    Row h[8];
    sumCells<4>(src, {66560, 5802, 4520, 3408, 0, 910, 1024, 746}, h);
    const auto [a, b, c, d] = OddTerms(h);
    const Row u = sub(a, c), v = sub(b, d), g = add(add(h[2], timesHigh(h[6], tan2)), sub(timesHigh(h[2], tan2), h[6])),
              twice = add(h[0], h[0]), outer = add(twice, g), inner = sub(twice, g),
              first = add(timesCos4(add(u, v)), add(a, c)), second = add(timesCos4(sub(u, v)), add(b, d));
    const auto rows = [](Row a, Row b) { return _mm_srai_epi16(_mm_unpacklo_epi64(a, b), 6); };
    storeRow(dst, rows(add(outer, first), add(inner, second)));
    storeRow(dst + 8, rows(sub(inner, second), sub(outer, first)));
    return StatusOk;
}

} // namespace

void own::blockForward(const float *src, float *dst)
{
    V r[8];
    for (int i = 0; i < 8; ++i) r[i] = load(src + 8 * i);
    transpose(r);
    forwardFlow(r);
    transpose(r);
    forwardFlow(r);
    for (int i = 0; i < 8; ++i) store(dst + 8 * i, r[i] * load(factors.data() + 8 * i));
}

void own::blockInverse(const float *src, float *dst)
{
    V r[8], k[8];
    for (int i = 0; i < 8; ++i) r[i] = load(src + 8 * i), k[i] = load(factors.data() + 8 * i);
    transpose(r); // the factors are symmetric
    for (int i = 1; i < 8; ++i) r[i] *= k[i];
    inverseFlow(r, fma(r[0], k[0], r[4]), fma(r[0], k[0], -r[4]));
    transpose(r);
    inverseFlow(r, r[0] + r[4], r[0] - r[4]);
    for (int i = 0; i < 8; ++i) store(dst + 8 * i, r[i]);
}

AXOI_EXPORT(axoiDCT8x8FwdLS_8u16s_C1R, forwardShifted)
AXOI_EXPORT(axoiDCT8x8Fwd_16s_C1, forward)
AXOI_EXPORT(axoiDCT8x8Fwd_16s_C1I, forward)
AXOI_EXPORT(axoiDCT8x8Fwd_16s_C1R, forwardRows)
AXOI_EXPORT(axoiDCT8x8Fwd_32f_C1, floats<blockForward>)
AXOI_EXPORT(axoiDCT8x8Fwd_32f_C1I, floats<blockForward>)
AXOI_EXPORT(axoiDCT8x8Fwd_8u16s_C1R, forwardBytes)
AXOI_EXPORT(axoiDCT8x8InvLSClip_16s8u_C1R, inverseClipped)
AXOI_EXPORT(axoiDCT8x8Inv_16s8u_C1R, inverseBytes)
AXOI_EXPORT(axoiDCT8x8Inv_16s_C1, inverse<>)
AXOI_EXPORT(axoiDCT8x8Inv_16s_C1I, inverse<>)
AXOI_EXPORT(axoiDCT8x8Inv_16s_C1R, inverseRows)
AXOI_EXPORT(axoiDCT8x8Inv_2x2_16s_C1, inverse<false, 2>)
AXOI_EXPORT(axoiDCT8x8Inv_2x2_16s_C1I, inverse<false, 2>)
AXOI_EXPORT(axoiDCT8x8Inv_32f_C1, floats<blockInverse>)
AXOI_EXPORT(axoiDCT8x8Inv_32f_C1I, floats<blockInverse>)
AXOI_EXPORT(axoiDCT8x8Inv_4x4_16s_C1, inverse<false, 4>)
AXOI_EXPORT(axoiDCT8x8Inv_4x4_16s_C1I, inverse<false, 4>)
AXOI_EXPORT(axoiDCT8x8Inv_A10_16s_C1, inverse<true>)
AXOI_EXPORT(axoiDCT8x8Inv_A10_16s_C1I, inverse<true>)
AXOI_EXPORT(axoiDCT8x8To2x2Inv_16s_C1, cellsOf2)
AXOI_EXPORT(axoiDCT8x8To2x2Inv_16s_C1I, cellsOf2)
AXOI_EXPORT(axoiDCT8x8To4x4Inv_16s_C1, cellsOf4)
AXOI_EXPORT(axoiDCT8x8To4x4Inv_16s_C1I, cellsOf4)
