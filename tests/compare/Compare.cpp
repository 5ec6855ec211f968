/*
 * Compares masks made from two images, or from an image and a constant, with a scalar definition.
 * The random pixels are drawn from a few values, so that equality and ties come up often. A pixel
 * is marked 255 when all its used channels hold and 0 otherwise. Further tests cover tolerances,
 * rows at odd addresses and the order of argument checks.
 */
#include <cmath>

#include "axoi/compare.h"
#include "support/forms.h"
#include "support/image.h"

using namespace test;

namespace {

constexpr float nan = std::numeric_limits<float>::quiet_NaN(), infinity = std::numeric_limits<float>::infinity();

/// Small numbers, so that many are equal, and sometimes the ends of the type's range; floats are sometimes none.
template <class T>
T few(int, int, int)
{
    using Limits = std::numeric_limits<T>;
    // One draw serves all choices: the low bits decide whether an extreme comes up, and bit 4
    // which one.
    const u64 bits = randomBits() >> 32;
    if (std::is_floating_point_v<T> && bits % 16 == 0) return T(bits & 16 ? nan : infinity);
    if (std::is_integral_v<T> && bits % 8 == 0) return bits & 16 ? Limits::min() : Limits::max();
    // Signed types and floats get -1 to 1. Unsigned ones straddle the middle, 127 to 129 for u8,
    // where a comparison that took them as signed would give the wrong order.
    return T(int(bits % 3) + (std::is_signed_v<T> ? -1 : Limits::max() / 2));
}

template <class T>
bool holds(T a, T b, CompareOp op)
{
    // Any comparison with NaN is false here, equality included.
    return op == CompareLess        ? a < b
           : op == CompareLessEq    ? a <= b
           : op == CompareEq        ? a == b
           : op == CompareGreaterEq ? a >= b
                                    : a > b;
}

/// The mask of what holds(x, y, c) in all channels.
template <Layout L>
Image<u8> maskOf(const Image<u8> &dst, auto holds)
{
    // An alpha outside L.used has no say in the mask.
    return dst.with([&](int x, int y, int) {
        bool all = true;
        for (int c = 0; c < L.used; ++c) all &= holds(x, y, c);
        return all ? 255 : 0;
    });
}

template <class Value, class T>
Value constant(const T *values)
{
    if constexpr (std::is_pointer_v<Value>) return values;
    else return values[0];
}

template <Layout L, class T, class Value>
void check(Status (*images)(const T *, s32, const T *, s32, u8 *, s32, ImageSize, CompareOp),
           Status (*withConstant)(const T *, s32, Value, u8 *, s32, ImageSize, CompareOp))
{
    sweep([&](Shape shape) {
        Image<T> a(shape, L.stored), b(shape, L.stored);
        // Floats can get NaN and infinity here, so the masks cover unordered values too.
        a.fill(few<T>), b.fill(few<T>);
        const T values[] = {few<T>(0, 0, 0), few<T>(0, 0, 0), few<T>(0, 0, 0), few<T>(0, 0, 0)};
        Image<u8> dst(shape);
        for (CompareOp op = CompareLess; op <= CompareGreater; ++op) {
            const auto expected =
                maskOf<L>(dst, [&](int x, int y, int c) { return holds(a(x, y, c), b(x, y, c), op); });
            EXPECT_EQ(call(images, a.first, a.step, b.first, b.step, dst.first, dst.step, shape.size, op), 0);
            EXPECT_TRUE(same(dst, expected)) << "operation " << op;

            const auto ofConstant = maskOf<L>(dst, [&](int x, int y, int c) {
                const T p = a(x, y, c), v = values[c];
                // Against a constant, these two are the negated opposites, which matters for NaN:
                // a NaN pixel is marked as greater than 1, though it isn't when two images are
                // compared.
                return op == CompareGreaterEq ? !(p < v) : op == CompareGreater ? !(p <= v) : holds(p, v, op);
            });
            EXPECT_EQ(call(withConstant, a.first, a.step, constant<Value>(values), dst.first, dst.step, shape.size, op),
                      0);
            EXPECT_TRUE(same(dst, ofConstant)) << "constant, operation " << op;
        }
    });
}

template <Layout L, class Value>
void checkEps(Status (*images)(const float *, s32, const float *, s32, u8 *, s32, ImageSize, float),
              Status (*withConstant)(const float *, s32, Value, u8 *, s32, ImageSize, float))
{
    sweep([&](Shape shape) {
        Image<float> a(shape, L.stored), b(shape, L.stored);
        a.fill(few<float>), b.fill(few<float>);
        // The infinity meets infinite pixels in the third channel; their difference is NaN, which
        // lies within no tolerance.
        const float values[] = {0, 1, infinity, -1};
        Image<u8> dst(shape);
        // A tolerance of -0 isn't below 0, so it is accepted and marks equal values. NaN is
        // accepted as well and marks nothing.
        for (const float eps : {-0.0f, 1.0f, nan}) {
            const auto expected =
                maskOf<L>(dst, [&](int x, int y, int c) { return std::abs(a(x, y, c) - b(x, y, c)) <= eps; });
            EXPECT_EQ(call(images, a.first, a.step, b.first, b.step, dst.first, dst.step, shape.size, eps), 0);
            EXPECT_TRUE(same(dst, expected)) << "eps " << eps;
            const auto ofConstant =
                maskOf<L>(dst, [&](int x, int y, int c) { return std::abs(a(x, y, c) - values[c]) <= eps; });
            EXPECT_EQ(
                call(withConstant, a.first, a.step, constant<Value>(values), dst.first, dst.step, shape.size, eps), 0);
            EXPECT_TRUE(same(dst, ofConstant)) << "constant, eps " << eps;
        }
    });
}

} // namespace

