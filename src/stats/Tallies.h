#pragma once

#include <algorithm>
#include <array>

#include "core/vec.h"

/// Tallies keep a total for each lane of the vectors that they are given. A lane always meets the same channel.
namespace own::tally {

/// Additions that any lane has room for. Each may bring four products of bytes.
inline constexpr int mostAdditions = 1 << 14;

template <class Derived>
struct Tally {
    /// After so many additions at most, settle(additions) is called.
    static constexpr int most = mostAdditions;
    void settle(ptrdiff_t) {}

    /// Whether add() takes the terms of two vectors at once.
    static constexpr bool paired = false;

    /// Makes one total of two. A tally's each(f) calls f(i, total) for the elements i of a vector.
    static s64 join(s64 a, s64 b) { return a + b; }
};
template <class V>
void eachByTurns(V even, V odd, auto f)
{
    for (int i = 0; i < lanes<Lane<V>>; ++i) f(2 * i, s64(even[i])), f(2 * i + 1, s64(odd[i]));
}

template <class T>
struct Sum;

template <>
struct Sum<u16> : Tally<Sum<u16>> {
    Vec<u32> both{}, upper{}; // neighbours as one number, and the upper one alone

    void add(Vec<u16> v)
    {
        both += (Vec<u32>)v;
        upper += (Vec<u32>)v >> 16;
    }
    void each(auto f) const { eachByTurns(both - (upper << 16), upper, f); }
};

template <>
struct Sum<s16> : Tally<Sum<s16>> {
    Vec<s32> lower{}, upper{};

    void add(Vec<s16> v)
    {
        lower += dotPairs(v, (Vec<s16>)all(1));
        upper += (Vec<s32>)v >> 16;
    }
    void each(auto f) const { eachByTurns(lower, upper, f); }
};

template <>
struct Sum<u8> : Tally<Sum<u8>> {
    static constexpr int most = 256;
    Vec<u16> both{}, upper{};
    Sum<u16> even, odd;

    void add(Vec<u8> v)
    {
        both += (Vec<u16>)v;
        upper += (Vec<u16>)v >> 8;
    }
    void settle(ptrdiff_t)
    {
        even.add(both - (upper << 8));
        odd.add(upper);
        both = upper = Vec<u16>{};
    }
    void each(auto f) const
    {
        even.each([&](int i, s64 total) { f(2 * i, total); });
        odd.each([&](int i, s64 total) { f(2 * i + 1, total); });
    }
};

/// Of bytes that are all of one channel.
struct SumOfAll : Tally<SumOfAll> {
    Vec<s64> sum{};

    void add(Vec<u8> v) { sum += (Vec<s64>)_mm256_sad_epu8((__m256i)v, __m256i{}); }
    void each(auto f) const
    {
        for (int i = 0; i < 4; ++i) f(i, sum[i]);
    }
};
template <class T>
struct Largest : Tally<Largest<T>> {
    Vec<T> largest{};

    void add(Vec<T> v) { largest = max(largest, v); }
    void each(auto f) const
    {
        for (int i = 0; i < lanes<T>; ++i) f(i, largest[i]);
    }
    static s64 join(s64 a, s64 b) { return std::max(a, b); }
};

template <class V>
struct Factors {
    V a, b;
};
template <class V>
Factors(V, V) -> Factors<V>;

/// Sums of products. The products of two vectors' elements in one lane are neighbours, and added up at once.
template <class T, bool threeChannels>
struct ProductSums : Tally<ProductSums<T, threeChannels>> {
    static constexpr bool paired = true;
    struct OfBytes {
        Vec<s32> even{}, odd{};

        void add(Vec<s16> a, Vec<s16> b)
        {
            even += dotPairs(a & 255, b & 255);
            odd += dotPairs((Vec<s16>)((Vec<u16>)a >> 8), (Vec<s16>)((Vec<u16>)b >> 8));
        }
        void settle(ptrdiff_t) {}
        void each(auto f) const { eachByTurns((Vec<u32>)even, (Vec<u32>)odd, f); }
    };
    struct OfWords {
        Vec<u64> both{}, upper{}; // of what the sums of two products lack of the largest one, 2^31

