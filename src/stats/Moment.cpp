#include "stats/Moment.h"

#include <algorithm>
#include <bit>
#include <cmath>

#include "core/export.h"
#include "stats/Lanes.h"

using namespace own;

namespace {

Status momentGetStateSize(AccuracyHint, s32 *size)
{
    if (Status bad = notNull(size)) return bad;
    *size = sizeof(MomentState);
    return StatusOk;
}

Status momentInit(MomentState *state, AccuracyHint hint)
{
    if (Status bad = notNull(state)) return bad;
    put(state, {MomentState::built, hint, -1, 0, {}});
    return StatusOk;
}

/// For each column, the sum of the elements of some rows times the row's number to the powers 0 to 3. So many columns
/// are whole pixels of any layout.
constexpr int columns = 96;
using ColumnMoments = double[4][columns];

/// How many bytes ahead columns are fetched, since the processor doesn't see where they go.
constexpr int ahead = 256;

/// Rows that can be summed up at a time.
template <class T>
constexpr int mostRows = sizeof(T) == 1   ? 128
                         : sizeof(T) == 2 ? 32
                                          : 64;

/// Of n columns, a multiple of 16, which begin at column x of the result.
[[gnu::noinline]] void sumColumns(int n, int rows, Rows<const float> src, ColumnMoments &to, int x)
{
    constexpr int line = 64 / sizeof(float);
    for (int i = 0; i < n; i += 8) {
        Vec<double> sums[4][2]{};
        for (int y = 0; y < rows; ++y) {
            const double weight = y;
            if (i % line == 0) _mm_prefetch((const char *)(src(y) + i) + ahead, _MM_HINT_T0);
            for (int h = 0; h < 2; ++h) {
                const auto v = toDouble(loadLanes<4>(src(y) + i + 4 * h));
                sums[0][h] += v;
                sums[1][h] = fma(v, all(weight), sums[1][h]);
                sums[2][h] = fma(v, all(weight * weight), sums[2][h]);
                sums[3][h] = fma(v, all(weight * weight * weight), sums[3][h]);
            }
        }
        for (int q = 0; q < 4; ++q) store(to[q] + x + i, sums[q][0]), store(to[q] + x + i + 4, sums[q][1]);
    }
}

/// From the last row up, sums of sums of sums take additions only. They hold the rows in binomial weights.
template <class T>
[[gnu::noinline]] void sumColumns(int n, int rows, Rows<const T> src, ColumnMoments &to, int x)
{
    constexpr int line = 64 / sizeof(T);
    for (int i = 0; i < n; i += 16) {
        Vec<u32> sums[4][2]{};
        for (int y = rows; y-- > 0;) {
            if (i % line == 0) _mm_prefetch((const char *)(src(y) + i) + ahead, _MM_HINT_T0);
            for (int h = 0; h < 2; ++h) {
                sums[0][h] += loadAs<u32>(src(y) + i + 8 * h);
                for (int q = 1; q < 4; ++q) sums[q][h] += sums[q - 1][h];
            }
        }
        for (int k = 0; k < 4; ++k) {
            const auto sum = [&](int q) {
                return toDouble(std::bit_cast<std::array<Vec4<u32>, 2>>(sums[q][k / 2])[k % 2]);
            };
            const auto a = sum(0), b = sum(1), c = sum(2), d = sum(3);
            const int at = x + i + 4 * k;
            store(to[0] + at, a);
            store(to[1] + at, b - a);
            store(to[2] + at, 2.0 * c - 3.0 * b + a);
            store(to[3] + at, 6.0 * d - 12.0 * c + 7.0 * b - a);
        }
    }
}

/// Adds n columns, times their pixel's number to the powers 0 to 3, to the moments of C channels.
template <int C>
void addColumns(int n, const ColumnMoments &from, s64 firstPixel, Moments *to)
{
    constexpr int pixels = C == 4 ? 1 : 4, tile = pixels * C;
    for (int first = 0; first < tile; first += 4) {
        Vec<double> sums[4][4]{}, x;
        for (int j = 0; j < 4; ++j) {
            const s64 pixel = firstPixel + (first + j) / C;
            x[j] = double(pixel);
        }
        for (int i = first; i < n; i += tile, x += double(pixels)) {
            const auto column = [&](int q) { return load(from[q] + i); };
            const auto x2 = x * x, x3 = x2 * x;
            const auto a = column(0), b = column(1), c = column(2);
            sums[0][0] += a, sums[0][1] = fma(a, x, sums[0][1]);
            sums[0][2] = fma(a, x2, sums[0][2]), sums[0][3] = fma(a, x3, sums[0][3]);
            sums[1][0] += b, sums[1][1] = fma(b, x, sums[1][1]), sums[1][2] = fma(b, x2, sums[1][2]);
            sums[2][0] += c, sums[2][1] = fma(c, x, sums[2][1]);
            sums[3][0] += column(3);
        }
        for (int j = 0; j < 4; ++j)
            for (int q = 0; q < 4; ++q)
                for (int p = 0; p + q < 4; ++p) to[(first + j) % C][q][p] += sums[q][p][j];
    }
}

constexpr double binomial[4][4] = {{1}, {1, 1}, {1, 2, 1}, {1, 3, 3, 1}};

template <Layout L, class T>
Status moments(const T *src, s32 srcStep, ImageSize size, MomentState *state)
{
    if (Status bad = notNull(src, state)) return bad;
    MomentState result = get(state);
    const s64 n = s64{size.width} * L.stored;
    if (Status bad = firstOf(failIf(result.tag != MomentState::built, StatusSpecMismatch), positive(srcStep),
                             notEmpty(size), failIf(srcStep < n * s64{sizeof(T)}, StatusStepTooSmall)))
        return bad;
    result.channels = L.used;
    std::memset(result.moments, 0, sizeof result.moments);

    for (s32 y = 0, rows; y < size.height; y += rows) {
        rows = std::min(mostRows<T>, size.height - y);
        Moments strip[L.stored]{}; // as if it began at y = 0
        for (s64 i = 0; i < n; i += columns) {
            const Rows<const T> from{Rows{src, srcStep}(y) + i, srcStep};
            const int k = int(std::min<s64>(columns, n - i)), whole = k / 16 * 16;
            alignas(32) ColumnMoments sums;
            if (k < columns) std::memset(sums, 0, sizeof sums);
            sumColumns(whole, rows, from, sums, 0);
            if (whole < k) {
                T rest[mostRows<T>][16]{};
                for (int r = 0; r < rows; ++r)
                    std::memcpy(rest[r], from(r) + whole, std::size_t(k - whole) * sizeof(T));
                sumColumns(16, rows, Rows<const T>{rest[0], sizeof rest[0]}, sums, whole);
            }
            addColumns<L.stored>(k, sums, i / L.stored, strip);
        }
        for (int c = 0; c < L.used; ++c)
            for (int q = 0; q < 4; ++q)
                for (int p = 0; p + q < 4; ++p) result.moments[c][q][p] += movedMoment(strip[c], p, q, 0, y);
    }
    put(state, result);
    return StatusOk;
}

} // namespace

