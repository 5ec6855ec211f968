#pragma once

#include "core/convert.h"
#include "geometry/Kernels.h"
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
        u64 inside = ~u64{} >> (mostVoxels - n), unordered = 0;
        for (int a = 0; a < 3; ++a)
            for (int i = 0; i < mostVoxels; i += 8) locate(a, p.axis[a] + i, i, places, inside, unordered);
        if (!inside) return;
        alignas(32) T voxels[mostVoxels];
        if (kind == SampleNearest) {
            for (int i = 0; i < n; ++i) voxels[i] = get(row(places, i, 0, 0) + places.first[0][i]);
        } else if (kind == SampleLinear) {
            sampleLines(places, voxels);
        } else {
            for (int i = 0; i < n; ++i)
                if (inside >> i & 1) voxels[i] = sampleCubic(places, i);
        }
        if (inside == ~u64{} && !unordered) return (void)std::memcpy(dst, voxels, sizeof voxels);
        for (int i = 0; i < n; ++i)
            if (inside >> i & 1) put(dst + i, unordered >> i & 1 ? T(0) : voxels[i]);
    }

private:
    struct Places {
        alignas(32) s32 first[3][mostVoxels];
        alignas(32) float fraction[3][mostVoxels];
    };

    static SampleInterpolation lowered(SampleInterpolation kind, s32 least)
    {
        return least < 2 ? SampleNearest : least < 4 && kind > SampleLinear ? SampleLinear : kind;
    }

    /// Eight positions along an axis. Those outside are brought into the cuboid, so that all can be read.
    template <class P>
    void locate(int a, const P *p, int i, Places &places, u64 &inside, u64 &unordered) const
    {
        const auto bits = [](auto mask) {
            if constexpr (sizeof(P) == 4) return u64(u32(_mm256_movemask_ps((__m256)mask)));
            else return u64(u32(_mm256_movemask_pd((__m256d)mask)));
        };
        const auto least = all(P(low[a])), most = all(P(last[a]));
        Vec<P> held[8 / lanes<P>];
        for (int k = 0; k < int(std::size(held)); ++k) {
            const Vec<P> v = load(p + k * lanes<P>);
            const int at = i + k * lanes<P>;
            inside &= ~(bits((v < least) | (v > most)) << at), unordered |= bits(((v < 0) | (v >= 0)) == 0) << at;
            held[k] = min(max(v, least), most);
        }
        Vec<s32> whole;
        Vec<float> single;
        if constexpr (sizeof(P) == 4) {
            whole = kind == SampleNearest ? rounded(held[0]) : truncated(held[0]), single = held[0];
        } else {
            whole = kind == SampleNearest ? rounded(held[0], held[1]) : truncated(held[0], held[1]);
            single = toFloat(held[0], held[1]);
        }
        whole = min(whole, all(last[a])); // which may not be a single
        if (kind == SampleLinear) {
            whole = max(min(whole, all(last[a] - 1)), all(0));
            if (last[a] == 0) single = all(0.5f); // between voxel 0 and itself: infinite ones, times 0, would be lost
        }
        store(places.first[a] + i, whole), store(places.fraction[a] + i, single - toFloat(whole));
    }

    const T *row(const Places &places, int i, int y, int z) const
    {
        return volume(places.first[2][i] + z)(places.first[1][i] + y);
    }

    static T wholeNumber(float v)
    {
        return T(std::clamp(v, float(std::numeric_limits<T>::min()), float(std::numeric_limits<T>::max())));
    }

    /// Along x, y and z in turn.
    void sampleLines(const Places &places, T *voxels) const
    {
        // Of an axis on which the cuboid begins and ends with voxel 0, that one alone is read.
        const int dx = last[0] > 0, dy = last[1] > 0, dz = last[2] > 0;
        alignas(32) T taps[8][mostVoxels];
        for (int i = 0; i < mostVoxels; ++i)
            for (int z = 0; z < 2; ++z) {
                const T *p = row(places, i, 0, z ? dz : 0) + places.first[0][i];
                for (int k = 4 * z; k < 4 * z + 4; k += 2, p = Rows{p, volume.step}(dy))
                    taps[k][i] = get(p), taps[k + 1][i] = get(p + dx);
            }
        const auto part = [&](ptrdiff_t i) {
            const auto fx = load(places.fraction[0] + i), fy = load(places.fraction[1] + i),
                       fz = load(places.fraction[2] + i);
            const auto line = [&](int k) {
                return fma(fx, loadAs<float>(taps[2 * k + 1] + i), (1 - fx) * loadAs<float>(taps[2 * k] + i));
            };
            const auto near = fma(line(0), 1 - fy, fy * line(1)), far = fma(line(2), 1 - fy, fy * line(3));
            const Vec<float> v = (1 - fz) * near + fz * far;
            if constexpr (std::is_same_v<T, float>) return v;
            else return rounded(capped<T>(v));
        };
        for (int i = 0; i < mostVoxels; i += lanes<T>) store(voxels + i, joined<T>(part, i));
    }

    /// Four neighbours in a row as singles.
    static __m128 four(const T *p)
    {
        if constexpr (sizeof(T) == 1) return _mm_cvtepi32_ps(_mm_cvtepu8_epi32(_mm_cvtsi32_si128(get((const int *)p))));
        else if constexpr (sizeof(T) == 2)
            return _mm_cvtepi32_ps(_mm_cvtepu16_epi32(_mm_loadl_epi64((const __m128i *)p)));
        else return _mm_loadu_ps(p);
    }

    /// Taps beyond the cuboid's upper faces, or the volume's lower ones, are the last ones before. Such voxels round
    /// halves up, others as the caller says.
    T sampleCubic(const Places &places, int i) const
    {
        __m128 weights[3];
        bool inner = true;
        s32 taps[3][4];
        for (int a = 0; a < 3; ++a) {
            const s32 at = places.first[a][i], most = last[a];
            weights[a] = cubic(places.fraction[a][i]);
            inner &= at >= 1 && at <= most - 2;
            for (int k = 0; k < 4; ++k)
                taps[a][k] = at <= 0 ? std::max(k - 1, 0) : std::min(at - 1 + k, std::max(at, std::min(most, at + 2)));
        }
        alignas(16) float y[4], z[4];
        _mm_store_ps(y, weights[1]), _mm_store_ps(z, weights[2]);
        __m128 sum = _mm_setzero_ps();
        for (int k = 0; k < 4; ++k) {
            const Rows<const T> plane = volume(taps[2][k]);
            __m128 rows = _mm_setzero_ps();
            for (int j = 0; j < 4; ++j) {
                const T *const p = plane(taps[1][j]);
                const __m128 voxels = inner ? four(p + taps[0][0])
                                            : _mm_setr_ps(float(get(p + taps[0][0])), float(get(p + taps[0][1])),
                                                          float(get(p + taps[0][2])), float(get(p + taps[0][3])));
                rows = _mm_fmadd_ps(voxels, _mm_set1_ps(y[j]), rows);
            }
            sum = _mm_fmadd_ps(rows, _mm_set1_ps(z[k]), sum);
        }
        sum = _mm_mul_ps(sum, weights[0]);
        sum = _mm_add_ps(sum, _mm_movehl_ps(sum, sum));
        const float v = _mm_cvtss_f32(_mm_add_ss(sum, _mm_shuffle_ps(sum, sum, 1)));
        if constexpr (std::is_same_v<T, float>) return v;
        else return wholeNumber(inner ? std::nearbyint(v) : float(std::floor(double(v) + 0.5000001)));
    }

    Volume<const T> volume;
    s32 low[3], last[3];
    SampleInterpolation kind;
    CubicTable cubic;
};

} // namespace own
