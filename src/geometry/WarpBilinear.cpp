#include "geometry/WarpBilinear.h"

#include "core/control.h"
#include "core/export.h"
#include "core/scratch.h"
#include "geometry/Remap.h"
#include "geometry/Warp.h"

using namespace own;

namespace {

/// From destination to source, by a bilinear polynomial: of the position, or of its place in a quadrangle, from (0, 0)
/// in the first corner to (1, 1) in the third.
struct BilinearMap {
    std::array<double, 8> coeffs{};
    Quad quad{};
    bool inQuad = false;

    /// The sources of `count` pixels from x on. They depend on nothing but column and row.
    void operator()(s32 x, s32 y, int count, Places &places) const
    {
        const double *const c = coeffs.data();
        auto column = Vec<double>{0, 1, 2, 3} + double(x);
        if (!inQuad) {
            // Along a row, positions lie on a line.
            const auto slope = [=](int i) { return all(std::fma(c[i], y, c[i + 1])); };
            const auto start = [=](int i) { return all(std::fma(c[i + 2], y, c[i + 3])); };
            const auto a = slope(0), b = start(0), d = slope(4), e = start(4);
            for (int k = 0; k < (count + 7) / 8 * 8; k += 4, column += 4.0)
                store(places.x + k, fma(column, a, b)), store(places.y + k, fma(column, d, e));
            return;
        }
        // A position p has the place (u, v) where p - P0 = u e + v f + u v g. Crossing that with e + v g leaves a
        // quadratic equation for v; one division serves u, too.
        const Point &p = quad[0];
        const double ex = quad[1][0] - p[0], ey = quad[1][1] - p[1], fx = quad[3][0] - p[0], fy = quad[3][1] - p[1],
                     gx = (p[0] - quad[1][0]) + (quad[2][0] - quad[3][0]),
                     gy = (p[1] - quad[1][1]) + (quad[2][1] - quad[3][1]), hy = y - p[1];
        const double ef = ex * fy - ey * fx, gf = gx * fy - gy * fx, sign = runsClockwise(quad) ? 1 : -1;
        const auto cross = [=](Vec<double> hx, double ax, double ay) { return fma(hx, all(ay), all(-hy * ax)); };
        for (int k = 0; k < (count + 7) / 8 * 8; k += 4, column += 4.0) {
            const auto hx = column - p[0], g = cross(hx, gx, gy), e = cross(hx, ex, ey), f = cross(hx, fx, fy),
                       sum = g + ef, root = sqrt(max(fma(sum, sum, e * (-4 * gf)), all(0.0))) * sign;
            const auto a = sum + root, b = g - ef - root, scale = -2.0 / (a * b), u = f * a * scale, v = e * b * scale;
            const auto map = [=](const double *c) {
                return fma(fma(all(c[0]), v, all(c[1])), u, fma(all(c[2]), v, all(c[3])));
            };
            store(places.x + k, map(c)), store(places.y + k, map(c + 4));
        }
    }
};

// The buffers that queries ask for. Calls refuse what is too large for an answer.
s64 forwardBytes(const Coverage &covered, s64 width)
{
    return roundedUp(8 * s64{covered.rows()} + 16, 32) + 8 * width + 128;
}
s64 backBytes(const Coverage &covered, s64 width, SampleInterpolation kind)
{
    return 8 * s64{covered.rows()} + 80 + (kind == SampleCubic ? 8 * width + 64 : 0);
}
s64 quadBytes(s64 rows, s64 width) { return 8 * (roundedUp(width, 32) + rows) + 64; }

/// A call's arguments, and what its plan makes of them.
struct BilinearWarp {
    const void *src;
    ImageSize srcSize;
    s32 srcStep;
    ImageRect srcRoi;
    void *dst;
    s32 dstStep;
    ImageRect dstRoi;
    SampleInterpolation interpolation;
    u8 *buffer;

