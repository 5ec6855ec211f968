/*
 * Checks rules that many arithmetic functions share, not the results of one operation: which of
 * two faults is reported, what becomes of alpha, which NaN survives, when pixels stay unwritten,
 * and how rounding and exceptions behave. Small adapters in the anonymous namespace give functions
 * of different signatures one shape, so that a test reads as a list of functions and expectations.
 * Expected floats are often given as bits, since comparing values can't tell one zero from the
 * other or one NaN from another.
 */
#include "arith/Operation.h"

#include "arith/TwoValues.h"
#include "core/control.h"
#include "support/junk.h"

using namespace test;

namespace {

// The first source is null while steps and the other pointers are valid, so the size passed is the
// one other fault and the status shows which check came first. S() makes a trailing scale factor
// 0.
template <class T, class... S>
Status withNull(Status (*function)(const T *, s32, const T *, s32, T *, s32, ImageSize, S...), ImageSize size)
{
    T x[4] = {};
    return function(nullptr, 16, x, 16, x, 16, size, S()...);
}

/// The bits of alpha after the function has changed a pixel in place.
u32 alphaAfter(u32 alpha, auto function)
{
    // Alpha travels as bytes both ways, so a signalling NaN or a minus zero arrives with exactly
    // the bits given.
    float pixel[] = {1, 2, 3, 0};
    std::memcpy(pixel + 3, &alpha, 4);
    function(pixel);
    std::memcpy(&alpha, pixel + 3, 4);
    return alpha;
}

/// A form in place whose constants change nothing may work on pixels that nobody can write.
template <class T, class Value, class... S>
void checkReadOnly(Status (*inPlace)(Value, T *, s32, ImageSize, S...), int neutral)
{
    using V = std::remove_const_t<std::remove_pointer_t<Value>>;
    // Casting const away below holds up as long as nothing is stored, as a constant array can lie
    // in write-protected memory. Two rows of 12 elements fit 3 pixels of up to 4 channels.
    static const T pixels[24] = {1, 2, 3, 4};
    const V values[] = {V(neutral), V(neutral), V(neutral), V(neutral)};
    // Forms with several channels take a pointer to their constants, the others a single value.
    const Value value = [&] {
        if constexpr (std::is_pointer_v<Value>) return values;
        else return values[0];
    }();
    EXPECT_EQ(call(inPlace, value, (T *)pixels, sizeof pixels / 2, {3, 2}, S()...), StatusOk);
}

// The 7 stands where alpha is. It must not reach the result: a minus zero would come out as 7 or
// -7 if it did.
const float others[] = {4, 5, 6, 7};
const auto addC = [](float *pixel) { call(axoiAddC_32f_AC4IR, others, pixel, 16, {1, 1}); };
const auto subC = [](float *pixel) { call(axoiSubC_32f_AC4IR, others, pixel, 16, {1, 1}); };
const auto add = [](float *pixel) { call(axoiAdd_32f_AC4IR, others, 16, pixel, 16, {1, 1}); };
const auto sub = [](float *pixel) { call(axoiSub_32f_AC4IR, others, 16, pixel, 16, {1, 1}); };
const auto mul = [](float *pixel) { call(axoiMul_32f_AC4IR, others, 16, pixel, 16, {1, 1}); };

} // namespace

