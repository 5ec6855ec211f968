#include <axoi/datamove.h>

#include <array>
#include <bit>
#include <cmath>

#include "core/control.h"
#include "core/convert.h"
#include "datamove/conversion.h"

using namespace test;

#define CHECK(types, layout, ...) test(layout, axoiConvert_##types##_##layout##R);

namespace {

/// x as D: rounded as the mode says, then the nearest value that D has. The mode counts for integers only.
template <class D>
D converted(long double x, RoundingMode mode = RoundNearestEven)
{
    if constexpr (std::is_floating_point_v<D>) return D(x);
    const bool tie = std::abs(x - std::trunc(x)) == 0.5L;
    const long double whole = mode == RoundTowardZero           ? std::trunc(x)
                              : mode == RoundNearestEven && tie ? 2 * std::round(x / 2)
                                                                : std::round(x);
    return D(std::clamp<long double>(whole, std::numeric_limits<D>::min(), std::numeric_limits<D>::max()));
}

/// Numbers at which conversions to integers go different ways, among others.
float criticalNumber()
{
    static const float numbers[] = {0,      0.5,      1.5,     2.5,        127.5,      128.5,      254.5,
                                    255.5,  32766.5,  32767.5, 65534.5,    65535.5,    0.49999997, 8388609,
                                    0x1p31, 0x1p-149, 0x1p32,  2147483520, 4294967040, 3e38,       INFINITY};
    const float x = numbers[randomBits() % std::size(numbers)];
    return randomBits() % 2 ? randomValue<float>() : randomBits() % 2 ? x : -x;
}

/// A value that is critical after division by 2^scaleFactor.
template <class S>
S criticalValue(s32 scaleFactor)
{
    const long double x = std::ldexp((long double)criticalNumber(), std::clamp(scaleFactor, -2000, 2000));
    if constexpr (std::is_floating_point_v<S>) return S(x);
    return randomBits() % 2 ? randomValue<S>() : converted<S>(x + int(randomBits() % 3) - 1);
}

const RoundingMode modes[] = {RoundTowardZero, RoundNearestEven, RoundHalfAway, -1}; // the last two are one

/// A state of the processor in which a careless conversion rounds wrongly, or ends the program at a NaN or a large
/// number.
struct Hostile : FloatControl {
    Hostile() : FloatControl(RoundingBits | InvalidMask | OverflowMask, RoundUp) {}
};

} // namespace

TEST(Convert, givesTheNearestValue)
{
    const auto test = []<class S, class D>(Layout layout, Function<S, D> function) {
        sweep([&](Shape shape) {
            checkElements(
                layout, shape, function, [] { return criticalValue<S>(0); }, [](S x) { return converted<D>(x); });
        });
    };
    const auto inOneLayout = [&](auto... functions) { (test(C1, functions), ...); };
    inOneLayout(axoiConvert_16s16u_C1Rs, axoiConvert_16s32u_C1Rs, axoiConvert_16u32u_C1R, axoiConvert_32s32f_C1R,
                axoiConvert_32s32u_C1Rs, axoiConvert_32u32f_C1R, axoiConvert_8s16s_C1R, axoiConvert_8s16u_C1Rs,
                axoiConvert_8s32u_C1Rs, axoiConvert_8s64f_C1R, axoiConvert_8s8u_C1Rs);
    EACH_LAYOUT(CHECK, 16s32f, );
    EACH_LAYOUT(CHECK, 16s32s, );
    EACH_LAYOUT(CHECK, 16s8u, );
    EACH_LAYOUT(CHECK, 16u32f, );
    EACH_LAYOUT(CHECK, 16u32s, );
    EACH_LAYOUT(CHECK, 16u8u, );
    EACH_LAYOUT(CHECK, 32s8s, );
    EACH_LAYOUT(CHECK, 32s8u, );
    EACH_LAYOUT(CHECK, 8s32f, );
    EACH_LAYOUT(CHECK, 8s32s, );
    EACH_LAYOUT(CHECK, 8u16s, );
    EACH_LAYOUT(CHECK, 8u16u, );
    EACH_LAYOUT(CHECK, 8u32f, );
    EACH_LAYOUT(CHECK, 8u32s, );
}

