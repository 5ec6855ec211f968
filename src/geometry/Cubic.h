#pragma once

#include "geometry/Sample.h"
#include "geometry/WarpSpec.h"

namespace own {

/// The part of the source that a cubic can read.
inline SourceWindow cubicReach(const WarpSpec &spec)
{
    const BorderMode border = spec.border;
    const bool before =
        (border & BorderAllInMemory) == BorderAllInMemory || warpBorderKind(border) == BorderTransparent;
    return {before && border & BorderLeftInMemory ? -1 : 0, before && border & BorderTopInMemory ? -1 : 0,
            spec.src.width - !(border & BorderRightInMemory), spec.src.height - !(border & BorderBottomInMemory)};
}

/// Pixels from the four by four around a position. Their sums follow one order, wherever a pixel lies.
///
/// Where all these taps can be read, they are taken as they lie; else the border makes copies of them, for the same
/// sums.
template <class T, int Channels>
class Cubic {
    using F = std::conditional_t<std::is_same_v<T, double>, double, float>;
    static constexpr int pixel = Channels * sizeof(T);
    /// How many pixels share vectors, and how many elements each has in the sums.
    static constexpr int group = Channels == 1 && sizeof(F) == 4 ? 8 : 1, width = Channels == 1 ? 1 : 4;

public:
    static constexpr InterpolationKind interpolation = InterpolationCubic;
    static constexpr bool blendsBorder = false;

    explicit Cubic(const WarpSource &source) : source(source), reach(cubicReach(source.spec))
    {
        const WarpSpec &spec = source.spec;
        const bool allInMemory = (spec.border & BorderAllInMemory) == BorderAllInMemory;
        if (allInMemory || warpBorderKind(spec.border) != BorderConstant) this->source.constant = nullptr;

        const double B = spec.valueB, C = spec.valueC, sixth = 1.0 / 6;
        const double cubed[2] = {std::fma(B, -sixth, -C), std::fma(B, -1.5, 2.0) - C}, single = std::fma(B, -0.5, -C);
        const double all[4][4] = {{cubed[0], cubed[1], -cubed[1], -cubed[0]},
                                  {std::fma(B, 0.5, C) + C, 2 * B + C - 3, 3 - std::fma(B, 2.5, C) - C, -C},
                                  {single, 0, -single, 0},
                                  {B * sixth, std::fma(B, -1.0 / 3, 1.0), B * sixth, 0}};
        for (int power = 0; power < 4; ++power)
            for (int tap = 0; tap < 4; ++tap) polynomials[power][tap] = F(all[power][tap]);
    }

    [[gnu::noinline]] void operator()(const Places &places, TapsIn, int count, char *out) const
    {
        Windows windows;
        locate(places, count, windows);
        alignas(32) F wx[4][mostPlaces], wy[4][mostPlaces];
        for (int k = 0; k < count; k += lanes<F>) {
            Vec<F> w[4];
            weights(load(windows.x + k), w);
            for (int tap = 0; tap < 4; ++tap) store(wx[tap] + k, w[tap]);
            weights(load(windows.y + k), w);
            for (int tap = 0; tap < 4; ++tap) store(wy[tap] + k, w[tap]);
        }
        alignas(32) F sums[mostPlaces * width + lanes<F>];
        for (int k = 0; k < count; k += group) {
            const F *x[4], *y[4];
            for (int tap = 0; tap < 4; ++tap) x[tap] = wx[tap] + k, y[tap] = wy[tap] + k;
            bool inside = true;
            for (int i = 0; i < group; ++i) inside &= windows.inside[k + i];
            if (inside) {
                sum({source.rows.first, source.rows.step}, windows.at + k, x, y, sums + k * width);
            } else {
                char copies[4][group * 4 * pixel];
                s64 at[group];
                for (int i = 0; i < group; ++i) {
                    at[i] = i * 4 * pixel;
                    copyTaps<4, pixel>(source.rows, reach, source.constant, windows.column[k + i] - 1,
                                       windows.row[k + i] - 1, copies[0] + at[i], sizeof copies[0]);
                }
                sum({copies[0], sizeof copies[0]}, at, x, y, sums + k * width);
            }
        }
        storeSums<Channels>(sums, count, (T *)out);
    }

private:
    struct Windows {
        alignas(32) s64 at[mostPlaces]; // of the first taps, in bytes from the source's first pixel
        alignas(32) F x[mostPlaces], y[mostPlaces];
        s32 column[mostPlaces], row[mostPlaces];
        bool inside[mostPlaces];
    };

