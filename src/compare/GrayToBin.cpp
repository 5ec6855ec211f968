#include "axoi/compare.h"
#include "compare/Mask.h"
#include "core/export.h"

namespace own {

namespace {

/// A bit for each pixel of a row, which begins `first` bits into dst.
template <class T, class Relation>
void writeBits(const T *src, ptrdiff_t width, u8 *dst, int first, const T (&threshold)[16], Relation above)
{
    const auto bitsOf = [&](const T *p) {
        return u32(_mm256_movemask_epi8((__m256i)maskOf<C1>(p, threshold, 0, above)));
    };
    u32 before = u32(u64{*dst} << (32 - first)); // the 32 bits in front of the next pixel
    ptrdiff_t left = width;
    for (; left >= 32; left -= 32, src += 32, dst += 4) {
        const u32 bits = bitsOf(src);
        put((u32 *)dst, u32((u64{bits} << 32 | before) >> (32 - first)));
        before = bits;
    }
    u64 bits = u64{before} >> (32 - first);
    if (left) {
        T rest[32] = {};
        std::memcpy(rest, src, std::size_t(left) * sizeof(T));
        bits |= (bitsOf(rest) & ((u64{1} << left) - 1)) << first;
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
    const auto run = [&](auto above) {
        for (int y = 0; y < size.height; ++y)
            writeBits(Rows{src, srcStep}(y), size.width, Rows{dst, dstStep}(y), bitOffset % 8, constants, above);
    };
    if (bitOffset % 8) run([](auto p, auto t) { return p > t; });
    else run(notLessEq); // what is not a number gives 1 only here: callers know it so
    return StatusOk;
}

} // namespace

} // namespace own

using namespace own;

AXOI_EXPORT(axoiGrayToBin_16s1u_C1R, grayToBin)
AXOI_EXPORT(axoiGrayToBin_16u1u_C1R, grayToBin)
AXOI_EXPORT(axoiGrayToBin_32f1u_C1R, grayToBin)
AXOI_EXPORT(axoiGrayToBin_8u1u_C1R, grayToBin)
