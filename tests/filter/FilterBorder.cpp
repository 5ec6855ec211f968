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
    static Shape bytes(ImageSize kernel, ImageSize size, ElementType type, ElementType kernelType, int channels, int i)
    {
        s32 bytes[2] = {1, 1};
        EXPECT_EQ(axoiFilterBorderGetSize(kernel, size, type, kernelType, channels, bytes, bytes + 1), StatusOk);
        return {{bytes[i], 1}, 0, randomBits() % 2 == 0};
    }
    FilterBorderSpec *block() const { return (FilterBorderSpec *)spec.first; }

    Image<u8> spec, buffer;
};

// ---- Kernels of whole numbers: results are exact to the bit ----

struct Whole {
    std::vector<s16> taps;
    ImageSize size;
    s32 divisor, offset;
    int mode;
    bool accurate;
};

/// Hides a value from the compiler, which might reckon in another rounding mode.
float now(float value)
{
    volatile float v = value;
    return v;
}
s32 rounded(float x) { return _mm_cvtss_si32(_mm_set_ss(x)); }
s32 truncated(float x) { return _mm_cvttss_si32(_mm_set_ss(x)); }

/// n / d, rounded towards zero, half to even or half away from zero.
s64 quotient(s64 n, s64 d, int mode)
{
    if (d < 0) n = -n, d = -d;
    const s64 magnitude = std::abs(n), rest = magnitude % d;
    s64 q = magnitude / d;
    if (mode && (2 * rest > d || (2 * rest == d && (mode == RoundHalfAway || q & 1)))) ++q;
    return n < 0 ? -q : q;
}

bool isPower(s32 d) { return d > 1 && !(d & (d - 1)); }
s64 reciprocal(s32 sum, const Whole &k)
{
    return rounded(std::fma(now(float(sum)), now(now(1) / now(float(k.divisor))), now(float(k.offset))));
}
s64 scaled(s32 sum, const Whole &k, float inverse)
{
    if (isPower(k.divisor)) return quotient(sum, k.divisor, RoundNearestEven) + k.offset;
    return s64{rounded(now(now(float(sum)) * inverse))} + k.offset;
}
s64 corrected(s32 s, const Whole &k, bool general)
{
    if (!general && k.divisor == 1) return s64{s} + k.offset;
    if (!general && isPower(k.divisor)) {
        const s64 d = k.divisor, added = k.mode == RoundTowardZero ? 0 : d / 2;
        if (k.mode == RoundNearestEven) return quotient(s, d, RoundNearestEven) + k.offset;
        return ((s + added) >> __builtin_ctzll(u64(d))) + k.offset;
    }
    const float divisor = now(float(k.divisor)), inverse = now(now(1) / divisor), f = now(float(s));
    const s32 d = truncated(divisor), q = truncated(now(f * inverse)), half = s32(u32(d) >> 1);
    if (k.mode == RoundTowardZero) return q + (q * d + d == s) + k.offset;
    if (d & 1)
        return (k.mode == RoundNearestEven ? rounded(now(f * inverse)) : truncated(std::fma(f, inverse, 0.5f))) +
               k.offset;
    return q + (s > q * d + half - (k.mode == RoundNearestEven ? q & 1 : 1)) + k.offset;
}

/// A pixel of a part so many pixels wide.
template <class T, int C>
T pixel(s64 sum, const Whole &k, int width)
{
    s64 total = 0;
    bool extreme = false;
    for (s16 tap : k.taps) total += std::abs(tap), extreme |= tap == 32767 || tap == -32768;
    const ImageSize size = k.size;
    const s64 exact = quotient(sum + s64{k.offset} * k.divisor, k.divisor, k.mode);
    const float inverse = now(now(1) / now(float(k.divisor)));
    const u32 told = k.mode == RoundTowardZero ? RoundTruncate : RoundNearest;
    s64 result = exact;
    if (sizeof(T) == 2) {
        if (width >= 16 && k.mode < 2 && !k.accurate && !extreme && total <= 65534) {
            const FloatControl control(RoundingBits, told);
            result = scaled(s32(sum), k, inverse);
        }
    } else if (total <= 8421504) {
        const s32 s = s32(sum);
        const bool line = size.width == 1 || size.height == 1;
        if (C == 4 && k.mode == 1 && !k.accurate && !extreme) {
            result = reciprocal(s, k);
        } else if (size.width == 1 && (size.height < 3 || width * C < 16)) {
        } else if (line) {
            result = k.accurate ? corrected(s, k, true) : scaled(s, k, inverse);
        } else if (extreme || (C > 1 && (size.width == 2 || width < (C == 3 ? 5 : 4)))) {
        } else {
            const FloatControl control(RoundingBits, k.mode == RoundHalfAway ? _mm_getcsr() & RoundingBits : told);
            result = k.accurate || k.mode == RoundHalfAway ? corrected(s, k, false)
                     : C == 1                              ? reciprocal(s, k)
                                                           : scaled(s, k, inverse);
        }
    }
    return saturated<T>(result);
}

