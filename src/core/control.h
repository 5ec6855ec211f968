#pragma once

#include <immintrin.h>

#include "core/types.h"

namespace own {

/// Bits of the processor's control and status register for floating-point vectors.
enum : u32 {
    RoundingBits = 0x6000,
    RoundNearest = 0x0000,
    RoundDown = 0x2000,
    RoundUp = 0x4000,
    RoundTruncate = 0x6000,
    InvalidFlag = 0x0001,
    ZeroDivisorFlag = 0x0004,
    InvalidMask = 0x0080,
    OverflowMask = 0x0400,
    UnderflowFlag = 0x0010,
    UnderflowMask = 0x0800,
    FlushToZero = 0x8000,
    FlagBits = 0x003F,
    ControlBits = 0xFFC0,
    ExceptionMasks = 0x1F80,
};

/// Gives the bits of `mask` the values of `bits` until the end of the block, then puts the caller's `restored` bits
/// back. The compiler may move arithmetic across either change: keep it in a function that is not inlined, as a walk's
/// kernel is, or use instructions that name their rounding.
class FloatControl {
public:
    FloatControl(u32 mask, u32 bits) : FloatControl(mask, bits, mask) {}
    FloatControl(u32 mask, u32 bits, u32 restored) : callers(_mm_getcsr()), restored(restored) { set(mask, bits); }
    ~FloatControl() { set(restored, callers); }
    FloatControl(const FloatControl &) = delete;
    FloatControl &operator=(const FloatControl &) = delete;

private:
    static void set(u32 mask, u32 bits)
    {
        const u32 now = _mm_getcsr(), next = (now & ~mask) | (bits & mask);
        if (next != now) _mm_setcsr(next);
    }

    u32 callers, restored;
};

/// Rounds to the nearest, keeps denormals and raises nothing until the end of the block, then puts the caller's whole
/// register back.
inline FloatControl plainControl() { return {ControlBits, ExceptionMasks, ControlBits | FlagBits}; }

/// Raises nothing until the end of the block, and rounds as the caller does: for images of whole numbers, where lanes
/// that nobody reads may hold anything. Images of floats raise what their pixels do.
template <class T = int>
FloatControl quietControl()
{
    constexpr u32 masks = std::is_integral_v<T> ? u32{ExceptionMasks} : 0;
    return {masks, masks, masks ? masks | FlagBits : 0};
}

} // namespace own
