#pragma once

#include "core/scratch.h"
#include "geometry/RemapKinds.h"
#include "volume/Volume.h"

/// Voxels from positions anywhere in a volume, up to 64 at a time. Those outside a cuboid, whose faces belong to it,
/// are nobody's.
namespace own {

constexpr int mostVoxels = 64;
template <class P>
struct Positions {
    alignas(32) P axis[3][mostVoxels];
};

/// Cubic weights at steps of a hundredth, with lines between them.
class CubicTable {
public:
    explicit CubicTable(SampleInterpolation kind)
    {
        withCubic(kind, [&](const auto &kernel) {
            for (int i = 0; i <= 100; ++i) {
                const auto w = kernel.weights(float(i) / 100);
                std::copy_n(w.begin(), 4, lines[i]);
            }
        });
        for (int i = 0; i < 100; ++i)
            for (int k = 0; k < 4; ++k) lines[i][4 + k] = lines[i + 1][k] - lines[i][k];
        std::fill_n(lines[100] + 4, 4, 0.f);
    }

    /// Where fractions lie in the table: the line, and how far behind it. Any others lie somewhere.
    struct Place {
        Vec<s32> line;
        Vec<float> rest;
    };
    static Place placeOf(Vec<float> fraction)
    {
        const Vec<s32> line = max(min(truncated(100 * fraction), all(100)), all(0));
        return {line, fma(all(100.f), fraction, -toFloat(line))};
    }
    __m128 operator()(s32 line, float rest) const
    {
        return _mm_fmadd_ps(_mm_load_ps(lines[line] + 4), _mm_set1_ps(rest), _mm_load_ps(lines[line]));
    }

private:
    alignas(32) float lines[101][8];
};

template <class T>
class VoxelSampler {
public:
    /// The volume's size lowers the interpolation.
    VoxelSampler(Volume<const T> volume, VolumeSize size, const VolumeCuboid &c, SampleInterpolation wanted) :
        low{double(c.x), double(c.y), double(c.z)}, last{double(c.x) + std::min(c.width, size.width - c.x) - 1,
                                                         double(c.y) + std::min(c.height, size.height - c.y) - 1,
                                                         double(c.z) + std::min(c.depth, size.depth - c.z) - 1},
        volume(volume), step(double(volume.step)), planeStep(double(volume.planeStep)),
        first((const char *)volume(0).first), kind(lowered(wanted, std::min({size.width, size.height, size.depth}))),
        cubic(kind > SampleLinear ? kind : SampleCubic)
    {
    }

    const Vec<double> low, last; // the cuboid's faces, and 0

    /// From n positions in the cuboid. Any numbers may follow them.
    template <class P>
    void operator()(const Positions<P> &p, int n, T *dst) const
    {
        T voxels[mostVoxels];
        if (n == mostVoxels || kind == SampleNearest) return sample(p, 0, n, dst);
        sample(p, 0, n, voxels);
        std::memcpy(dst, voxels, std::size_t(n) * sizeof(T));
    }

