/*
 * Tests the Transpose functions against their definition, that pixel (x, y) of the result is pixel
 * (y, x) of the source. Random and elongated shapes go from one image to another, and square ones
 * are also turned in place. Literal cases cover complex pixels, a negative step and the order of
 * refusals.
 */
#include <axoi/datamove.h>

#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

template <class T>
using Transpose = Status (*)(const T *, s32, T *, s32, ImageSize);

template <class T>
void check(Transpose<T> transpose, Status (*inPlace)(T *, s32, ImageSize), int channels)
{
    const auto one = [&](Shape shape) {
        const ImageSize size = shape.size, turned{size.height, size.width};
        const Image<T> src(shape, channels);
        Image<T> dst(Shape{turned, shape.gap, shape.atEnd}, channels);
        const auto expected = dst.with([&](int x, int y, int c) { return src(y, x, c); });
        ASSERT_EQ(call(transpose, src.first, src.step, dst.first, dst.step, size), StatusOk);
        ASSERT_TRUE(same(dst, expected));
    };
    sweep(one);
    for (int n : {1, 2, 7, 16, 33, 100, 130}) {
        // The sides add up to 200, so shapes run from 1 by 199 to 130 by 70.
        one(Shape{{n, 200 - n}, 1, true});
        Image<T> image(Shape{{n, n}, 3, true}, channels);
        const auto expected = image.with([&, src = image](int x, int y, int c) { return src(y, x, c); });
        // Odd sides use the in-place function; even ones give the two-image function equal
        // pointers, which must have the same effect.
        if (n % 2) {
            ASSERT_EQ(call(inPlace, image.first, image.step, {n, n}), StatusOk);
        } else {
            ASSERT_EQ(call(transpose, image.first, image.step, image.first, image.step, {n, n}), StatusOk);
        }
        ASSERT_TRUE(same(image, expected)) << "in place";
    }
}

#define CHECK_TRANSPOSE(type, layout, channels) \
    check(axoiTranspose_##type##_##layout##R, axoiTranspose_##type##_##layout##IR, channels);

TEST(Transpose, makesRowsOfColumns)
{
    EACH_TYPE(CHECK_TRANSPOSE, C1, 1);
    EACH_TYPE(CHECK_TRANSPOSE, C3, 3);
    EACH_TYPE(CHECK_TRANSPOSE, C4, 4);
}

TEST(Transpose, takesComplexPixelsAndStepsOfAnySign)
{
    const Complex32f src[] = {{1, 2}, {3, 4}, {5, 6}, {7, 8}, {9, 10}, {11, 12}};
    Complex32f dst[6];
    // The source starts at its second row, {7, 8}, and a step of -24 bytes, three pixels of 8,
    // leads back to {1, 2}. The first result row is therefore 7, 8, 1, 2.
    ASSERT_EQ(axoiTranspose_32fc_C1R(src + 3, -24, dst, 16, {3, 2}), StatusOk);
    const float expected[] = {7, 8, 1, 2, 9, 10, 3, 4, 11, 12, 5, 6};
    EXPECT_EQ(std::memcmp(dst, expected, sizeof dst), 0);
}

TEST(Transpose, refusesInItsOrder)
{
    u8 pixels[8]{}, dst[8];
    EXPECT_EQ(axoiTranspose_8u_C1R(pixels, 1, nullptr, 1, {0, 1}), StatusNullPointer);
    EXPECT_EQ(axoiTranspose_8u_C1R(pixels, 1, dst, 1, {0, 1}), StatusBadSize);
    EXPECT_EQ(axoiTranspose_8u_C1IR(nullptr, 1, {2, 1}), StatusNullPointer);
    // A region that is not square cannot be turned in place.
    EXPECT_EQ(axoiTranspose_8u_C1IR(pixels, 1, {2, 1}), StatusBadSize);
    EXPECT_EQ(axoiTranspose_8u_C1R(pixels, 0, pixels, 2, {2, 1}),
              StatusBadSize); // in place, whatever the source's step
}

} // namespace
