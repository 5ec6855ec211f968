/*
 * Adds up each channel of an image and returns the sums as doubles. channelSums() sends integers
 * through the exact totals() and floats through one of several states, chosen by channels, row
 * width and accuracy hint. A state collects rows in row() and combines its partial sums in
 * result(). Float additions round, so their grouping and order are part of the result: changing
 * either may alter the last digits.
 */
#pragma once

#include "core/checks.h"
#include "stats/Lanes.h"
#include "stats/Totals.h"

namespace own {

// Elements are widened before they are added, so that the sum is rounded only as a double.
inline constexpr auto addDouble = [](Vec<double> sum, Vec4<float> x) { return sum + toDouble(x); };

inline int bytesPast(const float *p, unsigned alignment) { return int(std::uintptr_t(p) % alignment); }

/// Rows of up to 16 elements.
struct NarrowSumC1 {
    std::array<Vec<double>, 4> aligned{};
    Vec<double> others{};

    void row(ptrdiff_t n, const float *p)
    {
        // Sixteen elements fill the four vectors exactly once. Other lengths and addresses take
        // another order of additions.
        if (n == 16 && !bytesPast(p, 32)) deal(aligned, n, addDouble, p);
        else others = inGroups<1, 4>(others, n, addDouble, p);
    }
    void result(double *sum) const
    {
        const auto &[a, b, c, d] = aligned;
        *sum = others[0] + fold<1>(std::array{(a + b) + (c + d)}, plus)[0];
    }
};

/// Wider rows, in sixteens. What is left before and behind them goes into sums of its own.
template <bool precise>
struct SumC1 {
    // The precise variant uses only the doubles in all, the other one only the two float sums.
    Vec<float> eights{};
    Vec4<float> quads{};
    Vec<double> all{};

    void row(ptrdiff_t n, const float *p)
    {
        const auto quad = [&](Vec4<float> x) {
            if constexpr (precise) all += toDouble(x);
            else quads += x;
        };
        const auto single = [&](const float *x) { quad(loadLanes<4>(x, 1)); };

        const int past = bytesPast(p, 64);
        const float *end = p + n;
        // A row that begins 40 bytes behind a multiple of 64 gives 40 / 8 = 5 single elements, or
        // fewer if it is shorter.
        for (const float *head = p + std::min<ptrdiff_t>(past / 8, n); p < head; ++p) single(p);
        for (; end - p >= 16; p += 16)
            if constexpr (precise)
                all += (toDouble(loadLanes<4>(p)) + toDouble(loadLanes<4>(p + 4))) +
                       (toDouble(loadLanes<4>(p + 8)) + toDouble(loadLanes<4>(p + 12)));
            else eights += load(p) + load(p + 8);
        // This is remembered because the choice below still depends on it after p has moved on.
        const bool eight = end - p >= 8;
        if (eight) {
            if constexpr (precise) all += toDouble(loadLanes<4>(p)) + toDouble(loadLanes<4>(p + 4));
            else eights += load(p);
            p += 8;
        }
        // With 7 elements left, four go together and three alone; but if no eight came before and
        // the row began off the boundary, all seven go alone.
        if ((eight || !past) && end - p >= 4) quad(loadLanes<4>(p)), p += 4;
        for (; p < end; ++p) single(p);
    }
    void result(double *sum) const
    {
        if constexpr (precise) *sum = fold<1>(std::array{all}, plus)[0];
        else {
            const auto halves = std::bit_cast<std::array<Vec4<float>, 2>>(eights);
            *sum = fold<1>(std::array{halves[0] + (halves[1] + quads)}, plus)[0];
        }
    }
};

/// Rows of up to 13 pixels.
using NarrowSumC3 = SumsByRow<3, 4, addDouble>;

/// Wider rows. Where a row begins at certain addresses, its first pixels are dealt alone.
struct PreciseSumC3 {
    std::array<Vec<double>, 3> lanes{};

