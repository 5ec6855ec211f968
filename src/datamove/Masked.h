#pragma once

#include "core/memory.h"
#include "datamove/Copy.h"

namespace own {

/// Selects the bytes of pixels by a mask of one byte for each pixel.
template <int Size>
class SelectedBytes {
public:
    /// The k-th vector of the bytes of 32 pixels.
    Vec<u8> operator()(const u8 *mask, int k) const
    {
        if constexpr (Size == 1) return load(mask);
        else return shuffle(halves(mask + begin(2 * k), mask + begin(2 * k + 1)), load(&order[32 * k]));
    }

private:
    /// Where the mask bytes of 16 pixels begin that contain those of the i-th 16 bytes.
    static constexpr int begin(int i) { return std::min(16 * i / Size, 16); }

    static constexpr auto order = [] {
        std::array<u8, 32 * Size> bytes{};
        for (int i = 0; i < 32 * Size; ++i) bytes[i] = u8(i / Size - begin(i / 16));
        return bytes;
    }();
};

/// Of 32 pixels, moves those whose bits are set. A function of its own, since its loop needs the registers.
template <int Size, int Used, int Advance>
[[gnu::noinline]] void moveEach(u32 selected, u8 *dst, const u8 *src)
{
    if (selected == ~0u) {
        for (int i = 0; i < 32; ++i) std::memcpy(dst + i * Size, src + i * Advance, Used);
        return;
    }
    for (; selected; selected &= selected - 1) {
        const ptrdiff_t i = __builtin_ctz(selected);
        std::memcpy(dst + i * Size, src + i * Advance, Used);
    }
}

/// A region's pixels where the mask is not 0 take the first Used bytes of the source's. The source's pixels lie Advance
/// bytes apart: Size, or 0 where all take the same one, which then lies there 32 times.
///
/// Pixels of 8 bytes and more, and those with alpha, are written one by one, and no byte between them. Others are
/// blended in vectors that hold a selected pixel: nobody else may write into the region meanwhile.
template <int Size, int Used, int Advance>
void moveSelected(ImageSize size, Rows<u8> dst, Rows<const u8> src, Rows<const u8> mask)
{
    constexpr int tile = 32, ahead = 1024;
    const ptrdiff_t row = ptrdiff_t{size.width} * Size;
    const Area rows =
        asOneRow(size.width, size.height, dst.step == row && mask.step == size.width && (!Advance || src.step == row));
    const auto run = [=, n = rows.width, height = rows.height](auto fetches) {
        for (ptrdiff_t y = 0; y < height; ++y) {
            u8 *const to = dst(y);
            const u8 *const from = src(y), *const m = mask(y);
            if (n < tile) {
                u32 selected = 0;
                for (ptrdiff_t x = 0; x < n; ++x) selected |= u32{m[x] != 0} << x;
                moveEach<Size, Used, Advance>(selected, to, from);
                continue;
            }
            inTiles(n, tile, [=](ptrdiff_t x) {
                u8 *const d = to + x * Size;
                const u8 *const s = from + x * Advance;
                const u32 selected = ~u32(_mm256_movemask_epi8((__m256i)(load(m + x) == 0)));
                const bool inRun = selected == 0 || selected == ~0u;
                if (fetches && inRun) fetchSoon(d + ahead, tile * Size), fetchSoon(s + ahead, tile * Advance);
                if (selected == ~0u && Used == Size) {
                    for (int k = 0; k < Size; ++k) store(d + 32 * k, load(s + 32 * k));
                } else if (selected && Used == Size && Size < 8) {
                    for (int k = 0; k < Size; ++k) {
                        const Vec<u8> bytes = SelectedBytes<Size>()(m + x, k);
                        if (_mm256_testz_si256((__m256i)bytes, (__m256i)bytes)) continue;
                        store(d + 32 * k, bytes == 0 ? load(d + 32 * k) : load(s + 32 * k));
                    }
                } else if (selected) {
                    moveEach<Size, Used, Advance>(selected, d, s);
                }
            });
        }
    };
    // Beyond the caches, runs of pixels that are left out hide from the processor what comes next.
    if constexpr (Advance > 1)
        if (streams(2 * s64{row} * size.height)) return run(std::true_type());
    run(std::false_type());
}

} // namespace own
