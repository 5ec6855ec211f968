#include "core/walk.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

#include "core/memory.h"

using namespace own;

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
    TileKernel tiles;
    const void *kernel;
    int sources;
    bool inPlace;

    /// Rows of at least a tile, `most` at a time. Where they end within a tile, the last ones overlap those before
    /// them.
    void runLong(Area size, ptrdiff_t most, const Operand &dst, const Operand *src) const
    {
        const ptrdiff_t tile = course.tile, whole = size.width / tile * tile, last = size.width - tile;
        if (whole == size.width) return tiles(kernel, size, dst, src);

        alignas(64) char copies[mostSources * mostTileBytes];
        int bytes = 0;
        for (int i = 0; i < sources; ++i) bytes += int(tile) * src[i].size;
        if (inPlace) most = std::min<ptrdiff_t>(most, sizeof copies / bytes);
        for (ptrdiff_t y = 0; y < size.height; y += most) {
            const ptrdiff_t rows = std::min(most, size.height - y);
            Operand begins[mostSources], ends[mostSources];
            char *copy = copies;
            for (int i = 0; i < sources; ++i) {
                begins[i] = src[i].from(0, y), ends[i] = src[i].from(last, y);
                if (!inPlace) continue; // else they would change before their turn
                const Operand held{copy, tile * src[i].size, src[i].size};
                for (ptrdiff_t k = 0; k < rows; ++k, copy += held.step)
                    copyShort(copy, ends[i].from(0, k).first, int(held.step));
                ends[i] = held;
            }
            tiles(kernel, {whole, rows}, dst.from(0, y), begins);
            tiles(kernel, {tile, rows}, dst.from(last, y), ends);
        }
    }

    /// Row y, whose last alpha is neither read nor written.
    void runCarefully(ptrdiff_t n, ptrdiff_t y, const Operand &dst, const Operand *src) const
    {
        const int tile = course.tile;
        const ptrdiff_t whole = (n - course.spare) / tile * tile, last = std::max<ptrdiff_t>(n - tile, 0);
        const int rest = int(n - last);
        alignas(64) char copies[mostSources][mostTileBytes], out[mostTileBytes];
        Operand begins[mostSources], ends[mostSources];
        for (int i = 0; i < sources; ++i) {
            begins[i] = src[i].from(0, y), ends[i] = {copies[i], 0, src[i].size};
            readRow(copies[i], src[i].from(last, y), rest);
            fillTile(ends[i], rest);
        }
        const Operand to = dst.from(last, y);
        if (course.spare) readRow(out, to, rest);           // alpha, to be written back
        tiles(kernel, {tile, 1}, {out, 0, dst.size}, ends); // before the others, which may change its sources
        if (whole) tiles(kernel, {whole, 1}, dst.from(0, y), begins);
        writeRow(to, out, rest);
    }

    /// Rows shorter than a tile, as many at a time as a buffer holds.
    void runShort(const Operand &dst, const Operand *src) const
    {
        const int n = int(course.width), tile = course.tile;
        int size = dst.size;
        for (int i = 0; i < sources; ++i) size = std::max(size, src[i].size);
        const int most = (2 * mostTileBytes / size - tile) / n;
        alignas(64) char copies[mostSources][2 * mostTileBytes], out[2 * mostTileBytes];
        Operand from[mostSources];
        for (ptrdiff_t y = 0; y < course.height; y += most) {
            const int rows = int(std::min<ptrdiff_t>(most, course.height - y));
            const auto readRows = [&](char *to, const Operand &image) {
                for (int i = 0; i < rows; ++i) readRow(to + i * n * image.size, image.from(0, y + i), n);
            };
            for (int i = 0; i < sources; ++i) {
                from[i] = {copies[i], 0, src[i].size};
                readRows(copies[i], src[i]);
                fillTile(from[i], rows * n);
            }
            if (course.spare) readRows(out, dst);
            tiles(kernel, {(rows * n + tile - 1) / tile * tile, 1}, {out, 0, dst.size}, from);
            for (int i = 0; i < rows; ++i) writeRow(dst.from(0, y + i), out + i * n * dst.size, n);
        }
    }

private:
    /// The last alpha, which may lie beyond the memory, is replaced by a colour.
    void readRow(char *to, const Operand &from, int n) const
    {
        const int spare = course.spare;
        copyShort(to, from.first, (n - spare) * from.size);
        if (spare) copyShort(to + (n - spare) * from.size, from.first, spare * from.size);
    }
    void writeRow(const Operand &to, const char *from, int n) const
    {
        for (int i = 0; i < n; i += course.group)
            copyShort(to.first + i * to.size, from + i * to.size,
                      (std::min(course.group, n - i) - course.spare) * to.size);
    }
    /// Goes on with the row's own elements until it is a whole number of tiles.
    void fillTile(const Operand &row, int n) const
    {
        for (int whole = (n + course.tile - 1) / course.tile * course.tile; n < whole; n *= 2)
            copyShort(row.from(n, 0).first, row.first, std::min(n, whole - n) * row.size);
    }
};

} // namespace