/// The width of the part that computes pixel (x, y): the edges, whose windows reach beyond the region, are parts of
/// their own.
int partWidth(int x, int y, ImageSize size, ImageSize kernel, BorderMode border)
{
    const int left = border & BorderLeftInMemory ? 0 : (kernel.width - 1) / 2,
              right = border & BorderRightInMemory ? 0 : kernel.width / 2,
              top = border & BorderTopInMemory ? 0 : (kernel.height - 1) / 2,
              bottom = border & BorderBottomInMemory ? 0 : kernel.height / 2;
    const bool open = left || right || top || bottom,
               small = kernel.width >= size.width || kernel.height >= size.height;
    if (!open || small || y < top || y >= size.height - bottom) return size.width;
    return x < left ? left : x >= size.width - right ? right : size.width - left - right;
}

/// Calls f(x, y, c, sum) for each sum, as a Sum, of a window's pixels times their taps.
template <class Sum, class T, class Tap, class F>
void eachSum(const BorderedImage<T> &src, const std::vector<Tap> &taps, ImageSize kernel, F f)
{
    for (int y = 0; y < src.size.height; ++y)
        for (int x = 0; x < src.size.width; ++x)
            for (int c = 0; c < src.image.channels; ++c) {
                Sum sum = 0, magnitude = 0;
                for (int i = 0; i < kernel.height; ++i)
                    for (int j = 0; j < kernel.width; ++j) {
                        const Sum product =
                            Sum(taps[std::size_t(i * kernel.width + j)]) *
                            Sum(src(x + j - (kernel.width - 1) / 2, y + i - (kernel.height - 1) / 2, c));
                        sum += product, magnitude += std::abs(product);
                    }
                f(x, y, c, sum, magnitude);
            }
}

template <int C, class T>
void checkWhole(Filter<T> function, ElementType type, int i)
{
    const int most = i % 4 ? 6 : 1;
    const s32 divisors[] = {1, 2, 16, 3, 9, 6, 25, -4, 256, 100, s32(randomBits() % 5000) + 1};
    const ImageSize size = {randomUpTo(i % 2 ? 80 : 12), randomUpTo(12)};
    Whole k{{},
            {randomUpTo(i % 3 ? 5 : 1), randomUpTo(i % 5 ? 5 : 1)},
            divisors[randomBits() % 11],
            sizeof(T) == 1 && i % 3 == 0 ? s32(randomBits() % 300) - 100 : 0,
            int(randomBits() % 3),
            randomBits() % 3 == 0};
    if (i % 7 == 0) k.size = {3, 3};
    if (sizeof(T) == 2) k.size = {std::max(k.size.width, 3), std::max(k.size.height, 2)};
    for (int n = k.size.width * k.size.height; n--;)
        k.taps.push_back(i % 10 == 9 ? randomValue<s16>()
                                     : s16(randomBits() % u64(2 * most * most) - (i % 2 ? most : 0)));

    const u32 modes[] = {RoundNearest, RoundNearest, RoundUp, RoundTruncate};
    const FloatControl control(RoundingBits, modes[randomBits() % 4]);
    const BorderMode border = randomBorder();
    const BorderedImage<T> src(Shape{size, i % 5, i % 2 == 0}, C, k.size, border);
    Image<T> dst(Shape{size, i % 3, i % 4 < 2}, C), expected = dst;
    eachSum<s64>(src, k.taps, k.size, [&](int x, int y, int c, s64 sum, s64) {
        expected.set(x, y, c, pixel<T, C>(sum, k, partWidth(x, y, size, k.size, border)));
    });
    const Memory memory(k.size, size, type, ElementType16s, C);
    ASSERT_EQ(call(axoiFilterBorderInit_16s, k.taps.data(), k.size, k.divisor, type, C, u32(k.mode), memory.block()),
              StatusOk);
    ASSERT_EQ(call(axoiFilterBorderSetMode, k.accurate ? AccuracyHintHigh : AccuracyHintNone, k.offset, memory.block()),
              StatusOk);
    Status status = -1;
    ASSERT_FALSE(raises([&] {
        status = call(function, src.first(), src.image.step, dst.first, dst.step, size, border, src.constant,
                      memory.block(), memory.buffer.first);
    }));
    ASSERT_EQ(status, StatusOk);
    ASSERT_TRUE(same(dst, expected)) << "kernel " << k.size.width << "x" << k.size.height << ", divisor " << k.divisor
                                     << ", offset " << k.offset << ", mode " << k.mode << ", accurate " << k.accurate
                                     << ", border " << border << ", channels " << C;
}

