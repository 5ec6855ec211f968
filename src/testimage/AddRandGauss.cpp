#include <array>
#include <bit>

#include "axoi/testimage.h"
#include "core/export.h"
#include "testimage/Noise.h"

using namespace own;

namespace {

/// The logarithm of positive normal numbers, to about the last bit.
Vec<double> logarithm(Vec<double> x)
{
    // x is 2^e times a number m from the root of 1/2 to that of 2, whose logarithm is 2 artanh((m - 1) / (m + 1)).
    const Vec<u64> bits = (Vec<u64>)x, raised = bits - 0x3FE6A09E667F3BCD + (u64{1024} << 52), e = raised >> 52;
    const Vec<double> m = (Vec<double>)(bits - ((e - 1024) << 52)),
                      exponent = (Vec<double>)(e | 0x4330000000000000) - (0x1p52 + 1024), s = (m - 1) / (m + 1),
                      square = s * s;
    Vec<double> series = all(1 / 23.);
    for (double c : {1 / 21., 1 / 19., 1 / 17., 1 / 15., 1 / 13., 1 / 11., 1 / 9., 1 / 7., 1 / 5., 1 / 3.})
        series = fma(series, square, all(c));
    return fma(exponent, all(0.6931471805599453), 2 * fma(s * square, series, s));
}

/// Numbers with a normal distribution, two from each pair of random ones that lies in the unit circle.
template <class Value>
class Normal {
public:
    static constexpr bool zeroForAlpha = false;

    Normal(u32 seed, double mean, double deviation, s64 needed) :
        random(seed), mean(all(mean)), deviation(all(deviation)), pairsNeeded((needed + 1) / 2)
    {
        random.draw(numbers, 2 * trials, lags);
    }

    void fill(Value *values, ptrdiff_t n)
    {
        while (n > 0) {
            if (next == end) prepare();
            const ptrdiff_t some = std::min(n, end - next);
            ptrdiff_t i = 0;
            for (; i + 8 <= some; i += 8) {
                const auto a = load(ready + next + i), b = load(ready + next + i + 4);
                if constexpr (std::is_same_v<Value, float>) store(values + i, toFloat(a, b));
                else store(values + i, truncated(a, b));
            }
            for (; i < some; ++i) values[i] = Value(ready[next + i]);
            values += some, n -= some, next += some;
        }
    }

    /// The seed after the last pair that was needed, though more were drawn.
    u32 last() const { return seed; }

private:
    static constexpr int trials = 128;

    void prepare()
    {
        // The pairs that count move together.
        double x[trials + 4], y[trials + 4], squares[trials + 4];
        u8 trial[trials + 4];
        ptrdiff_t n = 0;
        for (u32 i = 0; i < trials; i += 4) {
            const __m256i both =
                _mm256_permutevar8x32_epi32((__m256i)load(numbers + 2 * i), _mm256_setr_epi32(0, 2, 4, 6, 1, 3, 5, 7));
            const auto unit = [](__m128i numbers) {
                return (Vec<double>)_mm256_cvtepi32_pd(numbers) * 4.656612873077e-10;
            };
            const auto a = unit(_mm256_castsi256_si128(both)), b = unit(_mm256_extracti128_si256(both, 1)),
                       square = fma(b, b, a * a);
            const u32 accepted = u32(_mm256_movemask_pd((__m256d)((square < 1) & (square != 0))));
            const auto order = (__m256i)load(compactions[accepted].order);
            const auto keep = [&](double *to, Vec<double> v) {
                store(to + n, (Vec<double>)_mm256_permutevar8x32_epi32((__m256i)v, order));
            };
            keep(x, a), keep(y, b), keep(squares, square);
            put((u32 *)(trial + n), compactions[accepted].trials + i * 0x01010101);
            n += std::popcount(accepted);
        }
        if (pairsNeeded > 0 && n > 0) seed = lags[2 * trial[std::min<s64>(pairsNeeded, n) - 1] + 1];
        pairsNeeded -= n;

        store(x + n, all(0.)), store(y + n, all(0.)), store(squares + n, all(0.5)); // for the last vector
        // The next numbers are drawn meanwhile: each of them waits for the one before.
        RandomNumbers source = random;
        int drawn = pairsNeeded > 0 ? 0 : 2 * trials;
        const auto draw = [&] { source.draw(numbers + drawn, 16, lags + drawn), drawn += 16; };
        for (ptrdiff_t i = 0; i < n; i += 4) {
            if (drawn < 2 * trials) draw();
            const Vec<double> square = load(squares + i), factor = sqrt(-2 * logarithm(square) / square),
                              a = fma(factor, load(x + i) * deviation, mean),
                              b = fma(factor, load(y + i) * deviation, mean);
            const auto low = _mm256_unpacklo_pd((__m256d)a, (__m256d)b),
                       high = _mm256_unpackhi_pd((__m256d)a, (__m256d)b);
            store(ready + 2 * i, (Vec<double>)_mm256_permute2f128_pd(low, high, 0x20));
            store(ready + 2 * i + 4, (Vec<double>)_mm256_permute2f128_pd(low, high, 0x31));
        }
        while (drawn < 2 * trials) draw();
        random = source;
        next = 0, end = 2 * n;
    }

