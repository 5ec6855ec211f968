#include <axoi/testimage.h>

#include <cfenv>
#include <cmath>

#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

u32 next(u32 x) { return 69069 * x + 1013904243; }

/// The generator, one number after another.
struct Generator {
    explicit Generator(u32 seed) : a(next(next(seed))), b(next(seed)), lag(seed) {}
    s32 draw()
    {
        u32 d = b - a - borrow;
        borrow = d >> 31;
        d -= 18 * borrow;
        a = b, b = lag, lag = d, line = next(line);
        return s32(lag + line);
    }
    u32 a, b, lag, borrow = 1, line = 1131199209;
};

template <class T>
T saturated(double v)
{
    return T(std::clamp<double>(v, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

template <class T>
using AddNoise = Status (*)(T *, s32, ImageSize, T, T, u32 *);

/// In raster order, channel by channel; amount() gives what the next element gains.
template <class T, class F>
Image<T> noisy(const Image<T> &image, int used, F amount)
{
    Image<T> result = image;
    for (int y = 0; y < image.shape.size.height; ++y)
        for (int x = 0; x < image.shape.size.width; ++x)
            for (int c = 0; c < used; ++c) {
                const double v = amount(image.shape.size.width);
                if constexpr (std::is_integral_v<T>) result.set(x, y, c, saturated<T>(image(x, y, c) + v));
                else result.set(x, y, c, image(x, y, c) + float(v));
            }
    return result;
}

const ImageSize sizes[] = {{1, 1}, {1, 30}, {2, 3}, {7, 5}, {33, 4}, {600, 2}, {170, 3}};

template <Layout L, class T>
void checkUniform(AddNoise<T> add)
{
    for (ImageSize size : sizes) {
        Image<T> image(Shape{size, 3, true}, L.stored);
        const T low = randomValue<T>(), high = randomValue<T>();
        const u32 first = u32(randomBits());
        Generator g(first);
        using Wide = std::conditional_t<std::is_integral_v<T>, s32, float>;
        const double scale = double(Wide(high) - Wide(low)) * 0x1.0000000000007p-32,
                     middle = double(Wide(low) + Wide(high)) * 0.5;
        const auto expected = noisy(image, L.used, [&](int width) {
            const double v = std::fma(scale, g.draw(), middle);
            if constexpr (std::is_integral_v<T>) return L.stored == 1 && width == 1 ? std::trunc(v) : std::nearbyint(v);
            else return v;
        });
        u32 seed = first;
        ASSERT_EQ(call(add, image.first, image.step, size, low, high, &seed), StatusOk);
        ASSERT_EQ(seed, g.lag);
        ASSERT_TRUE(same(image, expected));
    }
}

template <Layout L, class T>
void checkNormal(AddNoise<T> add)
{
    for (ImageSize size : sizes) {
        Image<T> image(Shape{size, 3, true}, L.stored);
        const T mean = T(randomBits() % 50), deviation = T(randomBits() % 70);
        const u32 first = u32(randomBits());
        Generator g(first);
        double held = 0;
        bool isHeld = false;
        const auto expected = noisy(image, L.used, [&](int) {
            double v = held;
            if (!isHeld) {
                double a, b, square;
                do {
                    a = g.draw() * 4.656612873077e-10, b = g.draw() * 4.656612873077e-10;
                    square = std::fma(b, b, a * a);
                } while (square >= 1 || square == 0);
                const double factor = std::sqrt(-2 * std::log(square) / square);
                v = std::fma(factor, a * deviation, double(mean)), held = std::fma(factor, b * deviation, double(mean));
            }
            isHeld = !isHeld;
            return std::is_integral_v<T> ? std::trunc(v) : v;
        });
        u32 seed = first;
        ASSERT_EQ(call(add, image.first, image.step, size, mean, deviation, &seed), StatusOk);
        ASSERT_EQ(seed, g.lag);
        if constexpr (std::is_integral_v<T>) {
            ASSERT_TRUE(same(image, expected));
        } else {
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < size.width; ++x)
                    for (int c = 0; c < L.stored; ++c) ASSERT_NEAR(image(x, y, c), expected(x, y, c), 1e-4);
        }
    }
}

#define CHECK_NOISE(type, L, name, check) check<L>(axoi##name##_##type##_##L##IR);
#define CHECK_TYPES(name, check)               \
    EACH_LAYOUT(CHECK_NOISE, 8u, name, check)  \
    EACH_LAYOUT(CHECK_NOISE, 16u, name, check) \
    EACH_LAYOUT(CHECK_NOISE, 16s, name, check) \
    EACH_LAYOUT(CHECK_NOISE, 32f, name, check)

TEST(AddRandUniform, followsItsGenerator) { CHECK_TYPES(AddRandUniform, checkUniform); }
TEST(AddRandGauss, followsItsGenerator) { CHECK_TYPES(AddRandGauss, checkNormal); }

TEST(AddRand, givesWhatCallersKnow)
{
    s16 pixels[6]{};
    u32 seed = 1;
    ASSERT_EQ(axoiAddRandUniform_16s_C1IR(pixels, 4, {2, 3}, -32768, 32767, &seed), StatusOk);
    EXPECT_EQ(seed, 4052771753u);
    const s16 uniform[] = {25574, -24239, -26149, 908, -16892, 30296};
    EXPECT_EQ(std::memcmp(pixels, uniform, sizeof pixels), 0);
    s16 few[4]{};
    seed = 1;
    ASSERT_EQ(axoiAddRandGauss_16s_C1IR(few, 4, {2, 2}, 0, 1000, &seed), StatusOk);
    EXPECT_EQ(seed, 3424687328u);
    const s16 normal[] = {-948, 32, 1966, 1308};
    EXPECT_EQ(std::memcmp(few, normal, sizeof few), 0);
}

// A caller may have the processor stop at an overflow, so what happens to lie on the stack isn't computed with.
TEST(AddRand, raisesNothing)
{
    const auto fillStack = []() __attribute__((noinline))
    {
        volatile double garbage[4096];
        for (volatile double &d : garbage) d = std::numeric_limits<double>::max();
    };
    s16 pixels[100]{};
    for (u32 seed = 1, i = 0; i < 20; ++i) {
        fillStack();
        std::feclearexcept(FE_ALL_EXCEPT);
        ASSERT_EQ(axoiAddRandGauss_16s_C1IR(pixels, 200, {100, 1}, 0, 10, &seed), StatusOk);
        EXPECT_FALSE(std::fetestexcept(FE_INVALID | FE_OVERFLOW));
    }
}

TEST(AddRand, refusesInItsOrder)
{
    u8 pixels[12]{};
    u32 seed = 5;
    EXPECT_EQ(axoiAddRandUniform_8u_C1IR(nullptr, 0, {0, 1}, 1, 2, &seed), StatusNullPointer);
    EXPECT_EQ(axoiAddRandUniform_8u_C3IR(nullptr, 0, {0, 1}, 1, 2, &seed), StatusBadSize);
    EXPECT_EQ(axoiAddRandGauss_8u_C4IR(nullptr, 0, {1, 0}, 1, 2, &seed), StatusNullPointer);
    EXPECT_EQ(axoiAddRandGauss_8u_AC4IR(pixels, 0, {1, 0}, 1, 2, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiAddRandGauss_8u_AC4IR(pixels, 0, {1, 0}, 1, 2, &seed), StatusBadSize);
    EXPECT_EQ(axoiAddRandGauss_8u_AC4IR(pixels, 0, {1, 1}, 1, 2, &seed), StatusBadStep);
    EXPECT_EQ(seed, 5u);
}

} // namespace
