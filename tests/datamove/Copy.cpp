#include <atomic>
#include <thread>

#include "axocore.h"
#include "datamove/moves.h"

using namespace test;

/// A small cache, so that images needn't be large to go past it.
extern "C" int32_t axoGetMaxCacheSizeB(int32_t *size) { return *size = 1 << 20, 0; }

namespace {

template <class T>
using Copy = Status (*)(const T *, s32, T *, s32, ImageSize);
template <class T>
using MaskedCopy = Status (*)(const T *, s32, T *, s32, ImageSize, const u8 *, s32);

/// Calls a copy with pointers to a channel each.
template <class T>
auto calling(Copy<T> copy, int srcChannel = 0, int dstChannel = 0)
{
    return [=](const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, const u8 *, s32) {
        return call(copy, src + srcChannel, srcStep, dst + dstChannel, dstStep, size);
    };
}
template <class T>
void check(Copy<T> copy, const Move &move, int srcChannel = 0, int dstChannel = 0)
{
    checkMove<T>(move, calling(copy, srcChannel, dstChannel));
}
template <class T>
void check(MaskedCopy<T> copy, const Move &move)
{
    checkMove<T>(move, [=](auto... arguments) { return call(copy, arguments...); });
}

} // namespace

#define CHECK(type, layout, ...) check(axoiCopy_##type##_##layout, __VA_ARGS__);

TEST(Copy, movesWholePixels)
{
    EACH_TYPE(CHECK, C1R, {1, 1, {0}});
    EACH_TYPE(CHECK, C3R, {3, 3, {0, 1, 2}});
    EACH_TYPE(CHECK, C4R, {4, 4, {0, 1, 2, 3}});
    EACH_TYPE(CHECK, AC4R, {4, 4, {0, 1, 2, kept}});
    EACH_TYPE(CHECK, C1R_L, {1, 1, {0}});
    EACH_TYPE(CHECK, C3R_L, {3, 3, {0, 1, 2}});
    EACH_TYPE(CHECK, C4R_L, {4, 4, {0, 1, 2, 3}});
    EACH_TYPE(CHECK, AC4R_L, {4, 4, {0, 1, 2, kept}});
}

// The last pixel may end with its chosen channel, and so may the image.
TEST(Copy, movesOneChannel)
{
    EACH_TYPE(CHECK, C3CR, {3, 3, {kept, kept, 0}}, 0, 2);
    EACH_TYPE(CHECK, C4CR, {4, 4, {3, kept, kept, kept}}, 3, 0);
    EACH_TYPE(CHECK, C1C3R, {1, 3, {kept, kept, 0}}, 0, 2);
    EACH_TYPE(CHECK, C1C4R, {1, 4, {kept, kept, 0, kept}}, 0, 2);
    EACH_TYPE(CHECK, C3C1R, {3, 1, {2}}, 2, 0);
    EACH_TYPE(CHECK, C4C1R, {4, 1, {3}}, 3, 0);
}

TEST(Copy, movesColoursIntoPixelsWithAlphaAndBack)
{
    EACH_TYPE(CHECK, C3AC4R, {3, 4, {0, 1, 2, kept}});
    EACH_TYPE(CHECK, AC4C3R, {4, 3, {0, 1, 2}});
}

// Where alpha comes first, a pointer to the first colour makes AC4 of it: the image ends with the last colour.
TEST(Copy, leavesTheLastAlphaAlone)
{
    EACH_TYPE(CHECK, AC4R, {4, 4, {kept, 1, 2, 3}}, 1, 1);
    EACH_TYPE(CHECK, C3AC4R, {3, 4, {kept, 0, 1, 2}}, 0, 1);
    EACH_TYPE(CHECK, AC4C3R, {4, 3, {1, 2, 3}}, 1, 0);
}

TEST(Copy, putsSmallerPixelsInThePlaceOfTheirSource)
{
    sweep([](Shape shape) {
        Image<u16> image(shape, 4);
        const Image<u16> old = image;
        ASSERT_EQ(call(axoiCopy_16u_AC4C3R, image.first, image.step, image.first, image.step, shape.size), StatusOk);
        for (int y = 0; y < shape.size.height; ++y)
            for (int x = 0; x < shape.size.width; ++x)
                for (int c = 0; c < 3; ++c)
                    ASSERT_EQ(get(Rows{image.first, image.step}(y) + 3 * x + c), old(x, y, c)) << x << ", " << y;
    });
}