// ---- Kernels of floats: results are as near as the type allows ----

template <class T, class Tap>
void checkFloats(Filter<T> function, ElementType type, int C, int i)
{
    constexpr bool doubles = std::is_same_v<Tap, double>;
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
    const int part = std::is_same_v<T, s16> ? 0 : i % int(sizeof(T)); // of an element, which steps don't count
    Status status = -1;
    ASSERT_FALSE(raises([&] {
        status = call(function, src.first(), src.image.step + part, dst.first, dst.step + part, size, border,
                      src.constant, memory.block(), memory.buffer.first);
    }));
    ASSERT_EQ(status, StatusOk);
    eachSum<long double>(src, taps, kernel, [&](int x, int y, int c, long double sum, long double magnitude) {
        const long double most = magnitude * (long double)(taps.size() + 8) * std::ldexp(1.0L, doubles ? -53 : -24);
        if constexpr (std::is_integral_v<T>) {
            const auto whole = [](long double v) { return saturated<T>(std::llrint(v)); };
            EXPECT_GE(dst(x, y, c), whole(sum - most));
            EXPECT_LE(dst(x, y, c), whole(sum + most));
        } else {
            EXPECT_LE(std::abs(dst(x, y, c) - sum), most);
        }
    });
}

} // namespace

TEST(FilterBorder, dividesSumsOfWholeNumbersAsTold)
{
    for (int i = 0; i < 3000 && !HasFatalFailure(); ++i) {
        checkWhole<1>(axoiFilterBorder_8u_C1R, ElementType8u, i);
        checkWhole<3>(axoiFilterBorder_8u_C3R, ElementType8u, i);
        checkWhole<4>(axoiFilterBorder_8u_C4R, ElementType8u, i);
        checkWhole<1>(axoiFilterBorder_16s_C1R, ElementType16s, i);
    }
}

TEST(FilterBorder, addsUpFloats)
{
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
    const Memory memory(kernel, size, ElementType8u, ElementType16s, 1),
        foreign(kernel, size, ElementType64f, ElementType64f, 1);
    ASSERT_EQ(axoiFilterBorderInit_16s(taps, kernel, 1, ElementType8u, 1, 1, memory.block()), StatusOk);
    const Image<u8> src(size);
    Image<u8> dst(size);
    const Image<u8> before = dst;
    const auto *spec = memory.block();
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
    EXPECT_TRUE(same(dst, before));
    EXPECT_EQ(axoiFilterBorderSetMode(0, 0, foreign.block()), StatusSpecMismatch);

    // Which images a specification serves.
    u16 words[81] = {}, results[81];
    double wide[81] = {}, wideResults[81];
    const auto filterWords = [&] {
        return axoiFilterBorder_16u_C1R(words, 18, results, 18, size, BorderMirror, nullptr, spec, memory.buffer.first);
    };
    EXPECT_EQ(filterWords(), StatusSpecMismatch);
    const Memory large(kernel, size, ElementType32f, ElementType32f, 4);
    spec = large.block();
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
    const s32 unchanged = -1, most = 0x7FFFFFFF;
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
    EXPECT_EQ(axoiFilterBorderGetSize({3, 3}, {0, 1}, 0, 0, 0, nullptr, &bytes), StatusBadSize);
    EXPECT_EQ(axoiFilterBorderGetSize({3, 3}, {1, 1}, 1, 7, 1, nullptr, &bytes), StatusNullPointer);
}
