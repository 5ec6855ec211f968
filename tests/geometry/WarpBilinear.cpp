/*
 * Checks bilinear warps against remapping. For each random trial check() computes where every
 * destination pixel comes from, inverting the map by Newton's method where it leads the other way,
 * hands these positions to the library's remap function and compares the pixels. Warp holds one
 * trial and runs it, asking for the buffer's size first and checking that both calls agree on the
 * status. The tests at the end use fixed numbers for smoothed sides, first rows and columns,
 * buffer sizes and the order of faults.
 */
#include <array>
#include <cmath>

#include "resize.h"
#include "support/forms.h"
#include "support/junk.h"

using namespace test;

namespace {

using Point = std::array<double, 2>;
using Quad = std::array<Point, 4>;
using Coeffs = std::array<std::array<double, 4>, 2>;
// Tells which way a trial's map leads. Forward coefficients take source to destination and must be
// inverted to find a pixel's origin, Back ones give the origin directly, and Between uses two
// quadrangles instead of coefficients.
enum Family { Forward, Back, Between };

// The integer has 53 bits, as many as a double holds, so the factor lies from 0 to just below 1.
// With both limits 0 the result is exactly 0, which check() needs for maps without a bend.
double random(double least, double most) { return least + (most - least) * double(randomBits() >> 11) * 0x1p-53; }

Point map(const Coeffs &c, Point p)
{
    const auto row = [&](int i) { return c[i][0] * p[0] * p[1] + c[i][1] * p[0] + c[i][2] * p[1] + c[i][3]; };
    return {row(0), row(1)};
}
// Takes the unit square to a quadrangle. The corners go round it: (0, 0), (1, 0), (1, 1) and (0,
// 1) give q[0] to q[3], which is why the second side runs from q[3] to q[2].
Point within(const Quad &q, Point p)
{
    const auto axis = [&](int i) {
        return std::lerp(std::lerp(q[0][i], q[1][i], p[0]), std::lerp(q[3][i], q[2][i], p[0]), p[1]);
    };
    return {axis(0), axis(1)};
}
/// How far within a convex quadrangle a point lies; below 0 it is outside.
double depth(const Quad &q, Point p)
{
    double least = 1e9;
    const auto cross = [](Point a, Point b, Point c) {
        // The cross product divided by the side's length is the distance of c from the line
        // through a and b, with a sign for the side it lies on.
        return ((b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])) / std::hypot(b[0] - a[0], b[1] - a[1]);
    };
    // Corners may go round either way, as check() swaps two of them at times. The first three tell
    // the direction, and the sign makes distances inside positive for both.
    const double sign = cross(q[0], q[1], q[2]) > 0 ? 1 : -1;
    for (int i = 0; i < 4; ++i) least = std::min(least, sign * cross(q[i], q[(i + 1) % 4], p));
    return least;
}
/// A map's way back, by Newton's method.
Point solve(auto map, Point wanted, Point at)
{
    for (int i = 0; i < 12; ++i) {
        // A bilinear map is linear along each axis, so these differences give its derivatives
        // exactly but for rounding, and h needn't be any smaller.
        const double h = 1e-4;
        const Point p = map(at), a = map({at[0] + h, at[1]}), b = map({at[0], at[1] + h});
        const double ax = (a[0] - p[0]) / h, ay = (a[1] - p[1]) / h, bx = (b[0] - p[0]) / h, by = (b[1] - p[1]) / h,
                     dx = wanted[0] - p[0], dy = wanted[1] - p[1], d = ax * by - ay * bx;
        // Solves the two linear equations of a Newton step by Cramer's rule. It takes a d other
        // than 0, so the start has to lie where the map isn't folded.
        at = {at[0] + (dx * by - dy * bx) / d, at[1] + (ax * dy - ay * dx) / d};
    }
    return at;
}

struct Warp {
    ImageSize src, dst;
    ImageRect srcRoi, dstRoi;
    Coeffs coeffs;
    Quad from, to;
    SampleInterpolation kind;

    // Hands the nested arrays to the C functions as plain ones. The pointer leads into this Warp
    // and is valid no longer than it.
    const double (*c() const)[4] { return (const double(*)[4])coeffs.data(); }
    static const double (*q(const Quad &quad))[2] { return (const double(*)[2])quad.data(); }

