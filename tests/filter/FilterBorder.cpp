/*
 * Runs the border filters on random images and compares the results with sums worked out tap by
 * tap in a wider type. A trial takes byte counts from the size query, lets an Init fill a block of
 * that size, may set a hint and an offset, and then filters. The order matters, since both the
 * mode setter and the filter judge the specification that Init wrote. Three helpers cover
 * whole-number, power-of-two and float kernels; the other tests pin down exact roundings, large
 * sums, non-finite pixels, sizes and the order in which bad arguments are reported.
 */
#include <axoi/filter.h>

#include <cmath>
#include <vector>

#include "axocore.h"
#include "core/control.h"
#include "core/scale.h"
#include "support/bordered.h"
#include "support/junk.h"

using namespace test;

namespace {

template <class T>
using Filter = Status(const T *, s32, T *, s32, ImageSize, BorderMode, const T *, const FilterBorderSpec *, u8 *);

/// A specification and a buffer of exactly the sizes that the query gives, at any address.
struct Memory {
    Memory(ImageSize kernel, ImageSize size, ElementType type, ElementType kernelType, int channels) :
        spec(bytes(kernel, size, type, kernelType, channels, 0)),
        buffer(bytes(kernel, size, type, kernelType, channels, 1))
    {
    }
    // Asks for both byte counts and returns the one that i picks, 0 for the specification and 1
    // for the buffer. The constructor therefore runs the query twice, and each block gets its own
    // random bit.
    static Shape bytes(ImageSize kernel, ImageSize size, ElementType type, ElementType kernelType, int channels, int i)
    {
        // The counts start at 1 because EXPECT_EQ carries on after a failure, and a query that
        // wrote nothing must still leave a size from which an image can be made.
        s32 bytes[2] = {1, 1};
        EXPECT_EQ(axoiFilterBorderGetSize(kernel, size, type, kernelType, channels, bytes, bytes + 1), StatusOk);
        return {{bytes[i], 1}, 0, randomBits() % 2 == 0};
    }
    // Points into spec, so the Memory has to outlive the calls that use the block. It holds a
    // specification only once an Init has filled it.
    FilterBorderSpec *block() const { return (FilterBorderSpec *)spec.first; }