    void row(ptrdiff_t n, const float *p)
    {
        // Here n counts elements, so 3 is one whole pixel and the channels keep their lanes. A
        // head of 0 leaves everything to the second call.
        const int head = bytesPast(p, 16) / 4 == 3 ? 3 : 0;
        deal(lanes, head, addDouble, p);
        deal(lanes, n - head, addDouble, p + head);
    }
    void result(double *to) const { write<3>(fold<3>(lanes, plus), to); }
};
// Adds floats within a row and doubles across rows, so that rounding errors of floats don't grow
// with the height.
struct FastSumC3 {
    Vec<double> sums{};

    void row(ptrdiff_t n, const float *p)
    {
        std::array<Vec<float>, 3> lanes{};
        // One or two pixels lead to the next multiple of 32 bytes: 5 + 3 and 2 + 6 elements both
        // make 8.
        const int place = bytesPast(p, 32) / 4, head = place == 5 ? 3 : place == 2 ? 6 : 0;
        deal(lanes, head, plus, p);
        deal(lanes, n - head, plus, p + head);
        // The twelve sums hold the channels in turn, so indices that are equal modulo 3 belong
        // together. Each channel has its own order of additions.
        const auto q = fold<12>(lanes, plus);
        sums += toDouble(
            Vec4<float>{q[3] + (q[6] + (q[9] + q[0])), q[7] + (q[4] + (q[10] + q[1])), q[11] + (q[5] + (q[8] + q[2]))});
    }
    void result(double *to) const { write<3>(sums, to); }
};

template <class Pixel>
struct SumC4 {
    std::array<Pixel, 4> fours{};
    Pixel others{};

    void row(ptrdiff_t n, const float *p)
    {
        const auto add = [](Pixel sum, Vec4<float> x) {
            if constexpr (std::is_same_v<Pixel, Vec4<float>>) return sum + x;
            else return sum + toDouble(x);
        };
        // Sixteen elements are four pixels, one for each sum. Of 10 pixels, 8 go there and 2 into
        // others.
        const ptrdiff_t whole = n / 16 * 16;
        deal(fours, whole, add, p);
        deal(&others, n - whole, add, p + whole);
    }
    void result(double *to) const
    {
        const auto sum = [&](int k, int c) { return double(fours[k][c]); };
        // The sums are widened first, so these last additions are made in double even if the
        // pixels were summed as floats.
        for (int c = 0; c < 4; ++c) to[c] = sum(3, c) + (sum(2, c) + (sum(1, c) + (double(others[c]) + sum(0, c))));
    }
};

/// The sum of each channel, as the exported functions compute it. The functions of float take an AccuracyHint at the
/// end.
template <Layout L, class T, class... Hint>
Status channelSums(const T *src, s32 srcStep, ImageSize size, double *sums, Hint... hint)
{
    if (Status bad = firstOf(notNull(src, sums), notEmpty(size))) return bad;
    const Rows rows = wholeElements(Rows{src, srcStep});
    if constexpr (std::is_integral_v<T>) {
        const auto [all] = totals<L, SumTally<T, L>>(
            size, [](auto v) { return std::tuple(v); }, rows);
        write<L.stored>(all, sums);
    } else {
        // The argument only carries the type of the state.
        const auto by = [&]<class State>(State) { reduceRows<State>(size, L.stored, sums, rows); };
        // Without a hint, four channels are summed in double, but wide rows of one or three
        // channels in float. Narrow rows ignore the hint.
        const bool high = hintIs(AccuracyHintHigh, hint...), fast = hintIs(AccuracyHintFast, hint...);
        if constexpr (L.stored == 4) fast ? by(SumC4<Vec4<float>>{}) : by(SumC4<Vec<double>>{});
        else if constexpr (L.stored == 3)
            size.width <= 13 ? by(NarrowSumC3{}) : high ? by(PreciseSumC3{}) : by(FastSumC3{});
        else size.width <= 16 ? by(NarrowSumC1{}) : high ? by(SumC1<true>{}) : by(SumC1<false>{});
    }
    return StatusOk;
}

} // namespace own
