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
    const auto check = [&](Shape shape) {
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
    };
    sweep(check);
    check({{70, 200}, 5, true}); // more rows than are taken at a time
}

template <Layout L, class T>
void checkLastPixel()
{
    for (int width = 1; width < 40; ++width) {
        const Image<T> src(Shape{{4 * width - 1, 1}, 0, true});
        Image<T> dst(src.shape);
        const auto expected = dst.with([&](int x, int, int) { return x % 4 == 3 ? dst(x, 0) : T(src(x, 0) + 1); });
        const auto f = [](int, auto a) { return a + T(1); };
        map<L>({width, 1}, f, Rows{dst.first, 0}, Rows<const T>{src.first, 0});
        EXPECT_TRUE(same(dst, expected));
    }
}

/// The source begins `ahead` elements behind the destination's first.
template <Layout L, class T>
void checkMeetingRows(int n, int srcStep, int dstStep, int ahead)
{
    const int height = 12;
    Image<T> image(Shape{{ahead + (height - 1) * srcStep + n, 1}});
    Image<T> expected = image;
    for (int y = 0; y < height; ++y)
        for (int i = 0; i < n; ++i)
            if (i % L.stored < L.used) expected.set(y * dstStep + i, 0, 0, T(image(ahead + y * srcStep + i, 0) + 1));
    const auto f = [](int, auto a) { return a + T(1); };
    constexpr ptrdiff_t size = sizeof(T);
    map<L>({n / L.stored, height}, f, Rows{image.first, dstStep * size},
           Rows<const T>{image.first + ahead, srcStep * size});
    EXPECT_TRUE(same(image, expected)) << "steps " << srcStep << " and " << dstStep;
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
    checkSums<SharedAC4, s16>();
    checkSums<SharedAC4, float>();
}

// An image may end with the last colour of its last pixel.
TEST(Walk, leavesTheLastAlphaAlone)
{
    checkLastPixel<AC4, u8>();
    checkLastPixel<AC4, float>();
    checkLastPixel<SharedAC4, s16>();
    checkLastPixel<SharedAC4, float>();
}

// With a step of 0 all rows are one, and with a short one the alphas of a row are colours of others.
TEST(Walk, takesRowsThatOverlapOneAfterAnother)
{
    for (int width : {1, 2, 7, 8, 9, 33}) {
        const int row = 4 * width;
        const struct {
            int src, srcStep, dst, dstStep;
        } cases[] = {{0, 0, 0, 0}, {row, row, 0, row}, {0, row, 6 * row, 1}, {0, row, 6 * row, 5}};
        for (auto [src, srcStep, dst, dstStep] : cases) {
            Image<u8> image(Shape{{12 * row, 1}, 0, true});
            Image<u8> expected = image;
            for (int y = 0; y < 5; ++y)
                for (int i = 0; i < row; ++i)
                    if (i % 4 < 3)
                        expected.set(dst + y * dstStep + i, 0, 0, u8(expected(src + y * srcStep + i, 0) + 1));
            const auto f = [](int, auto a) { return a + u8{1}; };
            map<AC4>({width, 5}, f, Rows{image.first + dst, dstStep}, Rows<const u8>{image.first + src, srcStep});
            EXPECT_TRUE(same(image, expected)) << "steps " << srcStep << " and " << dstStep;
        }
    }
}

TEST(Walk, keepsSourcesThatOnlyOtherRowsMeet)
{
    const auto check = []<Layout L, class T>(std::integral_constant<Layout, L>, T) {
        const int n = L.stored == 3 ? 111 : 36, more = L.stored == 3 ? 12 : 4;
        checkMeetingRows<L, T>(n, n, n + more, 11 * more); // the last rows are one
        for (int shift : {-4, 4}) checkMeetingRows<L, T>(n, 2 * n, 2 * n, 2 * n + shift);
    };
    check(std::integral_constant<Layout, C1>(), u8{});
    check(std::integral_constant<Layout, C3>(), u8{});
    check(std::integral_constant<Layout, AC4>(), u8{});
    check(std::integral_constant<Layout, SharedAC4>(), u16{});
    checkMeetingRows<C1, u8>(1400001, 1400001, 1400001 + 127295, 11 * 127295); // larger than the caches
}

TEST(Walk, writesJustBehindItsSource)
{
    for (int width = 2; width < 100; ++width) {
        Image<u16> image(ImageSize{width, 1});
        const auto expected = image.with([&](int x, int, int) { return image(std::min(x + 1, width - 1), 0); });
        const auto f = [](int, auto a) { return a; };
        map<C1>({width - 1, 1}, f, Rows{image.first, 0}, Rows<const u16>{image.first + 1, 0});
        EXPECT_TRUE(same(image, expected));
    }
}

TEST(Walk, writesLargeImagesWhole)
{
    const auto test = []<Layout L>(std::integral_constant<Layout, L>) {
        const u8 constants[] = {1, 20, 37, 99};
        const struct {
            int gap;
            bool atEnd;
        } cases[] = {{0, true}, {3, true}, {32 - 5001 * L.stored % 32, false}, {32 - 5001 * L.stored % 32, true}};
        for (auto [gap, atEnd] : cases) { // in the last two, all rows begin alike
            const Image<u8> src(Shape{{5001, 1201}, gap, atEnd}, L.stored);
            Image<u8> dst(src.shape, L.stored);
            const auto expected = dst.with([&](int x, int y, int c) { return src(x, y, c) + constants[c]; }, L.used);
            map<L>(
                src.shape.size, [c = PerChannel<L, u8>(constants)](int i, auto a) { return a + c[i]; },
                Rows{dst.first, dst.step}, Rows{(const u8 *)src.first, src.step});
            EXPECT_TRUE(same(dst, expected));
        }
    };
    test(std::integral_constant<Layout, C3>());
    test(std::integral_constant<Layout, AC4>());
}

TEST(Scale, equalsTheExactQuotientForEveryScaleFactor)
{
    const auto check = []<class T, class W>(T, W, s64 from, s64 to) {
        for (s32 scaleFactor = -34; scaleFactor <= 66; ++scaleFactor) {
            const s32 factor = scaleFactor < -33 ? -0x7FFFFFFF - 1 : scaleFactor > 65 ? 0x7FFFFFFF : scaleFactor;
            const auto equal = [&](s64 value) {
                // Halves are exact in a long double, and so is the product while it matters.
                const long double exact =
                    std::nearbyint(std::ldexp((long double)value, -std::clamp(factor, -100, 100)));
                const T expected =
                    T(std::clamp<long double>(exact, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
                ASSERT_EQ(scaled<T>(value, factor), expected) << value << " / 2^" << factor;
                const auto result = withScale<T, W>(factor, [&](auto f) { return f(all(W(value)))[0]; });
                ASSERT_EQ(saturated<T>(result), expected) << value << " / 2^" << factor;
            };
            const s64 half = s64{1} << std::clamp(factor - 1, 0, 62);
            for (s64 value = from; value <= to; value += std::max<s64>(1, (to - from) / 701)) {
                equal(value);
                for (s64 near = (value & -half) - 1, i = 0; i < 3; ++i) equal(std::clamp(near + i, from, to));
            }
        }
    };
    check(u8{}, s16{}, -0x8000, 0x7FFE);
    check(s8{}, s16{}, -0x8000, 0x7FFE);
    check(u8{}, u16{}, 0, 0xFFFE);
    check(u16{}, s32{}, -0x80000000ll, 0x7FFFFFFE);
    check(s16{}, s32{}, -0x80000000ll, 0x7FFFFFFE);
    check(u16{}, u32{}, 0, 0xFFFFFFFE);
}
