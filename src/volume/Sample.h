#pragma once

#include "core/scratch.h"
#include "geometry/RemapKinds.h"
#include "volume/Volume.h"

/// Voxels from positions anywhere in a volume, up to 64 at a time. Positions outside a cuboid, whose faces belong to
/// it, leave the destination as it is, and a position that is no number gives 0.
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
    __m128 operator()(float fraction) const
    {
        const int i = int(100 * fraction);
        return _mm_fmadd_ps(_mm_load_ps(lines[i] + 4), _mm_set1_ps(std::fma(100.f, fraction, -float(i))),
                            _mm_load_ps(lines[i]));
    }

private:
    alignas(32) float lines[101][8];
};

template <class T>
class VoxelSampler {
public:
    /// The volume's size lowers the interpolation.
    VoxelSampler(Volume<const T> volume, VolumeSize size, const VolumeCuboid &c, SampleInterpolation wanted) :
        volume(volume), low{c.x, c.y, c.z}, last{c.x + std::min(c.width, size.width - c.x) - 1,
                                                 c.y + std::min(c.height, size.height - c.y) - 1,
                                                 c.z + std::min(c.depth, size.depth - c.z) - 1},
        kind(lowered(wanted, std::min({size.width, size.height, size.depth}))),
        cubic(kind > SampleLinear ? kind : SampleCubic)
    {
    }

    template <class P>
    void operator()(const Positions<P> &p, int n, T *dst) const
    {
        Places places;
        const auto [inside, unordered] = kind == SampleNearest  ? locate<SampleNearest>(p, n, places)
                                         : kind == SampleLinear ? locate<SampleLinear>(p, n, places)
                                                                : locate<SampleCubic>(p, n, places);
        if (!inside) return;
        alignas(32) T voxels[mostVoxels];
        if (kind == SampleNearest) {
            alignas(32) s64 at[mostVoxels];
            for (int i = 0; i < n; i += 8) distances(places, i, 0, at + i);
            const auto first = (const char *)volume(0).first;
            for (int i = 0; i < n; ++i) voxels[i] = get((const T *)(first + ptrdiff_t(at[i])));
        } else if (kind == SampleLinear) {
            sampleLines(places, n, voxels);
        } else {
            for (int i = 0; i < n; ++i)
                if (inside >> i & 1) voxels[i] = sampleCubic(places, i);
        }
        for (u64 rest = unordered; rest; rest &= rest - 1) voxels[__builtin_ctzll(rest)] = 0;
        const int begin = __builtin_ctzll(inside), length = __builtin_popcountll(inside);
        if (inside >> begin == ~u64{} >> (mostVoxels - length)) // as a straight row always lies in the cuboid
            return (void)std::memcpy(dst + begin, voxels + begin, std::size_t(length) * sizeof(T));
        for (u64 rest = inside; rest; rest &= rest - 1) {
            const int i = __builtin_ctzll(rest);
            put(dst + i, voxels[i]);
        }
    }

private:
    struct Places {
        alignas(32) s32 first[3][mostVoxels];
        alignas(32) float fraction[3][mostVoxels];
    };
    struct Found {
        u64 inside, unordered; // a bit for each position
    };

    static SampleInterpolation lowered(SampleInterpolation kind, s32 least)
    {
        return least < 2 ? SampleNearest : least < 4 && kind > SampleLinear ? SampleLinear : kind;
    }

    /// Positions outside are brought into the cuboid, so that all can be read.
    template <SampleInterpolation Kind, class P>
    Found locate(const Positions<P> &p, int n, Places &places) const
    {
        Found found{};
        for (int i = 0; i < roundedUp(n, lanes<T>); i += 8) { // as sums are made of whole vectors
            constexpr int parts = 8 / lanes<P>;
            using Mask = decltype(Vec<P>{} < Vec<P>{});
            Mask outside[parts]{}, unordered[parts]{};
            for (int a = 0; a < 3; ++a) {
                const auto least = all(P(low[a])), most = all(P(last[a]));
                Vec<P> held[parts];
                for (int k = 0; k < parts; ++k) {
                    const Vec<P> v = load(p.axis[a] + i + k * lanes<P>);
                    outside[k] |= (v < least) | (v > most), unordered[k] |= ((v < 0) | (v >= 0)) == 0;
                    held[k] = min(max(v, least), most);
                }
                Vec<s32> whole;
                Vec<float> single;
                if constexpr (parts == 1) {
                    whole = Kind == SampleNearest ? rounded(held[0]) : truncated(held[0]), single = held[0];
                } else {
                    whole = Kind == SampleNearest ? rounded(held[0], held[1]) : truncated(held[0], held[1]);
                    single = toFloat(held[0], held[1]);
                }
                whole = min(whole, all(last[a])); // which may not be a single
                if (Kind == SampleLinear) {
                    whole = max(min(whole, all(last[a] - 1)), all(0));
                    // Between voxel 0 and itself: infinite ones, times 0, would be lost.
                    if (last[a] == 0) single = all(0.5f);
                }
                store(places.first[a] + i, whole);
                if (Kind != SampleNearest) store(places.fraction[a] + i, single - toFloat(whole));
            }
            for (int k = 0; k < parts; ++k) {
                const auto bits = [=](Mask mask) {
                    const int m = parts == 1 ? _mm256_movemask_ps((__m256)mask) : _mm256_movemask_pd((__m256d)mask);
                    return u64(u32(m)) << (i + k * lanes<P>);
                };
                found.inside |= bits(~outside[k]), found.unordered |= bits(unordered[k]);
            }
        }
        const u64 real = ~u64{} >> (mostVoxels - n);
        return {found.inside & real, found.unordered & real};
    }

