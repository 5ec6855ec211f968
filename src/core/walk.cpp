#include "core/walk.h"

#include <algorithm>
#include <cstdlib>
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
            readRow(copies[i], at[i], rest, srcSize[i]);
            fillTile(copies[i], rest, srcSize[i]);
            at[i] = copies[i];
        }
        if (spare) readRow(out, to + last * dstSize, rest, dstSize); // alpha, to be written back
        row(kernel, tile, out, at);                                  // before the others, which may change its sources
        if (whole) row(kernel, whole, to, from);
        writeRow(to + last * dstSize, out, rest);
    }

    /// Rows shorter than a tile, as many at a time as a buffer holds.
    void runShort(Operand dst, const Operand *src) const
    {
        const int n = int(course.width), tile = course.tile;
        const int size = std::max(dstSize, *std::max_element(srcSize, srcSize + mostSources));
        const int most = (2 * mostTileBytes / size - tile) / n;
        alignas(64) char copies[mostSources][2 * mostTileBytes], out[2 * mostTileBytes];
        char *from[mostSources];
        for (ptrdiff_t y = 0; y < course.height; y += most) {
            const int rows = int(std::min<ptrdiff_t>(most, course.height - y));
            const auto eachRow = [&](Operand image, char *copy, auto f) {
                for (int i = 0; i < rows; ++i)
                    f(copy + i * n * image.size, image.first + (y + i) * image.step, n, image.size);
            };
            const auto read = [&](auto... a) { readRow(a...); };
            for (int i = 0; i < sources; ++i) {
                eachRow(src[i], from[i] = copies[i], read);
                fillTile(copies[i], rows * n, srcSize[i]);
            }
            if (course.spare) eachRow(dst, out, read);
            row(kernel, (rows * n + tile - 1) / tile * tile, out, from);
            eachRow(dst, out, [&](char *copy, char *to, int, int) { writeRow(to, copy, n); });
        }
    }

private:
    /// The last alpha, which may lie beyond the memory, is replaced by a colour.
    void readRow(char *to, const char *from, int n, int size) const
    {
        const int spare = course.spare;
        copyShort(to, from, (n - spare) * size);
        if (spare) copyShort(to + (n - spare) * size, from, spare * size);
    }
    void writeRow(char *to, const char *from, int n) const
    {
        for (int i = 0; i < n; i += course.group)
            copyShort(to + i * dstSize, from + i * dstSize, (std::min(course.group, n - i) - course.spare) * dstSize);
    }
    /// Goes on with the row's own elements until it is a whole number of tiles.
    void fillTile(char *row, int n, int size) const
    {
        for (int whole = (n + course.tile - 1) / course.tile * course.tile; n < whole; n *= 2)
            copyShort(row + n * size, row, std::min(n, whole - n) * size);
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
        bytes += elements * src[i].size;
    }
    if (gapless) n = ptrdiff_t(elements), height = 1; // one long row
    for (int i = 0; i < sources; ++i)                 // also a little behind a source, where conversions may write
        walk.inPlace |= std::abs(src[i].first - dst.first) < n * std::max(src[i].size, dst.size);

    // Where rows overlap, the results of one are values of the next in place, and else its alphas.
    const bool inTurn = (walk.inPlace || course.spare) && std::abs(dst.step) < n * dst.size;
    if (height > 1 && n - course.spare < course.tile && !inTurn) return walk.runShort(dst, src);

    // Short rows would go past the caches in too many parts of lines.
    const bool stream = !walk.inPlace && !course.spare && n * dst.size >= 2048 && streams(bytes);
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
