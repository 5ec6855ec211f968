/*
 * Correlates a tile in place with a kernel given as a spectrum, and sums a tile's squares in
 * double precision.
 */
#include "filter/FourierTiles.h"

#include "transform/Spectra.h"

using namespace own;

double FourierTiles::sumOfSquares(const float *tile) const
{
    const s64 n = area(); // a power of two
    double total = 0;
    if (n < 16) {
        for (s64 i = 0; i < n; ++i) total += double(tile[i]) * tile[i];
        return total;
    }
    // A power of two from 16 on is a multiple of 16, so the blocks leave no rest.
    Vec<double> sums[4]{};
    for (const float *p = tile; p < tile + n; p += 16)
        for (int i = 0; i < 4; ++i) {
            const Vec<double> x = loadAs<double>(p + 4 * i);
            sums[i] = fma(x, x, sums[i]);
        }
    const Vec<double> sum = sums[0] + sums[1] + sums[2] + sums[3];
    return sum[0] + sum[1] + sum[2] + sum[3];
}

Status FourierTiles::correlate(const float *kernel, float *tile, s64 rows) const
{
    // The kernel must have been through toSpectrum already; only the tile is transformed here.
    if (Status bad = toSpectrum(tile, rows)) return bad;
    if (Status bad = multiplyPacked<C1, true>(tile, step(), kernel, step(), tile, step(), size)) return bad;
    return transformImage({SpecKind::FftReal, Direction::Inverse}, tile, step(), tile, step(), spec, work);
}
