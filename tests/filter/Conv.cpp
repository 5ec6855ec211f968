#include <cmath>
#include <vector>

#include "axoi/filter.h"
#include "core/scale.h"
#include "support/bordered.h"
#include "support/junk.h"

using namespace test;

namespace {

template <class T>
using Whole = Status (*)(const T *, s32, ImageSize, const T *, s32, ImageSize, T *, s32, s32, ConvAlgorithm, u8 *);
using Floats = Status (*)(const float *, s32, ImageSize, const float *, s32, ImageSize, float *, s32, ConvAlgorithm,
                          u8 *);

template <class T>
constexpr ElementType typeOf = sizeof(T) == 1   ? ElementType8u
                               : sizeof(T) == 2 ? ElementType16s
                                                : ElementType32f;

ImageSize resultOf(ImageSize a, ImageSize b, bool valid)
{
    if (!valid) return {a.width + b.width - 1, a.height + b.height - 1};
    return {std::abs(a.width - b.width) + 1, std::abs(a.height - b.height) + 1};
}

/// Two images, their convolution by `conv`, and the sums of products that it should give.
template <int C, class T>
struct Case {
    Case(ImageSize first, ImageSize second, ConvAlgorithm word) :
        a(Shape{first, 2, true}, C), b(Shape{second, 1, true}, C), word(word),
        dst(Shape{resultOf(first, second, word & ShapeValid), 3, true}, C)
    {
    }

    template <class F>
    Status run(F conv, auto... divisor)
    {
        s32 bytes = 0;
        const ImageSize first = a.shape.size, second = b.shape.size;
        const Status bad = axoiConvGetBufferSize(first, second, typeOf<T>, C, word, &bytes);
        if (bad) return bad;
        const Pages buffer(std::size_t(bytes) + 1);
        return call(conv, a.first, a.step, first, b.first, b.step, second, dst.first, dst.step, divisor..., word,
                    (u8 *)buffer.end - bytes);
    }

    double sumAt(int x, int y, int c) const
    {
        const ImageSize p = a.shape.size, q = b.shape.size;
        if (word & ShapeValid) x += std::min(p.width, q.width) - 1, y += std::min(p.height, q.height) - 1;
        double sum = 0;
        for (int i = std::max(0, y - p.height + 1); i <= std::min(y, q.height - 1); ++i)
            for (int j = std::max(0, x - p.width + 1); j <= std::min(x, q.width - 1); ++j)
                sum += double(b(j, i, c)) * a(x - j, y - i, c);
        return sum;
    }

