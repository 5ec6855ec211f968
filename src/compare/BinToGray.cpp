#include "axoi/compare.h"
#include "core/checks.h"
#include "core/export.h"
#include "core/vec.h"

namespace own {

namespace {

/// Turns bits into two values, which are moved as integers.
template <class T>
class TwoValues {
public:
    TwoValues(T low, T high) : low(all(low)), high(all(high))
    {
        for (int i = 0; i < lanes<T>; ++i) bit[i] = T(1u << i % (8 * sizeof(T)));
    }

    void write32(u32 bits, T *dst) const
    {
        for (int i = 0; i < 32; i += lanes<T>) {
            Vec<T> v;
            if constexpr (sizeof(T) == 1) v = shuffle((Vec<u8>)all(bits), load(byteOfPixel));
            else v = all(T(bits >> i));
            store(dst + i, (v & bit) == bit ? high : low);
        }
    }

private:
    static constexpr u8 byteOfPixel[32] = {0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1,
                                           2, 2, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3, 3, 3};
    Vec<T> low, high, bit;
};

/// A row of pixels whose bits begin `first` bits into src.
template <class T>
void readBits(const u8 *src, int first, T *dst, ptrdiff_t width, TwoValues<T> values)
{
    ptrdiff_t left = width;
    for (; left >= 32; left -= 32, src += 4, dst += 32) {
        const u64 next = first ? src[4] : 0; // which has pixels only then
        values.write32(u32((next << 32 | get((const u32 *)src)) >> first), dst);
    }
    if (!left) return;
    u64 bits = 0;
    T rest[32];
    std::memcpy(&bits, src, std::size_t(first + left + 7) / 8);
    values.write32(u32(bits >> first), rest);
    std::memcpy(dst, rest, std::size_t(left) * sizeof(T));
}

template <class T>
Status binToGray(const u8 *src, s32 srcStep, s32 bitOffset, T *dst, s32 dstStep, ImageSize size, T low, T high)
{
    if (Status bad = firstOf(notNull(src, dst), notEmpty(size), positive(srcStep, dstStep),
                             failIf(bitOffset < 0, StatusBadSize)))
        return bad;
    using Bits = std::conditional_t<sizeof(T) == 1, u8, std::conditional_t<sizeof(T) == 2, u16, u32>>;
    const TwoValues<Bits> values(get((const Bits *)&low), get((const Bits *)&high));
    for (int y = 0; y < size.height; ++y)
        readBits(Rows{src, srcStep}(y), bitOffset % 8, (Bits *)Rows{dst, dstStep}(y), size.width, values);
    return StatusOk;
}

} // namespace

} // namespace own

using namespace own;

AXOI_EXPORT(axoiBinToGray_1u16s_C1R, binToGray)
AXOI_EXPORT(axoiBinToGray_1u16u_C1R, binToGray)
AXOI_EXPORT(axoiBinToGray_1u32f_C1R, binToGray)
AXOI_EXPORT(axoiBinToGray_1u8u_C1R, binToGray)
