#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "axoi/types.h"

namespace bench {

/// An image with aligned rows, filled with random bytes. Copies share the pixels.
template <class T>
struct Picture {
    explicit Picture(ImageSize size, int channels = 1);

    std::shared_ptr<void> memory;
    T *first;
    int32_t step;
};

/// What a function moves for each pixel of its size, in bytes.
struct Traffic {
    double read, written;
};

/// A function to time:
///
///     static const Bench halve("axoiHalve_8u_C1R", {1, 1}, [](ImageSize size) {
///         return [=, src = Picture<uint8_t>(size), dst = Picture<uint8_t>(size)] {
///             axoiHalve_8u_C1R(src.first, src.step, dst.first, dst.step, size);
///         };
///     });
///
/// The program prints its time, and the ratio to copying as many bytes, or to reading them where the function writes
/// none.
class Bench {
public:
    Bench(std::string name, Traffic traffic, std::function<std::function<void()>(ImageSize)> prepare);
};

std::shared_ptr<void> randomBytes(std::size_t bytes);

template <class T>
Picture<T>::Picture(ImageSize size, int channels) : step(int32_t((size.width * channels * sizeof(T) + 63) / 64 * 64))
{
    memory = randomBytes(std::size_t(step) * size.height);
    first = static_cast<T *>(memory.get());
    if constexpr (std::is_floating_point_v<T>)
        for (int64_t i = 0; i < int64_t{step} / int64_t{sizeof(T)} * size.height; ++i)
            first[i] = T(i * 7919 % 10007) / 64;
}

} // namespace bench