    Image<u8> spec, buffer;
};

/// Calls f(x, y, c, sum) for each sum, as a Sum, of a window's pixels times their taps.
template <class Sum, class T, class Tap, class F>
void eachSum(const BorderedImage<T> &src, const std::vector<Tap> &taps, ImageSize kernel, F f)
{
    for (int y = 0; y < src.size.height; ++y)
        for (int x = 0; x < src.size.width; ++x)
            for (int c = 0; c < src.image.channels; ++c) {
                // The magnitude adds up absolute products, because rounding errors grow with the
                // terms and not with their sum: taps 1 and -1 over two pixels of 200 give a sum of
                // 0 but a magnitude of 400.
                Sum sum = 0, magnitude = 0;
                for (int i = 0; i < kernel.height; ++i)
                    for (int j = 0; j < kernel.width; ++j) {
                        // A window starts (size - 1) / 2 before its pixel, so a width of 3 covers
                        // x - 1 to x + 1 and a width of 4 covers x - 1 to x + 2. Taps are taken in
                        // row order without mirroring, and coordinates outside the image are left
                        // to BorderedImage.
                        const Sum product =
                            Sum(taps[std::size_t(i * kernel.width + j)]) *
                            Sum(src(x + j - (kernel.width - 1) / 2, y + i - (kernel.height - 1) / 2, c));
                        sum += product, magnitude += std::abs(product);
                    }
                f(x, y, c, sum, magnitude);
            }
}

// ---- Kernels of whole numbers ----

/// Quotients and an offset: off by one at most, whatever the mode, and by two where the divisor is negative.
template <int C, class T>
void checkWhole(Filter<T> function, ElementType type, int i)
{
    // Every fourth trial keeps to taps of 0 and 1: most is 1 only where i is even, so nothing is
    // subtracted below. Otherwise most is 6 and taps run from 0 to 71, or from -6 to 65 where i is
    // odd.
    const int most = i % 4 ? 6 : 1;
    // Offsets from -100 to 199 are tried on bytes alone. For 16s the offset has to stay 0, since
    // SetMode refuses any other for that type.
    const s32 divisors[] = {1, 2, 16, 3, 9, 6, 25, -4, 256, 100, s32(randomBits() % 5000) + 1},
              divisor = divisors[randomBits() % 11],
              offset = sizeof(T) == 1 && i % 3 == 0 ? s32(randomBits() % 300) - 100 : 0;
    const ImageSize size = {randomUpTo(i % 2 ? 80 : 12), randomUpTo(12)};
    ImageSize kernel = {randomUpTo(i % 3 ? 5 : 1), randomUpTo(i % 5 ? 5 : 1)};
    if (sizeof(T) == 2) kernel = {std::max(kernel.width, 3), std::max(kernel.height, 2)};
    std::vector<s16> taps;
    // Every tenth trial draws taps from the whole range of s16. In the others the subtraction may
    // wrap around in u64, and the cast to s16 turns the wrapped value back into a small negative
    // tap.
    for (int n = kernel.width * kernel.height; n--;)
        taps.push_back(i % 10 == 9 ? randomValue<s16>()
                                   : s16(randomBits() % u64(2 * most * most) - (i % 2 ? most : 0)));

    const u32 modes[] = {RoundNearest, RoundNearest, RoundUp, RoundTruncate};
    // The filter runs under a random rounding mode of the processor, which may not push a result
    // beyond the tolerance. The reference suffers little from it: its sums of whole numbers are
    // exact in double, so only the division and what follows can round.
    const FloatControl control(RoundingBits, modes[randomBits() % 4]);
    const BorderMode border = randomBorder();
    const BorderedImage<T> src(Shape{size, i % 5, i % 2 == 0}, C, kernel, border);
    Image<T> dst(Shape{size, i % 3, i % 4 < 2}, C);
    const Memory memory(kernel, size, type, ElementType16s, C);
    const u32 mode = u32(randomBits() % 3);
    // Init has to come before SetMode, which checks the offset against the element type stored in
    // the specification.
    ASSERT_EQ(call(axoiFilterBorderInit_16s, taps.data(), kernel, divisor, type, C, mode, memory.block()), StatusOk);
    ASSERT_EQ(call(axoiFilterBorderSetMode, i % 4 ? AccuracyHintNone : AccuracyHintHigh, offset, memory.block()),
              StatusOk);
    // The status is kept outside the lambda because raises gives back its own answer; both are
    // checked, one after the other.
    Status status = -1;
    ASSERT_FALSE(raises([&] {
        status = call(function, src.first(), src.image.step, dst.first, dst.step, size, border, src.constant,
                      memory.block(), memory.buffer.first);
    }));
    ASSERT_EQ(status, StatusOk);
    eachSum<double>(src, taps, kernel, [&](int x, int y, int c, double sum, double) {
        // The exact value is clamped before the comparison because the filter saturates: a sum of
        // 600 over 2 is 300, for which a byte must hold 254 or 255. The most declared here is the
        // largest T and hides the limit for taps of the same name.
        const double exact = sum / divisor + offset, least = std::numeric_limits<T>::min(),
                     most = std::numeric_limits<T>::max();
        ASSERT_LE(std::abs(dst(x, y, c) - std::clamp(exact, least, most)), divisor < 0 ? 2 : 1)
            << "kernel " << kernel.width << "x" << kernel.height << ", divisor " << divisor << ", offset " << offset
            << ", mode " << mode << ", border " << border << ", channels " << C;
    });
}

/// Kernels over powers of two: to the nearest, half to even, also if they consist of floats.
template <int C>
void checkPowers(Filter<u8> function)
{
    // Divisors are powers of two, so a quotient has an exact binary fraction and a tie is a true
    // tie. The third kernel has an offset as well, and several have negative taps, which can take
    // sums below zero.
    const struct {
        ImageSize size;
        s32 divisor, offset;
        std::vector<s16> taps;
    } kernels[] = {
        {{3, 3}, 16, 0, {1, 2, 1, 2, 4, 2, 1, 2, 1}},
        {{3, 3}, 4, 0, {-1, 0, 1, -2, 0, 2, -1, 0, 1}},
        {{3, 3}, 1, 9, {0, -1, 0, -1, 5, -1, 0, -1, 0}},
        {{3, 3}, 8, 0, {2, 12, 2, 2, 12, 2, 2, 12, 2}},
        {{5, 5}, 256, 0, {1, 4, 6, 4, 1, 4, 16, 24, 16, 4, 6, 24, 36, 24, 6, 4, 16, 24, 16, 4, 1, 4, 6, 4, 1}},
        {{5, 5}, 32, 0, {1, 2, 3, 4, 5, 5, 4, 3, 2, 1, 0, 0, 9, 0, 0, -5, -4, -3, -2, -1, -9, 8, -7, 6, 5}},
    };
    for (const auto &k : kernels)
        for (int i = 0; i < 40 && !testing::Test::HasFailure(); ++i) {
            // The first image for each kernel is 5000 pixels wide, far beyond the random widths,
            // so that long rows are covered too.
            const ImageSize size = {i ? randomUpTo(120) : 5000, randomUpTo(9)};
            const BorderMode border = randomBorder();
            const BorderedImage<u8> src(Shape{size, i % 5, i % 2 == 0}, C, k.size, border);
            Image<u8> dst(Shape{size, i % 3, i % 4 < 2}, C), expected = dst;
            eachSum<double>(src, k.taps, k.size, [&](int x, int y, int c, double sum, double) {
                // The quotient is rounded first, then the offset is added, then the result is
                // saturated. In the default rounding mode nearbyint takes ties to even: over 16,
                // sums of 24 and 40 are 1.5 and 2.5, and both become 2.
                expected.set(x, y, c, saturated<u8>(s64(std::nearbyint(sum / k.divisor)) + k.offset));
            });
            // Kernels for 16u become floats, which serve bytes too.
            const ElementType type = i % 3 ? ElementType8u : ElementType16u;
            const Memory memory(k.size, size, type, ElementType16s, C);
            // Three kinds of specification take turns by i % 3: whole taps for 16u at 0, float
            // taps for 8u at 1 and whole taps for 8u at 2. All must give identical bytes, and the
            // failure message ends with this remainder.
            if (i % 3 == 1) {
                std::vector<float> floats;
                // Dividing by a power of two loses nothing for such small taps, for example 12 / 8
                // = 1.5, so the float kernel equals the whole one exactly and no tolerance is
                // needed.
                for (s16 tap : k.taps) floats.push_back(float(tap) / float(k.divisor));
                ASSERT_EQ(axoiFilterBorderInit_32f(floats.data(), k.size, type, C, RoundNearestEven, memory.block()),
                          StatusOk);
            } else {
                ASSERT_EQ(axoiFilterBorderInit_16s(k.taps.data(), k.size, k.divisor, type, C, RoundNearestEven,
                                                   memory.block()),
                          StatusOk);
            }
            ASSERT_EQ(axoiFilterBorderSetMode(AccuracyHintNone, k.offset, memory.block()), StatusOk);
            ASSERT_EQ(call(function, src.first(), src.image.step, dst.first, dst.step, size, border, src.constant,
                           memory.block(), memory.buffer.first),
                      StatusOk);
            ASSERT_TRUE(same(dst, expected)) << "divisor " << k.divisor << ", size " << size.width << "x" << size.height
                                             << ", border " << border << ", channels " << C << ", " << i % 3;
        }
}

// ---- Kernels of floats: results are as near as the type allows ----

template <class T, class Tap>
void checkFloats(Filter<T> function, ElementType type, int C, int i)
{
    constexpr bool doubles = std::is_same_v<Tap, double>;
    // The two Init functions take different tap types, so if constexpr leaves a single return type
    // for the lambda, and init becomes a plain function pointer.
    const auto init = [] {
        if constexpr (doubles) return axoiFilterBorderInit_64f;
        else return axoiFilterBorderInit_32f;
    }();
    const ImageSize size = {randomUpTo(i % 2 ? 80 : 12), randomUpTo(12)},
                    kernel = i % 4 == 0   ? ImageSize{3, 3}
                             : i % 4 == 1 ? ImageSize{5, 5}
                                          : ImageSize{randomUpTo(8), randomUpTo(8)};
    std::vector<Tap> taps, column;
    for (int y = 0; y < kernel.height; ++y) column.push_back(Tap(randomUpTo(9)) / 7);
    // Sevenths have no exact binary form, so the products of column and row, whose row repeats 1,
    // 2, 3, carry roundings of their own. The second kind gives multiples of 1/8 from -0.25 to
    // 0.25, and the third random fractions in that same range.
    for (int y = 0; y < kernel.height; ++y)
        for (int x = 0; x < kernel.width; ++x)
            taps.push_back(i % 3 == 0   ? column[std::size_t(y)] * Tap(x % 3 + 1) // a column times a row
                           : i % 3 == 1 ? Tap(s32(randomBits() % 5) - 2) / 8      // few bits
                                        : Tap(s32(randomBits())) / Tap(1LL << 33));
    const BorderMode border = randomBorder();
    const BorderedImage<T> src(Shape{size, i % 5, i % 2 == 0}, C, kernel, border);
    Image<T> dst(Shape{size, i % 3, i % 4 < 2}, C);
    const Memory memory(kernel, size, type, doubles ? ElementType64f : ElementType32f, C);
    ASSERT_EQ(call(init, taps.data(), kernel, type, C, u32{RoundNearestEven}, memory.block()), StatusOk);
    // The steps are made too long by less than one element, and the filter has to ignore the
    // excess: for floats at i = 7, 3 bytes are added. The check reads dst by its own step, so a
    // filter that used the extra bytes would put later rows in the wrong place. For s16 nothing is
    // added.
    const int part = std::is_same_v<T, s16> ? 0 : i % int(sizeof(T)); // of an element, which steps don't count
    Status status = -1;
    ASSERT_FALSE(raises([&] {
        status = call(function, src.first(), src.image.step + part, dst.first, dst.step + part, size, border,
                      src.constant, memory.block(), memory.buffer.first);
    }));
    ASSERT_EQ(status, StatusOk);
    eachSum<long double>(src, taps, kernel, [&](int x, int y, int c, long double sum, long double magnitude) {
        // Allows one unit of relative rounding, 2^-24 for float and 2^-53 for double, per tap plus
        // eight more, scaled by the magnitude. A 3x3 float kernel with a magnitude of 1000 may be
        // off by 1000 * 17 * 2^-24, about 0.001.
        const long double most = magnitude * (long double)(taps.size() + 8) * std::ldexp(1.0L, doubles ? -53 : -24);
        if constexpr (std::is_integral_v<T>) {
            // Both ends of the tolerance are rounded like a result, and the pixel must lie between
            // them. Near a tie this admits two values: a sum of 2.5 give or take 0.001 allows 2
            // and 3, while 2.6 allows only 3.
            const auto whole = [](long double v) { return saturated<T>(std::llrint(v)); };
            EXPECT_GE(dst(x, y, c), whole(sum - most));
            EXPECT_LE(dst(x, y, c), whole(sum + most));
        } else {
            EXPECT_LE(std::abs(dst(x, y, c) - sum), most);
        }
    });
}

} // namespace

