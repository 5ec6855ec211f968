#pragma once

#include "stats/numbers.h"

/// What norms are. Those of float images depend on which partial result a value joins, and on how these are joined.
namespace test {

enum class Norm { Inf, L1, L2 };
template <Norm N>
using Kind = std::integral_constant<Norm, N>;
constexpr Kind<Norm::Inf> Inf;
constexpr Kind<Norm::L1> L1;
constexpr Kind<Norm::L2> L2;

/// A channel of an image, or of the difference of two.
template <class T>
struct Values {
    const Image<T> &a, *b;
    int channel;

    auto operator()(int x, int y) const { return b ? a(x, y, channel) - (*b)(x, y, channel) : +a(x, y, channel); }
    double precise(int x, int y) const { return double(a(x, y, channel)) - (b ? double((*b)(x, y, channel)) : 0); }
};

/// Each definition makes a function of such values. The root is still to be taken of a sum of squares.
template <Norm N>
auto exact(Kind<N>)
{
    return [](const auto &values) {
        s64 result = 0;
        for (int y = 0; y < values.a.shape.size.height; ++y)
            for (int x = 0; x < values.a.shape.size.width; ++x) {
                const s64 v = std::abs(values(x, y));
                result = N == Norm::Inf ? std::max(result, v) : result + (N == Norm::L2 ? v * v : v);
            }
        return double(result);
    };
}

/// Single precision. In a row's whole groups, pixel i joins lane i % group or, by twos, the pixels i and i + group / 2
/// together join lane i. Those behind the groups, or all, join lane i % lanes.
struct Order {
    int lanes, group = 0;
    bool byTwos = false;
    bool endsWithZeros = false; // each lane gets one after the image
};
template <Norm N>
auto inLanes(Kind<N>, Order order)
{
    return [=](const Values<float> &values) {
        const auto larger = [](float a, float b) { return a > b ? a : b; };
        const auto join = [&](float &a, float b) { a = N == Norm::Inf ? larger(a, b) : a + b; };
        const auto add = [&](float &lane, float v) {
            N == Norm::L2 ? void(lane = std::fma(v, v, lane)) : join(lane, std::abs(v));
        };

        float lanes[16]{};
        const int width = values.a.shape.size.width, whole = order.group ? width / order.group * order.group : 0;
        for (int y = 0; y < values.a.shape.size.height; ++y) {
            for (int x = 0; x < width; ++x) {
                const float v = values(x, y);
                float &first = lanes[x % order.lanes];
                if (x >= whole) add(first, v);
                else if (!order.byTwos) join(lanes[x % order.group], N == Norm::L2 ? v * v : std::abs(v));
                else if (x % order.group < order.group / 2) {
                    const float w = values(x + order.group / 2, y);
                    first += N == Norm::L2 ? std::fma(w, w, v * v) : std::abs(v) + std::abs(w);
                }
            }
            // The lanes that get none of the row's last values get a zero, which outdoes what is not a number.
            if (N == Norm::Inf && width % order.lanes)
                for (int k = width % order.lanes; k < order.lanes; ++k) join(lanes[k], 0);
        }
        if (order.endsWithZeros)
            for (float &lane : lanes) join(lane, 0);
        for (int k = order.lanes; k < order.group; ++k) join(lanes[k - order.lanes], lanes[k]);
        for (int n = order.lanes / 2; n; n /= 2)
            for (int k = 0; k < n; ++k) join(lanes[k], lanes[k + n]);
        return double(lanes[0]);
    };
}

/// Double precision.
template <Norm N>
void add(Kind<N>, double &sum, const Values<float> &values, int x, int y)
{
    sum = N == Norm::L1 ? sum + std::abs(values(x, y)) : std::fma(values.precise(x, y), values.precise(x, y), sum);
}
inline double joined(const double *s, int n)
{
    return n == 4 ? (s[0] + s[2]) + (s[1] + s[3]) : ((s[0] + s[4]) + (s[2] + s[6])) + ((s[1] + s[5]) + (s[3] + s[7]));
}

/// Four lanes for the pixels of whole groups, and a sum for the others.
template <Norm N>
auto inFours(Kind<N> norm, int group)
{
    return [=](const Values<float> &values) {
        double lanes[4]{}, others = 0;
        const int width = values.a.shape.size.width, whole = width / group * group;
        for (int y = 0; y < values.a.shape.size.height; ++y)
            for (int x = 0; x < width; ++x) add(norm, x < whole ? lanes[x % 4] : others, values, x, y);
        return others + joined(lanes, 4);
    };
}

/// Even and odd columns apart. In a row's whole sixteens, the even ones have eight lanes.
template <Norm N>
auto inColumns(Kind<N> norm, int oddLanes)
{
    return [=](const Values<float> &values) {
        double sums[2]{};
        const int width = values.a.shape.size.width, whole = width / 16 * 16;
        for (int y = 0; y < values.a.shape.size.height; ++y) {
            double even[8]{sums[0]}, odd[8]{sums[1]};
            for (int x = 0; x < whole; x += 2) {
                add(norm, even[x / 2 % 8], values, x, y);
                add(norm, odd[x / 2 % oddLanes], values, x + 1, y);
            }
            if (whole) sums[0] = joined(even, 8), sums[1] = joined(odd, oddLanes);
            for (int x = whole; x < width; ++x) add(norm, sums[x % 2], values, x, y);
        }
        return sums[0] + sums[1];
    };
}

/// Compares a function of one image, or of the difference of two, with its definition.
template <class T, class F, class... Hint>
void checkNorm(Status (*function)(const T *, s32, ImageSize, double *, Hint...), Layout layout, F norm,
               std::type_identity_t<Hint>... hint)
{
    sweepImages<T>([&](Shape shape) {
        const auto src = sweptImage<T>(shape, layout.stored, !sizeof...(hint));
        const auto results = numbers(
            layout.used, [&](double *to) { return call(function, src.first, src.step, shape.size, to, hint...); });
        EXPECT_TRUE(areNumbers(results, [&](int c) { return norm(Values<T>{src, nullptr, c}); })) << shape.size.width;
    });
}
template <class T, class F, class... Hint>
void checkNorm(Status (*function)(const T *, s32, const T *, s32, ImageSize, double *, Hint...), Layout layout, F norm,
               std::type_identity_t<Hint>... hint)
{
    sweepImages<T>([&](Shape shape) {
        const auto a = sweptImage<T>(shape, layout.stored, !sizeof...(hint)), b = sweptImage<T>(shape, layout.stored);
        const auto results = numbers(layout.used, [&](double *to) {
            return call(function, a.first, a.step, b.first, b.step, shape.size, to, hint...);
        });
        EXPECT_TRUE(areNumbers(results, [&](int c) { return norm(Values<T>{a, &b, c}); })) << shape.size.width;
    });
}

/// What a function of one image or two says to a fault, and that it writes nothing.
template <class T>
Status refusal(Status (*function)(const T *, s32, ImageSize, double *), const T *src, ImageSize size, s32 step)
{
    double untouched = 0.5;
    const Status status = function(src, step, size, &untouched);
    EXPECT_EQ(untouched, 0.5);
    return status;
}
template <class T>
Status refusal(Status (*function)(const T *, s32, const T *, s32, ImageSize, double *), const T *src, ImageSize size,
               s32 step)
{
    const T other[2]{};
    double untouched = 0.5;
    const Status status = function(other, 2, src, step, size, &untouched);
    EXPECT_EQ(untouched, 0.5);
    return status;
}

/// A null pointer counts before the size, and the size before the steps; with 16u the steps before the size.
inline void checkRefusals(auto ofBytes, auto ofWords)
{
    const u8 byte = 1;
    const u16 word = 1;
    EXPECT_EQ(refusal<u8>(ofBytes, nullptr, {0, 0}, 0), StatusNullPointer);
    EXPECT_EQ(refusal(ofBytes, &byte, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(refusal(ofBytes, &byte, {1, 1}, 0), StatusBadStep);
    EXPECT_EQ(refusal<u16>(ofWords, nullptr, {0, 0}, 0), StatusNullPointer);
    EXPECT_EQ(refusal(ofWords, &word, {1, 0}, -2), StatusBadStep);
    EXPECT_EQ(refusal(ofWords, &word, {1, 0}, 2), StatusBadSize);
}

/// The root of a sum of squares.
template <class F>
auto rooted(F sum)
{
    return [=](const auto &values) { return std::sqrt(sum(values)); };
}

} // namespace test
