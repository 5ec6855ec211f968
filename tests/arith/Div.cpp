#include "arith/Division.h"
#include "core/control.h"

using namespace test;

namespace {

/// Compares a function and its form in place with element(dividend, divisor, scaleFactor), which gives the result of a
/// zero divisor, too.
template <Layout L, class T, class... More>
void check(auto element, auto function, auto inPlace, bool warns, Shape shape, s32 scaleFactor, More... more)
{
    Image<T> divisors(shape, L.stored);
    const Image<T> dividends(shape, L.stored);
    if (randomBits() % 4 == 0) // no zeros but alpha's
        divisors.fill([&](int x, int y, int c) { return divisors(x, y, c) == 0 ? T(3) : divisors(x, y, c); }, L.used);
    if (L.hasAlpha()) divisors.set(0, 0, 3, 0);
    Image<T> dst(shape, L.stored), changed = dividends;
    bool anyZero = false;
    const auto at = [&](int x, int y, int c) {
        anyZero |= divisors(x, y, c) == 0;
        return element(dividends(x, y, c), divisors(x, y, c), scaleFactor);
    };
    const auto expected = dst.with(at, L.used), expectedInPlace = dividends.with(at, L.used);
    const Status status = anyZero && warns ? WarningZeroDivisor : StatusOk;
    EXPECT_EQ(call(function, divisors.first, divisors.step, dividends.first, dividends.step, dst.first, dst.step,
                   shape.size, more...),
              status);
    EXPECT_EQ(call(inPlace, divisors.first, divisors.step, changed.first, dividends.step, shape.size, more...), status);
    EXPECT_TRUE(same(dst, expected)) << "scale factor " << scaleFactor;
    EXPECT_TRUE(same(changed, expectedInPlace)) << "in place, scale factor " << scaleFactor;
}

template <Layout L, class T, class... S>
void checkDiv(Status (*function)(const T *, s32, const T *, s32, T *, s32, ImageSize, S...),
              Status (*inPlace)(const T *, s32, T *, s32, ImageSize, S...), auto twin, auto inPlaceTwin)
{
    constexpr bool fractions = std::is_same_v<T, u16> && L.hasAlpha();
    const auto element = [](T a, T b, s32 scaleFactor) -> T {
        if constexpr (std::is_floating_point_v<T>) {
            if (b != 0) return a / b;
            return a == 0 ? std::bit_cast<float>(0x7FBFFFFF) : std::copysign(INFINITY, a);
        } else if constexpr (fractions) {
            return fractionQuotient(a, b, scaleFactor);
        } else {
            return quotient(a, b, scaleFactor, RoundNearestEven);
        }
    };
    sweepScales([&](Shape shape, s32 scaleFactor) {
        const bool twins = randomBits() & 1, warns = !fractions || scaleFactor <= 16;
        check<L, T>(element, twins ? twin : function, twins ? inPlaceTwin : inPlace, warns, shape, scaleFactor,
                    S(scaleFactor)...);
    });
}

template <Layout L, class T>
void checkRound(Status (*function)(const T *, s32, const T *, s32, T *, s32, ImageSize, RoundingMode, s32),
                Status (*inPlace)(const T *, s32, T *, s32, ImageSize, RoundingMode, s32))
{
    sweepScales([&](Shape shape, s32 scaleFactor) {
        const FloatControl callers(RoundingBits, u32(randomBits()));
        for (const RoundingMode mode : {RoundTowardZero, RoundNearestEven, RoundHalfAway}) {
            const auto element = [=](T a, T b, s32 k) { return quotient(a, b, k, mode); };
            check<L, T>(element, function, inPlace, true, shape, scaleFactor, mode, scaleFactor);
        }
    });
}

} // namespace

TEST(Div, dividesTheSecondImageByTheFirst)
{
#define CHECK(type, layout, s) checkDiv<layout>(AXOI_TWINS(Div, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

TEST(Div, roundsAsToldInEveryModeOfTheCaller)
{
#define CHECK(type, layout, s) checkRound<layout>(AXOI_PAIR(Div_Round, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
#undef CHECK
}

TEST(Div, isExactForAllBytes)
{
    const ImageSize size{256, 256};
    Image<u8> a(size), b(size), dst(size);
    a.fill([](int x, int, int) { return x; });
    b.fill([](int, int y, int) { return y; });
    for (s32 scaleFactor = -9; scaleFactor <= 9; ++scaleFactor)
        for (const RoundingMode mode : {RoundTowardZero, RoundNearestEven, RoundHalfAway}) {
            const auto expected =
                dst.with([&](int x, int y, int) { return quotient(u8(y), u8(x), scaleFactor, mode); });
            EXPECT_EQ(
                axoiDiv_Round_8u_C1RSfs(a.first, a.step, b.first, b.step, dst.first, dst.step, size, mode, scaleFactor),
                WarningZeroDivisor);
            EXPECT_TRUE(same(dst, expected)) << "scale factor " << scaleFactor << ", mode " << mode;
        }
}

TEST(Div, survivesACallerWhoTraps)
{
    const s16 divisors[] = {0, 3, 0}, dividends[] = {5, 7, 0};
    s16 dst[3];
    const FloatControl traps(ExceptionMasks, 0);
    EXPECT_EQ(call(axoiDiv_Round_16s_C1RSfs, divisors, 6, dividends, 6, dst, 6, {3, 1}, RoundNearestEven, -20),
              WarningZeroDivisor);
    EXPECT_EQ(dst[0], 32767);
    EXPECT_EQ(dst[1], 32767);
    EXPECT_EQ(dst[2], 0);
}

TEST(Div, keepsDenormalsApartFromZeroOverZero)
{
    const float zero = 0;
    float x = -1e-40f;
    const FloatControl denormalsAreZeros(0x40, 0x40);
    EXPECT_EQ(call(axoiDiv_32f_C1IR, &zero, 4, &x, 4, {1, 1}), WarningZeroDivisor);
    EXPECT_EQ(x, -INFINITY);
}

TEST(Div, checksItsArgumentsInTheOrderOfItsForm)
{
    u8 x[8] = {1, 1, 1, 1};
    u16 w[4] = {1, 1, 1, 1};
    EXPECT_EQ(axoiDiv_8u_C3RSfs(nullptr, 0, x, 8, x, 8, {0, 1}, 0), StatusNullPointer);
    EXPECT_EQ(axoiDiv_8u_C3RSfs(x, 0, x, 8, x, 8, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(axoiDiv_8u_C3RSfs(x, 0, x, 8, x, 8, {1, 1}, 0), StatusBadStep);
    EXPECT_EQ(axoiDiv_16u_C3RSfs(nullptr, 0, w, 8, w, 8, {1, 0}, 0), StatusBadSize);
    EXPECT_EQ(axoiDiv_16u_C1RSfs(nullptr, 0, w, 8, w, 8, {1, 0}, 0), StatusNullPointer);
    EXPECT_EQ(axoiDiv_16u_AC4RSfs(w, 0, w, 0, w, 0, {1, 1}, 0), StatusOk);
    EXPECT_EQ(axoiDiv_Round_8u_C1RSfs(x, 0, x, 8, x, 8, {1, 1}, 3, 0), StatusBadStep);
    EXPECT_EQ(axoiDiv_Round_8u_C1RSfs(x, 8, x, 8, x, 8, {1, 1}, 3, 0), StatusBadRoundingMode);
}