    /// From n positions anywhere. Those outside leave the destination as it is; one that is no number gives 0.
    template <class P>
    void fromAnywhere(const Positions<P> &p, int n, T *dst) const
    {
        u64 inside = 0, unordered = 0; // a bit for each position
        for (int i = 0; i < n; i += lanes<P>) {
            const Vec<P> x = load(p.axis[0] + i), y = load(p.axis[1] + i), z = load(p.axis[2] + i);
            const auto isOutside = [this](Vec<P> v, int a) { return (v < all(P(low[a]))) | (v > all(P(last[a]))); };
            using Mask = decltype(isOutside(x, 0));
            const auto bits = [=](Mask mask) {
                const int m = sizeof(P) == 4 ? _mm256_movemask_ps((__m256)mask) : _mm256_movemask_pd((__m256d)mask);
                return u64(u32(m)) << i;
            };
            inside |= bits(~(isOutside(x, 0) | isOutside(y, 1) | isOutside(z, 2)));
            unordered |= bits((Mask)areUnordered(x, y) | (Mask)areUnordered(z, z));
        }
        inside &= ~u64{} >> (mostVoxels - n);
        if (!inside) return;
        const int begin = __builtin_ctzll(inside), end = mostVoxels - __builtin_clzll(inside);
        const bool isRun = inside >> begin == ~u64{} >> (mostVoxels - end + begin) && !(inside & unordered);
        if (isRun && kind == SampleNearest) return sample(p, begin, end, dst);
        T voxels[mostVoxels];
        sample(p, begin, end, voxels);
        if (isRun) return (void)std::memcpy(dst + begin, voxels + begin, std::size_t(end - begin) * sizeof(T));
        for (; inside; inside &= inside - 1) {
            const int i = __builtin_ctzll(inside);
            put(dst + i, unordered >> i & 1 ? T{} : voxels[i]);
        }
    }

private:
    /// Makes the voxels from `begin` to `end`. Where they are no nearest ones, it writes whole vectors.
    template <class P>
    void sample(const Positions<P> &p, int begin, int end, T *voxels) const
    {
        const int start = begin / lanes<T> * lanes<T>;
        if (kind == SampleNearest) sampleNearest(p, begin, end, voxels);
        else if (kind == SampleLinear) sampleLines(p, start, end, voxels);
        else sampleCubes(p, start, end, voxels);
    }

    static SampleInterpolation lowered(SampleInterpolation kind, s32 least)
    {
        return least < 2 ? SampleNearest : least < 4 && kind > SampleLinear ? SampleLinear : kind;
    }

    /// The distances in bytes of four voxels from the volume's first one.
    Vec<s64> distances(Vec<double> x, Vec<double> y, Vec<double> z) const
    {
        const auto shift = all(0x1.8p52); // brings an integer into the low bits
        const auto at = fma(z, all(planeStep), fma(y, all(step), fma(x, all(double(sizeof(T))), shift)));
        auto bytes = (Vec<s64>)at - (Vec<s64>)shift;
        if (volume.planes)
            for (int k = 0; k < 4; ++k) bytes[k] += (const char *)volume.planes[s32(z[k])] - first;
        return bytes;
    }

    static __m256 areUnordered(Vec<float> a, Vec<float> b) { return _mm256_cmp_ps((__m256)a, (__m256)b, _CMP_UNORD_Q); }
    static __m256d areUnordered(Vec<double> a, Vec<double> b)
    {
        return _mm256_cmp_pd((__m256d)a, (__m256d)b, _CMP_UNORD_Q);
    }

    template <class P>
    void sampleNearest(const Positions<P> &p, int begin, int end, T *voxels) const
    {
        alignas(32) s64 at[mostVoxels];
        for (int i = begin / 4 * 4; i < end; i += 4) {
            const auto nearest = [&](int a) {
                const auto v = (__m256d)loadAs<double>(p.axis[a] + i);
                return min(max((Vec<double>)_mm256_round_pd(v, _MM_FROUND_CUR_DIRECTION), all(low[a])), all(last[a]));
            };
            store(at + i, distances(nearest(0), nearest(1), nearest(2)));
        }
        for (int i = begin; i < end; ++i) voxels[i] = get((const T *)(first + ptrdiff_t(at[i])));
    }

    /// On one axis: the voxels before eight positions, and how far behind these they lie. Positions may lie
    /// a hair outside the cuboid, these voxels don't.
    struct Before {
        Vec<double> voxels[2];
        Vec<float> fractions;
    };
    template <class P>
    [[gnu::always_inline]] static Before before(const P *p, double low, double last)
    {
        const auto voxel = [=](Vec<double> v) {
            const auto whole = _mm256_round_pd((__m256d)v, _MM_FROUND_TO_ZERO | _MM_FROUND_NO_EXC);
            return max(min((Vec<double>)whole, all(last)), all(low));
        };
        const auto v = loadAs<double>(p), w = loadAs<double>(p + 4), a = voxel(v), b = voxel(w);
        return {{a, b}, toFloat(v, w) - toFloat(a, b)};
    }

