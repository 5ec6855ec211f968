#include "arith/Division.h"

using namespace test;

namespace {

template <Layout L, class T, class Value, class... S>
void check(Status (*function)(const T *, s32, Value, T *, s32, ImageSize, S...),
           Status (*inPlace)(Value, T *, s32, ImageSize, S...), auto twin, auto inPlaceTwin)
{
    sweepScales([&](Shape shape, s32 scaleFactor) {
        const Image<T> src(shape, L.stored);
        Image<T> dst(shape, L.stored), changed = src;
        T values[4];
        for (T &value : values) do
                value = randomValue<T>();
            while (value == 0);
        const bool equal = L.stored == 1 || (!L.hasAlpha() && randomBits() % 4 == 0);
        if (equal) std::fill_n(values, 4, values[0]);
        const Value value = [&] {
            if constexpr (std::is_pointer_v<Value>) return values;
            else return values[0];
        }();
        const auto at = [&](int x, int y, int c) -> T {
            const T a = src(x, y, c), b = values[c];
            if constexpr (std::is_floating_point_v<T>) return a * (1 / b);
            else if constexpr (std::is_same_v<T, u16>)
                return equal ? clamped<T>(std::nearbyint(a * (std::ldexp(1., -std::clamp(scaleFactor, -40, 40)) / b)))
                             : fractionQuotient(a, b, scaleFactor);
            else if constexpr (std::is_same_v<T, s16> && L.stored == 1)
                return clamped<T>(std::nearbyint(a * (std::ldexp(1.f, -std::clamp(scaleFactor, -40, 40)) / b)));
            else return quotient(a, b, scaleFactor, RoundNearestEven);
        };
        const auto expected = dst.with(at, L.used), expectedInPlace = src.with(at, L.used);
        const bool twins = randomBits() & 1;
        EXPECT_EQ(call(twins ? twin : function, src.first, src.step, value, dst.first, dst.step, shape.size,
                       S(scaleFactor)...),
                  StatusOk);
        EXPECT_EQ(call(twins ? inPlaceTwin : inPlace, value, changed.first, src.step, shape.size, S(scaleFactor)...),
                  StatusOk);
        EXPECT_TRUE(same(dst, expected)) << "scale factor " << scaleFactor;
        EXPECT_TRUE(same(changed, expectedInPlace)) << "in place, scale factor " << scaleFactor;
    });
}

} // namespace

TEST(DivC, dividesEachChannelByItsConstant)
{
#define CHECK(type, layout, s) check<layout>(AXOI_TWINS(DivC, type, layout, s));
    EACH_LAYOUT(CHECK, 8u, Sfs);
    EACH_LAYOUT(CHECK, 16u, Sfs);
    EACH_LAYOUT(CHECK, 16s, Sfs);
    EACH_LAYOUT(CHECK, 32f, );
#undef CHECK
}

TEST(DivC, refusesZeroAfterAllElse)
{
    u8 bytes[4] = {};
    u16 words[4] = {};
    const u8 byteConstants[] = {1, 0, 1};
    const u16 wordConstants[] = {1, 1, 0};
    EXPECT_EQ(axoiDivC_8u_C3RSfs(bytes, 0, byteConstants, bytes, 4, {0, 1}, 0), StatusBadSize);
    EXPECT_EQ(axoiDivC_8u_C3RSfs(bytes, 0, byteConstants, bytes, 4, {1, 1}, 0), StatusBadStep);
    EXPECT_EQ(axoiDivC_8u_AC4RSfs(bytes, 4, byteConstants, bytes, 4, {1, 1}, 0), StatusZeroConstantDivisor);
    EXPECT_EQ(axoiDivC_16u_C3RSfs(words, 0, wordConstants, words, 0, {1, 1}, 0), StatusZeroConstantDivisor);
    EXPECT_EQ(axoiDivC_16u_C1RSfs(words, 0, 1, words, 0, {1, 1}, 0), StatusOk);
    float x = 1;
    EXPECT_EQ(axoiDivC_32f_C1IR(-0.f, &x, 4, {1, 1}), StatusZeroConstantDivisor);
    EXPECT_EQ(axoiDivC_32f_C1IR(NAN, &x, 4, {1, 1}), StatusOk);
}