        void add(Vec<s16> a, Vec<s16> b)
        {
            const auto lack = (Vec<u64>)((1u << 31) - (Vec<u32>)dotPairs(a, b));
            both += lack;
            upper += lack >> 32;
        }
        void settle(ptrdiff_t additions)
        {
            const u64 largest = u64(additions) << 31;
            both -= largest + (largest << 32);
            upper -= largest;
        }
        void each(auto f) const { eachByTurns((upper << 32) - both, -upper, f); }
    };
    /// One for each half of 16 bytes where these begin with different channels.
    std::array<std::conditional_t<sizeof(T) == 1, OfBytes, OfWords>, threeChannels ? 2 : 1> halves;

    void add(Factors<Vec<T>> x, Factors<Vec<T>> y)
    {
        const auto low = [](auto x, auto y) { return (Vec<s16>)_mm256_unpacklo_epi16((__m256i)x, (__m256i)y); };
        const auto high = [](auto x, auto y) { return (Vec<s16>)_mm256_unpackhi_epi16((__m256i)x, (__m256i)y); };
        halves.front().add(low(x.a, y.a), low(x.b, y.b));
        halves.back().add(high(x.a, y.a), high(x.b, y.b));
    }
    void settle(ptrdiff_t additions)
    {
        for (auto &half : halves) half.settle(threeChannels ? additions : 2 * additions);
    }
    void each(auto f) const
    {
        constexpr int n = 8 / sizeof(T);
        for (int h = 0; h < int(halves.size()); ++h)
            halves[h].each([&](int i, s64 total) { f(i / n * 2 * n + h * n + i % n, total); });
    }
};

/// Of bytes in one or four channels. Those of a channel become neighbours as they become words.
template <>
struct ProductSums<u8, false> : Tally<ProductSums<u8, false>> {
    Vec<u32> sums[2]{};

    void add(Wide<s16> x, Wide<s16> y)
    {
        sums[0] += (Vec<u32>)dotPairs(x.low, y.low), sums[1] += (Vec<u32>)dotPairs(x.high, y.high);
    }
    void add(Wide<s16> squared) { add(squared, squared); }
    void add(Factors<Vec<u8>> x) { add(words(x.a), words(x.b)); }
    void each(auto f) const
    {
        for (int i = 0; i < 16; ++i) f(i % 8, s64(sums[i / 8][i % 8]));
    }

private:
    static Wide<s16> words(Vec<u8> a)
    {
        static constexpr s8 places[16] = {0, -1, 4, -1, 1, -1, 5, -1, 2, -1, 6, -1, 3, -1, 7, -1}; // -1: a zero
        const Vec<s8> low = twice(places);
        const auto pick = [a](Vec<s8> from) { return (Vec<s16>)_mm256_shuffle_epi8((__m256i)a, (__m256i)from); };
        return {pick(low), pick(low | 8)};
    }
};

template <bool threeChannels>
struct ProductSums<u16, threeChannels> : Tally<ProductSums<u16, threeChannels>> {
    Sum<u16> lower, upper;

    void add(Factors<Vec<u16>> x)
    {
        lower.add(x.a * x.b);
        upper.add(mulHigh(x.a, x.b));
    }
    void each(auto f) const
    {
        lower.each(f);
        upper.each([&](int i, s64 total) { f(i, total << 16); });
    }
};

} // namespace own::tally

namespace own {

template <class T, Layout L>
using SumTally = std::conditional_t<sizeof(T) == 1 && L.stored == 1, tally::SumOfAll, tally::Sum<T>>;
template <class T, Layout L>
using ProductTally = tally::ProductSums<T, L.stored == 3>; // of Factors
using tally::Factors, tally::Largest;

} // namespace own