    /// Two neighbours in each of two rows, for eight voxels.
    [[gnu::always_inline]] static void fourTaps(const char *upper, const char *lower, const s64 *at,
                                                Vec<float> (&taps)[4])
    {
        if constexpr (sizeof(T) == 1) {
            const auto v = (Vec<u32>)squareTaps(upper, lower, at);
            for (int k = 0; k < 4; ++k) taps[k] = toFloat((Vec<s32>)(k == 3 ? v >> 24 : v >> 8 * k & 255));
        } else {
            twoTaps<T>(upper, at, taps), twoTaps<T>(lower, at, taps + 2);
        }
    }

    /// Along x, y and z in turn.
    template <class P>
    void sampleLines(const Positions<P> &p, int begin, int end, T *voxels) const
    {
        alignas(32) float fractions[3][mostVoxels], sums[mostVoxels];
        alignas(32) s64 near[mostVoxels], far[mostVoxels]; // in a plane and in the next one
        const double further = last[2] > 0;
        const auto least = max(min(low, last - 1.0), Vec<double>{}); // a single voxel is read with the one before it
        for (int i = begin; i < end; i += 8) {
            Before on[3];
            for (int a = 0; a < 3; ++a) {
                on[a] = before(p.axis[a] + i, least[a], last[a] - 1);
                // Between voxel 0 and itself: infinite ones, times 0, would be lost.
                store(fractions[a] + i, last[a] > 0 ? on[a].fractions : all(0.5f));
            }
            for (int k = 0; k < 2; ++k) {
                const auto x = on[0].voxels[k], y = on[1].voxels[k], z = on[2].voxels[k];
                store(near + i + 4 * k, distances(x, y, z));
                if (volume.planes) store(far + i + 4 * k, distances(x, y, z + further));
            }
        }
        // Of an axis on which the cuboid begins and ends with voxel 0, that one alone counts.
        const bool thin = last[0] == 0;
        const ptrdiff_t down = last[1] > 0 ? volume.step : 0;
        const s64 *const next = volume.planes ? far : near;
        const char *const nextFirst = volume.planes || !further ? first : first + volume.planeStep;
        for (int i = begin; i < end; i += 8) {
            const auto fx = load(fractions[0] + i), fy = load(fractions[1] + i), fz = load(fractions[2] + i);
            const auto plane = [&](const char *first, const s64 *at) __attribute__((always_inline))
            {
                Vec<float> taps[4];
                fourTaps(first, first + down, at, taps);
                const auto upper = fma(fx, thin ? taps[0] : taps[1], (1 - fx) * taps[0]),
                           lower = fma(fx, thin ? taps[2] : taps[3], (1 - fx) * taps[2]);
                return fma(upper, 1 - fy, fy * lower);
            };
            store(sums + i, (1 - fz) * plane(first, near + i) + fz * plane(nextFirst, next + i));
        }
        finish(sums, begin, end, voxels);
    }

    /// Rounds as the caller says.
    static void finish(const float *sums, int begin, int end, T *voxels)
    {
        const auto part = [=](ptrdiff_t i) {
            if constexpr (std::is_same_v<T, float>) return load(sums + i);
            else return rounded(capped<T>(load(sums + i)));
        };
        for (int i = begin; i < end; i += lanes<T>) store(voxels + i, joined<T>(part, i));
    }

    /// Four neighbours in each of two rows.
    static Vec<float> fourAndFour(const char *p, const char *q)
    {
        if constexpr (sizeof(T) == 4) {
            return halves((const T *)p, (const T *)q);
        } else if constexpr (sizeof(T) == 2) {
            const auto words =
                _mm_unpacklo_epi64(_mm_loadl_epi64((const __m128i *)p), _mm_loadl_epi64((const __m128i *)q));
            return toFloat((Vec<s32>)_mm256_cvtepu16_epi32(words));
        } else {
            const auto bytes = _mm_insert_epi32(_mm_cvtsi32_si128(get((const int *)p)), get((const int *)q), 1);
            return toFloat((Vec<s32>)_mm256_cvtepu8_epi32(bytes));
        }
    }