    template <Family family, class T>
    Status run(const auto warp, const Image<T> &image, Image<T> &result) const
    {
        s32 size = 0;
        const Status status =
            family == Between ? axoiWarpBilinearQuadGetBufferSize(src, srcRoi, q(from), dstRoi, q(to), kind, &size)
                              : axoiWarpBilinearGetBufferSize(
                                    src, srcRoi, dstRoi, family == Back ? WarpBackward : WarpForward, c(), kind, &size);
        // After anything but StatusOk, warnings included, size isn't used. The warp is called all
        // the same, to see that it returns the same status.
        const Block buffer(status ? 8 : size);
        Status worked;
        if constexpr (family == Between)
            worked = callQuietly(warp, image.first, src, image.step, srcRoi, q(from), result.first, result.step, dstRoi,
                                 q(to), kind, buffer);
        else
            worked = callQuietly(warp, image.first, src, image.step, srcRoi, result.first, result.step, dstRoi, c(),
                                 kind, buffer);
        // The query for maps back doesn't look where the region's source lies.
        EXPECT_TRUE(worked == status || (family == Back && !status)) << worked << ", " << status;
        return worked;
    }
};

/// Warps equal remapping by the positions that their definition gives.
template <Family family, class T, Layout L>
void check(auto warp, auto remap)
{
    int done = 0;
    for (int i = 0; i < 120; ++i) {
        Warp w;
        w.src = {20 + randomUpTo(30), 20 + randomUpTo(30)}, w.dst = {30 + randomUpTo(60), 20 + randomUpTo(40)};
        const int x = randomUpTo(15), y = randomUpTo(15);
        // Two of three trials pass a region larger than the source, which is to be cut to it. The
        // others start at x, y and may stick out too.
        w.srcRoi = i % 3 ? ImageRect{0, 0, 100, 100} : ImageRect{x, y, randomUpTo(40) + 1, randomUpTo(40) + 1};
        // Every other region leaves out x columns and y rows at the start and one at the end, so
        // that the warp must respect all four sides.
        w.dstRoi = i % 2 ? ImageRect{0, 0, w.dst.width, w.dst.height}
                         : ImageRect{x, y, w.dst.width - x - 1, w.dst.height - y - 1};
        // Every fourth trial has no product term, which makes its map affine.
        const double angle = random(0, 6), scale = random(0.6, 1.7), bend = i % 4 ? 0.004 : 0;
        w.coeffs = {{{random(-bend, bend), scale * std::cos(angle), -scale * std::sin(angle), random(0, 40)},
                     {random(-bend, bend), scale * std::sin(angle), scale * std::cos(angle), random(0, 40)}}};
        const auto quad = [](ImageSize size) {
            const double a = random(0, 9), b = random(0, 9), c = size.width - random(1, 9),
                         d = size.height - random(1, 9);
            Quad q = {{{a, b}, {c, b + random(0, 5)}, {c - random(0, 5), d}, {a + random(0, 3), d - random(0, 5)}}};
            if (randomBits() % 3 == 0) q = {{{a, b}, {c, b}, {c, d}, {a, d}}};
            // Exchanging opposite corners reverses the direction round the quadrangle, so the
            // image is mirrored; the shape stays convex.
            if (randomBits() % 3 == 0) std::swap(q[1], q[3]);
            return q;
        };
        w.from = quad(w.src), w.to = quad(w.dst);
        const SampleInterpolation kinds[] = {SampleNearest, SampleLinear, SampleCubic};
        w.kind = kinds[randomBits() % 3];
        const bool straight = family != Between && bend == 0;

        Image<T> src(Shape{w.src, i % 3, i % 2 == 0}, L.stored), dst(Shape{w.dst, i % 4, i % 2 == 1}, L.stored);
        const auto value = [](int, int, int) { return randomBits() % 200; };
        src.fill(value), dst.fill(value);
        // dst keeps the background, which is what pixels outside must still show afterwards.
        auto result = dst;
        // Random regions and maps may be refused, and such a trial proves nothing about pixels.
        // The count at the end makes sure that more than half of the 120 got further.
        if (w.run<family>(warp, src, result) != StatusOk) continue;
        ++done;

        // The same cut to the source that the warp has to make, since the limits below must come
        // from the pixels that exist.
        const ImageRect roi = {w.srcRoi.x, w.srcRoi.y, std::min(w.srcRoi.width, w.src.width - w.srcRoi.x),
                               std::min(w.srcRoi.height, w.src.height - w.srcRoi.y)};
        const double right = roi.x + roi.width - 1, bottom = roi.y + roi.height - 1;
        Quad target = w.to;
        // Sides of a rectangle stay straight under a bilinear map, so the four mapped corners
        // describe the whole outline. For Forward this replaces the unused random quadrangle.
        if (family == Forward)
            target = {{map(w.coeffs, {double(roi.x), double(roi.y)}), map(w.coeffs, {right, double(roi.y)}),
                       map(w.coeffs, {right, bottom}), map(w.coeffs, {double(roi.x), bottom})}};
        // Positions, how far within the region they lie, and the remapped image.
        Image<float> columns(w.dst), rows(w.dst), depths(w.dst);
        for (int v = 0; v < w.dst.height; ++v)
            for (int u = 0; u < w.dst.width; ++u) {
                const Point p = {double(u), double(v)};
                // Maps back have no outline in the destination. The large number leaves the
                // decision to the source region below.
                double inside = family == Back ? 1e9 : depth(target, p);
                Point at = {-9, -9};
                // Pixels a whole pixel or more outside are skipped, as the Newton steps needn't
                // find anything sensible there. Their negative depth already marks them as
                // untouched.
                if (inside > -1) {
                    if (family == Back) at = map(w.coeffs, p);
                    else if (family == Forward)
                        at = solve([&](Point a) { return map(w.coeffs, a); }, p,
                                   {w.src.width / 2.0, w.src.height / 2.0});
                    else at = within(w.from, solve([&](Point a) { return within(w.to, a); }, p, {0.5, 0.5}));
                    // The depth becomes the least distance from any side, in the destination or
                    // the source region, so one number tells whether the pixel is drawn.
                    inside = std::min({inside, at[0] - roi.x, right - at[0], at[1] - roi.y, bottom - at[1]});
                }
                columns.set(u, v, 0, float(at[0])), rows.set(u, v, 0, float(at[1])), depths.set(u, v, 0, float(inside));
            }
        auto wanted = dst;
        // Remapping gets the whole source as its region, not the trial's: a cubic near the
        // region's side takes neighbours from beyond it, as long as the image has them.
        ASSERT_EQ(remap(src.first, w.src, src.step, {0, 0, w.src.width, w.src.height}, columns.first, columns.step,
                        rows.first, rows.step, wanted.first, wanted.step, w.dst, w.kind),
                  StatusOk);
        // Turns the remapped image into the wanted one in place. Each value is read before it is
        // replaced by the background, the actual pixel or itself.
        wanted.fill([&](int u, int v, int c) {
            const T actual = result(u, v, c), remapped = wanted(u, v, c);
            const ImageRect r = w.dstRoi;
            const double inside = depths(u, v);
            if (u < r.x || v < r.y || u >= r.x + r.width || v >= r.y + r.height || inside < -1e-4) return dst(u, v, c);
            const auto isHalf = [](double x) { return std::abs(x - std::floor(x) - 0.5) < 1e-4; };
            // Within 1e-4 of a side either outcome is right, and so is either neighbour where the
            // nearest pixel is a tie. The positions were stored as singles, which alone may tip
            // the balance.
            if (inside < 1e-4 || (w.kind == SampleNearest && (isHalf(columns(u, v)) || isHalf(rows(u, v)))))
                return actual;
            // Nearest pixels must be equal. Blends may differ by 1 in integers and 0.01 in floats,
            // because the two functions compute positions and weights in different ways.
            const double tolerance = w.kind == SampleNearest ? 0 : std::is_integral_v<T> ? 1 : 0.01;
            return std::abs(double(actual) - double(remapped)) <= tolerance ? actual : remapped;
        });
        ASSERT_TRUE(same(result, wanted)) << "trial " << i << ", kind " << w.kind << ", straight " << straight;
    }
    EXPECT_GT(done, 60);
}

} // namespace

