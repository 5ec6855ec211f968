#include "core/walk.h"

#include <cmath>

#include "core/scale.h"
#include "support/image.h"

using namespace test;

namespace {

/// dst = src + 3 * other + the channel's constant, as any family would write it.
template <Layout L, class T>
void sum(ImageSize size, const T *constants, Rows<T> dst, Rows<const T> src, Rows<const T> other)
{
    map<L>(
        size, [c = PerChannel<L, T>(constants)](int i, auto a, auto b) { return a + 3 * b + c[i]; }, dst, src, other);
}

template <Layout L, class T>
void checkSums()
{
    const T constants[] = {1, 20, 37, 99};
    sweep([&](Shape shape) {
        const Image<T> src(shape, L.stored), other(shape, L.stored);
        Image<T> dst(shape, L.stored), inPlace = src;
        const auto definition = [&](int x, int y, int c) {
            return T(src(x, y, c) + 3 * other(x, y, c) + constants[c]);
        };
        const auto expected = dst.with(definition, L.used), expectedInPlace = src.with(definition, L.used);
        sum<L, T>(shape.size, constants, {dst.first, dst.step}, {src.first, src.step}, {other.first, other.step});
        EXPECT_TRUE(same(dst, expected));
        sum<L, T>(shape.size, constants, {inPlace.first, src.step}, {inPlace.first, src.step},
                  {other.first, other.step});
        EXPECT_TRUE(same(inPlace, expectedInPlace));
    });
}

} // namespace

TEST(Walk, givesEveryElementItsChannelsValueInEveryLayout)
{
    checkSums<C1, u8>();
    checkSums<C3, u8>();
    checkSums<AC4, u8>();
    checkSums<C4, s16>();
    checkSums<AC4, s16>();
    checkSums<C3, float>();
    checkSums<AC4, float>();
    checkSums<AC4, double>();
}

// An image may end with the last colour of its last pixel.
TEST(Walk, leavesTheLastAlphaAlone)
{
    const float constants[] = {1, 2, 3};
    const Image<float> src(Shape{{11, 1}, 0, true}, 1);
    Image<float> dst(Shape{{11, 1}, 0, true}, 1);
    map<AC4>(
        {3, 1}, [c = PerChannel<AC4, float>(constants)](int i, auto a) { return a + c[i]; }, Rows{dst.first, 48},
        Rows{(const float *)src.first, 48});
    EXPECT_EQ(dst(10, 0), src(10, 0) + 3);
}

TEST(Walk, writesLargeImagesWhole)
{
    for (int gap : {0, 3}) {
        const Image<u8> src(Shape{{5001, 1201}, gap, true}, 4);
        Image<u8> dst(src.shape, 4);
        const auto expected = dst.with([&](int x, int y, int c) { return src(x, y, c) + 7; }, 3);
        map<AC4>(
            src.shape.size, [](int, auto a) { return a + u8{7}; }, Rows{dst.first, dst.step},
            Rows{(const u8 *)src.first, src.step});
        EXPECT_TRUE(same(dst, expected));
    }
}

TEST(Scale, equalsTheExactQuotientForEveryScaleFactor)
{
    const auto check = []<class T, class W>(T, W, s64 from, s64 to) {
        for (s32 scaleFactor : {-2147483647 - 1,
                                -40,
                                -17,
                                -16,
                                -15,
                                -9,
                                -8,
                                -7,
                                -3,
                                -1,
                                0,
                                1,
                                2,
                                7,
                                8,
                                9,
                                15,
                                16,
                                17,
                                30,
                                31,
                                32,
                                62,
                                63,
                                99}) {
            const Scale<T, W> scale(scaleFactor);
            for (s64 value = from; value <= to; value += std::max<s64>(1, (to - from) / 5003)) {
                // Halves are exact in a long double, and so is the product while it matters.
                const long double exact =
                    std::nearbyint(std::ldexp((long double)value, -std::clamp(scaleFactor, -100, 100)));
                const T expected =
                    T(std::clamp<long double>(exact, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
                ASSERT_EQ(scaled<T>(value, scaleFactor), expected) << value << " / 2^" << scaleFactor;
                const W result = scale.with([&](auto f) { return f(all(W(value)))[0]; });
                ASSERT_EQ(saturated<T>(result), expected) << value << " / 2^" << scaleFactor;
            }
        }
    };
    check(u8{}, s16{}, -255, 510);
    check(u16{}, s32{}, -65535, 131070);
    check(s16{}, s32{}, -65536, 65535);
    check(s16{}, s32{}, -32768 * 32767, 32768 * 32768);
}
