/*
 * Compares lookups through curves and palettes with slow, direct definitions. For curves, check
 * draws random levels and values, asks GetSize for the bytes, lets Init build the specification in
 * a block of that size, applies it to another image and in place, and recomputes each element with
 * pieceAt. Further tests fix worked roundings, copies of a specification at other addresses, and
 * which of several faults is reported. Palettes are checked by indexing the tables with the low
 * bits of the source.
 */
#include <axoi/arith.h>

#include <cmath>

#include "support/forms.h"
#include "support/image.h"
#include "support/junk.h"

using namespace test;

namespace {

/// Levels and values of each channel, in whatever order.
template <class V>
struct Curves {
    // Each channel gets between 2 and most + 1 levels. With most = 6 that is 2 to 7, so some
    // curves have fewer than the four points that a cubic needs.
    explicit Curves(int most, V least, V largest)
    {
        for (int c = 0; c < 4; ++c) {
            counts[c] = 2 + s32(randomBits() % u64(most));
            // One of 4096 evenly spaced numbers; a whole V loses the fraction. For bytes they
            // share the 296 whole numbers from -20 to 275, so long curves repeat levels, and a
            // piece between equal levels holds no value.
            const auto some = [&] {
                return V(double(least) + double(randomBits() % 4096) / 4095 * (double(largest) - least));
            };
            for (s32 i = 0; i < counts[c]; ++i) levels[c].push_back(some()), values[c].push_back(some());
            // One time in four the levels stay as drawn, so that pieces may run backwards or
            // overlap.
            if (randomBits() % 4) std::sort(levels[c].begin(), levels[c].end());
            // The greatest s32 as the last level makes a piece whose length no longer fits in s32
            // if it begins below zero.
            if (randomBits() % 8 == 0 && std::is_integral_v<V>) levels[c].back() = std::numeric_limits<V>::max();
            // Taken only after the loop, because push_back may move the storage. A copy of a
            // Curves would still point into the original.
            levelPointers[c] = levels[c].data(), valuePointers[c] = values[c].data();
        }
    }
    std::vector<V> levels[4], values[4];
    const V *levelPointers[4], *valuePointers[4];
    s32 counts[4];
};

// Lagrange's form of the cubic through the points (t[i], v[i]): term i is v[i] at t[i] and zero at
// the other three levels. Two equal levels divide by zero, which makes the sum infinite or NaN;
// check looks for that.
double cubic(const double (&t)[4], const double (&v)[4], double x)
{
    double sum = 0;
    for (int i = 0; i < 4; ++i) {
        double term = v[i];
        for (int j = 0; j < 4; ++j)
            if (j != i) term *= (x - t[j]) / (t[i] - t[j]);
        sum += term;
    }
    return sum;
}

/// Value k of a curve at x, or where x lies in piece k; a whole number is to come within `slack`.
template <class V>
double pieceAt(InterpolationKind kind, const std::vector<V> &l, const std::vector<V> &v, int k, double x)
{
    // The value at the lower end counts, however close the upper one is: between levels 0 and 10,
    // 9 still takes the value of level 0.
    if (kind == InterpolationNearest) return v[std::size_t(k)];
    const int n = int(l.size());
    if (kind == InterpolationCubic) {
        // The four points begin one before the piece, but stay inside the curve. With n = 6,
        // pieces 0 and 1 use points 0 to 3, piece 2 uses 1 to 4, and pieces 3 and 4 use 2 to 5.
        // This needs n >= 4, so check asks for lines if a curve is shorter.
        const int j = std::clamp(k - 1, 0, n - 4);
        double t[4], u[4];
        for (int i = 0; i < 4; ++i) t[i] = l[std::size_t(j + i)], u[i] = v[std::size_t(j + i)];
        return cubic(t, u, x);
    }
    // Doubles hold the difference of any two s32 levels exactly. The piece was chosen with l0 <= x
    // < l1, so the divisor is above zero.
    const double l0 = l[std::size_t(k)], l1 = l[std::size_t(k) + 1], v0 = v[std::size_t(k)], v1 = v[std::size_t(k) + 1];
    return v0 + (x - l0) * (v1 - v0) / (l1 - l0);
}

// Values come before levels. Both have the same type, so arguments in the wrong order would still
// compile.
template <class T, class V>
using Init = Status (*)(InterpolationKind, ChannelLayout, ImageSize, const V *const *, const V *const *, const s32 *,
                        LutSpec *);

// Tests one layout with 40 random sets of curves. The form in place must give the same as the one
// with a destination, and only the latter is then compared with the definition.
template <Layout L, class T, class V>
void check(ElementType type, Init<T, V> init, Status (*apply)(const T *, s32, T *, s32, ImageSize, const LutSpec *),
           Status (*inPlace)(T *, s32, ImageSize, const LutSpec *))
{
    constexpr bool whole = std::is_integral_v<T>;
    const ChannelLayout layout = L.hasAlpha() ? ChannelLayout{LayoutAC4} : L.stored;
    // A fatal failure stays set for the whole test, so this condition also skips the layouts that
    // follow.
    for (int i = 0; i < 40 && !testing::Test::HasFatalFailure(); ++i) {
        const InterpolationKind kind = i % 4 == 0   ? InterpolationNearest
                                       : i % 4 == 1 ? InterpolationCubic
                                                    : InterpolationLinear;
        // Levels and values reach 20 beyond both ends of a whole T, -20 to 275 for bytes, so that
        // results have to be clamped and pieces lie partly outside.
        constexpr V least = whole ? V(std::numeric_limits<T>::min()) - 20 : V(-100),
                    largest = whole ? V(std::numeric_limits<T>::max()) + 20 : V(100);
        // Two rounds in three have at most 7 levels per channel. The others have up to 71 if i is
        // odd and up to 1501 if it is even.
        const Curves<V> curves(i % 3 ? 6 : i % 2 ? 70 : 1500, least, largest);
        const ImageSize size{randomUpTo(i % 2 ? 70 : 9), 3};
        const Image<T> src(Shape{size, 3, true}, L.stored);
        Image<T> dst(Shape{size, 1, true}, L.stored), image = src;
        // Shows later that channels from L.used on, such as alpha, keep what they held.
        const auto before = dst;

        s32 bytes;
        ASSERT_EQ(axoiLUT_GetSize(kind, type, layout, size, curves.counts, &bytes), StatusOk);
        const Image<u8> block(Shape{{bytes, 1}, 0, true});
        const auto spec = (LutSpec *)block.first;
        // Init gets the same kind, layout, size and counts as GetSize did, because the block is
        // only as large as those ask for.
        ASSERT_EQ(call(init, kind, layout, size, curves.valuePointers, curves.levelPointers, curves.counts, spec),
                  StatusOk);
        ASSERT_EQ(call(apply, src.first, src.step, dst.first, dst.step, size, spec), StatusOk);
        ASSERT_EQ(call(inPlace, image.first, image.step, size, spec), StatusOk);
        // One used channel with fewer than four levels turns the cubic into lines for all
        // channels: counts of 5, 3 and 6 give lines in all three.
        InterpolationKind used = kind;
        for (int c = 0; c < L.used; ++c)
            if (curves.counts[c] < 4 && kind == InterpolationCubic) used = InterpolationLinear;
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < L.stored; ++c) {
                    const T value = src(x, y, c), result = dst(x, y, c);
                    if (c >= L.used) {
                        ASSERT_EQ(result, before(x, y, c));
                        continue;
                    }
                    // The second half accepts NaN from both forms, since NaN is not even equal to
                    // itself.
                    ASSERT_TRUE(image(x, y, c) == result || (image(x, y, c) != image(x, y, c) && result != result));
                    // Of the pieces that hold a value, the last one counts for integers, the first one for floats.
                    const auto &l = curves.levels[c], &v = curves.values[c];
                    // With levels 0, 10, 0, 20 the value 5 lies in pieces 0 and 2: integers use
                    // piece 2, floats piece 0. A piece whose levels fall or are equal holds
                    // nothing.
                    int piece = -1;
                    for (int k = 0; k + 1 < int(l.size()); ++k)
                        if (value >= l[std::size_t(k)] && value < l[std::size_t(k) + 1] && (whole || piece < 0))
                            piece = k;
                    // What lies in no piece is passed on unchanged. Integers are also unchanged
                    // from the last level on, even inside an earlier piece: with levels 0, 9, -5
                    // the value 3 lies in piece 0, but is above -5 and stays 3.
                    const bool stays = piece < 0 || (whole && value >= l.back());
                    if (stays) {
                        ASSERT_EQ(result, value);
                        continue;
                    }
                    const double exact = pieceAt(used, l, v, piece, value);
                    if (used == InterpolationCubic && !std::isfinite(exact)) continue; // levels that are the same
                    if constexpr (whole) {
                        // The curve may leave the range of T, and then the end of the range is
                        // expected: 270 becomes 255 for bytes.
                        const double near =
                            std::clamp<double>(exact, std::numeric_limits<T>::min(), std::numeric_limits<T>::max());
                        // Half a unit is for rounding, with ties accepted either way. The rest
                        // grows with the number before clamping: at 1000000 the limit is 1.5.
                        ASSERT_LE(std::abs(result - near), 0.5 + 1e-6 * std::abs(exact))
                            << "kind " << used << ", " << +value;
                    } else {
                        // Lines may be off by 0.01 at zero and 0.02 at 100; cubics get a hundred
                        // times as much.
                        ASSERT_NEAR(result, exact,
                                    1e-4 * (std::abs(exact) + 100) * (used == InterpolationCubic ? 100 : 1))
                            << "kind " << used << ", " << value;
                    }
                }
    }
}