TEST(Copy, movesThePixelsThatAMaskSelects)
{
    EACH_TYPE(CHECK, C1MR, {1, 1, {0}, false, true});
    EACH_TYPE(CHECK, C3MR, {3, 3, {0, 1, 2}, false, true});
    EACH_TYPE(CHECK, C4MR, {4, 4, {0, 1, 2, 3}, false, true});
    EACH_TYPE(CHECK, AC4MR, {4, 4, {0, 1, 2, kept}, false, true});
}

namespace {

/// Splits pixels into planes and joins the planes again.
template <int Channels, class T>
void checkPlanes(Shape shape, Status (*split)(const T *, s32, T *const *, s32, ImageSize),
                 Status (*join)(const T *const *, s32, T *, s32, ImageSize))
{
    constexpr int element = sizeof(T);
    const Image<u8> pixels(shape, Channels * element), plane(shape, element);
    std::vector<Image<u8>> planes(Channels, plane);
    T *dst[Channels];
    for (int c = 0; c < Channels; ++c) dst[c] = (T *)planes[c].first;
    ASSERT_EQ(call(split, (const T *)pixels.first, pixels.step, dst, plane.step, shape.size), StatusOk);
    for (int c = 0; c < Channels; ++c)
        ASSERT_TRUE(same(planes[c], plane.with([&](int x, int y, int b) { return pixels(x, y, c * element + b); })));

    Image<u8> joined(shape, Channels * element);
    const auto expected = joined.with([&](int x, int y, int b) { return pixels(x, y, b); });
    const T *src[Channels];
    std::copy_n(dst, Channels, src);
    ASSERT_EQ(call(join, src, plane.step, (T *)joined.first, joined.step, shape.size), StatusOk);
    ASSERT_TRUE(same(joined, expected));
}

} // namespace

TEST(Copy, splitsPixelsIntoPlanesAndJoinsThem)
{
    sweep([](Shape shape) {
        checkPlanes<3>(shape, axoiCopy_8u_C3P3R, axoiCopy_8u_P3C3R);
        checkPlanes<3>(shape, axoiCopy_16s_C3P3R, axoiCopy_16s_P3C3R);
        checkPlanes<3>(shape, axoiCopy_16u_C3P3R, axoiCopy_16u_P3C3R);
        checkPlanes<3>(shape, axoiCopy_32s_C3P3R, axoiCopy_32s_P3C3R);
        checkPlanes<3>(shape, axoiCopy_32f_C3P3R, axoiCopy_32f_P3C3R);
        checkPlanes<4>(shape, axoiCopy_8u_C4P4R, axoiCopy_8u_P4C4R);
        checkPlanes<4>(shape, axoiCopy_16s_C4P4R, axoiCopy_16s_P4C4R);
        checkPlanes<4>(shape, axoiCopy_16u_C4P4R, axoiCopy_16u_P4C4R);
        checkPlanes<4>(shape, axoiCopy_32s_C4P4R, axoiCopy_32s_P4C4R);
        checkPlanes<4>(shape, axoiCopy_32f_C4P4R, axoiCopy_32f_P4C4R);
    });
}

TEST(Copy, movesLargeImagesWhole)
{
    for (int gap : {0, 7})
        for (Shape shape : {Shape{{900, 801}, gap, true}, {{90, 8001}, gap, true}}) {
            checkMove<u8>({3, 3, {0, 1, 2}}, shape, calling(axoiCopy_8u_C3R));
            checkMove<s16>({4, 4, {0, 1, 2, kept}}, shape, calling(axoiCopy_16s_AC4R));
            checkMove<u8>({4, 3, {0, 1, 2}}, shape, calling(axoiCopy_8u_AC4C3R));
            checkMove<s16>({3, 1, {2}}, shape, calling(axoiCopy_16s_C3C1R, 2));
            checkPlanes<3>(shape, axoiCopy_8u_C3P3R, axoiCopy_8u_P3C3R);
            checkPlanes<4>(shape, axoiCopy_16s_C4P4R, axoiCopy_16s_P4C4R);
        }
}