    void locate(const Places &places, int count, Windows &windows) const
    {
        struct Axis {
            Vec<double> before;
            Vec<s64> inside;
        };
        const auto axis = [](const double *p, s32 first, s32 last, F *fraction) {
            const auto at = load(p), whole = floored(at), rest = max(at - whole, all(0.0)); // infinity has no rest
            // Farther away all taps are alike.
            const auto before = min(max(whole, all(first - 4.0)), all(last + 4.0));
            storeAs(fraction, rest);
            return Axis{before, (before > double(first)) & (before < last - 1.0)};
        };
        const int whole = (count + 7) / 8 * 8; // what lies behind the last position is near the first one
        for (int k = 0; k < whole; k += 4) {
            const auto x = axis(places.x + k, reach.left, reach.right, windows.x + k),
                       y = axis(places.y + k, reach.top, reach.bottom, windows.y + k);
            store(windows.at + k, bytesTo(x.before - 1.0, y.before - 1.0, pixel, source.rows.step));
            _mm_storeu_si128((__m128i *)(windows.column + k), _mm256_cvtpd_epi32((__m256d)x.before));
            _mm_storeu_si128((__m128i *)(windows.row + k), _mm256_cvtpd_epi32((__m256d)y.before));
            const int inside = _mm256_movemask_pd((__m256d)(x.inside & y.inside));
            for (int i = 0; i < 4; ++i) windows.inside[k + i] = inside >> i & 1;
        }
        for (int k = count; k < whole; ++k) windows.inside[k] = windows.inside[0], windows.at[k] = windows.at[0];
    }
    /// Of the taps before a position and after it.
    void weights(Vec<F> t, Vec<F> (&w)[4]) const
    {
        const auto &p = polynomials;
        for (int k = 0; k < 4; ++k)
            w[k] = fma(fma(fma(all(p[0][k]), t, all(p[1][k])), t, all(p[2][k])), t, all(p[3][k]));
    }

    /// One group's pixels, from windows that begin at these distances from the rows' first byte.
    [[gnu::always_inline]] static void sum(Rows<const char> rows, const s64 *at, const F *const *wx, const F *const *wy,
                                           F *out)
    {
        if constexpr (std::is_same_v<F, double>) {
            const auto row = [&](int r) { return (const double *)(rows(r) + ptrdiff_t(*at)); };
            if constexpr (Channels == 1) {
                Vec<double> columns{};
                for (int r = 0; r < 4; ++r) columns = fma(load(row(r)), all(*wy[r]), columns);
                *out = (columns[0] * *wx[0] + columns[1] * *wx[1]) + (columns[2] * *wx[2] + columns[3] * *wx[3]);
            } else {
                Vec<double> total{};
                for (int column = 0; column < 4; ++column) {
                    Vec<double> s{};
                    for (int r = 0; r < 4; ++r) {
                        const double *const p = row(r) + column * Channels;
                        const auto v = Channels == 4 || column < 3 // the last pixel may end where memory does
                                           ? load(p)
                                           : (Vec<double>)_mm256_permute4x64_pd((__m256d)load(p - 1), 0xF9);
                        s = fma(v, all(*wy[r]), s);
                    }
                    total = fma(s, all(*wx[column]), total);
                }
                store(out, total);
            }
        } else if constexpr (Channels == 1) {
            Vec<float> columns[4];
            for (int r = 3; r >= 0; --r) {
                Vec<float> taps[4];
                fourTaps<T>(rows(r), at, taps);
                const auto w = load(wy[r]);
                for (int k = 0; k < 4; ++k) columns[k] = r == 3 ? taps[k] * w : fma(taps[k], w, columns[k]);
            }
            store(out, (columns[0] * load(wx[0]) + columns[1] * load(wx[1])) +
                           (columns[2] * load(wx[2]) + columns[3] * load(wx[3])));
        } else {
            // A row's elements in two vectors, which overlap where there are twelve.
            constexpr int second = Channels == 4 ? 8 : 4;
            Vec<float> a, b;
            for (int r = 0; r < 4; ++r) {
                const auto p = (const T *)(rows(r) + ptrdiff_t(*at));
                const auto w = all(*wy[r]), v = loadAs<float>(p), u = loadAs<float>(p + second);
                a = r ? fma(v, w, a) : v * w, b = r ? fma(u, w, b) : u * w;
            }
            const __m128 a0 = _mm256_castps256_ps128((__m256)a), a1 = _mm256_extractf128_ps((__m256)a, 1),
                         b0 = _mm256_castps256_ps128((__m256)b), b1 = _mm256_extractf128_ps((__m256)b, 1);
            const auto moved = [](__m128 high, __m128 low, auto bytes) {
                return _mm_castsi128_ps(_mm_alignr_epi8(_mm_castps_si128(high), _mm_castps_si128(low), bytes));
            };
            __m128 columns[4] = {a0, a1, b0, b1};
            if constexpr (Channels == 3) {
                columns[1] = moved(a1, a0, std::integral_constant<int, 12>());
                columns[2] = moved(b1, b0, std::integral_constant<int, 8>());
                columns[3] = moved(b1, b1, std::integral_constant<int, 4>());
            }
            const auto w = [&](int k) { return _mm_broadcast_ss(wx[k]); };
            const __m128 last = _mm_mul_ps(columns[3], w(3)),
                         before = _mm_fmadd_ps(columns[0], w(0), _mm_mul_ps(columns[1], w(1))),
                         after = Channels == 4 ? _mm_fmadd_ps(columns[2], w(2), last)
                                               : _mm_add_ps(_mm_mul_ps(columns[2], w(2)), last);
            _mm_storeu_ps(out, _mm_add_ps(before, after));
        }
    }

    WarpSource source;
    SourceWindow reach;
    F polynomials[4][4]; // of each tap's weight, from the cube down
};

} // namespace own
