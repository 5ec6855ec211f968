/*
 * Compares the elementwise minimum and maximum of two images with a choice made pixel by pixel.
 * The comparison passed as better is what tells the two apart, so the same checks serve both.
 * checkInPlace covers the form that overwrites its second operand, and checkThreeImages the one
 * with a separate destination.
 */
#include <axoi/stats.h>

#include <cmath>

#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

/// What becomes of src and dst: the source only if it is better.
template <class Better>
auto choose(Better better)
{
    // Ties and NaNs on either side make a strict comparison false, so dst stays: with std::less, a
    // source of NaN against 3 gives 3, and 3 against NaN gives NaN. The order of the operands
    // therefore matters.
    return [=](auto src, auto dst) { return better(src, dst) ? src : dst; };
}

template <class T, class Better>
void checkInPlace(Status (*function)(const T *, s32, T *, s32, ImageSize), Layout l, Better better)
{
    sweep([&](Shape shape) {
        const Image<T> src(shape, l.stored);
        Image<T> dst(shape, l.stored);
        // Puts a NaN, and in a second row a negative zero, where the destination must keep them
        // unless the source is better.
        if constexpr (std::is_same_v<T, float>)
            if (!l.hasAlpha()) dst.set(0, 0, 0, NAN), src.shape.size.height > 1 ? dst.set(0, 1, 0, -0.0F) : void();
        // Has to be worked out before the call, which overwrites dst, one of its own operands.
        const auto expected =
            dst.with([&](int x, int y, int c) { return choose(better)(src(x, y, c), dst(x, y, c)); }, l.used);
        EXPECT_EQ(call(function, src.first, src.step, dst.first, dst.step, shape.size), StatusOk);
        EXPECT_TRUE(same(dst, expected));
    });
}

template <class T, class Better>
void checkThreeImages(Status (*function)(const T *, s32, const T *, s32, T *, s32, ImageSize), Better better)
{
    sweep([&](Shape shape) {
        const Image<T> a(shape), b(shape);
        Image<T> dst(shape);
        // Here b plays the part of dst, so it wins ties and comparisons with NaN.
        const auto expected = dst.with([&](int x, int y, int) { return choose(better)(a(x, y), b(x, y)); });
        EXPECT_EQ(call(function, a.first, a.step, b.first, b.step, dst.first, dst.step, shape.size), StatusOk);
        EXPECT_TRUE(same(dst, expected));
    });
}

} // namespace

TEST(Every, keepsTheBetterElement)
{
#define CHECK(type, layout, ...)                                             \
    checkInPlace(axoiMinEvery_##type##_##layout##IR, layout, std::less<>()); \
    checkInPlace(axoiMaxEvery_##type##_##layout##IR, layout, std::greater<>());
    EACH_LAYOUT(CHECK, 8u);
    EACH_LAYOUT(CHECK, 16u);
    EACH_LAYOUT(CHECK, 16s);
    EACH_LAYOUT(CHECK, 32f);
#undef CHECK
    checkThreeImages(axoiMinEvery_8u_C1R, std::less<>());
    checkThreeImages(axoiMinEvery_16u_C1R, std::less<>());
    checkThreeImages(axoiMinEvery_32f_C1R, std::less<>());
    checkThreeImages(axoiMaxEvery_8u_C1R, std::greater<>());
    checkThreeImages(axoiMaxEvery_16u_C1R, std::greater<>());
    checkThreeImages(axoiMaxEvery_32f_C1R, std::greater<>());
}

TEST(Every, checksPointersThenSizeThenSteps)
{
    u16 a = 1, b = 2, c = 3;
    EXPECT_EQ(axoiMinEvery_16u_C1IR(nullptr, 0, &b, 2, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiMinEvery_16u_C1IR(&a, 0, &b, 2, {0, 1}), StatusBadSize);
    EXPECT_EQ(axoiMinEvery_16u_C1IR(&a, 2, &b, 0, {1, 1}), StatusBadStep);
    EXPECT_EQ(axoiMaxEvery_16u_C1R(&a, 2, &b, 2, nullptr, 2, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiMaxEvery_16u_C1R(&a, 0, &b, 2, &c, 2, {1, 0}), StatusBadSize);
    // A negative step is refused like a zero one.
    EXPECT_EQ(axoiMaxEvery_16u_C1R(&a, 2, &b, -2, &c, 2, {1, 1}), StatusBadStep);
    EXPECT_TRUE(b == 2 && c == 3);
}
