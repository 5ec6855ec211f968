#include <array>
#include <cmath>

#include "resize.h"
#include "support/forms.h"
#include "support/junk.h"

using namespace test;

namespace {

using Matrix = std::array<std::array<double, 3>, 3>;

/// A specification and a buffer in no more bytes than the library asks for. An affine map has a last row of 0, 0, 1.
struct Warping {
    static constexpr double constant[4] = {10, 1e12, -3, 77.6}, B = 0.2, C = 0.4;

    Warping(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const Matrix &m, InterpolationKind kind,
            int channels, BorderMode border, bool affine) :
        spec(specSize(src, region, dst, type, m, kind, border, affine)),
        status(init(src, region, dst, type, m, kind, channels, border, affine)), buffer(bufferSize(dst))
    {
    }

    Block spec;
    Status status;
    Block buffer;

private:
    static const double (*rows(const Matrix &m))[3] { return (const double(*)[3])m.data(); }
    static s32 specSize(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const Matrix &m,
                        InterpolationKind kind, BorderMode border, bool affine)
    {
        s32 size = 0, initSize;
        const Status status =
            affine ? axoiWarpAffineGetSize(src, dst, type, rows(m), kind, CoeffsDstToSrc, border, &size, &initSize)
                   : axoiWarpPerspectiveGetSize(src, region, dst, type, rows(m), kind, CoeffsDstToSrc, border, &size,
                                                &initSize);
        return status < 0 ? 1000 : size;
    }
    Status init(ImageSize src, ImageRect region, ImageSize dst, ElementType type, const Matrix &m,
                InterpolationKind kind, int channels, BorderMode border, bool affine)
    {
        u8 initBuffer[64];
        if (affine)
            return axoiWarpAffineCubicInit(src, dst, type, rows(m), CoeffsDstToSrc, channels, B, C, border, constant, 0,
                                           spec, initBuffer);
        if (kind == InterpolationCubic)
            return axoiWarpPerspectiveCubicInit(src, region, dst, type, rows(m), CoeffsDstToSrc, channels, B, C, border,
                                                constant, 0, spec, initBuffer);
        return (kind == InterpolationLinear ? axoiWarpPerspectiveLinearInit : axoiWarpPerspectiveNearestInit)(
            src, region, dst, type, rows(m), CoeffsDstToSrc, channels, border, constant, 0, spec);
    }
    s32 bufferSize(ImageSize dst) const
    {
        s32 size = 64;
        if (status >= 0) {
            EXPECT_EQ(axoiWarpGetBufferSize(spec, dst, &size), StatusOk);
        }
        return size;
    }
};

template <class F>
std::array<F, 4> cubicWeights(F t)
{
    const double B = Warping::B, C = Warping::C;
    const double p[4][4] = {{-B / 6 - C, 2 - 1.5 * B - C, 1.5 * B + C - 2, B / 6 + C},
                            {B / 2 + 2 * C, 2 * B + C - 3, 3 - 2.5 * B - 2 * C, -C},
                            {-B / 2 - C, 0, B / 2 + C, 0},
                            {B / 6, 1 - B / 3, B / 6, 0}};
    std::array<F, 4> w;
    for (int k = 0; k < 4; ++k)
        w[k] = std::fma(std::fma(std::fma(F(p[0][k]), t, F(p[1][k])), t, F(p[2][k])), t, F(p[3][k]));
    return w;
}

/// A cubic's sum of the taps s(column, row), in its order.
template <class F>
double cubic(auto s, F x, F y, int channels)
{
    const auto wx = cubicWeights(x), wy = cubicWeights(y);
    F S[4];
    for (int k = 0; k < 4; ++k)
        S[k] = channels == 1
                   ? std::fma(s(k, 0), wy[0], std::fma(s(k, 1), wy[1], std::fma(s(k, 2), wy[2], s(k, 3) * wy[3])))
                   : std::fma(s(k, 3), wy[3], std::fma(s(k, 2), wy[2], std::fma(s(k, 1), wy[1], s(k, 0) * wy[0])));
    if (channels == 1) return (S[0] * wx[0] + S[1] * wx[1]) + (S[2] * wx[2] + S[3] * wx[3]);
    const F before = std::fma(S[0], wx[0], S[1] * wx[1]);
    return before + (channels == 3 ? S[2] * wx[2] + S[3] * wx[3] : std::fma(S[2], wx[2], S[3] * wx[3]));
}

template <class T>
using Call = Status (*)(const T *, s32, T *, s32, ImagePoint, ImageSize, const WarpSpec *, u8 *);

/// Compares a warp with its definition, where no rounding decides whether a pixel is written.
template <class T>
void check(ElementType type, int channels, InterpolationKind kind, Call<T> warp, bool affine)
{
    using F = std::conditional_t<std::is_same_v<T, double>, double, float>;
    const BorderMode borders[] = {BorderReplicate, BorderConstant, BorderTransparent, BorderAllInMemory};
    for (int i = 0; i < 160; ++i) {
        const Trial t(2, {i % 8 ? 60 : 300, 30});
        const BorderMode border = borders[i % 4];
        const double angle = Trial::between(1, 628) / 100.0, scale = Trial::between(30, 200) / 100.0,
                     bend = affine ? 0 : 0.5 / (t.dst.width + t.dst.height);
        Matrix m = {{{scale * std::cos(angle), scale * std::sin(angle), Trial::between(-100, 400) / 13.0},
                     {-scale * std::sin(angle), scale * std::cos(angle), Trial::between(-50, 400) / 17.0},
                     {bend, -bend / 2, 1}}};
        if (i % 7 == 0)
            m = {{{0, 1, double(Trial::between(-5, 20))}, {-1, 0, double(Trial::between(0, 40))}, {0, 0, 1}}};
        const bool inMemory = border == BorderAllInMemory;
        const Warping warping(t.src, axoiWarpGetRectInfinite(), t.dst, type, m, kind, channels, border, affine);
        if (warping.status < 0) continue; // the source folds
        // A cubic may read one more row and column on each side in memory.
        const int margin = inMemory && kind == InterpolationCubic;
        Image<T> src(Shape{{t.src.width + 2 * margin, t.src.height + 2 * margin}, i % 3, i % 2 == 0}, channels);
        Image<T> dst(Shape{t.tile, i % 4, i % 3 == 0}, channels);
        src.fill([](int, int, int) { return randomBits() % 200; });
        dst.fill([](int, int, int) { return randomBits() % 200; });
        auto result = dst;
        const Status status = callQuietly(warp, Rows{src.first, src.step}(margin) + margin * channels, src.step,
                                          result.first, result.step, t.offset, t.tile, warping.spec, warping.buffer);
        ASSERT_TRUE(status == StatusOk || status == WarningNoOverlap) << status;

        const auto wanted = dst.with([&](int x, int y, int c) -> T {
            const double column = t.offset.x + x, row = t.offset.y + y;
            const auto line = [&](int k) { return std::fma(column, m[k][0], std::fma(row, m[k][1], m[k][2])); };
            const double divisor = affine ? 1 : 1 / line(2), u = line(0) * divisor, v = line(1) * divisor;
            const double reach = border != BorderConstant      ? 0
                                 : kind == InterpolationCubic  ? 2
                                 : kind == InterpolationLinear ? 1
                                                               : 0.5;
            const double right = t.src.width - 1 + reach, bottom = t.src.height - 1 + reach;
            const T actual = result(x, y, c);
            T constant = T(Warping::constant[c]);
            if constexpr (std::is_integral_v<T>)
                constant = T(std::clamp<double>(std::nearbyint(Warping::constant[c]), std::numeric_limits<T>::min(),
                                                std::numeric_limits<T>::max()));
            if (border != BorderReplicate) {
                for (double edge : {u + reach, v + reach, u - right, v - bottom})
                    if (std::abs(edge) < 1e-9) return actual;
                if (u < -reach || v < -reach || u > right || v > bottom)
                    return border == BorderConstant ? constant : dst(x, y, c);
            }
            const auto tap = [&](double x, double y) {
                const double a = std::clamp<double>(x, -margin, t.src.width - 1 + margin),
                             b = std::clamp<double>(y, -margin, t.src.height - 1 + margin);
                const bool beyond = (a != x || b != y) && border == BorderConstant && kind != InterpolationNearest;
                return F(beyond ? constant : src(int(a) + margin, int(b) + margin, c));
            };
            const double left = std::floor(u), top = std::floor(v);
            double value;
            if (kind == InterpolationNearest) {
                const double a = u + 0.5, b = v + 0.5;
                if (std::abs(a - std::round(a)) < 1e-9 || std::abs(b - std::round(b)) < 1e-9) return actual;
                value = tap(std::floor(a), std::floor(b));
            } else if (kind == InterpolationLinear) {
                const double x = u - left, y = v - top;
                value = std::lerp(std::lerp(double(tap(left, top)), double(tap(left + 1, top)), x),
                                  std::lerp(double(tap(left, top + 1)), double(tap(left + 1, top + 1)), x), y);
                const double most = border == BorderConstant ? std::max(200.0, std::abs(double(constant))) : 200;
                if (std::abs(value - double(actual)) <= (std::is_integral_v<T> ? 0.52 : most * 2e-6)) return actual;
            } else {
                value = cubic<F>([&](int k, int r) { return tap(left + k - 1, top + r - 1); }, F(u - left), F(v - top),
                                 channels);
                if (sizeof(T) == 8 &&
                    std::abs(value - double(actual)) <= 1e-12 * std::max(200.0, std::abs(double(constant))))
                    return actual;
            }
            if constexpr (std::is_integral_v<T>)
                return T(std::clamp<double>(std::nearbyint(value), std::numeric_limits<T>::min(),
                                            std::numeric_limits<T>::max()));
            else return T(value);
        });
        ASSERT_TRUE(same(result, wanted)) << t << ", border " << border << ", interpolation " << kind;
    }
}

} // namespace