bool own::areApart(Area sizeA, const Operand &a, Area sizeB, const Operand &b)
{
    const auto first = [](Area size, const Operand &i) {
        return i.first + std::min<ptrdiff_t>((size.height - 1) * i.step, 0);
    };
    const auto end = [](Area size, const Operand &i) {
        return i.first + std::max<ptrdiff_t>((size.height - 1) * i.step, 0) + size.width * i.size;
    };
    if (end(sizeA, a) <= first(sizeB, b) || end(sizeB, b) <= first(sizeA, a)) return true;
    if (a.step != b.step) return false;
    const ptrdiff_t step = std::abs(a.step), right = ((b.first - a.first) % step + step) % step;
    return right >= sizeA.width * a.size && right + sizeB.width * b.size <= step;
}

void own::walkRows(Course course, TileKernel tiles, TileKernel streaming, const void *kernel, const Operand &dst,
                   int sources, const Operand *src)
{
    Walk walk{course, tiles, kernel, sources, false};
    ptrdiff_t n = course.width, height = course.height;
    const s64 elements = s64{n} * height;
    bool gapless = elements <= std::numeric_limits<ptrdiff_t>::max() && dst.step == n * dst.size;
    s64 bytes = elements * dst.size;
    for (int i = 0; i < sources; ++i) {
        gapless &= src[i].step == n * src[i].size;
        bytes += elements * src[i].size;
    }
    if (gapless) n = ptrdiff_t(elements), height = 1; // one long row
    for (int i = 0; i < sources; ++i)                 // also a little behind a source, where conversions may write
        walk.inPlace |= std::abs(src[i].first - dst.first) < n * std::max(src[i].size, dst.size);

    // Where the results of a row are values or alphas of the next ones, these have to wait.
    const bool rowsMeet = height > 1 && std::abs(dst.step) < n * dst.size;
    if (height > 1 && n < course.tile && !(rowsMeet && (walk.inPlace || course.spare))) return walk.runShort(dst, src);
    bool apart = !rowsMeet, lastIsLast = !rowsMeet && dst.step > 0;
    for (int i = 0; i < sources && height > 1; ++i) {
        const bool same = src[i].first == dst.first && src[i].step == dst.step && src[i].size == dst.size;
        apart = apart && (same || areApart({n, height}, src[i], {n, height}, dst));
        lastIsLast &= src[i].step >= n * src[i].size;
    }

    // Short rows would go past the caches in too many parts of lines.
    if (!walk.inPlace && !course.spare && n * dst.size >= 2048 && streams(bytes)) {
        const ptrdiff_t tile = course.tile;
        ptrdiff_t first = 0; // of the elements at multiples of 32 bytes
        while (first < tile && std::uintptr_t(dst.from(first, 0).first) % 32) first += course.pixel;
        if (streaming && apart && first < tile && (height == 1 || dst.step % 32 == 0)) {
            const auto run = [&](TileKernel tiles, ptrdiff_t x, ptrdiff_t width) {
                Operand from[mostSources];
                for (int i = 0; i < sources; ++i) from[i] = src[i].from(x, 0);
                tiles(kernel, {width, height}, dst.from(x, 0), from);
            };
            const ptrdiff_t rest = (n - first) % tile;
            if (first) run(tiles, 0, tile); // overlaps the others, as does the last one
            if (rest) run(tiles, n - tile, tile);
            run(streaming, first, n - first - rest);
            return ownStoreFence();
        }
        alignas(64) char part[4096];
        const ptrdiff_t most = ptrdiff_t{sizeof part} / (dst.size * course.tile) * course.tile;
        for (ptrdiff_t y = 0; y < height; ++y)
            for (ptrdiff_t x = 0; x < n; x += most) {
                const Area size{std::min(most, n - x), 1};
                Operand from[mostSources];
                for (int i = 0; i < sources; ++i) from[i] = src[i].from(x, y);
                if (size.width < course.tile) walk.runCarefully(size.width, 0, {part, 0, dst.size}, from);
                else walk.runLong(size, 1, {part, 0, dst.size}, from);
                streamCopy(part, dst.from(x, y).first, size.width * dst.size);
            }
        return ownStoreFence();
    }

    walk.inPlace |= !apart;
    // The last alpha in memory may be none: so many rows at the end are run carefully.
    const ptrdiff_t careful = n < course.tile ? height : !course.spare ? 0 : lastIsLast ? 1 : height;
    if (careful < height)
        walk.runLong({n, height - careful}, apart ? ptrdiff_t(std::max<s64>(16384 * height / bytes, 1)) : 1, dst, src);
    for (ptrdiff_t y = height - careful; y < height; ++y) walk.runCarefully(n, y, dst, src);
}