TEST(Convert, writesImagesLargerThanTheCaches)
{
    checkElements(AC4, {{1801, 1201}, 3, true}, axoiConvert_8u32f_AC4R, randomValue<u8>, [](u8 x) { return x; });
}

TEST(Convert, followsTheProcessorsRoundingToFloats)
{
    const s32 src[] = {0x1000003, 0x7FFFFFFF, -0x1000003};
    const u32 unsignedSrc[] = {0x1000003, 0xFFFFFFFF, 0x80000000};
    float dst[3], unsignedDst[3];
    const FloatControl state(RoundingBits, RoundTruncate);
    call(axoiConvert_32s32f_C1R, src, 12, dst, 12, {3, 1});
    call(axoiConvert_32u32f_C1R, unsignedSrc, 12, unsignedDst, 12, {3, 1});
    EXPECT_EQ(std::vector(dst, dst + 3), (std::vector{16777218.0f, 2147483520.0f, -16777218.0f}));
    EXPECT_EQ(std::vector(unsignedDst, unsignedDst + 3), (std::vector{16777218.0f, 4294967040.0f, 2147483648.0f}));
}

TEST(Convert, roundsFloatsAsTold)
{
    const auto test = []<class D>(Layout layout, Function<float, D, RoundingMode> function) {
        const Hostile state;
        for (RoundingMode mode : modes)
            sweep([&](Shape shape) {
                checkElements(
                    layout, shape, function, criticalNumber, [&](float x) { return converted<D>(x, mode); }, mode);
            });
    };
    EACH_LAYOUT(CHECK, 32f8u, );
    EACH_LAYOUT(CHECK, 32f8s, );
    EACH_LAYOUT(CHECK, 32f16u, );
    EACH_LAYOUT(CHECK, 32f16s, );
}

TEST(Convert, dividesByAnyPowerOfTwo)
{
    const auto test = []<class S, class D>(Function<S, D, RoundingMode, s32> function) {
        const Hostile state;
        for (RoundingMode mode : modes)
            for (s32 scaleFactor :
                 {INT32_MIN, -1000, -200, -160, -159, -150, -128, -40, -33, -32, -31, -17,  -16,      -15, -9,
                  -8,        -7,    -6,   -2,   -1,   0,    1,    2,   6,   7,   8,   9,    10,       15,  16,
                  17,        18,    30,   31,   32,   33,   34,   127, 128, 129, 200, 1000, INT32_MAX}) {
                const auto expected = [&](S x) {
                    if (std::is_same_v<S, s32> && scaleFactor >= 32) return D(0); // also for the one half away from 0
                    return converted<D>(std::ldexp((long double)x, -std::clamp(scaleFactor, -9999, 9999)), mode);
                };
                SCOPED_TRACE(testing::Message() << "scale factor " << scaleFactor << ", mode " << mode);
                const auto value = [&] { return criticalValue<S>(scaleFactor); };
                checkElements(C1, {{67, 3}, mode % 2}, function, value, expected, mode, scaleFactor);
            }
    };
    const auto all = [&](auto... functions) { (test(functions), ...); };
    all(axoiConvert_16s8s_C1RSfs, axoiConvert_16u16s_C1RSfs, axoiConvert_16u8s_C1RSfs, axoiConvert_32f16s_C1RSfs,
        axoiConvert_32f16u_C1RSfs, axoiConvert_32f32s_C1RSfs, axoiConvert_32f32u_C1RSfs, axoiConvert_32f8s_C1RSfs,
        axoiConvert_32f8u_C1RSfs, axoiConvert_32s16s_C1RSfs, axoiConvert_32s16u_C1RSfs, axoiConvert_32u16s_C1RSfs,
        axoiConvert_32u16u_C1RSfs, axoiConvert_32u32s_C1RSfs, axoiConvert_32u8s_C1RSfs, axoiConvert_32u8u_C1RSfs,
        axoiConvert_64f16s_C1RSfs, axoiConvert_64f16u_C1RSfs, axoiConvert_64f8s_C1RSfs, axoiConvert_64f8u_C1RSfs,
        axoiConvert_8u8s_C1RSfs);
}