#define CHECK(type, channels, family, kind, affine) \
    check(ElementType##type, channels, Interpolation##kind, axoiWarp##family##kind##_##type##_C##channels##R, affine);
#define EACH_CHANNELS(type, ...) CHECK(type, 1, __VA_ARGS__) CHECK(type, 3, __VA_ARGS__) CHECK(type, 4, __VA_ARGS__)
#define EACH_FORM(...)              \
    EACH_CHANNELS(8u, __VA_ARGS__)  \
    EACH_CHANNELS(16u, __VA_ARGS__) \
    EACH_CHANNELS(16s, __VA_ARGS__) \
    EACH_CHANNELS(32f, __VA_ARGS__)

TEST(WarpAffineCubic, sumsInOneOrder)
{
    EACH_FORM(Affine, Cubic, true);
    EACH_CHANNELS(64f, Affine, Cubic, true);
}
TEST(WarpPerspective, cubicSumsInOneOrder) { EACH_FORM(Perspective, Cubic, false); }
TEST(WarpPerspective, blendsTheFourAround) { EACH_FORM(Perspective, Linear, false); }
TEST(WarpPerspective, takesTheNearestPixel) { EACH_FORM(Perspective, Nearest, false); }

TEST(WarpAffineCubic, takesTheEdgeFromAnyDistance)
{
    const ImageSize size = {9, 8};
    const Matrix wide = {{{1e308, 0, 0}, {0, 1, 0}, {0, 0, 1}}}; // column 2 lies at infinity
    const Warping warping(size, {}, size, ElementType32f, wide, InterpolationCubic, 1, BorderReplicate, true);
    const Image<float> src = Image<float>(size).with([](int x, int, int) { return x; });
    Image<float> dst(size);
    EXPECT_EQ(axoiWarpAffineCubic_32f_C1R(src.first, src.step, dst.first, dst.step, {0, 0}, size, warping.spec,
                                          warping.buffer),
              StatusOk);
    for (int x = 1; x < size.width; ++x) EXPECT_NEAR(dst(x, 3), 8, 1e-5) << x;
}

// A region's call begins with its first pixel, and may read all of the image.
TEST(WarpPerspective, warpsARegion)
{
    const ImageSize size = {40, 30};
    const ImageRect region = {10, 5, 12, 9};
    const Matrix m = {{{1, 0, 0.5}, {0, 1, 0.5}, {0, 0, 1}}};
    const Image<float> src(size);
    for (InterpolationKind kind : {InterpolationNearest, InterpolationLinear, InterpolationCubic}) {
        const Warping warping(size, region, size, ElementType32f, m, kind, 1, BorderTransparent, false);
        Image<float> dst(size), before = dst;
        const auto warp = kind == InterpolationNearest  ? axoiWarpPerspectiveNearest_32f_C1R
                          : kind == InterpolationLinear ? axoiWarpPerspectiveLinear_32f_C1R
                                                        : axoiWarpPerspectiveCubic_32f_C1R;
        ASSERT_EQ(warp(Rows{src.first, src.step}(region.y) + region.x, src.step, dst.first, dst.step, {0, 0}, size,
                       warping.spec, warping.buffer),
                  StatusOk);
        for (int y = 0; y < size.height; ++y)
            for (int x = 0; x < size.width; ++x) {
                const bool covered = x >= 10 && x < 21 && y >= 5 && y < 13;
                if (!covered) EXPECT_EQ(dst(x, y), before(x, y)) << x << ", " << y;
                else if (kind == InterpolationNearest) EXPECT_EQ(dst(x, y), src(x + 1, y + 1));
                else EXPECT_NE(dst(x, y), before(x, y));
            }
    }
}

// The last row's place, computed from the coefficients, is 6.999999999999999.
TEST(WarpPerspective, fillsTheLastRow)
{
    const ImageSize size = {10, 10}, dstSize = {8, 8};
    const double all[4][2] = {{0, 0}, {7, 0}, {7, 7}, {0, 7}};
    const Image<u8> white = Image<u8>(size).with([](int, int, int) { return 200; });
    for (const bool affine : {true, false}) {
        Matrix m;
        const auto coeffs = (double(*)[3])m.data();
        const Block spec(400), buffer(1280);
        Image<u8> out(dstSize);
        if (affine) {
            ASSERT_EQ(axoiGetAffineTransform({0, 0, 10, 10}, all, coeffs), StatusOk);
            ASSERT_EQ(axoiWarpAffineNearestInit(size, dstSize, ElementType8u, coeffs, CoeffsSrcToDst, 1,
                                                BorderTransparent, nullptr, 0, spec),
                      StatusOk);
        } else {
            ASSERT_EQ(axoiGetPerspectiveTransform({0, 0, 10, 10}, all, coeffs), StatusOk);
            ASSERT_EQ(axoiWarpPerspectiveNearestInit(size, axoiWarpGetRectInfinite(), dstSize, ElementType8u, coeffs,
                                                     CoeffsSrcToDst, 1, BorderTransparent, nullptr, 0, spec),
                      StatusOk);
        }
        call(axoiWarpPerspectiveNearest_8u_C1R, white.first, white.step, out.first, out.step, {0, 0}, dstSize, spec,
             buffer);
        EXPECT_TRUE(same(out, out.with([](int, int, int) { return 200; }))) << affine;
    }
}

// Where the source reaches the horizon, pixels right on its sides are written as elsewhere.
TEST(WarpPerspective, fillsSlantedSides)
{
    const struct {
        ImageSize src, dst;
        Matrix m;
    } cases[] = {{{9, 8}, {9, 11}, {{{-2, 2, 8}, {1, -1, 2}, {0.1, 0.2, 1}}}},
                 {{9, 3}, {4, 4}, {{{1, 2, 6}, {1, 2, -5}, {0.2, -0.2, 1}}}},
                 {{7, 8}, {9, 2}, {{{3, -3, 9}, {3, 3, 1}, {0.1, 0, 1}}}}, // a single pixel, in a corner
                 {{3, 4}, {7, 5}, {{{3, 0, 1}, {3, 0, 3}, {0.2, -0.2, 1}}}},
                 // A corner on the horizon, which the second destination reaches, too.
                 {{10, 6}, {5, 10}, {{{-3, 3, 5}, {-3, 2, 4}, {-0.2, 0, 1}}}},
                 {{10, 5}, {10, 5}, {{{5 / 3., -8 / 3., 4}, {-5 / 3., 8 / 3., 4}, {0, -0.25, 1}}}},
                 // A few columns of the source, enlarged, fill the destination.
                 {{579, 146},
                  {579, 146},
                  {{{0.0014499917614103923, -1.1578981937602941, 288.5809523809524},
                    {0, -0.16026272577998285, 84},
                    {0, -0.004006568144499287, 1}}}},
                 // The same with the horizon right below the last row.
                 {{579, 146},
                  {579, 146},
                  {{{0.01, -1.983205526754809, 288}, {0, -0.57430994530348589, 84}, {0, -0.0068965469678986422, 1}}}}};
    for (const auto &[size, dstSize, m] : cases) {
        const Warping warping(size, axoiWarpGetRectInfinite(), dstSize, ElementType8u, m, InterpolationNearest, 1,
                              BorderTransparent, false);
        const Image<u8> white = Image<u8>(size).with([](int, int, int) { return 200; });
        Image<u8> out = Image<u8>(dstSize).with([](int, int, int) { return 0; });
        EXPECT_EQ(axoiWarpPerspectiveNearest_8u_C1R(white.first, white.step, out.first, out.step, {0, 0}, dstSize,
                                                    warping.spec, warping.buffer),
                  StatusOk);
        EXPECT_TRUE(same(out, out.with([&](int x, int y, int) {
            const auto line = [&](int k) { return m[k][0] * x + m[k][1] * y + m[k][2]; };
            const double u = line(0) / line(2), v = line(1) / line(2), hair = 1e-9;
            return u > -hair && v > -hair && u < size.width - 1 + hair && v < size.height - 1 + hair ? 200 : 0;
        })));
    }
}

// Of a source that has a corner on the horizon, and others on either side, the destination sees nothing but the edge.
TEST(WarpPerspective, repeatsTheEdgeOfASourceOutOfSight)
{
    const double m[3][3] = {{1.9, -0.4, 56}, {-1.7, 1.3, 83}, {-0.01, -0.05, 0.1}};
    const Image<u8> src = Image<u8>(ImageSize{11, 18}).with([](int x, int y, int) {
        return x > 0 && y > 0 && x < 10 && y < 17 ? 0 : 200;
    });
    Image<u8> out(ImageSize{24, 32});
    const Block spec(1000), buffer(10000);
    ASSERT_EQ(axoiWarpPerspectiveNearestInit(src.shape.size, axoiWarpGetRectInfinite(), out.shape.size, ElementType8u,
                                             m, CoeffsSrcToDst, 1, BorderReplicate, nullptr, 0, spec),
              StatusOk);
    EXPECT_EQ(axoiWarpPerspectiveNearest_8u_C1R(src.first, src.step, out.first, out.step, {0, 0}, out.shape.size, spec,
                                                buffer),
              StatusOk);
    EXPECT_TRUE(same(out, out.with([](int, int, int) { return 200; })));
}

TEST(WarpPerspective, refusesWhatNoSizeHolds)
{
    const ImageSize src = {100, 100}, dst = {2, 300000000};
    const double tall[3][3] = {{1, 0, 0}, {0, 3e6, 0}, {0, 0, 1}};
    const Block spec(400);
    s32 size = -1, initSize;
    EXPECT_EQ(axoiWarpPerspectiveGetSize(src, axoiWarpGetRectInfinite(), dst, ElementType8u, tall, InterpolationLinear,
                                         CoeffsSrcToDst, BorderTransparent, &size, &initSize),
              StatusBadSize);
    EXPECT_EQ(size, -1);
    EXPECT_EQ(axoiWarpPerspectiveLinearInit(src, axoiWarpGetRectInfinite(), dst, ElementType8u, tall, CoeffsSrcToDst, 1,
                                            BorderTransparent, nullptr, 0, spec),
              StatusBadSize);
}

TEST(WarpPerspective, tellsWhereItSeesNothing)
{
    const ImageSize size = {20, 20};
    const Matrix m = {{{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}};
    const Image<u8> src(size);
    Image<u8> out(size);
    for (const BorderMode border : {BorderConstant + 0, BorderTransparent + 0}) {
        const Warping warping(size, {10, 10, 5, 5}, size, ElementType8u, m, InterpolationCubic, 1, border, false);
        const auto warp = [&](ImageSize tile) {
            return axoiWarpPerspectiveCubic_8u_C1R(src.first, src.step, out.first, out.step, {16, 0}, tile,
                                                   warping.spec, warping.buffer);
        };
        EXPECT_EQ(warp({4, 4}), border == BorderConstant ? StatusOk : WarningNoOverlap);
        EXPECT_EQ(warp({5, 4}), border == BorderConstant ? WarningTileClipped : WarningNoOverlap);
    }
}

TEST(WarpPerspective, passesAffineMapsOn)
{
    const ImageSize size = {9, 8};
    const Matrix half = {{{0.5, 0.1, 0}, {0, 0.5, 0}, {0, 0, 1}}};
    const Warping warping(size, {}, size, ElementType8u, half, InterpolationCubic, 1, BorderTransparent, true);
    const Image<u8> src(size);
    Image<u8> direct(size), passed = direct;
    EXPECT_EQ(axoiWarpAffineCubic_8u_C1R(src.first, src.step, direct.first, direct.step, {0, 0}, size, warping.spec,
                                         warping.buffer),
              StatusOk);
    const auto warp = [&](ImagePoint offset, ImageSize tile) {
        return call(axoiWarpPerspectiveCubic_8u_C1R, src.first, src.step, passed.first, passed.step, offset, tile,
                    warping.spec, warping.buffer);
    };
    EXPECT_EQ(warp({0, 0}, size), StatusOk);
    EXPECT_TRUE(same(passed, direct));
    EXPECT_EQ(warp({1, 0}, size), StatusOk); // only cubics don't tell that a tile was cut
    EXPECT_EQ(warp({1, 0}, {-1, 0}), StatusBadSize);
    EXPECT_EQ(warp({-1, 0}, {0, 1}), WarningNothingToDo);
    EXPECT_EQ(warp({-1, 0}, {1, 1}), StatusOffsetOutOfRange);
    EXPECT_EQ(axoiWarpPerspectiveLinear_8u_C1R(src.first, src.step, passed.first, passed.step, {0, 0}, size,
                                               warping.spec, warping.buffer),
              StatusSpecMismatch);
}

TEST(WarpPerspective, tilesEqualTheWhole)
{
    const ImageSize size = {300, 40};
    const Matrix m = {{{0.8, 0.6, -3}, {-0.6, 0.8, 9}, {1e-4, 1e-3, 1}}};
    for (const BorderMode border : {BorderReplicate + 0, BorderConstant + 0, BorderTransparent + 0}) {
        const Warping warping(size, axoiWarpGetRectInfinite(), size, ElementType32f, m, InterpolationCubic, 3, border,
                              false);
        const Image<float> src(size, 3);
        Image<float> whole(size, 3), tiles = whole;
        axoiWarpPerspectiveCubic_32f_C3R(src.first, src.step, whole.first, whole.step, {0, 0}, size, warping.spec,
                                         warping.buffer);
        for (int y = 0; y < 40; y += 8)
            for (int x = 0; x < 300; x += 75)
                axoiWarpPerspectiveCubic_32f_C3R(src.first, src.step, Rows{tiles.first, tiles.step}(y) + 3 * x,
                                                 tiles.step, {x, y}, {75, 8}, warping.spec, warping.buffer);
        EXPECT_TRUE(same(tiles, whole)) << border;
    }
}

// Positions may be larger than any integer, and corners of the source no numbers.
TEST(WarpPerspective, endsAtTheLimitsOfArithmetic)
{
    const ImageSize size = {45, 17}, dstSize = {82, 8};
    const Image<u8> src(size);
    Image<u8> dst(dstSize);
    const Matrix far = {{{-0.04, 0.38, 0.76}, {0, -1e-34, 2e-14}, {0, 2e-16, 4e-16}}},
                 none = {{{-1e13, 1e100, 7}, {0, 1e-111, -1}, {-0.02, 1e-10, -2}}};
    for (const Matrix &m : {far, none}) {
        const Warping warping(size, axoiWarpGetRectInfinite(), dstSize, ElementType8u, m, InterpolationLinear, 1,
                              BorderReplicate, false);
        EXPECT_EQ(axoiWarpPerspectiveLinear_8u_C1R(src.first, src.step, dst.first, dst.step, {0, 0}, dstSize,
                                                   warping.spec, warping.buffer),
                  StatusOk);
    }
}
