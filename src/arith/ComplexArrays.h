#pragma once

#include <cmath>

#include "core/control.h"
#include "core/scale.h"

/// Functions of one value on runs of memory, mostly of complex values. Lengths count values. A source may be the
/// destination. No exported function has these: they complete what families may build on, and tests call them.
namespace own {

struct Complex16s {
    s16 re, im;
};
struct Complex64f {
    double re, im;
};

/// dst = f(src...).
template <class D, class F, class... S>
[[gnu::noinline]] void mapArray(ptrdiff_t length, F f, D *dst, const S *...src)
{
    for (ptrdiff_t i = 0; i < length; ++i) put(dst + i, f(get(src + i)...));
}
/// The same as a function of its own.
template <auto f, class D, class... S>
void arrayOf(const S *...src, D *dst, ptrdiff_t length)
{
    mapArray(length, f, dst, src...);
}

// ---- Parts of complex values ----

inline constexpr auto realPart = [](auto z) { return z.re; };
inline constexpr auto imagPart = [](auto z) { return z.im; };
template <class Z>
inline constexpr auto complexOf = [](auto re, auto im) {
    return Z{re, im};
};
template <class Z>
inline constexpr auto complexOfReal = [](auto re) {
    return Z{re, 0};
};
template <class Z>
inline constexpr auto complexOfImag = [](auto im) {
    return Z{0, im};
};

inline constexpr auto ownRealPart_16sc = arrayOf<realPart, s16, Complex16s>;
inline constexpr auto ownRealPart_32fc = arrayOf<realPart, float, Complex32f>;
inline constexpr auto ownRealPart_64fc = arrayOf<realPart, double, Complex64f>;
inline constexpr auto ownImagPart_16sc = arrayOf<imagPart, s16, Complex16s>;
inline constexpr auto ownImagPart_32fc = arrayOf<imagPart, float, Complex32f>;
inline constexpr auto ownRealImagToCplx_16s = arrayOf<complexOf<Complex16s>, Complex16s, s16, s16>;
inline constexpr auto ownRealImagToCplx_64f = arrayOf<complexOf<Complex64f>, Complex64f, double, double>;
inline constexpr auto ownRealToCplxVec_32f = arrayOf<complexOf<Complex32f>, Complex32f, float, float>;
inline constexpr auto ownRealToCplx_16s = arrayOf<complexOfReal<Complex16s>, Complex16s, s16>;
inline constexpr auto ownReToCplxVec_32f = arrayOf<complexOfReal<Complex32f>, Complex32f, float>;
inline constexpr auto ownImagToCplx_16s = arrayOf<complexOfImag<Complex16s>, Complex16s, s16>;
inline constexpr auto ownImToCplxVec_32f = arrayOf<complexOfImag<Complex32f>, Complex32f, float>;

// ---- Squares ----

inline constexpr auto square = []<class Z>(Z z) { return Z{z.re * z.re - z.im * z.im, 2 * (z.re * z.im)}; };
inline constexpr auto ownSqrVec_32fc = arrayOf<square, Complex32f, Complex32f>;
inline constexpr auto ownSqrVec_64fc = arrayOf<square, Complex64f, Complex64f>;

inline void ownSqrVec_16sc(const Complex16s *src, Complex16s *dst, ptrdiff_t length, s32 scaleFactor)
{
    const auto f = [=](auto z) {
        const s64 re = z.re, im = z.im;
        return Complex16s{scaled<s16>(re * re - im * im, scaleFactor), scaled<s16>(2 * re * im, scaleFactor)};
    };
    mapArray(length, f, dst, src);
}

// ---- Square roots and magnitudes ----

/// The root whose real part isn't negative. Where the square of a float's magnitude is too small for a float, it is 0.
inline constexpr auto squareRoot = []<class Z>(Z z) {
    using T = decltype(z.re);
    const T a = z.re / 2, b = z.im / 2, square = a * a + b * b, sum = std::abs(a) + std::sqrt(square);
    if (std::is_same_v<T, float> && square == 0) return Z{0, 0};
    const T larger = std::sqrt(sum), other = std::abs(b) / (sum == 0 ? T(0.5) : larger);
    const T re = a < 0 ? other : larger, im = a < 0 ? larger : other;
    return Z{re, b < 0 ? -im : im};
};
inline constexpr auto ownSqrtVec_32fc = arrayOf<squareRoot, Complex32f, Complex32f>;
inline constexpr auto ownSqrtVec_64fc = arrayOf<squareRoot, Complex64f, Complex64f>;

/// f(re, im, magnitude) gives the two parts of a root, the imaginary one without its sign.
template <class F>
void integerRoot(const Complex16s *src, Complex16s *dst, ptrdiff_t length, F f)
{
    const auto integer = [](double x) { return saturated<s16>(s64(std::nearbyint(std::clamp(x, -1e6, 1e6)))); };
    const auto g = [=](auto z) {
        const double re = z.re, im = z.im;
        const auto root = f(re, im, std::sqrt(re * re + im * im));
        return Complex16s{integer(root.re), integer(im < 0 ? -root.im : root.im)};
    };
    mapArray(length, g, dst, src);
}

/// From a magnitude that is rounded to an integer first.
inline void ownSqrtVec_16sc(const Complex16s *src, Complex16s *dst, ptrdiff_t length)
{
    const auto f = [](double re, double, double magnitude) {
        const double m = std::floor(magnitude + 0.5);
        return Complex64f{std::sqrt(std::ceil((m + re) / 2)), std::sqrt(std::ceil((m - re) / 2))};
    };
    integerRoot(src, dst, length, f);
}
inline void ownSqrtScaledVec_16sc(const Complex16s *src, Complex16s *dst, ptrdiff_t length, s32 scaleFactor)
{
    const double scale = std::ldexp(0.5, -2 * std::clamp(scaleFactor, -100, 100));
    const auto f = [=](double re, double, double magnitude) {
        return Complex64f{std::sqrt((magnitude + re) * scale), std::sqrt((magnitude - re) * scale)};
    };
    integerRoot(src, dst, length, f);
}
/// The same, more exact where the parts differ much.
inline void ownSqrtScaledDivVec_16sc(const Complex16s *src, Complex16s *dst, ptrdiff_t length, s32 scaleFactor)
{
    const double scale = std::ldexp(0.5, -2 * std::clamp(scaleFactor, -100, 100));
    const auto f = [=](double re, double im, double magnitude) {
        const double larger = std::sqrt((magnitude + std::abs(re)) * scale);
        const double other = std::abs(im) * scale / (larger == 0 ? scale : larger);
        return re < 0 ? Complex64f{other, larger} : Complex64f{larger, other};
    };
    integerRoot(src, dst, length, f);
}

/// The root of x / 2^scaleFactor, half to even in every rounding mode.
inline s16 scaledRoot(double x, s32 scaleFactor)
{
    const double root = std::ldexp(std::sqrt(x), -std::clamp(scaleFactor, -40, 40)), down = std::floor(root);
    const bool odd = std::fmod(down, 2) == 1;
    return saturated<s16>(s64(down) + (root - down > 0.5 || (root - down == 0.5 && odd)));
}
inline void ownMagnitudeScaledVec_16sc(const Complex16s *src, s16 *dst, ptrdiff_t length, s32 scaleFactor)
{
    const auto f = [=](auto z) { return scaledRoot(double(z.re) * z.re + double(z.im) * z.im, scaleFactor); };
    mapArray(length, f, dst, src);
}
inline constexpr auto magnitude = [](auto z) { return std::sqrt(z.re * z.re + z.im * z.im); };
inline constexpr auto ownMagnitudeVec_32fc = arrayOf<magnitude, float, Complex32f>;

/// These say whether a value was negative. The root of such an integer is 0.
inline bool ownSqrtScaledVec_32s16s(const s32 *src, s16 *dst, ptrdiff_t length, s32 scaleFactor)
{
    bool negative = false;
    const auto f = [&](s32 x) { return negative |= x < 0, scaledRoot(std::max(x, 0), scaleFactor); };
    mapArray(length, f, dst, src);
    return negative;
}
inline bool ownSqrtVec_64f(const double *src, double *dst, ptrdiff_t length)
{
    const FloatControl control(InvalidMask, InvalidMask, InvalidMask | InvalidFlag);
    bool negative = false;
    const auto f = [&](double x) { return negative |= x < 0, std::sqrt(x); };
    mapArray(length, f, dst, src);
    return negative;
}

} // namespace own
