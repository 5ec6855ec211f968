/*
 * Provides the test volumes, stored as one tall image with the planes stacked below each other, so
 * the same voxels can be handed over as a block or as a list of planes.
 */
#pragma once

#include <axoi/volume.h>

#include <cmath>

#include "core/border.h"
#include "support/junk.h"

namespace test {

/// A volume whose last voxel ends where readable memory does, as a block and as planes.
template <class T>
class Voxels {
public:
    explicit Voxels(VolumeSize size) : size(size), rows(ImageSize{size.width, size.height * size.depth})
    {
        // These pointers lead into rows and own nothing, so they hold only as long as its memory
        // does.
        for (int z = 0; z < size.depth; ++z) planes.push_back(Rows{rows.first, rows.step}(ptrdiff_t{z} * size.height));
    }

    T operator()(int x, int y, int z) const { return rows(x, z * size.height + y); }
    /// Beyond the volume lies its edge.
    T near(int x, int y, int z) const
    {
        return (*this)(std::clamp(x, 0, size.width - 1), std::clamp(y, 0, size.height - 1),
                       std::clamp(z, 0, size.depth - 1));
    }
    template <class F>
    void fill(F f)
    {
        // Splits the row of the tall image: with height 7, row 16 is y = 2 in plane 2.
        rows.fill([&](int x, int y, int) { return f(x, y % size.height, y / size.height); });
    }

    VolumeSize size;
    Image<T> rows;
    s32 planeStep() const { return rows.step * size.height; }
    std::vector<T *> planes;
};

// An ASSERT inside f ends only that call of f, and the walk goes on.
inline void eachVoxel(VolumeSize size, const std::function<void(int, int, int)> &f)
{
    for (int z = 0; z < size.depth; ++z)
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) f(x, y, z);
}
inline VolumeCuboid allOf(VolumeSize s) { return {0, 0, 0, s.width, s.height, s.depth}; }

} // namespace test
