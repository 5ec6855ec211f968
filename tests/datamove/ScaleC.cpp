/*
 * Checks the scaling of elements by a factor and an offset, x * m + a, for every pairing of seven
 * element types. A scalar model, scaled and brought, computes the expected value under the same
 * rounding mode as the library, and a table of templates finds the function for a pair of types.
 * Further tests cover constants that change nothing, work in place, the caller's control register
 * and the order of refusals. Tests that change the rounding mode or the register must set it back,
 * since the state outlives the test.
 */
#include <axoi/datamove.h>

#include <cfenv>
#include <cmath>

#include <immintrin.h>

#include "support/image.h"

using namespace test;

namespace {

template <class S, class D>
using Scale = Status (*)(const S *, s32, double, double, D *, s32, ImageSize, AccuracyHint);

// Brings a computed value into the range of D and rounds it in the current mode. For integers, NaN
// and values at or below the minimum give the minimum, so NaN becomes 0 for u8 and -32768 for s16.
template <class D, class R>
D brought(R v)
{
    if constexpr (std::is_floating_point_v<D>) {
        return D(v);
    } else {
        constexpr D least = std::numeric_limits<D>::min(), most = std::numeric_limits<D>::max();
        // As a float, 2147483647 would round to 2147483648, which no longer fits s32. The cap is
        // therefore the largest float below it, and 3e9 gives 2147483520 from float but 2147483647
        // from double.
        const R top = sizeof(D) == 4 && sizeof(R) == 4 ? R(2147483520) : R(most);
        return std::isnan(v) || v <= R(least) ? least : D(std::nearbyint(v < top ? v : top));
    }
}
template <class D, class S>
D scaled(S x, double m, double a, AccuracyHint hint)
{
    // Sizes add up to 16 only for double to double, which is computed in double whatever the hint.
    // Without the high hint, the other pairs go through float, where even an s32 source loses
    // digits: to nearest, 16777217 becomes 16777216.
    if (hint == AccuracyHintHigh || sizeof(S) + sizeof(D) == 16) return brought<D>(std::fma(double(x), m, a));
    return brought<D>(std::fma(float(x), float(m), float(a)));
}

template <class S, class D>
void check(Scale<S, D> scale)
{
    // Some pairs tell the two precisions apart: to nearest, 1 + 0x1p-52 becomes 1 as a float but
    // not as a double. Others force saturation or NaN, such as INFINITY times a source of 0.
    const double constants[][2] = {{1.7, -20.3},  {-0.01, 0.5},  {1 + 0x1p-52, 0}, {1, 0x1p-52}, {0, NAN},
                                   {1e30, -1e30}, {INFINITY, 1}, {255. / 256, 3},  {3e7, 0.25}};
    int next = 0;
    for (int mode : {FE_TONEAREST, FE_UPWARD, FE_TOWARDZERO})
        for (const auto &[m, a] : constants) {
            // The hint alternates from run to run. As there are nine pairs, an odd number, each
            // pair meets both hints over the three modes.
            const AccuracyHint hint = next++ % 2 ? AccuracyHintHigh : AccuracyHintNone;
            const ImageSize size{randomUpTo(next % 3 ? 70 : 9), randomUpTo(4)};
            Image<S> src(Shape{size, 3, next % 2 != 0});
            if constexpr (std::is_floating_point_v<S>)
                for (S special : {S(NAN), S(INFINITY), -S(INFINITY), S(-0.)})
                    src.set(int(randomBits() % u64(size.width)), 0, 0, special);
            Image<D> dst(Shape{size, 2, next % 2 != 0});
            // Set before the expectation is built, since fma, the conversions to float and
            // nearbyint in the model follow this mode just as the library should.
            std::fesetround(mode);
            const auto expected =
                dst.with([&, m = m, a = a](int x, int y, int) { return scaled<D>(src(x, y), m, a, hint); });
            const Status status = call(scale, src.first, src.step, m, a, dst.first, dst.step, size, hint);
            // Set back before the first assertion, because a failing ASSERT leaves the function at
            // once.
            std::fesetround(FE_TONEAREST);
            ASSERT_EQ(status, StatusOk);
            for (int y = 0; y < size.height; ++y)
                for (int x = 0; x < size.width; ++x) {
                    const D d = dst(x, y), e = expected(x, y);
                    // NaN matches any NaN and 0 matches -0, which a comparison of bytes would tell
                    // apart. The unary plus prints 8-bit values as numbers and not as characters.
                    ASSERT_TRUE(d == e || (d != d && e != e)) << +src(x, y) << " * " << m << " + " << a << " is " << +d
                                                              << ", not " << +e << ", hint " << hint;
                }
        }
}

// Maps a pair of types to its library function. The macros below specialize it for all 49 pairs,
// so the null pointer is never used by these tests.
template <class S, class D>
struct Function {
    static constexpr Scale<S, D> scale = nullptr;
};
#define FUNCTION(S, s, D, d)                                          \
    template <>                                                       \
    struct Function<S, D> {                                           \
        static constexpr Scale<S, D> scale = axoiScaleC_##s##d##_C1R; \
    };
// Gives one source type its six other targets. The pair of equal types needs SAME, because its
// function names the type only once.
#define FROM(S, s, T, t, U, u, V, v, W, w, X, x, Y, y) \
    FUNCTION(S, s, T, t)                               \
    FUNCTION(S, s, U, u) FUNCTION(S, s, V, v) FUNCTION(S, s, W, w) FUNCTION(S, s, X, x) FUNCTION(S, s, Y, y)
FROM(u8, 8u, s8, 8s, u16, 16u, s16, 16s, s32, 32s, float, 32f, double, 64f)
FROM(s8, 8s, u8, 8u, u16, 16u, s16, 16s, s32, 32s, float, 32f, double, 64f)
FROM(u16, 16u, u8, 8u, s8, 8s, s16, 16s, s32, 32s, float, 32f, double, 64f)
FROM(s16, 16s, u8, 8u, s8, 8s, u16, 16u, s32, 32s, float, 32f, double, 64f)
FROM(s32, 32s, u8, 8u, s8, 8s, u16, 16u, s16, 16s, float, 32f, double, 64f)
FROM(float, 32f, u8, 8u, s8, 8s, u16, 16u, s16, 16s, s32, 32s, double, 64f)
FROM(double, 64f, u8, 8u, s8, 8s, u16, 16u, s16, 16s, s32, 32s, float, 32f)
#define SAME(S, s)                                                 \
    template <>                                                    \
    struct Function<S, S> {                                        \
        static constexpr Scale<S, S> scale = axoiScaleC_##s##_C1R; \
    };
SAME(u8, 8u)
SAME(s8, 8s)
SAME(u16, 16u)
SAME(s16, 16s)
SAME(s32, 32s)
SAME(float, 32f)
SAME(double, 64f)

template <class... T>
struct Types {
};
using All = Types<u8, s8, u16, s16, s32, float, double>;

// Calls f for each type of the first list combined with each of the second. S{} is passed only for
// its type, and f can deduce both types from the function pointer.
template <class F, class... S, class... D>
void eachPair(F f, Types<S...>, Types<D...>)
{
    const auto from = [&]<class T>(T) { (f(Function<T, D>::scale), ...); };
    (from(S{}), ...);
}

TEST(ScaleC, roundsOnceInTheCallersMode)
{
    eachPair([](auto scale) { check(scale); }, All{}, All{});
}

TEST(ScaleC, convertsWhereNothingChanges)
{
    const ImageSize size{40, 3};
    Image<float> src(size);
    // 2.5 and 3.5 are ties: rounding to even gives 2 and 4, while rounding upward would give 3 and
    // 4.
    src.set(3, 1, 0, NAN), src.set(4, 1, 0, INFINITY), src.set(5, 1, 0, 2.5f), src.set(6, 1, 0, 3.5f);
    const auto check = [&]<class S, class D>(const Image<S> &src, Scale<S, D> scale, auto convert, auto... more) {
        // Both images start with the same content, so what neither call writes compares equal as
        // well.
        Image<D> dst(size), expected = dst;
        // As floats, 1 - 0x1p-53 becomes 1 and -1e-300 becomes -0, even when rounding upward. The
        // scaling then changes nothing and must act like the plain conversion, which rounds to
        // even despite the caller's upward mode.
        for (double m : {1., 1 - 0x1p-53}) {
            std::fesetround(FE_UPWARD);
            ASSERT_EQ(convert(src.first, src.step, expected.first, expected.step, size, more...), StatusOk);
            ASSERT_EQ(scale(src.first, src.step, m, -1e-300, dst.first, dst.step, size, 0), StatusOk);
            std::fesetround(FE_TONEAREST);
            EXPECT_TRUE(same(dst, expected));
        }
    };
    check(src, axoiScaleC_32f8u_C1R, axoiConvert_32f8u_C1R, RoundNearestEven);
    check(src, axoiScaleC_32f8s_C1R, axoiConvert_32f8s_C1R, RoundNearestEven);
    check(src, axoiScaleC_32f16s_C1R, axoiConvert_32f16s_C1R, RoundNearestEven);
    check(src, axoiScaleC_32f32s_C1R, axoiConvert_32f32s_C1RSfs, RoundNearestEven, 0);
    check(src, axoiScaleC_32f_C1R, axoiCopy_32f_C1R);
    check(Image<u8>(size), axoiScaleC_8u8s_C1R, axoiConvert_8u8s_C1RSfs, RoundNearestEven, 0);
    check(Image<u16>(size), axoiScaleC_16u16s_C1R, axoiConvert_16u16s_C1RSfs, RoundNearestEven, 0);
}

// Callers may have results flushed to zero. A source is none.
TEST(ScaleC, flushesNoSource)
{
    // Too small for a normal float, so it would be lost if sources were flushed. Times 0x1p100 it
    // gives 0x1p-40, which is a normal float again.
    const float src = 0x1p-140f;
    double dst = 0;
    _mm_setcsr(0x9F80);
    axoiScaleC_32f64f_C1R(&src, 4, 0x1p100, 0, &dst, 8, {1, 1}, AccuracyHintNone);
    _mm_setcsr(0x1F80);
    EXPECT_EQ(dst, 0x1p-40);
}

TEST(ScaleC, worksInPlace)
{
    const auto check = []<class T>(Status (*scale)(T *, s32, double, double, ImageSize, AccuracyHint)) {
        Image<T> image(Shape{{50, 4}, 3});
        // Computed before the call overwrites the image. For u8, 5 gives 4.5 and then 4, while 200
        // gives -93 and is raised to 0.
        const auto expected = image.with([&](int x, int y, int) { return scaled<T>(image(x, y), -0.5, 7, 0); });
        ASSERT_EQ(call(scale, image.first, image.step, -0.5, 7, image.shape.size, 0), StatusOk);
        EXPECT_TRUE(same(image, expected));
    };
    check(axoiScaleC_8u_C1IR);
    check(axoiScaleC_8s_C1IR);
    check(axoiScaleC_16u_C1IR);
    check(axoiScaleC_16s_C1IR);
    check(axoiScaleC_32s_C1IR);
    // For 16s an empty size ends the call with success before the null pointer counts; the float
    // and double versions refuse the pointer first.
    EXPECT_EQ(axoiScaleC_16s_C1IR(nullptr, 0, 1, 0, {0, 0}, 0), StatusOk);
    EXPECT_EQ(axoiScaleC_32f_C1IR(nullptr, 0, 1, 0, {0, 0}, 0), StatusNullPointer);
    EXPECT_EQ(axoiScaleC_64f_C1IR(nullptr, 0, 1, 0, {0, 0}, 0), StatusNullPointer);
}

// Callers may let invalid operations trap. No conversion to integers is one.
TEST(ScaleC, raisesNothingForIntegers)
{
    float src[16] = {NAN, INFINITY, 1e30f};
    s32 dst[16];
    s16 few[16];
    // Unmasks the invalid operation, so a conversion that raised it would trap and end the
    // program.
    _mm_setcsr(0x1F80 & ~0x80u);
    for (AccuracyHint hint : {AccuracyHintNone, AccuracyHintHigh}) {
        axoiScaleC_32f32s_C1R(src, 64, 3, NAN, dst, 64, {16, 1}, hint);
        axoiScaleC_32f16s_C1R(src, 64, 3, 1, few, 64, {16, 1}, hint);
    }
    // Read before the register is set back. The test on 0x81 covers the flag for invalid
    // operations and its mask, so the calls must neither raise the one nor leave the other set.
    const u32 after = _mm_getcsr();
    _mm_setcsr(0x1F80);
    EXPECT_EQ(after & 0x81, 0u);
    // These are from the last call, with the high hint: NaN gives the minimum and infinity the
    // maximum.
    EXPECT_EQ(few[0], -32768);
    EXPECT_EQ(few[1], 32767);
}

TEST(ScaleC, refusesInItsOrder)
{
    u8 pixels[4]{};
    float floats[4];
    // The first three calls show the order: null pointer, then size, then step.
    EXPECT_EQ(axoiScaleC_8u_C1R(nullptr, 0, 2, 0, pixels, 1, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiScaleC_8u_C1R(pixels, 0, 2, 0, pixels, 1, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(axoiScaleC_8u_C1R(pixels, 0, 2, 0, pixels, 1, {1, 1}, 0), StatusBadStep);
    // With a factor of 1 and an offset of 0 between equal types, the source step of 0 is accepted.
    // The conversion to float below has the same constants but still refuses it.
    EXPECT_EQ(axoiScaleC_8u_C1R(pixels, 0, 1, 0, pixels + 1, 1, {1, 1}, 0), StatusOk); // a copy
    EXPECT_EQ(axoiScaleC_8u32f_C1R(pixels, 0, 1, 0, floats, 4, {1, 1}, 0), StatusBadStep);
}

} // namespace
