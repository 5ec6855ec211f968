/*
 * Cuts images into pieces that the tallies behind a Gatherer can take without overflowing.
 * gather() joins rows without gaps, packs short rows into a buffer and masks the ends of long
 * ones, while it counts additions and has the tallies emptied into the totals in time.
 */
#include "stats/Totals.h"

#include <algorithm>
#include <limits>

using namespace own;

namespace {

constexpr int mostStep = 6 * 32;

/// Zeros, then ones: from mostStep - step + n on, they are the mask that leaves the last n bytes of a step.
constexpr auto masks = [] {
    std::array<char, 2 * mostStep> bytes{};
    for (int i = mostStep; i < 2 * mostStep; ++i) bytes[i] = -1;
    return bytes;
}();

} // namespace

void own::gather(const Gatherer &g, ptrdiff_t width, ptrdiff_t height, const Rows<const char> *src, void *work,
                 Channels *totals)
{
    const Rows<const char> a = src[0], b = src[g.images - 1];
    ptrdiff_t n = width * g.elementSize;
    // Both images must be free of gaps, and the joined length must fit.
    if (a.step == n && b.step == n && n <= std::numeric_limits<ptrdiff_t>::max() / height) n *= height, height = 1;

    ptrdiff_t additions = 0;
    const auto add = [&](const Piece &piece) {
        // The masked step is counted even if there is none, so the count may be too high but never
        // too low.
        const ptrdiff_t more = piece.rows * (piece.whole / g.step + 1);
        if ((additions += more) > tally::mostAdditions) {
            g.total(work, totals);
            additions = more;
        }
        g.add(work, piece);
    };

    if (n < g.step) { // short rows are put together
        alignas(32) char rows[2][16 * mostStep];
        // Rows of 10 bytes go 307 at a time. Zeros fill the last step, and the buffer's 3072 bytes
        // are a multiple of each step in use.
        const ptrdiff_t most = ptrdiff_t{sizeof rows[0]} / n;
        for (ptrdiff_t y = 0; y < height; y += most) {
            const ptrdiff_t m = std::min(most, height - y), whole = (m * n + g.step - 1) / g.step * g.step;
            for (int i = 0; i < g.images; ++i) {
                for (ptrdiff_t k = 0; k < m; ++k) std::memcpy(rows[i] + k * n, src[i](y + k), std::size_t(n));
                std::memset(rows[i] + m * n, 0, std::size_t(whole - m * n));
            }
            add({{rows[0], rows[1]}, {}, 1, whole, 0, nullptr});
        }
    } else {
        // With 256 additions allowed, steps of 32 and rows of 1000 bytes, a row counts 32 and a
        // piece gets 8 rows.
        const ptrdiff_t longest = ptrdiff_t{g.most} * g.step, most = std::max<ptrdiff_t>(1, g.most / (n / g.step + 1));
        for (ptrdiff_t y = 0; y < height; y += most)
            for (ptrdiff_t x = 0; x < n; x += longest) {
                const ptrdiff_t m = std::min(longest, n - x), rest = m % g.step;
                // Of 100 bytes in steps of 32, 96 are whole; the last step begins at 68 and its
                // mask keeps 4 bytes. It thus ends with the row and reads nothing behind it.
                add({{a(y) + x, b(y) + x},
                     {a.step, b.step},
                     std::min(most, height - y),
                     m - rest,
                     m - g.step,
                     rest ? masks.data() + mostStep - g.step + rest : nullptr});
            }
    }
    g.total(work, totals);
}
