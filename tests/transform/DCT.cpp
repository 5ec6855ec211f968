#include <axoi/transform.h>

#include <cmath>
#include <numbers>
#include <vector>

#include "support/image.h"
#include "support/junk.h"

using namespace test;

namespace {

/// Memory of a size that ends where readable memory does, from an odd address on.
struct Block {
    explicit Block(s32 size) : image(Shape{{std::max(size, 1), 1}, 0, true}) {}
    template <class T>
    operator T *() const
    {
        return (T *)image.first;
    }
    Image<u8> image;
};

using Call = Status (*)(const float *, s32, float *, s32, const Dct2DSpec *, u8 *);

const struct {
    Call forward, inverse;
    int channels, used;
} layouts[] = {{axoiDCTFwd_32f_C1R, axoiDCTInv_32f_C1R, 1, 1},
               {axoiDCTFwd_32f_C3R, axoiDCTInv_32f_C3R, 3, 3},
               {axoiDCTFwd_32f_C4R, axoiDCTInv_32f_C4R, 4, 4},
               {axoiDCTFwd_32f_AC4R, axoiDCTInv_32f_AC4R, 4, 3}};

struct Transform {
    Transform(ImageSize size, bool inverse) : spec(query(size, inverse, 0)), buffer(query(size, inverse, 2))
    {
        const Block init(query(size, inverse, 1));
        EXPECT_EQ((inverse ? axoiDCTInvInit_32f : axoiDCTFwdInit_32f)(spec, size, init), StatusOk);
    }
    static s32 query(ImageSize size, bool inverse, int which)
    {
        s32 sizes[3];
        EXPECT_EQ((inverse ? axoiDCTInvGetSize_32f : axoiDCTFwdGetSize_32f)(size, sizes, sizes + 1, sizes + 2),
                  StatusOk);
        return sizes[which];
    }
    Block spec, buffer;
};

/// One axis by its definition.
void define(std::vector<double> &x, int first, int step, int n, bool inverse)
{
    std::vector<double> result(n), cosines(4 * n);
    for (int i = 0; i < 4 * n; ++i) cosines[i] = std::cos(std::numbers::pi * i / (2 * n));
    for (int k = 0; k < n; ++k)
        for (int j = 0; j < n; ++j) {
            const double weight = std::sqrt((k ? 2.0 : 1.0) / n) * cosines[(2 * j + 1) * k % (4 * n)];
            if (inverse) result[j] += weight * x[first + k * step];
            else result[k] += weight * x[first + j * step];
        }
    for (int k = 0; k < n; ++k) x[first + k * step] = result[k];
}

void check(ImageSize size, int channels, int used, bool inverse, Call transform, bool inPlace)
{
    const Transform t(size, inverse);
    Image<float> src(Shape{size, 1, true}, channels), dst(Shape{size, inPlace ? 1 : 3, true}, channels);
    src.fill([](int, int, int) { return float(s32(randomBits()) >> 8) / 65536; });
    Image<float> result = inPlace ? src : dst;
    for (int i = 0; i < size.width * size.height; ++i) // an alpha may be no number
        if (used < channels) result.set(i % size.width, i / size.width, used, INFINITY);
    const Image<float> before = result;
    EXPECT_FALSE(raises([&] {
        ASSERT_EQ(
            call(transform, inPlace ? result.first : src.first, src.step, result.first, result.step, t.spec, t.buffer),
            StatusOk);
    }));
    auto expected = before;
    for (int c = 0; c < used; ++c) {
        std::vector<double> x(std::size_t(size.width) * size.height);
        for (int y = 0; y < size.height; ++y)
            for (int i = 0; i < size.width; ++i) x[y * size.width + i] = src(i, y, c);
        for (int y = 0; y < size.height; ++y) define(x, y * size.width, 1, size.width, inverse);
        for (int i = 0; i < size.width; ++i) define(x, i, size.width, size.height, inverse);
        double error = 0, power = 0;
        for (int y = 0; y < size.height; ++y)
            for (int i = 0; i < size.width; ++i) {
                const double exact = x[y * size.width + i], difference = result(i, y, c) - exact;
                error += difference * difference, power += exact * exact;
                expected.set(i, y, c, result(i, y, c));
            }
        EXPECT_LE(std::sqrt(error / power), 5e-7) << size.width << "x" << size.height << ", channel " << c;
    }
    EXPECT_TRUE(same(result, expected)); // nothing else was written
}

} // namespace