    /// Moves those of four doubles together whose bits are set, as pairs of 32 bits, and tells which they were.
    struct Compaction {
        u32 order[8], trials;
    };
    static constexpr auto compactions = [] {
        std::array<Compaction, 16> all{};
        for (u32 mask = 0; mask < 16; ++mask)
            for (u32 i = 0, n = 0; i < 4; ++i)
                if (mask >> i & 1) {
                    all[mask].order[2 * n] = 2 * i, all[mask].order[2 * n + 1] = 2 * i + 1;
                    all[mask].trials |= i << 8 * n++;
                }
        return all;
    }();

    RandomNumbers random;
    s32 numbers[2 * trials + 8];
    u32 lags[2 * trials];
    Vec<double> mean, deviation;
    s64 pairsNeeded;
    u32 seed = 0;
    ptrdiff_t next = 0, end = 0;
    double ready[2 * trials + 8];
};

template <Layout L, class T>
Status addNormal(T *image, s32 step, ImageSize size, T mean, T deviation, u32 *seed)
{
    if (Status bad = checkNoise<L>(image, step, size, seed)) return bad;
    Normal<NoiseOf<T>> source(*seed, double(mean), double(deviation), s64{size.width} * size.height * L.used);
    addNoise<L>(Rows{image, step}, size, source);
    *seed = source.last();
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiAddRandGauss_16s_AC4IR, addNormal<AC4>)
AXOI_EXPORT(axoiAddRandGauss_16s_C1IR, addNormal<C1>)
AXOI_EXPORT(axoiAddRandGauss_16s_C3IR, addNormal<C3>)
AXOI_EXPORT(axoiAddRandGauss_16s_C4IR, addNormal<C4>)
AXOI_EXPORT(axoiAddRandGauss_16u_AC4IR, addNormal<AC4>)
AXOI_EXPORT(axoiAddRandGauss_16u_C1IR, addNormal<C1>)
AXOI_EXPORT(axoiAddRandGauss_16u_C3IR, addNormal<C3>)
AXOI_EXPORT(axoiAddRandGauss_16u_C4IR, addNormal<C4>)
AXOI_EXPORT(axoiAddRandGauss_32f_AC4IR, addNormal<AC4>)
AXOI_EXPORT(axoiAddRandGauss_32f_C1IR, addNormal<C1>)
AXOI_EXPORT(axoiAddRandGauss_32f_C3IR, addNormal<C3>)
AXOI_EXPORT(axoiAddRandGauss_32f_C4IR, addNormal<C4>)
AXOI_EXPORT(axoiAddRandGauss_8u_AC4IR, addNormal<AC4>)
AXOI_EXPORT(axoiAddRandGauss_8u_C1IR, addNormal<C1>)
AXOI_EXPORT(axoiAddRandGauss_8u_C3IR, addNormal<C3>)
AXOI_EXPORT(axoiAddRandGauss_8u_C4IR, addNormal<C4>)