double own::movedMoment(const Moments &m, int p, int q, double x, double y)
{
    double sum = 0, yPower = 1, xPower = 1; // where they are 0, even infinite moments have no part
    for (int j = q; j >= 0 && yPower != 0; --j, yPower *= y, xPower = 1)
        for (int i = p; i >= 0 && xPower != 0; --i, xPower *= x)
            sum += binomial[q][j] * yPower * binomial[p][i] * xPower * m[j][i];
    return sum;
}

double own::centralMoment(const Moments &m, int p, int q)
{
    if (p + q == 1) return 0;
    const double share = 1 / m[0][0];
    return movedMoment(m, p, q, -share * m[0][1], -share * m[1][0]);
}

double own::normOfMoment(const Moments &m, int order) { return std::pow(m[0][0], -0.5 * (order + 2)); }

AXOI_EXPORT(axoiMomentGetStateSize_64f, momentGetStateSize)
AXOI_EXPORT(axoiMomentInit_64f, momentInit)
AXOI_EXPORT(axoiMoments64f_16u_AC4R, moments<AC4>)
AXOI_EXPORT(axoiMoments64f_16u_C1R, moments<C1>)
AXOI_EXPORT(axoiMoments64f_16u_C3R, moments<C3>)
AXOI_EXPORT(axoiMoments64f_32f_AC4R, moments<AC4>)
AXOI_EXPORT(axoiMoments64f_32f_C1R, moments<C1>)
AXOI_EXPORT(axoiMoments64f_32f_C3R, moments<C3>)
AXOI_EXPORT(axoiMoments64f_8u_AC4R, moments<AC4>)
AXOI_EXPORT(axoiMoments64f_8u_C1R, moments<C1>)
AXOI_EXPORT(axoiMoments64f_8u_C3R, moments<C3>)