TEST(DCT, transformsImagesOfAnySize)
{
    const int lengths[] = {1,  2,  3,  4,  5,  7,  8,  9,  12, 16, 17, 24,  31, 32,
                           35, 36, 37, 48, 49, 60, 64, 66, 67, 74, 97, 100, 128};
    std::vector<ImageSize> sizes{{8, 8}};
    for (int i = 0; i < int(std::size(lengths)); ++i)
        sizes.push_back({lengths[i], lengths[(i * 7 + 3) % std::size(lengths)]});
    for (int i = 0; i < int(std::size(sizes)); ++i)
        for (bool inverse : {false, true}) {
            bool inPlace = i % 2;
            for (auto [forward, back, channels, used] : layouts) {
                check(sizes[i], channels, used, inverse, inverse ? back : forward, inPlace);
                inPlace = !inPlace;
            }
        }
    check({1024, 3}, 1, 1, false, axoiDCTFwd_32f_C1R, false);
    check({3, 1026}, 4, 4, false, axoiDCTFwd_32f_C4R, false);
    check({3, 1031}, 4, 3, true, axoiDCTInv_32f_AC4R, false);
}

// Odd lengths take two rows or columns at once, which must have nothing to do with other channels or with the step.
TEST(DCT, givesTheSameBitsWhateverLiesBesideAChannel)
{
    for (ImageSize size : {ImageSize{6, 37}, {8, 41}, {11, 1025}, {49, 33}, {49, 61}, {101, 36}})
        for (bool inverse : {false, true})
            for (auto [forward, back, channels, used] : layouts) {
                const Transform t(size, inverse);
                const auto transformed = [&](const Image<float> &src, Image<float> dst) {
                    EXPECT_EQ((inverse ? back : forward)(src.first, src.step, dst.first, dst.step, t.spec, t.buffer),
                              StatusOk);
                    return dst;
                };
                const Image<float> src(size, channels), dst(Shape{size, 1024 - size.width * channels}, channels);
                const Image<float> result = transformed(src, dst), dense = transformed(src, src);
                EXPECT_TRUE(same(result, result.with([&](int x, int y, int c) { return dense(x, y, c); }, used)));
                for (int loud = 0; loud < channels; ++loud)
                    for (float factor : {1e6f, INFINITY}) {
                        const auto louder = [&](int x, int y, int c) {
                            return src(x, y, c) * (c == loud ? factor : 1);
                        };
                        const Image<float> beside = transformed(src.with(louder), dst);
                        const auto mixed = [&](int x, int y, int c) { return (c == loud ? beside : result)(x, y, c); };
                        EXPECT_TRUE(same(beside, result.with(mixed)));
                    }
            }
}

TEST(DCT, leavesNoErrorsOfFrequency0InOthers)
{
    const Transform t({64, 45}, false);
    Image<float> image(ImageSize{64, 45}, 3);
    image.fill([](int, int y, int c) { return 1000 + y * y + c; });
    EXPECT_EQ(axoiDCTFwd_32f_C3R(image.first, image.step, image.first, image.step, t.spec, t.buffer), StatusOk);
    EXPECT_TRUE(same(image, image.with([&](int x, int y, int c) { return x ? 0 * image(x, y, c) : image(x, y, c); })));
}

TEST(DCT, tellsItsSizes)
{
    const auto sizes = [](ImageSize size) {
        std::vector<s32> all(4, 7);
        all[0] = axoiDCTFwdGetSize_32f(size, &all[1], &all[2], &all[3]);
        return all;
    };
    EXPECT_EQ(sizes({8, 8}), (std::vector{0, 128, 0, 1088}));
    EXPECT_EQ(sizes({35, 35}), (std::vector{0, 896, 0, 1408}));
    EXPECT_EQ(sizes({0, 8}), (std::vector{-6, 7, 7, 7}));
    EXPECT_EQ(sizes({33554432 + 1, 1}), (std::vector{-6, 7, 7, 7}));
    EXPECT_EQ(sizes({1 << 27, 1 << 27}), (std::vector{-232, 7, 7, 7}));
    EXPECT_GT(sizes({37, 4})[2], 0);
}

TEST(DCT, refusesInItsOrder)
{
    const ImageSize size = {37, 3};
    const Transform forward(size, false);
    float x[111] = {};
    const auto run = [&](Call call, const float *src, s32 step, const Dct2DSpec *spec, bool buffer) {
        return call(src, step, x, 148, spec, buffer ? (u8 *)forward.buffer : nullptr);
    };
    const Dct2DSpec *const spec = forward.spec;
    EXPECT_EQ(run(axoiDCTFwd_32f_C1R, x, 0, nullptr, false), StatusNullPointer);
    EXPECT_EQ(run(axoiDCTInv_32f_C1R, nullptr, 0, spec, false), StatusSpecMismatch);
    EXPECT_EQ(run(axoiDCTInv_32f_C4R, nullptr, 0, spec, false), StatusNullPointer);
    EXPECT_EQ(run(axoiDCTFwd_32f_C1R, x, 0, spec, false), StatusBadStep);
    EXPECT_EQ(run(axoiDCTFwd_32f_C1R, x, 148, spec, false), StatusNullPointer);
    // A specification whose making failed is none.
    EXPECT_EQ(axoiDCTFwdInit_32f(forward.spec, size, nullptr), StatusNullPointer);
    EXPECT_EQ(run(axoiDCTFwd_32f_C1R, x, 148, spec, true), StatusSpecMismatch);
}
