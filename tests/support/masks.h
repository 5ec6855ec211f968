#pragma once

#include <cmath>

#include "core/control.h"
#include "support/bordered.h"

/// What the tests of filters with fixed masks share.
namespace test {

/// The weights of a mask, row by row, and what their sum is divided by. Roberts needs no memory beyond some sides.
struct Mask {
    std::vector<int> weights;
    int divisor = 1;
    BorderMode unread = 0;

    int radius() const { return weights.size() == 9 ? 1 : 2; }
    MaskShape shape() const { return weights.size() == 9 ? MaskShape3x3 : MaskShape5x5; }
    /// Whether equal pixels of a row cancel.
    bool levelsRows() const
    {
        for (int y = -radius(), sum = 0; y <= radius(); ++y) {
            for (int x = -radius(); x <= radius(); ++x) sum += at(x, y);
            if (sum) return false;
        }
        return true;
    }
    int at(int x, int y) const { return weights[std::size_t((y + radius()) * (2 * radius() + 1) + x + radius())]; }
};

/// Compares a filter with its definition, at the very edge of readable memory. It is called as
/// filter(src, srcStep, dst, dstStep, size, border, constant).
template <Layout L, class T, class R, class F>
void checkMask(const Mask &mask, ImageSize size, BorderMode border, bool inPlace, F filter)
{
    const u64 bits = randomBits();
    const int r = mask.radius();
    BorderedImage<T> src(Shape{size, bits & 1 ? 5 : 0, (bits & 2) != 0}, L.stored, {2 * r + 1, 2 * r + 1},
                         border & ~mask.unread);
    if constexpr (std::is_floating_point_v<T>) {
        if (bits % 8 == 0) // some pixels that are no numbers
            for (int i = 0; i < 3; ++i)
                src.set(randomUpTo(size.width) - 1, randomUpTo(size.height) - 1, 0, i ? T(NAN) : T(INFINITY));
        if (bits & 64) std::fill_n(src.constant, 4, bits & 128 ? T(1e9) : T(NAN));
    }
    BorderedImage<R> dst = [&] {
        if constexpr (std::is_same_v<T, R>)
            if (inPlace) return src;
        return BorderedImage<R>(Shape{size, bits & 16 ? 3 : 0, (bits & 32) != 0}, L.stored, {1, 1}, 0);
    }();
    BorderedImage<R> expected = dst;
    const bool levels = mask.levelsRows(); // then rows of constants count nothing
    std::vector<double> tolerance;
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x)
            for (int c = 0; c < L.used; ++c) {
                double sum = 0, most = 0;
                for (int j = -r; j <= r; ++j)
                    for (int i = -r; i <= r && !(levels && src.isConstant(y + j)); ++i)
                        if (const int weight = mask.at(i, j)) {
                            const double product = weight * double(src(x + i, y + j, c));
                            sum += product, most += std::abs(product);
                        }
                if constexpr (std::is_integral_v<R>)
                    sum = std::clamp<double>(std::nearbyint(sum / mask.divisor), std::numeric_limits<R>::min(),
                                             std::numeric_limits<R>::max());
                else sum /= mask.divisor;
                expected.set(x, y, c, R(sum));
                tolerance.push_back(most / mask.divisor / (1 << 20));
            }

    const auto *first = src.first();
    s32 step = src.image.step;
    if constexpr (std::is_same_v<T, R>)
        if (inPlace) first = dst.first(), step = dst.image.step;
    {
        const u32 modes[] = {RoundNearest, RoundDown, RoundUp, RoundTruncate};
        const FloatControl control(RoundingBits, modes[std::is_integral_v<R> ? randomBits() % 4 : 0]);
        const u32 before = controlState();
        ASSERT_EQ(filter(first, step, dst.first(), dst.image.step, size, border, src.constant), StatusOk);
        ASSERT_EQ(controlState(), before);
    }
    if constexpr (std::is_floating_point_v<R>) { // near enough is right
        auto allowed = tolerance.begin();
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x)
                for (int c = 0; c < L.used; ++c, ++allowed) {
                    const R actual = dst(x, y, c), exact = expected(x, y, c);
                    if (std::isfinite(exact) ? std::abs(actual - exact) <= *allowed : !std::isfinite(actual))
                        expected.set(x, y, c, actual);
                }
    }
    ASSERT_TRUE(same(dst.image, expected.image)) << "border " << border << (inPlace ? ", in place" : "");
}

/// Calls test(size, border, inPlace) with random arguments, most of them small; some rows are longer than a piece.
template <class F>
void sweepMasks(F test)
{
    for (int i = 0; i < 200 && !testing::Test::HasFatalFailure(); ++i) {
        const int widest = i % 20 == 0 ? 2500 : i % 2 ? 70 : 6;
        test(ImageSize{randomUpTo(widest), randomUpTo(i % 3 ? 9 : 4)}, randomBorder(), randomBits() % 2 == 0);
    }
}

using BufferSize = Status(ImageSize, MaskShape, ElementType, ElementType, s32, s32 *);

/// Of one channel, by differences.
template <class T, class R>
using Derivative = Status(const T *, s32, R *, s32, ImageSize, MaskShape, BorderMode, T, u8 *);

template <class T>
inline constexpr ElementType typeOf = sizeof(T) == 1   ? ElementType8u
                                      : sizeof(T) == 2 ? ElementType16s
                                                       : ElementType32f;

