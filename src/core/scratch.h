#pragma once

#include <limits>

#include "core/types.h"

namespace own {

/// Up to a multiple of 64, as specifications and buffers begin at one within the caller's memory, or of another step.
constexpr s64 roundedUp(s64 n, s64 step = 64) { return (n + step - 1) / step * step; }
template <class T>
T *aligned(T *p)
{
    return (T *)((std::uintptr_t(p) + 63) / 64 * 64);
}

/// A size query's answer, from a size in whatever type holds it.
constexpr Status giveSize(auto bytes, s32 *result)
{
    if (bytes > std::numeric_limits<s32>::max()) return StatusSizeOverflow;
    *result = s32(bytes);
    return StatusOk;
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
