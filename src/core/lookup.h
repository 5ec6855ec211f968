#pragma once

#include "core/walk.h"

namespace own {

/// A table of 256 bytes that looks up 32 at a time.
class ByteTable {
public:
    explicit ByteTable(const u8 *values)
    {
        for (int i = 0; i < 16; ++i)
            rows[i] = (Vec<u8>)_mm256_broadcastsi128_si256(_mm_loadu_si128((const __m128i *)(values + 16 * i)));
    }

    Vec<u8> operator[](Vec<u8> at) const
    {
        // A shuffle gives 0 where the highest bit is set, so two of them look into a row of each half of the table.
        const Vec<u8> lower = at & 0x8F, upper = lower ^ 0x80;
        Vec<u8> found[8];
        for (int i = 0; i < 8; ++i) found[i] = shuffle(rows[i], lower) | shuffle(rows[i + 8], upper);
        for (int bit = 4; bit < 7; ++bit) {
            const auto isSet = (__m256i)((Vec<u16>)at << (7 - bit)); // in the highest bit of each byte
            for (int i = 0; i < 64 >> bit; ++i)
                found[i] = (Vec<u8>)_mm256_blendv_epi8((__m256i)found[2 * i], (__m256i)found[2 * i + 1], isSet);
        }
        return found[0];
    }

private:
    Vec<u8> rows[16];
};

/// The table of a function on vectors of integers. What is beyond a byte is saturated.
template <class F>
[[gnu::noinline]] ByteTable byteTable(F f)
{
    u8 values[256];
    const Vec<s32> first{0, 1, 2, 3, 4, 5, 6, 7};
    for (int i = 0; i < 256; i += 32)
        store(values + i, join<u8>(f(first + i), f(first + i + 8), f(first + i + 16), f(first + i + 24)));
    return ByteTable(values);
}

/// dst = table[src].
template <Layout L>
void mapBytes(Area size, const ByteTable &table, Rows<u8> dst, Rows<const u8> src)
{
    const auto f = [&](int, Vec<u8> a) { return table[a]; };
    map<L>(size, f, dst, src);
}

} // namespace own