TEST(FilterBorder, dividesSumsOfWholeNumbers)
{
    // An ASSERT in a helper leaves just that helper, or just the lambda it stands in, so the loop
    // has to ask for fatal failures itself. The index is also what selects kernel shapes, taps and
    // offsets, so a failing trial depends on i as well as on the random numbers.
    for (int i = 0; i < 3000 && !HasFatalFailure(); ++i) {
        checkWhole<1>(axoiFilterBorder_8u_C1R, ElementType8u, i);
        checkWhole<3>(axoiFilterBorder_8u_C3R, ElementType8u, i);
        checkWhole<4>(axoiFilterBorder_8u_C4R, ElementType8u, i);
        checkWhole<1>(axoiFilterBorder_16s_C1R, ElementType16s, i);
    }
}

TEST(FilterBorder, dividesByPowersOfTwoExactly)
{
    // If one call fails, the next ones still start, but their inner loops see the failure and do
    // no trials.
    checkPowers<1>(axoiFilterBorder_8u_C1R), checkPowers<3>(axoiFilterBorder_8u_C3R);
    checkPowers<4>(axoiFilterBorder_8u_C4R);
}

// Callers compare stored results, so quotients keep their roundings, which change with the kernel, its mode and the
// width of a part.
TEST(FilterBorder, keepsItsRoundings)
{
    // With every tap 1 and every pixel equal, the exact quotient is kernel area * pixel / divisor.
    // The first two cases have 9 * 35 / 14 = 22.5, which gives 23 without the accurate flag and 22
    // with it. A 1x3 kernel over 2 on ones has 1.5, which gives 1 at a width of 15 and 2 at 16.
    // Results are compared exactly, so any change to how rows are split or quotients formed shows
    // up here.
    const struct {
        int channels; // 0: one of 16s
        ImageSize kernel;
        int width, mode, accurate, divisor, pixel, result; // where all taps are 1
    } cases[] = {
        {4, {3, 3}, 20, 1, 0, 14, 35, 23}, {4, {3, 3}, 20, 1, 1, 14, 35, 22},  {1, {1, 2}, 20, 0, 0, 4, 3, 1},
        {1, {1, 3}, 20, 0, 0, 6, 3, 2},    {1, {1, 3}, 15, 0, 0, 2, 1, 1},     {1, {1, 3}, 16, 0, 0, 2, 1, 2},
        {3, {1, 3}, 5, 0, 0, 2, 1, 1},     {3, {1, 3}, 6, 0, 0, 2, 1, 2},      {1, {3, 1}, 20, 0, 0, 2, 1, 2},
        {1, {3, 1}, 20, 0, 1, 2, 1, 1},    {1, {3, 1}, 20, 1, 0, 14, 105, 23}, {1, {3, 1}, 20, 1, 1, 14, 105, 22},
        {1, {3, 1}, 20, 2, 0, 2, 3, 4},    {1, {3, 1}, 20, 2, 1, 2, 3, 5},     {3, {2, 3}, 20, 0, 0, 66, 11, 1},
        {3, {3, 3}, 20, 0, 0, 99, 11, 0},  {1, {2, 3}, 20, 0, 0, 3, 1, 1},     {3, {2, 3}, 20, 0, 0, 3, 1, 2},
        {3, {3, 3}, 4, 0, 0, 2, 3, 13},    {3, {3, 3}, 5, 0, 0, 2, 3, 14},     {4, {3, 3}, 3, 0, 0, 2, 3, 13},
        {4, {3, 3}, 4, 0, 0, 2, 3, 14},    {1, {3, 3}, 20, 0, 0, 3, 1, 2},     {1, {3, 3}, 20, 0, 1, 3, 1, 3},
        {1, {3, 3}, 20, 1, 0, 14, 35, 23}, {1, {3, 3}, 20, 1, 1, 14, 35, 22},  {1, {3, 3}, 20, 0, 0, 2, 3, 13},
        {3, {3, 3}, 20, 0, 0, 2, 3, 14},   {1, {3, 3}, 20, 2, 0, 2, 1, 5},     {1, {3, 3}, 20, 1, 0, 2, 1, 4},
        {0, {3, 3}, 15, 0, 0, 2, 3, 13},   {0, {3, 3}, 16, 0, 0, 2, 3, 14},    {0, {3, 3}, 16, 1, 0, 14, 35, 23},
        {0, {3, 3}, 16, 1, 1, 14, 35, 22}, {0, {3, 3}, 16, 0, 1, 2, 3, 13},
    };
    // The value serves only to name T. One body can then check both element types, with function
    // and channels chosen by the caller.
    const auto check = [](auto &c, auto function, auto value, ElementType type, int channels) {
        using T = decltype(value);
        const ImageSize size = {c.width, 2};
        // With the whole border in memory the filter reads real pixels around the image, so
        // src.image is filled with the same value and windows at the edges have the same sum as
        // inner ones.
        BorderedImage<T> src(Shape{size}, channels, c.kernel, BorderAllInMemory);
        src.image.fill([&](int, int, int) { return c.pixel; });
        Image<T> dst(size, channels);
        const Memory memory(c.kernel, size, type, ElementType16s, channels);
        const std::vector<s16> taps(std::size_t(c.kernel.width * c.kernel.height), 1);
        // The accurate flag is the bit 0x10 on top of the rounding mode, so mode 1 becomes 0x11.
        const u32 mode = u32(c.mode + (c.accurate ? 0x10 : 0));
        ASSERT_EQ(axoiFilterBorderInit_16s(taps.data(), c.kernel, c.divisor, type, channels, mode, memory.block()),
                  StatusOk);
        ASSERT_EQ(call(function, src.first(), src.image.step, dst.first, dst.step, size, BorderAllInMemory, nullptr,
                       memory.block(), memory.buffer.first),
                  StatusOk);
        EXPECT_TRUE(same(dst, dst.with([&](int, int, int) { return c.result; })));
    };
    for (const auto &c : cases) {
        // Adds the index of the case to a failure message, as the cases have no names.
        SCOPED_TRACE(&c - cases);
        if (c.channels == 0) check(c, axoiFilterBorder_16s_C1R, s16{}, ElementType16s, 1);
        if (c.channels == 1) check(c, axoiFilterBorder_8u_C1R, u8{}, ElementType8u, 1);
        if (c.channels == 3) check(c, axoiFilterBorder_8u_C3R, u8{}, ElementType8u, 3);
        if (c.channels == 4) check(c, axoiFilterBorder_8u_C4R, u8{}, ElementType8u, 4);
    }
}

