#include "core/control.h"
#include "core/export.h"
#include "geometry/WarpBilinear.h"
#include "volume/Sample.h"

using namespace own;

namespace {

using Affine = std::array<std::array<double, 4>, 3>;

/// The way back, or false where there is none.
bool invert(const Affine &c, Affine &result)
{
    bool finite = true;
    for (const auto &row : c)
        for (const double v : row) finite &= std::abs(v) <= std::numeric_limits<double>::max();
    const auto minor = [&](int i, int j) { // without row i and column j, with its sign
        const auto &a = c[std::size_t((i + 1) % 3)], &b = c[std::size_t((i + 2) % 3)];
        const auto p = std::size_t((j + 1) % 3), q = std::size_t((j + 2) % 3);
        return std::fma(a[p], b[q], -(a[q] * b[p]));
    };
    const double m1 = std::fma(c[1][0], c[2][2], -(c[1][2] * c[2][0])),
                 determinant = std::fma(c[0][2], minor(0, 2), std::fma(c[0][0], minor(0, 0), -(c[0][1] * m1)));
    if (!finite || !(std::abs(determinant) >= 1e-10)) return false;
    for (int i = 0; i < 3; ++i) {
        auto &row = result[std::size_t(i)];
        for (int j = 0; j < 3; ++j) row[std::size_t(j)] = 1 / determinant * minor(j, i);
        row[3] = -std::fma(row[0], c[0][3], std::fma(row[1], c[1][3], row[2] * c[2][3]));
    }
    return true;
}

/// What a transform does in the first plane, as bilinear coefficients.
struct Flat {
    explicit Flat(const Affine &c) : coeffs{{0, c[0][0], c[0][1], c[0][3]}, {0, c[1][0], c[1][1], c[1][3]}} {}
    double coeffs[2][4];
};

/// Where the voxels of a row lie in the source: on a line. Lanes are axes; the last one has none.
struct Line {
    void place(ptrdiff_t x, Positions<double> &p) const
    {
        for (int a = 0; a < 3; ++a)
            for (int i = 0; i < mostVoxels; i += 4)
                store(p.axis[a] + i,
                      fma(Vec<double>{0, 1, 2, 3} + (first + double(x + i)), all(slope[a]), all(start[a])));
    }
    bool isFinite() const { return !_mm256_movemask_pd((__m256d)((start - start) + (slope - slope) != 0.0)); }

    struct Run {
        ptrdiff_t begin, end;
    };
    /// The columns, of n, whose voxels lie in a cuboid.
    Run within(Vec<double> low, Vec<double> last, s32 n) const
    {
        constexpr double spare = 1e-6; // for what rounding does to positions
        const auto p = (low - spare - start) / slope - first, q = (last + spare - start) / slope - first,
                   from = min(p, q), to = max(p, q);
        const double latest = std::max({from[0], from[1], from[2]}), earliest = std::min({to[0], to[1], to[2]});
        double begin = latest > 0 ? std::floor(std::min<double>(latest, n)) : 0,
               end = earliest < n ? std::ceil(std::max(earliest + 1, 0.)) : n;
        constexpr double near = 1e-11; // a right angle's cosine isn't quite 0, which moves faces out of the cuboid
        const auto isInside = [=, this](double x) {
            const auto at = fma(all(first + x), slope, start);
            return !_mm256_movemask_pd((__m256d)((at < low - near) | (at > last + near)));
        };
        while (begin < end && !isInside(begin)) ++begin;
        while (begin < end && !isInside(end - 1)) --end;
        return {ptrdiff_t(begin), ptrdiff_t(end)};
    }

    Vec<double> slope, start;
    double first; // column
};

template <class T>
Status warp(Volume<const T> src, VolumeSize size, const VolumeCuboid &from, Volume<T> dst, const VolumeCuboid &to,
            const double (*coeffs)[4], SampleInterpolation kind, u8 *buffer)
{
    if (Status bad = firstOf(failIf(src.isNull() || dst.isNull() || !coeffs, StatusNullPointer), notEmpty(size),
                             notEmpty(from), notEmpty(to)))
        return bad;
    const FloatControl control = quietControl();
    const Affine forwards = get((const Affine *)coeffs);
    Affine back;
    if (Status bad = firstOf(failIf(!invert(forwards, back), StatusDegenerateTransform), knownSampling(kind)))
        return bad;
    if (size.depth == 1)
        return warpBilinear(src(0).first, {size.width, size.height}, s32(src.step),
                            {from.x, from.y, from.width, from.height}, dst(0).first, s32(dst.step),
                            {to.x, to.y, to.width, to.height}, Flat(forwards).coeffs, kind, buffer);
    if (Status bad = beginsInside(size, from)) return bad;
    src.step = wholeStep<T>(src.step);
    const VoxelSampler<T> sample(src, size, from, kind);
    const auto column = [&](std::size_t i) { return Vec<double>{back[0][i], back[1][i], back[2][i], 0}; };
    for (s64 z = to.z; z < s64{to.z} + to.depth; ++z)
        for (s64 y = to.y; y < s64{to.y} + to.height; ++y) {
            const Line line{column(0), fma(all(double(y)), column(1), fma(all(double(z)), column(2), column(3))),
                            double(to.x)};
            T *const row = dst(z)(y) + to.x;
            // Numbers at the limits of arithmetic lead anywhere.
            const auto run = line.isFinite() ? line.within(sample.low, sample.last, to.width) : Line::Run{0, to.width};
            for (ptrdiff_t x = run.begin; x < run.end; x += mostVoxels) {
                const int n = int(std::min<ptrdiff_t>(mostVoxels, run.end - x));
                Positions<double> positions;
                line.place(x, positions);
                if (line.isFinite()) sample(positions, n, row + x);
                else sample.fromAnywhere(positions, n, row + x);
            }
        }
    return StatusOk;
}

Status getBufferSize(VolumeSize size, VolumeCuboid from, VolumeCuboid to, const double (*coeffs)[4], s32 channels,
                     SampleInterpolation kind, s32 *bytes)
{
    if (Status bad = firstOf(notNull(bytes, coeffs), notEmpty(size), notEmpty(from), notEmpty(to),
                             failIf(channels != 1, StatusBadChannelCount), knownSampling(kind)))
        return bad;
    if (size.depth == 1)
        return warpBilinearBufferSize({size.width, size.height}, {from.x, from.y, from.width, from.height},
                                      {to.x, to.y, to.width, to.height}, WarpForward,
                                      Flat(get((const Affine *)coeffs)).coeffs, kind, bytes);
    *bytes = 0;
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axorWarpAffineGetBufSize, getBufferSize)
AXOI_EXPORT(axorWarpAffine_16u_C1PV, betweenPlanes<warp<u16>>)
AXOI_EXPORT(axorWarpAffine_16u_C1V, betweenBlocks<warp<u16>>)
AXOI_EXPORT(axorWarpAffine_32f_C1PV, betweenPlanes<warp<float>>)
AXOI_EXPORT(axorWarpAffine_32f_C1V, betweenBlocks<warp<float>>)
AXOI_EXPORT(axorWarpAffine_8u_C1PV, betweenPlanes<warp<u8>>)
AXOI_EXPORT(axorWarpAffine_8u_C1V, betweenBlocks<warp<u8>>)
