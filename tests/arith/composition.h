/*
 * Computes alpha composition one value at a time, as a reference for stored results. The overloads
 * of composed, picked by the value's type, give a colour, and composedAlpha gives the alpha,
 * mostly by passing alphas to composed as if they were colours. Place changes a colour for 16u
 * alone, and the alpha for several types. The code counts on the operations lying in two runs of
 * six, plain and then premultiplied, so that op % 6 + 6 is the premultiplied partner of either.
 */
#pragma once

#include <algorithm>
#include <cmath>

#include <axoi/arith.h>

#include "core/types.h"

/// What two colours x and y with alphas a and b become, value by value. Callers compare stored results, so the order of
/// the roundings counts: where single precision is used, its groupings do.
namespace test {

using namespace own;

// Follows the current rounding mode; by default halves go to the even neighbour, so 2.5 gives 2
// and 3.5 gives 4.
inline s64 whole(double v) { return s64(std::nearbyint(v)); }
template <class T>
T within(s64 v)
{
    // Cuts off instead of wrapping: for u8, 300 becomes 255 and -1 becomes 0.
    return T(std::clamp<s64>(v, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

/// Where the alphas come from.
enum Place { Pixel, Plane, Constants, PixelConstants };

// ---- 8u ----

inline int by255(int v) { return (2 * v + 255) / 510; }
/// Next to halves up to one off.
inline int by65025(int v)
{
    // Starts from v / 65536, which falls short of v / 65025 as v grows. For v = 255 * 255 * 255
    // this is 253 with low = 767; the next step makes it 254 and the last one 255.
    int high = (v + 32768) >> 16;
    const int low = v & 65535;
    high += high >= 128;
    // The sum estimates what is left over. If it passes 32767, the cast wraps it to a smaller
    // number and the comparison adds one: 767 + 64263 = 65030 becomes -506, which is below 767.
    return high + (s16(low + std::max(0, 512 * (high % 128) + low / 128 - high)) < s16(low));
}
inline u8 composed(AlphaOp op, u8 x, u8 a, u8 y, u8 b, Place)
{
    const int X = x * a, Y = y * b, A = 255 - a, B = 255 - b;
    switch (op) {
    case AlphaOpOver:
        // The lower layer is rounded before the sum is. With x = y = b = 255 and a = 128, it is
        // 32385, and 32640 + 32385 = 65025 gives 255.
        return u8(by255(X + by255(Y * A)));
    case AlphaOpIn:
        return u8(by65025(X * b));
    case AlphaOpOut:
        return u8(by65025(X * B));
    case AlphaOpAtop:
        // No cut is needed, as the weights a and 255 - a share 255 between them.
        return u8(by65025(X * b + Y * A));
    case AlphaOpXor:
        return u8(by65025(X * B + Y * A));
    case AlphaOpPlus:
        // Two opaque whites give 510, so the sum has to be cut to 255.
        return within<u8>(by255(X + Y));
    case AlphaOpOverPremul:
        return within<u8>(x + by255(y * A));
    // Nothing forces a premultiplied colour to stay within its alpha, so these sums can pass 255
    // as well.
    case AlphaOpInPremul:
        return u8(by255(x * b));
    case AlphaOpOutPremul:
        return u8(by255(x * B));
    case AlphaOpAtopPremul:
        return within<u8>(by255(x * b + y * A));
    case AlphaOpXorPremul:
        return within<u8>(by255(x * B + y * A));
    default:
        return within<u8>(x + y);
    }
}

// ---- 16u ----

inline u16 composed(AlphaOp op, u16 x16, u16 a16, u16 y16, u16 b16, Place place)
{
    // Sums of two products reach 2 * 65535 * 65535, which 32 bits can't hold.
    const u64 x = x16, a = a16, y = y16, b = b16, A = 65535 - a, B = 65535 - b;
    // Divides by 65535 to the nearest integer; doubling both sides keeps the half exact.
    const auto quotient = [](u64 v) { return within<u16>(s64((2 * v + 65535) / 131070)); };
    switch (op) {
    case AlphaOpPlus:
        return quotient(a * x + b * y);
    case AlphaOpOverPremul:
        return within<u16>(s64(x) + quotient(y * A));
    case AlphaOpInPremul:
        return quotient(x * b);
    case AlphaOpOutPremul:
        return quotient(x * B);
    case AlphaOpAtopPremul:
        return quotient(x * b + y * A);
    case AlphaOpXorPremul:
        return quotient(x * B + y * A);
    case AlphaOpPlusPremul:
        return within<u16>(s64(x + y));
    }
    // The unit stands for 1 / 65535^2, whose series begins 2^-32 + 2^-47.
    constexpr float most = 65535, unit = 0x1p-32f + 0x1p-47f;
    const float X = float(x), Y = float(y), fa = float(a), fb = float(b), fA = float(A), fB = float(B), p = Y * fb;
    const auto rounded = [](float v) { return within<u16>(whole(v)); };
    const bool pixel = place == Pixel, exact = place == Constants;
    if (pixel || place == Plane) switch (op) {
        case AlphaOpOver:
            // Factored out, this is a * 65535 * X + (65535 - a) * p, computed with one
            // multiplication by fa.
            return rounded(unit * std::fma(fa, std::fma(most, X, -p), p * most));
        case AlphaOpIn:
            // Both groupings have the same exact product but round at different points, so the
            // last bit can depend on where the alphas lie.
            return rounded(unit * (pixel ? fa * (fb * X) : fb * (X * fa)));
        case AlphaOpOut:
            return rounded(unit * (pixel ? fa * (fB * X) : fB * (X * fa)));
        case AlphaOpAtop:
            return rounded(-(std::fma(Y, fa - most, -(fa * X)) * (fb * unit)));
        default:
            return rounded(unit * std::fma(fa, std::fma(fB, X, -p), p * most));
        }
    switch (op) { // each colour has a weight
    case AlphaOpOver:
        return rounded(std::fma(X, fa * (0x1p-16f + 0x1p-32f), float(A * b) * unit * Y));
    case AlphaOpIn:
        return rounded(fa * unit * fb * X);
    case AlphaOpOut:
        // With Constants the product of the alphas is formed in integers and rounded once;
        // otherwise each factor is multiplied in as a float.
        return rounded((exact ? float(a * B) * unit : fa * unit * fB) * X);
    case AlphaOpAtop:
        return rounded(std::fma(X, exact ? float(a * b) * unit : fb * unit * fa,
                                (exact ? float(b * A) * unit : fb * unit * fA) * Y));
    default:
        return rounded(std::fma(X, exact ? float(a * B) * unit : unit * fa * fB,
                                (exact ? float(A * b) * unit : unit * fA * fb) * Y));
    }
}

// ---- 16s: results of alphas below 0 are cut off where those of others always fit ----

constexpr float unit16s = 0x1p-15f + 0x1p-30f, square16s = 0x1p-30f + 0x1p-44f;
// Divides by 32767 through shifts, adding v / 32768 to v first. For 32767 * 32767 the inner term
// is 32766 and the result 32767.
inline s64 by32767(s64 v) { return (v + ((v + 16384) >> 15) + 16384) >> 15; }
inline s16 composed(AlphaOp op, s16 x16, s16 a16, s16 y16, s16 b16, Place)
{
    constexpr float k = unit16s, kk = square16s;
    // An alpha below 0 makes its complement larger than 32767, up to 65535, which a float still
    // holds exactly.
    const float x = x16, a = a16, y = y16, b = b16, A = 32767 - a, B = 32767 - b;
    const auto rounded = [](float v) { return s16(whole(v)); };
    const auto saturated = [](float v) { return within<s16>(whole(v)); };
    switch (op) {
    case AlphaOpOver:
        return rounded(k * std::fma(x, a, b * (k * A) * y));
    case AlphaOpIn:
        return rounded(b * (a * kk) * x);
    case AlphaOpOut:
        return rounded(a * kk * B * x);
    case AlphaOpAtop:
        return rounded(kk * std::fma(x, a * b, b * A * y));
    case AlphaOpXor:
        return rounded(kk * std::fma(x, a * B, A * b * y));
    case AlphaOpPlus:
        return saturated(k * std::fma(x, a, b * y));
    case AlphaOpOverPremul:
        return within<s16>(x16 + by32767(s64{y16} * (32767 - a16)));
    case AlphaOpInPremul:
        return s16(by32767(s64{x16} * b16));
    case AlphaOpOutPremul:
        return s16(by32767(s64{x16} * (32767 - b16)));
    case AlphaOpAtopPremul:
        return saturated(k * std::fma(x, b, A * y));
    case AlphaOpXorPremul:
        return saturated(k * std::fma(x, B, A * y));
    default:
        return within<s16>(x16 + y16);
    }
}

// ---- 32u and 32s ----

inline u64 quotient(u64 v, u32)
{
    // Divides by 2^32 - 1. The largest product, (2^32 - 1)^2, has q = 2^32 - 2 and gives 2^32 - 1,
    // with the sum still inside 64 bits. The unnamed parameter just picks the overload.
    const u64 q = (v + (u64{1} << 31)) >> 32;
    return (v + q + (u64{1} << 31) + 1) >> 32;
}
inline s64 quotient(s64 v, s32)
{
    // Rounds the magnitude and puts the sign back, so halves go away from zero on both sides.
    const s64 n = std::abs(v) + (1 << 30), q = (n + (n >> 31)) >> 31;
    return v < 0 ? -q : q;
}
template <class T>
requires(sizeof(T) == 4 && std::is_integral_v<T>) T composed(AlphaOp op, T x32, T a32, T y32, T b32, Place)
{
    using W = std::conditional_t<std::is_signed_v<T>, s64, u64>;
    constexpr W M = std::numeric_limits<T>::max();
    // Subtracting in 64 bits keeps M - a from overflowing when a is negative. A double holds each
    // 32-bit value, but not each product of two, so the order of factors matters.
    const double u = 1 / double(M), x = x32, a = a32, y = y32, b = b32, A = double(M - W(a32)), B = double(M - W(b32));
    const auto rounded = [](double v) { return within<T>(whole(v)); };
    switch (op) {
    case AlphaOpOver:
        return rounded(u * std::fma(x, a, u * A * b * y));
    case AlphaOpIn:
        return rounded(u * u * a * b * x);
    case AlphaOpOut:
        return rounded(u * u * a * B * x);
    case AlphaOpAtop:
        return rounded(u * u * std::fma(x, a * b, b * A * y));
    case AlphaOpXor:
        return rounded(u * u * std::fma(x, a * B, A * b * y));
    case AlphaOpPlus:
        return rounded(u * std::fma(x, a, b * y));
    case AlphaOpOverPremul:
        // The premultiplied forms with a single product stay in integers, so they round once, at
        // the division.
        return within<T>(s64(x32) + s64(quotient((M - W(a32)) * W(y32), T())));
    case AlphaOpInPremul:
        return T(quotient(W(x32) * W(b32), T()));
    case AlphaOpOutPremul:
        return T(quotient((M - W(b32)) * W(x32), T()));
    case AlphaOpAtopPremul:
        return rounded(u * std::fma(x, b, A * y));
    case AlphaOpXorPremul:
        return rounded(u * std::fma(x, B, A * y));
    default:
        return within<T>(s64(x32) + s64(y32));
    }
}

// ---- 32f ----

inline float composed(AlphaOp op, float x, float a, float y, float b, Place)
{
    // The complements are in double while products such as b * y are rounded to float first.
    // Nothing is cut off: Plus can give 2.
    const double A = 1. - a, B = 1. - b;
    switch (op) {
    case AlphaOpOver:
        return float(std::fma(double(b * y), A, double(a * x)));
    case AlphaOpIn:
        return a * b * x;
    case AlphaOpOut:
        return float(double(a * x) * B);
    case AlphaOpAtop:
        return float(std::fma(double(b * y), A, double(a * b * x)));
    case AlphaOpXor:
        return float(std::fma(B, double(a * x), A * double(b * y)));
    case AlphaOpPlus:
        return std::fma(a, x, b * y);
    case AlphaOpOverPremul:
        return float(std::fma(double(y), A, double(x)));
    case AlphaOpInPremul:
        return b * x;
    case AlphaOpOutPremul:
        return float(double(x) * B);
    case AlphaOpAtopPremul:
        return float(std::fma(double(y), A, double(b * x)));
    case AlphaOpXorPremul:
        return float(std::fma(B, double(x), A * double(y)));
    default:
        return x + y;
    }
}

// ---- Alphas ----

template <class T>
T composedAlpha(AlphaOp op, T a, T b, Place place)
{
    // The alpha of Atop is a * b + (1 - a) * b, which is b, so it is returned without rounding.
    if (op % 6 == AlphaOpAtop) return b;
    if constexpr (std::is_same_v<T, s16>) {
        const float fa = a, fb = b, A = 32767 - fa, B = 32767 - fb;
        // The sums passed in already contain 16384, half of 32768, so the shifts round instead of
        // cutting off.
        const auto quotient = [](float sum) {
            const s64 s = whole(sum);
            return s16((s + (s >> 15)) >> 15);
        };
        // Apart from Xor, alphas in a plane of their own take the premultiplied route, which can
        // round differently.
        if (place == Plane && op % 6 != AlphaOpXor) op = op % 6 + 6;
        switch (op) {
        case AlphaOpOver:
            return s16(a + quotient(std::fma(fb, A, 16384.f)));
        case AlphaOpIn:
            return quotient(std::fma(fb, fa, 16384.f));
        case AlphaOpOut:
            return quotient(std::fma(fa, B, 16384.f));
        case AlphaOpOverPremul:
            return s16(a + by32767(s64{b} * (32767 - a)));
        case AlphaOpXor:
        case AlphaOpXorPremul:
            if (place == Plane) return quotient(std::fma(A, fb, std::fma(fa, B, 16384.f)));
            return s16(whole(unit16s * std::fma(fa, B, A * fb)));
        }
        return composed(op % 6 + 6, a, a, b, b, place);
    }
    if (place == Pixel && op < AlphaOpOverPremul &&
        (sizeof(T) < 4 || !std::is_integral_v<T>)) { // under the largest colour
        // With both colours at their largest, the composed colour is the alpha itself: for u8,
        // Over with a = 128 and b = 255 gives 255.
        const T one = std::is_integral_v<T> ? std::numeric_limits<T>::max() : T(1);
        return composed(op, one, a, one, b, place);
    }
    return composed(op % 6 + 6, a, a, b, b, place);
}

} // namespace test