TEST(FilterBorder, addsUpFloats)
{
    // checkFloats reports wrong pixels with EXPECT, which is not fatal, so the loop stops on any
    // failure instead of only on fatal ones.
    for (int i = 0; i < 300 && !HasFailure(); ++i) {
        checkFloats<u8, float>(axoiFilterBorder_8u_C1R, ElementType8u, 1, i);
        checkFloats<u8, float>(axoiFilterBorder_8u_C3R, ElementType8u, 3, i);
        checkFloats<u8, float>(axoiFilterBorder_8u_C4R, ElementType8u, 4, i);
        checkFloats<u16, float>(axoiFilterBorder_16u_C1R, ElementType16u, 1, i);
        checkFloats<u16, float>(axoiFilterBorder_16u_C3R, ElementType16u, 3, i);
        checkFloats<u16, float>(axoiFilterBorder_16u_C4R, ElementType16u, 4, i);
        checkFloats<s16, float>(axoiFilterBorder_16s_C1R, ElementType16s, 1, i);
        checkFloats<s16, float>(axoiFilterBorder_16s_C3R, ElementType16s, 3, i);
        checkFloats<s16, float>(axoiFilterBorder_16s_C4R, ElementType16s, 4, i);
        checkFloats<float, float>(axoiFilterBorder_32f_C1R, ElementType32f, 1, i);
        checkFloats<float, float>(axoiFilterBorder_32f_C3R, ElementType32f, 3, i);
        checkFloats<float, float>(axoiFilterBorder_32f_C4R, ElementType32f, 4, i);
        checkFloats<double, double>(axoiFilterBorder_64f_C1R, ElementType64f, 1, i);
    }
}

