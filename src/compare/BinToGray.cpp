#include <algorithm>

#include "axoi/compare.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/vec.h"

using namespace own;

namespace {

/// Turns bits, of which the first one lies `first` bits into a byte, into two values. These are moved as integers.
template <class T>
class TwoValues {
public:
    TwoValues(T low, T high, int first) : low(all(low)), high(all(high))
    {
        for (int i = 0; i < lanes<T>; ++i) bit[i] = T(1 << (first + i) % 8);
        for (int i = 0; i < 32; ++i) byte[i] = T(~T{0xFF} | (first + i) / 8);
    }

    void write32(u64 bits, T *dst) const
    {
        for (int i = 0; i < 32; i += lanes<T>) {
            const Vec<T> v = (Vec<T>)shuffle((Vec<u8>)all(bits), (Vec<u8>)load(byte + i));
            store(dst + i, (v & bit) == bit ? high : low);
        }
    }

private:
    Vec<T> low, high, bit;
    T byte[32]; // of each pixel, as an order for shuffles
};

template <class T>
void readBits(const u8 *src, int first, T *dst, ptrdiff_t width, const TwoValues<T> &values)
{
    // Each 32 pixels are read with the 64 bits that begin with theirs.
    const ptrdiff_t whole = std::max<ptrdiff_t>((first + width) / 32 * 4 - 4, 0), left = width - 8 * whole;
#pragma GCC unroll 2
    for (ptrdiff_t i = 0; i < whole; i += 4) values.write32(get((const u64 *)(src + i)), dst + 8 * i);
    src += whole, dst += 8 * whole;
    const ptrdiff_t bytes = (first + left + 7) / 8; // at most 8
    u64 bits = 0;
    ptrdiff_t before = 0; // how many bits of the row's last 8 bytes lie in front of src
    if (first + width >= 64) bits = get((const u64 *)(src + bytes - 8)), before = 64 - 8 * bytes;
    else std::memcpy(&bits, src, std::size_t(bytes));
    if (width < 32) {
        T rest[32];
        values.write32(bits, rest);
        std::memcpy(dst, rest, std::size_t(left) * sizeof(T));
        return;
    }
    if (left > 32) values.write32(bits >> before, dst);
    values.write32(bits >> (before + left - 32), dst + left - 32);
}

/// Not inlined: 16-bit types share it. Aligned, or it may take half as long again, wherever the linker puts it.
template <class T>
[[gnu::noinline, gnu::aligned(64)]] void readRows(ImageSize size, Rows<T> dst, Rows<const u8> src, int first,
                                                  TwoValues<T> values)
{
    for (ptrdiff_t y = 0; y < size.height; ++y) readBits(src(y), first, dst(y), size.width, values);
}

template <class T>
Status binToGray(const u8 *src, s32 srcStep, s32 bitOffset, T *dst, s32 dstStep, ImageSize size, T low, T high)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             failIf(bitOffset < 0, StatusBadSize)))
        return bad;
    using Bits = std::conditional_t<sizeof(T) == 1, u8, std::conditional_t<sizeof(T) == 2, u16, u32>>;
    const TwoValues<Bits> values(get((const Bits *)&low), get((const Bits *)&high), bitOffset % 8);
    readRows(size, Rows{(Bits *)dst, dstStep}, {src, srcStep}, bitOffset % 8, values);
    return StatusOk;
}

} // namespace

AXOI_EXPORT(axoiBinToGray_1u16s_C1R, binToGray)
AXOI_EXPORT(axoiBinToGray_1u16u_C1R, binToGray)
AXOI_EXPORT(axoiBinToGray_1u32f_C1R, binToGray)
AXOI_EXPORT(axoiBinToGray_1u8u_C1R, binToGray)
