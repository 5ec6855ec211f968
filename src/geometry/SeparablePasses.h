#pragma once

#include <algorithm>
#include <cmath>
#include <limits>

#include "core/types.h"

/// Resizing row by row, for callers who bring tables of their own: a row pass makes a row of one value for each
/// position and channel, and a column pass joins such rows. The index has the element with which the pixel before a
/// position begins, and all pixels around it can be read. Rows of AC4 pixels hold three channels; the column passes
/// leave alpha as it is. No exported function has these: they complete what families may build on, and tests call them.
namespace own {

template <class T>
T wholeNumber(float sum)
{
    constexpr float half = 0x1.000004p-1f, most = 0x1p31f;
    const float v = sum + half;
    return std::abs(v) < most ? T(std::clamp<s32>(s32(v), std::numeric_limits<T>::min(), std::numeric_limits<T>::max()))
                              : T(std::is_signed_v<T> ? std::numeric_limits<T>::min() : 0);
}

/// Calls put(i, value of channel c at each pixel around position i, c) for all channels that are used.
template <Layout L, class T, class Put>
void eachTap(const T *src, s32 n, const s32 *index, Put put)
{
    for (s32 i = 0; i < n; ++i)
        for (int c = 0; c < L.used; ++c)
            put(i, i * ptrdiff_t{L.used} + c, [=](int k) { return src[index[i] + k * L.stored + c]; });
}
/// Calls put(place in the destination, place in a filtered row) for n elements of such a row.
template <Layout L, class Put>
void eachJoined(ptrdiff_t n, Put put)
{
    for (ptrdiff_t i = 0; i < n; ++i) put(i / L.used * L.stored + i % L.used, i);
}

// ---- Two pixels, with weights whose sum is 2^14; rows of bytes have 6 bits of fraction ----

template <class T>
using Q14Row = std::conditional_t<sizeof(T) == 1, s16, T>;

template <Layout L, class T>
void ownResizeRow2TapQ14(const T *src, s32 n, const s32 *index, const Q14Row<T> *weights, Q14Row<T> *dst)
{
    constexpr int bits = sizeof(T) == 1 ? 8 : 14;
    eachTap<L>(src, n, index, [=](s32 i, ptrdiff_t at, auto pixel) {
        const s32 sum = s32(u32(pixel(0)) * u32(weights[2 * i]) + u32(pixel(1)) * u32(weights[2 * i + 1]));
        dst[at] = Q14Row<T>((sum + (1 << (bits - 1))) >> bits);
    });
}
template <Layout L, class T>
void ownResizeCol2TapQ14(T *dst, s32 n, s32 fy, const Q14Row<T> *row0, const Q14Row<T> *row1)
{
    constexpr int bits = sizeof(T) == 1 ? 20 : 14;
    eachJoined<L>(L.hasAlpha() ? n * ptrdiff_t{L.used} : n, [=](ptrdiff_t to, ptrdiff_t i) {
        const s32 sum = s32(u32(row0[i]) * u32(16384 - fy) + u32(row1[i]) * u32(fy)) + (1 << (bits - 1));
        dst[to] = sizeof(T) == 1 ? T(std::clamp(sum >> bits, 0, 255)) : T(sum >> bits);
    });
}

// ---- The cubic through four pixels, from the fraction that a position lies behind the second ----

struct LagrangeFactors {
    explicit LagrangeFactors(float t) : first(t + 1), second(t * 0.5f * first), third((t - 1) * 0x1.555554p-2f * second)
    {
    }
    float operator()(float p0, float p1, float p2, float third3) const
    {
        const float d1 = p1 - p0, d2 = p2 - p1 - d1;
        return (p0 + first * d1) + (second * d2 + third * third3);
    }
    float first, second, third;
};
template <Layout L, class T>
void ownResizeRowLagrange(const T *src, s32 n, const s32 *index, const float *fractions, float *dst)
{
    eachTap<L>(src, n, index, [=](s32 i, ptrdiff_t at, auto pixel) {
        const float p0 = float(pixel(-1)), p1 = float(pixel(0)), p2 = float(pixel(1)), p3 = float(pixel(2)),
                    d2 = p2 - p1 - (p1 - p0);
        dst[at] = LagrangeFactors(fractions[i])(p0, p1, p2, ((p3 - p2) - p2) + (p1 - d2));
    });
}
template <Layout L, class T>
void ownResizeColLagrange(T *dst, s32 n, float t, const float *row0, const float *row1, const float *row2,
                          const float *row3)
{
    eachJoined<L>(n, [=, factors = LagrangeFactors(t)](ptrdiff_t to, ptrdiff_t i) {
        const float p0 = row0[i], p1 = row1[i], p2 = row2[i], p3 = row3[i], d2 = p2 - p1 - (p1 - p0);
        dst[to] = wholeNumber<T>(factors(p0, p1, p2, (p3 - d2) + ((p1 - p2) - p2)));
    });
}

// ---- Sums of some rows ----

/// The sums of AC4 pixels lie as these do; the fourth is not written.
template <Layout L, class T, class Sum = std::conditional_t<std::is_integral_v<T>, s32, float>>
void ownResizeSumRows(const T *src, s32 srcStep, s32 n, s32 rows, Sum *dst)
{
    eachJoined<L>(n * ptrdiff_t{L.used}, [=](ptrdiff_t at, ptrdiff_t) {
        Sum sum = 0;
        for (s32 y = 0; y < rows; ++y) sum += Rows{src, srcStep}(y)[at];
        dst[at] = sum;
    });
}

// ---- Six pixels, with six weights for each position ----

template <Layout L, class T>
void ownResizeRowLanczos3(const T *src, const s32 *index, const float *weights, float *dst, s32 n)
{
    eachTap<L>(src, n, index, [=](s32 i, ptrdiff_t at, auto pixel) {
        float p[6];
        for (int k = 0; k < 6; ++k) p[k] = weights[6 * i + k] * float(pixel(k - 2));
        dst[at] = L.stored == 1 ? (p[0] + p[2] + p[4]) + (p[1] + p[3] + p[5])
                                : ((p[0] + p[1]) + (p[2] + p[3])) + (p[4] + p[5]);
    });
}
template <Layout L, class T>
void ownResizeColLanczos3(T *dst, s32 n, const float *weights, const float *const (&rows)[6])
{
    eachJoined<L>(L.hasAlpha() ? n * ptrdiff_t{L.used} : n, [=, &rows](ptrdiff_t to, ptrdiff_t i) {
        float sum = weights[0] * rows[0][i];
        for (int k = 1; k < 6; ++k) sum += weights[k] * rows[k][i];
        if constexpr (std::is_same_v<T, float>) dst[to] = sum;
        else dst[to] = wholeNumber<T>(sum);
    });
}

} // namespace own
