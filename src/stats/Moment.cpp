#include <algorithm>
#include <bit>
#include <cmath>

#include "axoi/stats.h"
#include "core/checks.h"
#include "core/export.h"
#include "stats/Lanes.h"

using namespace own;

/// The sums of x^p y^q times the value, as [q][p]. Those of higher than third order are 0.
using Moments = double[4][4];

/// What lies in the caller's block, at any address.
struct MomentState {
    static constexpr s32 built = 35;

    s32 tag;
    AccuracyHint hint;
    s32 channels; // -1 before there are moments
    s32 unused;
    Moments moments[3];
};
static_assert(sizeof(MomentState) == 400);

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

/// Other blocks may end behind their tag.
Status isState(const MomentState *state)
{
    return failIf(get((const s32 *)state) != MomentState::built, StatusSpecMismatch);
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

/// The moment about the point (-x, -y).
double movedMoment(const Moments &m, int p, int q, double x, double y)
{
    double sum = 0, yPower = 1, xPower = 1; // where they are 0, even infinite moments have no part
    for (int j = q; j >= 0 && yPower != 0; --j, yPower *= y, xPower = 1)
        for (int i = p; i >= 0 && xPower != 0; --i, xPower *= x)
            sum += binomial[q][j] * yPower * binomial[p][i] * xPower * m[j][i];
    return sum;
}

template <Layout L, class T>
Status moments(const T *src, s32 srcStep, ImageSize size, MomentState *state)
{
    if (Status bad = notNull(src, state)) return bad;
    const s64 n = s64{size.width} * L.stored;
    if (Status bad = firstOf(isState(state), positive(srcStep), notEmpty(size),
                             failIf(srcStep < n * s64{sizeof(T)}, StatusStepTooSmall)))
        return bad;
    MomentState result = get(state);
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
                for (int p = 0; p + q < 4; ++p) {
                    // Infinite pixels times a y of 0 are no numbers, which is right in the first strip only.
                    const double sum = strip[c][0][p];
                    result.moments[c][q][p] += y && !std::isfinite(sum) ? sum : movedMoment(strip[c], p, q, 0, y);
                }
    }
    put(state, result);
    return StatusOk;
}

// ---- Numbers made of a state's moments

/// Calls f(moments) if the state has moments of this order for the channel.
template <class F>
Status withMoments(const MomentState *state, s32 p, s32 q, s32 channel, const double *result, F f)
{
    if (Status bad = notNull(state, result)) return bad;
    if (Status bad = isState(state)) return bad;
    const MomentState s = get(state);
    if (Status bad = firstOf(failIf(p < 0 || q < 0 || s64{p} + q > 3, StatusBadSize),
                             failIf(channel < 0 || channel >= s.channels, StatusBadChannel)))
        return bad;
    return f(s.moments[channel]);
}

/// Whether one can divide by the sum of the values. A NaN won't do.
Status hasMass(const Moments &m)
{
    const bool has = m[0][0] > 0x1p-52 || m[0][0] < -0x1p-52;
    return failIf(!has, StatusDegenerateMoments);
}

/// The moment about the centroid.
double centralMoment(const Moments &m, int p, int q)
{
    if (p + q == 1) return 0;
    const double share = 1 / m[0][0];
    return movedMoment(m, p, q, -share * m[0][1], -share * m[1][0]);
}

/// What normalizes a moment of an order.
double normOfMoment(const Moments &m, int order) { return std::pow(m[0][0], -0.5 * (order + 2)); }

template <bool normalized>
Status getSpatialMoment(const MomentState *state, s32 m, s32 n, s32 channel, ImagePoint offset, double *value)
{
    return withMoments(state, m, n, channel, value, [&](const Moments &moments) {
        *value = movedMoment(moments, m, n, offset.x, offset.y); // stays where it cannot be normalized
        if (Status bad = normalized ? hasMass(moments) : StatusOk) return bad;
        if (normalized) *value *= normOfMoment(moments, m + n);
        return Status{StatusOk};
    });
}

template <bool normalized>
Status getCentralMoment(const MomentState *state, s32 m, s32 n, s32 channel, double *value)
{
    return withMoments(state, m, n, channel, value, [&](const Moments &moments) {
        if (Status bad = hasMass(moments)) return bad;
        *value = centralMoment(moments, m, n) * (normalized ? normOfMoment(moments, m + n) : 1);
        return Status{StatusOk};
    });
}

Status getHuMoments(const MomentState *state, s32 channel, double *hu)
{
    return withMoments(state, 0, 0, channel, hu, [&](const Moments &moments) {
        if (Status bad = hasMass(moments)) return bad;
        const double second = normOfMoment(moments, 2), third = normOfMoment(moments, 3);
        const auto normal = [&](int p, int q) { return centralMoment(moments, p, q) * (p + q == 2 ? second : third); };
        const double sum = normal(2, 0) + normal(0, 2), difference = normal(2, 0) - normal(0, 2), mixed = normal(1, 1);
        const double a = normal(3, 0) + normal(1, 2), b = normal(2, 1) + normal(0, 3);
        const double u = normal(3, 0) - 3 * normal(1, 2), v = 3 * normal(2, 1) - normal(0, 3);
        const double f = a * (a * a - 3 * b * b), g = b * (3 * a * a - b * b);
        hu[0] = sum;
        hu[1] = difference * difference + 4 * mixed * mixed;
        hu[2] = u * u + v * v;
        hu[3] = a * a + b * b;
        hu[4] = u * f + v * g;
        hu[5] = difference * (a * a - b * b) + 4 * mixed * a * b;
        hu[6] = v * f - u * g;
        return Status{StatusOk};
    });
}

} // namespace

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
AXOI_EXPORT(axoiGetSpatialMoment_64f, getSpatialMoment<false>)
AXOI_EXPORT(axoiGetNormalizedSpatialMoment_64f, getSpatialMoment<true>)
AXOI_EXPORT(axoiGetCentralMoment_64f, getCentralMoment<false>)
AXOI_EXPORT(axoiGetNormalizedCentralMoment_64f, getCentralMoment<true>)
AXOI_EXPORT(axoiGetHuMoments_64f, getHuMoments)