TEST(Convert, givesNanAnEndOfTheRange)
{
    using Row = std::array<s64, 3>; // towards zero, to the nearest, halves away from zero
    const auto row = []<class S, class D, class... Scale>(Function<S, D, RoundingMode, Scale...> function, int sign,
                                                          std::type_identity_t<Scale>... scale) {
        Row row;
        for (RoundingMode mode : {0, 1, 2}) {
            const S src[4] = {std::copysign(std::numeric_limits<S>::quiet_NaN(), S(sign))};
            D dst[4];
            const Hostile state;
            call(function, src, 32, dst, 32, {1, 1}, mode, scale...);
            row[mode] = dst[0];
        }
        return row;
    };
    for (int sign : {1, -1}) {
        EXPECT_EQ(row(axoiConvert_32f8u_C1R, sign), (Row{0, 0, 255}));
        EXPECT_EQ(row(axoiConvert_32f8u_AC4R, sign), (Row{255, 255, 255}));
        EXPECT_EQ(row(axoiConvert_32f8s_C3R, sign), (Row{127, 127, 127}));
        EXPECT_EQ(row(axoiConvert_32f8s_AC4R, sign), (Row{127, 127, 127}));
        EXPECT_EQ(row(axoiConvert_32f16u_C4R, sign), (Row{0, 0, 0}));
        EXPECT_EQ(row(axoiConvert_32f16u_AC4R, sign), (Row{0, 0, 0}));
        EXPECT_EQ(row(axoiConvert_32f16s_C1R, sign), (Row{32767, 32767, 32767}));
        EXPECT_EQ(row(axoiConvert_32f16s_AC4R, sign), (Row{32767, 32767, 32767}));
        for (s32 scaleFactor : {0, 3}) {
            EXPECT_EQ(row(axoiConvert_32f8u_C1RSfs, sign, scaleFactor), (Row{0, 0, 255}));
            EXPECT_EQ(row(axoiConvert_32f8s_C1RSfs, sign, scaleFactor), (Row{-128, -128, 127}));
            EXPECT_EQ(row(axoiConvert_32f16u_C1RSfs, sign, scaleFactor), (Row{0, 0, 0}));
            EXPECT_EQ(row(axoiConvert_32f16s_C1RSfs, sign, scaleFactor), (Row{-32768, -32768, -32768}));
            EXPECT_EQ(row(axoiConvert_64f8u_C1RSfs, sign, scaleFactor), (Row{0, 0, 255}));
            EXPECT_EQ(row(axoiConvert_64f8s_C1RSfs, sign, scaleFactor), (Row{-128, -128, 127}));
            EXPECT_EQ(row(axoiConvert_64f16u_C1RSfs, sign, scaleFactor), (Row{0, 0, 65535}));
            EXPECT_EQ(row(axoiConvert_64f16s_C1RSfs, sign, scaleFactor), (Row{-32768, -32768, 32767}));
            const s32 end = sign > 0 ? INT32_MAX : INT32_MIN;
            EXPECT_EQ(row(axoiConvert_32f32s_C1RSfs, sign, scaleFactor), (Row{end, end, end}));
        }
        const Row most{UINT32_MAX, UINT32_MAX, UINT32_MAX}, notTruncated{0, UINT32_MAX, UINT32_MAX};
        for (s32 scaleFactor : {0, 129, INT32_MAX})
            EXPECT_EQ(row(axoiConvert_32f32u_C1RSfs, sign, scaleFactor), most) << scaleFactor;
        for (s32 scaleFactor : {1, 128, -1, -159})
            EXPECT_EQ(row(axoiConvert_32f32u_C1RSfs, sign, scaleFactor), notTruncated) << scaleFactor;
        for (s32 scaleFactor : {-160, INT32_MIN})
            EXPECT_EQ(row(axoiConvert_32f32u_C1RSfs, sign, scaleFactor), Row{}) << scaleFactor;
    }
}