    BilinearMap map{};
    SampleInterpolation kind = 0;
    bool straight = false; // lines stay parallel
    bool inside = true;    // the source of all pixels lies in its region; else each is looked at
    s32 first = 0, last = -1;
    const Span *spans = nullptr; // of rows from the first to the last; null: the whole region
    Quad edges{};                // whose slanted sides are smoothed
    bool smooth = false;

    Status check() const
    {
        const Status steps = positive(srcStep, dstStep);
        return firstOf(straight ? steps : StatusOk, notNull(src, dst, buffer), checkRegions(srcSize, srcRoi, dstRoi),
                       steps);
    }
    Status cover(const Coverage &covered, s64 bytes)
    {
        s32 size;
        if (Status bad = giveSize(bytes, &size)) return bad;
        Span *const rows = Scratch(buffer).take<Span>(covered.rows(), alignof(Span));
        covered.write(rows);
        first = covered.first, last = covered.last, spans = rows;
        return StatusOk;
    }
};

/// The pixels of a region whose middles a quadrangle covers.
Coverage coverage(const Quad &quad, ImageRect region) { return {Polygon(quad), boxOf(region), runsClockwise(quad)}; }
/// Interpolations without their bit for smooth edges.
constexpr SampleInterpolation kindOf(SampleInterpolation interpolation) { return interpolation & ~SampleSmoothEdge; }
constexpr Status checkWarpKind(SampleInterpolation kind, bool alsoCatmullRom = false)
{
    return failIf(kind != SampleNearest && kind != SampleLinear && kind != SampleCubic &&
                      !(alsoCatmullRom && kind == SampleCatmullRom),
                  StatusBadInterpolation);
}

template <int pixel, class P>
void warpPlaces(const BilinearWarp &w, const RemapSource &source, Sampler<P> sample, PlacesIn<P> &places, int count,
                char *dst, bool noMore)
{
    const Held held = hold(places, source.window, count);
    const u64 which = w.inside ? ~u64{} >> (mostPlaces - count) & ~held.unordered : held.inside;
    samplePlaces<pixel, pixel>(source, sample, places, count, which, dst, noMore);
}

template <class T, int Channels>
[[gnu::noinline]] void warpRows(const BilinearWarp &w)
{
    constexpr int pixel = Channels * sizeof(T);
    const RemapSource source{{(const char *)w.src, w.srcStep},
                             w.srcSize,
                             w.inside ? windowOf(w.srcSize) : windowOf(cutTo(w.srcSize, w.srcRoi))};
    const bool noMore = writesNoMore<T>(w.kind);
    const bool doubles = w.straight && (w.kind == SampleNearest || w.kind == SampleLinear);
    const Span region{w.dstRoi.x, w.dstRoi.x + w.dstRoi.width - 1};
    for (s32 y = w.first; y <= w.last; ++y) {
        const Span span = w.spans ? common(w.spans[y - w.first], region) : region;
        for (s64 x = span.first; x <= span.last; x += mostPlaces) {
            const int count = int(std::min<s64>(mostPlaces, span.last - x + 1));
            char *const dst = Rows{(char *)w.dst, w.dstStep}(y) + ptrdiff_t(x) * pixel;
            Places places;
            w.map(s32(x), y, count, places);
            if (doubles) {
                warpPlaces<pixel>(w, source, Samplers<T, Channels>::straight(w.kind), places, count, dst, noMore);
            } else {
                // Singles hide what rounding does, but for positions on the first column or row.
                const auto single = [](const double *from, float *to) {
                    const Vec<float> v = toFloat(load(from), load(from + 4));
                    store(to, (Vec<float>)((Vec<s32>)v & ~(v * v < 1e-20f)));
                };
                PlacesIn<float> singles;
                for (int k = 0; k < count; k += 8)
                    single(places.x + k, singles.x + k), single(places.y + k, singles.y + k);
                warpPlaces<pixel>(w, source, Samplers<T, Channels>::of(w.kind, Remapping::Warp), singles, count, dst,
                                  noMore);
            }
        }
    }
}

template <class T, int Channels>
Status runWarp(const BilinearWarp &w)
{
    const FloatControl quiet = quietControl<T>();
    warpRows<T, Channels>(w);
    if (!w.smooth) return StatusOk;
    const ImageRect r = w.dstRoi;
    const auto at = [&](const Point &p) { return Rows{(T *)w.dst, w.dstStep}(s32(p[1])) + ptrdiff_t(p[0]) * Channels; };
    visitCrossings(
        w.edges, runsClockwise(w.edges), {r.x, r.x + r.width - 1}, {r.y, r.y + r.height - 1}, 0,
        [&](const Crossing &c) { blendPixel<T, Channels>(at(c.target), at(c.inside), c.weight, c.insideWeight); });
    return StatusOk;
}

// ---- Between regions, by coefficients ----

using Coeffs = std::array<double, 8>;

bool isStraight(const Coeffs &c) { return c[0] == 0 && c[4] == 0; }
Status checkLinearPart(const Coeffs &c)
{
    return failIf(cancelOut(c[1] * c[6], c[2] * c[5]), StatusDegenerateTransform);
}

/// Where a straight map takes a box.
Quad straightQuad(const Coeffs &c, Box box)
{
    const double affine[] = {c[1], c[2], c[3], c[5], c[6], c[7]};
    return mapCorners(affine, box, mapAffine);
}
Coeffs inverseOfStraight(const Coeffs &c)
{
    const double scale = 1 / (c[1] * c[6] - c[2] * c[5]);
    return {0, c[6] * scale,  -c[2] * scale, std::fma(c[7], c[2], -(c[6] * c[3])) * scale,
            0, -c[5] * scale, c[1] * scale,  std::fma(c[3], c[5], -(c[1] * c[7])) * scale};
}

/// A quadrangle of the destination, and its part there.
struct Landing {
    Quad quad;
    Coverage covered;

