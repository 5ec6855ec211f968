#pragma once

#include "core/scratch.h"
#include "transform/FourierImage.h"

/// Correlation through Fourier transforms of tiles of one channel, whose sides are powers of two.
namespace own {

/// The least order of a tile that is n long.
constexpr int orderOf(s64 n)
{
    int order = 1;
    while (s64{1} << order < n) ++order;
    return order;
}

/// A tile for a kernel of this length that moves over so many results. It grows once, up to a limit, if there are more.
constexpr int tileOrder(s64 kernel, s64 results, int limit)
{
    const int order = orderOf(2 * kernel);
    return order + (order < limit && s64{1} << order < results);
}

struct FourierTiles {
    struct Bytes {
        s32 spec, init, work;
    };

    ImageSize size{};
    u8 *spec = nullptr, *work = nullptr;

    static Status getSizes(int orderX, int orderY, ImageSize &size, Bytes &bytes)
    {
        if (std::max(orderX, orderY) > 30) return StatusBadTransformOrder;
        size = {1 << orderX, 1 << orderY};
        return own::getSizes(SpecKind::FftReal, size, NormDivInverse, &bytes.spec, &bytes.init, &bytes.work);
    }
    Status prepare(void *init) const { return makeSpec(SpecKind::FftReal, size, NormDivInverse, spec, init); }

    s32 step() const { return size.width * 4; }
    s64 area() const { return s64{size.width} * size.height; }

    double sumOfSquares(const float *tile) const;

    /// Turns a tile into its spectrum: `correlate` takes one with a kernel at its top left. Its rows are zeros from
    /// `rows` on.
    Status toSpectrum(float *tile, s64 rows) const
    {
        return transformBand(SpecKind::FftReal, tile, step(), tile, step(), spec, work, 0, s32(rows));
    }
    /// Replaces a tile by the sums of the products of the kernel's taps and the pixels under them. The tile's edges
    /// meet.
    Status correlate(const float *kernel, float *tile, s64 rows) const;
};

} // namespace own
