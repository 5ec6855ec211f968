#pragma once

#include "core/types.h"

namespace own {

/// Up to a multiple of 64: specifications and buffers begin at one within the caller's memory.
constexpr s64 roundedUp(s64 bytes) { return (bytes + 63) / 64 * 64; }
template <class T>
T *aligned(T *p)
{
    return (T *)((std::uintptr_t(p) + 63) / 64 * 64);
}

/// Cuts a caller's buffer into pieces. Started at null it only counts, so a size query can run the same cuts:
///
///     struct Buffers { float *row; s32 *index; explicit Buffers(Scratch s, ...) : row(s.take<float>(width)), ... };
class Scratch {
public:
    explicit Scratch(const void *buffer = nullptr) : at(std::uintptr_t(buffer)), start(at) {}

    /// The next `count` elements, from the next multiple of `alignment` bytes.
    template <class T>
    T *take(ptrdiff_t count, std::uintptr_t alignment = 64)
    {
        at = (at + alignment - 1) / alignment * alignment;
        const auto piece = (T *)at;
        at += std::uintptr_t(count) * sizeof(T);
        return piece;
    }

    /// The bytes from the start to the end of the last piece.
    std::uintptr_t taken() const { return at - start; }

private:
    std::uintptr_t at, start;
};

} // namespace own