    Status find(const Quad &where, ImageRect dstRoi)
    {
        if (!isConvex(where)) return StatusDegenerateTransform;
        quad = where, covered = coverage(where, dstRoi);
        return failIf(!covered.any(), WarningNoOverlap);
    }
    /// Of a source region, from the check of the interpolation on.
    Status findForwards(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, const Coeffs &c, SampleInterpolation kind)
    {
        const bool straight = isStraight(c);
        if (Status bad = firstOf(checkWarpKind(kind, straight), straight ? checkLinearPart(c) : StatusOk,
                                 checkInside(src, srcRoi)))
            return bad;
        const ImageRect region = cutTo(src, srcRoi);
        if (region.width < 2 || region.height < 2) return StatusThinRect;
        const Box box = boxOf(region);
        return find(straight ? straightQuad(c, box) : mapCorners(c.data(), box, mapBilinear), dstRoi);
    }
    Status findStraightBack(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, const Coeffs &c)
    {
        return find(straightQuad(inverseOfStraight(c), boxOf(cutTo(src, srcRoi))), dstRoi);
    }
};

Status planForwards(BilinearWarp &w, const Coeffs &c)
{
    w.straight = isStraight(c), w.kind = kindOf(w.interpolation);
    if (Status bad = w.check()) return bad;
    Landing landing;
    if (Status bad = landing.findForwards(w.srcSize, w.srcRoi, w.dstRoi, c, w.kind)) return bad;
    const Box region = boxOf(cutTo(w.srcSize, w.srcRoi));
    if (w.straight) {
        const Matrix m = quadToQuad(landing.quad, corners(region), false);
        w.map = {{0, m[0], m[1], m[2], 0, m[3], m[4], m[5]}};
    } else {
        w.map = {boxToQuad({0, 0, 1, 1}, corners(region)), landing.quad, true};
    }
    if (w.kind != SampleCatmullRom) w.kind = possibleKind(w.kind, w.srcSize);
    w.edges = landing.quad, w.smooth = w.interpolation & SampleSmoothEdge;
    return w.cover(landing.covered, forwardBytes(landing.covered, w.dstRoi.width));
}

Status planBack(BilinearWarp &w, const Coeffs &c)
{
    w.straight = isStraight(c), w.kind = kindOf(w.interpolation), w.map = {c};
    if (Status bad = firstOf(w.check(), checkWarpKind(w.kind), checkLinearPart(c), checkInside(w.srcSize, w.srcRoi)))
        return bad;
    w.kind = possibleKind(w.kind, w.srcSize);
    if (w.straight) {
        Landing landing;
        if (Status bad = landing.findStraightBack(w.srcSize, w.srcRoi, w.dstRoi, c)) return bad;
        return w.cover(landing.covered, backBytes(landing.covered, w.dstRoi.width, kindOf(w.interpolation)));
    }
    const Quad quad = mapCorners(c.data(), boxOf(w.dstRoi), mapBilinear);
    if (!isConvex(quad)) return StatusDegenerateTransform;
    const Box region = boxOf(cutTo(w.srcSize, w.srcRoi)), bounds = Polygon(quad).bounds();
    if (!touches(bounds, region)) return WarningNoOverlap;
    w.inside = contains(region, bounds);
    w.first = w.dstRoi.y, w.last = w.dstRoi.y + w.dstRoi.height - 1;
    return StatusOk;
}

// ---- Between quadrangles ----

/// Whether a quadrangle's sides run along rows and columns, but for rounding.
bool isUpright(const Quad &q)
{
    const auto sides = [&](int axis, int other) {
        return cancelOut(q[0][axis], q[3][axis]) && cancelOut(q[1][axis], q[2][axis]) &&
               cancelOut(q[0][other], q[1][other]) && cancelOut(q[2][other], q[3][other]);
    };
    return sides(0, 1) || sides(1, 0);
}
/// The same, with the corners in the order of a region's.
bool isBox(const Quad &q) { return isUpright(q) && runsClockwise(q) && q[1][0] > q[0][0] && q[3][1] > q[0][1]; }

/// The destination's pixels: a span for all rows, or one for each.
struct Target {
    bool isBox = false;
    Span columns{0, -1}, rows{0, -1};
    Coverage covered;
};

/// From the check of the interpolation on.
Status findTarget(ImageSize src, ImageRect srcRoi, const Quad &from, ImageRect dstRoi, const Quad &to,
                  SampleInterpolation kind, Target &target)
{
    if (Status bad = firstOf(checkWarpKind(kind), failIf(!isConvex(from) || !isConvex(to), StatusDegenerateQuad),
                             checkInside(src, srcRoi)))
        return bad;
    const Box region = boxOf(dstRoi);
    if (!touches(Polygon(from).bounds(), boxOf(cutTo(src, srcRoi))) || !touches(Polygon(to).bounds(), region))
        return WarningNoOverlap;
    target.isBox = isBox(to);
    if (!target.isBox) {
        target.covered = coverage(to, dstRoi);
        return failIf(!target.covered.any(), WarningNoOverlap);
    }
    const auto part = [](double first, double last, double low, double high) {
        return Span{s32(std::ceil(std::max(first, low))), s32(std::floor(std::min(last, high)))};
    };
    target.columns = part(to[0][0], to[2][0], region.left, region.right);
    target.rows = part(to[0][1], to[2][1], region.top, region.bottom);
    return failIf(target.columns.empty() || target.rows.empty(), WarningNoOverlap);
}

Status planQuads(BilinearWarp &w, const Quad &from, const Quad &to)
{
    if (Status bad = w.check()) return bad;
    w.kind = kindOf(w.interpolation);
    Target target;
    if (Status bad = findTarget(w.srcSize, w.srcRoi, from, w.dstRoi, to, w.kind, target)) return bad;
    w.kind = possibleKind(w.kind, w.srcSize);
    w.inside = contains(boxOf(cutTo(w.srcSize, w.srcRoi)), Polygon(from).bounds());
    if (target.isBox) {
        w.map = {boxToQuad({to[0][0], to[0][1], to[2][0], to[2][1]}, from)};
        w.dstRoi.x = target.columns.first, w.dstRoi.width = target.columns.last - target.columns.first + 1;
        w.first = target.rows.first, w.last = target.rows.last;
    } else {
        w.map = {boxToQuad({0, 0, 1, 1}, from), to, true};
        if (Status bad = w.cover(target.covered, quadBytes(target.covered.rows(), w.dstRoi.width))) return bad;
    }
    w.edges = to, w.smooth = w.interpolation & SampleSmoothEdge && w.inside && !isUpright(to);
    return StatusOk;
}

template <class T, int Channels>
Status warpQuads(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, const double (*srcQuad)[2], T *dst,
                 s32 dstStep, ImageRect dstRoi, const double (*dstQuad)[2], SampleInterpolation interpolation,
                 u8 *buffer)
{
    if (Status bad = notNull(srcQuad, dstQuad)) return bad;
    BilinearWarp w{src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation, buffer};
    if (Status bad = planQuads(w, get((const Quad *)srcQuad), get((const Quad *)dstQuad))) return bad;
    return runWarp<T, Channels>(w);
}

Status quadsBufferSize(ImageSize src, ImageRect srcRoi, const double (*srcQuad)[2], ImageRect dstRoi,
                       const double (*dstQuad)[2], SampleInterpolation interpolation, s32 *size)
{
    if (Status bad = firstOf(notNull(size, srcQuad, dstQuad), checkRegions(src, srcRoi, dstRoi))) return bad;
    Target target;
    if (Status bad = findTarget(src, srcRoi, get((const Quad *)srcQuad), dstRoi, get((const Quad *)dstQuad),
                                kindOf(interpolation), target))
        return bad;
    const s64 columns = target.isBox ? s64{target.columns.last} - target.columns.first + 1 : dstRoi.width,
              rows = target.isBox ? 0 : target.covered.rows();
    return giveSize(quadBytes(rows, columns), size);
}

} // namespace

