/*
 * Compares a shift by constants, and its form in place, with a definition given as f, over many
 * shapes and random counts.
 */
#pragma once

#include "arith/TwoValues.h"

namespace test {

/// Compares a shift by constants with f(element, count), for counts below and beyond the width and such as a processor
/// would take modulo it.
template <Layout L, class T, class Value>
void checkShift(auto f, Status (*function)(const T *, s32, Value, T *, s32, ImageSize),
                Status (*inPlace)(Value, T *, s32, ImageSize))
{
    constexpr u32 width = 8 * sizeof(T);
    sweep([&](Shape shape) {
        const Image<T> src(shape, L.stored);
        Image<T> dst(shape, L.stored), changed = src;
        u32 counts[4];
        for (u32 &count : counts) {
            const u32 beyond[] = {width, width + 1, 32, 256, 65536, 0x80000000, 0xFFFFFFFF};
            // About a quarter of the counts reach the width or pass it. A processor that takes 32
            // modulo 32 would leave the pixel unshifted.
            count = randomBits() % 4 ? u32(randomBits() % width) : beyond[randomBits() % 7];
        }
        const Value value = [&] {
            if constexpr (std::is_pointer_v<Value>) return counts;
            else return counts[0];
        }();
        // Counts are cut to the width before f sees them, so for u8 a count of 0xFFFFFFFF becomes
        // 8 and f can shift an s64 by it.
        const auto at = [&](int x, int y, int c) { return f(s64{src(x, y, c)}, int(std::min(counts[c], width))); };
        const auto expected = dst.with(at, L.used), expectedInPlace = src.with(at, L.used);
        EXPECT_EQ(call(function, src.first, src.step, value, dst.first, dst.step, shape.size), StatusOk);
        EXPECT_EQ(call(inPlace, value, changed.first, src.step, shape.size), StatusOk);
        EXPECT_TRUE(same(dst, expected)) << "by " << counts[0] << ", " << counts[1] << ", " << counts[2];
        EXPECT_TRUE(same(changed, expectedInPlace)) << "in place by " << counts[0];
    });
}

} // namespace test