// The sums of large kernels need more than 32 bits.
TEST(FilterBorder, keepsWhiteWhiteUnderLargeKernels)
{
    const ImageSize size = {50, 30}, kernel = {20, 20};
    // The divisor 400 * 32767 = 13106800 is the sum of the taps and still fits in s32, but a white
    // window adds up to 255 times that, 3342234000, above the largest s32 of 2147483647. The
    // quotient is exactly 255, so a sum that wrapped would be plain to see.
    const std::vector<s16> taps(400, 32767);
    Image<u8> src(size), dst(size);
    src.fill([](int, int, int) { return 255; });
    const Memory memory(kernel, size, ElementType8u, ElementType16s, 1);
    ASSERT_EQ(axoiFilterBorderInit_16s(taps.data(), kernel, 400 * 32767, ElementType8u, 1, 1, memory.block()),
              StatusOk);
    ASSERT_EQ(call(axoiFilterBorder_8u_C1R, src.first, src.step, dst.first, dst.step, size, BorderReplicate, nullptr,
                   memory.block(), memory.buffer.first),
              StatusOk);
    EXPECT_TRUE(same(dst, dst.with([](int, int, int) { return 255; })));
}

// A kernel may have zeros, but whatever is infinite or no number still reaches every window it lies in.
TEST(FilterBorder, skipsNoPixel)
{
    // Zero times infinity is not a number, so even a tap of 0 must be multiplied. In the first
    // kernel the corner taps are 0, yet the pixel at (19, 3) has the infinity at (20, 4) under its
    // last corner and must not come out finite. The three kernels place their zeros differently,
    // so that leaving out zero taps, rows or columns would be noticed.
    const float taps[3][9] = {
        {0, 1, 0, 1, 0, 1, 0, 1, 0}, {0, 0, 0, 1, 2, 1, 0, 0, 0}, {0.3f, 0, 0, 0, 0.7f, 0, 0, 0, 1}};
    const ImageSize size = {40, 9}, kernel = {3, 3};
    Image<float> src(size), dst(size);
    src.fill([](int x, int y, int) { return x == 20 && y == 4 ? INFINITY : x == 30 && y == 4 ? NAN : 1; });
    const Memory memory(kernel, size, ElementType32f, ElementType32f, 1);
    for (const auto &k : taps) {
        ASSERT_EQ(axoiFilterBorderInit_32f(k, kernel, ElementType32f, 1, 1, memory.block()), StatusOk);
        ASSERT_EQ(call(axoiFilterBorder_32f_C1R, src.first, src.step, dst.first, dst.step, size, BorderReplicate,
                       nullptr, memory.block(), memory.buffer.first),
                  StatusOk);
        // Results are finite just where the 3x3 window misses both special pixels: outside rows 3
        // to 5, or outside columns 19 to 21 and 29 to 31. Both lie well inside the image, so the
        // replicated border doesn't spread them.
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                EXPECT_EQ(std::isfinite(dst(x, y)),
                          std::abs(y - 4) > 1 || (std::abs(x - 20) > 1 && std::abs(x - 30) > 1));
    }
}