TEST(Operation, checksPointersAndSizesInTheOrderOfItsLayout)
{
    // Both faults are present in each call, and the order differs by function: a zero width is
    // reported before the null pointer for 8u C3, a zero height after it.
    EXPECT_EQ(withNull(axoiAdd_8u_C1RSfs, {0, 1}), StatusNullPointer);
    EXPECT_EQ(withNull(axoiAdd_8u_C3RSfs, {0, 1}), StatusBadSize);
    EXPECT_EQ(withNull(axoiAdd_8u_C3RSfs, {1, 0}), StatusNullPointer);
    EXPECT_EQ(withNull(axoiSub_16u_C4RSfs, {1, 0}), StatusBadSize);
    EXPECT_EQ(withNull(axoiMul_16u_C4RSfs, {1, 0}), StatusNullPointer);
    EXPECT_EQ(withNull(axoiMul_32f_C3R, {0, 1}), StatusBadSize);
    EXPECT_EQ(withNull(axoiMul_32f_AC4R, {0, 1}), StatusNullPointer);

    u8 x[4] = {};
    // Null constants come before an empty size too.
    EXPECT_EQ(axoiAddC_8u_C3IRSfs(nullptr, x, 4, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiAddC_8u_C1IRSfs(1, x, 4, {1, 0}, 0), StatusBadSize);
}

TEST(Operation, takesTheAlphaOfFloatsAlongInPlace)
{
    // The quiet NaN is the signalling one with its top fraction bit, 0x00400000, set, which is
    // what arithmetic makes of it. The payload 0x123 stays.
    const u32 zero = 0, minusZero = 0x80000000, signalling = 0x7F800123, quiet = 0x7FC00123;
    // The results are those of adding or subtracting a zero: -0 + 0 is 0 when rounding to nearest,
    // but -0 - 0 stays -0.
    EXPECT_EQ(alphaAfter(minusZero, addC), zero);
    EXPECT_EQ(alphaAfter(minusZero, add), zero);
    EXPECT_EQ(alphaAfter(minusZero, subC), minusZero);
    EXPECT_EQ(alphaAfter(minusZero, sub), minusZero);
    EXPECT_EQ(alphaAfter(minusZero, mul), minusZero);
    EXPECT_EQ(alphaAfter(signalling, addC), quiet);
    EXPECT_EQ(alphaAfter(signalling, subC), quiet);
    EXPECT_EQ(alphaAfter(signalling, add), quiet);
    EXPECT_EQ(alphaAfter(signalling, sub), quiet);
    EXPECT_EQ(alphaAfter(signalling, mul), quiet);

    // Rounding down turns a sum of opposite zeros into -0, so the expectations for add and sub
    // change with the mode.
    const FloatControl down(RoundingBits, RoundDown);
    EXPECT_EQ(alphaAfter(zero, add), zero);
    EXPECT_EQ(alphaAfter(minusZero, add), minusZero);
    EXPECT_EQ(alphaAfter(zero, sub), minusZero);
}

TEST(Operation, givesTheSecondOfTwoNans)
{
    // The low two bits tell the NaNs apart: 1 marks the first source, 2 the second.
    const u32 first[] = {0x7FC00001, 0x7FC00001, 0x7FC00001, 0}, second[] = {0x7FC00002, 0x7FC00002, 0x7FC00002, 0};
    float a[4], b[4], dst[4];
    std::memcpy(a, first, sizeof a);
    std::memcpy(b, second, sizeof b);
    const auto payload = [&](const float *x) { return get((const u32 *)x) & 3; };
    for (auto function : {axoiAdd_32f_C1R, axoiSub_32f_C1R, axoiMul_32f_C1R, axoiAdd_32f_AC4R}) {
        EXPECT_EQ(function(a, 16, b, 16, dst, 16, {1, 1}), StatusOk);
        EXPECT_EQ(payload(dst), 2u);
    }
    EXPECT_EQ(axoiMul_32f_AC4IR(a, 16, b, 16, {1, 1}), StatusOk); // the only form that prefers the other
    EXPECT_EQ(payload(b), 1u);
}

TEST(Operation, writesNothingInPlaceWhereNothingChanges)
{
// The last argument is the neutral constant: 0 for sums, differences and shifts, 1 for products
// and quotients. Scale factors are 0, as any other would change the pixels.
#define CHECK(type, layout, ...)                         \
    checkReadOnly(axoiAddC_##type##_##layout##IRSfs, 0); \
    checkReadOnly(axoiSubC_##type##_##layout##IRSfs, 0); \
    checkReadOnly(axoiMulC_##type##_##layout##IRSfs, 1); \
    checkReadOnly(axoiDivC_##type##_##layout##IRSfs, 1); \
    checkReadOnly(axoiRShiftC_##type##_##layout##IR, 0);
    EACH_LAYOUT(CHECK, 8u, );
    EACH_LAYOUT(CHECK, 16u, );
    EACH_LAYOUT(CHECK, 16s, );
#undef CHECK
#define CHECK(type, layout, ...) checkReadOnly(axoiLShiftC_##type##_##layout##IR, 0);
    EACH_LAYOUT(CHECK, 8u, );
    EACH_LAYOUT(CHECK, 16u, );
    EACH_LAYOUT(CHECK, 32s, );
#undef CHECK
}

TEST(Operation, raisesNothingOverAlphas)
{
    // Colours are 1.0, whose sum, difference, product and quotient are exact. Alphas are
    // signalling NaNs, so any arithmetic on them would raise the invalid exception.
    const ImageSize size{9, 2};
    const Image<u32> pixels = Image<u32>(size, 4).with([](int, int, int c) { return c < 3 ? 0x3F800000 : 0x7FA00000; });
    const auto src = (const float *)pixels.first;
    Image<float> dst(size, 4);
    for (auto function : {axoiAdd_32f_AC4R, axoiSub_32f_AC4R, axoiMul_32f_AC4R, axoiDiv_32f_AC4R})
        EXPECT_FALSE(raises([&] { function(src, pixels.step, src, pixels.step, dst.first, dst.step, size); }));
    // The first pixel doubles as the constants, so their fourth value is a signalling NaN as well.
    for (auto function : {axoiAddC_32f_AC4R, axoiSubC_32f_AC4R, axoiMulC_32f_AC4R, axoiDivC_32f_AC4R})
        EXPECT_FALSE(raises([&] { function(src, pixels.step, src, dst.first, dst.step, size); }));
    EXPECT_FALSE(raises([&] { axoiSqr_32f_AC4R(src, pixels.step, dst.first, dst.step, size); }));
}

TEST(Operation, roundsFloatsAsTheCallerDoes)
{
    // The exact sum lies just above 1. Rounding to nearest would give 1, rounding up gives the
    // next float, 1 + 2^-23.
    const float one = 1, little = 1e-9f;
    float dst = 0;
    const FloatControl up(RoundingBits, RoundUp);
    EXPECT_EQ(call(axoiAdd_32f_C1R, &one, 4, &little, 4, &dst, 4, {1, 1}), StatusOk);
    EXPECT_EQ(dst, 1 + std::numeric_limits<float>::epsilon());
}
