#pragma once

#include "arith/AsFloats.h"
#include "axoi/arith.h"
#include "core/checks.h"
#include "core/control.h"

/// Two images, one over the other by their alphas. Each type has its own way to round, wherever a pixel lies.
namespace own {

/// Where alphas come from: with each pixel, from planes of their own, or as constants for images of colours or of
/// pixels with an alpha.
enum class Alphas { Pixels, Planes, Constants, PixelConstants };

constexpr bool isPremultiplied(AlphaOp op) { return op >= AlphaOpOverPremul; }
constexpr AlphaOp premultiplied(AlphaOp op) { return op % 6 + AlphaOpOverPremul; }
/// Some operations only take the second image's alpha.
constexpr bool takesSecondColour(AlphaOp op) { return op % 6 != AlphaOpIn && op % 6 != AlphaOpOut; }

/// Calls f<op>(), which works on images of T. op is none after `last`.
template <class T, AlphaOp last = AlphaOpPlusPremul, class F>
void withOperation(AlphaOp op, F f)
{
    // 32s is computed in floating point. So are some operations of 16u whose results are whole quotients, to the
    // nearest in any mode.
    const FloatControl control = std::is_same_v<T, u16> && op >= AlphaOpPlus ? plainControl() : quietControl<T>();
    each<last + 1>([&](auto known) {
        if (op == known) f.template operator()<known>();
    });
}
constexpr Status checkOperation(AlphaOp op, AlphaOp last = AlphaOpPlusPremul)
{
    return failIf(op < AlphaOpOver || op > last, StatusBadAlphaOp);
}

/// Four planes, of which the last one is alpha.
template <class T>
using Planes = T *const *;
template <class... T>
Status checkPlanes(Planes<T>... images)
{
    if (Status bad = notNull(images...)) return bad;
    return firstOf(notNull(images[0], images[1], images[2], images[3])...);
}

/// Each pixel's alpha in all of its channels.
template <class V>
V alphaEverywhere(V pixels)
{
    static constexpr auto order = [] {
        std::array<s8, 16> bytes{};
        for (int i = 0; i < 16; ++i) {
            const int element = sizeof(Lane<V>), pixel = 4 * element;
            bytes[i] = s8((i / pixel * 4 + 3) * element % 16 + i % element);
        }
        return bytes;
    }();
    return (V)shuffle((Vec<u8>)pixels, (Vec<u8>)twice(order.data()));
}

// ---- 8u ----

/// v / 255 to the nearest, for v up to 65407.
inline Vec<u16> by255(Vec<u16> v) { return mulHigh(v + 128, all(u16{257})); }
/// v a / 255 to the nearest, for v up to 65025 and a up to 255.
inline Vec<u16> by255(Vec<u16> v, Vec<u16> a)
{
    // 2^16 is 255 * 257 + 1, and what is left may need 17 bits.
    const Vec<u16> high = mulHigh(v, a), low = v * a, much = (Vec<u16>)((Vec<s16>)low >> 15);
    return high * 257 + (much & 128) + by255(low + high - (much & 128 * 255));
}
/// (x b + y c) / 65025, of which some next to a half are one off.
inline Vec<u16> by65025(Vec<u16> x, Vec<u16> b, Vec<u16> y, Vec<u16> c)
{
    const Vec<u16> first = x * b, low = first + y * c;
    Vec<u16> high = mulHigh(x, b) + mulHigh(y, c) - (Vec<u16>)(low < first) + (low >> 15);
    high += high >> 7;
    const Vec<u16> more = subSat((high << 9) + (low >> 7), high);
    return high - (Vec<u16>)((Vec<s16>)(low + more) < (Vec<s16>)low);
}

/// The colours of the result: x is the first image's, with alpha a, and y the second one's, with b.
template <AlphaOp op, Alphas>
Vec<u8> composed(Vec<u8> x, Vec<u8> a, Vec<u8> y, Vec<u8> b)
{
    if constexpr (op == AlphaOpPlusPremul) return addSat(x, y);
    const auto half = [](auto... words) {
        const Vec<u16> all[] = {(Vec<u16>)words...}, x = all[0], a = all[1], y = all[2], b = all[3], restOfA = 255 - a,
                       restOfB = 255 - b, zero{};
        const auto sum = [](Vec<u16> v, Vec<u16> w) { return by255(min(addSat(v, w), own::all(u16{65407}))); };
        Vec<u16> result;
        if constexpr (op == AlphaOpOver) result = by255(x * a + by255(y * b, restOfA));
        else if constexpr (op == AlphaOpIn) result = by65025(x * a, b, zero, zero);
        else if constexpr (op == AlphaOpOut) result = by65025(x * a, restOfB, zero, zero);
        else if constexpr (op == AlphaOpAtop) result = by65025(x * a, b, y * b, restOfA);
        else if constexpr (op == AlphaOpXor) result = by65025(x * a, restOfB, y * b, restOfA);
        else if constexpr (op == AlphaOpPlus) result = sum(x * a, y * b);
        else if constexpr (op == AlphaOpOverPremul) result = x + by255(y * restOfA);
        else if constexpr (op == AlphaOpInPremul) result = by255(x * b);
        else if constexpr (op == AlphaOpOutPremul) result = by255(x * restOfB);
        else if constexpr (op == AlphaOpAtopPremul) result = sum(x * b, y * restOfA);
        else result = sum(x * restOfB, y * restOfA);
        return (Vec<s16>)result;
    };
    return widened<u8>(half)(x, a, y, b);
}

// ---- 16u and 16s ----

/// The colours of operations that wider types compute alike, in floating point. `most` is the largest alpha, and `unit`
/// and `square` are 1 / most and its square.
template <AlphaOp op, class V>
V weighted(V x, V a, V y, V b, Lane<V> most, Lane<V> unit, Lane<V> square)
{
    const V restOfA = most - a, restOfB = most - b;
    if constexpr (op == AlphaOpAtop) return square * fma(x, a * b, b * restOfA * y);
    else if constexpr (op == AlphaOpXor) return square * fma(x, a * restOfB, restOfA * b * y);
    else if constexpr (op == AlphaOpPlus) return unit * fma(x, a, b * y);
    else if constexpr (op == AlphaOpAtopPremul) return unit * fma(x, b, restOfA * y);
    else return unit * fma(x, restOfB, restOfA * y);
}

/// x a / 65535 to the nearest.
inline Vec<u16> by65535(Vec<u16> x, Vec<u16> a)
{
    const Vec<u16> low = x * a, high = mulHigh(x, a) + (low >> 15);
    return high - (Vec<u16>)((Vec<s16>)low > (Vec<s16>)(high ^ 0x7FFF));
}

/// f on doubles, for eight integers. Results are rounded, and stop at the ends of the range.
template <class F, class... V>
Vec<s32> inDoubles(F f, V... a)
{
    const auto half = [&](int i) {
        return min(all(2147483647.), f((Vec<double>)_mm256_cvtepi32_pd(i ? _mm256_extracti128_si256((__m256i)a, 1)
                                                                         : _mm256_castsi256_si128((__m256i)a))...));
    };
    return rounded(half(0), half(1));
}

template <AlphaOp op, Alphas from>
Vec<u16> composed(Vec<u16> x, Vec<u16> a, Vec<u16> y, Vec<u16> b)
{
    if constexpr (op == AlphaOpOverPremul) return addSat(x, by65535(y, ~a));
    else if constexpr (op == AlphaOpInPremul) return by65535(x, b);
    else if constexpr (op == AlphaOpOutPremul) return by65535(x, ~b);
    else if constexpr (op == AlphaOpPlusPremul) return addSat(x, y);
    else if constexpr (op == AlphaOpPlus || isPremultiplied(op)) {
        constexpr double unit = 1 / 65535.; // in any rounding mode
        const auto exactly = [](auto... a) {
            return inDoubles([](auto... a) { return weighted<op>(a..., 65535., unit, 0.); }, a...);
        };
        return widened<u16>(exactly)(x, a, y, b);
    } else {
        const auto half = [](auto... integers) {
            using V = Vec<float>;
            const V all[] = {toFloat(integers)...}, x = all[0], a = all[1], y = all[2], b = all[3],
                    restOfA = 65535.f - a, restOfB = 65535.f - b;
            constexpr float most = 65535, unit = 0x1p-32f + 0x1p-47f;
            V result;
            if constexpr (from == Alphas::Pixels || from == Alphas::Planes) {
                constexpr bool pixels = from == Alphas::Pixels;
                const V product = y * b;
                if constexpr (op == AlphaOpOver)
                    result = unit * fma(a, fma(own::all(most), x, -product), product * most);
                else if constexpr (op == AlphaOpIn) result = unit * (pixels ? a * (b * x) : b * (x * a));
                else if constexpr (op == AlphaOpOut) result = unit * (pixels ? a * (restOfB * x) : restOfB * (x * a));
                else if constexpr (op == AlphaOpAtop) result = -(fma(y, a - most, -(a * x)) * (b * unit));
                else result = unit * fma(a, fma(restOfB, x, -product), product * most);
            } else {                                              // each colour's weight is formed first
                constexpr bool exact = from == Alphas::Constants; // the alphas' product comes before the unit
                if constexpr (op == AlphaOpOver) result = fma(x, a * (0x1p-16f + 0x1p-32f), restOfA * b * unit * y);
                else if constexpr (op == AlphaOpIn) result = a * unit * b * x;
                else if constexpr (op == AlphaOpOut) result = (exact ? a * restOfB * unit : a * unit * restOfB) * x;
                else if constexpr (op == AlphaOpAtop)
                    result = fma(x, exact ? a * b * unit : b * unit * a,
                                 (exact ? b * restOfA * unit : b * unit * restOfA) * y);
                else
                    result = fma(x, exact ? a * restOfB * unit : unit * a * restOfB,
                                 (exact ? restOfA * b * unit : unit * restOfA * b) * y);
            }
            return rounded(result);
        };
        return widened<u16>(half)(x, a, y, b);
    }
}

/// v / 32767 to the nearest. What doesn't fit in 32 bits on the way changes none of the lowest 16.
inline Vec<s32> by32767(Vec<s32> v) { return (v + ((v + 16384) >> 15) + 16384) >> 15; }

/// Two halves as one vector, of which the lower 16 bits count.
inline Vec<s16> cutOff(Vec<s32> low, Vec<s32> high) { return (Vec<s16>)narrow<u16>(low & 0xFFFF, high & 0xFFFF); }

/// Alphas below 0 count as they come. What fits for all others is cut off for them.
template <AlphaOp op, Alphas from>
Vec<s16> composed(Vec<s16> x, Vec<s16> a, Vec<s16> y, Vec<s16> b)
{
    const auto half = [](Vec<s32> x, Vec<s32> a, Vec<s32> y, Vec<s32> b) {
        if constexpr (op == AlphaOpOverPremul && from == Alphas::Planes) return x + by32767(y * (32767 - a));
        else if constexpr (op == AlphaOpOverPremul) { // the least colour comes of all products below the limit, too
            constexpr s32 least = -0x7FFF4000, ofAlpha = from == Alphas::Pixels ? -0x7FFFFFFF - 1 : least;
            const Vec<s32> limit = {least, least, least, ofAlpha, least, least, least, ofAlpha};
            return x + by32767(max(y * (32767 - a), limit));
        } else if constexpr (op == AlphaOpInPremul) return by32767(x * b);
        else if constexpr (op == AlphaOpOutPremul) return by32767(x * (32767 - b));
        else if constexpr (op == AlphaOpPlusPremul) return x + y;
        else {
            using V = Vec<float>;
            const V X = toFloat(x), A = toFloat(a), Y = toFloat(y), B = toFloat(b), restOfA = 32767.f - A,
                    restOfB = 32767.f - B;
            constexpr float unit = 0x1p-15f + 0x1p-30f, square = 0x1p-30f + 0x1p-44f;
            V result;
            if constexpr (op == AlphaOpOver) result = unit * fma(X, A, B * (unit * restOfA) * Y);
            else if constexpr (op == AlphaOpIn) result = B * (A * square) * X;
            else if constexpr (op == AlphaOpOut) result = A * square * restOfB * X;
            else result = weighted<op>(X, A, Y, B, 32767.f, unit, square);
            return rounded(result);
        }
    };
    const Vec<s32> l = half(low(x), low(a), low(y), low(b)), h = half(high(x), high(a), high(y), high(b));
    constexpr bool fits = isPremultiplied(op) ? op == AlphaOpInPremul || op == AlphaOpOutPremul : op != AlphaOpPlus;
    if constexpr (fits) return cutOff(l, h);
    const Vec<s16> colours = narrow<s16>(l, h);
    if constexpr (op != AlphaOpOverPremul || from == Alphas::Constants) return colours;
    return from == Alphas::Planes ? cutOff(l, h) : withAlpha<AC4>(colours, cutOff(l, h)); // planes are of alphas
}

// ---- 32u and 32s: products of two factors exactly, the others in double precision ----

/// x a / M to the nearest, M being the type's largest value.
template <class V>
V byMost(V x, V a)
{
    constexpr bool isSigned = std::is_signed_v<Lane<V>>;
    const auto everySecond = [](Vec<u32> x, Vec<u32> a) {
        constexpr int bits = isSigned ? 31 : 32;
        constexpr u64 half = u64{1} << (bits - 1);
        const auto product = (Vec<u64>)_mm256_mul_epu32((__m256i)x, (__m256i)a);
        // What an unsigned product leaves over rounds up, too.
        return (product + ((product + half) >> bits) + (half + !isSigned)) >> bits;
    };
    const auto odd = [](Vec<u32> v) { return (Vec<u32>)((Vec<u64>)v >> 32); };
    const V sign = isSigned ? x >> 31 : V{};
    const auto magnitude = (Vec<u32>)((x ^ sign) - sign), factor = (Vec<u32>)a;
    const Vec<u64> even = everySecond(magnitude, factor), others = everySecond(odd(magnitude), odd(factor)) << 32;
    const auto quotient = (V)_mm256_blend_epi32((__m256i)even, (__m256i)others, 0xAA); // some alphas give 33 bits
    return (quotient ^ sign) - sign;
}

template <AlphaOp op, Alphas from, class V>
requires(std::is_integral_v<Lane<V>> && sizeof(Lane<V>) == 4) V composed(V x, V a, V y, V b)
{
    using T = Lane<V>;
    constexpr T most = std::numeric_limits<T>::max();
    if constexpr (op == AlphaOpInPremul) return byMost(x, b);
    else if constexpr (op == AlphaOpOutPremul) return byMost(x, most - b);
    else {
        if constexpr (op == AlphaOpOverPremul) y = byMost(y, most - a);
        // Unsigned numbers pass as signed ones, 2^31 less.
        constexpr u32 flip = std::is_signed_v<T> ? 0 : 0x80000000;
        constexpr double m = most, unit = 1 / m, square = unit * unit;
        const auto shiftedBy = [](Vec<double> v, double shift) { return std::is_signed_v<T> ? v : v + shift; };
        const auto sum = [=](auto... shifted) {
            constexpr bool pixels = sizeof...(shifted) == 2; // hold their alphas
            const auto alpha = [](Vec<double> v) { return (Vec<double>)_mm256_permute4x64_pd((__m256d)v, 0xFF); };
            const Vec<double> all[] = {shiftedBy(shifted, 0x1p31)...}, x = all[0], y = all[pixels ? 1 : 2],
                              a = pixels ? alpha(x) : all[1], b = pixels ? alpha(y) : all[3], restOfA = m - a,
                              restOfB = m - b;
            Vec<double> result;
            if constexpr (op == AlphaOpOver) result = unit * fma(x, a, unit * restOfA * b * y);
            else if constexpr (op == AlphaOpIn) result = square * a * b * x;
            else if constexpr (op == AlphaOpOut) result = square * a * restOfB * x;
            else if constexpr (op == AlphaOpOverPremul || op == AlphaOpPlusPremul) result = x + y;
            else result = weighted<op>(x, a, y, b, m, unit, square);
            return shiftedBy(result, -0x1p31);
        };
        const auto flipped = [](V v) { return (Vec<s32>)((Vec<u32>)v ^ flip); };
        if constexpr (from == Alphas::Pixels) return (V)((Vec<u32>)inDoubles(sum, flipped(x), flipped(y)) ^ flip);
        else return (V)((Vec<u32>)inDoubles(sum, flipped(x), flipped(a), flipped(y), flipped(b)) ^ flip);
    }
}

// ---- 32f, where alphas go from 0 to 1 ----

template <AlphaOp op, Alphas>
Vec<float> composed(Vec<float> x, Vec<float> a, Vec<float> y, Vec<float> b)
{
    constexpr bool plain = !isPremultiplied(op);
    if constexpr (op % 6 == AlphaOpIn) return (plain ? a * b : b) * x;
    else if constexpr (op == AlphaOpPlus) return fma(a, x, b * y);
    else if constexpr (op == AlphaOpPlusPremul) return x + y;
    else { // colours are singles once they have met their alphas
        const Doubles first(op % 6 == AlphaOpAtop ? (plain ? a * b : b) * x
                            : plain               ? a * x
                                                  : x),
            second(plain ? b * y : y), alpha(a), other(b);
        const auto half = [](Vec<double> p, Vec<double> a, Vec<double> q, Vec<double> b) {
            if constexpr (op % 6 == AlphaOpOut) return p * (1. - b);
            else if constexpr (op % 6 == AlphaOpXor) return fma(1. - b, p, (1. - a) * q);
            else return fma(q, 1. - a, p);
        };
        return toFloat(half(first.low, alpha.low, second.low, other.low),
                       half(first.high, alpha.high, second.high, other.high));
    }
}

// ---- The alpha of the result ----

/// 16s has a way of its own to round most alphas.
template <AlphaOp op, class T>
constexpr bool roundsAlphaApart = std::is_same_v<T, s16> &&op % 6 != AlphaOpPlus &&
                                  (!isPremultiplied(op) || op == AlphaOpXorPremul);

/// Whether the alpha of a pixel comes out like a colour: like the largest one in plain operations, else like itself.
template <AlphaOp op, class T>
constexpr bool alphaIsColour = op % 6 != AlphaOpAtop && !roundsAlphaApart<op, T> &&
                               (isPremultiplied(op) || sizeof(T) < 4 || std::is_floating_point_v<T>);

/// What two alphas become, in pixels or alone.
template <AlphaOp op, Alphas from, class V>
V composedAlpha(V a, V b)
{
    if constexpr (op % 6 == AlphaOpAtop) {
        return b;
    } else if constexpr (roundsAlphaApart<op, Lane<V>>) {
        const auto half = [](Vec<s32> a, Vec<s32> b) {
            const auto whole = [](Vec<float> sum) { // products, half a unit more, in units of 32767
                const Vec<s32> s = rounded(sum);
                return (s + (s >> 15)) >> 15;
            };
            const Vec<float> A = toFloat(a), B = toFloat(b), restOfA = 32767.f - A, restOfB = 32767.f - B,
                             start = all(16384.f);
            if constexpr (op == AlphaOpOver) return a + whole(fma(B, restOfA, start));
            else if constexpr (op == AlphaOpIn) return whole(fma(B, A, start));
            else if constexpr (op == AlphaOpOut) return whole(fma(A, restOfB, start));
            else if constexpr (from == Alphas::Pixels)
                return rounded((0x1p-15f + 0x1p-30f) * fma(A, restOfB, restOfA * B));
            const Vec<float> sum = fma(restOfA, B, fma(A, restOfB, start));
            const Vec<s32> beyond = sum < -0x1p31f; // 32 bits: two alphas far below 0
            return whole(sum + (Vec<float>)(beyond & (Vec<s32>)all(0x1p32f))) - (beyond & 4);
        };
        return cutOff(half(low(a), low(b)), half(high(a), high(b)));
    } else if constexpr (std::is_integral_v<Lane<V>> && sizeof(Lane<V>) == 4 && op % 6 == AlphaOpOver) {
        return a + byMost(b, std::numeric_limits<Lane<V>>::max() - a); // never more than 1
    } else {
        return composed<premultiplied(op), from>(a, a, b, b);
    }
}

} // namespace own
