#include <algorithm>

#include "axoi/filter.h"
#include "core/checks.h"
#include "core/export.h"
#include "filter/ByteRows.h"

using namespace own;

namespace {

/// Row 3 of seven, made from the rows of both fields. Where it hardly differs from its own field, it stays between the
/// rows above and below it.
Vec<s16> rebuilt(Vec<s16> threshold, Vec<s16> a, Vec<s16> b, Vec<s16> c, Vec<s16> d, Vec<s16> e, Vec<s16> f, Vec<s16> g)
{
    const auto detail = d * 8 - (b + f) * 4, near = c + e, sum = (near * 8 - near + detail + (a + g) + 8) >> 4,
               held = min(max(sum, min(c, e)), max(c, e));
    return max(detail, -detail) < threshold ? held : sum;
}

Status deinterlace(const u8 *src, s32 srcStep, u8 *dst, s32 dstStep, u16 threshold, ImageSize size)
{
    if (Status bad =
            firstOf(notNull(src, dst), failIf(size.width < 1 || size.height % 2 || size.height < 8, StatusBadSize)))
        return bad;
    const Rows from{src, srcStep};
    const Rows to{dst, dstStep};
    const s32 height = size.height;
    const auto limit = all(s16(std::min<int>(threshold, 2041))); // above every difference
    for (s32 y = 1; y < height; y += 2) {
        std::memcpy(to(y - 1), from(y - 1), std::size_t(size.width));
        const u8 *rows[7];
        for (int i = 0; i < 7; ++i) { // beyond the image, the nearest row of the same field
            const s32 row = y - 3 + i;
            rows[i] = from(row < 0 ? row & 1 : row < height ? row : height - 2 + (row & 1));
        }
        u8 *result[] = {to(y)};
        eachColumn(rows, result, size.width, [&](ptrdiff_t x) {
            const auto at = [&](int i) { return load(rows[i] + x); };
            const auto rebuiltBytes = widened<u8>([=](auto... r) { return rebuilt(limit, r...); });
            store(result[0] + x, rebuiltBytes(at(0), at(1), at(2), at(3), at(4), at(5), at(6)));
        });
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiDeinterlaceFilterCAVT_8u_C1R, deinterlace)