TEST(FilterBorder, refusesBadArgumentsInOrder)
{
    const ImageSize size = {9, 9}, kernel = {3, 3};
    const s16 taps[9] = {1};
    const float floats[9] = {1};
    const double doubles[9] = {1};
    // No Init fills foreign until near the end of the test, so up to there its block must count as
    // a mismatch.
    const Memory memory(kernel, size, ElementType8u, ElementType16s, 1),
        foreign(kernel, size, ElementType64f, ElementType64f, 1);
    ASSERT_EQ(axoiFilterBorderInit_16s(taps, kernel, 1, ElementType8u, 1, 1, memory.block()), StatusOk);
    const Image<u8> src(size);
    Image<u8> dst(size);
    const Image<u8> before = dst;
    const auto *spec = memory.block();
    // Each case mends what the one before was refused for and leaves later arguments bad, so the
    // status shows which check comes first: pointers, size, steps, border, specification. A row of
    // 9 bytes needs a step of 9, which is why 0 and 8 are refused.
    const struct {
        const u8 *src;
        s32 srcStep, dstStep;
        ImageSize size;
        BorderMode border;
        const FilterBorderSpec *spec;
        Status status;
    } cases[] = {
        {nullptr, 0, 0, {0, 1}, 0x106, spec, StatusNullPointer},
        {src.first, 0, 0, {0, 1}, 0x106, spec, StatusNullPointer}, // a constant border without a constant
        {src.first, 0, 0, {0, 1}, 0x104, foreign.block(), StatusBadSize},
        {src.first, 0, 9, size, 0x104, foreign.block(), StatusBadStep},
        {src.first, 9, 8, size, 0x104, foreign.block(), StatusBadStep},
        {src.first, 9, 9, size, BorderTopInMemory, foreign.block(), StatusBadBorder},
        {src.first, 9, 9, size, BorderReplicate, foreign.block(), StatusSpecMismatch},
    };
    for (const auto &c : cases)
        EXPECT_EQ(axoiFilterBorder_8u_C1R(c.src, c.srcStep, dst.first, c.dstStep, c.size, c.border, nullptr, c.spec,
                                          memory.buffer.first),
                  c.status);
    // A refused call must not have written any pixel.
    EXPECT_TRUE(same(dst, before));
    EXPECT_EQ(axoiFilterBorderSetMode(0, 0, foreign.block()), StatusSpecMismatch);

    // Which images a specification serves.
    u16 words[81] = {}, results[81];
    double wide[81] = {}, wideResults[81];
    // The lambdas take spec by reference, so pointing it at another block below changes what the
    // next call uses.
    const auto filterWords = [&] {
        return axoiFilterBorder_16u_C1R(words, 18, results, 18, size, BorderMirror, nullptr, spec, memory.buffer.first);
    };
    // A whole-number kernel made for 8u doesn't serve 16u.
    EXPECT_EQ(filterWords(), StatusSpecMismatch);
    const Memory large(kernel, size, ElementType32f, ElementType32f, 4);
    spec = large.block();
    // Float taps are more flexible: a specification made for 8u and three channels also filters
    // 16u with one channel. It still doesn't serve 64f, which needs one from the 64f Init.
    ASSERT_EQ(axoiFilterBorderInit_32f(floats, kernel, ElementType8u, 3, 1, large.block()), StatusOk);
    EXPECT_EQ(axoiFilterBorder_16u_C1R(words, 18, results, 18, size, BorderMirror, nullptr, spec, large.buffer.first),
              StatusOk);
    const auto filterWide = [&] {
        return axoiFilterBorder_64f_C1R(wide, 72, wideResults, 72, size, BorderMirror, nullptr, spec,
                                        foreign.buffer.first);
    };
    EXPECT_EQ(filterWide(), StatusSpecMismatch);
    ASSERT_EQ(axoiFilterBorderInit_64f(doubles, kernel, ElementType64f, 1, 0x11, foreign.block()), StatusOk);
    spec = foreign.block();
    EXPECT_EQ(filterWide(), StatusOk);
}