// The name may be empty, as for the forward functions, which have no word between WarpBilinear and
// the type. EACH passes the family and the name on together.
#define CHECK(type, layout, family, name, T) \
    check<family, T, layout>(axoiWarpBilinear##name##_##type##_##layout##R, axoiRemap_##type##_##layout##R);
#define EACH(...)                    \
    CHECK(8u, C1, __VA_ARGS__, u8)   \
    CHECK(8u, C3, __VA_ARGS__, u8)   \
    CHECK(8u, C4, __VA_ARGS__, u8)   \
    CHECK(16u, C1, __VA_ARGS__, u16) \
    CHECK(16u, C3, __VA_ARGS__, u16) \
    CHECK(16u, C4, __VA_ARGS__, u16) \
    CHECK(32f, C1, __VA_ARGS__, float) CHECK(32f, C3, __VA_ARGS__, float) CHECK(32f, C4, __VA_ARGS__, float)
TEST(WarpBilinear, mapsForwards) { EACH(Forward, ); }
TEST(WarpBilinear, mapsBack) { EACH(Back, Back); }
TEST(WarpBilinear, mapsBetweenQuadrangles) { EACH(Between, Quad); }
#undef EACH
#undef CHECK

// Where a slanted side passes between two pixels, the outer one takes its part of the inner one.
TEST(WarpBilinear, smoothsSlantedSides)
{
    const ImageSize size = {11, 11};
    Image<u8> src(size), dst(size);
    src.fill([](int, int, int) { return 200; }), dst.fill([](int, int, int) { return 100; });
    // The upper side falls from 0 to 2 over ten columns, so it passes column x at x / 5. The other
    // three run through centres of pixels and need no smoothing.
    const double quad[4][2] = {{0, 0}, {10, 2}, {10, 10}, {0, 10}};
    double coeffs[2][4];
    ASSERT_EQ(axoiGetBilinearTransform({0, 0, 11, 11}, quad, coeffs), StatusOk);
    alignas(64) u8 buffer[1000];
    // The same quadrangle is reached by coefficients and by a pair of quadrangles, and both have
    // to give the same image.
    for (bool between : {false, true}) {
        auto result = dst;
        const SampleInterpolation kind = SampleLinear | SampleSmoothEdge;
        const double whole[4][2] = {{0, 0}, {10, 0}, {10, 10}, {0, 10}};
        if (between)
            axoiWarpBilinearQuad_8u_C1R(src.first, size, src.step, {0, 0, 11, 11}, whole, result.first, result.step,
                                        {0, 0, 11, 11}, quad, kind, buffer);
        else
            axoiWarpBilinear_8u_C1R(src.first, size, src.step, {0, 0, 11, 11}, result.first, result.step,
                                    {0, 0, 11, 11}, coeffs, kind, buffer);
        const auto wanted = dst.with([](int x, int y, int) {
            const double side = x / 5.0, outside = side - y; // of the pixel above
            // In column 4 the side passes at 0.8, so pixel 0 keeps 0.8 of the background: 80 + 40
            // = 120. The 0.5 rounds, as the conversion to a byte cuts off.
            return outside <= 0 ? 200 : outside < 1 ? 100 * outside + 200 * (1 - outside) + 0.5 : 100;
        });
        EXPECT_TRUE(same(result, wanted)) << between;
    }
}

// Where a quadrangle leaves its region on other sides, rounding takes nothing away on these.
TEST(WarpBilinear, keepsTheFirstRowAndColumn)
{
    const ImageSize size = {60, 60};
    Image<u8> src(size), dst(size);
    src.fill([](int, int, int) { return 200; });
    alignas(64) u8 buffer[2000];
    for (int i = 5; i < 50; ++i) {
        // The source region is h by w pixels, so its last centres are h - 1 and w - 1, while the
        // quadrangle goes on to h and w. It leaves the region on the right and below, but not at
        // the top and on the left.
        const double w = i, h = 54 - i, from[4][2] = {{0, 0}, {h, 0}, {h, w}, {0, w}},
                     to[4][2] = {{7, 3}, {7 + w, 3}, {7 + w, 3 + h}, {7, 3 + h}};
        dst.fill([](int, int, int) { return 0; });
        ASSERT_EQ(axoiWarpBilinearQuad_8u_C1R(src.first, size, src.step, {0, 0, int(h), int(w)}, from, dst.first,
                                              dst.step, {0, 0, 60, 60}, to, SampleLinear, buffer),
                  StatusOk);
        // These two lie exactly on the upper and the left side, where the source row or column is
        // 0. An error that makes it slightly negative would lose the pixel. The steps h / w and w
        // / h change with i and seldom are exact.
        EXPECT_EQ(dst(8, 3), 200) << i;
        EXPECT_EQ(dst(7, 4), 200) << i;
    }
}

TEST(WarpBilinear, sizesOfBuffers)
{
    const ImageRect hundred = {0, 0, 100, 100}, wide = {0, 0, 0x7FFFFFFF, 1}, tall = {0, 0, 2, 300000000};
    // The factor 3e6 takes the source's last row, 99, to 297 million, so that tall has nearly as
    // many rows to provide for.
    const double one[2][4] = {{0, 1, 0, 0}, {0, 0, 1, 0}}, stretched[2][4] = {{0, 1, 0, 0}, {0, 0, 3e6, 0}},
                 bent[2][4] = {{1e-3, 1, 0, 0}, {0, 0, 1, 0}};
    struct Case {
        ImageRect src, dst;
        WarpDirection direction;
        const double (*coeffs)[4];
        SampleInterpolation kind;
        Status status;
        s32 size;
    };
    // Catmull-Rom passes only for the forward map without a bend. A region starting at column 99
    // of 100 is cut to one column, which is too thin forwards and makes the map degenerate
    // backwards; one starting at 100 has nothing left and gives a warning.
    const Case cases[] = {
        {hundred, hundred, WarpForward, one, SampleCatmullRom, StatusOk, 1760},
        {hundred, hundred, WarpBackward, one, SampleLinear, StatusOk, 880},
        {hundred, hundred, WarpBackward, one, SampleCubic | SampleSmoothEdge, StatusOk, 1744},
        {hundred, hundred, WarpBackward, bent, SampleLinear, StatusOk, 928},
        {hundred, hundred, WarpForward, bent, SampleCatmullRom, StatusBadInterpolation, -1},
        {hundred, hundred, WarpBackward, one, SampleCatmullRom, StatusBadInterpolation, -1},
        {hundred, hundred, 2, one, 0, StatusBadWarpDirection, -1},
        {{99, 0, 5, 5}, hundred, WarpForward, one, SampleLinear, StatusThinRect, -1},
        {{99, 0, 5, 5}, hundred, WarpBackward, one, SampleLinear, StatusDegenerateTransform, -1},
        {{100, 0, 5, 5}, hundred, WarpForward, one, SampleLinear, WarningSourceOutside, -1},
        {hundred, {100, 0, 5, 5}, WarpForward, one, SampleLinear, WarningNoOverlap, -1},
        {hundred, wide, WarpBackward, bent, SampleLinear, StatusSizeOverflow, -1},
        {hundred, tall, WarpForward, stretched, SampleLinear, StatusSizeOverflow, -1},
    };
    for (const Case &c : cases) {
        s32 size = -1;
        EXPECT_EQ(axoiWarpBilinearGetBufferSize({100, 100}, c.src, c.dst, c.direction, c.coeffs, c.kind, &size),
                  c.status);
        // A query without success must leave the size alone, hence the -1 set before each call.
        EXPECT_EQ(size, c.size);
    }
    // One byte stands for source, destination and buffer, so the refusal has to come before any of
    // them is used.
    u8 pixel = 0;
    for (const ImageRect dst : {tall, ImageRect{0, 0, 300000000, 2}}) // by their rows, and by their columns
        EXPECT_EQ(axoiWarpBilinear_8u_C1R(&pixel, {100, 100}, 100, hundred, &pixel, 300000000, dst, stretched,
                                          SampleLinear, &pixel),
                  StatusSizeOverflow);
    // The second quadrangle has the corners of the first in the other direction, which swaps the
    // axes and takes a larger buffer. The narrow one lies between columns 2 and 3 and holds no
    // pixel, so it brings a warning.
    const Quad box = {{{0, 0}, {9, 0}, {9, 5}, {0, 5}}}, turned = {{{0, 0}, {0, 5}, {9, 5}, {9, 0}}},
               narrow = {{{2.2, 0}, {2.8, 0}, {2.8, 5}, {2.2, 5}}}, endless = {{{0, 0}, {INFINITY, 0}, {9, 5}, {0, 5}}};
    const std::tuple<Quad, Status, s32> quads[] = {{box, StatusOk, 320},
                                                   {turned, StatusOk, 1136},
                                                   {narrow, WarningNoOverlap, -1},
                                                   {endless, StatusDegenerateQuad, -1}};
    for (const auto &[quad, status, wanted] : quads) {
        s32 size = -1;
        EXPECT_EQ(axoiWarpBilinearQuadGetBufferSize({10, 6}, {0, 0, 10, 6}, Warp::q(box), hundred, Warp::q(quad),
                                                    SampleCubic, &size),
                  status);
        EXPECT_EQ(size, wanted);
    }
}

TEST(WarpBilinear, reportsTheFirstFault)
{
    const u8 src[100]{};
    u8 dst[100] = {7}, buffer[1000];
    // Flat takes every point to a line, as its two rows are equal. Folded has 1 - 0.4 * y as its
    // slope along x, which changes sign at 2.5, within the region, so two source points would
    // share a destination.
    const double good[2][4] = {{0, 1, 0, 0}, {0, 0, 1, 0}}, bent[2][4] = {{0.01, 1, 0, 0}, {0, 0, 1, 0}},
                 flat[2][4] = {{0, 1, 1, 0}, {0, 1, 1, 0}}, endless[2][4] = {{0, 1, 0, INFINITY}, {0, 0, 1, 0}},
                 folded[2][4] = {{-0.4, 1, 0, 0}, {0, 0, 1, 0}}, nan[2][4] = {{NAN, 1, 0, 0}, {0, 0, 1, 0}};
    const ImageRect all = {0, 0, 10, 10};
    struct Case {
        const double (*coeffs)[4];
        const u8 *src;
        ImageRect roi;
        s32 step, kind;
        Status forwards, back;
    };
    // Most cases hold several faults at once, and the status shows which comes first. With a null
    // source and a step of 0 the map without a bend reports the step, the bent one the pointer. A
    // bad interpolation comes before a degenerate map, and that before a region outside the
    // source.
    const Case cases[] = {
        {nullptr, nullptr, all, 0, 9, StatusNullPointer, StatusNullPointer},
        {good, nullptr, all, 0, 9, StatusBadStep, StatusBadStep},
        {bent, nullptr, all, 0, 9, StatusNullPointer, StatusNullPointer},
        {bent, src, {0, 0, 0, 1}, 0, 9, StatusBadSize, StatusBadSize},
        {bent, src, all, 0, 9, StatusBadStep, StatusBadStep},
        {flat, src, {10, 0, 1, 1}, 10, 9, StatusBadInterpolation, StatusBadInterpolation},
        {flat, src, {10, 0, 1, 1}, 10, 2, StatusDegenerateTransform, StatusDegenerateTransform},
        {good, src, {10, 0, 1, 1}, 10, 2, WarningSourceOutside, WarningSourceOutside},
        {good, src, {9, 0, 1, 9}, 10, 2, StatusThinRect, StatusDegenerateTransform},
        {endless, src, all, 10, 2, StatusDegenerateTransform, StatusDegenerateTransform},
        {folded, src, all, 10, 2, StatusDegenerateTransform, StatusDegenerateTransform},
        {nan, src, all, 10, 2, StatusDegenerateTransform, StatusDegenerateTransform},
    };
    for (const Case &c : cases) {
        // Both functions take the same arguments, so one call serves the two directions. The
        // coefficients are simply read the other way round.
        const auto status = [&](auto warp) {
            return warp(c.src, {10, 10}, c.step, c.roi, dst, 10, all, c.coeffs, c.kind, buffer);
        };
        EXPECT_EQ(status(axoiWarpBilinear_8u_C1R), c.forwards) << &c - cases;
        EXPECT_EQ(status(axoiWarpBilinearBack_8u_C1R), c.back) << &c - cases;
        // None of the refused calls may write, warnings included, so the first byte keeps its 7
        // throughout.
        EXPECT_EQ(dst[0], 7);
    }
}