// L serves twice, as the template argument and as part of the name: 8u with C3 gives
// axoiLUT_8u_C3R and axoiLUT_8u_C3IR.
#define CHECK_LUT(type, L, T, V, code) \
    check<L, T, V>(code, axoiLUT_Init_##type, axoiLUT_##type##_##L##R, axoiLUT_##type##_##L##IR);

// Integer elements take s32 curves, which is what lets levels and values lie outside the element
// type.
TEST(LUT, followsItsCurves)
{
    EACH_LAYOUT(CHECK_LUT, 8u, u8, s32, ElementType8u);
    EACH_LAYOUT(CHECK_LUT, 16u, u16, s32, ElementType16u);
    EACH_LAYOUT(CHECK_LUT, 16s, s16, s32, ElementType16s);
    EACH_LAYOUT(CHECK_LUT, 32f, float, float, ElementType32f);
}

// The pieces of a line need not be in order.
TEST(LUT, roundsLines)
{
    // The line falls from 5 at 0 to 0 at 10, then rises to 255 at 200. unsorted and down are other
    // levels for the same three values.
    const s32 levels[] = {0, 10, 200}, values[] = {5, 0, 255}, unsorted[] = {10, 0, 20}, down[] = {0, 9, -5};
    const s32 *const l = levels, *const v = values, *const u = unsorted, *const d = down, n = 3;
    std::vector<u8> block(2000);
    const auto spec = (LutSpec *)block.data();
    u8 all[256], result[256];
    for (int i = 0; i < 256; ++i) all[i] = u8(i);
    ASSERT_EQ(axoiLUT_Init_8u(InterpolationLinear, LayoutC1, {1, 1}, &v, &l, &n, spec), StatusOk);
    ASSERT_EQ(axoiLUT_8u_C1R(all, 256, result, 256, {256, 1}, spec), StatusOk);
    for (int i = 0; i < 256; ++i) {
        // Halves round up: 1 gives 4.5 and so 5, 3 gives 3.5 and so 4. From the last level, 200,
        // bytes stay as they are.
        const double line = i < 10 ? 5 - i * 0.5 : (i - 10) * 255 / 190.;
        EXPECT_EQ(result[i], i < 200 ? int(std::floor(line + 0.5)) : i) << i;
    }
    // Levels 10, 0, 20: piece 0 runs backwards and holds nothing, while piece 1 holds 0 to 19 and
    // gives 0, the second value.
    ASSERT_EQ(axoiLUT_Init_8u(InterpolationNearest, LayoutC1, {1, 1}, &v, &u, &n, spec), StatusOk);
    ASSERT_EQ(axoiLUT_8u_C1R(all, 256, result, 256, {256, 1}, spec), StatusOk);
    for (int i = 0; i < 256; ++i) EXPECT_EQ(result[i], i < 20 ? 0 : i) << i;
    // Levels 0, 9, -5: piece 0 would hold 0 to 8, but every byte is above the last level, so
    // nothing changes.
    ASSERT_EQ(axoiLUT_Init_8u(InterpolationNearest, LayoutC1, {1, 1}, &v, &d, &n, spec), StatusOk);
    ASSERT_EQ(axoiLUT_8u_C1R(all, 256, result, 256, {256, 1}, spec), StatusOk);
    EXPECT_EQ(std::memcmp(all, result, 256), 0);
}

TEST(LUT, needsNoCubicForSingleValues)
{
    // Among bytes, piece 0 holds just 1 and piece 4 just 255, so each needs only the value at its
    // lower level. The cubic for piece 0 would go through levels 1, 2, 2, 4 and divide by zero.
    const s32 levels[] = {1, 2, 2, 4, 255, 300}, values[] = {70, 9, 9, 9, 90, 9}, *const l = levels, *const v = values;
    const s32 n = 6;
    std::vector<u8> block(2000);
    u8 pixels[] = {1, 255};
    const auto spec = (LutSpec *)block.data();
    EXPECT_FALSE(raises([&] { axoiLUT_Init_8u(InterpolationCubic, LayoutC1, {1, 1}, &v, &l, &n, spec); }));
    ASSERT_EQ(axoiLUT_8u_C1IR(pixels, 2, {2, 1}, spec), StatusOk);
    EXPECT_EQ(pixels[0], 70); // beside levels that are the same
    EXPECT_EQ(pixels[1], 90);
}

/// Builds a specification at every distance from a multiple of 64, in just the memory that it asks for, and uses a copy
/// at another distance.
template <class T, class V>
void checkCopies(InterpolationKind kind, ElementType type, Init<T, V> init,
                 Status (*apply)(const T *, s32, T *, s32, ImageSize, const LutSpec *))
{
    // The inputs 0 to 127 meet all three pieces and also the numbers from the last level on.
    const V levels[] = {0, 50, 90, 120}, values[] = {100, 7, 60, 0}, *const l = levels, *const v = values;
    const s32 n = 4;
    s32 bytes;
    ASSERT_EQ(axoiLUT_GetSize(kind, type, LayoutC1, {1, 1}, &n, &bytes), StatusOk);
    T all[128], expected[128], result[128];
    for (int i = 0; i < 128; ++i) all[i] = T(i);
    constexpr s32 step = sizeof all;
    for (int distance = 0; distance < 64; ++distance) {
        const Image<u8> block(Shape{{bytes + distance, 1}, 0, true}), other(Shape{{bytes + 64, 1}});
        // Since 5 and 64 share no factor, the offset takes each number from 0 to 63 once: 0 gives
        // 3, 13 gives 4. It never equals distance, because 4 * distance + 3 is odd. The 64 spare
        // bytes of other leave room for the largest offset.
        const auto spec = (LutSpec *)block.first, copy = (LutSpec *)(other.first + (distance * 5 + 3) % 64);
        const Image<u8> before = block;
        ASSERT_EQ(init(kind, LayoutC1, {1, 1}, &v, &l, &n, spec), StatusOk);
        // Init may write no further than the size that GetSize gave, so the bytes behind it must
        // be as before.
        ASSERT_EQ(std::memcmp(block.first + bytes, before.first + bytes, std::size_t(distance)), 0) << distance;
        // Distance 0 supplies the expected output for every round.
        ASSERT_EQ(apply(all, step, distance ? result : expected, step, {128, 1}, spec), StatusOk);
        std::memcpy((void *)copy, block.first, std::size_t(bytes));
        ASSERT_EQ(apply(all, step, result, step, {128, 1}, copy), StatusOk) << distance;
        ASSERT_EQ(std::memcmp(result, expected, sizeof result), 0) << distance;
    }
}

TEST(LUT, liesAnywhereAndCanBeCopied)
{
    checkCopies<u8, s32>(InterpolationLinear, ElementType8u, axoiLUT_Init_8u, axoiLUT_8u_C1R);
    checkCopies<s16, s32>(InterpolationLinear, ElementType16s, axoiLUT_Init_16s, axoiLUT_16s_C1R);
    for (InterpolationKind kind : {InterpolationNearest, InterpolationLinear, InterpolationCubic})
        checkCopies<float, float>(kind, ElementType32f, axoiLUT_Init_32f, axoiLUT_32f_C1R);
}

// Each query removes the fault reported before it and keeps later ones. This fixes the order:
// interpolation, pointer, size, channels, levels, element type, overflow.
TEST(LUT, refusesInItsOrder)
{
    // The 7 in bytes shows that a refused query writes nothing.
    s32 counts[] = {2, 1, 2, 2}, bytes = 7;
    const auto query = [&](InterpolationKind kind, ElementType type, ChannelLayout layout, ImageSize size,
                           s32 *result) { return axoiLUT_GetSize(kind, type, layout, size, counts, result); };
    EXPECT_EQ(query(3, 9, 2, {0, 1}, nullptr), StatusBadInterpolation);
    EXPECT_EQ(query(1, 9, 2, {0, 1}, nullptr), StatusNullPointer);
    EXPECT_EQ(query(1, 9, 2, {0, 1}, &bytes), StatusBadSize);
    EXPECT_EQ(query(1, 9, 2, {1, 1}, &bytes), StatusBadChannel);
    // Layout 3 reaches counts[1], which is 1. Layout 1 in the next query reads only counts[0],
    // which is enough with 2.
    EXPECT_EQ(query(1, 9, 3, {1, 1}, &bytes), StatusTooFewLutLevels);
    EXPECT_EQ(query(1, 9, 1, {1, 1}, &bytes), StatusBadElementType);
    // At four bytes each, the levels alone take 2^31 bytes, one more than s32 can express.
    counts[0] = 1 << 29;
    EXPECT_EQ(query(1, ElementType32f, 1, {1, 1}, &bytes), StatusSizeOverflow);
    EXPECT_EQ(bytes, 7);
    counts[0] = 5;
    EXPECT_EQ(query(1, ElementType32f, 1, {1, 1}, &bytes), StatusOk);
    // The exact size is fixed here, so any change to how much a specification stores must change
    // this number too.
    EXPECT_EQ(bytes, 224);
    const s32 cubics[] = {4, 4, 4};
    EXPECT_EQ(axoiLUT_GetSize(InterpolationCubic, ElementType32f, 3, {1, 1}, cubics, &bytes), StatusOk);
    EXPECT_EQ(bytes, 528);

    const s32 array[] = {0, 1}, *const arrays[] = {array, nullptr, array}, few[] = {1, 1, 1};
    std::vector<u8> block(140000, 0);
    const auto spec = (LutSpec *)block.data();
    // Kind 1 finds the single level of channel 0 before it gets to the null pointer of channel 1.
    // Kind 2, with the same arguments, reports the pointer.
    EXPECT_EQ(axoiLUT_Init_16u(1, 3, {1, 1}, arrays, arrays, few, spec), StatusTooFewLutLevels); // channel by channel
    EXPECT_EQ(axoiLUT_Init_16u(2, 3, {1, 1}, arrays, arrays, few, spec), StatusNullPointer);
    // There is only one float behind the pointer, so Init has to refuse the count before it reads
    // the levels.
    const float level = 0, *const one = &level;
    const s32 tooMany = 1 << 29; // whose size no query gives
    EXPECT_EQ(axoiLUT_Init_32f(1, 1, {1, 1}, &one, &one, &tooMany, spec), StatusSizeOverflow);
    u8 pixel[4]{};
    // The pointer is checked before the step, the step before the size, and the contents of the
    // specification last. No Init has succeeded on this block.
    EXPECT_EQ(axoiLUT_8u_C1R(pixel, 0, pixel, 1, {0, 1}, nullptr), StatusNullPointer);
    EXPECT_EQ(axoiLUT_8u_C1R(pixel, 0, pixel, 1, {0, 1}, spec), StatusBadStep);
    EXPECT_EQ(axoiLUT_8u_C1R(pixel, 1, pixel, 1, {0, 1}, spec), StatusBadSize);
    EXPECT_EQ(axoiLUT_8u_C1R(pixel, 1, pixel, 1, {1, 1}, spec), StatusInvalidArgument);
}

// ---- Palettes ----

template <int C, int used, class S, class D, int entry = 1, class F>
void checkPalette(F apply)
{
    // Bytes are tested with 1, 4 and 7 bits, words with 1, 4, 7, 10, 13 and 16.
    for (int bits = 1; bits <= 8 * int(sizeof(S)); bits += 3)
        sweep([&](Shape shape) {
            const Image<S> src(shape, C);
            // entry counts the elements of D that one source value yields, 3 in the 24-bit forms.
            Image<D> dst(Shape{shape.size, shape.gap, shape.atEnd}, C * entry);
            std::vector<Image<D>> tables; // with no more memory than they need
            for (int c = 0; c < used; ++c) tables.emplace_back(Shape{{entry << bits, 1}, 0, true});
            const D *first[4];
            for (int c = 0; c < used; ++c) first[c] = tables[std::size_t(c)].first;
            const auto expected = dst.with(
                [&](int x, int y, int c) {
                    // Only the low bits choose the entry. With 4 bits and entry = 3, the source
                    // 0x25 picks entry 5, which is elements 15 to 17 of the table.
                    return tables[std::size_t(c / entry)](src(x, y, c / entry) % (1 << bits) * entry + c % entry, 0);
                },
                used * entry);
            ASSERT_EQ(apply(src, dst, first, bits), StatusOk);
            ASSERT_TRUE(same(dst, expected)) << bits << " bits";
        });
}
// Functions of one channel take the table itself, so ONE passes the first pointer; MANY passes the
// array with a table per channel.
#define ONE(name)                                                                         \
    [](auto &s, auto &d, auto tables, s32 bits) {                                         \
        return call(name, s.first, s.step, d.first, d.step, s.shape.size, *tables, bits); \
    }
#define MANY(name)                                                                       \
    [](auto &s, auto &d, auto tables, s32 bits) {                                        \
        return call(name, s.first, s.step, d.first, d.step, s.shape.size, tables, bits); \
    }

TEST(LUTPalette, replacesValues)
{
    checkPalette<1, 1, u8, u8>(ONE(axoiLUTPalette_8u_C1R));
    checkPalette<3, 3, u8, u8>(MANY(axoiLUTPalette_8u_C3R));
    checkPalette<4, 4, u8, u8>(MANY(axoiLUTPalette_8u_C4R));
    checkPalette<4, 3, u8, u8>(MANY(axoiLUTPalette_8u_AC4R));
    checkPalette<1, 1, u8, u8, 3>(ONE(axoiLUTPalette_8u24u_C1R));
    checkPalette<1, 1, u8, u32>(ONE(axoiLUTPalette_8u32u_C1R));
    checkPalette<1, 1, u16, u16>(ONE(axoiLUTPalette_16u_C1R));
    checkPalette<3, 3, u16, u16>(MANY(axoiLUTPalette_16u_C3R));
    checkPalette<4, 4, u16, u16>(MANY(axoiLUTPalette_16u_C4R));
    checkPalette<4, 3, u16, u16>(MANY(axoiLUTPalette_16u_AC4R));
    checkPalette<1, 1, u16, u8>(ONE(axoiLUTPalette_16u8u_C1R));
    checkPalette<1, 1, u16, u8, 3>(ONE(axoiLUTPalette_16u24u_C1R));
    checkPalette<1, 1, u16, u32>(ONE(axoiLUTPalette_16u32u_C1R));
}

TEST(LUTPalette, refusesInItsOrder)
{
    u8 pixels[8]{}, table[256];
    // A null array is refused before the size is looked at, but the null table inside this one
    // only after it.
    const u8 *const tables[] = {table, table, nullptr};
    const auto run = [&](const u8 *const *t, s32 step, ImageSize size, s32 bits) {
        return axoiLUTPalette_8u_C3R(pixels, step, pixels, 6, size, t, bits);
    };
    EXPECT_EQ(run(nullptr, 5, {0, 1}, 9), StatusNullPointer);
    EXPECT_EQ(run(tables, 5, {0, 1}, 9), StatusBadSize);
    EXPECT_EQ(run(tables, 5, {2, 1}, 9), StatusNullPointer);
    const u8 *const whole[] = {table, table, table};
    // 9 and 0 bits are refused before the step, although 5 bytes are too few for two pixels of
    // three. With 8 bits the step is reported.
    EXPECT_EQ(run(whole, 5, {2, 1}, 9), StatusOffsetOutOfRange);
    EXPECT_EQ(run(whole, 5, {2, 1}, 0), StatusOffsetOutOfRange);
    EXPECT_EQ(run(whole, 5, {2, 1}, 8), StatusBadStep);
}

} // namespace