    Image<T> a, b;
    ConvAlgorithm word;
    Image<T> dst;
};

/// Exact sums, divided and rounded.
template <int C, class T>
void checkWhole(Whole<T> conv)
{
    for (int i = 0; i < 300 && !testing::Test::HasFailure(); ++i) {
        const bool large = i % 10 == 0, wide = i % 10 == 5, valid = i & 1;
        const ImageSize first = {randomUpTo(large ? 260 : wide ? 1000 : 40), randomUpTo(large ? 40 : 20)};
        ImageSize second = {randomUpTo(large ? 40 : 9), randomUpTo(large ? 40 : 7)};
        if (valid) second = {std::min(first.width, second.width), std::min(first.height, second.height)};
        Case<C, T> c(first, second, (valid ? ShapeValid : ShapeFull) + i / 2 % 3);
        const bool inOrder = sizeof(T) == 2 && C == 1 && !valid; // whose last digits follow rules of their own
        if (inOrder) {
            c.a.fill([](int, int, int) { return randomUpTo(9) - 5; });
            c.b.fill([](int, int, int) { return randomUpTo(9) - 5; });
        }
        const s32 divisor = i % 7 ? randomUpTo(1 + (inOrder ? 20 : 200 * second.width * second.height)) : -3;
        const bool single =
            C == 1 && !valid && c.word != MethodFourier &&
            std::min(first.width, second.width) * (first.width < second.width ? first : second).height == 1;
        const bool halfUp =
            C > 1 && sizeof(T) == 1 && !valid && std::max(first.width, second.width) < 4 && c.word != MethodFourier;
        const Image<T> expected = c.dst.with([&](int x, int y, int k) {
            const double sum = c.sumAt(x, y, k);
            const float quotient = float(sum) * (1 / float(divisor));
            const double whole = single   ? std::trunc(sum / divisor)
                                 : halfUp ? std::floor(quotient + 0.5f)
                                          : std::nearbyint(quotient);
            return saturated<T>(s64(std::clamp(whole, -1e9, 1e9)));
        });
        Status status = -1;
        ASSERT_FALSE(raises([&] { status = c.run(conv, divisor); }));
        ASSERT_EQ(status, StatusOk);
        ASSERT_TRUE(same(c.dst, expected)) << first.width << "x" << first.height << " * " << second.width << "x"
                                           << second.height << ", " << c.word << ", divided by " << divisor;
    }
}

template <int C>
void checkFloats(Floats conv)
{
    for (int i = 0; i < 200 && !testing::Test::HasFailure(); ++i) {
        const bool valid = i & 1, large = i < 60 && i % 5 == 0; // twice by each method
        const ImageSize first = {randomUpTo(large ? 300 : 40), randomUpTo(large ? 90 : 20)};
        ImageSize second = {randomUpTo(large ? 40 : 9), randomUpTo(large ? 40 : 7)};
        if (valid) second = {std::min(first.width, second.width), std::min(first.height, second.height)};
        Case<C, float> c(first, second, (valid ? ShapeValid : ShapeFull) + i / 2 % 3);
        const ImageSize kernel = first.width < second.width ? first : second;
        const bool byTiles = c.word % 256 != MethodDirect && kernel.width * kernel.height >= 121;
        for (Image<float> *image : {&c.a, &c.b})
            image->fill([](int, int, int) { return float(randomUpTo(1000)) / 99; });
        const Image<float> sums = c.dst.with([&](int x, int y, int k) { return c.sumAt(x, y, k); });
        Status status = -1;
        ASSERT_FALSE(raises([&] { status = c.run(conv); }));
        ASSERT_EQ(status, StatusOk);
        float most = 0;
        sums.with([&](int x, int y, int k) { return most = std::max(most, sums(x, y, k)); });
        // Where a result is near enough, it counts as the right one.
        const Image<float> rest = sums.with([&](int x, int y, int k) {
            const float bound = 2e-6f * (byTiles ? most : sums(x, y, k));
            return std::abs(sums(x, y, k) - c.dst(x, y, k)) <= bound ? c.dst(x, y, k) : sums(x, y, k);
        });
        ASSERT_TRUE(same(c.dst, rest)) << first.width << "x" << first.height << " * " << second.width << "x"
                                       << second.height << ", " << c.word;
    }
}

} // namespace

TEST(Conv, dividesExactSumsOfWholeNumbers)
{
    checkWhole<1, u8>(axoiConv_8u_C1R), checkWhole<3, u8>(axoiConv_8u_C3R), checkWhole<4, u8>(axoiConv_8u_C4R);
    checkWhole<1, s16>(axoiConv_16s_C1R), checkWhole<3, s16>(axoiConv_16s_C3R), checkWhole<4, s16>(axoiConv_16s_C4R);
}

TEST(Conv, addsUpFloats)
{
    checkFloats<1>(axoiConv_32f_C1R), checkFloats<3>(axoiConv_32f_C3R), checkFloats<4>(axoiConv_32f_C4R);
}

TEST(Conv, keepsSumsBeyond32Bits)
{
    Case<1, u8> white({200, 190}, {200, 190}, ShapeValid);
    for (Image<u8> *image : {&white.a, &white.b}) image->fill([](int, int, int) { return 255; });
    EXPECT_EQ(white.run(axoiConv_8u_C1R, 200 * 190 * 255), StatusOk);
    EXPECT_EQ(white.dst(0, 0), 255);
}

TEST(Conv, leavesImagesWhoseKernelIsItsDivisor)
{
    for (int tap = 1; tap < 256; ++tap) {
        Case<1, u8> same({256, 1}, {1, 1}, ShapeFull);
        same.a.fill([](int x, int, int) { return x; });
        same.b.fill([=](int, int, int) { return tap; });
        EXPECT_EQ(same.run(axoiConv_8u_C1R, tap), StatusOk);
        for (int x = 0; x < 256; ++x) ASSERT_EQ(same.dst(x, 0), x) << tap;
    }
}

