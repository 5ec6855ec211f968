#include "filter/FixedMask.h"

#include "core/border.h"

using namespace own;

void own::coverByMask(const MaskSource &source, Reach reach, int channels, int elementSize, MaskKernel kernel,
                      const void *row)
{
    constexpr int longestPixel = 16, shortest = 32; // bytes
    const auto &[first, step, size, border, constant, rowConstant, room] = source;
    const int pixel = channels * elementSize, most = mostOfPiece / channels, window = reach.top + 1 + reach.bottom;
    const ptrdiff_t width = size.width, height = size.height;
    const InMemory across = columnsInMemory(size, border, reach), down = rowsInMemory(size, border, reach);
    const ptrdiff_t left = across.begin, rowBytes = (across.end - left) * pixel;

    MaskPiece piece{};
    piece.step = step;
    alignas(32) char constants[(mostOfPiece + 2 * mostBeside * 4) * 4];
    char beside[48]; // whole pixels of any size, and more than a vector
    const bool isConstant = (border & 15) == BorderConstant && (border & BorderAllInMemory) != BorderAllInMemory;
    if (isConstant) {
        const ptrdiff_t pixels = std::min<ptrdiff_t>(width, most) + 2 * mostBeside;
        Pattern(rowConstant, pixel).fill(constants, std::max<ptrdiff_t>(pixels, shortest) * pixel);
        Pattern(constant, pixel).fill(beside, sizeof beside);
    }
    for (int k = 0; k < mostBeside; ++k) {
        piece.left[k] = across(border, -1 - k);
        piece.right[k] = across(border, width + k) - width;
    }

    // Rows that are too short for vectors are read from copies.
    const bool copied = width * pixel < shortest;
    char copies[mostRowsOfMask][shortest + 2 * mostBeside * longestPixel + shortest]{};

    const Rows rows{(const char *)first, step};
    const auto saved = [&, room = (char *)room](ptrdiff_t y) { return room + y % (reach.top + 1) * rowBytes; };
    for (ptrdiff_t y = 0; y < height; ++y) {
        if (room) std::memcpy(saved(y), rows(y) + left * pixel, std::size_t(rowBytes));
        const char *from[mostRowsOfMask]; // from the first pixel in memory on
        for (int j = 0; j < window; ++j) {
            const ptrdiff_t r = down(border, y + j - reach.top);
            if (r < down.begin) from[j] = nullptr;
            else if (room && r >= 0 && r <= y) from[j] = saved(r);
            else from[j] = rows(r) + left * pixel;
            if (isConstant) piece.constants[j] = from[j] ? beside : constants;
            if (copied && from[j]) from[j] = (char *)std::memcpy(copies[j], from[j], std::size_t(rowBytes));
        }
        for (ptrdiff_t x = 0, n; x < width; x += n) {
            const ptrdiff_t rest = width - x;
            n = rest <= most ? rest : std::min<ptrdiff_t>(most, rest - 32);
            piece.place = {x, y, n};
            piece.leftOpen = x == 0 && left == 0, piece.rightOpen = n == rest && across.end == width;
            const ptrdiff_t begin = (x - left - (piece.leftOpen ? 0 : reach.left)) * pixel;
            for (int j = 0; j < window; ++j) piece.rows[j] = from[j] ? from[j] + begin : constants;
            piece.pixels = from[reach.top] + (x - left) * pixel;
            kernel(row, piece);
        }
    }
}
