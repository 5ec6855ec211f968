#pragma once

#include "core/convert.h"
#include "geometry/Resample.h"

/// Arithmetic for `resample`.
namespace own {

/// Pixels of 8 bits with weights in fixed point. Filtered rows have 6 bits of fraction, and each pass rounds halves up.
struct Fixed {
    using V = s16;
    using W = s16;
    static constexpr int taps = 2, planes = 1;
    template <int Channels>
    using Taps = Gather<u8, s16, Channels, taps, 1024, 2>;

    template <int Channels, int Rows>
    static Vec<s16> blend(Weights<s16> weights, s32 position, Vec<s16> taps)
    {
        const auto v = (Vec<u8>)taps; // in pairs, which have these factors
        const auto first = (Vec<s8>)all(s16{64}), difference = (Vec<s8>)all(s16{64 - 64 * 256});
        return dotPairs(v, first) + mulRound(dotPairs(v, difference), spread<Channels, Rows>(weights.first + position));
    }
    static auto join(std::array<const s16 *, 2> rows, std::array<s16, 1> weights)
    {
        const s16 *a = rows[0], *b = rows[1];
        s32 weight = weights[0];
        if (weight < -(1 << 14)) std::swap(a, b), weight = -(1 << 15) - weight; // so that it can be doubled
        return [a, b, w = s16(2 * weight)](ptrdiff_t i) {
            const auto v = load(a + i);
            return mulRound(v + mulHigh(v - load(b + i), all(w)), all(s16{1 << 9}));
        };
    }
};

/// The same where taps lie beyond the source: each pass rounds to a whole number, halves up, and after an odd one also
/// what is 2^-14 below a half.
struct FixedEdge {
    static Vec<s16> between(Vec<s16> a, Vec<s16> b, Vec<s16> weight)
    {
        const auto difference = (a - b) << 1, whole = a + mulHigh(difference, weight);
        const auto rest = addSat((Vec<u16>)(difference * weight), (Vec<u16>)((whole & s16{1}) << 2));
        return whole + (Vec<s16>)(rest >> 15);
    }
    template <int Channels, int Rows>
    static Vec<s16> blend(Weights<s16> weights, s32 position, Vec<s16> taps)
    {
        return between(taps & s16{255}, (Vec<s16>)((Vec<u16>)taps >> 8),
                       spread<Channels, Rows>(weights.first + position));
    }
    static auto join(std::array<const s16 *, 2> rows, std::array<s16, 1> weights)
    {
        return [a = rows[0], b = rows[1], weight = weights[0]](ptrdiff_t i) {
            return between(load(a + i), load(b + i), all(weight));
        };
    }
};

/// The line between two taps in floating point. A position has one weight, the second tap's.
template <class T>
struct Floating {
    using V = std::conditional_t<std::is_same_v<T, double>, double, float>;
    using W = V;
    static constexpr int taps = 2, planes = 1;
    template <int Channels>
    using Taps = Gather<T, V, Channels, taps, 1024>;

    static Vec<V> between(Vec<V> a, Vec<V> b, Vec<V> weight) { return fma(b - a, weight, a); }
    template <int Channels, int Rows>
    static Vec<V> blend(Weights<V> weights, s32 position, Vec<V> a, Vec<V> b)
    {
        return between(a, b, spread<Channels, Rows>(weights.first + position));
    }
    static auto join(std::array<const V *, 2> rows, std::array<V, 1> weights)
    {
        return [a = rows[0], b = rows[1], weight = weights[0]](ptrdiff_t i) {
            const auto v = between(load(a + i), load(b + i), all(weight));
            if constexpr (std::is_integral_v<T>) return rounded(v);
            else return v;
        };
    }
};

/// Sums in floating point, in an order that is the same for each pixel, wherever a tile has it.
template <class T, int Taps_>
struct Weighted {
    using V = std::conditional_t<std::is_same_v<T, double>, double, float>;
    using W = V;
    static constexpr int taps = Taps_, planes = taps;
    template <int Channels>
    using Taps = Gather<T, V, Channels, taps, 1024>;

    template <int Channels, int Rows, class... Tap>
    static Vec<V> blend(Weights<V> weights, s32 position, Tap... tap)
    {
        const Vec<V> s[] = {tap...};
        const auto w = [&](int k) { return spread<Channels, Rows>(weights.plane(k) + position); };
        if constexpr (taps == 2) return fma(s[0], w(0), s[1] * w(1));
        else if constexpr (taps == 4) return fma(s[3], w(3), s[1] * w(1)) + fma(s[0], w(0), s[2] * w(2));
        else return fma(s[5], w(5), fma(s[3], w(3), s[1] * w(1))) + fma(s[0], w(0), fma(s[4], w(4), s[2] * w(2)));
    }

