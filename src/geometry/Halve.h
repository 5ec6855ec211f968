#pragma once

#include "geometry/Resample.h"

namespace own {

/// The means of four pixels from their sums.
template <bool halvesUp, class Sum>
struct Quarter {
    static auto join(const Sum *sums)
    {
        return [sums](ptrdiff_t i) {
            const auto v = load(sums + i);
            if constexpr (halvesUp) return (v + 2) >> 2;
            else return (v + ((v >> 2) & 1) + 1) >> 2;
        };
    }
};

/// Halves both sides of an image of whole numbers: a pixel is the mean of four, which is what interpolation gives.
/// Halves go up, or to the even neighbour. The buffer holds two bytes for each element of a row of 8 bits, else four.
template <int Channels, bool halvesUp, class T>
void halve(ImageSize size, Rows<const T> src, Rows<T> dst, u8 *buffer)
{
    using Sum = std::conditional_t<sizeof(T) == 1, s16, s32>;
    constexpr int window = 16 / sizeof(T), half = window / 2 / Channels * Channels, step = 2 * half; // values
    static constexpr auto order = [] { // puts the pixels of a pair side by side
        std::array<u8, 32> order{};
        for (int b = 0; b < 32; ++b) {
            const int value = b % 16 / int(2 * sizeof(T)), second = b / int(sizeof(T)) % 2;
            const int element = (value / Channels * 2 + second) * Channels + value % Channels;
            order[b] = u8(element * sizeof(T) + b % sizeof(T));
        }
        return order;
    }();
    const auto pairSums = [](const T *p) {
        const auto pairs = shuffle((Vec<u8>)halves(p, p + 2 * half), load(order.data()));
        if constexpr (sizeof(T) == 1) return dotPairs(pairs, all(s8{1}));
        else if constexpr (std::is_signed_v<T>) return dotPairs((Vec<s16>)pairs, all(s16{1}));
        else return (Vec<s32>)(((Vec<u32>)pairs & 0xFFFFu) + ((Vec<u32>)pairs >> 16));
    };

    const ptrdiff_t n = ptrdiff_t{size.width} * Channels;
    const bool stream = streams(s64{10} * Channels * ptrdiff_t{sizeof(T)} * size.width * size.height);
    const ptrdiff_t ahead = std::abs(src.step) * s64{2} * size.height > nearCache ? 2 * src.step : 0;
    const auto sums = (Sum *)buffer;
    for (s32 y = 0; y < size.height; ++y) {
        const T *upper = src(2 * ptrdiff_t{y}), *lower = src(2 * ptrdiff_t{y} + 1);
        const auto sum = [&](ptrdiff_t i, const T *upper, const T *lower) {
            if (ahead)
                for (const T *row : {upper, lower}) _mm_prefetch((const char *)row + ahead, _MM_HINT_T1);
            storeHalves(sums + i, sums + i + half, pairSums(upper) + pairSums(lower));
        };
        ptrdiff_t i = 0;
        for (; 2 * (i + half) + window <= 2 * n; i += step) sum(i, upper + 2 * i, lower + 2 * i);
        T rest[2][4 * window]{};
        std::memcpy(rest[0], upper + 2 * i, std::size_t(n - i) * 2 * sizeof(T));
        std::memcpy(rest[1], lower + 2 * i, std::size_t(n - i) * 2 * sizeof(T));
        for (ptrdiff_t k = 0; i < n; i += step, k += 2 * step) sum(i, rest[0] + k, rest[1] + k);

        writeRow<Quarter<halvesUp, Sum>>(dst(y), 0, n, n, stream, (const Sum *)sums);
    }
    if (stream) ownStoreFence();
}

/// The same for floats: rows are added first, then neighbours.
template <int Channels>
void halve(ImageSize size, Rows<const float> src, Rows<float> dst)
{
    const ptrdiff_t ahead = std::abs(src.step) * s64{2} * size.height > farCache ? 2 * src.step : 0;
    for (s32 y = 0; y < size.height; ++y) {
        const float *upper = src(2 * ptrdiff_t{y}), *lower = src(2 * ptrdiff_t{y} + 1);
        float *to = dst(y);
        const auto fetch = [&](ptrdiff_t i) {
            if (ahead)
                for (const float *row : {upper, lower}) _mm_prefetch((const char *)(row + i) + ahead, _MM_HINT_T1);
        };
        s32 x = 0;
        if constexpr (Channels == 1) {
            for (; x + 8 <= size.width; x += 8) {
                fetch(2 * ptrdiff_t{x});
                const auto both = [&](ptrdiff_t i) { return (__m256)(load(upper + i) + load(lower + i)); };
                const auto sums = (__m256d)_mm256_hadd_ps(both(2 * ptrdiff_t{x}), both(2 * ptrdiff_t{x} + 8));
                store(to + x, (Vec<float>)_mm256_permute4x64_pd(sums, 0xD8) * 0.25f);
            }
        } else {
            // Vectors of four elements reach into the next pixel of three.
            for (; x < size.width - (Channels == 3); ++x) {
                const auto both = [&](ptrdiff_t i) {
                    return _mm_add_ps(_mm_loadu_ps(upper + i), _mm_loadu_ps(lower + i));
                };
                const ptrdiff_t at = 2 * ptrdiff_t{x} * Channels;
                fetch(at);
                _mm_storeu_ps(to + ptrdiff_t{x} * Channels,
                              _mm_mul_ps(_mm_add_ps(both(at), both(at + Channels)), _mm_set1_ps(0.25f)));
            }
        }
        for (; x < size.width; ++x)
            for (int c = 0; c < Channels; ++c) {
                const auto both = [&](ptrdiff_t i) { return get(upper + i) + get(lower + i); };
                const ptrdiff_t at = 2 * ptrdiff_t{x} * Channels + c;
                put(to + ptrdiff_t{x} * Channels + c, (both(at) + both(at + Channels)) * 0.25f);
            }
    }
}

} // namespace own
