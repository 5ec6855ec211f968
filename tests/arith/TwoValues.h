#pragma once

#include <cmath>

#include "axoi/arith.h"
#include "support/forms.h"
#include "support/image.h"

/// A form's function and the one that works in place; the same and the twins of both.
#define AXOI_PAIR(name, type, layout, s) axoi##name##_##type##_##layout##R##s, axoi##name##_##type##_##layout##IR##s
#define AXOI_TWINS(name, type, layout, s) AXOI_PAIR(name, type, layout, s), AXOI_PAIR(name, type, layout, s##_L)

namespace test {

/// What a result is computed in: floats in themselves, integers exactly.
template <class T>
using Exact = std::conditional_t<std::is_floating_point_v<T>, T, s64>;

/// x / 2^scaleFactor to the nearest integer, half to even, and to the nearest that T has; without a scale factor, x.
template <class T, class... S>
T result(Exact<T> x, S... scaleFactor)
{
    if constexpr (sizeof...(S) == 0) {
        return T(x);
    } else { // A long double holds any x, and its halves.
        const long double quotient = std::nearbyint(std::ldexp((long double)x, -std::clamp(scaleFactor..., -100, 100)));
        return T(std::clamp<long double>(quotient, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
    }
}

/// Runs the test with many shapes and, on larger images, with every scale factor that matters.
inline void sweepScales(const std::function<void(Shape, s32 scaleFactor)> &test)
{
    sweep([&](Shape shape) { test(shape, s32(randomBits() % 54) - 18); });
    for (s32 scaleFactor = -18; scaleFactor <= 35; ++scaleFactor) test({{300, 2}, 1}, scaleFactor);
    test({{300, 2}}, std::numeric_limits<s32>::min());
    test({{300, 2}}, std::numeric_limits<s32>::max());
}

/// Compares a function of an image and a constant, and its form in place, with their definition.
template <Layout L, class T, class Value, class... S>
void checkConstant(auto definition, Status (*function)(const T *, s32, Value, T *, s32, ImageSize, S...),
                   Status (*inPlace)(Value, T *, s32, ImageSize, S...), decltype(function) twin = nullptr,
                   decltype(inPlace) inPlaceTwin = nullptr)
{
    sweepScales([&](Shape shape, s32 scaleFactor) {
        const Image<T> src(shape, L.stored);
        Image<T> dst(shape, L.stored), changed = src;
        const T values[] = {randomValue<T>(), randomValue<T>(), randomValue<T>(), randomValue<T>()};
        const Value value = [&] {
            if constexpr (std::is_pointer_v<Value>) return values;
            else return values[0];
        }();
        const auto at = [&](int x, int y, int c) {
            return result<T>(definition(Exact<T>(src(x, y, c)), Exact<T>(values[c])), S(scaleFactor)...);
        };
        const auto expected = dst.with(at, L.used), expectedInPlace = src.with(at, L.used);
        const bool twins = twin && randomBits() & 1;
        EXPECT_EQ(call(twins ? twin : function, src.first, src.step, value, dst.first, dst.step, shape.size,
                       S(scaleFactor)...),
                  0);
        EXPECT_EQ(call(twins ? inPlaceTwin : inPlace, value, changed.first, src.step, shape.size, S(scaleFactor)...),
                  0);
        EXPECT_TRUE(same(dst, expected)) << "scale factor " << scaleFactor;
        EXPECT_TRUE(same(changed, expectedInPlace)) << "in place, scale factor " << scaleFactor;
    });
}

/// The same for a function of two images. The definition takes the second image's value first.
template <Layout L, class T, class... S>
void checkImages(auto definition, Status (*function)(const T *, s32, const T *, s32, T *, s32, ImageSize, S...),
                 Status (*inPlace)(const T *, s32, T *, s32, ImageSize, S...), decltype(function) twin = nullptr,
                 decltype(inPlace) inPlaceTwin = nullptr)
{
    sweepScales([&](Shape shape, s32 scaleFactor) {
        const Image<T> src1(shape, L.stored), src2(shape, L.stored);
        Image<T> dst(shape, L.stored), changed = src2;
        const auto at = [&](int x, int y, int c) {
            return result<T>(definition(Exact<T>(src2(x, y, c)), Exact<T>(src1(x, y, c))), S(scaleFactor)...);
        };
        const auto expected = dst.with(at, L.used), expectedInPlace = src2.with(at, L.used);
        const bool twins = twin && randomBits() & 1;
        EXPECT_EQ(call(twins ? twin : function, src1.first, src1.step, src2.first, src2.step, dst.first, dst.step,
                       shape.size, S(scaleFactor)...),
                  0);
        EXPECT_EQ(call(twins ? inPlaceTwin : inPlace, src1.first, src1.step, changed.first, src2.step, shape.size,
                       S(scaleFactor)...),
                  0);
        EXPECT_TRUE(same(dst, expected)) << "scale factor " << scaleFactor;
        EXPECT_TRUE(same(changed, expectedInPlace)) << "in place, scale factor " << scaleFactor;
    });
}

} // namespace test