    static auto join(std::array<const V *, taps> rows, std::array<V, taps> weights)
    {
        return joinRows(rows, weights, [](Vec<V> sum) {
            if constexpr (std::is_integral_v<T>) return rounded(capped<T>(sum));
            else return sum;
        });
    }

protected:
    template <class Finish>
    static auto joinRows(std::array<const V *, taps> rows, std::array<V, taps> weights, Finish finish)
    {
        return [&]<std::size_t... K>(std::index_sequence<K...>)
        {
            return sumOf(finish, Row{rows[1], all(weights[1])}, Row{rows[0], all(weights[0])},
                         Row{rows[K + 2], all(weights[K + 2])}...);
        }
        (std::make_index_sequence<taps - 2>());
    }

private:
    struct Row {
        Vec<V> operator()(ptrdiff_t i) const { return load(p + i); }
        const V *p;
        Vec<V> weight;
    };
    template <class Finish, class... Other>
    static auto sumOf(Finish finish, Row a, Row b, Other... others)
    {
        return [=](ptrdiff_t i) __attribute__((always_inline))
        {
            auto sum = fma(b(i), b.weight, a(i) * a.weight);
            ((sum = fma(others(i), others.weight, sum)), ...);
            return finish(sum);
        };
    }
};

/// The same sums of four neighbouring bytes, which one load brings together, in a lane.
struct FourBytes : Weighted<u8, 4> {
    template <int Channels>
    using Taps = Gather<u8, u32, Channels, taps, 1024, taps, float>;

    template <int Channels, int Rows>
    static Vec<float> blend(Weights<float> weights, s32 position, Vec<u32> four)
    {
        const auto tap = [four](u32 k) {
            const auto order = Vec<u32>{0, 4, 8, 12, 0, 4, 8, 12} + (0x80808000 + k);
            return toFloat((Vec<s32>)shuffle((Vec<u8>)four, (Vec<u8>)order));
        };
        return Weighted::blend<Channels, Rows>(weights, position, tap(0), tap(1), tap(2), tap(3));
    }
};

/// The same for whole numbers that are cut off instead of rounded. What lies a hair below one, only because of the
/// weights' own rounding, counts as that number, so that white stays white.
template <class T, int taps>
struct CutOff : Weighted<T, taps> {
    static auto join(std::array<const float *, taps> rows, std::array<float, taps> weights)
    {
        return Weighted<T, taps>::joinRows(
            rows, weights, [](Vec<float> sum) { return truncated(capped<T>(sum * float(1 + 2 * taps * 0x1p-24))); });
    }
};

/// Pixels of 8 bits with weights in fixed point, two in a value. Filtered rows have 6 bits of fraction, and each pass
/// rounds halves up.
template <int Taps_>
struct FixedPoint {
    using V = s16;
    using W = s32;
    static constexpr int taps = Taps_, planes = taps / 2;
    template <int Channels>
    using Taps = Gather<u8, s32, Channels, taps, 1024, 2, s16>;

    template <int Channels, int Rows, class... Pair>
    static Vec<s16> blend(Weights<s32> weights, s32 position, Pair... pairs)
    {
        int k = 0;
        Vec<s32> sum = all(128);
        ((sum += dotPairs((Vec<s16>)pairs, (Vec<s16>)spread<Channels, Rows>(weights.plane(k++) + position))), ...);
        const auto v = narrow<s16>(sum >> 8, sum >> 8); // 4 values, twice, of each half
        return Rows == 1 ? (Vec<s16>)_mm256_permute4x64_epi64((__m256i)v, 0x08) : v;
    }
    static auto join(std::array<const s16 *, taps> rows, std::array<s32, planes> weights)
    {
        return [&]<std::size_t... K>(std::index_sequence<K...>)
        {
            return sumOf(Pair{rows[2 * K], rows[2 * K + 1], (Vec<s16>)all(weights[K])}...);
        }
        (std::make_index_sequence<planes>());
    }

private:
    struct Pair {
        Wide<s16> operator()(ptrdiff_t i) const { return interleaved<s16>(load(a + i), load(b + i)); }
        const s16 *a, *b;
        Vec<s16> weights;
    };
    template <class... Pairs>
    static auto sumOf(Pairs... pairs)
    {
        return [=](ptrdiff_t i) __attribute__((always_inline))
        {
            Vec<s32> low = all(1 << 19), high = low;
            const auto add = [&](const Pair &pair) __attribute__((always_inline))
            {
                const Wide<s16> rows = pair(i);
                low += dotPairs(rows.low, pair.weights), high += dotPairs(rows.high, pair.weights);
            };
            (add(pairs), ...);
            return narrow<s16>(low >> 20, high >> 20);
        };
    }
};

} // namespace own