TEST(FilterBorderInit, refusesBadArgumentsInOrder)
{
    const s16 taps[25] = {1};
    const float floats[25] = {1};
    const double doubles[25] = {1};
    const Memory memory({5, 5}, {9, 9}, ElementType32f, ElementType32f, 1);
    // The last three fields are what the 16s, 32f and 64f Inits must return for the same
    // arguments. Checks run in the order size, type, channels, mode, divisor. Only the 16s Init
    // takes a divisor, so a divisor of 0 stops it while the 32f one succeeds. The 64f one accepts
    // no type but its own, hence a bad element type even where the channels are wrong too. The bit
    // 0x10 can bring a warning instead of StatusOk, depending on taps, type, kernel and channels.
    const struct {
        ImageSize size;
        s32 divisor;
        ElementType type;
        s32 channels;
        u32 mode;
        Status whole, single, wide;
    } cases[] = {
        {{0, 3}, 0, 0, 0, 3, StatusBadSize, StatusBadSize, StatusBadSize},
        {{3, 3}, 0, 0, 0, 3, StatusBadElementType, StatusBadElementType, StatusBadElementType},
        {{3, 3}, 0, ElementType8u, 5, 3, StatusBadChannel, StatusBadChannel, StatusBadElementType},
        {{3, 3}, 0, ElementType8u, 1, 3, StatusBadRoundingMode, StatusBadRoundingMode, StatusBadElementType},
        {{3, 3}, 0, ElementType8u, 1, 2, StatusZeroDivisor, StatusOk, StatusBadElementType},
        {{3, 3}, 1, ElementType8u, 3, 0x11, StatusOk, WarningNoAccuratePath, StatusBadElementType},
        {{3, 3}, 1, ElementType16s, 1, 0x10, StatusOk, WarningNoAccuratePath, StatusBadElementType},
        {{2, 3}, 1, ElementType16s, 1, 0x10, WarningNoAccuratePath, WarningNoAccuratePath, StatusBadElementType},
        {{3, 3}, 1, ElementType16s, 2, 0x10, WarningNoAccuratePath, WarningNoAccuratePath, StatusBadElementType},
        {{3, 3}, 1, ElementType16u, 1, 0x12, WarningNoAccuratePath, WarningNoAccuratePath, StatusBadElementType},
        {{3, 3}, 1, ElementType32f, 1, 1, StatusBadElementType, StatusOk, StatusBadElementType},
        {{3, 3}, 1, ElementType64f, 2, 1, StatusBadElementType, StatusBadElementType, StatusBadChannel},
        {{3, 3}, 1, ElementType64f, 1, 2, StatusBadElementType, StatusBadElementType, StatusBadRoundingMode},
    };
    for (const auto &c : cases) {
        EXPECT_EQ(axoiFilterBorderInit_16s(taps, c.size, c.divisor, c.type, c.channels, c.mode, memory.block()),
                  c.whole);
        EXPECT_EQ(axoiFilterBorderInit_32f(floats, c.size, c.type, c.channels, c.mode, memory.block()), c.single);
        EXPECT_EQ(axoiFilterBorderInit_64f(doubles, c.size, c.type, c.channels, c.mode, memory.block()), c.wide);
    }
    // The null pointer is reported although size, divisor, type and channels are bad as well, so
    // pointers are checked first.
    EXPECT_EQ(axoiFilterBorderInit_16s(nullptr, {0, 0}, 0, 0, 0, 0, memory.block()), StatusNullPointer);
    EXPECT_EQ(axoiFilterBorderSetMode(0, 0, nullptr), StatusNullPointer);

    // Offsets are for 8u and 16u.
    for (ElementType type : {ElementType8u, ElementType16u, ElementType16s, ElementType32f}) {
        ASSERT_EQ(axoiFilterBorderInit_32f(floats, {3, 3}, type, 1, 1, memory.block()), StatusOk);
        EXPECT_EQ(axoiFilterBorderSetMode(AccuracyHintHigh, 5, memory.block()),
                  type == ElementType8u || type == ElementType16u ? StatusOk : StatusUnsupportedCombination);
    }
}