TEST(Convert, roundsHalvesOfDoublesInTheProcessorsMode)
{
    const auto one = [](double x, RoundingMode mode, s32 scaleFactor, u32 rounding = RoundNearest) {
        s16 result;
        const FloatControl state(RoundingBits, rounding);
        call(axoiConvert_64f16s_C1RSfs, &x, 8, &result, 2, {1, 1}, mode, scaleFactor);
        return result;
    };
    EXPECT_EQ(one(0.49999999999999994, RoundHalfAway, 0), 1);
    EXPECT_EQ(one(-0.49999999999999994, RoundHalfAway, 0, RoundUp), -1);
    EXPECT_EQ(one(0.49999999999999994, RoundHalfAway, 0, RoundTruncate), 0);
    for (RoundingMode mode : modes) { // beyond these scale factors nothing changes
        EXPECT_EQ(one(1e308, mode, 5000), 2);
        EXPECT_EQ(one(1e-300, mode, -5000), 2743);
    }
}

TEST(Convert, leavesTheCallersControlRegisterBehind)
{
    float src[] = {1.3f, NAN};
    u8 dst[2];
    for (u32 flag : {0u, u32{InvalidFlag}})
        for (RoundingMode mode : {0, 1, 2})
            for (u32 control : {0x1F80u, 0x1F80u | RoundDown, 0x1F00u}) {
                _mm_setcsr(control | flag);
                axoiConvert_32f8u_C1R(src, 8, dst, 2, {2, 1}, mode);
                const u32 after = _mm_getcsr();
                _mm_setcsr(0x1F80);
                EXPECT_EQ(after & ~0x20u, control | flag); // that the result is inexact may show
            }
}

TEST(Convert, convertsOverlappingImagesInTheirOrder)
{
    for (int offset : {-3, -1, 0, 1, 2, 40, 90})
        for (s32 dstStep : {0, 30, 70, 90}) {
            Image<u8> memory(ImageSize{2000, 1}), expected = memory;
            const auto run = [&](Image<u8> &image, auto convert) {
                convert((u32 *)(image.first + 500), 80, (u8 *)image.first + 500 + offset, dstStep, ImageSize{19, 3});
            };
            run(memory, [](auto... arguments) { call(axoiConvert_32u8u_C1RSfs, arguments..., RoundHalfAway, 24); });
            run(expected, [](const u32 *src, s32 srcStep, u8 *dst, s32 dstStep, ImageSize size) {
                for (int y = 0; y < size.height; ++y)
                    for (int x = 0; x < size.width; ++x)
                        Rows{dst, dstStep}(y)[x] =
                            converted<u8>(get(Rows{src, srcStep}(y) + x) * 0x1p-24, RoundHalfAway);
            });
            EXPECT_TRUE(same(memory, expected)) << offset << ", " << dstStep;
        }
}

TEST(Convert, widensRuns)
{
    const Image<u8> bytes(ImageSize{45, 1});
    const Image<u16> words(ImageSize{45, 1});
    float fromBytes[45], fromWords[45];
    ownConvert_8u32f(bytes.first, fromBytes, 45);
    ownConvert_16u32f(words.first, fromWords, 45);
    EXPECT_TRUE(std::equal(fromBytes, std::end(fromBytes), bytes.first));
    EXPECT_TRUE(std::equal(fromWords, std::end(fromWords), words.first));
}

