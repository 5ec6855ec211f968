#include "stats/Levels.h"

namespace own {

Levels countLevels(ImageSize size, Rows<const u8> image)
{
    Levels levels{};
    for (int y = 0; y < size.height;) {
        // Neighbours count in different tables: one entry can't be raised twice without a wait.
        u32 part[4][256] = {};
        for (s64 counted = 0; y < size.height && counted < s64{1} << 31; ++y, counted += size.width) {
            const u8 *p = image(y);
            s32 x = 0;
            for (; x <= size.width - 8; x += 8) {
                const u64 pixels = get((const u64 *)(p + x));
                for (int i = 0; i < 8; ++i) ++part[i % 4][u8(pixels >> 8 * i)];
            }
            for (; x < size.width; ++x) ++part[0][p[x]];
        }
        for (int k = 0; k < 256; ++k) levels.count[k] += u64{part[0][k]} + part[1][k] + part[2][k] + part[3][k];
    }
    return levels;
}

} // namespace own