    /// Places in the cubic's table and voxels, for each axis.
    struct Places {
        alignas(32) s32 before[3][mostVoxels], line[3][mostVoxels], isInner[mostVoxels];
        alignas(32) float rest[3][mostVoxels];
    };

    template <class P>
    void sampleCubes(const Positions<P> &p, int begin, int end, T *voxels) const
    {
        Places places;
        alignas(32) float sums[mostVoxels];
        for (int i = begin; i < end; i += 8) {
            Vec<s32> isInner = all(-1);
            for (int a = 0; a < 3; ++a) {
                const auto [voxels, fractions] = before(p.axis[a] + i, low[a], last[a]);
                const auto [line, rest] = CubicTable::placeOf(fractions);
                const auto whole = truncated(voxels[0], voxels[1]);
                store(places.before[a] + i, whole), store(places.line[a] + i, line), store(places.rest[a] + i, rest);
                isInner &= (whole >= 1) & (whole <= s32(last[a]) - 2);
            }
            store(places.isInner + i, isInner);
        }
        for (int i = begin; i < end; ++i) sums[i] = sampleCubic(places, i);
        finish(sums, begin, end, voxels);
    }

    /// Taps beyond the cuboid's upper faces, or the volume's lower ones, are the last ones before. Such voxels round
    /// halves up, others as the caller says.
    float sampleCubic(const Places &places, int i) const
    {
        const s32 at[3] = {places.before[0][i], places.before[1][i], places.before[2][i]};
        const bool inner = places.isInner[i];
        T copies[16][4];
        const char *planes[4];
        ptrdiff_t step = volume.step;
        if (inner) {
            for (int k = 0; k < 4; ++k) planes[k] = (const char *)(volume(at[2] - 1 + k)(at[1] - 1) + at[0] - 1);
        } else {
            s32 taps[3][4];
            for (int a = 0; a < 3; ++a)
                for (int k = 0; k < 4; ++k)
                    taps[a][k] = at[a] <= 0
                                     ? std::max(k - 1, 0)
                                     : std::min(at[a] - 1 + k, std::max(at[a], std::min(s32(last[a]), at[a] + 2)));
            for (int k = 0; k < 16; ++k)
                for (int x = 0; x < 4; ++x) copies[k][x] = get(volume(taps[2][k / 4])(taps[1][k % 4]) + taps[0][x]);
            for (int k = 0; k < 4; ++k) planes[k] = (const char *)copies[4 * k];
            step = sizeof copies[0];
        }
        const auto weights = [&](int a) { return cubic(places.line[a][i], places.rest[a][i]); };
        const __m128 y = weights(1);
        alignas(16) float z[4];
        _mm_store_ps(z, weights(2));
        const auto upper = (Vec<float>)_mm256_set_m128(_mm_permute_ps(y, 0x55), _mm_permute_ps(y, 0)),
                   lower = (Vec<float>)_mm256_set_m128(_mm_permute_ps(y, 0xFF), _mm_permute_ps(y, 0xAA));
        Vec<float> sum{};
        for (int k = 0; k < 4; ++k) {
            const char *const p = planes[k], *const q = p + 2 * step;
            sum = fma(fma(fourAndFour(q, q + step), lower, fourAndFour(p, p + step) * upper), all(z[k]), sum);
        }
        const auto both = (__m256)sum;
        __m128 four = _mm_mul_ps(_mm_add_ps(_mm256_castps256_ps128(both), _mm256_extractf128_ps(both, 1)), weights(0));
        four = _mm_add_ps(four, _mm_movehl_ps(four, four));
        const float v = _mm_cvtss_f32(_mm_add_ss(four, _mm_shuffle_ps(four, four, 1)));
        if (inner || std::is_same_v<T, float>) return v;
        constexpr float most = std::numeric_limits<T>::max();
        return float(int(std::min(double(std::min(std::max(v, 0.f), most)) + 0.5000001, double(most))));
    }

    const Volume<const T> volume;
    const double step, planeStep; // the latter 0 where planes lie anywhere
    const char *const first;
    const SampleInterpolation kind;
    const CubicTable cubic;
};

} // namespace own
