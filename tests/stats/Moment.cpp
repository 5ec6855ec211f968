/*
 * Checks that image moments up to third order, gathered in one opaque state, match sums computed
 * pixel by pixel. A State initialises its block, an axoiMoments64f function fills it, and the
 * getters read from it. Spatial moments are compared with moment(); central, normalized and Hu
 * values are checked against formulas built on simpler moments. The getters answer for the last
 * fill, so a state must be filled before it is read and changes its answers once refilled.
 */
#include <axoi/stats.h>

#include <cmath>
#include <vector>

#include "support/image.h"

using namespace test;

namespace {

/// A state at an odd address.
class State {
public:
    // The library asks for 400 bytes, and get() starts one byte into the array, so memory needs
    // 401.
    State()
    {
        s32 size = 0;
        EXPECT_EQ(axoiMomentGetStateSize_64f(AccuracyHintNone, &size), StatusOk);
        EXPECT_EQ(size, 400);
        EXPECT_EQ(axoiMomentInit_64f(get(), AccuracyHintFast), StatusOk);
    }
    MomentState *get() { return (MomentState *)(memory + 1); }

    double spatial(int m, int n, int c, ImagePoint offset = {0, 0})
    {
        // NaN lies within no tolerance, so a getter that returns StatusOk without writing still
        // fails the comparison.
        double value = NAN;
        EXPECT_EQ(axoiGetSpatialMoment_64f(get(), m, n, c, offset, &value), StatusOk);
        return value;
    }
    double central(int m, int n, int c = 0)
    {
        double value = NAN;
        EXPECT_EQ(axoiGetCentralMoment_64f(get(), m, n, c, &value), StatusOk);
        return value;
    }
    double normalized(int m, int n, int c = 0)
    {
        double value = NAN;
        EXPECT_EQ(axoiGetNormalizedCentralMoment_64f(get(), m, n, c, &value), StatusOk);
        return value;
    }
    std::vector<double> hu()
    {
        std::vector<double> values(7);
        EXPECT_EQ(axoiGetHuMoments_64f(get(), 0, values.data()), StatusOk);
        return values;
    }

private:
    char memory[401];
};

template <class T>
using Function = Status(const T *, s32, ImageSize, MomentState *);

/// The sum of (x + dx)^m (y + dy)^n times the value, and of its magnitude.
template <class T>
std::pair<double, double> moment(const Image<T> &src, int m, int n, int c, double dx, double dy)
{
    // The magnitude does not shrink when terms of opposite sign cancel, so tolerances can be
    // scaled by it.
    long double sum = 0, magnitude = 0;
    for (int y = 0; y < src.shape.size.height; ++y)
        for (int x = 0; x < src.shape.size.width; ++x) {
            long double value = src(x, y, c);
            for (int i = 0; i < m; ++i) value *= x + dx;
            for (int i = 0; i < n; ++i) value *= y + dy;
            sum += value, magnitude += std::abs(value);
        }
    return {double(sum), double(magnitude)};
}

template <class T>
void check(Function<T> function, Layout l)
{
    State state;
    const auto test = [&](Shape shape) {
        Image<T> src(shape, l.stored);
        // NaN in the fourth channel would spread into any sum that wrongly took it in.
        if constexpr (std::is_same_v<T, float>)
            if (l.hasAlpha()) src.fill([](int, int, int c) { return c == 3 ? NAN : randomValue<float>(); });
        EXPECT_EQ(call(function, src.first, src.step, shape.size, state.get()), StatusOk);
        for (int c = 0; c < l.used; ++c)
            for (int n = 0; n < 4; ++n)
                for (int m = 0; m + n < 4; ++m) {
                    const auto [sum, magnitude] = moment(src, m, n, c, 0, 0);
                    // Whole sums below 2^53 fit a double exactly, so integer images are allowed no
                    // error there.
                    const double rounding = std::is_integral_v<T> && sum < 0x1p53 ? 0 : 1e-14;
                    EXPECT_NEAR(state.spatial(m, n, c), sum, magnitude * rounding)
                        << m << ", " << n << " of " << shape.size.width << "x" << shape.size.height;
                    // An offset of -20 lets large terms cancel: at x = 20 the factor is 20 - 20 =
                    // 0. The tolerance uses the sum with +20 instead, where that factor is 40 and
                    // nothing cancels.
                    const double moved = moment(src, m, n, c, -20, 7).first, terms = moment(src, m, n, c, 20, 7).second;
                    EXPECT_NEAR(state.spatial(m, n, c, {-20, 7}), moved, terms * 1e-13);
                }
        double value = 0;
        EXPECT_EQ(axoiGetSpatialMoment_64f(state.get(), 0, 0, l.used, {}, &value), StatusBadChannel);
    };
    sweep(test);
    test({{130, 300}, 1}); // more rows than are summed up at a time
}

// Mirrors left to right, or else turns a quarter clockwise: the pixel at (0, 0) of a 13x9 image
// goes to (8, 0) of a 9x13 one.
Image<float> turned(const Image<float> &src, bool mirrored)
{
    const auto [width, height] = src.shape.size;
    Image<float> dst(mirrored ? ImageSize{width, height} : ImageSize{height, width});
    dst.fill([&](int x, int y, int) { return mirrored ? src(width - 1 - x, y) : src(y, height - 1 - x); });
    return dst;
}

} // namespace