/// One channel of 16s keeps the order of its roundings.
TEST(Conv, roundsLargeSumsInTheirOrder)
{
    const struct {
        ImageSize kernelSize, imageSize;
        std::vector<std::pair<int, int>> taps, pixels; // place and value; the others are 0
        s32 divisor;
        std::vector<std::pair<int, int>> results;
    } cases[] = {
        {{3, 1},
         {3, 1},
         {{0, 26031}, {1, 20797}, {2, -26087}},
         {{0, 23277}, {1, 22287}, {2, 29888}},
         65536,
         {{0, 9246}, {1, 16239}, {2, 9679}, {3, 613}, {4, -11897}}},
        {{6, 1}, {6, 1}, {{0, 32765}, {5, -21554}}, {{0, 29235}, {5, 19232}}, 1, {{5, 5248}}},
        {{6, 1}, {8, 1}, {{0, 32765}, {5, -21554}}, {{0, 29235}, {5, 19232}}, 1, {{5, 5280}}},
        {{2, 1},
         {5, 1},
         {{0, 24929}, {1, 1}},
         {{0, 1}, {1, 21536}, {3, 1}, {4, 21536}},
         16448,
         {{1, 32641}, {4, 32640}}},
        {{8, 1},
         {9, 1},
         {{0, 24929}, {1, 1}},
         {{0, 1}, {1, 21536}, {7, 1}, {8, 21536}},
         16448,
         {{1, 32641}, {8, 32640}}},
        {{2, 2},
         {12, 2},
         {{0, 1}, {2, 24929}, {3, 1}},
         {{1, 21536}, {9, 21536}, {13, 1}, {21, 1}},
         16448,
         {{14, 32641}, {22, 32640}}},
        {{9, 2}, {9, 2}, {{0, 1}, {9, 4097}}, {{0, 4097}, {9, 1}}, 8194, {{0, 0}, {17, 2048}, {34, 0}}},
    };
    for (const auto &c : cases) {
        Case<1, s16> image(c.imageSize, c.kernelSize, ShapeFull);
        const auto lay = [](Image<s16> &to, const std::vector<std::pair<int, int>> &values) {
            to.fill([](int, int, int) { return 0; });
            for (auto [at, value] : values) to.set(at % to.shape.size.width, at / to.shape.size.width, 0, s16(value));
        };
        lay(image.a, c.pixels), lay(image.b, c.taps);
        EXPECT_EQ(image.run(axoiConv_16s_C1R, c.divisor), StatusOk);
        const int width = image.dst.shape.size.width;
        for (auto [at, value] : c.results)
            EXPECT_EQ(image.dst(at % width, at / width), value) << "taps " << c.kernelSize.width << ", result " << at;
    }
}

TEST(Conv, refusesBadArguments)
{
    u8 image[16]{}, dst[64], buffer[4096];
    const auto conv = [&](const u8 *second, s32 step, ImageSize size, u8 *work, s32 divisor, ConvAlgorithm word) {
        return axoiConv_8u_C1R(image, 4, {4, 4}, second, step, size, dst, 8, divisor, word, work);
    };
    EXPECT_EQ(conv(nullptr, 0, {0, 1}, nullptr, 0, 3), StatusNullPointer);
    EXPECT_EQ(conv(image, 0, {0, 1}, nullptr, 0, 3), StatusBadSize);
    EXPECT_EQ(conv(image, 0, {1, 1}, nullptr, 0, 3), StatusBadStep);
    EXPECT_EQ(conv(image, 4, {1, 1}, nullptr, 0, 3), StatusNullPointer);
    EXPECT_EQ(conv(image, 4, {1, 1}, buffer, 0, 3), StatusZeroDivisor);
    EXPECT_EQ(conv(image, 4, {1, 1}, buffer, 1, 3), StatusBadAlgorithmBits);
    EXPECT_EQ(conv(image, 4, {1, 1}, buffer, 1, ShapeSame), StatusBadAlgorithmBits);
    EXPECT_EQ(conv(image, 4, {5, 3}, buffer, 1, ShapeValid), StatusBadSize);
    EXPECT_EQ(
        axoiConv_32f_C1R((float *)image, 4, {0x7FFFFFFF, 1}, (float *)image, 4, {2, 1}, (float *)dst, 4, 0, buffer),
        StatusSizeOverflow);
    constexpr ImageSize most = {1 << 30, 1 << 30};
    s32 bytes;
    EXPECT_EQ(axoiConvGetBufferSize(most, most, ElementType8u, 1, MethodDirect | ShapeValid, &bytes),
              StatusSizeOverflow);
}
