#pragma once

#include <array>

#include "core/vec.h"

/// The arithmetic of Fourier transforms of eight sequences side by side, one in each lane of a vector: it needs no
/// shuffles and takes any radix.
namespace own {

/// A complex value of each sequence. In memory it is a block of 16 floats, real parts first.
struct Complex8 {
    Vec<float> re, im;
};
inline constexpr int blockFloats = 16;

inline Complex8 loadBlock(const float *p) { return {load(p), load(p + 8)}; }
inline void storeBlock(float *p, Complex8 z) { store(p, z.re), store(p + 8, z.im); }

inline Complex8 operator+(Complex8 a, Complex8 b) { return {a.re + b.re, a.im + b.im}; }
inline Complex8 operator-(Complex8 a, Complex8 b) { return {a.re - b.re, a.im - b.im}; }
inline Complex8 operator*(Complex8 a, Complex8 b)
{
    return {fma(a.re, b.re, -(a.im * b.im)), fma(a.re, b.im, a.im * b.re)};
}
inline Complex8 timesMinusI(Complex8 a) { return {a.im, -a.re}; }

/// The factors of a pass that has none.
struct One {};
inline Complex8 operator*(Complex8 a, One) { return a; }
struct Ones {
    One operator()(int) const { return {}; }
};

/// a + b w and a - b w.
struct SumAndDifference {
    Complex8 sum, difference;
};
inline SumAndDifference both(Complex8 a, Complex8 b, One = {}) { return {a + b, a - b}; }
inline SumAndDifference both(Complex8 a, Complex8 b, Complex8 w)
{
    const Complex8 sum = {fma(-b.im, w.im, fma(b.re, w.re, a.re)), fma(b.im, w.re, fma(b.re, w.im, a.im))};
    const Vec<float> two = all(2.f); // 2 a - sum takes one instruction for what a - b w would need two
    return {sum, {fma(two, a.re, -sum.re), fma(two, a.im, -sum.im)}};
}

/// exp(-2 pi i k / R).
struct Root {
    float re, im;
};

/// Those for k = 0 .. R - 1, computed by the compiler.
template <int R>
inline constexpr auto smallRoots = [] {
    std::array<Root, R> roots{};
    for (int k = 0; k < R; ++k) {
        const double x = 2 * 3.14159265358979323846 * (2 * k > R ? k - R : k) / R;
        double re = 1, im = 0, power = 1;
        for (int i = 1; i < 40; ++i) { // the series of exp(-i x)
            power *= x / i;
            (i % 2 ? im : re) += i % 4 == 1 || i % 4 == 2 ? -power : power;
        }
        roots[k] = {float(re), float(im)};
    }
    return roots;
}();

/// Gives out(q) the sum over j of in(j) w(j) exp(-2 pi i j q / R), for q = 0 .. R - 1. w(0) is 1 and never asked for.
/// Every in(j) is read before the first out(q). R = 0: for an odd r up to mostSummed, known only now, and its roots.
inline constexpr int mostSummed = 61;
template <int R, class In, class W, class Out>
[[gnu::always_inline]] inline void dft(In in, W w, Out out, int r = R, const Root *roots = nullptr)
{
    if constexpr (R == 1) {
        out(0, in(0));
    } else if constexpr (R == 2) {
        const auto a = both(in(0), in(1), w(1));
        out(0, a.sum), out(1, a.difference);
    } else if constexpr (R == 4) {
        const auto a = both(in(0), in(2), w(2)), b = both(in(1) * w(1), in(3), w(3));
        const Complex8 turned = timesMinusI(b.difference);
        out(0, a.sum + b.sum), out(2, a.sum - b.sum);
        out(1, a.difference + turned), out(3, a.difference - turned);
    } else if constexpr (R == 6) { // two and three have no common factor, so nothing comes between them
        Complex8 even[3], odd[3];
        const auto third = [&](int j) { return j ? in((2 * j + 3) % 6) : in(3) * w(3); };
        const auto root = [&](int j) { return w((2 * j + 3) % 6); };
        dft<3>([&](int j) { return in(2 * j); }, [&](int j) { return w(2 * j); },
               [&](int q, Complex8 z) { even[q] = z; });
        dft<3>(third, root, [&](int q, Complex8 z) { odd[q] = z; });
        for (int k = 0; k < 3; ++k) {
            const auto a = both(even[k], odd[k]);
            out(4 * k % 6, a.sum), out((4 * k + 3) % 6, a.difference);
        }
    } else if constexpr (R == 8) {
        const auto a = both(in(0), in(4), w(4)), b = both(in(1) * w(1), in(5), w(5)),
                   c = both(in(2) * w(2), in(6), w(6)), d = both(in(3) * w(3), in(7), w(7));
        {
            const auto p = both(a.sum, c.sum), q = both(b.sum, d.sum);
            const Complex8 turned = timesMinusI(q.difference);
            out(0, p.sum + q.sum), out(4, p.sum - q.sum);
            out(2, p.difference + turned), out(6, p.difference - turned);
        }
        const auto p = both(a.difference, timesMinusI(c.difference)), q = both(b.difference, d.difference);
        const Complex8 s = q.sum, t = q.difference;
        const Vec<float> h = all(smallRoots<8>[1].re);
        const auto scaled = [h](Complex8 a, Complex8 b) { // a + b h and a - b h
            return SumAndDifference{{fma(b.re, h, a.re), fma(b.im, h, a.im)},
                                    {fma(-b.re, h, a.re), fma(-b.im, h, a.im)}};
        };
        const auto x = scaled(p.sum, {t.re + s.im, t.im - s.re}),
                   y = scaled(p.difference, {s.im - t.re, -(s.re + t.im)});
        out(1, x.sum), out(5, x.difference);
        out(3, y.sum), out(7, y.difference);
    } else if constexpr (R == 16) { // four transforms of every fourth value, then four across them
        Complex8 x[4][4];
#pragma GCC unroll 4
        for (int a = 0; a < 4; ++a) {
            const auto fourth = [&](int b) {
                const Complex8 z = in(a + 4 * b);
                return b || !a ? z : z * w(a);
            };
            const auto root = [&](int b) { return w(a + 4 * b); };
            dft<4>(fourth, root, [&](int q, Complex8 z) { x[a][q] = z; });
        }
#pragma GCC unroll 4
        for (int b = 0; b < 4; ++b) {
            const auto across = [&](int a) { return x[a][b]; };
            const auto put = [&](int q, Complex8 z) { out(b + 4 * q, z); };
            const auto root = [&](int a) {
                return Complex8{all(smallRoots<16>[a * b].re), all(smallRoots<16>[a * b].im)};
            };
            b ? dft<4>(across, root, put) : dft<4>(across, Ones{}, put);
        }
    } else { // odd: cosines act on sums of opposite values, sines on their differences
        constexpr int known = R ? R : 1;
        const int half = (R ? R : r) / 2;
        SumAndDifference x[(R ? R : mostSummed) / 2];
        const Complex8 first = in(0);
        Complex8 total = first;
        for (int j = 1; j <= half; ++j) {
            const Complex8 z = in(j);
            x[j - 1] = both(z * w(j), in(r - j), w(r - j));
            total = total + x[j - 1].sum;
        }
        out(0, total);
#pragma GCC unroll 6
        for (int q = 1; q <= half; ++q) {
            Complex8 even = first, odd{};
#pragma GCC unroll 6
            for (int j = 1, k = q; j <= half; ++j, k += k + q < r ? q : q - r) {
                const Root root = R ? smallRoots<known>[k] : roots[k];
                const Vec<float> c = all(root.re), s = all(root.im);
                const auto [sum, difference] = x[j - 1];
                even = {fma(sum.re, c, even.re), fma(sum.im, c, even.im)};
                odd = j == 1 ? Complex8{difference.re * s, difference.im * s}
                             : Complex8{fma(difference.re, s, odd.re), fma(difference.im, s, odd.im)};
            }
            odd = timesMinusI(odd);
            out(q, even - odd), out(r - q, even + odd);
        }
    }
}

// Eight interleaved complex values and their lanes. These hold them in an order that costs the fewest shuffles; it is
// its own inverse.
inline constexpr int laneOrder[8] = {0, 1, 4, 5, 2, 3, 6, 7};
inline Complex8 split(Vec<float> a, Vec<float> b)
{
    const auto x = (__m256)a, y = (__m256)b;
    return {(Vec<float>)_mm256_shuffle_ps(x, y, 0x88), (Vec<float>)_mm256_shuffle_ps(x, y, 0xDD)};
}
inline Vec<float> lowerHalf(Complex8 z) { return (Vec<float>)_mm256_unpacklo_ps((__m256)z.re, (__m256)z.im); }
inline Vec<float> upperHalf(Complex8 z) { return (Vec<float>)_mm256_unpackhi_ps((__m256)z.re, (__m256)z.im); }

inline void storeLanes(float *p, Complex8 z) { store(p, lowerHalf(z)), store(p + 8, upperHalf(z)); }

/// Between the order of the lanes and memory's.
inline Vec<float> inOrder(Vec<float> a) { return (Vec<float>)_mm256_permute4x64_pd((__m256d)a, 0xD8); }
inline Complex8 inOrder(Complex8 z) { return {inOrder(z.re), inOrder(z.im)}; }
/// Eight interleaved pairs, in order.
inline Complex8 loadPairs(const float *p) { return inOrder(split(load(p), load(p + 8))); }
inline void storePairs(float *p, Complex8 z) { storeLanes(p, inOrder(z)); }

} // namespace own
