#pragma once

#include "core/checks.h"
#include "core/walk.h"

/// Masks: for each pixel a byte, 255 where a relation holds in all channels, else 0.
namespace own {

// Relations of vectors. The negated ones also hold where a value is not a number.
inline constexpr auto less = [](auto a, auto b) { return a < b; };
inline constexpr auto lessEq = [](auto a, auto b) { return a <= b; };
inline constexpr auto equal = [](auto a, auto b) { return a == b; };
inline constexpr auto notLess = [](auto a, auto b) { return ~(a < b); };
inline constexpr auto notLessEq = [](auto a, auto b) { return ~(a <= b); };

/// Collects a channel of 16 pixels of three bytes. In 48 bytes each position within 16 belongs to every channel once,
/// so a channel's bytes can be blended before they are put in order.
struct ThreeChannels {
    u8 second[3][32], third[3][32], order[3][32];

    constexpr ThreeChannels() : second{}, third{}, order{}
    {
        for (int c = 0; c < 3; ++c)
            for (int k = 0; k < 32; ++k) {
                const int from = 3 * (k % 16) + c, to = from % 16 + k / 16 * 16;
                order[c][k] = u8(from % 16);
                second[c][to] = from / 16 == 1 ? 255 : 0;
                third[c][to] = from / 16 == 2 ? 255 : 0;
            }
    }
    Vec<u8> operator()(int c, const Vec<u8> (&bytes)[3]) const
    {
        const auto blend = [](Vec<u8> a, Vec<u8> b, Vec<u8> where) {
            return (Vec<u8>)_mm256_blendv_epi8((__m256i)a, (__m256i)b, (__m256i)where);
        };
        const Vec<u8> both = blend(bytes[0], bytes[1], load(second[c]));
        return shuffle(blend(both, bytes[2], load(third[c])), load(order[c]));
    }
};
inline constexpr ThreeChannels threeChannels;

/// The mask of 32 pixels. Each half of a vector takes 16 of them, so that nothing crosses halves; those of b lie
/// `apart` elements apart. Must be inlined: a call would keep the relation's constants in memory.
template <Layout L, class T, class Relation>
[[gnu::always_inline]] inline Vec<u8> maskOf(const T *a, const T *b, int apart, const Relation &relation)
{
    constexpr int channels = L.stored;
    Vec<u8> held[channels]; // a byte for each element
#pragma GCC unroll 4
    for (int j = 0; j < channels; ++j) {
        const auto part = [&](int i) __attribute__((always_inline))
        {
            const int k = 16 * j + i * int(16 / sizeof(T));
            constexpr bool together = sizeof(T) * channels == 1; // both halves in one load
            return relation(together ? load(a) : halves(a + k, a + k + 16 * channels),
                            together && apart ? load(b) : halves(b + k, b + k + apart));
        };
        const auto words = [&](int i) __attribute__((always_inline))
        {
            return narrow<s16>((Vec<s32>)part(i), (Vec<s32>)part(i + 1));
        };
        if constexpr (sizeof(T) == 1) held[j] = (Vec<u8>)part(0);
        else if constexpr (sizeof(T) == 2) held[j] = (Vec<u8>)narrow<s8>((Vec<s16>)part(0), (Vec<s16>)part(1));
        else held[j] = (Vec<u8>)narrow<s8>(words(0), words(2));
    }
    if constexpr (channels == 1) {
        return held[0];
    } else if constexpr (channels == 3) {
        return threeChannels(0, held) & threeChannels(1, held) & threeChannels(2, held);
    } else {
        constexpr u32 ignored = L.hasAlpha() ? 0xFF000000 : 0;
        const auto pixels = [&](int j) { return (Vec<s32>)(((Vec<u32>)held[j] | ignored) == ~0u); };
        return (Vec<u8>)narrow<s8>(narrow<s16>(pixels(0), pixels(1)), narrow<s16>(pixels(2), pixels(3)));
    }
}

/// A pixel as the walk's element. Rows begin anywhere: read its channels with load.
template <Layout L, class T>
struct ComparedPixel {
    T channel[L.stored];
};
template <Layout L, class T>
Rows<const ComparedPixel<L, T>> pixels(Rows<const T> rows)
{
    return {(const ComparedPixel<L, T> *)rows.first, rows.step};
}

/// dst = the mask of relation(a, b). Not inlined: several relations are others with the images swapped.
template <Layout L, class T, class Relation>
[[gnu::noinline]] void mask(ImageSize size, Rows<u8> dst, Rows<const T> a, Rows<const T> b, Relation relation)
{
    const auto kernel = [relation](u8 *d, const ComparedPixel<L, T> *a, const ComparedPixel<L, T> *b) {
        store(d, maskOf<L>((const T *)a, (const T *)b, 16 * L.stored, relation));
    };
    walk<C1, 32>(size, kernel, dst, pixels<L>(a), pixels<L>(b));
}

/// The same with a constant for each channel.
template <Layout L, class T, class Relation>
void mask(ImageSize size, Rows<u8> dst, Rows<const T> a, const T *b, Relation relation)
{
    struct {
        T channel[16 * L.stored];
    } constants;
    for (int i = 0; i < 16 * L.stored; ++i) // alpha has none, and isn't compared
        std::memcpy(constants.channel + i, b + (i % L.stored < L.used ? i % L.stored : 0), sizeof(T));
    const auto kernel = [relation, constants](u8 *d, const ComparedPixel<L, T> *a) {
        store(d, maskOf<L>((const T *)a, constants.channel, 0, relation));
    };
    walk<C1, 32>(size, kernel, dst, pixels<L>(a));
}

} // namespace own
