#include "composition.h"
#include "core/control.h"
#include "support/forms.h"
#include "support/image.h"
#include "support/junk.h"

using namespace test;

namespace {

/// From 0 on, but for 16s, where others count as they come.
template <class T>
T randomAlpha()
{
    if constexpr (std::is_floating_point_v<T>) return T(randomBits() % 1025) / 1024;
    else if constexpr (std::is_same_v<T, s16>) return randomValue<T>();
    else return T(randomValue<T>() & std::numeric_limits<T>::max());
}
template <class T>
Image<T> randomPixels(Shape shape, int channels)
{
    Image<T> image(shape, channels);
    image.fill([&](int, int, int c) {
        if (c == 3 || channels == 1) return randomAlpha<T>();
        return std::is_floating_point_v<T> ? T(T(randomBits() % 4097) / 4096) : randomValue<T>();
    });
    return image;
}

template <class T>
using Compose = Status (*)(const T *, s32, const T *, s32, T *, s32, ImageSize, AlphaOp);

template <class T>
void checkPixels(Compose<T> compose, Status (*inPlace)(const T *, s32, T *, s32, ImageSize, AlphaOp), Compose<T> alphas)
{
    int next = 0;
    sweep([&](Shape shape) {
        for (int i = 0; i < 3; ++i) {
            const AlphaOp op = next++ % 12;
            const auto a = randomPixels<T>(shape, 4), b = randomPixels<T>(shape, 4);
            Image<T> dst(shape, 4), second = b;
            const auto pixel = [&](int x, int y, int c) {
                return c < 3 ? composed(op, a(x, y, c), a(x, y, 3), b(x, y, c), b(x, y, 3), Pixel)
                             : composedAlpha(op, a(x, y, 3), b(x, y, 3), Pixel);
            };
            const auto expected = dst.with(pixel), expectedInPlace = second.with(pixel);
            ASSERT_EQ(call(compose, a.first, a.step, b.first, b.step, dst.first, dst.step, shape.size, op), StatusOk);
            ASSERT_TRUE(same(dst, expected)) << "operation " << op;
            ASSERT_EQ(call(inPlace, a.first, a.step, second.first, second.step, shape.size, op), StatusOk);
            ASSERT_TRUE(same(second, expectedInPlace)) << "operation " << op;

            const auto first = randomPixels<T>(shape, 1), other = randomPixels<T>(shape, 1);
            Image<T> alpha(shape);
            const auto expectedAlpha =
                alpha.with([&](int x, int y, int) { return composedAlpha(op, first(x, y), other(x, y), Plane); });
            ASSERT_EQ(
                call(alphas, first.first, first.step, other.first, other.step, alpha.first, alpha.step, shape.size, op),
                StatusOk);
            ASSERT_TRUE(same(alpha, expectedAlpha)) << "operation " << op;
        }
    });
}

TEST(AlphaComp, composesPixels)
{
#define CHECK_PIXELS(type) \
    checkPixels(axoiAlphaComp_##type##_AC4R, axoiAlphaComp_##type##_AC4IR, axoiAlphaComp_##type##_AC1R)
    CHECK_PIXELS(8u);
    CHECK_PIXELS(16u);
    CHECK_PIXELS(16s);
    CHECK_PIXELS(32u);
    CHECK_PIXELS(32s);
    CHECK_PIXELS(32f);
}

TEST(AlphaComp, raisesNothingOverIntegers)
{
    const ImageSize size{33, 5};
    const Image<s32> a(size, 4), b(size, 4);
    Image<s32> dst(size, 4);
    for (AlphaOp op = AlphaOpOver; op <= AlphaOpPlusPremul; ++op)
        EXPECT_FALSE(raises([&] {
            axoiAlphaComp_32s_AC4R(a.first, a.step, b.first, b.step, dst.first, dst.step, size, op);
        })) << "operation "
            << op;
}

// Alphas below 0 give colours beyond any range, but not to their neighbours.
TEST(AlphaComp, keepsPixelsApart)
{
    const ImageSize size{8, 1};
    constexpr s32 least = std::numeric_limits<s32>::min(), most = std::numeric_limits<s32>::max();
    const Image<s32> a = Image<s32>(size).with([=](int x, int, int) { return x % 2 ? 100 : least; });
    const Image<s32> b = a.with([=](int x, int, int) { return x % 2 ? most : x % 4 ? -1 : least; });
    for (AlphaOp op = AlphaOpOver; op <= AlphaOpPlusPremul; ++op) {
        Image<s32> together(size), alone = together;
        ASSERT_EQ(axoiAlphaComp_32s_AC1R(a.first, 0, b.first, 0, together.first, 0, size, op), StatusOk);
        for (int x = 0; x < size.width; ++x)
            axoiAlphaComp_32s_AC1R(a.first + x, 0, b.first + x, 0, alone.first + x, 0, {1, 1}, op);
        EXPECT_TRUE(same(together, alone)) << "operation " << op;
    }
}

// The factor for an alpha's fraction is the same in any mode.
TEST(AlphaComp, keepsOpaquePixelsWhereItsCallerRoundsUp)
{
    const ImageSize size{33, 5};
    const Image<u16> a = Image<u16>(size, 4).with([](int, int, int c) { return c < 3 ? randomValue<u16>() : 65535; });
    const Image<u16> b = a.with([](int, int, int) { return 0; });
    Image<u16> dst = b;
    const FloatControl control(RoundingBits, RoundUp);
    ASSERT_EQ(axoiAlphaComp_16u_AC4R(a.first, a.step, b.first, b.step, dst.first, dst.step, size, AlphaOpPlus), 0);
    EXPECT_TRUE(same(dst, a));
}

TEST(AlphaComp, rounds16BitQuotientsToTheNearestInAnyMode)
{
    const ImageSize size{33, 5};
    const Image<u16> a(size, 4), b(size, 4);
    for (AlphaOp op = AlphaOpPlus; op <= AlphaOpPlusPremul; ++op) {
        Image<u16> expected(size, 4), dst = expected;
        axoiAlphaComp_16u_AC4R(a.first, a.step, b.first, b.step, expected.first, expected.step, size, op);
        const FloatControl control(RoundingBits, RoundUp);
        call(axoiAlphaComp_16u_AC4R, a.first, a.step, b.first, b.step, dst.first, dst.step, size, op);
        EXPECT_TRUE(same(dst, expected)) << "operation " << op;
    }
}

/// Four planes that lie alike.
template <class T>
struct Planes {
    explicit Planes(Shape shape)
    {
        for (int c = 0; c < 4; ++c) images.push_back(randomPixels<T>(shape, 1));
        point();
    }
    Planes(const Planes &other) : images(other.images) { point(); }
    void point()
    {
        for (int c = 0; c < 4; ++c) first[c] = images[std::size_t(c)].first;
    }
    T operator()(int x, int y, int c) const { return images[std::size_t(c)](x, y); }

    std::vector<Image<T>> images;
    T *first[4];
};

template <class T, class F, class G, class H, class I>
void checkPlanes(F compose, G inPlace, H composeC, I inPlaceC)
{
    for (AlphaOp op = 0; op < 12; ++op) {
        const Shape shape{{37, 3}, 2, true};
        const Planes<T> a(shape), b(shape);
        const T alpha = randomAlpha<T>(), other = randomAlpha<T>();
        Planes<T> dst(shape), second = b, constants = dst, secondConstants = b;
        const s32 step = a.images[0].step;
        ASSERT_EQ(call(compose, a.first, step, b.first, step, dst.first, step, shape.size, op), StatusOk);
        ASSERT_EQ(call(inPlace, a.first, step, second.first, step, shape.size, op), StatusOk);
        ASSERT_EQ(call(composeC, a.first, step, alpha, b.first, step, other, constants.first, step, shape.size, op),
                  StatusOk);
        ASSERT_EQ(call(inPlaceC, a.first, step, alpha, secondConstants.first, step, other, shape.size, op), StatusOk);
        for (int y = 0; y < shape.size.height; ++y)
            for (int x = 0; x < shape.size.width; ++x) {
                for (int c = 0; c < 3; ++c) {
                    ASSERT_EQ(dst(x, y, c), composed(op, a(x, y, c), a(x, y, 3), b(x, y, c), b(x, y, 3), Plane)) << op;
                    ASSERT_EQ(second(x, y, c), dst(x, y, c)) << op;
                    ASSERT_EQ(constants(x, y, c), composed(op, a(x, y, c), alpha, b(x, y, c), other, Constants)) << op;
                    ASSERT_EQ(secondConstants(x, y, c), constants(x, y, c)) << op;
                }
                ASSERT_EQ(dst(x, y, 3), composedAlpha(op, a(x, y, 3), b(x, y, 3), Plane)) << op;
                ASSERT_EQ(second(x, y, 3), dst(x, y, 3)) << op;
                ASSERT_EQ(secondConstants(x, y, 3), b(x, y, 3)) << op;
            }
    }
}

TEST(AlphaComp, composesPlanes)
{
    checkPlanes<u8>(axoiAlphaComp_8u_AP4R, axoiAlphaComp_8u_AP4IR, axoiAlphaCompC_8u_AP4R, axoiAlphaCompC_8u_AP4IR);
    checkPlanes<u16>(axoiAlphaComp_16u_AP4R, axoiAlphaComp_16u_AP4IR, axoiAlphaCompC_16u_AP4R,
                     axoiAlphaCompC_16u_AP4IR);
}

template <Layout L, class T>
void checkConstants(Status (*compose)(const T *, s32, T, const T *, s32, T, T *, s32, ImageSize, AlphaOp),
                    Status (*inPlace)(const T *, s32, T, T *, s32, T, ImageSize, AlphaOp))
{
    int next = 0;
    sweep([&](Shape shape) {
        const AlphaOp op = next++ % 12;
        const T alpha = next % 5 ? randomAlpha<T>() : T(0), other = randomAlpha<T>();
        const Image<T> a(shape, L.stored), b(shape, L.stored);
        Image<T> dst(shape, L.stored), second = b;
        const auto pixel = [&](int x, int y, int c) {
            return composed(op, a(x, y, c), alpha, b(x, y, c), other, L.hasAlpha() ? PixelConstants : Constants);
        };
        const auto expected = dst.with(pixel, L.used), expectedInPlace = second.with(pixel, L.used);
        ASSERT_EQ(call(compose, a.first, a.step, alpha, b.first, b.step, other, dst.first, dst.step, shape.size, op),
                  StatusOk);
        ASSERT_TRUE(same(dst, expected)) << "operation " << op;
        ASSERT_EQ(call(inPlace, a.first, a.step, alpha, second.first, second.step, other, shape.size, op), StatusOk);
        ASSERT_TRUE(same(second, expectedInPlace)) << "operation " << op;
    });
}

#define CHECK_CONSTANTS(type, L, ...) \
    checkConstants<L>(axoiAlphaCompC_##type##_##L##R, axoiAlphaCompC_##type##_##L##IR);

TEST(AlphaCompC, composesWithConstantAlphas)
{
    EACH_LAYOUT(CHECK_CONSTANTS, 8u, );
    EACH_LAYOUT(CHECK_CONSTANTS, 16u, );
    CHECK_CONSTANTS(16s, C1)
    CHECK_CONSTANTS(32u, C1)
    CHECK_CONSTANTS(32s, C1)
    CHECK_CONSTANTS(32f, C1)
}

TEST(AlphaCompC, leavesAnImageAloneThatIsNotSeen)
{
    const u8 pixels[40]{};
    u8 dst[40];
    const auto nowhere = (const u8 *)16;
    EXPECT_EQ(axoiAlphaCompC_8u_C1R(pixels, 40, 3, nowhere, 40, 4, dst, 40, {40, 1}, AlphaOpIn), StatusOk);
    EXPECT_EQ(axoiAlphaCompC_8u_C1R(pixels, 40, 3, nowhere, 40, 4, dst, 40, {40, 1}, AlphaOpOutPremul), StatusOk);
}

TEST(AlphaComp, refusesInItsOrder)
{
    u8 pixels[4]{};
    const auto run = [&](u8 *dst, ImageSize size, AlphaOp op) {
        return axoiAlphaComp_8u_AC4R(pixels, 0, pixels, 0, dst, 0, size, op);
    };
    EXPECT_EQ(run(nullptr, {0, 1}, 12), StatusNullPointer);
    EXPECT_EQ(run(pixels, {0, 1}, 12), StatusBadSize);
    EXPECT_EQ(run(pixels, {1, 1}, 12), StatusBadAlphaOp);
    EXPECT_EQ(run(pixels, {1, 1}, -1), StatusBadAlphaOp);
    u8 *const planes[] = {pixels, pixels, pixels, nullptr};
    EXPECT_EQ(axoiAlphaComp_8u_AP4IR(planes, 4, planes, 4, {1, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiAlphaCompC_8u_AP4IR(planes, 4, 1, planes, 4, 1, {1, 1}, 0), StatusNullPointer);
}

// ---- Premultiplication ----

template <class T, class F, class G>
void checkPremultiplied(F premultiply, G inPlace)
{
    sweep([&](Shape shape) {
        const auto src = randomPixels<T>(shape, 4);
        Image<T> dst(shape, 4), image = src;
        const auto pixel = [&](int x, int y, int c) {
            return c < 3 ? composed(AlphaOpInPremul, src(x, y, c), src(x, y, 3), T(0), src(x, y, 3), Plane)
                         : src(x, y, 3);
        };
        const auto expected = dst.with(pixel), expectedInPlace = image.with(pixel);
        ASSERT_EQ(call(premultiply, src.first, src.step, dst.first, dst.step, shape.size), StatusOk);
        ASSERT_TRUE(same(dst, expected));
        ASSERT_EQ(call(inPlace, image.first, image.step, shape.size), StatusOk);
        ASSERT_TRUE(same(image, expectedInPlace));
    });
}
template <Layout L, class T>
void checkPremultipliedC(Status (*premultiply)(const T *, s32, T, T *, s32, ImageSize),
                         Status (*inPlace)(T, T *, s32, ImageSize))
{
    sweep([&](Shape shape) {
        const Image<T> src(shape, L.stored);
        const T alpha = randomValue<T>();
        Image<T> dst(shape, L.stored), image = src;
        const auto pixel = [&](int x, int y, int c) {
            return c < L.used ? composed(AlphaOpInPremul, src(x, y, c), alpha, T(0), alpha, Plane) : alpha;
        };
        const auto expected = dst.with(pixel), expectedInPlace = image.with(pixel);
        ASSERT_EQ(call(premultiply, src.first, src.step, alpha, dst.first, dst.step, shape.size), StatusOk);
        ASSERT_TRUE(same(dst, expected));
        ASSERT_EQ(call(inPlace, alpha, image.first, image.step, shape.size), StatusOk);
        ASSERT_TRUE(same(image, expectedInPlace));
    });
}
#define CHECK_PREMULTIPLIED_C(type, L, ...) \
    checkPremultipliedC<L>(axoiAlphaPremulC_##type##_##L##R, axoiAlphaPremulC_##type##_##L##IR);

template <class T, class F, class G, class H, class I>
void checkPremultipliedPlanes(F premultiply, G inPlace, H premultiplyC, I inPlaceC)
{
    const Shape shape{{50, 2}, 3, true};
    const Planes<T> src(shape);
    Planes<T> dst(shape), image = src, constant(shape), constantImage = src;
    const s32 step = src.images[0].step;
    const T alpha = 177;
    ASSERT_EQ(call(premultiply, src.first, step, dst.first, step, shape.size), StatusOk);
    ASSERT_EQ(call(inPlace, image.first, step, shape.size), StatusOk);
    ASSERT_EQ(call(premultiplyC, src.first, step, alpha, constant.first, step, shape.size), StatusOk);
    ASSERT_EQ(call(inPlaceC, alpha, constantImage.first, step, shape.size), StatusOk);
    for (int y = 0; y < 2; ++y)
        for (int x = 0; x < 50; ++x)
            for (int c = 0; c < 4; ++c) {
                const T v = src(x, y, c), a = src(x, y, 3);
                ASSERT_EQ(dst(x, y, c), c < 3 ? composed(AlphaOpInPremul, v, a, T(0), a, Plane) : a);
                ASSERT_EQ(image(x, y, c), dst(x, y, c));
                ASSERT_EQ(constant(x, y, c), c < 3 ? composed(AlphaOpInPremul, v, alpha, T(0), alpha, Plane) : alpha);
                ASSERT_EQ(constantImage(x, y, c), constant(x, y, c));
            }
}

TEST(AlphaPremul, multipliesByAlpha)
{
    checkPremultiplied<u8>(axoiAlphaPremul_8u_AC4R, axoiAlphaPremul_8u_AC4IR);
    checkPremultiplied<u16>(axoiAlphaPremul_16u_AC4R, axoiAlphaPremul_16u_AC4IR);
    EACH_LAYOUT(CHECK_PREMULTIPLIED_C, 8u, );
    EACH_LAYOUT(CHECK_PREMULTIPLIED_C, 16u, );
    checkPremultipliedPlanes<u8>(axoiAlphaPremul_8u_AP4R, axoiAlphaPremul_8u_AP4IR, axoiAlphaPremulC_8u_AP4R,
                                 axoiAlphaPremulC_8u_AP4IR);
    checkPremultipliedPlanes<u16>(axoiAlphaPremul_16u_AP4R, axoiAlphaPremul_16u_AP4IR, axoiAlphaPremulC_16u_AP4R,
                                  axoiAlphaPremulC_16u_AP4IR);
}

// ---- Colour keys ----

template <class T, class F>
void checkKey(F compose, int channels)
{
    sweep([&](Shape shape) {
        const Image<T> b(shape, channels);
        Image<T> a(shape, channels), dst(shape, channels);
        a.fill([](int, int, int) { return T(randomBits() % 2); });
        T key[4];
        for (T &k : key) k = T(randomBits() % 2);
        const auto expected = dst.with([&](int x, int y, int c) {
            bool isKey = true;
            for (int i = 0; i < channels; ++i) isKey &= a(x, y, i) == key[i];
            return isKey ? b(x, y, c) : a(x, y, c);
        });
        ASSERT_EQ(compose(a, b, dst, key), StatusOk);
        ASSERT_TRUE(same(dst, expected));
    });
}
#define CHECK_KEY(T, type)                                                                                \
    checkKey<T>(                                                                                          \
        [](auto &a, auto &b, auto &d, const T *key) {                                                     \
            return call(axoiCompColorKey_##type##_C1R, a.first, a.step, b.first, b.step, d.first, d.step, \
                        d.shape.size, *key);                                                              \
        },                                                                                                \
        1);                                                                                               \
    checkKey<T>(                                                                                          \
        [](auto &a, auto &b, auto &d, const T *key) {                                                     \
            return call(axoiCompColorKey_##type##_C3R, a.first, a.step, b.first, b.step, d.first, d.step, \
                        d.shape.size, key);                                                               \
        },                                                                                                \
        3);                                                                                               \
    checkKey<T>(                                                                                          \
        [](auto &a, auto &b, auto &d, const T *key) {                                                     \
            return call(axoiCompColorKey_##type##_C4R, a.first, a.step, b.first, b.step, d.first, d.step, \
                        d.shape.size, key);                                                               \
        },                                                                                                \
        4);

TEST(CompColorKey, showsTheSecondImageThroughTheKey)
{
    CHECK_KEY(u8, 8u)
    CHECK_KEY(u16, 16u)
    CHECK_KEY(s16, 16s)
    u8 pixel[1]{};
    EXPECT_EQ(axoiCompColorKey_8u_C1R(pixel, 0, pixel, 1, nullptr, 1, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiCompColorKey_8u_C1R(pixel, 0, pixel, 1, pixel, 1, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(axoiCompColorKey_8u_C1R(pixel, 0, pixel, 1, pixel, 1, {1, 1}, 0), StatusBadStep);
}

TEST(AlphaCompColorKey, composesAroundTheKey)
{
    const auto expectedValue = [](AlphaOp op, int x, int a, int y, int b) -> u8 {
        const int A = 255 - a, B = 255 - b;
        constexpr float unit = 1 / 65025.f;
        const auto rounded = [](float v) { return u8(std::min(255.f, std::nearbyint(v))); };
        switch (op) {
        case AlphaOpOver:
            return composed(op, u8(x), u8(a), u8(y), u8(b), Pixel);
        case AlphaOpIn:
            return rounded(float(a) * unit * float(b) * float(x));
        case AlphaOpOut:
            return rounded(float(a) * unit * float(B) * float(x));
        case AlphaOpAtop:
            return rounded(float(x * a * b + y * b * A) * unit);
        case AlphaOpXor:
            return rounded(float(x * a * B + y * b * A) * unit);
        default:
            return rounded(float(x * a + y * b) * (1 / 255.f));
        }
    };
    int next = 0;
    sweep([&](Shape shape) {
        const AlphaOp op = next++ % 6;
        Image<u8> a(shape, 4);
        const Image<u8> b(shape, 4);
        Image<u8> dst(shape, 4);
        const u8 alpha = u8(randomBits()), other = u8(randomBits()), key[] = {1, 0, 1, 0};
        if (next % 2) a.fill([](int, int, int) { return randomBits() % 2; });
        const auto expected = dst.with(
            [&](int x, int y, int c) {
                const bool isKey = a(x, y, 0) == 1 && a(x, y, 1) == 0 && a(x, y, 2) == 1 && a(x, y, 3) == 0;
                return isKey ? b(x, y, c) : expectedValue(op, a(x, y, c), alpha, b(x, y, c), other);
            },
            3);
        ASSERT_EQ(call(axoiAlphaCompColorKey_8u_AC4R, a.first, a.step, alpha, b.first, b.step, other, dst.first,
                       dst.step, shape.size, key, op),
                  StatusOk);
        ASSERT_TRUE(same(dst, expected)) << "operation " << op;
    });
    u8 pixel[4]{};
    EXPECT_EQ(axoiAlphaCompColorKey_8u_AC4R(pixel, 0, 1, pixel, 0, 1, pixel, 0, {1, 1}, pixel, 6), StatusBadAlphaOp);
}

} // namespace