template <class T, class R>
void testDerivative(Derivative<T, R> function, BufferSize bufferSize, const Mask &mask)
{
    SCOPED_TRACE(typeOf<T>);
    sweepMasks([&](ImageSize size, BorderMode border, bool inPlace) {
        inPlace &= std::is_same_v<T, R>;
        s32 bytes;
        ASSERT_EQ(bufferSize(size, mask.shape(), typeOf<T>, typeOf<R>, 1, &bytes), StatusOk);
        const Image<u8> memory(Shape{{bytes, 1}, 0, true});
        const auto buffer = sizeof(T) == 1 ? (u8 *)1 : memory.first; // bytes need none
        const auto filter = [&](const T *src, s32 srcStep, R *dst, s32 dstStep, ImageSize size, BorderMode border,
                                const T *constant) {
            return function(src, srcStep, dst, dstStep, size, mask.shape(), border, *constant, buffer);
        };
        checkMask<C1, T, R>(mask, size, border, inPlace, filter);
    });

    // Where nothing changes in the direction of the differences, they are exactly 0.
    const ImageSize size = {40, 9};
    const int r = mask.radius();
    bool down = true; // whether these are differences in that direction
    const bool along = mask.levelsRows();
    for (int i = -r; i <= r; ++i) {
        int column = 0;
        for (int j = -r; j <= r; ++j) column += mask.at(i, j);
        down &= column == 0;
    }
    if (!down && !along) return;
    T line[40];
    for (T &value : line) value = randomValue<T>();
    Image<T> src(size);
    src.fill([&](int x, int y, int) { return line[down ? x : y]; });
    Image<R> dst(size);
    s32 bytes;
    ASSERT_EQ(bufferSize(size, mask.shape(), typeOf<T>, typeOf<R>, 1, &bytes), StatusOk);
    const Image<u8> memory(ImageSize{bytes, 1});
    ASSERT_EQ(function(src.first, src.step, dst.first, dst.step, size, mask.shape(), BorderReplicate, 0, memory.first),
              StatusOk);
    for (int y = 0; y < size.height; ++y)
        for (int x = 0; x < size.width; ++x) ASSERT_EQ(dst(x, y), 0) << x << ", " << y;
}

template <class T, class R>
void refusesBadArguments(Derivative<T, R> function, bool with5x5)
{
    T src[25]{};
    R dst[25], before[25];
    for (R &value : dst) value = R(7);
    std::memcpy(before, dst, sizeof dst);
    u8 buffer[2048];
    const s32 s = 5 * sizeof(T), d = 5 * sizeof(R);
    const struct {
        const T *src;
        s32 srcStep, dstStep;
        ImageSize size;
        MaskShape mask;
        BorderMode border;
        Status status;
    } cases[] = {
        {nullptr, s, 1, {0, 1}, 0, 0, StatusNullPointer},
        {src, s, 1, {1, 0}, 0, 0, StatusBadSize},
        {src, s, 1, {1, 1}, 0, 0, StatusStepAlignment},
        {src, s + 1, d, {1, 1}, 0, 0, sizeof(T) == 1 ? StatusBadMask : StatusStepAlignment},
        {src, s, d, {1, 1}, 35, 0, StatusBadMask},
        {src, s, d, {1, 1}, MaskShape5x5, 0x100 + BorderReplicate, with5x5 ? StatusBadBorder : StatusBadMask},
        {src, s, d, {1, 1}, MaskShape3x3, 0xF2, StatusBadBorder},
        {src, s, d, {1, 1}, MaskShape3x3, BorderTopInMemory, StatusBadBorder},
    };
    for (const auto &c : cases)
        EXPECT_EQ(function(c.src, c.srcStep, dst, c.dstStep, c.size, c.mask, c.border, 0, buffer), c.status);
    EXPECT_EQ(function(src, s, dst, d, {1, 1}, MaskShape3x3, BorderMirror, 0, nullptr), StatusNullPointer);
    if constexpr (std::is_same_v<T, R>) { // no query grants the buffer that this takes
        EXPECT_EQ(function(dst, d, dst, d, {0x30000000, 1}, MaskShape3x3, BorderMirror, 0, buffer), StatusSizeOverflow);
    }
    EXPECT_FALSE(std::memcmp(dst, before, sizeof dst));
    EXPECT_EQ(function(src + 12, -s, dst, d, {1, 1}, MaskShape3x3, BorderAllInMemory, 0, buffer), StatusOk);
    EXPECT_EQ(dst[0], 0);
}

/// Of any channels, by the difference to the neighbours.
template <class T, class Value>
using Sharpness = Status(const T *, s32, T *, s32, ImageSize, MaskShape, BorderMode, Value, u8 *);

template <Layout L, class T, class Value>
void testSharpness(Sharpness<T, Value> function, BufferSize bufferSize, std::initializer_list<Mask> masks)
{
    SCOPED_TRACE(testing::Message() << "type " << typeOf<T> << ", channels " << L.stored << "/" << L.used);
    for (const Mask &mask : masks)
        sweepMasks([&](ImageSize size, BorderMode border, bool) {
            if ((border & 15) == BorderMirror) border += BorderReplicate - BorderMirror;
            s32 bytes;
            ASSERT_EQ(bufferSize(size, mask.shape(), typeOf<T>, typeOf<T>, L.stored, &bytes), StatusOk);
            const Image<u8> memory(Shape{{bytes, 1}, 0, true});
            const auto filter = [&](const T *src, s32 srcStep, T *dst, s32 dstStep, ImageSize size, BorderMode border,
                                    const T *constant) {
                const auto value = [=] {
                    if constexpr (std::is_pointer_v<Value>) return constant;
                    else return *constant;
                }();
                return function(src, srcStep, dst, dstStep, size, mask.shape(), border, value, memory.first);
            };
            checkMask<L, T, T>(mask, size, border, false, filter);
        });
}

} // namespace test