TEST(Convert, putsResultsInThePlaceOfTheirSource)
{
    const auto test = []<class D>(Status (*convert)(const float *, D *, s32, RoundingMode, s32)) {
        for (int length = 1; length < 70; ++length) {
            Image<float> numbers(ImageSize{length, 1});
            Image<D> separate(ImageSize{length, 1});
            convert(numbers.first, separate.first, length, RoundNearestEven, 0);
            convert(numbers.first, (D *)numbers.first, length, RoundNearestEven, 0);
            EXPECT_EQ(std::memcmp(numbers.first, separate.first, length * sizeof(D)), 0) << length;
        }
        float x = 0;
        EXPECT_EQ(convert(nullptr, (D *)&x, 0, 1, 0), StatusNullPointer);
        EXPECT_EQ(convert(&x, (D *)&x, 0, 1, 0), StatusBadSize);
    };
    test(ownConvert_32f8u), test(ownConvert_32f16u), test(ownConvert_32f16s);

    Image<float> image(ImageSize{50, 3});
    const auto expected = image.with(
        [&](int x, int y, int) { return std::bit_cast<float>(converted<u32>(image(x, y) * 4, RoundHalfAway)); });
    EXPECT_EQ(call(axoiConvert_32f32u_C1IRSfs, image.first, image.step, image.shape.size, RoundHalfAway, -2), StatusOk);
    EXPECT_TRUE(same(image, expected));
}

// Two faults at once show which one counts.
TEST(Convert, checksItsArgumentsInOrder)
{
    struct Order {
        Status nullAndNoWidth, noHeightAndNoStep, noStep;
    };
    const auto test = []<class S, class D, class... Extra>(Order expected, Function<S, D, Extra...> function,
                                                           std::type_identity_t<Extra>... extra) {
        S src[8] = {};
        D dst[8] = {};
        EXPECT_EQ(function(nullptr, 4, dst, 4, {0, 1}, extra...), expected.nullAndNoWidth);
        EXPECT_EQ(function(src, 4, nullptr, 4, {1, 0}, extra...), StatusNullPointer);
        EXPECT_EQ(function(src, 0, dst, 4, {1, 0}, extra...), expected.noHeightAndNoStep);
        EXPECT_EQ(function(src, 4, dst, 0, {1, 1}, extra...), expected.noStep);
    };
    const Order steps{StatusNullPointer, StatusBadSize, StatusBadStep},
        anyStep{StatusNullPointer, StatusBadSize, StatusOk}, widthFirst{StatusBadSize, StatusBadSize, StatusBadStep};
    test(steps, axoiConvert_8u32f_C1R);
    test(steps, axoiConvert_16s32f_C3R);
    test(steps, axoiConvert_32f8u_C1R, RoundNearestEven);
    test(steps, axoiConvert_32f16s_C4R, RoundNearestEven);
    test(widthFirst, axoiConvert_8u32f_C3R);
    test(widthFirst, axoiConvert_16u8u_C4R);
    test(widthFirst, axoiConvert_32f8u_C3R, RoundNearestEven);
    test(anyStep, axoiConvert_16s32s_C3R);
    test(anyStep, axoiConvert_8s8u_C1Rs);
    test(anyStep, axoiConvert_32f8u_C1RSfs, RoundNearestEven, 1);
    test(anyStep, axoiConvert_32s16s_C1RSfs, RoundNearestEven, 1);
    test(anyStep, axoiConvert_32f32u_C1RSfs, RoundNearestEven, 1);
    EXPECT_EQ(axoiConvert_32f32u_C1IRSfs(nullptr, 0, {0, 1}, 1, 0), StatusNullPointer);
}

TEST(Convert, followsStepsOfAnySign)
{
    const s16 src[] = {1, 2, 3};
    s32 dst[3];
    EXPECT_EQ(axoiConvert_16s32s_C1R(src + 2, -2, dst, 4, {1, 3}), StatusOk);
    EXPECT_EQ(std::vector(dst, dst + 3), (std::vector{3, 2, 1}));
    EXPECT_EQ(axoiConvert_16s32s_C1R(src + 1, 0, dst, 4, {1, 3}), StatusOk);
    EXPECT_EQ(std::vector(dst, dst + 3), (std::vector{2, 2, 2}));
}