TEST(FilterBorderGetSize, givesTheSizesOrSaysWhyNot)
{
    // The value -1 marks an output that the query must not touch. Where the sizes overflow, the
    // specification's count stays unchanged but the buffer's becomes 0; for the other refusals
    // both stay as they were.
    const s32 unchanged = -1, most = 0x7FFFFFFF;
    // With this feature the two-channel case needs 320 bytes more, 1055 instead of 735, so the
    // expected number depends on the processor that runs the test.
    const s32 wide = ownGetFeature(FeatureAvx512) ? 1 : 0; // with which some buffers are larger
    const struct {
        ImageSize kernel, size;
        ElementType type, kernelType;
        int channels;
        Status status;
        s32 spec, buffer;
    } cases[] = {
        {{3, 3}, {100, 100}, ElementType8u, ElementType16s, 1, StatusOk, 1215, 1375},
        {{3, 3}, {100, 100}, ElementType8u, ElementType32f, 1, StatusOk, 1215, 2335},
        {{3, 3}, {100, 100}, ElementType8u, ElementType16s, 2, StatusOk, 1215, 735 + wide * 320},
        {{3, 3}, {100, 100}, ElementType32f, ElementType32f, 2, StatusOk, 1215, 2559},
        {{1, 5}, {16, 100}, ElementType64f, ElementType64f, 1, StatusOk, 255, 1086},
        {{most, most}, {1, 1}, ElementType8u, ElementType16s, 1, StatusSizeOverflow, unchanged, 0},
        {{most, most}, {1, 1}, ElementType64f, ElementType64f, 1, StatusSizeOverflow, unchanged, 0},
        {{3, 3}, {0, 1}, 0, 0, 0, StatusBadSize, unchanged, unchanged},
        {{3, 3}, {1, 1}, ElementType64f, ElementType32f, 0, StatusBadElementType, unchanged, unchanged},
        {{3, 3}, {1, 1}, ElementType32f, ElementType64f, 0, StatusBadElementType, unchanged, unchanged},
        {{3, 3}, {1, 1}, ElementType32f, ElementType8u, 0, StatusBadElementType, unchanged, unchanged},
        {{3, 3}, {1, 1}, ElementType64f, ElementType64f, 3, StatusBadChannel, unchanged, unchanged},
        {{3, 3}, {1, 1}, ElementType8u, ElementType16s, 5, StatusBadChannel, unchanged, unchanged},
    };
    for (const auto &c : cases) {
        s32 spec = unchanged, buffer = unchanged;
        EXPECT_EQ(axoiFilterBorderGetSize(c.kernel, c.size, c.type, c.kernelType, c.channels, &spec, &buffer),
                  c.status);
        EXPECT_EQ(spec, c.spec);
        EXPECT_EQ(buffer, c.buffer);
    }
    s32 bytes;
    // A bad size is reported before a null output pointer; once the size is good, the pointer is
    // what gets refused.
    EXPECT_EQ(axoiFilterBorderGetSize({3, 3}, {0, 1}, 0, 0, 0, nullptr, &bytes), StatusBadSize);
    EXPECT_EQ(axoiFilterBorderGetSize({3, 3}, {1, 1}, 1, 7, 1, nullptr, &bytes), StatusNullPointer);
}