// Rows may repeat, and may go upwards.
TEST(Copy, takesAnyStep)
{
    const u8 src[] = {1, 2, 3, 4, 5, 6};
    u8 dst[9] = {};
    EXPECT_EQ(axoiCopy_8u_C1R(src, 0, dst, 3, {2, 3}), StatusOk);
    EXPECT_EQ(std::string((char *)dst, 9), std::string("\1\2\0\1\2\0\1\2\0", 9));
    EXPECT_EQ(axoiCopy_8u_C1R(src + 4, -2, dst, 2, {2, 3}), StatusOk);
    EXPECT_EQ(std::string((char *)dst, 6), "\5\6\3\4\1\2");
    EXPECT_EQ(axoiCopy_8u_C3C1R(src + 3, -3, dst, 1, {1, 2}), StatusOk);
    EXPECT_EQ(std::string((char *)dst, 2), "\4\1");
}

TEST(Copy, letsLaterRowsWinWhereTheyOverlap)
{
    const auto check = [](auto copy, int from, int to, int used) {
        for (s32 step : {0, 1, 70, -70}) {
            const Image<u8> src(ImageSize{80, 3}, from);
            Image<u8> memory(ImageSize{1000, 1}), expected = memory;
            for (int y = 0; y < 3; ++y)
                for (int x = 0; x < 80; ++x)
                    for (int c = 0; c < used; ++c) expected.set(400 + y * step + x * to + c, 0, 0, src(x, y, c));
            EXPECT_EQ(copy(src.first, src.step, memory.first + 400, step, src.shape.size), StatusOk);
            EXPECT_TRUE(same(memory, expected)) << from << " to " << to << " channels, step " << step;
        }
    };
    check(axoiCopy_8u_AC4C3R, 4, 3, 3);
    check(axoiCopy_8u_C3AC4R, 3, 4, 3);
    check(axoiCopy_8u_C4C1R, 4, 1, 1);
}

// A function that reads its neighbours' values and writes them back would undo what another thread writes meanwhile.
TEST(Copy, leavesOtherChannelsToOtherThreads)
{
    const ImageSize size{500, 1};
    const std::vector<u8> src(8000, 7);
    std::vector<u8> image(8000);
    const auto dst = image.data();
    const auto check = [&](auto function, int pixel, int other) {
        std::atomic<bool> done = false;
        std::thread thread([&] {
            while (!done) function();
        });
        int undone = 0;
        for (int i = 0; i < 3000; ++i) {
            for (int x = 0; x < size.width; ++x) dst[x * pixel + other] = u8(i);
            for (int x = 0; x < size.width; ++x) undone += dst[x * pixel + other] != u8(i);
        }
        done = true;
        thread.join();
        EXPECT_EQ(undone, 0) << pixel << " bytes a pixel";
    };
    check([&] { axoiCopy_8u_C1C3R(src.data(), 0, dst, 0, size); }, 3, 1);
    check([&] { axoiCopy_8u_C4CR(src.data(), 0, dst, 0, size); }, 4, 1);
    check([&] { axoiSet_8u_C4CR(7, dst, 0, size); }, 4, 1);
    check([&] { axoiSet_8u_AC4R(src.data(), dst, 0, size); }, 4, 3);
    check([&] { axoiCopy_16s_C1C4R((const s16 *)src.data(), 0, (s16 *)dst, 0, size); }, 8, 2);
    check([&] { axoiCopy_32f_C3AC4R((const float *)src.data(), 0, (float *)dst, 0, size); }, 16, 12);
}

TEST(Copy, refusesNullBeforeSize)
{
    u8 x[16] = {};
    u8 *planes[] = {x, x + 1, nullptr, x + 3};
    EXPECT_EQ(axoiCopy_8u_C1R(nullptr, 1, x, 1, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiCopy_8u_AC4R(x, 4, nullptr, 4, {1, 0}), StatusNullPointer);
    EXPECT_EQ(axoiCopy_8u_C3C1R(x, 3, x, 1, {0, 1}), StatusBadSize);
    EXPECT_EQ(axoiCopy_8u_C1R_L(x, 1, x, 1, {1, -1}), StatusBadSize);
    EXPECT_EQ(axoiCopy_8u_C1MR(x, 1, x, 1, {0, 1}, nullptr, 1), StatusNullPointer);
    EXPECT_EQ(axoiCopy_8u_C3P3R(x, 3, planes, 1, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiCopy_8u_C3P3R(x, 3, nullptr, 1, {1, 1}), StatusNullPointer);
    EXPECT_EQ(axoiCopy_8u_P4C4R(planes, 1, x, 4, {1, 1}), StatusNullPointer);
    planes[2] = x + 2;
    EXPECT_EQ(axoiCopy_8u_P4C4R(planes, 1, x, 4, {1, 0}), StatusBadSize);
}
