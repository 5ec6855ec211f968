/*
 * Turns each pixel into a bit, 1 where it is above the threshold. Each row is handled alone:
 * writeBits gathers 32 comparisons at a time, joins them to bits left from before and stores them,
 * lowest bit first. Bits of dst around the row are kept.
 */
#include "axoi/compare.h"
#include "compare/Mask.h"
#include "core/export.h"

using namespace own;

namespace {

/// A bit for each pixel of a row, which begins `first` bits into dst.
template <class T, class Relation>
void writeBits(const T *src, ptrdiff_t width, u8 *dst, int first, const T (&threshold)[16], Relation notAbove)
{
    // Complemented as u32, so the upper half of the result stays 0 and can't spill into later
    // bits.
    const auto bitsOf = [&](const T *p) -> u64 {
        return ~u32(_mm256_movemask_epi8((__m256i)maskOf<C1>(p, threshold, 0, notAbove)));
    };
    u64 bits = *dst & ~(~0u << first);
    ptrdiff_t left = width;
    if (!first) // no bits wait for the next ones
#pragma GCC unroll 2
        for (; left >= 32; left -= 32, src += 32, dst += 4) put((u32 *)dst, u32(bitsOf(src)));
#pragma GCC unroll 2
    // With first = 3, 35 bits are held after a step; 32 are stored and 3 wait for the next.
    for (; left >= 32; left -= 32, src += 32, dst += 4, bits >>= 32) {
        bits |= bitsOf(src) << first;
        put((u32 *)dst, u32(bits));
    }
    // A short row is copied so that nothing behind it is read. The padding may be above a negative
    // threshold, so its bits are masked off.
    if (width < 32) {
        T all[32] = {};
        std::memcpy(all, src, std::size_t(width) * sizeof(T));
        bits |= (bitsOf(all) & ((u64{1} << width) - 1)) << first;
    } else if (left) {
        // Reads the row's last 32 pixels again. Of 40, 8 are left, and the shift by 24 drops those
        // already written.
        bits |= bitsOf(src + left - 32) >> (32 - left) << first;
    }
    for (left += first; left >= 8; left -= 8, bits >>= 8) *dst++ = u8(bits);
    if (left) *dst = u8(bits | (*dst >> left << left)); // and the bits behind the row as they were
}

template <class T>
Status grayToBin(const T *src, s32 srcStep, u8 *dst, s32 dstStep, s32 bitOffset, ImageSize size, T threshold)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             failIf(bitOffset < 0, StatusBadSize)))
        return bad;
    T constants[16];
    for (T &constant : constants) std::memcpy(&constant, &threshold, sizeof(T));
    const auto run = [&](auto notAbove) {
        for (int y = 0; y < size.height; ++y)
            writeBits(Rows{src, srcStep}(y), size.width, Rows{dst, dstStep}(y), bitOffset % 8, constants, notAbove);
    };
    // For NaN, ~(p > t) is true, and the complement in bitsOf makes it 0.
    if (std::is_floating_point_v<T> && bitOffset % 8) run([](auto p, auto t) { return ~(p > t); });
    else run(lessEq); // what is not a number gives 1 only here
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiGrayToBin_16s1u_C1R, grayToBin)
AXOI_EXPORT(axoiGrayToBin_16u1u_C1R, grayToBin)
AXOI_EXPORT(axoiGrayToBin_32f1u_C1R, grayToBin)
AXOI_EXPORT(axoiGrayToBin_8u1u_C1R, grayToBin)