template <class T, int Channels, bool back>
Status own::warpBilinear(const T *src, ImageSize srcSize, s32 srcStep, ImageRect srcRoi, T *dst, s32 dstStep,
                         ImageRect dstRoi, const double (*coeffs)[4], SampleInterpolation interpolation, u8 *buffer)
{
    if (!coeffs) return StatusNullPointer;
    BilinearWarp w{src, srcSize, srcStep, srcRoi, dst, dstStep, dstRoi, interpolation, buffer};
    if (Status bad = (back ? planBack : planForwards)(w, get((const Coeffs *)coeffs))) return bad;
    const u32 masks = !back && w.straight ? u32{UnderflowMask} : 0;
    const FloatControl control(masks, masks, masks ? masks | UnderflowFlag : 0);
    return runWarp<T, Channels>(w);
}

Status own::warpBilinearBufferSize(ImageSize src, ImageRect srcRoi, ImageRect dstRoi, WarpDirection direction,
                                   const double (*coeffs)[4], SampleInterpolation interpolation, s32 *size)
{
    if (Status bad = firstOf(notNull(size, coeffs), checkRegions(src, srcRoi, dstRoi),
                             failIf(direction != WarpForward && direction != WarpBackward, StatusBadWarpDirection)))
        return bad;
    const Coeffs c = get((const Coeffs *)coeffs);
    const SampleInterpolation kind = kindOf(interpolation);
    Landing landing;
    if (direction == WarpForward) {
        if (Status bad = landing.findForwards(src, srcRoi, dstRoi, c, kind)) return bad;
        return giveSize(forwardBytes(landing.covered, dstRoi.width), size);
    }
    if (Status bad = firstOf(checkWarpKind(kind), checkInside(src, srcRoi))) return bad;
    if (!isStraight(c)) return giveSize(8 * s64{dstRoi.width} + 128, size);
    if (Status bad = checkLinearPart(c)) return bad;
    if (Status bad = landing.findStraightBack(src, srcRoi, dstRoi, c)) return bad;
    return giveSize(backBytes(landing.covered, dstRoi.width, kind), size);
}

