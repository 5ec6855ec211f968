#include <axoi/testimage.h>

#include <cfenv>
#include <cmath>

#include "support/forms.h"
#include "support/image.h"
#include "testimage/Ramp.h"

using namespace test;

namespace {

template <class T>
using Ramp = Status (*)(T *, s32, ImageSize, float, float, RampAxis);

template <class T>
T away(float v)
{
    if constexpr (!std::is_integral_v<T>) return v;
    constexpr float least = std::numeric_limits<T>::min(), most = std::numeric_limits<T>::max();
    if (std::isnan(v)) return 0;
    if (v >= most - 0.5f) return T(most);
    if (v < least) return T(least);
    return T(std::is_signed_v<T> && v <= 0 ? v - 0.5f : v + 0.5f);
}

template <Layout L, class T>
void checkRamp(Ramp<T> ramp)
{
    const float cases[][2] = {{0, 1},   {3.5f, -1},    {0.49999997f, 0}, {-20, 0.3f},
                              {300, 7}, {70000, -100}, {NAN, 1},         {2.5f, NAN}};
    for (ImageSize size : {ImageSize{1, 1}, {40, 5}, {1100, 3}})
        for (const auto &[offset, slope] : cases)
            for (RampAxis axis = RampAxisX; axis <= 3; ++axis) {
                Image<T> image(Shape{size, 3, true}, L.stored);
                std::vector<T> row(std::size_t(size.width));
                constexpr int run = L.hasAlpha() ? 1024 / int(sizeof(T)) : 1 << 30; // alpha layouts begin anew
                float start = offset;
                for (int x = 0; x < size.width; x += run) {
                    const int n = std::min(run, size.width - x);
                    rampRow(row.data() + x, n, start, slope), start = std::fma(float(n), slope, start);
                }
                const auto expected = image.with(
                    [&, offset = offset, slope = slope](int x, int y, int c) {
                        if (axis == 3) return image(x, y, c);
                        if (axis == RampAxisX && (slope != 0 || !std::is_integral_v<T>)) return row[std::size_t(x)];
                        const float t = axis == RampAxisX ? 0 : axis == RampAxisY ? float(y) : float(x) * float(y);
                        return away<T>(std::fma(slope, t, offset));
                    },
                    L.used);
                ASSERT_EQ(call(ramp, image.first, image.step, size, offset, slope, axis), StatusOk);
                if (std::is_integral_v<T> || (offset == offset && slope == slope)) {
                    ASSERT_TRUE(same(image, expected)) << offset << " + " << slope << ", axis " << axis;
                }
            }
}

#define CHECK_PATTERN(type, L, name, check) check<L>(axoi##name##_##type##_##L##R);
#define CHECK_PATTERNS(name, check)              \
    EACH_LAYOUT(CHECK_PATTERN, 8u, name, check)  \
    EACH_LAYOUT(CHECK_PATTERN, 16u, name, check) \
    EACH_LAYOUT(CHECK_PATTERN, 16s, name, check) \
    EACH_LAYOUT(CHECK_PATTERN, 32f, name, check)

TEST(ImageRamp, risesAlongItsAxis){CHECK_PATTERNS(ImageRamp, checkRamp)}

// The values that callers have stored.
TEST(ImageRamp, addsUpInItsOrder)
{
    const auto row = []<class T>(T, float offset, float slope, auto... expected) {
        const T values[] = {T(expected)...};
        T result[sizeof...(expected)];
        rampRow(result, sizeof...(expected), offset, slope);
        for (std::size_t i = 0; i < sizeof...(expected); ++i)
            EXPECT_EQ(result[i], values[i]) << offset << " + " << slope << ", " << i;
    };
    row(u8{}, 2.5f, 1, 2, 4, 4, 6);
    row(u8{}, 3, -1, 3, 2, 1, 0, 0);
    row(s16{}, -32770, 1, -32768, -32768, -32768, -32767, -32766, -32765);
    row(u16{}, 0.500244140625f, 1, 0, 2, 2, 4, 4);
    row(s16{}, 0.500244140625f, 1, 1, 2, 3, 4, 5);
    s16 whole[40];
    float single[40];
    rampRow(whole, 40, 0.f, 0.1f), rampRow(single, 40, 0.f, 0.1f);
    EXPECT_EQ(whole[35], 3);
    EXPECT_EQ(single[35], 3.4999998f);

    std::fesetround(FE_DOWNWARD);
    const Status status = axoiImageRamp_32f_C1R(single, sizeof single, {40, 1}, 0, 1, RampAxisX);
    std::fesetround(FE_TONEAREST);
    EXPECT_EQ(status, StatusOk);
    EXPECT_FALSE(std::signbit(single[0]));
}

// Types without an exported function.
TEST(ImageRamp, servesAllTypes)
{
    const auto check = []<class T>(T, double offset, double slope) {
        T row[100];
        rampRow(row, 100, offset, slope);
        for (int i = 0; i < 100; ++i) {
            const double v = offset + i * slope;
            if constexpr (std::is_integral_v<T>)
                EXPECT_EQ(row[i], T(std::nearbyint(std::clamp<double>(v, std::numeric_limits<T>::min(),
                                                                      std::numeric_limits<T>::max()))));
            else EXPECT_NEAR(row[i], v, 1e-12);
        }
    };
    check(s8{}, -130, 2.75), check(s8{}, 100, -0.25);
    check(s32{}, 2147483600, 1), check(s32{}, 5, -50000000);
    check(u32{}, 4294967200, 2), check(u32{}, 1000, -12);
    check(double{}, 0.25, 0.125);
}

template <Layout L, class T>
void checkPlate(Status (*plate)(T *, s32, ImageSize))
{
    for (ImageSize size : {ImageSize{1, 1}, {3, 5}, {33, 21}, {40, 60}, {1030, 600}}) {
        Image<T> image(Shape{size, 3, true}, L.stored);
        const auto before = image;
        ASSERT_EQ(call(plate, image.first, image.step, size), StatusOk);
        const double amplitude = sizeof(T) == 1        ? 128
                                 : sizeof(T) == 4      ? 0.5
                                 : std::is_signed_v<T> ? 16384
                                                       : 32768,
                     middle = std::is_same_v<T, s16> ? 0 : amplitude;
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < L.stored; ++c) {
                    if (c >= L.used) {
                        ASSERT_EQ(image(x, y, c), before(x, y, c));
                        continue;
                    }
                    const double dx = x - (size.width - 1) / 2., dy = y - (size.height - 1) / 2.,
                                 phase = M_PI * (dx * dx + dy * dy) / (2 * size.height),
                                 most = std::is_integral_v<T> ? double(std::numeric_limits<T>::max()) : 1,
                                 expected = std::min(most, amplitude * std::sin(phase) + middle);
                    ASSERT_NEAR(image(x, y, c), expected, (std::is_integral_v<T> ? 0.5 : 0) + amplitude * 1e-6)
                        << x << ", " << y;
                    ASSERT_LE(std::abs(image(x, y, c) - middle), amplitude);
                    ASSERT_EQ(image(x, y, c), image(size.width - 1 - x, size.height - 1 - y, c));
                }
    }
}

TEST(ImageJaehne, drawsSymmetricalRings){CHECK_PATTERNS(ImageJaehne, checkPlate)}

TEST(Patterns, refuseInTheirOrder)
{
    u8 pixel[1];
    EXPECT_EQ(axoiImageRamp_8u_C1R(nullptr, 0, {0, 1}, 0, 1, 0), StatusNullPointer);
    EXPECT_EQ(axoiImageRamp_8u_C1R(pixel, 0, {0, 1}, 0, 1, 0), StatusBadStep);
    EXPECT_EQ(axoiImageRamp_8u_C1R(pixel, 1, {0, 1}, 0, 1, 0), StatusBadSize);
    EXPECT_EQ(axoiImageJaehne_8u_C1R(pixel, 0, {0, 1}), StatusBadStep);
    EXPECT_EQ(axoiImageJaehne_8u_C1R(pixel, 1, {0, 1}), StatusBadSize);
}

} // namespace
