#include "filter/FourierTiles.h"

#include "arith/Arrays.h"

namespace own {

namespace {

/// Runs f(re, im) on the pairs that stand below one another in a spectrum's first and last column.
void inEndColumns(ImageSize size, auto f)
{
    const ptrdiff_t width = size.width, height = size.height;
    for (ptrdiff_t column : {ptrdiff_t{0}, width - 1})
        for (ptrdiff_t y = 1; y + 1 < height; y += 2) f(y * width + column, (y + 1) * width + column);
}

} // namespace

double FourierTiles::sumOfSquares(const float *tile) const
{
    const s64 n = area(); // a power of two
    double total = 0;
    if (n < 16) {
        for (s64 i = 0; i < n; ++i) total += double(tile[i]) * tile[i];
        return total;
    }
    Vec<double> sums[4]{};
    for (const float *p = tile; p < tile + n; p += 16)
        for (int i = 0; i < 4; ++i) {
            const Vec<double> x = loadAs<double>(p + 4 * i);
            sums[i] = fma(x, x, sums[i]);
        }
    const Vec<double> sum = sums[0] + sums[1] + sums[2] + sums[3];
    return sum[0] + sum[1] + sum[2] + sum[3];
}

Status FourierTiles::prepareKernel(float *tile, s64 rows) const
{
    if (Status bad = toSpectrum(tile, rows)) return bad;
    const s32 pairs = size.width / 2 - 1;
    for (ptrdiff_t y = 0; y < size.height && pairs; ++y) {
        const auto row = (Complex32f *)(tile + y * size.width + 1);
        ownConj_32fc(row, row, pairs);
    }
    inEndColumns(size, [=](ptrdiff_t, ptrdiff_t im) { tile[im] = -tile[im]; });
    return StatusOk;
}

Status FourierTiles::correlate(const float *kernel, float *tile, s64 rows) const
{
    if (Status bad = toSpectrum(tile, rows)) return bad;
    const ptrdiff_t width = size.width, height = size.height;
    for (ptrdiff_t y = 0; y < height && width > 2; ++y)
        ownMulInPlace_32fc((const Complex32f *)(kernel + y * width + 1), (Complex32f *)(tile + y * width + 1),
                           s32(width / 2 - 1));
    for (ptrdiff_t i : {ptrdiff_t{0}, width - 1, (height - 1) * width, height * width - 1}) tile[i] *= kernel[i];
    inEndColumns(size, [=](ptrdiff_t re, ptrdiff_t im) {
        const float a = tile[re], b = tile[im];
        tile[re] = a * kernel[re] - b * kernel[im], tile[im] = a * kernel[im] + b * kernel[re];
    });
    return transformImage({SpecKind::FftReal, Direction::Inverse}, tile, step(), tile, step(), spec, work);
}

} // namespace own