AXOI_EXPORT(axoiWarpBilinear_16u_C1R, warpBilinear<u16, 1>)
AXOI_EXPORT(axoiWarpBilinear_16u_C3R, warpBilinear<u16, 3>)
AXOI_EXPORT(axoiWarpBilinear_16u_C4R, warpBilinear<u16, 4>)
AXOI_EXPORT(axoiWarpBilinear_32f_C1R, warpBilinear<float, 1>)
AXOI_EXPORT(axoiWarpBilinear_32f_C3R, warpBilinear<float, 3>)
AXOI_EXPORT(axoiWarpBilinear_32f_C4R, warpBilinear<float, 4>)
AXOI_EXPORT(axoiWarpBilinear_8u_C1R, warpBilinear<u8, 1>)
AXOI_EXPORT(axoiWarpBilinear_8u_C3R, warpBilinear<u8, 3>)
AXOI_EXPORT(axoiWarpBilinear_8u_C4R, warpBilinear<u8, 4>)
AXOI_EXPORT(axoiWarpBilinearBack_16u_C1R, warpBilinear<u16, 1, true>)
AXOI_EXPORT(axoiWarpBilinearBack_16u_C3R, warpBilinear<u16, 3, true>)
AXOI_EXPORT(axoiWarpBilinearBack_16u_C4R, warpBilinear<u16, 4, true>)
AXOI_EXPORT(axoiWarpBilinearBack_32f_C1R, warpBilinear<float, 1, true>)
AXOI_EXPORT(axoiWarpBilinearBack_32f_C3R, warpBilinear<float, 3, true>)
AXOI_EXPORT(axoiWarpBilinearBack_32f_C4R, warpBilinear<float, 4, true>)
AXOI_EXPORT(axoiWarpBilinearBack_8u_C1R, warpBilinear<u8, 1, true>)
AXOI_EXPORT(axoiWarpBilinearBack_8u_C3R, warpBilinear<u8, 3, true>)
AXOI_EXPORT(axoiWarpBilinearBack_8u_C4R, warpBilinear<u8, 4, true>)
AXOI_EXPORT(axoiWarpBilinearGetBufferSize, warpBilinearBufferSize)
AXOI_EXPORT(axoiWarpBilinearQuad_16u_C1R, warpQuads<u16, 1>)
AXOI_EXPORT(axoiWarpBilinearQuad_16u_C3R, warpQuads<u16, 3>)
AXOI_EXPORT(axoiWarpBilinearQuad_16u_C4R, warpQuads<u16, 4>)
AXOI_EXPORT(axoiWarpBilinearQuad_32f_C1R, warpQuads<float, 1>)
AXOI_EXPORT(axoiWarpBilinearQuad_32f_C3R, warpQuads<float, 3>)
AXOI_EXPORT(axoiWarpBilinearQuad_32f_C4R, warpQuads<float, 4>)
AXOI_EXPORT(axoiWarpBilinearQuad_8u_C1R, warpQuads<u8, 1>)
AXOI_EXPORT(axoiWarpBilinearQuad_8u_C3R, warpQuads<u8, 3>)
AXOI_EXPORT(axoiWarpBilinearQuad_8u_C4R, warpQuads<u8, 4>)
AXOI_EXPORT(axoiWarpBilinearQuadGetBufferSize, quadsBufferSize)