TEST(Moment, ofEachChannel)
{
    check(axoiMoments64f_8u_C1R, C1);
    check(axoiMoments64f_8u_C3R, C3);
    check(axoiMoments64f_8u_AC4R, AC4);
    check(axoiMoments64f_16u_C1R, C1);
    check(axoiMoments64f_16u_C3R, C3);
    check(axoiMoments64f_16u_AC4R, AC4);
    check(axoiMoments64f_32f_C1R, C1);
    check(axoiMoments64f_32f_C3R, C3);
    check(axoiMoments64f_32f_AC4R, AC4);
}

// Rows are summed up in strips.
TEST(Moment, areInfiniteWhereAPixelIs)
{
    for (int row : {1, 64, 130}) {
        Image<float> src(ImageSize{3, 140});
        // Column 2 and a row of at least 1 keep the weight x^m y^n above 0; a weight of 0 times
        // infinity would be NaN.
        src.set(2, row, 0, INFINITY);
        State state;
        EXPECT_EQ(axoiMoments64f_32f_C1R(src.first, src.step, src.shape.size, state.get()), StatusOk);
        for (int n = 0; n < 4; ++n)
            for (int m = 0; m + n < 4; ++m) EXPECT_EQ(state.spatial(m, n, 0), INFINITY) << m << ", " << n;
    }
}

TEST(Moment, aboutTheCentroidAndNormalized)
{
    const Image<u8> src(ImageSize{40, 30});
    State state;
    axoiMoments64f_8u_C1R(src.first, src.step, src.shape.size, state.get());
    const double mass = state.spatial(0, 0, 0);
    const double x = state.spatial(1, 0, 0) / mass, y = state.spatial(0, 1, 0) / mass;
    for (int n = 0; n < 4; ++n)
        for (int m = 0; m + n < 4; ++m) {
            const auto [sum, magnitude] = moment(src, m, n, 0, -x, -y);
            // First moments about the centroid are 0 by definition, so 0 is expected rather than
            // the rounding left in the reference.
            EXPECT_NEAR(state.central(m, n), m + n == 1 ? 0 : sum, magnitude * 1e-11);
            // The divisor is mass^2 for second order and mass^2.5 for third. Multiplying by it
            // undoes the normalization, for the spatial getter below as well.
            const double norm = std::pow(mass, (m + n) / 2.0 + 1);
            EXPECT_NEAR(state.normalized(m, n) * norm, state.central(m, n), magnitude * 1e-12);
            double value = 0;
            EXPECT_EQ(axoiGetNormalizedSpatialMoment_64f(state.get(), m, n, 0, {3, 4}, &value), StatusOk);
            const double moved = state.spatial(m, n, 0, {3, 4});
            EXPECT_NEAR(value * norm, moved, moved * 1e-12);
        }
}

