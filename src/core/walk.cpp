#include "core/walk.h"

#include <algorithm>
#include <limits>

#include "core/memory.h"

namespace own {

namespace {

/// Copies up to a few hundred bytes, faster than a call to memcpy. The last piece overlaps the one before it.
void copyShort(char *to, const char *from, int bytes)
{
    const auto pieces = [&]<class Piece>(Piece) {
        constexpr int size = sizeof(Piece);
        if (bytes < size) return false;
        for (int i = 0; i < bytes - size; i += size) put((Piece *)(to + i), get((const Piece *)(from + i)));
        put((Piece *)(to + bytes - size), get((const Piece *)(from + bytes - size)));
        return true;
    };
    pieces(Vec<u8>{}) || pieces(__m128i{}) || pieces(u64{}) || pieces(u32{}) || pieces(u16{}) || pieces(u8{});
}

struct Walk {
    Course course;
    RowKernel row;
    const void *kernel;
    int dstSize, sources, srcSize[mostSources];
    bool inPlace;

    /// One row, or a part of one that begins with a tile.
    void run(ptrdiff_t n, char *to, char *const *from) const
    {
        const int tile = course.tile, spare = course.spare;
        const ptrdiff_t whole = (n - spare) / tile * tile;
        if (whole == n) return row(kernel, n, to, from);

        const ptrdiff_t last = std::max<ptrdiff_t>(n - tile, 0);
        const int rest = int(n - last);
        char *at[mostSources];
        alignas(64) char copies[mostSources][mostTileBytes], out[mostTileBytes];
        for (int i = 0; i < sources; ++i) at[i] = from[i] + last * srcSize[i];
        if (rest == tile && !spare && !inPlace) {
            row(kernel, whole, to, from);
            return row(kernel, tile, to + last * dstSize, at);
        }
        for (int i = 0; i < sources && (rest < tile || spare); ++i) {
            const int size = srcSize[i];
            copyShort(copies[i], at[i], (rest - spare) * size);
            for (int have = rest - spare; have < tile;) {
                const int more = std::min(have == rest - spare && spare ? spare : have, tile - have);
                copyShort(copies[i] + have * size, copies[i], more * size);
                have += more;
            }
            at[i] = copies[i];
        }
        if (spare) copyShort(out, to + last * dstSize, (rest - spare) * dstSize); // alpha, to be written back
        row(kernel, tile, out, at); // before the others, which may change its sources
        if (whole) row(kernel, whole, to, from);
        for (int i = 0; i < rest; i += course.group)
            copyShort(to + (last + i) * dstSize, out + i * dstSize,
                      (std::min(course.group, rest - i) - spare) * dstSize);
    }
};

} // namespace

void walkRows(Course course, RowKernel row, const void *kernel, Operand dst, int sources, const Operand *src)
{
    Walk walk{course, row, kernel, dst.size, sources, {}, false};
    ptrdiff_t n = course.width, height = course.height;
    const s64 elements = s64{n} * height;
    bool gapless = elements <= std::numeric_limits<ptrdiff_t>::max() && dst.step == n * dst.size;
    s64 bytes = elements * dst.size;
    for (int i = 0; i < sources; ++i) {
        walk.srcSize[i] = src[i].size;
        gapless &= src[i].step == n * src[i].size;
        walk.inPlace |= src[i].first == dst.first;
        bytes += elements * src[i].size;
    }
    if (gapless) n = ptrdiff_t(elements), height = 1; // one long row

    const bool stream = !walk.inPlace && !course.spare && streams(bytes);
    for (ptrdiff_t y = 0; y < height; ++y) {
        char *to = dst.first + y * dst.step, *from[mostSources];
        for (int i = 0; i < sources; ++i) from[i] = src[i].first + y * src[i].step;
        if (!stream) {
            walk.run(n, to, from);
            continue;
        }
        alignas(64) char part[4096];
        const ptrdiff_t most = ptrdiff_t{sizeof part} / (dst.size * course.tile) * course.tile;
        for (ptrdiff_t x = 0, m; x < n; x += m) {
            m = std::min(most, n - x);
            walk.run(m, part, from);
            streamCopy(part, to + x * dst.size, m * dst.size);
            for (int i = 0; i < sources; ++i) from[i] += m * src[i].size;
        }
    }
    if (stream) ownStoreFence();
}

} // namespace own
