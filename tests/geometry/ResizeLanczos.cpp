/*
 * Checks Lanczos resizing with 2 and 3 lobes against sums worked out from the kernel. A Kind
 * bundles the kernel function with the Init that prepares a specification, and the shared helpers
 * run it over pixel types, layouts, long specifications and tiles. Fixed-point results are
 * computed again bit for bit, and the remaining tests pin kernel weights and the order of
 * refusals.
 */
#include "geometry/Kernels.h"
#include "taps.h"

using namespace test;

namespace {

// Init refuses a null buffer, so it gets this address. There is one byte behind it, which serves
// only while Init leaves the buffer alone.
u8 unused; // the buffer of an Init

/// The kernel lies on lines between its values at every 200th or 100th of a pixel.
Kind sine(int lobes, bool fixed = false)
{
    const auto kernel = [=](double d) {
        // For 3 lobes a distance of 0.256 is step 25.6, so the result lies 0.6 of the way from the
        // value at 0.25 to that at 0.26. From the last lobe outwards the weight is 0.
        const double steps = lobes == 2 ? 200 : 100, i = std::floor(d * steps);
        return d < lobes ? std::lerp(lanczos(i / steps, lobes), lanczos((i + 1) / steps, lobes), d * steps - i) : 0;
    };
    return {InterpolationLanczos, lobes, kernel,
            [=](ImageSize src, ImageSize dst, ResizeSpec *spec) {
                // The 8u Init is used whatever pixel type is resized afterwards. A status other
                // than 0 is returned at once; fast mode is set only on a specification that was
                // made.
                const Status status = axoiResizeLanczosInit_8u(src, dst, u32(lobes), spec, &unused);
                return status || !fixed ? status : axoiResizeSetMode(AccuracyHintFast, spec);
            },
            false};
}

} // namespace