    /// From the first voxel of the first plane, in bytes, for eight positions, so many planes further.
    void distances(const Places &places, int i, int plane, s64 *at) const
    {
        storeDistances(at, load(places.first[0] + i), load(places.first[1] + i), sizeof(T), volume.step);
        if (volume.planes) {
            for (int k = 0; k < 8; ++k)
                at[k] += (const char *)volume(places.first[2][i + k] + plane).first - (const char *)volume(0).first;
        } else {
            alignas(32) s64 planes[8];
            storeDistances(planes, load(places.first[2] + i) + plane, Vec<s32>{}, volume.planeStep, 0);
            for (int k = 0; k < 8; k += 4) store(at + k, load(at + k) + load(planes + k));
        }
    }

    /// Along x, y and z in turn.
    void sampleLines(const Places &places, int n, T *voxels) const
    {
        // Of an axis on which the cuboid begins and ends with voxel 0, that one alone counts.
        const bool thin = last[0] == 0;
        const ptrdiff_t down = last[1] > 0 ? volume.step : 0;
        const int further = last[2] > 0;
        const auto first = (const char *)volume(0).first;
        const auto part = [&](ptrdiff_t i) {
            const auto fx = load(places.fraction[0] + i), fy = load(places.fraction[1] + i),
                       fz = load(places.fraction[2] + i);
            const auto plane = [&](int z) {
                alignas(32) s64 at[8];
                distances(places, int(i), z, at);
                const auto line = [&](ptrdiff_t y) {
                    Vec<float> taps[2];
                    Eight<T, 1>::template taps<2>(first + y, at, 0, taps);
                    return fma(fx, thin ? taps[0] : taps[1], (1 - fx) * taps[0]);
                };
                return fma(line(0), 1 - fy, fy * line(down));
            };
            const Vec<float> v = (1 - fz) * plane(0) + fz * plane(further);
            if constexpr (std::is_same_v<T, float>) return v;
            else return rounded(capped<T>(v));
        };
        for (int i = 0; i < n; i += lanes<T>) store(voxels + i, joined<T>(part, i));
    }

    /// Four neighbours in each of two rows.
    static Vec<float> fourAndFour(const T *p, const T *q)
    {
        if constexpr (sizeof(T) == 4) {
            return halves(p, q);
        } else if constexpr (sizeof(T) == 2) {
            const auto words =
                _mm_unpacklo_epi64(_mm_loadl_epi64((const __m128i *)p), _mm_loadl_epi64((const __m128i *)q));
            return toFloat((Vec<s32>)_mm256_cvtepu16_epi32(words));
        } else {
            const auto bytes = _mm_insert_epi32(_mm_cvtsi32_si128(get((const int *)p)), get((const int *)q), 1);
            return toFloat((Vec<s32>)_mm256_cvtepu8_epi32(bytes));
        }
    }

    /// Taps beyond the cuboid's upper faces, or the volume's lower ones, are the last ones before. Such voxels round
    /// halves up, others as the caller says.
    T sampleCubic(const Places &places, int i) const
    {
        const s32 at[3] = {places.first[0][i], places.first[1][i], places.first[2][i]};
        bool inner = true;
        for (int a = 0; a < 3; ++a) inner &= at[a] >= 1 && at[a] <= last[a] - 2;
        s32 taps[3][4];
        T copies[16][4];
        if (!inner) {
            for (int a = 0; a < 3; ++a)
                for (int k = 0; k < 4; ++k)
                    taps[a][k] = at[a] <= 0 ? std::max(k - 1, 0)
                                            : std::min(at[a] - 1 + k, std::max(at[a], std::min(last[a], at[a] + 2)));
            for (int k = 0; k < 16; ++k)
                for (int x = 0; x < 4; ++x) copies[k][x] = get(volume(taps[2][k / 4])(taps[1][k % 4]) + taps[0][x]);
        }
        const __m128 x = cubic(places.fraction[0][i]), y = cubic(places.fraction[1][i]);
        alignas(16) float z[4];
        _mm_store_ps(z, cubic(places.fraction[2][i]));
        const auto upper = (Vec<float>)_mm256_set_m128(_mm_permute_ps(y, 0x55), _mm_permute_ps(y, 0)),
                   lower = (Vec<float>)_mm256_set_m128(_mm_permute_ps(y, 0xFF), _mm_permute_ps(y, 0xAA));
        Vec<float> sum{};
        for (int k = 0; k < 4; ++k) {
            const Rows<const T> rows = inner ? Rows{volume(at[2] - 1 + k)(at[1] - 1) + at[0] - 1, volume.step}
                                             : Rows{(const T *)copies[4 * k], ptrdiff_t{sizeof copies[0]}};
            const auto plane = fma(fourAndFour(rows(2), rows(3)), lower, fourAndFour(rows(0), rows(1)) * upper);
            sum = fma(plane, all(z[k]), sum);
        }
        const auto both = (__m256)sum;
        __m128 four = _mm_mul_ps(_mm_add_ps(_mm256_castps256_ps128(both), _mm256_extractf128_ps(both, 1)), x);
        four = _mm_add_ps(four, _mm_movehl_ps(four, four));
        const __m128 one = _mm_add_ss(four, _mm_shuffle_ps(four, four, 1));
        const float v = _mm_cvtss_f32(one);
        if constexpr (std::is_same_v<T, float>) {
            return v;
        } else {
            constexpr float most = std::numeric_limits<T>::max();
            const float held = std::min(std::max(v, 0.f), most);
            return T(inner ? _mm_cvtss_si32(_mm_set_ss(held)) : int(std::min(double(held) + 0.5000001, double(most))));
        }
    }

    Volume<const T> volume;
    s32 low[3], last[3];
    SampleInterpolation kind;
    CubicTable cubic;
};

} // namespace own