TEST(Compare, marksPixelsWhoseChannelsAllHold)
{
// Pairs the form for two images with the one for a constant, so that both are checked on the same
// pixels.
#define CHECK(type, layout, ...) check<layout>(axoiCompare_##type##_##layout##R, axoiCompareC_##type##_##layout##R);
    EACH_LAYOUT(CHECK, 8u, );
    EACH_LAYOUT(CHECK, 16u, );
    EACH_LAYOUT(CHECK, 16s, );
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

TEST(Compare, toleratesDifferences)
{
#define CHECK(type, layout, ...) \
    checkEps<layout>(axoiCompareEqualEps_##type##_##layout##R, axoiCompareEqualEpsC_##type##_##layout##R);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

TEST(Compare, takesRowsAtAnyAddress)
{
    const ImageSize size{40, 1};
    const Image<float> image(size);
    // One byte more than the 40 floats need, so that the row can start one byte in and its floats
    // are misaligned.
    char moved[161];
    std::memcpy(moved + 1, image.first, 160);
    const auto src = (const float *)(moved + 1);
    u8 dst[40], ofConstant[40];
    EXPECT_EQ(axoiCompare_32f_C1R(src, 160, image.first, 160, dst, 40, size, CompareEq), 0);
    // The constant is the last pixel, so the end of the row is sure to match.
    EXPECT_EQ(axoiCompareC_32f_C1R(src, 160, image(39, 0), ofConstant, 40, size, CompareEq), 0);
    EXPECT_EQ(std::count(dst, dst + 40, 255), 40);
    EXPECT_EQ(ofConstant[39], 255);
}

TEST(Compare, checksArgumentsInOrder)
{
    float a[4] = {};
    u8 dst[4] = {7, 7, 7, 7};
    const ImageSize one{1, 1}, none{0, 1};
    // Here the null pointer, the zero step and the empty size compete; the following calls remove
    // them one at a time.
    EXPECT_EQ(axoiCompare_32f_C1R(a, 0, nullptr, 4, dst, 4, none, CompareEq), StatusNullPointer);
    EXPECT_EQ(axoiCompare_32f_C1R(a, 4, a, 0, dst, 4, none, CompareEq), StatusBadStep);
    EXPECT_EQ(axoiCompare_32f_C1R(a, 4, a, 4, dst, 4, none, 9), StatusBadSize);
    // An unknown operation is no error: the call returns StatusOk, and the last check shows that
    // it wrote nothing.
    EXPECT_EQ(axoiCompare_32f_C1R(a, 4, a, 4, dst, 4, one, 9), StatusOk);
    EXPECT_EQ(axoiCompareC_32f_C3R(a, 0, nullptr, dst, 4, none, 9), StatusNullPointer);
    EXPECT_EQ(axoiCompareC_32f_C3R(a, 12, a, dst, 4, one, -1), StatusOk);
    // The size is checked before the tolerance, which is reported once the size is good.
    EXPECT_EQ(axoiCompareEqualEps_32f_C1R(a, 4, a, 4, dst, 4, none, -1), StatusBadSize);
    EXPECT_EQ(axoiCompareEqualEps_32f_C1R(a, 4, a, 4, dst, 4, one, -1), StatusNegativeEpsilon);
    EXPECT_EQ(axoiCompareEqualEpsC_32f_C1R(a, 4, 0, dst, 4, one, -1), StatusNegativeEpsilon);
    // None of the calls above may have touched the mask, whether they failed or not.
    EXPECT_EQ(dst[0], 7);
}
