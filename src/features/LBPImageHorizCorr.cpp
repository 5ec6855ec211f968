#include "axoi/features.h"
#include "core/checks.h"
#include "core/export.h"
#include "features/EdgedRows.h"

using namespace own;

namespace {

/// The bits of each element that are set.
template <class V>
V countBits(V v)
{
    static constexpr s8 ofFour[] = {0, 1, 1, 2, 1, 2, 2, 3, 1, 2, 2, 3, 2, 3, 3, 4};
    const auto counts = (Vec<u8>)twice(ofFour), bytes = (Vec<u8>)v;
    const auto sum = shuffle(counts, bytes & u8{15}) + shuffle(counts, (Vec<u8>)((Vec<u16>)bytes >> 4) & u8{15});
    if constexpr (sizeof(Lane<V>) == 2) return ((V)sum & u16{255}) + ((V)sum >> 8);
    else return sum;
}

template <class T>
Status correlate(const T *a, s32 aStep, const T *b, s32 bStep, T *dst, s32 dstStep, ImageSize size, s32 shift,
                 BorderMode border, const void *)
{
    if (Status bad = firstOf(notNull(a, b, dst), notEmpty(size))) return bad;
    constexpr ptrdiff_t beside = 2, window = 2 * beside + 1, most = 4096 / sizeof(T),
                        stride = most + 10 * lanes<T>; // no multiple of 4 KB: loads would wait for other rows' stores
    shift = std::clamp(shift, -size.width, size.width);
    const EdgedRows<T> one{{a, aStep}, size, border}, other{{b, bStep}, size, border};
    const auto itself = [](auto v) { return v; };
    const ptrdiff_t width = size.width, height = size.height;
    // The differing bits of five rows, and their sums down the columns.
    alignas(64) T counts[window][stride], sums[stride], first[stride], second[stride];
    for (ptrdiff_t x = 0; x < width; x += most) {
        const ptrdiff_t n = std::min(most, width - x), all = n + 2 * beside;
        for (T *const row : {counts[0], counts[1], counts[2], counts[3], counts[4], sums})
            std::fill_n(row, all + lanes<T>, T{});
        for (ptrdiff_t y = -beside; y < height + beside; ++y) {
            one.copy(x - beside, y, all, first, itself);
            other.copy(x - beside + shift, y, all, second, itself);
            T *const latest = counts[(y + beside) % window];
            for (ptrdiff_t i = 0; i < all; i += lanes<T>) {
                const auto count = countBits(load(first + i) ^ load(second + i));
                store(sums + i, load(sums + i) + count - load(latest + i)); // that was the row five above
                store(latest + i, count);
            }
            if (y < beside) continue;
            T *const to = Rows{dst, dstStep}(y - beside) + x;
            const auto across = [&](ptrdiff_t i) {
                const T *const s = sums + i;
                return load(s) + load(s + 1) + load(s + 2) + load(s + 3) + load(s + 4);
            };
            ptrdiff_t i = 0;
            for (; i + lanes<T> <= n; i += lanes<T>) store(to + i, across(i));
            if (i < n) {
                T rest[lanes<T>];
                store(rest, across(i));
                std::memcpy(to + i, rest, std::size_t(n - i) * sizeof(T));
            }
        }
    }
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiLBPImageHorizCorr_16u_C1R, correlate)
AXOI_EXPORT(axoiLBPImageHorizCorr_8u_C1R, correlate)