TEST(Moment, ofHuDoNotChangeWithPlaceAndDirection)
{
    Image<float> src(ImageSize{13, 9});
    src.fill([](int x, int y, int) { return x * x * (y + 1) % 17 + x * 3 + (x > 6 && y > 3) * 40; });
    State state;
    const auto hu = [&](const Image<float> &of) {
        axoiMoments64f_32f_C1R(of.first, of.step, of.shape.size, state.get());
        return state.hu();
    };
    const auto are = [](const std::vector<double> &actual, const std::vector<double> &expected, double last) {
        for (std::size_t i = 0; i < 7; ++i) {
            const double value = expected[i] * (i == 6 ? last : 1);
            EXPECT_NEAR(actual[i], value, std::abs(value) * 1e-6) << i;
        }
    };
    const auto expected = hu(src);
    // These values come from the state, which still holds src here. The formulas must be evaluated
    // before hu() refills it with another image.
    const auto e = [&](int m, int n) { return state.normalized(m, n); };
    const double a = e(3, 0) + e(1, 2), b = e(2, 1) + e(0, 3), u = e(3, 0) - 3 * e(1, 2), v = 3 * e(2, 1) - e(0, 3);
    are(expected,
        {e(2, 0) + e(0, 2), std::pow(e(2, 0) - e(0, 2), 2) + 4 * std::pow(e(1, 1), 2), u * u + v * v, a * a + b * b,
         u * a * (a * a - 3 * b * b) + v * b * (3 * a * a - b * b),
         (e(2, 0) - e(0, 2)) * (a * a - b * b) + 4 * e(1, 1) * a * b,
         v * a * (a * a - 3 * b * b) - u * b * (3 * a * a - b * b)},
        1);
    are(hu(turned(src, false)), expected, 1);
    // Mirroring flips the sign of the seventh value alone, hence the -1.
    are(hu(turned(src, true)), expected, -1);
    Image<float> moved(ImageSize{30, 20});
    moved.fill([&](int x, int y, int) { return x >= 11 && x < 24 && y >= 7 && y < 16 ? src(x - 11, y - 7) : 0; });
    are(hu(moved), expected, 1);
}

TEST(Moment, refusesWhatItCannotSay)
{
    State state;
    const u8 black[2]{};
    double value = 7, hu[7] = {7};
    const auto spatial = [&](int m, int n, int c) {
        return axoiGetSpatialMoment_64f(state.get(), m, n, c, {}, &value);
    };
    EXPECT_EQ(spatial(0, 0, 0), StatusBadChannel); // there are none yet
    EXPECT_EQ(axoiMoments64f_8u_C1R(black, 1, {2, 1}, state.get()), StatusStepTooSmall);
    EXPECT_EQ(axoiMoments64f_8u_C1R(black, 0, {0, 1}, state.get()), StatusBadStep);
    EXPECT_EQ(axoiMoments64f_8u_C1R(black, 2, {0, 1}, state.get()), StatusBadSize);
    EXPECT_EQ(axoiMoments64f_8u_C1R(nullptr, 2, {2, 1}, state.get()), StatusNullPointer);
    // The state now holds the moments of a black image. Their mass is 0, so whatever is divided by
    // it is degenerate below.
    EXPECT_EQ(axoiMoments64f_8u_C1R(black, 2, {2, 1}, state.get()), StatusOk);

    // Orders may not be negative or add up to more than 3, and 0x7FFFFFFF + 1 would overflow an
    // s32. Channel 5 is wrong too, so the orders are checked first.
    for (const auto &[m, n] : {std::pair(2, 2), {4, 0}, {-1, 0}, {0, -1}, {0x7FFFFFFF, 1}})
        EXPECT_EQ(spatial(m, n, 5), StatusBadSize);
    EXPECT_EQ(spatial(1, 2, 1), StatusBadChannel);
    EXPECT_EQ(axoiGetCentralMoment_64f(state.get(), 0, 0, 0, &value), StatusDegenerateMoments);
    EXPECT_EQ(axoiGetNormalizedCentralMoment_64f(state.get(), 0, 0, 0, &value), StatusDegenerateMoments);
    EXPECT_EQ(axoiGetHuMoments_64f(state.get(), 0, hu), StatusDegenerateMoments);
    EXPECT_TRUE(value == 7 && hu[0] == 7);
    // Unlike the getters above, this one stores a result along with its failing status.
    EXPECT_EQ(axoiGetNormalizedSpatialMoment_64f(state.get(), 0, 0, 0, {}, &value), StatusDegenerateMoments);
    EXPECT_EQ(value, 0); // the plain moment

    const Image<s32> foreign(Shape{{1, 1}, 0, true}); // a block that ends behind its tag
    foreign.first[0] = 7;
    // The tag is compared before the step, size, orders and channel, which are all wrong here.
    // Reading further into the state would leave the 4-byte block.
    EXPECT_EQ(axoiMoments64f_8u_C1R(black, 0, {0, 1}, (MomentState *)foreign.first), StatusSpecMismatch);
    EXPECT_EQ(axoiGetSpatialMoment_64f((MomentState *)foreign.first, 9, 9, 9, {}, &value), StatusSpecMismatch);
    EXPECT_EQ(axoiGetSpatialMoment_64f(nullptr, 9, 9, 9, {}, &value), StatusNullPointer);
}
