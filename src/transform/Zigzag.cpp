#include <array>

#include "axoi/transform.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/known.h"
#include "core/vec.h"

using namespace own;

namespace {

/// The place that each value of a zigzag scan through 8 x 8 has in the block.
constexpr auto scanned = [] {
    std::array<int, 64> places{};
    for (int diagonal = 0, n = 0; diagonal < 15; ++diagonal)
        for (int i = 0; i <= diagonal; ++i) {
            const int row = diagonal % 2 ? i : diagonal - i, column = diagonal - row;
            if (row < 8 && column < 8) places[n++] = 8 * row + column;
        }
    return places;
}();
constexpr auto unscanned = [] {
    std::array<int, 64> places{};
    for (int i = 0; i < 64; ++i) places[scanned[i]] = i;
    return places;
}();

/// The shuffles that bring what row r has for row i of the result to its place.
struct Moves {
    alignas(16) s8 order[8][8][16]{};
    bool any[8][8]{};

    constexpr explicit Moves(const std::array<int, 64> &places)
    {
        for (int i = 0; i < 8; ++i)
            for (int r = 0; r < 8; ++r)
                for (int k = 0; k < 8; ++k) {
                    const int from = places[8 * i + k];
                    const bool here = from / 8 == r;
                    any[i][r] |= here;
                    for (int b = 0; b < 2; ++b) order[i][r][2 * k + b] = here ? s8(from % 8 * 2 + b) : s8(-1);
                }
    }
};
constexpr Moves scanMoves(scanned), unscanMoves(unscanned);

template <const Moves &moves>
Status reorder(const s16 *src, s16 *dst)
{
    if (Status bad = notNull(src, dst)) return bad;
    __m128i x[8];
    each<8>([&](auto i) { x[i] = _mm_loadu_si128((const __m128i *)(src + 8 * i)); });
    each<8>([&](auto i) {
        __m128i row{};
        each<8>([&](auto r) {
            if constexpr (moves.any[i][r])
                row = _mm_or_si128(row, _mm_shuffle_epi8(x[r], _mm_load_si128((const __m128i *)moves.order[i][r])));
        });
        _mm_storeu_si128((__m128i *)(dst + 8 * i), row);
    });
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiZigzagFwd8x8_16s_C1, reorder<scanMoves>)
AXOI_EXPORT(axoiZigzagInv8x8_16s_C1, reorder<unscanMoves>)