TEST(ResizeLanczos, sumsThePixelsAround)
{
#define CHECK(type, layout)                                                    \
    checkTaps(layout.stored, sine(2), axoiResizeLanczos_##type##_##layout##R); \
    checkTaps(layout.stored, sine(3), axoiResizeLanczos_##type##_##layout##R);
    EACH_RESIZED(CHECK)
#undef CHECK
}

TEST(ResizeLanczos, isExactInFixedPoint)
{
    const auto check = [](int channels, auto kernel, int lobes, Resize<u8> resize) {
        checkTaps(channels, sine(lobes, true), resize, [&](u8 value, const Taps &x, const Taps &y, bool, auto pixel) {
            const auto w = kernel.weights(float(x.fraction)), v = kernel.weights(float(y.fraction));
            // Weights become 14-bit integers by cutting off. The tiny addend keeps a positive
            // product that lies just under a whole number from losing one.
            const auto whole = [](float weight) { return int(double(weight * 16384) + 1e-7); };
            int sum = 1 << 19;
            for (int j = 0; j < 2 * lobes; ++j) {
                // Each row sum drops 8 of its 14 weight bits, rounded by 128, and the final shift
                // drops the other 6 and the 14 of the second axis: 8 + 20 = 28. With a weight of
                // 16384 on a pixel of 100, the row gives 6400 and the result is 100. Without the
                // first shift the sum would not fit an int.
                int row = 128;
                for (int i = 0; i < 2 * lobes; ++i) row += whole(w[i]) * pixel(x.pixels[i], y.pixels[j]);
                sum += whole(v[j]) * (row >> 8);
            }
            return value == std::clamp(sum >> 20, 0, 255);
        });
    };
    check(1, LanczosKernel<2>(), 2, axoiResizeLanczos_8u_C1R);
    check(4, LanczosKernel<2>(), 2, axoiResizeLanczos_8u_C4R);
    check(1, LanczosKernel<3>(), 3, axoiResizeLanczos_8u_C1R);
    check(3, LanczosKernel<3>(), 3, axoiResizeLanczos_8u_C3R);
    check(4, LanczosKernel<3>(), 3, axoiResizeLanczos_8u_C4R);
}

TEST(LanczosKernel, hasTheseWeights)
{
    const auto whole = [](auto weights) {
        std::vector<int> all;
        // Cutting off goes towards zero, so a set may miss 16384 by a little: the six weights at
        // 0.5 add up to 16382.
        for (float weight : weights) all.push_back(int(weight * 16384));
        return all;
    };
    EXPECT_EQ(whole(LanczosKernel<2>().weights(0)), (std::vector{0, 16384, 0, 0}));
    EXPECT_EQ(whole(LanczosKernel<2>().weights(0.25f)), (std::vector{-1374, 14231, 3817, -290}));
    EXPECT_EQ(whole(LanczosKernel<3>().weights(0.5f)), (std::vector{400, -2226, 10017, 10017, -2226, 400}));
    // A fraction of 1 is allowed and moves the whole weight on to the next pixel.
    EXPECT_EQ(whole(LanczosKernel<3>().weights(1)), (std::vector{0, 0, 0, 16384, 0, 0}));
}

TEST(ResizeLanczos, hasTwinsForLongSpecifications)
{
#define CHECK(type, layout)                                                                \
    checkLong(                                                                             \
        layout.stored, sine(3),                                                            \
        [](ImageSize src, ImageSize dst, ResizeSpec *spec) {                               \
            return axoiResizeLanczosInit_L(src, dst, ElementType##type, 3, spec, &unused); \
        },                                                                                 \
        axoiResizeLanczos_##type##_##layout##R, axoiResizeLanczos_##type##_##layout##R_L);
    EACH_RESIZED(CHECK)
#undef CHECK
}

TEST(ResizeLanczos, isTheSameInTiles)
{
    checkTiles(3, sine(3), {333, 77}, {500, 115}, axoiResizeLanczos_32f_C3R);
    checkTiles(3, sine(3), {1501, 501}, {3150, 1203}, axoiResizeLanczos_8u_C3R);
    checkTiles(4, sine(3, true), {2501, 501}, {3150, 1203}, axoiResizeLanczos_8u_C4R);
}

TEST(ResizeLanczosInit, refusesInItsOrder)
{
    // The copy is compared at the end, so no refused Init may have written to the block.
    const Block block(3000), untouched(block);
    const ImageSize size = {6, 6}, small = {5, 6}, large = {0x2000000, 6};
    EXPECT_EQ(axoiResizeLanczosInit_16u({0, 5}, size, 2, block, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiResizeLanczosInit_16s({0, -5}, size, 5, block, &unused), WarningNothingToDo);
    EXPECT_EQ(axoiResizeLanczosInit_32f({-1, 5}, size, 5, block, &unused), StatusBadSize);
    // Four lobes are refused before the size is looked at. With 3 lobes the source needs 6 pixels
    // each way, and 5 are too few.
    EXPECT_EQ(axoiResizeLanczosInit_8u(small, size, 4, block, &unused), StatusUnsupportedCombination);
    EXPECT_EQ(axoiResizeLanczosInit_8u(small, size, 3, block, &unused), StatusBadSize);
    EXPECT_EQ(axoiResizeLanczosInit_8u(size, {0x10000000, 1}, 2, block, &unused), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeLanczosInit_L(small, size, ElementType64f, 4, block, &unused), StatusUnsupportedCombination);
    // For long specifications the element type is checked between the lobes and the source size;
    // overflow comes last.
    EXPECT_EQ(axoiResizeLanczosInit_L(small, size, ElementType64f, 3, block, &unused), StatusBadElementType);
    EXPECT_EQ(axoiResizeLanczosInit_L({0x2000000, 5}, size, ElementType16s, 3, block, &unused), StatusBadSize);
    EXPECT_EQ(axoiResizeLanczosInit_L(large, size, ElementType16s, 3, block, &unused), StatusSizeOverflow);
    EXPECT_EQ(axoiResizeLanczosInit_8u_L(large, size, 3, AccuracyHintFast, block, &unused), StatusSizeOverflow);
    EXPECT_TRUE(block == untouched);
}

TEST(ResizeLanczos, knowsNoReflections)
{
    // The border is refused before the null pointers are noticed.
    EXPECT_EQ(axoiResizeLanczos_8u_C1R(nullptr, 1, nullptr, 1, {0, 0}, {1, 1}, BorderMirror, nullptr, nullptr, nullptr),
              StatusBadBorder);
}
