#pragma once

#include "arith/Logic.h"

namespace own {

// Shifts by a count for each lane, which only lanes of 32 bits have an instruction for. Others are multiplied with a
// power of two.

struct ShiftLeft {
    template <class T>
    static constexpr T factor(u32 count)
    {
        return sizeof(T) == 4 ? T(count) : T(1u << std::min(count, 16u));
    }
    template <class V>
    V operator()(V a, V factor) const
    {
        if constexpr (sizeof(Lane<V>) == 4) return (V)_mm256_sllv_epi32((__m256i)a, (__m256i)factor);
        else return a * factor;
    }
};

struct ShiftRight {
    /// What a is multiplied with before the lower half of the product is dropped; 0 stands for 65536.
    template <class T>
    static constexpr T factor(u32 count)
    {
        return sizeof(T) == 4 ? T(count) : T((sizeof(T) == 1 ? 128u : 65536u) >> std::min(count, 16u));
    }
    Vec<s32> operator()(Vec<s32> a, Vec<s32> count) const
    {
        return (Vec<s32>)_mm256_srav_epi32((__m256i)a, (__m256i)count);
    }
    Vec<u8> operator()(Vec<u8> a, Vec<u8> factor) const
    {
        const auto x = product(a, factor);
        return narrow<u8>((Vec<s16>)(x.low >> 7), (Vec<s16>)(x.high >> 7));
    }
    Vec<u16> operator()(Vec<u16> a, Vec<u16> factor) const
    {
        return mulHigh(a, factor) | (a & (Vec<u16>)(factor == 0));
    }
    Vec<s16> operator()(Vec<s16> a, Vec<s16> factor) const
    {
        const Vec<s16> sign = a >> 15;
        return (Vec<s16>)(*this)((Vec<u16>)(a ^ sign), (Vec<u16>)factor) ^ sign;
    }
};

template <class Direction, Layout L, class T, class Value>
Status shift(const T *src, s32 srcStep, Value value, T *dst, s32 dstStep, ImageSize size)
{
    const u32 *const counts = addressOf(value);
    if (Status bad = firstOf(notNull(src, counts, dst), positive(srcStep, dstStep), notEmpty(size))) return bad;
    const Rows to{dst, dstStep};
    const Rows from{src, srcStep};
    if (isOwnResult<L>(from, to, counts, 0u)) return StatusOk;
    T factors[L.used];
    for (int i = 0; i < L.used; ++i) factors[i] = Direction::template factor<T>(get(counts + i));
    combine<Bitwise<Direction>, L>(size, to, from, (const T *)factors);
    return StatusOk;
}

} // namespace own
